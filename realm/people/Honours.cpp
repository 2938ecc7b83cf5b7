#include "realm/people/Honours.h"

#include <algorithm>

#include "game/net/Honour.h"
#include "game/net/Login.h"
#include "realm/aims/Deeds.h"
#include "realm/people/Heroes.h"
#include "rules/Honour.h"

namespace realm {
namespace {

// Each title is earned once.
std::vector<const Honour*> newHonours(Session& session) {
  std::vector<const Honour*> reached;
  for (const Honour& honour : honours())
    if (!contains(session.part<EarnedHonour>().earned, honour.Id) && amountOf(session, honour.deed) >= honour.amount)
      reached.push_back(&honour);
  return reached;
}

// Nobody loses the title that he bears but for a better one, or for one as good that he has just earned.
void earn(Session& session, const Honour& honour, bool isNews) {
  EarnedHonour& own = session.part<EarnedHonour>();
  own.earned.push_back(honour.Id);
  const Honour* borne = findBy(honours(), &Honour::Id, own.honour);
  if (!borne || honour.hType > borne->hType || (isNews && honour.hType == borne->hType)) own.honour = honour.Id;
}
void sendBorne(Session& session) {
  session.send(G2C_HERO_INFO{{{"honour", std::to_string(session.part<EarnedHonour>().honour)}}});
}

// Whoever comes back is not told of what he earned long ago: that would hide the news.
const Welcome GREET(+[](Session& session) {
  for (const Honour* honour : newHonours(session)) earn(session, *honour, false);
  sendBorne(session);
});
const Beat EARN(&earnHonours);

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

void earnHonours(Session& session) {
  for (const Honour* honour : newHonours(session)) {
    earn(session, *honour, true);
    sendBorne(session);
    session.result(RESULT_HONOUR_EARNED, {honour->name});
  }
}

}  // namespace realm
