#pragma once

#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"
#include "rules/SpecialItems.h"
#include "rules/Vip.h"

struct Chapter {
  int Id = 0, map = 1, first = 0, last = 0;  // its stages
  std::string chapterIndexName, chapterName;
  int land = 1;  // of its pictures
  std::vector<int> monsters;
  int boss = 0;
  FIELDS(Id, map, first, last, chapterIndexName, chapterName, land, monsters, boss)
};

struct StageNote {
  int Id = 0;
  std::string name, funcIndex, title, lostTips;
  int pet = 0;    // joins whoever passes the stage for the first time
  int first = 0;  // an item that comes with that, in place of diamonds
  FIELDS(Id, name, funcIndex, title, lostTips, pet, first)
};

// A stage to be passed within some days after the hero was made.
struct ExciteGoal {
  int Id = 0, last = 0, days = 0;
  std::string targetName;
  std::vector<Prize> item;  // pairs of an item and its count
  int rmbGold = 0;          // diamonds
  FIELDS(Id, last, days, targetName, item, rmbGold)
};

// What a stage shows as its prize when that is no item.
enum CampaignPrizeType : int { MONEY = 1, YUANBAO, EQUIP, POWER };

inline constexpr int PAGE_WIDTH = 640, PAGE_HEIGHT = 960;  // of a chapter

// One stage. All but the named ones follow from their number.
struct CampaignStage {
  int Id = 0, chapterId = 0;
  std::string indexName;
  std::string name;  // of a boss stage alone
  std::string namexml;
  std::string chapterIndexName, chapterName;
  std::string bgImage, battleGround;  // the chapter's page, and where its battles are fought
  int consume = 0;                    // stamina
  int camLevel = 1, taskId = 0;
  std::string funcIndex, title, lostTips;
  std::vector<int> offset;                // of the title's bubble
  int x = 0, y = 0;                       // on the chapter's page
  std::vector<std::pair<int, int>> spot;  // the dots of the way there
  std::vector<int> enemy;                 // monsters by place
  int force = 0;                          // how strong each is
  std::vector<engine::Value> prize;       // a CampaignPrizeType, or a text: "entry" or "entry_quality"
  std::vector<Prize> starItem;            // for three stars
  Prize firstPrize;
  int serverFirstPrize = 0;  // diamonds; 0 for none
  int plrExp = 0, funds = 0;
  int pet = 0;

  bool isBoss() const { return !name.empty(); }
};

std::vector<CampaignStage> campaignStages(const std::vector<Chapter>& chapters, const std::vector<StageNote>& notes);

inline constexpr int FIRST_STAGE = 1001, SWEEP_FREE_VIP = fromVip(4);

// The stamina that sweeps cost; a fifth less in a week of the forge with this flag.
inline constexpr auto SWEEP_WEEK = "SDBZ";
inline int sweepStamina(int consume, int times, bool week) {
  return week ? (consume * times * 4 + 4) / 5 : consume * times;
}
