#include "rules/Names.h"

#include <algorithm>
#include <span>

#include "engine/core/Text.h"

namespace {

std::string small(std::string_view text) {
  std::string letters(text);
  for (char& letter : letters)
    if (letter >= 'A' && letter <= 'Z') letter = char(letter - 'A' + 'a');
  return letters;
}

// Signs of several bytes, from one to another.
struct Signs {
  std::string_view from, to;
};
// Blanks of any script, and signs that show nothing.
constexpr Signs BLANKS[] = {{" ", " "},           {"\u00A0", "\u00A0"}, {"\u2000", "\u200F"}, {"\u2028", "\u202F"},
                            {"\u2060", "\u206F"}, {"\u3000", "\u3000"}, {"\uFEFF", "\uFEFF"}};
// What turns the text behind it round, also that of other players.
constexpr Signs TURNS[] = {{"\u202A", "\u202E"}, {"\u2066", "\u2069"}};

bool isOneOf(std::string_view sign, std::span<const Signs> all) {
  return std::ranges::any_of(
      all, [&](const Signs& some) { return sign.size() == some.from.size() && sign >= some.from && sign <= some.to; });
}

bool turnsText(std::string_view text) {
  for (; !text.empty(); text.remove_prefix(engine::signLength(text)))
    if (isOneOf(text.substr(0, engine::signLength(text)), TURNS)) return true;
  return false;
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

bool isSameName(std::string_view one, std::string_view other) { return small(one) == small(other); }

std::string_view trimmed(std::string_view name) {
  while (!name.empty() && isOneOf(name.substr(0, engine::signLength(name)), BLANKS))
    name.remove_prefix(engine::signLength(name));
  size_t end = 0;
  for (size_t at = 0, next = 0; at < name.size(); at = next) {
    next = at + engine::signLength(name.substr(at));
    if (!isOneOf(name.substr(at, next - at), BLANKS)) end = next;
  }
  return name.substr(0, end);
}

std::string NameRules::filtWord(std::string_view text) const {
  std::string letters = small(text), masked(text);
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
  if (name.find_first_not_of("0123456789") == name.npos) return "LOGIN_NAME_CFM2";
  const bool isPlain = std::none_of(name.begin(), name.end(), [](char byte) { return byte >= 0 && byte < ' '; });
  if (!isPlain || turnsText(name) || !checkword(name)) return "LOGIN_NAME_CFM4";
  return engine::countSigns(name) > size_t(limit) ? "LOGIN_NAME_CFM3" : nullptr;
}
