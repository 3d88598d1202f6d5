#include "sheet.h"

#include <fstream>

#include "clips.h"
#include "pictures.h"
#include "pieces.h"
#include "places.h"
#include "runtime/package.h"

void sheet(const Wishes& wishes, const Looks& looks, const std::string& file,
           const std::vector<std::string>& patterns) {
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
            drawClip({name, looks}).write(writer, name);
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
            if (const auto place = drawTree(path)) {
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
        if (x + picture.width + GAP > WIDTH && x > GAP) {
            x = GAP;
            y += row + GAP;
            row = 0;
        }
        places.push_back({double(x), double(y)});
        x += picture.width + GAP;
        row = std::max(row, picture.height);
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
