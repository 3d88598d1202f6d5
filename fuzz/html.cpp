#include "runtime/html.h"

#include <cstdlib>

#include "base/utf8.h"
#include "runtime/textLayout.h"

// Markup comes from servers, tables and other players. Whatever it holds, the looks cover the text, and it can be laid
// out and drawn.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    const std::string html = utf8::repaired({reinterpret_cast<const char*>(data), size});
    StyledText text = readHtml(html, {.size = 12});
    size_t end = 0;
    for (const auto& run : text.runs) {
        if (run.end < end) std::abort();
        end = run.end;
    }
    if (end != text.text.size() || readHtml(escapeHtml(html), {}).text != html) std::abort();
    withoutLastLetter(html);

    const TextLayout layout(std::move(text), 80, true);
    for (int i = 0; i <= 3; ++i) layout.character(layout.characterAt(layout.caret(i).centre()));
    layout.gaps();
    layout.draw(layout.ink().common({0, 0, 100, 100}), 1);
    return 0;
}
