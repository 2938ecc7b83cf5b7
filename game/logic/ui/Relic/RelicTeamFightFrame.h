#pragma once

struct RelicMineRecord;
void showRelicTeamFightFrame(const RelicMineRecord& mine);  // the hero's companions fight with him for it
