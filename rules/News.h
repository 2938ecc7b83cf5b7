#pragma once

#include "launch/framework/Fields.h"

// What a paper may tell. The realm fills its text, line by line.
struct NewsConfig {
  int group = 0, key = 0;
  std::string typeTitle;                      // of its group
  int nType = 0, needRmb = 0, sortIndex = 0;  // what a subscription opens, and its diamonds; the higher ones first
  std::string title, preview, content;        // the second is shown until it is paid for
  struct Word {
    int place = 0;   // among those of a line, from 1
    std::string as;  // the kind of thing whose number the word is; empty: a plain word
    FIELDS(place, as)
  };
  std::vector<Word> transform;  // of each placeholder
  FIELDS(group, key, typeTitle, nType, needRmb, sortIndex, title, preview, content, transform)
};
inline constexpr int NEWS_DAYS = 7;  // that a subscription lasts

struct NewsAlmanacConfig {
  int panel = 1, index = 0;  // 1: good to do, 2: better left
  std::string eventTitle, event;
  FIELDS(panel, index, eventTitle, event)
};
