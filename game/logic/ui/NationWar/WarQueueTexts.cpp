/*
 * Works out the troop grades of pets and writes a queue's figures as one rich text. Both gradesOf
 * start from the pet's own grades and add the hero's rune only when own is set; figuresText uses
 * the one for several pets to list the queue's best grades.
 */
#include "game/logic/ui/NationWar/WarQueueTexts.h"

#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"

namespace {

const WarBase& base() { return myWarBase().getMyBuildRes(); }

// 80 of 100 gives "#red 80#rf/100", with only the first number in red; 100 of 100 stays plain.
std::string troopCount(int now, int most) {
  const std::string text = std::to_string(now);
  return (now < most ? "#red " + text + "#rf" : text) + "/" + std::to_string(most);
}

}  // namespace

CropsGrades gradesOf(int pet, bool own) {
  const PetTemplate* kind = PetSystem::getInstance().config(pet);
  // An unknown pet still gets grades sized by CROPS_TYPES, so callers can index them by type - 1.
  const CropsGrades grades = kind ? getPetCropsValue(*kind) : CropsGrades(CROPS_TYPES);
  const GuoZhanRuneConfig* rune = own ? base().runeOf(pet) : nullptr;
  return rune ? withRune(grades, rune->Effect) : grades;
}

// Numbers of 0 or less are empty places and add nothing.
CropsGrades gradesOf(const std::vector<int32_t>& pets, bool own) {
  std::vector<CropsGrades> all;
  for (const int32_t pet : pets)
    if (pet > 0) all.push_back(gradesOf(pet, own));
  return bestOf(all);
}

std::string figuresText(const WarQueue& queue, int strength, bool own, bool isForming) {
  const WarFightData& data = queue.fightData;
  if (!data.isKnown()) return "";
  std::string text = Localize_cns("GLOBAL_NATION_WAR_CONTENT58", data.level, data.attack, data.weaponAttack(),
                                  data.hpOfTroop(), data.weaponHP());
  // Has to be known before nameOf is called: a type of 0 would ask upgrades for an index far
  // outside, and at() would throw.
  const bool hasTroops = data.cropsType >= BU_BING && data.cropsType <= CROPS_TYPES;
  const auto nameOf = [](int type) { return troopsAt(type, base().upgrades.at(size_t(type) - 1)).name; };
  if (hasTroops && isForming) text += "#br" + Localize_cns("GLOBAL_NATION_WAR_CONTENT119", nameOf(data.cropsType));
  if (hasTroops)
    text += "#br" + Localize_cns("GLOBAL_NATION_WAR_CONTENT121", troopCount(strength, data.cropsMaxNum)) + "#br" +
            Localize_cns("NATIONWAR_BUILD_CONTENT50", data.soldierCount);
  text += "#br" + Localize_cns("GLOBAL_NATION_WAR_CONTENT120");
  const CropsGrades best = gradesOf(queue.queue, own);
  // While forming, troops bear the names of the hero's own upgrades. Otherwise the queue may be
  // another player's, so the general names are used.
  for (int type = BU_BING; type <= CROPS_TYPES; ++type)
    if (const int grade = best[size_t(type) - 1])
      text += (isForming ? nameOf(type) : Localize_cns(troopKeys()[size_t(type) - 1])) + "#space" +
              cropsGradeText(grade) + "#space";
  // Without equipment the index is not looked up and the line is left out.
  if (const GuoZhanWeaponConfig* weapon = data.equipCount > 0 ? warWeapon(data.equipIndex) : nullptr)
    text += "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT73", weapon->name, data.equipCount);
  return text;
}
