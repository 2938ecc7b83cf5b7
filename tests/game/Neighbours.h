/*
 * Puts two logged-in heroes into one realm whose clock the tests move by hand. Messages go in
 * through send, and their effects are read back from what a visitor has heard last, from the bag
 * or from the session. The realm and its clock are a base of the fixture, so they exist before the
 * heroes log in and outlive them. The team fixture adds opened features, passing seconds and an
 * invitation that is accepted at once.
 */
#pragma once

#include <gtest/gtest.h>

#include "game/net/Friend.h"
#include "game/net/Login.h"
#include "game/net/Map.h"
#include "game/net/Team.h"
#include "realm/people/Heroes.h"
#include "tests/game/RealmPlayer.h"

// Two accounts of one realm, whose heroes meet.
struct Neighbour : Visitor {
  Neighbour(realm::Realm& realm, std::string own, const std::string& name) : Visitor(realm), account(std::move(own)) {
    send(C2G_LOGIN{account});
    send(C2G_CREATE_ROLE{name, 1});
    send(C2G_ENTER_GAME{});
  }
  // The old session ends first, and no role is created, since the account has its hero already.
  void comeBack() {
    session.reset();
    come();
    send(C2G_LOGIN{account});
    send(C2G_ENTER_GAME{});
  }
  // Looked up by account, so it works while the session is gone, which bag() does not.
  int64_t id() const { return realm::heroIdOf(account); }
  realm::Bag& bag() { return session->part<realm::Bag>(); }
  std::string lastWords() { return last<G2C_FRIEND_MESSAGE>().line.data; }
  const std::string account;
};

// Its clock is set before anybody comes.
struct RealmOfThatDay {
  RealmOfThatDay() {
    // The lambda reads the field through this, so adding to now moves the realm's time.
    realm.now = [this] { return now; };
  }
  int64_t now = 1'700'000'000;
  realm::Realm realm;
};

struct NeighboursTest : testing::Test, RealmOfThatDay {
  void befriend() {
    hazel.send(C2G_FRIEND_ADD{linden.id()});
    linden.send(C2G_APPLY_FRIEND_ADD_AGREE{hazel.id(), 1});
  }
  Neighbour hazel{realm, "hazel@home", "Hazel"}, linden{realm, "linden@home", "Linden"};
};

struct TeamOfNeighbours : NeighboursTest {
  TeamOfNeighbours() {
    for (Neighbour* each : {&hazel, &linden}) openAllFeatures(*each->session);
  }
  void pass(int seconds) {
    // The beat comes before the second is added: pass(3) beats at now, now + 1 and now + 2, and
    // leaves the clock at now + 3.
    for (int i = 0; i < seconds; ++i, ++now) realm.beat();
  }
  void join() {
    hazel.send(C2G_TEAM_INVITE{linden.id()});
    linden.send(C2G_TEAM_ANSWER{hazel.id(), 1});
  }
  static int result(Neighbour& one) { return one.last<G2C_RESULT>().code; }
  template <class M>
  static bool hears(Neighbour& one) {
    return one.heard.contains(messageIdOf<M>);
  }
  const MapPerson* seenBy(Neighbour& one, const Neighbour& other) {
    // Kept in a member because the returned pointer points into it; the next call makes that
    // pointer invalid.
    people = one.last<G2C_MAP_PEOPLE>().people;
    return engine::findBy(people, &MapPerson::id, other.id());
  }
  static size_t members(Neighbour& one) { return one.last<G2C_TEAM>().members.size(); }
  std::vector<MapPerson> people;
};
