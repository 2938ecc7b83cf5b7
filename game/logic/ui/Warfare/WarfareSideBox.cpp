/*
 * Shows one side of a match as up to three heads in a row. show() fills the cells and keeps a copy
 * of the side, from which onHead() later finds whose head was touched. A lone member gets the name
 * beside the head, larger, instead of below it.
 */
#include "game/logic/text/Figures.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"

namespace {

constexpr float HEAD = 70;

}  // namespace

WarfareSideBox::WarfareSideBox(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          area("member", {0, 0, 112, 100}).repeated(3, 3, {112, 0}),
          control<UIPetIconBox>("head", {21, 2, HEAD, HEAD}).in("member").on(MOUSE_UP, &WarfareSideBox::onHead),
          label("name", "ht_16_cc_stroke", {0, HEAD + 4, 112, 26}).in("member").untouched(),
          label("single", "ht_22_lc_stroke", {HEAD + 34, 8, 240, 32}).untouched(),
          label("server", "ht_18_lc", {HEAD + 34, 42, 240, 26}).colour("navajowhite").untouched(),
      },
      *this, elems_, this);
}

void WarfareSideBox::show(const WarfareSide& side) {
  side_ = side;
  const bool isAlone = side.members.size() == 1;
  for (size_t i = 0; i < 3; ++i) {
    const WarfareMember* member = i < side.members.size() ? &side.members[i] : nullptr;
    // Cells without a member are hidden, so heads left from an earlier side cannot be touched.
    elems_.get("member", i).setVisible(member);
    if (!member) continue;
    elems_.get<UIPetIconBox>("head", i).setPersonIcon(member->id, member->body, levelText(member->level));
    elems_.get("name", i).setTitle(isAlone ? "" : member->name);
  }
  elems_.get("single").setTitle(isAlone ? side.members.front().name : "");
  elems_.get("server").setTitle(side.server);
}

void WarfareSideBox::onHead(const GuiArgs& args) {
  // The index is that of the cell, which show() filled from the same position in side_.
  UI_OpenPlayerInfoFrameByInfo(side_.members.at(size_t(args.index)).id);
}
