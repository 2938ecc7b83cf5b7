#pragma once

#include <algorithm>
#include <utility>

#include "realm/Days.h"
#include "realm/Realm.h"
#include "realm/Texts.h"
#include "realm/item/Ledger.h"
#include "realm/mail/Unclaimed.h"
#include "rules/Festival.h"
#include "rules/Prize.h"

namespace realm {

std::optional<FestivalTime> festivalNow(const Realm& realm, std::string_view key);  // nothing while it is not held
std::optional<FestivalTime> celebrate(Session& session, std::string_view key);      // the same, and the player is told

// What the player has found since the last call, by what he has done while festivals are held. It is given to him by
// itself; but whoever tells him what a deed has brought calls this, and gives it along with that.
std::vector<Prize> takeFinds(Session& session);

// Registers a festival: what a player is told of it when it begins, when he comes, and after each midnight.
class RegisterFestival {
 public:
  using Tell = void (*)(Session& session, const FestivalTime& time);
  RegisterFestival(const char* key, Tell tell) { all().emplace(key, tell); }
  static std::map<std::string, Tell>& all();
};
void tellFestival(Session& session, const std::string& key);  // anew, while it is held

// Registers what a player can earn in a festival, and claim until its end. `takeRest` takes it from his part in it.
// What he earns anew each day waits until midnight: then `day` is where the part holds that. In the letter the text
// `earnedWith` of the realm names it.
struct RegisterFestivalPrize : RegisterUnclaimed {
  template <class Part>
  RegisterFestivalPrize(const char* festival, const char* earnedWith, std::vector<Prize> (*takeRest)(Session&, Part&),
                        int64_t Part::* day = nullptr)
      : RegisterUnclaimed([=](Session& session) -> std::vector<Earned> {
          if (!session.account->has(Part::NAME) || !session.part<Part>().year) return {};
          Part& part = session.part<Part>();
          const auto held = festivalNow(session.realm, festival);
          const int64_t end = held && held->year == part.year ? held->end : 0;
          return {{realmText(earnedWith), day ? std::min(end, midnightOf(part.*day + 1)) : end,
                   [=, &session, &part] { return takeRest(session, part); }}};
        }) {}
};

// What an account has done in a festival. It begins anew each year: the part holds that in `int64_t year`.
template <class Part>
Part& celebrated(Session& session, const FestivalTime& time) {
  Part& part = session.part<Part>();
  if (part.year == time.year) return part;
  settleUnclaimed(session);
  return part = Part{.year = time.year};
}

// The same for what begins anew each day as well: the part holds that in `int64_t day`.
template <class Part>
Part& celebratedToday(Session& session, const FestivalTime& time) {
  Part& part = celebrated<Part>(session, time);
  if (!session.realm.isToday(part.day)) settleUnclaimed(session);
  if (session.realm.isNewDay(part.day)) part = Part{.year = part.year, .day = part.day};
  return part;
}

// The seconds since the last beat that asked for the same part. A beat may come a little late; whoever waits longer for
// it has slept, and was not here.
inline constexpr int64_t LATEST_BEAT = 5;
template <class Part>
int32_t secondsOnline(Session& session) {
  struct Seen {
    explicit Seen(Session& session) : last(session.realm.seconds()) {}
    int64_t last;
  };
  const int64_t now = session.realm.seconds();
  return int32_t(std::min(now - std::exchange(session.kept<Seen>().last, now), LATEST_BEAT));
}

// Makes the recipe with that number, from 1; false, and the player knows why, when it cannot be.
bool makeRecipe(Session& session, std::string_view festival, int number, const Why& why = Why::current());

}  // namespace realm
