/*
 * Loops an hourglass animation above its parent and hides it at whichever comes first: the return
 * to the base state, or the first cast in a fight. Both are heard only while it is shown.
 */
#include "game/logic/ui/Character/HourGlassFrame.h"

void HourGlassFrame::onLoad() {
  mRootFrame->setSize(26, 26);
  mRootFrame->setAnchor({0.5f, 0}, {0.5f, 1});
  mRootFrame->setPassesTouches(true);
  CreateElem({rowOf(ANIM_BOX, "animbox", {0, 0, 26, 26})});
  elem<AnimBox>("animbox").play("hourglass", true, 0.2f);
  whileShown(STATE_ACTIVE, &HourGlassFrame::onStateActive);
  whileShown(COMBAT_MOMENT, &HourGlassFrame::onFight);
}

void HourGlassFrame::onStateActive(const StateEvent& args) {
  if (args.stateType == LIVE_BASE_STATE) hideWnd();
}

void HourGlassFrame::onFight(const FightMoment& moment) {
  if (moment.event.what == BattleMoment::Cast) hideWnd();
}
