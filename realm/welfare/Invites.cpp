// Whom the hero has invited from outside, and what that gives him.

#include "rules/Invites.h"

#include "game/net/Invite.h"
#include "realm/Realm.h"
#include "realm/mail/Mail.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// Keeps a list of invited names for the hero, mails a prize for each tier that its length reaches,
// and sends the list back. A new name is stored first, then paid for, then shown, so the reply
// already holds it.
struct Invited {
  static constexpr auto NAME = "invited";
  std::vector<std::string> names;
  int32_t paid = 0;  // for so many of them
  FIELDS(names, paid)
};

void sendInvited(Session& session) {
  session.send(G2C_ROLE_INVITE_FRIEND_LIST{faceBook, session.part<Invited>().names});
}

const Asked<C2G_ROLE_INVITE_FRIEND_LIST> LIST(&sendInvited);

void payFor(Session& session, Invited& invited) {
  static const auto tiers = tableRows<InviteFriendPrize>("Friend/InviteFriendPrize.csv");
  const int count = int(invited.names.size());
  // A tier is paid when the count passes it: with 3 paid and 5 names, tiers 4 and 5 are mailed,
  // and 3 is not mailed again.
  for (const InviteFriendPrize& tier : tiers)
    if (tier.num > invited.paid && tier.num <= count)
      sendMail(session.realm, session.name, MAIL_INVITED, {tier.num}, tier.prize);
  invited.paid = count;
}

const Answer INVITED(+[](Session& session, const C2G_ROLE_INVITE_FRIEND& message) {
  constexpr size_t MOST = 500, LONGEST = 100;
  Invited& invited = session.part<Invited>();
  auto& names = invited.names;
  const bool isName = !message.name.empty() && message.name.size() <= LONGEST;
  // An empty, overlong or repeated name adds nothing, yet the list is still sent.
  if (isName && names.size() < MOST && !contains(names, message.name)) names.push_back(message.name);
  payFor(session, invited);
  sendInvited(session);
});

}  // namespace
}  // namespace realm
