#include <gtest/gtest.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>

#include "realm/Realm.h"
#include "tests/MachineClock.h"
#include "tests/game/Zone.h"

extern "C" time_t time(time_t* there) noexcept {
  const time_t now = MachineClock::now;
  if (there) *there = now;
  return now;
}

// A test may still tell what it was doing when a sanitizer ends it.
extern "C" const char* __asan_default_options() { return "abort_on_error=1"; }
extern "C" const char* __ubsan_default_options() { return "abort_on_error=1:print_stacktrace=1"; }
// Fontconfig loses a little of the system's settings while it reads them.
extern "C" const char* __lsan_default_suppressions() { return "leak:libfontconfig"; }
extern "C" const char* __lsan_default_options() { return "print_suppressions=0"; }

namespace {

constexpr int64_t JANUARY_2023 = 1'672'531'200;  // many tests live in that year: earlier clocks are wrong on purpose

// A crash ends the whole run, and so does a test without an end: at least it is named.
void onCrash(int signal) {
  if (const testing::TestInfo* test = testing::UnitTest::GetInstance()->current_test_info())
    std::fprintf(stderr, "%s.%s %s\n", test->test_suite_name(), test->name(),
                 signal == SIGALRM ? "does not end" : "has crashed");
  std::raise(signal);
}

struct TimeLimit : testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override { alarm(1800); }
};

void nameCrashes() {
  struct sigaction handler = {};
  handler.sa_handler = onCrash;
  handler.sa_flags = SA_RESETHAND | SA_NODEFER;  // the second time it ends the program
  for (const int signal : {SIGABRT, SIGSEGV, SIGBUS, SIGFPE, SIGILL, SIGALRM}) {
    struct sigaction before = {};
    sigaction(signal, nullptr, &before);
    if (before.sa_handler == SIG_DFL) sigaction(signal, &handler, nullptr);  // the sanitizers have their own
  }
}

}  // namespace

int main(int count, char** words) {
  Zone::set("UTC");  // the realm reads its hours off the calendar of this machine
  testing::InitGoogleTest(&count, words);
  nameCrashes();
  const bool takesHours = std::getenv("HUNT") || std::getenv("NEWCOMER_DAYS");  // as long as somebody wants it to
  if (!takesHours) testing::UnitTest::GetInstance()->listeners().Append(new TimeLimit);
  realm::Realm::earliest = JANUARY_2023;
  const int result = RUN_ALL_TESTS();
  const auto& all = *testing::UnitTest::GetInstance();
  std::printf("%d passed, %d failed\n", all.successful_test_count(), all.failed_test_count());
  return result;
}
