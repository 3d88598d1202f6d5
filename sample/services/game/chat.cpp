#include "../game.h"
#include "base/clock.h"

namespace {

struct Line {
    int32_t channel;
    std::string from, text, rank;
};
struct Heard {
    static constexpr const char* name = "chat";
    int32_t lines = 0;
    void fields(Fields& f) { f(lines); }
};

// The other people of the world. Some of them try what a text can do to the windows of others.
const std::vector<Line> OTHERS{
    {1, "", "Chào mừng đến với Tam Quốc! Trùm thế giới xuất hiện lúc 20:00.", ""},
    {2, "Triệu Vân", "Có ai cùng đi đấu trường không? /:01", "VIP3"},
    {2, "Điêu Thuyền", "Đội hình ba cung thủ và một mưu sĩ đi qua ải mười hai rất dễ, nhớ đặt tháp ở khúc cua nhé /:07",
     "VIP7"},
    {5, "Quan Vũ", "<font size='60' color='#ff0000'>TO</font><br><img src='../../secret' /><a href='event:x'>bấm</a>",
     "VIP1"},
    {2, "<b>Hắc Khách</b>", "&lt;u>vẫn chỉ là chữ&lt;/u> <img src='5' />", "VIP1"},
    {4, "Lưu Bị", "Bang hội mình còn thiếu người, vào không?", ""},
};
std::vector<Line>& said() {
    static std::vector<Line> all;  // by players, since the services started
    return all;
}

// Half of the lines at first, then one with each question.
const Serves pull(32697, [](Visit& visit) {
    auto& heard = visit.player.record<Heard>();
    const size_t others = OTHERS.size(), all = others + said().size(), known = std::min(size_t(heard.lines), all),
                 next = known ? std::min(known + 1, all) : others / 2;
    auto& body = visit.reply.message(32696);
    body.writeInt(1000);
    body.writeInt(int32_t(next - known));
    for (size_t i = known; i < next; ++i) {
        const Line& line = i < others ? OTHERS[i] : said()[i - others];
        body.writeInt(line.channel);
        for (const auto& text : {line.from, line.text, line.rank}) body.writeString(text);
    }
    heard.lines = int32_t(next);
});

const Serves say(32699, [](Visit& visit) {
    const int32_t channel = visit.body.readInt();
    visit.body.readString();  // whom it is for: everybody hears it here
    said().push_back({channel, visit.player.name, visit.body.readString(), "VIP3"});
    visit.reply.message(32698).writeInt(1000);
});

}  // namespace
