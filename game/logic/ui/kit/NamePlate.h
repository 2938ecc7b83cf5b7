#pragma once

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/ItemIcon.h"

// The name of a material on its grey tile, which stands where other things have a picture.
void writeOnPlate(RichDisplayer& plate, const std::string& name, Colour colour = colourNamed("navajowhite"));
// The same in an icon's place. Without a name its picture stays, and the tile goes.
void showPlate(ItemIcon& icon, Control& tile, RichDisplayer& plate, const std::string& name,
               Colour colour = colourNamed("navajowhite"));
