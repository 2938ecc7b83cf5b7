/*
 * Works through a queue of units, either in one go inside start or a few per loop tick. Both ways
 * go through runNext, which reports progress and, once the queue is empty, the end. Units added
 * during a run are done in it, too, but the reported total stays as counted at the start.
 */
#include "launch/framework/WorkQueue.h"

#include "launch/framework/Log.h"

void WorkQueue::start(bool byStep) {
  if (running_) return Log::Error("WorkQueue.start already running");
  const auto callback = mCallback;
  done_ = 0;
  all_ = getWorkUnitCount();
  if (all_ == 0) Log::Warning("WorkQueue.start Queue_size == 0");
  if (callback) callback->onBeginWorkQueue(all_);
  if (all_ == 0) {
    if (!callback) return;
    callback->onUpdateWorkQueue(nullptr, 0, 0);
    callback->onEndWorkQueue();
  } else if (byStep) {
    setRunning(true);
    tick_.start(0, &WorkQueue::runStep, this);
  } else {
    while (runNext()) {
    }
  }
}

void WorkQueue::setRunning(bool on) {
  // The loop's counter is shared, so a run must raise and lower it once; a repeated call, as from
  // the destructor, changes nothing.
  if (running_ == on) return;
  running_ = on;
  Loop::current()->hurrying += on ? 1 : -1;
}

void WorkQueue::runStep() {
  for (int i = 0; i < step; ++i) {
    if (!mQueue.empty()) {
      runNext();
      continue;
    }
    tick_.stop();
    Loop::current()->call("end of a work queue", [this] { runNext(); });  // an error in the hook still ends the run
    return setRunning(false);
  }
}

bool WorkQueue::runNext() {
  const auto callback = mCallback;
  if (mQueue.empty()) {
    if (callback) callback->onEndWorkQueue();
    return false;
  }
  // Taken out before it runs, so that the unit itself may add to the queue or clear it.
  const auto unit = std::move(mQueue.front());
  mQueue.pop_front();
  ++done_;
  if (callback) callback->onUpdateWorkQueue(unit.get(), done_, all_);
  unit->onExcute();
  return true;
}
