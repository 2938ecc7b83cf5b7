/*
 * Runs three layered instances through one class. A message from the server names its instance,
 * of() finds the object, and receive() stores the layer or field before it raises the event. What
 * the hero says goes the other way through Orders, a table of functions that each constructor
 * fills with its own message types. Whether he is in a room is held by Stay, under the entry of
 * ROOMS for that instance.
 */
#include "game/logic/activity/Instances.h"

#include <algorithm>

#include "game/logic/activity/Aims.h"
#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/activity/Stay.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Calendar.h"

namespace {

// Looked up with int(instance), so the order has to follow the values of Instance; the empty first
// entry fills index 0.
const Stay ROOMS[]{{}, {{"AbsoZoneHouseFrame"}}, {{"RuinZoneHouseFrame"}}, {{"KnightHouseFrame"}}};  // by instance

void onLayer(const G2C_INSTANCE_LAYER& message) { LayeredInstance::of(message.instance).receive(message); }
ON_SERVER_MESSAGE(G2C_INSTANCE_LAYER, onLayer);
void onField(const G2C_INSTANCE_FIELD& message) { LayeredInstance::of(message.instance).receive(message); }
ON_SERVER_MESSAGE(G2C_INSTANCE_FIELD, onField);
ON_SERVER_MESSAGE(G2C_DEAD_FIELD_TIME, passTo<AbsoZone>);

ON_SERVER_MESSAGE(G2C_INSTANCE_PASS, announce<INSTANCE_PASS>);

const Waits REWARD_OF_THE_RUINS("dead_field",
                                [] { return GetActivity<ExcitePrizes>().isAnyReady("singleDeadPersonal"); }),
    REWARD_OF_THE_FIELD("fieldPrize", [] { return GetActivity<ExcitePrizes>().isAnyReady("singleDead"); });

const Waits WEEK_OF_THE_RUINS("dead_fieldWeek", [] { return GetActivity<RuinZone>().isNews(); }),
    WEEK_OF_THE_KNIGHTS("knightsWeek", [] { return GetActivity<KnightCopy>().isNews(); });

constexpr auto LOOKED_AT = "layersLookedAt";  // on this device, by the end of the week
constexpr int64_t DAY = 86400;

// The lambdas capture nothing and so turn into the plain function pointers of Orders. The message
// types are told apart by their place alone: with Enter and Exit swapped, the hero would leave
// when he means to enter.
template <class Layer, class Enter, class Field, class Use, class Fight, class Exit>
constexpr LayeredInstance::Orders ORDERS{[] { Send<Layer>(); }, [] { Send<Enter>(); },
                                         [] { Send<Field>(); }, [](int skill) { Send<Use>({skill}); },
                                         [] { Send<Fight>(); }, [] { Send<Exit>(); }};

const RegisterFirstPrizes RUINS({.page = 4,
                                 .exciteType = "singleDeadPersonal",
                                 .function = GuideFuncDefine::FIELD_FUNC_HUODONG,
                                 .titleKey = "DAILY_AIM_CONTENT15",
                                 .tipKey = "DAILY_AIM_CONTENT16",
                                 .window = "RuinZone",
                                 .rows = [] { return prizesFor(RuinZoneExcite()); }});

}  // namespace

std::vector<FirstPrize> prizesFor(const std::vector<LayerTier>& layers) {
  std::vector<FirstPrize> rows;
  for (const LayerTier& tier : layers) rows.push_back({tier.index, tier.layer, prizesOf(tier)});
  return rows;
}

AbsoZone::AbsoZone()
    : LayeredInstance(Instance::DeadField,
                      ORDERS<C2G_DEAD_FIELD_LAYER_INFO, C2G_ENTER_DEAD_FIELD, C2G_DEAD_FIELD_INFO,
                             C2G_USE_SKILL_DEAD_FIELD, C2G_CREATE_FIGHT_DEAD_FIELD, C2G_EXIT_DEAD_FIELD>) {}
RuinZone::RuinZone()
    : LayeredInstance(Instance::RuinZone, ORDERS<C2G_DEAD_FIELD_PERSONAL_LAYER, C2G_ENTER_DEAD_FIELD_PERSONAL,
                                                 C2G_DEAD_FIELD_INFO_PERSONAL, C2G_USE_SKILL_DEAD_FIELD_PERSONAL,
                                                 C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL, C2G_EXIT_DEAD_FIELD_PERSONAL>) {}
KnightCopy::KnightCopy()
    : LayeredInstance(Instance::KnightCopy,
                      ORDERS<C2G_COMBATTEAM_PVE_LAYER, C2G_ENTER_COMBATTEAM_PVE, C2G_COMBATTEAM_PVE_INFO,
                             C2G_USE_SKILL_COMBATTEAM_PVE, C2G_CREATE_FIGHT_COMBATTEAM_PVE, C2G_EXIT_COMBATTEAM_PVE>) {}

// Whatever is neither of the first two ends at KnightCopy, so a further instance needs a line of
// its own here.
LayeredInstance& LayeredInstance::of(Instance instance) {
  if (instance == Instance::DeadField) return GetActivity<AbsoZone>();
  if (instance == Instance::RuinZone) return GetActivity<RuinZone>();
  return GetActivity<KnightCopy>();
}

bool AbsoZone::isActivityOpen() {
  return calendarRow("DEADFIELD").isHeld(Engine::current().clock.local(GetServerTime()));
}

// After the last layer the server counts one further: with a maxlayer of 10, layer 11 is shown as
// 10 and isCleared() is true. Before the first answer it is layer 1. The clamp needs a maxlayer of
// at least 1.
int LayeredInstance::shownLayer() const {
  return std::clamp(layer_ ? layer_->layer : 1, 1, rulesOf(instance).maxlayer);
}
bool LayeredInstance::isCleared() const { return layer_ && layer_->layer > rulesOf(instance).maxlayer; }

bool LayeredInstance::isNews() const {
  if (!layer_ || layer_->layer > 1 || GetHeroProperty(HERO_LEVEL) < rulesOf(instance).limitLevel) return false;
  const std::string looked = Config::getInstance().getRoleSetting(LOOKED_AT, std::to_string(int(instance)));
  // weekEnds_ is reckoned from the hour of the message, so it shifts within a week: told at 20:00
  // with 5 days left and at 8:00 next morning with 4, it falls by 12 hours, which is no news. A
  // new week adds about 7 days, which is more than 3. If he has never looked, 0 is read and it is
  // news.
  return weekEnds_ - readNumber(looked).value_or(0) > 3 * DAY;  // at whatever hour of its day he has looked
}
void LayeredInstance::look() const {
  // Before the first answer weekEnds_ is 0, and writing that would wipe out the week he has really
  // looked at.
  if (layer_) Config::getInstance().setRoleSetting(LOOKED_AT, std::to_string(int(instance)), std::to_string(weekEnds_));
}

bool LayeredInstance::isStart() const { return isIn(ROOMS[int(instance)]); }
// The room is closed before the order goes out and without waiting for an answer; receive() then
// keeps a late field message from opening it again.
void LayeredInstance::stop() {
  noteStay(ROOMS[int(instance)], false);
  orders.exit();
}

void LayeredInstance::receive(const G2C_INSTANCE_LAYER& layer) {
  layer_ = layer;
  weekEnds_ = GetServerTime() + layer.change * DAY;
  FireEvent(INSTANCE_LAYER_UPDATE, instance);
}
void LayeredInstance::receive(const G2C_INSTANCE_FIELD& field) {
  // Leaving any of the three instances counts here, not just this one. A field that says he is
  // outside is still taken.
  const bool leaves = isUnderWay<C2G_EXIT_DEAD_FIELD, C2G_EXIT_DEAD_FIELD_PERSONAL, C2G_EXIT_COMBATTEAM_PVE>();
  if (leaves && field.inside) return;  // told before he has left, and would lead him in again
  field_ = field;
  noteStay(ROOMS[int(instance)], field.inside);
  FireEvent(INSTANCE_FIELD_UPDATE, instance);
}
void LayeredInstance::receive(const G2C_DEAD_FIELD_TIME& time) {
  // The times only amend a field that is already known; without one they are dropped and no event
  // is raised.
  if (!field_) return;
  field_->beginTime = time.beginTime;
  field_->deadLineTime = time.deadLineTime;
  FireEvent(DEAD_FIELD_TIME, time);
}
