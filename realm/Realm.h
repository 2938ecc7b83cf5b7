#pragma once

// The practice realm: a small game server against which the client can be played and tested. It trusts nothing that a
// client says, and answers through real packets. A feature's answers lie in its own folder.

#include <ctime>
#include <functional>
#include <limits>
#include <map>
#include <memory>
#include <random>
#include <set>
#include <source_location>
#include <string>

#include "Results.h"
#include "engine/core/Find.h"
#include "launch/framework/net/NetMessage.h"
#include "realm/Account.h"
#include "realm/Dice.h"
#include "rules/Secret.h"

namespace realm {

class Realm;

constexpr int64_t DAY = 86400, WEEK = 7 * DAY;  // in seconds
// Whoever comes back has at the most so many midnights paid at once: a clock that is wrong may leap over years.
constexpr int64_t MIDNIGHTS_PAID = 90;

// One connected player.
class Session {
 public:
  Realm& realm;
  Account* account = nullptr;  // nothing before the login
  std::string name;
  std::string from;  // the address, when he comes from outside

  Session(Realm& r, std::function<void(std::string body)> out);
  ~Session();
  template <class M>
  void send(const M& message) {
    engine::NetPackWriter writer;
    writer.WriteUShort(messageIdOf<M>);
    writeField(writer, message);
    tell(writer.body());
  }
  void result(int code, std::vector<std::string> arguments = {});  // the text of a server result
  template <class T>
  T& part() {
    return account->part<T>();
  }
  template <class T>
  T& todays();  // likewise, as Realm::todays
  // What a feature keeps while the player is connected: made with the session, and gone before it.
  template <class T>
  T& kept() {
    static const char key = 0;  // by its address: features may have types of one name
    std::shared_ptr<void>& there = keptAt(&key);
    if (!there) there = std::make_shared<T>(*this);
    return *static_cast<T*>(there.get());
  }

  // Like Realm::run, to answer this player, or for his part in a beat. What he is sent at any other time others make
  // him hear, and of that he gets only so much between two beats.
  void run(const std::string& what, const std::function<void()>& answer);
  void hearTheRest();  // of what others have changed since the last beat

  void end();  // the player has gone: first come the farewells, while all that was kept for him is still there
  bool hasEnded() const { return ended_; }

 private:
  template <class...>
  friend class ByBeat;
  // The messages that may wait for the beat, and which thing the body of each tells of.
  static std::map<uint16_t, std::function<int64_t(const std::string& body)>>& byBeat();
  void tell(std::string body);
  std::shared_ptr<void>& keptAt(const void* key);
  std::function<void(std::string body)> out_;
  std::map<const void*, std::shared_ptr<void>> kept_;
  bool ended_ = false;
};

class Realm {
 public:
  explicit Realm(std::string file = {});  // keeps its accounts there, when one is named
  ~Realm();

  std::unique_ptr<Session> enter(std::function<void(std::string body)> out);
  void receive(Session& session, const std::string& body);
  bool isAnswering(const Session& session) const { return answered_ == &session; }  // what happens follows his message
  Account& account(const std::string& name);  // made, with what a beginner has, when it is new
  Account& sample(const std::string& name);   // the same, but a new one is the sample hero's
  Account& common();                          // what all players share: its name is empty, and nobody can log in so
  std::map<std::string, Account>& accounts() { return accounts_; }  // by name, that one too
  engine::Value written() const;                                    // all accounts, as the file keeps them
  bool save(const std::string& accounts);  // this text, unless the file holds it already; false: it cannot be written
  // A fault ends this answer alone, and the log names it as `what`.
  void run(const std::string& what, const std::function<void()>& answer);
  void beat();  // whoever connects to it calls this each second

  // Calls `tell` as soon as all that has happened so far is on the disk, or could not be written. Nobody calls it any
  // more when the player has gone before that.
  void whenSaved(Session& session, std::function<void(bool saved)> tell);
  void tellOfSaving(bool saved);  // whoever has waited for it
  struct Awaited {
    Session* player;
    std::function<void(bool saved)> tell;
    uint16_t message = 0;    // to which this is the answer
    bool isWritten = false;  // it is part of what is being saved
  };
  std::vector<Awaited> awaited;
  bool isServed = false;     // players come from elsewhere, and its Server saves it now and then
  Session* heard = nullptr;  // the player for whom it is at work just now, if there is one

  std::function<int64_t()> now;  // its own clock, in seconds; it stands still while an answer or a beat runs
  // A clock that shows less than this is wrong: some begin in an old year, until they have asked the network.
  static int64_t earliest;
  bool knowsTime() const { return now() >= earliest; }
  bool guesses = false;  // what time it is, until its clock knows the year
  // Its clock has gone back, and for some minutes nobody can tell whether it was ahead before or is late now. Contests
  // stand still until then, for whatever has been earned in them would be gone.
  bool mayBeLate() const;
  int64_t contestTime() const;                  // `now`, or the moment at which they stand still
  int64_t seconds() const { return seconds_; }  // never fewer, whatever the clock is set to: for short waits
  std::tm localTime() const;                    // the players'
  int64_t today() const;                        // the number of their day; realm/Days.h has more about days
  int64_t week() const;                         // and of their week, which begins on Monday
  bool isToday(int64_t day) const;              // or tomorrow, which a clock that was ahead has begun
  bool isNewDay(int64_t& day) const;            // whether `day` was an earlier one; then it is today from now on
  bool isNewWeek(int64_t& week) const;          // likewise
  // What an account has done today. The part holds which day that is in `int64_t day`, and begins anew at midnight.
  template <class Part>
  Part& todays(Account& account) const {
    Part& part = account.part<Part>();
    if (isNewDay(part.day)) part = Part{.day = part.day};
    return part;
  }
  Dice random;                            // no player can know it
  std::vector<Secret> secrets;            // on which luck hangs where it is served: realm/Secrets.h
  bool obeys = false;                     // does what players order in the chat; for developers
  std::set<Session*> players;             // those who play now
  size_t room = 0;                        // for so many of them; 0: for all who come
  uint32_t playMoney = 0;                 // dollars a day for what players buy; 0: they get it as it is
  std::string invitation;                 // the word that a new player has to know; empty: none
  std::vector<std::string> out;           // heroes and addresses that play here no more
  std::vector<Session*> queue;            // those who wait until there is room, the next one first
  std::map<std::string, int64_t> leftAt;  // when players have gone last, by account
  std::map<int64_t, std::string> heroes;  // accounts by the numbers of their heroes, as far as anybody has asked
  int loss = 0;                           // what players are told at the login when their accounts were damaged
  bool isAwake = false;                   // somebody has played since it began
  int64_t awakeAt = 0;                    // the last time that anything happened in it
  bool isSaved = true;                    // false: the accounts could not be written the last time
  // When heroes were made, by the address that they came from.
  std::map<std::string, std::vector<int64_t>> begunFrom;
  std::map<std::string, std::vector<int64_t>> spoken;  // when somebody has just said something, by account and address

 private:
  friend class Then;
  int64_t readClock();
  int64_t lastKnown();  // the time when its clock was read last, or somebody played last; 0: never yet
  int64_t guess(int64_t shown, int64_t passed);
  void complain(const std::string& what);
  Account& begin(const std::string& name, bool isSample);
  bool load(const std::string& file);

  std::string file_, saved_;
  std::vector<std::string> damaged_;  // files that make room for what is saved next
  std::map<std::string, Account> accounts_;
  const Session* answered_ = nullptr;  // whose message it answers just now
  static constexpr int64_t NEVER = std::numeric_limits<int64_t>::max();
  bool isStill_ = false;            // whether the clock stands still
  int64_t seen_ = 0, seconds_ = 0;  // what it showed last, and the seconds counted so far
  int64_t latest_ = NEVER;          // when it shows less, it was ahead: all is put right
  int64_t known_ = 0, waited_ = 0;  // the time from which it guesses, and for how many seconds
  struct {
    int64_t until = 0, before = 0;  // by `seconds`, and what the clock had shown before it went back
  } late_;
  // What has gone wrong in this minute.
  struct {
    int64_t since = 0;
    int lines = 0;
  } complained_;
};

// The realm's clock stands still while this is there: at the moment when it came, or at another one.
class Then {
 public:
  explicit Then(Realm& realm);
  Then(const Then&) = delete;
  ~Then();
  void at(int64_t time) const;

 private:
  Realm& realm_;
  const std::function<int64_t()> clock_;
  const bool wasStill_;
};

template <class T>
T& Session::todays() {
  return realm.todays<T>(*account);
}

// From when on a message is heard: at once, when the player has named his account, or when his hero may play.
enum class Heard { AT_ONCE, AFTER_LOGIN, IN_GAME };

// Registers what the realm does with a message.
class Answer {
 public:
  template <class M>
  Answer(void (*answer)(Session&, const M&), Heard from = Heard::IN_GAME) {
    add(messageIdOf<M>, {[answer](Session& session, engine::NetPackReader& reader) {
                           M message;
                           readField(reader, message);
                           answer(session, message);
                         },
                         from, isOrder<M>});
  }

 private:
  friend class Realm;
  template <class...>
  friend class Asked;
  struct Entry {
    std::function<void(Session&, engine::NetPackReader&)> run;
    Heard from;
    bool isOrder;
  };
  static void add(uint16_t id, Entry entry);
  static std::map<uint16_t, Entry>& all();
};

// The same for messages of which it matters only that they came; several may ask for one thing.
template <class... Messages>
class Asked {
 public:
  explicit Asked(void (*answer)(Session&), Heard from = Heard::IN_GAME) {
    static_assert((!isOrder<Messages> && ...), "an order has an answer of its own");
    const auto run = [answer](Session& session, engine::NetPackReader&) { answer(session); };
    (Answer::add(messageIdOf<Messages>, {run, from}), ...);
  }
};

// What a feature does for a player without being asked, and the name under which the log tells when it stumbles: where
// it is registered.
struct Unasked {
  Unasked(void (*function)(Session&), const char* when, const std::source_location& at);
  void (*run)(Session&);
  std::string name;
};

// Registers what a player is sent when the game begins.
class Welcome {
 public:
  explicit Welcome(void (*greet)(Session&), std::source_location at = std::source_location::current()) {
    all().emplace_back(greet, "welcome", at);
  }
  static std::vector<Unasked>& all();
};

// Registers what is still to be done for a player who has gone, while all that was kept for him is there.
class Farewell {
 public:
  explicit Farewell(void (*part)(Session&), std::source_location at = std::source_location::current()) {
    all().emplace_back(part, "farewell", at);
  }
  static std::vector<Unasked>& all();
};

// Registers what happens by itself, once a second for every player.
class Beat {
 public:
  explicit Beat(void (*live)(Session&), std::source_location at = std::source_location::current()) {
    all().emplace_back(live, "beat", at);
  }
  static std::vector<Unasked>& all();
};

// Registers what an account begins with, part by part; an older one gets what has come since it was made. A feature
// that adds something to another's part gives its beginning a name of its own.
class Beginning {
 public:
  template <class Part>
  explicit Beginning(void (*give)(Part&), const char* name = Part::NAME) : Beginning(give, name, false) {}
  Beginning(void (*give)(Account&), const char* name) { all().push_back({name, "", give, false}); }

 protected:
  template <class Part>
  Beginning(void (*give)(Part&), const char* name, bool isSample) {
    all().push_back({name, Part::NAME, [give](Account& account) { give(account.part<Part>()); }, isSample});
  }

 private:
  friend class Realm;
  struct Entry {
    std::string name, part;
    std::function<void(Account&)> give;
    bool isSample;
  };
  static std::vector<Entry>& all();
};

// Registers what the sample hero alone begins with, in place of what others have in that part.
class Sample : Beginning {
 public:
  template <class Part>
  explicit Sample(void (*give)(Part&), const char* name = Part::NAME) : Beginning(give, name, true) {}
};

}  // namespace realm
