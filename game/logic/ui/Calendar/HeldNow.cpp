// Events of an hour that all players share have an icon on the map while they last, and before, where they want to be
// signed up for: who looks into the calendar just then?

#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "rules/Calendar.h"
#include "rules/Warfare.h"

namespace {

constexpr char SIEGE[] = "MOWUGONGCHENG", LAND[] = "SECRETLAND", TEMPLE[] = "SHENDIAN", TOURNAMENT[] = "DOUJI",
               RACE[] = "HORSERACING";

template <const char* KEY, int AHEAD, int LEVEL>
bool isHeldNow() {
  const CalendarRow& row = calendarRow(KEY);
  return row.until(Engine::current().clock.local(GetServerTime())) <= AHEAD &&
         GetHeroProperty(HERO_LEVEL) >= std::max(row.limitLv, LEVEL) &&
         GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_HUODONG, false) &&
         (row.openIndex.empty() || RoleSystem::chenkFunctionIsOpen(row.openIndex));
}

template <const char* KEY>
void open() {
  const std::string& window = calendarRow(KEY).window;
  if (!showActivityFrame(window)) openWindow(window);
}

template <const char* KEY, int AHEAD = 0, int LEVEL = 0>  // seconds before; and the least level
struct HeldNow : RegisterMapOffer {
  explicit HeldNow(const char* image)
      : RegisterMapOffer({.key = KEY,
                          .button = KEY,
                          .image = image,
                          .priority = 18,
                          .isOpen = &isHeldNow<KEY, AHEAD, LEVEL>,
                          .click = &open<KEY>}) {}
};
const HeldNow<SIEGE> OF_MONSTERS("map_siege");
const HeldNow<LAND> OF_RIDDLES("map_secretLand");
const HeldNow<TEMPLE> OF_STATUES("map_temple");
constexpr int EVENING = 4 * 3600;
const HeldNow<TOURNAMENT, EVENING, ConfigWuDou::limitLevel> OF_FIGHTERS("map_tournament");
const HeldNow<RACE, EVENING> OF_MOUNTS("map_race");

}  // namespace
