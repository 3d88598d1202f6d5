#pragma once
#include "sight.h"

class BasePanel;
class Driver;
struct FeatureWay;

BasePanel* openWindow(uint32_t id);  // by what is shown, since some windows share a number
bool isQuestion(uint32_t panelId);   // a small window that only asks whether to go on

// What can be pressed there, with the words in which a script would press it.
struct Target : Pressable {
    std::string deed;
    std::string key() const { return names.front() + std::to_string(int(at.x)) + "," + std::to_string(int(at.y)); }
};
std::vector<Target> targetsOn(Container&);

// Where a way leads.
class Place {
public:
    Place(Driver& driver, const FeatureWay& way) : _driver(driver), _way(way) {}

    Container* get() const;       // null: the player is elsewhere
    Container* question() const;  // on top of all; null: nothing is asked
    Container* front() const { return question() ? question() : get(); }
    bool isCovered() const;  // by something that is no window
    void closeAll() const;   // every window
    void closeWhatCovers() const;

private:
    void close(const std::vector<uint32_t>& windows) const;
    Driver& _driver;
    const FeatureWay& _way;
};
