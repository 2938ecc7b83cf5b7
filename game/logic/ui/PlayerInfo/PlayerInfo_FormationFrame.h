#pragma once

void showPlayerFormation(int formation, int level);  // that another player fights in
