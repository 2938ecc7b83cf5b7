/*
 * Runs the client's side of three boss events, which share one BossBattle class and differ by
 * their event value. A state message is stored, notes whether the hero is inside and starts a
 * timer through lookOn. From then on fightOn looks every two seconds whether to revive, inspire or
 * walk to an enemy, as the player's switches allow. Requests leave through ask, and the results
 * come back as messages that replace the stored state.
 */
#include "game/logic/activity/BossEvents.h"

#include <algorithm>

#include "game/logic/activity/Stay.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/ui/kit/Busy.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int AGAIN = 2000;  // milliseconds between two looks at what there is to do

const Stay STAYS[BOSS_EVENTS]{{{"FinalBossLeaveButtonFrame", "BossSKillFrame", "BossHPFrame"}},
                              {{"MonAggressFrame"}},
                              {{"CryptolaliaConditionMainFrame"}}};

// Where other servers keep what they do not tell with an event: in the hero's record.
constexpr struct {
  const char *wait, *inspire, *fights = "";
} RECORDS[BOSS_EVENTS] = {{"worldbossWait", "worldbossInspire", "worldBossFightCount"},
                          {"monsterSiegeWait", "monsterSiegeInspire"},
                          {"secretLandWait", "secretLandInspire"}};

void onEvent(const G2C_BOSS_EVENT& message) {
  BossBattle& battle = bossBattle(message.event);
  battle.state = message;
  // The stay must be noted before lookOn, which starts the timer only for a hero who is inside.
  // The index comes from the battle, since bossBattle answers any other event with the secret
  // land.
  noteStay(STAYS[battle.event], message.inside);
  battle.lookOn();
  FireEvent(BOSS_EVENT_UPDATE);
}
ON_SERVER_MESSAGE(G2C_BOSS_EVENT, onEvent);

void onRanks(const G2C_BOSS_RANKS& message) {
  auto& ranks = bossBattle(message.event).ranks;
  ranks = message.players;
  std::ranges::stable_sort(ranks, std::greater(), &BossRank::damage);
  FireEvent(BOSS_EVENT_RANKS);
}
ON_SERVER_MESSAGE(G2C_BOSS_RANKS, onRanks);

const MsgOutput TIPS(24, [](const std::string& text, int, int) { GetActivity<FinalBoss>().refreshTipsContent(text); });

}  // namespace

// Five requests have messages of their own. All other pairs, such as inspiring in the monster
// siege, go out in the common message with event and request as its fields.
void BossBattle::ask(BossAsk what) const {
  const auto is = [&](BossEvent which, BossAsk asked) { return event == which && what == asked; };
  if (is(MONSTER_SIEGE, BOSS_STATE)) return Send<C2G_MONSTER_SIEGE_INFO>();
  if (is(MONSTER_SIEGE, BOSS_ENTER)) return Send<C2G_MONSTER_SIEGE_ENTER>();
  if (is(MONSTER_SIEGE, BOSS_LEAVE)) return Send<C2G_MONSTER_SIEGE_LEAVE>();
  if (is(MONSTER_SIEGE, BOSS_RANKS)) return Send<C2G_MONSTER_SIEGE_DAMAGE_RANK>();
  if (is(WORLD_BOSS, BOSS_RANKS)) return Send<C2G_WORLDBOSS_DAMAGE_RANK>();
  Send<C2G_BOSS_EVENT>({event, what});
}

bool BossBattle::isInside() const { return isIn(STAYS[event]); }
// A zero counts as not told, just like a missing state, and the hero's record is read instead.
// inspired and fights follow the same rule.
int64_t BossBattle::downUntil() const {
  return state && state->waitUntil ? state->waitUntil : getSaveRecord(RECORDS[event].wait).whole();
}
bool BossBattle::isDown() const { return downUntil() > GetServerTime(); }

int BossBattle::inspired() const {
  const int64_t level = state && state->inspire ? state->inspire : getSaveRecord(RECORDS[event].inspire).whole();
  // The clamp keeps a stray record within 0 to INSPIRE_LEVELS, so fightOn has only the top level
  // to rule out before it looks up a price.
  return int(std::clamp<int64_t>(level, 0, INSPIRE_LEVELS));
}

int64_t BossBattle::fights() const {
  return state && state->fights ? state->fights : getSaveRecord(RECORDS[event].fights).whole();
}
bool BossBattle::isFoughtOut() const { return event == WORLD_BOSS && fights() >= DRAGON_FIGHTS; }

int BossBattle::revivePrice() const { return rules().priceToRevive(Workshop::isWeek(CHEAP_REVIVE_WEEK)); }

const MapPerson* BossBattle::enemy() const { return findBy(GameMap::getInstance().people(), &MapPerson::waits, true); }

void BossBattle::findBoss() const {
  if (const MapPerson* there = enemy()) GameMap::getInstance().meet(there->id);
}

void BossBattle::startAutoFight() {
  // The day is noted at the start so that the first look does not take it for a new one and switch
  // the fighting off.
  day_ = serverDay(GetServerTime());
  next_.start(AGAIN, {[this](double) { fightOn(); }});
}
void BossBattle::lookOn() {
  // A timer that runs already is left alone. Starting it with every message would also set day_
  // anew, and fightOn could miss the change of day.
  if (isInside() && !next_.isLive()) startAutoFight();
}

void BossBattle::fightOn() {
  if (!isInside()) {
    automatic.on = false;  // whoever comes back decides anew
    return next_.stop();
  }
  // What he has switched on holds for that day's fights: he may be asleep when the next ones begin.
  if (becomes(day_, serverDay(GetServerTime()))) automatic.on = false;
  if (!automatic.on) return;
  // A busy player, a battle or a walk only puts things off: the switch stays on and the next look
  // tries again.
  if (isPlayerBusy() || FightSystem::getInstance().isFight() || GameMap::getInstance().isWalking()) return;
  if (isFoughtOut()) automatic.on = false;
  if (!automatic.on || !enemy()) return;  // nothing is worth a diamond now
  const auto affords = [](int diamonds) { return ItemSystem::getInstance().ItemCount(DIAMONDS) >= diamonds; };
  // While the hero is down he can only be revived. Without that option or enough diamonds, the
  // looks go on until his waiting time is over.
  if (isDown()) {
    if (automatic.restores && affords(revivePrice())) ask(BOSS_REVIVE);
    return;
  }
  const int level = inspired();
  // The level is compared before it serves as an index, because the top level has no next price.
  // Inspiring ends this look, so walking waits for a later one.
  if (automatic.inspires && level < INSPIRE_LEVELS && affords(rules().inspiredBy[size_t(level)]))
    return ask(BOSS_INSPIRE);
  // Freezing holds back only the walk; reviving and inspiring above still happen. enemy() was
  // found not to be null before.
  if (!isFrozen_) GameMap::getInstance().seek(enemy()->id);
}

void FinalBoss::refreshTipsContent(const std::string& text) {
  ActivityTips::refreshTipsContent(text);
  FireEvent(FINAL_BOSS_TIP);
}

BossBattle& bossBattle(BossEvent event) {
  if (event == WORLD_BOSS) return GetActivity<FinalBoss>();
  if (event == MONSTER_SIEGE) return GetActivity<MonAggress>();
  return GetActivity<CryptolaliaCondition>();
}

// One event is enough, but all three conditions must hold for that same event: options left on in
// an event that the hero is not inside do not count.
bool doBossFightsCastThemselves() {
  for (const BossEvent event : {WORLD_BOSS, MONSTER_SIEGE, SECRET_LAND}) {
    const BossBattle& battle = bossBattle(event);
    if (battle.isInside() && battle.automatic.on && battle.automatic.showsSkills) return true;
  }
  return false;
}
