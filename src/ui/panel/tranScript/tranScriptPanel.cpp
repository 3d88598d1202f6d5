/*
 * Shows a map's dungeon levels, their news and the button to the battle. The dungeon's answer
 * fills updateData, which selects a level; that choice asks for the news, and addMsg hands those
 * to the band. _mapId and _type together name the dungeon in both requests, so they have to be set
 * before either is sent.
 */
#include "base/lang.h"
#include "data/map.h"
#include "net/serviceManager.h"
#include "runtime/html.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shows.h"
#include "ui/kit/tabGroup.h"
#include "ui/panel/tranScript/levelItem.h"
#include "ui/panel/tranScript/newsBand.h"
#include "ui/scene/battle/battleStart.h"
#include "util/stringUtil.h"
#include "util/textStyle.h"

namespace {

constexpr int LEVELS = 4;

// The four levels of a map's dungeon.
class TranScriptPanel final : public BasePanel, public Shows<int> {
public:
    TranScriptPanel()
        : BasePanel({.panelId = 39,
                     .isMask = true,
                     .size = {WIDTH, 340},
                     .picture = "panel_quickBattle_bg",
                     .lines = GridLines{18, 18, 19, 19}}) {}

    // Kept within 0 to 3, as it is used to choose a tab.
    void show(int level) override { _type = std::clamp(level, 0, LEVELS - 1); }  // which one the next answer selects

    void updateData(const GCDungeonInfoMessage& dungeon) {
        _mapId = dungeon.mapId;
        wait(dungeon.waitSeconds);
        // Levels from openNum on are disabled. One the answer does not describe gets an empty
        // entry, so nothing from an earlier map stays on it.
        for (size_t i = 0; i < LEVELS; ++i) {
            const auto& item = _levels.all()[i];
            item->enable(int(i) < dungeon.openNum);
            item->updata(i < dungeon.levels.size() ? dungeon.levels[i] : GCDungeonInfoMessage::Level());
        }
        const auto* const map = mapData().find(_mapId);
        _curMapName->text(map ? map->name : "");
        // Comes last, because choosing a level sends a request whose id is built from _mapId.
        _levels.choose(_type);
    }

    void addMsg(const GC_Dungeon_Horn_ListMessage& reply) {
        std::vector<std::string> lines;
        // The name is escaped since the line is shown as HTML; the text around it may bring its
        // own markup.
        for (const auto& [player, text] : reply.news) lines.push_back(substitute(text, {escapeHtml(player)}));
        _news->show(std::move(lines));
    }

    void clear() override {
        _levels.select(-1);
        _type = _mapId = 0;
        _time->clear();
        _content->text("");
        _news->show({});
    }

private:
    static constexpr double WIDTH = 370, STEP = 82.5;

    void initChildUI() override {
        centreAcross(*picture("tranScript_title", {0, -18}));
        _curMapName =
            text({.at = {0, -10}, .width = WIDTH, .color = 0xffd800, .size = 16, .bold = true, .align = "center"});
        picture("tranScript_label_title", {20, 24});
        // The four tabs take 330 of the 370 in width, so the first stands at 20 and the next at
        // 102.5.
        for (int i = 0; i < LEVELS; ++i)
            untilTold(put(_levels.add(make<LevelItem>(i)), {(WIDTH - LEVELS * STEP) / 2 + i * STEP, 48}));
        _levels.chosen = [this](int level) {
            _type = level;
            send(CG_Dungeon_Horn_ListMessage{.dungeonId = dungeonId()});
        };
        stretched("panel_noticeBg", {15, 15, 16, 16}, {(WIDTH - 312) / 2, 180, 312, 44});
        _news = put(make<NewsBand>(), {(WIDTH - 300) / 2, 183});
        _content = text({.at = {20, 230}, .width = WIDTH - 40, .size = 12, .align = "center"});
        _time = put(make<TimerLabel>(getString("dungeonDesc_2"), TimeForm::minutes), {0, 252});
        _time->defaultTextFormat(TextStyle::getTextFormat(0xff0000, 12, false, "center"));
        _time->width(WIDTH);
        _battle = button({.at = {0, 282}, .word = "tranScript_label_default", .background = ButtonUtil::BigBrown},
                         [this] { battle(); });
        centreAcross(*_battle);
    }

    // Map 3 with the second level, _type 1, gives 100000 + 300 + 20 = 100320.
    int dungeonId() const { return 100000 + _mapId * 100 + (_type + 1) * 10; }

    // Locks the battle while a wait runs. When the count ends it calls itself with 0, which
    // enables the button and changes the text.
    void wait(int seconds) {
        _battle->enable(seconds <= 0);
        _content->myHtmlText(getString(seconds > 0 ? "dungeonDesc_3" : "dungeonDesc_1"));
        _time->clear();
        if (seconds > 0) _time->countDown(seconds, [this] { wait(0); });
    }
    void battle() {
        // _mapId is 0 until an answer has come and again after clear, so no battle is asked for
        // without a map.
        if (_mapId > 0) askForBattle(CGDungeonStartMessage{.dungeonId = dungeonId()});
    }

    int _type = 0, _mapId = 0;
    TabGroup<LevelItem> _levels;
    Ref<GameTextField> _curMapName, _content;
    Ref<TimerLabel> _time;
    Ref<NewsBand> _news;
    Ref<Button> _battle;
};
const PanelEntry<TranScriptPanel> panel{"tranScriptPanel"};
const LatestReplyTo<&TranScriptPanel::updateData> onDungeon;
const ReplyTo<&TranScriptPanel::addMsg> onNews;

}  // namespace
