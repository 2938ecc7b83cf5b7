#pragma once

#include "launch/framework/Fields.h"

// A question that the server poses to everybody.
struct OnLineQuestionConfig {
  int Id = 0;
  std::string topic, answer, wrong;
  FIELDS(Id, topic, answer, wrong)
};
