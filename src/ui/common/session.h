#pragma once
#include <memory>

#include "net/networkView.h"
#include "net/wire/frame.h"

// Keeps the client in step with the server when answers get lost, until the server ends the session.
namespace Session {

// An answer got lost, or news that the server has pushed: all that the player has and sees is asked for anew, again
// until nothing of that gets lost.
void bringUpToDate();

// Asks again after a few seconds, then more and more rarely, until an answer comes, be it a refusal. Only for questions
// that change nothing. Several about the same subject, such as two kinds of gifts, are each asked until then.
void insistOnEach(const Request&, FollowUp::Refused refused = {});

// The same for what a place alone shows, until that is left: nobody enters a scene again because it stays empty. Of
// several about the same subject, such as the stages that the player has chosen one after the other, only the last
// counts.
void insistOnLast(const Request&, Life& place, const FollowUp& = {});
void insistOnLast(const NetworkViewState::Ask&, Life& place, const FollowUp& = {});  // beside the game server

// For what costs more the next time, or has no answer that tells the new state: asks for it, also after a refusal or a
// lost answer, which the server may have booked. What `rest` holds back, such as `button->off()`, waits until that
// state is there.
void sendThenAsk(const Request&, const Request& state, const std::shared_ptr<void>& rest = {});

// The same where the answer itself brings the new state, which is asked for only after a refusal or a loss. Also for a
// claim in a window that may have stood open into a new day.
void sendOrAsk(const Request&, const Request& state, const std::shared_ptr<void>& rest = {});

// For what has got lost: asks after this pause, which is no deed of the player. A longer one waits for a server that is
// down, and ends soon after that answers again.
void askLater(Life&, double pause, const Call& ask);

// For what there is no game without: the player is told of each failure, and his OK asks again.
void demand(const Request&, Life&);

bool isOver();  // the server has ended it

}  // namespace Session
