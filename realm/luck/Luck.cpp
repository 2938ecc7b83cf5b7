/*
 * Works out from an account's first day which games of luck are on, and charges, draws and hands
 * over for them. A draw goes through mayDraw, payDraws, drawFrom and keepDrawn in that order, so a
 * refusal comes before payment and payment before a prize. The day's counts lie in the hero's save
 * record under the name each game gives; beginDay clears them, and freeDraws calls it before it
 * counts. Prizes stay noted until the client says that it has shown them, or the next welcome
 * tells them.
 */
#include "realm/luck/Luck.h"

#include "game/net/Item.h"
#include "realm/Days.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/role/FirstDay.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

constexpr uint32_t SERVERS = 16;

struct FreeDraws {
  static constexpr auto NAME = "luckFreeDraws";
  int64_t day = 0;
  FIELDS(day)
};

// The counters begin anew each day; true when that has changed any.
bool beginDay(Session& session) {
  if (!session.realm.isNewDay(session.part<FreeDraws>().day)) return false;
  bool changed = false;
  // The |= clears each counter, where || would stop at the first that changed and leave
  // yesterday's draws in the others.
  for (const LuckGame& game : luckGames())
    if (!game.record.empty())
      changed |= std::exchange(session.part<Hero>().saveRecord.names()[game.record], 0).whole() != 0;
  return changed;
}

struct KnownGames {
  explicit KnownGames(Session&) {}
  std::vector<std::string> keys;
};

// The run of a game that is on now, or its next one.
std::optional<LuckRun> runOf(Session& session, const LuckGame& game) {
  const int64_t today = session.realm.today();
  const int64_t age = today - firstDayOf(session.realm, *session.account) - game.from;
  // The day within the run, below 0 while the run is still to come. Take days = 3 and every = 7:
  // at age 9 the day is 2, so the run is on and began two days ago; at age 11 it is 4, past the
  // end, and becomes -3, so the next run begins in three days. A game that does not return has no
  // run once its days are over.
  int64_t day = game.every && age > 0 ? age % game.every : age;
  if (day >= game.days && !game.every) return {};
  if (day >= game.days) day -= game.every;
  const int64_t first = today - day;
  return LuckRun{game.key, midnightOf(first), midnightOf(first + game.days), int32_t(first)};
}

void addTerms(LuckRun& run) {
  const LuckGame& game = luckGame(run.key);
  run.price = game.price;
  run.tenPrice = game.tenPrice;
  run.free = game.free;
  run.prizes = luckBoard(game.key);
  // Comes last, so that a game can replace the common terms.
  if (const LuckTerms::Tell* tell = valueAt(LuckTerms::all(), run.key)) (*tell)(run);
}

void sendGames(Session& session, bool always) {
  G2C_LUCK_GAMES games;
  std::vector<std::string> keys;
  for (const LuckGame& game : luckGames())
    if (auto run = runOf(session, game)) {
      keys.push_back(run->key + std::to_string(run->stime));
      games.games.push_back(std::move(*run));
    }
  std::vector<std::string>& known = session.kept<KnownGames>().keys;
  // becomes stands first so that the kept keys are brought up to date even when `always` is set;
  // otherwise the next beat would send the same list again.
  if (!becomes(known, keys) && !always) return;
  for (LuckRun& run : games.games) {
    addTerms(run);
    --run.etime;  // players read its last second: midnight would name the day after
  }
  session.send(games);
}

const Welcome GREET(+[](Session& session) {
  beginDay(session);
  sendGames(session, true);
});
const Beat LIVE(+[](Session& session) {
  if (beginDay(session)) sendHero(session);
  sendGames(session, false);
});

struct Unread {
  static constexpr auto NAME = "luckUnread";
  std::vector<Prize> prizes;
  FIELDS(prizes)
};
const Answer READ(+[](Session& session, const C2G_LUCK_READ&) { session.part<Unread>() = {}; });
// The exchange empties the note, so the prizes are told at one return only. Pets get a message
// each, the rest one common list.
const Welcome MISSED(+[](Session& session) {
  std::vector<Prize> things;
  for (const Prize& prize : std::exchange(session.part<Unread>().prizes, {}))
    petTemplates().contains(prize.entry) ? session.result(RESULT_PET_JOINS, {std::to_string(prize.entry)})
                                         : things.push_back(prize);
  if (!things.empty()) session.send(G2C_PRIZES{summedUp(things)});
});

// The winners that play here, by the time of their luck.
struct LuckNews {
  static constexpr auto NAME = "luckNews";
  static constexpr int KEPT = 12;  // of each game
  struct Won {
    std::string game;
    int64_t time = 0;
    // The id stays in this record: luckWinners copies only the LuckWinner part for the client.
    struct Player : LuckWinner {
      int64_t id = 0;
      FIELDS(server, name, kind, prize, id)
    } winner;
    FIELDS(game, time, winner)
  };
  std::vector<Won> won;
  FIELDS(won)
};

}  // namespace

// A static inside the function, because the LuckTerms of other files register before main, when a
// global map might not exist yet.
std::map<std::string, LuckTerms::Tell>& LuckTerms::all() {
  static std::map<std::string, Tell> all;
  return all;
}

std::optional<LuckRun> luckRun(Session& session, std::string_view game) {
  auto run = runOf(session, luckGame(game));
  // runOf also gives a run that is still to come; one that is over it has already left out.
  if (run && session.realm.now() < run->stime) run.reset();
  return run;
}

const LuckGame* mayPlay(Session& session, std::string_view game) {
  if (!mayUse(session, LUCK_FUNCTION)) return nullptr;
  if (luckRun(session, game)) return &luckGame(game);
  session.result(RESULT_LUCK_OVER);
  return nullptr;
}

const LuckGame* mayDraw(Session& session, std::string_view game) {
  const LuckGame* rules = mayPlay(session, game);
  if (!rules || !luckBoard(game).empty()) return rules;
  session.result(RESULT_LUCK_OVER);
  return nullptr;
}

int freeDraws(Session& session, const LuckGame& game) {
  if (beginDay(session)) sendHero(session);
  // The record may exceed the free draws, as some games count paid ones in it too.
  return std::max(0, game.free - int(session.part<Hero>().saveRecord[game.record].whole()));
}

bool payDraws(Session& session, const LuckGame& game, int draws) {
  const int free = std::min(freeDraws(session, game), draws);
  if (!pay(session, {.diamonds = priceOfDraws(game.price, game.tenPrice, draws, free)})) return false;
  // Written only after payment, so a refusal uses up no free draw. With 3 free, 1 of them used and
  // 10 drawn, 2 are free now and the record becomes 3 - 2 + 2 = 3.
  if (free) session.part<Hero>().saveRecord.names()[game.record] = game.free - freeDraws(session, game) + free;
  return true;
}

std::vector<Prize> drawFrom(Session& session, std::string_view board, int draws) {
  const std::vector<LuckPrize> cells = luckBoard(board);
  std::vector<Prize> drawn;
  while (int(drawn.size()) < draws) {
    const LuckPrize& cell = drawnBy(cells, uint32_t(session.realm.random()));
    drawn.push_back({cell.entry, cell.count, cell.quality});
  }
  return drawn;
}

std::vector<Prize> playBoard(Session& session, std::string_view game, int draws) {
  const LuckGame* rules = mayDraw(session, game);
  return rules && payDraws(session, *rules, draws) ? drawFrom(session, game, draws) : std::vector<Prize>{};
}

void keepDrawn(Session& session, const std::vector<Prize>& prizes) {
  std::vector<Prize> got;
  for (const Prize& prize : prizes) {
    const PetTemplate* pet = valueAt(petTemplates(), prize.entry);
    // Asked before keep, which may add this very pet. One he already had is noted as its charm,
    // and a second of the same kind among ten draws counts as known.
    const bool isKnown = pet && session.part<Company>().find(prize.entry);
    if (!keep(session, {prize}).empty()) got.push_back(isKnown ? Prize{pet->charm} : prize);
  }
  noteUnread(session, std::move(got));
  sendItems(session);
  sendPets(session);
  sendHero(session);
}

void noteUnread(Session& session, std::vector<Prize> prizes) {
  // Replaces what was noted before; an empty draw leaves the older note alone.
  if (!prizes.empty()) session.part<Unread>().prizes = std::move(prizes);
}

int32_t onceOrTen(const LuckPrize&, std::mt19937& dice) { return dice() % 3 ? LOTTERY_ONCE : LOTTERY_TEN; }

std::vector<LuckWinner> luckWinners(Session& session, std::string_view game, const std::vector<LuckPrize>& prizes,
                                    int seconds, HowWon how) {
  constexpr int COUNT = 12;
  std::multimap<int64_t, LuckWinner, std::greater<>> latest;
  const int64_t turn = session.realm.now() / seconds;
  for (int i = 0; i < COUNT && !prizes.empty(); ++i) {
    // Seeded by turn and game, so that while the server runs everybody sees the same strangers
    // win. With 1200 seconds and now = 6100 the turn is 5, and the wins lie at 6000, 4800 and so
    // on back; the next turn adds one and drops the oldest. The order of the dice calls below
    // decides who wins what.
    std::seed_seq seed{uint32_t(turn - i), uint32_t(std::hash<std::string_view>()(game))};
    std::mt19937 dice(seed);
    const LuckPrize& prize = drawnBy(prizes, uint32_t(dice()));
    const std::string server = serverName(int(dice() % SERVERS)),
                      name = stranger(int(dice() % ARENA_STRANGERS)).roleName;
    latest.insert({(turn - i) * seconds, {server, name, how(prize, dice), {prize.entry, prize.count, prize.quality}}});
  }
  for (const auto& [of, time, winner] : session.realm.common().part<LuckNews>().won)
    if (of == game) latest.insert({time, winner});
  std::vector<LuckWinner> winners;
  for (const auto& [time, winner] : latest)
    if (int(winners.size()) < COUNT) winners.push_back(winner);
  return winners;
}

void noteWinner(Session& session, std::string_view game, const Prize& prize, int kind) {
  auto& won = session.realm.common().part<LuckNews>().won;
  won.push_back({std::string(game),
                 session.realm.now(),
                 {{serverName(0), session.part<Hero>().name, kind, prize}, heroId(session)}});
  const auto isOfGame = [&](const LuckNews::Won& one) { return one.game == game; };
  // New wins go to the end, so the first one found of this game is its oldest; other games keep
  // theirs.
  if (std::ranges::count_if(won, isOfGame) > LuckNews::KEPT) won.erase(std::ranges::find_if(won, isOfGame));
}

}  // namespace realm
