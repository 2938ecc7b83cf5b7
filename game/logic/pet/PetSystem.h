#pragma once

#include <map>
#include <vector>

#include "engine/draw/Geometry.h"
#include "game/logic/role/Account.h"
#include "game/net/Pet.h"
#include "launch/framework/EventManager.h"
#include "rules/Growth.h"
#include "rules/PetConfig.h"
#include "rules/PetGrowth.h"

inline constexpr Event<NoArgs> PET_UPDATE{"PET_UPDATE"}, PET_LIST_UPDATE{"PET_LIST_UPDATE"};

// The hero's pets, and what every pet is.
class PetSystem : public OfAccount<PetSystem> {
 public:
  PetSystem();
  const PetTemplate* config(int entry) const;  // nothing for an unknown pet
  const std::map<int, PetTemplate>& configs() const { return config_; }
  const PetRecord* getPetInfoEntry(int entry) const;                      // nothing when the hero has none
  const std::vector<PetRecord>& getPetInfoList() const { return pets_; }  // the best first
  int getPetOfBreakThroughItem(int item) const;                           // the one pet whose charm it is, or 0
  int getMagicStoneLevel(int entry, int magicStone) const;                // of the bond that opens the slot, or 0
  using Order = bool (*)(const PetRecord&, const PetRecord&);
  std::vector<PetRecord> getPetInfoListBySort(Order order) const;
  void receive(std::vector<PetRecord> pets);

  static std::string getPetIconImage(int entry) { return "touXiang_pet" + std::to_string(entry); }
  static std::string getMonsterIconImage(int entry) { return "touXiang_monster" + std::to_string(entry); }
  // The experience that a level needs, and whether there is a level above it.
  static std::pair<int, bool> getPetMaxExpByLevel(int level, int quality) {
    return {petExpOf(level, quality), level < TOP_LEVEL};
  }
  std::string getPetQualityCase(int entry) const;
  Colour colour(int entry) const;

 private:
  std::map<int, PetTemplate> config_;
  std::vector<PetLinkAwake> bonds_;
  std::vector<PetRecord> pets_;
};

// How much stronger one of the hero's pets is going to be.
int gainOfStar(const PetRecord& pet);
int gainOf(const PetGrowthStep& step, const PetRecord& pet);
