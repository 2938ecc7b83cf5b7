#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Tables.h"

// What a feature is good for, as it is told before it opens.
struct FuncInfoConfig {
  std::string Id;
  int type = 1;  // of any other a pet stands there in place of the picture
  std::string name, introduce, imageName, tips;
  int entryId = 0;       // the pet
  std::string openTips;  // in place of the usual words on the stage that opens it
  std::string title;     // said on that stage in place of its own words, in a bubble as CampaignStage has it
  std::vector<int> offset;
  FIELDS(Id, type, name, introduce, imageName, tips, entryId, openTips, title, offset)
};
inline constexpr auto FUNCTION_INFOS = "Guide/FuncInfoConfig.csv";
inline const FuncInfoConfig* funcInfo(std::string_view function) {  // nothing for one that needs no words
  return findBy(tableRows<FuncInfoConfig>(FUNCTION_INFOS), &FuncInfoConfig::Id, function);
}
