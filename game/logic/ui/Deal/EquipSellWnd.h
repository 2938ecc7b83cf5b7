#pragma once

#include "game/logic/ui/Deal/SellPage.h"

Own<SellPage> makeEquipSellWnd(Control& frame, Rect place);  // the page of the hero's gear
