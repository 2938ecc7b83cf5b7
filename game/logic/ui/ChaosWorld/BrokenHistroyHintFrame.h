#pragma once

void showBrokenHistroyHintFrame(int area);  // what there is in an area of the world of chaos, and the way there
