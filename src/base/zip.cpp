/*
 * Reads ZIP archives from memory through libzip and unpacks single zlib or gzip streams. Opening
 * hands the bytes to an Open, which holds them together with the libzip handle, and lists the
 * names once, so that an index into the names is also libzip's entry index. Both ways of unpacking
 * give nothing instead of partial content.
 */
#include "base/zip.h"

#include <zip.h>
#include <zlib.h>

struct ZipArchive::Open {
    // libzip reads from this buffer without copying it, so it must live as long as the handle. The
    // destructor's body discards the handle before the members go.
    std::vector<uint8_t> bytes;
    zip_t* zip = nullptr;
    ~Open() {
        if (zip) zip_discard(zip);
    }
};

// Defined here because the unique_ptr needs the complete Open to delete it.
ZipArchive::~ZipArchive() = default;

std::shared_ptr<ZipArchive> ZipArchive::open(std::vector<uint8_t> bytes) {
    auto open = std::make_unique<Open>();
    open->bytes = std::move(bytes);
    zip_error_t error;
    zip_error_init(&error);
    zip_source_t* source = zip_source_buffer_create(open->bytes.data(), open->bytes.size(), 0, &error);
    if (source) open->zip = zip_open_from_source(source, ZIP_RDONLY, &error);
    zip_error_fini(&error);
    if (!open->zip) {
        // A successful open takes over the source; after a failed one it is still ours to free.
        if (source) zip_source_free(source);
        return nullptr;
    }
    std::shared_ptr<ZipArchive> archive(new ZipArchive);
    const zip_int64_t entries = zip_get_num_entries(open->zip, 0);
    for (zip_int64_t i = 0; i < entries; ++i) {
        const char* name = zip_get_name(open->zip, static_cast<zip_uint64_t>(i), 0);
        // A nameless entry is kept as an empty name, or later indexes would shift.
        archive->_names.emplace_back(name ? name : "");
    }
    archive->_open = std::move(open);
    return archive;
}

std::optional<std::string> ZipArchive::read(size_t entry) const {
    zip_stat_t facts;
    if (zip_stat_index(_open->zip, entry, 0, &facts) || facts.size > LARGEST_ENTRY) return {};
    zip_file_t* file = zip_fopen_index(_open->zip, entry, 0);
    if (!file) return {};
    std::string content(facts.size, '\0');
    const zip_int64_t got = zip_fread(file, content.data(), content.size());
    char more = 0;  // reading past the end is what checks the digest
    const bool whole = got == static_cast<zip_int64_t>(content.size()) && zip_fread(file, &more, 1) == 0;
    // The close stands first in the condition, so the file is closed even when the content is
    // incomplete.
    return zip_fclose(file) == 0 && whole ? std::optional(std::move(content)) : std::nullopt;
}

std::optional<std::string> ZipArchive::read(std::string_view name) const {
    for (size_t i = 0; i < size(); ++i)
        if (_names[i] == name) return read(i);
    return {};
}

std::optional<std::vector<uint8_t>> inflated(const std::vector<uint8_t>& packed) {
    constexpr int ZLIB_OR_GZIP = 32;
    z_stream stream{};
    if (inflateInit2(&stream, MAX_WBITS + ZLIB_OR_GZIP) != Z_OK) return {};
    stream.next_in = const_cast<Bytef*>(packed.data());
    stream.avail_in = static_cast<uInt>(packed.size());
    std::vector<uint8_t> all, part(1 << 16);
    int state = Z_OK;
    // Truncated input ends the loop with a state other than Z_OK, and passing the limit leaves it
    // at Z_OK. Neither is Z_STREAM_END, so both give nothing.
    while (state == Z_OK && all.size() <= ZipArchive::LARGEST_ENTRY) {
        stream.next_out = part.data();
        stream.avail_out = static_cast<uInt>(part.size());
        state = inflate(&stream, Z_NO_FLUSH);
        all.insert(all.end(), part.begin(), part.end() - static_cast<std::ptrdiff_t>(stream.avail_out));
    }
    inflateEnd(&stream);
    return state == Z_STREAM_END && !all.empty() ? std::optional(std::move(all)) : std::nullopt;
}
