#pragma once
#include "data/table.h"

// A set of cards of which a battle, a gift box or a tower floor gives one.
struct PokerTemplateData {
    int id = 0;
    SparseList<Prize> items;  // by slot, from 1
};
int readPoker(const Row&, PokerTemplateData&, int slots);  // four columns for each slot

const Table<PokerTemplateData>& pokerData();
const Table<PokerTemplateData>& pveDropData();  // of the campaign's stages

// The prizes of a turntable.
struct GambleTemplateData {
    struct Item : Prize {
        int isAddMsg = 0, des = 0;
    };
    int id = 0;
    SparseList<Item> items;  // from 0
};
int readGamble(const Row&, GambleTemplateData&, int places);  // seven columns for each place

const Table<GambleTemplateData>& gambleData();
