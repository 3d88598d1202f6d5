/*
 * Lists the places of a glory event with the gift and the holder of each, and lets the holder
 * claim his. ask requests the data, and update gives row i the place i + 1, the winner i and the
 * gift i, so winners and gifts must run in the same order. A claim is sent from the row itself;
 * claimed and announce stand apart from the panel and show tips when their messages arrive.
 */
#include "data/festival.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/glory.h"
#include "net/message/side.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/rank/serverLabel.h"

namespace {

constexpr const char* CHAMPION = "荣耀大神:";

// A place, its gift, and who holds it.
class GamebleGloryItem final : public View {
public:
    // The click handler keeps a reference to the panel's Life, so that must outlive the row.
    explicit GamebleGloryItem(Life& shown) {
        picture("gloryGift_itemTitle", {}, {600, 72});
        _place = picture("", {12, 12});
        _name = text({.at = {72, 14}, .width = 200, .color = Ink::gold});
        _server = text({.at = {72, 38}, .width = 200});
        _prizes = put(make<SmallPrizes>(SmallPrizesLook{
                          .background = "annStandard_smallBg1", .iconScale = 0.4, .step = {52, 0}, .room = 216}),
                      {276, 12});
        _claim = button({{500, 21}, "gloryGift_word", "button2_redGetBtn"}, [this, &shown] {
            send(CG_Act_AnminAllSerever_RankHonorAwardMessage{}, shown,
                 {.done = [this] { _claim->enable(false); }, .until = _claim->off()});
        });
        clear();
    }

    void updata(size_t place, ClaimState state, const SideGlory::Winner* winner, int giftId) {
        // Comes first, or the name and the claim button of a former winner would stay. A place
        // without a winner still shows its number and its gift.
        clear();
        _place->show("gloryGift_" + std::to_string(place));
        _prizes->showGift(giftId);
        if (!winner) return;
        _name->mytext(CHAMPION + winner->name);
        _server->mytext("荣耀服务器:" + serverLabel(winner->server));
        // The state is the same for all rows, so it is the uid that decides which of them may be
        // claimed.
        _claim->enable(winner->uid == UserData.uId && state.isReady());
    }
    void clear() {
        _place->show("");
        _name->mytext("");
        _server->mytext("");
        _claim->enable(false);
    }

private:
    Ref<Image> _place;
    Ref<GameTextField> _name, _server;
    Ref<SmallPrizes> _prizes;
    Ref<Button> _claim;
};

class GambleGloryPanel final : public BasePanel {
public:
    GambleGloryPanel()
        : BasePanel({.panelId = 462,
                     .isMask = true,
                     .isPopType = true,
                     .size = {650, 460},
                     .picture = "gloryGift_bg",
                     .title = "gloryGift_title"}) {}

    void ask() override { askSide({SideKind::GLORY}); }
    void update(const SideGlory& glory) {
        // With five gifts and three winners, rows 3 and 4 get nullptr and show only place and
        // gift. Rows beyond the last gift are left as they were.
        for (size_t i = 0; i < std::min(_rows.size(), _gifts.size()); ++i)
            _rows[i]->updata(i + 1, glory.state, i < glory.winners.size() ? &glory.winners[i] : nullptr, _gifts[i]);
    }
    void clear() override {
        for (const auto& row : _rows) row->clear();
    }

private:
    void initChildUI() override {
        // PLACES is a number of rows and GLORY_PLACE a value of actType; they are not tied to each
        // other, though both are 5.
        constexpr int PLACES = 5, GLORY_PLACE = 5;
        for (int i = 0; i < PLACES; ++i) _rows.push_back(put(make<GamebleGloryItem>(shown), {25, 48 + 78.0 * i}));
        // The order in xmasData makes the place: the first matching row holds the gift for place
        // 1.
        for (const auto& row : xmasData())
            if (row.actType == GLORY_PLACE) _gifts.push_back(row.giftId);
    }

    std::vector<int> _gifts;  // by place
    std::vector<Ref<GamebleGloryItem>> _rows;
};
const PanelEntry<GambleGloryPanel> entry{"gambleGloryPanel", 241};
const ReplyTo<&GambleGloryPanel::update> onWinners;

void claimed(const GC_Act_AnminAllSerever_RankHonorAwardMessage&) { AutoTip::claimed(); }
const OnReply<&claimed> onClaimed;

void announce(const GC_Act_AnminAllSerever_HonorRadioMessage& radio) {
    for (const auto& winner : radio.dataList) AutoTip::addItem(CHAMPION + winner.name);
}
const OnReply<&announce> onRadio;

}  // namespace
