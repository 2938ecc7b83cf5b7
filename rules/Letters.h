#pragma once

#include <string>
#include <string_view>

// What one sees of a text, however it was typed: a letter with its accent is written as one sign or as two, and there
// are fifteen blanks.

std::string_view takeSign(std::string_view& rest);  // the first one, out of a text that is not empty

inline constexpr char32_t NO_TEXT = 0xFFFFFFFF;  // bytes that stand for no sign
char32_t codeOf(std::string_view sign);

std::u32string spelt(std::string_view text);      // each letter of a name, and behind it its accents
bool hasOddLetters(std::string_view text);        // phonetic ones, and accents where nobody writes them
std::string withoutPiles(std::string_view text);  // of accents: they would be drawn over the lines above
bool mixesAlphabets(std::string_view text);       // within a word, so that it may look like another one
