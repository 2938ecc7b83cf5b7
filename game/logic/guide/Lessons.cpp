/*
 * Finds the lesson that the guide gives next, from the lesson table, what the hero has already
 * done and the number in errantry. learn sets that number and sends it to the server at once;
 * repeat and leave both go through it. A repeated lesson goes before all else in current until
 * learn is called again.
 */
#include "game/logic/guide/Lessons.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

const std::vector<GuideLesson>& lessons() { return tableRows<GuideLesson>("Guide/lessons.csv"); }

}  // namespace

const std::vector<GuideStep>& guideSteps() { return tableRows<GuideStep>("Guide/steps.csv"); }

bool Lessons::isLearnt(const GuideLesson& lesson) const {
  CampaignSystem& campaign = CampaignSystem::getInstance();
  const auto& lineup = campaign.getCampaignArray(BattleQueueType::Campaign);
  // One fulfilled condition is enough, and a field of 0 is no condition. With pets = 3, a hero who
  // owns 2 skips the lesson, while one who owns 5 needs 3 in the lineup.
  return (lesson.stage && campaign.isCampaignPass(lesson.stage)) ||
         (lesson.gear && int(ItemSystem::getInstance().GetPetEquip().size()) >= lesson.gear) ||
         (lesson.pets && int(PetSystem::getInstance().getPetInfoList().size()) < lesson.pets) ||
         (lesson.pets && std::ranges::count_if(lineup, [](int pet) { return pet > 0; }) >= lesson.pets);
}

const GuideLesson* Lessons::current() const {
  if (repeated_) return findBy(lessons(), &GuideLesson::Id, repeated_);
  const GuideLesson* next = nullptr;
  for (const GuideLesson& lesson : lessons()) {
    if (isLearnt(lesson)) {
      // If lessons 1 and 3 are open and 2 is a passed stage, 1 is dropped at 2 and 3 is returned.
      if (lesson.stage) next = nullptr;  // whoever has come further by himself is not led back
    } else if (!next && lesson.Id > setting_.errantry) {
      next = &lesson;
    }
  }
  return next;
}

void Lessons::learn(int lesson) {
  repeated_ = 0;
  setting_.errantry = lesson;
  Send<C2G_ROLE_NEWBIE_SETTING_RECORD>({.errantry = lesson});
}
void Lessons::repeat(int lesson) {
  learn(lesson - 1);
  // Set after learn, which clears it.
  repeated_ = lesson;
}
void Lessons::leave() {
  // Counts on the last row having the highest Id.
  if (!lessons().empty()) learn(lessons().back().Id);
}
bool Lessons::isOver() const { return setting_.errantry > 0; }

void Lessons::SetRoleFunctionSetting(const std::string& function, bool close) {
  // Erased first, so that setting the same name again does not list it twice.
  std::erase(setting_.functions, function);
  if (!close) setting_.functions.push_back(function);
  Send<C2G_ROLE_NEWBIE_SETTING_RECORD>({.errantry = setting_.errantry, .function = function, .close = close});
}
