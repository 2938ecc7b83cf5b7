// The arena: a ladder that every player climbs with a few fights a day. Only other players climb past him.

#include "rules/Arena.h"

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/aims/Deeds.h"
#include "realm/aims/Excite.h"
#include "realm/arena/Ladder.h"
#include "realm/deal/NpcShop.h"
#include "realm/fight/Fight.h"
#include "realm/fight/OwnPets.h"
#include "realm/fight/Replays.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "realm/statistics/Statistics.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int PAUSE = 300, SHOWN = 4, TOP = 10;
constexpr int64_t ATTACKED_EVERY = 1200;

struct Arena {
  static constexpr auto NAME = "arenaOfHero";
  int64_t day = 0;
  int64_t nextFight = 0;  // when it may begin
  int32_t times = ARENA_FIGHTS;
  int32_t bought = 0;  // fights, today
  int32_t paid = 0;    // so many of the fights that are left; they come last
  int32_t spent = 0;   // so many paid ones the last fight has cost
  int32_t best = 0, wins = 0;
  std::vector<int32_t> offered, claimed;  // the ranks of his opponents, and the milestones whose prize he has
  std::vector<ArenaRecord> records;
  FIELDS(day, nextFight, times, bought, paid, spent, best, wins, offered, records, claimed)
};
const Corrected PAUSES(+[](Arena& arena, int64_t now) { noLater(arena.nextFight, now + PAUSE); });

// When somebody below the hero tries his defence.
struct Siege {
  explicit Siege(Session& session) : next(session.realm.now() + ATTACKED_EVERY) {}
  int64_t next;
};

Ladder& ladder(Session& session) { return session.realm.common().part<Ladder>(); }
int rankOf(Session& session) { return ladder(session).rankOf(heroId(session)); }

void tellPoints(Session& session) {
  session.send(G2C_HERO_INFO{{{"JJCPoint", std::to_string(session.part<Bag>().money(ARENA_POINTS))}}});
}
const RegisterPurse PURSE(ARENA_SHOP, {ARENA_POINTS, &tellPoints});
const Welcome GREET(&tellPoints);

bool stands(int pet) { return pet != 0; }

// The lineup that others fight. Pets that are much weaker than the hero's best are no defence: he would only help a
// friend past everybody else.
Lineups::Mode defenceOf(Session& session) {
  const Lineups::Mode& chosen = session.part<Lineups>().chosenFor(BattleQueueType::ChampionDefence);
  const int64_t force = session.part<Company>().strengthOf(chosen.pets);
  return 4 * force < 3 * int64_t(bestForce(session)) ? Lineups::Mode{.pets = strongestOf(session.part<Company>())}
                                                     : chosen;
}

// How the others there see the hero.
ArenaPlayer heroOf(Session& session) {
  const Hero& hero = session.part<Hero>();
  ArenaPlayer player{.id = heroId(session),
                     .name = hero.name,
                     .level = hero.level,
                     .rank = rankOf(session),
                     .wins = session.part<Arena>().wins,
                     .queue = defenceOf(session).pets};
  player.force = session.part<Company>().strengthOf(player.queue);
  const auto first = std::ranges::find_if(player.queue, &stands);
  if (first != player.queue.end()) player.body = *first;
  return player;
}

// Another hero as he is now, not as he was when he last came.
ArenaPlayer playerAt(Session& session, int rank) {
  const int64_t who = ladder(session).playerAt(session.realm, rank).id;
  if (who != heroId(session)) visitHero(session.realm, who, [](Session& other) { ladder(other).enter(heroOf(other)); });
  return ladder(session).playerAt(session.realm, rank);
}

BattleRecord defendersOf(Realm& realm, int64_t id) {
  BattleRecord record;
  const bool isHero = visitHero(realm, id, [&](Session& hero) { record = musterPets(hero, defenceOf(hero)); });
  return isHero ? record : musterPlayer(realm, id, BattleQueueType::ChampionDefence);
}

// The next one above the hero, two further up, who change each time, and one below who is weaker than he is: to beat
// that one earns points, but no rank. At the very end of the ladder there is nobody below, and at its head he sees
// everybody there, himself too.
std::vector<int32_t> opponentsOf(Session& session) {
  constexpr int HEAD = 8, STEPS = 30;
  const int rank = rankOf(session), step = rank <= HEAD ? 1 : std::max(2, rank / STEPS);
  if (rank < SHOWN) return {1, 2, 3, 4};
  const auto above = [&](int steps) { return rank - steps * step + int(session.realm.random() % unsigned(step)); };
  std::vector<int32_t> ranks{above(3), above(2), rank - 1};
  const int last = ladder(session).last;
  int weaker = 2 * rank;
  while (2 * weaker <= last && playerAt(session, weaker).force >= heroOf(session).force) weaker *= 2;
  if (weaker <= last)
    ranks.push_back(weaker);
  else
    ranks.insert(ranks.begin(), above(4));
  return ranks;
}

// A new day brings its fights, and the points that the hero's rank is worth for each midnight since he last came. So
// this is asked before he loses that rank.
Arena& arenaOf(Session& session) {
  static const auto yields = tableRows<ChampionRankPrize>("Arena/ChampionRankPrizeConfig.csv");
  Arena& arena = session.part<Arena>();
  ladder(session).beginDay(session.realm);
  const int64_t before = arena.day;
  if (!session.realm.isNewDay(arena.day)) return arena;
  arena.times = std::max(arena.times, ARENA_FIGHTS + arena.paid);
  arena.bought = 0;
  const int rank = rankOf(session),
            points = before ? arenaPointsOf(yields, rank) * int(std::min(arena.day - before, MIDNIGHTS_PAID)) : 0;
  if (!points) return arena;
  session.part<Bag>().earn(ARENA_POINTS, points);
  tellPoints(session);
  session.result(RESULT_ARENA_DAY, {std::to_string(rank), std::to_string(points)});
  return arena;
}

ArenaFights fightsOf(Session& session) {
  const Arena& arena = arenaOf(session);
  const int64_t left = arena.nextFight - session.realm.now();
  return {arena.times, std::max(arena.times, ARENA_FIGHTS), int32_t(std::clamp<int64_t>(left, 0, PAUSE)), arena.bought};
}

void tellArena(Session& session) {
  G2C_FIGHT_CHAMPION_INFO info{rankOf(session), fightsOf(session), {}};
  for (const int32_t rank : session.part<Arena>().offered) info.enemyList.push_back(playerAt(session, rank));
  session.send(info);
}

const Gated<C2G_FIGHT_CHAMPION_BATTLE, C2G_FIGHT_CHAMPION_CLEAR, C2G_FIGHT_CHAMPION_INCREASE,
            C2G_FIGHT_CHAMPION_REFRESH>
    GATE(GuideFuncDefine::FIELD_FUNC_JINGJICHANG);

const Answer INFO(+[](Session& session, const C2G_FIGHT_CHAMPION_INFO&) {
  lendLineup(session, BattleQueueType::Champion);
  ladder(session).enter(heroOf(session));
  Arena& arena = arenaOf(session);
  if (arena.offered.empty()) arena.offered = opponentsOf(session);
  tellArena(session);
});

const Answer OTHERS(+[](Session& session, const C2G_FIGHT_CHAMPION_REFRESH&) {
  if (!rankOf(session)) return;
  arenaOf(session).offered = opponentsOf(session);
  tellArena(session);
});

const Answer BEST(+[](Session& session, const C2G_FIGHT_CHAMPION_TOP_RANK&) {
  G2C_FIGHT_CHAMPION_TOP_RANK top;
  for (int rank = 1; rank <= TOP; ++rank) top.enemyList.push_back(playerAt(session, rank));
  session.send(top);
});

const Answer RECORDS(+[](Session& session, const C2G_FIGHT_CHAMPION_RECORD&) {
  session.send(G2C_FIGHT_CHAMPION_RECORD{session.part<Arena>().records});
});

// --- fights

void note(Session& session, int videoId, bool won, const ArenaPlayer& other) {
  Arena& arena = session.part<Arena>();
  arena.records.push_back({videoId, heroId(session), won, other, heroOf(session)});
  if (arena.records.size() > REPLAYS_KEPT) arena.records.erase(arena.records.begin());
}

// Whoever is the first of all to reach a rank has won the server's prize for it.
void reach(Session& session, int rank) {
  static const auto forTheFirst = tableRows<Milestone>("ExcitingPoint/ExciteServerJJCRank.csv");
  Arena& arena = session.part<Arena>();
  arena.best = arena.best ? std::min(arena.best, rank) : rank;
  auto& firsts = ladder(session).firsts;
  const size_t before = firsts.size();
  for (const Milestone& milestone : forTheFirst) {
    if (rank > milestone.goal || findBy(firsts, &Ladder::First::index, milestone.index)) continue;
    firsts.push_back({{session.part<Hero>().name, heroId(session)}, milestone.index});
    awardAfterFight(session, milestone.prizes());
  }
  if (firsts.size() > before) tellAll(session.realm, "serverjjc");
}

// The hero's defence has been tried, and what became of it he reads in his log.
void tellDefender(Session& session, int videoId, bool held, const ArenaPlayer& attacker) {
  note(session, videoId, held, attacker);
  if (!session.realm.players.contains(&session)) return;
  const int code = held ? RESULT_ARENA_HELD : RESULT_ARENA_FALLEN;
  session.result(code, {attacker.name, std::to_string(rankOf(session))});
  tellArena(session);
}

// The rank that was fought for. When another hero has taken it since, whoever was beaten stands further down.
int rankWon(Session& session, const ArenaPlayer& beaten) {
  const int64_t there = ladder(session).playerAt(session.realm, beaten.rank).id;
  const bool isTaken = there != beaten.id && findBy(ladder(session).heroes, &ArenaPlayer::id, there);
  return isTaken ? ladder(session).rankOf(beaten.id) : beaten.rank;
}

FightResult settleArenaFight(Session& session, const BattleRecord& record, const ArenaPlayer& other) {
  Arena& arena = arenaOf(session);  // a midnight that has passed meanwhile is paid by the rank he had then
  const int own = rankOf(session), his = rankWon(session, other);
  const bool won = record.winner() == FIGHT_LEFT;
  arena.wins += won;
  session.part<Bag>().earn(ARENA_POINTS, won ? ARENA_VICTORY : ARENA_DEFEAT);
  if (won && his && his < own) {
    visitHero(session.realm, other.id, [](Session& defender) { arenaOf(defender); });
    ladder(session).change(own, his);
    reach(session, his);
  }
  note(session, lastReplay(session), won, other);
  countContest(session.realm, champion, record);
  ladder(session).enter(heroOf(session));
  visitHero(session.realm, other.id, [&](Session& defender) {
    tellDefender(defender, keepReplay(defender, seenFromTheRight(record)), !won, heroOf(session));
  });
  arena.offered = opponentsOf(session);
  afterFight(session).push_back([](Session& s) {
    tellPoints(s);
    tellArena(s);
  });
  FightResult result{
      .target = {
          .roleId = other.id, .name = other.name, .head = other.body, .level = other.level, .power = other.force}};
  result.commonList.jjcRank = rankOf(session);
  result.commonList.jjPoint = won ? ARENA_VICTORY : ARENA_DEFEAT;
  return result;
}

void addFights(Arena& arena, int count) {
  arena.times += count;
  arena.paid += count;
}

const FightCost A_FIGHT(
    "arena", +[](Session& session, int count) {
      Arena& arena = session.part<Arena>();
      spendFights(count, arena.times, arena.paid, arena.spent);
      arena.nextFight = count > 0 ? session.realm.now() + PAUSE : 0;
    });

const Answer FIGHT(+[](Session& session, const C2G_FIGHT_CHAMPION_BATTLE& message) {
  Arena& arena = arenaOf(session);
  const ArenaPlayer other = contains(arena.offered, message.rank) ? playerAt(session, message.rank) : ArenaPlayer();
  if (!other.id || other.id == heroId(session) || other.name != message.name) {
    session.result(RESULT_ARENA_MOVED);
    return tellArena(session);
  }
  if (arena.times <= 0) return session.result(RESULT_ARENA_TIRED);
  if (arena.nextFight > session.realm.now()) return session.result(RESULT_ARENA_PAUSE);
  BattleRecord record = musterHero(session, FIGHT_TYPE_CHAMPION, BattleQueueType::Champion);
  if (record.left.power == 0) return session.result(RESULT_NO_LINEUP);
  oppose(record, defendersOf(session.realm, other.id));
  if (!beginFight(session, std::move(record), noting(&settleArenaFight, other))) return;
  A_FIGHT.take(session);
  tell(session, Deed::ArenaFight);
});

const Answer CLEAR(+[](Session& session, const C2G_FIGHT_CHAMPION_CLEAR&) {
  Arena& arena = arenaOf(session);
  if (arena.nextFight <= session.realm.now() || !pay(session, {.diamonds = ARENA_CLEAR_COST})) return;
  arena.nextFight = 0;
  session.send(G2C_FIGHT_CHAMPION_FIGHTS{fightsOf(session)});
});

bool sellFights(Session& session, Arena& arena, int count) {
  const int left = arenaFightsForSale(session.part<Hero>().VIP_level) - arena.bought;
  if (left <= 0) session.result(RESULT_ARENA_NO_MORE);
  if (count < 1 || count > left) return false;
  int price = 0;
  for (int i = 0; i < count; ++i) price += arenaFightPrice(arena.bought + i);
  return pay(session, {.diamonds = price});
}
const Answer MORE(+[](Session& session, const C2G_FIGHT_CHAMPION_INCREASE& message) {
  Arena& arena = arenaOf(session);
  if (sellFights(session, arena, message.buyTime)) {
    arena.bought += message.buyTime;
    addFights(arena, message.buyTime);
  }
  session.send(G2C_FIGHT_CHAMPION_FIGHTS{fightsOf(session)});
});

const ItemAction TICKET("ArenaFight", [](Session& session, const ItemTemplate& item, int64_t id, int count) {
  if (!spend(session, id, count)) return;
  session.result(RESULT_ITEM_USE, {std::to_string(item.entry)});
  addFights(arenaOf(session), count);
  session.send(G2C_FIGHT_CHAMPION_FIGHTS{fightsOf(session)});
});

// --- prizes for ranks

const std::vector<Milestone>& milestones() {
  static const auto rows = tableRows<Milestone>("ExcitingPoint/ExciteJJCRank.csv");
  return rows;
}

const RegisterExcite RANKS("singlejjc", {[](Session& session) {
                                           const Arena& arena = arenaOf(session);
                                           std::vector<ExciteState> states;
                                           for (const Milestone& milestone : milestones())
                                             states.push_back(ownState(arena.claimed, milestone.index,
                                                                       arena.best && arena.best <= milestone.goal));
                                           return states;
                                         },
                                         [](Session& session, int index) {
                                           session.part<Arena>().claimed.push_back(index);
                                           return findBy(milestones(), &Milestone::index, index)->prizes();
                                         }});
const RegisterExcite FIRSTS("serverjjc", {[](Session& session) {
                              std::vector<ExciteState> states;
                              for (const Ladder::First& first : ladder(session).firsts)
                                states.push_back(firstState(first.index, first));
                              return states;
                            }});

// Now and then somebody from below tries the hero's defence, and he hears of it when it has held: only other players
// take his rank, and they attack when they want to. So nobody loses anything by staying.
const Beat ATTACK(+[](Session& session) {
  Siege& siege = session.kept<Siege>();
  const int rank = rankOf(session);
  if (!rank || session.realm.now() < siege.next) return;
  siege.next = session.realm.now() + ATTACKED_EVERY;
  int from = rank + 1 + int(session.realm.random() % 5);
  while (isPlayer(session.realm, ladder(session).playerAt(session.realm, from).id)) ++from;
  if (from > ladder(session).last) return;
  const ArenaPlayer other = playerAt(session, from);
  BattleRecord record = musterPets(session, defenceOf(session));
  record.type = FIGHT_TYPE_CHAMPION;
  oppose(record, musterPlayer(session.realm, other.id, BattleQueueType::Champion));
  record = fightOut(std::move(record));
  if (record.winner() != FIGHT_LEFT) return;
  countContest(session.realm, champion, record);
  tellDefender(session, keepReplay(session, record), true, other);
});

}  // namespace
}  // namespace realm
