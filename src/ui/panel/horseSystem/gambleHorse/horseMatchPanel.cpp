/*
 * Drives a race from the line-up to the results. showRace() first sets the callback that leads to
 * the results and then opens the panel; show() builds the HorseRun and loads the track, and
 * lineUp() sets the horses at the start. The first horse to set off starts the timer, the pan and
 * the frame loop for all of them, and run() then copies the lanes' positions to the pictures. The
 * timers, tweens and listeners of a race hang on _race, which clear() ends before another race
 * begins.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/gameTimer.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "manager/link/bag.h"
#include "ui/common/loadRun.h"
#include "ui/kit/window.h"
#include "ui/panel/horseSystem/gambleHorse/horseRun.h"
#include "ui/panel/horseSystem/gambleHorse/raceWindows.h"

namespace {

constexpr Extent WINDOW{800, 398};
// With the track moved by -400, the finish at 1102 is seen at 702 and the stopping line at 1159 at
// 759, both within the window's width of 800.
constexpr double PAN = -400, BADGE_X = 1080, FAST = 135;
constexpr size_t LANES = GC_HR_RaceMessage::LANES;
constexpr const char* TRACK = "horse/horseMatchBg.jpg";

// The order of creation is the order of drawing: dust behind, horse over it, mark on top. Lanes
// count from 0 but clips from 1, so lane 0 takes RunHorse_1.
struct NpcHorse final : View {
    explicit NpcHorse(size_t lane) {
        dust = picture("horseMatch_dust", {-100, -22});
        mc = clip({"RunHorse_" + std::to_string(lane + 1), "horseMatch"}, {-22, 0});
        mark = picture("horseMatch_mark", {-45, -39});  // on its back: above it the next lane begins
    }
    Ref<Clip> mc;
    Ref<Image> dust, mark;  // behind a fast one; of the player's
    // Set once the horse has reached HorseRun::STOP; run() then leaves it alone until lineUp()
    // resets it.
    bool stands = false;
};

// Plays a race that the server has decided.
class HorseMatchPanel final : public BasePanel, public Shows<int, std::vector<RaceRunner>> {
public:
    HorseMatchPanel() : BasePanel({.panelId = 197, .size = WINDOW, .picture = "gambleHorse_matchBg", .close = {""}}) {}

    void show(int ownLane, std::vector<RaceRunner> runners) override {
        clear();
        // Horses, badges and the loops over them count on exactly LANES runners, so any other
        // number skips the race and goes straight on to the results.
        if (runners.size() != LANES) return finish();
        _run = HorseRun(runners);
        LoadRun::load(_race, {{.file = TRACK, .type = RequestType::ASSETS}}, [this, ownLane] { lineUp(ownLane); });
    }
    void open(bool centred) override {
        showRaceBackdrop(*this);
        BasePanel::open(centred);
    }
    void close() override {
        hideRaceBackdrop(*this);
        BasePanel::close();
    }
    // Also called at the end of initChildUI(), since it needs _skip and the lists to exist. Ending
    // _race comes first, so that nothing of the old race goes on moving what is reset here.
    void clear() override {
        _race.end();
        _speeds.reset();
        _isRunning = _skip->visible = false;
        for (const auto& horse : _horses) {
            horse->visible = false;
            horse->mc->stop();
        }
        for (const auto& badge : _badges) {
            badge->visible = false;
            badge->gotoAndStop(1);
        }
    }

private:
    void initChildUI() override {
        const auto window = put(make<View>(), {});
        window->mask = Box{0, 0, WINDOW.width, WINDOW.height};
        _track = window->put(make<View>(), {});
        _ground = _track->put(make<SWFLoader>(), {});
        // Badges are added before the horses, so a horse runs in front of its badge.
        for (size_t i = 0; i < LANES; ++i)
            _badges.push_back(_track->clip({"HorseRankNum", "horseMatch"}, {BADGE_X, laneY(i) - 3}));
        for (size_t i = 0; i < LANES; ++i) _horses.push_back(_track->put(make<NpcHorse>(i), {0, laneY(i)}));
        stretched("gambleHorse_windowBg", {40, 40, 41, 41}, {-10, -10, 820, 417})->mouseEnabled = false;
        _skip = put(make<SWFLoader>(ResourcePath.in("", "commonSwf/toEndBtn", ".pkg")), {335, WINDOW.height + 14});
        _skip->handCursor = true;
        _skip->mouseChildren = false;
        _skip->onClick([this] { finish(); });
        clear();
    }
    // Lane 0 lies at 5 * 19 = 95, and each further lane 38 lower.
    static double laneY(size_t lane) { return double(5 + 2 * lane) * HorseRun::UNIT; }

    void lineUp(int ownLane) {
        _ground->load(ResourcePath.in("", TRACK, ""));
        _track->x = 0;
        for (size_t i = 0; i < LANES; ++i) {
            NpcHorse& horse = *_horses[i];
            horse.x = HorseRun::START;
            horse.visible = true;
            horse.stands = horse.dust->visible = false;
            // The player's lane counts from 1, so 0 would mark no horse.
            horse.mark->visible = int(i) + 1 == ownLane;
            horse.mc->gotoAndPlay(1);
            if (horse.mc->hasLabel("run"))
                horse.mc->on("standEnd", _race, [this, &horse] { setOff(horse); });
            else
                after(_race, 0, [this, &horse] { setOff(horse); });  // a missing clip would never say so
        }
    }
    void setOff(NpcHorse& horse) {
        // After arrive() the clip plays its stand once more and may reach "standEnd" again;
        // without this check the horse would start to run on the spot.
        if (horse.stands) return;
        horse.mc->gotoAndPlay("run");
        // Each horse comes here by itself, but the clock, the pan and the frame loop may start
        // only once, with the first of them.
        if (std::exchange(_isRunning, true)) return;
        tween(_race, *_track, 7, {.x = PAN, .ease = ease::linear, .delay = 1});
        _run.randomSpeeds();
        _speeds.start(_race, [this] {
            // Speeds are drawn at the start and at the first two ticks; the third tick sets the
            // final ones. With randomNumber() below 1 a speed is at most 150, so three spans of
            // 2000 ms bring a horse to about 95 + 900 = 995, short of the finish at 1102. Longer
            // spans or higher speeds could let one in before the order is enforced.
            if (_speeds.currentCount() < 3)
                _run.randomSpeeds();
            else
                _run.finalSpeeds();
        });
        everyFrame(_race, [this] { run(); });
        _skip->visible = true;
    }

    void run() {
        // Speeds are in pixels per second, while the frame time is in milliseconds.
        _run.step(Global.frameTime / 1000);
        for (size_t i = 0; i < LANES; ++i) {
            const auto& lane = _run.lanes[i];
            NpcHorse& horse = *_horses[i];
            if (horse.stands) continue;
            horse.x = lane.x;
            horse.dust->visible = _speeds.currentCount() >= 2 && lane.speed >= FAST;
            // The badge's visibility also records that it has been given; otherwise its clip would
            // start anew in every frame.
            if (lane.x >= HorseRun::FINISH && !_badges[i]->visible) award(*_badges[i], lane.place);
            if (lane.x >= HorseRun::STOP) arrive(horse);
        }
    }
    static void award(Clip& badge, int place) {
        badge.visible = true;
        badge.gotoAndPlay(1);
        // Frames count from 1 as places do, so the place is the frame to stop at.
        if (auto* const number = badge.child<Clip>("mc")) number->gotoAndStop(place);
    }
    void arrive(NpcHorse& horse) {
        horse.stands = true;
        horse.mc->gotoAndPlay("stand");
        // The skip button goes with the first arrival; from then on the timer below, set when the
        // last horse stands, closes the panel.
        horse.mark->visible = horse.dust->visible = _skip->visible = false;
        if (std::ranges::all_of(_horses, [](const auto& one) { return one->stands; }))
            after(_race, 2000, [this] { finish(); });
    }
    void finish() {
        closePanel();
        closeHandler();  // leads to the results
    }

    HorseRun _run;
    Life _race;
    GameTimer _speeds{2000, 3};
    bool _isRunning = false;
    Ref<View> _track;
    Ref<SWFLoader> _ground, _skip;
    std::vector<Ref<NpcHorse>> _horses;
    std::vector<Ref<Clip>> _badges;
};
const PanelEntry<HorseMatchPanel> entry{"horseMatchPanel"};

void showRace(const GC_HR_RaceMessage& race) {
    // The callback must be set before the panel is shown, because show() may finish at once. It
    // holds its own copy of the race, as it runs long after the reply.
    permanentPanel<HorseMatchPanel>().closeCallback([race] { LinkManager::toGambleHorseAwardPanel(race); });
    LinkManager::toHorseMatch(race.lane, race.runners);
}
const GoOnReply<&showRace> onRace;

}  // namespace
