#pragma once

#include <concepts>
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace engine {

// What is really mixed: JSON, list cells of tables, formatter arguments, SDK parameters.
// A table holds entries by position, by name, or both.
class Value {
 public:
  using Items = std::vector<Value>;
  using Names = std::map<std::string, Value, std::less<>>;

  Value();
  Value(const Value&);
  Value(Value&&) noexcept;
  Value& operator=(const Value&);
  Value& operator=(Value&&) noexcept;
  ~Value();

  Value(std::nullptr_t) : Value() {}
  Value(bool on);
  template <class Number>
    requires(std::is_arithmetic_v<Number> || std::is_enum_v<Number>)
  Value(Number number)
      : Value(std::in_place,
              static_cast<std::conditional_t<std::is_floating_point_v<Number>, double, int64_t>>(number)) {}
  Value(std::string text);
  Value(std::string_view text);
  Value(const char* text);
  static Value list(Items items);
  static Value record(Names names);

  bool isNothing() const { return data_.index() == 0; }
  bool isBool() const { return std::holds_alternative<bool>(data_); }
  bool isNumber() const { return isWhole() || std::holds_alternative<double>(data_); }
  bool isWhole() const { return std::holds_alternative<int64_t>(data_); }
  bool isText() const { return std::holds_alternative<std::string>(data_); }
  bool isTable() const { return std::holds_alternative<Table>(data_); }

  // Each gives the fallback when the value is of another kind.
  bool truth(bool fallback = false) const;
  double number(double fallback = 0) const;
  int64_t whole(int64_t fallback = 0) const;  // a fraction is dropped, what does not fit is cut to the limits
  const std::string& text() const [[clang::lifetimebound]];  // empty when not a text

  // Parts of the value, gone with it: clang refuses whoever keeps one of a value without a name.
  const Items& items() const [[clang::lifetimebound]];  // by position; empty when not a table
  const Names& names() const [[clang::lifetimebound]];
  Items& items() [[clang::lifetimebound]];  // makes a table of anything else
  Names& names() [[clang::lifetimebound]];
  template <std::integral Position>  // from 0; nothing when there is none
  const Value& operator[](Position position) const [[clang::lifetimebound]] {
    return at(static_cast<size_t>(position));
  }
  const Value& operator[](std::string_view name) const [[clang::lifetimebound]];
  const Value& operator[](const char* name) const [[clang::lifetimebound]] { return (*this)[std::string_view(name)]; }

  friend bool operator==(const Value&, const Value&);

 private:
  Value(std::in_place_t, int64_t number);
  Value(std::in_place_t, double number);

  struct Table {
    Items items;
    Names names;
    bool operator==(const Table&) const;
  };
  const Value& at(size_t position) const [[clang::lifetimebound]];

  std::variant<std::monostate, bool, int64_t, double, std::string, Table> data_;
};

std::optional<Value> readJson(std::string_view text);  // nothing when the text is not JSON
std::string writeJson(const Value& value);             // names in sorted order

}  // namespace engine
