#pragma once

void showGemPowerFrame();  // the energy of the magic stones
