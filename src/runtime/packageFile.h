#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "runtime/clip.h"

// An asset package as it stands in its file: the mark, the directory below, then the picture files in the directory's
// order. One description serves the client, which reads it, and the tools, which write it.
namespace package_file {

constexpr char MARK[8] = {'A', 'S', 'S', 'E', 'T', 'S', '0', '1'};

class Fields {
public:
    virtual ~Fields() = default;
    virtual void value(uint32_t&) = 0;
    virtual void value(float&) = 0;
    virtual void value(std::string&) = 0;
    virtual uint32_t count(size_t size) = 0;
    template <class Record>
    void value(Record& record) {
        record.fields(*this);
    }
    template <class Entry>
    void value(std::vector<Entry>& list) {
        const uint32_t size = count(list.size());
        for (uint32_t i = 0; i < size; ++i) {  // grows with what is really there
            if (i == list.size()) list.emplace_back();
            value(list[i]);
        }
    }
    template <class... Field>
    void operator()(Field&... field) {
        (value(field), ...);
    }
};

enum Kind : uint32_t { PICTURE = 1, CLIP = 2, TEXT_FIELD = 3 };

struct Symbol {
    std::string name{};  // "" for a piece that only clips of this package use
    uint32_t kind = PICTURE;
    uint32_t width = 0, height = 0, bytes = 0;  // of a picture: its size, and that of its PNG or JPEG file
    ClipSymbol clip{};
    std::vector<uint32_t> parts{};  // the clip's, by place in the directory; all stand before the clip itself
    ClipText text{};

    void fields(Fields& f) {
        f(name, kind);
        if (kind == PICTURE) f(width, height, bytes);
        if (kind == CLIP) f(clip.slots, clip.frames, clip.numbers, parts);
        if (kind == TEXT_FIELD) f(text);
    }
};
struct Text {
    std::string key{}, text{};
    void fields(Fields& f) { f(key, text); }
};
struct Directory {
    std::vector<Symbol> symbols{};
    std::vector<Text> texts{};
    uint32_t root = 0;  // the place of a clip, counted from 1
    void fields(Fields& f) { f(symbols, texts, root); }
};

}  // namespace package_file
