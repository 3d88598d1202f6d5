#pragma once
#include "net/message/dabiao.h"
#include "ui/kit/claimRow.h"

// The area beside the tabs of the reach-a-target window. A content is made anew for each reply.
class TargetContent : public View {
public:
    static constexpr Extent SIZE{520, 420};
    virtual void getSuccess(int /*aid*/) {}     // a reward has been taken
    virtual size_t place() const { return 0; }  // of the first row on the page
    virtual void reveal(size_t /*place*/) {}
};

ClaimLine claimLineOf(const ReachRow&, std::string html);
void addCountdown(View&, Point at, int seconds);  // it goes when it has run out

// A heading over rows of rewards: the views of the kinds that differ only in their words and in what a claim sends.
struct TargetList {
    std::string heading;    // markup
    std::string_view goal;  // of a row, "{0}" is its number
    int seconds = 0;        // 0: no countdown
    std::vector<ReachRow> rows;
    std::function<void(int aid)> claim;
};
Ref<TargetContent> makeTargetList(const TargetList&);

// What the buttons of a content do, by their ids.
enum class TargetAction { none, recharge, tavern, gamble, close };
Ref<Button> addTargetButton(View&, Point at, TargetAction, std::string_view word);

Ref<TargetContent> makeConsumeImgContent(int actId, int seconds);
Ref<TargetContent> makeConsumYueyaoContent(int tiersBought);
Ref<TargetContent> makeConsumeLvContent(const GC_DaBiaoInfo_ListMessage&);
