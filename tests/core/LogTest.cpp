#include <gtest/gtest.h>

#include "engine/core/Log.h"

namespace {

TEST(Log, FillsNoDiskHoweverMuchGoesWrong) {
  testing::internal::CaptureStderr();
  for (int i = 0; i < 20'000; ++i) engine::log(engine::LogLevel::Error, std::string(100, 'x'));
  const std::string written = testing::internal::GetCapturedStderr();
  EXPECT_LT(written.size(), 1u << 20);
}

// A server's answers are logged when they cannot be read.
TEST(Log, GivesATerminalNoCommands) {
  const auto written = [](const std::string& text) {
    testing::internal::CaptureStderr();
    engine::log(engine::LogLevel::Debug, text);
    const std::string line = testing::internal::GetCapturedStderr();
    return line.substr(line.find('<'));
  };
  const std::pair<std::string, const char*> cases[] = {
      {"<\x1B[2J\x1B]52;c;eA==\a\r\b\x7F", "< [2J ]52;c;eA==    \n"},
      {"<\u009B2J", "< 2J\n"},                                            // the same sign in two bytes
      {"<\xE0\x80\x9B, \x9B, \xC3\x1B[2J, \xC3", "<   ,  ,   [2J,  \n"},  // and where no sign could stand
      {"<one\nSixfold is out of date.", "<one\n| Sixfold is out of date.\n"},
      {"<é 剑 ที่ 👨‍👩‍👧", "<é 剑 ที่ 👨‍👩‍👧\n"},
  };
  for (const auto& [text, shown] : cases) EXPECT_EQ(written(text), shown);
}

}  // namespace
