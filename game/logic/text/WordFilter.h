#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "launch/framework/class.h"

// Words that players are spared.
class WordFilter : public Singleton<WordFilter> {
 public:
  WordFilter();
  bool checkword(std::string_view text) const;  // false when it holds a forbidden word

 private:
  std::vector<std::string> words_;  // in small letters
};
