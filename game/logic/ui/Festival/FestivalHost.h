#pragma once

#include "launch/ui/ui_util.h"

// Who invites to a festival, with what he says beside him. 600 x 180.
class FestivalHost : public Control {
 public:
  explicit FestivalHost(std::string name);
  void say(const std::string& picture, std::string_view textKey);

 private:
  ElemList elems_;
};

// "4#CHRISTMAS_40298#space1#CHRISTMAS_40299": what something costs, with the festival's own pictures of it.
std::string festivalCost(const std::vector<struct Prize>& need, const char* pictures);

// From when until when something lasts; empty where a server tells no beginning.
std::string festivalTime(int64_t begin, int64_t end);     // "From 2026-12-15 until 2026-12-29, 00:00"
std::string nationalDayTime(int64_t begin, int64_t end);  // "From 2026-10-01 until 10-08, 00:00"
std::string activityTime(int64_t begin, int64_t end);     // "When: 2026-3-14~2026-03-26 00:00:00"
// What the hero has too little of for that recipe; nothing when he can make it.
const struct Prize* missingFor(const struct FestivalRecipe& recipe);
