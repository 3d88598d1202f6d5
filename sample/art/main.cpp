// Draws all pictures and packages of the sample world.
#include <iostream>

#include "drawAll.h"
#include "package/stamp.h"
#include "pictures.h"
#include "record.h"
#include "sheet.h"

namespace {

constexpr const char* USAGE =
    "sample_art SAMPLE OUT                    draws what the client asks for\n"
    "sample_art SAMPLE --keep RECORD FEATURE  adds what is new in a driver's record to the feature's file\n"
    "sample_art SAMPLE --check RECORD         names the pictures in it that lack words, and the missing texts\n"
    "sample_art SAMPLE --look NAME...         tells how names are drawn\n"
    "sample_art SAMPLE --sheet FILE NAME...   one picture of what they look like; \"button_*\" stands for many\n";

// The word after SAMPLE is an order if it starts with "--", otherwise the folder to draw into.
// Gives the exit code: 0 when done, 1 when --check finds faults, 2 with the usage for an unknown
// order or a wrong number of names.
int run(const std::filesystem::path& sample, const std::string& order, const std::vector<std::string>& given) {
    const auto art = sample / "art", tables = sample / "tables";
    if (!order.starts_with("--")) {
        // The running program is one of the inputs, next to the rows and tables, since a new build
        // may draw differently.
        const Stamp stamp(std::filesystem::path(order) / "art.stamp", {"/proc/self/exe", art, tables});
        if (stamp.isCurrent()) return 0;
        const auto rows = allRows(art);
        const Looks looks(art, rows);
        drawAll({rows, looks, tables}, looks, sample, Folder(order));
        // Comes last, so that a drawing broken off by an exception is not marked as done.
        stamp.keep();
        return 0;
    }
    if (order == "--keep" && given.size() == 2) {
        std::cout << keepRecord(art, given[1], rowsOf(given[0])) << "\n";
        return 0;
    }
    const auto rows = allRows(art);
    const Looks looks(art, rows);
    if (order == "--check" && given.size() == 1) {
        const auto faults = faultsOf(rowsOf(given[0]), looks);
        for (const auto& fault : faults) std::cerr << fault << "\n";
        return faults.empty() ? 0 : 1;
    }
    if (order == "--look") {
        for (const auto& name : given) {
            Look look = looks.of(name);
            if (name.find('/') != name.npos) {  // a file of its own
                // Drawn just to learn its size, as the rows need not tell one and ofFile then
                // leaves 0.
                const Pixels drawn = drawFile(name, looks);
                look = looks.ofFile(name);
                look.width = drawn.width;
                look.height = drawn.height;
            }
            // Printed in the form of a "look" row.
            std::cout << "look " << name << " " << look.text() << "\n";
        }
        return 0;
    }
    if (order == "--sheet" && given.size() > 1) {
        sheet({rows, looks, tables}, looks, given[0], {given.begin() + 1, given.end()});
        return 0;
    }
    std::cerr << USAGE;
    return 2;
}

}  // namespace

// Exceptions out of run, such as that for a bad row, end here with 1, the same code as for faults
// found by --check.
int main(int count, char** arguments) try {
    if (count >= 3) return run(arguments[1], arguments[2], {arguments + 3, arguments + count});
    std::cerr << USAGE;
    return 2;
} catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
}
