/*
 * Lays out one person's way to the boss once, in the constructor, and lets show() fill in head,
 * step, points and the mark's place. A cap on the step keeps bar and mark on the track, while the
 * text names the step as it was given.
 */
#include "game/logic/ui/BraveTrials/TrialRow.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/net/BraveTrials.h"

namespace {

// Step 3 puts the mark at 114 + 23 * 3 = 183; the last step puts it at END, where the boss is.
constexpr float FIRST = 114, STEP = 23, END = FIRST + STEP * BRAVE_LAST_STEP;  // where the marks stand

}  // namespace

TrialRow::TrialRow(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          panel("bg", "zhiTiao", {0, 0, 620, 92}),
          control<UIPetIconBox>("head", {12, 10, 72, 72}).untouched(),
          panel("step_bg", "xinXiDi", {100, 8, 120, 30}),
          label("step", "ht_18_cc", {100, 8, 120, 30}),
          label("points", "ht_20_cc_stroke", {226, 8, 210, 30}).colour("gold"),
          label("count", "ht_18_rc", {436, 8, 170, 30}).colour("navajowhite"),
          area("bar", {FIRST + 14, 66, END - FIRST, 14}),
          picture("boss", "yzsl_jinDu_boss", {END, 50, 34, 34}),
          picture("mark", "yzsl_jinDu_ziJi", {FIRST, 50, 30, 34}),
      },
      *this, elems_, this);
  elems_.get("bar").addDraw(Draw::Kind::Image, "yzsl_jinDuBg01");
  // Added after its background, so that it lies over it; show() sets it anew each time.
  bar_ = &elems_.get("bar").addDraw(Draw::Kind::Image, "yzsl_jinDu01");
}

void TrialRow::show(int head, PetIconType type, int step, int revivals, int points, std::optional<int> attempts) {
  const int reached = std::min(step, BRAVE_LAST_STEP);
  elems_.get<UIPetIconBox>("head").setPetIcon(head, type);
  // Whether attempts are given counts, not how many: 0 also hides step and revivals.
  for (const char* part : {"step_bg", "step", "count"}) elems_.get(part).setVisible(!attempts);
  elems_.get("step").setTitle(Localize_cns("BRAVETRIALS_TXT15", step));
  elems_.get("count").setTitle(Localize_cns("BRAVETRIALS_TXT16", revivals));
  elems_.get("points").setTitle(attempts ? Localize_cns("BRAVETRIALS_TXT33", *attempts)
                                         : Localize_cns("BRAVETRIALS_TXT35", points));
  setBar(*bar_, reached, BRAVE_LAST_STEP);
  elems_.get("mark").setPos(FIRST + STEP * float(reached), 50);
  setVisible(true);
}
