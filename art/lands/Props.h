#pragma once

#include <span>

#include "art/Brush.h"

namespace art {

// What stands about in a land, painted in its two colours.
using Prop = void (*)(const Brush&, Colour, Colour);

// What grows on a tree or a bush: round clumps, with the light from the upper left.
struct Clump {
  Point middle;
  float radius;
};
void crown(const Brush& b, std::span<const Clump> clumps, Colour leaves);

void tree(const Brush& b, Colour leaves, Colour wood);
void blossomTree(const Brush& b, Colour petals, Colour wood);
void fruitTree(const Brush& b, Colour leaves, Colour fruit);
void pine(const Brush& b, Colour needles, Colour tips);
void bareTree(const Brush& b, Colour wood, Colour moss);
void palm(const Brush& b, Colour leaves, Colour wood);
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
void bush(const Brush& b, Colour leaves, Colour berries);
void fireflies(const Brush& b, Colour light, Colour heart);
void snowman(const Brush& b, Colour snow, Colour scarf);
void dragonBones(const Brush& b, Colour bone, Colour shade);

// Of a village.
void longHouse(const Brush& b, Colour walls, Colour roof);
void gabledHouse(const Brush& b, Colour walls, Colour roof);
void smithy(const Brush& b, Colour stone, Colour roof);  // with its fire, and an anvil before it
void bakery(const Brush& b, Colour walls, Colour roof);
void guardhouse(const Brush& b, Colour stone, Colour roof);
void wagon(const Brush& b, Colour paint, Colour canvas);  // of a trader
void well(const Brush& b, Colour stone, Colour roof);
void stall(const Brush& b, Colour cloth, Colour wood);
void fence(const Brush& b, Colour rails, Colour posts);
void lantern(const Brush& b, Colour iron, Colour light);

// Of gardens.
void picket(const Brush& b, Colour pales, Colour posts);
void roses(const Brush& b, Colour leaves, Colour petals);  // they climb up a wall
void bench(const Brush& b, Colour wood, Colour iron);
void barrels(const Brush& b, Colour wood, Colour iron);
void beehives(const Brush& b, Colour straw, Colour wood);
void washing(const Brush& b, Colour first, Colour second);
void ducks(const Brush& b, Colour white, Colour yellow);
void sheep(const Brush& b, Colour wool, Colour face);
void sheaves(const Brush& b, Colour straw, Colour band);
void blooms(const Brush& b, Colour petals, Colour leaves);
void cabbage(const Brush& b, Colour leaves, Colour heart);
void pumpkin(const Brush& b, Colour skin, Colour leaves);
void lavender(const Brush& b, Colour leaves, Colour blossoms);
void wheat(const Brush& b, Colour straw, Colour ears);

// Of an army.
void tent(const Brush& b, Colour cloth, Colour flag);
void catapult(const Brush& b, Colour wood, Colour iron);
void stakes(const Brush& b, Colour wood, Colour rail);
void plantedSword(const Brush& b, Colour steel, Colour hilt);
void banner(const Brush& b, Colour cloth, Colour emblem);
void campfire(const Brush& b, Colour wood, Colour fire);
void shields(const Brush& b, Colour first, Colour second);

// Landmarks: one unit is about half of their width.
void mill(const Brush& b, Colour wall, Colour roof);
void oldTree(const Brush& b, Colour leaves, Colour wood);
void grotto(const Brush& b, Colour stone, Colour glow);
void temple(const Brush& b, Colour marble, Colour roof);
void iceTower(const Brush& b, Colour ice, Colour light);
void pyramid(const Brush& b, Colour sand, Colour shade);
void hut(const Brush& b, Colour wood, Colour roof);
void keep(const Brush& b, Colour stone, Colour roof);
void castle(const Brush& b, Colour stone, Colour roof);  // in the last light, which comes from the right
void island(const Brush& b, Colour grass, Colour stone);
void volcano(const Brush& b, Colour stone, Colour lava);

// Flat: one can walk over them.
void pool(const Brush& b, Colour water, Colour rim);
void crater(const Brush& b, Colour earth, Colour rim);
void cobble(const Brush& b, Colour stone, Colour shade);
void lilies(const Brush& b, Colour leaves, Colour blossoms);
void glow(const Brush& b, Colour light, Colour heart);

// One of them on a ground.
struct Thing {
  Prop paint;
  Colour first, second;
  Point feet;  // the middle between them
  float unit;
  float shadow = 0.95f;  // so many units to each side

  Thing at(Point place, float size = 1) const { return {paint, first, second, place, unit * size, shadow}; }
};

// Sets things on a ground: what is nearer stands before what is farther away, and each has its shadow.
void setOut(Painter& paint, std::vector<Thing> things);

void bunting(const Sketch& s, Point from, Point to);  // flags on a string

// What lies underfoot.

// Grounds are lighter in some places, and darker in others.
void patches(const Sketch& s, Dice& dice, int count, Colour light, Colour dark, float wide = 95);
void patch(const Sketch& s, Dice& dice, Point middle, float wide, Colour colour);
void grass(const Sketch& s, Dice& dice, int count, Colour ground);
void flower(const Brush& b, Colour petals);
void drift(const Sketch& s, Dice& dice, Point middle, float wide, Colour petals);  // many flowers of one colour
void fallenPetals(const Sketch& s, Dice& dice, Point middle, float wide, Colour petals);
void steppingStones(const Sketch& s, Dice& dice, const std::vector<Point>& path, Colour stone, Colour shade);

void bed(const Sketch& s, Dice& dice, Rect place, const Thing& plant);  // of earth, with plants in rows

// Some ways of one width. Where they cross, they have no seams.
struct Ways {
  std::vector<std::vector<Point>> all;
  float wide;
  Colour earth, grass;
};
void lay(const Sketch& s, Dice& dice, const Ways& ways);

// A round square. What lies on it is told in parts of its radius, and in turns: 0 is in the east, 0.25 in the south.
struct Square {
  Point middle;
  float half, high;

  Point at(float turn, float far) const {
    const float angle = turn * 2 * PI;
    return {middle.x + half * far * std::cos(angle), middle.y + high * far * std::sin(angle)};
  }
};
void pave(const Sketch& s, Dice& dice, const Square& square, Colour stone);
void rosette(const Sketch& s, const Square& square, Colour stone, Colour petals, Colour leaves);  // in its middle
struct Gate {
  float from, to;  // turns
};
void wreath(const Sketch& s, Dice& dice, const Square& square, std::span<const Gate> gates);  // flowers between them

}  // namespace art
