#pragma once

void showOnSacrificeFrame();  // pays for the next node of the circle of sacrifice
