// Draws all pictures and packages of the sample world:
//   sample_art SAMPLE OUT                 what the client asks for, into OUT/files and OUT/application
//   sample_art SAMPLE --sheet FILE NAME…  a picture of what some names look like ("button_*" stands for many)
#include <atomic>
#include <fstream>
#include <functional>
#include <iostream>
#include <thread>

#include "base/digest.h"
#include "clips.h"
#include "pictures.h"
#include "pieces.h"
#include "places.h"
#include "runtime/files.h"
#include "runtime/package.h"
#include "wishes.h"

namespace {

constexpr const char* SHIPPED[] = {"assets/loading/loading_bg.png",
                                   "assets/loading/progress_bg.png",
                                   "assets/loading/progress_fg.png",
                                   "assets/login/login_bg.jpg",
                                   "assets/login/logo.png",
                                   "assets/login/bt_login.png",
                                   "assets/login/bt_login_hover.png",
                                   "assets/login/bt_register.png",
                                   "assets/login/bt_register_hover.png",
                                   "assets/loginForm/title.png",
                                   "assets/loginForm/back.png",
                                   "assets/loginForm/login.png",
                                   "assets/registerForm/register.png",
                                   "assets/charForm/create.png",
                                   "assets/charForm/1001.png",
                                   "assets/charForm/1002.png",
                                   "assets/charForm/1003.png",
                                   "assets/charForm/1004.png",
                                   "assets/charForm/1005.png",
                                   "assets/charForm/1006.png",
                                   "assets/charForm/1007.png",
                                   "assets/charForm/1008.png",
                                   "assets/charForm/1009.png",
                                   "assets/charForm/1010.png",
                                   "assets/button/button_comboBox.png",
                                   "assets/button/button_scrollBar_default.png",
                                   "assets/button/button_scrollBar_down.png",
                                   "assets/button/button_scrollBar_over.png",
                                   "assets/button/button_scrollDownBtn_default.png",
                                   "assets/button/button_scrollDownBtn_down.png",
                                   "assets/button/button_scrollDownBtn_over.png",
                                   "assets/button/button_scrollUpBtn_default.png",
                                   "assets/button/button_scrollUpBtn_down.png",
                                   "assets/button/button_scrollUpBtn_over.png"};

// One file to be made. It is made again when its inputs change. What takes long stands in its pieces, which are drawn
// side by side; each gives the short rest of its work.
struct Work {
    using Add = std::function<void(PackageWriter&)>;
    std::string file, inputs;
    std::vector<std::function<Add()>> pieces;
    std::function<std::vector<uint8_t>(const std::vector<Add>&)> finish;
};

Work::Add draw(const std::string& symbol, const Looks& looks) {
    const std::string name = symbol.substr(symbol.find(' ') + 1);
    if (symbol.starts_with("clip "))
        return [name, film = drawClip(name, looks)](PackageWriter& writer) { film.write(writer, name); };
    const Pixels pixels = drawPiece(name, looks.of(name));
    return [name, width = pixels.width, height = pixels.height, file = pictureFile(pixels)](PackageWriter& writer) {
        writer.picture(name, width, height, file);
    };
}

Work package(const std::string& path, const std::set<std::string>& symbols, const Looks& looks) {
    Work work{"files/" + path, "", {}, [](const std::vector<Work::Add>& pieces) {
                  PackageWriter writer;
                  for (const auto& add : pieces) add(writer);
                  return wrapped(writer.file());
              }};
    for (const auto& symbol : symbols) {
        work.inputs += symbol + "\n";
        work.pieces.push_back([symbol, &looks] { return draw(symbol, looks); });
    }
    work.pieces.push_back([path, &looks]() -> Work::Add {
        auto place = drawTree(path, looks);
        if (!place) return [](PackageWriter&) {};
        return [film = std::move(*place)](PackageWriter& writer) { writer.root(film.write(writer, "")); };
    });
    return work;
}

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
    for (const char* name : {"LoadingBarMc", "HeroRunMc"}) drawClip(name, looks).write(writer, name);
    return writer.file();
}

std::vector<Work> plan(const std::filesystem::path& sample, const Looks& looks) {
    const Wishes wishes = Wishes::read(sample);
    std::vector<Work> all;
    for (const auto& [path, symbols] : wishes.packages) all.push_back(package(path, symbols, looks));
    for (const auto& path : wishes.pictures)
        all.push_back(
            {"files/" + path, "", {}, [path, &looks](auto&) { return wrapped(pictureFile(drawFile(path, looks))); }});
    for (const std::string path : SHIPPED)
        all.push_back(
            {"application/" + path, "", {}, [path, &looks](auto&) { return pictureFile(drawFile(path, looks)); }});
    all.push_back(
        {"application/assets/loading/moduleLoading.pkg", "", {}, [&looks](auto&) { return loadingPieces(looks); }});
    return all;
}

// What every picture depends on: how things are drawn, looks and words, and the tables that maps are drawn from.
std::string common(const std::filesystem::path& sample) {
    std::vector<std::filesystem::path> files{sample / "tables/app_mapPath.csv", sample / "tables/app_mapSite.csv"};
    for (const auto& entry : std::filesystem::directory_iterator(sample / "art"))
        if (entry.path().filename() != "asked.txt") files.push_back(entry.path());
    std::ranges::sort(files);
    std::string all(std::begin(package_file::MARK), std::end(package_file::MARK));
    for (const auto& file : files) all += Folder(file.parent_path()).readText(file.filename().string()).value_or("");
    return md5(all);
}

void sideBySide(size_t count, const std::function<void(size_t)>& job) {
    std::atomic<size_t> next = 0;
    std::vector<std::jthread> workers;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
        workers.emplace_back([&] {
            for (size_t at = next++; at < count; at = next++) job(at);
        });
}

int drawAll(const std::filesystem::path& sample, const Folder& out) {
    const Looks looks(sample / "art");
    auto works = plan(sample, looks);
    const size_t known = works.size();
    const std::string base = common(sample);
    const auto stamp = [](const Work& work) { return "drawn/" + work.file; };
    for (auto& work : works) work.inputs = md5(base + work.inputs);
    std::erase_if(works,
                  [&](const Work& work) { return out.has(work.file) && out.readText(stamp(work)) == work.inputs; });

    std::vector<std::vector<Work::Add>> drawn(works.size());
    std::vector<std::pair<size_t, size_t>> pieces;
    for (size_t i = 0; i < works.size(); ++i) {
        drawn[i].resize(works[i].pieces.size());
        for (size_t piece = 0; piece < works[i].pieces.size(); ++piece) pieces.emplace_back(i, piece);
    }
    sideBySide(pieces.size(), [&](size_t at) {
        const auto [work, piece] = pieces[at];
        drawn[work][piece] = works[work].pieces[piece]();
    });
    std::atomic<bool> failed = false;
    sideBySide(works.size(), [&](size_t at) {
        const Work& work = works[at];
        const auto error = out.write(work.file, work.finish(drawn[at]));
        if (!error && !out.write(stamp(work), work.inputs)) return;
        failed = true;
        std::cerr << work.file << ": " << error.message() << "\n";
    });
    std::cout << known << " files of art, " << works.size() << " drawn\n";
    return failed ? 1 : 0;
}

void sheet(const std::filesystem::path& sample, const std::string& file, std::vector<std::string> patterns) {
    const Looks looks(sample / "art");
    const Wishes wishes = Wishes::read(sample);
    std::vector<Pixels> pictures;
    const auto wanted = [&](const std::string& name) {
        return std::ranges::any_of(patterns, [&](const auto& pattern) { return fits(name, pattern); });
    };
    for (const auto& path : wishes.pictures)
        if (wanted(path)) pictures.push_back(drawFile(path, looks));
    for (const std::string path : SHIPPED)
        if (wanted(path)) pictures.push_back(drawFile(path, looks));
    for (const auto& [path, symbols] : wishes.packages) {
        for (const auto& symbol : symbols) {
            const std::string name = symbol.substr(symbol.find(' ') + 1);
            if (!wanted(name)) continue;
            if (symbol.starts_with("picture ")) {
                pictures.push_back(drawPiece(name, looks.of(name)));
                continue;
            }
            PackageWriter writer;
            drawClip(name, looks).write(writer, name);
            std::string error;
            const auto clip = Package::read(writer.file(), error)->clip(name);
            const int step = std::max(1, clip->totalFrames() / 10);
            for (int frame = 1; frame <= clip->totalFrames(); frame += step) {
                clip->gotoAndStop(frame);
                const Box area = clip->content();
                if (!area.empty()) pictures.push_back(snapshot(*clip, area, std::min(1.0, 200 / area.width))->pixels());
            }
        }
        if (wanted(path))
            if (const auto place = drawTree(path, looks)) {
                PackageWriter writer;
                writer.root(place->write(writer, ""));
                std::string error;
                const auto root = Package::read(writer.file(), error)->root();
                pictures.push_back(snapshot(*root, root->content())->pixels());
            }
    }
    constexpr int WIDTH = 1600, GAP = 8;
    int x = GAP, y = GAP, row = 0;
    std::vector<Point> places;
    for (const auto& picture : pictures) {
        if (x + picture.width + GAP > WIDTH && x > GAP) x = GAP, y += row + GAP, row = 0;
        places.push_back({double(x), double(y)});
        x += picture.width + GAP, row = std::max(row, picture.height);
    }
    Pixels all(std::max(WIDTH, places.empty() ? 0 : pictures[0].width + 2 * GAP), y + row + GAP, 0xFF7D7468);
    for (size_t i = 0; i < pictures.size(); ++i)
        for (int py = 0; py < pictures[i].height; ++py)
            for (int px = 0; px < std::min(pictures[i].width, all.width - int(places[i].x)); ++px) {
                const uint32_t over = pictures[i].at(px, py), rest = 255 - (over >> 24);
                uint32_t& under = all.at(int(places[i].x) + px, int(places[i].y) + py);
                uint32_t mixed = 0;
                for (int part = 0; part < 32; part += 8)
                    mixed |= std::min(255u, (over >> part & 255) + (under >> part & 255) * rest / 255) << part;
                under = mixed;
            }
    const auto png = encodePng(all);
    std::ofstream(file, std::ios::binary).write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
}

}  // namespace

int main(int count, char** arguments) try {
    const std::vector<std::string> given(arguments + 1, arguments + count);
    if (given.size() > 3 && given[1] == "--sheet")
        return sheet(given[0], given[2], {given.begin() + 3, given.end()}), 0;
    if (given.size() == 2) return drawAll(given[0], Folder(given[1]));
    std::cerr << "sample_art SAMPLE OUT\nsample_art SAMPLE --sheet FILE NAME...\n";
    return 2;
} catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
}
