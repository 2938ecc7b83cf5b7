/*
 * Turns JSON text into a Value and back. For reading, the library's parser calls Builder piece by
 * piece; it keeps unfinished tables on a stack and puts each finished value into the innermost
 * one, so no document of the library's own is built in between. For writing, write() goes down
 * through the tables recursively and appends to a single string.
 */
#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/core/Value.h"

namespace engine {
namespace {

constexpr int DEEPEST = 64;  // hostile texts must not exhaust the stack

// Builds values while the text is read. The innermost open table is the last of `open_`.
class Builder : public nlohmann::json_sax<nlohmann::json> {
 public:
  bool null() override { return put({}); }
  bool boolean(bool on) override { return put(on); }
  bool number_integer(number_integer_t number) override { return put(number); }
  bool number_unsigned(number_unsigned_t number) override {
    // Beyond INT64_MAX the number becomes a double, losing digits rather than turning negative.
    return number <= number_unsigned_t(INT64_MAX) ? put(number) : put(double(number));
  }
  bool number_float(number_float_t number, const string_t&) override { return put(number); }
  bool string(string_t& text) override { return put(std::move(text)); }
  bool binary(binary_t&) override { return false; }
  bool start_object(size_t) override { return open(false); }
  bool start_array(size_t) override { return open(true); }
  bool end_object() override { return close(); }
  bool end_array() override { return close(); }
  bool key(string_t& name) override {
    open_.back().name = std::move(name);
    return true;
  }
  // Returning false ends the parse without an exception, and readJson() then gives nothing.
  bool parse_error(size_t, const std::string&, const nlohmann::detail::exception&) override { return false; }

  Value result;

 private:
  struct Open {
    Value table;
    bool isList;
    std::string name;  // of the entry that comes next
  };

  bool open(bool isList) {
    open_.push_back({Value::list({}), isList, {}});
    // False stops the parser, so a 65th level inside one another is refused.
    return open_.size() <= DEEPEST;
  }

  bool close() {
    // The table leaves the stack before put(), which then finds its parent on top, or no table at
    // all when this was the outermost.
    Value done = std::move(open_.back().table);
    open_.pop_back();
    return put(std::move(done));
  }

  // A null keeps its place in a list but is left out of an object. There a repeated name takes the
  // later value, unless that is null: {"a":1,"a":null} keeps 1.
  bool put(Value value) {
    if (open_.empty())
      result = std::move(value);
    else if (open_.back().isList)
      open_.back().table.items().push_back(std::move(value));
    else if (!value.isNothing())
      open_.back().table.names()[open_.back().name] = std::move(value);
    return true;
  }

  std::vector<Open> open_;
};

void quote(const std::string& text, std::string& to) {
  const auto isPlain = [](char sign) { return sign >= ' ' && sign <= '~' && sign != '"' && sign != '\\'; };
  // Texts with other signs go through the library, which escapes them and replaces broken UTF-8
  // instead of throwing.
  if (std::ranges::all_of(text, isPlain))  // as nearly all are
    to.append(1, '"').append(text).append(1, '"');
  else
    to += nlohmann::json(text).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
}

void write(const Value& value, std::string& to) {
  if (value.isNothing()) {
    to += "null";
  } else if (value.isBool()) {
    to += value.truth() ? "true" : "false";
  } else if (value.isWhole()) {
    to += std::to_string(value.whole());
  } else if (value.isNumber()) {
    to += nlohmann::json(value.number()).dump();
  } else if (value.isText()) {
    quote(value.text(), to);
  } else if (value.names().empty()) {
    // An empty table comes here, too, so "{}" is read and written back as "[]".
    to += '[';
    for (const Value& item : value.items()) {
      // A written item never ends in an opening bracket, so finding one means that this is the
      // first.
      if (to.back() != '[') to += ',';
      write(item, to);
    }
    to += ']';
  } else {
    Value::Names mixed;  // only when there are positions, too: a copy of all that lies in it takes long
    if (!value.items().empty()) mixed = value.names();
    // Positions become names from "1" on; where the table already has such a name, emplace()
    // leaves that entry alone.
    for (size_t i = 0; i < value.items().size(); ++i) mixed.emplace(std::to_string(i + 1), value.items()[i]);
    to += '{';
    for (const auto& [name, entry] : mixed.empty() ? value.names() : mixed) {
      if (to.back() != '{') to += ',';
      quote(name, to);
      to += ':';
      write(entry, to);
    }
    to += '}';
  }
}

}  // namespace

std::optional<Value> readJson(std::string_view text) {
  Builder builder;
  if (!nlohmann::json::sax_parse(text.begin(), text.end(), &builder)) return std::nullopt;
  return std::move(builder.result);
}

std::string writeJson(const Value& value) {
  std::string text;
  write(value, text);
  return text;
}

}  // namespace engine
