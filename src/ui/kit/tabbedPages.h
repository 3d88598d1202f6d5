#pragma once
#include "com/zolt/views/component/viewStack.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/view.h"

// A row of tabs with a page beneath each, as the workshops have them: 660 wide, the pages 34 below the tabs.
class TabbedPages final : public View {
public:
    explicit TabbedPages(std::function<void(int page)> chosen) : _pages(put(make<ViewStack>(), {0, 34})) {
        _tabs.chosen = [this, chosen = std::move(chosen)](int page) {
            _pages->selectedIndex(page);
            chosen(page);
        };
    }

    template <class Page>
    Ref<Page> add(TabLook look, Ref<Page> page) {
        look.at = {_right, 0};
        _right += _tabs.add(tab(look))->width() + 4;
        _pages->add(page);
        return page;
    }
    template <class Page>
    Ref<Page> add(std::string_view word, std::string_view selectedWord, Ref<Page> page) {  // on the usual tab
        return add({{}, "button_menu_default", "button_menu_selected", word, selectedWord}, std::move(page));
    }

    template <class Page>
    Ref<Page> addWithoutTab(Ref<Page> page) {  // behind all others; only choose() leads to it
        _pages->add(page);
        return page;
    }
    void choose(int page) { _tabs.choose(page); }  // as a click does
    void select(int page) {
        _tabs.select(page);
        _pages->selectedIndex(page);
    }
    int selected() const { return _tabs.selected(); }

private:
    const Ref<ViewStack> _pages;
    TabGroup<> _tabs;
    double _right = 0;
};
