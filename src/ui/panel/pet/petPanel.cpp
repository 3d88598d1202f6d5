/*
 * Shows a pet on three tabs: its figures and skills, the offerings for its next level, and its
 * stars. Choosing a tab reveals its canvas and requests its data, and the reply fills that canvas.
 * Deeds that cost gold go through a question first. After most deeds the panel simply asks again
 * for what it shows, while feeding adds the gain locally if no newer state has arrived. The
 * figures are also kept in PetAppend, which takePet fills from the state reply and the first
 * canvas reads.
 */
#include "net/message/pet.h"
#include "ui/component/bar.h"
#include "ui/kit/ask.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/heroList/heroStarNumShow.h"
#include "util/tipHtml.h"
#include "vo/petAppend.h"

namespace {

constexpr double WIDTH = 380;  // of a canvas
constexpr int STARS = 2;       // a tab

// Tabs count from 0 and the message from 1: the star tab, 2, is sent as 3.
void askFor(int tab) { send(CG_DOGZY_OPENPANELMessage{tab + 1}); }
void forGold(Lives about, int gold, std::string_view deed, const Request& request, const FollowUp& then = {}) {
    // Request and follow-up are captured by value, because the answer to the question comes after
    // the caller's temporaries are gone.
    confirmThen(about, substitute("Dùng {0} Vàng để {1}?", {gold, deed}),
                [request, then] { send(request, wholeRun(), then); });
}

struct PetFed {      // what the request to feed it carries
    int states = 0;  // how many had come by then: a newer one may hold the gain already
};

// The pet's figures and its three skills.
class PetInfoCanvas final : public View {
public:
    // Everything is built anew, since the buttons depend on which skills exist. Attack and blood
    // are divided by 100 for display, but the speed isn't.
    void update() {
        removeChildren();
        text({.at = {16, 10}, .size = 13})
            ->myHtmlText(tip::label("attack") + Value(PetAppend.attack / 100).text +
                         tip::line("attackSpeed", PetAppend.speed) + tip::line("blood", PetAppend.hp / 100));
        addSkill("Kỹ năng thủ thành", PetAppend.pveSkillId, 86);
        addSkill("Kỹ năng đấu tướng", PetAppend.pvpSkillId, 176);
        const auto* const passive = petPassiveData().find(PetAppend.passiveSkillId);
        describe("Kỹ năng bị động", passive ? passive->name + ": " + passive->des : "Chưa mở", 266);
        // The button to unlock appears only while no passive skill is found.
        if (!passive) button({.at = {296, 274}, .label = "Mở"}, [] { send(CG_DOGZ_UNLOCKMessage{}); });
    }

private:
    void describe(std::string_view title, std::string_view what, double top) {
        text({.at = {16, top}, .color = Ink::gold, .size = 13, .bold = true})->mytext(title);
        text({.at = {16, top + 22}, .width = 270})->myHtmlText(what);
    }
    // The next level of a skill has the next id; other skills of its kind begin at their level 1.
    void addSkill(std::string_view title, int id, double top) {
        const auto* const skill = petSkillData().find(id);
        describe(title, skill ? skill->des : "Chưa có", top);
        // Without a skill there is nothing to raise or exchange, so only the text remains.
        if (!skill) return;
        const auto* const next = petSkillData().find(id + 1);
        button({.at = {296, top + 4}, .label = "Nâng"}, [this, id, next] {
            // The price stands in the row of the level to be reached. At the last level next is
            // null, and the disabled button is what keeps this from being run.
            forGold(lifeAround(*this), next->cost, "nâng kỹ năng", CG_DOGZ_UP_SKILLMessage{id});
        })->enable(next);
        button({.at = {296, top + 38}, .label = "Đổi"}, [id] { send(CG_DOGZ_CHOICE_SKILLMessage{id}); });
    }
};

// The offerings that bring the next level.
class PetUpCanvas final : public View {
public:
    void update(const GC_DOGZ_JISI_OPENPANELMessage& pet) {
        clear();
        const auto* const now = petData().find(pet.petId);
        const auto* const next = petData().find(pet.petId + 1);
        const auto heading =
            text({.at = {0, 30}, .width = WIDTH, .color = Ink::gold, .size = 15, .bold = true, .align = "center"});
        heading->mytext(now && next ? now->name + "  →  " + next->name : "Đã đạt cấp tối đa");
        // Both rows are needed: the present one lists the offerings, and the next one shows that
        // there is still a level to gain.
        if (!now || !next) return;
        double left = 10;
        for (const auto& [itemId, itemNum] : now->need) {
            // An empty entry is skipped before left moves on, so the cells stay close together:
            // 10, 101, 192 and so on.
            if (!itemId) continue;
            const auto held = std::ranges::find(pet.held, itemId, &Prize::itemId);
            const auto cell = put(make<PrizeItem>(), {left, 100});
            cell->update(Prize{Prize::ITEM, itemId, itemNum});
            // Replaces the plain number that the cell has just been given, so it must follow
            // update. An item missing from the held list counts as 0.
            cell->numTxt()->myHtmlText(haveNeed(held == pet.held.end() ? 0 : held->itemNum, itemNum));
            left += 91;
        }
        button({.at = {141, 250}, .background = ButtonUtil::BigYellow, .label = "Tế Lễ"},
               [id = pet.petId] { send(CG_DOGZ_JISHIMessage{id}); });
    }
    void clear() { removeChildren(); }
};

class PetStarCanvas final : public View {
public:
    PetStarCanvas() {
        _stars = put(make<HeroStarNumShow>(), {130, 50});
        _state = text({.at = {0, 90}, .width = WIDTH, .color = Ink::gold, .size = 14, .align = "center"});
        _bar = put(make<Bar>("face_exp_front", "face_exp_bg"), {106, 140});
        // The number of states is taken at this click, not when the question is answered, so a
        // state that arrives while the question is open already counts as newer.
        _add = button({.at = {22, 230}, .background = ButtonUtil::BigYellow, .label = "Bồi Dưỡng"}, [this] {
            forGold({lifeAround(*this), _star}, step()->cost, "bồi dưỡng", CG_DOGZ_ADD_STARMessage{_star},
                    {.carries = PetFed{_states}});
        });
        _fill = button({.at = {141, 230}, .background = ButtonUtil::BigYellow, .label = "Cường Hóa"}, [this] {
            // Filling costs one gold for each point still missing: with 30 of 100 it asks for 70.
            // The step can be read without a check because the button is enabled only when there
            // is one.
            forGold({lifeAround(*this), _star, _exp}, step()->limit - _exp, "làm đầy kinh nghiệm",
                    CG_DOGZ_STRONG_STARMessage{_star});
        });
        _rise = button({.at = {260, 230}, .background = ButtonUtil::BigYellow, .label = "Thăng Sao"},
                       [this] { send(CG_DOGZ_UP_STARMessage{_star}); });
        // Gives the canvas a defined look, with star and experience at their defaults, until the
        // first reply comes.
        update({});
    }
    void update(const GC_DOGZ_STAR_OPENPANELMessage& pet) {
        ++_states;
        show(pet);
    }
    void addExp(int amount, const PetFed& asked) {
        AutoTip::addItem(substitute(getString("add_exp"), {amount}));
        // If the count is still the one the request carried, the gain is added here. This goes to
        // show and not to update, so the count stays and a second feeding under way can add its
        // own gain too. If, say, 4 was carried and 5 states have come, the newest may already
        // contain the gain, and adding it would count it twice; the state is requested instead.
        if (asked.states == _states) return show({_star, _exp + amount});
        anew([] { askFor(STARS); });
    }

private:
    void show(const GC_DOGZ_STAR_OPENPANELMessage& pet) {
        // The star has to be set first, because step looks up the row that follows it.
        _star = pet.star;
        _exp = pet.exp;
        const int limit = step() ? step()->limit : 0;
        _stars->updateStarNum(_star);
        _state->mytext(substitute(step() ? "Linh thú {0} sao" : "Linh thú {0} sao (tối đa)", {*_star}));
        _bar->update(_exp, limit);
        _bar->text(substitute("{0} / {1}", {*_exp, limit}));
        // Feeding and filling are open below the limit, and rising from the limit on, so never
        // both. At the highest star there is no step and all three are off.
        _add->enable(step() && _exp < limit);
        _fill->enable(step() && _exp < limit);
        _rise->enable(step() && _exp >= limit);
    }
    const PetAddData* step() const { return petAddData().find(_star + 1); }
    Quoted<int> _star, _exp;
    int _states = 0;
    Ref<HeroStarNumShow> _stars;
    Ref<GameTextField> _state;
    Ref<Bar> _bar;
    Ref<Button> _add, _fill, _rise;
};

class PetPanel final : public DropInPanel {
public:
    PetPanel() : DropInPanel({.panelId = 276, .isMask = true, .size = {660, 460}, .title = "pet_title"}, 40) {}

    void ask() override { _tabs.choose(0); }
    void showInfo(const GC_DOGZ_STATE_OPENPANELMessage& pet) {
        _info->update();
        showName(pet.petId);
    }
    void showOfferings(const GC_DOGZ_JISI_OPENPANELMessage& pet) {
        _up->update(pet);
        showName(pet.petId);
    }
    void showStars(const GC_DOGZ_STAR_OPENPANELMessage& pet) { _star->update(pet); }
    void addExp(const GC_DOGZ_ADD_STARMessage& won, const PetFed& asked) { _star->addExp(won.value, asked); }
    template <class Reply>
    void changed(const Reply&) {
        askFor(_tabs.selected());
        // On tab 2 this sends two requests, for the stars and for the figures; on tab 0 the first
        // one is enough. The state reply also refreshes PetAppend through takePet.
        if (_tabs.selected() != 0) askFor(0);  // its figures count in battle
    }

private:
    void initChildUI() override {
        for (const std::string tabs : {"pet_menu0", "pet_menu1", "pet_menu2"})
            _tabs.add(tab({.at = {256 + double(_tabs.all().size()) * 98, 46},
                           .background = "button_menu_default",
                           .selected = "button_menu_selected",
                           .word = tabs + "0",
                           .selectedWord = tabs + "1"}));
        inset({22, 78, 226, 360});
        picture("pet_figure", {45, 130}, {180, 200});
        _name = text({.at = {22, 356}, .width = 226, .color = Ink::gold, .size = 15, .bold = true, .align = "center"});
        constexpr Point CANVAS{256, 78};
        inset({CANVAS.x, CANVAS.y, WIDTH, 360});
        _info = put(make<PetInfoCanvas>(), CANVAS);
        _up = put(make<PetUpCanvas>(), CANVAS);
        _star = put(make<PetStarCanvas>(), CANVAS);
        _tabs.chosen = [this](int tab) {
            // The old offerings are removed at once, so they can't be seen or used while the reply
            // is awaited.
            _up->clear();
            _info->visible = tab == 0;
            _up->visible = tab == 1;
            _star->visible = tab == 2;
            askFor(tab);
        };
        ruleButton({.at = {26, 46}, .word = "dailySign_yBtn", .window = RuleLook::guildWar}, "petRule_tip");
    }
    void showName(int petId) {
        const auto* const row = petData().find(petId);
        _name->mytext(row ? row->name : "");
    }

    TabGroup<> _tabs;
    Ref<GameTextField> _name;
    Ref<PetInfoCanvas> _info;
    Ref<PetUpCanvas> _up;
    Ref<PetStarCanvas> _star;
};
const PanelEntry<PetPanel> entry{"petPanel"};
const ReplyTo<&PetPanel::showInfo> onInfo;
const ReplyTo<&PetPanel::showOfferings> onOfferings;
const ReplyTo<&PetPanel::showStars> onStars;
const ReplyTo<&PetPanel::addExp> onExp;
const ReplyToBuilt<&PetPanel::changed<GC_DOGZ_CHOICE_SKILLMessage>> onSkillChosen;
const ReplyToBuilt<&PetPanel::changed<GC_DOGZ_UP_SKILLMessage>> onSkillRaised;
const ReplyToBuilt<&PetPanel::changed<GC_DOGZ_UNLOCKMessage>> onUnlocked;
const ReplyToBuilt<&PetPanel::changed<GC_DOGZ_JISHIMessage>> onOffered;
const ReplyToBuilt<&PetPanel::changed<GC_DOGZ_UP_STARMessage>> onStarRaised;
const ReplyToBuilt<&PetPanel::changed<GC_DOGZ_STRONG_STARMessage>> onStarFilled;

void takePet(const GC_DOGZ_STATE_OPENPANELMessage& pet) {
    // Filled by position, so the order must match the fields of PetAppend.
    PetAppend = {pet.petId, pet.pveSkillId, pet.pvpSkillId, pet.passiveSkillId, pet.attack, pet.speed, pet.hp};
}
const OnReply<&takePet> onPet;

}  // namespace
