/*
 * Keeps a lineup of pets, reserves and combined skills for each battle mode, and lets modes
 * without a choice of their own follow the campaign's. What a client asks for is filtered by
 * placeable, then stored and sent back. A change to the campaign runs through lendAll and
 * lendLineup to each mode marked as lent. Activities save a mode with borrowLineup before they
 * change it, and returnLineups puts it back through restoreLineup. Modes live in one vector that
 * of may enlarge, so references into it must be taken after the last call that could add one.
 */
#include "realm/lineup/Lineups.h"

#include <algorithm>
#include <limits>

#include "game/net/CombinedSkill.h"
#include "realm/combinedSkill/CombinedSkills.h"
#include "realm/map/Map.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"

namespace realm {
namespace {

// The lineups as they were before an activity borrowed them: it gives them back like that.
struct Borrowed {
  static constexpr auto NAME = "borrowedLineups";
  // At most one for each mode, since borrowLineup keeps the first. Empty while nothing is
  // borrowed.
  std::vector<Lineups::Mode> modes;
  FIELDS(modes)
};

// The campaign's lineup, without pets that only stand in there for a while.
Lineups::Mode lender(Session& session) {
  // While the campaign itself is borrowed, the saved one is lent, so an activity's pets do not
  // spread to other modes. The result is a copy and stays valid when modes grows.
  const auto* before = findBy(session.part<Borrowed>().modes, &Lineups::Mode::queueType, BattleQueueType::Campaign);
  return before ? *before : session.part<Lineups>().of(BattleQueueType::Campaign);
}

std::vector<int32_t> with(std::vector<int32_t> pets, const std::vector<int32_t>& more) {
  pets.insert(pets.end(), more.begin(), more.end());
  return pets;
}

void sendReserves(Session& session, BattleQueueType type) {
  session.send(G2C_CAMPAIGN_ALTEMATE{type, session.part<Lineups>().of(type).reserves});
}

const Gated<C2G_CAMPAIGN_SET_ALTEMATE> GATE(GuideFuncDefine::FIELD_FUNC_RESERVES);

// A pet that helps one companion does not help the other one too.
std::vector<int32_t> helpersElsewhere(Session& session, BattleQueueType type) {
  using enum BattleQueueType;
  if (type != BattleQueueHelp1 && type != BattleQueueHelp2) return {};
  const BattleQueueType other = type == BattleQueueHelp1 ? BattleQueueHelp2 : BattleQueueHelp1;
  // Looks without adding: of would append a missing mode, which could move the vector while
  // takePets holds a reference into it.
  const Lineups::Mode* mode = findBy(session.part<Lineups>().modes, &Lineups::Mode::queueType, other);
  return mode ? mode->pets : std::vector<int32_t>();
}

// Nobody stands there who leads a combined skill, waits as a reserve or helps somebody else.
std::vector<int32_t> placeableIn(Session& session, BattleQueueType type, const std::vector<int32_t>& wanted) {
  const auto helpers = helpersElsewhere(session, type);
  const Lineups::Mode& mode = session.part<Lineups>().of(type);
  // Reads the reserves that the mode has at this moment, so whoever changes both must set the
  // reserves before the pets.
  return placeable(session, wanted, PET_COUNT, with(with(majorsOf(session, mode), mode.reserves), helpers));
}

// The order in which a client sends the pets of a lineup, with the empty places last.
std::vector<int32_t> byReach(std::vector<int32_t> pets) {
  // Empty places and unknown pets get the highest key and go last. Pets with equal reach keep
  // their order, because the sort is stable.
  std::ranges::stable_sort(pets, {}, [](int32_t pet) {
    const PetTemplate* kind = valueAt(petTemplates(), pet);
    return kind ? kind->AttackScope : std::numeric_limits<int>::max();
  });
  return pets;
}

// These take reserves and skills, or the pets, from another lineup, and tell the client what has changed.
void takeHelp(Session& session, Lineups::Mode& mode, const Lineups::Mode& from) {
  // Sends only what differs, so lending the same lineup again costs no message.
  if (becomes(mode.reserves, from.reserves)) sendReserves(session, mode.queueType);
  if (becomes(mode.skills, from.skills)) session.send(G2C_COMBINED_SKILLS{mode.queueType, mode.skills});
}
void takePets(Session& session, Lineups::Mode& mode, const Lineups::Mode& from) {
  // The mode's own rules apply to lent pets too: one that already helps the other companion leaves
  // an empty place here.
  const auto placed = placeableIn(session, mode.queueType, from.pets);
  if (becomes(mode.pets, placed)) session.send(G2C_CAMPAIGN_ARRAY{mode.queueType, placed});
}

void lendAll(Session& session) {
  // The loop walks the vector itself, so nothing called from it may add a mode.
  for (const Lineups::Mode& mode : session.part<Lineups>().modes)
    if (mode.lent) lendLineup(session, mode.queueType);
}

const Answer PLACE(+[](Session& session, const C2G_CAMPAIGN_ARRAY& message) {
  // The check must come first, here and in the answers below: of creates a mode for any type it is
  // given, and that would be stored with the account.
  if (isBattleQueue(message.queueType)) chooseLineup(session, message.queueType, message.pets);
});

const Answer LINEUP(+[](Session& session, const C2G_FIGHT_GET_BATTLE_QUEUE& message) {
  if (!isBattleQueue(message.queueType)) return;
  session.send(G2C_CAMPAIGN_ARRAY{message.queueType, session.part<Lineups>().of(message.queueType).pets});
});

const Answer RESERVES(+[](Session& session, const C2G_CAMPAIGN_ALTEMATE& message) {
  if (!isBattleQueue(message.queueType)) return;
  sendReserves(session, message.queueType);
});

const Answer KEEP(+[](Session& session, const C2G_CAMPAIGN_SET_ALTEMATE& message) {
  if (!isBattleQueue(message.queueType)) return;
  Lineups::Mode& mode = session.part<Lineups>().of(message.queueType);
  // The reverse of placeableIn: there the reserves are barred from the lineup, here the placed
  // pets from the reserves. So no pet is in both.
  mode.reserves = placeable(session, message.pets, PET_COUNT_EX, with(majorsOf(session, mode), mode.pets));
  sendReserves(session, message.queueType);
  // For the campaign this passes the new reserves on to the modes that follow it; any other mode
  // keeps its own from now on.
  noteHelp(session, message.queueType);
});

const Welcome GREET([](Session& session) {
  returnLineups(session);  // the realm may have ended while he was there
  session.send(session.part<Lineups>().record());
  for (const Lineups::Mode& mode : session.part<Lineups>().modes) {
    session.send(G2C_CAMPAIGN_ARRAY{mode.queueType, mode.pets});
    if (!mode.reserves.empty()) session.send(G2C_CAMPAIGN_ALTEMATE{mode.queueType, mode.reserves});
    if (!mode.skills.empty()) session.send(G2C_COMBINED_SKILLS{mode.queueType, mode.skills});
  }
});

// While the hero is away, others meet his own lineups, and not what an activity has made of them.
const Farewell GOES(+[](Session& session) {
  if (stayOf(session)) returnLineups(session);
});

// Before it was noted which lineups are lent, they were copies of the campaign's.
const Beginning LENT(
    +[](Account& account) {
      // Only the stored data shows whether the field was there at all; in the loaded struct a
      // missing one looks like false.
      const auto& stored = account.stored(Lineups::NAME)["modes"].items();
      if (stored.empty()) return;
      Lineups& lineups = account.part<Lineups>();
      // If the campaign's mode is missing, of appends it at the end, so the stored entries still
      // match modes by index.
      const auto campaign = lineups.of(BattleQueueType::Campaign).pets;
      for (size_t i = 0; i < stored.size(); ++i)
        if (Lineups::Mode& mode = lineups.modes[i]; stored[i]["lent"].isNothing())
          mode.lent = mode.queueType != BattleQueueType::Campaign && mode.pets == campaign;
    },
    "lentLineups");

// Before reserves and skills were lent, too, each mode had its own, or none. And whoever had looked at the defence of
// his first mine had chosen it for ever without knowing: nobody wants a weaker one.
const Beginning HELP(
    +[](Account& account) {
      Lineups& lineups = account.part<Lineups>();
      Company& company = account.part<Company>();
      const Lineups::Mode campaign = lineups.of(BattleQueueType::Campaign);
      const int32_t best = company.strengthOf(campaign.pets);
      const auto hasHelp = [](const Lineups::Mode& mode) { return !(mode.reserves.empty() && mode.skills.empty()); };
      // The saved lineups need the mark as well, since restoreLineup copies it back from them.
      for (Lineups::Mode& mode : account.part<Borrowed>().modes) mode.hasOwnHelp = hasHelp(mode);
      for (Lineups::Mode& mode : lineups.modes) {
        if (mode.queueType == BattleQueueType::Campaign) continue;
        const int32_t force = company.strengthOf(mode.pets);
        // With a best of 1000, a defence of 800 becomes lent, while one of 1200 stays as it is. So
        // does one with no strength at all.
        if (mode.queueType == BattleQueueType::RelicMineDefence && force && force < best) {
          mode.lent = true;
          mode.pets = campaign.pets;
        }
        mode.hasOwnHelp = hasHelp(mode);
        // Fills in help only where pets are lent and the mode has neither reserves nor skills;
        // what a player had set up is left alone.
        if (!mode.lent || mode.hasOwnHelp) continue;
        mode.reserves = campaign.reserves;
        mode.skills = campaign.skills;
      }
    },
    "lentHelp");

const Sample SAMPLE(+[](Lineups& lineups) {
  lineups.comeTo(1048);
  lineups.of(BattleQueueType::Campaign).pets = {101, 136, 122, 138, 140, 0};
});

}  // namespace

std::vector<int32_t> placeable(Session& session, std::vector<int32_t> wanted, size_t places,
                               const std::vector<int32_t>& taken) {
  // Cuts a list that is too long and fills a short one with 0, the empty place.
  wanted.resize(places);
  for (size_t i = 0; i < wanted.size(); ++i) {
    const bool twice = std::find(wanted.begin(), wanted.begin() + long(i), wanted[i]) != wanted.begin() + long(i);
    const bool elsewhere = contains(taken, wanted[i]);
    // A refused pet leaves a gap and the others keep their places: of {101, 101, 136}, with 136
    // taken, {101, 0, 0} remains.
    if (twice || elsewhere || !session.part<Company>().find(wanted[i])) wanted[i] = 0;
  }
  return wanted;
}

int Lineups::starsOf(int stage) const {
  const auto found = std::find(passed.begin(), passed.end(), stage);
  const size_t at = size_t(found - passed.begin());
  // A stage that was passed but has no entry in stars counts as 1: with two stages passed and
  // stars of {3}, the second gives 1.
  return found == passed.end() ? 0 : at < stars.size() ? stars[at] : 1;
}

void Lineups::comeTo(int stage) {
  constexpr int FIRST = 1001;
  passed.clear();
  stars.clear();
  // Stages divisible by 7 get 2 stars, the others 3. Up to 1048 that makes 48 stages, seven of
  // them with 2, beginning with 1001 itself.
  for (int each = FIRST; each <= stage; ++each) pass(each, each % 7 ? 3 : 2);
}

void Lineups::pass(int stage, int won) {
  // Brings both lists to the same length first, with 1 for what is missing. Otherwise the push
  // below would put the stars at another stage's index.
  stars.resize(passed.size(), 1);
  const auto found = std::find(passed.begin(), passed.end(), stage);
  if (found == passed.end()) {
    passed.push_back(stage);
    stars.push_back(won);
  } else {
    int32_t& best = stars[size_t(found - passed.begin())];
    // A repeated stage can only improve: 2 after 3 leaves 3.
    best = std::max(best, won);
  }
}

Lineups::Mode& Lineups::of(BattleQueueType type) {
  if (Mode* mode = findBy(modes, &Mode::queueType, type)) return *mode;
  // May move the whole vector, so references from earlier calls are no longer valid after a mode
  // was added.
  return modes.emplace_back(Mode{type, {}, {}, {}});
}

Lineups::Mode& Lineups::chosenFor(BattleQueueType type) {
  const bool chosen = std::ranges::any_of(of(type).pets, [](int pet) { return pet != 0; });
  return of(chosen ? type : BattleQueueType::Campaign);
}

void chooseLineup(Session& session, BattleQueueType type, const std::vector<int32_t>& pets) {
  const auto placed = placeableIn(session, type, pets);
  // The campaign's pets go through the same filter, so that a place which has to stay empty in
  // this mode does not look like the player's own choice.
  const auto known = placeableIn(session, type, lender(session).pets);
  Lineups::Mode& mode = session.part<Lineups>().of(type);
  mode.pets = placed;
  // Compared by reach because a client sends the pets in that order. The same pets in another
  // arrangement still count as lent.
  mode.lent = type != BattleQueueType::Campaign && byReach(placed) == byReach(known);
  session.send(G2C_CAMPAIGN_ARRAY{type, mode.pets});
  if (type == BattleQueueType::Campaign) lendAll(session);
}

void noteHelp(Session& session, BattleQueueType type) {
  if (type == BattleQueueType::Campaign) return lendAll(session);
  // Does not touch lent: the pets may go on following the campaign while reserves and skills stay
  // his.
  session.part<Lineups>().of(type).hasOwnHelp = true;
}

void lendLineup(Session& session, BattleQueueType type) {
  Lineups& lineups = session.part<Lineups>();
  // A mode with pets of its own is left alone. The campaign's, when not marked as lent, stops here
  // too, even while it is empty, as chosenFor then returns it anyway.
  if (!lineups.of(type).lent && lineups.chosenFor(type).queueType == type) return;
  const Lineups::Mode campaign = lender(session);
  // Taken only after lender, which may add the campaign's mode and so move the others.
  Lineups::Mode& borrower = lineups.of(type);
  borrower.lent = true;
  // Help goes before pets, because placeableIn bars the current reserves. The other way round, a
  // pet that the campaign has moved from the reserves into the lineup would still be refused.
  if (!borrower.hasOwnHelp) takeHelp(session, borrower, campaign);
  takePets(session, borrower, campaign);
}

void borrowLineup(Session& session, BattleQueueType mode) {
  auto& modes = session.part<Borrowed>().modes;
  // Borrowing again must not replace the first copy, or the activity's changes would come back as
  // the player's own lineup.
  if (!findBy(modes, &Lineups::Mode::queueType, mode)) modes.push_back(session.part<Lineups>().of(mode));
}

void returnLineups(Session& session) {
  // Emptied before the first one is restored, so lender reads the live campaign from then on, and
  // a second call finds nothing to do.
  for (const Lineups::Mode& before : std::exchange(session.part<Borrowed>().modes, {})) restoreLineup(session, before);
}

void restoreLineup(Session& session, const Lineups::Mode& before) {
  Lineups::Mode& now = session.part<Lineups>().of(before.queueType);
  // Both marks are set before lendAll runs, which uses them to decide whether this mode follows
  // the campaign and whether its help does.
  now.lent = before.lent;
  now.hasOwnHelp = before.hasOwnHelp;
  takeHelp(session, now, before);
  takePets(session, now, before);
  lendAll(session);  // the campaign's may have changed since
}

}  // namespace realm
