#pragma once

void showAchievementFrame();  // what the hero gets for bringing other players
