/*
 * Plays each .story file as a test of its own and compares the balance it ends with to the line
 * kept for it in balances.txt. When BALANCES is set in the environment, the balance is written to
 * that file instead. A story that fails does neither.
 */
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <fstream>
#include <map>

#include "engine/files/DataFolder.h"
#include "story/Story.h"
#include "tests/TestClient.h"

namespace {

namespace fs = std::filesystem;

const std::string FOLDER = engine::dataFolder() + "../tests/stories/", BALANCES = FOLDER + "balances.txt";

std::vector<std::string> stories() {
  std::vector<std::string> files;
  for (const auto& entry : fs::directory_iterator(FOLDER))
    if (entry.path().extension() == ".story") files.push_back(entry.path().string());
  return files;
}

using Balances = std::map<std::string, std::string>;  // by the names of their stories

Balances readBalances() {
  Balances all;
  std::ifstream file(BALANCES);
  // Splits at the first ": ", so a balance may contain more of them but a story's name may not.
  // Lines without one are passed over.
  for (std::string line; std::getline(file, line);)
    if (const size_t colon = line.find(": "); colon != line.npos) all[line.substr(0, colon)] = line.substr(colon + 2);
  return all;
}

// Other parts of the run write theirs at the same time.
void writeBalance(const std::string& story, const std::string& balance) {
  // Opened without truncating, so nothing is lost while waiting. The lock covers reading as well
  // as writing; otherwise two writers could start from the same list and one would drop the
  // other's line.
  const int lock = open(BALANCES.c_str(), O_RDWR | O_CREAT, 0644);
  ASSERT_EQ(flock(lock, LOCK_EX), 0);
  Balances all = readBalances();
  all[story] = balance;
  // An empty balance needs no line, because a missing one is read back as empty.
  std::erase_if(all,
                [](const auto& line) { return line.second.empty() || !fs::exists(FOLDER + line.first + ".story"); });
  std::ofstream file(BALANCES);
  for (const auto& [name, said] : all) file << name << ": " << said << "\n";
  file.close();
  close(lock);
}

struct Stories : testing::TestWithParam<std::string> {};

TEST_P(Stories, EndWell) {
  const TestFolder folder;
  const auto [failure, balance] = story::playStory(GetParam(), engine::dataFolder(), folder.path);
  ASSERT_EQ(failure, "");
  const std::string name = fs::path(GetParam()).stem().string();
  if (std::getenv("BALANCES")) return writeBalance(name, balance);
  EXPECT_EQ(balance, readBalances()[name]) << "is what it costs and gives now; tests/stories/README.md tells how to "
                                              "write balances.txt anew";
}

INSTANTIATE_TEST_SUITE_P(All, Stories, testing::ValuesIn(stories()),
                         [](const auto& file) { return fs::path(file.param).stem().string(); });

}  // namespace
