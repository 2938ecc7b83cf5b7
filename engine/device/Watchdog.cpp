#include "engine/device/Watchdog.h"

#include <pthread.h>
#include <unistd.h>

#include <atomic>
#include <condition_variable>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <thread>

namespace engine {
namespace {

constexpr std::chrono::milliseconds LOOKS_EVERY(200);
constexpr uint64_t MOST_MEMORY = uint64_t(2) << 30;  // bytes

constexpr auto ITSELF = "/proc/self/exe";
const std::string PROGRAM = [] {  // where it lay when it began: after an update the link names something else
  std::error_code ignored;
  return std::filesystem::read_symlink(ITSELF, ignored).string();
}();

uint64_t memoryInUse() {
  uint64_t all = 0, inUse = 0;
  std::ifstream("/proc/self/statm") >> all >> inUse;  // nothing on a system without it
  return inUse * uint64_t(sysconf(_SC_PAGESIZE));
}

}  // namespace

struct Watchdog::Impl {
  std::function<void()> stuck;
  double patience;
  clockid_t work = CLOCK_MONOTONIC;  // of the loop's thread
  std::atomic<double> patted = 0;    // when, by that clock
  std::mutex mutex;
  std::condition_variable_any next;
  std::jthread thread;

  double worked() const {
    timespec time{};
    clock_gettime(work, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
  }

  void watch(std::stop_token end) {
    std::unique_lock lock(mutex);
    while (worked() - patted < patience && memoryInUse() < MOST_MEMORY) {
      next.wait_for(lock, end, LOOKS_EVERY, [] { return false; });
      if (end.stop_requested()) return;
    }
    stuck();
  }
};

Watchdog::Watchdog(std::function<void()> stuck, double patience) : impl_(new Impl{std::move(stuck), patience}) {
  pthread_getcpuclockid(pthread_self(), &impl_->work);
  pat();
  impl_->thread = std::jthread([impl = impl_.get()](std::stop_token end) { impl->watch(std::move(end)); });
}
Watchdog::~Watchdog() = default;

void Watchdog::pat() { impl_->patted = impl_->worked(); }

// All connections close with the old program, so that the other ends notice. If there has been an update meanwhile, the
// new one begins, for it alone goes with the new tables. A checkout builds it first: ./play names itself.
void startAnew(const char* word, const char* another) {
  close_range(STDERR_FILENO + 1, ~0U, CLOSE_RANGE_CLOEXEC);
  const char* script = std::getenv("SIXFOLD_PLAY");
  for (const char* program : {script ? script : "", PROGRAM.c_str(), ITSELF})
    execl(program, "sixfold", word, another, nullptr);
}

}  // namespace engine
