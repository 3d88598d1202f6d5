#pragma once
#include <memory>

#include "base/during.h"
#include "base/life.h"

// The answer that is being handled. What a server pushes is none.
struct AnswerInHand {
    int askedAt = 0;          // in questions, see `Questions::count`
    int heardAt = 0;          // how much had been asked when it came
    bool isLate = false;      // the player has left the place from which he asked
    LifeToken isNewest{};     // until the same subject is asked about again
    bool isToDeed = false;    // to something that the player did, see `unprompted`
    bool isDeedLost = false;  // nobody knows what became of that
    bool isUnheard = false;   // none came, as the question itself has never reached the server
};

// On what occasion the client asks: what all questions of a block have in common, beside the `FollowUp` of each
// (net/followUp.h). The functions below set it. What an answer's handlers ask inherits `held` and `isAnew`.
struct OccasionState {
    std::shared_ptr<void> held{};  // until all is answered, see `holding`
    bool isDeed = true;            // of the player, see `unprompted`
    bool isAnew = false;           // what he sees is only brought up to date: he stays where he is
    bool afterTwin = false;        // an equal question under way is no answer: the state has changed since
    AnswerInHand answer{};
};
inline OccasionState Occasion;

// While a reply is handled: the scene in which the player asked for it is over; the same was asked for again since,
// perhaps with other fields.
inline bool replyIsLate() { return Occasion.answer.isLate; }
inline bool replyIsOvertaken() { return Occasion.answer.askedAt && !Occasion.answer.isNewest; }

// All that is asked within holds `guard` until it has been answered, as if it were its `until`. What the handlers of an
// answer ask holds what their question held: so the new state has come before anything is let go.
inline void holding(std::shared_ptr<void> guard, const Call& ask) {
    const During now(Occasion.held, std::move(guard));
    ask();
}

// What the client asks within by itself, such as news every few minutes, is no deed of the player: should the answer
// get lost, the windows that he looks at stay open.
inline void unprompted(const Call& ask) {
    const During now(Occasion.isDeed, false);
    ask();
}

// What is asked within has been known, and has changed since.
inline void anew(const Call& ask) {
    const During noDeed(Occasion.isDeed, false), again(Occasion.isAnew, true), own(Occasion.afterTwin, true);
    ask();
}
