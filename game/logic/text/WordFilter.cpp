/*
 * Refuses texts that contain a forbidden word, comparing both in small letters.
 */
#include "game/logic/text/WordFilter.h"

#include <algorithm>

#include "game/logic/role/Tables.h"

namespace {

struct Row {
  std::string word;
  FIELDS(word)
};

std::string small(std::string_view text) {
  std::string letters(text);
  for (char& letter : letters)
    if (letter >= 'A' && letter <= 'Z') letter = char(letter - 'A' + 'a');
  return letters;
}

}  // namespace

// An empty word would be found in any text and refuse them all.
WordFilter::WordFilter() {
  for (const Row& row : configRows<Row>("Text/forbidden.csv"))
    if (!row.word.empty()) words_.push_back(small(row.word));
}

// Matches inside longer words too: a row "gm" would refuse "Sigma".
bool WordFilter::checkword(std::string_view text) const {
  const std::string letters = small(text);
  return std::none_of(words_.begin(), words_.end(),
                      [&](const std::string& word) { return letters.find(word) != letters.npos; });
}
