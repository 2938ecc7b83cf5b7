#pragma once

#include "art/Brush.h"

namespace art {

// What stands about in a land, painted in its two colours.
using Prop = void (*)(const Brush&, Colour, Colour);

void tree(const Brush& b, Colour leaves, Colour wood);
void pine(const Brush& b, Colour needles, Colour tips);
void bareTree(const Brush& b, Colour wood, Colour moss);
void cactus(const Brush& b, Colour green, Colour flower);
void reeds(const Brush& b, Colour green, Colour heads);
void tuft(const Brush& b, Colour green, Colour flower);
void toadstool(const Brush& b, Colour cap, Colour stem);
void rock(const Brush& b, Colour stone, Colour light);
void spike(const Brush& b, Colour stone, Colour light);
void crystal(const Brush& b, Colour glass, Colour light);
void column(const Brush& b, Colour marble, Colour ivy);
void torch(const Brush& b, Colour iron, Colour fire);
void cloud(const Brush& b, Colour white, Colour shade);
void mound(const Brush& b, Colour snow, Colour shade);
void ember(const Brush& b, Colour stone, Colour glow);

// Landmarks: one unit is about half of their width.
void mill(const Brush& b, Colour wall, Colour roof);
void oldTree(const Brush& b, Colour leaves, Colour wood);
void grotto(const Brush& b, Colour stone, Colour glow);
void temple(const Brush& b, Colour marble, Colour roof);
void iceTower(const Brush& b, Colour ice, Colour light);
void pyramid(const Brush& b, Colour sand, Colour shade);
void hut(const Brush& b, Colour wood, Colour roof);
void keep(const Brush& b, Colour stone, Colour roof);
void island(const Brush& b, Colour grass, Colour stone);
void volcano(const Brush& b, Colour stone, Colour lava);

}  // namespace art
