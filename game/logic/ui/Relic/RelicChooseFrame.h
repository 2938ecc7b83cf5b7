#pragma once

#include <cstdint>
#include <vector>

struct RelicMineRecord;
// What the mine is to yield, if it will be the hero's; then the attack begins, with these lineups in their order.
void showRelicChooseFrame(const RelicMineRecord& mine, std::vector<int32_t> fightList);
