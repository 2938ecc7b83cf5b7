#pragma once

#include "engine/core/Handler.h"

void showChampionTipsFrame(engine::Handler<> goOn);   // the pets rest: offers the next fight for diamonds
void showMoreChampionFights(engine::Handler<> goOn);  // offers one more for today, for diamonds
