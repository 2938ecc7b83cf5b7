#pragma once

#include "game/logic/ui/Campaign/AltemateFrame.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/kit/PetGrid.h"
#include "game/logic/ui/kit/WhyNot.h"

// The hero's pets as a lineup screen lists them: the strongest first, and who of them is free to stand there.
struct LineupPool {
  std::vector<PetCell> cells;
  ReserveCandidates candidates;  // for the window of the reserves
  std::vector<int> free;         // for that of the combined skills
};
// Whoever is barred, or the major of a combined skill in use, leaves the lineup.
LineupPool poolOf(BattleQueueType type, Lineup& lineup, const engine::Query<PetState, int>& stateOf);

// A place is free there, and so is a pet that could take it.
bool hasRoom(BattleQueueType type);

// The features beside a lineup, and why one is shut for the hero. Its function may open later than the level given.
WhyNot whyNoCombined(int fromLevel = 0);
WhyNot whyNoReserves();
WhyNot whyNoFormations(int fromLevel = 0);
// The ways to them. A player for whom one is shut is told why; else the first two ask him, and go on at a yes.
void askForCombined(Handler<> go, int fromLevel = 0);
void askForReserves(Handler<> go);
void openFormations(int fromLevel = 0);
