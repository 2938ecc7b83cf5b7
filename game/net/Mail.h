#pragma once

// The mailbox. Numbers 10061 to 10069 and 10161 to 10169.

#include <vector>

#include "game/net/Deal.h"
#include "rules/Prize.h"

enum opEmailStatus : int { ReadedGot, ReadedNoGet, UnReadNoGet };  // the box shows the largest first

// What the titles of letters say. Title 1 reads MAIL_HIMI3, and so on; 2, 8 and 9 are left out, as their texts say
// something else.
enum MailTitle : int {
  MAIL_WELCOME = 1,
  MAIL_SOLD = 3,
  MAIL_WON,
  MAIL_OUTBID,
  MAIL_UNSOLD,
  MAIL_CAMP_WON,
  MAIL_CAMP_LOST = 10,
  MAIL_PRESENTS = 12,
  MAIL_QUIZ = 13,
  MAIL_INVITED,
  MAIL_TROOPS_WON = 31,
  MAIL_TROOPS_LOST,
  MAIL_ELITE_WON,
  MAIL_ELITE_LOST,
  MAIL_WAR_WON,
  MAIL_WAR_LOST,
  MAIL_UNION_WON,
  MAIL_UNION_LOST,
  MAIL_UNION_OUT,
  MAIL_UNION_CHAMPION,
  MAIL_WARFARE_WON = 51,
  MAIL_WARFARE_LOST,
  MAIL_BET_WON,
  MAIL_BET_LOST,
  MAIL_LADDER_SEASON,
  MAIL_WARFARE_WITHDRAWN,
  MAIL_BET_BACK,
  MAIL_DRAGON = 61,
  MAIL_RACE,
  MAIL_RACE_BET_WON,
  MAIL_RACE_BET_LOST,
  MAIL_SIEGE_OF_MONSTERS,
  MAIL_SECRET_LAND,
  MAIL_SIEGE_WON = 71,
  MAIL_SIEGE_LOST,
  MAIL_NATION_SHARE = 81,
  MAIL_NATION_FASTER,
  MAIL_RELIC_DONE = 86,
  MAIL_RELIC_LOST,
  MAIL_RELIC_LEGION,
  MAIL_LOTTERY_WON = 94,  // 95 once told players that they had won nothing, and such letters may still lie there
};

struct MailRecord {
  int64_t id = 0;
  opEmailStatus status = UnReadNoGet;
  int64_t send_time = 0;
  int32_t title = MAIL_WELCOME;
  std::string context;  // with mark-up
  std::vector<Prize> item;
  std::vector<int32_t> pet;
  std::vector<Price> momey;
  FIELDS(id, status, send_time, title, context, item, pet, momey)

  bool isAccessoy() const { return !item.empty() || !pet.empty() || !momey.empty(); }  // whether it carries something
  bool carriesStill() const { return isAccessoy() && status != ReadedGot; }
  bool waits() const { return status == UnReadNoGet || carriesStill(); }  // for the player to look at it
};

inline constexpr int64_t MAIL_LIFE = 30 * 86400;
inline constexpr size_t MAIL_ITEMS = 4;  // that a letter has room to show, besides money

struct C2G_EMAIL_READ {
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_EMAIL_READ, 10061);

struct C2G_EMAIL_GET_ANNEX {
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_EMAIL_GET_ANNEX, 10062, ORDER);

struct C2G_EMAIL_REMOVE {
  int64_t mailId = 0;
  FIELDS(mailId)
};
REGISTER_MESSAGE(C2G_EMAIL_REMOVE, 10063);

EMPTY_MESSAGE(C2G_EMAIL_ALL, 10064, ORDER);  // takes what all letters carry, and has read them

struct G2C_EMAIL_LIST {
  std::vector<MailRecord> mails;
  FIELDS(mails)
};
REGISTER_MESSAGE(G2C_EMAIL_LIST, 10161);

struct G2C_EMAIL_STATUS {
  int64_t id = 0;
  opEmailStatus status = ReadedGot;
  FIELDS(id, status)
};
REGISTER_MESSAGE(G2C_EMAIL_STATUS, 10162);
