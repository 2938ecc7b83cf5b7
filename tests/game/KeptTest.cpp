// What a player owns is there when he comes back for it, however much happens in between.

#include <gtest/gtest.h>

#include "game/net/Item.h"
#include "realm/mail/Mail.h"
#include "tests/TestFolder.h"
#include "tests/game/Neighbours.h"

namespace {

struct Kept : testing::Test, Player {
  Kept() {
    // The clock stands still at now and moves when a test adds to it, so two letters sent one
    // after the other are equally old.
    realm.now = [this] { return now; };
  }
  int64_t diamonds() { return session->part<realm::Bag>().money(DIAMONDS); }
  int64_t now = 1'700'000'000;
};

TEST_F(Kept, WhoeverStaysAwayKeepsEverythingWhileOthersPlay) {
  const TestFolder folder;
  const std::string file = folder.path + "realm.json";
  // What the realm would write down for rowan, as text, so that two realms can be compared by one
  // string.
  const auto written = [](const realm::Realm& realm) { return writeJson(realm.written()["rowan"]); };
  std::string first;
  {
    // The realm ends with this block, so that the next one has to begin from the file.
    realm::Realm realm(file);
    Visitor rowan(realm);
    rowan.playSample("rowan");
    realm.beat();  // which notes the day
    first = written(realm);
  }
  for (int start = 0; start < 2; ++start) {
    realm::Realm realm(file);
    Neighbour(realm, "hazel@home", "Hazel");
  }
  EXPECT_EQ(written(realm::Realm(file)), first);
}

TEST_F(Kept, ALetterStaysUntilItsGiftIsTaken) {
  sendMail(realm, session->name, MAIL_PRESENTS, {"a gift"}, {{DIAMONDS, 9}});
  sendMail(realm, session->name, MAIL_PRESENTS, {"words"});
  // Twice the life of a letter goes by, which ends the one with words and spares the one that
  // still holds 9 diamonds.
  now += 2 * MAIL_LIFE;
  EXPECT_EQ(letters(MAIL_PRESENTS, "a gift").size(), 1u);
  EXPECT_EQ(letters(MAIL_PRESENTS, "words").size(), 0u);
}

TEST_F(Kept, AFullLetterBoxLosesNoGift) {
  constexpr int LETTERS = 150;
  const int64_t before = diamonds();
  for (int i = 0; i < LETTERS; ++i) sendMail(realm, session->name, MAIL_PRESENTS, {"a gift"}, {{DIAMONDS, 1}});
  send(C2G_EMAIL_ALL{});
  EXPECT_EQ(diamonds(), before + LETTERS);
}

TEST_F(Kept, FivePagesMakeOneBook) {
  constexpr int PAGE = 40030, BOOK = 40033;
  realm::Bag& bag = session->part<realm::Bag>();
  const int pages = bag.count(PAGE), books = bag.count(BOOK);
  // Five pages make a book, so ten used at once make two. The counts are compared with those from
  // before, as the bag need not start empty.
  send(C2G_ITEM_USE{firstOf(bag, PAGE).id, 10});
  EXPECT_EQ(bag.count(PAGE), pages - 10);
  EXPECT_EQ(bag.count(BOOK), books + 2);
}

}  // namespace
