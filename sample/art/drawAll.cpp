/*
 * Turns the wishes into files through two levels of reuse. Plan lists each output as a Work made
 * of Drawings, and a Drawing pairs the text that it depends on with the function that makes its
 * bytes. drawAll drops the works whose stamp still matches, draws what the Cache lacks and then
 * puts the files together from the cache alone, so the second parallel pass needs the first to be
 * complete. The digest of the shared code names the cache folder and goes into each stamp, so a
 * change there renews both levels.
 */
#include "drawAll.h"

#include <unistd.h>

#include <atomic>
#include <functional>
#include <iostream>
#include <mutex>
#include <thread>

#include "base/digest.h"
#include "clips.h"
#include "drawsFilm.h"
#include "pictures.h"
#include "pieces.h"
#include "places.h"

namespace {

using Bytes = std::vector<uint8_t>;

struct Drawing {
    std::string inputs;  // all that it depends on, but for the code that all share
    // Runs only on a cache miss, so a changed result goes unnoticed unless the inputs or the
    // shared code change with it.
    std::function<Bytes()> draw;
};

// One file to be made: a package of drawings, each a small package itself, or the one drawing that it is.
struct Work {
    std::string file;
    std::vector<Drawing> drawings;
    bool isPackage = false;
};

// Pieces of the loading window, which shows before any package is in.
std::vector<uint8_t> loadingPieces(const Looks& looks) {
    PackageWriter writer;
    const auto add = [&](const char* name, const char* kind, int width, int height, const char* colour) {
        const Pixels pixels = drawPiece(name, {kind, width, height, colour, ""});
        writer.picture(name, width, height, encodePng(pixels));
    };
    add("BarBg", "frame", 420, 30, "dark");
    add("BarFront", "fill", 400, 12, "gold");
    add("BarFrame", "line", 404, 2, "");
    for (const char* name : {"LoadingBarMc", "HeroRunMc"}) drawClip({name, looks}).write(writer, name);
    return writer.file();
}

// An atomic counter hands out the indexes, so no two workers get the same one. A worker whose job
// throws stops there while the others go on, and the caller gets the exception stored last.
void sideBySide(size_t count, const std::function<void(size_t)>& job) {
    std::atomic<size_t> next = 0;
    std::mutex guard;
    std::exception_ptr failure;
    std::vector<std::jthread> workers;
    // hardware_concurrency may return 0 where the number is unknown; one worker must still run.
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
        workers.emplace_back([&] {
            try {
                for (size_t at = next++; at < count; at = next++) job(at);
            } catch (...) {
                const std::lock_guard lock(guard);
                failure = std::current_exception();
            }
        });
    // Destroying the jthreads joins them, so failure can then be read without the lock.
    workers.clear();
    if (failure) std::rethrow_exception(failure);
}

class Plan {
public:
    Plan(const Wishes& wishes, const Looks& looks, const Folder& sample) : _looks(looks), _sample(sample) {
        for (const auto& [path, symbols] : wishes.packages) {
            Work work{(path == OWN_PACKAGE ? "application/assets/" : "files/") + path, {tree(path)}, true};
            for (const auto& symbol : symbols) {
                // For "clip ArrowMc" the space is at 4, so the name starts at 5; without a space,
                // npos + 1 is 0 and the whole symbol is the name.
                const std::string name = symbol.substr(symbol.find(' ') + 1);
                work.drawings.push_back(symbol.starts_with("clip ") ? clip(name, path) : picture(name));
            }
            works.push_back(std::move(work));
        }
        for (const auto& path : wishes.pictures) works.push_back({"files/" + path, {file(path)}});
        for (const std::string path : SHIPPED) works.push_back({"application/" + path, {file(path)}});
        works.push_back(
            {"application/assets/loading/moduleLoading.pkg", {{"loading", [&looks] { return loadingPieces(looks); }}}});
    }
    std::vector<Work> works;

private:
    // The shared digest covers art itself but not its subfolders, so the source of a feature
    // counts here, and a change to it redraws only what it draws.
    std::string ownCode(std::string_view name) const {
        const auto* const own = DrawsFilm::find(name);
        return own ? md5(_sample.readText("art/features/" + own->source).value()) : "";
    }
    Drawing picture(const std::string& name) const {
        const Look look = _looks.of(name);
        return {"picture " + name + " " + look.text(), [name, look] {
                    PackageWriter writer;
                    writer.picture(name, look.width, look.height, pictureFile(drawPiece(name, look)));
                    return writer.file();
                }};
    }
    // The package is not part of the inputs unless it chooses the model, so packages that hold the
    // same clip share one cached drawing.
    Drawing clip(const std::string& name, const std::string& package) const {
        ClipLook look(name, _looks);
        const std::string there = name + " " + package;  // where it is something else than in other packages
        // find also returns wildcard patterns; only one that equals the name and package together
        // may replace the model.
        if (const auto* const own = DrawsFilm::find(there); own && own->pattern == there) look.model = there;
        return {"clip " + name + " " + look.text() + ownCode(look.model), [name, look] {
                    PackageWriter writer;
                    drawClip(look).write(writer, name);
                    return writer.file();
                }};
    }
    Drawing tree(const std::string& path) const {
        return {"tree " + path + ownCode(path), [path] {
                    PackageWriter writer;
                    if (const auto place = drawTree(path)) writer.root(place->write(writer, ""));
                    return writer.file();
                }};
    }
    Drawing file(const std::string& path) const {
        // The reference binds to the Looks of the caller, not to the member, so the function still
        // works once the Plan is gone.
        return {"file " + path + " " + inputsOfFile(path, _looks),
                [path, &looks = _looks] { return pictureFile(drawFile(path, looks)); }};
    }

    const Looks& _looks;
    const Folder& _sample;
};

std::string sharedCode(const std::filesystem::path& sample) {
    // The set sorts the paths. Directory order is unspecified, and the digest must not depend on
    // it.
    std::set<std::filesystem::path> files{sample / "package/packageWriter.cpp",
                                          sample / "../src/runtime/packageFile.h"};
    for (const auto& entry : std::filesystem::directory_iterator(sample / "art"))
        if (entry.path().extension() == ".cpp" || entry.path().extension() == ".h") files.insert(entry.path());
    const auto built = std::filesystem::last_write_time("/proc/self/exe");
    bool isOutdated = false;
    std::string all;
    for (const auto& file : files) {
        all += Folder(file.parent_path()).readText(file.filename().string()).value_or("");
        isOutdated = isOutdated || std::filesystem::last_write_time(file) > built;
    }
    // A program older than its sources doesn't draw as they say: others must not take its pictures for theirs.
    if (isOutdated) all += Folder("/proc/self").readText("exe").value();
    return md5(all);
}

class Cache {
public:
    Cache(const std::string& code, const Folder& out) : _folder(place(out) / code) { dropOld(); }

    static std::string key(const Drawing& drawing) { return md5(drawing.inputs); }
    bool has(const Drawing& drawing) const { return _folder.has(key(drawing)); }
    Bytes read(const Drawing& drawing) const { return _folder.read(key(drawing)).value(); }
    // Writes under a name with the process id, then renames within the folder, so a reader finds
    // either no entry or a whole one. One process must not draw the same key twice at once, as
    // both would write the same name.
    void draw(const Drawing& drawing) const {  // another checkout may be at the same one
        const std::string own = key(drawing) + "." + std::to_string(getpid());
        if (const auto error = _folder.write(own, drawing.draw())) throw std::system_error(error, _folder.root());
        std::filesystem::rename(_folder.root() / own, _folder.root() / key(drawing));
    }

private:
    // Falls back to a folder in the output when the shared one can't be made or written.
    static std::filesystem::path place(const Folder& out) {
        const char *const cache = std::getenv("XDG_CACHE_HOME"), *const home = std::getenv("HOME");
        const auto shared = (cache ? cache : std::filesystem::path(home ? home : "") / ".cache") / "sample-art";
        std::error_code error;
        std::filesystem::create_directories(shared, error);
        return access(shared.c_str(), W_OK) == 0 ? shared : out.root() / "cache";
    }
    // Each state of the shared code leaves 70 MB. What nobody has used for a week can be drawn again.
    void dropOld() const {
        namespace fs = std::filesystem;
        const fs::path& own = _folder.root();
        const auto now = fs::file_time_type::clock::now();
        std::error_code error;
        fs::create_directories(own, error);
        // Marks this state as in use, so that neither this run nor another checkout's drops it
        // within the week.
        fs::last_write_time(own, now, error);
        std::vector<fs::path> old;
        // Only names as long as a digest count as states of the code. An entry whose time can't be
        // read is kept, and errors here don't stop the run.
        for (const auto& other : fs::directory_iterator(own.parent_path(), error))
            if (other.path().filename().string().size() == own.filename().string().size() &&
                other.last_write_time(error) < now - std::chrono::days(7) && !error)
                old.push_back(other);
        for (const auto& one : old) fs::remove_all(one, error);
    }
    Folder _folder;
};

// Expects each drawing in the cache already: value() throws for one that is missing.
Bytes putTogether(const Work& work, const Cache& cache) {
    PackageWriter writer;
    if (work.isPackage)
        for (const auto& drawing : work.drawings) writer.include(cache.read(drawing));
    const Bytes content = work.isPackage ? writer.file() : cache.read(work.drawings.front());
    return work.file.starts_with("files/") ? wrapped(content) : content;
}

}  // namespace

void drawAll(const Wishes& wishes, const Looks& looks, const std::filesystem::path& sample, const Folder& out) {
    const std::string code = sharedCode(sample);
    const Cache cache(code, out);
    const Folder sources(sample);
    auto works = Plan(wishes, looks, sources).works;
    const auto stamp = [&](const Work& work) {
        std::string inputs = code;
        for (const auto& drawing : work.drawings) inputs += drawing.inputs + "\n";
        return md5(inputs);
    };
    // A work is skipped only if its file exists and the stamp beside it matches; a drawing added,
    // removed or moved changes the stamp too.
    std::erase_if(works, [&](const Work& work) {
        return out.has(work.file) && out.readText("drawn/" + work.file) == stamp(work);
    });

    // The pointers and views refer into works, which must not change from here on. Equal inputs
    // are listed once, which keeps two workers off one key.
    std::vector<const Drawing*> missing;
    std::set<std::string_view> seen;
    for (const auto& work : works)
        for (const auto& drawing : work.drawings)
            if (seen.insert(drawing.inputs).second && !cache.has(drawing)) missing.push_back(&drawing);
    sideBySide(missing.size(), [&](size_t at) {
        // Asks again, since another process may have drawn it in the meantime.
        if (!cache.has(*missing[at])) cache.draw(*missing[at]);
    });
    sideBySide(works.size(), [&](size_t at) {
        const Work& work = works[at];
        auto error = out.write(work.file, putTogether(work, cache));
        // The stamp comes last: if the run breaks off before it, the old stamp doesn't match and
        // the file is made again.
        if (!error) error = out.write("drawn/" + work.file, stamp(work));
        if (error) throw std::system_error(error, work.file);
    });
    if (!works.empty()) std::cout << "art: " << missing.size() << " drawn, " << works.size() << " files made\n";
}
