/*
 * Rolls records upwards through a masked window on two pages in turn. next() takes the records for
 * a page, enter() moves it in, and its arrival both starts its own hold and calls next() for the
 * other page. Both then wait equally long, so one leaves as the other enters. Delays and moves
 * hang on `_life`, which clear() ends before it resets the pages.
 */
#include "ui/component/newsRoll.h"

#include "com/zolt/frame.h"
#include "com/zolt/utils/tween.h"

NewsRoll::NewsRoll(const NewsRollLook& look) : _look(look) {
    mask = Box{0, 0, look.width, look.lines * look.lineHeight};
    for (auto& page : _pages) page.lines = put(make<TextIconGroup>(look.lines, look.width, look.lineHeight), {});
    reset();
}

void NewsRoll::add(const std::vector<std::string>& html) {
    _waiting.insert(_waiting.end(), html.begin(), html.end());
    // While playing, the page that is coming in calls next() on its arrival and picks these up.
    if (!_playing) next();
}

void NewsRoll::update(const std::vector<std::string>& latest) {
    std::vector<std::string> added;
    // Compared with the previous list only, so a record that dropped out and comes back is added
    // again.
    for (const auto& record : latest)
        if (std::ranges::find(_latest, record) == _latest.end()) added.push_back(record);
    _latest = latest;
    add(added);
}

void NewsRoll::clear() {
    _life.end();
    _waiting.clear();
    _latest.clear();
    reset();
}

void NewsRoll::reset() {
    _playing = _moving = false;
    for (auto& page : _pages) {
        page.lines->clear();
        page.lines->y = mask->height;
        page.place = Place::waiting;
    }
}

void NewsRoll::next() {
    _playing = !_waiting.empty();
    if (!_playing) return;
    auto& page = _pages[_turn];
    _turn = 1 - _turn;
    // With 5 lines and 7 records waiting, this page takes 5 and the next one 2.
    const auto end = _waiting.begin() + std::min<ptrdiff_t>(_look.lines, std::ssize(_waiting));
    const std::vector<std::string> records(_waiting.begin(), end);
    _waiting.erase(_waiting.begin(), end);
    // Marked before the delay, so that left() sees the page as busy and neither resets it nor
    // counts it as gone.
    page.place = Place::entering;
    // The first page sets out at once, later ones after the hold. The lines are filled only then,
    // because the page may still be leaving with its old text.
    after(_life, std::exchange(_moving, true) ? _look.holdSeconds * 1000 : 0, [this, &page, records] {
        page.lines->updata(records);
        enter(page);
    });
}

void NewsRoll::enter(Page& page) {
    page.lines->y = mask->height;
    tween(_life, *page.lines, _look.moveSeconds, {.y = 0, .ease = ease::linear, .end = [this, &page] {
                                                      page.place = Place::shown;
                                                      after(_life, _look.holdSeconds * 1000,
                                                            [this, &page] { leave(page); });
                                                      next();
                                                  }});
}

void NewsRoll::leave(Page& page) {
    page.place = Place::leaving;
    tween(_life, *page.lines, _look.moveSeconds,
          {.y = -mask->height, .ease = ease::linear, .end = [this, &page] { left(page); }});
}

void NewsRoll::left(Page& page) {
    if (page.place != Place::leaving) return;  // it is to come in again already
    page.place = Place::gone;
    // Only when the second page is out as well does the roll come to rest, so that the next page
    // enters without a delay.
    if (_pages[0].busy() || _pages[1].busy()) return;
    _moving = false;
    if (_waiting.empty()) reset();
    next();
}
