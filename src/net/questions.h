#pragma once
#include <functional>
#include <map>
#include <vector>

#include "base/life.h"
#include "net/answer.h"
#include "net/messageRegister.h"

// Who waits for which answer. An equal question under way is not asked twice: its answer is for all who asked.
class Questions {
public:
    // `post` sends it, unless an equal one is under way. Of several about the same subject the last one counts, see
    // `replyIsOvertaken`.
    void ask(const Bytes& question, int subject, Life&, Answer, const Call& post);

    // Reads what has come and tells all who wait. If nobody knows any more what the server has booked, that is asked
    // for last, while all that is to rest until the new state is there still does.
    struct Outcome {
        int feedback = 0;  // the result code
        bool isOutOfStep = false;
    };
    void answered(const Bytes& question, const Request*, const std::function<Outcome(const Asked&)>& read);

    // What is asked within speaks of a state that has changed since: an equal question under way is no answer to it.
    static void anew(const Call& ask);
    static bool isAnew() { return _asksAnew || _readsAnew; }  // also while its answer is read: the player stays put

    static inline Life visit;  // of the place from which the player asks; the screens end it when he leaves

    // Of the answer that is being read. None holds for what a server pushes.
    static inline bool isLate = false;       // it was asked for in an earlier visit
    static inline bool isOvertaken = false;  // the same subject was asked about again since
    static inline bool isDeed = false;       // asked by the player, and not by what follows on an answer or a loss

    // When the answer that is being read was asked for, counted in questions; for what a server pushes, now.
    static int now() { return _posted; }
    static int askedAt() { return _reading ? _reading : _posted; }

private:
    struct Asker {
        LifeToken life, visit;
        Answer answer;
        bool isAnew, isDeed;
    };
    struct UnderWay {
        int subject = 0, turn = 0, posted = 0;
        std::vector<Asker> askers{};
        std::vector<Asker> next{};  // want an answer of their own
        Call post{};
    };
    void ask(const Bytes& question, int subject, Asker, const Call& post);

    static inline bool _asksAnew = false, _readsAnew = false;
    static inline int _posted = 0, _reading = 0;
    std::map<Bytes, UnderWay> _underWay;
    std::map<int, int> _latest;  // turn of each subject
};

// For a state that several replies tell: the one asked for last counts, in whichever order they come.
class NewestState {
public:
    bool takes() {
        if (Questions::askedAt() < _askedAt) return false;
        _askedAt = Questions::askedAt();
        return true;
    }

private:
    int _askedAt = 0;
};
