/*
 * Gives the notifications of the soldier battle their string names in one place, so that sender
 * and listener agree on a constant and not on a repeated literal. In a replay the scene sends the
 * record first, then the round as it takes the next action, and then the end of that action, which
 * leads to the next one. Where data goes with a name, its type is noted beside it, and a listener
 * has to read it as exactly that type.
 */
#pragma once
#include <string_view>

// What the parts of the soldier battle tell each other through its facade.
struct BattleNotificationsNames {
    static constexpr std::string_view BATTLE_START_PRELOAD = "BATTLE_START_PRELOAD";
    static constexpr std::string_view BATTLE_PRELOAD_COMPLETE = "BATTLE_PRELOAD_COMPLETE";
    static constexpr std::string_view BATTLE_START_LOAD_BATTLE_MODEL_SOURCE = "BATTLE_START_LOAD_BATTLE_MODEL_SOURCE";
    static constexpr std::string_view BATTLE_PRELOAD_ERROR = "BATTLE_PRELOAD_ERROR";
    static constexpr std::string_view BATTLE_JUMP_TO_CONFIG_BATTTEL = "BATTLE_JUMP_TO_CONFIG_BATTTEL";
    // The pointer leads into the record that the data proxy holds, so it is good only while that
    // record stays in place.
    static constexpr std::string_view BATTLE_JUMP_TO_BATTTEL = "BATTLE_JUMP_TO_BATTTEL";  // the record, by pointer
    static constexpr std::string_view BATTLE_SHOW_INFO_UI = "BATTLE_SHOW_INFO_UI";
    static constexpr std::string_view BATTLE_REMOVE_INFO_UI = "BATTLE_REMOVE_INFO_UI";
    static constexpr std::string_view BATTLE_SHOW_GAME_OVER_UI = "BATTLE_SHOW_GAME_OVER_UI";
    static constexpr std::string_view BATTLE_REMOVE_GAME_OVER_UI = "BATTLE_REMOVE_GAME_OVER_UI";
    // The text differs from the constant's name, so a listener that spells the name out as a
    // string would miss it.
    static constexpr std::string_view BATTLE_REQUEST_REPLAY = "BATTLE_REPLAY";
    static constexpr std::string_view BATTLE_ANIMATION_END = "BATTLE_ANIMATION_END";
    static constexpr std::string_view BATTLE_FAKE_DATA = "BATTLE_FAKE_DATA";
    static constexpr std::string_view BATTLE_REQUEST_QUIT = "BATTLE_REQUEST_QUIT";
    static constexpr std::string_view BATTLE_ROUND_CHANGE = "BATTLE_ROUND_CHANGE";  // the round, int
    static constexpr std::string_view BATTLE_INI_COMPLETE = "BATTLE_INI_COMPLETE";
    // Also sent to start a replay, when no action has ended yet.
    static constexpr std::string_view BATTLE_ONE_HERO_ROUND_END = "BATTLE_ONE_HERO_ROUND_END";
    static constexpr std::string_view BATTLE_CLOSE_RESULT_WINDOW = "BATTLE_CLOSE_RESULT_WINDOW";
    static constexpr std::string_view HANDLE_BATTLE_DATA = "handleBattelData";
    static constexpr std::string_view ADD_BENCH_TO_FORMATION = "ADD_BENCH_TO_FORMATION";
};
