#pragma once

// The relic mines, as the client and the realm agree on them: how long somebody holds one and what it yields.

#include <algorithm>

#include "rules/Prize.h"
#include "rules/Tables.h"

enum class opRelicMineType { Small = 1, Middle, Big };

struct RelicPlace {
  int32_t relicAreaID = 0, relicID = 0;
  FIELDS(relicAreaID, relicID)
  auto operator<=>(const RelicPlace&) const = default;
};

struct opRelicExploreConfig {
  static constexpr auto function = "FIELD_FUNC_RELIC";
  static constexpr int FightCount = 5;                   // attacks a day
  static constexpr int areas = 6, minesOfArea = 8;       // the first mine of an area is the biggest
  static constexpr int64_t truce = 600, shelter = 7200;  // nobody attacks: any new holder, and a protected one
  static constexpr int64_t avenge = 6 * 3600, remember = 172'800;  // how long a loss is worth a reward, and is listed
  static constexpr int tiredEveryHour = 5, mostTired = 30;         // percent of the defenders' attack
  static constexpr int besideMate = 4;  // percent of defence, for each other mine that the legion holds in the area
};
constexpr bool isRelicPlace(const RelicPlace& place) {
  return place.relicAreaID >= 1 && place.relicAreaID <= opRelicExploreConfig::areas && place.relicID >= 1 &&
         place.relicID <= opRelicExploreConfig::minesOfArea;
}
constexpr bool isRelicType(opRelicMineType type) {
  return type >= opRelicMineType::Small && type <= opRelicMineType::Big;
}
constexpr opRelicMineType relicTypeAt(int relicID) {
  return relicID == 1 ? opRelicMineType::Big : relicID <= 3 ? opRelicMineType::Middle : opRelicMineType::Small;
}

// The monsters in a mine that nobody holds grow with whoever comes.
constexpr int relicGuardLevel(opRelicMineType type, int heroLevel) {
  return std::max(1, heroLevel - 9 + 3 * int(type));
}
constexpr int relicGuard(opRelicMineType type) {  // their chief
  constexpr int CHIEFS[] = {3190, 3150, 3159};
  return CHIEFS[int(type) - 1];
}

// What a mine yields to a hero of that level or above, in one occupation.
struct RelicOutput {
  opRelicMineType relicType = opRelicMineType::Small;
  int32_t level = 1;
  int32_t pTime = 0;  // how long it lasts, in minutes
  int32_t funds = 0;
  std::vector<Prize> produce1, produce2;    // one of these in place of the coins
  std::vector<Prize> rivalPrize, prizeBox;  // for winning a lost mine back, and what may turn up in between
  FIELDS(relicType, level, pTime, funds, produce1, produce2, rivalPrize, prizeBox)
};
const RelicOutput* getRelicConfigByTypeAndLv(opRelicMineType type, int64_t level);  // nothing: there is none

// The holder chooses coins or one of two materials. With protection, which small mines alone have, it is three more.
inline constexpr int RELIC_CHOICES = 3;
constexpr int relicProduceType(int choice, bool isProtected) { return choice + (isProtected ? RELIC_CHOICES : 0); }
constexpr int relicChoice(int produceType) { return (produceType - 1) % RELIC_CHOICES + 1; }
constexpr bool isRelicProtected(int produceType) { return produceType > RELIC_CHOICES; }
constexpr bool isRelicProduce(opRelicMineType type, int produceType) {
  return produceType >= 1 && produceType <= relicProduceType(RELIC_CHOICES, type == opRelicMineType::Small);
}
Prize relicProduce(const RelicOutput& output, int produceType);  // of the whole occupation

// The ratio of the output in each hour, in percent. After the last it is as in the first.
struct opRelicMineProduceRatio {
  static constexpr int timeRatioConfig[] = {100, 105, 110, 115, 120, 125};
};
constexpr int relicHour(int64_t held) {
  const int64_t hour = (held + 3599) / 3600;
  return hour < 1 || hour > int64_t(std::size(opRelicMineProduceRatio::timeRatioConfig)) ? 1 : int(hour);
}
constexpr int relicRatio(int64_t held) { return opRelicMineProduceRatio::timeRatioConfig[relicHour(held) - 1]; }

// A time in which all mines yield twice as much.
struct RelicFeast {
  static constexpr auto activity = "weekActivity", falg = "KDSB";
  int64_t begin = 0, end = 0;
  bool isOn(int64_t time) const { return time >= begin && time < end; }
};
// What a mine yields in an hour at that time, in tenths of a piece. relicYield gives all that it has yielded by then,
// in whole pieces.
int64_t relicRate(const RelicOutput& output, int produceType, int64_t since, int64_t time, const RelicFeast& feast);
int64_t relicYield(const RelicOutput& output, int produceType, int64_t since, int64_t time, const RelicFeast& feast);

constexpr int64_t relicSafeUntil(int produceType, int64_t since) {
  return since + (isRelicProtected(produceType) ? opRelicExploreConfig::shelter : opRelicExploreConfig::truce);
}
constexpr int relicTired(int64_t held) {
  return int(
      std::clamp<int64_t>(held / 3600 * opRelicExploreConfig::tiredEveryHour, 0, opRelicExploreConfig::mostTired));
}

// A mine that the hero has lost.
struct LostRelic {
  RelicPlace place;
  int64_t roleId = 0;  // who took it
  std::string name;
  int64_t end = 0;    // of the record
  int32_t prize = 1;  // for winning the mine back: 1, or none
  opRelicMineType relicType = opRelicMineType::Small;
  int32_t body = 0, level = 1, force = 0, ownBody = 0, ownForce = 0;
  std::vector<int64_t> called = {};  // for help, each once
  FIELDS(place, roleId, name, end, prize, relicType, body, level, force, ownBody, ownForce, called)
  void read(const engine::Value& list);  // {area, mine, who, his name, end, prize, type}, as other servers write it
  int64_t avengeUntil() const { return end - opRelicExploreConfig::remember + opRelicExploreConfig::avenge; }
};
// Today's attacks and the lost mines, by their names in the hero's record.
inline constexpr auto RELIC_MINE_COUNT = "relicMineCount", RELIC_MINE_FAILED = "relicMineFailed";

// What a legion wins once its members have held mines for so long in a week.
struct FactionMinePrizeConfig {
  int64_t needTime = 0;
  std::vector<Prize> prize;
  FIELDS(needTime, prize)
};
inline const std::vector<FactionMinePrizeConfig>& factionMinePrizes() {
  return tableRows<FactionMinePrizeConfig>("RelicMine/FactionMinePrizeConfig.csv");
}
