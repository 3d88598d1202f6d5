#pragma once
#include "ui/kit/view.h"
#include "ui/uiManager.h"

struct PanelFlags {
    uint32_t panelId = 0;
    bool isMask = false;     // modal: the grey mask lies beneath it
    bool isPopType = false;  // leaves the other windows open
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
    virtual void initUI();  // frame and close button
    virtual void initChildUI() {}
    virtual void open(bool centre = true);
    virtual void close();
    virtual void ask() {}    // its opening request, sent when it has opened
    virtual void clear() {}  // lets go of what it holds only while open

    void refresh() {  // asks again, while it is open
        if (isOpened) ask();
    }

    Life shown;  // from one opening to its closing or to the next opening, whatever a subclass overrides

    void closeCallback(Call callback) { _closeCallback = std::move(callback); }  // when the player next closes it
    void resetClosePosition(Point);

protected:
    virtual void updateBg();      // chooses the frame, or gives `_bg` a picture and no frame
    virtual void closeHandler();  // of the close button
    void closePanel();
    void centre();                            // by the size of its frame
    void centreAcross(DisplayObject&) const;  // in the middle between the left and right of the frame
    double frameWidth() const;
    double frameHeight() const;

    Ref<Container> _bgBox;  // the frame; without one the picture counts
    Ref<Image> _bg = make<Image>();
    Ref<Button> _closeButton;

private:
    Call _closeCallback;
};

// One line in a panel's own file puts it into the registry:
//     const PanelEntry<MoneyTreePanel> panel{"moneyTreePanel", MONEY_TREE};
template <class Panel>
struct PanelEntry {
    explicit PanelEntry(std::string_view field, int activeId = 0) {
        UIManager::add({typeid(Panel), field, activeId, []() -> Ref<BasePanel> { return make<Panel>(); }});
    }
};

template <class Panel>
Panel* panel() {  // null while its activity has not been open
    return static_cast<Panel*>(UIManager::find(typeid(Panel)));
}
template <class Panel>
Panel* openPanel(bool centre = true) {
    auto* const found = panel<Panel>();
    if (found) UIManager::openPanel(*found, centre);
    return found;
}
