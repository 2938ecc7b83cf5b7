/*
 * Finds a feature's rule and tells what still shuts it for a hero, if anything.
 */
#include "rules/Functions.h"

#include "rules/Tables.h"

const FunctionConfig& functionOf(std::string_view id) {
  static const FunctionConfig OPEN;
  const FunctionConfig* rule = findBy(tableRows<FunctionConfig>(FUNCTIONS), &FunctionConfig::Id, id);
  return rule ? *rule : OPEN;
}

// Where both stage and level are lacking, the answer is Stage.
Gate gateOf(const FunctionConfig& function, const HeroProgress& hero) {
  if (hero.hasAll) return Gate::Open;
  if (function.stage && !hero.hasPassed(function.stage)) return Gate::Stage;
  return hero.level < function.level ? Gate::Level : Gate::Open;
}
