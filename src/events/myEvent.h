#pragma once
#include <string_view>

// Names of events between features. Those of the fighters in a replay are sent on the fighter, the others on the hub.
struct MyEvent {
    static constexpr std::string_view PVP_HERO_DIE = "pvp_hero_die";
    static constexpr std::string_view PVP_HERO_HARM = "pvp_hero_harm";  // on the fighter
    static constexpr std::string_view VEXIL_ON_CHANGE = "vexil_on_change";
    static constexpr std::string_view GOLD_CHANGE = "gold_change";
    static constexpr std::string_view DEFENCE_HERO_HURT = "defence_hero_hurt";  // on the hub and on the fighter
    static constexpr std::string_view PVP_MULTI_BUFF = "pvp_multi_buff";
    static constexpr std::string_view PVP_BUFF = "pvp_buff";
    static constexpr std::string_view PVP_PET_MULTI_BUFF = "pvp_pet_multi_buff";
    static constexpr std::string_view PVP_HERO_DATA_CHANGE = "pvp_heroDataChange";
    static constexpr std::string_view PVP_HERO_HP_CHANGE = "pvp_heroHpChange";  // on the fighter, as the next four
    static constexpr std::string_view PVP_HERO_UP = "pvp_heroUp";
    static constexpr std::string_view PVP_BOSS_UP = "pvp_bossUp";
    static constexpr std::string_view PVP_MHERO_HP_UP = "pvp_mhero_hp_up";  // blood of the own side rose
    static constexpr std::string_view PVP_CHERO_HP_UP = "pvp_chero_hp_up";  // blood of the other side rose
    static constexpr std::string_view MONSTER_SELECT = "monster_select";
    static constexpr std::string_view MONSTER_CANCEL_SELECTED = "monster_cancel_select";
    static constexpr std::string_view MONSTER_USE = "monster_use";
    static constexpr std::string_view UPDATA_MAGIC = "updata_magic";
    static constexpr std::string_view GAME_OVER = "game_over";
    static constexpr std::string_view SILVER_CHANGE = "silver_change";  // the total of a purchase of many
    static constexpr std::string_view SOLDIERS_ATTACK = "soldiers_attack";
    static constexpr std::string_view SOLDIERS_DIE = "soldiers_die";
    static constexpr std::string_view CIVSKILL_SELECT = "civskill_select";
    static constexpr std::string_view SKILL_NO = "skill_no";  // the id of a skill whose tower has fallen
    static constexpr std::string_view PARADE_HERO_SELECT = "parade_hero_select";
    static constexpr std::string_view PARADE_HERO_CANCEL_SELECTED = "parade_hero_cancel_select";
    static constexpr std::string_view PARADE_SCORE_CHANGE = "parade_score_change";
    static constexpr std::string_view SHOW_SHINA = "show_shina";
    static constexpr std::string_view CHESS_BATTLE_START = "chess_battle_start";
    static constexpr std::string_view CHESS_BATTLE_EDN = "chess_battle_end";
    static constexpr std::string_view GETSCORE_CHANGE = "getScore_change";
};
