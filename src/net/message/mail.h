/*
 * Carries two separate kinds of post: mails, which are listed as short entries, viewed, emptied of
 * their attachments and deleted by id, and the letters of the game masters. The list leaves out a
 * mail's text and items, which come only with the reply to a view.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

using CG_Mail_InfoMessage = Empty<20601>;
using CG_Mail_Panel_InfoMessage = Empty<20603>;
struct MailBean {
    Long mailId{};
    std::string sender{}, title{};
    Long time{};
    int32_t isOpen = 0, attachmentContentStatus = 0;  // 0: nothing is left to take
    void fields(Fields& f) { f(mailId, sender, title, time, isOpen, attachmentContentStatus); }
};
struct GC_Mail_Panel_InfoMessage {
    static constexpr int type = 20604;
    std::vector<MailBean> mails{};
    void fields(Fields& f) { f(mails); }
};
// Viewing and taking share one layout, a mailId, and differ only in the number given as Type. A
// member added here would change both requests.
template <int Type>
struct MailRequest {
    static constexpr int type = Type;
    Long mailId{};
    void fields(Fields& f) { f(mailId); }
};
using CG_Mail_ViewMessage = MailRequest<20605>;
struct GC_Mail_ViewMessage {
    static constexpr int type = 20606;
    Long mailId{};
    std::string sender{}, title{};
    Long time{};
    std::string content{};
    int32_t attachmentContentStatus = 0;
    std::vector<Prize> items{};
    void fields(Fields& f) { f(mailId, sender, title, time, content, attachmentContentStatus, items); }
};
using CG_Mail_AwardMessage = MailRequest<20607>;
using GC_Mail_AwardMessage = Empty<20608>;
struct CG_Mail_DelMessage {
    static constexpr int type = 20609;
    // Stands before the id, and there is room for one id only, so the default of 1 fits what
    // follows it.
    int32_t count = 1;
    Long mailId{};
    void fields(Fields& f) { f(count, mailId); }
};
using GC_Mail_DelMessage = Empty<20610>;

// Letters of the game masters.
struct GmLetter {
    // NOTICE is set to 2 by hand, so 1 is among the other values.
    enum TitleType : int32_t { SYSTEM = 0, NOTICE = 2 };  // any other: a notice without a close button
    std::string title{}, time{}, content{};
    void fields(Fields& f) { f(title, time, content); }
};
using CG_User_Letter_ListMessage = Empty<19010>;
struct GC_User_Letter_ListMessage {
    static constexpr int type = 19011;
    int32_t titleType = GmLetter::SYSTEM;
    std::vector<GmLetter> letters{};
    void fields(Fields& f) { f(titleType, letters); }
};
using CG_User_Letter_DelMessage = Empty<19012>;
struct GC_User_Letter_DelMessage {
    static constexpr int type = 19013;
    static constexpr bool hasResult = false;
    int32_t lid = 0;
    void fields(Fields& f) { f(lid); }
};
