/*
 * Holds three separate answers of the server about marriage, each replaced whole by its own
 * receive. Two are handed out by pointer, null until told; the third is a flag that starts as
 * false.
 */
#pragma once

#include <optional>

#include "game/logic/role/Hero.h"
#include "game/net/Marriage.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> MARRIED_INFO{"MARRIED_INFO"}, SEX_INFO{"SEX_INFO"}, CANREL_INFO{"CANREL_INFO"};

inline constexpr HeroProperty<int64_t> HERO_MATE{"mateId"};  // 0: he is not married

// The hero's marriage, and whom he could marry.
class MateSystem : public OfAccount<MateSystem> {
 public:
  const G2C_MARRY_COUPLE_INFO* getMarriedList() const { return couple_ ? &*couple_ : nullptr; }
  const MateRecord* mate() const;  // nothing: he is not married
  // Null means that no G2C_TEAM_SEX has come yet; an empty list, that one came and named nobody.
  const std::vector<MateRecord>* getSexList() const { return sexes_ ? &*sexes_ : nullptr; }
  bool getCanTel() const { return canRel_; }

  void receive(const G2C_MARRY_COUPLE_INFO& message);
  void receive(const G2C_TEAM_SEX& message);
  void receive(const G2C_MARRY_TEAM_REL& message);

 private:
  std::optional<G2C_MARRY_COUPLE_INFO> couple_;
  std::optional<std::vector<MateRecord>> sexes_;
  bool canRel_ = false;
};
