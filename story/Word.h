#pragma once

#include <map>
#include <string>

#include "story/Player.h"

namespace story {

// One line: words, texts in quotes, and JSON to the end of the line.
class Line {
 public:
  explicit Line(std::string text) : rest_(std::move(text)) {}

  std::string word();
  double number();
  int whole() { return int(number()); }
  std::string rest();
  bool atEnd();
  // A text in quotes, or an upper-case key filled with the values behind it.
  std::string text();

 private:
  void blanks();
  std::string take(size_t count);
  std::string quoted();
  std::string rest_;
};

inline void expect(bool is, const std::string& otherwise) {
  if (!is) throw Failure(otherwise);
}

// Registers a word that stories may begin a line with.
class Word {
 public:
  using Play = void (*)(Player&, Line&);
  Word(const std::string& name, Play play) { known().emplace(name, play); }
  static const std::map<std::string, Play>& all() { return known(); }

 private:
  static std::map<std::string, Play>& known();
};

}  // namespace story
