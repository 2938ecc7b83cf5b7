#include "realm/role/Functions.h"

#include "realm/lineup/Lineups.h"
#include "realm/role/Hero.h"
#include "rules/Functions.h"
#include "rules/Tables.h"

namespace realm {

bool isFuncOpen(Session& session, const std::string& function) {
  static const auto functions = rowsBy(&FunctionConfig::Id, tableRows<FunctionConfig>(FUNCTIONS));
  const FunctionConfig* found = valueAt(functions, function);
  return !found || !session.part<Hero>().saveRecord[ALL_FUNCTIONS].isNothing() ||
         (session.part<Hero>().level >= found->level &&
          (!found->stage || contains(session.part<Lineups>().passed, found->stage)));
}

}  // namespace realm
