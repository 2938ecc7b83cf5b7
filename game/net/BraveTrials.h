#pragma once

// The brave trials: a run over twenty steps, alone or in a team. Numbers 6200 to 6299.

#include <string>
#include <vector>

#include "game/net/PetHealth.h"
#include "launch/framework/net/NetMessage.h"

// --- before a run

EMPTY_MESSAGE(C2G_DRAGON_QUEST_QUERY, 6201);

struct C2G_DRAGON_QUEST_SELECT {
  int32_t index = 0;  // the difficulty, 1 to 3
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_DRAGON_QUEST_SELECT, 6202, DOOR);

struct C2G_DRAGON_QUEST_TEAM_SELECT {
  int32_t index = 0;  // 0: whatever suits the team
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_DRAGON_QUEST_TEAM_SELECT, 6203, DOOR);

// --- in a run

EMPTY_MESSAGE(C2G_DRAGON_QUEST_HPRP, 6204);  // asks for the health of the pets
EMPTY_MESSAGE(C2G_DRAGON_QUEST_GO, 6205);
EMPTY_MESSAGE(C2G_DRAGON_QUEST_EVENT_NONE, 6206);
EMPTY_MESSAGE(C2G_DRAGON_QUEST_EVENT_LAMP, 6207);
EMPTY_MESSAGE(C2G_DRAGON_QUEST_EVENT_MONSTER, 6208, DOOR);
EMPTY_MESSAGE(C2G_DRAGON_QUEST_EVENT_BOSS, 6209, DOOR);

struct C2G_DRAGON_QUEST_EVENT_QUESTION {
  int32_t index = 0;  // of the answer as the table has it, 1 or 2
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_DRAGON_QUEST_EVENT_QUESTION, 6210, DOOR);

enum BraveMeeting : int { MEETING_PAY = 1, MEETING_FIGHT };
struct C2G_DRAGON_QUEST_EVENT_PLAYER {
  BraveMeeting index = MEETING_PAY;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_DRAGON_QUEST_EVENT_PLAYER, 6211, ORDER | DOOR);

EMPTY_MESSAGE(C2G_DRAGON_QUEST_LEAVE, 6212);
EMPTY_MESSAGE(C2G_DRAGON_QUEST_POINT, 6213);  // asks for the points that the hero may spend

// --- what the server says

struct G2C_DRAGON_QUEST_START {
  int32_t count = 0;  // runs left today
  FIELDS(count)
};
REGISTER_MESSAGE(G2C_DRAGON_QUEST_START, 6251);

struct BraveBuff {
  int32_t index = 0, number = 1;  // a row of DragonQuestBuff, and how often a lamp has given it
  FIELDS(index, number)
};
struct BravePlayer {
  int32_t body = 0;  // the pet whose figure stands for him
  std::string name;
  int32_t power = 0;
  FIELDS(body, name, power)
};

// What awaits the hero at a step, as the messages name it.
struct BraveEvent {
  static constexpr auto READY = "ready", NONE = "none", LAMP = "lamp", QUESTION = "question", ANSWER = "answer",
                        MONSTER = "monster", PLAYER = "player", BOSS = "boss";
};

inline constexpr int BRAVE_LAST_STEP = 20, BRAVE_OVER = 21;

// Where the hero stands, and what awaits him there.
struct G2C_DRAGON_QUEST_INFO {
  int32_t setp = 1;       // BRAVE_OVER: the run has ended
  int32_t count = 0;      // how often his pets may still get up again
  int32_t point = 0;      // collected in this run
  int32_t bossCount = 0;  // attempts on the boss
  int32_t hardnum = 1;
  std::vector<BraveBuff> state;
  std::string currentevent = BraveEvent::READY;
  int32_t eventInfo = 0;  // a row for NONE and QUESTION, the figure of MONSTER and BOSS
  BravePlayer player;
  FIELDS(setp, count, point, bossCount, hardnum, state, currentevent, eventInfo, player)
};
REGISTER_MESSAGE(G2C_DRAGON_QUEST_INFO, 6252);

struct BraveMember {
  int64_t id = 0;
  int32_t body = 0, step = 1, reliveNum = 0, point = 0, boosNum = 0;
  FIELDS(id, body, step, reliveNum, point, boosNum)
};
struct G2C_DRAGON_QUEST_TEAM {
  std::vector<BraveMember> members;  // the hero too
  FIELDS(members)
};
REGISTER_MESSAGE(G2C_DRAGON_QUEST_TEAM, 6253);

// The hero sets out with his team, and sees the board.
EMPTY_MESSAGE(G2C_DRAGON_QUEST_TEAM_BEGIN, 6258);

struct G2C_DRAGON_QUEST_BOSSHP {
  int32_t durHp = 0, MaxHp = 0;
  FIELDS(durHp, MaxHp)
};
REGISTER_MESSAGE(G2C_DRAGON_QUEST_BOSSHP, 6254);

struct G2C_DRAGON_QUEST_HPRP {
  std::vector<PetHealth> pets;  // those that have fought
  FIELDS(pets)
};
REGISTER_MESSAGE(G2C_DRAGON_QUEST_HPRP, 6255);

// What came of an event: of ANSWER 1 for the right one, of LAMP the buff that it gave.
struct G2C_DRAGON_QUEST_EVENT {
  std::string currentevent;
  int32_t eventInfo = 0;
  FIELDS(currentevent, eventInfo)
};
REGISTER_MESSAGE(G2C_DRAGON_QUEST_EVENT, 6256);

struct G2C_DRAGON_QUEST_POINT {
  int32_t count = 0;
  FIELDS(count)
};
REGISTER_MESSAGE(G2C_DRAGON_QUEST_POINT, 6257);
