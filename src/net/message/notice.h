/*
 * Carries the notice list and the mark that one was read, and beside them announcements and a
 * cut-scene counter that have layouts of their own. A notice is known by its noticeId from the
 * list to the read request.
 */
#pragma once
#include "net/wire/message.h"

using CG_GET_NOTICE_LISTMessage = Empty<5762>;
struct NoticeBean {
    int32_t noticeId = 0, read = 0;
    std::string title{}, content{};  // the content in web markup
    void fields(Fields& f) { f(noticeId, read, title, content); }
};
struct GC_GET_NOTICE_LISTMessage {
    static constexpr int type = 5763;
    std::vector<NoticeBean> notices{};
    void fields(Fields& f) { f(notices); }
};
// The reply is empty, so the sender must remember which notice it marked.
struct CG_Read_NOTICEMessage {
    static constexpr int type = 5764;
    int32_t noticeId = 0;
    void fields(Fields& f) { f(noticeId); }
};
using GC_Read_NOTICEMessage = Empty<5765>;

struct GC_Announcement_InfoMessage {
    static constexpr int type = 25001;
    struct Announcement {
        Long id{};
        std::string ankey{}, anTitle{}, anNote{};
        void fields(Fields& f) { f(id, ankey, anTitle, anNote); }
    };
    // Announcements have a Long id and their own texts, so they cannot stand in for a NoticeBean.
    std::vector<Announcement> dataProvider{};
    void fields(Fields& f) { f(dataProvider); }
};

struct GC_CgShowMessage {  // how often the cut-scene has been shown
    static constexpr int type = 4729;
    int32_t showTimes = 0;
    void fields(Fields& f) { f(showTimes); }
};
