/*
 * Draws how far a pet has grown: a star badge that fills upwards, a ring of awakening stars with a
 * fire, and the friends that its bond brings. The constructor builds the controls and sets the
 * ring; show then fills them from one pet record and hands the fire and the friends to two
 * helpers. The friends are counted from a table, and that count picks the places they stand in.
 * The fire is put in anew by show and taken out by leave.
 */
#include "game/logic/ui/PlayerInfo/GrowthBadges.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/stage/Stage.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "rules/PetGrowth.h"
#include "rules/PetStars.h"
#include "rules/Tables.h"

namespace {

constexpr int STARS = 6, MOST_FRIENDS = 4, FIRE = 9089;
constexpr Size AWAKE{106, 103};

// Where the friends stand, by how many there are, and who stands in front of whom.
struct Friend {
  Point at;
  const char* image;
  int depth;
};
// The row is the number of friends minus 2. All rows list the pictures in the same order, and the
// depths of a row must run from 1 to its length without a gap, since refreshCircleFriend looks
// them up.
const std::vector<Friend> CIRCLES[] = {
    {{{32, 298}, "LD_3", 1}, {{48, 312}, "LD_2", 2}},
    {{{22, 298}, "LD_3", 1}, {{38, 312}, "LD_2", 3}, {{62, 302}, "LD_4", 2}},
    {{{10, 298}, "LD_3", 1}, {{26, 312}, "LD_2", 4}, {{50, 302}, "LD_4", 3}, {{78, 308}, "LD_5", 2}},
};

// How many friends a pet has at that level of its bond; the first ones are there from the beginning.
struct Bond {
  int entry = 0, level = 0;
  std::vector<int> PetList;
  FIELDS(entry, level, PetList)
};
// The longest list among the rows that count: those whose level is reached, and any row while
// nothing has been found yet. With 2 friends at level 1 and 3 at level 4, level 0 still gives 2
// and level 4 gives 3. A pet without rows gives 0.
size_t friendsAt(int pet, int level) {
  size_t friends = 0;
  for (const Bond& bond : tableRows<Bond>("Pet/PetLinkAwakeConfig.csv"))
    if (bond.entry == pet && (bond.level <= level || !friends)) friends = std::max(friends, bond.PetList.size());
  return friends;
}

struct Awakening {
  int entry = 0;  // 0: every pet
  int level = 0, ultimate = 0;
  FIELDS(entry, level, ultimate)
};
// Judges the step after the present level, so a pet at level 5 goes by the row of level 6. Rows
// for every pet count beside the pet's own.
bool isLastAwakening(const PetRecord& pet) {
  return std::ranges::any_of(tableRows<Awakening>("Pet/PetAwakeAdvanceConfig.csv"), [&pet](const Awakening& step) {
    return (step.entry == pet.entry || !step.entry) && step.level == pet.activeLevel + 1 && step.ultimate;
  });
}

}  // namespace

GrowthBadges::GrowthBadges(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          area("breakThroughButton", {14, 76, 108, 104}),
          picture("dark", "btn_tupo_2", {0, 0, 108, 104}).in("breakThroughButton"),
          picture("lit", "btn_tupo_1", {0, 0, 108, 104}).in("breakThroughButton"),
          panel("BreakThroughBg", "bxjm_btbg1", {0, 76, 108, 28}).in("breakThroughButton"),
          label("currentBreakThroughLevel", "HT_20_cc_stroke_ublack", {0, 76, 108, 28})
              .in("breakThroughButton")
              .colour("oldlace"),
          area("pet_awakeFrame", {490, 70, 106, 103}),
          area("pet_awakeInfoFrame", {0, 0, 106, 103}).in("pet_awakeFrame"),
          picture("awakeBg", "bxjm_jueXingbg1", {0, 0, 106, 103}).in("pet_awakeInfoFrame"),
          clip("pet_awakeProgressFrame", {0, 0, 106, 103}).in("pet_awakeFrame"),
          figure("awakeProgress", {0, 0, 106, 103}).in("pet_awakeProgressFrame"),
          area("pet_awakeInfoFrontFrame", {0, 0, 106, 103}).in("pet_awakeFrame"),
          picture("awakeButton", "jueXingXing_Di02", {0, 0, 106, 103}).in("pet_awakeInfoFrontFrame"),
          picture("starYellow", "jueXingXing#", {0, 0, 26, 26}).in("awakeButton").repeated(STARS, STARS, {}),
          area("circle", {453, 176, 160, 100}),
          picture("pet_circleFriendFrame", "", {0, 0, 53, 78}).in("circle").repeated(MOST_FRIENDS, MOST_FRIENDS, {}),
          area("pet_linkageFrame", {483, 190, 120, 88}),
          panel("friendShip", "bxjm_btbg1", {0, 60, 120, 28}).in("pet_linkageFrame"),
          label("friendShipLevel", "ht_20_cc_stroke", {0, 60, 120, 28}).in("pet_linkageFrame").colour("oldlace"),
      },
      *this, elems_, this);
  // The stars stand 60 degrees apart, clockwise from the top. The radius is 103 * 0.39, about 40,
  // so star 0 has its middle near (53, 11); half its size is taken off because setPos wants the
  // corner.
  for (size_t i = 0; i < STARS; ++i) {
    const float turn = float(i) * 2 * std::numbers::pi_v<float> / STARS, far = AWAKE.h * 0.39f;
    Control& star = elems_.get("starYellow", i);
    star.setPos(AWAKE.w / 2 + std::sin(turn) * far - star.w() / 2, AWAKE.h / 2 - std::cos(turn) * far - star.h() / 2);
  }
}

void GrowthBadges::show(const PetRecord& pet) {
  Draw& stars = *elems_.get("lit").draws()[0];
  stars.shownUpwards = std::min(float(pet.star) / float(mostStars(pet.entry)), 1.f);
  stars.changed();
  elems_.get("currentBreakThroughLevel").setTitle(Localize_cns("PET_BREAK_THROUGH_LEVEL", pet.star));
  elems_.get("friendShipLevel").setTitle(Localize_cns("PET_ACTIVATE_LEVEL", pet.linkageLevel));

  for (int i = 0; i < STARS; ++i) elems_.get("starYellow", size_t(i)).setVisible(i < pet.activeLevel);
  // What the hero himself has of the things that would awaken it.
  const auto next = nextGrowth(PetGrowth::Awakening, pet.entry, pet.activeLevel);
  const auto has = [](const Prize& thing) {
    return ItemSystem::getInstance().ItemCount(thing.entry, thing.quality) > 0;
  };
  // A thing of which at least one is held counts for a sixth, so 3 of them give 0.5. With no next
  // step, or when the next one is the last, the bar is full.
  setPetAwakeProgressBar(next && !isLastAwakening(pet) ? float(std::ranges::count_if(next->price, has)) / STARS : 1);
  refreshCircleFriend(pet);
}

void GrowthBadges::leave() { elems_.get<ActorViewer>("awakeProgress").clear(); }

// The fire burns in its place, and shows as far up as the way to the next level is gone.
void GrowthBadges::setPetAwakeProgressBar(float part) {
  auto& fire = elems_.get<ActorViewer>("awakeProgress");
  fire.clear();
  Actor& flame = fire.add(FIRE, true);
  flame.play("fire");
  flame.scale = 0.65f;
  flame.at.y -= 8;
  // The fire moves up inside the frame by as much as the frame moves down, so it stays in place
  // while its top is cut off. At 0.5 the hidden part is 51.5: the frame is 51.5 high at y 51.5,
  // and the fire sits at -51.5 within it.
  const float hidden = AWAKE.h * (1 - part);
  Control& frame = elems_.get("pet_awakeProgressFrame");
  frame.setSize(AWAKE.w, AWAKE.h - hidden);
  frame.setPos(0, hidden);
  fire.setPos(0, -hidden);
}

// The friends whom the pet will have at the next level of its bond; whoever is still to come keeps a little apart.
void GrowthBadges::refreshCircleFriend(const PetRecord& pet) {
  constexpr Size HERE{53, 78}, TO_COME{89, 65};
  const size_t friends = friendsAt(pet.entry, pet.linkageLevel + 1), now = friendsAt(pet.entry, pet.linkageLevel);
  for (size_t i = 0; i < MOST_FRIENDS; ++i) elems_.get("pet_circleFriendFrame", i).setVisible(i < friends);
  if (friends < 2 || friends > MOST_FRIENDS) return;
  const std::vector<Friend>& circle = CIRCLES[friends - 2];
  for (size_t i = 0; i < friends; ++i) {
    Control& one = elems_.get("pet_circleFriendFrame", i);
    one.setPos(circle[i].at.x + 20, circle[i].at.y - 300);
    one.setSize(i < now ? HERE.w : TO_COME.w, i < now ? HERE.h : TO_COME.h);
    one.setImage(std::string(circle[i].image) + "liang");
  }
  if (now < 2 || now > friends) return;
  const std::vector<Friend>& there = CIRCLES[now - 2];  // they stand before whoever is still to come
  // Each call puts its friend over the earlier ones, so depth 1 ends up at the back. The index
  // found in this row is also the number of the cell, as the rows share one order of pictures.
  for (int depth = 1; depth <= int(now); ++depth)
    elems_.get("pet_circleFriendFrame", size_t(std::ranges::find(there, depth, &Friend::depth) - there.begin()))
        .toFront();
}
