/*
 * Collects what several processes meet in one file on the shared desk, and merges it at the end. A
 * report is a value: after() returns a copy with a longer trail, so reports can branch as the
 * presses do. write() appends a line made of the kind's letter, the way, the thing, a tab and the
 * trail, and read() takes it apart at that tab.
 */
#include "report.h"

#include <algorithm>
#include <fstream>
#include <map>

#include "ways.h"

namespace {

constexpr char FAULT = 'F', REMARK = 'R';

std::string nameOf(const FeatureWay* way) {
    if (!way) return "tour";
    const std::string place =
        way->panel ? "window " + std::to_string(way->panel) : "scene " + std::to_string(way->scene);
    return way->feature + "/" + way->name + " (" + place + ")";
}

// A tab or line break within a text would split the entry in the wrong place when read() takes it
// apart.
std::string oneLine(std::string text) {
    std::ranges::replace_if(
        text, [](char c) { return c == '\n' || c == '\r' || c == '\t'; }, ' ');
    return text;
}

}  // namespace

Report::Report(const std::filesystem::path& desk, const FeatureWay* way, bool onPhone)
    : _file(desk / "report"), _way(way), _trail(onPhone ? "on a phone's screen" : "") {}

Report Report::after(const std::string& deed) const {
    Report further = *this;
    further._trail += (_trail.empty() ? "" : ", ") + deed;
    return further;
}

std::string Report::where() const { return nameOf(_way) + " " + _trail; }

void Report::fault(const std::string& what) const {
    // Excuses are sought in the text with its trail, so an excuse can also name the deed that led
    // to the fault.
    const std::string line = oneLine(what + " [" + _trail + "]");
    const auto fits = [&](const Excuse& excuse) { return line.find(excuse.fault) != line.npos; };
    if (!_way || std::ranges::none_of(_way->excuses, fits)) write(FAULT, what);
}

void Report::remark(const std::string& what) const { write(REMARK, what); }

void Report::write(char kind, const std::string& what) const {
    // In one piece: others append too.
    std::ofstream(_file, std::ios::app) << kind + nameOf(_way) + ": " + oneLine(what) + "\t" + oneLine(_trail) + "\n";
}

Report::Lines Report::read() const {
    std::map<std::string, std::string> trails;
    std::ifstream file(_file);
    for (std::string thing, trail; std::getline(file, thing, '\t') && std::getline(file, trail);) {
        // One thing met after "a, b" and after "a" becomes a single line ending in "[a]".
        std::string& known = trails.try_emplace(thing, trail).first->second;
        if (trail.size() < known.size()) known = trail;
    }
    Lines lines;
    for (const auto& [thing, trail] : trails) {
        const std::string line = thing.substr(1) + (trail.empty() ? "" : " [" + trail + "]") + "\n";
        if (thing.front() == FAULT)
            lines.faults += line;
        else
            lines.remarks += "remark: " + line;
    }
    return lines;
}
