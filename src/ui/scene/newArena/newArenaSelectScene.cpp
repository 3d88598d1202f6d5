/*
 * The step before a qualifying fight: both line-ups side by side, a countdown, and buttons to
 * change banners or declare oneself ready. ask() requests the match and its answer fills the sides
 * through updateSelectInfo(), while the ready marks come separately through prepare() and
 * updateState(). clear() returns everything to the hidden starting state, and whoever opens the
 * step again must make it visible and ask afresh.
 */
#include "ui/scene/newArena/newArenaSelectScene.h"

#include "manager/link/lord.h"
#include "net/serviceManager.h"
#include "runtime/html.h"
#include "ui/common/session.h"
#include "ui/kit/panel.h"
#include "ui/kit/texts.h"
#include "ui/kit/veil.h"
#include "ui/panel/common/playerFace.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "util/heroUtil.h"
#include "vo/vexilVo.h"

// Frame and captions are fixed. What changes with the match goes into content, which can be
// emptied without touching them.
NewArenaSelectScene::Side::Side() {
    picture("NewArena_sideBg", {}, {390, 400});
    text({.at = {16, 78}, .color = Ink::label})->mytext("Đội hình");
    text({.at = {16, 320}, .color = Ink::label})->mytext("Cờ chiến");
    content = put(make<View>(), {});
    state = text({.at = {260, 76}, .width = 114, .bold = true, .align = "right"});
}

void NewArenaSelectScene::Side::show(std::string_view image, std::string_view html, const std::vector<int32_t>& heroes,
                                     const std::vector<int32_t>& banners) {
    constexpr int COLUMNS = 6, MOST = 20;
    content->removeChildren();
    content->put(make<PlayerFace>(), {20, 18})->showPlayer(image);
    content->text({.at = {84, 20}, .width = 290, .size = 13})->myHtmlText(html);
    for (int place = 0; const int code : heroes) {
        // A hero without a template is passed over and leaves no gap, because place moves on just
        // for heads that are drawn.
        const HeroRef hero = HeroUtil::getHeroItem({}, code);  // he may be an upgraded one
        if (!hero->hasTemplate() || place == MOST) continue;
        // Six to a row by whole division: place 7 is in column 1 of row 1, at x 80 and y 157. The
        // twentieth head stands in the fourth row, at y 267, still above the banners' caption.
        const auto head = content->put(make<PlayerFace>(), {20 + place % COLUMNS * 60.0, 102 + place / COLUMNS * 55.0});
        head->showHero(hero->imgKey);
        tooltip(*head, hero->name);
        ++place;
    }
    // One row of banners, so those beyond the sixth are left out.
    for (size_t i = 0; i < std::min<size_t>(banners.size(), COLUMNS); ++i)
        content->put(make<VexilSimpleItem>(), {20 + double(i) * 60, 340})->update(VexilVo(banners[i]));
}

void NewArenaSelectScene::Side::showReady(bool isReady) {
    state->myHtmlText(isReady ? Ink::gain("Đã sẵn sàng") : Ink::faint("Đang chuẩn bị"));
}

NewArenaSelectScene::NewArenaSelectScene() {
    const double middle = Global.GAME_WIDTH() / 2.0;
    drawVeil(graphics(), 0.85);
    picture("NewArena_selectTitle", {middle - 130, 16}, {260, 44});
    _mine = put(make<Side>(), {middle - 440, 90});
    _other = put(make<Side>(), {middle + 50, 90});
    text({.at = {middle - 50, 260}, .width = 100, .color = Ink::gold, .size = 34, .bold = true, .align = "center"})
        ->mytext("VS");
    _time = put(make<TimerLabel>(Ink::label("Khai chiến sau: "), TimeForm::minutes), {middle - 62, 64});
    _banners = button({.at = {middle - 140, 510}, .background = ButtonUtil::LongYellow, .label = "Cờ chiến"},
                      [this] { changeBanners(); });
    // Marks nothing itself. The button is locked and the side shown as ready when prepare() is
    // called on the server's word.
    _ready = button({.at = {middle + 10, 510}, .background = ButtonUtil::LongYellow, .label = "Sẵn sàng"},
                    [] { send(CG_QUALIFYING_FIGHT_PREPAREMessage{}); });
    // Comes last because it touches both sides, the timer and the buttons, which must exist by
    // then.
    clear();
}

void NewArenaSelectScene::ask() { Session::insistOnLast(CG_QUALIFYING_MATCH_OPENMessage{}, _match); }

void NewArenaSelectScene::updateSelectInfo(const GC_QUALIFYING_MATCH_OPENMessage& match) {
    // Names are escaped, as they are put into HTML and their characters must not be read as tags.
    const auto who = [](const std::string& name, int level) {
        return Ink::gold(escapeHtml(name)) + substitute("  Lv{0}<br>", {level});
    };
    _mine->show(match.myImage, who(match.myName, match.myLv) + labelValueHtml("Mẫu đội hình: ", match.mould),
                match.myHeroes, match.myBanners);
    _other->show(match.otherImage,
                 who(match.otherName, match.otherLv) + labelValueHtml("Điểm: ", match.otherScore) +
                     labelValueHtml("   Tỉ lệ thắng: ", match.otherWinrate) + "%",
                 match.otherHeroes, match.otherBanners);
    _time->countDown(match.seconds);
}

// Can set the player's own side to ready but does not take it back; that is left to clear(). The
// opponent's mark follows each state both ways.
void NewArenaSelectScene::updateState(int mine, int other) {
    if (mine == GC_QUALIFYING_STATEMessage::READY) prepare();
    _other->showReady(other == GC_QUALIFYING_STATEMessage::READY);
}

void NewArenaSelectScene::changeBanners() {
    constexpr uint32_t BANNERS = 51;
    LinkManager::toVexilPanel();
    // The banners may have changed when the window closes, so the match is asked for again. By
    // then this view may be gone or hidden, hence the weak reference and the test.
    if (auto* const window = UIManager::getPanelByID(BANNERS))
        window->closeCallback([view = Weak<NewArenaSelectScene>(this)] {
            if (view.get() && view.get()->visible) view.get()->ask();
        });
}

// Readiness locks the banners too, so the line-up shown stays the one he agreed to.
void NewArenaSelectScene::prepare() {
    _mine->showReady(true);
    _ready->enable(false);
    _banners->enable(false);
}

void NewArenaSelectScene::clear() {
    // Ends the repeated request first, so that it does not go on for a step that is no longer
    // shown.
    _match.end();
    for (const auto& side : {_mine, _other}) {
        side->content->removeChildren();
        side->showReady(false);
    }
    _time->clear();
    _ready->enable(true);
    _banners->enable(true);
    visible = false;
}
