/*
 * Moves the fields of a struct to and from packets and script values, guided by its FieldType
 * description instead of code for each struct. All four conversions switch on the kind and call
 * themselves for list items and inner fields, whose addresses come from item sizes and field
 * offsets. writeField and readField must agree on order and widths, as a packet carries no names.
 * fromValue is lenient about how a table is written and leaves to itemsOf the many forms of a
 * list.
 */
#include "launch/framework/Fields.h"

#include <algorithm>
#include <cstring>

#include "engine/core/Fault.h"
#include "engine/core/Format.h"

using engine::Value;

namespace {

const void* after(const void* start, size_t bytes) { return static_cast<const char*>(start) + bytes; }
void* after(void* start, size_t bytes) { return static_cast<char*>(start) + bytes; }

// Numbers lie with their lowest byte first, in memory as in packets.
int64_t wholeAt(const void* place, const FieldType& type) {
  uint64_t bits = 0;
  std::memcpy(&bits, place, type.size);
  // Moves the sign bit to the top and back, which fills the upper bits with it: the single byte
  // 0xFE becomes -2 instead of 254.
  const size_t unused = 64 - 8 * type.size;
  return type.isSigned ? int64_t(bits << unused) >> unused : int64_t(bits);
}
// Keeps only the lowest bytes: 300 put into one byte becomes 44.
void putWhole(int64_t number, void* place, const FieldType& type) { std::memcpy(place, &number, type.size); }

bool namesAny(const Value& record, const FieldType& type) {
  return std::ranges::any_of(type.fields(),
                             [&](const FieldPlace& field) { return record.names().contains(field.name); });
}

// The items of a list of that type, however they are written. `made` keeps them where the value itself has none.
const std::vector<Value>& itemsOf(const Value& value, const FieldType& item, std::vector<Value>& made) {
  const std::vector<Value>& items = value.items();
  // A lone value stands for a list of one: 7 is {7}, while 0 and an empty text are the empty list.
  if (!value.isTable()) {
    if (value.number() != 0 || !value.text().empty()) made = {value};
    return made;
  }
  // Already in list form, or empty: returned without a copy. Only tables with names alone, or flat
  // lists where structs are wanted, go on.
  if (items.empty() ? value.names().empty() : items[0].isTable() || item.kind != FieldType::STRUCT) return items;
  if (item.kind != FieldType::STRUCT) {  // by place: {[2] = 3} is {0, 3}
    constexpr double MOST = 1000;
    for (const auto& [name, entry] : value.names()) {
      const double place = engine::readNumber(name).value_or(0);
      // Names that are no number count as 0 and are skipped. The upper bound keeps one huge key
      // from making an equally huge list.
      if (place < 1 || place > MOST) continue;
      made.resize(std::max(made.size(), size_t(place)));
      made[size_t(place) - 1] = entry;
    }
    return made;
  }
  // The table is itself one item: a record that names at least one field, or a flat list such as
  // {40004, 3} for a struct with its own reader.
  if (items.empty() ? namesAny(value, item) : item.read != nullptr) {
    made = {value};
    return made;
  }
  // Otherwise each entry becomes a struct of key and value: {5, 6} gives {1, 5} and {2, 6}, and
  // {[7] = 2} gives {7, 2}.
  for (size_t i = 0; i < items.size(); ++i) made.push_back(Value::list({int64_t(i + 1), items[i]}));
  for (const auto& [name, entry] : value.names()) {
    const auto number = engine::readNumber(name);
    const Value key = number ? Value(int64_t(*number)) : Value(name);
    if (!item.read || !entry[0].isTable()) {
      made.push_back(Value::list({key, entry}));
      continue;
    }
    for (const Value& each : entry.items()) {  // item = {{40004, 3}, {40005, 1}}: the name stands for all
      std::vector<Value> parts = each.items();
      parts.insert(parts.begin(), key);
      made.push_back(Value::list(std::move(parts)));
    }
  }
  return made;
}

}  // namespace

// Each place comes in as the address of a member of the sample and leaves as its offset. The names
// are views into the given text, which must outlive the result.
std::vector<FieldPlace> placeFields(std::vector<FieldPlace> fields, const void* sample, std::string_view names) {
  for (FieldPlace& field : fields) {
    field.place -= reinterpret_cast<uintptr_t>(sample);
    field.name = names.substr(0, names.find(','));
    // Measured before the name is shortened below. For "id, plan.ready" it first drops 4 signs; at
    // the last name the minimum stops it at the end of the text. A name without a dot stays whole,
    // because npos + 1 is 0.
    names.remove_prefix(std::min(field.name.size() + 2, names.size()));  // a comma and a space
    field.name.remove_prefix(field.name.rfind('.') + 1);                 // `plan.ready` is stored as `ready`
  }
  return fields;
}

void writeField(engine::NetPackWriter& to, const void* field, const FieldType& type) {
  switch (type.kind) {
    case FieldType::BOOL:
    case FieldType::WHOLE:
    case FieldType::FLOATING: return to.WriteRawData({static_cast<const char*>(field), type.size});
    // Always four bytes, whatever size the enum has in memory; readField narrows it again.
    case FieldType::ENUM: return to.WriteInt(int32_t(wholeAt(field, type)));
    case FieldType::TEXT: return to.WriteString64k(*static_cast<const std::string*>(field));
    case FieldType::VALUE: throw engine::Fault("a packet has no form for values of any kind");
    case FieldType::LIST: {
      const auto [first, held] = type.items(field);
      // The count travels in 16 bits. Items beyond 65535 are left out, so that count and content
      // still match.
      const size_t count = std::min<size_t>(held, 0xFFFF);
      to.WriteUShort(uint16_t(count));
      for (size_t i = 0; i < count; ++i) writeField(to, after(first, i * type.item->size), *type.item);
      return;
    }
    case FieldType::STRUCT:
      for (const FieldPlace& inner : type.fields()) writeField(to, after(field, inner.place), *inner.type);
  }
}

void readField(engine::NetPackReader& from, void* field, const FieldType& type) {
  switch (type.kind) {
    case FieldType::BOOL: *static_cast<bool*>(field) = from.ReadBool(); return;
    case FieldType::WHOLE:
    case FieldType::FLOATING: std::memcpy(field, from.ReadRawData(type.size).data(), type.size); return;
    case FieldType::ENUM: return putWhole(from.ReadInt(), field, type);
    case FieldType::TEXT: *static_cast<std::string*>(field) = from.ReadString64k(); return;
    case FieldType::VALUE: throw engine::Fault("a packet has no form for values of any kind");
    case FieldType::LIST: {
      const size_t count = from.ReadUShort();
      // Checked before refill makes room, so a short packet that claims 65535 items fails at once.
      if (count > from.left()) throw engine::PacketError();
      void* first = type.refill(field, count);
      for (size_t i = 0; i < count; ++i) readField(from, after(first, i * type.item->size), *type.item);
      return;
    }
    case FieldType::STRUCT:
      for (const FieldPlace& inner : type.fields()) readField(from, after(field, inner.place), *inner.type);
  }
}

Value toValue(const void* field, const FieldType& type) {
  switch (type.kind) {
    case FieldType::BOOL: return *static_cast<const bool*>(field);
    case FieldType::WHOLE:
    case FieldType::ENUM: return wholeAt(field, type);
    case FieldType::FLOATING:
      return type.size == sizeof(float) ? *static_cast<const float*>(field) : *static_cast<const double*>(field);
    case FieldType::TEXT: return *static_cast<const std::string*>(field);
    case FieldType::VALUE: return *static_cast<const Value*>(field);
    case FieldType::LIST: {
      Value value = Value::list({});
      const auto [first, count] = type.items(field);
      for (size_t i = 0; i < count; ++i)
        value.items().push_back(toValue(after(first, i * type.item->size), *type.item));
      return value;
    }
    case FieldType::STRUCT: {
      Value value = Value::record({});
      for (const FieldPlace& inner : type.fields())
        value.names()[std::string(inner.name)] = toValue(after(field, inner.place), *inner.type);
      return value;
    }
  }
  return {};
}

void fromValue(const Value& value, void* field, const FieldType& type) {
  // Nothing given means the field keeps what it holds, so defaults survive a table that leaves
  // them out.
  if (value.isNothing()) return;
  switch (type.kind) {
    case FieldType::BOOL: *static_cast<bool*>(field) = value.truth(value.number() != 0); return;
    case FieldType::WHOLE:
    case FieldType::ENUM: return putWhole(value.whole(), field, type);
    case FieldType::FLOATING:
      if (type.size == sizeof(float))
        *static_cast<float*>(field) = float(value.number());
      else
        *static_cast<double*>(field) = value.number();
      return;
    case FieldType::TEXT:
      // A number becomes its text, 5 becoming "5", but a plain 0 leaves the field as it is.
      if (value.isText() || value.number() != 0) *static_cast<std::string*>(field) = engine::format("%s", value);
      return;
    case FieldType::VALUE: *static_cast<Value*>(field) = value; return;
    case FieldType::LIST: {
      // Must live until the loop ends, since items may refer to it.
      std::vector<Value> made;
      const std::vector<Value>& items = itemsOf(value, *type.item, made);
      void* first = type.refill(field, items.size());
      for (size_t i = 0; i < items.size(); ++i) fromValue(items[i], after(first, i * type.item->size), *type.item);
      return;
    }
    case FieldType::STRUCT: {
      // The reader gets the inner list whether it is wrapped or not: {{40004, 3}} and {40004, 3}
      // both arrive as {40004, 3}.
      if (type.read && !value.items().empty()) return type.read(field, value[0].isTable() ? value[0] : value);
      size_t place = 0;
      for (const FieldPlace& inner : type.fields()) {
        const Value& named = value[inner.name];
        // The name wins, then the position. Positions count every field, also those found by name:
        // with fields id, name, count, the table {7, name = "a"} sets id from position 0 and looks
        // for count at position 2, where there is nothing.
        fromValue(named.isNothing() ? value[place] : named, after(field, inner.place), *inner.type);
        ++place;
      }
    }
  }
}
