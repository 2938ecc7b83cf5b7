#pragma once

void showChampionFlag(bool global);  // that the hero may raise for his legion, the champion of that war
