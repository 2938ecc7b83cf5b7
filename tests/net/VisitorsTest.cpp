// Honest players at each size of a realm, a quarter of them in one school, while somebody takes all other places and
// comes again as soon as he has to leave.

#include <gtest/gtest.h>
#include <sys/resource.h>

#include "engine/net/Visitors.h"

namespace {

using engine::Visitors;

struct VisitorsTest : testing::Test {
  static int shareFor(rlim_t places) {
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    return int(std::min<rlim_t>(files.rlim_cur, 1 << 16) / places);
  }
  // He is gone when nobody keeps him any more.
  std::weak_ptr<Visitors::Visitor> come(const std::string& from) {
    asio::ip::tcp::socket socket(context, asio::ip::tcp::v4());
    socket.bind({asio::ip::make_address(from), 0});
    socket.connect({asio::ip::address_v4::loopback(), door.local_endpoint().port()});
    const auto visitor = visitors.admit(door.accept());
    if (!visitor) return {};
    visitor->leave = [this, one = visitor.get()] {
      std::erase_if(here, [one](const auto& each) { return each.get() == one; });
    };
    here.push_back(visitor);
    return visitor;
  }

  asio::io_context context;
  asio::ip::tcp::acceptor door{context, {asio::ip::address_v4::any(), 0}};
  Visitors visitors{shareFor(512)};
  std::vector<std::shared_ptr<Visitors::Visitor>> here;
};

TEST_F(VisitorsTest, AllWhoPlayGetInWhateverCrowdTakesTheOtherPlaces) {
  const struct {
    const char* what;
    bool isWelcome, hasSettled;
    int homes;
  } CROWDS[] = {
      {"strangers", false, false, 4},
      {"strangers from everywhere", false, false, 600},
      {"guests at the title", true, false, 4},
      {"heroes who play", true, true, 4},
  };
  for (const int players : {5, 50, 260})
    for (const auto& crowd : CROWDS) {
      here.clear();
      int came = 0;
      const auto crowdComes = [&](int times) {
        for (int i = 0; i < times; ++i, ++came) {
          const int home = came % crowd.homes;
          if (const auto one =
                  come("127.1." + std::to_string(home / 250) + "." + std::to_string(1 + home % 250)).lock()) {
            one->isWelcome = crowd.isWelcome;
            one->hasSettled = crowd.hasSettled;
          }
        }
      };
      crowdComes(600);
      int playing = 0;
      for (int i = 0; i < players; ++i) {
        const bool isAtSchool = i % 4 == 0 && i < 250;  // more than the crowd has at an address would be too many
        const auto player = come(isAtSchool ? "127.2.2.1" : "127.2.1." + std::to_string(i % 250));
        crowdComes(4);
        if (const auto he = player.lock()) he->isWelcome = true;  // he has named his account
        crowdComes(4);
        if (const auto he = player.lock()) he->hasSettled = ++playing;
      }
      EXPECT_EQ(playing, players) << crowd.what;
      EXPECT_EQ(std::ranges::count_if(here, [](const auto& each) { return each->home.starts_with("127.2."); }), players)
          << crowd.what;
    }
}

}  // namespace
