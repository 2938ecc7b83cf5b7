#pragma once

#include <string>
#include <string_view>

namespace engine {

// The name of the same font in another size: "ht_24_lc" becomes "ht_33_lc".
inline std::string inSize(std::string_view font, int size) {
  std::string name(font);
  const size_t from = name.find_first_of("0123456789"), to = name.find_first_not_of("0123456789", from);
  return from == name.npos ? name : name.replace(from, to - from, std::to_string(size));
}

}  // namespace engine
