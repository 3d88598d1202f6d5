/*
 * Lets the player choose one of three arena lines or the top war. A server message first updates
 * the shared arena state and then opens the window; a tile either enters at once or sends an
 * application, whose reply stores the new line and enters. Since the arena hub may lie beneath
 * with its own mode, that mode is saved before the window opens. It is put back when the window is
 * cleared without a choice, and dropped when the player leaves for an arena.
 */
#include "globals/arenaData.h"
#include "manager/link/arenas.h"
#include "net/message/arena.h"
#include "ui/kit/window.h"
#include "util/colorUtil.h"

namespace {

using namespace LinkManager;

constexpr int LINES = 3;

class MSArenaChooseItem final : public View {
public:
    MSArenaChooseItem(int line, Call choose) : _line(line) {
        const Extent size = line ? Extent{176, 170} : Extent{552, 110};
        picture(line ? "mSArenaChoose_lineBg" : "mSArenaChoose_topBg", {}, size);
        text({.at = {0, 24}, .width = size.width, .color = Ink::gold, .size = 20, .bold = true, .align = "center"})
            ->mytext(line ? substitute("Tuyến {0}", {line}) : "Đỉnh Phong Chiến");
        _note = text({.at = {0, line ? 80.0 : 62}, .width = size.width, .align = "center", .leading = 12});
        if (!line) _note->mytext("Nơi cao thủ của cả ba tuyến tranh ngôi đệ nhất");
        handCursor = true;
        // The texts and pictures inside take no mouse events, so the tile as a whole is the
        // target.
        mouseChildren = false;
        onClick([this, choose = std::move(choose)] {
            // The grey colour is just a look and the click still arrives, so the state has to be
            // checked here.
            if (_isEnabled) choose();
        });
    }
    void enable(bool on) {
        _isEnabled = on;
        ColorUtil::greyUnless(on, *this);
    }
    // The player's own line is read from ArenaHub, not from the message, so keepLines() must have
    // stored it before the tiles are drawn.
    void updata(int players) {
        _note->myHtmlText(
            labelValueHtml("Số người: ", players) + "<br>" +
            (_line == ArenaHub.lineNum ? Ink::gain("Tuyến của chúa công") : Ink::link("Nhấn để báo danh")));
    }

private:
    const int _line;
    bool _isEnabled = true;
    Ref<GameTextField> _note;
};

// Which line the player fights on, or the top war.
class MSArenaChoosePanel final : public BasePanel, public Shows<GC_CrossArena_PanleMessage> {
public:
    MSArenaChoosePanel()
        : BasePanel({.panelId = 314, .isMask = true, .size = {612, 420}, .title = "mSArenaChoose_title"}) {}

    void show(GC_CrossArena_PanleMessage lines) override {
        for (size_t i = 0; i < std::min(lines.numList.size(), _lines.size()); ++i) _lines[i]->updata(lines.numList[i]);
        _top->enable(lines.topWarStatte != 0);
        tooltip(*_top, lines.topWarStatte ? "" : getString("union_myUnionTips"), 150);
    }
    void applySuc(const GC_CrossArena_ApplyMessage&) { leaveFor(enterMSArena); }

    // Without a choice the hub beneath goes on in the mode that it shows.
    void clear() override {
        // Taking the saved mode out makes the restoring happen once; a second clear() finds
        // nothing. The hub is left alone if it is no longer in this arena.
        const auto found = std::exchange(before, {});
        if (found && ArenaHub.isInMSArena) {
            ArenaHub.isInMSArena = found->isInMSArena;
            ArenaHub.isTopWar = found->isTopWar;
        }
    }
    std::optional<ArenaHubState> before;

private:
    void initChildUI() override {
        _top = put(make<MSArenaChooseItem>(0, [this] { leaveFor(toTopWarScene); }), {30, 50});
        _top->enable(false);
        for (int line = 1; line <= LINES; ++line)
            _lines.push_back(
                put(make<MSArenaChooseItem>(line, [this, line] { choose(line); }), {30 + (line - 1) * 188.0, 172}));
        button({{120, 362}, "mSArenaChoose_rankWord", ButtonUtil::BigYellow}, [] { toMSArenaRankPanel(); });
        button({{257, 362}, "mSArenaChoose_exchange", ButtonUtil::BigYellow}, [] { toExchangePanel(); });
        ruleButton({{394, 362}, "mSArenaChoose_rule", ButtonUtil::BigYellow, RuleLook::guildWar}, "mSarena_rule");
    }
    // The line that the player already has needs no application and is entered directly. For
    // another one the window stays open until applySuc() runs on the reply.
    void choose(int line) {
        if (line == ArenaHub.lineNum) return leaveFor(enterMSArena);
        send(CG_CrossArena_ApplyMessage{line});
    }
    void leaveFor(void (*way)()) {
        // Dropped before closing, because a clear() on the way out would otherwise put the old
        // mode back over the choice just made.
        before.reset();
        closePanel();
        way();
    }

    Ref<MSArenaChooseItem> _top;
    std::vector<Ref<MSArenaChooseItem>> _lines;
};

void keepLines(const GC_CrossArena_PanleMessage& lines) {
    ArenaData.MSTOPWAROPENED = lines.topWarStatte != 0;
    ArenaData.lineSizes.assign(lines.numList.begin(), lines.numList.end());
    ArenaHub.lineNum = lines.lineNum;
    // A line number of 0 means that the player has not applied for a line yet.
    ArenaHub.hasApplay = lines.lineNum > 0;
}
void offerLines(const GC_CrossArena_PanleMessage& lines) {
    // The mode is saved before the window opens, and not again while it is open, so a repeated
    // message cannot replace the mode that was there at first.
    if (auto& window = permanentPanel<MSArenaChoosePanel>(); !window.isOpened) window.before = ArenaHub;
    toMSChoosePanel(lines);
}
void keepLine(const GC_CrossArena_ApplyMessage& applied) {
    ArenaHub.lineNum = applied.lineNum;
    ArenaHub.hasApplay = true;
    AutoTip::addItem(getString("mSArena_applySuc"));
}

const PanelEntry<MSArenaChoosePanel> entry{"mSArenaChoosePanel"};
const OnReply<&keepLines> linesKept;
const GoOnReply<&offerLines> onLines;
const OnReply<&keepLine> lineKept;
const ReplyTo<&MSArenaChoosePanel::applySuc> onApplied;

}  // namespace
