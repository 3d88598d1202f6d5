/*
 * Holds one shared list of calls, each stored with the token of its Life, and makes them whenever
 * run() is called.
 */
#include "manager/enterFrameManager.h"

#include "com/zolt/frame.h"
#include "com/zolt/utils/frameList.h"

namespace {

struct FrameCall : FrameRecord {
    Call call;
};
FrameList<FrameCall> calls;

}  // namespace

void everyFrame(Life& life, Call call) { calls.add({{life.token()}, std::move(call)}); }

void EnterFrameManager::run() {
    calls.run([](const FrameCall& each) { each.call(); });
}
void EnterFrameManager::clear() { calls.clear(); }
