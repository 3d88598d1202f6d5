#pragma once
#include <deque>

#include "ui/component/textFieldIcon.h"

struct NewsRollLook {
    int lines = 5;  // records on a page
    double width = 230, lineHeight = 55;
    double moveSeconds = 5, holdSeconds = 4;
};

// A window in which pages of news rise one after the other: two pages take turns, one comes in while the other leaves.
class NewsRoll final : public View {
public:
    explicit NewsRoll(const NewsRollLook&);
    void add(const std::vector<std::string>& html);       // behind those that still wait
    void update(const std::vector<std::string>& latest);  // told whole each time: adds what the last list did not have
    void clear();

private:
    enum class Place { waiting, entering, shown, leaving, gone };
    struct Page {
        Ref<TextIconGroup> lines;
        Place place = Place::waiting;
        bool busy() const { return place != Place::waiting && place != Place::gone; }
    };
    void next();
    void enter(Page&);
    void leave(Page&);
    void left(Page&);
    void reset();

    const NewsRollLook _look;
    std::deque<std::string> _waiting;
    std::vector<std::string> _latest;
    Page _pages[2];
    int _turn = 0;
    bool _playing = false;  // records wait, or the last of them are coming in
    bool _moving = false;   // a page is in the window or on its way: the next one waits before it sets out
    Life _life;
};
