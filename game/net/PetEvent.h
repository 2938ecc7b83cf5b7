#pragma once

// What the hero's pets come to the hero with.
// Numbers: 4041 to 4049, the server's 4141 to 4149.

#include "launch/framework/net/NetMessage.h"
#include "rules/Prize.h"

// A wish: the pet gives something for it.
struct PetPushEventConfig {
  int Id = 0;
  std::string text;
  std::vector<Prize> condition, prizes;  // items asked for, and given
  FIELDS(Id, text, condition, prizes)
};

// A question with up to three answers, each with its reply and its prizes.
struct PetInteractEventLibConfig {
  int Id = 0;
  std::string text;
  std::vector<std::string> answers, replies;
  std::vector<std::vector<Prize>> prizes;
  FIELDS(Id, text, answers, replies, prizes)
};

struct G2C_PET_PUSH_EVENT {
  int32_t petEntry = 0, eventId = 0;  // 0: the wish is fulfilled
  FIELDS(petEntry, eventId)
};
REGISTER_MESSAGE(G2C_PET_PUSH_EVENT, 4141);

struct G2C_PET_BREAK_OUT_EVENT {
  int32_t petEntry = 0, eventId = 0;  // 0: the question is answered
  FIELDS(petEntry, eventId)
};
REGISTER_MESSAGE(G2C_PET_BREAK_OUT_EVENT, 4142);

EMPTY_MESSAGE(C2G_PET_PUSH_EVENT_FINISH, 4041, ORDER | OURS);

struct C2G_PET_BREAK_OUT_ANSWER {
  int32_t answer = 0;  // from 0
  FIELDS(answer)
};
REGISTER_MESSAGE(C2G_PET_BREAK_OUT_ANSWER, 4042, ORDER | OURS);

// Pet recruiting: one pet of a quality lets itself be challenged; another one may be looked for.
EMPTY_MESSAGE(C2G_ENTER_PET_RECRUIT_HOOP, 4043);
EMPTY_MESSAGE(C2G_PET_RECRUIT_TURN, 4044, ORDER | OURS);
EMPTY_MESSAGE(C2G_PET_RECRUIT_CHALLENGE, 4045, ORDER | DOOR | OURS);

struct G2C_PET_ENTER_HOOP {
  int32_t quality = 0, turnCost = 0, freeHoopCount = 0, petToShow = 0, freeBattleCount = 0;
  FIELDS(quality, turnCost, freeHoopCount, petToShow, freeBattleCount)
};
REGISTER_MESSAGE(G2C_PET_ENTER_HOOP, 4143);
