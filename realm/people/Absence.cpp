#include "realm/people/Absence.h"

#include <algorithm>

#include "realm/Days.h"
#include "realm/login/Door.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

struct LastPlayed {
  static constexpr auto NAME = "lastPlayed";
  int64_t day = 0;  // 0: nobody has asked since days are kept
  FIELDS(day)
};

const Beat PLAYS(+[](Session& session) {
  if (session.realm.knowsTime()) session.part<LastPlayed>().day = session.realm.today();
});

struct Missed {
  static constexpr auto NAME = "missed";
  struct News {
    int32_t result = 0;
    std::vector<std::string> arguments;
    FIELDS(result, arguments)
    bool operator==(const News&) const = default;
  };
  std::vector<News> news;  // the latest last
  FIELDS(news)
};
constexpr size_t KEPT = 20;

int64_t lastDayOf(Realm& realm, const std::string& account) {
  int64_t& last = realm.account(account).part<LastPlayed>().day;
  const int64_t today = realm.today();
  return last = last ? std::min(last, today) : today;  // the clock may have been ahead
}

// The player is told one piece of news a second, for more would push each other off his screen. Each is kept until he
// has been there for a second more: a connection that is lost takes none of them along.
struct Telling {
  explicit Telling(Session&) {}
  bool isTold = false;  // the oldest of them
  int64_t next = 0;
};
const Beat TELL(+[](Session& session) {
  auto& news = session.part<Missed>().news;
  auto& [isTold, next] = session.kept<Telling>();
  if (std::exchange(isTold, false) && !news.empty()) news.erase(news.begin());
  if (news.empty() || session.realm.seconds() < next) return;
  session.result(news.front().result, news.front().arguments);
  isTold = true;
});

struct Crowds {
  static constexpr auto NAME = "crowds";
  struct Crowd {
    int32_t ofOne = 0, ofSeveral = 0, count = 0;  // since the hero was told last
    std::string latest;
    FIELDS(ofOne, ofSeveral, count, latest)
  };
  std::vector<Crowd> all;
  FIELDS(all)
};
struct CrowdsTold {
  explicit CrowdsTold(Session&) {}
  std::map<int, int64_t> next;  // when, by the text
};
const Beat TELL_OF_CROWDS(+[](Session& session) {
  constexpr int64_t A_MINUTE = 60;
  const int64_t now = session.realm.seconds();
  auto& told = session.kept<CrowdsTold>().next;
  std::erase_if(session.part<Crowds>().all, [&](const Crowds::Crowd& crowd) {
    int64_t& next = told[crowd.ofOne];
    if (now < next) return false;
    next = now + A_MINUTE;
    crowd.count == 1 ? session.result(crowd.ofOne, {crowd.latest})
                     : session.result(crowd.ofSeveral, {std::to_string(crowd.count)});
    return true;
  });
});

struct Beginnings {
  static constexpr auto NAME = "beginnings";
  struct Heard {
    int32_t result = 0, which = 0;
    int64_t beginning = 0;
    FIELDS(result, which, beginning)
  };
  std::vector<Heard> heard;  // the latest of each kind
  FIELDS(heard)
};

// What the player has just heard, by whom or what it tells of.
struct JustHeard {
  explicit JustHeard(Session&) {}
  struct News {
    int result = 0;
    int64_t at = 0;
  };
  std::map<std::vector<std::string>, News> news;
};

// Whoever does the same to him again and again would fill the screen with it.
bool hasJustHeard(Session& session, int result, const std::vector<std::string>& arguments) {
  constexpr int64_t A_WHILE = 60;  // seconds
  const int64_t now = session.realm.seconds();
  auto& news = session.kept<JustHeard>().news;
  std::erase_if(news, [&](const auto& each) { return now - each.second.at >= A_WHILE; });
  JustHeard::News& latest = news[arguments];
  if (latest.result == result) return true;
  latest = {result, now};
  return false;
}

}  // namespace

bool isNewTo(Session& session, int result, int which, int64_t beginning) {
  auto& heard = session.part<Beginnings>().heard;
  const auto known = std::ranges::find_if(
      heard, [&](const Beginnings::Heard& each) { return each.result == result && each.which == which; });
  if (known != heard.end()) return becomes(known->beginning, beginning);
  heard.push_back({result, which, beginning});
  return true;
}

void forgetLaterBeginnings(Realm& realm) {
  const auto isLater = [now = realm.now()](const Beginnings::Heard& each) { return each.beginning > now; };
  for (auto& [name, account] : realm.accounts())
    if (account.has(Beginnings::NAME)) std::erase_if(account.part<Beginnings>().heard, isLater);
}

void tellHero(Realm& realm, int64_t hero, int result, std::vector<std::string> arguments) {
  if (Session* player = sessionOf(realm, hero))
    return hasJustHeard(*player, result, arguments) ? void() : player->result(result, std::move(arguments));
  const std::string account = accountOf(realm, hero);
  if (account.empty()) return;
  auto& news = realm.account(account).part<Missed>().news;
  const Missed::News latest{result, std::move(arguments)};
  std::erase(news, latest);
  news.push_back(latest);
  if (news.size() <= KEPT) return;
  const auto timesTold = [&](const Missed::News& each) {
    return std::ranges::count(news, each.result, &Missed::News::result);
  };
  news.erase(std::ranges::max_element(news, {}, timesTold));  // the oldest of them: no flood of one kind hides others
}

bool hasNews(Session& session) { return !session.part<Missed>().news.empty(); }

void tellSoon(Session& session, int result, std::vector<std::string> arguments) {
  constexpr int64_t A_MOMENT = 2;  // seconds
  session.part<Missed>().news.push_back({result, std::move(arguments)});
  session.kept<Telling>().next = session.realm.seconds() + A_MOMENT;
}

void tellCounted(Realm& realm, int64_t hero, int ofOne, int ofSeveral, const std::string& who) {
  const std::string account = accountOf(realm, hero);
  if (account.empty()) return;
  auto& all = realm.account(account).part<Crowds>().all;
  Crowds::Crowd* known = findBy(all, &Crowds::Crowd::ofOne, ofOne);
  Crowds::Crowd& crowd = known ? *known : all.emplace_back(Crowds::Crowd{.ofOne = ofOne, .ofSeveral = ofSeveral});
  ++crowd.count;
  crowd.latest = who;
}

void tellAskers(Session& gone, const std::set<int64_t>& askers) {
  for (const int64_t id : askers)
    if (Session* asker = sessionOf(gone.realm, id)) asker->result(RESULT_TEAM_OFFLINE, {gone.part<Hero>().name});
}

bool isGone(Realm& realm, int64_t player, int days) {
  if (livesHere(player)) return false;
  const std::string account = accountOf(realm, player);
  if (account.empty()) return true;
  const bool isAway = realm.knowsTime() && lastDayOf(realm, account) + days <= realm.today();
  return !sessionOf(realm, account) && (isAway || isPutOut(realm, player));
}

bool hasPlayedSince(Realm& realm, const std::string& account, int64_t time) {
  return !realm.knowsTime() || lastDayOf(realm, account) >= dayAt(std::min(time, realm.now()));
}

}  // namespace realm
