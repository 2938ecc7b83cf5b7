#pragma once

#include "engine/core/Handler.h"

void showChampionTipsFrame(engine::Handler<> goOn);   // while the pets rest: the player can pay for the next fight
void showMoreChampionFights(engine::Handler<> goOn);  // than the day has, for diamonds
