// Whom the hero has invited from outside.

#include "game/net/Invite.h"
#include "realm/Realm.h"

namespace realm {
namespace {

struct Invited {
  static constexpr auto NAME = "invited";
  std::vector<std::string> names;
  FIELDS(names)
};

void sendInvited(Session& session) {
  session.send(G2C_ROLE_INVITE_FRIEND_LIST{faceBook, session.part<Invited>().names});
}

const Asked<C2G_ROLE_INVITE_FRIEND_LIST> LIST(&sendInvited);

const Answer INVITED(+[](Session& session, const C2G_ROLE_INVITE_FRIEND& message) {
  constexpr size_t MOST = 500;
  auto& names = session.part<Invited>().names;
  if (!message.name.empty() && names.size() < MOST && !contains(names, message.name)) names.push_back(message.name);
  sendInvited(session);
});

}  // namespace
}  // namespace realm
