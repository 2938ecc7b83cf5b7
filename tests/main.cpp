#include <gtest/gtest.h>

#include <cstdio>

// Fontconfig loses a little of the system's settings while it reads them.
extern "C" const char* __lsan_default_suppressions() { return "leak:libfontconfig"; }
extern "C" const char* __lsan_default_options() { return "print_suppressions=0"; }

int main(int count, char** words) {
  testing::InitGoogleTest(&count, words);
  const int result = RUN_ALL_TESTS();
  const auto& all = *testing::UnitTest::GetInstance();
  std::printf("%d passed, %d failed\n", all.successful_test_count(), all.failed_test_count());
  return result;
}
