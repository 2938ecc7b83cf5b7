#pragma once

#include <cstdint>
#include <functional>
#include <iterator>
#include <type_traits>
#include <utility>

// Lookups in lists and maps. What is not there is nothing, never an iterator to compare. Nearly every file compiles the
// first two, so they are plain loops: the standard's ranges take the compiler several times as long.
namespace engine {

template <class List, class T>
bool contains(const List& list, const T& value) {
  for (const auto& entry : list) {
    if (entry == value) return true;
  }
  return false;
}

// The first whose member has that value: findBy(pets, &PetRecord::entry, 101).
template <class List, class Member, class T>
auto* findBy(List& list, Member member, const T& value) {
  for (auto& entry : list) {
    if (std::invoke(member, entry) == value) return &entry;
  }
  return static_cast<decltype(&*std::begin(list))>(nullptr);
}

template <class Map, class Key>
const typename Map::mapped_type* valueAt(const Map& map, const Key& key) {
  const auto found = map.find(key);
  return found == map.end() ? nullptr : &found->second;
}

// The entry with that number, from 0 on; a newer server may know more than this client's tables.
template <class List, class T>
T entryOr(const List& list, int64_t number, T otherwise) {
  return number >= 0 && number < std::ssize(list) ? T(list[size_t(number)]) : otherwise;
}

// Takes the new value, and tells whether it is another one: if (becomes(known, now)) tell();
template <class T>
bool becomes(T& known, std::type_identity_t<T> now) {
  const bool isNew = known != now;
  known = std::move(now);
  return isNew;
}

}  // namespace engine
