#pragma once

#include <functional>
#include <mutex>
#include <utility>
#include <vector>

namespace engine {

// What other threads hand over to the loop's thread.
class Inbox {
 public:
  void put(std::function<void()> result) {
    {
      const std::lock_guard lock(mutex_);
      results_.push_back(std::move(result));
    }
    if (arrived) arrived();
  }
  std::function<void()> arrived;  // wakes the loop's thread; set before any other thread runs

  std::vector<std::function<void()>> take() {
    const std::lock_guard lock(mutex_);
    return std::exchange(results_, {});
  }

 private:
  std::mutex mutex_;
  std::vector<std::function<void()>> results_;
};

}  // namespace engine
