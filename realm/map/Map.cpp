#include "realm/map/Map.h"

#include "game/net/Login.h"
#include "realm/ByBeat.h"
#include "realm/Changed.h"
#include "realm/fight/Fight.h"
#include "realm/friend/Friends.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"
#include "rules/Festival.h"

namespace realm {
namespace {

struct Place {
  explicit Place(Session&) {}
  int map = MapConfig::TOWN;
  const Stay* stay = nullptr;
  std::string seen;            // the people there, as the client knows them
  Turn turn;                   // to look around again
  bool isAlone = false;        // no other player was there a second ago
  std::optional<size_t> spot;  // where the others see him in the town, until he leaves it
};

// The hero as all see him in one second. It takes long to find out, and in a crowd many look at him.
struct Figure {
  explicit Figure(Session&) {}
  int64_t second = -1;
  MapPerson person;
};

const ByBeat<G2C_MAP_PEOPLE> PEOPLE;

// The player's client may have been on another server's map until now.
const Welcome GREET(+[](Session& session) { enterMap(session, mapOf(session)); });

// Some of the players that live here stand about the square, none where the chat, the menus or somebody's buttons lie
// on his name.
void fillTown(Session& session, std::vector<MapPerson>& there) {
  constexpr struct {
    int x, y;
  } SPOTS[] = {{795, 1045}, {815, 850}, {180, 1180}, {1010, 905}, {180, 760}, {900, 1720}};
  size_t spot = 0;
  for (const auto& [id, person] : residents(session.realm)) {
    if (spot >= std::size(SPOTS)) break;
    if (!person.isOnline) continue;
    MapPerson& resident = there.emplace_back(asMapPerson(person));
    resident.status = isMate(session, id) ? STATUS_TYPE_TEAMMATE : 0;
    resident.x = SPOTS[spot].x;
    resident.y = SPOTS[spot].y;
    ++spot;
  }
}
const MapLife TOWN(MapConfig::TOWN, &fillTown);

// The other players stand there too, each at a place of his own: first where everybody sees him from the middle of the
// square, and none where the chat, the menus or somebody's buttons lie on his name, or his title on another one's. In a
// crowd there are not enough of these: then he sees his friends and his team in place of others.
void fillWithPlayers(Session& session, std::vector<MapPerson>& there) {
  constexpr size_t IN_SIGHT = 5;
  constexpr struct {
    int x, y;
  } SPOTS[] = {{560, 1120}, {385, 1130}, {600, 1270},  {915, 1270}, {735, 1130}, {475, 1205}, {900, 790},  {340, 1060},
               {280, 1000}, {280, 880},  {1095, 1300}, {540, 1420}, {880, 1420}, {715, 1400}, {460, 1560}, {600, 1640}};
  std::map<int64_t, Session*> players;
  std::set<size_t> taken;
  std::vector<std::pair<Session*, size_t>> shown;
  std::vector<Session*> familiar;  // for whom there is no place left
  const auto isFamiliar = [&](int64_t id) { return isMate(session, id) || isFriend(session, id); };
  for (Session* player : session.realm.players) {
    if (mapOf(*player) != MapConfig::TOWN) continue;
    players[heroId(*player)] = player;
    if (const auto& spot = player->kept<Place>().spot) taken.insert(*spot);
  }
  for (const auto& [id, player] : players) {
    auto& spot = player->kept<Place>().spot;
    if (!spot) {
      if (taken.size() == std::size(SPOTS)) {
        if (player != &session && isFamiliar(id)) familiar.push_back(player);
        continue;
      }
      spot = size_t(id) % IN_SIGHT;
      for (size_t next = 0; !taken.insert(*spot).second; ++next) spot = next;
    }
    if (player != &session) shown.emplace_back(player, *spot);
  }
  for (auto [player, spot] : shown) {
    if (!familiar.empty() && !isFamiliar(heroId(*player))) {
      player = familiar.back();
      familiar.pop_back();
    }
    MapPerson& other = there.emplace_back(standing(*player));
    other.x = SPOTS[spot].x;
    other.y = SPOTS[spot].y;
  }
}
const MapLife PLAYERS(MapConfig::TOWN, &fillWithPlayers);

// Shows the hero who comes and goes: in the town only other players do, elsewhere those who live here, too.
const Beat COME_AND_GO(+[](Session& session) {
  const bool isAlone = session.realm.players.size() == 1;
  const bool wasAlone = std::exchange(session.kept<Place>().isAlone, isAlone);
  if (mapOf(session) != MapConfig::TOWN || !(isAlone && wasAlone)) lookAround(session);
});

void tellLeft(Session& session, const Stay& stay) {
  if (stay.left) stay.left(session);
  comeAway(session, stay);
}

const Answer MEET(+[](Session& session, const C2G_MAP_MEET& message) {
  if (isFighting(session)) return;
  for (const MapLife::Entry& life : MapLife::all())
    if (life.meet && life.isOn(mapOf(session))) life.meet(session, message.id);
});

}  // namespace

std::vector<MapLife::Entry>& MapLife::all() {
  static std::vector<Entry> entries;
  return entries;
}

std::vector<int (*)(Session&)>& HeroStatus::all() {
  static std::vector<int (*)(Session&)> kinds;
  return kinds;
}

int statusOf(Session& session) {
  int status = 0;
  for (const auto bits : HeroStatus::all()) status |= bits(session);
  return status;
}

void sendStatus(Session& session) { session.send(G2C_HERO_INFO{{{"status", std::to_string(statusOf(session))}}}); }

int mapOf(Session& session) { return session.kept<Place>().map; }

std::vector<Session*> playersHere(Session& session) {
  std::vector<Session*> others;
  for (Session* player : session.realm.players)
    if (player != &session && mapOf(*player) == mapOf(session)) others.push_back(player);
  return others;
}

std::multiset<int64_t> foughtHere(Session& session) {
  std::multiset<int64_t> fought;
  for (Session* other : playersHere(session)) fought.insert(foeOf(*other));
  return fought;
}

MapPerson asMapPerson(const Person& person) {
  return {.id = person.roleId,
          .name = person.roleName,
          .factionName = person.factionName,
          .art = person.body,
          .level = person.level,
          .honour = person.honour};
}

MapPerson standing(Session& player, int32_t top, int32_t height) {
  Figure& seen = player.kept<Figure>();
  if (becomes(seen.second, player.realm.seconds())) {
    seen.person = asMapPerson(heroOf(player.realm, player.name));
    const engine::Value& figure = player.part<Hero>().saveRecord[opHalloween::buff];  // a festival has changed him
    seen.person.art = int32_t(figure.whole(seen.person.art));
    seen.person.status = statusOf(player);
  }
  MapPerson person = seen.person;
  const auto spot = int32_t(person.id % 97);
  person.status |= isInBattle(player) ? STATUS_TYPE_FIGHT : 0;  // whoever has just begun one cannot be met
  person.x = 200 + spot * 331 % 880;
  person.y = top + spot * 173 % height;
  return person;
}

void enterMap(Session& session, int map) {
  const MapConfig& place = mapConfig(map);
  session.kept<Place>().map = place.Id;
  session.kept<Place>().spot.reset();
  session.send(G2C_MAP_ENTER{place.Id, place.x, place.y});
  sendPeople(session);
}

const Stay* stayOf(Session& session) { return session.kept<Place>().stay; }
bool isIn(Session& session, const Stay& stay) { return stayOf(session) == &stay; }

bool enterStay(Session& session, const Stay& stay, int map) {
  Place& place = session.kept<Place>();
  if (place.stay == &stay) return true;
  if (isFighting(session) || (place.stay && place.stay->holds)) return session.result(RESULT_WAR_ELSEWHERE), false;
  if (stay.alone && !matesOf(session).empty()) return session.result(stay.alone), false;
  if (const Stay* before = std::exchange(place.stay, &stay)) {
    returnLineups(session);
    tellLeft(session, *before);
  }
  if (place.map != map) enterMap(session, map);
  return true;
}

void leaveStay(Session& session, const Stay& stay) {
  Place& place = session.kept<Place>();
  if (place.stay == &stay) {
    place.stay = nullptr;
    returnLineups(session);
    if (place.map != MapConfig::TOWN) enterMap(session, MapConfig::TOWN);
  }
  tellLeft(session, stay);
}

void sendPeople(Session& session) {
  session.kept<Place>().seen.clear();
  renewPeople(session);
}

void lookAround(Session& session) {
  constexpr int64_t ELSEWHERE_EVERY = 3;  // seconds
  if (session.kept<Place>().turn.comes(session, mapOf(session) == MapConfig::TOWN ? 1 : ELSEWHERE_EVERY))
    renewPeople(session);
}

// A beat may leave out a second: whose turn that was has it with the next one.
bool Turn::comes(Session& session, int64_t least) {
  constexpr size_t AT_ONCE = 50;
  const int64_t now = session.realm.seconds();
  const int64_t every = std::max(least, int64_t(1 + session.realm.players.size() / AT_ONCE));
  if (now < next_) return false;
  next_ = now + every - (now + heroId(session)) % every;  // so that the heroes take turns
  return true;
}

void renewPeople(Session& session) {
  G2C_MAP_PEOPLE map;
  for (const MapLife::Entry& life : MapLife::all())
    if (life.isOn(mapOf(session))) life.people(session, map.people);
  sendChanged(session, session.kept<Place>().seen, map);
}

}  // namespace realm
