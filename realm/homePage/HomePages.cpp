// Home pages: a flower is worth one of the things that lie there, and an egg is just an egg.

#include <algorithm>

#include "game/net/HomePage.h"
#include "realm/friend/Friends.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "rules/HomePage.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr size_t KEPT = 50;
constexpr int GIFTS_A_DAY = 5;

struct Page {
  SpaceRecord space;
  std::vector<HomeMessage> messages;
  int64_t day = 0;
  int32_t lastIndex = 0;
  FIELDS(space, messages, day, lastIndex)

  void tell(HomeMessage message) {
    message.index = ++lastIndex;
    messages.push_back(std::move(message));
    if (messages.size() > KEPT) messages.erase(messages.begin());
  }
  SpaceShown* gift() {
    const auto found = std::ranges::find_if(space.items, [](const SpaceShown& shown) { return shown.count > 0; });
    return found == space.items.end() ? nullptr : &*found;
  }
};

// Everybody's as the hero knows them; his own stands under 0.
struct Pages {
  static constexpr auto NAME = "homePages";
  struct Known {
    int64_t id = 0;
    Page page;
    FIELDS(id, page)
  };
  std::vector<Known> known;
  FIELDS(known)
};

HomeMessage by(const Person& person, HomeMessageKind kind, std::string str = {}) {
  return {.str = std::move(str), .type = kind, .name = person.roleName, .id = person.roleId, .body = person.body};
}

// What a player of the realm has laid out, and what his friends have said.
Page pageOf(const Person& person) {
  static const auto items = tableRows<SpaceItem>("Friend/spaceItems.csv");
  Page page;
  for (size_t i = 0; i < items.size(); ++i)
    if (items[i].ofOthers && (person.roleId + int64_t(i)) % 3 == 0)
      page.space.items.push_back({items[i].item, 1 + int(person.roleId % 4)});
  page.space.xhCount = int(person.roleId * 7 % 200);
  page.space.jdCount = int(person.roleId * 3 % 40);
  for (const int64_t id : {person.roleId + 1, person.roleId + 3})
    if (const Person* visitor = valueAt(people(), id)) page.tell(by(*visitor, HOME_WORDS, "Greetings! #2"));
  return page;
}

Page* find(Session& session, int64_t id) {
  const int64_t key = id == heroId(session) ? 0 : id;
  auto& known = session.part<Pages>().known;
  auto found = std::ranges::find(known, key, &Pages::Known::id);
  if (found == known.end()) {
    const Person* person = valueAt(people(), key);
    if (key && !person) return nullptr;
    known.push_back({key, person ? pageOf(*person) : Page()});
    found = known.end() - 1;
  }
  Page& page = found->page;
  if (session.realm.isNewDay(page.day)) {
    page.space.dayflower = page.space.dayegg = page.space.isget = 0;
    page.space.freegetCount = GIFTS_A_DAY;
  }
  page.space.roleid = id;
  page.space.rolename = key ? people().at(key).roleName : session.part<Hero>().name;
  page.space.itemCount = 0;
  for (const SpaceShown& shown : page.space.items) page.space.itemCount += shown.count;
  return &page;
}

void sendPage(Session& session, int64_t id, bool asked = false) {
  if (const Page* page = find(session, id)) session.send(G2C_SPACE{page->space, page->messages, asked});
}

const Answer QUERY(+[](Session& session, const C2G_SPACE_QUERY_MY_SPACE& message) {
  find(session, message.id) ? sendPage(session, message.id, true) : session.result(RESULT_NO_SUCH_PLAYER);
});

HomeMessage byHero(Session& session, HomeMessageKind kind, std::string str = {}) {
  const Hero& hero = session.part<Hero>();
  return {.str = std::move(str), .type = kind, .name = hero.name, .id = heroId(session), .body = hero.model};
}

// He returns the visit, and takes something along when there is anything.
void returnVisit(Session& session, const Person& person) {
  Page& own = *find(session, heroId(session));
  ++own.space.xhCount;
  ++own.space.dayflower;
  own.tell(by(person, HOME_FLOWER));
  if (SpaceShown* gift = own.gift(); gift && own.space.freegetCount > 0) {
    --gift->count;
    --own.space.freegetCount;
    own.tell(by(person, HOME_ITEM, std::to_string(gift->entry)));
  }
  sendPage(session, heroId(session));
}

const Answer FLOWER(+[](Session& session, const C2G_SPACE_SEND_FLOWER& message) {
  const Person* owner = valueAt(people(), message.roleid);
  if (!owner || !takeOf(session, HOME_FLOWERS, 1)) return;
  Page& page = *find(session, owner->roleId);
  ++page.space.xhCount;
  ++page.space.dayflower;
  page.tell(byHero(session, HOME_FLOWER));
  if (SpaceShown* gift = page.gift(); gift && !page.space.isget && page.space.freegetCount > 0) {
    --gift->count;
    --page.space.freegetCount;
    page.space.isget = 1;
    gain(session, gift->entry, 1);
  }
  sendPage(session, owner->roleId);
  if (owner->isOnline) later(session, [&session, owner] { returnVisit(session, *owner); });
});

const Answer EGG(+[](Session& session, const C2G_SPACE_SEND_EGG& message) {
  if (!people().contains(message.roleid) || !takeOf(session, HOME_EGGS, 1)) return;
  Page& page = *find(session, message.roleid);
  ++page.space.jdCount;
  ++page.space.dayegg;
  page.tell(byHero(session, HOME_EGG));
  sendPage(session, message.roleid);
});

const Answer PUT(+[](Session& session, const C2G_SPACE_PUT_ITEM& message) {
  static const auto items = tableRows<SpaceItem>("Friend/spaceItems.csv");
  const SpaceItem* kind = findBy(items, &SpaceItem::item, message.id);
  if (!kind || message.count < 1 || message.count > kind->maxCount || !takeOf(session, message.id, message.count))
    return;
  auto& shown = find(session, heroId(session))->space.items;
  auto there = std::ranges::find(shown, message.id, &SpaceShown::entry);
  if (there == shown.end()) there = shown.insert(shown.end(), {message.id, 0});
  there->count += message.count;
  sendPage(session, heroId(session));
});

const Answer WRITE(+[](Session& session, const C2G_SPACE_LEAVE_MESSAGE& message) {
  constexpr size_t LONGEST = 90;
  Page* page = message.data.empty() || message.data.size() > LONGEST ? nullptr : find(session, message.roleid);
  if (!page) return;
  page->tell(byHero(session, HOME_WORDS, message.data));
  sendPage(session, message.roleid);
});

const Answer DELETE(+[](Session& session, const C2G_SPACE_DELETE_LEAVE_MESSAGE& message) {
  std::erase_if(find(session, heroId(session))->messages,
                [&](const HomeMessage& written) { return written.index == message.index; });
  sendPage(session, heroId(session));
});

const Sample SAMPLE(+[](Pages& pages) {
  Page own;
  own.space.items = {{40001, 3}};
  own.space.xhCount = 12;
  own.space.jdCount = 2;
  own.tell(by(people().at(900001), HOME_WORDS, "What a fine place! #4"));
  own.tell(by(people().at(900006), HOME_FLOWER));
  pages.known.push_back({0, own});
});

}  // namespace
}  // namespace realm
