/*
 * Keeps one text or view for each display object and shows at most one of them, on the top layer.
 * Pointer events on a bound object lead to show(), which places the view and remembers its owner,
 * and leaving the object leads to close(). TooltipManager's static functions pass everything to
 * the one Tooltips object of the shell.
 */
#include "manager/tooltipManager.h"

#include <map>

#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "ui/kit/shell.h"
#include "ui/tooltip/toolTipPanel.h"
#include "ui/tooltip/tooltipUtil.h"

namespace {

// Refers to its target weakly, so a tooltip doesn't keep an object alive. `life` bounds the
// pointer handlers on the target.
struct Binding {
    Weak<DisplayObject> target;
    std::string html;
    double width = 0;
    Ref<DisplayObject> view;  // instead of a text
    Life life;
};

class Tooltips final : public Counted {
public:
    Binding& bind(DisplayObject& target) {
        // Sweeps out entries whose targets are gone once the map has more than doubled since the
        // last count. With 100 alive then, the sweep comes when a bind finds 201 entries, so its
        // cost is spread over many binds.
        if (_bindings.size() > 2 * _alive) {  // now and then: a list binds hundreds at once
            std::erase_if(_bindings, [](const auto& entry) { return !entry.second.target; });
            _alive = _bindings.size();
        }
        // The handlers below keep a reference to this entry. That works because a std::map doesn't
        // move its elements when others come or go; a vector or a flat map would break it.
        auto& binding = _bindings[&target];
        // Ends the handlers of an earlier binding, or each new text would add another set. This
        // also covers a new object that got the address of a deleted one.
        binding.life.end();
        binding.target = &target;
        for (const auto pointer : {mouse::MOVE, mouse::OVER})  // a finger that presses does not move
            target.on(pointer, binding.life, [this, &binding] { show(binding); });
        target.on(mouse::OUT, binding.life, [this] { close(); });
        return binding;
    }
    void unbind(const DisplayObject& target) {
        if (const auto found = _bindings.find(&target); found != _bindings.end()) {
            // Compared and closed before the erase, while the entry's target can still be read.
            if (_over == found->second.target) close();
            _bindings.erase(found);
        }
    }

    void follow(const Binding& binding) {  // it may have been bound anew while it is read
        if (_over == binding.target) show(binding);
    }

    void show(const Weak<DisplayObject>& owner, std::string_view html, double width) {
        _panel->update(html, width);
        show(owner, _panel);
    }
    void close() {
        // `_shown` is empty before the view leaves its parent, so a close() called during the
        // removal finds nothing left to remove.
        if (const auto shown = std::exchange(_shown, {})) shown->removeFromParent();
        _over = {};
        _watch.end();
    }

private:
    void show(const Binding& binding) {
        if (binding.view)
            show(binding.target, binding.view);
        else
            show(binding.target, binding.html, binding.width);
    }
    void show(const Weak<DisplayObject>& owner, const Ref<DisplayObject>& view) {
        // While the pointer moves over one object the view stays the same, so it is just placed
        // anew and doesn't flicker out.
        if (_shown != view) close();
        _shown = view;
        TooltipUtil::formatTooltipXY(*view);
        Global.game->topLayer->addChild(view);
        // The watch starts when the owner changes. Further moves over the same owner leave the
        // running one in place.
        if (std::exchange(_over, owner) != owner)
            everyFrame(_watch, [this] {  // what leaves the screen beneath a resting pointer takes its text along
                if (!_over || !_over->stage()) close();
            });
    }

    std::map<const DisplayObject*, Binding> _bindings;
    size_t _alive = 0;  // at the last count
    // Shared by all plain texts; update() fills it before each showing.
    const Ref<ToolTipPanel> _panel = make<ToolTipPanel>();
    Ref<DisplayObject> _shown;
    Weak<DisplayObject> _over;
    Life _watch;
};

}  // namespace

void TooltipManager::addTooltip(DisplayObject& target, std::string_view html, double width) {
    if (html.empty()) return removeTooltip(target);
    auto& binding = shell<Tooltips>().bind(target);
    binding.html = html;
    binding.width = width;
    // show() prefers a view to the text, so one left by addComplexTooltip() has to go, and before
    // follow(), which may show the binding at once.
    binding.view = {};
    shell<Tooltips>().follow(binding);
}
void TooltipManager::addComplexTooltip(DisplayObject& target, const Ref<DisplayObject>& view) {
    // A null view changes nothing, so an earlier tooltip stays. A new view appears with the next
    // pointer event.
    if (view) shell<Tooltips>().bind(target).view = view;
}
void TooltipManager::removeTooltip(const DisplayObject& target) { shell<Tooltips>().unbind(target); }

void TooltipManager::showTipHtml(DisplayObject& owner, std::string_view html, double width) {
    if (!html.empty()) shell<Tooltips>().show(&owner, html, width);
}
void TooltipManager::closeTip() { shell<Tooltips>().close(); }
