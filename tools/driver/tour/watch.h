#pragma once
#include <set>
#include <string>

#include "report.h"

// Listens, within a trial, to what the client only writes into its log so that players are not troubled with it. The
// one made last hears it.
class Watch {
public:
    explicit Watch(bool isTroubled);  // then error tips and dropped replies have been ordered
    ~Watch();

    void tell(const Report&);  // what it has heard since the last time
    bool hasAsked = false;     // a request has gone out, besides those that go out all the time
    bool leadsNowhere() const { return !_unbuilt.empty(); }  // to a window that nobody has built

private:
    void hear(std::string_view line);
    const bool _isTroubled;
    std::set<std::string> _faults;
    std::string _unbuilt;
};
