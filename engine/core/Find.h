#pragma once

#include <algorithm>
#include <cstdint>
#include <ranges>
#include <type_traits>
#include <utility>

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
