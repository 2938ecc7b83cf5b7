// Players who bring others, or tell them of the game.

#include <algorithm>

#include "engine/core/Format.h"
#include "game/net/Welfare.h"
#include "realm/Corrected.h"
#include "realm/chat/Chat.h"
#include "realm/item/Prizes.h"
#include "realm/mail/Mail.h"
#include "realm/people/Absence.h"
#include "realm/people/People.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
#include "rules/Welfare.h"

namespace realm {
namespace {

// Who has brought whom. A number is good from the moment at which its player looked it up to pass it on.
struct Ambassadors {
  static constexpr auto NAME = "ambassadors";
  struct Guest {
    int64_t inviter = 0, guest = 0;
    FIELDS(inviter, guest)
  };
  std::vector<PersonRecord> inviters;
  std::vector<Guest> guests;
  FIELDS(inviters, guests)
};
struct Invitations {  // of one player
  static constexpr auto NAME = "invitations";
  int64_t since = 0;   // he has looked up his number
  int32_t thanks = 0;  // that he has had, goal by goal
  FIELDS(since, thanks)
};

const Corrected SINCE(+[](Invitations& own, int64_t now) { noLater(own.since, now); });

const std::vector<AmbassadorAchieve>& goals() {
  static const auto rows = tableRows<AmbassadorAchieve>("Welfare/AmbassadorAchieve.csv");
  return rows;
}

// The players that live here pass the number on, and now and then somebody comes with it.
int guestsOf(Session& session) {
  constexpr int64_t ONE_IN = 2 * DAY;
  const int64_t since = session.part<Invitations>().since;
  const int64_t ofOthers = since && !goals().empty() ? (session.realm.now() - since) / ONE_IN : 0;
  return (ofOthers ? int(std::min<int64_t>(ofOthers, goals().back().need)) : 0) +
         int(std::ranges::count(session.realm.common().part<Ambassadors>().guests, heroId(session),
                                &Ambassadors::Guest::inviter));
}

void thank(Session& session) {
  int32_t& thanks = session.part<Invitations>().thanks;
  while (size_t(thanks) < goals().size() && guestsOf(session) >= goals()[size_t(thanks)].need) {
    const AmbassadorAchieve& goal = goals()[size_t(thanks++)];
    if (goal.ptype == 1)
      sendMail(session.realm, session.name, MAIL_PRESENTS, {"your invitations"}, goal.prize);
    else
      say(session,
          lineOf(residentsAtFirst().begin()->second, WORLD, engine::format(goal.praise, session.part<Hero>().name)));
  }
}
const Beat THANK(&thank);

const Answer AMBASSADOR(+[](Session& session, const C2G_UPDATE_AMBASSADOR_COUNT&) {
  auto& inviters = session.realm.common().part<Ambassadors>().inviters;
  if (!findBy(inviters, &PersonRecord::roleId, heroId(session))) inviters.push_back(heroRecord(session));
  int64_t& since = session.part<Invitations>().since;
  if (!since) since = session.realm.now();
  G2C_AMBASSADOR answer{guestsOf(session), {}};
  for (const AmbassadorAchieve& goal : goals())
    answer.achievements.push_back({answer.invited >= goal.need, goal.need, answer.invited});
  session.send(answer);
});

const Answer INVITEE(+[](Session& session, const C2G_AMBASSADOR_INVITEE& message) {
  Hero& hero = session.part<Hero>();
  if (!hero.bought) return session.result(RESULT_INVITER_EARLY);
  if (hero.invite_person) return session.result(RESULT_INVITER_KNOWN);
  auto& [inviters, guests] = session.realm.common().part<Ambassadors>();
  std::vector<PersonRecord> all = inviters;
  for (const auto& [id, person] : residentsAtFirst()) all.push_back(person);
  for (const PersonRecord& inviter : all) {
    if (std::to_string(inviter.roleId) != message.index || inviter.roleId == heroId(session)) continue;
    hero.invite_person = inviter.roleId;
    guests.push_back({inviter.roleId, heroId(session)});
    session.result(RESULT_INVITER_THANKED, {inviter.roleName});
    tellCounted(session.realm, inviter.roleId, RESULT_INVITER_JOINED, RESULT_INVITERS_JOINED, hero.name);
    return award(session, {{DIAMONDS, INVITED_DIAMONDS}});
  }
  session.result(RESULT_INVITER_UNKNOWN);
});

// --- the game told to others

constexpr int RATING_PAGE = 33;

// Nobody is asked to rate this game: it has no official page that he could be sent to.
void sendOutList(Session& session) { session.send(G2C_WELFARE_OUT{{RATING_PAGE}}); }
const Welcome GREET(&sendOutList);

const Answer SHARE(+[](Session& session, const C2G_PLAT_DAILY_SHARE& message) {
  static const auto prizes = tableRows<SharePrize>("Welfare/DailySharePrize.csv");
  const SharePrize* prize = findBy(prizes, &SharePrize::key, message.platKey);
  auto& records = session.part<Hero>().saveRecord.names();
  if (prize && records[FIRST_SHARES].names().emplace(message.platKey, 1).second) award(session, prize->reward);
  sendOutList(session);
});

}  // namespace
}  // namespace realm
