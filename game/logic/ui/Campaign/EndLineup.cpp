/*
 * Hides each window of lineup making and takes it off the manager's stack of shown windows. WngMrg
 * must know all six names, as the window it finds is dereferenced.
 */
#include "game/logic/ui/Campaign/EndLineup.h"

#include "game/logic/ui/WngMrg.h"

void endLineup() {
  WngMrg& windows = WngMrg::getInstance();
  for (const char* chooses : {"EmbattleFrame", "GemPetArrayFrame", "CombinedSkillFrame", "AltemateFrame",
                              "FormationFrame", "TeamMemberFrame"}) {
    windows.hideWindow(chooses);
    windows.removeShowStatck(*windows.getWindow(chooses));  // the battle has hidden it already
  }
}
