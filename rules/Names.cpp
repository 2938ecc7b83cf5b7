#include "rules/Names.h"

#include <algorithm>

#include "engine/core/Text.h"

namespace {

std::string small(std::string_view text) {
  std::string letters(text);
  for (char& letter : letters)
    if (letter >= 'A' && letter <= 'Z') letter = char(letter - 'A' + 'a');
  return letters;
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
  name.remove_prefix(std::min(name.find_first_not_of(' '), name.size()));
  name.remove_suffix(name.size() - 1 - name.find_last_not_of(' '));
  return name;
}

std::string NameRules::filtWord(std::string_view text) const {
  constexpr char LINK_SIGN = '\x03';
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
  if (name.find_first_not_of(' ') == name.npos) return "LOGIN_NAME_CFM1";
  if (name.find_first_not_of("0123456789") == name.npos) return "LOGIN_NAME_CFM2";
  const bool isPlain = std::none_of(name.begin(), name.end(), [](char byte) { return byte >= 0 && byte < ' '; });
  if (!isPlain || !checkword(name)) return "LOGIN_NAME_CFM4";
  return engine::countSigns(name) > size_t(limit) ? "LOGIN_NAME_CFM3" : nullptr;
}
