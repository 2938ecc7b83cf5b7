// Players who bring others, or tell them of the game.

#include <algorithm>

#include "engine/core/Format.h"
#include "game/net/Welfare.h"
#include "realm/Corrected.h"
#include "realm/Texts.h"
#include "realm/chat/Chat.h"
#include "realm/item/Prizes.h"
#include "realm/mail/Mail.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/people/People.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
#include "rules/Welfare.h"

namespace realm {
namespace {

// Who has brought whom. Everybody's number is good, whether he has looked it up or not.
struct Ambassadors {
  static constexpr auto NAME = "ambassadors";
  struct Guest {
    int64_t inviter = 0, guest = 0;
    FIELDS(inviter, guest)
  };
  std::vector<Guest> guests;
  FIELDS(guests)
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
      sendMail(session.realm, session.name, MAIL_PRESENTS, {realmText("earnedWithInvitations")}, goal.prize);
    else
      say(session,
          lineOf(residentsAtFirst().begin()->second, WORLD, engine::format(goal.praise, session.part<Hero>().name)));
  }
}
const Beat THANK(&thank);

const Answer AMBASSADOR(+[](Session& session, const C2G_UPDATE_AMBASSADOR_COUNT&) {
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
  const auto inviter = personNamed(session.realm, message.index);
  const int64_t id = inviter ? inviter->roleId : 0;
  const bool lives = isResident(id) || isPlayer(session.realm, id);
  if (!lives || id == heroId(session) || std::to_string(id) != message.index)
    return session.result(RESULT_INVITER_UNKNOWN);
  hero.invite_person = id;
  session.realm.common().part<Ambassadors>().guests.push_back({id, heroId(session)});
  session.result(RESULT_INVITER_THANKED, {inviter->roleName});
  tellCounted(session.realm, id, RESULT_INVITER_JOINED, RESULT_INVITERS_JOINED, hero.name);
  award(session, {{DIAMONDS, INVITED_DIAMONDS}});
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
