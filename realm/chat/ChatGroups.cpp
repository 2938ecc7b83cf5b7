// Groups of players who talk among themselves.

#include "realm/chat/ChatGroups.h"

#include <algorithm>
#include <ranges>

#include "game/net/ChatGroup.h"
#include "realm/ByBeat.h"
#include "realm/Texts.h"
#include "realm/aims/Deeds.h"
#include "realm/chat/Chat.h"
#include "realm/friend/Friends.h"
#include "realm/people/Absence.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/people/Leaders.h"
#include "realm/people/Replies.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

// hear() keeps to both bounds: a line beyond the 50th drops the group's oldest, then keepLines()
// trims what one leader's groups hold together. Five full groups would be 250 lines, so 50 of them
// go.
constexpr size_t KEPT = 50, KEPT_OF_A_LEADER = 200;  // lines of a group, and of all that one player leads
constexpr int MOST_GROUPS = 20;                      // that a hero may be in

// A group that players share.
struct Group {
  struct Member {
    int64_t id = 0;
    int32_t unread = 0;
    bool muted = false;
    FIELDS(id, unread, muted)
  };
  // `by` is the one who invited, who is told of a refusal and stands first in what the invited
  // hero sees.
  struct Invitation {
    int64_t id = 0, by = 0;
    bool isSeen = false;
    FIELDS(id, by, isSeen)
  };
  int32_t id = 0;
  std::string name;
  // It must not be empty while others can see the group, for leader() reads the first one without
  // a check.
  std::vector<Member> members;          // the first one leads it
  std::vector<Invitation> invitations;  // to heroes who have not answered yet
  std::vector<ChatLine> lines;
  FIELDS(id, name, members, invitations, lines)

  int64_t leader() const { return members.front().id; }
  // Null for whoever is not among them. The pointer leads into the vector, so it holds only until
  // members are added or erased.
  Member* member(int64_t player) { return findBy(members, &Member::id, player); }
  Invitation* invitation(int64_t player) { return findBy(invitations, &Invitation::id, player); }
  bool forget(int64_t player) {
    return std::erase_if(invitations, [player](const Invitation& each) { return each.id == player; });
  }
  // Those who live here take up room just as players do.
  bool isFull() const { return members.size() >= GROUP_MEMBERS; }
};
struct Groups {
  static constexpr auto NAME = "groups";
  std::vector<Group> all;
  // It only goes up, so a late message about a group that has ended cannot hit a newer one.
  int32_t lastId = 0;
  FIELDS(all, lastId)
};

// What an account brings along: groups with those who live here. They join the others when the hero comes.
struct OwnGroups {
  static constexpr auto NAME = "chatGroups";
  struct Group {
    std::string name;
    // Their order counts: the first leads the group when it is brought, unless the hero made it
    // himself.
    std::vector<int64_t> others;
    bool own = false;  // the hero made it
    std::vector<ChatLine> lines;
    int32_t unread = 0;
    bool muted = false;
    FIELDS(name, others, own, lines, unread, muted)
  };
  std::vector<Group> groups, invitations;
  bool isInvited = false;  // by those who live here, which they do once
  FIELDS(groups, invitations, isInvited)
};

bool isPlayed(const Group::Member& member) { return !livesHere(member.id); }
// Those who live here do not stay among themselves.
bool isDeserted(const Group& group) {
  // An open invitation keeps a group of residents alive, since the player may still say yes.
  return group.invitations.empty() && std::ranges::none_of(group.members, &isPlayed);
}

// The next player leads a group whose leader is gone.
const LetsGo MEMBERS(+[](Groups& groups, const LetsGo::IsGone& isGone) {
  std::erase_if(groups.all, [&](Group& group) {
    // Asked before the members are erased, because afterwards the first one is somebody else.
    const bool hasLostLeader = isGone(group.leader());
    std::erase_if(group.members, [&](const Group::Member& member) { return isGone(member.id); });
    std::erase_if(group.invitations, [&](const Group::Invitation& each) { return isGone(each.id) || isGone(each.by); });
    std::erase_if(group.lines, [&](const ChatLine& line) { return isGone(line.roleId); });
    // If handOnLead() finds nobody, the group goes, even with invitations open.
    if (hasLostLeader) return !handOnLead(group.members, &isPlayed);
    return isDeserted(group);
  });
});

std::vector<Group>& groups(Realm& realm) { return realm.common().part<Groups>().all; }

// Nothing for a group that the hero is not in.
Group* groupOf(Session& session, int id) {
  // All groups lie in one vector, so this pointer must not be used after a group has been added or
  // erased.
  Group* group = findBy(groups(session.realm), &Group::id, id);
  return group && group->member(heroId(session)) ? group : nullptr;
}

// The new group has no members yet. The caller puts the first one in at once, or leader() would
// read from an empty vector.
Group& add(Realm& realm, std::string name) {
  return groups(realm).emplace_back(Group{.id = ++realm.common().part<Groups>().lastId, .name = std::move(name)});
}

Group& bring(Realm& realm, const OwnGroups::Group& brought) {
  Group& group = add(realm, brought.name);
  group.lines = brought.lines;
  for (const int64_t other : brought.others) group.members.push_back({other});
  return group;
}
void invite(Session& session, const OwnGroups::Group& into) {
  Group& group = bring(session.realm, into);
  group.invitations = {{heroId(session), group.leader()}};
}

void bringAlong(Session& session) {
  OwnGroups& own = session.part<OwnGroups>();
  const int64_t hero = heroId(session);
  // Without this return each greeting would throw the hero out of the groups he has joined here,
  // as the erasing below spares none.
  if (own.groups.empty() && own.invitations.empty()) return;
  std::erase_if(groups(session.realm), [hero](Group& group) {  // whoever begins anew is in none yet
    group.forget(hero);
    std::erase_if(group.members, [hero](const Group::Member& member) { return member.id == hero; });
    return isDeserted(group);
  });
  // The exchange empties the account's list, so the next greeting does not bring the same groups
  // again.
  for (const auto& brought : std::exchange(own.groups, {})) {
    auto& members = bring(session.realm, brought).members;
    // A group that the hero made gets him in front, so he leads it: others A and B become hero, A,
    // B. Otherwise he comes last and A leads.
    members.insert(brought.own ? members.begin() : members.end(), {hero, brought.unread, brought.muted});
  }
  for (const auto& brought : std::exchange(own.invitations, {})) invite(session, brought);
}

// `name` is the key of a text, and with "Say" behind it the key of the first line, which the first
// of `others` speaks. That line is the one unread.
OwnGroups::Group groupOfResidents(const std::string& name, std::vector<int64_t> others) {
  const Person& speaker = residentsAtFirst().at(others.front());
  return {.name = realmText(name),
          .others = others,
          .lines = {lineOf(speaker, GROUP, realmText(name + "Say"))},
          .unread = 1};
}
OwnGroups::Group golemHunters() { return groupOfResidents("golemHunters", {900015, 900026}); }

bool mayJoinOneMore(Session& session) {
  // Only memberships count, not open invitations: with 19 he may join another, with 20 he may not.
  return std::ranges::count_if(groups(session.realm), [&](Group& group) { return group.member(heroId(session)); }) <
         MOST_GROUPS;
}

// Groups have opened for the hero, and some of those who live here would have him in theirs.
void beInvited(Session& session) {
  OwnGroups& own = session.part<OwnGroups>();
  const OwnGroups::Group hunters = golemHunters();
  // isInvited is set only after the invitation has been made, so a hero who fails here for now
  // gets his chance at a later greeting.
  if (own.isInvited || !isFuncOpen(session, GuideFuncDefine::FIELD_FUNC_CHATGROUP) || !mayJoinOneMore(session) ||
      isBlocked(session, hunters.others.front()))
    return;
  invite(session, hunters);
  own.isInvited = true;
}

const ByBeat<G2C_CHAT_GROUP_LIST> GROUPS;

void sendGroups(Session& session) {
  G2C_CHAT_GROUP_LIST list;
  for (Group& group : groups(session.realm)) {
    const Group::Member* self = group.member(heroId(session));
    const Group::Invitation* invitation = group.invitation(heroId(session));
    if (!self && !invitation) continue;
    // A member finds the group among his groups, an invited hero among his invitations. One who is
    // both counts as a member.
    ChatGroup& record = (self ? list.groups : list.invitations).emplace_back();
    record.id = group.id;
    record.name = group.name;
    if (self) record.lines = group.lines;
    if (self) record.unread = self->unread;
    // For an invitation this field carries whether he has seen it, as there is nothing to mute
    // yet.
    record.muted = self ? self->muted : invitation->isSeen;
    for (const Group::Member& member : group.members) {
      auto person = personOf(session.realm, member.id);
      // Somebody who cannot be found is left out of the message but stays in the group.
      if (!person) continue;
      person->friendShip = friendShipWith(session, member.id);
      record.members.insert(!self && member.id == invitation->by ? record.members.begin() : record.members.end(),
                            *person);
    }
  }
  session.send(list);
}
// Each gets a list of his own, because unread lines, muting and friendships differ from player to
// player.
void tellMembers(Realm& realm, Group& group) {
  for (Session* player : realm.players)
    if (group.member(heroId(*player))) sendGroups(*player);
}

const Welcome GREET([](Session& session) {
  // The order matters: beInvited() counts the groups that have just been brought, and the list
  // must hold what both steps added.
  bringAlong(session);
  beInvited(session);
  sendGroups(session);
});
const Gated<C2G_CHAT_GROUP_CREATE> GATE(GuideFuncDefine::FIELD_FUNC_CHATGROUP);

const Asked<C2G_CHAT_GROUP_LIST, C2G_SELECT_NO_TROUBLE_SETTING, C2G_CHAT_GROUP_QUERY_MEMBERS> LIST(&sendGroups);

// Each group has a name of its own.
std::string nameForGroupOf(Session& session) {
  const std::string first = realmText("groupOf", {session.part<Hero>().name});
  std::string name = first;
  // Names are compared across the whole realm. If the plain name is taken, the next tries end in "
  // 2", then " 3", until one is free.
  for (int number = 2; findBy(groups(session.realm), &Group::name, name); ++number)
    name = first + " " + std::to_string(number);
  return name;
}

const Answer CREATE(+[](Session& session, const C2G_CHAT_GROUP_CREATE&) {
  if (!mayJoinOneMore(session)) return session.result(RESULT_GROUPS_FULL);
  Group& group = add(session.realm, nameForGroupOf(session));
  group.members = {{heroId(session)}};
  sendGroups(session);
  session.send(G2C_CHAT_GROUP_CREATE{group.id});
});

const Reply MEMBERSHIP(
    "groupMembership", +[](Session& session, const Question& question) {
      Group* joined = groupOf(session, int(question.about));
      // Asked again because things may have changed since the question: the hero may have left,
      // the group may have ended, or the resident may already be in it.
      if (!joined || joined->member(question.whom)) return;
      if (joined->isFull()) return session.result(RESULT_GROUP_FULL);
      joined->members.push_back({question.whom});
      tellMembers(session.realm, *joined);
    });

// Friends who are there: those who live here come after a moment, other players answer for themselves.
const Answer INVITE(+[](Session& session, const C2G_CHAT_GROUP_INVITE_JOIN& message) {
  // A message may name any number of friends; those after the first GROUP_MEMBERS are ignored.
  for (const int64_t id : message.inviteList | std::views::take(GROUP_MEMBERS)) {
    Group* group = groupOf(session, message.groupId);
    const auto person = isFriend(session, id) ? personOf(session.realm, id) : std::nullopt;
    if (!group || !person || group->member(id)) continue;
    if (!person->isOnline) {  // he has just gone
      session.result(RESULT_TEAM_OFFLINE, {person->roleName});
      continue;
    }
    // A player gets an invitation that waits for his answer. Whether there is room is found out
    // only when he agrees.
    if (Session* other = sessionOf(session.realm, id)) {
      if (isBlockedBy(session, id) || group->invitation(id)) continue;
      group->invitations.push_back({id, heroId(session)});
      sendGroups(*other);
      continue;
    }
    MEMBERSHIP.to(session, {.whom = id, .about = message.groupId});
  }
});

const Answer JOIN(+[](Session& session, const C2G_CHAT_GROUP_AGREE_JOIN& message) {
  Group* group = findBy(groups(session.realm), &Group::id, message.groupId);
  const Group::Invitation* invitation = group ? group->invitation(heroId(session)) : nullptr;
  // The invitation is gone or never was. He is told so only if he wanted to join and is not in the
  // group already; the list then sets his view right.
  if (!invitation) {
    if (message.agree && !groupOf(session, message.groupId)) session.result(RESULT_REQUEST_GONE);
    return sendGroups(session);
  }
  // This comes before the invitation is forgotten, so he can leave another group and still accept.
  if (message.agree && !mayJoinOneMore(session)) return session.result(RESULT_GROUPS_FULL);
  // `invitation` points into the vector that forget() erases from, so whoever invited him must be
  // told first.
  if (!message.agree) tellHero(session.realm, invitation->by, RESULT_CORPS_REFUSED, {session.part<Hero>().name});
  group->forget(heroId(session));
  if (message.agree && group->isFull()) session.result(RESULT_GROUP_FULL);
  if (message.agree && !group->isFull()) {
    group->members.push_back({heroId(session)});
    tellMembers(session.realm, *group);
  } else {
    // He refused or found no room, and with his invitation gone perhaps only residents remain.
    // `group` may be erased here and is not used afterwards.
    std::erase_if(groups(session.realm), &isDeserted);
    sendGroups(session);
  }
});

// When the leader leaves, the next player leads the group.
void leave(Realm& realm, Group& group, int64_t player) {
  // The copy outlives the group, which may be erased below, and still knows the one who leaves, so
  // that he gets a new list as well.
  Group before = group;
  std::erase_if(group.members, [player](const Group::Member& member) { return member.id == player; });
  // Here open invitations do not save the group: it ends with its last player. It is looked up by
  // the copied id, since erasing moves the groups about.
  if (std::ranges::none_of(group.members, &isPlayed))
    std::erase_if(groups(realm), [&](const Group& other) { return other.id == before.id; });
  else if (before.leader() == player)
    handOnLead(group.members, &isPlayed);
  for (Session* other : realm.players)
    if (before.member(heroId(*other)) || before.invitation(heroId(*other))) sendGroups(*other);
}

const Answer QUIT(+[](Session& session, const C2G_CHAT_GROUP_QUIT& message) {
  if (Group* group = groupOf(session, message.groupId)) leave(session.realm, *group, heroId(session));
});

// Only the leader of a group puts others out.
const Answer EXPEL(+[](Session& session, const C2G_CHAT_GROUP_EXPELEE& message) {
  Group* group = groupOf(session, message.groupid);
  const int64_t self = heroId(session), id = message.expeleeid;
  // A leader cannot put himself out; he has to quit, which hands on the lead.
  if (!group || group->leader() != self || id == self || !group->member(id)) return;
  leave(session.realm, *group, id);
  tellHero(session.realm, id, RESULT_GROUP_LOST, {session.part<Hero>().name});
});

const Answer MUTE(+[](Session& session, const C2G_NO_TROUBLE_SETTING& message) {
  if (Group* group = groupOf(session, message.GroupId)) group->member(heroId(session))->muted = message.mode == 1;
  sendGroups(session);
});

const Answer READ(+[](Session& session, const C2G_CHAT_GROUP_READ& message) {
  // groupOf() would not do here, because an invited hero is no member and yet marks his invitation
  // as seen.
  Group* group = findBy(groups(session.realm), &Group::id, message.groupId);
  if (!group) return;
  if (Group::Member* self = group->member(heroId(session))) self->unread = 0;
  if (Group::Invitation* invitation = group->invitation(heroId(session))) invitation->isSeen = true;
});

void hear(Realm& realm, Group& group, const ChatLine& line) {
  group.lines.push_back(line);
  if (group.lines.size() > KEPT) group.lines.erase(group.lines.begin());
  // Stays empty when a resident leads, as his groups belong to different players, and one player's
  // talk must not push out another's.
  std::vector<std::vector<ChatLine>*> led;
  for (Group& other : groups(realm))  // who lives here leads a group of each player
    if (other.leader() == group.leader() && !livesHere(other.leader())) led.push_back(&other.lines);
  keepLines(led, KEPT_OF_A_LEADER);
  // The comparison adds 1 for everybody but the speaker. Lines and counts are stored before
  // anybody is told, so a list sent below already has both.
  for (Group::Member& member : group.members) member.unread += member.id != line.roleId;
  for (Session* player : realm.players) {
    if (!group.member(heroId(*player))) continue;
    player->send(G2C_CHAT_GROUP_CHAT{group.id, line});
    if (isLate(*player, messageIdOf<G2C_CHAT_GROUP_LIST>)) sendGroups(*player);  // or the line would be lost there
  }
}

const Sample SAMPLE(+[](OwnGroups& groups) {
  groups.groups = {groupOfResidents("earlyRisers", {900006, 900011, 900021})};
  groups.invitations = {golemHunters()};
  // The invitation above is from the same hunters whom beInvited() would bring, so without this
  // they would invite him twice.
  groups.isInvited = true;
});

// One of those who live here answers, if there is any.
const Reply TALK(
    "groupTalk", +[](Session& session, const Question& question) {
      Group* there = groupOf(session, int(question.about));
      if (!there) return;
      // The first resident who is online and not blocked speaks, and nobody after him. His line
      // goes to hear() and not to sayInGroup(), so no answer calls forth another.
      for (const Group::Member& member : there->members)
        if (const auto person = livesHere(member.id) ? personOf(session.realm, member.id) : std::nullopt;
            person && person->isOnline && !isBlocked(session, member.id))
          return hear(session.realm, *there, lineOf(*person, GROUP, answerOf(session, *person, question.words)));
    });

}  // namespace

// How fast the hero talks is not looked at here; the caller has to ask isTired() first. His line
// is heard before the question is put, so an answer stands below it.
bool sayInGroup(Session& session, int id, const ChatLine& line) {
  Group* group = groupOf(session, id);
  if (!group) return false;
  hear(session.realm, *group, line);
  tell(session, Deed::Talk);
  TALK.to(session, {.about = id, .words = line.data});
  return true;
}

}  // namespace realm
