#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "launch/framework/Fields.h"

// The features that open as the hero grows; campaign stages name them too.
namespace GuideFuncDefine {
inline constexpr auto FIELD_FUNC_HUODONG = "FIELD_FUNC_HUODONG", FIELD_FUNC_TIANKONGZHITA = "FIELD_FUNC_TIANKONGZHITA",
                      FIELD_FUNC_MODAOSHI = "FIELD_FUNC_MODAOSHI", FIELD_FUNC_JINGJICHANG = "FIELD_FUNC_JINGJICHANG",
                      FIELD_FUNC_HUNDUN = "FIELD_FUNC_HUNDUN", FIELD_FUNC_TUJIAN = "FIELD_FUNC_TUJIAN",
                      FIELD_FUNC_GONGFANG = "FIELD_FUNC_GONGFANG", FIELD_FUNC_ENHANCE = "FIELD_FUNC_ENHANCE",
                      FIELD_FUNC_EQUIPSTAR = "FIELD_FUNC_EQUIPSTAR", FIELD_FUNC_RECAST = "FIELD_FUNC_RECAST",
                      FIELD_FUNC_REFINE = "FIELD_FUNC_REFINE", FIELD_FUNC_PROMOTE = "FIELD_FUNC_PROMOTE",
                      FIELD_FUNC_ADVANCE = "FIELD_FUNC_ADVANCE", FIELD_FUNC_FUSE = "FIELD_FUNC_FUSE",
                      FIELD_FUNC_MASKFORGE = "FIELD_FUNC_MASKFORGE", FIELD_FUNC_MASKFUSE = "FIELD_FUNC_MASKFUSE",
                      FIELD_FUNC_SHENSHI = "FIELD_FUNC_SHENSHI", FIELD_FUNC_ELEMENT = "FIELD_FUNC_ELEMENT",
                      FIELD_FUNC_JIAOYI = "FIELD_FUNC_JIAOYI", FIELD_FUNC_RESELL = "FIELD_FUNC_RESELL",
                      FIELD_FUNC_ADDSTAR = "FIELD_FUNC_ADDSTAR", FIELD_FUNC_SACRIFICE = "FIELD_FUNC_SACRIFICE",
                      FIELD_FUNC_COMBINED = "FIELD_FUNC_COMBINED", FIELD_FUNC_RESERVES = "FIELD_FUNC_RESERVES",
                      FIELD_FUNC_FORMATION = "FIELD_FUNC_FORMATION", FIELD_FUNC_PEARLS = "FIELD_FUNC_PEARLS",
                      FIELD_FUNC_HORN = "FIELD_FUNC_HORN", FIELD_FUNC_CHATGROUP = "FIELD_FUNC_CHATGROUP",
                      FIELD_FUNC_TEAM = "FIELD_FUNC_TEAM", FIELD_FUNC_DRAGON = "FIELD_FUNC_DRAGON",
                      FIELD_FUNC_JUNBU = "FIELD_FUNC_JUNBU", FIELD_FUNC_MOUNTS = "FIELD_FUNC_MOUNTS",
                      FIELD_FUNC_NATIONWAR = "FIELD_FUNC_NATIONWAR";
}

// A feature opens at that level of the hero and, where `stage` is not 0, once he has passed that stage of the campaign.
struct FunctionConfig {
  std::string Id;
  int level = 0, stage = 0;
  std::string title;
  std::vector<std::string> windows;  // that are shut with it, whichever way leads there
  FIELDS(Id, level, stage, title, windows)
};
inline constexpr auto FUNCTIONS = "Guide/functions/";
inline constexpr auto ALL_FUNCTIONS = "allFunctions";  // the record of a hero for whom a developer has opened them all

const FunctionConfig& functionOf(std::string_view id);  // open to all and without an Id, for a feature without a rule

// How far a hero has come, as the client and the realm each know it.
struct HeroProgress {
  int64_t level = 0;
  bool hasAll = false;  // a developer has opened all features for him
  std::function<bool(int stage)> hasPassed;
};
// What keeps a feature shut for him. Client and realm both ask here, so that no way goes round a gate.
enum class Gate { Open, Stage, Level };
Gate gateOf(const FunctionConfig& function, const HeroProgress& hero);
