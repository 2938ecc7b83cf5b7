/*
 * Starts a whole realm server on a file in a folder of its own and plays on it through real
 * connections, some made by a Guest, some by the engine's Network. What the server did is judged
 * from outside: by the messages that come back, by the saved realm.json and by atomics that the
 * answers defined here set on its side. These answers and the beat are globals, there for all
 * tests of this program, so the beat stays idle unless a test turns it on.
 */
#include <gtest/gtest.h>

#include <atomic>
#include <chrono>
#include <filesystem>
#include <map>
#include <optional>
#include <set>
#include <stdexcept>
#include <thread>

#include "engine/core/Loop.h"
#include "engine/files/Files.h"
#include "game/net/Friend.h"
#include "game/net/Login.h"
#include "game/net/Pay.h"
#include "realm/Links.h"
#include "realm/role/Hero.h"
#include "tests/MachineClock.h"
#include "tests/TestFolder.h"
#include "tests/Until.h"
#include "tests/net/Guest.h"

struct FaultyMessage {
  FIELDS()
};
REGISTER_MESSAGE(FaultyMessage, 60002);
struct DiceMessage {
  FIELDS()
};
REGISTER_MESSAGE(DiceMessage, 60003);
struct SlowMessage {
  FIELDS()
};
REGISTER_MESSAGE(SlowMessage, 60004);
struct LuggageMessage {
  FIELDS()
};
REGISTER_MESSAGE(LuggageMessage, 60005);

namespace {

// No code below names this object: building it is what ties the answer to its message. The + turns
// the lambda into a plain function pointer, so it can capture nothing, and the answers below leave
// their results in globals.
const realm::Answer FAULTY(
    +[](realm::Session&, const FaultyMessage&) { throw std::out_of_range("the tables know no such item"); },
    realm::Heard::AT_ONCE);

std::atomic<uint32_t> thrown;
const realm::Answer DICE(
    +[](realm::Session& session, const DiceMessage&) { thrown = session.realm.random(); }, realm::Heard::AT_ONCE);

std::atomic<int> slowAnswers;
const realm::Answer SLOW(
    +[](realm::Session&, const SlowMessage&) {
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      ++slowAnswers;
    },
    realm::Heard::AT_ONCE);

// With this in it, a small realm is copied as slowly as a large one.
struct SlowList : std::vector<int32_t> {
  using vector::data;
  using vector::vector;
  // Hides the vector's const data, while the using line keeps the other one. It is not virtual, so
  // the wait happens only where the list is read as a const SlowList, not as a plain vector.
  const int32_t* data() const {
    std::this_thread::sleep_for(std::chrono::milliseconds(200));
    return vector::data();
  }
};
struct Luggage {
  static constexpr auto NAME = "luggage";
  SlowList list;
  FIELDS(list)
};
const realm::Answer LUGGAGE(
    +[](realm::Session& session, const LuggageMessage&) { session.account->part<Luggage>(); }, realm::Heard::AT_ONCE);

// The beats of a realm in which each takes its time.
struct {
  std::atomic<bool> areSlow = false;
  std::atomic<int> count = 0;
} beats;
// Returns at once while areSlow is false, so other tests are not held up. The 600 ms stay below a
// second, so beating in time remains possible.
const realm::Beat SLOW_BEAT(+[](realm::Session&) {
  if (!beats.areSlow) return;
  ++beats.count;
  std::this_thread::sleep_for(std::chrono::milliseconds(600));
});

// Writes the id in two bytes and then the fields. The length in front is left to Connection::send.
template <class M>
std::string packet(const M& message) {
  engine::NetPackWriter writer;
  writer.WriteUShort(messageIdOf<M>);
  writeField(writer, message);
  return writer.body();
}

// A missing file reads as empty text, so waiting for a save may begin before the first one.
std::string textOf(const std::string& file) { return engine::readFile(file).value_or(""); }

// Sends all three without waiting for answers, so the server has to take them in this order. A
// hero who exists already asks for his role again and must get in all the same.
void play(engine::Connection& on, const std::string& name) {
  on.send(packet(C2G_LOGIN{name}));
  on.send(packet(C2G_CREATE_ROLE{name, 1}));
  on.send(packet(C2G_ENTER_GAME{}));
}

TEST(RealmServer, OutlivesAFaultAndSavesWhileThePlayerIsThere) {
  const TestFolder folder;
  realm::Server server(folder.path + "realm.json");
  Guest wren(server.port());
  // The answer throws, and then the same connection goes on to play. The save has to come while it
  // is still open.
  wren.ask(FaultyMessage{});
  wren.play("Wren");
  EXPECT_TRUE(until([&] { return textOf(folder.path + "realm.json").find("Wren") != std::string::npos; }));
}

TEST(RealmServer, BringsOtherLuckAtEachStart) {
  const auto luck = [] {
    const TestFolder folder;
    realm::Server server(folder.path + "realm.json");
    // Reset so that a message without an answer shows as 0. The value is read right after ask, so
    // the answer must have run by then.
    thrown = 0;
    Guest(server.port()).ask(DiceMessage{});
    return thrown.load();
  };
  const uint32_t first = luck();
  EXPECT_NE(first, 0u);
  EXPECT_NE(luck(), first);
}

// The disk is full: whoever plays must hear of it while he can still make room, and so must who comes later.
TEST(RealmServer, TellsEachPlayerWhenTheGameCannotBeSaved) {
  const TestFolder folder;
  const std::string file = folder.path + "realm.json";
  // A directory with something in it stands where the file should be, so no file can take its
  // place.
  std::filesystem::create_directories(file + "/in the way");
  realm::Server server(folder.path + "realm.json");
  engine::Loop loop;
  engine::Network network(loop);
  for (const char* name : {"Wren", "Latecomer"}) {
    const auto connection = network.makeConnection();
    int told = 0, thanked = 0;
    connection->onPacket = {[&](const std::string& body) {
      engine::NetPackReader reader(body);
      if (reader.ReadUShort() != messageIdOf<G2C_RESULT>) return;
      G2C_RESULT result;
      readField(reader, result);
      told += result.code == RESULT_NOT_SAVED;
      thanked += result.code == RESULT_PAID;
    }};
    connection->onConnect = {[&] { play(*connection, name); }};
    connection->connect("127.0.0.1", server.port());
    const auto deliver = [&] { network.deliver(); };
    EXPECT_TRUE(until([&] { return told > 0; }, deliver)) << name;
    // The first report came without a purchase; now the payment has to bring another one, and no
    // thanks.
    const int before = told;
    connection->send(packet(C2G_PAY{6}));
    EXPECT_TRUE(until([&] { return told > before; }, deliver)) << name;
    EXPECT_EQ(thanked, 0) << name;
  }
}

// Whoever is thanked for his money has what he paid for, even if the realm is killed in that moment.
TEST(RealmServer, ThanksForAPurchaseOnceItIsSaved) {
  const TestFolder folder;
  realm::Server server(folder.path + "realm.json");
  Guest wren(server.port());
  wren.play("Wren");
  wren.say(C2G_PAY{6});
  while (wren.next<G2C_RESULT>().code != RESULT_PAID) {
  }
  // Read at once, with no waiting: the file has to hold the purchase when the thanks arrive.
  const std::string saved = textOf(folder.path + "realm.json");
  EXPECT_NE(saved.find(R"("price":"99.99")"), std::string::npos) << saved;
}

// Everybody waits while the accounts are copied, and nobody should for each purchase of somebody else.
TEST(RealmServer, SavesThePurchasesOfALargeRealmTogether) {
  const TestFolder folder;
  const std::string file = folder.path + "realm.json";
  realm::Server server(file);
  Guest wren(server.port());
  wren.play("Wren");
  wren.ask(LuggageMessage{});
  ASSERT_TRUE(until([&] { return textOf(file).find(Luggage::NAME) != std::string::npos; }));
  const auto savedAt = [&] { return std::filesystem::last_write_time(file); };
  const auto before = savedAt();
  wren.say(C2G_PAY{6});
  ASSERT_TRUE(until([&] { return savedAt() != before; }));
  // Copying the luggage costs 200 ms. By the file's own times, the save with the purchase has to
  // keep more than six times that from the one before.
  EXPECT_GT(savedAt() - before, std::chrono::milliseconds(1200));
}

// The realm may be killed before anybody else comes.
TEST(RealmServer, SavesHowTheLastPlayerHasLeft) {
  MachineClock clock;
  const TestFolder folder;
  realm::Server server(folder.path + "realm.json");
  std::optional<Guest> wren(std::in_place, server.port());
  wren->play("Wren");
  const auto saved = [&] { return textOf(folder.path + "realm.json"); };
  const auto changes = [&](const std::string& before) { return until([&] { return saved() != before; }); };
  ASSERT_TRUE(changes(""));
  // Lets the saves that follow his entry settle, so that the change seen later comes from his
  // leaving.
  std::this_thread::sleep_for(std::chrono::milliseconds(1500));
  const std::string before = saved();
  ++clock.now;
  wren.reset();
  EXPECT_TRUE(changes(before)) << "he has played for a second longer";
}

TEST(RealmServer, LetsTheNextPlayerInWhenAConnectionBreaks) {
  const TestFolder folder;
  realm::Server server(folder.path + "realm.json");
  server.setRoom(1);
  engine::Loop loop;
  engine::Network network(loop);
  std::map<std::string, std::set<uint16_t>> heard;
  const auto come = [&](const std::string& name) {
    auto connection = network.makeConnection();
    connection->onPacket = {
        [&, name](const std::string& body) { heard[name].insert(engine::NetPackReader(body).ReadUShort()); }};
    // Holds the connection by a plain pointer, since the connection keeps this callback and would
    // otherwise own itself. The name is copied, as the parameter is gone when the callback runs.
    connection->onConnect = {[name, on = connection.get()] { play(*on, name); }};
    connection->connect("127.0.0.1", server.port());
    return connection;
  };
  const auto hears = [&](const std::string& name, uint16_t message) {
    return until([&] { return heard[name].contains(message); }, [&] { network.deliver(); });
  };
  const auto first = come("Wren");
  ASSERT_TRUE(hears("Wren", messageIdOf<G2C_ENTER_GAME>));
  const auto second = come("Yarrow");
  EXPECT_TRUE(hears("Yarrow", messageIdOf<G2C_LOGIN_QUEUE>));
  EXPECT_FALSE(heard["Yarrow"].contains(messageIdOf<G2C_ENTER_GAME>));
  // Yarrow sends nothing more; the login that waits in the queue has to go through by itself.
  first->disconnect();
  EXPECT_TRUE(hears("Yarrow", messageIdOf<G2C_ENTER_GAME>));
}

// Else one hero could take all places, by coming again and again.
TEST(RealmServer, LetsGoOfConnectionsThatANewerLoginHasReplaced) {
  const TestFolder folder;
  realm::Server server(folder.path + "realm.json");
  engine::Loop loop;
  engine::Network network(loop);
  std::vector<engine::Own<engine::Connection>> connections;
  std::set<const engine::Connection*> playing, closed;
  const auto deliver = [&] { network.deliver(); };
  // Each connection plays as Wren before the next one comes, so the first two are replaced. Their
  // repeated login must not win the place back: two close, and the last stays.
  for (size_t i = 0; i < 3; ++i) {
    engine::Connection* own = connections.emplace_back(network.makeConnection()).get();
    own->onPacket = {[&, own](const std::string& body) {
      const uint16_t id = engine::NetPackReader(body).ReadUShort();
      if (id == messageIdOf<G2C_ENTER_GAME>) playing.insert(own);
      if (id == messageIdOf<G2C_LOGIN_ELSEWHERE>) own->send(packet(C2G_LOGIN{"Wren"}));  // it would like to stay
    }};
    own->onClose = {[&, own](int) { closed.insert(own); }};
    own->onConnect = {[own] { play(*own, "Wren"); }};
    own->connect("127.0.0.1", server.port());
    ASSERT_TRUE(until([&] { return playing.contains(own); }, deliver));
  }
  EXPECT_TRUE(until([&] { return closed.size() == 2; }, deliver));
  EXPECT_TRUE(connections.back()->isConnected());
}

TEST(RealmServer, BeatsOnceASecondHoweverLongThatTakes) {
  const TestFolder folder;
  realm::Server server(folder.path + "realm.json");
  Guest wren(server.port());
  wren.play("Wren");
  beats.count = 0;
  beats.areSlow = true;
  std::vector<std::chrono::steady_clock::time_point> begins;
  const auto areInTime = [&] {  // three in a row, as soon as the machine has time for them
    if (beats.count > int(begins.size())) begins.push_back(std::chrono::steady_clock::now());
    // Four beginnings enclose three spaces. In time they take 3 seconds; with a full second of
    // rest after each 600 ms they would take 4.8, above the border of 4.2.
    return begins.size() > 3 && begins.back() - begins.end()[-4] < std::chrono::milliseconds(4200);
  };
  EXPECT_TRUE(until(areInTime));
  beats.areSlow = false;
}

// The host need not wait until his guests are silent, and what they have done is saved.
TEST(RealmServer, EndsWhileGuestsTalk) {
  const TestFolder folder;
  auto server = std::make_unique<realm::Server>(folder.path + "realm.json");
  std::vector<std::unique_ptr<RestlessGuest>> guests;
  for (const char* name : {"Rook", "Finch", "Crane"}) {
    guests.push_back(std::make_unique<RestlessGuest>(server->port(), "127.0.0.1", name));
    guests.back()->begin(C2G_FRIEND_INFO_REQUEST{}, 20);
  }
  Guest wren(server->port());
  wren.play("Wren");
  const auto ends = std::chrono::steady_clock::now();
  // The guests are still connected here. The second realm reads the file only after the server has
  // gone, so it finds what was saved by then.
  server.reset();
  EXPECT_LT(std::chrono::steady_clock::now() - ends, std::chrono::seconds(2));
  realm::Realm again(folder.path + "realm.json");
  EXPECT_TRUE(again.accounts().contains("Wren"));
}

// Whatever others ask meanwhile.
TEST(RealmServer, HearsTheLastOrdersOfWhoeverLeavesAtOnce) {
  const TestFolder folder;
  realm::Server server(folder.path + "realm.json");
  RestlessGuest rook(server.port(), "127.0.0.2", "Rook");
  rook.begin(SlowMessage{}, 50);
  const std::vector<int64_t> blocked{900001, 900002, 900003, 900004, 900005, 900006};
  {
    Guest wren(server.port());
    wren.play("Wren");
    // The connection closes right behind these six orders, while each answer to Rook takes a
    // millisecond. All six must still be heard and saved.
    for (const int64_t id : blocked) wren.say(C2G_FRIEND_BLACK{id, true});
  }
  EXPECT_TRUE(until([&] {
    const auto saved = engine::readJson(textOf(folder.path + "realm.json"));
    return saved && (*saved)["Wren"]["friends"]["black"].items().size() == blocked.size();
  }));
}

// Else a few who come, ask and leave would keep the realm busy for minutes.
TEST(RealmServer, HearsLittleOfAllThatSomebodyHasLeftBehind) {
  constexpr int QUESTIONS = 3000;
  const TestFolder folder;
  realm::Server server(folder.path + "realm.json");
  slowAnswers = 0;
  {
    std::string all;
    // Each answer sleeps for a millisecond, so all 3000 would take 3 seconds or more.
    for (int i = 0; i < QUESTIONS; ++i) all += Guest::packet(SlowMessage{});
    Guest finch(server.port());
    asio::write(finch.socket, asio::buffer(all));  // he has gone before much of it is heard
  }
  // Waits until the count stands still for 100 ms. It starts from -1, which is no possible count,
  // so that it looks at least once.
  for (int before = -1; before != slowAnswers;) {
    before = slowAnswers;
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
  }
  EXPECT_LT(slowAnswers, QUESTIONS / 2);
}

}  // namespace
