#pragma once

void showGemInlayFrame(int pet = 0);  // sets magic stones into the slots of that pet, or of the one seen last
