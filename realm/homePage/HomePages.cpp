// Home pages: a flower is worth one of the things that lie there, and an egg is just an egg.

#include <algorithm>

#include "game/net/HomePage.h"
#include "realm/ByBeat.h"
#include "realm/chat/Chat.h"
#include "realm/friend/Friends.h"
#include "realm/friend/Room.h"
#include "realm/item/Bag.h"
#include "realm/people/Absence.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/people/Replies.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "rules/HomePage.h"
#include "rules/Names.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr size_t KEPT = 50, KEPT_OF_A_VISITOR = 10;
constexpr size_t TEXT_KEPT = 48'000;       // bytes: a page is one message
constexpr size_t PAGES_OF_STRANGERS = 50;  // there are a million of them
constexpr int GIFTS_A_DAY = 5;

struct Page {
  SpaceRecord space;
  std::vector<HomeMessage> messages;
  int64_t day = 0;
  int32_t lastIndex = 0;
  std::vector<int64_t> takers;  // who has had something today
  FIELDS(space, messages, day, lastIndex, takers)

  // No visitor fills a page alone: his oldest line makes room for his next one.
  void tell(HomeMessage message) {
    const size_t own = size_t(std::ranges::count(messages, message.id, &HomeMessage::id));
    if (own >= KEPT_OF_A_VISITOR && message.id != space.roleid)
      messages.erase(std::ranges::find(messages, message.id, &HomeMessage::id));
    message.index = ++lastIndex;
    messages.push_back(std::move(message));
  }
  bool isFull() const {
    size_t text = 0;
    for (const HomeMessage& each : messages) text += each.str.size();
    return messages.size() > KEPT || text > TEXT_KEPT;
  }
  bool hasGift() const {
    return std::ranges::any_of(space.items, [](const SpaceShown& shown) { return shown.count; });
  }
  // A flower is worth one thing a day to each who brings it; 0: there is none for him.
  int giveFor(int64_t visitor, bool mayTake = true) {
    ++space.xhCount;
    ++space.dayflower;
    if (!mayTake || !hasGift() || space.freegetCount <= 0 || contains(takers, visitor)) return 0;
    SpaceShown& gift = *std::ranges::find_if(space.items, [](const SpaceShown& shown) { return shown.count > 0; });
    --gift.count;
    takers.push_back(visitor);
    return gift.entry;
  }
};

// What a hero has had today for his flowers. There are pages without number, and a flower costs less than a gift is
// worth.
struct GiftsHad {
  static constexpr auto NAME = "homeGifts";
  int64_t day = 0;
  int32_t count = 0;
  FIELDS(day, count)
};

// A hero's own page stands under 0. The realm has those of all who have no account.
struct Pages {
  static constexpr auto NAME = "homePages";
  struct Known {
    int64_t id = 0;
    Page page;
    FIELDS(id, page)
  };
  std::vector<Known> known;
  FIELDS(known)

  // Strangers are without number: only the pages on which something was left last are kept.
  Page& keep(Known page) {
    const auto isOfStranger = [](const Known& one) { return isStranger(one.id); };
    size_t strangers = size_t(std::ranges::count_if(known, isOfStranger)) + isOfStranger(page);
    std::erase_if(known,
                  [&](const Known& one) { return isOfStranger(one) && strangers > PAGES_OF_STRANGERS && strangers--; });
    return known.emplace_back(std::move(page)).page;
  }
};

const LetsGo WORDS(+[](Pages& pages, const LetsGo::IsGone& isGone) {
  for (Pages::Known& known : pages.known)
    std::erase_if(known.page.messages, [&](const HomeMessage& message) { return isGone(message.id); });
});

// A page that somebody only looks at, and on which nobody has left anything yet.
struct Blank {
  explicit Blank(Session&) {}
  Page page;
};

HomeMessage by(const Person& person, HomeMessageKind kind, std::string str = {}) {
  return {.str = std::move(str), .type = kind, .name = person.roleName, .id = person.roleId, .body = person.body};
}

std::vector<SpaceShown> giftsOf(const Person& person) {
  static const auto items = tableRows<SpaceItem>("Friend/SpaceItem.csv");
  std::vector<SpaceShown> gifts;
  for (size_t i = 0; i < items.size(); ++i)
    if (items[i].ofOthers && (person.roleId + int64_t(i)) % 3 == 0)
      gifts.push_back({items[i].item, 1 + int(person.roleId % 4)});
  return gifts;
}

// What a player of the realm has laid out, and what his friends have said.
Page pageOf(const Person& person) {
  Page page;
  page.space.items = giftsOf(person);
  page.space.xhCount = int(person.roleId * 7 % 200);
  page.space.jdCount = int(person.roleId * 3 % 40);
  for (const int64_t id : {person.roleId + 1, person.roleId + 3})
    if (const Person* visitor = valueAt(residentsAtFirst(), id))
      page.tell(by(*visitor, HOME_WORDS, sayingOf("visit", size_t(person.roleId * 3 + id))));
  return page;
}

// Whoever has no account: somebody who lives here, or a stranger.
Found residentOf(Session& session, int64_t id) {
  return isPlayer(session.realm, id) ? std::nullopt : personOf(session.realm, id);
}

// Somebody's page; nothing: he has none. What is changed on it is kept only when it was found for CHANGING.
enum class For { LOOKING, CHANGING };
Page* find(Session& session, int64_t id, For use = For::CHANGING) {
  const Found person = residentOf(session, id);
  const std::string owner = accountOf(session.realm, id);
  if (!person && owner.empty()) return nullptr;
  Pages& pages = (person ? session.realm.common() : session.realm.account(owner)).part<Pages>();
  const int64_t key = person ? id : 0;
  Pages::Known* known = findBy(pages.known, &Pages::Known::id, key);
  const auto blank = [&] { return person ? pageOf(*person) : Page(); };
  Page& page = known                 ? known->page
               : use == For::LOOKING ? session.kept<Blank>().page = blank()
                                     : pages.keep({key, blank()});
  if (session.realm.isNewDay(page.day)) {
    page.space.dayflower = page.space.dayegg = 0;
    page.takers.clear();
    if (person && !page.hasGift()) page.space.items = giftsOf(*person);
  }
  page.space.roleid = id;
  page.space.rolename = person ? person->roleName : session.realm.account(owner).part<Hero>().name;
  page.space.isget = contains(page.takers, heroId(session));
  page.space.itemCount = 0;
  for (const SpaceShown& shown : page.space.items) page.space.itemCount += shown.count;
  page.space.freegetCount = std::clamp(GIFTS_A_DAY - int(page.takers.size()), 0, page.space.itemCount);
  return &page;
}

const ByBeat<G2C_SPACE> PAGES([](const G2C_SPACE& page) { return page.space.roleid; });

void sendPage(Session& session, int64_t id, bool asked = false) {
  if (const Page* page = find(session, id, For::LOOKING)) session.send(G2C_SPACE{page->space, page->messages, asked});
}
void sendGifts(Session& session) { session.send(G2C_SPACE_GIFTS{HOME_GIFTS - session.todays<GiftsHad>().count}); }
// Whose page the player has opened last: he may still look at it.
struct Opened {
  explicit Opened(Session&) {}
  int64_t page = 0;
};

void tellOfVisit(Realm& realm, int64_t owner, const std::string& visitor) {
  tellCounted(realm, owner, RESULT_HOME_VISIT, RESULT_HOME_VISITS, visitor);
}

// Sends a page that has changed to the hero, to its owner, and to everybody who has it open.
void tellOfPage(Session& session, int64_t id) {
  if (id != heroId(session)) tellOfVisit(session.realm, id, session.part<Hero>().name);
  for (Session* player : session.realm.players)
    if (player == &session || heroId(*player) == id || player->kept<Opened>().page == id) sendPage(*player, id);
}

const Answer QUERY(+[](Session& session, const C2G_SPACE_QUERY_MY_SPACE& message) {
  session.kept<Opened>().page = message.id;
  sendGifts(session);
  personOf(session.realm, message.id) ? sendPage(session, message.id, true) : session.result(RESULT_NO_SUCH_PLAYER);
});

HomeMessage byHero(Session& session, HomeMessageKind kind, std::string str = {}) {
  return by(heroOf(session.realm, session.name), kind, std::move(str));
}

void leaveOn(Page& page, HomeMessage message, Realm& realm) {
  page.tell(std::move(message));
  while (page.isFull()) {
    std::vector<int64_t> visitors;
    for (const HomeMessage& each : page.messages) visitors.push_back(each.id);
    page.messages.erase(page.messages.begin() + long(whoMakesRoom(realm, page.space.roleid, visitors)));
  }
}

// Whoever lives here returns the visit with as many flowers, and takes something along for them when there is anything.
const Reply VISIT(
    "visit", +[](Session& session, const Question& question) {
      const auto person = personOf(session.realm, question.whom);
      if (!person) return;
      Page& own = *find(session, heroId(session));
      for (int flower = 0; flower < question.times; ++flower) {
        leaveOn(own, by(*person, HOME_FLOWER), session.realm);
        if (const int gift = own.giveFor(person->roleId))
          leaveOn(own, by(*person, HOME_ITEM, std::to_string(gift)), session.realm);
      }
      sendPage(session, heroId(session));
      tellOfVisit(session.realm, heroId(session), person->roleName);
    });

// While gifts lie on the hero's page, somebody comes for one each day.
struct Guest {
  static constexpr auto NAME = "homeGuest";
  int64_t day = 0;
  bool hasCome = false;
  FIELDS(day, hasCome)
};
struct Arrival {
  explicit Arrival(Session& session) : time(session.realm.seconds()) {}
  int64_t time;
};
const Beat GUESTS(+[](Session& session) {
  constexpr int64_t QUIET = 150;  // seconds: whoever comes home reads his other news first
  if (session.realm.seconds() < session.kept<Arrival>().time + QUIET) return;
  bool& hasCome = session.todays<Guest>().hasCome;
  const Page* own = hasCome ? nullptr : find(session, heroId(session), For::LOOKING);
  if (!own || !own->space.freegetCount) return;
  const int64_t guest = anyAsker(session, [&](const Person& person) { return !contains(own->takers, person.roleId); });
  if (!guest) return;
  VISIT.to(session, {.whom = guest});
  hasCome = true;
});

// What is thrown there is gone, so nobody throws anything at somebody who wants nothing from him.
Page* throwAt(Session& session, int64_t id, int item) {
  const auto person = personOf(session.realm, id);
  if (id == heroId(session) || !person || refuseBlocked(session, *person)) return nullptr;
  if (isBlockedBy(session, id)) return session.result(RESULT_CHAT_REFUSED), nullptr;
  return takeOf(session, item, 1) ? find(session, id) : nullptr;
}

const Answer FLOWER(+[](Session& session, const C2G_SPACE_SEND_FLOWER& message) {
  Page* page = throwAt(session, message.roleid, HOME_FLOWERS);
  if (!page) return;
  const Found owner = residentOf(session, message.roleid);
  leaveOn(*page, byHero(session, HOME_FLOWER), session.realm);
  int32_t& had = session.todays<GiftsHad>().count;
  if (const int gift = page->giveFor(heroId(session), had < HOME_GIFTS)) {
    ++had;
    if (!owner) leaveOn(*page, byHero(session, HOME_ITEM, std::to_string(gift)), session.realm);
    gain(session, gift, 1);
  }
  sendGifts(session);
  tellOfPage(session, message.roleid);
  if (owner) VISIT.to(session, {.whom = owner->roleId});
});

const Answer EGG(+[](Session& session, const C2G_SPACE_SEND_EGG& message) {
  Page* page = throwAt(session, message.roleid, HOME_EGGS);
  if (!page) return;
  ++page->space.jdCount;
  ++page->space.dayegg;
  leaveOn(*page, byHero(session, HOME_EGG), session.realm);
  tellOfPage(session, message.roleid);
});

const Answer PUT(+[](Session& session, const C2G_SPACE_PUT_ITEM& message) {
  static const auto items = tableRows<SpaceItem>("Friend/SpaceItem.csv");
  const SpaceItem* kind = findBy(items, &SpaceItem::item, message.id);
  if (!kind || message.count < 1 || message.count > kind->maxCount || !takeOf(session, message.id, message.count))
    return;
  auto& shown = find(session, heroId(session))->space.items;
  auto there = std::ranges::find(shown, message.id, &SpaceShown::entry);
  if (there == shown.end()) there = shown.insert(shown.end(), {message.id, 0});
  there->count += message.count;
  tellOfPage(session, heroId(session));
});

const Answer WRITE(+[](Session& session, const C2G_SPACE_LEAVE_MESSAGE& message) {
  const auto person = personOf(session.realm, message.roleid);
  if (message.data.empty() || !person || refuseBlocked(session, *person)) return;
  if (message.data.size() > LONGEST_NOTE || isBlockedBy(session, message.roleid))
    return session.result(RESULT_CHAT_REFUSED);
  if (isTired(session, WORLD, message.roleid)) return;
  noteShown(session, message.data);
  leaveOn(*find(session, message.roleid), byHero(session, HOME_WORDS, nameRules().filtWord(message.data)),
          session.realm);
  tellOfPage(session, message.roleid);
});

const Answer DELETE(+[](Session& session, const C2G_SPACE_DELETE_LEAVE_MESSAGE& message) {
  std::erase_if(find(session, heroId(session))->messages,
                [&](const HomeMessage& written) { return written.index == message.index; });
  tellOfPage(session, heroId(session));
});

const Sample SAMPLE(+[](Pages& pages) {
  Page own;
  own.space.items = {{STAMINA_POTION, 3}};
  own.space.xhCount = 12;
  own.space.jdCount = 2;
  own.tell(by(residentsAtFirst().at(900001), HOME_WORDS, "What a fine place! #4"));
  own.tell(by(residentsAtFirst().at(900006), HOME_FLOWER));
  pages.known.push_back({0, own});
});

}  // namespace
}  // namespace realm
