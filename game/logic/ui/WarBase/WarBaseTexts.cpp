/*
 * Puts together the words, icons and price checks that the windows of the war base share. Looks
 * come from two fixed tables or from the configured upgrades. Prices, payment and trial orders all
 * run over WAR_RESOURCES, whose entries hold member pointers to the cost and the stock, so that
 * one loop serves every supply. The stores are read through base() at the moment of the call. A
 * check with canPayFor() comes before the order is sent, as in askToSpeedUp().
 */
#include "game/logic/ui/WarBase/WarBaseTexts.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

const WarBase& base() { return myWarBase().getMyBuildRes(); }

constexpr WarLook BUILDINGS[] = {
    {"NATIONWAR_BUILD_TITLE1", "gzxt_grly_bingYing"},  {"NATIONWAR_BUILD_TITLE2", "gzxt_grly_zzYanJiuSuo"},
    {"NATIONWAR_BUILD_TITLE8", "gzxt_grly_YanJiuSuo"}, {"NATIONWAR_BUILD_TITLE4", "gzxt_grly_nongTian"},
    {"NATIONWAR_BUILD_TITLE5", "gzxt_grly_faMuChang"}, {"NATIONWAR_BUILD_TITLE6", "gzxt_grly_kuangChang"},
    {"NATIONWAR_BUILD_TITLE14", "gzxt_grly_wuQiFang"},
};
constexpr WarLook TROOPS[] = {
    {"GLOBAL_NATION_WAR_CONTENT115", "gzxt_bZicon01"},
    {"GLOBAL_NATION_WAR_CONTENT116", "gzxt_bZicon04"},
    {"GLOBAL_NATION_WAR_CONTENT117", "gzxt_bZicon03"},
    {"GLOBAL_NATION_WAR_CONTENT118", "gzxt_bZicon02"},
};

// Leads to the packs that sell a resource for war gems. A player with too few gems for any finds before them where gems
// come from.
void showWhereSold(const WarResource& resource) {
  const auto sells = [&](const auto& pack) { return pack.gives.*resource.cost > 0; };
  // When no pack gives this supply, no window opens and the player is left with the tip alone.
  if (std::ranges::none_of(warPacks(), sells)) return;
  openWindow("NationWarResExchangeFrame");
  const auto isInReach = [&](const auto& each) { return sells(each) && each.Diamond <= base().gemNum; };
  if (std::ranges::none_of(warPacks(), isInReach)) openWindow("NationWarChangeRMBFrame");
}

constexpr int PLAIN_STRENGTH = 50;  // of troops that nothing has improved; a delivered text may tell it

}  // namespace

// Types count from 1: type 3 reads BUILDINGS[2]. One outside the range gets the look at the nearer
// end, so 0 looks like type 1.
const WarLook& lookOfBuilding(int btype) { return BUILDINGS[std::clamp(btype, 1, WAR_BUILD_TYPES) - 1]; }

std::vector<std::string> troopKeys() {
  std::vector<std::string> keys;
  for (const WarLook& each : TROOPS) keys.emplace_back(each.nameKey);
  return keys;
}

// A configured row wins, and one without an icon borrows that of the first kind. With no row the
// table is read unclamped, so soldierType must then be 1 to 4.
TroopLook troopsAt(int soldierType, int level) {
  if (const GuoZhanUpgradeConfig* row = warUpgrade(soldierType, level))
    return {row->nameStr, row->icon.empty() ? TROOPS[0].image : row->icon};
  const WarLook& plain = TROOPS[soldierType - 1];
  return {Localize_cns(plain.nameKey, PLAIN_STRENGTH), plain.image};
}

const std::string& iconOfTraining(const GuoZhanTrainConfig& training) {
  static const std::string NONE = "gzxt02_xunLianIcon01";
  return training.icon.empty() ? NONE : training.icon;
}

std::string stocksText() {
  return Localize_cns("GLOBAL_NATION_WAR_CONTENT122", base().foodNum, base().mineralNum, base().shell, base().gemNum);
}

std::string costText(const WarCost& cost) {
  std::string text;
  for (const WarResource& each : WAR_RESOURCES)
    if (const int64_t amount = cost.*each.cost) text += Localize_cns(each.lineKey, amount) + "#space";
  if (cost.time) text += Localize_cns("NATIONWAR_BUILD_CONTENT24", clockText(cost.time)) + "#space";
  return text;
}

std::string buildingsText(const std::vector<WarNeed>& needed) {
  std::string text;
  for (const auto& [type, level] : needed)
    text += Localize_cns(lookOfBuilding(type).nameKey) + " " + levelText(level) + "#space";
  return text;
}

std::string trainingsText(const std::vector<WarNeed>& needed) {
  std::string text;
  // The level picks the configured row, whose own name is shown. A need without such a row is left
  // out.
  for (const auto& [index, level] : needed)
    if (const GuoZhanTrainConfig* training = warTraining(index, level))
      text += Localize_cns("NATIONWAR_BUILD_CONTENT30", training->nameStr) + "#space";
  return text;
}

// Stops at the first supply that is short, so the player hears of one at a time. With wouldDo
// false he gets the tip but no window.
bool canPayFor(const WarCost& cost, bool wouldDo) {
  for (const WarResource& each : WAR_RESOURCES)
    if (base().*each.stock < cost.*each.cost) {
      tip(each.shortKey);
      if (wouldDo) showWhereSold(each);
      return false;
    }
  return true;
}

// Tries the order on a copy of the base that has a billion of each supply. What is still refused
// there has a cause other than the stores, as long as no price goes beyond that.
int refusalOf(const WarBaseOrder& order) {
  constexpr int64_t PLENTY = 1'000'000'000;
  WarBase rich = base();
  for (const WarResource& each : WAR_RESOURCES) rich.*each.stock = PLENTY;
  return rich.obey(order, GetServerTime());
}

void refuseForGems() {
  tip("NATIONWAR_BUILD_CONTENT56");
  openWindow("NationWarChangeRMBFrame");
}

void askToSpeedUp(int num) {
  const int64_t left = base().endOf(num) - GetServerTime();
  if (left <= 0) return;
  const WarCost price = base().speedUpPrice(num, left);
  const std::string question = price.Point ? Localize_cns("NATIONWAR_BUILD_CONTENT78", price.Point)
                                           : Localize_cns("NATIONWAR_BUILD_CONTENT54", price.Money);
  // The price is captured, so what is checked on his consent is what the question named, though
  // time has run on since.
  ask(question, [num, price] {
    if (canPayFor(price)) myWarBase().sendMsgBuildFastFinish(num);
  });
}
