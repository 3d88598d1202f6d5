#pragma once
#include <array>

#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"
#include "vo/legendVo.h"

// The views that the legend screens share.

inline constexpr std::string_view LEGEND_GRADE_NAMES[]{"凡品", "上品", "精品", "极品", "完美"};

// An item in a cell of 86 x 96, whatever its ground.
class LegendItem : public View {
public:
    using Handler = std::function<void(const LegendRef&)>;  // given null by an empty cell
    explicit LegendItem(Handler click = {}, std::string_view ground = "legend_itemBg");
    void update(const LegendRef&);
    void clear() { update(nullptr); }
    void playMc(Life&);
    const LegendRef& data() const { return _item; }

private:
    LegendRef _item;
    Ref<SWFLoader> _img;
    Ref<GameTextField> _name, _level;
};

// An item with its name, grade and figures at its right: 290 x 110.
class LegendCard final : public View {
public:
    explicit LegendCard(const std::array<std::string_view, 4>& captions = {}, LegendItem::Handler click = {});
    void update(const LegendRef&);  // null: the labels alone
    void clear();
    Ref<LegendItem> item;

private:
    const std::array<std::string_view, 4> _captions;
    Ref<Image> _grade;
    Ref<GameTextField> _name;
    std::array<Ref<GameTextField>, 4> _lines;
};

// An item's two elements, one beneath the other.
class LegendElements final : public View {
public:
    explicit LegendElements(bool withGain = false);  // of the next star
    void update(const LegendRef&);

private:
    const bool _withGain;
    std::array<Ref<GameTextField>, 2> _lines;
};

// One inscription, 300 x 46.
class LegendMwItem final : public View {
public:
    enum Mode { SCENE, ENGRAVING, INHERITANCE, INSCRIPTION };
    explicit LegendMwItem(Mode);
    void updata(const LegendMwBean&);

private:
    const Mode _mode;
    Ref<GameTextField> _name, _effect, _value;
    Ref<Image> _lock;
};

// An item's five inscriptions; a text stands in for each that it lacks.
class LegendMwRows final : public View {
public:
    using Press = std::function<void(const LegendMwBean&)>;
    LegendMwRows(LegendMwItem::Mode, std::string_view placeholder, Press = {});
    void update(const LegendRef&, int unlocked = 5);  // those beyond are dark, and take no press

private:
    std::vector<LegendMwBean> _beans;
    int _unlocked = 0;
    std::vector<Ref<LegendMwItem>> _rows;
    std::vector<Ref<View>> _placeholders;
};

// The chances of the five grades, 300 x 44.
class LegendProbItem final : public View {
public:
    LegendProbItem();
    void updata(const std::array<int, 5>& tenThousandths);
    void clear();

private:
    std::vector<Ref<GameTextField>> _fields;
};
