/*
 * Takes the place of the world that link actions work on and turns each call into text, so that
 * tests can compare whole sequences. Loading finishes at once and entering or showing succeeds,
 * which lets an action run through its steps in one go. The follow-ups of requests are dropped, so
 * whatever waits for a server's answer does not run.
 */
#pragma once
#include <sstream>

#include "manager/link/linkWorld.h"

// What actions do, written down in place of being done.
class LinkRecord : public LinkWorld {
public:
    // Registers itself for as long as it lives. Use one at a time: the end of a second record
    // would also unregister the first.
    LinkRecord() { useLinkWorld(this); }
    ~LinkRecord() override { useLinkWorld(nullptr); }

    std::vector<std::string> packages, places, asks, told;
    struct Shown {
        uint32_t panelId;
        Showing data;
    };
    // Keeps the data itself, so a test can later hand it to a window of its own and look at what
    // arrives.
    std::vector<Shown> shown;
    // Holds places, requests, notices and the word show, each followed by a blank. Packages are
    // left out. A bare number may be a window or a request, as nothing marks the difference.
    std::string all;  // in its order
    void clear() {
        packages.clear();
        places.clear();
        asks.clear();
        told.clear();
        shown.clear();
        all.clear();
    }

    void load(PackageSet set, const Packages& own, Call loaded) override {
        // Indexed by the value of PackageSet, so the order here must follow that enumeration.
        static constexpr std::string_view SETS[]{"",           "lords",     "ownLord",  "monsters", "towers",
                                                 "bossBattle", "worldBoss", "pvpFight", "single"};
        std::istringstream names(std::string(SETS[int(set)]) + ' ' + std::string(own.assets) + ' ' +
                                 std::string(own.domains));
        for (std::string name; names >> name;) packages.push_back(name);
        loaded();
    }
    bool enter(int scene) override {
        // Actions that look at the current scene must find the one just entered. clear() does not
        // undo this.
        SceneType.curType = scene;
        note(places, "s" + std::to_string(scene));
        return true;
    }
    void open(uint32_t panelId, bool) override { note(places, std::to_string(panelId)); }
    bool show(int scene, uint32_t panelId, const Showing& data) override {
        all += "show ";
        if (!scene) shown.push_back({panelId, data});
        return true;
    }
    void send(const Request& request, FollowUp) override {
        // Reading moves the position, so it is done on a copy. A 64-bit id appears as two numbers,
        // and a rest of fewer than four bytes is not noted.
        GameByteArray body = request.body;
        std::string text = std::to_string(request.type);
        while (body.bytesAvailable() >= 4) text += ' ' + std::to_string(body.readInt());
        note(asks, text);
    }
    void insistOnLast(const Request& request) override { send(request, {}); }
    void askSide(const std::vector<int32_t>& question, FollowUp) override {
        std::string text = "side";
        for (const int32_t number : question) text += ' ' + std::to_string(number);
        note(asks, text);
    }
    void tell(Gate::Notice notice, std::string_view text) override {
        note(told, (notice == Gate::tip ? "tip " : "error ") + std::string(text));
    }

private:
    void note(std::vector<std::string>& list, const std::string& text) {
        list.push_back(text);
        all += text + ' ';
    }
};
