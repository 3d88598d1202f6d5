/*
 * Loads a picture or film by its address and shows it as a bitmap. changeImg() drops what was
 * there and starts the loader, whose answer reaches show(). A plain picture is set at once; a film
 * is recorded frame by frame, and a timer then goes round the stills. FINISH or ERROR tells how it
 * ended.
 */
#include "component/cimg.h"

#include "component/cevent.h"

constexpr double TICK = 10;  // milliseconds; intervals count in these

Cimg::Cimg(std::string_view url, CLoader::Priority priority, double frameInterval)
    : _loader(make<CLoader>(priority)), _timer(frameInterval * TICK) {
    changeImg(url);
}

void Cimg::changeImg(std::string_view url) {
    if (url == _url) return;
    // Stops the earlier load too, and empties _url, so that after a destroy() the same address
    // loads again.
    destroy();
    if (url.empty() || url == "null") return;
    _url = url;
    currentByte = allByte = 0;
    _loader->load(_url, {.init = [this](const LoadedFile& content) { show(content); },
                         .ioError =
                             [this] {
                                 Event failed(Cevent::ERROR);
                                 dispatch(failed);
                             },
                         .progress =
                             [this](double loaded, double total) {
                                 currentByte = loaded;
                                 allByte = total;
                             }});
}

void Cimg::destroy() {
    _url.clear();
    _loader->destroy();
    _playing.end();
    _frames.clear();
    picture({});
}

void Cimg::place(Point at) {
    _at = at;
    // With a film the corner of the still must be added, which showFrame() does.
    if (_frames.empty()) moveTo(at);
}

void Cimg::show(const LoadedFile& content) {
    const Ref<Clip> film = content.package ? content.package->root() : nullptr;
    if (film)
        record(*film);
    else
        picture(content.picture);
    Event shown(picture() ? Cevent::FINISH : Cevent::ERROR);
    dispatch(shown);
}

void Cimg::record(Clip& film) {
    for (int frame = 1; frame <= film.totalFrames(); ++frame) {
        film.gotoAndStop(frame);
        const Box area = film.content();
        // The corner is kept because frames may differ in where their content begins.
        _frames.push_back({snapshot(film, {area.x, area.y, area.width + 1, area.height + 1}), {area.x, area.y}});
    }
    _frame = 0;
    showFrame();
    // A single still needs no timer.
    if (_frames.size() > 1) _timer.start(_playing, [this] { showFrame(); });
}

void Cimg::showFrame() {
    const auto& [still, corner] = _frames[_frame];
    picture(still);
    // Placed at 100, 50 with a corner of -5, -8, the still goes to 95, 42, so the film's origin
    // stays where it was put.
    moveTo(_at + corner);
    _frame = (_frame + 1) % _frames.size();
}
