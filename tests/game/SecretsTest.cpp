/*
 * Asks secretOf() for one player's secret at several servers and compares the answers: the same
 * when asked again, different between realms, and taken over from an older accounts.json where
 * that has one. A test writes the file with keep() first, then asks through secret(), whose calls
 * run inside the engine. The questions of a test share what is stored, so their order matters:
 * whoever asks first for an address can be given its old entry.
 */
#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "game/logic/login/Secrets.h"
#include "launch/Host.h"
#include "launch/framework/SdkHelper.h"
#include "launch/framework/class.h"
#include "tests/TestClient.h"

namespace {

using Server = LoginSystem::Server;

// Two realms behind one address that differ in the port alone, so an entry kept by address fits
// both; EVENT is where they lead to.
const Server FRIEND{.address = "192.168.1.20", .port = 4700}, NEIGHBOUR{.address = "192.168.1.20", .port = 5000},
    EVENT{.address = "event.example", .port = 9000};

struct SecretsTest : testing::Test, TestEngine {
  void SetUp() override {
    engine.call("start", [this] { Run::replace(engine); });
  }
  void keep(const char* secrets) { engine.files.write(folder.path + "accounts.json", secrets); }
  // home is the realm that leads the player to server; null means that he goes there himself.
  std::string secret(const Server& server, const Server* home = nullptr) {
    std::string secret;
    engine.call("login", [&] { secret = secretOf("anna", server, home); });
    EXPECT_FALSE(secret.empty());
    // A second login has to find what the first one kept; a secret made anew each time would
    // differ here.
    EXPECT_EQ(secret, [&] {
      std::string again;
      engine.call("login", [&] { again = secretOf("anna", server, home); });
      return again;
    }()) << "it would lock the player out";
    return secret;
  }
};

TEST_F(SecretsTest, NoRealmLearnsWhatOpensAHeroElsewhere) {
  const std::set<std::string> all{secret(FRIEND), secret(NEIGHBOUR), secret(EVENT), secret(EVENT, &FRIEND),
                                  secret(EVENT, &NEIGHBOUR)};
  EXPECT_EQ(all.size(), 5u);
}

// Older versions kept secrets by the address alone.
TEST_F(SecretsTest, HeroesFromBeforeAreOpenStill) {
  keep(R"({"192.168.1.20": {"anna": "a friend's"}, "event.example": {"anna": "the event's"}})");
  EXPECT_EQ(secret(FRIEND), "a friend's");
  EXPECT_NE(secret(NEIGHBOUR), "a friend's");
  EXPECT_EQ(secret(EVENT, &FRIEND), "the event's");
  EXPECT_NE(secret(EVENT, &NEIGHBOUR), "the event's") << "a realm that is new to him leads to a hero of his";
}

// Servers of one service have one host. Whoever runs another realm may name them, too, and learns nothing by that.
TEST_F(SecretsTest, ServersThatOneServiceNamesGoOnWithTheSame) {
  const auto name = [this](const std::vector<Server>& servers) {
    engine.call("list", [&] { SdkHelper::getInstance().setServerConfig("servers", toValue(servers)); });
  };
  const Server second{.address = FRIEND.address, .port = 4800}, arena{.address = FRIEND.address, .port = 4900};
  keep(R"({"192.168.1.20": {"anna": "a friend's"}})");
  name({FRIEND, second, EVENT});
  EXPECT_EQ(secret(FRIEND), "a friend's");
  for (const Server& visited : {arena, second})
    EXPECT_EQ(secret(visited, &FRIEND), "a friend's") << "she has been there on a visit";
  // Now NEIGHBOUR claims the servers of FRIEND. The second one must still get FRIEND's secret, but
  // neither NEIGHBOUR nor EVENT may.
  name({NEIGHBOUR, FRIEND, second});
  EXPECT_NE(secret(NEIGHBOUR), "a friend's");
  EXPECT_EQ(secret(second), "a friend's");
  EXPECT_NE(secret(EVENT), "a friend's");
}

TEST_F(SecretsTest, AVisitNeverOpensAHeroThatWasBegunThere) {
  keep(R"({"192.168.1.20": {"anna": "a friend's"}, "event.example": {"anna": "his own there"}})");
  secret(FRIEND);
  EXPECT_EQ(secret(EVENT), "his own there");
  EXPECT_NE(secret(EVENT, &FRIEND), "his own there");
}

TEST_F(SecretsTest, WhoeverIsLedToEverNewPlacesKeepsNoMoreForThem) {
  secret(EVENT, &FRIEND);
  // Read after the first visit, so that whatever that one stores is already in it; 19 more ports
  // must not change a byte.
  const auto kept = engine.files.readOwn("accounts.json");
  for (int port = 1; port < 20; ++port) secret({.address = EVENT.address, .port = port}, &FRIEND);
  EXPECT_EQ(engine.files.readOwn("accounts.json"), kept);
}

TEST_F(SecretsTest, AnInvitationStaysWithWhomItIsFrom) {
  const auto at = [&](const char* host) {
    engine.device.setSdk("UpdateUrl", host);
    std::string word;
    engine.call("login", [&] { word = invitation(); });
    return word;
  };
  // The call sets the realm for which keepInvitation() then keeps the word; its answer is not
  // needed yet.
  at("http://friend:4700/version");
  engine.call("join", [] { keepInvitation("k7m2x9qf3t"); });
  EXPECT_EQ(at("http://friend:5000/version"), "");
  EXPECT_EQ(at("http://friend:4700/version"), "k7m2x9qf3t") << "he comes back without typing it again";
  engine.device.setSdk("OwnRealm", true);
  EXPECT_EQ(at("http://friend:4700/version"), "");
}

// The player's own realm has another port at each start.
TEST_F(SecretsTest, TheOwnRealmIsKnownAtAnyPort) {
  keep(R"({"127.0.0.1": {"anna": "from before"}})");
  engine.device.setSdk("OwnRealm", true);
  // With OwnRealm set, the second port must find the old entry as well, whereas NEIGHBOUR gets a
  // secret of its own beside FRIEND.
  for (const int port : {40001, 40002}) EXPECT_EQ(secret({.address = "127.0.0.1", .port = port}), "from before");
}

}  // namespace
