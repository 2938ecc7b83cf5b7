#include "engine/files/DataFolder.h"
#include "story/Story.h"
#include "tests/TestClient.h"

namespace {

std::vector<std::string> stories() {
  std::vector<std::string> files;
  for (const auto& entry : std::filesystem::directory_iterator(engine::dataFolder() + "../tests/stories"))
    if (entry.path().extension() == ".story") files.push_back(entry.path().string());
  return files;
}

struct Stories : testing::TestWithParam<std::string> {};

TEST_P(Stories, EndWell) {
  const TestFolder folder;
  EXPECT_EQ(story::playStory(GetParam(), engine::dataFolder(), folder.path), "");
}

INSTANTIATE_TEST_SUITE_P(All, Stories, testing::ValuesIn(stories()),
                         [](const auto& file) { return std::filesystem::path(file.param).stem().string(); });

}  // namespace
