/*
 * Loads five activity lists: sponsors, their ranking places, gifts, moon cakes and wine talks. The
 * gifts go into a vector, where a row has no key; the others are tables keyed by the value that
 * their reader returns. The accessors at the end lend them out read-only.
 */
#include "data/midAutumn.h"

namespace {

Table<ZhongqiuSponsorTemplateData> sponsors;
const TableFile sponsorFile("app_zhongqiuSponsor.csv", sponsors, [](const Row& row, auto& d) {
    // Eleven fields fill columns 0 to 10, so goldNum goes on at 11 without a gap.
    row(0, d.shopId, d.readMe, d.type, d.seat, d.shopTime, d.num, d.gameNum, d.openTime, d.poker, d.freeNum, d.score);
    row(11, d.goldNum);
    return d.shopId;
});

Table<ZhongqiuSponsorListTemplateData> places;
const TableFile placeFile("app_zhongqiuSponsorList.csv", places, [](const Row& row, auto& d) {
    // The prize is held as three separate numbers here, not as a Prize.
    row(0, d.index, d.rankingStart, d.rankingEnd, d.itmeTpye, d.itemId, d.itemNum);
    return d.index;
});

std::vector<MidAutumnTemplateData> gifts;
const TableFile giftFile("app_midautumnGift.csv", gifts, [](const Row& row, auto& d) { row(0, d.id, d.reward); });

Table<MoonCakeTemplateData> cakes;
const TableFile cakeFile("app_mooncake.csv", cakes, [](const Row& row, auto& d) {
    row(0, d.id, d.reward, d.shopID);
    return d.id;
});

Table<WineTalkTemplateData> talks;
const TableFile talkFile("app_winetalk.csv", talks, [](const Row& row, auto& d) {
    // Two shop ids follow the reward, where a cake has one.
    row(0, d.id, d.reward, d.shopID, d.shopID2);
    return d.id;
});

}  // namespace

const Table<ZhongqiuSponsorTemplateData>& zhongqiuSponsorData() { return sponsors; }
const Table<ZhongqiuSponsorListTemplateData>& zhongqiuSponsorListData() { return places; }
const std::vector<MidAutumnTemplateData>& midAutumnData() { return gifts; }
const Table<MoonCakeTemplateData>& moonCakeData() { return cakes; }
const Table<WineTalkTemplateData>& wineTalkData() { return talks; }
