#pragma once

#include <optional>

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
  // How many he can still have today; nothing: the server sets no limit.
  std::optional<int> giftsLeft() const { return giftsLeft_; }
  void receive(const G2C_SPACE& page);
  void receive(const G2C_SPACE_GIFTS& gifts) { giftsLeft_ = gifts.left; }

 private:
  G2C_SPACE page_;
  std::optional<int> giftsLeft_;
};
