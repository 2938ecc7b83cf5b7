#include "game/logic/guide/GuideSystem.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/FuncInfoConfig.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "launch/framework/net/NetWork.h"
#include "rules/Tables.h"

GuideSystem::GuideSystem() : today_(GetServerTime()) {
  RegisterEvent(ITEM_GAIN, &GuideSystem::onGain, this);
  RegisterEvent(SERVER_TOLD, &GuideSystem::lookSoon, this);
  RegisterEvent(NEW_HOUR, &GuideSystem::onHour, this);
}

std::string GuideSystem::whyClosed(std::string_view name) const {
  const FunctionConfig& function = functionOf(name);
  const CampaignSystem& campaign = CampaignSystem::getInstance();
  switch (gateOf(function,
                 {.level = GetHeroProperty(HERO_LEVEL),
                  .hasAll = !getSaveRecord(ALL_FUNCTIONS).isNothing(),
                  // nobody waits for a stage that there is not
                  .hasPassed = [&](int stage) { return campaign.isCampaignPass(stage) || !campaign.config(stage); }})) {
    case Gate::Open: return {};
    case Gate::Stage:
      return Localize_cns("GUIDE_TIPS_XIAYIGONGNENG", function.title, campaign.config(function.stage)->indexName);
    case Gate::Level: return Localize_cns("FEATURE_FROM_LEVEL", function.title, function.level);
  }
  return {};
}

bool GuideSystem::isFuncOpen(std::string_view name, bool tell) const {
  const std::string reason = whyClosed(name);
  if (reason.empty()) return true;
  if (!tell) return false;
  MsgSystem::AddTagTips(reason);
  if (const FuncInfoConfig* info = funcInfo(name)) MsgSystem::AddTagTips(info->introduce);
  return false;
}

bool GuideSystem::isWindowOpen(std::string_view window, bool tell) const {
  return std::ranges::all_of(tableRows<FunctionConfig>(FUNCTIONS), [&](const FunctionConfig& function) {
    return !contains(function.windows, window) || isFuncOpen(function.Id, tell);
  });
}

const FunctionConfig* GuideSystem::functionBehind(int stage) const {
  return stage ? findBy(tableRows<FunctionConfig>(FUNCTIONS), &FunctionConfig::stage, stage) : nullptr;
}

const FunctionConfig* GuideSystem::isThereNextFunc() const {
  const FunctionConfig* next = nullptr;
  for (const FunctionConfig& function : tableRows<FunctionConfig>(FUNCTIONS))
    if (function.stage && funcInfo(function.Id) && !CampaignSystem::getInstance().isCampaignPass(function.stage) &&
        (!next || function.stage < next->stage))
      next = &function;
  return next;
}

void GuideSystem::showBtnTips(const std::string& key) {
  if (tips_.insert(key).second) FireEvent(BTN_TIPS_UPDATE);
}
void GuideSystem::clearBtnTips(const std::string& key) {
  if (tips_.erase(key)) FireEvent(BTN_TIPS_UPDATE);
}
bool GuideSystem::isBtnTips(std::string_view beginnings) const {
  const size_t end = beginnings.find(' ');
  const std::string_view first = beginnings.substr(0, end);
  const auto found = tips_.lower_bound(first);
  return (!first.empty() && found != tips_.end() && found->starts_with(first)) ||
         (end != beginnings.npos && isBtnTips(beginnings.substr(end + 1)));
}

std::map<std::string, bool (*)()>& Waits::all() {
  static std::map<std::string, bool (*)()> every;
  return every;
}

// However much the server tells at a time.
void GuideSystem::lookSoon() {
  constexpr int SOON_MS = 200;
  if (!soon_.isLive()) soon_.start(SOON_MS, &GuideSystem::look, this);
}
void GuideSystem::look() {
  soon_.stop();
  if (GetHeroPropertyInfo().isNothing()) return;
  for (const auto& [key, now] : Waits::all()) {
    const bool waits = now();
    if (!waits) left_.erase(key);
    setBtnTips(key, waits && !left_.contains(key));
  }
}
void GuideSystem::leaveWaiting(std::string_view beginning) {
  const auto first = tips_.lower_bound(beginning);
  const auto end = std::find_if(first, tips_.end(), [&](const auto& key) { return !key.starts_with(beginning); });
  if (first == end) return;
  left_.insert(first, end);
  tips_.erase(first, end);
  FireEvent(BTN_TIPS_UPDATE);
}
void GuideSystem::onHour() {
  const int64_t now = GetServerTime();
  if (isSameServerDay(std::exchange(today_, now), now)) return;
  left_.clear();
  lookSoon();
}

void GuideSystem::onGain(const ItemGain& gain) {
  static const std::map<int, const char*> KEYS{
      {ITEM_TYPE_WEAPON, "beibaoWQ"}, {ITEM_TYPE_CLOTH, "beibaoHJ"},        {ITEM_TYPE_CAP, "beibaoTK"},
      {ITEM_TYPE_SHOE, "beibaoXZ"},   {ITEM_TYPE_FAIRY_WEAPON, "beibaoXL"}, {ITEM_TYPE_FAIRY_CLOTH, "beibaoMJ"},
      {ITEM_TYPE_GOODS, "beibao_dj"}};
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(gain.itemEntryId);
  if (const auto* key = item ? valueAt(KEYS, item->type) : nullptr) showBtnTips(*key);
}
