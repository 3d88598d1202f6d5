/*
 * Reveals a text one UTF-8 character at a time, handing the growing prefix to a callback until the
 * whole text is out.
 */
#include "ui/kit/typewriter.h"

#include "base/utf8.h"

void Typewriter::type(std::string_view text, std::function<void(std::string_view)> show, Call end) {
    stop();
    _text = text;
    _shown = 0;
    _show = std::move(show);
    _end = std::move(end);
    _timer.start(_life, [this] { letter(); });
    letter();
}

void Typewriter::letter() {
    if (_shown < _text.size()) utf8::next(_text, _shown);
    _show(std::string_view(_text).substr(0, _shown));
    if (_shown >= _text.size()) finish();
}

void Typewriter::finish() {
    if (!typing()) return;
    stop();
    _show(_text);
    // Copied first, so end() may call type() again, which replaces _end.
    if (const Call end = _end) end();
}

void Typewriter::stop() {
    _life.end();
    _timer.reset();
}
