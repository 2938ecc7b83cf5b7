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
#include <vector>

#include "engine/core/Value.h"
#include "engine/net/Packet.h"

#define FIELDS(...)                                                                    \
  static constexpr std::string_view FIELD_NAMES = #__VA_ARGS__;                        \
  template <class Self, class Visit>                                                   \
  static void eachField([[maybe_unused]] Self& self, [[maybe_unused]] Visit&& visit) { \
    __VA_OPT__(FIELDS_EXPAND(FIELDS_EACH(__VA_ARGS__)))                                \
  }
// Each pass over the list takes one more field: 157 at the most.
#define FIELDS_EXPAND(...) FIELDS_4(FIELDS_4(FIELDS_4(FIELDS_4(FIELDS_4(__VA_ARGS__)))))
#define FIELDS_4(...) FIELDS_3(FIELDS_3(FIELDS_3(FIELDS_3(FIELDS_3(__VA_ARGS__)))))
#define FIELDS_3(...) FIELDS_2(FIELDS_2(FIELDS_2(FIELDS_2(FIELDS_2(__VA_ARGS__)))))
#define FIELDS_2(...) __VA_ARGS__
#define FIELDS_EACH(name, ...) \
  visit(#name, self.name);     \
  __VA_OPT__(FIELDS_AGAIN FIELDS_BRACKETS(__VA_ARGS__))
#define FIELDS_BRACKETS ()
#define FIELDS_AGAIN() FIELDS_EACH

template <class T>
concept HasFields = requires(T& t) {
  T::eachField(t, [](const char*, auto&) {});
};
template <class T>
concept IsList = requires(T& t) {
  t.push_back(t.front());
}
&&!std::same_as<T, std::string>;

// A field that its struct's FIELDS has forgotten would silently stay empty: the build tells. Braces take as many values
// as a struct has members, a base counting as one.
struct AnyMember {
  template <class T>
  operator T() const;
};
template <class T, class... Members>
constexpr size_t memberCount() {
  if constexpr (requires { T{Members{}..., AnyMember{}}; })
    return memberCount<T, Members..., AnyMember>();
  else
    return sizeof...(Members);
}
template <class T>
constexpr bool listsAllFields() {
  size_t listed = T::FIELD_NAMES.empty() ? 0 : 1;
  for (char sign : T::FIELD_NAMES) listed += sign == ',';
  return !std::is_aggregate_v<T> || listed >= memberCount<T>();
}

// --- packets

template <class T>
void writeField(engine::PacketWriter& to, const T& field) {
  if constexpr (HasFields<const T>) {
    T::eachField(field, [&](const char*, const auto& inner) { writeField(to, inner); });
  } else if constexpr (IsList<T>) {
    const size_t count = field.size() < 0xFFFF ? field.size() : 0xFFFF;
    to.WriteUShort(static_cast<uint16_t>(count));
    for (size_t i = 0; i < count; ++i) writeField(to, field[i]);
  } else if constexpr (std::same_as<T, std::string>) {
    to.WriteString64k(field);
  } else if constexpr (std::is_enum_v<T>) {
    to.WriteInt(static_cast<int32_t>(field));
  } else {
    to.WriteRawData({reinterpret_cast<const char*>(&field), sizeof field});
  }
}

template <class T>
void readField(engine::PacketReader& from, T& field) {
  if constexpr (HasFields<T>) {
    static_assert(listsAllFields<T>(), "FIELDS leaves out a member");
    T::eachField(field, [&](const char*, auto& inner) { readField(from, inner); });
  } else if constexpr (IsList<T>) {
    const size_t count = from.ReadUShort();
    if (count > from.left()) throw engine::PacketError();
    field.assign(count, {});
    for (auto& inner : field) readField(from, inner);
  } else if constexpr (std::same_as<T, std::string>) {
    field = from.ReadString64k();
  } else if constexpr (std::is_enum_v<T>) {
    field = static_cast<T>(from.ReadInt());
  } else if constexpr (std::same_as<T, bool>) {
    field = from.ReadBool();
  } else {
    const std::string bytes = from.ReadRawData(sizeof field);
    bytes.copy(reinterpret_cast<char*>(&field), sizeof field);
  }
}

// --- values: JSON, tables, stories

template <class T>
engine::Value toValue(const T& field) {
  if constexpr (HasFields<const T>) {
    engine::Value value = engine::Value::record({});
    T::eachField(field, [&](const char* name, const auto& inner) { value.names()[name] = toValue(inner); });
    return value;
  } else if constexpr (IsList<T>) {
    engine::Value value = engine::Value::list({});
    for (const auto& inner : field) value.items().push_back(toValue(inner));
    return value;
  } else {
    return engine::Value(field);
  }
}

// What the value does not name keeps what it holds.
template <class T>
void fromValue(const engine::Value& value, T& field) {
  if (value.isNothing()) return;
  if constexpr (std::same_as<T, engine::Value>) {
    field = value;
  } else if constexpr (HasFields<T>) {
    static_assert(listsAllFields<T>(), "FIELDS leaves out a member");
    T::eachField(field, [&](const char* name, auto& inner) { fromValue(value[name], inner); });
  } else if constexpr (IsList<T>) {
    field.clear();
    for (const engine::Value& item : value.items()) fromValue(item, field.emplace_back());
  } else if constexpr (std::same_as<T, std::string>) {
    if (value.isText()) field = value.text();
  } else if constexpr (std::same_as<T, bool>) {
    field = value.truth(value.number() != 0);
  } else if constexpr (std::is_floating_point_v<T>) {
    field = static_cast<T>(value.number());
  } else {
    field = static_cast<T>(value.whole());
  }
}
