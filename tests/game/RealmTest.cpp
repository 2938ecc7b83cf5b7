#include <gtest/gtest.h>

#include <fstream>

#include "realm/Bag.h"
#include "realm/Hero.h"
#include "tests/TestFolder.h"

namespace {

// A player who comes back after an update keeps everything and finds what is new.
TEST(RealmTest, AnOlderAccountGetsWhatHasComeSince) {
  const TestFolder folder;
  const std::string file = folder.path + "realm.json";
  std::ofstream(file) << R"({"rowan": {"hero": {"name": "Rowan", "level": 7}}})";
  {
    realm::Realm realm(file);
    realm::Account& account = realm.account("rowan");
    EXPECT_EQ(account.part<realm::Hero>().level, 7);
    EXPECT_FALSE(account.part<realm::Bag>().items.empty());
    account.part<realm::Bag>().items.clear();
  }
  realm::Realm later(file);
  EXPECT_TRUE(later.account("rowan").part<realm::Bag>().items.empty());
}

}  // namespace
