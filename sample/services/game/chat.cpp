#include <utility>

#include "net/message/chat.h"

#include "../game.h"
#include "lord.h"

namespace {

struct Talk {  // what players have said
    static constexpr const char* name = "talk";
    std::vector<ChatMessage> lines;
    void fields(Fields& f) { f(lines); }
};
struct Heard {
    static constexpr const char* name = "chat";
    int32_t lines = 0;
    void fields(Fields& f) { f(lines); }
};

// The other people of the world.
const std::vector<ChatMessage> OTHERS{
    {ChatMessage::SYSTEM, "", "Chào mừng đến với Tam Quốc! Trùm thế giới ở Thành Chính chờ ai đã tới bản đồ 16.", ""},
    {ChatMessage::WORLD, "Triệu Vân", "Có ai cùng đi đấu trường không? /:01", "VIP3"},
    {ChatMessage::WORLD, "Điêu Thuyền",
     "Đội hình ba cung thủ và một mưu sĩ đi qua ải mười hai rất dễ, nhớ đặt tháp ở khúc cua nhé /:07", "VIP7"},
    {ChatMessage::COUNTRY, "Quan Vũ", "Ta đang ở đấu trường, ai dám thách đấu? /:03", "VIP1"},
    {ChatMessage::PERSONAL, "Lưu Bị", "Quân đoàn mình còn thiếu người, vào không?", ""},
};

void tellNews(Visit& visit) {  // all that he has not heard yet
    std::vector<ChatMessage> lines = OTHERS;
    const auto& said = World.record<Talk>().lines;
    lines.insert(lines.end(), said.begin(), said.end());
    int32_t& heard = visit.player.record<Heard>().lines;
    const auto known = std::min(std::exchange(heard, int32_t(lines.size())), int32_t(lines.size()));
    lines.erase(lines.begin(), lines.begin() + known);
    visit.reply.add(GC_ChatPullMesMessage{lines});
}
const Serves pull(CG_ChatPullMesMessage::type, tellNews);

const Serves say(CG_ChatSendMesMessage::type, [](Visit& visit) {
    const auto said = visit.asked<CG_ChatSendMesMessage>();  // everybody hears it here, whoever it is for
    const int32_t vip = visit.player.record<Lord>().vipLevel;
    World.record<Talk>().lines.push_back(
        {said.channel, visit.player.name, said.mes, vip ? "VIP" + std::to_string(vip) : ""});
    visit.reply.add(GC_ChatSendMesMessage{});
    tellNews(visit);  // he sees his own words at once: his client asks only every ten seconds
});

}  // namespace
