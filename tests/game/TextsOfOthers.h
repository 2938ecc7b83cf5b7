/*
 * Lays out a temporary data folder that links to the real one for everything but the texts. The
 * rows of all text tables directly in that folder go into one made.csv, with figures spelled out
 * as plain numbers and a mark before each text. The constructor does all of it, so the folder is
 * ready once the object exists.
 */
#pragma once

#include <filesystem>
#include <fstream>
#include <regex>

#include "engine/files/DataFolder.h"
#include "tests/TestFolder.h"

// The game's data with a text table made elsewhere: one file with every key but our own, mark-up in each text, and
// times taken in plain numbers.
struct TextsOfOthers {
  TextsOfOthers() {
    namespace fs = std::filesystem;
    const fs::path from = engine::dataFolder(), texts = fs::path(folder.path) / "texts";
    // The folder of texts gets no link, because a real one is created below and filled by hand.
    for (const auto& entry : fs::directory_iterator(fs::canonical(from)))
      if (entry.path().filename() != "texts") fs::create_symlink(entry, folder.path + entry.path().filename().string());
    fs::create_directory(texts);
    fs::create_symlink(fs::canonical(from / "texts/own"), texts / "own");

    std::ofstream made(texts / "made.csv");
    made << "Made elsewhere\nId_ks,msg_s,transform_t1,show_t1,count_n,priority_n\n";
    // The iterator does not enter subfolders, so no row from "own" is copied; that folder is only
    // linked.
    for (const auto& entry : fs::directory_iterator(from / "texts")) {
      std::ifstream table(entry.path());
      std::string line;
      if (entry.path().extension() != ".csv") continue;
      for (int number = 1; std::getline(table, line); ++number)
        if (number > 2) made << std::regex_replace(inPlainNumbers(line), TEXT, std::string("$1") + MARK) << '\n';
    }
  }

  static std::string inPlainNumbers(std::string text) {
    for (const auto& [figure, numbers] : {std::pair{"%\\{date\\}", "%d/%d/%d"},
                                          {"%\\{moment\\}", "%d/%d/%d %d:%02d"},
                                          {"%\\{clock\\}", "%d:%02d:%02d"},
                                          {"%\\{minutes\\}", "%d:%02d"}})
      text = std::regex_replace(text, std::regex(figure), numbers);
    return text;
  }

  static constexpr const char* MARK = "#nor";  // no player ever reads it
  // Takes the key, its comma and an opening quote, so 12,"Hello" becomes 12,"#norHello".
  static inline const std::regex TEXT{"^([^,\"]+,\"?)"};
  TestFolder folder;
};
