// Who would be the hero's friend, and what the two write to each other.

#include "realm/friend/Friends.h"

#include <algorithm>
#include <ranges>
#include <set>
#include <tuple>

#include "game/net/Friend.h"
#include "game/net/Item.h"
#include "realm/ByBeat.h"
#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/EachDay.h"
#include "realm/aims/Deeds.h"
#include "realm/bonds/Marriages.h"
#include "realm/chat/Chat.h"
#include "realm/friend/Room.h"
#include "realm/item/Bag.h"
#include "realm/people/Absence.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/people/Replies.h"
#include "realm/role/Hero.h"
#include "rules/Friends.h"

namespace realm {
namespace {

// How many lines are kept of one talk, by what its partner is to the hero; of those with all strangers; of all his
// talks; and how many of these are for his friends alone.
constexpr size_t KEPT_OF[] = {10, 30, 100}, KEPT_OF_STRANGERS = 100, KEPT = 400, FOR_FRIENDS = 200;
constexpr size_t KEPT_TALKS = 100, KEPT_APPLIES = 100, KEPT_KNOWN = 200, MOST_BLOCKED = 200;
// Friendship for each item given: a gift of three brings 30.
constexpr int FOR_A_GIFT = 10;

// Between two players a bond is kept twice, once in each account, and befriending, gifts and
// parting have to change both. With those who live here there is only the hero's side.
struct Friends {
  static constexpr auto NAME = "friends";
  struct Bond {
    int64_t roleId = 0;
    int32_t friendShip = 0;
    int32_t given = 0;  // of it since the hero was last told of gifts
    FIELDS(roleId, friendShip, given)
  };
  std::vector<Bond> bonds;
  std::vector<int64_t> black;
  // The pointer leads into the vector: adding or erasing a bond may leave it dangling, so look it
  // up again after that.
  Bond* with(int64_t id) { return findBy(bonds, &Bond::roleId, id); }
  bool isFull() const { return bonds.size() >= friendOptions::maxFriendCount; }
  FIELDS(bonds, black)
};

// What the hero himself asks of another player is not found here: it stands in the applies of that
// player, under the hero's id.
struct Letters {
  static constexpr auto NAME = "privateTalks";
  struct Talk {
    int64_t roleId = 0;
    int32_t unread = 0;
    std::vector<ChatLine> lines;
    bool isAnswered = false;  // by the hero, though his own lines may be gone by now
    FIELDS(roleId, unread, lines, isAnswered)
  };
  std::vector<Talk> talks;       // the latest first
  std::vector<int64_t> applies;  // who asks the hero
  std::vector<int64_t> known;    // whom he has answered or turned down: they are not suggested again, nor do they ask
  FIELDS(talks, applies, known)

  Talk& with(int64_t id) {
    // A new talk goes to the end first, and the rotation then brings it to the front just like one
    // that was found, while the others keep their order: of A, B, C, asking for C makes C, A, B.
    auto talk = std::ranges::find(talks, id, &Talk::roleId);
    if (talk == talks.end()) talk = talks.insert(talks.end(), {id});
    std::rotate(talks.begin(), talk, talk + 1);
    return talks.front();
  }
  // Sets no limit of its own. In play limitTalks has to follow, on the same account, or the talks
  // would grow without end.
  void keep(int64_t id, const ChatLine& line, bool unread) {
    Talk& talk = with(id);
    talk.unread += unread;
    talk.lines.push_back(line);
  }
};

// A bond goes as a whole, with its friendship and with gifts not yet told of.
const LetsGo FRIENDSHIPS(+[](Friends& friends, const LetsGo::IsGone& isGone) {
  std::erase_if(friends.bonds, [&](const Friends::Bond& bond) { return isGone(bond.roleId); });
  std::erase_if(friends.black, isGone);
});
const LetsGo TALKS(+[](Letters& letters, const LetsGo::IsGone& isGone) {
  std::erase_if(letters.talks, [&](const Letters::Talk& talk) { return isGone(talk.roleId); });
  for (auto* list : {&letters.applies, &letters.known}) std::erase_if(*list, isGone);
});

// limitTalks writes this result into the flag before it cuts any lines, so the answer still counts
// when the line that proved it is gone.
bool hasAnswered(int64_t hero, const Letters::Talk& talk) {
  return talk.isAnswered || findBy(talk.lines, &ChatLine::roleId, hero);
}
// The result is also the index into KEPT_OF, so a new kind of closeness needs its own entry there.
// A friend counts as one even if the hero has never written to him.
Closeness closenessOf(Account& account, int64_t hero, const Letters::Talk& talk) {
  if (account.part<Friends>().with(talk.roleId)) return FRIEND;
  return hasAnswered(hero, talk) ? ANSWERED : STRANGER;
}

// A hero gets all his talks as he comes, so a crowd must not make that long, nor take the place of his friends' words.
void limitTalks(Realm& realm, int64_t hero, Account& account) {
  auto& talks = account.part<Letters>().talks;
  if (talks.size() > KEPT_TALKS) {
    std::vector<int64_t> partners;
    // Talks have the latest first, so this list runs from the oldest to the latest, in the same
    // order as applies, which whoMakesRoom gets elsewhere. Its answer is an index into the list,
    // not an id.
    for (const Letters::Talk& talk : std::views::reverse(talks)) partners.push_back(talk.roleId);
    const int64_t gone = partners[whoMakesRoom(realm, hero, partners)];
    std::erase_if(talks, [gone](const Letters::Talk& talk) { return talk.roleId == gone; });
  }
  // These point into the talks themselves, so no talk may be added or removed from here on. That
  // is why the surplus talk is dropped before.
  std::vector<std::vector<ChatLine>*> all, ofOthers, ofStrangers;
  size_t ofFriends = 0;
  for (Letters::Talk& talk : talks) {
    const Closeness closeness = closenessOf(account, hero, talk);
    talk.isAnswered = hasAnswered(hero, talk);  // of a friend, too: he may not stay one
    // New lines stand at the end, so the cut takes the oldest: 34 lines with a limit of 30 lose
    // the first 4.
    if (const size_t most = KEPT_OF[closeness]; talk.lines.size() > most)
      talk.lines.erase(talk.lines.begin(), talk.lines.end() - long(most));
    all.push_back(&talk.lines);
    if (closeness == STRANGER) ofStrangers.push_back(&talk.lines);
    if (closeness == FRIEND)
      ofFriends += talk.lines.size();
    else
      ofOthers.push_back(&talk.lines);
  }
  // From the narrowest group to the widest. If friends have 50 lines, all others together may keep
  // 350; if friends have 200 or more, the others still keep 200. Friends with 350 and others with
  // 200 would make 550, so the last call is needed to come down to 400.
  keepLines(ofStrangers, KEPT_OF_STRANGERS);
  keepLines(ofOthers, KEPT - std::min(ofFriends, FOR_FRIENDS));
  keepLines(all, KEPT);
}

const ByBeat<G2C_FRIENDS, G2C_FRIEND_APPLY_LIST> LISTS;

// Names and the rest are looked up at each sending. A bond whose person is not found is left out
// of the message but stays in the account.
void sendFriends(Session& session) {
  G2C_FRIENDS list;
  for (const Friends::Bond& bond : session.part<Friends>().bonds)
    if (const auto person = personOf(session.realm, bond.roleId))
      list.friends.emplace_back(*person).friendShip = bond.friendShip;
  std::ranges::stable_partition(list.friends, [&](const auto& each) {  // other players before those who live here
    return isPlayer(session.realm, each.roleId);
  });
  session.send(list);
}

void sendBlack(Session& session) {
  G2C_BLACK_LIST list;
  for (int64_t id : session.part<Friends>().black)
    if (const auto person = personOf(session.realm, id)) list.players.push_back({id, person->roleName});
  session.send(list);
}

void sendTalks(Session& session) {
  G2C_FRIEND_TALKS list;
  for (const Letters::Talk& talk : session.part<Letters>().talks)
    if (const auto partner = personOf(session.realm, talk.roleId))
      list.talks.push_back({*partner, talk.unread, talk.lines});
  session.send(list);
}

void sendApplies(Session& session) {
  G2C_FRIEND_APPLY_LIST list;
  for (const int64_t id : session.part<Letters>().applies)
    if (const auto person = personOf(session.realm, id)) list.strangers.push_back(*person);
  session.send(list);
}

// Another player with whom the hero has to do; false for those who live here. What he keeps changes also while he is
// away.
struct Other {
  // Without an account name both pointers stay null. Test the object first: blocksHim and bond go
  // through the account unchecked.
  Other(Session& session, int64_t id) : name(accountOf(session.realm, id)), self(heroId(session)) {
    if (name.empty()) return;
    account = &session.realm.account(name);
    playing = sessionOf(session.realm, name);
  }
  explicit operator bool() const { return account; }
  bool blocksHim() const { return contains(account->part<Friends>().black, self); }
  Friends::Bond* bond() const { return account->part<Friends>().with(self); }
  // Does nothing while the other is away, so the change itself must be made in his account and not
  // left to this message.
  void tell(void (*send)(Session&)) const {
    if (playing) send(*playing);
  }

  std::string name;
  int64_t self;  // the hero, as the other knows him
  Account* account = nullptr;
  Session* playing = nullptr;
};

// Who of those who live here has asked the hero last, and when.
struct Asker {
  static constexpr auto NAME = "friendAsker";
  int64_t id = 0, day = 0;
  FIELDS(id, day)
};
// beAsked counts from this day, so one that lay ahead of the clock would put off the next request
// by as much.
const Corrected ASKED(+[](Asker& asker, int64_t now) { noLaterDay(asker.day, dayAt(now)); });

// The 201st id pushes out the oldest, who may then be suggested again. An id that is there already
// keeps its place and does not become younger.
void suggestNoMore(Session& session, int64_t id) {
  auto& known = session.part<Letters>().known;
  if (!contains(known, id)) known.push_back(id);
  if (known.size() > KEPT_KNOWN) known.erase(known.begin());
}

// Now and then one of them asks, but not on the hero's first day. Without an answer he gives up on the next one.
void beAsked(Session& session) {
  constexpr int EVERY = 4;  // days
  const int64_t today = session.realm.today();
  Asker& last = session.part<Asker>();
  Letters& letters = session.part<Letters>();
  // The first call only starts the count. Begun on day 10, the first request can come on day 14;
  // unanswered, it is withdrawn when the next day is seen, and another can come on day 18.
  if (!last.day) last.day = today;
  // The id is set to 0 as it is taken, so a request is withdrawn once. If the hero has answered it
  // by then, there is nothing left to erase.
  if (last.day != today) std::erase(letters.applies, std::exchange(last.id, 0));
  if (today < last.day + EVERY || session.part<Friends>().isFull() || letters.applies.size() >= KEPT_APPLIES) return;
  const int64_t asker = anyAsker(session, [&](const Person& person) {
    const int64_t id = person.roleId;
    return !isFriend(session, id) && !contains(letters.applies, id) && !contains(letters.known, id);
  });
  // With nobody fit to ask, the day stays as it was, and the next call tries again instead of
  // waiting four more days.
  if (!asker) return;
  last = {asker, today};
  letters.applies.push_back(asker);
}
// The list is sent even if nobody new has asked, since beAsked may have withdrawn a request.
const EachDay ASKS(+[](Session& session) {
  beAsked(session);
  sendApplies(session);
});

// The block is looked at here as well as in writeTo, because the hero may have blocked the partner
// after he wrote. The answer is kept as unread, then the limits are applied, and then it is shown.
const Reply TALK(
    "talk", +[](Session& session, const Question& question) {
      const auto person = personOf(session.realm, question.whom);
      if (!person || isBlocked(session, question.whom)) return;
      const ChatLine line = lineOf(*person, CHAT, answerOf(session, *person, question.words));
      session.part<Letters>().keep(question.whom, line, true);
      limitTalks(session.realm, heroId(session), *session.account);
      session.send(G2C_FRIEND_MESSAGE{*person, line});
    });

const Asked<C2G_FRIEND_INFO_REQUEST> INFO(&sendFriends);

// The hero reads one sum for each friend, however many bouquets that one has brought, also while the hero was away.
struct GiftsTold {
  explicit GiftsTold(Session&) {}
  // The second from which he may be told again; 0 lets the first sums through at once.
  int64_t next = 0;
};
void tellOfGifts(Session& session) {
  constexpr int64_t A_WHILE = 10;  // seconds
  int64_t& next = session.kept<GiftsTold>().next;
  if (session.realm.seconds() < next || hasNews(session)) return;
  for (Friends::Bond& bond : session.part<Friends>().bonds) {
    // Reading and clearing are one step, so no sum is told twice. It lies in the bond and not in
    // the session, which is how gifts brought during an absence are still told.
    const int given = std::exchange(bond.given, 0);
    const auto person = given ? personOf(session.realm, bond.roleId) : std::nullopt;
    if (!person) continue;
    tellSoon(session, RESULT_GIFT_FROM, {person->roleName, std::to_string(given)});
    // The pause starts only when something was told, and all friends with a sum are told in the
    // same pass. After a telling at second 100, gifts at 103 and 107 wait and come as one sum from
    // 110 on.
    next = session.realm.seconds() + A_WHILE;
  }
}
const Beat GIFTS(&tellOfGifts);

const Answer GIFT(+[](Session& session, const C2G_FRIEND_USE_ITEM& message) {
  const ItemTemplate* gift = owned(session, message.itemUid);
  if (!gift || gift->action != "AddFriendValue") return session.result(RESULT_ITEM_LACKING);
  // The bond is looked up before anything is spent, so a gift to someone who is no friend costs
  // nothing.
  Friends::Bond* bond = session.part<Friends>().with(message.playerUid);
  if (!bond) return session.result(RESULT_NOT_A_FRIEND);
  if (!spend(session, message.itemUid, message.itemCount)) return;
  tell(session, Deed::Gift, message.itemCount);
  const int gain = FOR_A_GIFT * message.itemCount;
  bond->friendShip += gain;
  gainLove(session, bond->roleId, gain);
  if (const Other other(session, bond->roleId); other && other.bond()) {
    other.bond()->friendShip += gain;
    other.tell(&sendFriends);
    // Friendship grows on both sides even if the other blocks the hero, but then the gift is not
    // announced to him.
    if (!other.blocksHim()) other.bond()->given += gain;
  }
  sendFriends(session);
  session.result(RESULT_GIFT, {personOf(session.realm, bond->roleId)->roleName, std::to_string(gain)});
});

// Blocking touches neither the bond nor the talk; only open requests between the two are
// withdrawn, in both directions.
const Answer BLACK(+[](Session& session, const C2G_FRIEND_BLACK& message) {
  auto& black = session.part<Friends>().black;
  // Erasing first serves both cases: it is the whole of unblocking, and it keeps an id from
  // entering twice. It also lets one who is on a full list be blocked again, as 200 falls to 199
  // before the limit is checked.
  std::erase(black, message.roleId);
  if (message.black && black.size() >= MOST_BLOCKED) return session.result(RESULT_BLOCKED_FULL);
  if (message.black && personOf(session.realm, message.roleId)) black.push_back(message.roleId);
  sendBlack(session);
  if (!message.black) return;
  if (std::erase(session.part<Letters>().applies, message.roleId)) sendApplies(session);
  // What the hero had asked of the one whom he blocks no longer holds, either.
  if (const Other other(session, message.roleId);
      other && std::erase(other.account->part<Letters>().applies, other.self))
    other.tell(&sendApplies);
});

const Answer READ(+[](Session& session, const C2G_FRIEND_MESSAGE_READ& message) {
  for (Letters::Talk& talk : session.part<Letters>().talks)
    if (talk.roleId == message.friendId) talk.unread = 0;
});

// Only the hero's copy goes; the partner keeps his. That the hero had answered is forgotten with
// it, so a partner who is no friend counts as a stranger again.
const Answer FORGET(+[](Session& session, const C2G_FRIEND_MESSAGE_DELETE& message) {
  std::erase_if(session.part<Letters>().talks,
                [&](const Letters::Talk& talk) { return talk.roleId == message.friendId; });
});

const Answer AGREE(+[](Session& session, const C2G_APPLY_FRIEND_ADD_AGREE& message) {
  auto& applies = session.part<Letters>().applies;
  // The request may have been withdrawn while it was still on the hero's screen. The list is sent
  // again so that it disappears there, too.
  if (!contains(applies, message.friendId)) {
    if (message.isAgree && !isFriend(session, message.friendId)) session.result(RESULT_REQUEST_GONE);
    return sendApplies(session);
  }
  if (message.isAgree && !befriend(session, message.friendId)) return;  // the hero may make room, and agree then
  suggestNoMore(session, message.friendId);
  std::erase(applies, message.friendId);
  sendApplies(session);
  if (!message.isAgree)
    tellHero(session.realm, message.friendId, RESULT_FRIEND_REFUSED, {session.part<Hero>().name});
  else if (const auto person = personOf(session.realm, message.friendId))
    session.result(RESULT_FRIEND_ADDED, {person->roleName});
});

// Those who have blocked the hero and whom he has asked all the same. He must not notice it: they seem to think about
// it, as others do.
struct Unheard {
  explicit Unheard(Session&) {}
  std::set<int64_t> by;
};
// With isNew false an earlier request still waits, and the hero reads that instead. Players and
// those who live here share these words.
void tellAsked(Session& session, const Person& person, bool isNew) {
  session.result(isNew ? RESULT_FRIEND_ASKED : RESULT_MARRY_PART_ASKED, {person.roleName});
}

// Another hero decides for himself, and has decided already when he had asked first.
void askHero(Session& session, const Other& other, const Person& person) {
  // Both want it now, so this counts as agreeing. If befriend fails for lack of room, the request
  // stays open and can be agreed to later.
  if (contains(session.part<Letters>().applies, person.roleId)) {
    if (!befriend(session, person.roleId)) return;
    std::erase(session.part<Letters>().applies, person.roleId);
    sendApplies(session);
    return session.result(RESULT_FRIEND_ADDED, {person.roleName});
  }
  auto& applies = other.account->part<Letters>().applies;
  // For one who blocks the hero the set stands in for the list of requests: the first insert
  // succeeds and reads as new, a second one fails and reads as waiting, just as with anyone else.
  const bool waits =
      other.blocksHim() ? !session.kept<Unheard>().by.insert(person.roleId).second : contains(applies, other.self);
  tellAsked(session, person, !waits);
  // Past this line the request is new and may be heard, so applies never gets the same id twice
  // from here.
  if (other.blocksHim() || waits) return;
  applies.push_back(other.self);
  // The new request is in the list already and is weighed with the others, from the side of the
  // one who is asked.
  if (applies.size() > KEPT_APPLIES)
    applies.erase(applies.begin() + long(whoMakesRoom(session.realm, person.roleId, applies)));
  other.tell(&sendApplies);
}

// Those who live here agree. Had one of them asked too, that is settled.
const Reply FRIENDSHIP(
    "friendship", +[](Session& session, const Question& question) {
      const auto person = personOf(session.realm, question.whom);
      if (!person || isBlocked(session, question.whom)) return;
      if (!isFriend(session, question.whom) && befriend(session, question.whom))
        session.result(RESULT_FRIEND_ADDED, {person->roleName});
      // Friendship is asked for again because befriend may have failed for lack of room; then the
      // request stays open. It holds for a friend of old as well as for a new one.
      if (isFriend(session, question.whom) && std::erase(session.part<Letters>().applies, question.whom))
        sendApplies(session);
    });

const Answer ADD(+[](Session& session, const C2G_FRIEND_ADD& message) {
  const auto person = personOf(session.realm, message.friendId);
  if (!person || person->roleId == heroId(session)) return session.result(RESULT_NO_SUCH_PLAYER);
  if (isFriend(session, person->roleId)) return session.result(RESULT_FRIENDS_ALREADY, {person->roleName});
  if (refuseBlocked(session, *person)) return;
  if (session.part<Friends>().isFull()) return session.result(RESULT_FRIENDS_FULL);
  // Noted before the answer is known, so he is not suggested again while he thinks about it or
  // after he has refused.
  suggestNoMore(session, person->roleId);
  if (const Other other(session, person->roleId); other) return askHero(session, other, *person);
  // What the call returns chooses between the words for a new request and those for one that still
  // waits.
  tellAsked(session, *person, FRIENDSHIP.to(session, {.whom = person->roleId}));
});

const Answer DELETE(+[](Session& session, const C2G_FRIEND_DELETE& message) { unfriend(session, message.friendId); });

const Answer SEARCH(+[](Session& session, const C2G_FRIEND_SEARCH& message) {
  const auto found = personNamed(session.realm, message.name);
  found ? session.send(G2C_FRIEND_SEARCH{*found}) : session.result(RESULT_NO_SUCH_PLAYER);
});

// The heroes who play just now come first.
const Answer RECOMMEND(+[](Session& session, const C2G_FRIEND_RECOMMEND_FRIENDS&) {
  constexpr size_t MOST = 6;
  const Letters& letters = session.part<Letters>();
  G2C_FRIEND_RECOMMEND_FRIENDS list;
  // The number is checked first, so the order of the two loops below decides who gets a place:
  // four fitting players leave two places for those who live here.
  const auto recommend = [&](const Person& person) {
    const int64_t id = person.roleId;
    if (list.players.size() < MOST && person.isOnline && !isFriend(session, id) && !contains(letters.applies, id) &&
        !contains(letters.known, id) && !isBlocked(session, id))
      list.players.push_back(person);
  };
  for (const Session* player : session.realm.players)
    if (player->name != session.name) recommend(heroOf(session.realm, player->name));
  for (const auto& [id, person] : residents(session.realm)) recommend(person);
  session.send(list);
});

const Answer KNOWN(+[](Session& session, const C2G_DELETE_RECOMMEND_FRIEND& message) {
  if (session.part<Friends>().isFull()) return;  // nobody was asked
  // Ids that belong to nobody are kept out, since each would push a real one from the list once it
  // is full.
  if (personOf(session.realm, message.deleteID)) suggestNoMore(session, message.deleteID);
});

// The hero's friends see him come and go, and what has changed about him.
struct Presence {
  explicit Presence(Session&) {}
  std::tuple<bool, std::string, int, int, int> seen;  // nothing: the hero is away
};
// Goes on only if something differs from what the friends saw last, so KEEP_UP can call it at
// every beat without sending the lists each time.
void showFriends(Session& session, decltype(Presence::seen) now) {
  if (!becomes(session.kept<Presence>().seen, std::move(now))) return;
  // The question goes to the other player's bonds, not to the hero's, because it is his list that
  // shows the hero.
  for (Session* player : session.realm.players)
    if (player != &session && isFriend(*player, heroId(session))) sendFriends(*player);
}
void showFriends(Session& session) {
  const Hero& hero = session.part<Hero>();
  showFriends(session, {true, hero.name, hero.level, hero.VIP_level, hero.faction});
}
// The empty tuple begins with false, which no present hero has, so leaving always counts as a
// change after he was shown.
const Farewell GO(+[](Session& session) { showFriends(session, {}); });
const Beat KEEP_UP(&showFriends);

const Welcome GREET([](Session& session) {
  showFriends(session);
  sendFriends(session);
  sendBlack(session);
  limitTalks(session.realm, heroId(session), *session.account);  // earlier versions kept more
  // Only after the cut, so that the hero sees the lines that are kept and no others.
  sendTalks(session);
  tellOfGifts(session);
});

// Takes those whose id leaves 0 or 1 when divided by 5, with a friendship from 0 to 289. Thus
// 900001 is a friend with 207, while 900007, who leaves 2, is none.
const Sample FRIENDS(+[](Friends& friends) {
  for (const auto& [id, person] : residentsAtFirst())
    if (id % 5 < 2) friends.bonds.push_back({id, int32_t(id * 37 % 290)});
});

// One talk is with a friend and one with someone who is not, by the choice made in FRIENDS, and
// neither of the two who ask is a friend yet. The last talk filled stands first in the list.
const Sample LETTERS(+[](Letters& letters) {
  const auto talk = [&](int64_t id, std::initializer_list<const char*> words) {
    for (const char* data : words) letters.keep(id, lineOf(residentsAtFirst().at(id), CHAT, data), true);
  };
  talk(900007, {"Your serpent was splendid today! #10"});
  talk(900001, {"Are you there?", "I have found a way past the Snow Giant."});
  letters.applies = {900013, 900022};
});

}  // namespace

bool isBlocked(Session& session, int64_t id) { return contains(session.part<Friends>().black, id); }

// True means that the hero has been told already, and the caller has only to stop.
bool refuseBlocked(Session& session, const Person& person) {
  const bool isOn = isBlocked(session, person.roleId);
  if (isOn) session.result(RESULT_BLOCKED, {person.roleName});
  return isOn;
}

// False for those who live here, as they have no account in which to block anyone.
bool isBlockedBy(Session& session, int64_t id) {
  const Other other(session, id);
  return other && other.blocksHim();
}

int64_t anyAsker(Session& session, const std::function<bool(const Person&)>& fits, std::source_location drawn) {
  std::vector<int64_t> free;
  for (const auto& [id, person] : residents(session.realm))
    if (person.isOnline && !isBlocked(session, id) && fits(person)) free.push_back(id);
  // Nobody fitting gives 0, which callers take as no one; the check also keeps the remainder from
  // dividing by zero.
  return free.empty() ? 0 : free[session.realm.random(drawn) % free.size()];
}

Closeness closenessOf(Realm& realm, int64_t hero, int64_t other) {
  const std::string name = accountOf(realm, hero);
  if (name.empty()) return STRANGER;
  if (other == hero) return FRIEND;
  Account& account = realm.account(name);
  // Without a talk an empty one is judged instead, which leaves a friend a friend and makes anyone
  // else a stranger.
  const Letters::Talk* talk = findBy(account.part<Letters>().talks, &Letters::Talk::roleId, other);
  return closenessOf(account, hero, talk ? *talk : Letters::Talk{other});
}

bool isFriend(Session& session, int64_t id) { return session.part<Friends>().with(id) != nullptr; }

// 0 may mean a friend without any friendship yet as well as no friend at all; isFriend tells them
// apart.
int friendShipWith(Session& session, int64_t id) {
  const Friends::Bond* bond = session.part<Friends>().with(id);
  return bond ? bond->friendShip : 0;
}

// True means that the two are friends afterwards, also if they were before. On false the hero has
// been told why and nothing has changed. A request among the hero's own applies is left for the
// caller to erase.
bool befriend(Session& session, int64_t id) {
  if (isFriend(session, id)) return sendFriends(session), true;
  Friends& own = session.part<Friends>();
  const Other other(session, id);
  // Both lists are checked for room before either is changed, or one side could end up with a bond
  // that the other lacks.
  if (own.isFull()) return session.result(RESULT_FRIENDS_FULL), false;
  if (other && other.account->part<Friends>().isFull())
    return session.result(RESULT_FRIENDS_FULL_THERE, {other.account->part<Hero>().name}), false;
  own.bonds.push_back({id});
  // If the other still has his bond, only the hero's side was missing: a second one is not added,
  // and he is not told again.
  if (other && !other.bond()) {
    other.account->part<Friends>().bonds.push_back({other.self});
    std::erase(other.account->part<Letters>().applies, other.self);
    other.tell(&sendFriends);
    other.tell(&sendApplies);
    tellHero(session.realm, id, RESULT_FRIEND_ADDED, {session.part<Hero>().name});
  }
  sendFriends(session);
  return true;
}

// A talk is sent with the name of its partner, so whoever has one with the hero needs it anew. The
// lists of friends follow by showFriends, which watches the name.
void tellNewName(Session& session) {
  for (Session* player : session.realm.players)
    if (findBy(player->part<Letters>().talks, &Letters::Talk::roleId, heroId(session))) sendTalks(*player);
}

// The friendship is lost on both sides and starts from 0 if they become friends again. The other
// gets his new list but no message about it.
void unfriend(Session& session, int64_t id) {
  std::erase_if(session.part<Friends>().bonds, [id](const Friends::Bond& bond) { return bond.roleId == id; });
  sendFriends(session);
  const Other other(session, id);
  if (!other || !other.bond()) return;
  std::erase_if(other.account->part<Friends>().bonds,
                [&](const Friends::Bond& bond) { return bond.roleId == other.self; });
  other.tell(&sendFriends);
}

// False only if the hero himself blocks the reader. If the reader blocks him, it is true and his
// own copy is kept, so he sees no difference.
bool writeTo(Session& session, const Person& reader, const ChatLine& line) {
  if (refuseBlocked(session, reader)) return false;
  session.part<Letters>().keep(reader.roleId, line, false);
  limitTalks(session.realm, heroId(session), *session.account);
  if (const Other other(session, reader.roleId); other) {
    if (other.blocksHim()) return true;  // which is not for him to know
    // Each side has its own copy under the partner's id: read for the writer, unread for the
    // reader. Each account is then limited by itself.
    other.account->part<Letters>().keep(other.self, line, true);
    limitTalks(session.realm, reader.roleId, *other.account);
    if (other.playing) other.playing->send(G2C_FRIEND_MESSAGE{heroRecord(session), line});
  } else {
    TALK.to(session, {.whom = reader.roleId, .words = line.data});
  }
  return true;
}

}  // namespace realm
