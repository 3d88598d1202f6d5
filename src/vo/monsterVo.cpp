/*
 * Builds monsters from the entries of a wave. The scene being played decides which table describes
 * a code, and parade monsters have a table and a factory of their own. Both factories look the row
 * up first and return null for an unknown code, so callers must check the result.
 */
#include "vo/monsterVo.h"

#include "data/lordBattle.h"
#include "data/parade.h"
#include "data/sixYearWar.h"
#include "data/wave.h"
#include "globals/globalVarData.h"
#include "ui/scene/sceneType.h"

namespace {

// The death war and the special copies have monsters of their own, which drop prizes.
const MonsterTemplateData* rowOf(int code) {
    // A code missing from this scene's table isn't an error: the search goes on in the common
    // tables below.
    if (SceneType.curType == SceneType.SIX_YEAR_WAR_SCENE)
        if (const auto* led = sixYearMonsterData().find(code)) return led;
    if (SceneType.curType == SceneType.ZHUGONG_BATTLE_SCENE)
        if (const auto* standing = marsMonsterData().find(code)) return standing;
    const bool ownMonsters =
        SceneType.curType == SceneType.DIE_BATTLE || SceneType.curType == SceneType.DUPLICATE_BATTLE_SCENE;
    // Both tables are searched in either case; the scene only settles which row wins when both
    // have the code.
    const auto& first = ownMonsters ? monsterDieWarData() : monsterData();
    const auto& second = ownMonsters ? monsterData() : monsterDieWarData();
    const auto* row = first.find(code);
    return row ? row : second.find(code);
}

MonsterVoRef made(const MonsterInWave& entry) {
    const auto monster = std::make_shared<MonsterVo>();
    // The number comes from a counter shared by all monsters made here. Unknown codes use none up,
    // as the factories call this after the lookup.
    monster->id = AutoAdd.monsterVoTotal++;
    monster->callType = entry.callType;
    return monster;
}

}  // namespace

bool MonsterVo::isCalled() const { return callType == MonsterInWave::CALLED; }

MonsterVoRef MonsterVo::of(const MonsterInWave& entry) {
    const auto* row = rowOf(entry.monsterCode);
    if (!row) return {};
    const auto monster = made(entry);
    // Copies the whole row into the template part of the monster, so new template fields arrive
    // without a change here.
    static_cast<MonsterTemplateData&>(*monster) = *row;
    return monster;
}

MonsterVoRef MonsterVo::parade(const MonsterInWave& entry) {
    const auto* row = paradeMonsterData().find(entry.monsterCode);
    if (!row) return {};
    const auto monster = made(entry);
    // The parade row is copied field by field, so a field added to that table must be added here
    // too.
    monster->codeId = row->codeId;
    monster->name = row->name;
    monster->des = row->display;
    monster->imgKey = row->imgKey;
    monster->level = row->level;
    monster->blood = row->blood;
    monster->speed = row->speed;
    monster->type = row->type;
    monster->hit = row->hit;
    monster->dieSound = row->dieSound;
    monster->soundRate = row->soundRate;
    monster->dieWord = row->dieWord;
    monster->wordRate = row->wordRate;
    monster->skillId = row->skillId;
    // Group and total number come from the wave's entry, not from the monster's row.
    monster->groupId = entry.groupId;
    monster->totalNum = entry.totalNum;
    return monster;
}
