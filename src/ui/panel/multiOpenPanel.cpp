/*
 * Serves two jobs with one window: opening many gift boxes, and exchanging tokens for those of a
 * chosen hero. The two functions at the end open the same panel and differ only in a flag. show
 * keeps the item and the flag and sets the words, the picture and the limits to match. When the
 * button is pressed, use reads them back to choose which message to send, and closes the window.
 */
#include "ui/panel/multiOpenPanel.h"

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/comboBox.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "net/message/gift.h"
#include "net/serviceManager.h"
#include "ui/kit/countField.h"
#include "ui/kit/panel.h"

namespace {

// The largest number one request may carry, however many the player owns.
constexpr int OPENMAX = 999;

struct Choice {
    int32_t id;
    const char* label;
};
// The labels fill the combo box in this order and the selected index reads the id back from here,
// so index 3 sends 35000300. The first entry is the prompt shown before a choice.
constexpr Choice heroes[]{{1, "--chọn loại Tín Vật--"}, {35000200, "Tv Chu Du"},   {44002100, "Tv Điêu Thuyền"},
                          {35000300, "Tv Lưu Bị"},      {25000300, "Tv Quan Vũ"},  {45000200, "Tv Tào Tháo"},
                          {35000400, "Tv Tôn Quyền"},   {15000100, "Tv Triệu Vân"}};

class MultiOpenPanel final : public BasePanel {
public:
    MultiOpenPanel() : BasePanel({.panelId = 64, .isMask = true, .isPopType = true, .picture = "panel_smallBg"}) {}

    void show(const BagItemVo& item, bool exchange) {
        _item = item;
        _exchange = exchange;
        // The name and the hero list lie at the same height, so exactly one of them is visible.
        _name->visible = !exchange;
        _name->text(item.name);
        _heroes->visible = exchange;
        // The panel is used again, so the choice left from the last time has to be undone.
        _heroes->selectedIndex(0);
        _picture->load(ResourcePath.getPropUrl(item.imgKey));
        _owned->text(std::to_string(item.num));
        _verb->text(exchange ? "Đổi" : "Mở");
        _unit->text(exchange ? "tín vật" : "cái");

        // Owning 1500 gives a range of 1 to 999, and owning 20 gives 1 to 20. With none owned, the
        // lower bound drops to 0 as well, so that it never exceeds the upper one.
        const int most = std::min(item.num, OPENMAX);
        _count->bounds(std::min(1, most), most);
        _count->value(most);
        _action->setIcon2(exchange ? "word_exchange" : "word_multiOpen");
    }
    void clear() override { _picture->clear(); }

private:
    void initChildUI() override {
        const double middle = frameWidth() / 2;
        stretched("panel_brown_bg", {12, 12, 13, 13}, {middle - 107, 16, 215, 123});
        _name = text({.at = {middle - 107, 20}, .width = 215, .color = 0xffd800, .size = 11, .align = "center"});
        _picture = put(make<SWFLoader>(), {middle - 35, 38});
        _picture->scale(0.9);
        _owned = text({.at = {middle - 107, 114}, .width = 205, .size = 16, .bold = true, .align = "right"});

        _verb = text({.at = {middle - 95, 147}, .width = 60, .size = 11, .align = "right"});
        _count = put(make<CountField>(CountField::Look{.buttons = false}), {middle - 23, 143});
        _unit = text({.at = {middle + 32, 147}, .size = 11});
        _action = button({.at = {0, 172}, .background = ButtonUtil::TowWord}, [this] { use(); });
        centreAcross(*_action);

        std::vector<std::string> labels;
        for (const auto& hero : heroes) labels.emplace_back(hero.label);
        _heroes = put(make<ComboBox>(130, 20, 22), {middle - 65, 20});
        _heroes->rowCount(5);
        _heroes->verticalGap(1);
        _heroes->dataProvider(labels);
    }

    // A count of 0 sends nothing and leaves the window open.
    void use() {
        const int num = _count->value();
        if (num <= 0) return;
        // The two messages name the item differently: the exchange goes by its codeId, widened to
        // a Long, and the opening by its id.
        if (_exchange)
            send(CG_Gift_ExchangeMessage{.id = Long::of(int64_t(_item.codeId)),
                                         .num = num,
                                         .itemExchange = heroes[_heroes->selectedIndex()].id});
        else
            send(CG_Gift_OpenMessage{.id = _item.id, .num = num});
        closePanel();
    }

    // A copy, since the button is pressed long after the caller's reference was handed to show.
    BagItemVo _item;
    bool _exchange = false;
    Ref<SWFLoader> _picture;
    Ref<GameTextField> _name, _owned, _verb, _unit;
    Ref<CountField> _count;
    Ref<ComboBox> _heroes;
    Ref<Button> _action;
};
const PanelEntry<MultiOpenPanel> entry{"multiOpenPanel"};

}  // namespace

void openManyGifts(const BagItemVo& gift) { openWith(&MultiOpenPanel::show, gift, false); }
void exchangeTokens(const BagItemVo& token) { openWith(&MultiOpenPanel::show, token, true); }
