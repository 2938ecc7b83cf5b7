#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "launch/framework/Fields.h"

inline constexpr char LINK_SIGN = '\x03';        // stands before and behind a link in what players write
inline constexpr int NAME_LENGTH_LIMIT = 10;     // of a hero, in letters of any script
inline constexpr int ACCOUNT_LENGTH_LIMIT = 20;  // likewise

struct ForbiddenWord {
  std::string word;
  FIELDS(word)
};

std::string_view trimmed(std::string_view name);                // without blanks around it: phones add them
std::string seenOf(std::string_view name);                      // without signs that nobody sees
bool isSameName(std::string_view one, std::string_view other);  // but for capital letters
bool looksLike(std::string_view one, std::string_view other);   // at a glance

// What players may be called, and the words that they are spared.
class NameRules {
 public:
  explicit NameRules(const std::vector<ForbiddenWord>& words);
  bool checkword(std::string_view text) const;  // false when it holds a forbidden word

  std::string filtWord(std::string_view text) const;  // its forbidden words as "***", but for those in links

  // Why nobody may be called so: the key of a text that takes the limit. Nothing for a good name.
  const char* nameFault(std::string_view name, int limit = NAME_LENGTH_LIMIT) const;

 private:
  std::vector<std::string> words_;  // in small letters
};
