#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/Fairy.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> FAIRY_UPDATE{"FAIRY_UPDATE"}, FAIRY_PROMOTE_UPDATE{"FAIRY_PROMOTE_UPDATE"},
    FAIRY_SKILL_PROMOTE{"FAIRY_SKILL_PROMOTE"}, FAIRY_SKILL_HOLE{"FAIRY_SKILL_HOLE"},
    FAIRY_PEARL_RECAST{"FAIRY_PEARL_RECAST"};  // a reroll has brought something; after the update of its answer

struct Item;

inline constexpr int PEARL_DIGITS = 4;  // behind the point, of what a pearl gives

// How good a pearl's rolled value is, and the colour that tells.
struct PearlGrade {
  int grade = 1;  // to 6
  const char* colour = "white";
};

// The hero's companion spirits, and how far their skills have come.
class FairySystem : public OfAccount<FairySystem> {
 public:
  FairySystem();
  const FairyTables& tables() const { return tables_; }
  const std::vector<FairyRecord>& getFairyList() const { return fairies_; }  // windows show the first
  const FairyRecord* getFairyInfo(int64_t id) const;
  bool isGrownUp() const;                                            // the first
  bool mayEat(int food) const;                                       // the one at its window, the best in the bag
  int model(const FairyRecord& fairy) const;                         // its figure; 0 for an unknown kind or level
  Item* getWornEquip(const FairyRecord& fairy, int itemType) const;  // nothing for an empty slot
  std::vector<Item*> getAllFairyEquipList() const;                   // worn by companions
  bool notHaveEquip(int itemType) const;                             // neither worn nor in the bag

  // Nothing before the server has told.
  const FairySkills* getSkillProList() const { return hasSkills_ ? &skills_ : nullptr; }
  bool getSkillPromoResult() const { return promoted_; }  // of the last attempts
  bool getSkillHoleResult() const { return punched_; }
  const FairySkillConfig& skill(int skillId) const;       // empty for an unknown one
  std::vector<FairySkillConfig> firstSkills() const;      // those to learn, by the level that they need
  const FairySkillConfig& grownSkill(int skillId) const;  // what a first level's skill has become
  std::string getSkillIcon(int skillId) const;
  bool isSlotOpen(const FairyRecord& fairy, int slot) const;  // 1 to 10
  bool canUseMoreSkills() const;                              // the first companion
  bool hasLearnedAll() const;                                 // every skill, to its highest level
  // Why the companion needs such a thing no more; nothing while it does, and of what is not for it.
  const char* whyNeedless(int item) const;

  const FairyPearl* getPearlInfo(int pearl) const;  // of the first companion, from 1
  int getPearlValue(int pearl) const;               // the progress at its level
  const G2C_FAIRY_PEARL_RECAST* getRebuildInfo() const { return recast_.index ? &recast_ : nullptr; }
  void dropRebuild() { recast_ = {}; }
  std::string getPearlPropertyName(int word) const;
  PearlGrade getPearlRangeColor(int word, double rolled) const;
  std::vector<std::string> getFairyPearlEffect() const;  // what plays around the companion, by name
  // The words of a pearl with what they are worth at a level: "Attack+12.5, Critical hits+0.28%".
  std::string pearlText(int pearl, int level, const std::vector<int32_t>& words, double rolled) const;
  std::string pearlValueText(int pearl, int level, int word, double rolled) const;  // "12.5"

  void receive(const G2C_FAIRIES& message);
  void receive(const G2C_FAIRY_SKILL_LEVEL_UP_DATA& message);
  void receive(const G2C_FAIRY_SKILL_LEVEL_UP& message);
  void receive(const G2C_FAIRY_PUNCH_HOLE& message);
  void receive(const G2C_FAIRY_PEARL_RECAST& message);

 private:
  void onHeroInfo();
  void onItems();
  FairyTables tables_;
  std::vector<FairyRecord> fairies_;
  FairySkills skills_;
  G2C_FAIRY_PEARL_RECAST recast_;
  bool hasSkills_ = false, promoted_ = false, punched_ = false;
  int64_t heroLevel_ = 0;
  std::vector<std::array<int64_t, 3>> worn_;  // each piece with who wears it and its level
};
