// The heroes in the war of the camps: they enter, wait for a match, fight it, and spend what it has brought.

#include <algorithm>

#include "realm/campWar/Camps.h"
#include "realm/deal/NpcShop.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int MATCH_AFTER = 6, TIRED_PERCENT = 20, COINS_WON = 2000, COINS_LOST = 500;

struct Soldier {
  static constexpr auto NAME = "campSoldier";
  int64_t war = 0;  // the one that his pets are inspired for
  FIELDS(war)
};

// A hero's stay in the camp. Each one begins anew.
struct Camp {
  explicit Camp(Session&) {}
  int64_t matchAt = 0, opponent = 0;  // 0: he does not wait for a match
  int32_t told = 0;                   // records
};

void withdraw(Session& session);
const Stay IN_CAMP{.left = &withdraw, .alone = RESULT_CAMP_TEAM};

// Brings the war up to the present before anything is read from it. As live() may begin a new war
// and clear the fighters, a pointer from find() must not be kept from one message or beat to the
// next.
Camps& camps(Session& session) {
  Camps& all = session.realm.common().part<Camps>();
  all.live(session.realm);
  return all;
}

const std::vector<int32_t>& barred() {
  static const auto pets = [] {
    std::vector<int32_t> all;
    for (const CampWarBarred& row : tableRows<CampWarBarred>("CampWar/barred.csv")) all.push_back(row.entry);
    return all;
  }();
  return pets;
}

void tellPoints(Session& session) {
  session.send(G2C_ZHENXING_UPDATE_POINT{int32_t(session.part<Bag>().money(CAMP_POINTS))});
}
const RegisterPurse PURSE(ZHENYING_SELLID, {CAMP_POINTS, &tellPoints});

void tellInfo(Session& session) {
  Camps& all = camps(session);
  const Camps::Fighter* self = all.isOn(session.realm) ? all.find(heroId(session)) : nullptr;
  session.send(G2C_ZHENXING_QUERY_INFO{.open = all.isOn(session.realm),
                                       .mySide = self ? self->side : 0,
                                       .lastWin = all.wars.empty() ? 0 : all.wars.front().winSide,
                                       .nwCount = all.camp(NVWANG).count,
                                       .mvCount = all.camp(MONV).count});
}

// The count of all fights tells whether there is something new, since the list itself stops
// growing once it is full. A new stay starts at 0, so whoever enters gets the list again if there
// has ever been a fight.
void tellRecords(Session& session) {
  const Camps& all = camps(session);
  if (becomes(session.kept<Camp>().told, all.told)) session.send(G2C_ZHENXING_RECORD{all.records});
}

// Says nothing to a hero who has not joined this war, so enlist() has to come first.
void tellWar(Session& session) {
  Camps& all = camps(session);
  const Camps::Fighter* self = all.find(heroId(session));
  if (!self) return;
  tellRecords(session);
  session.send(G2C_ZHENXING_UPDATE{
      .nwInfo = all.camp(NVWANG),
      .mvInfo = all.camp(MONV),
      .lastWinInfo = all.bestStreak(),
      .myInfo = {self->side, self->maxKill, self->winCount, self->point, self->kill, session.kept<Camp>().matchAt > 0},
      .blackPetList = barred(),
      .endTime = all.endTime()});
}

const Asked<C2G_ZHENXING_QUERY_INFO> QUERY(&tellInfo);
const Asked<C2G_ZHENXING_UPDATE> UPDATE(&tellWar);
const Asked<C2G_ZHENXING_UPDATE_POINT> POINTS(&tellPoints);
const Answer HISTORY(+[](Session& session, const C2G_ZHENXING_HISTORY&) {
  session.send(G2C_ZHENXING_HISTORY{camps(session).wars});
});

// Inspiration lasts for one war. Nobody chooses his camp: in the last minutes he would know which one wins.
void enlist(Session& session) {
  Camps& all = camps(session);
  Hero& hero = session.part<Hero>();
  // Only the first entry into a war resets the inspiration. Whoever leaves and comes back during
  // the same war keeps what he has paid for.
  if (becomes(session.part<Soldier>().war, all.start)) {
    hero.saveRecord.names()[CAMP_INSPIRE] = 0;
    sendHero(session);
  }
  // A hero joins once for each war, and so keeps his side, points and streak when he enters again.
  if (!all.find(heroId(session)))
    all.join({.id = heroId(session), .name = hero.name, .account = session.name, .side = all.forPlayer()});
}

const Answer ENTER(+[](Session& session, const C2G_ZHENXING_ENTER&) {
  if (session.part<Hero>().level < opCampWarConfig::levelLimit) return session.result(RESULT_CAMP_LEVEL);
  if (!camps(session).isOn(session.realm)) return session.result(RESULT_CAMP_CLOSED);
  // Has to be asked before enterStay(), after which he is in the camp in any case. Entering twice
  // must not end a wait for a match.
  const bool wasIn = isIn(session, IN_CAMP);
  if (!enterStay(session, IN_CAMP)) return;
  enlist(session);
  lendLineup(session, BattleQueueType::Champion);
  borrowLineup(session, BattleQueueType::Champion);
  if (!wasIn) session.kept<Camp>() = Camp(session);  // he may wait for a match
  tellInfo(session);
  tellWar(session);
  session.send(G2C_ZHENXING_ENTER{});
});

// Whoever runs away from a match has won nothing.
void withdraw(Session& session) {
  Camps::Fighter* self = camps(session).find(heroId(session));
  if (std::exchange(session.kept<Camp>().matchAt, 0) && self) self->winCount = 0;
}

const Answer LEAVE(+[](Session& session, const C2G_ZHENXING_LEAVE&) { leaveStay(session, IN_CAMP); });

const Answer INSPIRE(+[](Session& session, const C2G_ZHENXING_INSPIRE&) {
  // The match that the inspiration would serve: the one he waits for, or the earliest he could
  // still get. If the war ends at 100 and it is 95, a hero who does not wait would fight at 101
  // and is refused, while one whose match is due at 98 may pay.
  const int64_t matchAt = session.kept<Camp>().matchAt, next = matchAt ? matchAt : session.realm.now() + MATCH_AFTER;
  if (!isIn(session, IN_CAMP)) return session.result(RESULT_CAMP_CLOSED);
  if (next >= camps(session).endTime()) return session.result(RESULT_UNION_TOO_LATE);  // for another match
  engine::Value& level = session.part<Hero>().saveRecord.names()[CAMP_INSPIRE];
  // The limit is checked before pay(), so that nobody is charged for a level he cannot get.
  if (level.whole() >= opCampWarConfig::inspireLimit || !pay(session, {.diamonds = opCampWarConfig::inspireGold}))
    return;
  level = level.whole() + 1;
  sendHero(session);
});

// --- fights

// Barred pets stay at home, the others are as strong as they are inspired, and tired after many victories.
std::optional<BattleRecord> muster(Session& session, const Camps::Fighter& self) {
  BattleRecord record = musterPlayer(session.realm, self.id, BattleQueueType::Champion);
  const auto stays = [](const BattleFighter& fighter) { return contains(barred(), fighter.entry); };
  // The power has to be taken off before the barred pets are erased, for afterwards nothing tells
  // which they were. Those without a position are left out of this sum.
  for (const BattleFighter& fighter : record.fighters)
    if (fighter.pos && stays(fighter))
      record.left.power -= powerOf(session, *session.part<Company>().find(fighter.entry));
  std::erase_if(record.fighters, stays);
  if (!hasPets(record)) return {};
  const int inspired = int(session.part<Hero>().saveRecord[CAMP_INSPIRE].whole()) * opCampWarConfig::inspirePercent;
  // Inspiration and tiredness are added up before they are applied: 30 percent of inspiration for
  // a tired hero makes 100 + 30 - 20 = 110, and an attack of 250 becomes 275. Fractions are cut
  // off.
  const int percent = 100 + inspired - (self.kill >= opCampWarConfig::buffCountLimit ? TIRED_PERCENT : 0);
  for (BattleFighter& fighter : record.fighters)
    for (int32_t* power : {&fighter.attack, &fighter.defence}) *power = *power * percent / 100;
  return record;
}

const Answer READY(+[](Session& session, const C2G_ZHENXING_READY& message) {
  Camp& camp = session.kept<Camp>();
  Camps& all = camps(session);
  const Camps::Fighter* self = all.find(heroId(session));
  if (!isIn(session, IN_CAMP) || !self || !all.isOn(session.realm)) return session.result(RESULT_CAMP_CLOSED);
  // Here 0 means that he is ready, and any other value that he no longer wants to fight.
  if (message.ready == 0) {
    if (!muster(session, *self)) return session.result(RESULT_NO_LINEUP);
    // Being ready twice does not start the wait again.
    if (!camp.matchAt) camp.matchAt = session.realm.now() + MATCH_AFTER;
  } else {
    withdraw(session);
  }
  tellWar(session);
});

// Another player of the other camp who waits for a match, too.
Session* playerWhoWaits(Session& session, const Camps::Fighter& self) {
  const auto waits = [&](Session* player) {
    const Camps::Fighter* other = player->kept<Camp>().matchAt ? camps(session).find(heroId(*player)) : nullptr;
    return other && other->side != self.side && !isFighting(*player) && areMatched(session, *player);
  };
  const auto found = std::ranges::find_if(session.realm.players, waits);
  return found == session.realm.players.end() ? nullptr : *found;
}

// Anybody of the other side: some of them have better pets than others, and nobody loses a whole war to the same one.
const Camps::Fighter* opponentOf(Session& session, const Camps::Fighter& self) {
  std::vector<const Camps::Fighter*> others;
  for (const Camps::Fighter& other : camps(session).fighters)
    if (other.side != self.side && !other.isHero()) others.push_back(&other);
  return others.empty() ? nullptr : others[session.realm.random() % others.size()];
}

// Two players who have met settle one battle, each in his own time: it counts once.
using Spoils = std::shared_ptr<int>;
// Each player calls this with his own record, in which he is on the left. The shared number is 0
// until the first of them settles. Camps::fight() gives at least ten points, so anything else
// means that the battle has been counted, and the second one only takes his share from it.
FightResult settleCampWarFight(Session& session, const BattleRecord& record, const Spoils& once) {
  const BattleLeader& other = record.right;
  FightResult result{.target = playerOf(other)};
  afterFight(session).push_back(&tellWar);
  // Takes the camps as they stand, without live(), so settling a fight does not itself begin or
  // decide a war.
  Camps& all = session.realm.common().part<Camps>();
  Camps::Fighter *self = all.find(heroId(session)), *enemy = all.find(other.roleId);
  if (!self || !enemy) return result;  // of a war that is long over
  const bool won = record.winner() == FIGHT_LEFT;
  if (!*once) *once = won ? all.fight(*self, *enemy) : all.fight(*enemy, *self);
  const int spoils = *once;
  // A winner whose fight brought 18 points gets these and 2000 coins, the loser CAMP_DEFEAT and
  // 500 coins. The target's share is only shown here; what is earned below is the hero's own.
  result.pk.ownCamp = {won ? spoils : CAMP_DEFEAT, won ? COINS_WON : COINS_LOST};
  result.pk.targetCamp = {won ? CAMP_DEFEAT : spoils, won ? COINS_LOST : COINS_WON};
  session.part<Bag>().earn(CAMP_POINTS, result.pk.ownCamp.points);
  session.part<Bag>().earn(COINS, result.pk.ownCamp.coins);
  return result;
}

// Runs a waiting hero through to his fight. Another player comes first, then one of the residents
// who have joined the war. The checks for the stay and the end of the war come before the wait, so
// that everybody is sent out when it is over.
const Beat MATCH(+[](Session& session) {
  Camp& camp = session.kept<Camp>();
  Camps& all = camps(session);
  if (!isIn(session, IN_CAMP)) return;
  if (!all.isOn(session.realm)) return leaveStay(session, IN_CAMP);
  tellRecords(session);
  if (!camp.matchAt || session.realm.now() < camp.matchAt) return;
  const Camps::Fighter* self = all.find(heroId(session));
  auto record = self ? muster(session, *self) : std::nullopt;
  // Starts at 0 and is made anew for each match, as settleCampWarFight() takes any other number
  // for a battle that has been counted.
  const Spoils once = std::make_shared<int>();
  if (Session* rival = record ? playerWhoWaits(session, *self) : nullptr)
    if (const auto his = muster(*rival, *all.find(heroId(*rival)))) {
      opposeAsEquals(*record, *his);
      // Both waits end before the fight begins. Otherwise the rival's own beat could find him
      // still waiting and match him a second time.
      camp.matchAt = rival->kept<Camp>().matchAt = 0;
      return void(beginFight(session, rival, std::move(*record), noting(&settleCampWarFight, once), all.endTime()));
    }
  const Camps::Fighter* other = record ? opponentOf(session, *self) : nullptr;
  // The wait goes on with its time already past, so each beat tries again until somebody is there.
  if (record && !other) return;  // nobody has come yet
  camp.matchAt = 0;
  // Nothing to fight with, or no longer among the fighters: the wait is over, and he has to get
  // ready again.
  if (!record) {
    session.result(RESULT_NO_LINEUP);
    return tellWar(session);
  }
  opposeInContest(*record, residents(session.realm).at(other->id));
  beginFight(session, nullptr, std::move(*record), noting(&settleCampWarFight, once), all.endTime());
});

}  // namespace
}  // namespace realm
