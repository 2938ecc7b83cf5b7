#include <gtest/gtest.h>

#include "engine/core/Log.h"

namespace {

TEST(Log, FillsNoDiskHoweverMuchGoesWrong) {
  testing::internal::CaptureStderr();
  for (int i = 0; i < 20'000; ++i) engine::log(engine::LogLevel::Error, std::string(100, 'x'));
  const std::string written = testing::internal::GetCapturedStderr();
  EXPECT_LT(written.size(), 1u << 20);
}

}  // namespace
