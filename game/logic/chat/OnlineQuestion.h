#pragma once

#include <optional>
#include <string>

#include "game/logic/role/Account.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> ONLINE_QUESTION{"ONLINE_QUESTION"};

// A question that the server poses to everybody, for a minute.
class OnlineQuestion : public OfAccount<OnlineQuestion> {
 public:
  struct Question {
    std::string topic;
    std::string answers[2];  // the right one may be either
    int64_t nextTime = 0;    // when it ends
    int chosen = -1;         // the player's answer, if any
  };
  const std::optional<Question>& question();  // nothing when none runs
  void pose(int questionIndex);
  void choose(int answer);  // once
  void end() { question_.reset(); }

 private:
  std::optional<Question> question_;
};
