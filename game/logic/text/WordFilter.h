#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "launch/framework/Fields.h"
#include "launch/framework/class.h"

inline constexpr int NAME_LENGTH_LIMIT = 6;  // of a hero, in letters of any script

struct ForbiddenWord {
  std::string word;
  FIELDS(word)
};

// Words that players are spared. The practice realm makes a filter of its own.
class WordFilter : public Singleton<WordFilter> {
 public:
  WordFilter();
  explicit WordFilter(const std::vector<ForbiddenWord>& words);
  bool checkword(std::string_view text) const;  // false when it holds a forbidden word

  // Why no hero may be called so: the key of a text that takes the limit. Nothing for a good name.
  const char* nameFault(std::string_view name) const;

 private:
  std::vector<std::string> words_;  // in small letters
};
