#pragma once

void showAreaPrizeFrame();               // the open task of the maze
void showExternalPrizeFrame(int layer);  // what reaching that layer is worth
