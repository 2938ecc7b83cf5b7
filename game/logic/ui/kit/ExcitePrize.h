#pragma once

#include "engine/gui/Control.h"
#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/Excite.h"

using namespace engine;

// The button that takes a prize for something reached, and tells how it stands with it.
inline void showClaim(Control& button, const ExciteState* state) {
  const prizeStatus status = state ? state->status : CANNOT_GET;
  button.setEnabled(status == CAN_GET);
  button.setTitle(Localize_cns(status == CANNOT_GET ? "CHENG_HAO_WEI_DACHENG"
                               : status == CAN_GET  ? "LINGQU"
                                                    : "YILINGQU"));
}

// Diamonds and coins are a sum, all else is counted.
inline bool isMoney(const Prize& prize) { return prize.entry == DIAMONDS || prize.entry == COINS; }
inline std::string amountText(const Prize& prize) {
  return isMoney(prize) ? std::to_string(prize.count) : countText(prize.count);
}
// A sum has no frame.
inline void showAmount(ItemIcon& cell, const Prize& prize) {
  if (isMoney(prize)) cell.clear(prize.entry == DIAMONDS ? "zhuanShi" : "jinBi", "");
  cell.setCount(amountText(prize));
}

// Who was the first of the server to reach it.
inline void showFirst(Control& name, UIPetIconBox& head, const ExciteState* state) {
  name.setTitle(state ? state->name : Localize_cns("PRIZE_NO_PLAYER"));
  name.setTitleColour(colourNamed(state ? "lime" : "navajowhite"));
  if (!state) return head.emptyIcon();
  state->body ? head.setPersonIcon(state->body) : head.setImage("pet_player");
}
