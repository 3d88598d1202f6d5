/*
 * Shows yesterday's gift rankings in two columns of five rows, one by money and one by love. Each
 * column is filled by its own message, so the two may arrive in either order. The same row type
 * serves both, as a member pointer tells it which score of the record to print.
 */
#include "net/message/side.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"

namespace {

class SendRankItem123 final : public View {
public:
    using Score = int32_t SideYesterdayGifts::*;
    SendRankItem123(int id, Score score) : _id(id), _score(score) {
        picture(id % 2 ? "sendGifts_rowBg2" : "sendGifts_rowBg1", {}, {270, 42});
        _badge = picture("", {10, 6});
        _name =
            text({.at = {44, 11}, .width = 140, .color = 0x000000, .bold = true, .align = "center", .outline = false});
        _value =
            text({.at = {184, 11}, .width = 80, .color = 0x075012, .bold = true, .align = "center", .outline = false});
    }
    void update(const SideYesterdayGifts& record) {
        // The place is taken from the cell and not from the record: cell 0 shows rank 1. Records
        // must therefore arrive in ranking order.
        _badge->show("sendGifts_rank" + std::to_string(_id + 1));
        _name->mytext(record.name);
        _value->mytext(std::to_string(record.*_score));
    }
    void clear() {
        _badge->show("");
        _name->mytext("");
        _value->mytext("");
    }

private:
    const int _id;
    const Score _score;
    Ref<Image> _badge;
    Ref<GameTextField> _name, _value;
};

class SendRankYesterdayPanel final : public BasePanel {
public:
    SendRankYesterdayPanel()
        : BasePanel({.panelId = 495,
                     .isMask = true,
                     .isPopType = true,
                     .size = {620, 340},
                     .frame = FrameStyle::gift,
                     .title = "sendGifts_yesterdayTitle"}) {}

    void updateToadyRank(const SideGiftsByMoney& ranks) { _byMoney->show(ranks.rows); }
    void updateYesterdayRank(const SideGiftsByLove& ranks) { _byLove->show(ranks.rows); }
    // Default messages carry no rows, so the cells are cleared through the same path that fills
    // them.
    void clear() override {
        updateToadyRank({});
        updateYesterdayRank({});
    }

private:
    using Column = Ref<PagedCells<SendRankItem123>>;
    void initChildUI() override {
        _byMoney = column("Bảng Tài Phú", 32, &SideYesterdayGifts::YesScoreMoney);
        _byLove = column("Bảng Tình Yêu", 318, &SideYesterdayGifts::YesScoreLove);
    }
    // Each column is 270 wide: the left one ends at 302 and the right one begins at 318.
    Column column(std::string_view caption, double left, SendRankItem123::Score score) {
        text({.at = {left, 52}, .width = 270, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext(caption);
        // A counter of its own for each column, so that both number their rows from 0. The lambda
        // is mutable because it raises the counter with each row it makes.
        const auto row = [score, id = 0]() mutable { return make<SendRankItem123>(id++, score); };
        return put(
            make<PagedCells<SendRankItem123>>(CellGrid{.rows = 5, .step = {0, 45}, .empty = EmptyCell::cleared}, row),
            {left, 82});
    }

    Column _byMoney, _byLove;
};
const PanelEntry<SendRankYesterdayPanel> entry{"sendRankYesterdayPanel", 364};
const ReplyTo<&SendRankYesterdayPanel::updateToadyRank> onMoney;
const ReplyTo<&SendRankYesterdayPanel::updateYesterdayRank> onLove;

}  // namespace
