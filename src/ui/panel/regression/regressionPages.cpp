/*
 * Builds the pages for a returning player and turns their buttons into requests. The panel fills a
 * page through updata with a server message; a claim then carries the page and an id. When it is
 * granted, getSuccess gets that id back and marks the matching entries as taken without asking the
 * server again. Three pages share a list of gifts that keeps its own lines, while the page of
 * missed things keeps its entries itself and has its claims confirmed first.
 */
#include "ui/panel/regression/regressionPages.h"

#include "data/gift.h"
#include "runtime/html.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"

namespace {

using Award = CG_Act_Back_AwardMessage;
using ShareUid = CG_Act_Back_ShareUidMessage;

constexpr double WIDTH = 560, ROW = 88;

// The id is what a claim sends back, while giftId only picks the contents. They may differ: the
// daily page passes the day as id.
ClaimLine giftLine(int id, std::string html, int giftId, ClaimState state) {
    return {id, std::move(html), giftContents(giftId), state};
}

// The award is built before the question is answered, so a later change of the entry does not
// alter what a yes will send.
void retrieve(Life& about, std::string_view question, Award::Mode mode, int id) {
    confirmThen(about, question, Award{Regression::MISSED, mode, id});
}

}  // namespace

RegressionGiftList::RegressionGiftList(Regression::Page page, int rows, std::string_view caption) {
    text({.width = WIDTH, .color = Ink::faint})->mytext(caption);
    // The pager's height follows from the rows: 3 rows of 90 put it at 274, 4 rows at 364.
    const CellGrid grid{.rows = rows, .step = {0, ROW + 2}, .pager = Point{220, rows * (ROW + 2) + 4}};
    // Page is captured by value because the rows use this handler after the constructor has
    // returned.
    const auto take = [page](int id) { send(Award{page, Award::FREE, id}); };
    _rows = put(make<PagedCells<ClaimRow>>(grid, ClaimRow::maker({.size = {WIDTH, ROW}}, take)), {0, 26});
}

void RegressionGiftList::show(std::vector<ClaimLine> lines) {
    _lines = std::move(lines);
    _rows->show(_lines);
}

// Changes one line at most. If two lines share id 7 and the first is already TAKEN, the search
// passes it and takes the second. An id that matches no READY line changes nothing, and the same
// page is drawn again.
void RegressionGiftList::getSuccess(int id) {
    const auto taken = std::ranges::find_if(  // two goals may bring the same box
        _lines, [id](const ClaimLine& line) { return line.id == id && line.state == ClaimState::READY; });
    if (taken != _lines.end()) taken->state = ClaimState::TAKEN;
    _rows->show(_lines, Refill::samePage);
}

Content1Mod::Content1Mod()
    : RegressionGiftList(Regression::GIFTS, 3, "Mừng chúa công trở lại! Xin nhận chút quà mọn.") {
    inset({0, 344, WIDTH, 66});
    // This note and the form below share one strip of the page, so showNamed shows either one or
    // the other.
    _named = text({.at = {0, 367}, .width = WIDTH, .color = Ink::gain, .align = "center"});
    _named->mytext("Đã ghi nhận người bạn mời chúa công trở lại.");
    _form = put(make<View>(), {16, 364});
    _form->text({.at = {0, 3}, .color = Ink::label})->mytext("ID của người bạn đã mời:");
    _uid = _form->put(make<InputTxt>(InputLook{.maxChars = 18, .allowed = "0123456789", .width = 190}), {190, 0});
    _form->button({.at = {410, 0}, .label = "Xác nhận"}, [this] {
        // Eighteen digits overflow an int but stay below 2^63, hence the Long. A value of zero
        // counts as nothing entered and is not sent.
        const Long uid = Long::stringToLong(_uid->text());
        if (uid.isZero())
            AutoTip::addItem("Hãy nhập ID của bạn bè");
        else
            send(ShareUid{ShareUid::LOOK_UP, uid});
    });
}

void Content1Mod::updata(const GC_Act_Back_OpenPanel_1Message& page) {
    std::vector<ClaimLine> lines;
    // An entry whose gift is not in the table is left out, since its name comes from there.
    for (const auto& [giftId, state] : page.dataProvider)
        if (const auto* const gift = gifBoxData().find(giftId))
            lines.push_back(giftLine(giftId, gift->name, giftId, state));
    show(lines);
    showNamed(page.hasNamedFriend);
}

// Second step of naming a friend: the reply to LOOK_UP brought the name, and a yes sends CONFIRM
// with the uid that was looked up, not with what the field holds by then. The name is escaped
// because it goes into html.
void Content1Mod::sureHander(std::string_view name, Long uid) {
    confirmThen(lifeAround(*this), Ink::link(escapeHtml(name)) + " đã mời chúa công trở lại?",
                ShareUid{ShareUid::CONFIRM, uid});
}

// A hidden page needs no request here, since choosing its tab asks for its data anyway.
void Content1Mod::suerSuccess() {
    showNamed(true);
    if (visible) send(CG_Act_Back_OpenPanel_1Message{});  // it may have earned a gift
}

void Content1Mod::showNamed(bool named) {
    _named->visible = named;
    _form->visible = !named;
}

Content2Mod::Content2Mod() : RegressionGiftList(Regression::DAYS, 4, "Đăng nhập mỗi ngày để nhận quà.") {}

void Content2Mod::updata(const GC_Act_Back_OpenPanel_2Message& page) {
    std::vector<ClaimLine> lines;
    for (const auto& [day, giftId, state] : page.dataProvider)
        lines.push_back(giftLine(day, "Ngày thứ " + Ink::gold(std::to_string(day)), giftId, state));
    show(lines);
}

Content3Mod::RegressionModItem::RegressionModItem() {
    inset({0, 0, 268, 108});
    _thing = put(make<PrizeItem>(), {8, 6});
    _price = text({.at = {108, 20}, .width = 150, .align = "center"});
    // The handler reads _data when pressed, so it acts on the entry that update stored last.
    _retrieve = button({.at = {134, 58}, .background = ButtonUtil::BigYellow, .id = 2}, [this] {
        retrieve(lifeAround(*this), substitute("适度娱乐理性消费,确认花费{0}金币找回？", {_data.price()}),
                 Award::FOR_GOLD, _data.id);
    });
}

void Content3Mod::RegressionModItem::update(const Resource& resource) {
    _data = resource;
    _thing->update(resource.missed);
    _price->myHtmlText(labelValueHtml("Giá: ", substitute("{0} Vàng", {resource.price()})));
    // A state that is neither ready nor taken keeps the usual label, but the button stays
    // disabled.
    _retrieve->label(resource.state.isTaken() ? "Đã tìm lại" : "Tìm lại");
    _retrieve->enable(resource.state.isReady());
}

Content3Mod::Content3Mod() {
    picture("regression_item3Bg", {}, {WIDTH, 352});
    const CellGrid grid{.columns = 2,
                        .rows = 3,
                        .step = {276, 114},
                        .pager = Point{212, 364},
                        .pagerLook = {.left = "button2_prev", .right = "button2_next"},
                        .leastPages = 0};
    picture("panel2_txtBG2", {246, 372}, {64, 24});
    _cells = put(make<PagedCells<RegressionModItem>>(grid), {8, 8});
    _free = button({{30, 366}, "regression_freeWord", "regression_freeBtn", 0}, [this] {
        retrieve(lifeAround(*this), "免费找回可以找回50%的资源，选择后不可进行金币找回，是否确认找回？", Award::FREE,
                 Award::ALL_FREE);
    });
    _gold = button({{390, 366}, "regression_goldWord", "button2_longBlueBtn", 1}, [this] { retrieveAllForGold(); });
}

void Content3Mod::updata(const GC_Act_Back_OpenPanel_3Message& page) {
    _entries = page.dataProvider;
    show(Refill::firstPage);
}

// The two ids for everything mark the whole list as taken; another id marks only the entries that
// carry it.
void Content3Mod::getSuccess(int id) {
    for (auto& entry : _entries)
        if (id == Award::ALL_FREE || id == Award::ALL_FOR_GOLD || id == entry.id) entry.state = ClaimState::TAKEN;
    show(Refill::samePage);
}

void Content3Mod::show(Refill refill) {
    _cells->show(_entries, refill);
    // With an empty list, or no entry READY, both buttons for the whole list are disabled.
    const bool isAnyLeft = std::ranges::any_of(_entries, &ClaimState::isReady, &Resource::state);
    _free->enable(isAnyLeft);
    _gold->enable(isAnyLeft);
}

void Content3Mod::retrieveAllForGold() const {
    double price = 0;  // of every page, since all of them are bought
    // Only READY entries count: prices of 10 and 20 that are ready and 30 that is taken make 30 in
    // the question.
    for (const auto& entry : _entries)
        if (entry.state.isReady()) price += double(entry.price());
    retrieve(
        lifeAround(*this),
        substitute("本次金币找回需要花费{0}金币，可找回80%的资源，选择后将不可再进行免费找回，是否确认找回？", {price}),
        Award::FOR_GOLD, Award::ALL_FOR_GOLD);
}

Content4Mod::Content4Mod() : RegressionGiftList(Regression::GOALS, 4, "Đạt các mốc sau trong thời gian trở lại.") {}

// The box id also serves as the claim id, so goals with the same box cannot be told apart by id;
// getSuccess goes by the state as well.
void Content4Mod::updata(const GC_Act_Back_OpenPanel_4Message& page) {
    std::vector<ClaimLine> lines;
    for (const auto& goal : page.dataProvider)
        lines.push_back({goal.itemId,
                         "Tiến độ<br>" + haveNeed(goal.curNum, goal.needNum),
                         {{Prize::GIFT_BOX, goal.itemId, 1}},
                         goal.state});
    show(lines);
}
