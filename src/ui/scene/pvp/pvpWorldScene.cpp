/*
 * Shows a map of opponents to challenge, the player's own line-up with the win record, the banners
 * in use and a counter. enter() starts the loading, init() builds the views once and arrive()
 * fills them; on later visits the views are still there and arrive() runs at once. Replies about
 * opponents and banners land in _list and _worn, and arrive() draws from those, so the order of
 * reply and loading does not matter.
 */
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/global.h"
#include "events/myEvent.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "manager/link/lord.h"
#include "net/message/lineUp.h"
#include "net/message/vexilList.h"
#include "ui/common/loadRun.h"
#include "ui/component/backButtton.h"
#include "ui/kit/heroPicker.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/panel/common/playerFace.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "ui/tooltip/tooltipPvpWorldMapItem.h"
#include "util/colorUtil.h"
#include "util/fightGains.h"
#include "util/heroTooltips.h"
#include "util/purse.h"
#include "vo/vexilVo.h"

namespace {

constexpr Extent STRIP{486, 104};

// The opponents, each in a camp of his own.
class PvpMapLayer final : public View {
public:
    void update(const std::vector<PvpMapUserBean>& players) {
        constexpr Point CAMPS[]{{110, 130}, {290, 90},  {470, 140}, {640, 95},  {800, 200},
                                {120, 330}, {290, 260}, {440, 350}, {610, 280}, {760, 380}};
        clear();
        // The shorter of the two sizes bounds the loop: twelve players fill the ten places and two
        // are left out, three players leave seven places empty. Only x is scaled, y stays as
        // listed.
        for (size_t i = 0; i < std::min(players.size(), std::size(CAMPS)); ++i)
            addCamp(players[i], {CAMPS[i].x * Global.SCALE_WIDTH(), CAMPS[i].y});
    }
    void clear() {
        removeChildren();
        // Closed here as well, so that the tooltip cannot outlast the camp that it describes.
        TooltipPvpWorldMapItem::close();
    }

private:
    void addCamp(const PvpMapUserBean& player, Point at) {
        View& camp = *put(make<View>(), at);
        camp.clip({"PvpCamp", "iconMovie"}, {-12, 40});
        camp.put(make<PlayerFace>(), {22, -48})->showPlayer(player.image);
        camp.picture("pvpMain_labelBg", {-77, 46}, {154, 22});
        camp.text({.at = {-77, 48}, .width = 154, .align = "center"})
            ->mytext(substitute("{0}  Lv{1}", {StringUtil::getChar(player.name, 18), player.lv}));
        camp.mouseChildren = false;
        camp.handCursor = true;
        camp.on(mouse::OVER, [&camp] { ColorUtil::highLight(camp); });
        // Holds its own copy of the player, because the list it came from is emptied on leaving
        // and replaced by each new reply.
        camp.on(mouse::MOVE, [player] { TooltipPvpWorldMapItem::show(player); });
        camp.on(mouse::OUT, [&camp] {
            ColorUtil::nomalLight(camp);
            TooltipPvpWorldMapItem::close();
        });
        camp.onClick([uid = player.uid] {
            TooltipPvpWorldMapItem::close();
            LinkManager::toPvpQuickBattlePanel(uid);
        });
    }
};

class PvpMapTitle final : public View {
public:
    PvpMapTitle() {
        mouseEnabled = false;
        picture("pvpMain_orderTitleBg", {}, {190, 70})->mouseEnabled = false;
        picture("pvpMain_challengeWord", {16, 38}, {110, 22})->mouseEnabled = false;
        text({.at = {0, 10}, .width = 190, .color = Ink::gold, .size = 15, .bold = true, .align = "center"})
            ->mytext(getString("pvp_title"));
        _count = text({.at = {132, 38}, .width = 44, .size = 14, .font = "Arial Black"});
        // On one platform only, the counter takes the mouse and explains itself in a tooltip; the
        // others stop here.
        if (Launch.platform != PlatformParam.QQ_BLUE) return;
        _count->mouseEnabled = true;
        tooltip(*_count, getString("bluePvpWorldTip1"), 165);
    }
    void update() { _count->mytext(std::to_string(UserData.pvpOrderNum)); }

private:
    Ref<GameTextField> _count;
};

class HeroInPvpMapCanvas final : public View {
public:
    HeroInPvpMapCanvas() {
        picture("pvpMain_stripBlueBg", {}, STRIP);
        _record = text({.at = {16, 10}, .width = 360});
        _heroes = put(make<View>(), {19, 40});
        button({.at = {392, 6}, .label = "Đội hình"}, [] { LinkManager::toHeroPvpSelectPanel(); });
    }
    void update(const std::vector<HeroRef>& heroes) {
        _heroes->removeChildren();
        for (const auto& hero : heroes) {
            // The number of children is read before the head is added, so the heads stand at 0,
            // 58, 116 and so on.
            const auto head = _heroes->put(make<PlayerFace>(), {58.0 * _heroes->numChildren(), 0});
            head->showHero(hero->imgKey);
            tooltip(*head, HeroUtil::getHeroFightTooltip(*hero));
        }
        // Shrinks the row once it has more than seven heads: eight are scaled by 0.975 and ten by
        // 0.78, which keeps the row about 452 wide and inside the strip. The max keeps an empty
        // row from dividing by zero.
        _heroes->scale(std::min(1.0, 7.8 / std::max(1, _heroes->numChildren())));
    }
    void updateWin(int wins, int losses) {
        _record->myHtmlText(
            substitute("{0} {1}    {2} {3}    {4} {5}%", {Ink::label("Thắng:"), wins, Ink::label("Thua:"), losses,
                                                          Ink::label("Tỉ lệ thắng:"), winRate(wins, losses)}));
    }

private:
    Ref<GameTextField> _record;
    Ref<View> _heroes;
};

class EnsignInPvpMap final : public View {
public:
    EnsignInPvpMap() {
        picture("pvpMain_stripRedBg", {}, STRIP);
        text({.at = {16, 10}, .color = Ink::label})->mytext("Cờ chiến đang dùng");
        _banners = put(make<View>(), {16, 40});
        button({.at = {392, 6}, .label = "Cờ chiến"}, [] { LinkManager::toVexilPanel(); });
    }
    void update(const std::vector<VexilBean>& worn) {
        constexpr int ROOM = 8;
        _banners->removeChildren();
        // Banners past the eighth are skipped. The number already in the row also gives the next
        // one its place, so the eighth stands at 392.
        for (const auto& banner : worn)
            if (_banners->numChildren() < ROOM)
                _banners->put(make<VexilSimpleItem>(), {56.0 * _banners->numChildren(), 0})
                    ->update(VexilVo(banner.codeId));
    }

private:
    Ref<View> _banners;
};

// Other players to challenge. What the server tells may come before the packages: it is kept and shown with them.
class PvpWorldScene final : public Scene {
public:
    void enter() override {
        // This and the listener below belong to current, which ends when the scene is left, so
        // they are set again on each entry. The title may not be built yet when the holdings
        // change.
        onHoldingsChange(current, [this] {
            if (_mapTitle) _mapTitle->update();
        });
        EventManager::addEventListener(MyEvent::VEXIL_ON_CHANGE, current, [this](const Event& event) {
            showBanners(std::any_cast<const std::vector<VexilBean>&>(event.data));
        });
        if (_mapLayer) return arrive();
        // A visit that ended during loading may have left views behind, so the scene starts empty.
        removeChildren();
        showWayOut();
        const auto build = [this] {
            LoadRun::loadResources(current, {"PvpAssets"}, {}, [this] {
                // Has to run before arrive(), which uses _ensigns and _mapTitle without a check.
                init();
                arrive();
            });
        };
        sceneBackground(current, *this, "pvpMap/newWorldMap.jpg", build, "pvp_mainBg");
    }
    // The refresh mark is dropped so that the first list of the next visit is not reported as a
    // refresh. The win record and _worn stay, and so do the views.
    void clear() override {
        _list.players.clear();
        _isReFresh = false;
        if (_mapLayer) {
            _mapLayer->clear();
            _heroes->update({});
        }
    }

    void updateMapList(const GC_PVP_Map_ListMessage& list) {
        _list = list;
        showList();
        // Only a list that follows a press of the refresh button gives the message; exchange()
        // takes the mark back as it reads it, so the next list is silent.
        if (std::exchange(_isReFresh, false)) AutoTip::addItem(getString("pvp_refreshSuccess"));
    }
    void updateHeroList(const GC_PVP_Hero_UPMessage&) { showLineUp(); }
    void updateVexil(const GC_Get_Vexillum_ListMessage& banners, const CG_Get_Vexillum_ListMessage& asked) {
        // The question carries a uid, and an answer about another player must not replace the
        // player's own banners.
        if (asked.uid == UserData.uId) showBanners(banners.worn);
    }

private:
    void init() {
        const double left = Global.STAGE_MOVECENTER(), foot = Global.GAME_HEIGHT - STRIP.height - 2;
        _mapLayer = put(make<PvpMapLayer>(), {});
        _mapTitle = put(make<PvpMapTitle>(), {Global.GAME_WIDTH() - 198.0, 8});
        const auto refresh = make<Button>(ButtonPictures::named("pvpMain_refreshBtn", "_default"), [this](Button&) {
            _isReFresh = true;
            LinkManager::enterPvpWorldMap();
        });
        put(refresh, {Global.GAME_WIDTH() - 74.0, 90});
        tooltip(*refresh, getString("pvp_refresh"));
        _heroes = put(make<HeroInPvpMapCanvas>(), {left + 2, foot});
        // The strips are 486 wide and start 490 apart, which leaves a gap of 4 between them.
        _ensigns = put(make<EnsignInPvpMap>(), {left + 492, foot});
    }
    void arrive() {
        showWayOut();
        showList();
        showLineUp();
        _ensigns->update(_worn);
        _mapTitle->update();
    }
    void showBanners(const std::vector<VexilBean>& worn) {
        _worn = worn;
        if (_ensigns) _ensigns->update(_worn);
    }
    void showWayOut() { UIManager::backMainTownButton().show(*this, {Global.GAME_WIDTH() - 75.0, 420}); }
    void showList() {
        if (!_mapLayer) return;
        _mapLayer->update(_list.players);
        _heroes->updateWin(_list.win, _list.lose);
    }
    void showLineUp() {
        // The heroes are read from UserData and not from the reply, so UserData must be up to date
        // by the time this runs.
        if (_heroes) _heroes->update(lineUpOf(UserData.hero));
    }

    GC_PVP_Map_ListMessage _list;
    std::vector<VexilBean> _worn;
    bool _isReFresh = false;
    Ref<PvpMapLayer> _mapLayer;
    Ref<PvpMapTitle> _mapTitle;
    Ref<HeroInPvpMapCanvas> _heroes;
    Ref<EnsignInPvpMap> _ensigns;
};
const SceneEntry<PvpWorldScene> entry{SceneType.PVP_WORLD};
const ReplyTo<&PvpWorldScene::updateMapList> onList;
const ReplyTo<&PvpWorldScene::updateHeroList> onLineUp;
const ReplyTo<&PvpWorldScene::updateVexil> onBanners;

}  // namespace
