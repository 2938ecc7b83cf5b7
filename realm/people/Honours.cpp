#include "realm/people/Honours.h"

#include <algorithm>

#include "game/net/Honour.h"
#include "game/net/Login.h"
#include "realm/aims/Deeds.h"
#include "realm/people/Heroes.h"
#include "rules/Honour.h"

namespace realm {
namespace {

// Nobody loses the title that he has, but for a better one.
const Honour* betterHonour(Session& session) {
  const Honour* borne = findBy(honours(), &Honour::Id, session.part<EarnedHonour>().honour);
  const Honour* best = borne;
  for (const Honour& honour : honours())
    if ((!best || honour.hType > best->hType) && amountOf(session, honour.deed) >= honour.amount) best = &honour;
  return best == borne ? nullptr : best;
}
void bear(Session& session, const Honour* better) {
  int32_t& honour = session.part<EarnedHonour>().honour;
  if (better) honour = better->Id;
  session.send(G2C_HERO_INFO{{{"honour", std::to_string(honour)}}});
}
const Welcome GREET(+[](Session& session) { bear(session, betterHonour(session)); });
const Beat EARN(+[](Session& session) {
  const Honour* better = betterHonour(session);
  if (!better) return;
  bear(session, better);
  session.result(RESULT_HONOUR_EARNED, {better->name});
});

const Answer LIST(+[](Session& session, const C2G_HONOUR_LIST&) {
  G2C_HONOUR_LIST list;
  const auto add = [&list](const Person& person) {
    if (person.honour)
      list.bearers.push_back({.roleId = person.roleId,
                              .roleName = person.roleName,
                              .body = person.body,
                              .level = person.level,
                              .honour = person.honour});
  };
  for (const Session* player : session.realm.players) add(heroOf(session.realm, player->name));
  for (const auto& [id, person] : residents(session.realm)) add(person);
  std::ranges::stable_sort(list.bearers, std::greater(), &HonourBearer::level);
  for (const Honour& honour : honours()) list.deeds.push_back({honour.Id, amountOf(session, honour.deed)});
  session.send(list);
});

}  // namespace
}  // namespace realm
