/*
 * Keeps what speakers have said and lets the one be heard whose own time, added to that of its
 * home, is smallest. Both grow by the time each hearing took and fade by themselves. A speaker has
 * to come from come(), for hearNext() reads its home without asking whether there is one.
 */
#include "engine/net/Turns.h"

#include <algorithm>
#include <cmath>

namespace engine {

double Turns::Speaker::taken(Clock::time_point now) const {
  return taken_ * std::exp2(-std::chrono::duration<double>(now - at_).count());
}

void Turns::Speaker::take(double seconds, Clock::time_point now) {
  taken_ = taken(now) + seconds;
  at_ = now;
}

std::shared_ptr<Turns::Speaker> Turns::come(const std::string& home) {
  constexpr double NOTHING = 1e-4;
  const auto now = now_();
  // A home that nobody holds is kept until its time has faded, or coming back would wipe it out:
  // 0.005 seconds take almost six to fall below NOTHING.
  std::erase_if(homes_,
                [&](const auto& each) { return each.second.use_count() == 1 && each.second->taken(now) < NOTHING; });
  auto& known = homes_[home];
  if (!known) known = std::make_shared<Speaker>();
  const auto speaker = std::make_shared<Speaker>();
  speaker->home = known;
  return speaker;
}

void Turns::wait(std::shared_ptr<Speaker> speaker, std::function<void()> hear) {
  waiting_.push_back({std::move(speaker), std::move(hear)});
}

bool Turns::hearNext() {
  // Seconds of an answer that count. The rest was perhaps only a wait for others, or for the processor.
  constexpr double MOST = 0.005;
  if (waiting_.empty()) return false;
  const auto begins = now_();
  const auto next = std::ranges::min_element(waiting_, {}, [&](const Waiting& each) {
    return each.speaker->taken(begins) + each.speaker->home->taken(begins);
  });
  // Taken out of the list first, since hear() may call wait(), and a growing vector would leave
  // `next` dangling.
  const Waiting heard = std::move(*next);
  waiting_.erase(next);
  heard.hear();
  const auto ends = now_();
  const double taken = std::min(std::chrono::duration<double>(ends - begins).count(), MOST);
  for (Speaker* each : {heard.speaker.get(), heard.speaker->home.get()}) each->take(taken, ends);
  return !waiting_.empty();
}

}  // namespace engine
