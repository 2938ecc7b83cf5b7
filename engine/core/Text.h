#pragma once

#include <string>
#include <string_view>

// Texts are UTF-8: what a player takes for one sign may be several bytes long.
namespace engine {

size_t signLength(std::string_view text);       // of its first sign, in bytes
size_t wholeSignLength(std::string_view text);  // with its accents, its colour and whatever else is joined to it
size_t countSigns(std::string_view text);
char32_t nextSign(std::string_view text, size_t& at);                  // which moves on to the one behind it
std::string_view firstSigns(std::string_view text, size_t mostBytes);  // as many whole ones as fit
std::string lowerCase(std::string_view text);                          // of Latin letters

// As a terminal may show it, whoever has written it: some signs would be commands there, and a line that begins
// anywhere could pass for somebody else's word.
std::string forTerminal(std::string_view text);

}  // namespace engine
