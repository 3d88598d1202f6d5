#pragma once
#include "ui/component/pageButton.h"

// The pager of a list that the server hands over page by page. An arrow only asks; the page that it shows is the one
// that has come, so a refusal or a lost reply leaves it true.
//     _pager = put(make<ServerPager>([](int page) { send(CG_RankMessage{.page = page}); }), {200, 400});
//     _pager->update(reply.page, reply.pages);
class ServerPager final : public View {
public:
    explicit ServerPager(std::function<void(int page)> ask, const PageLook& look = {}) : _ask(std::move(ask)) {
        _arrows = put(make<PageButton>(
                          [this](int wanted) {
                              _arrows->set(_page, _pages);
                              _ask(wanted);
                          },
                          look),
                      {});
    }

    void update(int page, int pages) {
        _pages = std::max(1, pages);
        const bool isGone = page > _pages && _page > _pages;  // with the last entry on it
        _page = std::clamp(page, 1, _pages);
        _arrows->set(_page, _pages);
        if (isGone) askAgain();
    }
    void clear() { update(1, 1); }
    void askAgain() const { _ask(_page); }
    int curPage() const { return _page; }

private:
    const std::function<void(int)> _ask;
    Ref<PageButton> _arrows;
    int _page = 1, _pages = 1;
};
