#pragma once

// Lists the fields of a struct once; everything that goes through them works from that list: packets, tables, JSON,
// dumps.
//
//   struct C2G_ITEM_USE { int64_t itemID = 0; int32_t count = 0; FIELDS(itemID, count) };

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/core/Value.h"
#include "engine/net/Packet.h"

#define FIELDS(...)                                             \
  static constexpr std::string_view FIELD_NAMES = #__VA_ARGS__; \
  template <class List>                                         \
  List listFields() const {                                     \
    return {__VA_ARGS__};                                       \
  }

template <class T>
concept HasFields = requires { T::FIELD_NAMES; };
template <class T>
concept IsList = requires(T& list) { list.emplace_back(); };

struct FieldPlace;

// What a type is made of. The functions below walk it, so that no file compiles them anew for its own structs.
struct FieldType {
  enum Kind : uint8_t { BOOL, WHOLE, ENUM, FLOATING, TEXT, VALUE, LIST, STRUCT } kind;
  size_t size;
  bool isSigned = false;
  const std::vector<FieldPlace>& (*fields)() = nullptr;                 // of a struct
  const FieldType* item = nullptr;                                      // of a list, as all that follow
  std::pair<const void*, size_t> (*items)(const void* list) = nullptr;  // the first one, and how many there are
  void* (*refill)(void* list, size_t count) = nullptr;                  // with new ones; gives the first
  void (*read)(void* field, const engine::Value& list) = nullptr;       // of a struct that tables write in several ways
};
template <class T>
extern const FieldType fieldType;

struct FieldPlace {
  template <class T>
  FieldPlace(const T& field) : place(reinterpret_cast<uintptr_t>(&field)), type(&fieldType<T>) {}
  uintptr_t place;  // from the beginning of its struct
  const FieldType* type;
  std::string_view name = {};
};
// The fields of a sample at that address, with their names and places.
std::vector<FieldPlace> placeFields(std::vector<FieldPlace> fields, const void* sample, std::string_view names);

// A field that its struct's FIELDS has forgotten would silently stay empty: the build tells. Braces take as many values
// as a struct has members, a base counting as one.
template <size_t>
struct AnyMember {
  template <class T>
  operator T() const;
};
template <class T, size_t... Members>
constexpr bool takes(std::index_sequence<Members...>) {
  return requires { T{AnyMember<Members>()...}; };
}
template <class T>
constexpr bool listsAllFields() {
  constexpr size_t listed = [] {
    size_t names = T::FIELD_NAMES.empty() ? 0 : 1;
    for (const char letter : T::FIELD_NAMES) names += letter == ',';
    return names;
  }();
  return !std::is_aggregate_v<T> || !takes<T>(std::make_index_sequence<listed + 1>());
}

template <class T>
const std::vector<FieldPlace>& fieldsOf() {
  static_assert(listsAllFields<T>(), "FIELDS leaves out a member");
  static const std::vector<FieldPlace> fields = [] {
    const T sample{};
    return placeFields(sample.template listFields<std::vector<FieldPlace>>(), &sample, T::FIELD_NAMES);
  }();
  return fields;
}

// Prizes are {"item", 40021, 1}, {"rmb", 50} or {40021, 1}: their struct reads the list itself.
template <class T>
concept ReadsItself = requires(T& field, const engine::Value& list) { field.read(list); };

template <class T>
constexpr FieldType describe() {
  if constexpr (ReadsItself<T>) {
    return {.kind = FieldType::STRUCT,
            .size = sizeof(T),
            .fields = &fieldsOf<T>,
            .read = [](void* field, const engine::Value& list) { static_cast<T*>(field)->read(list); }};
  } else if constexpr (HasFields<T>) {
    return {.kind = FieldType::STRUCT, .size = sizeof(T), .fields = &fieldsOf<T>};
  } else if constexpr (IsList<T>) {
    return {.kind = FieldType::LIST,
            .size = sizeof(T),
            .item = &fieldType<typename T::value_type>,
            .items = [](const void* list) -> std::pair<const void*, size_t> {
              const T& items = *static_cast<const T*>(list);
              return {items.data(), items.size()};
            },
            .refill = [](void* list, size_t count) -> void* {
              T& items = *static_cast<T*>(list);
              items = T(count);
              return items.data();
            }};
  } else if constexpr (std::same_as<T, std::string>) {
    return {FieldType::TEXT, sizeof(T)};
  } else if constexpr (std::same_as<T, engine::Value>) {
    return {FieldType::VALUE, sizeof(T)};
  } else if constexpr (std::is_enum_v<T>) {
    static_assert(requires { T{0}; }, "a server may send any number: enum Kind : int");
    return {FieldType::ENUM, sizeof(T), std::is_signed_v<std::underlying_type_t<T>>};
  } else {
    static_assert(std::is_arithmetic_v<T>, "a field cannot be of this type");
    constexpr bool isBool = std::same_as<T, bool>, isWhole = std::is_integral_v<T>;
    return {isBool    ? FieldType::BOOL
            : isWhole ? FieldType::WHOLE
                      : FieldType::FLOATING,
            sizeof(T), std::is_signed_v<T>};
  }
}
template <class T>
const FieldType fieldType = describe<T>();

// --- packets

void writeField(engine::NetPackWriter& to, const void* field, const FieldType& type);
void readField(engine::NetPackReader& from, void* field, const FieldType& type);
template <class T>
void writeField(engine::NetPackWriter& to, const T& field) {
  writeField(to, &field, fieldType<T>);
}
template <class T>
void readField(engine::NetPackReader& from, T& field) {
  readField(from, &field, fieldType<T>);
}

// --- values: JSON, tables, stories

engine::Value toValue(const void* field, const FieldType& type);
void fromValue(const engine::Value& value, void* field, const FieldType& type);
template <class T>
engine::Value toValue(const T& field) {
  return toValue(&field, fieldType<T>);
}
// What the value does not hold keeps what it is. A struct takes its fields by their names, from a bare list in their
// order: {id = 4, level = 2} is {4, 2}. Where a list of them is wanted, one alone is a list of one, and a record by
// other names gives an item for each: {[4] = 2, [5] = 1} is {{4, 2}, {5, 1}}.
template <class T>
void fromValue(const engine::Value& value, T& field) {
  fromValue(value, &field, fieldType<T>);
}
