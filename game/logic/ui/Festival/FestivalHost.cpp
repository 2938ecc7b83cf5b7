/*
 * Draws the host of a festival with a speech bubble, and gives the festival windows their common
 * texts for costs and times. The missing item of a recipe is found here too, by the same
 * comparison with the bag that colours a cost red.
 */
#include "game/logic/ui/Festival/FestivalHost.h"

#include <algorithm>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "rules/Festival.h"

FestivalHost::FestivalHost(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          picture("host", "", {434, 0, 160, 178}),
          panel("bubble", "duiHuaKuang", {6, 12, 414, 140}),
          richText("words", {24, 8, 366, 106}).in("bubble"),
      },
      *this, elems_, this);
  elems_.get<RichDisplayer>("words").setCentred(true, true);
  // The host is only looked at; touches are not for it.
  setTouches(TOUCH_NONE);
}

void FestivalHost::say(const std::string& picture, std::string_view textKey) {
  elems_.get("host").setImage(picture);
  AddRdContent(elems_.get<RichDisplayer>("words"), Localize_cns(textKey),
               {.defalut_font = "ht_20_cc", .default_color = "black"});
}

std::string festivalCost(const std::vector<Prize>& need, const char* pictures) {
  std::string text;
  for (const Prize& each : need) {
    const std::string picture = pictures + std::to_string(each.entry);
    const std::string count = std::to_string(each.count);
    // An amount that the bag does not cover is written in red.
    const bool lacks = ItemSystem::getInstance().ItemCount(each.entry) < each.count;
    text += (text.empty() ? "" : "#space") + (lacks ? XmlConverter::coloured("red", count) : count);
    // With the prefix CHRISTMAS_ and entry 40298, the picture rich_CHRISTMAS_40298 is looked for.
    // If it exists, the text gets #CHRISTMAS_40298 to draw it, else the name of the item.
    text += Engine::current().pictures.area("rich_" + picture)
                ? "#" + picture
                : " " + ItemSystem::getInstance().getItemName(each.entry);
  }
  return text;
}

std::string festivalTime(int64_t begin, int64_t end) {
  // A begin of 0 means that no time is known, and the line stays empty. The two functions below do
  // the same.
  if (!begin) return "";
  return Localize_cns("CHRISTMASDAY_TIME", partsOf(begin, "Ymd"), partsOf(end, "YmdHM"));
}

std::string nationalDayTime(int64_t begin, int64_t end) {
  if (!begin) return "";
  return Localize_cns("NATIONAL_DAY_TIME", Localize_cns("NATIONAL_DAY_ACTIVITY_START", partsOf(begin, "Ymd")),
                      Localize_cns("NATIONAL_DAY_ACTIVITY_END", partsOf(end, "mdHM")));
}

std::string activityTime(int64_t begin, int64_t end) {
  if (!begin) return "";
  return Localize_cns("ACTIVITY_TIME") + formatList("%d-%d-%d", dateOf(begin).items()) + "~" +
         formatList("%s-%s-%s %s:%s:%s", partsOf(end, "YmdHMS").items());
}

const Prize* missingFor(const FestivalRecipe& recipe) {
  const auto isShort = [](const Prize& need) { return ItemSystem::getInstance().ItemCount(need.entry) < need.count; };
  // Only the first shortage is told, in the order of the recipe. The pointer leads into the
  // recipe, so it holds only as long as that does; null means that nothing is missing.
  const auto found = std::ranges::find_if(recipe.need, isShort);
  return found == recipe.need.end() ? nullptr : &*found;
}
