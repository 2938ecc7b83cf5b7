/*
 * Decides from the hero's level, his passed stages and his save record whether a feature is open.
 * The silent check and the one that answers the player share one gateOf, so they cannot disagree.
 */
#include "realm/role/Functions.h"

#include "realm/campaign/Campaign.h"
#include "realm/lineup/Lineups.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

Gate gateOf(Session& session, std::string_view function) {
  const Hero& hero = session.part<Hero>();
  return ::gateOf(functionOf(function),
                  {.level = hero.level,
                   .hasAll = !hero.saveRecord[ALL_FUNCTIONS].isNothing(),
                   .hasPassed = [&](int stage) { return contains(session.part<Lineups>().passed, stage); }});
}

}  // namespace

bool isFuncOpen(Session& session, std::string_view function) { return gateOf(session, function) == Gate::Open; }

bool mayUse(Session& session, std::string_view function) {
  const Gate gate = gateOf(session, function);
  if (gate == Gate::Open) return true;
  const auto& [id, level, stage, title, windows] = functionOf(function);
  if (gate == Gate::Level)
    session.result(RESULT_FEATURE_LEVEL, {title, std::to_string(level)});
  else
    session.result(RESULT_FEATURE_STAGE, {title, nearestStage(stage).name});
  return false;
}

// Being built at the first call, the map is ready for static Gated objects, in whatever order the
// source files are initialised.
std::map<uint16_t, const char*>& gates() {
  static std::map<uint16_t, const char*> all;
  return all;
}

}  // namespace realm
