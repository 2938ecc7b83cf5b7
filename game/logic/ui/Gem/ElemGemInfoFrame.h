#pragma once

void showElemGemInfoFrame(int type, int subType, int level);  // what such an element stone does
