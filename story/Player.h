#pragma once

// Plays the real client off-screen against a practice realm in the same process. Clock, time zone, language and random
// numbers are fixed. Stories, tests and the picture tool all play through it. Others may play on the same realm, each
// with a client of his own.

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/Engine.h"
#include "engine/core/Log.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Controls.h"
#include "realm/Links.h"

namespace story {

// What went wrong in a story: what was expected and what was there.
struct Failure : std::runtime_error {
  using std::runtime_error::runtime_error;
};

bool showsCode(const std::string& text);  // a placeholder that nobody has filled, or the name of a mark

class Player {
  const std::unique_ptr<realm::Realm> ownRealm_;  // the first player's

 public:
  explicit Player(std::string data, std::string writable);
  ~Player();

  // Who does what follows, by the name of his hero. He comes, still without a game, when he is named for the first
  // time.
  Player& actor(const std::string& name);
  Player& actor() const { return *first_.actor_; }  // at first this one
  std::vector<Player*> everybody() const;           // in the order in which they came
  void skip(double seconds);                        // for all of them, as if their devices had slept

  void startLauncher();
  void startLogin();  // past the launcher, at the title screen
  std::string servers = R"([{"name":"Practice realm","address":"realm","port":1}])";  // as the version service has them
  bool isGuided = false;                       // the guide takes a new player by the hand
  void startGame(bool withSampleHero = true);  // past the launcher and the login, on the map

  // A control is named by its frame and its own name, whatever lies between. A row of a list may be named by a text
  // that can be read in it. Two hits are an error.
  engine::Control& control(const std::string& name) const;
  std::vector<engine::Control*> controls(const std::string& name) const;  // all that are called so
  bool isShown(const std::string& name) const;                            // perhaps behind something else
  // Whether the player sees the control: the picture would be another without it. A window has to be in reach of a
  // finger somewhere, too, and so not behind a dialog.
  bool isSeen(const std::string& name);

  // What a finger can reach now, in the order in which it is drawn.
  struct Target {
    std::string name;  // with all that lies around it
    engine::Control* control;
    engine::Point at;
  };
  std::vector<Target> inReach() const;
  std::string window() const;  // in front; empty: the map lies free

  void open(const std::string& window);
  void tap(engine::Point at);  // whatever lies there
  void swipe(engine::Point from, engine::Point to);
  void ask(const engine::Handler<>& device);  // as the device asks the client for something

  // Each goes through the hit test at the control's centre and fails when something covers it.
  void press(const std::string& name);
  void press(engine::Point at);              // as one does who reads what he is told
  void pressTwice(const std::string& name);  // at once and at the same place, whatever comes up there
  void hold(const std::string& name);
  void drag(const std::string& name, const std::string& to);
  void type(const std::string& name, const std::string& text);
  void wait(double seconds);

  std::string shownText(const std::string& name) const;
  std::map<int, std::string> tips() const;                                   // that the player reads now, by strip
  int tip(const std::string& text) const;                                    // the strip that says so; 0: none
  std::map<std::string, std::string> read(const std::string& window) const;  // all that it says, by control
  void deliver(const std::string& message, const std::string& fields);       // from the server
  // Another player sends a message to the realm; his account is made when he is named for the first time. "$hero"
  // stands for the number of this player's hero.
  void letNeighbour(const std::string& name, const std::string& message, const std::string& fields);
  void endNeighbour(const std::string& name) { neighbours_.erase(name); }
  void breakConnection();
  void delayPackets(double seconds);
  void narrowLine(double bytes);
  // The realm becomes as terse as another server may be: it says nothing but answers, and as the game begins only what
  // nobody asks for.
  bool isTerse = false;
  bool knowsOurs = true;  // or it answers none of the messages that are marked so
  std::string build;  // what the realm says it is made of, after its host has updated it; empty: the same as the client
  bool isConnected() const { return connection_ && connection_->isConnected(); }
  realm::Account& account() { return realm.sample(accountName); }
  // `wealthAtFirst`: as his hero came onto the map; nothing before that.
  struct Wealth {
    std::map<int, int64_t> things;  // by entry, also those that wait in his letters
    std::map<std::string, int64_t> stocks;
  };
  Wealth wealth();
  std::optional<Wealth> wealthAtFirst;
  bool roams = false;  // what he wins and loses then is chance, and a new button changes it
  // Somebody plays without a client, this player or another one, with an account that is made when it is new.
  std::unique_ptr<realm::Session> enter(realm::Realm& there, const std::string& name);

  struct Sent {
    std::string name;
    engine::Value fields;
  };
  std::vector<Sent> sent;                // since the last action
  bool hasOwnTables = true;              // and not those of others, which may have fewer columns
  std::vector<std::string> errors, log;  // since the last action, but for errors

  engine::Point finger;  // one that stays on the screen

  static constexpr auto ACCOUNT = "sample", HERO = "Rowan";  // of the first player; the others have one name for both
  static constexpr int64_t START = 1'700'000'000;
  const std::string accountName;
  engine::Engine engine;
  realm::Realm& realm;

 private:
  Player(const std::string& name, Player& first);
  Player(std::string data, std::string writable, std::string account, Player* first);
  void begin();                                         // of an action: what was sent before does not count any more
  bool isReached(const engine::Control& window) const;  // by some touch
  void gather(engine::Control& control, const std::string& around, std::vector<Target>& targets) const;
  engine::Point centre(const std::string& name) const;
  engine::Point aim(const std::string& name);
  void touch(engine::Point at, double seconds);
  std::string named(std::string fields) const;  // "$hero" is the number of his hero
  void noteSent(const std::string& body);
  engine::Ref<realm::MemoryConnection> connection_;
  engine::LogListener listener_;
  std::map<std::string, std::unique_ptr<realm::Session>> neighbours_;  // by the names of their heroes
  Player& first_;
  Player* actor_ = this;  // these two are known to the first player alone
  std::vector<std::unique_ptr<Player>> others_;
};

}  // namespace story
