/*
 * Decides which features the hero may use and which keys bear a red dot. Features are checked
 * against the function table at each question, so their state is not stored here. Dots live in
 * tips_: look asks the Waits callbacks and goes through told_ shortly after the server has told
 * something, while onGain sets its dots directly. LeftToday holds back in look what the player has
 * already seen, and a change of tips_ fires BTN_TIPS_UPDATE.
 */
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

namespace {

// The red dots that the player has seen today and left alone, by key, each with the round that it called for.
class LeftToday {
 public:
  LeftToday() {
    const Value kept = readJson(Config::getInstance().getRoleSetting(GROUP, KEY)).value_or(Value());
    // Marks of another day are not taken over, and the next keep overwrites them.
    if (kept["day"].whole() == day_) left_ = kept["left"];
  }
  // A mark made in round 2 hides the dot in round 2 only; round 3 brings it back.
  bool has(const std::string& key, int round) const { return left_[key] == Value(round); }
  void add(const std::string& key, int round) {
    left_.names()[key] = round;
    keep();
  }
  void remove(const std::string& key) {
    if (left_.names().erase(key)) keep();
  }

 private:
  static constexpr auto GROUP = "dots", KEY = "left";
  void keep() const {
    Config::getInstance().setRoleSetting(GROUP, KEY, writeJson(Value::record({{"day", day_}, {"left", left_}})));
  }
  const int64_t day_ = serverDay(GetServerTime());
  Value left_;
};

}  // namespace

GuideSystem::GuideSystem() {
  RegisterEvent(ITEM_GAIN, &GuideSystem::onGain, this);
  RegisterEvent(SERVER_TOLD, &GuideSystem::lookSoon, this);
  RegisterEvent(NEW_HOUR, &GuideSystem::lookSoon, this);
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
    // hasPassed says yes to a stage without a config, so a stage that keeps the gate shut has one
    // to read indexName from.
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
  // A window that no function lists is open. The search ends at the first shut feature, so with
  // tell only that one's reason is told.
  return std::ranges::all_of(tableRows<FunctionConfig>(FUNCTIONS), [&](const FunctionConfig& function) {
    return !contains(function.windows, window) || isFuncOpen(function.Id, tell);
  });
}

const FunctionConfig* GuideSystem::functionBehind(int stage) const {
  // A function with stage 0 has no stage to pass, so looking up 0 would wrongly find one of those.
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
  // The set is sorted, so if any key begins with this word, the one at lower_bound does. For "race
  // beibao" the word "race" is tried first, then the rest by recursion.
  const auto found = tips_.lower_bound(first);
  return (!first.empty() && found != tips_.end() && found->starts_with(first)) ||
         (end != beginnings.npos && isBtnTips(beginnings.substr(end + 1)));
}

std::map<std::string, bool (*)()>& Waits::all() {
  static std::map<std::string, bool (*)()> every;
  return every;
}

// Looks once for all that the server tells at a time.
void GuideSystem::lookSoon() {
  constexpr int SOON_MS = 200;
  // A running timer is not started again, so steady messages cannot put the look off.
  if (!soon_.isLive()) soon_.start(SOON_MS, &GuideSystem::look, this);
}
void GuideSystem::look() {
  soon_.stop();
  if (GetHeroPropertyInfo().isNothing()) return;
  LeftToday left;
  const auto show = [&](const std::string& key, bool waits, int round) {
    if (waits) waited_.insert(key);
    // A mark goes only when its key has waited in this run and no longer does. After a restart, a
    // key that is not yet known to wait keeps its mark, so its dot stays away once it does wait.
    if (!waits && waited_.erase(key)) left.remove(key);  // at the login much is not known yet
    setBtnTips(key, waits && !left.has(key, round));
  };
  for (const auto& [key, now] : Waits::all()) show(key, now(), 0);
  for (const auto& [key, told] : told_) show(key, told.waits, told.round);
}
void GuideSystem::leaveWaiting(std::string_view beginning) {
  const auto first = tips_.lower_bound(beginning);
  const auto end = std::find_if(first, tips_.end(), [&](const auto& key) { return !key.starts_with(beginning); });
  // The keys are copied first, because leaveWaitingAt erases them from tips_, which would
  // invalidate the iterators.
  for (const std::string& key : std::vector(first, end)) leaveWaitingAt(key);
}
void GuideSystem::leaveWaitingAt(const std::string& key) {
  if (!tips_.contains(key)) return;
  const auto* told = valueAt(told_, key);
  // Round 0 matches what look passes for the Waits keys.
  LeftToday().add(key, told ? told->round : 0);
  clearBtnTips(key);
}

void GuideSystem::onGain(const ItemGain& gain) {
  static const std::map<int, const char*> KEYS{
      {ITEM_TYPE_WEAPON, "beibaoWQ"}, {ITEM_TYPE_CLOTH, "beibaoHJ"},        {ITEM_TYPE_CAP, "beibaoTK"},
      {ITEM_TYPE_SHOE, "beibaoXZ"},   {ITEM_TYPE_FAIRY_WEAPON, "beibaoXL"}, {ITEM_TYPE_FAIRY_CLOTH, "beibaoMJ"},
      {ITEM_TYPE_GOODS, "beibao_dj"}};
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(gain.itemEntryId);
  // LeftToday is not asked here, so a new gain lights even a dot that was left earlier today.
  if (const auto* key = item ? valueAt(KEYS, item->type) : nullptr) showBtnTips(*key);
}
