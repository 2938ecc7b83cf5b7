/*
 * Stores what the server tells of mines, ranks and holders, and works out protection, revenge and
 * calls for help from it, the hero's save records, the config tables and the server clock.
 * Incoming mines go through keep, which fills in defaults and refuses unknown ones. Losses come
 * from a save record instead; lossOf picks the one for a place, and the revenge and help checks by
 * place start from it.
 */
#include "game/logic/activity/RelicMine.h"

#include <algorithm>

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_RELIC_MINE_AREA, passTo<Relic>);
ON_SERVER_MESSAGE(G2C_RELIC_MINE_INFO, passTo<Relic>);
ON_SERVER_MESSAGE(G2C_RELIC_MINE_CALLED, passTo<Relic>);
ON_SERVER_MESSAGE(G2C_RELIC_MINE_MY, passTo<Relic>);
ON_SERVER_MESSAGE(G2C_RELIC_MINE_DEFENCE, passTo<Relic>);
ON_SERVER_MESSAGE(G2C_RELIC_MINE_RANK, passTo<Relic>);
ON_SERVER_MESSAGE(G2C_RELIC_MINE_FACT_TIME, passTo<Relic>);
ON_SERVER_MESSAGE(G2C_RELIC_MINE_FACT_TIME_INFO, passTo<Relic>);

// The tip goes out while the hero has a mine of his own, even if attacks are left.
const Waits MINE(RELIC_TIPS, [] {
  return !GetActivity<Relic>().getMyRelic() && Relic::attacksLeft() > 0 &&
         GuideSystem::getInstance().isFuncOpen(opRelicExploreConfig::function);
});

// How the hero has lately lost the mine at that place; nothing when he has not.
static std::optional<LostRelic> lossOf(const RelicPlace& place) {
  const std::vector<LostRelic> losses = Relic::lostRelics();
  // lost points into the local list, so the entry is copied before that list is gone.
  const LostRelic* lost = findBy(losses, &LostRelic::place, place);
  return lost ? std::optional(*lost) : std::nullopt;
}

const std::vector<RelicRank>& Relic::getReilcGetRankList(int tab) const {
  // The caller gets a reference, so an unknown tab needs an empty list that outlives the call.
  static const std::vector<RelicRank> none;
  const auto* known = valueAt(ranks_, tab);
  return known ? *known : none;
}

bool Relic::isForFriend(const RelicMineRecord& mine) const {
  const int64_t* thief = valueAt(thieves_, mine.place);
  // The noted thief must still hold the mine; once somebody else has taken it, this is false.
  return mine.isHeld() && thief && *thief == mine.playerInfo.roleId;
}

int Relic::attacksLeft() { return opRelicExploreConfig::FightCount - int(getSaveRecord(RELIC_MINE_COUNT).whole()); }

std::vector<LostRelic> Relic::lostRelics() {
  std::vector<LostRelic> losses;
  fromValue(getSaveRecord(RELIC_MINE_FAILED), losses);
  // Dropping ended losses and unknown types here spares the callers both checks. A loss that ends
  // in the current second is already over.
  std::erase_if(losses,
                [](const LostRelic& lost) { return lost.end <= GetServerTime() || !isRelicType(lost.relicType); });
  return losses;
}

int64_t Relic::getRelicProtectStateByInfo(const RelicMineRecord& mine) {
  if (!mine.isHeld()) return 0;
  // Clamped at 0, so a protection that ended long ago does not come out negative.
  return std::max<int64_t>(0, relicSafeUntil(mine.produceType, mine.occupationTime) - GetServerTime());
}
int Relic::getBuffStateByInfo(const RelicMineRecord& mine) {
  return mine.isHeld() ? relicTired(GetServerTime() - mine.occupationTime) : 0;
}

RelicFeast Relic::feast() {
  const RechargeActivity* week = ActivitySystem::getInstance().getRechargeActivityInfo(RelicFeast::activity);
  // The activity alone is not enough: one of its tiers must carry the feast's falg. Otherwise a
  // default RelicFeast is returned.
  const bool isOn = week && findBy(week->tiers, &RechargeActivity::Tier::falg, RelicFeast::falg);
  return isOn ? RelicFeast{week->begin, week->end} : RelicFeast();
}

std::optional<Relic::Revenge> Relic::revengeFor(const LostRelic& lost) {
  // Revenge is still possible in the very second of avengeUntil.
  if (lost.prize != 1 || lost.avengeUntil() < GetServerTime()) return {};
  // The prize follows the hero's present level, not the one he had when he lost the mine. Only the
  // first of rivalPrize is offered, and without a row or a prize there is no revenge.
  const RelicOutput* output = getRelicConfigByTypeAndLv(lost.relicType, GetHeroProperty(HERO_LEVEL));
  const std::vector<Prize> prizes = output ? output->rivalPrize : std::vector<Prize>();
  if (prizes.empty()) return {};
  return Revenge{lost.avengeUntil(), prizes.front()};
}
std::optional<Relic::Revenge> Relic::checkRelicIsCanFightBack(const RelicPlace& place) {
  const auto lost = lossOf(place);
  return lost ? revengeFor(*lost) : std::nullopt;
}

const RelicMineRecord* Relic::withoutThief(const LostRelic& lost) const {
  const RelicMineRecord* mine = getOneRelic(lost.place);
  // Null means either that the thief is still there or that the mine is not known yet. needsHelp
  // therefore counts an unknown mine as still in need of help.
  return mine && mine->playerInfo.roleId != lost.roleId ? mine : nullptr;
}
bool Relic::needsHelp(const RelicPlace& place) const {
  const auto lost = lossOf(place);
  return lost && !withoutThief(*lost);
}

// The same mine may be lost again: then the same friends can help again. One of them may be the thief.
bool Relic::mayCall(int64_t player, const RelicPlace& place) {
  const auto lost = lossOf(place);
  return lost && lost->roleId != player && !std::ranges::count(lost->called, player);
}

// A mine that this client does not know yet is left out. One without a size is small, and one without a choice yields
// coins.
bool Relic::keep(RelicMineRecord mine) {
  if (mine.relicType == opRelicMineType{}) mine.relicType = opRelicMineType::Small;
  if (!mine.produceType) mine.produceType = 1;
  // The defaults above come first, because the type is judged as filled in. The record is a copy,
  // so the message itself stays as it was.
  const bool isKnown = isRelicPlace(mine.place) && isRelicType(mine.relicType);
  if (isKnown) mines_[mine.place] = mine;
  return isKnown;
}

void Relic::receive(const G2C_RELIC_MINE_AREA& message) {
  // Mines are added or overwritten; those that the message does not name stay as they were. The
  // area counts as listed even if keep refused some of its mines.
  for (const RelicMineRecord& mine : message.mines) keep(mine);
  listed_.insert(message.relicAreaID);
  FireEvent(RELIC_LIST_REFRESH, message.relicAreaID);
}

void Relic::receive(const G2C_RELIC_MINE_INFO& message) {
  // A refused mine fires no event, not even when it was sought.
  if (!keep(message.mine)) return;
  const RelicPlace place = message.mine.place;
  FireEvent(RELIC_ONE_REFRESH, place);
  if (message.isSought) FireEvent(RELIC_PLAYER_FOUND, place);
}

void Relic::receive(const G2C_RELIC_MINE_MY& message) {
  // An area of 0 means that the hero holds no mine. The old place is kept for comparison, so a
  // repeated message fires nothing.
  const auto before = std::exchange(own_, message.place.relicAreaID ? std::optional(message.place) : std::nullopt);
  if (own_ != before) FireEvent(RELIC_MY_REFRESH);
}

void Relic::receive(const G2C_RELIC_MINE_RANK& message) {
  ranks_[message.tab] = message.list;
  FireEvent(RELIC_MAX_RANK_LIST);
}
void Relic::receive(const G2C_RELIC_MINE_FACT_TIME& message) {
  legionTime_ = message.seconds;
  FireEvent(RELIC_LEGION_TIME);
}
void Relic::receive(const G2C_RELIC_MINE_FACT_TIME_INFO& message) {
  holders_ = message.list;
  // The longest relicTime comes first, and equal times keep the server's order.
  std::ranges::stable_sort(holders_, std::greater(), &RelicHolder::relicTime);
  FireEvent(RELIC_LEGION_LIST);
}
