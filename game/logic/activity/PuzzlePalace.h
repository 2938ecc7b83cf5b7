#pragma once

#include "game/logic/activity/Activity.h"
#include "game/net/PuzzlePalace.h"
#include "launch/framework/EventManager.h"
#include "rules/Prize.h"
#include "rules/PuzzlePalace.h"

inline constexpr Event<NoArgs> PUZZLE_PALACE_UPDATE{"PUZZLE_PALACE_UPDATE"},
    PUZZLE_PALACE_PEOPLE{"PUZZLE_PALACE_PEOPLE"}, PUZZLE_PALACE_BUFFS{"PUZZLE_PALACE_BUFFS"},
    PUZZLE_PALACE_RECORD{"PUZZLE_PALACE_RECORD"};

// The palace of riddles as the server has last told of it.
struct PuzzlePalace : Activity<PuzzlePalace> {
  // --- before the gates
  static void requestStart();  // asks for the record
  const G2C_PUZZLE_PALACE_RECORD* getBestRecord() const { return record.name.empty() ? nullptr : &record; }
  static void sendMsgToStart();

  // --- inside
  static bool isStart();
  const G2C_PUZZLE_PALACE& getActivityData() const { return data; }
  int64_t timeLeft() const;  // of the stage; below zero when it has passed
  struct MoveCD {
    bool blocked;
    int64_t left;  // seconds
    int diamonds;
  };
  MoveCD isActivityAndMoveCD() const;
  struct PrizeInfo {
    int floor = 1;
    std::vector<Prize> prizes;
  };
  PrizeInfo getNextPrizeInfo() const;
  static void requestStop();
  static void sendMsgToClearEnterCD();
  static void sendMsgToGetPrize();
  void sendMsgToOpenDoor(int door) const;

  const PalaceSkill* getSkillConfigByType(int type, int id = 0) const;  // 1: the hero's own, 2: a found one
  void sendMsgToUseSkill(int index) const;

  struct Buff {
    PalaceBuffConfig showBuffData;
    int64_t end;
  };
  std::vector<Buff> getHaveBuffList() const;
  std::optional<Buff> getCurBuffInfo() const;
  std::optional<Buff> getActBuffInfo(std::string_view key) const;

  G2C_PUZZLE_PALACE data;
  G2C_PUZZLE_PALACE_RECORD record;
  std::vector<MapPerson> people;  // on the hero's floor
  std::vector<PalaceBuff> buffs;
};
