// The children's day: a game of cards, and a reward for whoever stays for an hour.

#include "game/net/Festival.h"
#include "realm/festival/CardGame.h"
#include "realm/festival/Festivals.h"
#include "realm/item/Prizes.h"

namespace realm {
namespace {

// Counts the seconds a player is online on each day of the festival and gives one reward a day
// once they reach `opChildrenDay::needed`. Each beat adds to the account's part; a claim checks
// it, marks the reward as given and tells the player anew. What is earned but not claimed goes
// through the registered prize, which looks at the same flag and sets it too. The state of the
// card game is only fetched for the message.
constexpr auto CHILDREN = "children";

struct ChildrenDay {
  static constexpr auto NAME = "childrenDay";
  int64_t year = 0, day = 0;
  int32_t online = 0;  // today
  bool hasReward = false;
  FIELDS(year, day, online, hasReward)
};

const RegisterFestival FESTIVAL(
    CHILDREN, +[](Session& session, const FestivalTime& time) {
      const ChildrenDay& own = celebratedToday<ChildrenDay>(session, time);
      G2C_CHILDREN_DAY message;
      static_cast<CardGames&>(message) = cardGames(session, CHILDREN);
      message.sTime = time.begin;
      message.eTime = time.lastSecond();
      message.finishTime = own.online;
      message.finishTimePoint = session.realm.now();
      message.exchangeTimes = own.hasReward;
      session.send(message);
    });
const Answer ASKED(+[](Session& session, const C2G_CHILDREN_DAY_ACTIVITY&) { tellFestival(session, CHILDREN); });

const Beat ONLINE(+[](Session& session) {
  // Called on every beat, festival or not, so that the first beat in it does not count earlier
  // seconds.
  const int32_t passed = secondsOnline<ChildrenDay>(session);
  if (const auto time = festivalNow(session.realm, CHILDREN))
    celebratedToday<ChildrenDay>(session, *time).online += passed;
});

const RegisterFestivalPrize REWARD_LEFT(
    CHILDREN, "earnedWithChildrensDay",
    +[](Session&, ChildrenDay& own) {
      // The flag is set only when enough time has passed, as `&&` stops before the exchange
      // otherwise.
      const bool isDue = own.online >= opChildrenDay::needed && !std::exchange(own.hasReward, true);
      return isDue ? opChildrenDay::prizes : std::vector<Prize>();
    },
    &ChildrenDay::day);

const Answer CLAIM(+[](Session& session, const C2G_CHILDREN_DAY_ONLINE&) {
  const auto time = celebrate(session, CHILDREN);
  if (!time) return;
  ChildrenDay& own = celebratedToday<ChildrenDay>(session, *time);
  if (own.hasReward) return session.result(RESULT_FESTIVAL_TAKEN);
  if (own.online < opChildrenDay::needed) return session.result(RESULT_FESTIVAL_TOO_EARLY);
  own.hasReward = true;
  award(session, opChildrenDay::prizes);
  tellFestival(session, CHILDREN);
});

}  // namespace
}  // namespace realm
