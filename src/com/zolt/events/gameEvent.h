#pragma once
#include "runtime/event.h"

// What the windows and the wave battle tell others. Each name says what `data` holds.
class GameEvent : public Event {
public:
    using Event::Event;
    static constexpr std::string_view PANEL_OPENED = "panel_opened";      // its id, uint32_t
    static constexpr std::string_view SCENE_CHANGED = "scene_changed";    // the new scene's type, int
    static constexpr std::string_view MONSTER_DIE = "monster_die";        // MonsterDeath
    static constexpr std::string_view MONSTER_HARM = "monster_harm";      // MonsterHarm
    static constexpr std::string_view MONSTER_CLICK = "monster_click";    // MonsterHarm; the player wants to know more
    static constexpr std::string_view MONSTER_ESCAPE = "monster_escape";  // MonsterVoRef; it has reached the base
    static constexpr std::string_view MONSTER_GONE = "monster_gone";      // MonsterVoRef; it has left the field
    static constexpr std::string_view MONSTER_FAULT = "monster_fault";    // its code, int: it has no row, way or art
    static constexpr std::string_view PVE_REFRESH_HERO_END =
        "pve_refresh_hero_end";                                       // the home map is up to date for a battle
    static constexpr std::string_view SKILL_SELECT = "skill_select";  // its button, Ref<SkillItemInPve>
    static constexpr std::string_view SKILL_CANCEL_SELECTED = "skill_cancel_selected";
    static constexpr std::string_view SKILL_USE = "skill_use";  // magic was spent, or the scene is being reset
    static constexpr std::string_view SKILL_NO = "skill_no";    // the skill's id, int: its hero's tower has fallen
    static constexpr std::string_view DIALOG_PLAY = "dialog_play";
    static constexpr std::string_view MAP_CHANGED = "map_changed";              // MapTitle
    static constexpr std::string_view HERO_WANTED = "hero_wanted";              // HeroWanted, for a cell or a tower
    static constexpr std::string_view PLAYER_LOADED = "player_loaded";          // the server has told who plays
    static constexpr std::string_view PURSE_CHANGED = "purse_changed";          // which Currency, int
    static constexpr std::string_view ITEMS_CHANGED = "items_changed";          // those that the player holds
    static constexpr std::string_view LEVEL_UP = "level_up";                    // the player's new level, uint32_t
    static constexpr std::string_view BEST_WAVE_CHANGED = "best_wave_changed";  // the wave, int; it opens features
    static constexpr std::string_view HOME_CHANGED = "home_changed";            // whether it is the player's own, bool
    static constexpr std::string_view WORLD_BOSS_CHANGED = "world_boss_changed";  // SuperBossData.isActive has
    static constexpr std::string_view CHAT_NEWS = "chat_news";  // whether lines wait that the player has not seen, bool
    static constexpr std::string_view NEW_GUIDE = "new_guide";  // whether the tutorial has ended
    static constexpr std::string_view HERO_DATA_CHANGE = "hero_data_change";  // the hero's id
};
