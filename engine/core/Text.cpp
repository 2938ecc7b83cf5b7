/*
 * Walks UTF-8 text by its lead bytes, to measure, cut and decode it without splitting what a
 * reader sees as one sign. nextSign() decodes one code point, and isWithin() uses it on both sides
 * of a position to tell whether a cut there would tear something apart. nextSign() does not check
 * its input; forTerminal() does that by comparing lengths.
 */
#include "engine/core/Text.h"

#include <algorithm>
#include <cctype>

namespace engine {
namespace {

constexpr char32_t JOINS_NEXT = 0x200D;

// Bytes of the form 10xxxxxx continue a sign; all others begin one.
bool beginsSign(char byte) { return (byte & 0xC0) != 0x80; }

// Accents, the marks of Thai letters, the frames of keys, the colours of skin, and what shows nothing by itself.
bool standsOnAnother(char32_t sign) {
  constexpr std::pair<char32_t, char32_t> MARKS[] = {{0x300, 0x36F},   {0xE31, 0xE31},           {0xE34, 0xE3A},
                                                     {0xE47, 0xE4E},   {JOINS_NEXT, JOINS_NEXT}, {0x20D0, 0x20FF},
                                                     {0xFE00, 0xFE0F}, {0x1F3FB, 0x1F3FF},       {0xE0000, 0xE0FFF}};
  return std::ranges::any_of(MARKS, [sign](const auto& some) { return sign >= some.first && sign <= some.second; });
}

// Whether the sign that ends at `at` goes on there.
bool isWithin(std::string_view text, size_t at) {
  if (at == 0 || at >= text.size()) return false;
  size_t before = at - 1, next = at;
  while (before > 0 && !beginsSign(text[before])) --before;
  return !beginsSign(text[at]) || standsOnAnother(nextSign(text, next)) || nextSign(text, before) == JOINS_NEXT;
}

}  // namespace

// Gives 1 even for an empty text, so callers must check for the end themselves.
size_t signLength(std::string_view text) {
  size_t length = 1;
  while (length < text.size() && !beginsSign(text[length])) ++length;
  return length;
}

size_t wholeSignLength(std::string_view text) {
  // An e with a combining accent is 1 + 2 = 3 bytes. Two four-byte pictures with a joiner between
  // them are 4 + 3 + 4 = 11, as the joiner holds on to both sides.
  size_t length = signLength(text);
  while (isWithin(text, length)) length += signLength(text.substr(length));
  return length;
}

char32_t nextSign(std::string_view text, size_t& at) {
  const auto byte = [&](size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u; };
  const unsigned first = byte(at);
  const int length = first < 0x80 ? 1 : first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
  // The mask strips the length bits from the lead byte: C3 A9 gives 3, then 3 << 6 | 0x29 = 0xE9.
  // Bytes beyond the end count as 0.
  char32_t sign = length == 1 ? first : first & (0xFF >> (length + 1));
  for (int i = 1; i < length; ++i) sign = sign << 6 | (byte(at + i) & 0x3F);
  at = std::min(at + length, text.size());
  return sign;
}

size_t countSigns(std::string_view text) { return size_t(std::ranges::count_if(text, beginsSign)); }

std::string_view firstSigns(std::string_view text, size_t mostBytes) {
  if (text.size() <= mostBytes) return text;
  // For an e with a combining accent, 3 bytes, and room for 2, no whole sign fits and this falls
  // to 0; the second loop then stops at 1, which leaves the bare e. The result is empty if even
  // the first code point is too long.
  size_t whole = mostBytes;
  while (isWithin(text, whole)) --whole;
  while (mostBytes > 0 && !beginsSign(text[mostBytes])) --mostBytes;
  return text.substr(0, whole ? whole : mostBytes);  // a sign may be longer than the room
}

std::string lowerCase(std::string_view text) {
  std::string small(text);
  std::ranges::transform(small, small.begin(), [](unsigned char letter) { return char(std::tolower(letter)); });
  return small;
}

std::string forTerminal(std::string_view text) {
  std::string shown;
  shown.reserve(text.size());
  for (size_t at = 0, next = 0; at < text.size(); at = next) {
    const char32_t sign = nextSign(text, next = at);
    const size_t length = sign < 0x80 ? 1 : sign < 0x800 ? 2 : sign < 0x10000 ? 3 : 4;
    // The bytes must be as many as the code point needs. C0 8A decodes to a line feed but takes
    // two bytes instead of one, so each byte becomes a space.
    const bool isWhole = beginsSign(text[at]) && next - at == length && signLength(text.substr(at)) == length;
    const bool isCommand = sign < ' ' || (sign >= 0x7F && sign < 0xA0);
    if (!isWhole) next = at + 1;
    if (isWhole && !isCommand)
      shown += text.substr(at, next - at);
    else
      shown += text[at] == '\n' ? "\n| " : " ";
  }
  return shown;
}

}  // namespace engine
