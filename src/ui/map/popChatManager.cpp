#include "ui/map/popChatManager.h"

#include "com/zolt/frame.h"
#include "runtime/graphics.h"
#include "ui/component/gameTextField.h"
#include "util/textStyle.h"

namespace {

constexpr double LASTS = 3000;  // milliseconds
constexpr std::string_view BUBBLE = "popChat";

class Bubble final : public Container {  // it stands on its tail, which points at who speaks
public:
    explicit Bubble(std::string_view text) {
        constexpr double WIDTH = 120, EDGE = 6, TAIL = 8, LEFT = -20;
        name = BUBBLE;
        mouseEnabled = mouseChildren = false;
        const auto field = make<GameTextField>();
        field->defaultTextFormat(TextStyle::getTextFormat(0x3A2A14, 12));
        field->wordWrap(true);
        field->width(WIDTH);
        field->autoSize(AutoSize::Left);
        field->myHtmlText(text);
        const double high = field->height() + EDGE;
        field->moveTo({LEFT + EDGE, EDGE / 2 - high - TAIL});
        graphics().beginFill(0xFFF6DC);
        graphics().roundRect({LEFT, -high - TAIL, WIDTH + 2 * EDGE, high}, EDGE);
        graphics().polygon({{-6, -TAIL}, {0, 0}, {6, -TAIL}});
        addChild(field);
    }
    Box content() const override { return {}; }  // no part of who speaks, or his next bubble would stand over this one
    Life shown;
};

}  // namespace

void PopChatManager::addChat(Container& owner, Point offset, std::string_view text) {
    if (text.empty()) return;  // a table may give a time without a word
    removeChatDic(owner);
    const auto bubble = make<Bubble>(text);
    bubble->moveTo(offset);
    owner.addChild(bubble);
    after(bubble->shown, LASTS, [bubble = bubble.get()] { bubble->removeFromParent(); });
}

void PopChatManager::removeChatDic(const Container& owner) {
    if (auto* bubble = owner.child(BUBBLE)) bubble->removeFromParent();
}
