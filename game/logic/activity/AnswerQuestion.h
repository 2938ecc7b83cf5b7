#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/Calendar.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<G2C_WORLDQUESTION_STATE> ACTIVITY_QUESTION_STATE{"ACTIVITY_QUESTION_STATE"};
inline constexpr Event<NoArgs> ACTIVITY_QUESTION{"ACTIVITY_QUESTION"}, ACTIVITY_QUESTION_INFO{"ACTIVITY_QUESTION_INFO"};
inline constexpr Event<G2C_WORLDQUESTION_RESULT> ACTIVITY_QUESTION_RESULT{"ACTIVITY_QUESTION_RESULT"};

// The quiz that the hero takes part in.
struct AnswerQuestion : Activity<AnswerQuestion> {
  void beginStart();
  void beginStop();
  bool isStart() const;

  void receive(const G2C_WORLDQUESTION& asked);

  std::optional<G2C_WORLDQUESTION> question;  // nothing while he is elsewhere
  G2C_WORLDQUESTION_INFO info;

  // What the hero has done about a question. It stays while a battle covers the screen, and when he leaves and returns.
  struct Choice {
    int64_t question = 0;  // its time
    int side = -1;         // none yet
    bool doubled = false, followed = false;
  } choice;

 private:
  bool takesPart_ = false;
};
