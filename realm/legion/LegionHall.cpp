/*
 * Keeps a book for each legion, with its funds, level, heroes and leader, and answers what players
 * ask of it. The whole list of members is not stored: membersOf joins the heroes in the book with
 * the residents, sorts them, gives out the posts and writes the leader back. A hero has to be
 * enrolled before that, or he has no post in the list. Requests change the book first and then
 * call tellAll, which makes one list for all players of the legion who are there.
 */
#include "realm/legion/LegionHall.h"

#include <algorithm>

#include "realm/ByBeat.h"
#include "realm/Corrected.h"
#include "realm/Every.h"
#include "realm/item/Bag.h"
#include "realm/login/Door.h"
#include "realm/people/Absence.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/Legion.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

constexpr int64_t LIVES_EVERY = 3 * 3600;  // seconds until another member does something

struct Donations {
  static constexpr auto NAME = "legionDonations";
  int64_t day = 0;
  int32_t made = 0;
  FIELDS(day, made)
};

// A time ahead of the clock would do harm for as long as it lies ahead: no donations would come
// in, a leader would be kept too long, and an arrival would remain a guest.
const Corrected BOOKS(+[](LegionHall& hall, int64_t now) {
  for (LegionHall::Book& book : hall.books) {
    noLater(book.lived, now);
    noLater(book.ledUntil, now + WEEK);
    for (LegionHall::Arrival& arrival : book.arrivals) noLater(arrival.time, now);
  }
});

const LetsGo MEMBERS(+[](LegionHall& hall, const LetsGo::IsGone& isGone) {
  // The leader's number may stay behind in the book; membersOf looks for him among the heroes and
  // chooses another when he is missing.
  for (LegionHall::Book& book : hall.books)
    std::erase_if(book.heroes, [&](const LegionMember& hero) { return isGone(hero.roleId); });
});

void grow(LegionHall::Book& book, int amount) {
  book.funds += amount;
  // One call raises the level once at most, and what is left over stays: with 1000 needed, 950
  // there and 100 given, the next level begins with 50. Where nothing is needed the legion is at
  // its last level, and the funds merely pile up.
  const int needed = legionNeeds(book.level);
  if (!needed || book.funds < needed) return;
  book.funds -= needed;
  ++book.level;
}

// Members who live here donate, too; whoever was away finds what they have done.
void live(Session& session, LegionHall::Book& book) {
  const int64_t now = session.realm.now();
  // A book that has not lived yet starts a day back, so that a new legion has some donations at
  // once.
  if (!book.lived) book.lived = now - DAY;
  // Limits what a long absence brings in, and with it the number of turns of the loop below.
  book.lived = std::max(book.lived, now - MIDNIGHTS_PAID * DAY);
  // Moves on in whole steps and not to the present moment: after 7 hours there are two donations,
  // and the seventh hour counts towards the next.
  for (; book.lived + LIVES_EVERY <= now; book.lived += LIVES_EVERY) grow(book, legionDonation);
}

// What is kept of a member becomes what he is now.
void renew(LegionMember& member, const Person& now) {
  // Only the base part is overwritten, so the post and what he has donated stay as they were.
  static_cast<PersonRecord&>(member) = now;
  member.force = now.combateForce;
}

void arrive(Session& session, LegionHall::Book& book) {
  const int64_t now = session.realm.now(), self = heroId(session);
  // His own earlier entry goes as well: whoever comes back starts his day as a guest anew.
  std::erase_if(book.arrivals,
                [&](const LegionHall::Arrival& each) { return each.hero == self || each.time + DAY <= now; });
  book.arrivals.push_back({self, now});
}

// The players who have only just come, while others are there who have not.
std::vector<int64_t> guestsOf(Realm& realm, const LegionHall::Book& book) {
  std::vector<int64_t> guests;
  for (const LegionHall::Arrival& arrival : book.arrivals)
    if (arrival.time + DAY > realm.now()) guests.push_back(arrival.hero);
  // If every hero in the book is a guest or long away, nobody is treated as a guest, since
  // otherwise no hero could lead. That holds for a book without heroes, too.
  const bool areAlone = std::ranges::all_of(book.heroes, [&](const LegionMember& hero) {
    return contains(guests, hero.roleId) || isGone(realm, hero.roleId, DAYS_OF_LEADERS);
  });
  return areAlone ? std::vector<int64_t>() : guests;
}

void enrol(Session& session, const Legion& legion) {
  auto& heroes = bookOf(session.realm, legion).heroes;
  // A hero's own record may name this legion while its book does not have him yet. The test keeps
  // him from being entered twice.
  if (!findBy(heroes, &LegionMember::roleId, heroId(session)))
    renew(heroes.emplace_back(), heroOf(session.realm, session.name));
}

const Welcome GREET(&sendPost);

using Members = std::vector<LegionMember>;

int jobAmong(const Members& members, int64_t id) {
  const LegionMember* member = findBy(members, &LegionMember::roleId, id);
  // 0 stands for no post and is also the answer for somebody who is not in the list.
  return member ? member->job : 0;
}
void sendPost(Session& session, int job) { tellOfHero(session, "factionPos", job); }

// In a large legion the list is long: it is made once for all of its players.
Members membersWith(const std::vector<Session*>& players, const Legion& legion) {
  // All are enrolled before the list is made, so that each finds himself in it. There must be at
  // least one player, because the realm is taken from the first.
  for (Session* player : players) enrol(*player, legion);
  return membersOf(players.front()->realm, legion);
}

// The hero's post as he was told it last. Others may come, go and grow stronger at any time, and change it.
struct Post {
  explicit Post(Session&) {}
  // Starts at 0, so the first look at the posts tells a member his post even if it is an old one.
  int job = 0;
};
void renewPost(Session& session, const Legion& legion, const Members& members) {
  const int job = jobAmong(members, heroId(session)), before = std::exchange(session.kept<Post>().job, job);
  const bool leads = job == opFactionOfficeOptions::LEADER;
  LegionHall::Book& book = bookOf(session.realm, legion);
  // While the leader is there his term is pushed a week ahead again and again; it starts to run
  // out when he is gone.
  if (leads) book.ledUntil = session.realm.now() + WEEK;
  // The book remembers who has been told, so the news comes once and not at each login. The line
  // below forgets him when he loses the post, and he hears of it again if he regains it.
  if (leads && becomes(book.knows, heroId(session))) session.result(RESULT_LEGION_LEADS, {legion.name});
  if (!leads && book.knows == heroId(session)) book.knows = 0;
  if (job == before) return;
  sendPost(session, job);
  // The new leader can be named like this because membersOf puts him first.
  if (before == opFactionOfficeOptions::LEADER) session.result(RESULT_LEGION_LED, {members.front().roleName});
}
const Beat POSTS(+[](Session& session) {
  constexpr int EVERY = 5;  // seconds
  const Legion* legion = legionOf(session);
  if (!legion || !isTimeFor(session, EVERY)) return;
  const std::vector<Session*> players = playersOf(session.realm, *legion);
  // One player does the work for the whole legion, or each would make the same long list. The hero
  // himself is among the players, so there is a first one.
  if (players.front() != &session) return;  // the hero is told with the first of them
  const Members members = membersWith(players, *legion);
  for (Session* player : players) player->run("posts", [&] { renewPost(*player, *legion, members); });
});

LegionRecord recordOf(Realm& realm, const Legion& legion, const Members& members) {
  LegionRecord record{.id = legion.Id,
                      .icon = legion.icon,
                      .level = bookOf(realm, legion).level,
                      .members = int32_t(members.size()),
                      .name = legion.name,
                      .effects = effectsOf(realm, legion)};
  for (const LegionMember& member : members) record.force += member.force;
  return record;
}

const ByBeat<G2C_FACTION_INFO, G2C_FACTION_EFFECTS> LEGION;

void sendInfo(Session& session, const Legion& legion, const Members& members) {
  const LegionHall::Book& book = bookOf(session.realm, legion);
  sendPost(session, jobAmong(members, heroId(session)));
  session.send(G2C_FACTION_EFFECTS{effectsOf(session.realm, legion)});
  session.send(G2C_FACTION_INFO{.legion = recordOf(session.realm, legion, members),
                                .funds = book.funds,
                                .needed = legionNeeds(book.level),
                                .donations = legionDonations - session.todays<Donations>().made,
                                .members = members});
}
void sendInfo(Session& session) {
  const Legion* legion = legionOf(session);
  if (!legion) {
    sendPost(session, 0);
    return session.send(G2C_FACTION_INFO{});
  }
  // The donations since the last visit are added first, so the message shows the funds and level
  // of now.
  live(session, bookOf(session.realm, *legion));
  sendInfo(session, *legion, membersOf(session, *legion));
}
const Asked<C2G_FACTION_INFO> INFO(&sendInfo);

void tellAll(Realm& realm, const Legion& legion) {
  const std::vector<Session*> players = playersOf(realm, legion);
  // Besides saving the work, this keeps an empty list from membersWith, which needs a first
  // player.
  if (players.empty()) return;
  const Members members = membersWith(players, legion);
  for (Session* player : players) sendInfo(*player, legion, members);
}

void sendList(Session& session) {
  G2C_FACTION_LIST list;
  // Legions with a server of their own are not offered here, and JOIN refuses them as well.
  for (const auto& [id, legion] : legions())
    if (!legion.server) list.legions.push_back(recordOf(session, legion));
  std::ranges::sort(list.legions, std::greater(), &LegionRecord::force);
  session.send(list);
}
const Asked<C2G_FACTION_LIST> LIST(&sendList);

void leave(Session& session) {
  Hero& hero = session.part<Hero>();
  const Legion* legion = legionOf(session);
  if (!legion) return;
  LegionHall::Book& book = bookOf(session.realm, *legion);
  std::erase_if(book.heroes, [&](const LegionMember& member) { return member.roleId == heroId(session); });
  // Must be cleared before tellAll: otherwise the hero would still count among the players of this
  // legion and be enrolled again in the book he has just been taken out of.
  hero.faction = 0;
  // Forgotten here, so that the same post in his next legion is news to him.
  session.kept<Post>().job = 0;
  for (const auto part : LeavesLegion::all()) part(session, *legion);
  tellAll(session.realm, *legion);
}

const Gated<C2G_FACTION_JOIN> GATE(legionFunction);
const Answer JOIN(+[](Session& session, const C2G_FACTION_JOIN& message) {
  Hero& hero = session.part<Hero>();
  const Legion* legion = valueAt(legions(), message.id);
  // 0 asks to leave without joining another. His present legion is refused, so nobody loses his
  // post and donations by joining it again.
  if (message.id == hero.faction || (message.id && (!legion || legion->server))) return;
  leave(session);
  if (legion) {
    hero.faction = message.id;
    LegionHall::Book& book = bookOf(session.realm, *legion);
    live(session, book);
    renew(book.heroes.emplace_back(), heroOf(session.realm, session.name));
    // For a day he is a guest and gets neither the lead nor an office, unless no other hero is
    // there to take it.
    arrive(session, book);
    session.result(RESULT_LEGION_JOINED, {legion->name});
  }
  sendHero(session);
  sendLegion(session);
  if (legion) return tellAll(session.realm, *legion);
  sendInfo(session);
  sendList(session);  // the hero chooses the next one, and is counted nowhere any more
});

const Answer DONATE(+[](Session& session, const C2G_FACTION_DONATE&) {
  const Legion* legion = legionOf(session);
  Donations& own = session.todays<Donations>();
  if (!legion || own.made >= legionDonations) return;
  LegionHall::Book& book = bookOf(session.realm, *legion);
  // Paying is the last condition, so a hero who has used up his donations, or whose legion is full
  // grown, loses no coins.
  if (!legionNeeds(book.level) || !pay(session, {.coins = legionDonation})) return;  // it can grow no more
  ++own.made;
  grow(book, legionDonation);
  if (LegionMember* self = findBy(book.heroes, &LegionMember::roleId, heroId(session))) self->donated += legionDonation;
  tellAll(session.realm, *legion);
});

const Answer HAND_OVER(+[](Session& session, const C2G_FACTION_HAND_OVER& message) {
  const Legion* legion = legionOf(session);
  if (!legion || !isLeader(session)) return;
  const Members members = membersOf(session, *legion);
  const LegionMember* next = findBy(members, &LegionMember::roleId, message.roleId);
  // The hero chose from an older list. When his choice may not lead, he is sent the present one
  // instead.
  if (!next || !next->mayLead) return sendInfo(session, *legion, members);
  LegionHall::Book& book = bookOf(session.realm, *legion);
  // If he has only just come he would count as a guest, and membersOf would replace him at once.
  // Without the entry he is a full member.
  std::erase_if(book.arrivals, [&](const LegionHall::Arrival& each) { return each.hero == message.roleId; });
  book.leader = message.roleId;
  // An old term may be over already, and membersOf would then choose by strength and undo the
  // choice.
  book.ledUntil = session.realm.now() + WEEK;
  tellAll(session.realm, *legion);
});

}  // namespace

std::vector<void (*)(Session&, const Legion&)>& LeavesLegion::all() {
  // Made at the first call, so it is ready whichever file sets up its constants first.
  static std::vector<void (*)(Session&, const Legion&)> partings;
  return partings;
}

LegionHall::Book& bookOf(Realm& realm, const Legion& legion) {
  auto& books = realm.common().part<LegionHall>().books;
  if (LegionHall::Book* known = findBy(books, &LegionHall::Book::id, legion.Id)) return *known;
  // A new book takes its level from the table of legions; from then on the two may differ, and
  // effectsOf counts the difference.
  return books.emplace_back(LegionHall::Book{.id = legion.Id, .level = legion.level});
}

void fund(Realm& realm, const Legion& legion, int amount) { grow(bookOf(realm, legion), amount); }

// Null without a legion or with an unknown number. The pointer leads into the shared table, so
// comparing addresses tells whether two heroes are in the same legion.
const Legion* legionOf(Session& session) { return valueAt(legions(), session.part<Hero>().faction); }

std::vector<LegionMember> membersOf(Session& session, const Legion& legion) {
  // Looking at another legion must not enter the hero in its book.
  if (legionOf(session) == &legion) enrol(session, legion);
  return membersOf(session.realm, legion);
}

size_t countMembers(Session& session, const Legion& legion) {
  if (legionOf(session) == &legion) enrol(session, legion);
  return bookOf(session.realm, legion).heroes.size() + residentsOf(session.realm, legion).size();
}

// The strongest of those who are there leads. A hero who does so stays the leader until he leaves, or has been away for
// long.
std::vector<LegionMember> membersOf(Realm& realm, const Legion& legion) {
  constexpr size_t OFFICERS = 3;
  LegionHall::Book& book = bookOf(realm, legion);
  // A copy, so posts and the right to lead given below are not written into the book. Heroes about
  // whom nothing newer is known keep what the book has.
  std::vector<LegionMember> members = book.heroes;
  for (LegionMember& hero : members)
    if (const auto now = personOf(realm, hero.roleId)) renew(hero, *now);
  for (const Person& person : residentsOf(realm, legion)) renew(members.emplace_back(), person);
  std::ranges::stable_sort(members, std::greater(), &LegionMember::force);
  const std::vector<int64_t> guests = guestsOf(realm, book);
  // Looks among the heroes of the book and not among all members: a resident who leads does not
  // stay, and the strongest one there is chosen anew each time.
  const bool stays = findBy(book.heroes, &LegionMember::roleId, book.leader) && !contains(guests, book.leader) &&
                     !isPutOut(realm, book.leader);
  // A hero keeps the lead even when others grow stronger, until his term is over. renewPost
  // lengthens it while he is there.
  if (!stays || book.ledUntil <= realm.now()) {
    const auto leads = std::ranges::find_if(members, [&](const LegionMember& member) {
      return !isGone(realm, member.roleId, DAYS_OF_LEADERS) && !contains(guests, member.roleId);
    });
    // If all are guests or away, the strongest of them leads nevertheless. The list must have a
    // member for that.
    book.leader = (leads == members.end() ? members.front() : *leads).roleId;
    book.ledUntil = realm.now() + WEEK;
  }
  const auto leader = std::ranges::find(members, book.leader, &LegionMember::roleId);
  // Brings the leader to the front and leaves the others in order of strength: with C leading, A B
  // C D becomes C A B D.
  std::rotate(members.begin(), leader, leader + 1);
  members.front().job = opFactionOfficeOptions::LEADER;
  size_t officers = 0;
  for (LegionMember& member : std::span(members).subspan(1)) {
    member.mayLead = findBy(book.heroes, &LegionMember::roleId, member.roleId) &&
                     !isGone(realm, member.roleId, DAYS_OF_LEADERS);  // or nobody could name its champions
    // The three strongest after the leader become officers, residents among them. A guest is
    // passed over and does not use up a place.
    const bool isOfficer = officers < OFFICERS && !contains(guests, member.roleId);
    member.job = isOfficer ? opFactionOfficeOptions::OFFICER : opFactionOfficeOptions::MEMBER;
    officers += isOfficer;
  }
  return members;
}

int jobOf(Session& session) {
  // Makes the whole list for a single post, which is why the beat shares one list and asks
  // jobAmong.
  const Legion* legion = legionOf(session);
  return legion ? jobAmong(membersOf(session, *legion), heroId(session)) : 0;
}
bool isGuest(Session& session) {
  const Legion* legion = legionOf(session);
  if (!legion) return false;
  const LegionHall::Book& book = bookOf(session.realm, *legion);
  return contains(guestsOf(session.realm, book), heroId(session));
}
bool isLeader(Session& session) { return jobOf(session) == opFactionOfficeOptions::LEADER; }

void sendPost(Session& session) { sendPost(session, jobOf(session)); }

std::vector<Session*> playersOf(Realm& realm, const Legion& legion) {
  std::vector<Session*> there;
  for (Session* player : realm.players)
    if (legionOf(*player) == &legion) there.push_back(player);
  return there;
}

void tellLegion(Realm& realm, int legion, int result, const std::vector<std::string>& arguments) {
  // Also reaches heroes who are not there now but have played within the last day.
  for (auto& [name, account] : realm.accounts())
    if (!name.empty() && account.part<Hero>().faction == legion && hasPlayedSince(realm, name, realm.now() - DAY))
      tellHero(realm, heroIdOf(name), result, arguments);
}

std::set<int32_t> legionsOfPlayers(Realm& realm) {
  std::set<int32_t> legions;
  // Heroes without a legion add the number 0, so the set may hold it.
  for (auto& [name, account] : realm.accounts())
    if (!name.empty()) legions.insert(account.part<Hero>().faction);
  return legions;
}

LegionRecord recordOf(Session& session, const Legion& legion) {
  return recordOf(session.realm, legion, membersOf(session, legion));
}

std::vector<ClubEffect> effectsOf(Realm& realm, const Legion& legion) {
  Bonuses all;
  add(all, legion.effects);
  // Levels gained since the table was made: from 3 to 5 there are 2, and attack and health each
  // rise by twice legionGrowth. If the table has a higher level than the book, nothing is taken
  // away.
  const int grown = std::max(bookOf(realm, legion).level - legion.level, 0);
  if (grown)
    for (const int value : {ATTACK, HEALTH}) all[value] += grown * legionGrowth;
  std::vector<ClubEffect> effects;
  for (const auto& [attribute, percent] : all) effects.push_back({attribute, int32_t(percent)});
  return effects;
}

}  // namespace realm
