/*
 * Takes a pair of coordinates for the world or for the city and opens the point that they name.
 * typed turns two boxes into a point, and find closes this window and shows it. A city point is
 * looked up first and may be refused with a message, while a point of the world goes on directly.
 */
#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/NationMap/NationWarPointFrame.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

// Looks a point up by its coordinates.
struct NationWarFindPointFrame final : SlideWnd {
  void onLoad() override {
    constexpr const char* LABELS[] = {"GLOBAL_NATION_WAR_CONTENT13", "GLOBAL_NATION_WAR_CONTENT14",
                                      "GLOBAL_NATION_WAR_CONTENT15", "GLOBAL_NATION_WAR_CONTENT16"};
    buildDialog("GLOBAL_NATION_WAR_TITIL3", {560, 530});
    CreateElem({
        panel("world", "wuPinhengTiao", {24, 80, 512, 160}),
        label("world_title", "ht_22_lc_stroke", {44, 88, 320, 38}).says("GLOBAL_NATION_WAR_CONTENT11").colour("gold"),
        panel("city", "wuPinhengTiao", {24, 250, 512, 160}),
        label("city_title", "ht_22_lc_stroke", {44, 258, 320, 38}).says("GLOBAL_NATION_WAR_CONTENT12").colour("gold"),
        panel("box", "heiDi", {44, 160, 150, 54}).repeated(4, 2, {164, 170}),
        label("box_name", "ht_18_lc", {4, -30, 146, 28}).in("box").colour("navajowhite"),
        edit("number", "ht_22_lc", {10, 4, 130, 46}).in("box"),
        button("find_world", "anNiu7_default", {380, 150, 140, 72}, &NationWarFindPointFrame::onClickFindBtn1)
            .says("RELIC_BTN_CHAKAN"),
        button("find_city", "anNiu7_default", {380, 320, 140, 72}, &NationWarFindPointFrame::onClickFindBtn2)
            .says("RELIC_BTN_CHAKAN"),
    });
    for (size_t i = 0; i < std::size(LABELS); ++i) {
      auto& number = elem<Edit>("number", i);
      number.setDigitsOnly(true);
      number.setLimit(1000);
      number.setPlaceholder(Localize_cns(LABELS[i]));
      elem("box_name", i).setTitle(Localize_cns(LABELS[i]));
      // The boxes run along the rows, so 0 and 1 belong to the world and 2 and 3 to the city.
      // Return presses the button of the same pair.
      pressOnReturn(number, elem(i < 2 ? "find_world" : "find_city"));
    }
    followKeyboard();
  }
  void onShow() override {
    SlideWnd::onShow();
    writeIn(elem("number", 0));
  }
  void forget() override {
    for (int i = 0; i < 4; ++i) elem<Edit>("number", i).clear();
  }

  // What was typed in two of the boxes; nothing when one is empty or no number can be as large.
  std::optional<WarPoint> typed(WarPointKind kind, int first) const {
    WarPoint point{.kind = kind};
    // Fills a, then b, moving one box on each time: typed(CITY_POINT, 2) reads a from box 2 and b
    // from box 3. One unreadable box voids the whole point.
    for (int32_t* value : {&point.a, &point.b}) {
      const auto number = readWhole<int32_t>(elem<Edit>("number", first++).text());
      if (!number) return {};
      *value = *number;
    }
    return point;
  }

  void onClickFindBtn1() { find(typed(WORLD_POINT, 0)); }
  void onClickFindBtn2() {
    const auto point = typed(CITY_POINT, 2);
    // grid is null both when a box could not be read and when the city has no such place. Only the
    // second case earns the tip; the first falls through to find, which does nothing.
    const NationGrid* grid = point ? gridAt(*point) : nullptr;
    if (point && !grid) return tip("GLOBAL_NATION_WAR_CONTENT45");
    if (const auto refusal = grid ? GlobalNationWar::getPointCanFight(*grid) : std::nullopt)
      return MsgSystem::AddTagTips(*refusal);
    find(point);
  }
  void find(const std::optional<WarPoint>& point) {
    if (!point) return;
    // point holds copies of the numbers, so clearing the boxes cannot change what is shown next.
    hideWnd();
    showNationPoint(*point);
  }
};

REGISTER_WND(NationWarFindPointFrame);

}  // namespace
