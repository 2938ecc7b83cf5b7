#pragma once

void showOnSacrificeFrame(int node);  // pays for the next one of the circle of sacrifice
