#pragma once

#include <deque>
#include <functional>
#include <mutex>
#include <utility>

namespace engine {

// What other threads hand over to the loop's thread.
class Inbox {
 public:
  void put(std::function<void()> result) {
    bool isFirst;
    {
      const std::lock_guard lock(mutex_);
      isFirst = results_.empty();
      results_.push_back(std::move(result));
    }
    if (isFirst && arrived) arrived();
  }
  std::function<void()> arrived;  // wakes the loop's thread; set before any other thread runs

  std::function<void()> next() {  // empty: there is none
    const std::lock_guard lock(mutex_);
    if (results_.empty()) return {};
    std::function<void()> first = std::move(results_.front());
    results_.pop_front();
    return first;
  }

 private:
  std::mutex mutex_;
  std::deque<std::function<void()>> results_;
};

}  // namespace engine
