/*
 * Holds the realm to what it owes a player: accounts outlive updates and damaged files, each
 * message gets its answer, and workshop, bag and pets refuse what the rules forbid. The tests
 * about files open a realm::Realm on a path; its end saves, and the next Realm on that path reads
 * the result. Most others start with a Player, put level, money or gear straight into the parts of
 * his session, send the order to be tested and compare the bag with what it was. The beat ILL is
 * shared by the whole program and stays quiet but for one test.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <set>

#include "engine/core/Fault.h"
#include "engine/core/Log.h"
#include "game/net/Campaign.h"
#include "game/net/Deal.h"
#include "game/net/Equip.h"
#include "game/net/Fight.h"
#include "game/net/Formation.h"
#include "game/net/Item.h"
#include "game/net/Login.h"
#include "game/net/Pay.h"
#include "game/net/Pet.h"
#include "game/net/PetEvent.h"
#include "game/net/PetGear.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"

namespace {

// A player who comes back after an update keeps everything and finds what is new.
TEST(RealmTest, AnOlderAccountGetsWhatHasComeSince) {
  const TestFolder folder;
  const std::string file = folder.path + "realm.json";
  // Written as an old file would be: gold inside the hero, points with the trials, and a bag of
  // items without a ledger.
  std::ofstream(file) << R"({"rowan": {"hero": {"name": "Rowan", "level": 7, "gold": 80}, "braveTrials": {"points": 9}},
                             "hazel": {"hero": {"name": "Hazel"}, "bag": {"items": [{"entry": 40001, "count": 4}]}}})";
  {
    realm::Realm realm(file);
    realm::Account& account = realm.account("rowan");
    realm::Bag& bag = account.part<realm::Bag>();
    EXPECT_EQ(account.part<realm::Hero>().level, 7);
    EXPECT_FALSE(bag.all().empty());
    // Throws away what the realm has put into the bag, so that the second opening shows whether
    // the gift is made once or at each start.
    empty(bag);
    EXPECT_GE(bag.money(DIAMONDS), 80) << "it lay with the hero once";
    EXPECT_EQ(bag.money(TRIAL_POINTS), 9);
    const realm::Bag& old = realm.account("hazel").part<realm::Bag>();
    // The ledger must begin with what the bag already holds. One that began at nothing would
    // disagree with the wealth from the first day.
    EXPECT_EQ(old.ledger().sums(), old.wealth()) << "nobody had kept a ledger";
  }
  // The block above had to close first, because the realm writes its file when it ends.
  realm::Realm later(file);
  EXPECT_TRUE(later.account("rowan").part<realm::Bag>().all().empty());
  EXPECT_EQ(later.account("rowan").part<realm::Bag>().money(TRIAL_POINTS), 9);
}

// Whoever sells nothing has thousands of pieces after some years.
TEST(RealmTest, WhatTheFileHadOfABagIsNotKeptBesideIt) {
  realm::Realm realm;
  realm.account("oak").part<realm::Bag>().put(1001, 1);
  const engine::Value kept = realm.account("oak").save();
  realm::Realm later;
  // Loads the saved account behind the realm's back, so that its parts are still raw values when
  // account() is asked for it.
  later.accounts()["oak"].load(kept);
  realm::Account& oak = later.account("oak");
  EXPECT_GT(oak.part<realm::Bag>().count(1001), 0);
  // Once the bag has been built from its raw value, that value is dropped. Keeping both would hold
  // each piece twice in memory, and saving must still give the same result as before.
  EXPECT_TRUE(oak.stored(realm::Bag::NAME).isNothing());
  EXPECT_EQ(oak.save(), kept);
}

// Friends, teams and mines are kept by these numbers: another compiler must not change them.
TEST(RealmTest, HeroesHaveTheSameNumbersEverywhere) {
  // The samples are an empty name, plain letters, digits and a letter beyond ASCII. The bytes of
  // that last one are above 127, where a signed and an unsigned char differ, and which of them
  // char is depends on the compiler.
  const std::pair<const char*, int64_t> HEROES[] = {{"", 1499636032463970},
                                                    {"rowan", 1095133003457430},
                                                    {"eight888", 3023923394746919},
                                                    {"Zo\u00eb of the long name", 2499033312657637}};
  for (const auto& [account, id] : HEROES) EXPECT_EQ(realm::heroIdOf(account), id) << account;
}

struct Tower {
  static constexpr auto NAME = "tower";
  int32_t height = 3;
  FIELDS(height)
};
// Shares its NAME with Tower but has other fields. Parts are found by that name, so without a
// check of the type a number would be read as a string.
struct OtherTower {
  static constexpr auto NAME = "tower";
  std::string guard;
  FIELDS(guard)
};
TEST(RealmTest, TwoFeaturesOfOneNameDoNotShareTheirMemory) {
  realm::Account account;
  EXPECT_EQ(account.part<Tower>().height, 3);
  // The second type is turned away instead of being given the memory of the first.
  EXPECT_THROW(account.part<OtherTower>(), engine::Fault);
}

// Who goes on from a damaged file finds what was saved before, and is told.
TEST(RealmTest, ADamagedFileGivesWayToItsEarlierCopy) {
  const TestFolder folder;
  const std::string file = folder.path + "realm.json";
  // Two lives of the same realm: the first saves level 7, and the second saves level 8 and thereby
  // makes the first file the earlier copy. That is why level 7 is what the damage below leaves.
  for (const int level : {7, 8}) {
    realm::Realm realm(file);
    auto& hero = realm.account("rowan").part<realm::Hero>();
    hero.name = "Rowan";
    hero.level = level;
  }
  std::ofstream(file) << R"({"rowan": {"hero": {"na)";
  {
    realm::Realm realm(file);
    EXPECT_EQ(realm.loss, RESULT_EARLIER_ACCOUNTS);
    EXPECT_EQ(realm.account("rowan").part<realm::Hero>().level, 7);
    // Opened while the first realm still runs and has saved nothing, so it must find the earlier
    // copy as well.
    realm::Realm next(file);  // as if this one had been killed before it saved anything
    EXPECT_EQ(next.account("rowan").part<realm::Hero>().level, 7);

    // Logs in, notes the answer and then enters the game. Entering is what counts as having
    // played, so asking for the same account again gives another answer.
    const auto isTold = [&](const char* account) {
      Visitor visitor(realm);
      visitor.send(C2G_LOGIN{account});
      const int told = visitor.refusal();
      visitor.send(C2G_ENTER_GAME{});
      return told == RESULT_EARLIER_ACCOUNTS;
    };
    EXPECT_FALSE(isTold("hazel")) << "she is new, and has lost nothing";
    EXPECT_TRUE(isTold("rowan"));
    EXPECT_FALSE(isTold("rowan")) << "he has played since";
  }
  // The realm above has saved on its end, so the file is whole again and the loss is no longer
  // reported.
  realm::Realm healthy(file);
  EXPECT_EQ(healthy.loss, 0);
  EXPECT_EQ(healthy.account("rowan").part<realm::Hero>().level, 7);
}

// Whatever stumbles there, the player is told, and can go on.
TEST(RealmTest, NobodyWaitsForAnAnswerThatStumbles) {
  Player player;
  realm::Session& session = *player.session;
  // The hero fights a copy of his own team, which spares the test any enemy of its own. The copy
  // has to be made before oppose() changes the record.
  BattleRecord record = realm::musterHero(session, FIGHT_TYPE_COMMON, BattleQueueType::Campaign);
  realm::oppose(record, BattleRecord(record));
  // Throws where the prizes would be reckoned. The return type is spelled out because a body that
  // only throws gives none to deduce.
  const auto settle = [](realm::Session&, const BattleRecord&) -> FightResult {
    throw std::runtime_error("no prizes");
  };
  ASSERT_TRUE(realm::beginFight(session, record, settle));
  player.send(C2G_FIGHT_FAST_END{});
  // The result reaches the player although settling it has failed; without it he could not leave
  // the battle.
  EXPECT_TRUE(player.heard.contains(messageIdOf<G2C_FIGHT_RESULT>));
  player.send(C2G_FIGHT_LEAVE{});
  EXPECT_FALSE(realm::isFighting(session));

  // Sends the number of a message and none of its fields, so reading it fails inside the realm and
  // not in the test.
  engine::NetPackWriter cutShort;
  cutShort.WriteUShort(messageIdOf<C2G_FIGHT_CMD>);
  player.realm.receive(session, cutShort.body());
  EXPECT_EQ(player.refusal(), RESULT_STUMBLED);
}

bool isIll = false;
// Being global, this beat runs for the players of every realm in the program, so the flag must be
// off outside its one test. The plus sign turns the lambda into a plain function pointer.
const realm::Beat ILL(+[](realm::Session&) {
  if (isIll) throw std::runtime_error("no such row");
});

TEST(RealmTest, TheLogNamesTheBeatThatStumbles) {
  Player player;
  // A beat of this kind is called with a session, so without a player in the realm it would not
  // stumble at all.
  player.realm.players = {player.session.get()};
  std::string told;
  const engine::LogListener listener([&](engine::LogLevel, std::string_view text) { told += text; });
  isIll = true;
  player.realm.beat();
  // Put back at once, before the checks, so that no later test has a stumbling beat.
  isIll = false;
  // The log has to name the file in which the beat was made, and the words of the exception beside
  // it.
  EXPECT_NE(told.find("beat RealmTest.cpp:"), told.npos) << told;
  EXPECT_NE(told.find("no such row"), told.npos) << told;
}

// Until the client is told that an order is done, it holds back all others like it, and the player waits at a door.
TEST(RealmTest, AMessageIsAnsweredAndThenOverWhateverComesOfIt) {
  realm::Realm realm;
  std::vector<uint16_t> told;
  const auto session =
      realm.enter([&](const std::string& body) { told.push_back(engine::NetPackReader(body).ReadUShort()); });
  // Has a name and an account but is not yet among the realm's players, which is the state that
  // the first order is sent in.
  session->name = "rowan";
  session->account = &realm.sample("rowan");
  const auto say = [&](uint16_t id, const std::string& fields) {
    engine::NetPackWriter writer;
    writer.WriteUShort(id);
    // Emptied before each message, so that told holds the answers to this one alone, in their
    // order.
    told.clear();
    realm.receive(*session, writer.body() + fields);
  };
  // Packs the fields without the number of the message, which say() writes in front. An empty
  // string therefore makes a message that ends right after its number.
  const auto packed = [](const auto& message) {
    engine::NetPackWriter writer;
    writeField(writer, message);
    return writer.body();
  };
  constexpr uint16_t BUY = messageIdOf<C2G_BUY_WITH_DIAMONDS>, TRADE = messageIdOf<C2G_ITEM_TRADE_SALE>,
                     NOBODYS = 65000;
  const std::string coins = packed(C2G_BUY_WITH_DIAMONDS{BUY_COINS});
  say(BUY, coins);
  EXPECT_EQ(told, std::vector{messageIdOf<G2C_ANSWERED>}) << "he does not play yet";

  realm.players.insert(session.get());
  session->part<realm::Hero>().level = 1;
  // Enough for the first purchase but not for the same one again, which turns the first two cases
  // into done and refused. Level 1 keeps trading closed for the fourth.
  setMoney(session->part<realm::Bag>(), DIAMONDS, 20);
  const std::tuple<const char*, uint16_t, std::string> cases[] = {
      {"done", BUY, coins},
      {"refused", BUY, coins},
      {"without effect", BUY, packed(C2G_BUY_WITH_DIAMONDS{BoughtWithDiamonds(99)})},
      {"of a closed feature", TRADE, packed(C2G_ITEM_TRADE_SALE{51001, 1})},
      {"cut short", BUY, ""},
      {"no order", messageIdOf<C2G_WAR_FORMATION_INFO>, ""},
  };
  for (const auto& [what, id, fields] : cases) {
    say(id, fields);
    ASSERT_GE(told.size(), 2u) << what;
    // The first such message must also be the last thing told, which proves in one step that it
    // comes once and after all else.
    EXPECT_EQ(std::ranges::find(told, messageIdOf<G2C_ANSWERED>), told.end() - 1) << what;
  }
  say(NOBODYS, "");
  // Even a number that nobody handles is answered, with nothing else beside it.
  EXPECT_EQ(told, std::vector{messageIdOf<G2C_ANSWERED>});
}

// A large bag takes long on a narrow line.
TEST(RealmTest, ThePlayerHearsOfTheItemsThatHaveChangedAndOfNoOthers) {
  Player player;
  realm::Session& session = *player.session;
  realm::Bag& bag = session.part<realm::Bag>();
  // Gives what one sending would tell, and an empty message if nothing was sent, so that silence
  // can be checked like any other answer.
  const auto news = [&] {
    player.heard.erase(messageIdOf<G2C_ITEMS>);
    realm::sendItems(session);
    return player.heard.contains(messageIdOf<G2C_ITEMS>) ? player.last<G2C_ITEMS>() : G2C_ITEMS{};
  };
  const int64_t potions = bag.put(40001, 5).id, debris = bag.put(40002, 1).id;
  // The first sending tells of the whole bag, since the client knows nothing yet; the second has
  // nothing left to tell.
  EXPECT_GT(news().changed.size(), 2u);
  EXPECT_TRUE(news().changed.empty());
  realm::take(session, potions, 1);
  bag.put(40001, 1);  // as many again as before, but the client knows of one less
  // Removes the whole stack, so the piece must be named among those that are gone and not among
  // the changed ones.
  bag.remove(debris, bag.find(debris)->count);
  const G2C_ITEMS changed = news();
  ASSERT_EQ(changed.changed.size(), 1u);
  EXPECT_EQ(changed.changed[0].id, potions);
  EXPECT_EQ(changed.gone, std::vector{debris});
  // This flag would tell the client that the list is the whole bag, and the items not named in it
  // would be lost to it.
  EXPECT_FALSE(changed.all);
}

// Whatever a beginner wears or brings along is his own, and he has made nothing of the sample's wealth.
TEST(RealmTest, ANewHeroBeginsAsABeginner) {
  realm::Realm realm;
  realm::Account& account = realm.account("wren");
  const auto& hero = account.part<realm::Hero>();
  EXPECT_EQ(hero.level, 1);
  EXPECT_EQ(hero.faction, 0);
  EXPECT_LT(account.part<realm::Bag>().money(COINS), 5000);
  EXPECT_EQ(account.part<realm::Company>().pets.size(), 4u);
  for (const ItemRecord& item : account.part<realm::Bag>().all()) EXPECT_FALSE(item.isWorn());
  EXPECT_LT(account.part<realm::Bag>().all().size(), 5u);
  // The sample of the same realm keeps its wealth, so the small bag above is the beginner's own
  // and not a sample that came out poor.
  EXPECT_GT(realm.sample("rowan").part<realm::Bag>().all().size(), 50u);
}

// A start with the clock ahead must not keep stamina from coming back for just as long.
TEST(RealmTest, StaminaComesBackAfterTheClockWasAhead) {
  constexpr int64_t NOW = 1'700'000'000, YEAR = 365 * 86400, HOUR = 3600;
  Player player;
  auto& bag = player.session->part<realm::Bag>();
  // Sets the clock to a fixed time and sends an order that leads to no battle, so that the only
  // thing it moves is the reckoning of stamina.
  const auto lookAt = [&](int64_t time) {
    player.realm.now = [time] { return time; };
    player.send(C2G_FIGHT_ENTER_CAMPAIGN{});  // no such stage, but stamina is reckoned up to now
  };
  lookAt(NOW + YEAR);
  // Set after the look into the future, so that whatever that year has brought is overwritten and
  // the sum starts from 50.
  setMoney(bag, STAMINA, 50);
  // Lets the reckoning go back with the clock. Were it to stay a year ahead, the hour that follows
  // would bring nothing.
  lookAt(NOW);
  lookAt(NOW + HOUR);
  // An hour brings ten, one for every six minutes: 50 + 10 = 60.
  EXPECT_EQ(bag.money(STAMINA), 60);
}

// Whatever the dice say, the seventh attempt works at the latest, and each one costs its material.
TEST(RealmTest, AFormationIsRaisedInTheEnd) {
  Player player;
  openAllFeatures(*player.session);
  auto& hero = player.session->part<realm::Hero>();
  auto& bag = player.session->part<realm::Bag>();
  const auto wedge = [&] { return player.last<G2C_WAR_FORMATION_INFO>().formationInfo.at(0); };
  constexpr int SILVER = 60002;
  bag.put(SILVER, 1000);
  hero.sacrifice = 0;
  player.send(C2G_WAR_FORMATION_INFO{});
  // With sacrifice level 0 the first order teaches the first formation, the second cannot raise
  // it, and the third cannot teach the next one.
  for (const int formation : {1, 1, 2}) player.send(C2G_WAR_FORMATION_LEVEL{formation});
  EXPECT_EQ(wedge().level, 1) << "the first one can be learned as soon as there are any";
  EXPECT_EQ(player.last<G2C_WAR_FORMATION_INFO>().formationInfo.at(1).level, 0);
  hero.sacrifice = 5;

  const int silver = bag.count(SILVER);
  // A fixed seed makes the first attempt fail each time, so that the count of failures can be
  // checked before luck comes in.
  player.realm.random.seed(1);  // its first number brings no luck
  player.send(C2G_WAR_FORMATION_LEVEL{1});
  EXPECT_EQ(wedge().failedCount, 1) << "which makes the next attempt likelier";
  // Starts at 1 because the failed attempt above counts. The limit of 10 ends the loop even if the
  // seventh attempt does not work.
  int attempts = 1;
  for (; wedge().level == 1 && attempts < 10; ++attempts) player.send(C2G_WAR_FORMATION_LEVEL{1});
  EXPECT_LE(attempts, 7);
  EXPECT_EQ(wedge().level, 2);
  EXPECT_EQ(wedge().failedCount, 0);
  // Two pieces are taken for each attempt, whether it works or not: three attempts would cost six.
  EXPECT_EQ(bag.count(SILVER), silver - 2 * attempts);
  player.send(C2G_WAR_FORMATION_LEVEL{1});  // the next one needs sacrifice level 10
  EXPECT_EQ(bag.count(SILVER), silver - 2 * attempts);

  player.send(C2G_WAR_FORMATION_SET{2});
  player.send(C2G_WAR_FORMATION_INFO{});
  EXPECT_EQ(player.last<G2C_WAR_FORMATION_INFO>().formationUsed, 1) << "nobody has learned the other";
}

// The workshop takes the whole price or does nothing, and never raises gear above its hero or its wearer.
TEST(RealmTest, GearIsEnhancedForItsPrice) {
  Player player;
  openAllFeatures(*player.session);
  auto& hero = player.session->part<realm::Hero>();
  auto& bag = player.session->part<realm::Bag>();
  constexpr int SWORD = 3001, PLAIN = 1001, ORE = 60011, SPARK = 60005, FOX = 101;
  const int64_t id = bag.put(SWORD, 1).id, plain = bag.put(PLAIN, 1).id;
  const auto level = [&] { return bag.find(id)->enhance_level; };
  bag.find(id)->enhance_level = 10;
  hero.level = 38;
  setMoney(bag, COINS, 1'000'000);
  realm::takeOf(*player.session, ORE, bag.count(ORE));

  // The order for one level, the order for all levels and one for another sword: each lacks ore,
  // so none may touch the level or the coins.
  player.send(C2G_ITEM_EQUIP_STRENGTHEN{id});
  player.send(C2G_EQUIP_ALL_ENHANCE{id});
  player.send(C2G_ITEM_EQUIP_STRENGTHEN{plain});
  EXPECT_EQ(level(), 10);
  EXPECT_EQ(bag.money(COINS), 1'000'000) << "without ore the coins stay";
  // Five pieces of ore pay for two levels at two each and leave one, which is why 10 becomes 12.
  // The order for all levels stops where the next one can't be paid in full.
  bag.put(ORE, 5);
  const int score = bag.find(id)->equip_score;
  player.send(C2G_EQUIP_ALL_ENHANCE{id});
  EXPECT_EQ(level(), 12) << "a level takes two";
  EXPECT_EQ(bag.count(ORE), 1);
  EXPECT_GT(bag.find(id)->equip_score, score);

  bag.put(ORE, 1000);
  // Puts the sword on the fox by hand, since just the limit is wanted here. Ore and coins are
  // plenty, so what stops the work is the level of its wearer.
  bag.find(id)->store = ItemRecord::WORN_BY_PET;
  bag.find(id)->equip_owner = FOX;
  player.send(C2G_EQUIP_ALL_ENHANCE{id});
  EXPECT_EQ(level(), player.session->part<realm::Company>().find(FOX)->level);
  bag.find(id)->store = 0;
  // Back in the bag the hero's own level 38 is the limit. The order for a single level is sent at
  // that limit and must not step over it.
  player.send(C2G_EQUIP_ALL_ENHANCE{id});
  player.send(C2G_ITEM_EQUIP_STRENGTHEN{id});
  EXPECT_EQ(level(), 38);

  // the first star always holds; it wants sparks, powder and some enhancing
  const int sparks = bag.count(SPARK);
  hero.level = 40;
  // Takes away one condition at a time: first the powder, then the enhancing. Neither refusal may
  // use up sparks, so the two that are missing at the end belong to the third order.
  setMoney(bag, POWDER, 0);
  player.send(C2G_EQUIP_ADD_STAR{id});
  EXPECT_EQ(bag.count(SPARK), sparks);
  setMoney(bag, POWDER, 1000);
  bag.find(id)->enhance_level = 1;
  player.send(C2G_EQUIP_ADD_STAR{id});
  EXPECT_EQ(bag.find(id)->equip_star, 0);
  bag.find(id)->enhance_level = 38;
  player.send(C2G_EQUIP_ADD_STAR{id});
  EXPECT_EQ(bag.find(id)->equip_star, 1);
  EXPECT_EQ(bag.count(SPARK), sparks - 2);
}

// What a client asks beyond the rules is refused: all words locked, a second roll over the first, one good word alone.
TEST(RealmTest, RefiningChangesTheFreeWordsAndNothingElse) {
  Player player;
  openAllFeatures(*player.session);
  auto& bag = player.session->part<realm::Bag>();
  constexpr int ARMOUR = 3103;
  const int64_t id = bag.put(ARMOUR, 1).id, water = bag.put(SHENGSHUI, 1).id;
  const int waters = bag.count(SHENGSHUI);
  // Looked up anew on each call, so that no reference is kept across orders that change the bag.
  const auto build = [&]() -> EquipBuild& { return bag.find(id)->equip_build; };
  const auto word = [&](int slot) { return toValue(build().wordTable.at(size_t(slot - 1))); };
  const engine::Value first = word(1), second = word(2), third = word(3);
  const int LOCK1 = appendValueField(1), LOCK2 = appendValueField(2), LOCK3 = appendValueField(3);
  setMoney(bag, COINS, 1'000'000);
  realm::takeOf(*player.session, WORD_LOCK, bag.count(WORD_LOCK));

  // Two locks cost twice LOCK_DIAMONDS, and the hero has one diamond less than that. Nothing may
  // be taken for an order that cannot be paid in full.
  setMoney(bag, DIAMONDS, 2 * LOCK_DIAMONDS - 1);
  player.send(C2G_EQUIP_XI_LIAN{id, {LOCK1, LOCK3}, water});
  player.send(C2G_EQUIP_XI_LIAN{id, {LOCK1, LOCK2, LOCK3}, water});
  EXPECT_TRUE(build().rebuild_value.empty());
  EXPECT_EQ(bag.count(SHENGSHUI), waters) << "the water stays with the rest of the price";

  bag.put(WORD_LOCK, 1);
  // A lock named twice counts once, and the number 7 locks nothing, so two words are locked. The
  // item pays for one and diamonds for the other, which leaves 2 x LOCK_DIAMONDS - 1 -
  // LOCK_DIAMONDS.
  player.send(C2G_EQUIP_XI_LIAN{id, {LOCK1, LOCK3, LOCK3, 7}, water});
  player.send(C2G_EQUIP_XI_LIAN{id, {}, water});
  EXPECT_EQ(bag.money(DIAMONDS), LOCK_DIAMONDS - 1) << "a lock item covers one word";
  EXPECT_EQ(bag.count(SHENGSHUI), waters - 1);
  // Just the second word was free, so one new word waits. It replaces the old one when it is
  // chosen and not before.
  ASSERT_EQ(build().rebuild_value.size(), 1u);
  const engine::Value rolled = toValue(build().rebuild_value[0]);
  EXPECT_EQ(word(2), second);
  player.send(C2G_EQUIP_XI_LIAN_CHOOSE{id});
  EXPECT_EQ(word(1), first);
  EXPECT_EQ(word(2), rolled);
  EXPECT_EQ(word(3), third);

  // Each offer names its slot first, then the word, then its value. Choosing word 5 of slot 2 must
  // bring the offer for slot 1 along, because they lie in different slots.
  build().rebuild_value = {{1, 1, 10}, {2, 5, 10}};
  player.send(C2G_EQUIP_XI_LIAN_CHOOSE{id, 5});
  EXPECT_EQ(build().wordTable[0].value, 10) << "they come together";

  // two words offered for one slot: either of them, or the old one
  build().rebuild_value = {{3, 2, 5}, {3, 1, 6}};
  // This number stands for the word that slot 3 bears already, so both offers are turned down.
  player.send(C2G_EQUIP_XI_LIAN_CHOOSE{id, appendIndexField(3)});
  EXPECT_EQ(word(3), third);
  build().rebuild_value = {{3, 2, 5}, {3, 1, 6}};
  // Word 1 is the second of the two offers, so slot 3 must get its value 6 and not the 5 of the
  // first, and nothing waits afterwards.
  player.send(C2G_EQUIP_XI_LIAN_CHOOSE{id, 1});
  EXPECT_EQ(build().wordTable[2].value, 6);
  EXPECT_TRUE(build().rebuild_value.empty());
}

// The window shows the new piece with the stars of the old one.
TEST(RealmTest, AnAdvanceKeepsTheStars) {
  Player player;
  openAllFeatures(*player.session);
  auto& bag = player.session->part<realm::Bag>();
  constexpr int ARMOUR = 3103, MASK = 3403, EMBER = 60006;
  bag.put(EMBER, 100);
  setMoney(player.session->part<realm::Bag>(), POWDER, 100'000);
  // Makes a piece that is ready to be advanced, and hands out its number instead of a reference,
  // which might not outlive the next change of the bag.
  const auto piece = [&](int entry) {
    ItemRecord& made = bag.put(entry, 1);
    made.enhance_level = ADVANCE_LEVEL;
    made.equip_star = 3;
    return made.id;
  };
  player.send(C2G_EQUIP_ADVANCE{piece(ARMOUR)});
  // The advanced piece has a number of its own, which the answer tells; the stars are looked for
  // there and not on the old piece.
  const ItemRecord* advanced = bag.find(player.last<G2C_EQUIP_ADVANCE>().newItem);
  ASSERT_TRUE(advanced);
  EXPECT_EQ(advanced->equip_star, 3);

  const int64_t mask = piece(MASK);
  bag.find(mask)->store = ItemRecord::WORN_BY_PET;
  player.send(C2G_EQUIP_ADVANCE{mask});
  // The refused order must leave the mask in the bag, where it can still be found by its old
  // number.
  EXPECT_TRUE(bag.find(mask)) << "a worn mask is taken off first";
}

// A run takes the price of each roll, and counts each; it never ends with less than what waited before it.
TEST(RealmTest, ManyPromotionsAreManyWorks) {
  Player player;
  openAllFeatures(*player.session);
  constexpr int64_t WEEK_OF_THE_FORGE = 15 * 86400;
  // The clock stands still on day 15 and the hero's creation is set to day 0 below, so the
  // celebration that counts the rolls sees the same age throughout.
  player.realm.now = [] { return WEEK_OF_THE_FORGE; };
  auto& hero = player.session->part<realm::Hero>();
  auto& bag = player.session->part<realm::Bag>();
  constexpr int SWORD = 3003;
  const int64_t id = bag.put(SWORD, 1).id;
  const auto waiting = [&]() -> PromoteWord& { return bag.find(id)->equip_build.tempPromote; };
  const int price = realm::equipRules().promotePrice().powder;
  hero.createTime = 0;
  // Twenty rolls and one powder over, so a run that spends more than it has would show, and so
  // would one that takes too much for a roll.
  setMoney(bag, POWDER, 20 * price + 1);

  player.send(C2G_EQUIP_PROMATE_ONE_KEY{id, PAY_POWDER, TARGET_RED});
  EXPECT_FALSE(waiting().isThere()) << "it is not enhanced enough";
  bag.find(id)->enhance_level = PROMOTE_LEVEL;
  // A good word waits now, and it already meets the orange target. The run must stop before its
  // first roll, so no powder is spent.
  waiting() = {1, 50};
  player.send(C2G_EQUIP_PROMATE_ONE_KEY{id, PAY_POWDER, TARGET_ORANGE});
  EXPECT_EQ(bag.money(POWDER), 20 * price + 1) << "it is splendid already";
  EXPECT_EQ(player.last<G2C_RESULT>().code, RESULT_WORK_WAITS);
  PromoteWord& kept = bag.find(id)->equip_build.finalPromote;
  kept = waiting();
  // Raises the value step by step until the rules call it red, so the test need not know where
  // that grade begins.
  for (kept.value = 50; realm::equipRules().promoteGrade(kept) < RED_PROMOTION;) ++kept.value;
  // With the best grade on the piece even the lower target is refused, and with this reason rather
  // than that of the word still waiting.
  for (const PromoteTarget target : {TARGET_ORANGE, TARGET_RED}) {
    player.send(C2G_EQUIP_PROMATE_ONE_KEY{id, PAY_POWDER, target});
    EXPECT_EQ(bag.money(POWDER), 20 * price + 1) << "what it bears is perfect";
    EXPECT_EQ(player.last<G2C_RESULT>().code, RESULT_WORK_GOOD_ENOUGH) << "whatever waits beside it";
  }
  kept = {};
  waiting() = {1, 50};
  player.send(C2G_EQUIP_PROMATE_ONE_KEY{id, PAY_POWDER, TARGET_RED});
  // Aiming at red may use up all twenty rolls without luck, but the word that waited must not have
  // been exchanged for a lower one.
  EXPECT_GE(waiting().value, 50);
  // Dividing drops the one powder over: after three rolls 17 x price + 1 is left, which gives 17,
  // and 20 - 17 is 3.
  const int rolls = 20 - bag.money(POWDER) / price;
  EXPECT_GT(rolls, 0);
  EXPECT_EQ(player.last<G2C_GLOBAL_CELEBRATE_ONE_YEAR2>().count, rolls);
}

// Equipment goes from the bag onto one pet: never what the hero is too young for, what another pet wears, or twice.
TEST(RealmTest, APetWearsWhatItMay) {
  Player player;
  auto& bag = player.session->part<realm::Bag>();
  const auto piece = [&](int entry) { return bag.put(entry, 1).id; };
  constexpr int PLAIN = 1001, GREEN = 1002, SUN = 1005, FOX = 101, DRAKE = 105;
  const int64_t plain = piece(PLAIN), green = piece(GREEN), sun = piece(SUN);
  player.session->part<realm::Hero>().level = 38;

  // One order with a piece that fits, one that the hero is too young for and one that does not
  // exist. The bad ones are passed over and must not keep the first from being put on.
  player.send(C2G_EQUIP_ALL_EQUIPS_ON{FOX, {plain, sun, 999999}});
  EXPECT_EQ(bag.find(plain)->equip_owner, FOX);
  EXPECT_FALSE(bag.find(sun)->isWorn());
  // The sword is on the fox, and an order for another pet may not pull it off.
  player.send(C2G_EQUIP_ALL_EQUIPS_ON{DRAKE, {plain}});
  EXPECT_EQ(bag.find(plain)->equip_owner, FOX);
  // Goes to the slot where the plain sword is, which must come back into the bag by itself.
  player.send(C2G_PET_SET_EQUIP{FOX, green});
  EXPECT_FALSE(bag.find(plain)->isWorn()) << "one sword at a time";
  player.send(C2G_PET_EQUIP_OFF{DRAKE, green});
  EXPECT_TRUE(bag.find(green)->isWorn()) << "it is the fox's";
  player.send(C2G_EQUIP_ALL_EQUIPS_OFF{FOX});
  EXPECT_FALSE(bag.find(green)->isWorn());

  constexpr int SAPPHIRE = 61002, BETTER_SAPPHIRE = 62002;
  std::vector<int64_t> blue;  // a piece for each slot
  for (int entry : {1001, 1101, 1201, 1301, 1401}) {
    blue.push_back(piece(entry));
    // The size has grown already, so the first, third and fifth piece get the lesser sapphire and
    // the others the better one. The limit of four must count both grades together, or all five
    // would fit.
    bag.find(blue.back())->gems = {blue.size() % 2 ? SAPPHIRE : BETTER_SAPPHIRE};
  }
  player.send(C2G_EQUIP_ALL_EQUIPS_ON{FOX, blue});
  EXPECT_TRUE(bag.find(blue[3])->isWorn());
  EXPECT_FALSE(bag.find(blue[4])->isWorn()) << "the fifth with a sapphire";
}

// Some items name the number of a chest by chance: they feed ten points, or open the tenth slot.
TEST(RealmTest, OnlyAChestOpensLikeOne) {
  constexpr int CHEST = 40314, GLOW_MOSS = 64201, SPIRIT_KNOT = 40137, PURSE_OF_COINS = 40004;
  Player player;
  auto& bag = player.session->part<realm::Bag>();
  for (const int entry : {CHEST, GLOW_MOSS, SPIRIT_KNOT}) {
    const int64_t id = bag.put(entry, 1).id;
    const int purses = bag.count(PURSE_OF_COINS);
    player.send(C2G_ITEM_USE_CHOICE_ITEM{id, PURSE_OF_COINS, 1});
    // The comparison gives 1 for the chest and 0 for the others, which is just how many purses
    // each of them may add.
    EXPECT_EQ(bag.count(PURSE_OF_COINS) - purses, entry == CHEST) << entry;
  }
}

// Three battles a day win every pet once; those that the hero has leave a charm.
TEST(RealmTest, RecruitsJoinOnce) {
  // The realm's clock reads this by reference, so it has to be declared before the player, and
  // moving it on moves the realm to the next day.
  int64_t day = 1;
  Player player;
  player.realm.now = [&day] { return day * 86400; };
  const auto& pets = player.session->part<realm::Company>().pets;
  const size_t before = pets.size();
  const auto challenge = [&](int times) {
    for (int i = 0; i < times; ++i) {
      // Fights one battle to its end and counts the pets twice, at the result and after leaving.
      // An order beyond the day's three begins no battle, and the same count holds.
      player.send(C2G_PET_RECRUIT_CHALLENGE{});
      player.send(C2G_FIGHT_FAST_END{});
      const size_t joined = pets.size();
      player.send(C2G_FIGHT_LEAVE{});
      EXPECT_EQ(pets.size(), joined) << "it is his before he has left the result";
    }
  };
  // Ten orders on one day can win three pets at most, since the others are refused.
  challenge(10);
  EXPECT_LE(pets.size(), before + 3);
  // The first round is still day 1, whose battles are used up, so new ones start with day 2.
  for (; day < 60; ++day) challenge(3);
  std::set<int> entries;
  for (const PetRecord& pet : pets) entries.insert(pet.entry);
  EXPECT_GT(pets.size(), before);
  // A set keeps each kind once, so equal sizes mean that no pet has joined a second time.
  EXPECT_EQ(entries.size(), pets.size());
}

}  // namespace
