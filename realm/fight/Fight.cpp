#include "realm/fight/Fight.h"

#include <algorithm>

#include "game/net/Item.h"
#include "realm/Pause.h"
#include "realm/aims/Deeds.h"
#include "realm/aims/Excite.h"
#include "realm/combinedSkill/CombinedSkills.h"
#include "realm/fight/Gifts.h"
#include "realm/fight/Replays.h"
#include "realm/formation/Formations.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/legion/LegionHall.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/people/Honours.h"
#include "realm/people/People.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"
#include "rules/ChaosWorld.h"
#include "rules/Tables.h"
#include "rules/battle/Muster.h"
#include "rules/battle/Patience.h"

namespace realm {
namespace {

constexpr int32_t AHEAD = 400;  // milliseconds that the client may know before it shows them

// What an account keeps of the battle under way, or of one whose result the player has not left yet.
struct LastFight {
  static constexpr auto NAME = "lastFight";
  std::string cost;  // until it is settled
  int32_t count = 0;
  int32_t ending = 0;         // the text that says how it ended
  std::vector<Prize> gained;  // by it
  FIELDS(cost, count, ending, gained)
};

std::map<std::string, void (*)(Session&, int)>& costs() {
  static std::map<std::string, void (*)(Session&, int)> all;
  return all;
}

void turnRound(std::vector<BattleEvent>& events) {
  constexpr BattleMoment OF_A_SIDE[] = {BattleMoment::Cast, BattleMoment::Assist, BattleMoment::Energy,
                                        BattleMoment::End};
  for (BattleEvent& event : events)
    if (contains(OF_A_SIDE, event.what)) event.value = otherSide(fightSide(event.value));
}

// The prizes that the screen of a result shows. Of what the hero has lost there is nothing.
std::vector<Prize> prizesOf(const FightResult& result) {
  const FightResult::CommonList& common = result.commonList;
  const FieldPk& pk = result.pk;
  std::vector<Prize> prizes = common.itemList;
  for (const Prize& other : std::initializer_list<Prize>{{COINS, common.funds + pk.ownCamp.coins},
                                                         {DIAMONDS, common.gold},
                                                         {ARENA_POINTS, common.jjPoint},
                                                         {CAMP_POINTS, pk.ownCamp.points},
                                                         {common.starItem},
                                                         {pk.piece, pk.pieceCount},
                                                         {CHAOS_TOKEN, pk.ticket}})
    if (other.count > 0) prizes.push_back(other);
  return prizes;
}

// The battle that the player watches.
struct Fight {
  explicit Fight(Session& s) : session(s) {}
  // What the player has won is his, and he hears of it as he comes back.
  void endWithoutHim() {
    if (battle) {
      battle->finish();
      conclude();
      earnHonours(session);  // nobody is told at his return of titles that he could have had before
      battle.reset();
      owes = true;
    }
    tellChanges();
  }
  G2C_FIGHT_RESULT conclude() {
    const BattleRecord record = isTurned ? seenFromTheRight(battle->record()) : battle->record();
    const int32_t videoId = keepReplay(session, record);
    const auto [level, experience] = std::pair(session.part<Hero>().level, session.part<Hero>().experience);
    const std::map<int, int64_t> before = session.part<Bag>().wealth();
    LastFight& last = session.part<LastFight>() = {};
    G2C_FIGHT_RESULT result{record.winner() == FIGHT_LEFT, atOnce, videoId};
    session.realm.run("prizes of a battle", [&] {  // whatever comes of it, he is told that the battle is over
      result.param = settle(session, record);
      if (result.won) realm::tell(session, Deed::Battle);
    });
    last.ending = result.won ? RESULT_FIGHT_WON_ALONE : RESULT_FIGHT_LOST_ALONE;
    for (const auto& [entry, count] : session.part<Bag>().wealth()) {
      const int64_t* had = valueAt(before, entry);
      if (const int64_t more = count - (had ? *had : 0); more > 0) last.gained.push_back({entry, int32_t(more)});
    }
    result.param.commonList.levelBefore = level;
    result.param.commonList.expBefore = experience;
    result.param.fightType = record.type;
    return result;
  }
  void tell() {
    const auto& events = battle->record().events;
    G2C_FIGHT_EVENTS news{{events.begin() + long(told), events.end()}, battle->clock()};
    if (isTurned) turnRound(news.events);
    session.send(news);
    told = events.size();
    if (!battle->isOver()) return;
    const G2C_FIGHT_RESULT result = conclude();
    won = result.won;
    onScreen = prizesOf(result.param);
    session.send(result);
    battle.reset();
    owes = true;
    since = session.realm.seconds();
  }
  // What the screen does not show he still hears as he leaves it, or comes back.
  void noteRead() {
    if (!owes) return;
    session.part<LastFight>().ending = 0;
    tellApart(session, std::exchange(onScreen, {}));
  }
  // The hero's record is left as it was until the player has seen what the battle gave.
  void tellChanges() {
    if (!std::exchange(owes, false)) return;
    if (!session.hasEnded()) session.part<LastFight>() = {};
    sendHero(session);
    sendPets(session);
    sendItems(session);
    session.send(session.part<Lineups>().record());
    for (const auto& say : std::exchange(later, {})) say(session);
    tellWhatWaits(session);
  }

  Session& session;
  std::unique_ptr<Battle> battle;
  Settle settle;
  Allegiance allegiance;
  size_t told = 0;
  int64_t since = 0;      // when it began, or was decided, by Realm::seconds
  int64_t until = NEVER;  // then it is ended without another word of the client
  bool isLastCall = false;
  bool atOnce = false, owes = false, won = false;
  bool isTurned = false;        // the player stands at the right, and sees himself at the left
  bool isSurprised = false;     // he has not asked for this battle just now, and has ordered nothing yet
  std::vector<Prize> onScreen;  // of the result
  std::vector<std::function<void(Session&)>> later;
};

// Combined skills wait for their player's tap. Where he cannot be asked, they help him only against other players.
void keepForPlayers(BattleRecord& begun) {
  for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT}) {
    BattleLeader& leader = side == FIGHT_LEFT ? begun.left : begun.right;
    const int64_t foe = begun.leader(otherSide(side)).roleId;
    if (!leader.commands && (!foe || livesHere(foe))) leader.assists.clear();
  }
}

bool begin(Session& session, BattleRecord begun, Settle settle, int64_t over, bool isTurned) {
  constexpr int64_t TO_COUNT = 2;  // seconds
  Fight& fight = session.kept<Fight>();
  if (fight.battle) return false;
  fight.tellChanges();
  keepForPlayers(begun);
  fight.battle = std::make_unique<Battle>(battleTables(), std::move(begun));
  fight.settle = std::move(settle);
  const Team* team = teamOf(session);
  fight.allegiance = {legionOf(session), team ? team->members : std::vector<int64_t>()};
  fight.isTurned = isTurned;
  fight.since = session.realm.seconds();
  const BattleRecord& record = fight.battle->record();
  fight.until =
      std::min(over - TO_COUNT, waitsForHero(record.type) ? NEVER : session.realm.now() + mostSecondsOf(record.type));
  fight.told = record.events.size();  // everybody takes his place
  fight.atOnce = fight.isLastCall = false;
  fight.isSurprised = record.left.commands && !session.realm.isAnswering(session);
  session.send(G2C_FIGHT_BEGIN{isTurned ? seenFromTheRight(record) : record});
  fight.tell();
  return true;
}

const Farewell CUT_OFF(+[](Session& session) { session.kept<Fight>().endWithoutHim(); });

const Welcome GREET(+[](Session& session) {
  LastFight& last = session.part<LastFight>();
  for (const Prize& won : std::exchange(last.gained, {})) session.send(G2C_ITEM_GAIN{won.entry, won.count});
  if (const int32_t ending = std::exchange(last.ending, 0)) session.result(ending);  // a long list would push it out
});

const FightCost STAMINA_SPENT(
    "stamina", +[](Session& session, int count) { session.part<Bag>().earn(STAMINA, -count); });

// Others wait for the place where the player fights, or for his foe. So the battle goes on at half its speed, whatever
// his client has shown of it; he sees the rest all the same. Something may have called the player away: his pets do not
// wait for his word meanwhile, or he would lose what they win without him.
void goOn(Fight& fight) {
  constexpr int64_t TO_BEGIN = 10;  // seconds
  constexpr int32_t STEP = 500;     // milliseconds
  if (!fight.battle || waitsForHero(fight.battle->record().type)) return;
  const int64_t lasts = fight.session.realm.seconds() - fight.since - TO_BEGIN;
  const int32_t least = int32_t(std::min<int64_t>(lasts * 1000 / 2, opFightLimitTime(fight.battle->record().type)));
  if (least <= fight.battle->clock()) return;
  const BattleRecord& record = fight.battle->record();
  while (!record.isOver() && fight.battle->clock() < least) {
    if (record.left.commands) fight.battle->castFor(FIGHT_LEFT);
    fight.battle->advance(std::min(least, fight.battle->clock() + STEP));
  }
  fight.tell();
}

// Pets that still stand do not explain a defeat: he hears first why it will be over.
const Beat LATE(+[](Session& session) {
  constexpr int64_t LAST_CALL = 5;  // seconds
  Fight& fight = session.kept<Fight>();
  goOn(fight);
  const int64_t left = fight.until - session.realm.now();
  if (fight.battle && left <= LAST_CALL && becomes(fight.isLastCall, true)) session.result(RESULT_FIGHT_LAST_CALL);
  if (left <= 0) endFightNow(session);
});

// Somebody has fallen upon the player, or his turn has come, while he may be looking elsewhere. So his pets do not wait
// for ever until he has ordered something.
const Answer SHOWN(+[](Session& session, const C2G_FIGHT_SHOWN& message) {
  constexpr int32_t TO_LOOK = 3000;  // milliseconds
  Fight& fight = session.kept<Fight>();
  if (!fight.battle) return;
  if (fight.isSurprised) fight.battle->castFor(FIGHT_LEFT, TO_LOOK);
  fight.battle->advance(std::clamp(message.time, 0, opFightLimitTime(fight.battle->record().type)) + AHEAD);
  fight.tell();
});

// The battle that he commands from now on; nothing: there is none.
Battle* commanded(Session& session) {
  Fight& fight = session.kept<Fight>();
  fight.isSurprised = false;
  return fight.battle && fight.battle->record().left.commands ? fight.battle.get() : nullptr;
}

const Answer ULTIMATE(+[](Session& session, const C2G_FIGHT_CMD& message) {
  Battle* battle = commanded(session);
  if (!battle) return;
  const BattleFighter* fighter = battle->record().fighter(message.fightId);
  if (fighter && fighter->roleId == heroId(session)) battle->castUltimate(message.fightId);
});

const Answer ASSIST(+[](Session& session, const C2G_FIGHT_ASSIST_SKILL& message) {
  Battle* battle = commanded(session);
  if (battle && battle->castAssist(FIGHT_LEFT, message.skillId)) session.kept<Fight>().tell();
});

const Answer SPIRIT(+[](Session& session, const C2G_FIGHT_SPIRIT_SKILL& message) {
  Battle* battle = commanded(session);
  if (battle && battle->castSpirit(FIGHT_LEFT, message.skillId, message.targetList)) session.kept<Fight>().tell();
});

const Asked<C2G_FIGHT_FAST_END> FAST_END(&endFightNow);

const Answer READ(+[](Session& session, const C2G_FIGHT_READ&) { session.kept<Fight>().noteRead(); });

const Answer LEAVE(+[](Session& session, const C2G_FIGHT_LEAVE&) { session.kept<Fight>().tellChanges(); });

// Whatever makes pets stronger, the player sees it: their gear, what lies in it, the spirit, the circle.
const Beat STRENGTH(+[](Session& session) {
  if (!isFighting(session)) sendStrongerPets(session);
});

}  // namespace

const BattleTables& battleTables() {
  static const BattleTables tables;
  return tables;
}

FightCost::FightCost(std::string name, void (*spend)(Session&, int count)) : name_(std::move(name)) {
  costs().emplace(name_, spend);
}

void FightCost::take(Session& session, int count) const {
  costs().at(name_)(session, count);
  if (session.kept<Fight>().owes) return;  // a battle against nobody is over as it begins, and settled
  LastFight& last = session.part<LastFight>();
  last.cost = name_;
  last.count = count;
}

void FightCost::giveBack(Session& session) {
  if (isInBattle(session)) return;  // the player has only said once more that he comes in
  LastFight& last = session.part<LastFight>();
  if (const auto* spend = valueAt(costs(), std::exchange(last.cost, ""))) (*spend)(session, -last.count);
}

void payStamina(Session& session, int stamina) { STAMINA_SPENT.take(session, stamina); }

void spendFights(int count, int32_t& left, int32_t& paid, int32_t& spent) {
  left -= count;
  if (count < 0) paid += spent;
  const int32_t before = std::exchange(paid, std::min(paid, left));
  spent = before - paid;
}

bool isFighting(Session& session) {
  const Fight& fight = session.kept<Fight>();
  return fight.battle || fight.owes;
}

bool isInBattle(Session& session) { return session.kept<Fight>().battle != nullptr; }
bool isBusy(Session& session) {
  constexpr int64_t TO_SEE_IT = 30;  // seconds
  return isInBattle(session) ||
         (isFighting(session) && session.realm.seconds() < session.kept<Fight>().since + TO_SEE_IT);
}
int64_t foeOf(Session& session) {
  const Fight& fight = session.kept<Fight>();
  return fight.battle ? fight.battle->record().leader(fight.isTurned ? FIGHT_LEFT : FIGHT_RIGHT).roleId : 0;
}
bool hasWonLast(Session& session) { return session.kept<Fight>().won; }

void endFightNow(Session& session) {
  Fight& fight = session.kept<Fight>();
  if (!fight.battle) return;
  fight.atOnce = true;
  fight.battle->finish();
  fight.tell();
}

// They count as fought before it: what they were begun for may be over by now.
void endFightsIn(Realm& realm, const Pause& pause) {
  const Then then(realm);
  then.at(pause.since);
  for (Session* player : realm.players)
    if (player->kept<Fight>().until <= pause.since + pause.lasts) endFightNow(*player);
}

std::optional<BattleFighter> fighterOf(Session& session, const PetRecord& pet) {
  return fighterOf(battleTables(), pet.entry, pet.level, pet.combateForce, gearOf(session, pet.entry));
}

int32_t powerOf(Session& session, const PetRecord& pet) {
  const auto bare = fighterOf(battleTables(), pet.entry, pet.level, pet.combateForce), full = fighterOf(session, pet);
  return bare && full ? forceWith(pet.combateForce, *bare, *full) : pet.combateForce;
}

int starsOf(const BattleRecord& victory) { return std::max(1, 3 - victory.losses(FIGHT_LEFT)); }

FightResult::Player playerOf(const BattleLeader& leader) {
  return {
      .roleId = leader.roleId, .name = leader.name, .head = leader.body, .level = leader.level, .power = leader.power};
}

BattleRecord fightOut(BattleRecord begun) {
  keepForPlayers(begun);
  Battle battle(battleTables(), std::move(begun));
  battle.finish();
  return battle.record();
}

bool beginFight(Session& session, BattleRecord begun, Settle settle, int64_t over) {
  return begin(session, std::move(begun), settle, over, false);
}

bool beginFight(Session& session, Session* rival, BattleRecord begun, Settle settle, int64_t over) {
  if (isInBattle(session) || (rival && isInBattle(*rival))) return false;
  if (!rival) command(session, begun);
  return begin(session, begun, settle, over, false) && (!rival || begin(*rival, begun, settle, over, true));
}

BattleRecord seenFromTheRight(BattleRecord record) {
  std::swap(record.left, record.right);
  for (BattleFighter& fighter : record.fighters) fighter.side = otherSide(fighter.side);
  for (BattleOrder& order : record.orders) order.side = otherSide(order.side);
  turnRound(record.events);
  record.turned = !record.turned;
  return record;
}

const Allegiance& foughtFor(Session& session) { return session.kept<Fight>().allegiance; }

std::vector<std::function<void(Session&)>>& afterFight(Session& session) { return session.kept<Fight>().later; }

void resultAfterFight(Session& session, int code, std::vector<std::string> arguments) {
  afterFight(session).push_back(
      [code, arguments = std::move(arguments)](Session& player) { player.result(code, arguments); });
}

void whenNotFighting(Session& session, std::function<void(Session&)> act) {
  isFighting(session) ? afterFight(session).push_back(std::move(act)) : act(session);
}

std::vector<Prize> awardAfterFight(Session& session, const std::vector<Prize>& prizes, const Why& why) {
  std::vector<Prize> got = keep(session, prizes, why);
  for (const Prize& won : got)
    afterFight(session).push_back([won](Session& player) { player.send(G2C_ITEM_GAIN{won.entry, won.count}); });
  return got;
}

void tellApart(Session& session, const std::vector<Prize>& prizes) {
  std::vector<Prize>& gained = session.part<LastFight>().gained;
  for (const Prize& prize : prizes)
    if (Prize* all = findBy(gained, &Prize::entry, prize.entry)) all->count -= prize.count;
  std::erase_if(gained, [](const Prize& left) { return left.count <= 0; });
}

}  // namespace realm
