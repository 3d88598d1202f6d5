/*
 * Shows a bout from the countdown to the winner. startBout() passes the start to CockFightManager
 * and opens the window on update(), which sets out the cocks and prizes, and tick() then follows
 * the manager's state. battleResult() sets off a fixed chain: the cocks rush to the centre,
 * brawl() rolls a clip about the ring, knockOut() drops the losers from the last place upwards,
 * and crown() shows the winner. The chain runs on _fight, so ending that stops it.
 */
#include "base/clock.h"
#include "com/zolt/events/eventManager.h"
#include "data/cockFight.h"
#include "manager/link/games.h"
#include "runtime/html.h"
#include "ui/kit/offer.h"
#include "ui/kit/sequence.h"
#include "ui/kit/window.h"
#include "ui/panel/chat/richTextField.h"
#include "ui/panel/cockFight/cockFightManager.h"
#include "ui/panel/common/prizeItem.h"

namespace {

struct CockPoint {
    Point start;
    int facing;
};
constexpr CockPoint COCK_POINTS[]{{{200, 368}, 1}, {{569, 368}, -1}, {{247, 243}, 1}, {{518, 243}, -1}};
constexpr Point CENTRE{376, 293}, RIGHT{499, 365}, LEFT{251, 365};

// Escapes the name before colouring it, so that a name cannot bring markup of its own into the
// messages, which are HTML.
std::string highlighted(std::string_view name) { return Ink::gold(escapeHtml(name)); }

class CockItem final : public View {
public:
    explicit CockItem(int facing) {
        _cock = clip({"CockFight_Cock", "CockFightEffect"});
        // A facing of -1 mirrors the clip, so the same pictures serve both sides of the ring. The
        // name is a separate child and stays readable.
        _cock->scaleX = facing;
        _name = text({.at = {-70, 2}, .width = 140, .bold = true, .align = "center"});
    }
    void show(Point at, std::string_view label, std::string_view owner) {
        moveTo(at);
        visible = true;
        _cock->gotoAndPlay(label);
        _name->mytext(owner);
    }

private:
    Ref<Clip> _cock;
    Ref<GameTextField> _name;
};

// A bout: the preparation, and a fight that is always the same but for the names.
class CockFightPanel final : public BasePanel {
public:
    CockFightPanel()
        : BasePanel({.panelId = 449,
                     .size = {860, 540},
                     .picture = "CockFight_BG1",
                     .title = "CockFight_title",
                     .close = {.background = "CockFight_closeBtn"}}) {}

    void update(const GC_CHICKEN_STARTMessage& start) {
        // The window may still hold an earlier bout. Its _rewardList in particular has to go,
        // because battleResult() ignores any result while that list is filled.
        clear();
        occupy(_fight);
        showSeconds(start.seconds);
        // Cocks beyond COCKS_A_BOUT are dropped, as there is no figure for them.
        for (size_t i = 0; i < std::min(start.cocks.size(), COCKS_A_BOUT); ++i) {
            const auto& [reward, rank, roleName] = start.cocks[i];
            _cockList[i]->show(COCK_POINTS[i].start, "stand", roleName);
            // A cock stands by its index in the message, while its prize goes to the cell of its
            // rank. A reward without a row, or a rank out of range, leaves the cells alone.
            if (const auto* const row = cockFightData().find(reward); row && rank >= 1 && rank <= int(COCKS_A_BOUT))
                _prizeList[size_t(rank - 1)]->update(row->reward);
        }
    }
    void askAnew() override { send(CG_CHICKEN_PER_GETMessage{}); }  // or a lost answer would close it amid the bout
    // The button goes off on the server's answer, not on the press, so an item that was not used
    // can be tried again. clear() switches it on for the next bout.
    void useBuff(const GC_CHICKEN_USE_BUFFMessage& used) {
        for (const auto& item : _btnList)
            if (int(item->id) == used.item) item->enable(false);
    }
    void updateUseBuff(const GC_USER_BUFF_BACKMessage& news) {
        constexpr const char* DEEDS[]{"甩出一只烤鸡腿，恐吓自己的斗鸡：输了就要被吃掉！",
                                      "掏出一袋小米，奖励了自己的斗鸡。", "送出一只母鸡服侍自己的斗鸡。"};
        // Items 1 to 3 pick DEEDS[item - 1]. Any other number would read outside the array and is
        // passed over.
        for (const auto& [item, name] : news.uses)
            if (item >= 1 && item <= ITEMS) _txtList.push_back(highlighted(name) + DEEDS[item - 1]);
        showMessages();
    }
    void battleResult(const GC_CHICKEN_WAR_ENDMessage& result) {
        // A filled _rewardList marks the fight as already playing. The manager asks every second,
        // so a second answer could otherwise start the chain again in the middle.
        if (result.places.size() != COCKS_A_BOUT || !_rewardList.empty()) return;
        for (const auto& item : _btnList) item->enable(false);
        _rewardList = result.places;
        // One number for each of the labels fail1 to fail3. Each of the three losers takes one
        // away.
        _cockFail = {1, 2, 3};
        // All four cocks need the same time to reach the centre, so it is enough that the last one
        // calls brawl() when it arrives.
        for (size_t i = 0; i < 3; ++i) tween(_fight, *_cockList[i], Times::CHARGE, {.x = CENTRE.x, .y = CENTRE.y});
        tween(_fight, *_cockList[3], Times::CHARGE, {.x = CENTRE.x, .y = CENTRE.y, .end = [this] { brawl(); }});
    }
    void clear() override {
        // Comes first, because the steps of a running fight read _rewardList and would find it
        // empty after the next line.
        endFight();
        _rewardList.clear();
        for (const auto& item : _btnList) item->enable(true);
        for (const auto& holder : _itemTxtList) holder->mytext("");
        for (const auto& cock : _cockList) cock->visible = false;
        _txtList.clear();
        _buffTxt->update(_txtList);
    }

private:
    using Times = CockFightTimes;
    static constexpr int ITEMS = 3;

    void initChildUI() override {
        picture("CockFight_ring", {90, 150}, {580, 270});
        picture("CockFight_timeBG", {236, 52}, {280, 34});
        _countdownTxt = text({.at = {236, 58}, .width = 280, .color = Ink::gold, .size = 15, .align = "center"});
        for (const auto& [start, facing] : COCK_POINTS) _cockList.push_back(put(make<CockItem>(facing), start));
        // The cells stand 140 apart, from x = 116 for rank 1 to 536 for rank 4, so the index in
        // _prizeList and _itemTxtList is the rank less one.
        for (size_t i = 0; i < COCKS_A_BOUT; ++i) addPlace(int(i) + 1, {116 + 140.0 * double(i), 432});
        text({.at = {688, 52}, .color = Ink::label, .bold = true})->mytext("消息窗口：");
        inset({682, 74, 162, 172});
        _buffTxt = put(make<RichTextField>(150, 160), {688, 80});
        for (int item = 1; item <= ITEMS; ++item) {
            const auto symbol = "CockFight_buyBtn" + std::to_string(item);
            _btnList.push_back(button({.at = {703, 214.0 + 56 * item}, .background = symbol, .id = uint32_t(item)},
                                      [item] { send(CG_CHICKEN_USE_BUFFMessage{item}); }));
        }
        // Bound to _built and not to a single bout, so ending _fight leaves the countdown
        // listening.
        EventManager::addEventListener(COCK_FIGHT_TIMER, _built, [this] { tick(); });
    }
    void addPlace(int rank, Point at) {
        text({.at = {at.x - 50, at.y + 24}, .color = Ink::label})->mytext(substitute("Hạng {0}", {rank}));
        const auto cell = put(make<PrizeItem>(PrizeItem::Handler{}, CellKeys{"CockFight_slotBG2", ""}), at);
        cell->setIconScale(0.7);
        cell->bgVisible(false);
        // The cell's own name is taken out, as the line added below tells who has won the place.
        cell->nameTextField()->removeFromParent();
        cell->numTxt()->y = 35;
        _prizeList.push_back(cell);
        _itemTxtList.push_back(
            text({.at = {at.x - 32, at.y + 72}, .width = 134, .color = Ink::gold, .align = "center"}));
    }
    void closeHandler() override {
        closePanel();
        LinkManager::toCockFightPanel();
    }

    // Reads the manager's clock instead of keeping one here, so the window and the bout agree. In
    // IDLE neither branch applies, and the closing words of crown() stay on view.
    void tick() {
        constexpr int HINT_AT = 9;
        const auto& bout = CockFightManager::getInstance();
        if (bout.currentState() == bout.PREPARING) {
            showSeconds(bout.time());
            // Equality makes the hint appear once. After prepare(10) the first tick reads 9,
            // whereas a preparation of 9 seconds or less is already below that at its first tick.
            if (bout.time() == HINT_AT) say("准备时间，使用道具可以增强斗鸡的战斗力！");
        } else if (bout.currentState() == bout.FIGHTING) {
            _countdownTxt->mytext("正在决斗……");
            say("比赛开始！");
        }
    }
    void showSeconds(int left) { _countdownTxt->mytext(substitute("{0}秒后乐斗正式开始……", {left})); }
    void say(std::string html) {
        _txtList.push_back(std::move(html));
        showMessages();
    }
    void showMessages() {
        constexpr int KEPT = 50;  // more than a bout has to tell
        // Drops the oldest entries, so 53 lines lose their first 3. The check before it keeps the
        // end of the range from falling before the beginning of the list.
        if (_txtList.size() > KEPT) _txtList.erase(_txtList.begin(), _txtList.end() - KEPT);
        _buffTxt->update(_txtList);
    }

    void brawl() {
        for (const auto& cock : _cockList) cock->visible = false;
        _battleMC = clip({"CockFight_Battle", "CockFightEffect"}, CENTRE);
        const auto rolling = [this](Point to) { return moving(*_battleMC, Times::ROUND, {.x = to.x, .y = to.y}); };
        // Three rolls of 2 seconds, each followed by a fall: cock 1 takes rank 4, cock 0 rank 3
        // and, in crown(), cock 2 rank 2. With the 0.5 seconds of the charge and the final wait of
        // 2 this ends after 8.5 seconds, just before the manager's 9. Longer steps need a longer
        // CockFightTimes::WHOLE, or the prize would come before the end.
        play(_fight, {rolling(RIGHT), [this] { knockOut(1, COCK_POINTS[1].start, 4); }, rolling(LEFT),
                      [this] { knockOut(0, COCK_POINTS[0].start, 3); }, rolling(CENTRE), [this] { crown(); },
                      waiting(2000), [this] { _fight.end(); }});
    }
    void knockOut(size_t cock, Point at, size_t rank) {
        // Picks one of the falls still left: with two of them, 0.7 gives int(1.4) = 1, the second.
        // This relies on randomNumber() staying below 1, as the iterator would otherwise point
        // past the last element.
        const auto defeat = _cockFail.begin() + int(randomNumber() * double(_cockFail.size()));
        showPlace(cock, at, "fail" + std::to_string(*defeat), rank);
        // Erased only after the label has been built, since erasing makes the iterator invalid.
        _cockFail.erase(defeat);
    }
    void crown() {
        knockOut(2, {CENTRE.x - 80, CENTRE.y}, 2);
        // The exchange leaves _battleMC empty, so endFight() does not take out the same clip
        // again.
        removeChild(std::exchange(_battleMC, {}));
        showPlace(3, CENTRE, "win", 1);
        say(highlighted(_rewardList[0].name) + "获得了本场的胜利！");
        _countdownTxt->mytext("比赛结束");
    }
    // The name comes from the rank and not from the cock, so _rewardList has to be in order of
    // rank with the winner first. A figure may therefore end under another name than it stood
    // with.
    void showPlace(size_t cock, Point at, std::string_view label, size_t rank) {
        _cockList[cock]->show(at, label, _rewardList[rank - 1].name);
        _itemTxtList[rank - 1]->mytext(_rewardList[rank - 1].name);
    }
    void endFight() {
        // Ended before the clip is removed, so that no step of the chain moves a clip that is
        // gone.
        _fight.end();
        removeChild(std::exchange(_battleMC, {}));
    }

    std::vector<Ref<CockItem>> _cockList;
    std::vector<Ref<PrizeItem>> _prizeList;
    std::vector<Ref<GameTextField>> _itemTxtList;
    std::vector<Ref<Button>> _btnList;
    Ref<GameTextField> _countdownTxt;
    Ref<RichTextField> _buffTxt;
    std::vector<std::string> _txtList;
    std::vector<GC_CHICKEN_WAR_ENDMessage::Place> _rewardList;
    std::vector<int> _cockFail;  // the ways to fall that nobody has taken yet
    Ref<Clip> _battleMC;
    Life _built, _fight;
};
const PanelEntry<CockFightPanel> entry{"cockFightPanel"};
const ReplyTo<&CockFightPanel::useBuff> onItem;
const ReplyTo<&CockFightPanel::updateUseBuff> onOthersItems;
const ReplyTo<&CockFightPanel::battleResult> onResult;

// A bout that starts just as he leaves the rooms is fought unseen, and still brings its prize.
void startBout(const GC_CHICKEN_STARTMessage& start) {
    constexpr uint32_t ROOMS = 448;
    // Without cocks this only answers a join, which the room window handles in queued().
    if (start.cocks.empty()) return;
    // Also ends the wait, so the room window finds nothing to cancel if it closes now, and the
    // bout that has begun is left alone.
    CockFightManager::getInstance().prepare(start.seconds);
    if (UIManager::getPanelByID(ROOMS)->isOpened) openWith(&CockFightPanel::update, start);
}
const OnReply<&startBout> onStart;

}  // namespace
