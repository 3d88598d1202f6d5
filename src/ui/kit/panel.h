#pragma once
#include "ui/factory/frameStyle.h"
#include "ui/kit/view.h"
#include "ui/uiManager.h"

struct CloseLook {
    std::string_view background = ButtonUtil::PanelClose;  // "": the window has no close button
    std::optional<Point> at{};                             // without one: in the upper right corner
};

// What a window is. The names that it gives must outlive it, as literals do.
struct PanelFlags {
    uint32_t panelId = 0;
    bool isMask = false;     // modal: the grey mask lies beneath it
    bool isPopType = false;  // leaves the other windows open
    Extent size{};           // without one: that of its frame's style, or of its picture
    FrameStyle frame = FrameStyle::standard;
    std::string_view picture{};        // stands in place of a frame
    std::optional<GridLines> lines{};  // between them it is stretched to the size; without them as a whole
    std::string_view title{};          // a picture, in the middle of the upper edge
    CloseLook close{};
};

// Every window. It is made empty at the start, builds its content when it is first opened, and lives on when closed.
class BasePanel : public View {
public:
    explicit BasePanel(PanelFlags);

    const uint32_t panelId;
    bool isMask, isPopType;
    bool isOpened = false;
    bool hadInitChild = false;  // set it where data arrives first and the panel has built its content itself

    // The registry calls these: the first two once, before the first opening.
    virtual void initUI();  // frame, title and close button
    virtual void initChildUI() {}
    virtual void open(bool centre = true);
    virtual void close();
    virtual void ask() {}              // its opening request, sent when it has opened
    virtual void askAnew() { ask(); }  // in its place at refresh(): also for what show() asked at first
    virtual void countAnew() {}        // while it is open, whenever what the player has changes; it asks nothing
    virtual void clear() {}            // lets go of what it holds only while open

    void refresh();               // asks again, while it is open: something has changed
    virtual void closeHandler();  // as its close button does

    // For a button that claims, pays or overwrites, or a cell that has such a one and enable(): only the window's
    // answer tells what it would do. So it is off from each opening until the handler of that answer enables it.
    template <class Control>
    Ref<Control> untilTold(Ref<Control> control) {
        _untold.emplace_back([control] { control->enable(false); });
        return control;
    }

    Life shown;  // from one opening to its closing or to the next opening, whatever a subclass overrides

    void closeCallback(Call callback) { _closeCallback = std::move(callback); }  // when the player next closes it
    void resetClosePosition(Point);
    bool closesWith(const DisplayObject& control) const { return _closeButton.get() == &control; }

protected:
    virtual void updateBg();  // only for a ground that the flags cannot say
    void closePanel();
    void centre();                            // by the size of its frame
    void centreAcross(DisplayObject&) const;  // in the middle between the left and right of the frame
    double frameWidth() const;
    double frameHeight() const;

    Ref<Container> _bgBox;  // the frame; without one the picture counts
    Ref<Image> _bg = make<Image>();
    Ref<Button> _closeButton;

private:
    const PanelFlags _flags;
    Call _closeCallback;
    std::vector<Call> _untold;  // each takes one of these off
};

// One line in a panel's own file puts it into the registry:
//     const PanelEntry<TaxPanel> entry{"taxPanel"};
// An activity's window names it second. Twins are one class with an entry each, whose further arguments make it:
//     const PanelEntry<LoginGiftPanel> spring{"springGiftPanel", SPRING_GIFT, SPRING_ROW};
template <class Panel>
struct PanelEntry {
    template <class... Row>
    explicit PanelEntry(std::string_view field, int activeId = 0, Row... row) {
        UIManager::add({typeid(Panel), field, activeId, [row...]() -> Ref<BasePanel> { return make<Panel>(row...); }});
    }
};

template <class Panel>
Panel* panel() {  // null while its activity has not been open; twins go by their ids
    return static_cast<Panel*>(UIManager::find(typeid(Panel)));
}
template <class Panel>
Panel& permanentPanel() {  // one that belongs to no activity; any other fails by name
    return static_cast<Panel&>(UIManager::permanent(typeid(Panel)));
}
template <class Panel>
Panel* openPanel(bool centre = true) {
    auto* const found = panel<Panel>();
    if (found) UIManager::openPanel(*found, centre);
    return found;
}

// Opens a window and hands it what it shows; nothing happens while its activity is closed.
//     openWith(&SellAllPanel::update, item, sell);
template <class Panel, class... Data>
void openWith(void (Panel::*show)(Data...), std::type_identity_t<Data>... data) {
    if (auto* const window = openPanel<Panel>()) (window->*show)(std::forward<Data>(data)...);
}
