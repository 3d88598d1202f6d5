#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"
#include "vo/equipVo.h"

struct CellKeys {
    std::string_view defaultKey = "common_bagItemBg_default", overKey = "common_bagItemBg_over";
};

// A square cell that shows one item: its picture, its name in the colour of its quality, and what it is while the
// pointer is over it. Cells are made once and filled again and again.
class EquipItem : public View {
public:
    using Handler = std::function<void(EquipItem&)>;
    explicit EquipItem(Handler click = {}, const CellKeys& = {});

    void update(const EquipRef&, bool splitLevel = true);  // false: the level stands behind the name
    virtual void clear();
    const BagItemVo* data() const { return _data.get(); }  // null: empty, and then nothing answers the pointer

    void bgKeys(const CellKeys&);
    void bgVisible(bool);
    void selected(bool);  // keeps the look that it has beneath the pointer
    const Ref<GameTextField>& nameTextField() const { return _nameLabel; }
    Handler clickHandle, onMouseOver, onMouseOut;
    bool noTips = false;

    enum Size { SMALL, MIDDLE, BIG };
    void addEffect();  // a star
    void addOfferingEffect(Size = SMALL);
    void clearOfferingEffect() { drop(_offering); }
    void addHolyEffect(Size = SMALL);
    void clearHolyEffect() { drop(_holy); }

protected:
    virtual void raise(double by);  // the texts, for a name of two lines
    void show(std::shared_ptr<const BagItemVo>, std::string_view nameHtml);
    void setIconScale(double);
    virtual std::string tip(const BagItemVo&) const;
    virtual std::string levelOf(const EquipVo&) const;
    Ref<Image> _bg;

private:
    void placeIcon();
    void glow(Ref<Clip>&, std::string_view symbol, double above);
    void drop(Ref<Clip>&);

    std::string _defaultKey, _overKey;
    std::shared_ptr<const BagItemVo> _data;
    const Ref<SWFLoader> _img;
    double _iconScale = 1, _raised = 0;
    bool _selected = false;
    Ref<GameTextField> _lvLabel, _nameLabel;
    Ref<Clip> _star, _offering, _holy;
};
