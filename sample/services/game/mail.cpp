/*
 * Keeps the player's mails, the letters of the game masters and the notices, and mails him the
 * rewards he let expire. Features in other files register their offers through Perishable. After
 * each request the postman mails what has run out since the last one, then notes afresh what still
 * lies unclaimed. New mail raises a flag, and the postman adds the number of unread mails to the
 * next reply that is not a refusal.
 */
#include "net/message/mail.h"

#include "../game.h"
#include "../onGranted.h"
#include "../order.h"
#include "base/clock.h"
#include "calendar.h"
#include "folk.h"
#include "mailBox.h"
#include "net/message/loginGift.h"
#include "net/message/notice.h"
#include "net/message/side.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

struct MailBox {
    static constexpr const char* name = "mailBox";
    // The list shows the bean alone; the content and the items are added for the stored mail and
    // sent when it is opened.
    struct Mail : MailBean {
        std::string content;
        std::vector<Prize> items;
        void fields(Fields& f) {
            MailBean::fields(f);
            f(content, items);
        }
    };
    // A new box starts with this one mail, unread and with its items still to be taken.
    std::vector<Mail> mails{{{Long::of(int64_t{1}), "Triều đình", "Quà chào mừng", Long::of(epochMilliseconds()), 0, 1},
                             "Chào mừng chúa công! Xin nhận chút lễ vật.",
                             {{1, 2, 100}, {3, 7, 5}}}};
    int32_t letterType = -1;  // of the game masters' letters that wait; below 0: none
    bool hasNews = false;     // of which the client has not heard

    // The pointer is good until a mail is added or removed.
    Mail* find(Long id) {
        const auto found = std::ranges::find(mails, id, &Mail::mailId);
        return found == mails.end() ? nullptr : &*found;
    }
    GC_Mail_InfoMessage unread() const { return {int32_t(std::ranges::count(mails, 0, &Mail::isOpen))}; }
    void fields(Fields& f) { f(mails, letterType, hasNews); }
};

const Serves unread(CG_Mail_InfoMessage::type,
                    [](Visit& visit) { visit.reply.add(visit.player.record<MailBox>().unread()); });
const Serves list(CG_Mail_Panel_InfoMessage::type, [](Visit& visit) {
    const auto& mails = visit.player.record<MailBox>().mails;
    // Building beans from the stored mails copies the heads and drops the contents and items.
    visit.reply.add(GC_Mail_Panel_InfoMessage{{mails.begin(), mails.end()}});
});
const Serves view(CG_Mail_ViewMessage::type, [](Visit& visit) {
    auto& box = visit.player.record<MailBox>();
    auto* const mail = box.find(visit.asked<CG_Mail_ViewMessage>().mailId);
    if (!mail) return visit.reply.refuse(GC_Mail_ViewMessage::type, Refusal::FAILED);
    // Marked before the unread mails are counted below, so the count no longer includes this one.
    mail->isOpen = 1;
    visit.reply.add(GC_Mail_ViewMessage{mail->mailId, mail->sender, mail->title, mail->time, mail->content,
                                        mail->attachmentContentStatus, mail->items});
    visit.reply.add(box.unread());
});
const Serves take(CG_Mail_AwardMessage::type, [](Visit& visit) {
    auto* const mail = visit.player.record<MailBox>().find(visit.asked<CG_Mail_AwardMessage>().mailId);
    // The exchange clears the mark as it tests it, so the items are given once. The mail itself
    // stays, and can be read again.
    if (!mail || !std::exchange(mail->attachmentContentStatus, 0))
        return visit.reply.refuse(GC_Mail_AwardMessage::type, Refusal::TAKEN);
    visit.reply.add(GC_Mail_AwardMessage{});
    give(visit, mail->items);
});
const Serves erase(CG_Mail_DelMessage::type, [](Visit& visit) {
    const Long id = visit.asked<CG_Mail_DelMessage>().mailId;
    // An id that is not found removes nothing and gets the same reply.
    std::erase_if(visit.player.record<MailBox>().mails, [id](const MailBean& mail) { return mail.mailId == id; });
    visit.reply.add(GC_Mail_DelMessage{});
});

// letter=0: the game masters write, under that kind of title.
const Order letter("letter", [](const Ordered& o) { o.player().record<MailBox>().letterType = o.number(); });
const Serves letters(CG_User_Letter_ListMessage::type, [](Visit& visit) {
    GC_User_Letter_ListMessage reply{visit.player.record<MailBox>().letterType};
    // With no kind set the list stays empty.
    if (reply.titleType >= 0)
        reply.letters = {
            {"Lịch bảo trì", "Thứ Năm 09:00",
             "Máy chủ tạm nghỉ hai giờ. Xem <a href='https://example.org/news'><u>chi tiết</u></a>."},
            {"Giữ an toàn tài khoản", "Thứ Hai 15:30", "Quản trị viên không bao giờ hỏi mật khẩu của bạn."}};
    visit.reply.add(reply);
});
const Serves letterRead(CG_User_Letter_DelMessage::type, [](Visit& visit) {
    // Reading them withdraws all the letters at once, until the order sets a kind again.
    visit.player.record<MailBox>().letterType = -1;
    visit.reply.add(GC_User_Letter_DelMessage{});
});

const ServesSide pictures(SideKind::NOTICES, [](SideVisit& visit) {
    visit.reply.add(SideNotices{{{"event1", "https://example.org/events/1", "Năm mới có nhiều sự kiện mới"},
                                 {"event2", "", "Mỗi ngày đăng nhập đều có quà"},
                                 {"event3", "https://example.org/events/3", ""},
                                 {"event4", "", "Cửa Hàng giảm giá suốt tuần"}},
                                ""});
});
const Serves notices(CG_GET_NOTICE_LISTMessage::type, [](Visit& visit) {
    GC_GET_NOTICE_LISTMessage reply{
        {{1, 0, "Bản cập nhật mới",
          "<strong>Võ đạo hội</strong> đã mở. <span style=\"color:#ffd800;\">Cấm và chọn tướng</span> để so tài!"},
         {2, 0, "Lịch sự kiện",
          "<span style=\"font-size:16px\">Tuần này</span><ul><li>Cây Táo</li><li>Trứng Vàng</li></ul>"
          "<a href=\"https://example.org/events\"><u>Xem lịch</u></a>"},
         {3, 0, "Cảnh báo lừa đảo", "Đừng cho người khác biết mật khẩu khóa an toàn."}}};
    // Read marks are kept among the claims, under the type of the reply, so they need no record of
    // their own.
    for (auto& notice : reply.notices)
        notice.read = visit.player.record<Claims>().has(GC_Read_NOTICEMessage::type, notice.noticeId);
    visit.reply.add(reply);
});
const Serves noticeRead(CG_Read_NOTICEMessage::type, [](Visit& visit) {
    auto& claims = visit.player.record<Claims>();
    const int32_t id = visit.asked<CG_Read_NOTICEMessage>().noticeId;
    // The check keeps a notice that is read twice from being noted twice.
    if (!claims.has(GC_Read_NOTICEMessage::type, id)) claims.taken.push_back({GC_Read_NOTICEMessage::type, id});
    visit.reply.add(GC_Read_NOTICEMessage{});
});

// The id also sets the age: mail 3 is dated 9:00 three days ago, so a higher id means an older
// mail. The mark for attachments is set if there are any items.
MailBox::Mail sent(int32_t id, std::string sender, std::string title, std::string content, std::vector<Prize> items) {
    const Long time = Long::of(Calendar::midnight(-id).value() + 9 * 3'600'000);
    const MailBean head{Long::of(int64_t{id}), std::move(sender), std::move(title), time, 0, !items.empty()};
    return {head, std::move(content), std::move(items)};
}

const Order prankster("prankster", [](const Ordered& o) {
    World.record<Folk::Prankster>().isAbout = true;
    auto& mails = o.player().record<MailBox>().mails;
    // Goes in second place, behind the newest mail, or first if the box is empty: adding the bool
    // moves the position by 1 or 0.
    mails.insert(mails.begin() + !mails.empty(), sent(2, Folk::Prankster::OWN_NAME, "<u>Chiến thư</u>",
                                                      "<font size='60'>Hẹn gặp ở đấu trường!</font>", {}));
});

struct Offer {
    std::string from;
    Perishable::Unclaimed unclaimed;
    Perishable::LastDay lastDay;
};
// The order in which static objects of different files are built is not fixed. A list inside the
// function is built at its first use, so it is there for whichever of them registers first.
std::vector<Offer>& offers() {  // filled by static objects of other files
    static std::vector<Offer> all;
    return all;
}

// What lay unclaimed after the last request, each with its last day. It has to be stored, because
// once the time is over the feature may no longer offer it.
struct LeftLying {
    static constexpr const char* name = "unclaimed";
    struct Reward {
        int32_t lastDay = 0;
        std::string from{};
        Prize prize{};
        void fields(Fields& f) { f(lastDay, from, prize); }
    };
    std::vector<Reward> rewards{};
    void fields(Fields& f) { f(rewards); }
};

// A reward with last day 10 is noted after each request up to then. If the player claims it, the
// next note lacks it; if not, his first request on day 11 finds 10 < 11 and mails it.
const OnServed postman([](int, Visit& visit) {
    auto& left = visit.player.record<LeftLying>().rewards;
    // Grouped by sender, so that rewards of different features do not share a mail.
    std::map<std::string, std::vector<Prize>> late;
    for (const auto& [lastDay, from, prize] : left)
        if (lastDay < Calendar::today()) late[from].push_back(prize);
    for (const auto& [from, prizes] : late) mailLateReward(visit.player, prizes, from);
    // Cleared after the mailing and before the new note: the old entries are either mailed by now
    // or about to be noted again.
    left.clear();
    for (const auto& [from, unclaimed, lastDay] : offers())
        if (const int32_t day = lastDay(visit.player); day >= Calendar::today())
            for (const Prize& prize : unclaimed(visit.player)) left.push_back({day, from, prize});
    // The flag is left standing here, so the news goes out with a later reply.
    if (isRefused(visit.reply)) return;  // a refusal is cut short: nothing can be found behind it
    if (auto& box = visit.player.record<MailBox>(); std::exchange(box.hasNews, false)) visit.reply.add(box.unread());
});

}  // namespace

Perishable::Perishable(std::string from, Unclaimed unclaimed, LastDay lastDay) {
    offers().push_back({std::move(from), std::move(unclaimed), std::move(lastDay)});
}

// Equal items are added up first, 100 and 50 of one kind becoming 150, and then split into mails
// of six kinds: eight kinds make one mail of six and one of two. An empty list makes no mail.
void mailLateReward(Player& player, const std::vector<Prize>& rewards, std::string from) {
    constexpr size_t READABLE = 6;  // items of one mail
    std::vector<Prize> items;
    for (const Prize& reward : rewards) {
        const auto same = std::ranges::find_if(
            items, [&](const Prize& one) { return one.itemType == reward.itemType && one.itemId == reward.itemId; });
        if (same == items.end())
            items.push_back(reward);
        else
            same->itemNum += reward.itemNum;
    }
    auto& box = player.record<MailBox>();
    for (size_t first = 0; first < items.size(); first += READABLE) {
        // Looked up again for each mail, since the one just added holds the highest id. An empty
        // box starts at 1.
        int64_t last = 0;
        for (const auto& mail : box.mails) last = std::max(last, mail.mailId.value());
        const MailBean head{Long::of(last + 1), from, "Thưởng chưa nhận", Long::of(epochMilliseconds()), 0, 1};
        const auto begin = items.begin() + int64_t(first);
        // Put in front, as the box runs from the newest to the oldest.
        box.mails.insert(box.mails.begin(), {head,
                                             "Đã hết hạn nhận, triều đình gửi chúa công phần thưởng còn để lại.",
                                             {begin, begin + int64_t(std::min(READABLE, items.size() - first))}});
        box.hasNews = true;
    }
}

// Adds older mails behind those already there. Their ids are fixed, so it should run once for a
// player: find stops at the first mail with an id.
void fillMailBox(Player& player) {
    auto& mails = player.record<MailBox>().mails;
    const auto add = [&](int32_t id, std::string sender, std::string title, std::string content,
                         std::vector<Prize> items = {}) {
        mails.push_back(sent(id, std::move(sender), std::move(title), std::move(content), std::move(items)));
    };
    add(3, "Đấu trường", "Thưởng xếp hạng", "Phần thưởng cho thứ hạng hôm qua.", {{1, 1, 20'000}});
    add(4, Folk::name(1), "Lời mời kết nghĩa", "Quân đoàn của ta đang cần người tài như huynh.");
    add(5, "Triều đình", "Bồi thường bảo trì", "Cảm ơn chúa công đã kiên nhẫn chờ.",
        {{3, 1, 2}, {3, 2, 3}, {3, 4, 10}});
    add(6, Folk::name(2), "Cảm ơn", "Cảm ơn huynh đã ghé thăm.");
}
