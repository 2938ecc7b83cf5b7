/*
 * Runs the timers of a client and puts off whatever must not happen in the middle of a callback.
 * tick() sends each due timer through call(), which counts how deep the calls are nested; when the
 * outermost one ends, settle() deletes the buried objects and runs the waiting changes. The
 * current loop is a variable of the thread: a new Loop takes the place of the one before and gives
 * it back when destroyed, so nested loops must end in reverse order.
 */
#include "engine/core/Loop.h"

#include <algorithm>
#include <cmath>
#include <exception>
#include <utility>

#include "engine/core/Fault.h"
#include "engine/core/Log.h"
#include "engine/core/Turns.h"

namespace engine {
namespace {

constexpr double LONGEST_ARREARS = 0.1;  // a client that slept does not call its timers a thousand times
constexpr double NEVER = 1e9;
constexpr double ROUNDING = 1e-6;  // sixty frames of a sixtieth are not quite a second

thread_local Loop* currentLoop = nullptr;

}  // namespace

Loop::Loop() : outer_(std::exchange(currentLoop, this)) {}

Loop::~Loop() {
  // The outer loop comes back last, since objects that settle() deletes may release others, and
  // release() asks for the current loop.
  entries_.clear();
  settle();
  currentLoop = outer_;
}

Loop* Loop::current() { return currentLoop; }
void resume(Loop& loop) { currentLoop = &loop; }

void Loop::call(const char* what, const std::function<void()>& callback) {
  if (depth_++ == 0) clock.readCalendar();
  try {
    callback();
  } catch (Enough) {
  } catch (const std::exception& fault) {  // a Fault, or what the standard library raises for one
    log(LogLevel::Error, std::string(what) + ": " + fault.what());
    if (onFault) onFault(fault.what());
  }
  if (--depth_ == 0) settle();
}

void Loop::bury(Object* object) {
  dead_.push_back(object);
  if (depth_ == 0) settle();
}

// Outside a callback the change runs before this returns.
void Loop::afterwards(std::function<void()> change) {
  changes_.push_back(std::move(change));
  if (depth_ == 0) settle();
}

void Loop::settle() {
  for (;;) {
    // The dead go before the next change, so a change finds no buried object still waiting.
    if (!dead_.empty()) {
      Object* object = dead_.front();
      dead_.pop_front();
      ++depth_;  // what the object owned joins the list
      delete object;
      --depth_;
    } else if (!changes_.empty()) {
      // Taken off the list before it runs: call() settles again at its end and would otherwise run
      // the same change twice.
      const auto change = std::move(changes_.front());
      changes_.pop_front();
      call("change", change);
    } else {
      return;
    }
  }
}

int Loop::schedule(double seconds, Handler<double> callback) {
  const double now = clock.seconds();
  entries_.push_back({uniqueInteger(), seconds, now, now + seconds, std::move(callback)});
  return entries_.back().id;
}

void Loop::unschedule(int id) {
  std::erase_if(entries_, [id](const Entry& entry) { return entry.id == id; });
}

bool Loop::isScheduled(int id) const {
  return std::any_of(entries_.begin(), entries_.end(), [id](const Entry& entry) { return entry.id == id; });
}

size_t Loop::scheduledFor(const Object& owner) const {
  return std::ranges::count(entries_, &owner, [](const Entry& entry) { return entry.callback.object(); });
}

void Loop::tick() {
  const double now = clock.seconds();
  // Ids are gathered first and looked up again before each call, because a callback may add or
  // remove entries and so move them. A timer scheduled during this tick waits for the next.
  std::vector<int> ids;
  for (const Entry& entry : entries_)
    if (entry.due <= now + ROUNDING) ids.push_back(entry.id);

  for (int id : ids) {
    for (bool again = true; again;) {
      const auto entry = std::find_if(entries_.begin(), entries_.end(), [id](const Entry& e) { return e.id == id; });
      if (entry == entries_.end() || entry->due > now + ROUNDING) break;
      if (!entry->callback.isLive()) {
        entries_.erase(entry);
        break;
      }
      again = entry->interval > 0;
      // Calls that are too far in arrears are dropped; the first call that follows is told of their time too.
      if (again && now - entry->due > LONGEST_ARREARS)
        entry->due += std::floor((now - entry->due - LONGEST_ARREARS) / entry->interval + 1) * entry->interval;
      // An interval of 0.03 due at 1.0 but reached at 1.5 skips 14 steps to 1.42, then runs for
      // 1.42, 1.45 and 1.48. An interval of 1 would skip to 2.0, past the present, so it is called
      // for 1.5 and next due at 2.5.
      const double at = again ? std::min(entry->due, now) : now;
      const double elapsed = at - entry->last;
      entry->last = at;
      entry->due = at + entry->interval;
      // The handler is copied because the callback may unschedule its own entry.
      call("timer", [callback = entry->callback, elapsed] { callback(elapsed); });
    }
  }
}

double Loop::untilNext() const {
  double due = NEVER;
  for (const Entry& entry : entries_) due = std::min(due, entry.due - clock.seconds());
  return std::max(due, 0.0);
}

}  // namespace engine
