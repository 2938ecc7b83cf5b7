#pragma once

// Which formations one counters at a level, and which counter it.
void showFormationRestrictionFrame(int formation, int level);
