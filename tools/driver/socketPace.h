#pragma once
#include <map>
#include <string>

// No request tells when a socket's server has said all that it has to say. So under a driver the sample's socket
// servers stand still, and act only when they are given a turn over HTTP: they read what was sent, push what is due by
// the driver's clock, and say how many bytes are coming.
class SocketPace {
public:
    // Returns once those have been delivered. True: something came, and the client may have sent more.
    bool turn(const std::string& services);

private:
    std::map<int, size_t> _told;  // bytes sent, by the port of each connection
};
