// How much a player may say, so that others can read it and have their say.

#include <algorithm>

#include "realm/Every.h"
#include "realm/chat/Chat.h"
#include "realm/people/Legions.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

// Who hears what is said in a channel. No team is a crowd, so each hero has a share of his own there.
int64_t hearersIn(Session& session, int channel) {
  const int own = session.part<Hero>().faction;
  const Legion* legion = valueAt(legions(), own);
  if (channel == TEAM) return heroId(session);
  if (channel == UNION) return legion ? legion->alliance : 0;
  return channel == FACTION ? own : 0;
}

// How much he has said in this minute, and what his home, that is all who come from his address, has said to the same
// ones. Those who have gone since count, too: whoever comes back has not rested, and one program may play a hundred
// heroes in turn.
class Pace {
 public:
  Pace(Session& session, int channel, int64_t reader)
      : isNew_(session.part<Hero>().level < GROWN), hasHome_(!session.from.empty()), now_(session.realm.seconds()) {
    const bool isTalk = channel == CHAT || channel == GROUP;
    most_ = isTalk ? LINES_IN_TALKS : LINES;
    auto& spoken = session.realm.spoken;
    const std::string how = isTalk ? "talks " : "says ";
    const std::string home = (isNew_ ? "new from " : "from ") + session.from + " " + std::to_string(channel) + " " +
                             std::to_string(reader ? reader : hearersIn(session, channel)) + " ";
    his_ = &spoken[how + session.name];
    hisFromThere_ = &spoken[home + session.name];
    forgetBefore(now_ - MINUTE, *his_);
    for (auto each = spoken.lower_bound(home); each != spoken.end() && each->first.starts_with(home); ++each) {
      forgetBefore(now_ - MINUTE, each->second);
      ofHome_.insert(ofHome_.end(), each->second.begin(), each->second.end());
      speakers_ += !each->second.empty() || &each->second == hisFromThere_;
    }
  }

  static void forget(Realm& realm) {
    for (auto& [who, lines] : realm.spoken) forgetBefore(realm.seconds() - MINUTE, lines);
    std::erase_if(realm.spoken, [](const auto& each) { return each.second.empty(); });
  }

  // Nobody talks faster than people read, whatever his client lets through. The client itself waits between two lines,
  // and longer in the channels; there is room for lines that a bad connection has held back and brings at once.
  bool isTooFast() const { return justNow(*his_) >= most_; }
  // One address may be that of a whole school, which greets at once, or of one program that plays hundreds of heroes:
  // what they may say they share, so that none of them is drowned out by the others.
  bool hasHadHisShare() const {
    return hasHome_ && (isUsedUp(SCHOOL, justNow(ofHome_), justNow(*hisFromThere_)) ||
                        isUsedUp(FAMILY * most_ * MINUTE / WHILE, ofHome_.size(), hisFromThere_->size()));
  }

  void count() const {
    for (auto* lines : {his_, hisFromThere_}) lines->push_back(now_);
  }

 private:
  static constexpr int GROWN = 20;                  // level
  static constexpr int64_t WHILE = 6, MINUTE = 60;  // seconds
  static constexpr size_t LINES = 4, LINES_IN_TALKS = 20, FAMILY = 3, SCHOOL = 120;

  // However many speak from one address, each of them is heard once. New heroes are not: anybody can begin as many as
  // he likes.
  bool isUsedUp(size_t ofAll, size_t ofHome, size_t his) const {
    return ofHome >= ofAll && (isNew_ || his >= std::max<size_t>(ofAll / speakers_, 1));
  }
  static void forgetBefore(int64_t time, std::vector<int64_t>& lines) {
    std::erase_if(lines, [time](int64_t at) { return at <= time; });
  }
  size_t justNow(const std::vector<int64_t>& lines) const {
    return size_t(std::ranges::count_if(lines, [this](int64_t at) { return now_ - at < WHILE; }));
  }

  const bool isNew_, hasHome_;
  const int64_t now_;
  size_t most_ = 0, speakers_ = 0;
  std::vector<int64_t>*his_ = nullptr, *hisFromThere_ = nullptr;
  std::vector<int64_t> ofHome_;
};

const Beat FORGET(+[](Session& session) {
  if (isFirstInBeat(session)) Pace::forget(session.realm);
});

}  // namespace

bool isTired(Session& session, int channel, int64_t reader) {
  const Pace pace(session, channel, reader);
  if (pace.isTooFast()) return session.result(RESULT_CHAT_FLOOD), true;
  if (pace.hasHadHisShare()) return session.result(RESULT_CHAT_CROWD), true;
  pace.count();
  return false;
}

}  // namespace realm
