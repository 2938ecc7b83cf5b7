#pragma once

#include <functional>
#include <memory>

namespace engine {

// Tells when the loop is stuck: it has kept a processor busy for ten seconds without getting on, or takes more memory
// than any game needs. A loop that only waits, as behind a hidden window, is not.
class Watchdog {
 public:
  // Watches the loop on this thread. `stuck` is called once, on another thread.
  explicit Watchdog(std::function<void()> stuck, double patience = 10);
  ~Watchdog();
  void pat();  // the loop gets on

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

// Ends this program and begins it anew, or what an update has put in its place, with up to two words for its command
// line. The call returns only if that cannot be done.
void startAnew(const char* word = nullptr, const char* another = nullptr);

}  // namespace engine
