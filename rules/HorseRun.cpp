/*
 * Tells from the clock which stage a race is in, and runs the race second by second. Riders come
 * in through add(); then step() moves those still under way, lets the ones that ride by themselves
 * use something, and gives places to those who arrive. Commands go through useSkill() and
 * useItem() into apply(), which changes the same riders. All luck comes from one seed, so the
 * order of riders and of rolls is part of the result.
 */
#include "rules/HorseRun.h"

#include <algorithm>

#include "rules/Tables.h"

using op = opHorseRun;

// With a start of 10000, applying ends at 9100, preparing at 10120 and the run at 10360, its last
// step beginning at 10330. Any later time still gives that last step.
HorseState HorseState::at(int64_t start, int64_t now) {
  if (now < start - op::stakes) return {HORSE_APPLY, 0, start - op::stakes};
  if (now < start) return {HORSE_STAKE, 0, start};
  if (now < start + op::prepare) return {HORSE_RUN, HORSE_PREPARE, start + op::prepare};
  const int64_t end = start + op::prepare + op::longest;
  return {HORSE_RUN, now < end - op::last ? HORSE_START : HORSE_TIME_ALMOST_GONE, end};
}

const HorseRunConfig* horseSkill(int id) {
  return findBy(tableRows<HorseRunConfig>("HorseRun/HorseRunConfig.csv"), &HorseRunConfig::Id, id);
}
const HorsePickItemConfig* horseItem(int id) {
  return findBy(tableRows<HorsePickItemConfig>("HorseRun/HorsePickItemConfig.csv"), &HorsePickItemConfig::Id, id);
}

std::vector<int32_t> horseSkillsAllowed(std::vector<int32_t> wanted, int mounts) {
  std::vector<int32_t> skills;
  for (const int32_t id : wanted) {
    const HorseRunConfig* skill = horseSkill(id);
    if (skill && skill->mounts <= mounts && !contains(skills, id) && skills.size() < size_t(op::slots))
      skills.push_back(id);
  }
  return skills;
}

int HorseRace::roll(int below) {
  // The product is taken in 64 bits because it outgrows 32. A seed of 0 would stay 0 for good.
  seed = int32_t((int64_t(seed) * 48271) % 2147483647);
  return seed % below;
}

void HorseRace::add(Rider rider, const std::vector<int32_t>& skills) {
  constexpr int PACE = 270, A_MOUNT = 1;
  rider.pace = PACE + rider.mount * A_MOUNT;
  for (const int32_t id : skills)
    if (const HorseRunConfig* skill = horseSkill(id)) rider.chooseList.push_back({id, skill->uses});
  riders.push_back(std::move(rider));
}

const HorseRace::Rider* HorseRace::find(int64_t rider) const { return findBy(riders, &Rider::id, rider); }

std::vector<const HorseRace::Rider*> HorseRace::order() const {
  std::vector<const Rider*> all;
  for (const Rider& rider : riders) all.push_back(&rider);
  // Those who have arrived come first, by place; the others count as ninth and go by distance, the
  // farthest first. Ties keep the order of riders.
  std::ranges::stable_sort(
      all, {}, [](const Rider* rider) { return std::pair(rider->place ? rider->place : op::racers + 1, -rider->at); });
  return all;
}

bool HorseRace::isOver() const {
  return std::ranges::all_of(riders, [](const Rider& rider) { return rider.place != 0; });
}

void HorseRace::step() {
  ++seconds;
  constexpr int WOBBLE = 40, SLOWER = 35;
  constexpr int HARDLY_EVER = 6;  // one in so many seconds
  const auto& items = tableRows<HorsePickItemConfig>("HorseRun/HorsePickItemConfig.csv");
  for (Rider& rider : riders) {
    if (rider.place) continue;
    // A pace of 271 becomes 251 to 290 here.
    int pace = rider.pace + roll(WOBBLE) - WOBBLE / 2;
    if (rider.hurried) pace += pace * rider.percent / 100;
    if (rider.slowed) pace -= pace * SLOWER / 100;
    // Counted down after the pace is reckoned, so that a hurry that lasts 3 is felt in three
    // steps.
    for (int32_t* left : {&rider.hurried, &rider.slowed, &rider.shielded}) *left = std::max(*left - 1, 0);
    const int before = rider.at / op::itemEvery;
    rider.at += pace;
    if (rider.at / op::itemEvery != before && !items.empty()) {
      const int found = items[size_t(roll(int(items.size())))].Id;
      // An item of the same id stacks in its slot. Otherwise the first slot with nothing left
      // takes it, and where there is none the find is lost.
      const auto same = std::ranges::find(rider.pickList, found, &Slot::id),
                 slot = same != rider.pickList.end() ? same : std::ranges::find(rider.pickList, 0, &Slot::left);
      if (slot != rider.pickList.end()) *slot = {found, slot->left + 1};
    }
    // A rider who does not ride by himself takes no roll, so changing rides shifts the luck of all
    // that follows.
    if (!rider.rides || roll(HARDLY_EVER)) continue;
    for (int slot = 1; slot <= op::slots; ++slot)
      if (useItem(rider.id, slot) || useSkill(rider.id, slot)) break;
  }
  // The order is taken once, before places are given: with two already home, riders at 30120 and
  // 30050 become third and fourth.
  for (const Rider* first : order()) {  // several may arrive in one second
    if (first->place || first->at < op::track) continue;
    Rider& arrived = *findBy(riders, &Rider::id, first->id);
    arrived.place = 1 + int32_t(std::ranges::count_if(riders, [](const Rider& rider) { return rider.place > 0; }));
    arrived.at = op::track;
  }
}

void HorseRace::slow(Rider& rider, const HorseThing& what) {
  if (!rider.shielded && !rider.place) rider.slowed = what.lasts;
}

void HorseRace::apply(Rider& by, const HorseThing& what) {
  switch (what.effect) {
    // With 3 seconds left at 20 percent, another 20 percent for 5 seconds makes 8 seconds; 30
    // percent for 5 makes just 5.
    case HORSE_FASTER:
      by.hurried = what.lasts + (by.percent == what.power ? by.hurried : 0);  // a second tap is not lost
      by.percent = what.power;
      return;
    case HORSE_SHIELD:
      by.shielded += what.lasts;
      by.slowed = 0;
      return;
    case HORSE_LEAP: by.at += what.power; return;
    case HORSE_SLOW_OTHERS:
      for (Rider& rider : riders)
        if (&rider != &by) slow(rider, what);
      return;
    // If the best of the others is shielded, the effect is spent on him and does not pass to the
    // next.
    case HORSE_SLOW_BEST:
      for (const Rider* rider : order())
        if (rider != &by && !rider->place) return slow(*findBy(riders, &Rider::id, rider->id), what);
  }
}

bool HorseRace::useSkill(int64_t who, int slot) {
  Rider* rider = findBy(riders, &Rider::id, who);
  if (!rider || rider->place || slot < 1 || size_t(slot) > rider->chooseList.size()) return false;
  Slot& skill = rider->chooseList[size_t(slot) - 1];
  if (skill.left < 1) return false;
  --skill.left;
  // The lookup is not checked for null: add() keeps only skills that the table has.
  apply(*rider, *horseSkill(skill.id));
  return true;
}

bool HorseRace::useItem(int64_t who, int slot) {
  Rider* rider = findBy(riders, &Rider::id, who);
  if (!rider || rider->place || slot < 1 || size_t(slot) > rider->pickList.size()) return false;
  Slot& item = rider->pickList[size_t(slot) - 1];
  if (item.left < 1) return false;
  --item.left;
  apply(*rider, *horseItem(item.id));
  return true;
}
