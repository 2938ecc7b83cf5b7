#pragma once

#include "game/logic/text/XmlConverter.h"

// The name of a material on its grey tile, which stands where other things have a picture.
void writeOnPlate(RichDisplayer& plate, const std::string& name, Colour colour = colourNamed("navajowhite"));
