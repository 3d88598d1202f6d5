/*
 * Draws the wanted pictures and clips and lays them out on one PNG for looking over. sheet hands
 * its patterns to draw, which collects loose pictures, the shipped ones, and then what each
 * package holds. Clips and package trees are written to a package in memory, read back through the
 * runtime and snapshotted, so they appear as the runtime shows them. inRows then finds a place for
 * each picture and lay blends it onto the sheet.
 */
#include "sheet.h"

#include <fstream>

#include "clips.h"
#include "pictures.h"
#include "pieces.h"
#include "places.h"
#include "runtime/package.h"

namespace {

// The step is rounded down, so 19 frames give step 1 and 19 pictures, while 20 frames give step 2
// and 10 pictures.
void addFrames(std::vector<Pixels>& pictures, const std::string& name, const Looks& looks) {  // some ten of a clip
    PackageWriter writer;
    drawClip({name, looks}).write(writer, name);
    std::string error;
    const auto clip = Package::read(writer.file(), error)->clip(name);
    const int step = std::max(1, clip->totalFrames() / 10);
    for (int frame = 1; frame <= clip->totalFrames(); frame += step) {
        clip->gotoAndStop(frame);
        const Box area = clip->content();
        // Frames with nothing on them are left out. Wide ones shrink to 200 across (400 wide gives
        // scale 0.5) and narrow ones are not enlarged.
        if (!area.empty()) pictures.push_back(snapshot(*clip, area, std::min(1.0, 200 / area.width))->pixels());
    }
}
void addTree(std::vector<Pixels>& pictures, const std::string& path) {
    const auto place = drawTree(path);
    if (!place) return;
    PackageWriter writer;
    writer.root(place->write(writer, ""));
    std::string error;
    const auto root = Package::read(writer.file(), error)->root();
    pictures.push_back(snapshot(*root, root->content())->pixels());
}

std::vector<Pixels> draw(const Wishes& wishes, const Looks& looks, const std::vector<std::string>& patterns) {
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
            if (symbol.starts_with("picture "))
                pictures.push_back(drawPiece(name, looks.of(name)));
            else
                addFrames(pictures, name, looks);
        }
        // The package's path is matched by itself, apart from the names of its symbols.
        if (wanted(path)) addTree(pictures, path);
    }
    return pictures;
}

void lay(const Pixels& picture, Pixels& sheet, int x, int y) {
    for (int py = 0; py < picture.height; ++py)
        for (int px = 0; px < std::min(picture.width, sheet.width - x); ++px) {
            // The sum needs colours already multiplied by their alpha, as cairo gives them. With
            // alpha 128, a part of 64 over 200 gives 64 + 200 * 127 / 255 = 163.
            const uint32_t over = picture.at(px, py), rest = 255 - (over >> 24);
            uint32_t& under = sheet.at(x + px, y + py);
            uint32_t mixed = 0;
            for (int part = 0; part < 32; part += 8)
                mixed |= std::min(255u, (over >> part & 255) + (under >> part & 255) * rest / 255) << part;
            under = mixed;
        }
}

Pixels inRows(const std::vector<Pixels>& pictures) {
    constexpr int WIDTH = 1600, GAP = 8;
    int x = GAP, y = GAP, row = 0;
    std::vector<std::pair<int, int>> places;
    for (const auto& picture : pictures) {
        // The second test keeps a picture that is too wide for any row from leaving an empty row
        // above itself.
        if (x + picture.width + GAP > WIDTH && x > GAP) {
            x = GAP;
            y += row + GAP;
            row = 0;
        }
        places.emplace_back(x, y);
        x += picture.width + GAP;
        row = std::max(row, picture.height);
    }
    Pixels sheet(std::max(WIDTH, pictures.empty() ? 0 : pictures[0].width + 2 * GAP), y + row + GAP, 0xFF7D7468);
    // Laying waits for a second pass because the sheet's height is known only once the last row is
    // full.
    for (size_t i = 0; i < pictures.size(); ++i) lay(pictures[i], sheet, places[i].first, places[i].second);
    return sheet;
}

}  // namespace

void sheet(const Wishes& wishes, const Looks& looks, const std::string& file,
           const std::vector<std::string>& patterns) {
    const auto png = encodePng(inRows(draw(wishes, looks, patterns)));
    std::ofstream(file, std::ios::binary).write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
}
