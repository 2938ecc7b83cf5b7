/*
 * Keeps one table from art number to creature, filled by the registering constructors and read by
 * findCreature(). The first entry for a number wins, as emplace() ignores later ones. Found
 * pointers stay valid, since nothing is removed.
 */
#include "art/figures/Creature.h"

#include <iterator>
#include <map>

namespace art {
namespace {

// Built on first use, so registering objects in other files can fill it during start-up in
// whatever order they run.
std::map<int, Creature>& creatures() {
  static std::map<int, Creature> all;
  return all;
}

}  // namespace

RegisterCreatures::RegisterCreatures(std::initializer_list<Creature> list) {
  for (const Creature& creature : list) creatures().emplace(creature.art, creature);
}

RegisterMonster::RegisterMonster(int first, void (*paint)(const Brush&, const Coat&), std::initializer_list<Coat> coats,
                                 float size, Point face) {
  int art = first;
  for (const Coat& coat : coats) creatures().emplace(art, Creature{art, paint, coat, size, face}), ++art;
  // Needs at least one coat. The boss has size 1 whatever `size` says.
  const Coat& last = *std::prev(coats.end());
  creatures().emplace(first + 9, Creature{first + 9, paint, last, 1, face, true});
}

const Creature* findCreature(int art) {
  const auto found = creatures().find(art);
  return found == creatures().end() ? nullptr : &found->second;
}

}  // namespace art
