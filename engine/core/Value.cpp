/*
 * Holds one value of mixed kind in a variant and reads it without raising errors: a reader that
 * meets another kind gives the fallback or a reference to a shared empty constant. Numbers convert
 * between whole and real, but texts and truths are not converted. The const readers leave the
 * value alone, while the non-const items() and names() turn it into a table.
 */
#include "engine/core/Value.h"

#include <charconv>
#include <cmath>
#include <limits>

namespace engine {
namespace {

const Value NOTHING;
const std::string NO_TEXT;
const Value::Items NO_ITEMS;
const Value::Names NO_NAMES;

int64_t cut(double number) {
  // Just below 2^63, about 9.223e18, since casting a double outside the range of int64_t is
  // undefined. Whatever reaches this bound becomes the limit itself.
  constexpr double LARGEST = 9.2e18;
  if (std::isnan(number)) return 0;
  if (number >= LARGEST) return std::numeric_limits<int64_t>::max();
  if (number <= -LARGEST) return std::numeric_limits<int64_t>::min();
  return static_cast<int64_t>(number);
}

}  // namespace

Value::Value() = default;
Value::Value(const Value&) = default;
// The source keeps its kind after a move; it does not become nothing.
Value::Value(Value&&) noexcept = default;
Value& Value::operator=(const Value&) = default;
Value& Value::operator=(Value&&) noexcept = default;
Value::~Value() = default;

Value::Value(bool on) : data_(on) {}
Value::Value(std::in_place_t, int64_t number) : data_(number) {}
Value::Value(std::in_place_t, double number) : data_(number) {}
Value::Value(std::string text) : data_(std::move(text)) {}
Value::Value(std::string_view text) : Value(std::string(text)) {}
// The pointer must not be null. Without this overload a literal would turn into a bool.
Value::Value(const char* text) : Value(std::string(text)) {}

// The kind counts too: a whole 1 and a real 1.0 differ. An empty list equals an empty record, both
// being empty tables.
bool operator==(const Value& a, const Value& b) { return a.data_ == b.data_; }
bool Value::Table::operator==(const Table& other) const { return items == other.items && names == other.names; }

Value Value::list(Items items) {
  Value value;
  value.data_ = Table{std::move(items), {}};
  return value;
}

Value Value::record(Names names) {
  Value value;
  value.data_ = Table{{}, std::move(names)};
  return value;
}

bool Value::truth(bool fallback) const {
  const bool* on = std::get_if<bool>(&data_);
  return on ? *on : fallback;
}

// Whole numbers beyond 2^53 may be rounded here; whole() gives them exactly.
double Value::number(double fallback) const {
  if (const int64_t* whole = std::get_if<int64_t>(&data_)) return static_cast<double>(*whole);
  if (const double* real = std::get_if<double>(&data_)) return *real;
  return fallback;
}

int64_t Value::whole(int64_t fallback) const {
  if (const int64_t* whole = std::get_if<int64_t>(&data_)) return *whole;
  if (const double* real = std::get_if<double>(&data_)) return cut(*real);
  return fallback;
}

const std::string& Value::text() const {
  const std::string* text = std::get_if<std::string>(&data_);
  return text ? *text : NO_TEXT;
}

const Value::Items& Value::items() const {
  const Table* table = std::get_if<Table>(&data_);
  return table ? table->items : NO_ITEMS;
}

const Value::Names& Value::names() const {
  const Table* table = std::get_if<Table>(&data_);
  return table ? table->names : NO_NAMES;
}

// A text or number held before is lost, even if the caller only wanted to read, so read through a
// const Value. A table keeps its contents.
Value::Items& Value::items() {
  if (!isTable()) data_ = Table{};
  return std::get<Table>(data_).items;
}

Value::Names& Value::names() {
  if (!isTable()) data_ = Table{};
  return std::get<Table>(data_).names;
}

const Value& Value::at(size_t position) const { return position < items().size() ? items()[position] : NOTHING; }

const Value& Value::operator[](std::string_view name) const {
  if (const auto found = names().find(name); found != names().end()) return found->second;
  // What is kept by number, from 1 on and without a gap, may come as a list.
  size_t number = 0;
  // "3" finds the third item, at position 2. "0", "3x", an empty name and a number too large for
  // size_t all find nothing, because the number stays 0 or the end is not reached.
  const auto end = std::from_chars(name.data(), name.data() + name.size(), number).ptr;
  return number && end == name.data() + name.size() ? at(number - 1) : NOTHING;
}

}  // namespace engine
