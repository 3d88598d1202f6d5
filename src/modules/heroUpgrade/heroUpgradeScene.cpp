/*
 * Shows the player's heroes on a rail, with the picture and details of the chosen one and the
 * buttons that lead to the upgrade windows. show gathers the heroes and hands them to the rail,
 * whose callback showHero fills the middle and decides which buttons work. The rail alone holds
 * the choice: the buttons read it when clicked, and changed passes it back to show when an upgrade
 * reply or a new hero list comes in.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/heroSkin.h"
#include "globals/userData.h"
#include "manager/link/link.h"
#include "modules/heroUpgrade/heroUpgradeWindows.h"
#include "net/message/heroForm.h"
#include "net/message/heroList.h"
#include "ui/component/backButtton.h"
#include "ui/kit/heroRail.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/scene/sceneType.h"
#include "util/heroTooltips.h"

namespace {

// Where heroes reach their highest form, and what they learn in it.
class HeroUpgradeScene final : public Scene, public Shows<HeroRef> {
public:
    HeroUpgradeScene() {
        sceneBackground(wholeRun(), *this, "pvpMap/heroUpgrade.jpg", [] {});
        _rail = put(make<HeroRail>([this](const HeroVo& hero) { showHero(hero); }), {8, 20});
        const auto middle = put(make<View>(), {Global.STAGE_MOVECENTER() + 240, 30});
        middle->picture("HeroUpgrade_title", {150, 0}, {220, 40});
        middle->inset({0, 70, 520, 330});
        _picture = middle->put(make<SWFLoader>(), {24, 120});
        _picture->scale(1.5);
        _details = middle->text({.at = {270, 96}, .width = 236, .size = 13});
        using Window = HeroUpgradeWindow;
        // The order matters, as showHero reaches the buttons by index: 0 form, 1 book, 2 magic.
        // They stand at 20, 147 and 274, and the exchange button at 401 continues the step of 127.
        for (const auto& way :
             {std::pair{Window::FORM, "Thăng Tiên"}, {Window::BOOK, "Thiên Thư"}, {Window::MAGIC, "Pháp Thuật"}})
            _ways.push_back(middle->button({.at = {20 + double(_ways.size()) * 127, 420},
                                            .background = ButtonUtil::BigYellow,
                                            .label = way.second},
                                           [this, id = way.first] {
                                               // With no hero chosen the click does nothing, since
                                               // these windows need one to show.
                                               if (_rail->chosen()) Link{.panel = id}(_rail->chosen());
                                           }));
        middle->button({.at = {401, 420}, .background = ButtonUtil::BigYellow, .label = "Đổi Vật Liệu"},
                       [] { Link{.panel = Window::EXCHANGE}(); });
    }
    void enter() override { UIManager::backMainTownButton().show(*this, {Global.GAME_WIDTH() - 75.0, 520}); }
    void show(HeroRef wanted) override {
        std::vector<RailHero> heroes;
        // Heroes without an entry in the grade table are left out, except the wanted one, who is
        // listed regardless.
        for (const HeroRef& hero : UserData.hero)
            if (hero == wanted || heroGradeDict().has(hero->heroCode)) heroes.push_back({hero, hero->isUpgrade});
        _rail->setSelectHero(wanted);
        _rail->show(std::move(heroes));
    }
    template <class Reply>
    void changed(const Reply&) {
        show(_rail->chosen());
    }
    void clear() override { _rail->clear(); }

private:
    void showHero(const HeroVo& hero) {
        _picture->load(ResourcePath.getHeroUrl(hero.imgKey));
        _details->myHtmlText(HeroUtil::getHeroTooltip(hero));
        // The first way is for heroes still to be raised, the other two for those who have been,
        // so the first is never on together with them.
        _ways[0]->enable(!hero.isUpgrade && heroGradeDict().has(hero.heroCode));
        _ways[1]->enable(hero.isUpgrade);
        _ways[2]->enable(hero.isUpgrade);
    }

    Ref<HeroRail> _rail;
    Ref<SWFLoader> _picture;
    Ref<GameTextField> _details;
    std::vector<Ref<Button>> _ways;
};
const SceneEntry<HeroUpgradeScene> entry{SceneType.HEROUPGRADE_SCENE};
const ReplyTo<&HeroUpgradeScene::changed<GC_Hero_UpGradeMessage>> onUpgraded;
const ReplyTo<&HeroUpgradeScene::changed<GC_Loading_HeroMessage>> onHeroes;  // after a lost answer

}  // namespace
