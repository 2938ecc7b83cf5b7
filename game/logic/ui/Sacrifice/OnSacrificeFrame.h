#pragma once

void showOnSacrificeFrame(int node);  // pays for the next node of the circle of sacrifice
