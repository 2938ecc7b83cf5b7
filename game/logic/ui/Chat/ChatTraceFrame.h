#pragma once

bool isToldOnMap(int channel);  // along its head, while the hero is in the town
