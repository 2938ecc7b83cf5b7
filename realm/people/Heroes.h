#pragma once

#include <optional>

#include "realm/people/People.h"

namespace realm {

// The heroes of all accounts, as the others meet them.
int64_t heroIdOf(const std::string& account);
std::string accountOf(Realm& realm, int64_t hero);             // empty for anybody else
bool isPlayer(Realm& realm, int64_t id);                       // the hero of an account, whether he plays now or not
Session* sessionOf(Realm& realm, const std::string& account);  // while he plays
Session* sessionOf(Realm& realm, int64_t hero);
Person heroOf(Realm& realm, const std::string& account);
bool hasJustGone(Realm& realm, const std::string& account);  // his connection may have broken: his places wait
bool areMatched(Session& one, Session& other);               // neither is twice as strong

// Calls with a hero's account, whether he plays just now or not; false for anybody else.
bool visitHero(Realm& realm, int64_t id, const std::function<void(Session&)>& visit);

// Somebody whom one has looked for by his number. Records keep it longer than the host keeps the hero, so whoever does
// not ask whether anybody was found meets a nobody who is called "?".
class Found {
 public:
  Found(std::nullopt_t) {}
  Found(Person person) : person_(std::move(person)), isThere_(true) {}
  explicit operator bool() const { return isThere_; }
  Person& operator*() { return person_; }
  const Person& operator*() const { return person_; }
  Person* operator->() { return &person_; }
  const Person* operator->() const { return &person_; }

 private:
  Person person_;
  bool isThere_ = false;
};

// Whoever can be met: the hero of an account, somebody who lives here, or a stranger.
Found personOf(Realm& realm, int64_t id);
// By name or number. A name that nobody bears any more finds whoever bore it last: old reports still call him so.
std::optional<Person> personNamed(Realm& realm, const std::string& typed);
// Also the one that somebody else has borne until now: his friends may look for him by it.
bool isNameTaken(Session& session, const std::string& name);

}  // namespace realm
