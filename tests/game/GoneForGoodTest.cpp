// The host gets rid of a hero who has taken part in all that friends can do here. They play on without him.

#include <map>
#include <random>
#include <set>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "game/net/Arena.h"
#include "game/net/Auction.h"
#include "game/net/BossEvents.h"
#include "game/net/CampWar.h"
#include "game/net/Campaign.h"
#include "game/net/ChaosWorld.h"
#include "game/net/Chat.h"
#include "game/net/ChatGroup.h"
#include "game/net/CombatTeam.h"
#include "game/net/EliteFight.h"
#include "game/net/Fight.h"
#include "game/net/HomePage.h"
#include "game/net/HorseRun.h"
#include "game/net/Item.h"
#include "game/net/Legion.h"
#include "game/net/LegionWar.h"
#include "game/net/Marriage.h"
#include "game/net/Mentor.h"
#include "game/net/NationMap.h"
#include "game/net/RelicMine.h"
#include "game/net/SkyTower.h"
#include "game/net/UnionWar.h"
#include "game/net/Warfare.h"
#include "realm/arena/Ladder.h"
#include "realm/bonds/CombatTeams.h"
#include "realm/chaosWorld/ChaosHero.h"
#include "realm/fight/Fight.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/map/Map.h"
#include "realm/pet/Company.h"
#include "realm/relicMine/Mines.h"
#include "realm/unionWar/UnionWar.h"
#include "realm/warfare/Tournament.h"
#include "rules/Bonds.h"
#include "rules/Calendar.h"
#include "rules/Tables.h"
#include "tests/TestFolder.h"
#include "tests/game/Neighbours.h"

namespace {

using engine::Value;

constexpr int LEGION = 1, BOUQUET = 40050, RUBY = 61001, DUNES = 50015;
constexpr int64_t ZORA = 900026;  // lives here
constexpr RelicPlace MINE{1, 1};
// This sentence is said through every channel that Linden uses. Finding it in the written realm
// means that something of his has stayed behind.
constexpr auto WORDS = "Meet me at the pass";

// A neighbour who can also send every message a client knows, and who leaves any fight it gets him
// into.
struct Friend : Neighbour {
  using Neighbour::Neighbour;

  void fightOut() {
    // Most messages start no fight, and then there is nothing to end.
    if (!realm::isFighting(*session)) return;
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
  }

  // Whatever a client can say, with numbers by chance and of these people.
  void sayAll(std::mt19937& dice, const std::vector<int64_t>& people) {
    for (const auto& [id, kind] : MessageKinds::all()) {
      // The registry also holds other kinds of messages; only those from client to game are
      // wanted.
      if (!kind.name.starts_with("C2G_")) continue;
      const auto message = kind.make(id);
      // The fields are a copy of what the empty message holds, so they have to be set again once
      // they are filled.
      Value fields = message->fields();
      fill(fields, dice, people);
      message->setFields(fields);
      engine::NetPackWriter writer;
      // The message is packed into bytes behind its number and handed to the receiver, so it is
      // also read the way one from a client is.
      writer.WriteUShort(id);
      message->pack(writer);
      there.receive(*session, writer.body());
      // A fight begun by this message would otherwise still be running when the next ones arrive.
      fightOut();
    }
  }

 private:
  static void fill(Value& value, std::mt19937& dice, const std::vector<int64_t>& people) {
    const auto anybody = [&] { return people[dice() % people.size()]; };
    if (value.isBool()) value = dice() % 2 == 0;
    // Half of the numbers are people, the other half lie between 0 and 11, where small counts,
    // places and choices are found.
    if (value.isWhole()) value = dice() % 2 ? anybody() : int64_t(dice() % 12);
    if (value.isText()) value = "Linden";
    // An empty table is given two people, so that lists of ids do not arrive empty.
    if (value.isTable() && value.names().empty()) value = Value::list({anybody(), anybody()});
    if (value.isTable())
      for (auto& [name, field] : value.names()) fill(field, dice, people);
  }
};

// By an earlier version, which has left his number wherever it stood, or now.
enum class Removed { EARLIER, NOW };

// The constructor ties Linden to Hazel and Maple in many ways. The tests then write the realm
// down, take him out of that copy and start a second realm from it, in which the others go on. The
// first realm is not changed by this, so one test can remove him in both ways, one after the
// other.
struct GoneForGood : testing::Test, RealmOfThatDay {
  GoneForGood() {
    for (Friend* each : all) {
      openAllFeatures(*each->session);
      for (const int currency : {COINS, DIAMONDS}) each->bag().earn(currency, 1'000'000);
      for (const int item : {CHAOS_TOKEN, RUBY}) each->bag().put(item, 200);
      each->send(C2G_FACTION_JOIN{LEGION});
      for (const Friend* other : all) each->send(C2G_FRIEND_ADD{other->id()});
    }
    // A second round, because a request can only be agreed to once the other one has made it.
    for (Friend* each : all)
      for (const Friend* other : all) each->send(C2G_APPLY_FRIEND_ADD_AGREE{other->id(), 1});
    rob();
    teach();
    found();
    marry();
    talk();
  }

  // --- what binds Linden to the others

  void rob() {
    // Hazel's pets are made weak so that Linden wins, which puts him on her list of killers.
    for (PetRecord& pet : hazel.session->part<realm::Company>().pets) pet.combateForce = 100;
    for (Friend* each : {&hazel, &linden}) each->send(C2G_ROBBER_ENTER{DUNES, ROBBER_MATERIAL, 1});
    linden.send(C2G_MAP_MEET{hazel.id()});
    linden.fightOut();
    EXPECT_EQ(hazel.session->part<realm::ChaosHero>().killers.size(), 1u);
    for (Friend* each : {&hazel, &linden}) each->comeBack();
  }
  void teach() {
    // Maple takes the part of the student. Both offer themselves first, and only then does she ask
    // and he answer.
    maple.session->part<realm::Hero>().level = 40;
    linden.send(C2G_TEACHER_CANBETEACHER{});
    maple.send(C2G_TEACHER_CANBESTUDENT{});
    maple.send(C2G_TEACHER_ASK{linden.id()});
    linden.send(C2G_TEACHER_ANSWER{maple.id(), 1});
  }
  void found() {
    linden.send(C2G_COMBATTEAM_CREATE{"Salt Owls"});
    linden.send(C2G_COMBATTEAM_INVITE{hazel.id()});
    // The number of the new team is known only to the realm, so it is looked up by its founder.
    hazel.send(C2G_COMBATTEAM_JOIN{realm::combatTeamOf(realm, linden.id())->id});
  }
  void gather() {
    // Linden does the inviting, so the team is his and loses its captain with him.
    for (Friend* mate : {&hazel, &maple}) {
      linden.send(C2G_TEAM_INVITE{mate->id()});
      mate->send(C2G_TEAM_ANSWER{linden.id(), 1});
    }
  }
  void marry() {
    // What a wedding requires is taken from the rules and put into his bag. Team and flowers come
    // before the request, and her consent comes last.
    const Prize& rings = opMarryCondition::normalNeedItem;
    linden.bag().put(rings.entry, rings.count);
    hazel.session->part<realm::Hero>().model = 0;
    linden.send(C2G_TEAM_INVITE{hazel.id()});  // the two alone
    hazel.send(C2G_TEAM_ANSWER{linden.id(), 1});
    linden.send(C2G_FRIEND_USE_ITEM{linden.bag().put(BOUQUET, 10).id, 10, hazel.id()});
    linden.send(C2G_MARRY_REQUEST_NORMAL_WEDDING{normalWedding});
    hazel.send(C2G_MARRY_CONFIRM_MSG{1, normalWedding});
  }
  void talk() {
    linden.send(C2G_CHAT_GROUP_CREATE{});
    // Kept for the later test in which Hazel has to lead this group.
    group = linden.last<G2C_CHAT_GROUP_CREATE>().groupId;
    linden.send(C2G_CHAT_GROUP_INVITE_JOIN{group, {hazel.id(), maple.id()}});
    for (Friend* each : {&hazel, &maple}) each->send(C2G_CHAT_GROUP_AGREE_JOIN{group, true});
    // The same words go to the group, to Hazel alone, to the legion and onto two pages, one of a
    // friend and one of a resident. Each is kept in a different place, and he has to vanish from
    // all of them.
    linden.send(C2G_CHANNEL_SEND{.channel = GROUP, .data = WORDS, .groupId = group});
    linden.send(C2G_CHANNEL_SEND{CHAT, WORDS, hazel.id()});
    linden.send(C2G_CHANNEL_SEND{FACTION, WORDS});
    for (const int64_t page : {hazel.id(), ZORA}) linden.send(C2G_SPACE_LEAVE_MESSAGE{page, WORDS});
  }

  // The head of the arena, a floor of the tower, and a mine.
  void win() {
    linden.send(C2G_FIGHT_CHAMPION_INFO{});
    auto& ladder = realm.common().part<realm::Ladder>();
    // Puts him at the first rank directly, without the fights that would lead there.
    ladder.change(1, ladder.rankOf(linden.id()));
    // He leaves the team and the chaos world first, to enter the tower alone.
    linden.send(C2G_TEAM_LEAVE{});
    linden.send(C2G_ROBBER_LEAVE{});
    linden.send(C2G_DAILY_ENTER_FLOOR{});
    linden.send(C2G_DAILY_FIGHT{});
    linden.fightOut();
    EXPECT_EQ(linden.last<G2C_DAILY_RECORD>().currentFloor, 1);
    linden.comeBack();
    // Strong enough to win the mine, which the last line of this method relies on.
    for (PetRecord& pet : linden.session->part<realm::Company>().pets) pet.combateForce = 100'000;
    linden.send(C2G_RELIC_MINE_INFO{MINE});
    linden.send(C2G_RELIC_MINE_FIGHT{MINE, {0}, 1});
    linden.fightOut();
    EXPECT_EQ(linden.last<G2C_RELIC_MINE_MY>().place, MINE);
  }

  // --- the events of the week

  // Some minutes after something has begun.
  void goToNextEvent() {
    auto& legions = realm.common().part<realm::LegionWars>().home;
    auto& alliances = realm.common().part<realm::UnionWars>().home;
    // Two wars are reckoned from their own start, the first after its waiting time and the second
    // at its first stage; the rest comes from the calendar.
    std::vector<int64_t> starts{legions.start + opLegionWar::wait,
                                alliances.start + UnionWarPlan::of(false).until(opUnionConfig::STAGE_ONE)};
    for (const CalendarRow& row : tableRows<CalendarRow>("Activity/calendar.csv"))
      starts.push_back(now + row.until(realm.localTime()));
    // What begins now or has begun already is dropped, so each call moves the time forward.
    std::erase_if(starts, [this](int64_t start) { return start <= now; });
    // Between 1 and 600 seconds after the earliest start, so different calls meet an event at
    // different points.
    now = std::ranges::min(starts) + 1 + int(dice() % 600);
  }

  // Whatever is open just now.
  void takePart(Friend& one) {
    std::vector<int32_t> pets;
    for (const PetRecord& pet : one.session->part<realm::Company>().pets) pets.push_back(pet.entry);
    // Brings the list to the exact length a war asks for: surplus pets are cut off, missing ones
    // become 0. The campaign below takes the first PET_COUNT of them, so WAR_PETS must not be
    // smaller.
    pets.resize(WAR_PETS);
    for (const bool global : {false, true}) {
      // Linden stands at position 5 and the others at 4, so his own place can be told from theirs.
      one.send(C2G_ELITE_CHOOSE{global, &one == &linden ? 5 : 4, one.id()});
      for (int place = 1; place <= 3; ++place)
        one.send(C2G_UNION_WAR{global, UnionWarAsk::SetMember, place, linden.id()});
    }
    // Everybody signs up for himself, for Linden's team, and bets on Linden. What is closed at the
    // moment is simply asked for in vain.
    one.send(C2G_WUDOU_APPLY{});
    linden.send(C2G_WUDOUTEAM_APPLY{});
    one.send(C2G_WUDOUTEAM_CONSENT{linden.id(), true});
    one.send(C2G_WUDOU_BET_PLAYER{linden.id()});
    one.send(C2G_FIGHT_CHAMPION_INFO{});
    one.send(C2G_CAMPAIGN_ARRAY{BattleQueueType::RelicMine, {pets.begin(), pets.begin() + PET_COUNT}});
    for (int mine = 1; mine <= 6; ++mine) {
      // A fight for one mine has to be over before the next can begin.
      one.send(C2G_RELIC_MINE_FIGHT{{1, mine}, {0}, 1});
      one.fightOut();
    }
    for (const WarPoint& aim : allPoints(WORLD_POINT))
      if (gridAt(aim)->level == 1) one.send(C2G_GUOZHAN_FIGHT{.aim = aim, .order = {.fightQueue = pets}});
    one.send(C2G_AUCTION_ON_SHELF{firstOf(one.bag(), RUBY).id, 20, 24});
    enterRoom(one);
  }
  void enterRoom(Friend& one) {
    // Asks to enter everything that has a room. After a beat of the realm the stay shows whether
    // any of it was open; if not, there is nobody to meet.
    one.send(C2G_ELITE_ASK{false, ELITE_ENTER});
    one.send(C2G_UNION_WAR{false, UnionWarAsk::EnterMap});
    one.send(C2G_FACTIONWAR{false, WAR_ENTER});
    one.send(C2G_ZHENXING_ENTER{});
    one.send(C2G_BOSS_EVENT{MONSTER_SIEGE, BOSS_ENTER});
    realm.beat();
    if (!realm::stayOf(*one.session)) return;
    // A list of its own, because each meeting brings new messages while the loop is still running.
    const std::vector<MapPerson> people = one.last<G2C_MAP_PEOPLE>().people;
    for (const MapPerson& person : people) {
      if (!person.waits) continue;
      one.send(C2G_MAP_MEET{person.id});
      one.fightOut();
    }
  }

  // Starts a second realm from the written accounts without Linden. Removed now, his account stays
  // with an empty name, by which the start can tell that he has gone. Removed earlier, the whole
  // account is missing and only the others still mention his number.
  std::unique_ptr<realm::Realm> without(Removed when) {
    Value accounts = realm.written();
    // A reference into the copy, so the changes below reach what is started.
    Value::Names& names = accounts.names();
    if (when == Removed::NOW)
      names[linden.account].names()["hero"].names()["name"] = "";
    else
      names.erase(linden.account);
    return startedWith(accounts);
  }
  // Goes through a real file, so writing and reading are covered as well. The folder lives only as
  // long as this call, so the realm has to read its accounts while it is being made.
  std::unique_ptr<realm::Realm> startedWith(const Value& accounts) {
    const TestFolder folder;
    engine::writeFile(folder.path + "realm.json", engine::writeJson(accounts));
    auto next = std::make_unique<realm::Realm>(folder.path + "realm.json");
    // The second realm goes by the time of the first, otherwise the events in its file would not
    // fit its clock.
    next->now = realm.now;
    return next;
  }

  // The friends are held by pointers, so the references handed out here stay good when another one
  // comes later, as Yarrow does.
  Friend& come(const char* account, const char* name) {
    realm.sample(account);
    return *players.emplace_back(std::make_unique<Friend>(realm, account, name));
  }
  std::mt19937 dice{1};
  int group = 0;
  // Has to stand above the references below: they call come while they are being initialised, and
  // that already adds to this list.
  std::vector<std::unique_ptr<Friend>> players;
  Friend &hazel = come("hazel@home", "Hazel"), &linden = come("linden@home", "Linden"),
         &maple = come("maple@home", "Maple");
  Friend* const all[3] = {&hazel, &linden, &maple};
};

// Walks through the events of a week, and from time to time starts a copy without Linden in the
// middle of one. There the other two send everything a client can, and no error may be logged.
TEST_F(GoneForGood, FriendsPlayOnWhateverHeWasIn) {
  // Every fifth event gets a copy: 0, 5 and so on to 60, which makes 13. As these numbers are even
  // and odd by turns, so are the two ways of removing him.
  constexpr int EVENTS = 64, EVERY = 5, ROUNDS = 4;  // of a week
  std::vector<std::string> errors;
  // Gathers the errors of both realms as long as the test runs.
  const engine::LogListener log([&](engine::LogLevel level, std::string_view line) {
    if (level == engine::LogLevel::Error) errors.emplace_back(line);
  });
  // Linden is listed twice, so two of five picks fall on the one who is gone.
  const std::vector<int64_t> people{linden.id(), linden.id(), hazel.id(), maple.id(), ZORA};
  for (int event = 0; event < EVENTS; ++event) {
    goToNextEvent();
    if (event % 2) gather();  // in some events everybody fights alone
    for (Friend* each : all) takePart(*each);
    for (int i = 0; i < 20; ++i, ++now) realm.beat();
    // The copy is made before anybody leaves, while the friends are still in their rooms and
    // teams.
    const auto next = event % EVERY ? nullptr : without(event % 2 ? Removed::NOW : Removed::EARLIER);
    for (Friend* each : all) {
      each->send(C2G_TEAM_LEAVE{});
      each->comeBack();
    }
    if (!next) continue;

    const int64_t then = now;
    // An empty name is enough for heroes who exist already; they only come back.
    Friend first(*next, hazel.account, ""), second(*next, maple.account, "");
    for (int round = 0; round < ROUNDS; ++round) {
      for (Friend* each : {&first, &second}) each->sayAll(dice, people);
      for (int i = 0; i < 5; ++i, ++now) next->beat();
      // The pauses grow: 0, 3600, 14400 and 32400 seconds, 14 hours in all. The copy is thus tried
      // during the event as well as long after it.
      now += round * round * 3600;
    }
    // The first realm goes on from where it was; without this the hours spent in the copy would
    // make it skip events.
    now = then;
    EXPECT_EQ(errors, std::vector<std::string>()) << "after event " << event;
  }
}

TEST_F(GoneForGood, HisWordsGoWithHimAndOthersHaveHisPlaces) {
  // Takes position 5 among the elite fighters, which has to be free again later.
  linden.send(C2G_ELITE_CHOOSE{false, 5, linden.id()});
  win();
  for (const Removed when : {Removed::NOW, Removed::EARLIER}) {
    const auto next = without(when);
    // Named after what Hazel and Maple were to him.
    Friend wife(*next, hazel.account, ""), pupil(*next, maple.account, "");
    EXPECT_EQ(engine::writeJson(next->written()).find(WORDS), std::string::npos);
    wife.send(C2G_FACTION_INFO{});
    const auto members = wife.last<G2C_FACTION_INFO>().members;
    EXPECT_FALSE(engine::findBy(members, &LegionMember::roleId, linden.id()));
    wife.send(C2G_ELITE_ASK{false, ELITE_FIGHTERS});
    const auto fighters = wife.last<G2C_ELITE_FIGHTERS>().fighters;
    EXPECT_FALSE(engine::findBy(fighters, &EliteFighterRecord::pos, 5));
    wife.send(C2G_ROBBER_KILLER_LIST{});
    // His robbery was the only entry on her list.
    EXPECT_TRUE(wife.last<G2C_ROBBER_KILLER_LIST>().killers.empty());
    wife.send(C2G_GET_DAILY_RANK{});
    for (const TowerClass& each : wife.last<G2C_SKYTOWER_TOP_RANK>().enemyList)
      EXPECT_FALSE(engine::findBy(each.players, &TowerPlayer::id, linden.id()));
    EXPECT_EQ(realm::relicHoldOf(*next, linden.id()).who, 0);
    wife.send(C2G_FIGHT_CHAMPION_TOP_RANK{});
    std::set<int64_t> best;
    for (const ArenaPlayer& each : wife.last<G2C_FIGHT_CHAMPION_TOP_RANK>().enemyList) best.insert(each.id);
    EXPECT_FALSE(best.contains(linden.id()));
    // The set counts each person once. Ten different ones mean that the gap at the first rank was
    // closed without anybody standing there twice.
    EXPECT_EQ(best.size(), 10u) << "nobody stands at two ranks";
    // Sending somebody away is up to the leader. That Maple is gone and one member is left shows
    // that the lead has passed to Hazel.
    wife.send(C2G_CHAT_GROUP_EXPELEE{group, pupil.id()});
    const auto groups = wife.last<G2C_CHAT_GROUP_LIST>().groups;
    EXPECT_EQ(engine::findBy(groups, &ChatGroup::id, group)->members.size(), 1u) << "she leads it now";

    // She asks every resident, and a minute of beats gives them time to answer. A teacher can only
    // be found if Linden no longer holds that place.
    for (const auto& [id, person] : realm::residents(*next)) pupil.send(C2G_TEACHER_ASK{id});
    for (int i = 0; i < 60; ++i, ++now) next->beat();
    EXPECT_NE(pupil.last<G2C_TEACHER_STATUS>().teacher.roleName, "");
  }
}

// Where an earlier version has removed him, both have the same number.
TEST_F(GoneForGood, NobodyTakesHimForTheHeroWhomHisAccountHasBegunSince) {
  for (const Removed when : {Removed::NOW, Removed::EARLIER}) {
    const auto next = without(when);
    // He begins before the others arrive. Their lists of friends and talks are not asked for below
    // but come with their arrival, and would show him if he were mistaken for Linden.
    Friend anew(*next, linden.account, "Larch");
    Friend wife(*next, hazel.account, ""), pupil(*next, maple.account, "");
    EXPECT_EQ(engine::writeJson(next->written()).find(WORDS), std::string::npos);
    const int64_t id = realm::heroId(*anew.session);
    wife.send(C2G_FACTION_INFO{});
    const auto members = wife.last<G2C_FACTION_INFO>().members;
    EXPECT_FALSE(engine::findBy(members, &LegionMember::roleId, id));
    pupil.send(C2G_TEACHER_INFO{});
    EXPECT_EQ(pupil.last<G2C_TEACHER_STATUS>().teacher.roleName, "");
    const auto friends = wife.last<G2C_FRIENDS>().friends;
    EXPECT_FALSE(engine::findBy(friends, &PersonRecord::roleId, id));
    // Old talks must not be continued with the new hero under the old number.
    for (const FriendTalk& talk : wife.last<G2C_FRIEND_TALKS>().talks) EXPECT_NE(talk.partner.roleId, id);
  }
}

TEST_F(GoneForGood, WhoeverBeginsAnewGetsNothingOfHisAndIsFoundAgain) {
  linden.send(C2G_AUCTION_ON_SHELF{firstOf(linden.bag(), RUBY).id, 20, 24});
  // Without a listed item the missing letter further down would prove nothing.
  ASSERT_EQ(linden.refusal(), RESULT_AUCTION_LISTED);
  auto next = without(Removed::NOW);
  for (const char* name : {"Larch", ""}) {  // the second time he only comes back
    // Two days later the offer of the old hero has run out, and its return must not reach the new
    // one.
    now += 2 * realm::DAY;
    Friend anew(*next, linden.account, name);
    next->beat();
    EXPECT_EQ(anew.session->part<realm::Hero>().name, "Larch");
    EXPECT_TRUE(anew.letters(MAIL_UNSOLD).empty());
    anew.send(C2G_COMBATTEAM_QUERY_MEMBERS{});
    EXPECT_TRUE(anew.last<G2C_COMBATTEAM_MEMBERS>().memberList.empty());
    // The session has to end while its realm still exists, since the next line replaces that
    // realm.
    anew.session.reset();
    next = startedWith(next->written());
  }
}

TEST_F(GoneForGood, WhomTheHostPutsBackIsThereAgain) {
  // Taken before the removal. His account is then put back into the file of a realm that has
  // already gone on without him.
  const Value copy = realm.written();
  Value file = without(Removed::NOW)->written();
  file.names()[linden.account] = copy[linden.account];
  const auto next = startedWith(file);
  EXPECT_EQ(Friend(*next, linden.account, "").session->part<realm::Hero>().name, "Linden");
}

TEST_F(GoneForGood, SomebodyElseRidesForHimAndWhoeverHasBetOnHimBetsAgain) {
  Friend& yarrow = come("yarrow@home", "Yarrow");
  // Each state names the time at which the next one begins. Setting the clock to that runTime
  // moves the race on by one stage: first to the sign-up, then to the bets.
  const auto seenBy = [](Friend& one) {
    one.send(C2G_RUNRUNRUN_STAGE{});
    return one.last<G2C_RUNRUNRUN_STATE>();
  };
  while (seenBy(hazel).state.bigState != HORSE_APPLY) now = seenBy(hazel).state.runTime;
  for (Friend* each : {&linden, &maple}) each->send(C2G_RUNRUNRUN_APPLY{});
  now = seenBy(hazel).state.runTime;
  hazel.send(C2G_RUNRUNRUN_SET_STACK{linden.id()});
  yarrow.send(C2G_RUNRUNRUN_SET_STACK{maple.id()});
  // Makes sure that her bet stands before he is removed.
  ASSERT_EQ(seenBy(hazel).stakeMan, "Linden");

  const auto next = without(Removed::NOW);
  Friend again(*next, hazel.account, ""), other(*next, yarrow.account, "");
  const auto racers = seenBy(again).racers;
  // His place is filled by somebody else, so the field is as large as the rules demand.
  EXPECT_EQ(racers.size(), size_t(opHorseRun::racers));
  EXPECT_FALSE(engine::findBy(racers, &HorseRacer::id, linden.id()));
  // Her stake is returned by letter and she may choose again. Yarrow has bet on Maple, who still
  // rides: his bet stays and he gets no letter.
  EXPECT_EQ(again.letters(MAIL_BET_BACK).size(), 1u);
  again.send(C2G_RUNRUNRUN_SET_STACK{maple.id()});
  for (Friend* each : {&again, &other}) EXPECT_EQ(seenBy(*each).stakeMan, "Maple");
  EXPECT_TRUE(other.letters(MAIL_BET_BACK).empty());
}

TEST_F(GoneForGood, HisTeamGoesToTheTournamentWithoutHim) {
  now += realm::DAY;  // sign-up is open
  gather();
  linden.send(C2G_WUDOU_APPLY{});
  linden.send(C2G_WUDOUTEAM_APPLY{});
  for (Friend* mate : {&hazel, &maple}) mate->send(C2G_WUDOUTEAM_CONSENT{linden.id(), true});
  const auto next = without(Removed::NOW);
  Friend again(*next, hazel.account, "");
  // His own entry disappears, but that of the team he signed up remains with the two others as its
  // members.
  EXPECT_FALSE(realm::tournamentOf(*next, WARFARE_SOLO).entryOf(linden.id()));
  const realm::Tournament& teams = realm::tournamentOf(*next, WARFARE_TEAM);
  ASSERT_TRUE(teams.entryOf(maple.id()));
  EXPECT_EQ(teams.entryOf(maple.id())->members, std::vector({hazel.id(), maple.id()}));
  std::map<int64_t, int> pets;
  // Counts for each owner the pets that have a position. Three for each of the two means that
  // nobody fills in for him and none of his pets is left.
  for (const BattleFighter& pet : teams.muster(*next, hazel.id(), hazel.id()).fighters) pets[pet.roleId] += pet.pos > 0;
  EXPECT_EQ(pets, (std::map<int64_t, int>{{hazel.id(), 3}, {maple.id(), 3}}));
}

// Likewise.
TEST_F(GoneForGood, WhoeverBeginsAnewIsNotInvitedForHim) {
  now += realm::DAY;
  for (Friend* each : all) each->send(C2G_WUDOU_APPLY{});
  // The end of the last game, when it is settled who is invited to the next tournament.
  now = realm::tournamentOf(realm, WARFARE_SOLO).begins() + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
  ASSERT_TRUE(realm::tournamentOf(realm, WARFARE_SOLO).invites(linden.id()));
  // With the account missing altogether, the new hero gets the old number, and the invitation was
  // made out to that number.
  const auto next = without(Removed::EARLIER);
  Friend anew(*next, linden.account, "Larch");
  // A minute before the start the entries are settled: Hazel is among them, but the number that
  // now belongs to Larch is not.
  now = realm::tournamentOf(*next, WARFARE_GLOBAL).begins() - 60;
  EXPECT_TRUE(realm::tournamentOf(*next, WARFARE_GLOBAL).entryOf(hazel.id()));
  EXPECT_FALSE(realm::tournamentOf(*next, WARFARE_GLOBAL).entryOf(linden.id()));
}

// Much with his number belongs to others.
TEST_F(GoneForGood, TheTournamentGoesOnAndPaysWhoeverHasBetOnHim) {
  // So strong that he would be expected to win if he stayed. Her lost bet therefore has to come
  // from his removal.
  for (PetRecord& pet : linden.session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  now += realm::DAY;  // sign-up is open
  for (Friend* each : all) each->send(C2G_WUDOU_APPLY{});
  const int64_t start = realm::tournamentOf(realm, WARFARE_SOLO).begins();
  now = start - 60;
  hazel.send(C2G_WUDOU_BET_PLAYER{linden.id()});
  ASSERT_EQ(hazel.refusal(), RESULT_WARFARE_BET);
  // Once before the first game and once when four have been played. The list is made before the
  // loop changes the clock, so its first value remains the minute before the start.
  for (const int64_t removed : {now, start + 4 * ConfigWuDou::game}) {
    now = removed;
    // Lets the first realm play up to this moment before it is written down.
    realm.beat();
    const auto next = without(Removed::NOW);
    Friend again(*next, hazel.account, "");
    // He brings no fighters any more, even where a pairing still has his number.
    EXPECT_TRUE(realm::tournamentOf(*next, WARFARE_SOLO).muster(*next, linden.id(), linden.id()).fighters.empty());
    now = start + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
    // The games are played to the end in the copy, and all 64 ranks are given although one entrant
    // is missing.
    EXPECT_EQ(realm::tournamentOf(*next, WARFARE_SOLO).last().ranks.size(), 64u);
    EXPECT_EQ(again.letters(MAIL_BET_LOST).size(), 1u);
  }
}

}  // namespace
