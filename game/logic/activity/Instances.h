#pragma once

#include <optional>

#include "game/logic/activity/ExcitePrizes.h"
#include "game/net/Instances.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<Instance> INSTANCE_LAYER_UPDATE{"INSTANCE_LAYER_UPDATE"},
    INSTANCE_FIELD_UPDATE{"INSTANCE_FIELD_UPDATE"};
inline constexpr Event<G2C_DEAD_FIELD_TIME> DEAD_FIELD_TIME{"DEAD_FIELD_TIME"};
inline constexpr Event<G2C_INSTANCE_PASS> INSTANCE_PASS{"INSTANCE_PASS"};  // the hero has cleared a layer

std::vector<FirstPrize> prizesFor(const std::vector<LayerTier>& layers);

// An instance with layers, as the server has last told of it, and what the hero can say to it.
class LayeredInstance {
 public:
  struct Orders {
    void (*queryLayer)();
    void (*enter)();
    void (*queryField)();
    void (*useSkill)(int skill);
    void (*fight)();
    void (*exit)();
  };
  LayeredInstance(Instance which, const Orders& says) : instance(which), orders(says) {}
  static LayeredInstance& of(Instance instance);

  const Instance instance;
  const Orders orders;
  const std::optional<G2C_INSTANCE_LAYER>& getLayerInfo() const { return layer_; }  // nothing before it has answered
  const std::optional<G2C_INSTANCE_FIELD>& getFieldInfo() const { return field_; }
  bool isStart() const;    // the hero is in its room
  int shownLayer() const;  // within those that there are
  bool isCleared() const;  // every layer, for this week
  void stop();             // he leaves, and the room closes, whatever the server says
  bool isNews() const;     // its layers have begun anew, and he has not looked since
  void look() const;

  void receive(const G2C_INSTANCE_LAYER& layer);
  void receive(const G2C_INSTANCE_FIELD& field);
  void receive(const G2C_DEAD_FIELD_TIME& time);

 private:
  std::optional<G2C_INSTANCE_LAYER> layer_;
  int64_t weekEnds_ = 0;  // on that day
  std::optional<G2C_INSTANCE_FIELD> field_;
};

struct AbsoZone : Activity<AbsoZone>, LayeredInstance {  // the dead field
  AbsoZone();
  static bool isActivityOpen();
};
struct RuinZone : Activity<RuinZone>, LayeredInstance {
  RuinZone();
};
struct KnightCopy : Activity<KnightCopy>, LayeredInstance {
  KnightCopy();
};
