/*
 * Answers requests for horn messages with fixed lines of text. Each Calls object ties one request
 * number to one reply type, chosen by the template argument, and its lines are the same for every
 * player.
 */
#include "../game.h"
#include "net/message/horn.h"

namespace {

template <class List>
struct Calls {
    // The lambda keeps its own copy of the lines, because the parameter is gone by the time a
    // request arrives. A fresh list is filled for each request.
    explicit Calls(int request, std::vector<HornLine> lines)
        : serves(request, [lines](Visit& visit) {
              List list;
              list.lines = lines;
              visit.reply.add(list);
          }) {}
    Serves serves;
};
const Calls<GC_Get_Horn_ListMessage> players(CG_Get_Horn_ListMessage::type, {{"Lữ Bố", "Ai dám đấu với ta?"}});
const Calls<GC_Get_Barrage_Horn_ListMessage> barrage(CG_Get_Barrage_Horn_ListMessage::type,
                                                     {{"Điêu Thuyền", "Chúc mọi người chơi vui vẻ!"}});
const Calls<GC_Activity_Horn_ListMessage> activities(CG_Activity_Horn_ListMessage::type,
                                                     {{"", "Đập trứng vàng đang diễn ra."}});
const Calls<GC_Sys_Horn_ListMessage> operators(23011, {{"", "Máy chủ sẽ bảo trì lúc 5 giờ sáng."}});
const Calls<GC_Egg_PublicAwardMessage> awards(5406, {{"Tào Tháo", "đã đập được trứng rồng!"}});

}  // namespace
