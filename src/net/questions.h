#pragma once
#include <functional>
#include <map>
#include <vector>

#include "net/followUp.h"
#include "net/messageRegister.h"
#include "net/occasion.h"

// Who waits for which answer. An equal question under way is not asked twice: its answer is for all who asked.
class Questions {
public:
    // `post` sends it, unless an equal one is under way. Of several about the same subject the last one counts, see
    // `replyIsOvertaken`.
    void ask(const Bytes& question, int subject, Life&, FollowUp, const Call& post);

    // Reads what has come and tells all who wait. If nobody knows any more what the server has booked, that is asked
    // for last, while all that is to rest until the new state is there still does.
    struct Outcome {
        int feedback = 0;  // the result code
        bool isOutOfStep = false;
    };
    using Read = std::function<Outcome(const Asked&)>;
    void answered(const Bytes& question, const Request*, const Read&);

    static int count() { return _count; }  // asked so far, wherever: tells what was before and what after
    static inline Life visit;              // of the place from which the player asks; the screens end it when he leaves

private:
    struct Asker {
        LifeToken life, visit;
        FollowUp followUp;
        bool isDeed, isAnew;
    };
    struct UnderWay {
        int subject, askedAt;
        Call post;
        LifeToken isNewest{};
        std::vector<Asker> askers{}, next{};  // the next ones want an answer of their own
    };
    void ask(const Bytes& question, int subject, Asker, const Call& post);
    OccasionState occasionOf(const UnderWay&) const;
    void tell(const UnderWay&, const Request*, const Read&) const;

    static inline int _count = 0;
    std::map<Bytes, UnderWay> _underWay;
    std::map<int, Life> _newest;  // question about each subject, until the next one
};
