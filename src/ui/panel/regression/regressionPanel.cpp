/*
 * Holds the four pages of the welcome under a column of tabs and passes the server's replies on to
 * them. The server's list decides which tabs are seen and which page each stands for. Choosing a
 * tab hides the pages and asks for the data of one; that page appears only when its reply comes
 * and its tab is still the chosen one. Replies to claims and to the naming of a friend are sorted
 * by the request they answer.
 */
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/regression/regressionPages.h"

namespace {

// Welcomes a player who has been away, with the pages that the server names.
class RegressionPanel final : public BasePanel {
public:
    RegressionPanel()
        : BasePanel({.panelId = 479,
                     .isMask = true,
                     .size = {760, 490},
                     .picture = "regression_bg",
                     .title = "regression_title"}) {}

    // A tab's place and its page number are separate: for a list of pages 1 and 3, the first two
    // tabs get the ids 1 and 3, and the other two are hidden with id 0.
    void setType(const GC_Act_Back_OpenPanelMessage& list) {
        for (size_t i = 0; const auto& one : _tabs.all()) {
            one->visible = i < list.pages.size();
            one->id = one->visible ? uint32_t(list.pages[i++]) : 0;
            if (!one->visible) continue;
            const auto label = [&](int look) {
                return make<Image>(substitute("regression_label_{0}_{1}", {one->id, look}))->picture();
            };
            one->updateIcons({.unSelected = label(2), .selected = label(1)});
        }
        // The ids must be set before this, since askForPage picks its request by the id of the
        // chosen tab.
        _tabs.choose(0);
    }
    void showGifts(const GC_Act_Back_OpenPanel_1Message& page) { updata(Regression::GIFTS, *_gifts, page); }
    void showDays(const GC_Act_Back_OpenPanel_2Message& page) { updata(Regression::DAYS, *_days, page); }
    void showMissed(const GC_Act_Back_OpenPanel_3Message& page) { updata(Regression::MISSED, *_missed, page); }
    void showGoals(const GC_Act_Back_OpenPanel_4Message& page) { updata(Regression::GOALS, *_goals, page); }

    // The page and the id come from the request, not from the reply. The number less one is the
    // index into pages(), so page 3 is at index 2; the clamp keeps an odd number from reaching
    // outside the array.
    void getSuccess(const GC_Act_Back_AwardMessage&, const CG_Act_Back_AwardMessage& asked) {
        AutoTip::claimed();
        pages()[size_t(std::clamp<int>(asked.page, Regression::GIFTS, Regression::GOALS) - 1)]->getSuccess(asked.id);
    }
    // The uid is taken from the look-up request, so the confirmation names the same friend as the
    // search did.
    void friendNamed(const GC_Act_Back_ShareUidMessage& found, const CG_Act_Back_ShareUidMessage& asked) {
        if (asked.step == asked.LOOK_UP)
            _gifts->sureHander(found.name, asked.uid);
        else
            _gifts->suerSuccess();
    }
    void clear() override {
        _gifts->clear();
        hidePages();
    }

private:
    void initChildUI() override {
        constexpr Point PAGE{176, 48};
        picture("regression_zsBtm", {16, 270}, {150, 200});
        _gifts = put(make<Content1Mod>(), PAGE);
        _days = put(make<Content2Mod>(), PAGE);
        _missed = put(make<Content3Mod>(), PAGE);
        _goals = put(make<Content4Mod>(), PAGE);
        hidePages();
        // One tab is made for each page, 50 apart from 52 down, and stays hidden until setType
        // gives it a number.
        for (size_t i = 0; i < pages().size(); ++i)
            _tabs.add(tab({{22, 52 + 50.0 * double(i)}, "regression_default", "regression_selected"}))->visible = false;
        _tabs.chosen = [this](int) { askForPage(); };
    }
    // The order must follow the page numbers, because getSuccess finds a page by its number.
    std::array<RegressionPage*, 4> pages() const { return {_gifts.get(), _days.get(), _missed.get(), _goals.get()}; }
    void hidePages() const {
        for (auto* const page : pages()) page->visible = false;
    }
    // Zero means no page, the same id that setType gives to an unused tab.
    int chosenPage() const { return _tabs.selected() < 0 ? 0 : int(_tabs.all()[size_t(_tabs.selected())]->id); }

    // Hiding comes first, so the former page is not left standing under the new tab while the
    // reply is awaited.
    void askForPage() const {
        hidePages();
        switch (chosenPage()) {
            case Regression::GIFTS:
                return send(CG_Act_Back_OpenPanel_1Message{});
            case Regression::DAYS:
                return send(CG_Act_Back_OpenPanel_2Message{});
            case Regression::MISSED:
                return send(CG_Act_Back_OpenPanel_3Message{});
            case Regression::GOALS:
                return send(CG_Act_Back_OpenPanel_4Message{});
        }
    }
    void updata(Regression::Page number, auto& page, const auto& message) {
        // Dropping a late reply loses nothing: going back to its tab sends the request again.
        if (number != chosenPage()) return;  // another tab has overtaken it
        page.visible = true;
        page.updata(message);
    }

    TabGroup<> _tabs;
    Ref<Content1Mod> _gifts;
    Ref<Content2Mod> _days;
    Ref<Content3Mod> _missed;
    Ref<Content4Mod> _goals;
};
const PanelEntry<RegressionPanel> entry{"regressionPanel", 354};
const ReplyTo<&RegressionPanel::setType> onPages;
const ReplyTo<&RegressionPanel::showGifts> onGifts;
const ReplyTo<&RegressionPanel::showDays> onDays;
const ReplyTo<&RegressionPanel::showMissed> onMissed;
const ReplyTo<&RegressionPanel::showGoals> onGoals;
const ReplyTo<&RegressionPanel::getSuccess> onGranted;
const ReplyTo<&RegressionPanel::friendNamed> onFriend;

}  // namespace
