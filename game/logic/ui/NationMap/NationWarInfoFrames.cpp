// Two cards that wait for what the war may still bring: a point with its defenders, and a player with his pets.

#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "rules/NationMap.h"

namespace {

constexpr auto UNKNOWN = "wenHao";  // the back of a card

// A point of the city has one line of defenders, one of the world two.
struct NationWarPointInfoFrame final : SlideWnd {
  // Slots for two full lines are made here once, whatever the point, and refresh() hides the
  // second line instead of building anew. The labels lie in the slots and the slots in
  // "defenders", so their places count from the box around them.
  void onLoad() override {
    constexpr int ACROSS = NationMapRules::defenders;
    buildDialog("", {640, 560}, {"GLOBAL_NATION_WAR_BTN23", Elem::OnEvent(), "fight"});
    elem("bg").setPos(20, 20);
    elem("bg").setSize(600, 520);
    for (const char* name : {"fight", "close_btn"}) elem(name).setPos(elem(name).x(), 440);
    CreateElem({
        panel("card", "wuPinhengTiao", {40, 44, 560, 180}),
        panel("player_quality", "heiDi", {56, 60, 90, 90}),
        picture("player", UNKNOWN, {59, 63, 84, 84}).untouched(),
        control<UIPetIconBox>("player_head", {56, 60, 90, 90}).untouched(),
        picture("player_vipLevel", "", {56, 128, 90, 20}).untouched(),
        richText("player_info", {160, 56, 424, 90}).untouched(),
        area("rule", {56, 158, 528, 2}).filled({214, 170, 90, 120}),
        richText("player_more", {56, 166, 528, 50}).untouched(),
        area("defenders", {40, 236, 560, LINE}).onPanel("wuPinhengTiao"),
        panel("slot", "heiDi", {15, 5, 90, 90}).in("defenders").repeated(2 * ACROSS, ACROSS, {150, 180}),
        control<UIPetIconBox>("head", {0, 0, 90, 90}).in("slot"),
        platedLabel("level", "ht_16_cc_stroke", {0, 67, 90, 20}).in("slot"),
        picture("captain", "", {-4, -4, 30, 30}).in("slot").untouched(),
        label("name", "ht_18_cc", {-14, 94, 118, 26}).fits().in("slot").onPicture(STRIP),
        label("legion", "ht_16_cc", {-14, 122, 118, 24}).fits().in("slot").onPicture(STRIP).colour("navajowhite"),
        button("add", "anNiu7_default", {430, 50, 120, 66}).in("defenders").says("GLOBAL_NATION_WAR_BTN24"),
    });
  }
  // Makes room for a second line only when the point lies in the world: the area grows by 180, the
  // vertical step between slots, so 190 becomes 370, and the add button goes down by 90, half of
  // that.
  void refresh() override {
    const bool isCity = showType == CITY_POINT;
    fitBoxAround(*mRootFrame, elem("defenders"), isCity ? LINE : LINE + 180);
    elem("add").setPos(elem("add").x(), isCity ? 50 : 140);
    // Slots are numbered line by line, so those from defenders onwards form the second line.
    for (int i = 0; i < 2 * NationMapRules::defenders; ++i)
      elem("slot", i).setVisible(!isCity || i < NationMapRules::defenders);
  }

  // Has to hold one line with its labels: a slot begins at 5 and its lowest label ends 146 below
  // that, at 151. The second line ends at 331, within the 370 that refresh() gives it.
  static constexpr float LINE = 190;
  static constexpr auto STRIP = "zhiTiao";
  WarPointKind showType = CITY_POINT;
};
REGISTER_WND(NationWarPointInfoFrame);

struct NationWarPlayerInfoFrame final : SlideWnd {
  // The pets stand in one line with a step of 80, so the last slot ends at 42 + 5 * 80 + 70 = 512
  // in a panel 560 wide. The back of the card and the pet icon take the same square, 3 inside the
  // slot's edge on each side, so a new size for one is needed for the other too.
  void onLoad() override {
    constexpr int PETS = 6;
    buildDialog("", {600, 390}, {"GLOBAL_NATION_WAR_BTN11", Elem::OnEvent(), "callBack_btn"});
    mRootFrame->setAnchor({0, 0}, {0, 0}, {20, 180});
    CreateElem({
        panel("card", "wuPinhengTiao", {4, 30, 592, 106}),
        panel("player_quality", "heiDi", {8, 38, 90, 90}),
        picture("player", UNKNOWN, {11, 41, 84, 84}).untouched(),
        control<UIPetIconBox>("player_head", {8, 38, 90, 90}).untouched(),
        picture("player_vipLevel", "", {8, 106, 90, 20}).untouched(),
        richText("player_info", {100, 38, 500, 90}).untouched(),
        panel("pets", "wuPinhengTiao", {20, 158, 560, 90}),
        panel("slot", "heiDi", {42, 10, 70, 70}).in("pets").repeated(PETS, PETS, {80, 0}),
        picture("unknown", UNKNOWN, {3, 3, 64, 64}).in("slot").untouched(),
        control<UIPetIconBox>("pet", {3, 3, 64, 64}).in("slot").untouched(),
        platedLabel("level", "ht_16_cc_stroke", {0, 49, 70, 20}).in("slot"),
    });
  }
};
REGISTER_WND(NationWarPlayerInfoFrame);

}  // namespace
