#include "engine/core/Text.h"

#include <algorithm>
#include <cctype>

namespace engine {
namespace {

bool beginsSign(char byte) { return (byte & 0xC0) != 0x80; }

}  // namespace

size_t signLength(std::string_view text) {
  size_t length = 1;
  while (length < text.size() && !beginsSign(text[length])) ++length;
  return length;
}

size_t countSigns(std::string_view text) { return size_t(std::ranges::count_if(text, beginsSign)); }

std::string_view firstSigns(std::string_view text, size_t mostBytes) {
  if (text.size() <= mostBytes) return text;
  while (mostBytes > 0 && !beginsSign(text[mostBytes])) --mostBytes;
  return text.substr(0, mostBytes);
}

std::string lowerCase(std::string_view text) {
  std::string small(text);
  std::ranges::transform(small, small.begin(), [](unsigned char letter) { return char(std::tolower(letter)); });
  return small;
}

}  // namespace engine
