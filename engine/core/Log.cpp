/*
 * Sends each finished text to a coloured logger on stderr and to the listeners of the calling
 * thread. Texts other than Debug first draw on an allowance of bytes that all threads share; what
 * fits goes through forTerminal() to the device. Listeners form a linked list per thread and get
 * the raw text, even when the device leaves it out. They must be destroyed on their own thread in
 * the reverse order of their making, because each puts back the head of the list that it found.
 */
#include "engine/core/Log.h"

#include <spdlog/sinks/stdout_color_sinks.h>
#include <spdlog/spdlog.h>

#include <chrono>
#include <mutex>
#include <utility>

#include "engine/core/Text.h"

namespace engine {
namespace {

thread_local LogListener* listeners = nullptr;

spdlog::logger& device() {
  static const auto logger = [] {
    auto made = spdlog::stderr_color_mt("sixfold");
    made->set_pattern("%H:%M:%S.%e %^%l%$ %v");
    made->set_level(spdlog::level::debug);
    return made;
  }();
  return *logger;
}

spdlog::level::level_enum deviceLevel(LogLevel level) {
  switch (level) {
    case LogLevel::Debug: return spdlog::level::debug;
    case LogLevel::Assert: return spdlog::level::critical;
    case LogLevel::Error: return spdlog::level::err;
    case LogLevel::Warning: return spdlog::level::warn;
  }
  return spdlog::level::err;
}

// A server can give cause for errors without end, and whoever has begun the game from a menu has them in a file.
bool isFlood(size_t bytes) {
  constexpr size_t MOST = 256 << 10;
  static std::mutex mutex;
  static std::chrono::steady_clock::time_point minute;
  static size_t said = 0;  // bytes since then
  const std::lock_guard lock(mutex);
  const auto now = std::chrono::steady_clock::now();
  if (now - minute > std::chrono::minutes(1)) {
    minute = now;
    said = 0;
  }
  // With 262000 bytes said, a text of 200 makes 262200, past the 262144 allowed. Only this
  // crossing gives the notice; the text itself and those after it are left out until the count
  // starts anew.
  const size_t before = std::exchange(said, said + bytes);
  if (before <= MOST && said > MOST) device().warn("what else goes wrong in this minute is left out");
  return said > MOST;
}

}  // namespace

void log(LogLevel level, std::string_view text) {
  // Debug texts do not reach isFlood(), so they use up none of the allowance.
  if (level == LogLevel::Debug || !isFlood(text.size())) {
    const std::string shown = forTerminal(text);
    device().log(deviceLevel(level), spdlog::string_view_t(shown.data(), shown.size()));
  }
  for (LogListener* listener = listeners; listener; listener = listener->next_) listener->hear_(level, text);
}

// This silences the device alone: listeners still hear, and texts still count towards the flood.
void setLogEnabled(bool on) { device().set_level(on ? spdlog::level::debug : spdlog::level::off); }

LogListener::LogListener(std::function<void(LogLevel, std::string_view)> hear)
    : hear_(std::move(hear)), next_(std::exchange(listeners, this)) {}

LogListener::~LogListener() { listeners = next_; }

}  // namespace engine
