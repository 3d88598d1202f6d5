#pragma once
#include <filesystem>
#include <string>

struct FeatureWay;

// Where the processes of a tour write down what they meet, and where on the tour that was.
class Report {
public:
    explicit Report(const std::filesystem::path& desk, const FeatureWay* = nullptr, bool onPhone = false);
    Report after(const std::string& deed) const;  // the same, one deed further

    void fault(const std::string& what) const;   // unless the way excuses it
    void remark(const std::string& what) const;  // worth knowing, and fails nothing
    std::string where() const;

    struct Lines {
        std::string faults, remarks;
    };
    Lines read() const;  // each thing once for each way, with the shortest trail to it

private:
    void write(char kind, const std::string& what) const;
    std::filesystem::path _file;
    const FeatureWay* _way;
    std::string _trail;
};
