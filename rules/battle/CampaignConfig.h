#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"
#include "rules/SpecialItems.h"
#include "rules/Vip.h"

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

struct StageDot {
  int x = 0, y = 0;
  FIELDS(x, y)
};

struct CampaignStage {
  int Id = 0, chapterId = 0;
  std::string indexName;
  std::string name;     // of a boss stage alone
  std::string namexml;  // written on its castle
  std::string chapterIndexName, chapterName, bgImage;
  int consume = 0;  // stamina
  int camLevel = 1, taskId = 0;
  std::string funcIndex, title, lostTips;
  std::vector<int> offset;     // of the title's bubble: its place, its pointer's, the width of its text, quarter turns
  int x = 0, y = 0;            // on the chapter's page
  std::vector<StageDot> spot;  // the way there
  std::vector<int> enemy;      // monsters by place
  std::vector<engine::Value> prize;  // a CampaignPrizeType, or a text: "entry" or "entry_quality"
  std::vector<Prize> starItem;       // for three stars
  int map = 1;
  std::string battleGround;
  int force = 0;  // how strong each enemy is, in per cent of what is usual at that level
  std::vector<Prize> firstPrize;
  int serverFirstPrize = 0;  // diamonds; 0 for none
  int plrExp = 0, funds = 0;
  int pet = 0;  // joins whoever passes the stage for the first time
  FIELDS(Id, chapterId, indexName, name, namexml, chapterIndexName, chapterName, bgImage, consume, camLevel, taskId,
         funcIndex, title, lostTips, offset, x, y, spot, enemy, prize, starItem, map, battleGround, force, firstPrize,
         serverFirstPrize, plrExp, funds, pet)

  bool isBoss() const { return !name.empty(); }
  static constexpr unsigned LOOT_CHANCE = 40;  // per cent, for each thing
  std::vector<int> loot() const {              // what any victory may bring
    std::vector<int> items;
    for (const engine::Value& won : prize)
      if (const int item = won.isText() ? std::atoi(won.text().c_str()) : 0) items.push_back(item);
    return items;
  }
  bool mayBring(int item) const { return std::ranges::count(loot(), item); }
};
inline constexpr const char* STAGES = "Campaign/CampaignConfig.csv";

inline constexpr int FIRST_STAGE = 1001, SWEEP_FREE_VIP = fromVip(4);

// The stamina that sweeps cost; a fifth less in a week of the forge with this flag.
inline constexpr auto SWEEP_WEEK = "SDBZ";
inline int sweepStamina(int consume, int times, bool week) {
  return week ? (consume * times * 4 + 4) / 5 : consume * times;
}
