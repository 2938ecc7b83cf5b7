#include "rules/Names.h"

#include <hb.h>

#include <algorithm>
#include <cctype>
#include <span>

#include "engine/core/Text.h"
#include "rules/Letters.h"

namespace {

std::string small(std::string_view text) {
  std::string letters(text);
  for (char& letter : letters)
    if (letter >= 'A' && letter <= 'Z') letter = char(letter - 'A' + 'a');
  return letters;
}

// From one sign to another.
struct Signs {
  char32_t from, to;
};
constexpr Signs BLANKS[] = {{' ', ' '},       {0xA0, 0xA0},     {0x1680, 0x1680}, {0x2000, 0x200A},
                            {0x202F, 0x202F}, {0x205F, 0x205F}, {0x3000, 0x3000}};
// Signs that show nothing, and those that turn the text behind them round, also that of other players.
constexpr Signs HIDDEN[] = {
    {0, 0x1F},          {0x7F, 0x9F},       {0xAD, 0xAD},      {0x34F, 0x34F},   {0x61C, 0x61C},   {0x115F, 0x1160},
    {0x17B4, 0x17B5},   {0x180B, 0x180F},   {0x200B, 0x200F},  {0x2028, 0x202E}, {0x2060, 0x206F}, {0x2800, 0x2800},
    {0x3164, 0x3164},   {0xFE00, 0xFE0F},   {0xFEFF, 0xFEFF},  {0xFFA0, 0xFFA0}, {0xFFF0, 0xFFFB}, {0x1BCA0, 0x1BCA3},
    {0x1D173, 0x1D17A}, {0xE0000, 0xE0FFF}, {NO_TEXT, NO_TEXT}};

bool isOneOf(std::string_view sign, std::span<const Signs> all) {
  const char32_t code = codeOf(sign);
  return std::ranges::any_of(all, [code](const Signs& some) { return code >= some.from && code <= some.to; });
}
bool isEmpty(std::string_view sign) { return isOneOf(sign, BLANKS) || isOneOf(sign, HIDDEN); }

// What the game's fonts have pictures for: Latin, Greek, Cyrillic, Thai, Korean, Japanese and Chinese letters, and some
// signs. All others are left out where a text is shown, so nobody would see them in a name.
constexpr Signs SHOWN[] = {{0x20, 0x7E},     {0xA0, 0x3E1},    {0x3F0, 0x52F},   {0xE01, 0xE5B},   {0x1100, 0x11FF},
                           {0x1E00, 0x1FFF}, {0x2010, 0x205E}, {0x20A0, 0x20BF}, {0x2605, 0x2606}, {0x2660, 0x266F},
                           {0x3000, 0x30FF}, {0x3105, 0x312F}, {0x3131, 0x318E}, {0x3400, 0x4DB5}, {0x4E00, 0x9FEF},
                           {0xAC00, 0xD7A3}, {0xFF01, 0xFFEF}};
bool isUnseen(std::string_view sign) {
  const auto kind = hb_unicode_general_category(hb_unicode_funcs_get_default(), codeOf(sign));
  return !isOneOf(sign, SHOWN) || isOneOf(sign, HIDDEN) || kind == HB_UNICODE_GENERAL_CATEGORY_UNASSIGNED;
}

bool isVisible(std::string_view text) {
  while (!text.empty())
    if (isUnseen(takeSign(text))) return false;
  return true;
}

// Letters that look like Latin ones. Those of each script stand beside what they look like.
constexpr std::pair<std::u32string_view, std::string_view> LOOK_ALIKES[] = {
    {U"АВЕЅІЈКМНОРСТУХаеѕіјорсухһԁӏвкмнт", "ABESlJKMHOPCTYXaesijopcyxhdlbkmht"},
    {U"ΑΒΕΖΗΙΚΜΝΟΡΤΥΧαικνορυχ", "ABEZHlKMNOPTYXaikvopux"},
    {U"I|10ı", "lllOi"},
};

// The small form of Latin, Greek and Cyrillic letters; their accents stand behind them.
char32_t smallOf(char32_t letter) {
  constexpr std::u32string_view OTHERS = U"ÆÐØÞĐŁŒƏЄЂЈҐ", SMALL = U"æðøþđłœəєђјґ";
  if (const size_t at = OTHERS.find(letter); at != OTHERS.npos) return SMALL[at];
  const bool isCapital =
      (letter >= 'A' && letter <= 'Z') || (letter >= U'Α' && letter <= U'Ω') || (letter >= U'А' && letter <= U'Я');
  return isCapital ? letter + 'a' - 'A' : letter;
}

// What is left of a name for somebody who only glances at it.
std::u32string outlineOf(std::string_view name) {
  std::u32string outline = spelt(name);
  for (char32_t& letter : outline) {
    for (const auto& [letters, latin] : LOOK_ALIKES)
      if (const size_t at = letters.find(letter); at != letters.npos) letter = char32_t(latin[at]);
    if (letter != 'L') letter = smallOf(letter);  // nobody takes a capital one for an I
  }
  return outline;
}

// The game itself speaks under these names.
bool isOfTheGame(std::string_view name) {
  constexpr const char* SPEAKERS[] = {"System", "Info", "Duel", "The realm"};
  const auto lettersOf = [](std::string_view speaker) {
    std::string letters;
    for (const char32_t letter : outlineOf(speaker))
      if (letter < 0x80 && std::isalnum(int(letter))) letters += letter == '5' ? 's' : char(letter);
    for (size_t at; (at = letters.find("rn")) != letters.npos;) letters.replace(at, 2, "m");
    return letters;
  };
  return std::ranges::any_of(SPEAKERS, [&](const char* own) { return lettersOf(name) == lettersOf(own); });
}

// Whether a name reads like a player's number or like an address. A host puts guests out by name or address: whoever
// bore a friend's address as his name would have that friend put out in his place.
bool isNumber(std::string_view name) {
  const bool isInColons = name.find(':') != name.npos;
  return name.find_first_not_of(isInColons ? "0123456789abcdefABCDEF.:/" : "0123456789.") == name.npos;
}

}  // namespace

NameRules::NameRules(const std::vector<ForbiddenWord>& words) {
  for (const auto& [word] : words)
    if (!word.empty()) words_.push_back(small(word));
}

bool NameRules::checkword(std::string_view text) const {
  const std::string letters = small(text);
  return std::none_of(words_.begin(), words_.end(),
                      [&](const std::string& word) { return letters.find(word) != letters.npos; });
}

bool isSameName(std::string_view one, std::string_view other) {
  return std::ranges::equal(spelt(one), spelt(other), {}, &smallOf, &smallOf);
}
bool looksLike(std::string_view one, std::string_view other) {
  return isSameName(one, other) || outlineOf(one) == outlineOf(other);
}

std::string_view trimmed(std::string_view name) {
  for (std::string_view rest = name; !rest.empty() && isEmpty(takeSign(rest));) name = rest;
  size_t end = 0;
  for (std::string_view rest = name; !rest.empty();)
    if (!isEmpty(takeSign(rest))) end = name.size() - rest.size();
  return name.substr(0, end);
}

std::string seenOf(std::string_view name) {
  std::string seen;
  while (!name.empty())
    if (const std::string_view sign = takeSign(name); !isUnseen(sign)) seen += sign;
  return seen;
}

std::string NameRules::filtWord(std::string_view text) const {
  std::string masked = withoutPiles(text), letters = small(masked);
  bool inLink = false;
  for (char& letter : letters) {
    if (letter == LINK_SIGN) inLink = !inLink;
    if (inLink) letter = LINK_SIGN;  // fits no word
  }
  for (const std::string& word : words_)
    for (size_t at = 0; (at = letters.find(word, at)) != letters.npos; at += word.size())
      masked.replace(at, word.size(), word.size(), '*');
  return masked;
}

const char* NameRules::nameFault(std::string_view name, int limit) const {
  name = trimmed(name);
  if (name.empty()) return "LOGIN_NAME_CFM1";
  if (isNumber(name)) return "LOGIN_NAME_CFM2";
  if (!isVisible(name) || hasOddLetters(name)) return "LOGIN_NAME_UNSEEN";
  if (mixesAlphabets(name)) return "LOGIN_NAME_MIXED";
  if (isOfTheGame(name) || !checkword(name)) return "LOGIN_NAME_CFM4";
  return engine::countSigns(name) > size_t(limit) ? "LOGIN_NAME_CFM3" : nullptr;
}
