#pragma once

void showGemStoveFrame();  // smelts what wakes the god stones
