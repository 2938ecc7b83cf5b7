/*
 * The tables of texts in the data folder are read line by line and held against rules for their
 * wording. The glossary gives the words to be avoided, and the tests walk through the folders and
 * look at the .csv files in them. A file that can't be read gives no lines rather than an error,
 * so two of the tests also count what they found, lest they pass on nothing.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cctype>
#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <string>
#include <vector>

#include "engine/files/DataFolder.h"

namespace {

std::vector<std::string> linesOf(const std::filesystem::path& file) {
  std::ifstream in(file);
  std::vector<std::string> lines;
  for (std::string line; std::getline(in, line);) lines.push_back(line);
  return lines;
}

// What stands between backquotes in the last column of the glossary.
std::vector<std::string> forbiddenWords() {
  std::vector<std::string> words;
  for (const std::string& line : linesOf(engine::dataFolder() + "texts/README.md")) {
    if (!line.starts_with("|")) continue;
    // A row ends with a bar, so the search for the last column's opening bar begins one sign
    // before it. Of "| a | `b` |" this leaves "| `b` |".
    const std::string column = line.substr(line.rfind('|', line.size() - 2));
    for (size_t from = 0; (from = column.find('`', from)) != column.npos;) {
      const size_t end = column.find('`', from + 1);
      words.push_back(column.substr(from + 1, end - from - 1));
      // Go on behind the closing quote, or it would be taken for the opening one of the next word.
      from = end + 1;
    }
  }
  return words;
}

// Bytes above 127 would be negative as plain chars, which tolower doesn't allow; hence the
// unsigned char.
std::string lower(std::string text) {
  std::ranges::transform(text, text.begin(), [](unsigned char letter) { return char(std::tolower(letter)); });
  return text;
}

// As a word of its own: "aim" is neither in "claim" nor in the key DAILY_AIM_TITLE.
bool holds(const std::string& text, const std::string& word) {
  const auto joins = [](unsigned char a, unsigned char b) {
    return (std::isalnum(a) || a == '_') && (std::isalnum(b) || b == '_');
  };
  // A find inside another word doesn't end the search: in "claim aim" the first is passed over and
  // the second counts.
  for (size_t at = text.find(word); at != text.npos; at = text.find(word, at + 1)) {
    const size_t end = at + word.size();
    if ((at == 0 || !joins(text[at - 1], word.front())) && (end == text.size() || !joins(word.back(), text[end])))
      return true;
  }
  return false;
}

TEST(Words, WhatPlayersReadFollowsTheGlossary) {
  const std::vector<std::string> forbidden = forbiddenWords();
  // Shows that the glossary was found and its rows were understood.
  ASSERT_GT(forbidden.size(), 10u);
  for (const char* folder : {"texts", "results", "config/Item"})
    for (const auto& file : std::filesystem::recursive_directory_iterator(engine::dataFolder() + folder)) {
      if (file.path().extension() != ".csv") continue;
      const std::vector<std::string> lines = linesOf(file.path());
      for (size_t i = 2; i < lines.size(); ++i)  // below what the file is about, and its columns
        for (const std::string& word : forbidden)
          EXPECT_FALSE(holds(word == lower(word) ? lower(lines[i]) : lines[i], word))
              << file.path().filename().string() << ":" << i + 1 << " says \"" << word << "\": " << lines[i];
    }
}

// A player may live where it is another hour. The calendar is read beside the server's clock.
TEST(Words, HoursOfTheServerAreCalledSo) {
  // Finds written times such as 12:30, and also those whose hour is filled in later, as in %d:00.
  const std::regex hour(R"(\bmidnight|\bnoon\b|o'clock|(\d|%d):\d\d)", std::regex::icase);
  int hours = 0;
  for (const char* folder : {"texts", "results", "rules"})
    for (const auto& file : std::filesystem::recursive_directory_iterator(engine::dataFolder() + folder)) {
      if (file.path().extension() != ".csv" || file.path().filename() == "calendar.csv") continue;
      for (const std::string& line : linesOf(file.path())) {
        if (!std::regex_search(line, hour)) continue;
        EXPECT_TRUE(holds(lower(line), "server time")) << file.path().filename() << ": " << line;
        ++hours;
      }
    }
  EXPECT_GT(hours, 20);
}

TEST(Words, NoTextHasAGapInIt) {
  for (const char* folder : {"texts", "results", "config"})
    for (const auto& file : std::filesystem::recursive_directory_iterator(engine::dataFolder() + folder)) {
      if (file.path().extension() != ".csv") continue;
      // Two breaks in a row, which leave one empty line, are allowed; three are not.
      for (const std::string& line : linesOf(file.path()))
        EXPECT_EQ(line.find("#br#br#br"), line.npos) << file.path() << ": " << line;
    }
}

// Of two texts with one key, only one would ever be seen.
TEST(Words, EachKeyStandsOnce) {
  std::map<std::string, std::string> fileOf;
  for (const char* folder : {"texts", "results"})
    for (const auto& file : std::filesystem::recursive_directory_iterator(engine::dataFolder() + folder)) {
      if (file.path().extension() != ".csv") continue;
      const std::vector<std::string> lines = linesOf(file.path());
      for (size_t i = 2; i < lines.size(); ++i) {
        const std::string key = lines[i].substr(0, lines[i].find(','));
        // On a second find emplace keeps the first entry, so the message can name both files. A
        // key that stands twice in one file is found as well.
        const auto [other, isNew] = fileOf.emplace(key, file.path().string());
        EXPECT_TRUE(isNew || key.empty()) << key << " is in " << other->second << " and in " << file.path();
      }
    }
}

}  // namespace
