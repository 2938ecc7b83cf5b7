#include "game/logic/guide/GuideSystem.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "rules/Tables.h"

GuideSystem::GuideSystem() {
  for (const auto& function : tableRows<FunctionConfig>(FUNCTIONS)) functions_[function.Id] = function;
  RegisterEvent(ITEM_GAIN, &GuideSystem::onGain, this);
}

std::string GuideSystem::whyClosed(std::string_view name) const {
  const auto function = functions_.find(name);
  if (function == functions_.end() || !getSaveRecord(ALL_FUNCTIONS).isNothing()) return {};
  const auto& [id, level, stage, title] = function->second;
  const CampaignSystem& campaign = CampaignSystem::getInstance();
  if (stage && !campaign.isCampaignPass(stage))
    return Localize_cns("FEATURE_AFTER_STAGE", title, campaign.getCampaignName(stage));
  return GetHeroProperty(HERO_LEVEL) < level ? Localize_cns("FEATURE_FROM_LEVEL", title, level) : "";
}

bool GuideSystem::isFuncOpen(std::string_view name, bool tell) const {
  const std::string reason = whyClosed(name);
  if (tell && !reason.empty()) MsgSystem::AddTagTips(reason);
  return reason.empty();
}

const FunctionConfig* GuideSystem::functionBehind(int stage) const {
  const auto found =
      std::ranges::find_if(functions_, [stage](const auto& entry) { return entry.second.stage == stage; });
  return stage && found != functions_.end() ? &found->second : nullptr;
}

const FunctionConfig* GuideSystem::isThereNextFunc() const {
  const FunctionConfig* next = nullptr;
  for (const auto& [name, function] : functions_)
    if (function.stage && !CampaignSystem::getInstance().isCampaignPass(function.stage) &&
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
bool GuideSystem::isBtnTips(std::string_view beginning) const {
  const auto found = tips_.lower_bound(beginning);
  return !beginning.empty() && found != tips_.end() && found->starts_with(beginning);
}

void GuideSystem::checkEquipment() {
  clearBtnTips("pet");
  for (int entry : CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign))
    if (const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry); pet && !bestEquipment(*pet).empty())
      return showBtnTips("pet");
}

void GuideSystem::onGain(const ItemGain& gain) {
  static const std::map<int, const char*> KEYS{
      {ITEM_TYPE_WEAPON, "beibaoWQ"}, {ITEM_TYPE_CLOTH, "beibaoHJ"},        {ITEM_TYPE_CAP, "beibaoTK"},
      {ITEM_TYPE_SHOE, "beibaoXZ"},   {ITEM_TYPE_FAIRY_WEAPON, "beibaoXL"}, {ITEM_TYPE_FAIRY_CLOTH, "beibaoMJ"},
      {ITEM_TYPE_GOODS, "beibao_dj"}};
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(gain.itemEntryId);
  if (const auto* key = item ? valueAt(KEYS, item->type) : nullptr) showBtnTips(*key);
}
