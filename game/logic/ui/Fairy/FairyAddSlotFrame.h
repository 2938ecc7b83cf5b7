#pragma once

void showFairyAddSlotFrame();  // the price of the next skill hole
