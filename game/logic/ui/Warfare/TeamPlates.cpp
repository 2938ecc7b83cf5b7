/*
 * Draws the members of a team as three plates with badge, name and level, side by side where there
 * is room and otherwise one below the other. The plates are made once when the element is placed;
 * show() then fills them and keeps the side, from which a press on a badge finds the player.
 */
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"

void TeamPlates::placed() {
  constexpr int MEMBERS = 3;
  constexpr float ROOMY = 300;
  // Being placed again makes no second set; the plates keep the layout of the first time.
  if (elems_.find("plate1")) return;
  const bool across = w() >= ROOMY;
  // At 330 by 100 each plate is 110 wide and 100 high; at 240 by 120 they are stacked, each 240
  // wide and 40 high.
  const float wide = across ? w() / MEMBERS : w(), high = across ? h() : h() / MEMBERS;
  const auto place = [&](Rect besides, Rect below) { return across ? besides : below; };
  CreateElem(
      {
          area("plate", {0, 0, wide, high})
              .repeated(MEMBERS, across ? MEMBERS : 1, across ? Point{wide, 0} : Point{0, high}),
          picture("vip", "", place({wide / 2 - 40, 6, 80, 32}, {wide / 2 + 4, 22, 40, 16}))
              .in("plate")
              .on(MOUSE_UP, &TeamPlates::onBadge),
          label("name", across ? "ht_18_cc_stroke" : "ht_16_cc_stroke",
                place({0, high / 2 - 16, wide, 32}, {0, 0, wide, 22}))
              .fits()
              .in("plate")
              .untouched(),
          label("level", across ? "ht_18_cc" : "ht_14_rc",
                place({0, high / 2 + 18, wide, 26}, {0, 20, wide / 2 - 2, 20}))
              .in("plate")
              .colour("navajowhite")
              .untouched(),
      },
      *this, elems_, this);
}

void TeamPlates::show(const WarfareSide& side, bool opensCards) {
  side_ = side;
  // Runs over the plates that exist, not the members: spare plates are hidden, and members beyond
  // the last plate are not shown.
  for (size_t i = 0; elems_.find("plate" + std::to_string(i + 1)); ++i) {
    elems_.get("plate", i).setVisible(i < side.members.size());
    elems_.get("vip", i).setTouches(opensCards ? TOUCH_PRESS : TOUCH_NONE);
    if (i >= side.members.size()) continue;
    const WarfareMember& member = side.members[i];
    elems_.get("vip", i).setImage("VIP" + std::to_string(member.vip));  // who has none bears a badge, too
    elems_.get("name", i).setTitle(member.name);
    elems_.get("level", i).setTitle("Lv " + std::to_string(member.level));
  }
}

void TeamPlates::onBadge(const GuiArgs& args) { UI_OpenPlayerInfoFrameByInfo(side_.members.at(size_t(args.index)).id); }
