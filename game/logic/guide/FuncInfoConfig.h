#pragma once

#include <string>

#include "launch/framework/Fields.h"

// What a feature is good for, as it is told before it opens.
struct FuncInfoConfig {
  std::string Id, name, introduce, imageName, tips;
  int entryId = 0;       // a pet that stands there in place of the picture
  std::string openTips;  // in place of the usual words on the stage that opens it
  FIELDS(Id, name, introduce, imageName, tips, entryId, openTips)
};
inline constexpr auto FUNCTION_INFOS = "Guide/infos.csv";
