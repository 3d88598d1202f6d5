/*
 * Guards requests such as selling an item behind the player's lock password, and holds the forms
 * that manage that lock. behindLock() is the way in: it runs a request at once with an empty or
 * remembered password, or opens a check. The panel shows one LockView at a time, picked by name in
 * setCurrentInfo(); pass() then hands the typed password to the stored request or, without one, to
 * the sale in _sale. The other forms send their own messages, and the replies return through
 * settled() and update().
 */
#include "globals/localCacheData.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/bag.h"
#include "net/message/securityLock.h"
#include "ui/component/inputTxt.h"
#include "ui/component/tickBox.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/window.h"
#include "ui/panel/securityLock/behindLock.h"

namespace {

constexpr uint32_t BAG = 3;
constexpr Extent SIZE{340, 240};

constexpr std::string_view LENGTH = "Mật khẩu gồm 6 đến 16 chữ cái hoặc chữ số";

// One of the window's forms: a heading, and whatever it asks for.
class LockView : public View {
public:
    explicit LockView(std::string_view heading) {
        text({.at = {0, 18}, .width = SIZE.width, .color = Ink::gold, .size = 15, .bold = true, .align = "center"})
            ->text(heading);
    }

    void clear() {
        for (const auto& field : _fields) field->text("");
    }

    // A password that he has may come from another edition, with other rules. A new one keeps to ours.
    InputTxt* password(std::string_view label) { return field(label, {.maxChars = 0, .allowed = ""}); }
    // The field itself keeps to the upper limit and the character set, so isValid() is left with
    // the shortest length and the repetition.
    InputTxt* newPassword(std::string_view label) { return field(label, {.maxChars = 16, .allowed = "0-9a-zA-Z"}); }
    void note(std::string_view words, double top) {
        text({.at = {24, top}, .width = SIZE.width - 48, .color = Ink::faint, .align = "center"})->mytext(words);
    }
    Ref<Button> action(std::string_view label, double top, Call press) {
        const auto made = button({.background = ButtonUtil::LongYellow, .label = label}, std::move(press));
        made->moveTo({(SIZE.width - made->width()) / 2, top});
        return made;
    }
    Ref<Button> confirm(Call press) { return action("Xác Nhận", 192, std::move(press)); }

private:
    // Puts a label and a masked input on the next free row, counted from the fields so far: 58,
    // then 92, then 126. The order of calls is thus the order on the form. _fields owns the input;
    // the caller borrows the pointer.
    InputTxt* field(std::string_view label, InputLook look) {
        look.width = 165;
        look.align = "left";
        look.password = true;
        const double top = 58 + 34 * double(_fields.size());
        text({.at = {14, top + 3}, .width = 118, .color = Ink::label, .align = "right"})->text(label);
        return _fields.emplace_back(put(make<InputTxt>(look), {138, top})).get();
    }
    std::vector<Ref<InputTxt>> _fields;
};

// Hands the condition through, so that checks can be joined with &&: the first that fails gives
// its message and the later ones do not run.
bool holds(bool condition, std::string_view otherwise) {  // or tells why not
    if (!condition) AutoTip::addItem(otherwise);
    return condition;
}
bool isEntered(const InputTxt& password) { return holds(!password.text().empty(), "Hãy nhập mật khẩu"); }
bool isValid(const InputTxt& password, const InputTxt& again) {
    constexpr size_t SHORTEST = 6;
    return holds(password.text().size() >= SHORTEST, LENGTH) &&
           holds(again.text() == password.text(), "Hai lần nhập không giống nhau");
}

class SecurityLockPanel final : public BasePanel, public Shows<std::string, int, int>, public Shows<Long, int> {
public:
    SecurityLockPanel()
        : BasePanel({.panelId = 90, .isMask = true, .isPopType = true, .size = SIZE, .picture = "panel_smallBg"}) {}

    void show(Long itemId, int itemType) override {
        _sale.id = itemId;
        _sale.itemType = itemType;
    }
    // An empty name means the check form. _request ends up empty here, so a confirmed password
    // goes to the sale in _sale.
    void show(std::string view, int num, int /*codeId: the sale's reply names the stack itself*/) override {
        setCurrentInfo(view.empty() ? "check" : view);
        _sale.count = num;
    }
    void check(WithPassword request) {
        setCurrentInfo("check");
        // Must follow setCurrentInfo(), which empties _request.
        _request = std::move(request);
    }
    void showWait(int seconds) {
        // Comes first because it builds the form, and with it _wait and _force, which the next
        // call dereferences.
        setCurrentInfo("forceCancle");
        setLockForceCancleTime(seconds);
    }

    void update(const GC_LockInfoMessage& lock) {
        const bool isLocked = lock.lockStatus != SecurityLock::none;
        // Closes a form that the lock state has left without purpose: the set form once there is a
        // lock, another form once there is none. A set form without a lock stays open, as does a
        // change form with one.
        if (isLocked == (_current == "set")) return closePanel();
        if (_current == "forceCancle") setLockForceCancleTime(lock.remindSecond);
    }
    template <class Outcome>
    void settled(const Outcome& outcome) {
        if (outcome.succeeded())
            closePanel();
        else
            emptyFields();
    }

    void open(bool centred) override {
        BasePanel::open(centred);
        emptyFields();
    }
    void clear() override {
        emptyFields();
        _request = {};
    }

private:
    // Swaps in the named form and drops the request of an earlier check. A form is built once and
    // then kept in _views. An unknown name takes the present form away and puts nothing in its
    // place.
    void setCurrentInfo(const std::string& name) {
        using Maker = Ref<LockView> (SecurityLockPanel::*)();
        static const std::map<std::string, Maker> makers{
            {"check", &SecurityLockPanel::lockCheck},     {"set", &SecurityLockPanel::lockSet},
            {"operate", &SecurityLockPanel::lockOperate}, {"change", &SecurityLockPanel::lockChange},
            {"cancle", &SecurityLockPanel::lockCancle},   {"forceCancle", &SecurityLockPanel::lockForceCancle}};
        _request = {};
        _current = name;
        for (const auto& [known, view] : _views) view->removeFromParent();
        const auto maker = makers.find(name);
        if (maker == makers.end()) return;
        if (!_views.contains(name)) _views[name] = (this->*maker->second)();
        addChild(_views[name]);
    }

    Ref<LockView> lockCheck() {
        const auto view = make<LockView>("Nhập Mật Khẩu");
        auto* const password = view->password("Mật khẩu:");
        auto* const remember = view->put(make<CheckBox>(), {60, 108}).get();
        remember->text("Không hỏi lại trong lần chơi này");
        view->confirm([=, this] {
            if (isEntered(*password)) pass(password->text(), remember->selected());
        });
        return view;
    }
    Ref<LockView> lockSet() {
        const auto view = make<LockView>("Đặt Mật Khẩu");
        auto *const password = view->newPassword("Mật khẩu:"), *const again = view->newPassword("Nhập lại:");
        view->note(LENGTH, 136);
        view->confirm([=] {
            if (isValid(*password, *again)) send(CG_Set_PwdMessage{password->text()});
        });
        return view;
    }
    Ref<LockView> lockOperate() {
        const auto view = make<LockView>("Khóa Bảo Vệ");
        // Raised by 48 before each button, which gives 68, 116 and 164. A press removes this form
        // from inside its own callback; _views still holds the form, so the running callback
        // survives.
        double top = 20;
        for (const auto& [words, next] : {std::pair{"Đổi Mật Khẩu", "change"}, std::pair{"Bỏ Khóa", "cancle"},
                                          std::pair{"Quên Mật Khẩu", "forceCancle"}})
            view->action(words, top += 48, [this, next = next] { setCurrentInfo(next); });
        return view;
    }
    Ref<LockView> lockChange() {
        const auto view = make<LockView>("Đổi Mật Khẩu");
        auto *const old = view->password("Mật khẩu cũ:"), *const password = view->newPassword("Mật khẩu mới:"),
                    *const again = view->newPassword("Nhập lại:");
        view->confirm([=] {
            if (isEntered(*old) && isValid(*password, *again)) send(CG_Reset_PwdMessage{old->text(), password->text()});
        });
        return view;
    }
    Ref<LockView> lockCancle() {
        const auto view = make<LockView>("Bỏ Khóa");
        auto* const password = view->password("Mật khẩu:");
        view->note("Sau khi bỏ khóa, bán và tách vật phẩm không cần mật khẩu nữa.", 110);
        view->confirm([=] {
            if (isEntered(*password)) send(CG_Cancel_LockMessage{password->text()});
        });
        return view;
    }
    Ref<LockView> lockForceCancle() {
        const auto view = make<LockView>("Quên Mật Khẩu");
        view->note(
            "Khóa sẽ tự mở sau một thời gian chờ, không cần mật khẩu. Trong lúc chờ không thể bán hoặc tách vật phẩm.",
            58);
        _wait = view->put(make<TimerLabel>("Mở khóa sau: ", TimeForm::days), {80, 150});
        // The callback reaches _force through this, since the member is assigned only after
        // confirm() has returned.
        _force = view->confirm([this] { send(CG_Req_ForceCancelMessage{}, shown, {.until = _force->off()}); });
        return view;
    }

    // Zero or less means that no wait is running: the label is blank and the button works.
    // Otherwise the button stays off while the time counts down. At the end the callback sets the
    // zero state itself and asks for the lock state again, so that update() can close the panel if
    // the lock is gone.
    void setLockForceCancleTime(int seconds) {
        _force->enable(seconds <= 0);
        if (seconds <= 0) return _wait->clear();
        _wait->countDown(seconds, [this] {
            setLockForceCancleTime(0);
            send(CG_Lock_InfoMessage{});
        });
    }

    void pass(std::string password, bool remember) {
        LocalCacheData.noSecuriteLock = remember;
        LocalCacheData.securiteLock = remember ? password : "";
        // Copied before closing, because clear() empties the member.
        const WithPassword request = _request;
        closePanel();
        if (request) return request(std::move(password));
        // The password goes into a copy, so that it does not stay behind in _sale.
        CG_Sell_BagMessage sale = _sale;
        sale.password = std::move(password);
        sendUnlocked(sale);
    }

    void emptyFields() {
        for (const auto& [name, view] : _views) view->clear();
    }

    std::map<std::string, Ref<LockView>> _views;  // each is made when it is first shown
    std::string _current;
    WithPassword _request;
    CG_Sell_BagMessage _sale;  // what a check without a request is about
    Ref<TimerLabel> _wait;
    Ref<Button> _force;
};
const PanelEntry<SecurityLockPanel> entry{"securityLockPanel"};
const ReplyTo<&SecurityLockPanel::update> onInfo;
const ReplyTo<&SecurityLockPanel::settled<GC_Set_PwdMessage>> onSet;
const ReplyTo<&SecurityLockPanel::settled<GC_Reset_PwdMessage>> onChanged;
const ReplyTo<&SecurityLockPanel::settled<GC_Cancel_LockMessage>> onRemoved;

void explainWait(const GC_Force_Cancel_LockMessage& lock) {
    if (!lock.succeeded() && lock.remindSecond > 0) openWith(&SecurityLockPanel::showWait, lock.remindSecond);
}
const GoOnReply<&explainWait> onForced;

// The state is also asked for at the login; only the bag's lock button asks in order to see the wait.
void showWaitToBag(const GC_LockInfoMessage& lock) {
    if (lock.remindSecond > 0 && isOpen(BAG)) openWith(&SecurityLockPanel::showWait, lock.remindSecond);
}
const GoOnReply<&showWaitToBag> onWait;

}  // namespace

// Takes wholeRun() and not the panel's shown, as pass() closes the panel before calling this. A
// refusal may be due to the password, so the remembered one is forgotten; a LOST feedback does not
// judge it and leaves it in place.
void sendUnlocked(const Request& request) {
    send(request, wholeRun(), {.refused = [](int feedback) {
             if (feedback != Feedback::LOST) LocalCacheData.forgetLock();
         }});
}

// The order of the cases matters. In the unknown state a message is sent and the request is
// neither run nor kept. Without a lock it runs with an empty password, and a remembered password
// is used without asking. Failing these, the caller's own check() takes over if there is one;
// otherwise the panel keeps the request until pass() runs it.
void behindLock(const WithPassword& request, const Call& check) {
    if (UserData.securityLockState == SecurityLock::unknown) return send(CG_Force_Cancel_LockMessage{});
    if (UserData.securityLockState == SecurityLock::none) return request("");
    if (LocalCacheData.noSecuriteLock) return request(LocalCacheData.securiteLock);
    if (check)
        check();
    else
        openWith(&SecurityLockPanel::check, request);
}
