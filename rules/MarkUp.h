#pragma once

#include <string>

// In marked-up texts a token begins with "#": "#lime" is a colour, and "#lime20" writes larger, too.
inline constexpr char TOKEN_END = '\x02';  // so that nothing behind it lengthens it; never shown

// "#lime%d" filled with 20 must not become the token "#lime20".
std::string withTokensEnded(std::string format);
