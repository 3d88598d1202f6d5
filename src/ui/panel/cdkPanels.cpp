/*
 * Two windows take gift codes and send them through CodeEntry::redeem. The first lists activities
 * and sends the code together with the name of the chosen one, while the second names no activity
 * and passes ANY_ACTIVITY. In the first, show sets the flag by which update filters the list, so
 * the flag has to be there before the list arrives. Choosing an activity, by a click or through
 * update, goes through select, which keeps entry, name, poster and tooltip in step.
 */
#include "base/settings.h"
#include "net/message/giftCodes.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/codeEntry.h"
#include "util/jsUtil.h"

namespace {

// The picture of an activity, which may lead to its page.
class CodePoster final : public View {
public:
    static constexpr Extent SIZE{390, 220};
    CodePoster() : _picture(picture("")) {
        onClick([this] {
            if (!_url.empty()) JSUtil::openURL(_url);
        });
    }
    // The picture is shown before it is moved, because its place depends on its own size: one 300
    // wide starts at (390 - 300) / 2 = 45. An empty url leaves the poster without a hand cursor,
    // and a click on it then does nothing.
    void show(std::string_view symbol, std::string url) {
        _picture->show(symbol);
        _picture->moveTo({(SIZE.width - _picture->width()) / 2, (SIZE.height - _picture->height()) / 2});
        _url = std::move(url);
        handCursor = !_url.empty();
    }

private:
    Ref<Image> _picture;
    std::string _url;
};

class CodeActivityButton final : public View {
public:
    // The click passes on the copy held by the cell, so a cleared cell, which holds none, ignores
    // it.
    explicit CodeActivityButton(std::function<void(const CDKBean&)> chosen) {
        _button = button({.background = "qqCdk_btn_0"}, [this, chosen = std::move(chosen)] {
            if (_activity) chosen(*_activity);
        });
    }
    // The activity is stored first, and the picture number is then read from the stored copy.
    void update(const CDKBean& activity) { wear((_activity = activity)->picId); }
    void clear() {
        _activity.reset();
        wear(0);
    }

private:
    void wear(int picId) { _button->resetBgBitmapData(ButtonPictures::named(substitute("qqCdk_btn_{0}", {picId}))); }
    std::optional<CDKBean> _activity;
    Ref<Button> _button;
};

// The activities that hand out codes, and the field for a code of the chosen one.
class CdkPanel final : public BasePanel, public Shows<bool> {
public:
    CdkPanel() : BasePanel({.panelId = 46, .isMask = true, .size = {620, 380}}) {}

    void show(bool isQQGiftBag) override { _isQQGiftBag = isQQGiftBag; }
    void update(const GC_CdkeyMessage& list) {
        constexpr int GIFT_BAG = 7;
        auto shownOnes = list.activities;
        // Keeps picture 7 only when the flag is set and the other pictures only when it is not.
        // With the flag off, 7 gives true != false and is dropped, while 3 gives false != false
        // and stays.
        std::erase_if(shownOnes, [this](const CDKBean& one) { return (one.picId == GIFT_BAG) != _isQQGiftBag; });
        _list->show(shownOnes);
        // The choice, and with it a half-typed code, survives only if the occasion is anew and the
        // chosen name is still listed. Otherwise the first activity is selected, which empties the
        // entry.
        const bool staysPut = Occasion.isAnew && std::ranges::count(shownOnes, _actName, &CDKBean::actName);
        if (!shownOnes.empty() && !staysPut) select(shownOnes.front());
    }
    void clear() override {
        _list->show(std::vector<CDKBean>());
        _entry->clear();
        _actName.clear();
        _poster->show("", "");
        tooltip(*_poster, "");
    }

private:
    void initChildUI() override {
        text({.at = {0, 30}, .width = frameWidth(), .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
            ->mytext("Đổi Mã Quà");
        const CellGrid grid{.rows = 3,
                            .step = {0, 76},
                            .empty = EmptyCell::cleared,
                            .pager = Point{24, 242},
                            .pagerOnlyIfNeeded = true};
        const auto chosen = [this](const CDKBean& activity) { select(activity); };
        _list =
            put(make<PagedCells<CodeActivityButton>>(grid, [&] { return make<CodeActivityButton>(chosen); }), {26, 70});
        _poster = put(make<CodePoster>(), {204, 70});
        _entry =
            put(make<CodeEntry>([this](const std::string& code) { CodeEntry::redeem(code, _actName); }), {204, 312});
    }
    // The entry is emptied so that a code typed for one activity isn't sent under the name of
    // another. The entry's callback reads _actName when it redeems, so it uses the latest choice.
    void select(const CDKBean& activity) {
        _entry->clear();
        _actName = activity.actName;
        _poster->show(substitute("qqCdk_bg_{0}", {activity.picId}), activity.linkUrl);
        tooltip(*_poster, activity.actDesc, 150);
    }

    bool _isQQGiftBag = false;
    std::string _actName;  // of the chosen one
    Ref<PagedCells<CodeActivityButton>> _list;
    Ref<CodePoster> _poster;
    Ref<CodeEntry> _entry;
};
const PanelEntry<CdkPanel> listed{"cdkPanel", 215};
const OpenOnReply<&CdkPanel::update> onActivities;

// Takes a code of any activity. Its picture stays until another one is named.
class CdkNewPanel final : public BasePanel, public Shows<std::string> {
public:
    CdkNewPanel() : BasePanel({.panelId = 92, .isMask = true, .size = {450, 380}}) {}

    void show(std::string flag) override {
        // Passing a url here, and an empty one below, also replaces the link of the picture before
        // it.
        if (flag == "tenYears") _poster->show("qqCdk_tenYearsImage", setting("ten_years_code_url"));
        if (flag == "newCDK") _poster->show("qqCdk_newCDKeyImage", "");
    }
    void clear() override { _entry->clear(); }

private:
    void initChildUI() override {
        text({.at = {0, 30}, .width = frameWidth(), .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
            ->mytext("Nhập Mã Quà");
        _poster = put(make<CodePoster>(), {30, 70});
        _entry = put(make<CodeEntry>([](const std::string& code) { CodeEntry::redeem(code, CodeEntry::ANY_ACTIVITY); }),
                     {30, 312});
        // Gives the poster a first picture, so that a flag unknown to show still finds one there.
        // It has to follow the making of _poster.
        show("newCDK");
    }

    Ref<CodePoster> _poster;
    Ref<CodeEntry> _entry;
};
const PanelEntry<CdkNewPanel> single{"cdkNewPanel"};

}  // namespace
