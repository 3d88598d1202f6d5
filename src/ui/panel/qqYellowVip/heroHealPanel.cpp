#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "net/message/heroList.h"
#include "net/message/vipGift.h"
#include "ui/common/session.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"

namespace {

bool isPictureKey(std::string_view key) {  // and no way out of the resource folder
    const auto allowed = [](unsigned char c) { return std::isalnum(c) || c == '_' || c == '-' || c == '/'; };
    return !key.empty() && key.front() != '/' && std::ranges::all_of(key, allowed);
}

std::string statusHtml(int status) {
    const std::string_view colour = status <= 2 ? "#00FF00" : status <= 4 ? "#0000CC" : "#CC0000";
    return StringUtil::setColor("（ " + getString("qqYellow_heroState_" + std::to_string(status)) + " ）", colour);
}

class RemedyRow final : public View {
public:
    RemedyRow(const std::string& prefix, int offer) {
        picture("common_bagItemBg_default");
        _picture = put(make<SWFLoader>(), {4, 3});
        _count = text({.at = {0, 74}, .width = 80, .bold = true, .align = "right"});
        picture(prefix + "yellow_bg", {100, 0}, {150, 24});
        picture(prefix + "propName_" + std::to_string(3 - offer), {108, 2});
        _desc = text({.at = {100, 28}, .width = 230});
        _use = button({.at = {225, 76}, .word = prefix + "btnLabel_4", .background = ButtonUtil::BigActBtn}, [offer] {
            Session::sendThenAsk(CG_Up_Hero_InfoMessage{.offer = offer}, CG_Vip_Hero_InfoMessage{});
        });
        _use->enable(false);
    }
    void update(const GC_Vip_Hero_InfoMessage::Remedy& remedy) {
        _desc->myHtmlText(remedy.desc);
        _count->mytext("X" + std::to_string(remedy.num));
        _picture->load(isPictureKey(remedy.imgKey) ? ResourcePath.getPropUrl(remedy.imgKey) : "");
        _use->enable(true);
    }
    void clear() {
        _use->enable(false);
        _desc->mytext("");
        _count->mytext("");
        _picture->clear();
    }

private:
    Ref<SWFLoader> _picture;
    Ref<GameTextField> _count, _desc;
    Ref<Button> _use;
};

struct Membership {
    uint32_t panelId;
    std::string_view prefix;  // of its pictures
};

// Heals the hero of a membership with one of two remedies.
class HeroHealPanel final : public BasePanel {
public:
    explicit HeroHealPanel(const Membership& row)
        : BasePanel({.panelId = row.panelId, .isMask = true, .size = {424, 360}, .frame = FrameStyle::small}),
          _prefix(row.prefix) {}

    void updata(const GC_Vip_Hero_InfoMessage& hero) {
        _rows->show(hero.remedies);
        if (hero.status >= 1 && hero.status <= 8) _status->myHtmlText(statusHtml(hero.status));
    }
    void clear() override {
        for (const auto& row : _rows->cells) row->clear();
        _status->mytext("");
    }

private:
    void initChildUI() override {
        centreAcross(*picture(_prefix + "recoverHpTitle", {0, -10}));
        put(PanelBgFactory::createGradualShape(394, 280), {15, 66});
        const double left = picture(_prefix + "label_4", {30, 38})->bounds().right() + 4;
        picture("qqYellowVip_stateBg", {left, 35}, {160, 28});  // the state's dark colours need a light ground
        _status = text({.at = {left, 40}, .width = 160, .bold = true, .align = "center", .outline = false});
        int offer = 0;
        _rows = put(make<PagedCells<RemedyRow>>(CellGrid{.rows = 2, .step = {0, 140}, .empty = EmptyCell::cleared},
                                                [&] { return make<RemedyRow>(_prefix, ++offer); }),
                    {32, 76});
    }

    const std::string _prefix;
    Ref<GameTextField> _status;
    Ref<PagedCells<RemedyRow>> _rows;
};
const PanelEntry<HeroHealPanel> yellow{"qqYellowVipAddHpPanel", 0, Membership{.panelId = 44, .prefix = "qqYellowVip_"}};
const PanelEntry<HeroHealPanel> blue{"qqBlueVipAddHpPanel", 0, Membership{.panelId = 45, .prefix = "qqBlueVip_"}};
const PanelEntry<HeroHealPanel> member{"qqMemberAddHpPanel", 0, Membership{.panelId = 95, .prefix = "qqMember_"}};
const ReplyTo<&HeroHealPanel::updata> onHero;

}  // namespace
