#include <span>

#include "../game.h"
#include "lord.h"

namespace {

struct Line {
    int32_t channel = 0;
    std::string from, text, rank;
    void fields(Fields& f) { f(channel, from, text, rank); }
};
struct Talk {  // what players have said
    static constexpr const char* name = "talk";
    std::vector<Line> lines;
    void fields(Fields& f) { f(lines); }
};
struct Heard {
    static constexpr const char* name = "chat";
    int32_t lines = 0;
    void fields(Fields& f) { f(lines); }
};

// The other people of the world.
const std::vector<Line> OTHERS{
    {1, "", "Chào mừng đến với Tam Quốc! Trùm thế giới chờ ở Thành Chính cả ngày.", ""},
    {2, "Triệu Vân", "Có ai cùng đi đấu trường không? /:01", "VIP3"},
    {2, "Điêu Thuyền", "Đội hình ba cung thủ và một mưu sĩ đi qua ải mười hai rất dễ, nhớ đặt tháp ở khúc cua nhé /:07",
     "VIP7"},
    {5, "Quan Vũ", "Ta đang ở đấu trường, ai dám thách đấu? /:03", "VIP1"},
    {4, "Lưu Bị", "Quân đoàn mình còn thiếu người, vào không?", ""},
};

// All that he has not heard yet.
const Serves pull(32697, [](Visit& visit) {
    auto lines = OTHERS;
    const auto& said = World.record<Talk>().lines;
    lines.insert(lines.end(), said.begin(), said.end());
    int32_t& heard = visit.player.record<Heard>().lines;
    const std::span fresh(lines.begin() + std::min(heard, int32_t(lines.size())), lines.end());
    auto& body = visit.reply.message(32696);
    body.writeInt(1000);
    body.writeInt(int32_t(fresh.size()));
    for (const Line& line : fresh) {
        body.writeInt(line.channel);
        for (const auto& text : {line.from, line.text, line.rank}) body.writeString(text);
    }
    heard = int32_t(lines.size());
});

const Serves say(32699, [](Visit& visit) {
    const int32_t channel = visit.body.readInt(), vip = visit.player.record<Lord>().vipLevel;
    visit.body.readString();  // whom it is for: everybody hears it here
    World.record<Talk>().lines.push_back(
        {channel, visit.player.name, visit.body.readString(), vip ? "VIP" + std::to_string(vip) : ""});
    visit.reply.message(32698).writeInt(1000);
});

}  // namespace
