#pragma once

// The calendar of activities, and those that the calendar leads to: 12001 to 12049, and 12101 to 12149 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/SuccessBonus.h"

struct C2G_ACTIVITY_TIME_INFO {
  std::vector<int32_t> actIndexList;
  FIELDS(actIndexList)
};
REGISTER_MESSAGE(C2G_ACTIVITY_TIME_INFO, 12001);

struct G2C_ACTIVITY_TIME_INFO {
  std::vector<int32_t> running, actIndexList;  // those that run, of those that were asked about
  FIELDS(running, actIndexList)
};
REGISTER_MESSAGE(G2C_ACTIVITY_TIME_INFO, 12101);

// What waits for the hero in the calendar. It is told by itself, whenever that changes.
struct ActivityCall {
  int32_t index = 0;
  bool waits = false;  // he may enter now, or the sign-up ends soon and he is not in it
  int32_t round = 0;   // of what he may enter: each one calls anew
  FIELDS(index, waits, round)
  bool operator==(const ActivityCall&) const = default;
};
struct G2C_ACTIVITY_CALLS {
  std::vector<ActivityCall> calls;  // nothing is known of the others
  FIELDS(calls)
};
REGISTER_MESSAGE(G2C_ACTIVITY_CALLS, 12108);

// Something has begun or ended for everybody.
struct G2C_SERVER_EVENT {
  ConfigServerEvent serverEvent{};
  FIELDS(serverEvent)
};
REGISTER_MESSAGE(G2C_SERVER_EVENT, 12107);

// The quiz, from here on.
EMPTY_MESSAGE(C2G_WORLDQUESTION_QUERY, 12002);

struct G2C_WORLDQUESTION_STATE {
  int32_t state = 0;  // 1: closed
  FIELDS(state)
};
REGISTER_MESSAGE(G2C_WORLDQUESTION_STATE, 12102);

struct C2G_WORLDQUESTION_ENTER {
  bool enter = true;  // or leave
  FIELDS(enter)
  bool isDoor() const { return enter; }
};
REGISTER_MESSAGE(C2G_WORLDQUESTION_ENTER, 12003, OURS);

struct G2C_WORLDQUESTION {
  int32_t questionIndex = 0;  // how many are left
  int64_t questionTime = 0;   // the end of its answer period
  int32_t index = 0;
  std::string leftAnswer, rightAnswer, correctAnswer;
  FIELDS(questionIndex, questionTime, index, leftAnswer, rightAnswer, correctAnswer)
};
REGISTER_MESSAGE(G2C_WORLDQUESTION, 12103);

struct C2G_WORLDQUESTION_ANSWER {
  int32_t side = 0;  // 0: A
  FIELDS(side)
};
REGISTER_MESSAGE(C2G_WORLDQUESTION_ANSWER, 12004);

struct C2G_WORLDQUESTION_SKILL {
  std::string skillToUse;  // "double", "follow"
  FIELDS(skillToUse)
};
REGISTER_MESSAGE(C2G_WORLDQUESTION_SKILL, 12005, ORDER);

struct G2C_WORLDQUESTION_INFO {
  int32_t score = 0, rank = 0, followTimes = 0, doubleScoreTimes = 0;
  FIELDS(score, rank, followTimes, doubleScoreTimes)
};
REGISTER_MESSAGE(G2C_WORLDQUESTION_INFO, 12104);

struct G2C_WORLDQUESTION_RESULT {
  int32_t isCorrect = 0;
  FIELDS(isCorrect)
};
REGISTER_MESSAGE(G2C_WORLDQUESTION_RESULT, 12105);

struct G2C_WORLDQUESTION_END {
  int32_t score = 0, rank = 0;
  FIELDS(score, rank)
};
REGISTER_MESSAGE(G2C_WORLDQUESTION_END, 12106);
