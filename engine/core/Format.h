#pragma once

#include <charconv>
#include <concepts>
#include <span>
#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace engine {

// Fills printf placeholders with typed values. Formats come from data files and values from the server, so nothing here
// trusts either: "%d" takes a text or drops a fraction, "%s" writes a number in its shortest form, a missing value is
// empty and a surplus one ignored.
std::string formatList(std::string_view format, std::span<const Value> values);

std::string placeholders(std::string_view format);  // their kinds: "sd" of "%s: %02d"
// The text is taken as it comes, so that this one is nearer than the standard library's where both are in view.
template <std::convertible_to<std::string_view> Text, class... Values>
std::string format(const Text& text, Values&&... values) {
  const Value list[] = {Value(std::forward<Values>(values))..., Value()};
  return formatList(text, std::span(list).first(sizeof...(values)));
}

// Reads a number without looking at the system's locale; nothing when the text is not one number.
std::optional<double> readNumber(std::string_view text);

// The same for whole numbers of any size, which identify players and things; nothing when it would not fit.
template <std::integral Whole = int64_t>
std::optional<Whole> readWhole(std::string_view text) {
  Whole number = 0;
  const char* end = text.data() + text.size();
  const auto [rest, error] = std::from_chars(text.data(), end, number);
  return error == std::errc() && rest == end ? std::optional(number) : std::nullopt;
}

}  // namespace engine
