#pragma once

#include <algorithm>
#include <ranges>

// Lookups in lists and maps. What is not there is nothing, never an iterator to compare.
namespace engine {

template <class List, class T>
bool contains(const List& list, const T& value) {
  return std::ranges::find(list, value) != std::ranges::end(list);
}

// The first whose member has that value: findBy(pets, &PetRecord::entry, 101).
template <class List, class Member, class T>
auto* findBy(List& list, Member member, const T& value) {
  const auto found = std::ranges::find(list, value, member);
  return found == std::ranges::end(list) ? nullptr : &*found;
}

template <class Map, class Key>
const typename Map::mapped_type* valueAt(const Map& map, const Key& key) {
  const auto found = map.find(key);
  return found == map.end() ? nullptr : &found->second;
}

}  // namespace engine
