/*
 * Plays whole auctions against a realm that runs inside the test, with three players whose
 * messages are handed to it directly. Tests list, bid and read answers through the fixture's
 * helpers, and look into the house and the bags where an answer would not show enough. The clock
 * is a plain member moved by hand, and an auction that has ended is settled when a later message
 * or beat reaches the realm. Those who live at the house trade too, so tests that need exact
 * prices put off their next move, again after a leap in time. A second fixture starts at noon to
 * try the limits of one day.
 */
#include <gtest/gtest.h>

#include <optional>
#include <random>

#include "game/net/Mail.h"
#include "game/net/Recharge.h"
#include "realm/auction/Auctions.h"
#include "realm/item/Bag.h"
#include "realm/role/FirstDay.h"
#include "tests/TestFolder.h"

namespace {

constexpr int RUBY = 61001;  // a ruby starts at 10, rises by 1 and is bought for 80
constexpr int64_t HOUR = 3600, DAY = 24 * HOUR;
constexpr const char* PLAYERS[] = {"rowan", "hazel", "linden"};

// A realm that may be closed and opened again, with players who have no client.
struct AuctionTest : testing::Test {
  AuctionTest() { open(); }

  // The players go first, because each Visitor is built upon the realm, and the old realm is gone
  // before the new one opens the same file. References taken from the old realm, to a bag or an
  // auction, are dead after this call.
  void open() {
    guests.clear();
    running.reset();
    running.emplace(folder.path + "realm.json");
    running->now = [this] { return now; };
    for (const char* name : PLAYERS) {
      Visitor& guest = guests.try_emplace(name, *running).first->second;
      guest.send(C2G_LOGIN{name});
      guest.send(C2G_CREATE_ROLE{name, 1});
      openAllFeatures(*guest.session);
      if (!hasOffers) {
        // This comes before he enters the game, so that prizes for his first days do not upset the
        // sums in NothingIsEverLostOrMade.
        running->account(name).part<realm::FirstDay>().day = running->today() + 1000;
        running->account(name).part<realm::Hero>().createTime = 1;  // the prizes of his first days are long over
      }
      guest.send(C2G_ENTER_GAME{});
    }
  }

  template <class M>
  void send(const char* name, const M& message) {
    guests.at(name).send(message);
  }
  template <class M>
  M last(const char* name) {
    return guests.at(name).last<M>();
  }
  int told(const char* name) { return guests.at(name).refusal(); }

  realm::Bag& bag(const char* name) { return guests.at(name).session->part<realm::Bag>(); }
  realm::AuctionHouse& house() { return realm::auctionHouse(*running); }

  void sell(const char* name, int price, int hours = 2, int entry = RUBY) {
    bag(name).put(entry, 1);
    send(name, C2G_AUCTION_ON_SHELF{firstOf(bag(name), entry).id, price, hours});
  }
  // Puts up a ruby. Those who live here do not bid for it yet.
  const AuctionRecord& onlyRuby(const char* seller, int price) {
    // A new auction stands at the back of the list, which holds only if the listing was accepted.
    // The reference follows the auction, so curPrize read through it is the price after the latest
    // bid.
    sell(seller, price);
    house().nextMove = now + 60;
    return house().auctions.back().shown;
  }
  void bid(const char* name, const AuctionRecord& auction, int steps, bool raises = false) {
    // The price the bidder believes in goes along. Read at this moment it is up to date; a stale
    // one has to be written by hand, as in WhatTheClientSaysIsChecked.
    send(name, C2G_AUCTION_ITEM_PRIZE{auction.uId, raises, steps, auction.curPrize});
  }

  // Everything of a kind that there is, wherever it lies. What those who live here have gained counts, too, and is
  // below 0 where they have given more.
  int64_t all(int entry) {
    int64_t count = 0;
    for (const char* name : PLAYERS) {
      send(name, C2G_EMAIL_REMOVE{});  // brings the box as it is now
      count += entry == DIAMONDS ? bag(name).money(DIAMONDS)
               : entry == COINS  ? bag(name).money(COINS)
                                 : bag(name).count(entry);
      for (const MailRecord& mail : last<G2C_EMAIL_LIST>(name).mails) {
        // What was taken out of such a mail lies in the bag already and would count twice.
        if (mail.status == ReadedGot) continue;
        for (const auto& item : mail.item) count += item.entry == entry ? item.count : 0;
        for (const Price& money : mail.momey) count += entry == money.item() ? money.amount : 0;
      }
    }
    // For diamonds the stake counts and not the price shown: a leader who named 40 and stands at
    // 21 has paid in 40. For things each auction holds one piece.
    for (const realm::Auction& auction : house().auctions)
      count += entry == DIAMONDS ? auction.held : auction.shown.entryId == entry;
    for (const auto& balance : house().others) count += balance.entry == entry ? balance.count : 0;
    return count;
  }

  // The order of these members matters: they are destroyed from the last to the first, so the
  // players go before the realm and the realm before the folder with its file.
  const TestFolder folder;
  int64_t now = 1'700'000'000;
  bool hasOffers = true;  // whose rewards come from outside
  std::optional<realm::Realm> running;
  std::map<std::string, Visitor> guests;
};

TEST_F(AuctionTest, TheHighestBidWinsAndTheOthersGetTheirsBack) {
  const AuctionRecord& ruby = onlyRuby("rowan", 20);
  const auto mail = [&](const char* name) { return last<G2C_EMAIL_LIST>(name).mails.back(); };
  for (const char* name : PLAYERS) setMoney(bag(name), DIAMONDS, 100);
  // Five steps of 1 lead from 20 to 25, which leaves hazel 75 of her 100. Linden's ten steps then
  // lead from 25 to 35 and leave 65, while hazel's 25 come back by mail and not straight into her
  // bag.
  bid("hazel", ruby, 5);
  EXPECT_EQ(told("hazel"), RESULT_AUCTION_BID);
  EXPECT_EQ(bag("hazel").money(DIAMONDS), 75);
  bid("hazel", ruby, 5);
  bid("rowan", ruby, 5);
  EXPECT_EQ(ruby.curPrize, 25) << "neither the leader nor the seller may bid";
  bid("linden", ruby, 10);
  EXPECT_EQ(bag("linden").money(DIAMONDS), 65);
  EXPECT_EQ(mail("hazel").title, MAIL_OUTBID);
  EXPECT_EQ(mail("hazel").momey.at(0).amount, 25);

  now += 2 * HOUR;
  // The leap has carried the clock past the others' next move, so it is put off again before
  // hazel's request lets the house settle the auction.
  house().nextMove = now + 60;
  send("hazel", C2G_AUCTION_ITEM_LIST{});
  EXPECT_EQ(mail("linden").title, MAIL_WON);
  EXPECT_EQ(mail("linden").item.at(0).entry, RUBY);
  // Linden had paid in 35 and the price is 35, so nothing is left to return.
  EXPECT_TRUE(mail("linden").momey.empty());
  EXPECT_EQ(mail("rowan").title, MAIL_SOLD);
  EXPECT_EQ(mail("rowan").momey.at(0).amount, 35);
  send("rowan", C2G_AUCTION_RECORD_LIST{});
  EXPECT_EQ(last<G2C_AUCTION_RECORD_LIST>("rowan").notes.at(0).buyPlayerName, "linden");
}

// Two friends who sell one ruby to and fro have not spent its price each time.
TEST_F(AuctionTest, WhatASaleBroughtIsNotSpentAgain) {
  const auto spent = [this](const char* name) {
    send(name, C2G_RECHARGE_REBATE_QUERY{});
    const auto offers = last<G2C_RECHARGE_OFFERS>(name).offers;
    return findBy(offers, &RechargeOffer::key, std::string("limitConsumeActivity"))->reached;
  };
  for (const char* name : PLAYERS) setMoney(bag(name), DIAMONDS, 1000);
  for (int sale = 0; sale < 6; ++sale) {
    // One step from 79 reaches 80, the final price, so each bid buys at once and the ruby changes
    // hands six times. Rowan sells first and hazel pays first. Altogether 480 diamonds are paid,
    // yet the two may not have spent 160 between them.
    const AuctionRecord& ruby = onlyRuby(PLAYERS[sale % 2], 79);
    bid(PLAYERS[1 - sale % 2], ruby, 1);
    running->beat();
  }
  EXPECT_GE(spent("hazel"), 80) << "she was the first to pay";
  EXPECT_LT(spent("hazel") + spent("rowan"), 2 * 80);
}

// Whoever names his highest bid pays no more of it than he must.
TEST_F(AuctionTest, TheHouseRaisesABidAsFarAsItMay) {
  const AuctionRecord& ruby = onlyRuby("rowan", 20);
  for (const char* name : PLAYERS) setMoney(bag(name), DIAMONDS, 100);
  // Twenty steps name 40 as her highest bid. All 40 are taken from her 100, but the price rises by
  // a single step to 21.
  bid("hazel", ruby, 20, true);
  EXPECT_EQ(ruby.curPrize, 21);
  EXPECT_EQ(bag("hazel").money(DIAMONDS), 60);
  // Linden offers 21 + 9 = 30, less than hazel's 40. The house answers for her with 31, and linden
  // keeps all his diamonds.
  bid("linden", ruby, 9);
  EXPECT_EQ(told("linden"), RESULT_AUCTION_TOPPED);
  EXPECT_EQ(bag("linden").money(DIAMONDS), 100);
  EXPECT_EQ(ruby.curPrize, 31);
  // Now he names 31 + 30 = 61, which beats 40, and the price stops at 41.
  bid("linden", ruby, 30, true);
  EXPECT_EQ(told("linden"), RESULT_AUCTION_BID);
  EXPECT_EQ(ruby.curPrize, 41) << "one step above the other's highest";
  // A hundred steps would pass the final price, so 80 is what she needs. She has 60, because the
  // 40 returned to her still lie in the mail.
  bid("hazel", ruby, 100);
  EXPECT_EQ(told("hazel"), RESULT_NO_DIAMONDS);
  setMoney(bag("hazel"), DIAMONDS, 80);
  bid("hazel", ruby, 100);
  EXPECT_EQ(told("hazel"), RESULT_AUCTION_BOUGHT);
  EXPECT_EQ(last<G2C_EMAIL_LIST>("hazel").mails.back().title, MAIL_WON);
}

// What an earlier version took for a bid may be more than an item costs since an update.
TEST_F(AuctionTest, WhereAFinalPriceHasFallenNobodyLosesAnything) {
  for (const char* name : PLAYERS) setMoney(bag(name), DIAMONDS, 1000);
  const auto mail = [&](const char* name) { return last<G2C_EMAIL_LIST>(name).mails.back(); };
  onlyRuby("rowan", 20);
  // A price of 300 lies above the 80 for which a ruby is bought. Without a bidder the auction must
  // end unsold and not be charged to anybody.
  house().auctions.back().shown.curPrize = 300;  // nobody has bid yet
  send("hazel", C2G_AUCTION_ITEM_LIST{});
  EXPECT_EQ(mail("rowan").title, MAIL_UNSOLD);

  const AuctionRecord& ruby = onlyRuby("rowan", 20);
  bid("hazel", ruby, 50, true);
  // Hazel's stake of 400 covers the final price by far, so linden's attempt to buy makes her the
  // winner at 80. He pays nothing and she gets 320 back.
  house().auctions.back().held = 400;
  bid("linden", ruby, 100);
  EXPECT_EQ(bag("linden").money(DIAMONDS), 1000);
  EXPECT_EQ(mail("hazel").title, MAIL_WON);
  EXPECT_EQ(mail("hazel").momey.at(0).amount, 400 - 80);
}

TEST_F(AuctionTest, WhatTheClientSaysIsChecked) {
  // A copy, so that the rows below keep the number and the price of 20 from the start.
  const AuctionRecord ruby = onlyRuby("rowan", 20);
  setMoney(bag("hazel"), DIAMONDS, 1000);
  struct {
    C2G_AUCTION_ITEM_PRIZE bid;
    int answer;
  } const bids[] = {
      {{ruby.uId, 0, 1, 19}, RESULT_AUCTION_MOVED},    {{ruby.uId, 0, 0, 20}, RESULT_AUCTION_REFUSED},
      {{ruby.uId, 0, -5, 20}, RESULT_AUCTION_REFUSED}, {{ruby.uId, 0, 101, 20}, RESULT_AUCTION_REFUSED},
      {{ruby.uId + 1, 0, 1, 20}, RESULT_AUCTION_GONE},
  };
  for (const auto& [bid, answer] : bids) {
    send("hazel", bid);
    EXPECT_EQ(told("hazel"), answer);
  }
  const int64_t rubies = bag("hazel").put(RUBY, 3).id, sword = bag("hazel").put(1001, 1).id;
  // A ruby may not start below 10 nor at its final price of 80, and three hours is no length on
  // offer. The same rubies at 20 for two hours pass these checks further down and fail only for
  // want of diamonds.
  for (const C2G_AUCTION_ON_SHELF& offer :
       {C2G_AUCTION_ON_SHELF{rubies, 9, 2}, {rubies, 80, 2}, {rubies, 20, 3}, {sword, 20, 2}, {rubies + 99, 20, 2}}) {
    send("hazel", offer);
    EXPECT_EQ(told("hazel"), RESULT_AUCTION_REFUSED);
  }
  constexpr int CHARM = 40201;
  send("hazel", C2G_AUCTION_ON_SHELF{bag("hazel").put(CHARM, 1).id, 180, 2});
  EXPECT_EQ(told("hazel"), RESULT_AUCTION_LISTED) << "too dear, but nobody has spent the day's diamonds on her yet";
  setMoney(bag("hazel"), DIAMONDS, 1);
  send("hazel", C2G_AUCTION_ON_SHELF{rubies, 20, 2});
  EXPECT_EQ(told("hazel"), RESULT_NO_DIAMONDS);
  EXPECT_EQ(bag("hazel").money(DIAMONDS), 1);
}

// Whatever players and the others do, also over midnight and while the realm is closed.
TEST_F(AuctionTest, NothingIsEverLostOrMade) {
  hasOffers = false;
  open();
  // The fixed seed makes every run the same, so a failure after a given turn can be repeated.
  std::mt19937 random{5};
  const auto below = [&](int most) { return int(random() % unsigned(most)); };
  std::map<int, int64_t> before{{COINS, 0}, {DIAMONDS, 0}};
  for (const char* name : PLAYERS) {
    setMoney(bag(name), DIAMONDS, 2000);
    for (const auto& [entry, item] : realm::auctionItems()) bag(name).put(entry, 50);
  }
  for (const auto& [entry, item] : realm::auctionItems()) before[entry] = 0;
  // The sums are taken after all gifts have been handed out, since from here on nothing may come
  // in from outside.
  for (auto& [entry, count] : before) count = all(entry);

  int led = 0, listed = 0;
  for (int i = 0; i < 4000; ++i) {
    const char* name = PLAYERS[below(3)];
    now += below(400);
    if (i % 500 == 499) {
      now += below(40) * HOUR;
      open();
    }
    // These are taken after a possible open(), which replaces the realm. The mails are a copy,
    // because the messages sent below bring newer lists.
    const auto& items = bag(name).all();
    const auto& auctions = house().auctions;
    const std::vector<MailRecord> mails = last<G2C_EMAIL_LIST>(name).mails;
    switch (below(6)) {
      case 0: {
        const auto& [entry, item] = *std::next(realm::auctionItems().begin(), below(int(realm::auctionItems().size())));
        const ItemRecord* piece = findBy(items, &ItemRecord::entry, entry);
        // The price runs from 0.5 to 9.4 times the least one, for a ruby from 5 to 94, so some
        // offers are too low and some too dear. Refused offers must leave the sums alone as well.
        if (piece) send(name, C2G_AUCTION_ON_SHELF{piece->id, item.minPrize * (5 + below(90)) / 10, 2 + below(2) * 6});
        break;
      }
      case 1: running->beat(); break;
      case 2: send(name, C2G_EMAIL_ALL{}); break;
      case 3:
        // The second request for the same mail must bring nothing more. The mail removed
        // afterwards is drawn at random and may still hold something, which must not vanish with
        // it.
        for (int twice = 0; twice < 2 && !mails.empty(); ++twice) send(name, C2G_EMAIL_GET_ANNEX{mails.back().id});
        if (!mails.empty()) send(name, C2G_EMAIL_REMOVE{mails[size_t(below(int(mails.size())))].id});
        break;
      default:
        if (!auctions.empty()) bid(name, auctions[size_t(below(int(auctions.size())))].shown, 1 + below(12), below(2));
    }
    const int answer = told(name);
    listed += answer == RESULT_AUCTION_LISTED;
    led += answer == RESULT_AUCTION_BID;
    if (i % 100 == 0)
      for (const auto& [entry, count] : before) ASSERT_EQ(all(entry), count) << "of " << entry << " after " << i;
  }
  // Without these two a run in which every message was refused would pass, since nothing would
  // have moved.
  EXPECT_GT(listed, 100);
  EXPECT_GT(led, 100);
}

// Heroes who are made up to feed one player bring him little; friends who sell to each other hardly ever notice.
struct OneDayAtTheAuction : AuctionTest {
  static constexpr int CRYSTAL = 40033;  // starts at 20, rises by 2, and nobody buys it at once
  OneDayAtTheAuction() {
    // The clock starts at 22:13 UTC, so this is 12:13 of the next day. Auctions of two hours end
    // on the same day and those of 24 hours on the next.
    now += 14 * HOUR;  // noon
    for (const char* name : PLAYERS) setMoney(bag(name), DIAMONDS, 10'000);
    rest();
  }
  void rest() { house().nextMove = now + DAY; }  // those who live here
  int64_t list(const char* seller, int price, int hours = 2, int entry = CRYSTAL) {
    sell(seller, price, hours, entry);
    return house().auctions.back().shown.uId;
  }
  const AuctionRecord& shown(int64_t auction) {
    // The auction is looked up by its number each time, as others come and go in the list. It must
    // still be there, for the result is used unchecked.
    return std::ranges::find(house().auctions, auction, [](const auto& each) { return each.shown.uId; })->shown;
  }
  // What the bidder reads; whoever is refused has paid nothing.
  int bidFor(const char* name, int64_t auction, int steps = 1, bool raises = false) {
    const int64_t before = bag(name).money(DIAMONDS);
    bid(name, shown(auction), steps, raises);
    const int answer = told(name);
    EXPECT_EQ(bag(name).money(DIAMONDS) == before, answer != RESULT_AUCTION_BID && answer != RESULT_AUCTION_BOUGHT);
    return answer;
  }
  void pass(int64_t seconds) {
    now += seconds;
    // This has to come before the request. After pass(DAY) the next move of the others would be
    // due at just that moment.
    rest();
    send("linden", C2G_AUCTION_ITEM_LIST{});
  }
};

TEST_F(OneDayAtTheAuction, BringsASellerOnlySoMuchFromOtherPlayers) {
  const int64_t first = list("rowan", 900), second = list("rowan", 500), third = list("rowan", 90);
  EXPECT_EQ(bidFor("hazel", first), RESULT_AUCTION_BID);
  EXPECT_EQ(bidFor("linden", second, 1, true), RESULT_AUCTION_BID);
  EXPECT_EQ(bidFor("hazel", third, 4), RESULT_AUCTION_SELLER_PAID) << "902 + 502 + 98";
  EXPECT_EQ(bidFor("hazel", third, 3), RESULT_AUCTION_BID) << "902 + 502 + 96, no more than anybody may have";
  EXPECT_EQ(bidFor("linden", third), RESULT_AUCTION_SELLER_PAID);
  // Linden's 904 would take the place of hazel's 902: 904 + 502 + 96 is 1502, and 1500 is the
  // most.
  EXPECT_EQ(bidFor("linden", first), RESULT_AUCTION_SELLER_PAID) << "whoever is outbid pays less than he does";
  EXPECT_EQ(bidFor("hazel", list("linden", 1400)), RESULT_AUCTION_BID) << "another seller has a day of his own";

  const int64_t late = list("rowan", 1200, 24);
  EXPECT_EQ(bidFor("hazel", late), RESULT_AUCTION_BID) << "that is paid tomorrow";
  const int64_t ruby = list("rowan", 20, 24, RUBY);
  // A hundred steps buy the ruby for 80 at once, so they count today, where 1500 are used up,
  // although the auction itself runs until tomorrow.
  EXPECT_EQ(bidFor("hazel", ruby, 100), RESULT_AUCTION_SELLER_PAID) << "and this at once";
  pass(2 * HOUR + 1);
  EXPECT_EQ(bidFor("linden", list("rowan", 20)), RESULT_AUCTION_SELLER_PAID) << "what is sold has been paid";
  // It is now 00:13. Only the 1202 of the long auction count for the new day, and 1202 + 80 still
  // fits.
  pass(10 * HOUR);
  EXPECT_EQ(bidFor("linden", ruby, 100), RESULT_AUCTION_BOUGHT) << "a new day has begun";
  EXPECT_EQ(bidFor("linden", list("rowan", 300)), RESULT_AUCTION_SELLER_PAID) << "1202 + 80 + 302";
}

// The house bids for a leader who has paid in more, so another one's bid may make him pay it.
TEST_F(OneDayAtTheAuction, CountsWhatIsPaidAndNotWhatIsPaidIn) {
  const int64_t dear = list("rowan", 1470), cheap = list("rowan", 20);
  EXPECT_EQ(bidFor("linden", dear), RESULT_AUCTION_BID);
  EXPECT_EQ(bidFor("hazel", cheap, 100, true), RESULT_AUCTION_BID) << "for 22 of his 220";
  // 1472 + 22 fit into the day's 1500. Linden's ten steps offer 42, below hazel's highest, so the
  // house would raise her beyond that and the seller's day would pass 1510. The bid is refused and
  // the price stays.
  EXPECT_EQ(bidFor("linden", cheap, 10), RESULT_AUCTION_SELLER_PAID);
  EXPECT_EQ(shown(cheap).curPrize, 22);
}

TEST_F(OneDayAtTheAuction, BringsABuyerOnlySoManyThingsOfOtherPlayers) {
  std::vector<int64_t> things;
  for (int i = 0; i < PLAYERS_SELL_A_DAY; ++i) {
    things.push_back(list("rowan", 20));
    EXPECT_EQ(bidFor("hazel", things.back()), RESULT_AUCTION_BID);
  }
  const int64_t last = list("linden", 20);
  EXPECT_EQ(bidFor("hazel", last), RESULT_AUCTION_NO_MORE);
  EXPECT_EQ(bidFor("linden", things[0]), RESULT_AUCTION_BID);
  EXPECT_EQ(bidFor("hazel", last), RESULT_AUCTION_BID) << "whoever is outbid has a bid left";
  pass(2 * HOUR + 1);
  EXPECT_EQ(bidFor("hazel", list("linden", 20)), RESULT_AUCTION_NO_MORE) << "what he has bought counts";
  house().list({900001, "", "Falk"}, RUBY, 20, AUCTION_TIMES[0], now);
  EXPECT_EQ(bidFor("hazel", house().auctions.back().shown.uId), RESULT_AUCTION_BID) << "those who live here sell on";
  pass(10 * HOUR);
  EXPECT_EQ(bidFor("hazel", list("linden", 20)), RESULT_AUCTION_BID);
}

// What earlier versions have let him lead is his, and a price that nobody may pay is not listed.
TEST_F(OneDayAtTheAuction, PaysInFullWhatIsLedAlready) {
  const int64_t crystal = list("rowan", 20);
  bidFor("hazel", crystal);
  realm::Auction& auction = house().auctions.back();
  // Price and stake are set together, so that the winner has nothing to get back.
  auction.shown.curPrize = auction.held = 5000;
  pass(2 * HOUR + 1);
  EXPECT_EQ(last<G2C_EMAIL_LIST>("rowan").mails.back().momey.at(0).amount, 4900);
  EXPECT_EQ(last<G2C_EMAIL_LIST>("hazel").mails.back().title, MAIL_WON);
  setMoney(bag("rowan"), DIAMONDS, 100);
  // The first step from 1499 leads to 1501, more than a seller may get in a day. The refusal costs
  // no fee.
  sell("rowan", 1499, 2, CRYSTAL);
  EXPECT_EQ(told("rowan"), RESULT_AUCTION_TOO_DEAR);
  EXPECT_EQ(bag("rowan").money(DIAMONDS), 100);
}

// Nobody may be there when an auction ends. It is paid as somebody comes back, and counts for the day before.
TEST_F(OneDayAtTheAuction, LeavesTheNextDayWholeWhenEverybodyWasAway) {
  EXPECT_EQ(bidFor("hazel", list("rowan", 1400)), RESULT_AUCTION_BID);
  for (int i = 0; i < PLAYERS_SELL_A_DAY - 1; ++i) EXPECT_EQ(bidFor("hazel", list("linden", 20)), RESULT_AUCTION_BID);
  // The auctions ended at 14:13 yesterday and are settled only now. Were they counted today, rowan
  // would stand at 1402 already and hazel would have no purchase left, so both bids below would
  // fail.
  pass(DAY);
  EXPECT_EQ(bidFor("linden", list("rowan", 1400)), RESULT_AUCTION_BID);
  EXPECT_EQ(bidFor("hazel", list("linden", 20)), RESULT_AUCTION_BID);
}

TEST_F(AuctionTest, SellsAsWellWhileEverybodyIsAway) {
  const auto sold = [&] {
    send("rowan", C2G_AUCTION_RECORD_LIST{});
    return last<G2C_AUCTION_RECORD_LIST>("rowan").notes.size();
  };
  for (const int days : {2, 3, 60}) {
    setMoney(bag("rowan"), DIAMONDS, 1000);  // for the fees
    for (int i = 0; i < 8; ++i) sell("rowan", 10);
    // The count is read after the listing, because earlier rounds have left notes of their own. At
    // least six of the eight rubies must find a buyer among those who live here.
    const size_t before = sold();
    now += days * 24 * HOUR;
    open();
    send("rowan", C2G_AUCTION_ITEM_LIST{});
    EXPECT_GE(sold(), before + 6) << days;
  }
}

TEST_F(AuctionTest, NothingIsHeldForAYearAfterTheClockWasAhead) {
  now += 365 * 24 * HOUR;
  // This auction ends a year and two hours after the time to which the clock now returns. It must
  // not stand in the list with such an end.
  sell("rowan", 20);
  now -= 365 * 24 * HOUR;
  send("hazel", C2G_AUCTION_ITEM_LIST{});
  for (const AuctionRecord& auction : last<G2C_AUCTION_ITEM_LIST>("hazel").items)
    EXPECT_LE(auction.endTime, now + 24 * HOUR);
}

}  // namespace
