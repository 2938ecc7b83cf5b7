#pragma once

void doGuideByIndex(int lesson);  // begins there, whatever the hero knows
