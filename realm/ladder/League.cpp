// The ladder league: whoever is ready meets somebody of about his own strength.

#include "realm/fight/League.h"

#include <algorithm>

#include "game/net/Ladder.h"
#include "realm/Days.h"
#include "realm/calendar/Calendar.h"
#include "realm/deal/NpcShop.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/fight/OwnPets.h"
#include "realm/fight/Replays.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/mail/Mail.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "realm/statistics/Statistics.h"
#include "rules/Ladder.h"

namespace realm {
namespace {

using op = opLadder;
constexpr size_t FIGHTS_KEPT = 10, RANKED = 100;
// Strangers are drawn by a number from 0 to 899,999.
constexpr int NUMBERS = 900'000;

// points and wins start over with a season. Challenges, paid ones among them, and the kept fights
// are carried into the next.
struct Climber {
  static constexpr auto NAME = "league";
  int32_t points = op::begins, wins = 0;
  int64_t season = 0;
  int64_t day = -1;
  int32_t left = 0;   // challenges, today
  int32_t paid = 0;   // so many of them; they come last
  int32_t spent = 0;  // so many paid ones the last fight has cost
  std::vector<LadderFight> fights;
  FIELDS(points, wins, season, day, left, paid, spent, fights)
};

int64_t seasonOf(const Realm& realm) {  // a month
  const std::tm now = realm.localTime();
  // Months in one unbroken row: with tm_year 124, December gives 124 * 12 + 11 = 1499 and the
  // January after it 1500.
  return now.tm_year * 12 + now.tm_mon;
}

// Wins are tested as well as points, since later losses can bring the points back to the number at
// which all begin.
bool hasFought(const Climber& climber) { return climber.wins || climber.points != op::begins; }

// Whoever has fought in the last season is paid by the grade that he had reached, and all begin anew.
Climber& climber(Realm& realm, const std::string& account) {
  Climber& own = realm.account(account).part<Climber>();
  // Read before hasBegun is given the field itself, because the old season decides about the pay.
  // Zero means that the record is new and has no season to be paid for.
  const int64_t last = own.season;
  if (!hasBegun(own.season, seasonOf(realm))) return own;
  // The grade must be taken before the points are reset below. Grade 3 brings 30000 coins, 60
  // diamonds and 3 chests.
  const int grade = ladderGrade(own.points);
  if (last && hasFought(own))
    sendMail(realm, account, MAIL_LADDER_SEASON, {own.points},
             {{COINS, 10000 * grade}, {DIAMONDS, 20 * grade}, {CHEST, grade}});
  own.points = op::begins;
  own.wins = 0;
  return own;
}
Climber& climber(Session& session) {
  Climber& own = climber(session.realm, session.name);
  // Paid challenges outlive the day, free ones do not add up: with 10 free ones a day and 2 paid
  // ones kept, a new day gives 12, whether 2 or 7 were left. The larger number stays, so a new day
  // takes nothing away.
  if (session.realm.isNewDay(own.day)) own.left = std::max(own.left, op::aDay + own.paid);
  return own;
}

// How far the player is on the way to his next match, while he is connected.
struct Room {
  explicit Room(Session&) {}
  LadderState state = LADDER_IDLE;
  int64_t matched = 0;  // when somebody is found
  // meet sets it together with LADDER_MATCHED, so whoever reads it without a test must have seen
  // that state first.
  std::optional<Person> target;
};

// Those who live here have points by their strength, and some by luck. They earn them through the season, as heroes do:
// nobody begins against a master.
int pointsOf(const Realm& realm, const Person& person) {
  constexpr int CLIMBS = 28;  // days of a season, in which all begin anew
  // At level 50 with a roleId that leaves 40, most is 500 + 40 = 540. On the 14th that person
  // stands 540 * 14 / 28 = 270 above the start, and from the 28th on he has all of it, as the day
  // is capped.
  const int most = person.level * person.level / 5 + int(person.roleId % 90);
  return op::begins + most * std::min(realm.localTime().tm_mday, CLIMBS) / CLIMBS;
}
// Shifts the points by -30 to 30, and by the same amount for the same id, so a stranger keeps his
// number from one message to the next: id 100 leaves 39 and gives 9 more. The result does not fall
// below 0.
int pointsNear(int points, int64_t id) { return std::max(points + int(id % 61) - 30, 0); }
// A stranger has no purse and no record of wins, so both are made up from his points: a third of
// them for the purse, and one win for each 12 above the start.
LadderPlayer recordOf(const Person& person, int points) {
  return {.id = person.roleId,
          .name = person.roleName,
          .body = person.body,
          .level = person.level,
          .point = points,
          .rongyao = points / 3,
          .winCount = std::max(points - op::begins, 0) / 12};
}

LadderPlayer recordOf(Realm& realm, const std::string& account) {
  const PersonRecord hero = heroOf(realm, account);
  // This may end the season of that account, with mail and reset, even if its player is not the
  // one who asks.
  const Climber& own = climber(realm, account);
  return {hero.roleId, hero.roleName, hero.body,
          hero.level,  own.points,    int32_t(realm.account(account).part<Bag>().money(LADDER_POINTS)),
          own.wins};
}

void sendRoom(Session& session) {
  Realm& realm = session.realm;
  const Room& room = session.kept<Room>();
  G2C_LEAGUE_ROOM message{room.state, recordOf(realm, session.name)};
  if (room.target) {
    const std::string account = accountOf(realm, room.target->roleId);
    // An id without an account is a stranger, shown as he was when he was found and with points
    // near the hero's own. A player is read anew, so his present points appear.
    message.target = account.empty() ? recordOf(*room.target, pointsNear(message.self.point, room.target->roleId))
                                     : recordOf(realm, account);
  }
  session.send(message);
}
void sendCount(Session& session) { session.send(G2C_LEAGUE_COUNT{climber(session).left}); }
void sendPoint(Session& session) { session.send(G2C_LEAGUE_POINT{int32_t(session.part<Bag>().money(LADDER_POINTS))}); }
const RegisterPurse PURSE(LADDER_SHOP, {LADDER_POINTS, &sendPoint});
const Asked<C2G_LEAGUE_POINT> POINT(&sendPoint);

const Calls CHALLENGES(
    "KUAFUTIANTI", +[](Session& session) -> ActivityCall {
      return {.waits = session.part<Hero>().level >= op::limitLevel && climber(session).left > 0};
    });

const Answer COUNT(+[](Session& session, const C2G_LEAGUE_UPDATE_COUNT&) {
  lendLineup(session, BattleQueueType::Champion);
  sendCount(session);
  sendRoom(session);
});

const Answer BUY(+[](Session& session, const C2G_LEAGUE_BUY_COUNT&) {
  if (session.part<Hero>().VIP_level < op::buysFromVip) return session.result(RESULT_LADDER_VIP);
  if (!pay(session, {.diamonds = op::price})) return;
  // A bought challenge counts in both: left is what may be fought, and paid is the part of it that
  // the next day must keep.
  ++climber(session).left;
  ++climber(session).paid;
  sendCount(session);
});

const Answer SERVER(+[](Session& session, const C2G_LEAGUE_SERVER_INFO&) {  // this realm plays host itself
  if (session.part<Hero>().level < op::limitLevel) return session.result(RESULT_LADDER_LEVEL);
  session.send(G2C_LEAGUE_SERVER{});
});

const Answer RANK(+[](Session& session, const C2G_LEAGUE_QUERY_RANK&) {
  G2C_LEAGUE_RANK rank{.myPoint = climber(session).points};
  // The hero himself is listed even if he has not fought. For others has comes first, so that an
  // account without a ladder record is passed over before climber is called for it.
  for (const auto& [name, account] : session.realm.accounts())
    if (name == session.name || (account.has(Climber::NAME) && hasFought(climber(session.realm, name))))
      rank.players.push_back(recordOf(session.realm, name));
  // Seeded with the season alone, so everybody sees the same strangers for the whole month while
  // their points climb from day to day.
  std::mt19937 dice(uint32_t(seasonOf(session.realm)));
  for (size_t i = 0; i < 2 * RANKED; ++i) {
    const Person person = stranger(int(dice() % NUMBERS));
    rank.players.push_back(recordOf(person, pointsOf(session.realm, person)));
  }
  // Players were entered first, and a stable sort leaves them ahead of strangers with as many
  // points. The 200 strangers make sure that the cut to 100 finds enough entries and adds no blank
  // ones.
  std::ranges::stable_sort(rank.players, std::greater(), &LadderPlayer::point);
  rank.players.resize(RANKED);
  session.send(rank);
});

const Answer VIDEOS(+[](Session& session, const C2G_LEAGUE_QUERY_VIEDO&) {
  session.send(G2C_LEAGUE_VIEDO{climber(session).fights});
});

// --- the room

void unset(Session& session) {
  // Replaces the whole room, so state, time and target vanish together. It is the handler for
  // leaving MATCHES, which is why the code below calls leaveStay and not this.
  session.kept<Room>() = Room(session);
  sendRoom(session);
}
const Stay MATCHES{.left = &unset};
const Asked<C2G_LEAGUE_UNSET_READY> UNREADY(+[](Session& session) { leaveStay(session, MATCHES); });

const Answer READY(+[](Session& session, const C2G_LEAGUE_SET_READY&) {
  constexpr int SOONEST = 2, WAITS = 5;
  Room& room = session.kept<Room>();
  if (room.state != LADDER_IDLE || isFighting(session)) return;
  if (session.part<Hero>().level < op::limitLevel) return session.result(RESULT_LADDER_LEVEL);
  if (climber(session).left <= 0) return session.result(RESULT_LADDER_NONE_LEFT);
  // Entering the stay comes after all the other tests, so a refused hero has not been moved into
  // it.
  if (!enterStay(session, MATCHES)) return;
  room.state = LADDER_MATCHING;
  // The remainder is 0 to 4, so the search ends 2 to 6 seconds from now.
  room.matched = session.realm.seconds() + SOONEST + int64_t(session.realm.random() % WAITS);
  sendRoom(session);
});

void meet(Session& session, Person opponent) {
  Room& room = session.kept<Room>();
  room.target = std::move(opponent);
  room.state = LADDER_MATCHED;
  sendRoom(session);
}

// Another player who looks for somebody, too.
Session* playerWhoWaits(Session& session) {
  const auto waits = [&](Session* player) {
    // The other's own waiting time is not asked: he may be met sooner than his room says. Whoever
    // has been matched is no longer LADDER_MATCHING and is not found a second time.
    return player != &session && player->kept<Room>().state == LADDER_MATCHING && !isFighting(*player) &&
           areMatched(session, *player);
  };
  const auto found = std::ranges::find_if(session.realm.players, waits);
  return found == session.realm.players.end() ? nullptr : *found;
}

// Without another player, the nearest in power of some strangers who happen to be there.
Person findOpponent(Session& session) {
  constexpr int THERE = 40;
  const int power = bestForce(session);
  std::optional<Person> best;
  for (int i = 0; i < THERE; ++i) {
    const auto dice = session.realm.random();
    // Every fourth draw, 10 of the 40, comes from the veterans, whose last number is left out of
    // the range; the other 30 come from the common numbers. The first draw fills best, so there is
    // somebody to return.
    Person person = stranger(i % 4 ? int(dice % NUMBERS) : VETERANS + int(dice % (LAST_VETERAN - VETERANS)));
    if (!best || std::abs(person.combateForce - power) < std::abs(best->combateForce - power)) best = std::move(person);
  }
  return *best;
}

const Beat MATCH(+[](Session& session) {
  climber(session);  // a season may have ended
  Room& room = session.kept<Room>();
  if (room.state != LADDER_MATCHING || session.realm.seconds() < room.matched) return;
  Session* other = playerWhoWaits(session);
  // Both rooms change within one beat, each with the other's hero as target. The other's own beat
  // then finds him matched and does nothing.
  if (other) meet(*other, heroOf(session.realm, session.name));
  meet(session, other ? heroOf(session.realm, other->name) : findOpponent(session));
});

// The other player, while he stands opposite. Whoever has left meanwhile leaves his pets there.
Session* rivalOf(Session& session) {
  Session* other = sessionOf(session.realm, session.kept<Room>().target->roleId);
  const Room* his = other ? &other->kept<Room>() : nullptr;
  // Both must point at each other: the other may have left and found somebody else since. His
  // state is tested before his target is read, and the hero's own room must have a target when
  // this is called.
  const bool isThere = his && his->state == LADDER_MATCHED && his->target->roleId == heroId(session);
  return isThere && !isFighting(*other) ? other : nullptr;
}

// Players meet each other as their first pets, after the fight as in the room.
int32_t faceOf(Realm& realm, int64_t id, int32_t otherwise) {
  const std::string account = accountOf(realm, id);
  return account.empty() ? otherwise : heroOf(realm, account).body;
}

// A loss stops at 0: with 4 points and a loss of 10 the hero has 0, not -6.
int pointsAfter(int points, bool won) { return std::max(points + (won ? op::won : -op::lost), 0); }

// Of two players who are both there each settles the same battle in his own time, and one of them counts it.
using Before = std::map<int64_t, int>;  // their points; empty when the hero is alone

FightResult settleLadderFight(Session& session, const BattleRecord& record, const Before& before) {
  const bool won = record.winner() == FIGHT_LEFT;
  // A hero who fought alone counts the battle however it ended. Of two who both settle it, the
  // winner does, so it is not counted twice.
  if (before.empty() || won) countContest(session.realm, league, record);
  Climber& own = climber(session);
  // The points from before the fight are kept, because a stranger's number was derived from them
  // in the room and is derived from them again below.
  const int hadPoints = std::exchange(own.points, pointsAfter(own.points, won));
  own.wins += won;
  session.part<Bag>().earn(LADDER_POINTS, won ? op::honourWon : op::honourLost);
  const BattleLeader& other = record.right;
  own.fights.insert(own.fights.begin(), {.result = won ? 1 : 0,
                                         .emName = other.name,
                                         .emBody = faceOf(session.realm, other.roleId, other.body),
                                         .emLevel = other.level,
                                         .videoOwner = EVERYBODY,
                                         .videoId = publishReplay(session.realm, record)});
  // The newest fight stands first, so the cut drops the oldest. Without the minimum a short list
  // would be filled up with blank fights.
  own.fights.resize(std::min(own.fights.size(), FIGHTS_KEPT));
  afterFight(session).push_back([](Session& player) {
    sendCount(player);
    sendRoom(player);
  });
  FightResult result = leagueResult(record, 0, 0);
  for (FightResult::Player& player : result.wudouList) {  // where both of them stand now
    const std::string account = accountOf(session.realm, player.roleId);
    // The hero's own points are settled already and are shown as they are. So are those of a
    // player who was not there, since he settles nothing.
    const int known = account.empty() ? pointsNear(hadPoints, player.roleId) : climber(session.realm, account).points;
    const int* rivalBefore = player.roleId == other.roleId ? valueAt(before, other.roleId) : nullptr;
    // A rival who had 1500 and still has 1500 has not settled yet, so his result is worked out
    // here without storing it. If his number has moved, it is final. A loser at 0 does not move,
    // but working it out again gives 0 as well.
    const bool isStillToSettle = account.empty() || (rivalBefore && *rivalBefore == known);
    player.points = isStillToSettle ? pointsAfter(known, !won) : known;
    player.head = faceOf(session.realm, player.roleId, player.head);
  }
  return result;
}

const FightCost A_CHALLENGE(
    "league", +[](Session& session, int count) {
      Climber& own = session.part<Climber>();
      spendFights(count, own.left, own.paid, own.spent);
    });

const Answer START(+[](Session& session, const C2G_LEAGUE_START_BATTLE&) {
  const Room& room = session.kept<Room>();
  if (room.state != LADDER_MATCHED || climber(session).left <= 0 || isFighting(session)) return;
  BattleRecord record = musterPlayer(session.realm, heroId(session), BattleQueueType::Champion);
  // No power on the left means that there is no lineup to fight with; the hero then leaves the
  // room and has to make himself ready again.
  if (!record.left.power) {
    session.result(RESULT_NO_LINEUP);
    return leaveStay(session, MATCHES);
  }
  // Somebody who lives here fights as the person found for the room. A player's pets are mustered
  // now, so changes since the match count.
  if (livesHere(room.target->roleId))
    opposeInContest(record, *room.target);
  else
    opposeAsEquals(record, musterPlayer(session.realm, room.target->roleId, BattleQueueType::Champion));
  record.type = FIGHT_TYPE_LEAGUE;
  Session* rival = rivalOf(session);
  Before before;
  // Both numbers must be read before the fight begins, as settling compares them with the later
  // ones. The map stays empty without a rival, and that is how settling knows that the hero was
  // alone.
  if (rival) before = {{heroId(session), climber(session).points}, {heroId(*rival), climber(*rival).points}};
  // If the fight does not begin, no challenge is spent and both stay matched.
  if (!beginFight(session, rival, std::move(record), noting(&settleLadderFight, std::move(before)))) return;
  // The rival has his challenge taken, too. Leaving the stay empties the room that the reference
  // above looks at, so the target must not be used after this.
  for (Session* each : {&session, rival}) {
    if (!each) continue;
    A_CHALLENGE.take(*each);
    leaveStay(*each, MATCHES);  // the room is there for the next one
  }
});

}  // namespace
}  // namespace realm
