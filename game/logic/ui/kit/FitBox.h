#pragma once

#include "engine/gui/Controls.h"

// Makes a text in a dialog as high as it has to be, and the dialog fit around it: what spans the text grows or shrinks
// with it, and what lies below moves. A text above the most scrolls.
void fitBox(engine::Control& box, engine::RichDisplayer& text, float least = 0, float most = 600);
void fitBoxAround(engine::Control& box, engine::Control& part, float height);  // the same for any other part
