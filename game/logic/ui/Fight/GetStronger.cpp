/*
 * Holds one table of advice for a player who has lost. A row joins a title, a picture and the
 * window it leads to with functions that tell whether to offer it, how to open it and, for some
 * rows, whether it can be done now. These are plain function pointers that cannot carry data, so
 * stage numbers and function names are passed as template arguments to the small helpers above the
 * table.
 */
#include "game/logic/ui/Fight/GetStronger.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/pet/PetChances.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/EquipMake/EquipChangeAttributeFrame.h"
#include "game/logic/ui/Pet/SubordinateInfoFrame.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

bool isMain(opFightType lost) {
  return lost == FIGHT_TYPE_COMMON || lost == FIGHT_TYPE_DAILY || lost == FIGHT_TYPE_CHAMPION;
}
bool hasPassed(int stage) { return CampaignSystem::getInstance().isCampaignPass(stage); }
bool isOpen(const char* function) { return GuideSystem::getInstance().isFuncOpen(function); }

// Takes a reference to a named constant, since a string literal cannot be a template argument. The
// constant needs static storage.
template <const char* const& function>
bool mainOpen(opFightType lost) {
  return isMain(lost) && isOpen(function);
}
// For example, mainPast<1005> holds after a lost FIGHT_TYPE_COMMON battle once stage 1005 is
// passed, but not after a lost FIGHT_TYPE_PK.
template <int stage>
bool mainPast(opFightType lost) {
  return isMain(lost) && hasPassed(stage);
}

void lookAtPets() { showSubordinateInfoFrame(); }
void teachTheLeast() { openPage("ImmolationFrame", 0); }  // of those who fight: a pet that stays at home wins nothing

template <const char* const& waits>
bool canNow() {
  return Waits::isNow(waits);
}
constexpr const char *GEAR = "petGear", *CALL = "petCall";

// Whether one of the pets who fight has that chance.
template <bool PetChances::* chance>
bool canGrow() {
  // Stops at the first pet that has the chance; an empty lineup gives false. Entries without a pet
  // record are passed over before chancesOf would dereference them.
  return std::ranges::any_of(CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign), [](int entry) {
    const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry);
    return pet && chancesOf(*pet).*chance;
  });
}

}  // namespace

// The table is built at the first call and lives until the program ends, so callers may keep the
// reference. The first and the last row do without isMain and can follow any kind of lost battle.
// Rows that leave out the last column have a null canNow, which must be tested before it is
// called.
const std::vector<WayToGetStronger>& waysToGetStronger() {
  static const std::vector<WayToGetStronger> WAYS{
      {"GONGNENGJIANCHENG1", "buXiaShengJiTiShi", "ImmolationFrame", [](opFightType) { return hasPassed(1003); },
       teachTheLeast, canGrow<&PetChances::level>},
      {"GONGNENGJIANCHENG2", "zhanBaiTiSheng_08", "SubordinateInfoFrame", mainPast<1001>, lookAtPets, canNow<GEAR>},
      {"GONGNENGJIANCHENG3", "zhanBaiTiSheng_02", "SubordinateInfoFrame", mainPast<1039>, lookAtPets,
       canGrow<&PetChances::awakening>},
      {"GONGNENGJIANCHENG4", "zhanBaiTiSheng_01", "SpaceTimeFrame", mainPast<1005>,
       [] { openWindow("SpaceTimeFrame"); }, canNow<CALL>},
      {"GONGNENGJIANCHENG5", "zhanBaiTiSheng_05", "EquipChangeAttributeFrame", mainPast<1054>,
       [] { showEquipChangeAttributeFrame(EQUIP_ENHANCE); }},
      {"GONGNENGJIANCHENG6", "zhanBaiTiSheng_11", "SubordinateInfoFrame", mainOpen<GuideFuncDefine::FIELD_FUNC_ADDSTAR>,
       lookAtPets},
      {"GONGNENGJIANCHENG7", "zhanBaiTiSheng_07", "EquipChangeAttributeFrame", mainPast<1096>,
       [] { showEquipChangeAttributeFrame(EQUIP_RECAST); }},
      {"GONGNENGJIANCHENG8", "zhanBaiTiSheng_06", "EquipChangeAttributeFrame", mainPast<1096>,
       [] { showEquipChangeAttributeFrame(EQUIP_REFINE); }},
      {"GONGNENGJIANCHENG9", "zhanBaiTiSheng_03", "SacrificeFrame", mainPast<1084>,
       [] { openWindow("SacrificeFrame"); }},
      {"GONGNENGJIANCHENG10", "zhanBaiTiSheng_04", "GemMenuFrame", mainOpen<GuideFuncDefine::FIELD_FUNC_MODAOSHI>,
       [] { openWindow("GemMenuFrame"); }},
      {"GONGNENGJIANCHENG11", "zhanBaiTiSheng_10", "SubordinateInfoFrame", mainPast<1015>, lookAtPets,
       canGrow<&PetChances::star>},
      {"GONGNENGJIANCHENG12", "zhanBaiTiSheng_09", "EquipChangeAttributeFrame",
       [](opFightType) { return isOpen(GuideFuncDefine::FIELD_FUNC_SHENSHI); },
       [] { showEquipChangeAttributeFrame(EQUIP_GEMS); }},
  };
  return WAYS;
}
