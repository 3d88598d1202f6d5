/*
 * Shows news in two views, one of pictures with links and one of texts under tabs. The pictures
 * and the texts arrive in separate messages, each with its own handler, and the pictures are
 * cached so that the window can open again without waiting. Choosing a text tab leads to read(),
 * which asks the server to mark an unread notice; the red dot follows only when the answer reaches
 * markRead().
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "com/zolt/views/component/scrollContainer.h"
#include "mobi/global/localConfig.h"
#include "net/message/notice.h"
#include "net/message/side.h"
#include "net/occasion.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/notice/noticeMarkup.h"
#include "ui/panel/notice/tabButton.h"
#include "util/colorUtil.h"
#include "util/jsUtil.h"

namespace {

using PictureNotice = SideNotices::Picture;

// One image key serves both sizes: the prefix small_ gives the thumbnail and big_ the large
// picture.
std::string pictureAddress(std::string_view size, const PictureNotice& notice) {
    return ResourcePath.in("noticeImg/", std::string(size) + notice.imgKey, ".jpg");
}

class Thumbnail final : public View {
public:
    explicit Thumbnail(std::function<void(const PictureNotice&)> choose) {
        (_picture = put(make<SWFLoader>(), {}))->resize(140, 96);
        handCursor = true;
        // The click passes on the notice held at that moment, so a cell that the pager has filled
        // anew chooses its current notice.
        onClick([this, choose = std::move(choose)] { choose(_notice); });
        on(mouse::ROLL_OVER, [this] { ColorUtil::highLight(*this); });
        on(mouse::DOWN, [this] { ColorUtil::setHalfColor(*this, 0.4); });
        // Leaving the thumbnail removes the filters just as letting go does, so it can't stay
        // dimmed when the pointer is pressed on it and then dragged off.
        for (const auto end : {mouse::UP, mouse::ROLL_OUT}) on(end, [this] { ColorUtil::removeAllFilers(*this); });
    }
    void update(const PictureNotice& notice) { _picture->load(pictureAddress("small_", _notice = notice)); }
    void clear() { _picture->clear(); }

private:
    PictureNotice _notice;
    Ref<SWFLoader> _picture;
};

// A large picture beside a paged column of thumbnails. Clicking a thumbnail only changes the large
// picture; clicking the large one follows its link.
class EventView final : public View {
public:
    EventView() {
        (_large = put(make<SWFLoader>(), {}))->resize(410, 338);
        _large->onClick([this] { follow(); });
        const auto thumbnail = [this] { return make<Thumbnail>([this](const auto& notice) { showLarge(notice); }); };
        const CellGrid grid{.rows = 3,
                            .step = {0, 98},
                            .pager = Point{82, -25},
                            .pagerLook = {.gap = 294, .label = false},
                            .pagerOnlyIfNeeded = true};
        _thumbnails = put(make<PagedCells<Thumbnail>>(grid, thumbnail), {420, 23});
        for (const auto& child : _thumbnails->children())
            if (dynamic_cast<PageButton*>(child.get())) child->rotation = 90;  // its arrows above and below
        // Begins with no notices, which gives the large picture its empty state: no image, no link
        // and no hand cursor.
        update({});
    }
    void update(const std::vector<PictureNotice>& notices) {
        _thumbnails->show(notices);
        // The first notice becomes the large one. An empty list passes a default notice, so the
        // former picture and link don't linger.
        showLarge(notices.empty() ? PictureNotice() : notices.front());
    }

private:
    // The picture, link, cursor and tooltip change together. A notice without an image key clears
    // the picture but still sets the other three.
    void showLarge(const PictureNotice& notice) {
        if (notice.imgKey.empty())
            _large->clear();
        else
            _large->load(pictureAddress("big_", notice));
        _link = notice.linkUrl;
        _large->handCursor = !_link.empty();
        tooltip(*_large, notice.toolTip, 160);
    }
    void follow() const {
        if (_link.empty()) return;
        // One configured address is a signal and not a page to visit: it opens a window through
        // JSUtil, while other links open as addresses.
        if (_link == LocalConfig.vipNoticeLink)
            JSUtil::openImplenessWindow();
        else
            JSUtil::openURL(_link);
    }

    std::string _link;
    Ref<SWFLoader> _large;
    Ref<PagedCells<Thumbnail>> _thumbnails;
};

class NoticePanel final : public BasePanel, public Shows<int> {
public:
    NoticePanel()
        : BasePanel({.panelId = 18, .isMask = true, .isPopType = true, .size = {616, 450}, .title = "notice_title"}) {}

    // With pictures from last time it opens at once; else the first answer opens it.
    void show(int) override {
        if (_cache.empty()) return awaitWindow(panelId);
        UIManager::openPanel(*this);
        _events->update(_cache);
    }
    // Each opening starts at the pictures, whichever view was last chosen.
    void open(bool centred) override {
        BasePanel::open(centred);
        _views.choose(0);
    }
    // The cache is replaced by each answer, even an empty one, after which show() has to wait for
    // the server again.
    void update(const SideNotices& notices) { _events->update(_cache = notices.pictures); }
    void updateNotice(const GC_GET_NOTICE_LISTMessage& list) {
        _notices = list.notices;
        // There are only five tabs, so later notices are dropped here. They then count neither for
        // the red dot nor for reading.
        if (_notices.size() > TABS) _notices.resize(TABS);
        showTabs();
        // The first text is chosen only if no tab is selected, so a fresh list doesn't take the
        // reader away from the notice he is at.
        if (_tabs.selected() < 0 && !_notices.empty()) _tabs.choose(0);
    }
    // The notice is found by the id in the request, since the list may have been replaced since
    // the asking. If it is gone, nothing is marked.
    void markRead(const GC_Read_NOTICEMessage&, const CG_Read_NOTICEMessage& asked) {
        for (auto& notice : _notices)
            if (notice.noticeId == asked.noticeId) notice.read = 1;
        showTabs();
    }
    // Empties the view but not _cache, which show() needs next time. Deselecting the tab lets the
    // next list choose its first notice again.
    void clear() override {
        _events->update({});
        _tabs.select(-1);
    }

private:
    static constexpr size_t TABS = 5;

    void initChildUI() override {
        _views.add(
            tab({.at = {24, 42}, .background = "social_tab", .selected = "social_tab_selected", .label = "Sự kiện"}));
        _views.add(tab(
            {.at = {148, 42}, .background = "social_tab", .selected = "social_tab_selected", .label = "Thông báo"}));
        _dot = picture("notice_redDot", {256, 36}, {16, 16});
        inset({20, 76, 576, 354});
        _events = put(make<EventView>(), {28, 84});
        _texts = put(make<View>(), {28, 86});
        // Tabs are 52 high and 58 apart, which leaves 6 between them. The fifth goes from 232 to
        // 284 and so stays within the 330 of the text beside it.
        for (size_t i = 0; i < TABS; ++i)
            _tabs.add(_texts->put(make<TabButton>("notice_tabPlain", "notice_tabChosen", Extent{154, 52}),
                                  {0, 58.0 * double(i)}));
        _area = _texts->put(make<ScrollContainer>(392, 330), {168, 0});
        _area->addMyChild(_text = text({.width = 372, .size = 13}));
        _text->mouseEnabled = true;
        _text->on(event::LINK, [](const Event& link) { JSUtil::openURL(link.text); });
        // Both views lie in the same place, so exactly one of them is made visible for either tab.
        _views.chosen = [this](int view) {
            _events->visible = view == 0;
            _texts->visible = view == 1;
        };
        _tabs.chosen = [this](int index) { read(size_t(index)); };
        showTabs();
    }
    // Tab i stands for _notices[i], and tabs beyond the list are hidden. The dot shows while at
    // least one kept notice has read equal to 0, so this must be called after each change to the
    // list or its flags.
    void showTabs() {
        for (size_t i = 0; i < TABS; ++i) {
            _tabs.all()[i]->visible = i < _notices.size();
            if (i < _notices.size()) _tabs.all()[i]->label(_notices[i].title);
        }
        _dot->visible = std::ranges::count(_notices, 0, &NoticeBean::read) > 0;
    }
    void read(size_t index) {
        // An index outside the list gives null, also a -1 that has become a huge size_t, and the
        // fallback text is shown.
        const NoticeBean* const notice = index < _notices.size() ? &_notices[index] : nullptr;
        // The flag is not changed here but by markRead(), so reading the notice again before the
        // answer sends another request.
        if (notice && !notice->read) unprompted([&] { send(CG_Read_NOTICEMessage{notice->noticeId}); });
        _text->myHtmlText(notice ? noticeMarkup(notice->content) : "公告内容错误");
        // The area is updated once the new text is in, then scrolled to the top so that a notice
        // doesn't open at the place where the last one was left.
        _area->updateDisplayList();
        _area->scrollPosition(0);
    }

    std::vector<PictureNotice> _cache;
    std::vector<NoticeBean> _notices;
    TabGroup<> _views;
    TabGroup<TabButton> _tabs;
    Ref<EventView> _events;
    Ref<View> _texts;
    Ref<Image> _dot;
    Ref<ScrollContainer> _area;
    Ref<GameTextField> _text;
};
const PanelEntry<NoticePanel> entry{"noticePanel"};
const OpenOnReply<&NoticePanel::update> onPictures;
const OpenOnReply<&NoticePanel::updateNotice> onTexts;
const ReplyToBuilt<&NoticePanel::markRead> onRead;

}  // namespace
