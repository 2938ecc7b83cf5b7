#pragma once

#include "realm/nationMap/NationWorld.h"

namespace realm {

// What a hero has done today.
struct NationDay {
  static constexpr auto NAME = "nationDay";
  int64_t day = 0;
  int32_t bought = 0;
  std::vector<int32_t> raids = {0, 0};  // in the city and in the world
  FIELDS(day, bought, raids)
};
// What the hero's own house makes.
struct NationHome {
  static constexpr auto NAME = "nationHome";
  int64_t fetched = 0;
  FIELDS(fetched)
};

// What a hero sees of the nation war.
struct NationView {
  Session& session;
  G2C_GUOZHAN_PLAYER player() const;
  G2C_GUOZHAN_PAGE page(int page) const;  // 0: the city
  G2C_GUOZHAN_POINT point(const WarPoint& point) const;
  G2C_GUOZHAN_CITY city(int server) const;
  G2C_GUOZHAN_MY_POINTS points() const;
  G2C_GUOZHAN_QUEUES queues() const;
  G2C_GUOZHAN_MASS_ATTACKS massAttacks() const;
  G2C_GUOZHAN_RANK rank() const;

  NationDay& today() const;
  void tellBought(int count) const;  // points, today
  int raidsLeft(const WarPoint& point) const;
  int homeStore() const;  // what lies in his house
};

}  // namespace realm
