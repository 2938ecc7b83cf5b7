#pragma once

#include "game/logic/activity/Activity.h"
#include "game/net/FogForest.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/EventManager.h"
#include "rules/FogForest.h"

struct ZeroErrorPass {
  int layer = 0, point = 0;
};
inline constexpr Event<ZeroErrorPass> RECV_ZERO_ERROR_PASS{"RECV_ZERO_ERROR_PASS"};
inline constexpr Event<NoArgs> FOG_FOREST_UPDATE{"FOG_FOREST_UPDATE"}, FOG_FOREST_BOSS{"FOG_FOREST_BOSS"},
    JUMP_TO_NEXT_LAYER{"JUMP_TO_NEXT_LAYER"}, JUMP_TO_NEXT_LAYER_NOW{"JUMP_TO_NEXT_LAYER_NOW"},
    FINISH_PLAYING_JUMP_EFFECT{"FINISH_PLAYING_JUMP_EFFECT"},
    LED_TO_OTHER_LAYER{"LED_TO_OTHER_LAYER"};  // by the end of the day, not by a door

// The fog forest as the server has last told of it.
struct FogForest : Activity<FogForest> {
  const ForestRecord& record() const { return record_; }
  bool isStart() const;
  int getPoint() const { return point_; }
  int getCurrentArea() const { return next_.layer; }  // behind the door that the hero has chosen
  std::optional<int> prizeState(int layer) const;     // 1: it can be claimed, 0: it is claimed; nothing: not reached
  bool isDown(int pet) const;                         // it has no health left in there
  static void requestStart() { Send<C2G_FOG_FOREST_ENTER>({true}); }
  static void requestStop() { Send<C2G_FOG_FOREST_ENTER>({false}); }
  void hideDoorsAndBoss();
  void updateScene();  // the hero stands on the new layer

  void receive(const G2C_FOG_FOREST& message);
  void receive(const G2C_FOG_FOREST_POINT& message);
  void receive(const G2C_FOG_FOREST_JUMP& message);

 private:
  ForestRecord record_;
  int point_ = 0;
  G2C_FOG_FOREST_JUMP next_;
};
