/*
 * Tests the network client and the TCP server against real sockets on loopback addresses. The
 * client's answers and packets are handed over in Network::deliver, so the fixture's until keeps
 * delivering while it waits. The handlers given to a Door run on the server's thread, and tests
 * share atomics with them. Peers that speak plain bytes check the frame: four length bytes, the
 * lowest first, then the body. Other tests go to the limits, with few files, much memory, long
 * silence or too many visitors from one address.
 */
#include <gtest/gtest.h>
#include <malloc.h>
#include <sys/resource.h>

#include <atomic>
#include <chrono>
#include <optional>
#include <semaphore>
#include <thread>

#include "engine/core/Loop.h"
#include "engine/net/Nearby.h"
#include "engine/net/Network.h"
#include "engine/net/Tcp.h"
#include "tests/Until.h"
#include "tests/net/CountingServer.h"

namespace engine {
namespace {

struct NetworkTest : testing::Test {
  // Hands deliver to the global until as the work to do while it waits. The leading :: is needed,
  // or the name would find this member again.
  bool until(const std::function<bool()>& happened) {
    return ::until(happened, [this] { network.deliver(); });
  }
  // Waits for the answer and returns it. Without one in time the test fails, and code -1 takes its
  // place, which is neither success nor a status.
  Network::Answer get(const std::string& address) {
    std::optional<Network::Answer> got;
    network.get(address, {[&](const Network::Answer& answer) { got = answer; }});
    EXPECT_TRUE(until([&] { return got.has_value(); })) << address;
    return got.value_or(Network::Answer{-1});
  }

  Loop loop;
  Network network{loop};
};

// Whoever names addresses could look around there, for the player's machine reaches more than his own.
TEST_F(NetworkTest, AServerLeadsToNoOtherPlaceOfThePlayersNetwork) {
  // The paths differ in where they lead: /out to another address, /port to another port of the
  // same address, /moved to /version here. The neighbour counts requests, so the zero at the end
  // shows that he was not even asked.
  CountingServer neighbour([](const std::string&) { return HttpServer::found("private"); });
  const HttpServer other([](const std::string&) { return HttpServer::found("other port"); }, {.address = "127.0.0.2"});
  const auto answer = [&](const std::string& path) {
    const std::string to = path == "/out" ? neighbour.address() : path == "/port" ? other.address() : "/version";
    if (path == "/version") return HttpServer::found("newest");
    return "HTTP/1.1 302 Found\r\nLocation: " + to + "\r\nContent-Length: 0\r\n\r\n";
  };
  const HttpServer server(answer, {.address = "127.0.0.2"});
  const std::string at = server.address();
  const auto isRefused = [&](const std::string& address) { return get(address).code == 7; };
  EXPECT_TRUE(isRefused(at + "out"));
  EXPECT_EQ(get(at + "port").body, "other port") << "it leads to itself";
  EXPECT_EQ(get(at + "moved").body, "newest");
  EXPECT_TRUE(isRefused(at + "out"));
  // A direct request is refused too, now that this network has spoken with 127.0.0.2. In the next
  // test a fresh network does get answers from 127.0.0.1.
  EXPECT_TRUE(isRefused(neighbour.address()));
  EXPECT_EQ(get(at + "version").body, "newest");
  EXPECT_EQ(neighbour.asked("/"), 0);
}

TEST_F(NetworkTest, ARealmOfTheSameNetworkMayBeKnownByName) {
  CountingServer server([](const std::string&) { return HttpServer::found("here"); });
  const std::string port = server.address().substr(server.address().rfind(':'));
  EXPECT_EQ(get("http://localhost" + port + "version").body, "here");
  EXPECT_EQ(get(server.address()).body, "here");
  EXPECT_EQ(get("http://localhost" + port + "version").body, "here");
}

TEST(Nearby, AreThisMachineAndWhatNoStrangerReaches) {
  const std::pair<const char*, bool> cases[] = {
      {"127.0.0.1", true},
      {"10.1.2.3", true},
      {"172.31.0.1", true},
      {"172.32.0.1", false},
      {"192.168.1.1", true},
      {"169.254.0.9", true},
      {"100.100.1.1", true},
      {"0.0.0.0", true},
      {"255.255.255.255", true},
      {"93.184.216.34", false},
      {"8.8.8.8", false},
      {"::1", true},
      {"::", true},
      {"fe80::1", true},
      {"fd12::1", true},
      {"::ffff:192.168.1.1", true},
      {"::ffff:8.8.8.8", false},
      {"::127.0.0.1", true},
      {"64:ff9b::a00:1", true},
      {"64:ff9b::808:808", false},
      {"2002:c0a8:101::", true},
      {"2002:808:808::", false},
      {"2606:2800:220::1", false},
  };
  for (const auto& [address, near] : cases)
    EXPECT_EQ(isNearby(netAddress(std::string(address)).value()), near) << address;
}

struct Listener : Object {
  void hear(const Network::Answer&) { ++heard; }
  int heard = 0;
};

// Code 0 comes with a body, an HTTP error is passed on as its status, and failures without a
// usable answer lie between 1 and 99, where no status can be.
TEST_F(NetworkTest, AnswersWithABodyOrTheReason) {
  const std::string large(3'000'000, 'x');
  CountingServer server([&](const std::string& path) -> std::string {
    if (path == "/large") return HttpServer::found(large);
    if (path == "/moved") return "HTTP/1.1 302 Found\r\nLocation: /large\r\nContent-Length: 0\r\n\r\n";
    if (path == "/round") return "HTTP/1.1 302 Found\r\nLocation: /round\r\nContent-Length: 0\r\n\r\n";
    if (path == "/file") return "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nContent-Length: 0\r\n\r\n";
    if (path == "/short") return "HTTP/1.1 200 OK\r\nContent-Length: 100\r\nConnection: close\r\n\r\nonly this";
    return HttpServer::status("404 Not Found", "sorry");
  });
  const std::string at = server.address();
  EXPECT_EQ(get(at + "large").body, large);
  EXPECT_EQ(get(at + "large").code, 0);
  const Network::Answer moved = get(at + "moved");
  EXPECT_EQ(moved.body.size(), large.size());
  EXPECT_EQ(moved.address, at + "moved");
  EXPECT_EQ(get(at + "missing").code, 404);
  // In turn: a redirect to itself, one to a file, 9 bytes where 100 were promised, a file asked
  // for directly, a port where nobody should listen, and no address at all.
  for (const std::string& address : {at + "round", at + "file", at + "short", std::string("file:///etc/hostname"),
                                     std::string("http://127.0.0.1:1/"), std::string()}) {
    const Network::Answer failed = get(address);
    EXPECT_GT(failed.code, 0) << address;
    EXPECT_LT(failed.code, 100) << address;
  }
  EXPECT_LE(server.asked("/round"), 10);
  EXPECT_FALSE(network.isBusy());
}

TEST_F(NetworkTest, NoProxyStandsBeforeThisMachine) {
  HttpServer server([](const std::string&) { return HttpServer::found("hello"); });
  // Whatever goes through this proxy fails, so the loopback request has to pass it by. The
  // variable belongs to the whole process and is taken back for the tests that follow.
  setenv("http_proxy", "http://127.0.0.1:1", 1);
  EXPECT_EQ(get(server.address()).body, "hello");
  EXPECT_EQ(get("http://elsewhere.invalid/").code, 7);  // refused by the proxy, not unknown
  unsetenv("http_proxy");
}

TEST_F(NetworkTest, NobodyHearsAnswersToTheDeadOrTheCancelled) {
  HttpServer server([](const std::string&) { return HttpServer::found("hello"); });
  Own<Listener> gone = make<Listener>(), stays = make<Listener>();
  network.get(server.address(), {&Listener::hear, gone.get()});
  const int cancelled = network.get(server.address(), {&Listener::hear, stays.get()});
  network.get(server.address(), {&Listener::hear, stays.get()});
  // Nothing has been delivered yet, so even answers that arrived meanwhile have to be dropped. Of
  // three requests one is heard.
  network.cancel(cancelled);
  gone.reset();
  EXPECT_TRUE(until([&] { return !network.isBusy(); }));
  EXPECT_EQ(stays->heard, 1);
}

TEST_F(NetworkTest, AnObjectThatGoesAwayCancelsItsRequests) {
  HttpServer server([](const std::string&) { return std::string(); });
  Own<Listener> listener = make<Listener>();
  network.get(server.address(), {&Listener::hear, listener.get()});
  network.deliver();
  EXPECT_TRUE(network.isBusy());
  listener.reset();
  network.deliver();
  EXPECT_FALSE(network.isBusy());
}

TEST_F(NetworkTest, EndsWhileAServerKeepsSilent) {
  CountingServer server([](const std::string&) { return std::string(); });
  auto brief = std::make_unique<Network>(loop);
  brief->get(server.address(), {[](const Network::Answer&) { FAIL(); }});
  // Only the fixture's network delivers while this waits, so the request has to travel without
  // brief->deliver. Its arrival makes sure that brief goes in the middle of a request.
  ASSERT_TRUE(until([&] { return server.asked("/") == 1; }));
  const auto ends = std::chrono::steady_clock::now();
  brief.reset();
  EXPECT_LT(std::chrono::steady_clock::now() - ends, std::chrono::seconds(2));
}

// While one lives, this program may open no more files than that. A server that is made then keeps few places.
struct FewFiles {
  explicit FewFiles(rlim_t most) {
    getrlimit(RLIMIT_NOFILE, &usual);
    // Lowers just the soft limit: the hard one stays, so the destructor may raise the soft one
    // again without privileges. Files already open stay open.
    const rlimit few{most, usual.rlim_max};
    setrlimit(RLIMIT_NOFILE, &few);
  }
  ~FewFiles() { setrlimit(RLIMIT_NOFILE, &usual); }
  rlimit usual{};
};

// Lets visitors in on a thread of its own, and tells of them until it goes: what it tells has to be there before it.
struct Door {
  using Accepted = std::function<Tcp::Events(const std::shared_ptr<Tcp::Socket>&)>;
  // The port is the last member, so visitors exists already when listen begins. A visitor is
  // stored before accepted is called, so a test that has seen a flag set in there may read the
  // vector.
  explicit Door(const Accepted& accepted, std::chrono::milliseconds patience = std::chrono::seconds(10))
      : port(server.listen(
            "127.0.0.1", 0,
            [this, accepted](const std::shared_ptr<Tcp::Socket>& visitor) {
              visitors.push_back(visitor);
              return accepted(visitor);
            },
            patience)) {}
  // Ends the server first, since the members go in reverse order and visitors would otherwise
  // vanish before it.
  ~Door() { server.end(); }

  Tcp server;
  std::vector<std::shared_ptr<Tcp::Socket>> visitors;
  const int port;
};

// Whoever stands outside then comes in as soon as there is room.
TEST_F(NetworkTest, AServerWithoutAConnectionLeftAcceptsTheNextOneLater) {
  std::atomic<bool> isIn = false;
  const Door door([&](const auto&) {
    isIn = true;
    return Tcp::Events{[](int) {}, [](int) {}, [](const std::string&) {}};
  });
  asio::io_context context;
  asio::ip::tcp::socket visitor(context, asio::ip::tcp::v4());
  std::optional<FewFiles> full(1);  // the standard input has that place, whatever other threads close meanwhile
  // Succeeds although the server cannot accept: the system completes the connection and keeps it
  // in the listening queue.
  visitor.connect({asio::ip::address_v4::loopback(), uint16_t(door.port)});
  std::this_thread::sleep_for(std::chrono::milliseconds(100));
  EXPECT_FALSE(isIn);
  full.reset();
  EXPECT_TRUE(until([&] { return isIn.load(); }));
}

using namespace std::string_literals;

// Somebody at a port of this machine who speaks plain bytes, and reads only when he wants to.
struct Stranger {
  explicit Stranger(int port, const std::string& home = "127.0.0.1") {
    socket.open(asio::ip::tcp::v4());
    socket.bind({asio::ip::make_address(home), 0});
    socket.connect({asio::ip::address_v4::loopback(), uint16_t(port)});
  }
  void say(const std::string& bytes) {
    asio::error_code ignored;
    asio::write(socket, asio::buffer(bytes), ignored);
  }
  size_t readAll() {  // until the server lets go
    asio::error_code ended;
    std::string all;
    return asio::read(socket, asio::dynamic_buffer(all), ended);
  }
  asio::io_context context;
  asio::ip::tcp::socket socket{context};
};

// Talks to a client that hears the first byte of each packet.
struct Talker {
  explicit Talker(Network& network) : connection(network.makeConnection()) {
    connection->onPacket = {[this](const std::string& body) { heard.push_back(body[0]); }};
    connection->onClose = {[this](int) { isClosed = true; }};
    connection->onConnect = {[](int) {}};
    connection->connect("127.0.0.1", acceptor.local_endpoint().port());
    acceptor.accept(server);
  }
  // Size 9 gives the length bytes 9 0 0 0, then first and eight x; 1 << 20 gives 0 0 16 0. The
  // size must be at least 1, as first is part of it, and below 1 << 24, as the highest byte is
  // fixed at 0.
  void say(char first, size_t size) {
    asio::error_code ignored;
    asio::write(server, asio::buffer(std::string{char(size), char(size >> 8), char(size >> 16), 0, first}), ignored);
    asio::write(server, asio::buffer(std::string(size - 1, 'x')), ignored);
  }
  asio::io_context context;
  asio::ip::tcp::acceptor acceptor{context, {asio::ip::address_v4::loopback(), 0}};
  asio::ip::tcp::socket server{context};
  Own<Connection> connection;
  std::vector<char> heard;
  bool isClosed = false;
};

// Pictures and touches come between, and the client that waits hears all in its order.
TEST_F(NetworkTest, AServerThatSaysTooMuchIsHeardBitByBitAndCutOffInTheEnd) {
  Talker talker(network);
  const std::vector<char>& heard = talker.heard;
  int rest = 50;  // after each word
  // Replaces the quick listener with one that takes rest milliseconds for each word, so twenty
  // words need a whole second. One deliver is expected to return before it has handed out all of
  // them.
  talker.connection->onPacket = {[&](const std::string& body) {
    std::this_thread::sleep_for(std::chrono::milliseconds(rest));
    talker.heard.push_back(body[0]);
  }};
  for (char i = 0; i < 20; ++i) talker.say(i, 9);
  std::this_thread::sleep_for(std::chrono::milliseconds(100));
  network.deliver();
  EXPECT_LT(heard.size(), 20u);
  ASSERT_TRUE(until([&] { return heard.size() == 20; }));
  EXPECT_TRUE(std::ranges::is_sorted(heard));
  rest = 200;  // a busy machine also talks more slowly
  for (char i = 0; i < 40; ++i) talker.say(i, 1 << 20);
  EXPECT_TRUE(until([&] { return talker.isClosed; }));
  // The twenty from before still count, so fewer than twenty of the forty large ones were heard
  // before the cut.
  EXPECT_LT(heard.size(), 40u);
}

TEST_F(NetworkTest, AServerThatFillsTheMemoryIsCutOff) {
  const auto taken = std::make_unique_for_overwrite<char[]>(size_t(2) << 30);  // so it looks: nobody writes there
  [[maybe_unused]] const char* volatile keeps = taken.get();                   // or the compiler leaves it out
  // glibc maps a block of that size on its own and counts it in hblkhd. If that stays 0, the test
  // could prove nothing.
  if (!mallinfo2().hblkhd) GTEST_SKIP() << "the sanitizers do not tell what is taken";
  Talker talker(network);
  talker.say('a', 9);
  ASSERT_TRUE(until([&] { return talker.heard.size() == 1; }));
  talker.say('b', 1 << 20);
  EXPECT_TRUE(until([&] { return talker.isClosed; }));
}

TEST_F(NetworkTest, AVisitorStaysOnlyWhenHeIsWelcome) {
  std::atomic<size_t> heard = 0;
  std::binary_semaphore hasSpoken(0);  // a busy machine may give nobody time for a word before his patience ends
  const auto accept = [&](const std::shared_ptr<Tcp::Socket>& visitor) {
    hasSpoken.acquire();
    EXPECT_EQ(visitor->from(), "127.0.0.1");
    // Weak, so that the handler does not own the visitor it serves; lock finds him, as
    // door.visitors holds each visitor to the end.
    const std::weak_ptr<Tcp::Socket> peer = visitor;
    return Tcp::Events{[](int) {}, [](int) {},
                       [&heard, peer](const std::string& body) {
                         heard += body.size();
                         if (body == "friend") peer.lock()->welcome();
                       }};
  };
  const Door door(accept, std::chrono::milliseconds(100));
  // One says nothing, one sends a packet of one byte, and one announces 0 0 1 0, that is 65536
  // bytes. Only the single byte is heard, hence the 1 below: whoever is not welcome yet has to be
  // brief.
  for (const std::string& words : {""s, "\x01\0\0\0?"s, "\0\0\x01\0"s + std::string(65536, 'x')}) {
    Stranger stranger(door.port);
    stranger.say(words);
    hasSpoken.release();
    EXPECT_EQ(stranger.readAll(), 0u);
  }
  EXPECT_EQ(heard, 1u);
  Stranger known(door.port);
  known.say("\x06\0\0\0friend"s);
  hasSpoken.release();
  // 1 from before and 6 for "friend". The following 200 ms exceed the patience of 100, and the
  // next packet has the size that was refused before; a welcome guest may do both.
  ASSERT_TRUE(until([&] { return heard == 7; }));
  std::this_thread::sleep_for(std::chrono::milliseconds(200));
  known.say("\0\0\x01\0"s + std::string(65536, 'x'));
  EXPECT_TRUE(until([&] { return heard == 7 + 65536; }));
}

TEST_F(NetworkTest, WhoeverNeverReadsIsLetGo) {
  std::atomic<bool> isIn = false, isGone = false;
  const Door door([&](const std::shared_ptr<Tcp::Socket>& visitor) {
    // Welcomed at once, so that what ends his stay is that he never reads, not a missing welcome.
    visitor->welcome();
    isIn = true;
    return Tcp::Events{[](int) {}, [&](int) { isGone = true; }, [](const std::string&) {}};
  });
  Stranger stranger(door.port);
  ASSERT_TRUE(until([&] { return isIn.load(); }));
  // 40 million bytes pile up for somebody who reads none of them.
  for (int i = 0; i < 400; ++i) door.visitors[0]->send(std::string(100'000, 'x'));
  EXPECT_TRUE(until([&] { return isGone.load(); }));
}

TEST_F(NetworkTest, NobodyTakesAllPlaces) {
  rlimit files;
  getrlimit(RLIMIT_NOFILE, &files);
  // With a limit of 1024 files the argument is 25, and 1024 / 25 makes 40 places, of which one
  // address gets a quarter, 10. The minimum comes before the cast, or an unlimited rlim_cur would
  // not fit an int.
  Visitors visitors(int(std::min<rlim_t>(files.rlim_cur, 1 << 16) / 40));  // for about forty
  asio::io_context context;
  asio::ip::tcp::acceptor door(context, {asio::ip::address_v4::any(), 0});
  // The visiting socket closes on return, but the place hangs on the pointer that admit returns,
  // so pop_back below makes room for one more.
  const auto come = [&](const char* from) {
    asio::ip::tcp::socket visitor(context, asio::ip::tcp::v4());
    visitor.bind({asio::ip::make_address(from), 0});
    visitor.connect({asio::ip::address_v4::loopback(), door.local_endpoint().port()});
    return visitors.admit(door.accept());
  };
  std::vector<std::shared_ptr<Visitors::Visitor>> crowd;
  while (auto one = come("127.0.0.1")) crowd.push_back(one);
  EXPECT_EQ(crowd.size(), 10u);
  const auto other = come("127.0.0.2");
  ASSERT_TRUE(other);
  EXPECT_EQ(other->home, "127.0.0.2");
  crowd.pop_back();
  EXPECT_TRUE(come("127.0.0.1"));
}

TEST_F(NetworkTest, WhoeverHasWaitedLongestMakesRoomForTheNext) {
  std::atomic<int> came = 0, gone = -1;
  const auto accept = [&](const std::shared_ptr<Tcp::Socket>& visitor) {
    visitor->welcome();
    if (came == 0) visitor->settle();
    // Numbers the visitors from 0 as they are accepted. The test waits for came and then reads
    // gone, so whoever makes room has to be told before the next one is accepted.
    return Tcp::Events{[](int) {}, [&gone, number = came++](int) { gone = number; }, [](const std::string&) {}};
  };
  std::optional<FewFiles> few(64);  // with room for 32 visitors, eight from each address
  const Door door(accept);
  // The door has been made with few places by now, and the limit must go, for the clients' own
  // sockets need files in this same process.
  few.reset();
  asio::io_context context;
  std::vector<asio::ip::tcp::socket> visitors;
  const auto come = [&](int home) {
    asio::ip::tcp::socket& visitor = visitors.emplace_back(context, asio::ip::tcp::v4());
    visitor.bind({asio::ip::make_address("127.0.0." + std::to_string(home)), 0});
    visitor.connect({asio::ip::address_v4::loopback(), uint16_t(door.port)});
  };
  for (int i = 0; i < 32; ++i) come(2 + i / 8);
  ASSERT_TRUE(until([&] { return came == 32; }));
  come(5);  // has all that one address may have
  ASSERT_TRUE(until([&] { return came == 33; }));
  EXPECT_EQ(gone, 24) << "the first one there";
  // A new home while all 32 places are taken: now the longest waiting of all goes. That is 1,
  // since 0 has settled.
  come(9);
  ASSERT_TRUE(until([&] { return came == 34; }));
  EXPECT_EQ(gone, 1) << "the very first one plays";

  for (const auto& visitor : door.visitors) visitor->settle();
  come(5);  // has no fewer than others
  come(10);
  ASSERT_TRUE(until([&] { return came == 35; }));
  EXPECT_EQ(gone, 15) << "the newest one of those with most";
}

// Strangers may come in any number and say nothing, or guests who wait at the door as well.
TEST_F(NetworkTest, WhoeverThinksAboutHisNameKeepsHisPlaceInACrowd) {
  for (const bool areGuests : {false, true}) {
    std::atomic<int> came = 0;
    std::atomic<bool> hasGone = false;  // the first one
    const auto accept = [&](const std::shared_ptr<Tcp::Socket>& visitor) {
      if (areGuests || came == 0) visitor->welcome();
      return Tcp::Events{[](int) {}, [&hasGone, isFirst = came++ == 0](int) { hasGone = hasGone || isFirst; },
                         [](const std::string&) {}};
    };
    std::optional<FewFiles> few(64);  // with room for 32 visitors, eight from each address
    const Door door(accept);
    few.reset();
    asio::io_context context;
    std::vector<asio::ip::tcp::socket> visitors;
    for (int i = 0; i < 70; ++i) {
      asio::ip::tcp::socket& visitor = visitors.emplace_back(context, asio::ip::tcp::v4());
      visitor.bind({asio::ip::make_address("127.0.0." + std::to_string(i ? 3 + i % 6 : 2)), 0});
      visitor.connect({asio::ip::address_v4::loopback(), uint16_t(door.port)});
      ASSERT_TRUE(until([&] { return came == i + 1; }));
    }
    EXPECT_FALSE(hasGone) << (areGuests ? "guests" : "strangers");
  }
}

// On a slow machine a guest's turn comes late when many of his home have just spoken.
TEST_F(NetworkTest, WhoeverHasSpokenInTimeMayWaitLongToBeHeard) {
  // The mate's ten lines take 200 ms, but the hundred of the others take 2 seconds if heard one by
  // one, five times the patience. The late one has spoken at once, so he must not be sent away
  // while his line waits.
  constexpr int LINES = 10, OTHERS = 10;
  constexpr std::chrono::milliseconds PATIENCE(400), ANSWER(20);
  std::atomic<int> heard = 0, gone = 0;
  const auto accept = [&](const std::shared_ptr<Tcp::Socket>& visitor) {
    const std::weak_ptr<Tcp::Socket> peer = visitor;
    return Tcp::Events{[](int) {}, [&gone](int) { ++gone; },
                       [&heard, peer, ANSWER](const std::string&) {
                         std::this_thread::sleep_for(ANSWER);
                         peer.lock()->welcome();
                         ++heard;
                       }};
  };
  const Door door(accept, PATIENCE);
  std::string lines;
  for (int i = 0; i < LINES; ++i) lines += "\x05\0\0\0hello"s;
  Stranger mate(door.port);
  mate.say(lines);
  ASSERT_TRUE(until([&] { return heard == LINES; }));
  std::vector<std::unique_ptr<Stranger>> others;
  for (int i = 0; i < OTHERS; ++i) {
    others.push_back(std::make_unique<Stranger>(door.port, "127.0.0." + std::to_string(2 + i)));
    others.back()->say(lines);
  }
  Stranger late(door.port);
  late.say("\x05\0\0\0hello"s);
  EXPECT_TRUE(until([&] { return heard == LINES + OTHERS * LINES + 1; }));
  EXPECT_EQ(gone, 0);
}

TEST_F(NetworkTest, WhoeverAsksForNothingMakesRoomForWhoeverDoes) {
  std::optional<FewFiles> few(128);  // with room for 32 visitors, eight from each address
  const HttpServer server([](const std::string&) { return HttpServer::found("1.0.0"); });
  few.reset();
  const std::string port = server.address().substr(server.address().rfind(':') + 1);
  asio::io_context context;
  std::vector<asio::ip::tcp::socket> visitors;
  for (int i = 0; i < 32; ++i) {
    asio::ip::tcp::socket& visitor = visitors.emplace_back(context, asio::ip::tcp::v4());
    visitor.bind({asio::ip::make_address("127.0.0." + std::to_string(2 + i / 8)), 0});
    visitor.connect({asio::ip::address_v4::loopback(), uint16_t(std::stoi(port))});
    // An unfinished request line and then nothing, so each of the 32 holds a place without asking.
    // The three proper requests below must still find one.
    asio::write(visitor, asio::buffer("GET /ver", 8));
  }
  for (int i = 0; i < 3; ++i) EXPECT_EQ(get(server.address() + "version").body, "1.0.0");
}

// A peer that speaks plain bytes, so that the frame itself is tested.
struct Peer {
  asio::io_context context;
  asio::ip::tcp::acceptor acceptor{context, {asio::ip::address_v4::loopback(), 0}};
  asio::ip::tcp::socket socket{context};
  int port() const { return acceptor.local_endpoint().port(); }
  void write(const std::string& bytes) { asio::write(socket, asio::buffer(bytes)); }
};

// Adds a connection whose callbacks write down what they hear. It is declared last and so
// destroyed first, before the vectors that they fill.
struct TcpTest : NetworkTest {
  TcpTest() {
    connection->onConnect = {[this](int code) { connected.push_back(code); }};
    connection->onClose = {[this](int code) { closed.push_back(code); }};
    connection->onPacket = {[this](const std::string& body) { packets.push_back(body); }};
  }
  // Insists on exactly one report, with code 0, so connected has to be empty before the call;
  // whoever connects again clears it first.
  void connect() {
    connection->connect("127.0.0.1", peer.port());
    peer.acceptor.accept(peer.socket);
    ASSERT_TRUE(until([&] { return !connected.empty(); }));
    ASSERT_EQ(connected, std::vector<int>{0});
  }

  Peer peer;
  std::vector<int> connected, closed;
  std::vector<std::string> packets;
  Own<Connection> connection = network.makeConnection();
};

TEST_F(TcpTest, PacketsTravelBehindTheirLength) {
  connection->send("dropped: there is no connection yet");
  connect();
  EXPECT_TRUE(connection->isConnected());
  connection->send("abc");
  connection->send("");
  // 4 + 3 bytes for "abc" and 4 for the empty packet make 11. Had the text sent too early been
  // kept, it would come first here.
  std::string sent(11, '?');
  asio::read(peer.socket, asio::buffer(sent));
  EXPECT_EQ(sent, "\x03\0\0\0abc\0\0\0\0"s);

  // The last two bytes are half of the next length. The second write completes it as 0, an empty
  // packet, and adds a whole one with "!".
  peer.write("\x02\0\0\0hi\0\0"s);  // packets arrive in pieces
  ASSERT_TRUE(until([&] { return packets.size() == 1; }));
  peer.write("\0\0\x01\0\0\0!"s);
  ASSERT_TRUE(until([&] { return packets.size() == 3; }));
  EXPECT_EQ(packets, (std::vector<std::string>{"hi", "", "!"}));

  peer.socket.close();
  ASSERT_TRUE(until([&] { return !closed.empty(); }));
  EXPECT_FALSE(connection->isConnected());
  connected.clear();
  connect();  // the same object connects again
}

TEST_F(TcpTest, AnAbsurdLengthEndsTheConnection) {
  connect();
  peer.write("\xff\xff\xff\xff");
  EXPECT_TRUE(until([&] { return !closed.empty(); }));
  EXPECT_TRUE(packets.empty());
}

TEST_F(TcpTest, AnUnreachableServerIsToldWithACode) {
  const int port = peer.port();
  peer.acceptor.close();
  connection->connect("127.0.0.1", port);
  ASSERT_TRUE(until([&] { return !connected.empty(); }));
  EXPECT_NE(connected[0], 0);
  EXPECT_FALSE(connection->isConnected());
}

TEST_F(TcpTest, AReleasedConnectionIsSilent) {
  connect();
  // Releases the connection from inside its own callback, with b and c already waiting behind a.
  connection->onPacket = {[this](const std::string& body) {
    packets.push_back(body);
    connection.reset();
  }};
  peer.write("\x01\0\0\0a\x01\0\0\0b\x01\0\0\0c"s);
  std::this_thread::sleep_for(std::chrono::milliseconds(50));  // all three wait for one delivery
  ASSERT_TRUE(::until([&] { return !packets.empty(); }, [&] { loop.call("tick", [&] { network.deliver(); }); }));
  network.deliver();
  EXPECT_EQ(packets, std::vector<std::string>{"a"});
  EXPECT_TRUE(closed.empty());
  asio::error_code ended;
  char byte;
  // Blocks until something comes; the error shows that the release has closed the socket too.
  peer.socket.read_some(asio::buffer(&byte, 1), ended);
  EXPECT_TRUE(ended);
}

}  // namespace
}  // namespace engine
