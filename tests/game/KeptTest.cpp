// What a player owns is there when he comes back for it, however much happens in between.

#include <gtest/gtest.h>

#include "tests/TestFolder.h"
#include "tests/game/Neighbours.h"

namespace {

TEST(KeptOnDisk, WhoeverStaysAwayKeepsEverythingWhileOthersPlay) {
  const TestFolder folder;
  const std::string file = folder.path + "realm.json";
  const auto written = [](const realm::Realm& realm) { return writeJson(realm.written()["rowan"]); };
  std::string first;
  {
    realm::Realm realm(file);
    Visitor(realm).playSample("rowan");
    first = written(realm);
  }
  for (int start = 0; start < 2; ++start) {
    realm::Realm realm(file);
    Neighbour(realm, "hazel@home", "Hazel");
  }
  EXPECT_EQ(written(realm::Realm(file)), first);
}

}  // namespace
