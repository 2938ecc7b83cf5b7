/*
 * Expands printf formats without handing format or values to the C library. formatList() copies
 * plain text and, at a percent sign, has readPlaceholder() parse what follows and fill() write the
 * value; placeholders() walks a format the same way but gathers only the kinds. Values are
 * converted to what the kind asks for, with readNumber() turning texts into numbers.
 */
#include "engine/core/Format.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/core/Text.h"

namespace engine {
namespace {

constexpr int WIDEST = 256;  // a width from a data file must not ask for a gigabyte

// One placeholder: %[value$][flags][width][.precision]kind
struct Placeholder {
  int value = 0;  // which one, from 1 on; 0: the next
  bool left = false, plus = false, zero = false, blank = false, alternate = false;
  int width = 0, precision = -1;
  char kind = 0;
};

// Takes in all leading digits, even once the count has reached WIDEST: "99999" is used up and
// gives 256. Capping at each step also keeps the sum from overflowing. Without digits it gives 0
// and takes nothing.
int readCount(std::string_view& rest) {
  int count = 0;
  while (!rest.empty() && rest[0] >= '0' && rest[0] <= '9') {
    count = std::min(count * 10 + rest[0] - '0', WIDEST);
    rest.remove_prefix(1);
  }
  return count;
}

// `rest` begins behind the "%"; on success it begins behind the placeholder.
bool readPlaceholder(std::string_view& rest, Placeholder& found) {
  // Work on a copy, so that a failure leaves `rest` as it was and the caller can write the percent
  // sign as plain text.
  std::string_view text = rest;
  // Digits are a position only when "$" follows. In "%05d" the 5 has none, so reading starts over
  // and finds the flag 0 and the width 5.
  if (const int value = readCount(text); value && text.starts_with('$')) {
    found.value = value;
    text.remove_prefix(1);
  } else {
    text = rest;
  }
  for (; !text.empty(); text.remove_prefix(1)) {
    if (text[0] == '-')
      found.left = true;
    else if (text[0] == '+')
      found.plus = true;
    else if (text[0] == '0')
      found.zero = true;
    else if (text[0] == ' ')
      found.blank = true;
    else if (text[0] == '#')
      found.alternate = true;
    else
      break;
  }
  found.width = readCount(text);
  // A point without digits means precision 0, while -1 stays for no point at all.
  if (text.starts_with('.')) {
    text.remove_prefix(1);
    found.precision = readCount(text);
  }
  while (text.starts_with('l') || text.starts_with('h')) text.remove_prefix(1);
  if (text.empty() || std::string_view("diuxXcsfFgGeE").find(text[0]) == std::string_view::npos) return false;
  found.kind = text[0];
  text.remove_prefix(1);
  rest = text;
  return true;
}

template <class Number, class... How>
std::string chars(Number number, How... how) {
  // Precision is capped at 256, so the longest fixed number takes a sign, 309 digits, the point
  // and 256 more: 567 characters.
  char text[640];  // the largest number has 309 digits before the point
  const auto end = std::to_chars(text, text + sizeof text, number, how...);
  return {text, end.ec == std::errc() ? end.ptr : text};
}

// Whole numbers below the limit fit an int64_t, so the cast is exact. The rest get 14 digits,
// which hides binary rounding: 0.1 + 0.2 gives "0.3".
std::string shortest(double number) {
  if (std::isfinite(number) && number == std::trunc(number) && std::abs(number) < 1e14) return chars(int64_t(number));
  return chars(number, std::chars_format::general, 14);
}

double numberOf(const Value& value) {
  if (value.isText()) return readNumber(value.text()).value_or(0);
  return value.isBool() ? value.truth() : value.number();
}

// A whole value skips the way through double, which holds all whole numbers exactly only up to
// 2^53.
int64_t wholeOf(const Value& value) { return value.isWhole() ? value.whole() : Value(numberOf(value)).whole(); }

std::string textOf(const Value& value) {
  if (value.isText()) return value.text();
  if (value.isNothing()) return {};
  if (value.isWhole()) return chars(value.whole());
  if (value.isNumber()) return shortest(value.number());
  return writeJson(value);
}

std::string real(const Placeholder& how, double number) {
  const int precision = how.precision < 0 ? 6 : how.precision;
  switch (how.kind) {
    case 'f':
    case 'F': return chars(number, std::chars_format::fixed, precision);
    case 'e':
    case 'E': return chars(number, std::chars_format::scientific, precision);
    default: return chars(number, std::chars_format::general, std::max(precision, 1));
  }
}

// Hexadecimal shows the 64 bits unsigned, so -1 becomes sixteen times f. Precision is the least
// count of digits, without the sign: "%.3d" turns -5 into "-005".
std::string whole(const Placeholder& how, const Value& value) {
  const int64_t number = wholeOf(value);
  std::string text = how.kind == 'x' || how.kind == 'X' ? chars(uint64_t(number), 16) : chars(number);
  const size_t sign = text[0] == '-', digits = text.size() - sign;
  if (how.precision > int(digits)) text.insert(sign, how.precision - digits, '0');
  return text;
}

std::string fill(const Placeholder& how, const Value& value) {
  // A missing value still takes up its width, so that columns stay aligned; without a width it
  // writes nothing.
  if (value.isNothing()) return std::string(how.width, ' ');
  std::string text;
  bool isNumber = true;
  switch (how.kind) {
    case 's':
      text = textOf(value);
      if (how.precision >= 0) text = firstSigns(text, how.precision);
      isNumber = false;
      break;
    case 'c':
      text = value.isText() ? value.text().substr(0, signLength(value.text())) : std::string(1, char(value.whole()));
      isNumber = false;
      break;
    case 'x':
    case 'X':
      text = whole(how, value);
      if (how.alternate) text = "0x" + text;
      break;
    case 'd':
    case 'i':
    case 'u': text = whole(how, value); break;
    default: text = real(how, numberOf(value));
  }
  // This comes after the prefix was added, so "%#X" writes 255 as "0XFF".
  if (how.kind == 'X' || how.kind == 'G' || how.kind == 'E')
    std::transform(text.begin(), text.end(), text.begin(), [](unsigned char c) { return std::toupper(c); });
  if (isNumber && text[0] != '-' && (how.plus || how.blank)) text.insert(0, 1, how.plus ? '+' : ' ');

  const size_t width = how.width;
  // Width only pads and never cuts.
  if (text.size() >= width) return text;
  if (how.left) return text + std::string(width - text.size(), ' ');
  // Zeros go behind a sign, blanks before it: -42 becomes "-0042" with "%05d" and "  -42" with
  // "%5d".
  const size_t sign = isNumber && how.zero && !std::isalnum(static_cast<unsigned char>(text[0])) ? 1 : 0;
  return text.insert(sign, width - text.size(), isNumber && how.zero ? '0' : ' ');
}

}  // namespace

std::string formatList(std::string_view format, std::span<const Value> values) {
  std::string text;
  text.reserve(format.size() + 16 * values.size());
  // Counts only placeholders without a position: "%2$s %s" writes the second value, then the
  // first.
  size_t next = 0;
  while (!format.empty()) {
    const size_t plain = std::min(format.find('%'), format.size());
    text += format.substr(0, plain);
    format.remove_prefix(plain);
    if (format.empty()) break;
    format.remove_prefix(1);
    if (Placeholder how; readPlaceholder(format, how)) {
      const size_t at = how.value ? how.value - 1 : next++;
      text += fill(how, at < values.size() ? values[at] : Value());
    } else {
      // What is no placeholder keeps its percent sign, and a second one right behind it is
      // dropped, so "%%" writes one.
      text += '%';
      if (format.starts_with('%')) format.remove_prefix(1);
    }
  }
  return text;
}

std::string placeholders(std::string_view format) {
  std::string kinds;
  size_t next = 0;
  for (size_t at = format.find('%'); at != format.npos; at = format.find('%')) {
    format.remove_prefix(at + 1);
    Placeholder how;
    if (readPlaceholder(format, how)) {
      const size_t value = how.value ? how.value - 1 : next++;
      // Positions that the format skips count as 's': "%2$d" alone gives "sd".
      kinds.resize(std::max(kinds.size(), value + 1), 's');
      kinds[value] = how.kind;
    } else if (format.starts_with('%')) {
      format.remove_prefix(1);
    }
  }
  return kinds;
}

std::optional<double> readNumber(std::string_view text) {
  constexpr std::string_view BLANKS = " \t\r\n\v\f";
  const size_t from = text.find_first_not_of(BLANKS);
  if (from == text.npos) return std::nullopt;
  text = text.substr(from, text.find_last_not_of(BLANKS) - from + 1);

  const bool minus = text[0] == '-';
  // std::from_chars takes no plus sign, so the sign is handled here. The next test then refuses
  // "--5", "inf" and "nan".
  if (minus || text[0] == '+') text.remove_prefix(1);
  if (text.empty() || !(std::isdigit(static_cast<unsigned char>(text[0])) || text[0] == '.')) return std::nullopt;
  double number = 0;
  std::from_chars_result read{};
  // The bit 32 makes "X" lower case. The prefix is skipped because std::from_chars does not accept
  // one: "0x1F" gives 31.
  if (text.size() > 2 && text[0] == '0' && (text[1] | 32) == 'x') {
    uint64_t whole = 0;
    read = std::from_chars(text.data() + 2, text.data() + text.size(), whole, 16);
    number = double(whole);
  } else {
    read = std::from_chars(text.data(), text.data() + text.size(), number);
  }
  // The number must reach the end of the text, so "12px" gives nothing, and neither does one out
  // of range.
  if (read.ec != std::errc() || read.ptr != text.data() + text.size()) return std::nullopt;
  return minus ? -number : number;
}

}  // namespace engine
