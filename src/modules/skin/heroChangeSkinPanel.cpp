/*
 * Lists the skins of one hero as cards, three to a page, and lets the player put one on or take it
 * off. Opening the panel sends a question for the hero, and the reply fills the cards. A press on
 * a card sends a choice, whose reply leads to the same question again, so that what a card shows
 * as worn comes from the server.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/heroSkin.h"
#include "net/message/heroForm.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "util/colorUtil.h"
#include "util/tipHtml.h"

namespace {

using Skin = GC_Skin_GetInfoMessage::Skin;

class SkinCard final : public View {
public:
    // The button keeps this reference, not a copy. The panel passes its own _heroId, so a press
    // names the hero shown at that moment, even on a card made for an earlier one. The variable
    // behind it must outlive the card; a temporary would not do.
    explicit SkinCard(const Long& heroId) {
        inset({0, 0, 180, 330});
        _picture = put(make<SWFLoader>(), {18, 12});
        _name = text({.at = {0, 166}, .width = 180, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        _bonus = text({.at = {14, 190}, .width = 156});
        _wear = button({.at = {41, 288}, .background = ButtonUtil::BigYellow}, [this, &heroId] {
            using Option = CG_Skin_OptMessage;
            send(Option{heroId, _skin.skinCode, isWorn() ? Option::takeOff : Option::wear});
        });
    }
    void update(const Skin& skin) {
        _skin = skin;
        // A skin that the table doesn't know still gets a card, without a picture: code 12 is then
        // named "Trang phục 12".
        const auto* const known = heroSkinData().find(skin.skinCode);
        const auto row = known ? *known : HeroSkinTemplateData{.name = substitute("Trang phục {0}", {skin.skinCode})};
        const bool isOwned = skin.state != Skin::NOT_OWNED;
        _picture->load(known ? ResourcePath.getHeroUrl(row.imgKey) : "");
        ColorUtil::greyUnless(isOwned, *_picture);
        _name->mytext(row.name);
        // Attack and blood come in hundredths, speed doesn't. An attack of 2500 with 5 percent
        // reads "+25, +5%"; at 0 percent the second part is left out.
        const auto bonus = [](std::string_view key, int amount, int percent) {
            return tip::line(key, "+" + std::to_string(amount) + (percent ? substitute(", +{0}%", {percent}) : ""));
        };
        _bonus->myHtmlText(Ink::faint(row.des) + bonus("attack", row.attack / 100, row.attackPer) +
                           bonus("attackSpeed", row.speed, row.speedPer) + bonus("blood", row.hp / 100, row.hpPer));
        _wear->label(!isOwned ? "Chưa có" : isWorn() ? "Cởi" : "Mặc");
        _wear->enable(isOwned);
    }

private:
    // A hidden skin counts as worn too, so its button takes it off.
    bool isWorn() const { return _skin.state == Skin::SHOWN || _skin.state == Skin::HIDDEN; }
    Skin _skin;
    Ref<SWFLoader> _picture;
    Ref<GameTextField> _name, _bonus;
    Ref<Button> _wear;
};

// The skins of one hero, of which he wears at most one.
class HeroChangeSkinPanel final : public BasePanel, public Shows<Long> {
public:
    HeroChangeSkinPanel()
        : BasePanel(
              {.panelId = 695, .isMask = true, .isPopType = true, .size = {610, 430}, .title = "HeroSkin_title"}) {}

    void show(Long heroId) override {
        // Has to be set before the reply comes, since update compares with it.
        _heroId = heroId;
        send(CG_Skin_GetInfoMessage{heroId});
    }
    void askAnew() override { show(_heroId); }
    void update(const GC_Skin_GetInfoMessage& list, const CG_Skin_GetInfoMessage& asked) {
        // The player may have gone on to another hero while the reply was under way; a list for
        // the earlier one is dropped.
        if (asked.heroId != _heroId) return;
        _cards->show(list.skins, Refill::samePage);
    }
    void changed(const GC_Skin_OptMessage&) { show(_heroId); }
    void clear() override { _cards->show(std::vector<Skin>()); }

private:
    void initChildUI() override {
        _cards = put(make<PagedCells<SkinCard>>(CellGrid{.columns = 3, .step = {190, 0}, .pager = Point{222, 340}},
                                                [this] { return make<SkinCard>(_heroId); }),
                     {25, 48});
    }
    Long _heroId;
    Ref<PagedCells<SkinCard>> _cards;
};
const PanelEntry<HeroChangeSkinPanel> entry{"heroChangeSkinPanel"};
const ReplyTo<&HeroChangeSkinPanel::update> onSkins;
const ReplyTo<&HeroChangeSkinPanel::changed> onChanged;

}  // namespace
