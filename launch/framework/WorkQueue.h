#pragma once

#include <deque>
#include <functional>
#include <string>

#include "launch/framework/ClassName.h"
#include "launch/framework/Timer.h"

// One piece of a long job.
class WorkUnit {
 public:
  virtual ~WorkUnit() = default;
  virtual void onExcute() = 0;
  virtual std::string description() const { return classNameOf(typeid(*this)); }
};

class ClosureWorkUnit : public WorkUnit {
 public:
  ClosureWorkUnit(std::function<void()> closure, std::string description)
      : closureFunRef(std::move(closure)), desription(std::move(description)) {}
  void onExcute() override { closureFunRef(); }
  std::string description() const override { return desription.empty() ? WorkUnit::description() : desription; }

 private:
  std::function<void()> closureFunRef;
  std::string desription;
};

class WorkQueueCallback {
 public:
  virtual ~WorkQueueCallback() = default;
  virtual void onBeginWorkQueue(int count) {}
  virtual void onUpdateWorkQueue(const WorkUnit* unit, int current, int all) {}  // before the unit runs
  virtual void onEndWorkQueue() {}
};

// Runs its units in order, all at once or a few a tick, so that the screen keeps moving.
class WorkQueue : public Object {
 public:
  ~WorkQueue() override { setRunning(false); }
  void addWorkUnit(std::unique_ptr<WorkUnit> unit) { mQueue.push_back(std::move(unit)); }
  void setCallback(std::shared_ptr<WorkQueueCallback> callback) { mCallback = std::move(callback); }
  void setProcessStep(int units) { step = units > 0 ? units : 1; }
  void start(bool byStep = true);
  void clear() { mQueue.clear(); }
  int getWorkUnitCount() const { return int(mQueue.size()); }
  bool isRunning() const { return running_; }

 private:
  void setRunning(bool on);
  void runStep();
  bool runNext();  // false: the queue was empty, and the run has ended
  std::deque<std::unique_ptr<WorkUnit>> mQueue;
  std::shared_ptr<WorkQueueCallback> mCallback;
  TimerOwner tick_;
  int step = 1, done_ = 0, all_ = 0;
  bool running_ = false;
};
