#pragma once

#include "game/net/Legion.h"
#include "realm/people/Legions.h"

namespace realm {

// What has become of the legions: how far their members have brought them, and which heroes of accounts are in them.
struct LegionHall {
  static constexpr auto NAME = "legionHall";
  struct Arrival {
    int64_t hero = 0, time = 0;
    FIELDS(hero, time)
  };
  struct Book {
    int32_t id = 0, level = 0, funds = 0;
    std::vector<LegionMember> heroes;
    int64_t lived = 0;                 // up to when its residents have donated
    int64_t leader = 0, ledUntil = 0;  // a hero leads until then, and for another week whenever he plays
    std::vector<Arrival> arrivals;     // of the last day: these are guests
    int64_t knows = 0;                 // the hero who has heard that he leads
    FIELDS(id, level, funds, heroes, lived, leader, ledUntil, arrivals, knows)
  };
  std::vector<Book> books;
  FIELDS(books)
};

LegionHall::Book& bookOf(Realm& realm, const Legion& legion);

// Registers what a hero who has left that legion leaves with it. He is in none by then.
class LeavesLegion {
 public:
  explicit LeavesLegion(void (*part)(Session&, const Legion&)) { all().push_back(part); }
  static std::vector<void (*)(Session&, const Legion&)>& all();
};

const Legion* legionOf(Session& session);  // the hero's own; nothing when he is in none
std::vector<LegionMember> membersOf(Session& session, const Legion& legion);  // all: the leader, then the strongest
std::vector<LegionMember> membersOf(Realm& realm, const Legion& legion);
size_t countMembers(Session& session, const Legion& legion);  // without asking how strong each of them is
int jobOf(Session& session);      // in his legion, one of opFactionOfficeOptions; 0: he is in none
bool isLeader(Session& session);  // of his legion
// Whether the hero has come to his legion within a day, while other players have been there for longer. Then they
// decide for it, or anybody could join for a moment at their cost.
bool isGuest(Session& session);
void sendPost(Session& session);                                      // what he is there
std::vector<Session*> playersOf(Realm& realm, const Legion& legion);  // who play now
// Tells all players of a legion, and one who has just been there as soon as he comes back.
void tellLegion(Realm& realm, int legion, int result, const std::vector<std::string>& arguments);
std::set<int32_t> legionsOfPlayers(Realm& realm);
void fund(Realm& realm, const Legion& legion, int amount);  // by one of its members
LegionRecord recordOf(Session& session, const Legion& legion);
// What a legion gives its members in battles, in percent: by its buildings, and by each level that it has grown.
std::vector<ClubEffect> effectsOf(Realm& realm, const Legion& legion);

}  // namespace realm
