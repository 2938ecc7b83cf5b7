/*
 * Wraps the engine loop's repeating callbacks in two ways: a registry for the whole run, and an
 * owner object that holds one timer at a time. Both schedule through the same helper, which turns
 * milliseconds into the loop's seconds and back. The registry files each handler under the loop's
 * id and refuses a second entry for an equal handler; the owner object keeps just its own id. In
 * debug mode the registry also records the call stack that set a timer, which a dump prints.
 */
#include "launch/framework/Timer.h"

#if __has_include(<execinfo.h>)
#include <execinfo.h>
#endif

#include "launch/framework/ClassName.h"
#include "launch/framework/Log.h"

namespace {

// A delay of 250 goes to the loop as 0.25 seconds, and 0.25 seconds passed reach the handler as
// 250.
int schedule(int milliseconds, Handler<double> handler) {
  if (!handler.isLive()) return Loop::current()->uniqueInteger();  // its object went in the handler's own first call
  Object* owner = handler.object();
  if (!owner) owner = Engine::current().client.get();  // the loop outlives the run
  return Loop::current()->schedule(milliseconds / 1000.0,
                                   {[handler](double seconds) { handler(seconds * 1000); }, owner});
}

using Calls = std::vector<void*>;  // that have led somewhere

Calls callStack() {
  Calls calls;
#if __has_include(<execinfo.h>)
  calls.resize(32);
  calls.resize(size_t(backtrace(calls.data(), int(calls.size()))));
#endif
  return calls;
}
// One call a line; `addr2line` tells where in the code each of them stands.
std::string textOf(const Calls& calls) {
  std::string text;
#if __has_include(<execinfo.h>)
  // The symbols come as one block, so a single free releases them all; it is null on failure, and
  // the text then stays empty.
  const std::unique_ptr<char*, void (*)(void*)> lines(backtrace_symbols(calls.data(), int(calls.size())),
                                                      [](void* all) { free(all); });
  for (size_t i = 0; lines && i < calls.size(); ++i) text += std::string("\n  ") + lines.get()[i];
#endif
  return text;
}
struct TimerOrigins : Singleton<TimerOrigins> {
  std::map<int, Calls> calls;  // that have set each live timer, in debug mode
};

}  // namespace

int Timer::setTimer(Handler<double> handler, int delay, bool isRunFirst, bool setCache) {
  for (const auto& [id, set] : timerList)
    if (set == handler) {
      Log::Error("Timer.setTimer already exsit");
      Log::throw_("Timer.setTimer already exsit");
    }
  if (isRunFirst) handler(0);
  const int id = schedule(delay, handler);
  timerList.emplace(id, std::move(handler));
  if (Log::isDebug()) TimerOrigins::getInstance().calls[id] = callStack();
  if (setCache) cacheTimerList.push_back(id);
  return id;
}

void Timer::killTimer(int entryId) {
  if (!timerList.erase(entryId)) {
    Log::Error("Timer.setTimer %s not exsit", entryId);
    Log::throw_("Timer.killTimer");
  }
  TimerOrigins::getInstance().calls.erase(entryId);
  Loop::current()->unschedule(entryId);
}

void Timer::clearCacheTimer() {
  // The list is emptied first. An id that was killed singly is still in it, and killTimer would
  // raise an error for that one, hence the test.
  for (int id : std::exchange(cacheTimerList, {}))
    if (timerList.contains(id)) killTimer(id);
}

void Timer::dump() const {
  for (const auto& [id, handler] : timerList) {
    const Object* object = handler.object();
    Log::Debug("--------------------");
    Log::Debug("timer %d of %s was set by%s", id, object ? classNameOf(typeid(*object)) : "nobody",
               textOf(TimerOrigins::getInstance().calls[id]));
  }
}

void g_DumpAllTimer() {
  const Timer& timer = Timer::getInstance();
  if (!Log::isDebug() || timer.count() == 0) return;
  timer.dump();
  Log::Debug("g_DumpAllTimer count:%d", timer.count());
  Log::throw_("g_DumpAllTimer");
}

void TimerOwner::start(int milliseconds, Handler<double> handler, bool atOnce) {
  stop();
  // stop() has just raised turn_, say to 1. If the first call stops or restarts this timer, turn_
  // becomes 2, and nothing is scheduled over what that call decided.
  const unsigned turn = turn_;
  if (atOnce) handler(0);
  if (turn == turn_) id_ = schedule(milliseconds, std::move(handler));  // else its first call has ended it
}

void TimerOwner::stop() {
  ++turn_;
  if (Loop* loop = Loop::current()) loop->unschedule(id_);
  id_ = 0;
}

bool TimerOwner::isLive() const { return id_ && Loop::current()->isScheduled(id_); }
