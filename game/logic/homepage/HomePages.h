#pragma once

#include "game/logic/role/Account.h"
#include "game/net/HomePage.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> HOMEPAGE_OPEN{"HOMEPAGE_OPEN"}, HOMEPAGE_MY_DATA{"HOMEPAGE_MY_DATA"};

// The home page that the player sees, or saw last.
class HomePages : public OfAccount<HomePages> {
 public:
  const SpaceRecord& getHomepageInfo() const { return page_.space; }
  const std::vector<HomeMessage>& messages() const { return page_.messages; }
  bool isThere() const { return page_.space.roleid; }
  void receive(const G2C_SPACE& page);

 private:
  G2C_SPACE page_;
};
