#pragma once
#include "data/map.h"

struct MonsterInWave {  // one monster that comes
    int monsterCode = 0;
    int delay = 0;  // milliseconds after the wave starts
    int pathId = 0;
    static constexpr int CALLED = 1;  // in by another monster
    int callType = 0;
    int groupId = 0, totalNum = 0;
    std::vector<GridPoint> path;  // for the battle, which fills it in its own copy
};
struct MonsterProgressVO {  // a group in the wave's progress bar
    int monsterCode = 0, delay = 0, count = 0;
    std::string imgKey() const;
};

// A spawn text: groups "start,monster,count,interval,path", separated by "|". Both lists come sorted by their delay.
std::vector<MonsterInWave> parseMonstersInPath(std::string_view text, int delay = 0);  // added to every start
std::vector<MonsterProgressVO> parseMonsters(std::string_view text);
int lastDelay(const std::vector<MonsterInWave>&);  // -1 for none

// The base of the wave and dungeon records.
struct BaseWarTemplateData {
    int waveId = 0;
    std::vector<MonsterInWave> pathMonsters;
    std::string des;
    std::vector<std::string> dialogGuideIds;
    double pveMonsterHpRate = 0;
    int delayMax = -1;
    std::vector<MonsterProgressVO> monsterListInBar;

    void spawn(std::string_view text);  // fills what follows from a spawn text, but for the bar
};
struct WaveTemplateData : BaseWarTemplateData {
    int belongMapId = 0;
    std::string name;
    std::vector<std::string> loseWords;
    int guideHeroCode = 0;  // who speaks the win words; 0 is the adviser
    std::vector<std::string> winWords, pvpLoseWords;
    int pokerId = 0;     // the drop cards that a sweep shows
    int pvpHeroNum = 0;  // heroes of a line-up while this is the best wave
    std::string bossName;
    int bossId = 0;
    std::string specialMonster;
};
int readWave(const Row&, WaveTemplateData&);  // all but the bar
double hpRate(const Row&, size_t column);     // an empty cell leaves the monsters as they are

struct WaveDieWarTemplateData : BaseWarTemplateData {
    int belongMapId = 0;
    std::string name;
    int junmNum = 0;  // a start position that the wave adds to its map; it also announces a boss
    std::vector<int> pathMonstersIds;
    std::string loseWords;
    int winSilver = 0, winExploit = 0;
    std::vector<Prize> items;
    std::vector<std::string> monsterList;
};

const Table<WaveTemplateData>& waveData();
const Table<WaveDieWarTemplateData>& waveDieWarData();
const Table<std::vector<int>>& mapJumpWaveData();            // start positions by death-war map
const Table<std::vector<MonsterInWave>>& monsterWaveData();  // spawn lists of the death war
