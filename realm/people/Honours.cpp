#include "realm/people/Honours.h"

#include <algorithm>

#include "game/net/Honour.h"
#include "game/net/Login.h"
#include "realm/aims/Deeds.h"
#include "realm/people/Heroes.h"
#include "rules/Honour.h"

namespace realm {
namespace {

void sendHonour(Session& session) {
  session.send(G2C_HERO_INFO{{{"honour", std::to_string(session.part<EarnedHonour>().honour)}}});
}
const Welcome GREET(&sendHonour);

// Nobody loses the title that he has, but for a better one.
const Beat EARN(+[](Session& session) {
  int32_t& borne = session.part<EarnedHonour>().honour;
  const Honour* best = findBy(honours(), &Honour::Id, borne);
  for (const Honour& honour : honours())
    if ((!best || honour.hType > best->hType) && amountOf(session, honour.deed) >= honour.amount) best = &honour;
  if (!best || best->Id == borne) return;
  borne = best->Id;
  sendHonour(session);
  session.result(RESULT_HONOUR_EARNED, {best->name});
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
