#pragma once

void showMonAggressIntroFrame(int boss);  // who leads a round of the siege
