/*
 * Reads a line of a story from left to right. What a call returns is cut off the front of rest_,
 * so the words of a line must be asked for in the order they are written. Blanks in front are
 * skipped before each read.
 */
#include "story/Word.h"

#include <algorithm>

#include "game/logic/text/Localize.h"

namespace story {

using namespace engine;

std::map<std::string, Word::Play>& Word::known() {
  // Made at its first use, so words can register while the program starts, in whatever order their
  // files are initialised.
  static std::map<std::string, Play> words;
  return words;
}

void Line::blanks() { rest_.erase(0, std::min(rest_.find_first_not_of(' '), rest_.size())); }

std::string Line::take(size_t count) {
  std::string taken = rest_.substr(0, count);
  rest_.erase(0, count);
  return taken;
}

std::string Line::quoted() {
  const size_t end = rest_.find('"', 1);
  if (end == rest_.npos) throw Failure("a quote is not closed");
  // For "ab" c the closing quote is at 3: two characters are the text, four are taken, and the
  // blank before c stays.
  const std::string text = rest_.substr(1, end - 1);
  take(end + 1);
  return text;
}

std::string Line::word() {
  blanks();
  return rest_.starts_with('"') ? quoted() : take(std::min(rest_.find(' '), rest_.size()));
}

double Line::number() {
  const std::string taken = word();
  const auto number = readNumber(taken);
  if (!number) throw Failure(taken.empty() ? "a number is missing" : taken + " is no number");
  return *number;
}

std::string Line::text() {
  blanks();
  if (rest_.starts_with('"')) return quoted();
  const std::string key = word();
  std::vector<Value> values;
  while (!atEnd()) {
    const std::string value = word();
    const auto number = readNumber(value);
    values.push_back(number ? Value(*number) : Value(value));
  }
  const std::string text = Localize_cns(key);
  if (values.empty()) return text;
  if (text.find('%') != text.npos) return fillText(key, values);
  std::string all = text;  // a text without places has its value behind it
  for (const Value& value : values) all += format("%s", value);
  return all;
}

std::string Line::rest() {
  blanks();
  return std::exchange(rest_, "");
}

bool Line::atEnd() {
  blanks();
  return rest_.empty();
}

}  // namespace story
