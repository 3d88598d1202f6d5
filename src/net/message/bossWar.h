/*
 * Declares the requests and replies of the boss war as plain structs that hand their members to
 * Fields. The opening reply brings the resets, the current stand and the chests of the sections;
 * reset and challenge replies then bring a new stand in the same shape. Chests are claimed by
 * section alone, while a reset or a single challenge names section and boss.
 */
#pragma once
#include "net/message/towers.h"

// The boss war: sections of bosses on a map of their own.
struct BossWarStand {
    enum State : int32_t { closed, ready, beaten, readyAgain };
    int32_t section = 0, bossId = 0, seconds = 0, state = closed;
    void fields(Fields& f) { f(section, bossId, seconds, state); }
};
// Adds nothing but the message number. As fields is inherited, a change to BossWarStand alters the
// three replies made from this template and also the opening reply, which embeds the stand.
template <int Type>
struct BossWarReply : BossWarStand {
    static constexpr int type = Type;
};
template <int Type>
struct AboutSection {
    static constexpr int type = Type;
    int32_t section = 0;
    void fields(Fields& f) { f(section); }
};
template <int Type>
struct AboutBoss {
    static constexpr int type = Type;
    int32_t section = 0, bossId = 0;
    void fields(Fields& f) { f(section, bossId); }
};

struct BossWorldBean {
    enum Chest : int32_t { notEarned, ready, claimed };
    int32_t sectionId = 0, hasReward = notEarned;
    void fields(Fields& f) { f(sectionId, hasReward); }
};
using CG_GET_GGZJ_INFOMessage = Empty<19901>;
struct GC_GET_GGZJ_INFOMessage {
    static constexpr int type = 19902;
    int32_t resetNum = 0;
    BossWarStand stand{};
    std::string nextOpening{};
    std::vector<BossWorldBean> sections{};
    void fields(Fields& f) { f(resetNum, stand, nextOpening, sections); }
};
using CG_GET_GGZJ_REWARDMessage = AboutSection<19903>;
using GC_GET_GGZJ_REWARDMessage = AboutSection<19904>;
using CG_GGZJ_RESETMessage = AboutBoss<19905>;
using GC_GGZJ_RESETMessage = BossWarReply<19906>;
using CG_GGZJ_CHALLENGEMessage = AboutBoss<19907>;
using GC_GGZJ_CHALLENGEMessage = BossWarReply<19913>;
using CG_GGZJ_CHALLENGE_ALLMessage = AboutSection<19908>;
using GC_GGZJ_CHALLENGE_ALLMessage = BossWarReply<19909>;
struct GC_GGZJ_RESET_NUMMessage {
    static constexpr int type = 19914;
    int32_t resetNum = 0;
    void fields(Fields& f) { f(resetNum); }
};
struct GC_GGZJ_CHANGEALL_REWARDMessage {
    static constexpr int type = 19921;
    // Stays 0, which is neither outcome, until it is filled.
    int32_t success = 0;  // 1 won, 2 lost
    SweepGains gains{};
    void fields(Fields& f) { f(success, gains); }
};
