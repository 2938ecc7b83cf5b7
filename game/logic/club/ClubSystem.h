#pragma once

#include <algorithm>
#include <optional>
#include <vector>

#include "game/logic/role/Hero.h"
#include "game/net/Duel.h"
#include "game/net/Legion.h"
#include "game/net/People.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> GET_CLUB_MENBER_LIST{"GET_CLUB_MENBER_LIST"};

inline constexpr Event<NoArgs> FACTION_INFO_UPDATE{"FACTION_INFO_UPDATE"}, FACTION_LIST_UPDATE{"FACTION_LIST_UPDATE"};

inline constexpr Event<NoArgs> LEGION_PK_INFO{"LEGION_PK_INFO"}, LEGION_CHALLENGES{"LEGION_CHALLENGES"};
inline constexpr Event<std::string> LEGION_PK_CHAT{"LEGION_PK_CHAT"};  // what the opponent says

inline constexpr HeroProperty<int64_t> HERO_LEGION{"faction"},
    HERO_POST{"factionPos"};  // one of opFactionOfficeOptions
inline constexpr HeroProperty<std::string> HERO_LEGION_NAME{"factionName"};

// The hero's legion, and the union that it belongs to.
class ClubSystem : public OfAccount<ClubSystem> {
 public:
  const std::vector<PersonRecord>& getClubMenberList() const { return members_; }
  const std::vector<ClubEffect>& getFactionBuildBattleEffect() const { return effects_; }  // of its buildings
  bool GetIsHaveUnion() const { return !union_.empty(); }
  std::string GetUnionFactonName(int legion) const;     // empty for one that is no ally
  static std::string getPosNameByPos(int post);         // empty for none
  static std::string getClubIconImageByType(int icon);  // the emblem 1 to 8; empty for another number
  const LegionPkInfo* getLegionPkInfo() const {
    return legionPk_.myInfo.id ? &legionPk_ : nullptr;
  }  // while there is one
  bool isChallengeOver(int64_t challenger) const { return challengers_ && !contains(*challengers_, challenger); }
  const G2C_FACTION_INFO& getFactionInfo() const { return info_; }           // an id of 0: the hero is in none
  const std::vector<LegionRecord>& getFactionList() const { return list_; }  // those that he can join
  static bool isHeroClubChief() { return GetHeroProperty(HERO_POST) == opFactionOfficeOptions::LEADER; }
  void receive(const G2C_FACTION_INFO& message);
  void receive(const G2C_FACTION_LIST& message);
  void receiveMembers(std::vector<PersonRecord> members);
  void receiveEffects(std::vector<ClubEffect> effects) { effects_ = std::move(effects); }
  void receiveUnion(std::vector<UnionLegion> legions) { union_ = std::move(legions); }
  void receiveLegionPk(LegionPkInfo info);
  void receive(const G2C_CHANNEL_CHALLENGES& message);

 private:
  std::vector<PersonRecord> members_;
  std::vector<ClubEffect> effects_;
  std::vector<UnionLegion> union_;
  LegionPkInfo legionPk_;
  std::optional<std::vector<int64_t>> challengers_;
  G2C_FACTION_INFO info_;
  std::vector<LegionRecord> list_;
};
