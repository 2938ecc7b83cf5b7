#pragma once

// The newspaper: 25521 to 25529, and 25621 to 25629 from the server.

#include "launch/framework/net/NetMessage.h"

EMPTY_MESSAGE(C2G_NEWS_PAPER_LIST, 25521);

struct G2C_NEWS_PAPER_LIST {
  std::vector<int32_t> papers;  // the newest first
  FIELDS(papers)
};
REGISTER_MESSAGE(G2C_NEWS_PAPER_LIST, 25621);

struct C2G_NEWS_PAPER_INFO {
  int32_t index = 0;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_NEWS_PAPER_INFO, 25522);

struct NewsEntry {
  struct Line {
    std::vector<std::string> words;  // that fill the text of this news
    FIELDS(words)
  };
  int32_t key = 0;
  int64_t endTime = 0;  // of what the player has paid for; 0 for what is free
  std::vector<Line> lines;
  FIELDS(key, endTime, lines)
};
struct G2C_NEWS_PAPER_INFO {
  int32_t index = 0;
  int64_t paperTime = 0;
  std::vector<NewsEntry> news;
  FIELDS(index, paperTime, news)
};
REGISTER_MESSAGE(G2C_NEWS_PAPER_INFO, 25622);

struct C2G_NEWS_PAPER_ALMANAC {
  int32_t paperIndex = 0;
  FIELDS(paperIndex)
};
REGISTER_MESSAGE(C2G_NEWS_PAPER_ALMANAC, 25523);

struct G2C_NEWS_PAPER_ALMANAC {
  int32_t paperIndex = 0;
  std::vector<int32_t> good, bad;  // what the day is made for, and what had better wait
  FIELDS(paperIndex, good, bad)
};
REGISTER_MESSAGE(G2C_NEWS_PAPER_ALMANAC, 25623);

struct C2G_NEWS_PAPER_SUBSCRIBE {
  int32_t paperIndex = 0;
  int32_t newsIndex = 0;  // the type of the news
  FIELDS(paperIndex, newsIndex)
};
REGISTER_MESSAGE(C2G_NEWS_PAPER_SUBSCRIBE, 25524, ORDER);
