// Two new years: fireworks in winter, and in spring a gift, a wish, and trees that bear red envelopes.

#include <algorithm>

#include "game/net/SeasonFestivals.h"
#include "realm/Corrected.h"
#include "realm/festival/Festivals.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/people/People.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

// --- fireworks

constexpr auto NEW_YEAR = "newYear";

const RegisterFestival FIREWORKS(
    NEW_YEAR, +[](Session& session, const FestivalTime& time) {
      session.send(G2C_FESTIVAL_NEWYEAR{time.begin, time.lastSecond(), festivalRecipes(NEW_YEAR)});
    });
const Answer EXCHANGE(+[](Session& session, const C2G_FESTIVAL_NEWYEAR_EXCHANGE& message) {
  makeRecipe(session, NEW_YEAR, message.index);
});

// --- the spring festival

constexpr auto SPRING = "springFestival";
constexpr int MONEY_TREE = opSpringFestival::moneyTree, TREE_VALUE = opSpringFestival::treeValue;
constexpr int64_t TREE_STANDS = 3600, OTHERS_PLANT = 4 * 3600;  // for so long, and every so often

struct SpringFestival {
  static constexpr auto NAME = "springFestival";
  int64_t year = 0;
  int64_t day = 0;  // of the wish
  int32_t online = 0;
  bool hasGift = false, hasWished = false;
  int64_t shaken = 0;  // the last tree that he has shaken
  FIELDS(year, day, online, hasGift, hasWished, shaken)
};
// A tree stands also for those whose clock is a little behind.
const Corrected TREES(+[](SpringFestival& own, int64_t now) {
  if (own.shaken >= now + TREE_STANDS) own.shaken = 0;
});

SpringFestival& own(Session& session, const FestivalTime& time) {
  SpringFestival& own = celebrated<SpringFestival>(session, time);
  if (session.realm.isNewDay(own.day)) own.hasWished = false;
  return own;
}

const RegisterFestival FESTIVAL(
    SPRING, +[](Session& session, const FestivalTime& time) {
      const SpringFestival& has = own(session, time);
      session.send(G2C_FESTIVAL_SPRING{time.begin, time.lastSecond(), has.hasGift, has.online, has.hasWished,
                                       session.realm.now()});
    });

const Answer GIFT(+[](Session& session, const C2G_FESTIVAL_ONLINE_GIFT&) {
  const auto time = celebrate(session, SPRING);
  if (!time) return;
  SpringFestival& has = own(session, *time);
  if (has.hasGift) return session.result(RESULT_FESTIVAL_TAKEN);
  if (has.online < opSpringFestival::needed) return session.result(RESULT_FESTIVAL_TOO_EARLY);
  has.hasGift = true;
  award(session, opSpringFestival::gift);
  tellFestival(session, SPRING);
});
const RegisterFestivalPrize GIFT_LEFT(
    SPRING, "earnedWithSpringFestival", +[](Session&, SpringFestival& has) {
      const bool isDue = has.online >= opSpringFestival::needed && !std::exchange(has.hasGift, true);
      return isDue ? opSpringFestival::gift : std::vector<Prize>();
    });

const Answer WISH(+[](Session& session, const C2G_FESTIVAL_WISH& message) {
  const auto& wishes = opSpringFestival::wishes;
  const auto time = celebrate(session, SPRING);
  if (!time || message.index < 1 || size_t(message.index) > std::size(wishes)) return;
  if (std::exchange(own(session, *time).hasWished, true)) return session.result(RESULT_FESTIVAL_TAKEN);
  award(session, wishes[message.index - 1]);
  tellFestival(session, SPRING);
});

// --- trees of red envelopes: one stands for everybody, and each shakes it once

struct Tree {
  int64_t planted = 0;
  std::string planter;
  int32_t gold = 0, legion = 0;  // 0: for everybody
  int64_t id = 0;                // of the planter, when it is a player
  FIELDS(planted, planter, gold, legion, id)

  bool stands(int64_t now) const { return std::abs(now - planted) < TREE_STANDS; }
};
struct Grove {
  static constexpr auto NAME = "moneyTrees";
  std::vector<Tree> trees;  // that players have planted
  FIELDS(trees)
};

// The festival whose trees can be shaken. Those of its last hour outlast it.
std::optional<FestivalTime> timeOfTrees(const Realm& realm) {
  const auto held = festivalNow(realm, SPRING);
  return held ? held : festivalAt(SPRING, realm.now() - TREE_STANDS, realm.localTime().tm_gmtoff);
}

// The oldest tree that the hero may shake and has not: the younger ones wait for him.
std::optional<Tree> treeFor(Session& session, const FestivalTime& time) {
  const SpringFestival& has = own(session, time);
  const int64_t now = session.realm.now(), others = now / OTHERS_PLANT * OTHERS_PLANT;
  auto trees = session.realm.common().part<Grove>().trees;
  if (others < time.end)
    trees.push_back({others, stranger(int(others / OTHERS_PLANT % 900'000)).roleName,
                     TREE_VALUE * (1 + int(others / OTHERS_PLANT % 3))});
  std::optional<Tree> oldest;
  for (const Tree& tree : trees)
    if (tree.planted > has.shaken && tree.stands(now) &&
        (!tree.legion || tree.legion == session.part<Hero>().faction) && (!oldest || tree.planted < oldest->planted))
      oldest = tree;
  return oldest;
}
struct TreeTold {
  explicit TreeTold(Session&) {}
  int64_t minute = 0;
};
void tellTree(Session& session, const FestivalTime& time) {
  const auto tree = treeFor(session, time);
  session.send(tree ? G2C_FESTIVAL_MONEY_TREE{tree->planter, tree->gold, tree->planted + TREE_STANDS}
                    : G2C_FESTIVAL_MONEY_TREE{});
}

const Answer PLANT(+[](Session& session, const C2G_FESTIVAL_PLANT_TREE& message) {
  const auto time = celebrate(session, SPRING);
  const int count = session.part<Bag>().count(MONEY_TREE);
  if (!time || !count) return;
  const Hero& hero = session.part<Hero>();
  if (!message.legionName.empty() && !hero.faction) return;
  if (!pay(session, {.materials = {{MONEY_TREE, count}}})) return;
  auto& trees = session.realm.common().part<Grove>().trees;
  std::erase_if(trees, [&](const Tree& tree) { return !tree.stands(session.realm.now()); });
  // No two are planted at once: their times tell them apart.
  const int64_t planted = std::max(session.realm.now(), trees.empty() ? 0 : trees.back().planted + 1);
  trees.push_back({planted, hero.name, count * TREE_VALUE, message.legionName.empty() ? 0 : int32_t(hero.faction),
                   heroId(session)});
  session.result(RESULT_TREE_PLANTED);
  for (Session* player : session.realm.players) tellTree(*player, *time);
});

const Answer SHAKE(+[](Session& session, const C2G_FESTIVAL_RED_ENVELOPE&) {
  const auto time = timeOfTrees(session.realm);
  if (!time) return session.result(RESULT_FESTIVAL_OVER);
  constexpr int ENVELOPES = 60;  // that hang there: others shake it too
  const auto tree = treeFor(session, *time);
  if (!tree) return session.result(RESULT_TREE_NONE);
  own(session, *time).shaken = tree->planted;
  const int each = std::max(tree->gold / ENVELOPES, 1);  // on the average
  award(session, {{DIAMONDS, 1 + int(session.realm.random() % uint32_t(2 * each - 1))}});
  tellTree(session, *time);
});

const Beat LIVE(+[](Session& session) {
  const int32_t passed = secondsOnline<SpringFestival>(session);
  if (const auto held = festivalNow(session.realm, SPRING)) own(session, *held).online += passed;
  const auto time = timeOfTrees(session.realm);
  const int64_t minute = session.realm.now() / 60;
  if (time && becomes(session.kept<TreeTold>().minute, minute)) tellTree(session, *time);
});

}  // namespace
}  // namespace realm
