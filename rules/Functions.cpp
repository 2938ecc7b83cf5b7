#include "rules/Functions.h"

#include "rules/Tables.h"

const FunctionConfig* functionOf(std::string_view id) {
  return findBy(tableRows<FunctionConfig>(FUNCTIONS), &FunctionConfig::Id, id);
}

Gate gateOf(const FunctionConfig* function, const HeroProgress& hero) {
  if (function && function->stage && !hero.hasPassed(function->stage)) return Gate::Stage;
  return function && hero.level < function->level ? Gate::Level : Gate::Open;
}
