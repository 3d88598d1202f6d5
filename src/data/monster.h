#pragma once
#include "data/table.h"

struct MonsterTemplateData : Prize {  // its first drop
    struct Chat {                     // a speech bubble, so many milliseconds after the monster comes onto the map
        int time = 0;
        std::string word;
    };
    int codeId = 0;
    std::string name, des, imgKey;
    int level = 0;
    double blood = 0;  // before the wave's factor
    int speed = 0, type = 0;
    int magicRevive = 0;  // what its death gives the player
    int hit = 0;          // what its escape costs the base
    std::vector<std::string> dieSound;
    int soundRate = 0;  // percent
    std::vector<std::string> dieWord;
    int wordRate = 0;
    std::vector<Prize> items;
    int skillId = 0;
    std::vector<Chat> popChatArr;

    bool casts() const { return type == 3 || type == 5; }         // uses its skill
    bool isClicked() const { return type == 10 || type == 16; }   // each click strikes it
    bool isSelected() const { return type != 10 && type != 11; }  // by a double click
};

const Table<MonsterTemplateData>& monsterData();
const Table<MonsterTemplateData>& monsterDieWarData();  // of the death war and the special copies
