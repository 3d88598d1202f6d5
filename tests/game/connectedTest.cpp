/*
 * Checks that the net layer is wired up completely. One test walks the registered layouts and
 * demands a handler of each that isn't a request, ignored or a bare answer. The other reads the
 * headers under src as text and looks up the type numbers it finds there, since a description that
 * was never registered is absent from the list the first test walks.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>

#include "net/messageRegister.h"
#include "net/wire/fields.h"
#include "net/wire/messageType.h"

namespace {

bool isRequest(const Layout& layout) {
    return layout.name().starts_with("CG") || MessageType::name(layout.type).starts_with("CG");
}

// Whoever sends the request hears of such a reply through `done`.
bool isBareAnswer(const Layout& layout) {
    GameByteArray written;
    FieldWriter writer(written);
    layout.make()->fields(writer);
    const auto isAnswered = [&](int request) { return MessageType::replyTo(request) == layout.type; };
    // Request and reply are looked for as neighbours: a layout numbered 500 would be tried as the
    // reply to 499 and to 501. One that writes even a single byte is no bare answer.
    return written.length() == 0 && (isAnswered(layout.type - 1) || isAnswered(layout.type + 1));
}

TEST(Replies, eachHasAHandlerOrIsIgnoredOnPurpose) {
    for (const int type : knownLayouts()) {
        const Layout& layout = *findLayout(type);
        if (isRequest(layout) || layout.isIgnored || isBareAnswer(layout)) continue;
        EXPECT_TRUE(hasHandler(type)) << layout.name() << " (" << type << ") has no handler and is not Ignored";
    }
}

// What the program can't see of itself: a description that nothing mentions, and one name for two descriptions, of
// which the linker would keep either.
TEST(Replies, eachDescriptionIsKnownAndStandsOnce) {
    // Group 1 is the name. The number lands in group 2 for "struct GC_A : Base<12> {" and in group
    // 3 for "using GC_A = Base<12>".
    const std::regex described(R"((?:struct|using) (GC\w+) (?:: \w+(?:<(-?\d+)>)? )?(?:\{|= \w+<(-?\d+)\b))"),
        id(R"(int type = (-?\d+);)");
    std::map<std::string, std::string> files;
    for (const auto& entry : std::filesystem::recursive_directory_iterator("src")) {  // tests run in the checkout
        if (entry.path().extension() != ".h") continue;
        std::ifstream in(entry.path());
        for (std::string line; std::getline(in, line);) {
            std::smatch found;
            if (line.find(" GC") == line.npos || !std::regex_search(line, found, described)) continue;
            // Copied, because the match points into line, which is read over below.
            const std::string name = found[1];
            const auto [first, isNew] = files.emplace(name, entry.path());
            EXPECT_TRUE(isNew) << name << " stands in " << first->second << " and in " << entry.path();
            std::string type = found[2].matched ? found[2] : found[3];
            // A struct without a number in its head may have it on the next line, which is used up
            // here. If there is none either, the type stays empty and only the name is checked.
            if (type.empty() && std::getline(in, line) && std::regex_search(line, found, id)) type = found[1];
            EXPECT_TRUE(type.empty() || findLayout(std::stoi(type))) << name << " has no handler and is not Ignored";
        }
    }
    // Without this the test would pass when the pattern matches nothing.
    EXPECT_FALSE(files.empty());
}

}  // namespace
