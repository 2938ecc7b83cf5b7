#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/Campaign.h"
#include "launch/framework/EventManager.h"
#include "rules/battle/CampaignConfig.h"

struct CampaignFinish {
  int stage = 0;
};
inline constexpr Event<CampaignFinish> CAMPAIGN_FINISH{"CAMPAIGN_FINISH"};  // passed for the first time

struct LineupChange {
  BattleQueueType queueType = BattleQueueType::Campaign;
};
inline constexpr Event<LineupChange> CAMPAIGN_ARRAY_UPDATE{"CAMPAIGN_ARRAY_UPDATE"},
    CAMPAIGN_ALTEMATE_UPDATE{"CAMPAIGN_ALTEMATE_UPDATE"};

inline constexpr Event<StageFirst> CAMPAIGN_FIRST_PASS_UPDATE{"CAMPAIGN_FIRST_PASS_UPDATE"};
inline constexpr Event<G2C_CAMPAIGN_NOTPASS_SERVER> CAMPAIGN_NOTPASS_SERVER{"CAMPAIGN_NOTPASS_SERVER"};
inline constexpr Event<G2C_EXCITE_LIMIT_CAMPAIGN> EXCITE_LIMIT_CAMPAIGN{"EXCITE_LIMIT_CAMPAIGN"};

inline constexpr Event<NoArgs> CAMPAIGN_STARS{"CAMPAIGN_STARS"};  // more of them for a stage passed before

// The stages that features wait for.
enum CampaignGate : int {
  GATE_ADVICE = 1007,        // the fight button looks at the lineup first
  GATE_FIGHT_RECORD = 1024,  // the battle's log
};

using Lineup = std::vector<int>;  // pet entries by place, 0 for an empty one

// The campaign as far as the hero has come, and the lineup and reserves of every battle mode.
class CampaignSystem : public OfAccount<CampaignSystem> {
 public:
  CampaignSystem();

  // --- stages
  const std::map<int, CampaignStage>& stages() const { return stages_; }
  const CampaignStage* config(int stage) const { return valueAt(stages_, stage); }  // nothing for an unknown one
  // Where the hero wins such an item: the last of those stages that he has passed, else the first; nothing: in none.
  const CampaignStage* stageWith(int item) const;
  std::string getCampaignName(int stage) const;  // empty for an unknown one
  bool isCampaignPass(int stage) const { return stars_.contains(stage); }
  bool isCampaignOpen(int stage) const;             // passed, or the next to play
  int getCampaignStarLevel(int stage) const;        // 0 to 3
  const StageFirst* getFirstPass(int stage) const;  // who passed it before everybody else; nothing: nobody
  std::optional<Prize> getChampionFirstPrize(int stage) const;
  int getCampaignServerFirstPrize(int stage) const;    // diamonds; 0: none
  const std::vector<ExciteGoal>& exciteGoals() const;  // stages to be passed in time
  const ExciteGoal* campaignExciteConfig(int index) const;
  void setCurCampaign(int stage) { curCampaign_ = stage; }
  int getCurCampaign() const { return curCampaign_; }
  bool canShowAnim(int taskId) const { return unlocked_.contains(taskId); }  // its unlocking has not been shown yet
  void setShowAnim(int taskId, bool show) { show ? void(unlocked_.insert(taskId)) : void(unlocked_.erase(taskId)); }

  // --- chapters
  struct ChapterState {
    bool passed = false, open = false;
  };
  ChapterState isChapterPass(int chapter) const;
  bool isChapterNonePass(int chapter) const;  // no stage of it is passed
  const std::string& getChapterName(int chapter) const;
  std::vector<int> getCurCampaignList(int chapter) const;   // its stages
  std::vector<int> getCurChapterList(int map = 0) const;    // 0: of the current map
  std::pair<int, int> getLocalCharpterId(int stage) const;  // the stage's chapter and map; 0, 0 when it has none
  int getCurChapter() const;                                // the one set, else where the next stage waits
  void setCurChapter(int chapter) { curChapter_ = chapter; }
  int getCurMap() const { return curMap_; }
  void setCurMap(int map) { curMap_ = map; }

  // --- what the player asks for: fights and sweeps. The screens send C2G_FIGHT_ENTER_CAMPAIGN and C2G_CHAMPION_WEAP.
  bool isAutoFight() const;  // kept across battles, on this device
  void setAutoFight(bool on);

  // --- lineups. The mode set here is the one that the lineup editor works on.
  void setArrayType(BattleQueueType type) { arrayType_ = type; }
  BattleQueueType getArrayType() const { return arrayType_; }

  const Lineup& getCampaignArray(BattleQueueType type) const;  // six places
  const Lineup& getCampaignArray() const { return getCampaignArray(arrayType_); }
  bool isExsitArray(BattleQueueType type) const;   // whether any pet stands there
  void updateCampaignArray(const Lineup& lineup);  // of the current mode; CAMPAIGN_ARRAY_UPDATE follows

  void applyGetAltemate(BattleQueueType type);            // asks for the reserves; CAMPAIGN_ALTEMATE_UPDATE follows
  const Lineup& getAltemate(BattleQueueType type) const;  // two places
  void setAltemate(BattleQueueType type, const Lineup& reserves);
  bool fights(int pet) const;  // in any lineup, or among its reserves as far as they were asked for

  // --- what the server says
  void setPassed(const std::set<int>& stages);
  void receive(const G2C_CAMPAIGN_PASSED& message);
  void receive(const G2C_CAMPAIGN_FIRST_PASS& message);
  void receiveArray(BattleQueueType type, Lineup lineup);
  void receiveAltemate(BattleQueueType type, Lineup reserves);

 private:
  struct Chapter {
    int Id = 0, map = 1;
    std::string name;
    std::vector<int> stages;
  };
  const Chapter* chapter(int id) const { return findBy(chapters_, &Chapter::Id, id); }
  int nextStage() const;  // the first that is not passed

  std::map<int, CampaignStage> stages_;
  std::vector<Chapter> chapters_;
  std::map<int, int> stars_;  // of the passed stages
  std::map<int, StageFirst> firsts_;
  std::set<int> unlocked_;
  std::map<BattleQueueType, Lineup> lineups_, reserves_;
  BattleQueueType arrayType_ = BattleQueueType::Campaign;
  int curCampaign_ = 0, curChapter_ = 0, curMap_ = 1;
  bool known_ = false;
};
