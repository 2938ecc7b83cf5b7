#pragma once

void showPetForceEvaluateFrame(int petEntry);  // the hero's strength, and that of his pets: this one first
