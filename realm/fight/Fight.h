#pragma once

#include <functional>
#include <limits>

#include "game/net/Fight.h"
#include "realm/fight/Muster.h"
#include "realm/item/Ledger.h"

namespace realm {

struct Legion;
struct Pause;

// The stars of a victory on the left: three, one less for each pet that fell there, but one at least.
int starsOf(const BattleRecord& victory);
FightResult::Player playerOf(const BattleLeader& leader);  // as the result screen shows him
BattleRecord fightOut(BattleRecord begun);                 // that nobody watches

// Begins a battle before the player's eyes. When it has ended, `settle` changes the account and says what the result
// screen shows; the player is told of the changes when he has left that screen. A lost connection changes nothing of
// that: the battle is fought to its end without him, and he reads of it as he comes back. Nor does it outlast what it
// is fought for, which is over at the time `over`. False while another battle runs.
using Settle = std::function<FightResult(Session&, const BattleRecord&)>;
// For whom a hero fights, noted as his battle begins: he may leave them before it has ended, or join others. So whoever
// settles it asks for these, and never for his legion or his team.
struct Allegiance {
  const Legion* legion = nullptr;
  std::vector<int64_t> team;  // all of it
};
const Allegiance& foughtFor(Session& session);  // in the battle under way, or in the last one
// A `settle` that hears again for what the battle was begun: place, round and day may be others when it has ended.
template <class F, class... For>
Settle noting(F settle, For... what) {
  return [=](Session& session, const BattleRecord& record) { return settle(session, record, what...); };
}
inline constexpr int64_t NEVER = std::numeric_limits<int64_t>::max();
bool beginFight(Session& session, BattleRecord begun, Settle settle, int64_t over = NEVER);
// The same against the player at its right, when he is there, too. Then nobody commands, so that each of them watches
// the same battle, at his pace and from his own side. False, and neither fights, while one of them is in another one.
bool beginFight(Session& session, Session* rival, BattleRecord begun, Settle settle, int64_t over = NEVER);
BattleRecord seenFromTheRight(BattleRecord record);  // with both sides exchanged
// Where a place or a prize is at stake that others want too, a client cannot hold its battle up for longer.
constexpr int64_t mostSecondsOf(opFightType type) { return opFightLimitTime(type) / 1000 * 2; }

// Registers what a battle costs; `spend` takes so much of it. When the realm itself is cut off in the middle of one,
// nobody has fought it, and the next login gives its price back: `spend` with a count below 0, before anything else can
// change what is left.
class FightCost {
 public:
  FightCost(std::string name, void (*spend)(Session&, int count));
  void take(Session& session, int count = 1) const;
  static void giveBack(Session& session);

 private:
  std::string name_;
};
void payStamina(Session& session, int stamina);  // for a battle
// Takes `count` from the fights that are `left`; those that were `paid` for go last. `spent` notes how many of these
// the last fight has cost, so that a count below 0 gives them back as paid ones.
void spendFights(int count, int32_t& left, int32_t& paid, int32_t& spent);

bool isFighting(Session& session);   // until the player has left the result
bool isInBattle(Session& session);   // until it is decided
bool isBusy(Session& session);       // until he can have seen the result: nobody hides behind it from others
int64_t foeOf(Session& session);     // against whom; 0: nobody, or no player and nobody who lives here
bool hasWonLast(Session& session);   // the last one before his eyes
void endFightNow(Session& session);  // the battle before his eyes, as it goes on without another command
void endFightsIn(Realm& realm, const Pause& pause);  // those whose last moment lies in it
// What else there is to say when the player has left the result. Whoever was cut off is told the texts among it when he
// comes back, and nothing else.
std::vector<std::function<void(Session&)>>& afterFight(Session& session);
void resultAfterFight(Session& session, int code, std::vector<std::string> arguments = {});  // one of these texts
// Does something at once, or, while the player fights, when he has left the result.
void whenNotFighting(Session& session, std::function<void(Session&)> act);
// What he has won is his at once, and then he is told of it. Gives what he got, as `keep` does.
std::vector<Prize> awardAfterFight(Session& session, const std::vector<Prize>& prizes, const Why& why = Why::current());
// Whoever was cut off reads at his return what the battle gave, but for these: a message of their own tells of them.
void tellApart(Session& session, const std::vector<Prize>& prizes);

}  // namespace realm
