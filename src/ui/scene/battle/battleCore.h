#pragma once
#include "ui/kit/scene.h"
#include "ui/scene/battle/petPveSkill.h"
#include "ui/scene/battle/pveLayer.h"
#include "ui/scene/battle/skillAim.h"
#include "ui/units/unitsManager.h"
#include "vo/monsterVo.h"

struct BattleWave {
    std::vector<MonsterInWave> monsters;  // their ways are filled in as they set out
    UnitsManager::MonsterOrigin origin{};
    int mapId = 0;                // whose base they walk to
    std::optional<Point> base{};  // on a map of another table, whose monsters bring their ways along
};

// Fights a wave: brings the monsters, counts who falls and who gets through, keeps blood and magic, casts the skills,
// and knows when it is won or lost. Each battle scene holds one, with the rules of its kind, and decides what comes
// before and after:
//
//     BattleCore _core{*this, battles::HIDE_PASS, {.ended = [this] { report(); }}};
//     void enter() override { _core.enter(HidePassData.curHp), _core.begin(wave); }
//     void exit() override { _core.leave(); }
class BattleCore {
public:
    struct Hooks {
        Call ended;                                         // once for each wave; CampaignData.fightResult says how
        std::function<void(const MonsterDeath&)> killed{};  // before it is counted, also after the end
        Call skillChosen{}, skillDropped{}, skillUsed{};    // for whoever teaches it
        std::function<std::vector<SkillVo>()> skills{};     // in place of those of the heroes in the towers
        std::function<void(const SkillVo&)> cast{};
    };
    BattleCore(Scene&, const BattleRules&, Hooks);

    void enter(int blood);  // also for the next wave of a run, which keeps the magic and the skill bar
    void begin(const BattleWave&);
    void end(int result);  // winNum or loseNum of GlobalVarData; nothing once it has ended
    void leave();

    void updateSkills();  // sorts the bar, which from then on follows whoever comes and goes
    void usePetSkill(const SkillVo&);
    void fillMagic();
    void blood(int now, int lost = 0);

    int blood() const { return _blood; }
    int killed() const { return _killed; }  // of the wave itself, without those called in
    bool isFightEnd() const { return _isFightEnd; }
    PveLayer& layer() { return *_layer; }

    static void playMusic();

    // The door closes over the field, which is then empty. In short it opens again at once, on whatever `reopens`
    // shows.
    static void close(Call closed);
    static void shortEnd(Call reopens);

private:
    void listen();
    void die(const MonsterDeath&);
    void escape(const MonsterVo&);
    void testWin();
    void cast(const SkillVo&);
    void showMagic(bool fromDrop = false);
    std::vector<SkillVo> skills() const;

    Scene& _scene;
    const BattleRules& _rules;
    const Hooks _hooks;
    const Ref<PveLayer> _layer = make<PveLayer>();
    const Ref<PetPveSkill> _petSkill;
    const Ref<Container> _drops = make<Container>();
    SkillAim _aim;

    int _blood = 0, _lastMagic = 0;
    int _total = 0, _left = 0, _killed = 0, _escaped = 0;  // monsters of the wave; the last one counts all
    int _calledKilled = 0, _calledEscaped = 0;
    bool _isFightEnd = true;
    Life _visit, _fight;
};
