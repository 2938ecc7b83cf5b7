#include <algorithm>

#include "game/logic/club/ClubSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/WhyNot.h"

namespace {

// The places of the tree, from the champion at the top to the last four, and where each stands: the middle of its
// emblem's upper edge.
struct Slot {
  int deep, index;
  Point at;
};
constexpr Slot SLOTS[] = {{1, 1, {320, 136}}, {2, 1, {170, 326}}, {2, 2, {470, 326}}, {3, 1, {92, 602}},
                          {3, 3, {248, 602}}, {3, 2, {392, 602}}, {3, 4, {548, 602}}};
constexpr float EMBLEM = 92, NAME = 34, THICK = 4;
constexpr Colour BLACK{0, 0, 0, 255}, SHEET{222, 196, 150, 100};

constexpr float CROSSBAR = 372, FOOT = 540;  // of the final, and of the matches before it
constexpr Rect LINES[] = {
    {318, 268, THICK, CROSSBAR - 268 + THICK},  // down from the champion
    {218, CROSSBAR, 102, THICK},                // to the finalists at its left and right
    {320, CROSSBAR, 102, THICK},
    {168, 458, THICK, FOOT - 458 + THICK},  // down from them
    {468, 458, THICK, FOOT - 458 + THICK},
    {90, FOOT, 80, THICK},  // to the last four
    {170, FOOT, 80, THICK},
    {390, FOOT, 80, THICK},
    {470, FOOT, 80, THICK},
    {90, FOOT, THICK, 56},
    {246, FOOT, THICK, 56},
    {390, FOOT, THICK, 56},
    {546, FOOT, THICK, 56},
};

// The lines, counted from 1, on the way up of whoever has won from that place.
constexpr struct {
  int deep, index;
  std::array<int, 3> lines;
} PATHS[] = {{3, 1, {10, 6, 4}}, {3, 3, {11, 7, 4}}, {3, 2, {12, 8, 5}},
             {3, 4, {13, 9, 5}}, {2, 1, {2, 1}},     {2, 2, {3, 1}}};

// The finals of the war at home, and the way into the hero's own.
struct ChampionModel_ResultFrame final : WarWnd<> {
  void onLoad() override {
    buildScreen("LEGION_WARFARE_CONTENT10", {.look = "Wnd/template12"});
    CreateElem({
        panel("banner", "zhiTiao", {120, 76, 400, 48}),
        label("banner_text", "ht_24_cc_stroke", {120, 76, 400, 48}).says("LEGION_WARFARE_CONTENT11").colour("gold"),
        button("rules", "TKZTshuoMing", {570, 74, 50, 50}, &ChampionModel_ResultFrame::onClickRule),
        button("enter", "anNiu2_default", {200, 850, 240, 82}, &ChampionModel_ResultFrame::onClickEnter),
        picture("enter_icon", "TB_zhanDou", {26, 23, 36, 36}).in("enter").untouched(),
    });
    elem("enter").setTitle("    " + Localize_cns("LEGION_WARFARE_CONTENT12"));  // beside its sign
    CreateElem({area("sheet", {24, 130, 592, 614}).filled(SHEET)});
    for (size_t i = 0; i < std::size(LINES); ++i) CreateElem({area("line" + std::to_string(i + 1), LINES[i])});
    for (size_t i = 0; i < std::size(SLOTS); ++i) {
      const std::string number = std::to_string(i + 1);
      const Point at = SLOTS[i].at;
      CreateElem({panel("frame" + number, "kuang_3", {at.x - EMBLEM / 2 - 4, at.y - 4, EMBLEM + 8, EMBLEM + 8}),
                  picture("icon" + number, "wenHao", {at.x - EMBLEM / 2, at.y, EMBLEM, EMBLEM}),
                  label("name" + number, "ht_18_cc_stroke", {at.x - 78, at.y + EMBLEM + 4, 156, NAME}).fits()});
    }
    refreshOn(LEGION_WARFARE_CHAMPION_INFO, LEGION_WARFARE_READY_INFO);
  }
  void askServer() override {
    war().sendMsgToGetReady();
    war().sendMsgToGetChampionInfo();
  }

  const WarPlace* placeAt(int deep, int index) const {
    const auto place = std::ranges::find_if(
        war().tree, [&](const WarPlace& each) { return each.deep == deep && each.index == index; });
    return place == war().tree.end() ? nullptr : &*place;
  }

  void refresh() override {
    for (size_t i = 0; i < std::size(SLOTS); ++i) {
      const WarPlace* place = placeAt(SLOTS[i].deep, SLOTS[i].index);
      const bool isNamed = place && place->legionIcon > 0;
      elem("icon", i).setImage(isNamed ? ClubSystem::getClubIconImageByType(place->legionIcon) : "wenHao");
      elem("name", i).setTitle(isNamed ? place->legionName : "");
    }
    for (size_t i = 0; i < std::size(LINES); ++i) CreateDrawRectPtr(elem("line", i), BLACK);
    for (const auto& path : PATHS) {
      const WarPlace* place = placeAt(path.deep, path.index);
      if (!place || !place->legionId || std::ranges::none_of(war().tree, [&](const WarPlace& next) {
            return next.deep == path.deep - 1 && next.legionId == place->legionId;
          }))
        continue;
      for (const int line : path.lines) {
        if (!line) continue;
        CreateDrawRectPtr(elem("line", line - 1), colourNamed("lime"));
        elem("line", line - 1).toFront();
      }
    }
    elem("enter").setGrey(refusal());
    if (war().ready) askAfter(war().ready->state.next);
  }
  WhyNot refusal() const {
    const auto& ready = war().ready;
    if (!ready || !isChampionStage(ready->state.status)) return {"LEGION_WARFARE_CONTENT31", hoursOfWar(true)};
    return ready->joins ? nullptr : whyOut();
  }
  // Until the battle begins his legion waits in its room.
  void onClickEnter() {
    if (const WhyNot why = refusal()) return why.tell();
    isWarRound(war().ready->state.status) ? war().sendMsgToEnterMap() : open("LegionWarfareStartFrame");
  }
  void onClickRule() { showRules("LegionWarfare_champion"); }
};

REGISTER_WND(ChampionModel_ResultFrame);

}  // namespace
