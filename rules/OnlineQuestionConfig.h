#pragma once

#include "launch/framework/Fields.h"

// A question that the server poses to everybody in the chat.
struct OnLineQuestionConfig {
  int Id = 0;
  std::string topic, answer, wrong;
  FIELDS(Id, topic, answer, wrong)
};

// And one of the evening quiz.
struct WorldQuestionConfig {
  int Id = 0;
  std::string readme, answer, wrong;
  FIELDS(Id, readme, answer, wrong)
};
