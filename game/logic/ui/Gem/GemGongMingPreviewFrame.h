#pragma once

void showGemGongMingPreviewFrame(int totem = 0);  // what the gems of a piece reach together
