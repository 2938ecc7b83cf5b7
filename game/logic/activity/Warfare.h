#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/Warfare.h"
#include "launch/framework/EventManager.h"

// News of all tournaments alike: a window that hears them looks at its own.
inline constexpr Event<NoArgs> WARFARE_DETAIL{"WARFARE_DETAIL"},
    WARFARE_STAGE_UPDATE{"WARFARE_STAGE_UPDATE"},  // it has come further
    WARFARE_APPLYLIST_REC{"WARFARE_APPLYLIST_REC"}, WARFARE_PREPARE{"WARFARE_PREPARE"},
    WARFARE_FIGHTS{"WARFARE_FIGHTS"};

// A tournament as the server has last told of it.
struct Tournament {
  explicit Tournament(WarfareKind which) : kind(which) {}
  void askForStage() const;
  void askForDetail() const;
  void askForPrepare() const;  // the hero waits for his matches
  void leave();
  bool isInside() const;  // the hero's waiting room is there
  void askForFights() const;
  void askForRanks() const;
  void askForPoint() const;
  void bet(int64_t side) const;

  WUDOU_STAGE stage() const { return detail ? detail->state.stage : WUDOU_STAGE{}; }
  bool mayFight() const { return detail && detail->isApply && !detail->isFailWar; }

  const WarfareKind kind;
  std::optional<G2C_WUDOU_DETAIL> detail;
  std::optional<G2C_WUDOU_PREPARE> prepare;
  G2C_WUDOU_LIST favourites;
  std::optional<G2C_WUDOU_LIST> applied, ranks;
  std::optional<std::vector<WarfareFight>> fights;
  int points = 0;  // news of them are news of the hero
};

struct Warfare : Activity<Warfare>, Tournament {
  Warfare() : Tournament(WARFARE_SOLO) {}
};
struct TeamWarfare : Activity<TeamWarfare>, Tournament {
  TeamWarfare() : Tournament(WARFARE_TEAM) {}
};
struct GlobalWarfare : Activity<GlobalWarfare>, Tournament {
  GlobalWarfare() : Tournament(WARFARE_GLOBAL) {}
  bool isTested = false;  // a developer comes in at any hour
};
inline constexpr auto GLOBAL_WUDOU = "wudou";  // what the hero is on the cross-server for

Tournament& tournament(WarfareKind kind);
std::string roundName(int round);  // "Semi-final"
