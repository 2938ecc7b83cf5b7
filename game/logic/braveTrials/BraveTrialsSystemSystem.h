/*
 * Offers the state of a trial run in two ways: events that carry the server's message, and getters
 * for whoever comes later. Each optional is empty until its message arrives, and destory empties
 * them again except for the points.
 */
#pragma once

#include <optional>
#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/BraveTrials.h"
#include "launch/framework/EventManager.h"

// This one and BRAVE_SHENDING_INFO have no getter behind them: a listener that registers too late
// has missed the message.
inline constexpr Event<G2C_DRAGON_QUEST_START> BRAVE_START_INFO{"BRAVE_START_INFO"};
inline constexpr Event<G2C_DRAGON_QUEST_INFO> BRAVE_MAIN_INFO{"BRAVE_MAIN_INFO"};
inline constexpr Event<G2C_DRAGON_QUEST_TEAM> BRAVE_TEAM_INFO{"BRAVE_TEAM_INFO"};
inline constexpr Event<G2C_DRAGON_QUEST_BOSSHP> BRAVE_BOSSHP_INFO{"BRAVE_BOSSHP_INFO"};
inline constexpr Event<G2C_DRAGON_QUEST_EVENT> BRAVE_SHENDING_INFO{"BRAVE_SHENDING_INFO"};
inline constexpr Event<G2C_DRAGON_QUEST_POINT> BRAVE_SHOP_INFO{"BRAVE_SHOP_INFO"};

// The run through the brave trials, as far as the server has told of it.
class BraveTrialsSystemSystem : public OfAccount<BraveTrialsSystemSystem> {
 public:
  // The getters return references to the members, so what they show changes with the next message
  // or with destory.
  const std::optional<G2C_DRAGON_QUEST_INFO>& getBraveTInfo() const { return run_; }
  const std::optional<G2C_DRAGON_QUEST_TEAM>& getTeamInfo() const { return team_; }  // nothing: the hero is alone
  const std::optional<G2C_DRAGON_QUEST_BOSSHP>& getBossInfo() const { return boss_; }
  const std::vector<PetHealth>& getHpInfo() const { return health_; }                // of the pets that have fought
  const std::optional<G2C_DRAGON_QUEST_POINT>& getPoint() const { return points_; }  // to be spent
  // Static, for it touches no member: being inside is noted apart from the run's data.
  static void setInside(bool on);
  void destory() override;  // forgets the run

  void receive(const G2C_DRAGON_QUEST_INFO& run);
  void receive(const G2C_DRAGON_QUEST_TEAM& team);
  void receive(const G2C_DRAGON_QUEST_BOSSHP& boss);
  void receive(const G2C_DRAGON_QUEST_HPRP& health);
  void receive(const G2C_DRAGON_QUEST_POINT& points);

 private:
  std::optional<G2C_DRAGON_QUEST_INFO> run_;
  std::optional<G2C_DRAGON_QUEST_TEAM> team_;
  std::optional<G2C_DRAGON_QUEST_BOSSHP> boss_;
  std::optional<G2C_DRAGON_QUEST_POINT> points_;
  std::vector<PetHealth> health_;
};
