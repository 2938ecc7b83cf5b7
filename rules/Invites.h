#pragma once

#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"

// What friends from outside are worth, by how many the hero has invited.
struct InviteFriendPrize {
  int num = 0;
  std::vector<Prize> prize;
  FIELDS(num, prize)
};
