#pragma once

void showFairyPearlRebuildFrame(int pearl);  // other words for a pearl
void jumpToPearlRebuildFrame(int pearl);     // the same, until they are good ones
