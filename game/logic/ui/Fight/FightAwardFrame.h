#pragma once

#include <string>

class MapActor;

// A short text rises over somebody on the map. One at a time: a second within that moment is not shown.
void showAwardInfo(const std::string& content, const std::string& colour, const MapActor* owner);
