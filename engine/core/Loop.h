#pragma once

#include <cstdint>
#include <deque>
#include <functional>
#include <random>
#include <string>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Handler.h"

namespace engine {

// The one thread of a client: its clock, its repeating callbacks, and the objects that wait for the end of a callback
// to be freed. Everything that a client runs, runs inside call().
class Loop {
 public:
  Loop();
  ~Loop();
  static Loop* current();  // the loop of the client that this thread runs now; nothing outside a client

  // Runs one callback of the engine: a raised Fault ends only this callback and goes to onFault. No midnight falls
  // into one: what was open when it began is so until it ends.
  void call(const char* what, const std::function<void()>& callback);
  std::function<void(const std::string& what)> onFault;

  // Calls back every `seconds` (0: at every tick) with the seconds since the last call, until unscheduled.
  int schedule(double seconds, Handler<double> callback);
  void unschedule(int id);
  bool isScheduled(int id) const;
  size_t scheduled() const { return entries_.size(); }
  size_t scheduledFor(const Object& owner) const;

  void tick();               // calls what is due; the host of the loop calls it once a frame
  double untilNext() const;  // seconds until something is due; a large number when nothing is

  // Runs when the outermost callback has ended: for changes that would pull the ground from under the caller.
  void afterwards(std::function<void()> change);

  void bury(Object* object);
  int uniqueInteger() { return ++lastInteger_; }

  int hurrying = 0;  // long jobs under way: ticks follow one another without a rest

  LoopClock clock;
  std::mt19937 random;

 private:
  struct Entry {
    int id;
    double interval, last, due;
    Handler<double> callback;
  };
  void settle();

  std::vector<Entry> entries_;
  std::deque<Object*> dead_;
  std::deque<std::function<void()>> changes_;
  int depth_ = 0, lastInteger_ = 0;
  Loop* outer_;
};

}  // namespace engine
