#pragma once

void showFairyPearlFrame();  // the companion's four pearls
