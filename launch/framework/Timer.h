#pragma once

#include <map>
#include <vector>

#include "launch/framework/class.h"

// Repeating callbacks with a strict contract: one live timer a handler, and only a live one may be killed.
class Timer : public Singleton<Timer> {
 public:
  // Calls back every `delay` milliseconds (0: every frame) with the milliseconds since the last call; isRunFirst calls
  // once at once, with 0.
  int setTimer(Handler<double> handler, int delay, bool isRunFirst = false, bool setCache = false);
  void killTimer(int entryId);
  void clearCacheTimer();  // kills those that were set with setCache
  size_t count() const { return timerList.size(); }
  void dump() const;

 private:
  std::map<int, Handler<double>> timerList;
  std::vector<int> cacheTimerList;
};

void g_DumpAllTimer();  // logs the timers still alive, and raises an error when there are any; in debug mode alone

// A countdown, an animation step or a delay of one object. Starting it again starts it anew; stopping what does not run
// is harmless, in its own first call too; it stops when its owner goes.
class TimerOwner {
 public:
  TimerOwner() = default;
  TimerOwner(const TimerOwner&) = delete;
  ~TimerOwner() { stop(); }

  void start(int milliseconds, Handler<double> handler, bool atOnce = false);
  template <class Method, class T>
  void start(int milliseconds, Method method, T* object, bool atOnce = false) {
    start(milliseconds, Handler<double>(method, object), atOnce);
  }
  void stop();
  bool isLive() const;

 private:
  int id_ = 0;
  unsigned turn_ = 0;
};

// The platform's millisecond counter, for throttles and measurements.
class Clock : public Singleton<Clock> {
 public:
  void begin() { startTime = getCurCpuTimeByMilliSeconds(); }
  void stop() { stopTime = getCurCpuTimeByMilliSeconds(); }
  int64_t getInterval() const { return stopTime - startTime; }
  static int64_t getCurCpuTimeByMilliSeconds() { return Engine::current().clock.milliseconds(); }
  static int64_t getCurCpuTimeBySeconds() { return getCurCpuTimeByMilliSeconds() / 1000; }
  static int64_t getDataTimeBySeconds() { return Engine::current().clock.calendarSeconds(); }

 private:
  int64_t startTime = 0, stopTime = 0;
};

inline int64_t GetCurMillSec() { return Clock::getCurCpuTimeByMilliSeconds(); }
