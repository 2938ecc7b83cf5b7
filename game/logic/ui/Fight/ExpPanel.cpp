/*
 * Shows what a battle gave: experience and coins that count up, a bar for the hero and for each
 * pet that learned, and badges for new levels. take() must come first: it copies the result, works
 * out the levels and clears what an earlier battle left. count() then redraws numbers and bars
 * from the stored gains and the part it is given, and keeps no progress of its own. The badges
 * appear when the caller asks for them, with levels that take() has already worked out.
 */
#include "game/logic/ui/Fight/ExpPanel.h"

#include <algorithm>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/Campaign.h"

namespace {

constexpr int CELLS = PET_COUNT + PET_COUNT_EX;
constexpr float CELL = 104, CELL_GAP = 3, BAR = 88, BAR_EDGE = 4;

// Pays for level after level until the rest is too small or the top is reached. With costs of 100
// at level 3 and 150 at level 4, 270 points at level 3 leave 170, then 20, and give level 5.
int levelAfter(int level, int64_t experience) {
  level = std::max(level, 1);  // a server may tell any
  while (level < TOP_LEVEL && experience >= heroExpOf(level)) experience -= heroExpOf(level++);
  return level;
}

// A small bar keeps a little at both ends, so that an empty and a full one look like bars.
void setPetBar(Control& bar, double have, double needed) {
  constexpr double EDGE = BAR_EDGE / BAR;
  // Nothing needed means the top level and a full bar; the test also keeps a zero out of the
  // division.
  const double part = needed > 0 ? std::clamp(have / needed, 0.0, 1.0) : 1;
  // The edge is 4 of 88 pixels and draws the part towards the middle: 0 becomes 4 pixels, a half
  // stays 44, and 1 becomes 84.
  setBar(*bar.draws()[0], part + (1 - 2 * part) * EDGE, 1);
}

}  // namespace

ExpPanel::ExpPanel(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          area("exp_window_jingyan1", {0, 0, 640, 360}),
          control<UIPetIconBox>("exp_window_petIcon0", {26, 6, 92, 92}).in("exp_window_jingyan1").untouched(),
          label("level", "ht_24_lc_stroke", {134, 10, 120, 34}).in("exp_window_jingyan1"),
          picture("exp_window_heroup", "icon_levelUp", {60, -4, 36, 36}).in("exp_window_petIcon0"),
          label("exp_window_herolevel", "ht_24_cc_stroke", {0, 62, 92, 30}).in("exp_window_petIcon0").colour("lime"),
          panel("hero_trough", "jinDuTiao", {134, 54, 250, 26}).in("exp_window_jingyan1"),
          picture("exp_window_heroexp_imb", "jinDuTiaoNei", {138, 58, 242, 18}).in("exp_window_jingyan1"),
          area("exp_window_jingyan_pet", {0, 104, 640, 118}).in("exp_window_jingyan1"),
          area("exp_window_jingyan_pet1", {214, 222, 211, 118}).in("exp_window_jingyan1"),
          area("cell", {5, 0, CELL, 118})
              .repeated(PET_COUNT, PET_COUNT, {CELL + CELL_GAP, 0})
              .in("exp_window_jingyan_pet"),
          area("cell7", {0, 0, CELL, 118}).in("exp_window_jingyan_pet1"),
          area("cell8", {CELL + CELL_GAP, 0, CELL, 118}).in("exp_window_jingyan_pet1"),
          control<UIPetIconBox>("exp_window_petIcon", {15, 4, 74, 74}).in("cell").untouched(),
          panel("trough", "jinDuTiao", {8, 83, BAR, 12}).in("cell"),
          picture("bar", "jinDuTiaoNei", {8, 83, BAR, 12}).in("cell"),
          label("gained", "ht_16_cc_stroke", {0, 96, CELL, 22}).in("cell"),
          picture("up", "icon_levelUp", {62, 0, 32, 32}).in("cell"),
          label("newLevel", "ht_18_cc_stroke", {0, 56, CELL, 22}).in("cell").colour("lime"),
          panel("exp_window_jingyan2", "xinXiDi", {402, 4, 228, 96}),
          label("exp_title", "ht_20_lc", {18, 10, 90, 34}).in("exp_window_jingyan2").says("FIGHT_PRIZE_EXP"),
          label("exp_window_heroexp_num", "ht_24_rc_stroke", {90, 10, 120, 34})
              .in("exp_window_jingyan2")
              .colour("lime"),
          picture("coins", "jinBi_da", {18, 52, 34, 34}).in("exp_window_jingyan2"),
          label("exp_window_herojinbi_num", "ht_24_rc_stroke", {60, 52, 150, 34})
              .in("exp_window_jingyan2")
              .colour("gold"),
      },
      *this, elems_, this);
  setPassesTouches(true);
}

void ExpPanel::take(const FightResult& result) {
  gains_ = result.commonList;
  // A result with a level carries the hero's state before the battle; without one his present
  // properties are used.
  const bool isTold = gains_.levelBefore > 0;
  heroExp_ = isTold ? gains_.expBefore : int(GetHeroProperty(HERO_EXPERIENCE));
  heroLevel_ = isTold ? gains_.levelBefore : int(GetHeroProperty(HERO_LEVEL));
  // Must be known before the pets are taken, since takePet() lets them rise up to this level. The
  // sum is made in 64 bits, so that it can't overflow an int.
  heroLevelAfter_ = levelAfter(heroLevel_, int64_t(heroExp_) + gains_.plrExp);
  elems_.get<UIPetIconBox>("exp_window_petIcon0").setPetIcon(heroArt(GetHeroProperty(HERO_MODEL)), PetIconType::PLAYER);
  elems_.get("level").setTitle("Lv " + std::to_string(heroLevel_));
  for (const char* badge : {"exp_window_heroup", "exp_window_herolevel"}) elems_.get(badge).setVisible(false);

  for (const char* number : {"exp_window_heroexp_num", "exp_window_herojinbi_num"}) elems_.get(number).setTitle({});
  elems_.get("exp_window_heroexp_imb").setVisible(false);

  pets_.clear();
  // Both lists share the same cells, and petExp goes first; once the cells are full, later pets
  // are dropped.
  for (const auto& pet : gains_.petExp) takePet(pet);
  for (const auto& pet : gains_.alteExp) takePet(pet);
  for (size_t i = 0; i < CELLS; ++i) {
    elems_.get("cell", i).setVisible(i < pets_.size());
    for (const char* badge : {"up", "newLevel"}) elems_.get(badge, i).setVisible(false);
    if (i >= pets_.size()) continue;
    elems_.get<UIPetIconBox>("exp_window_petIcon", i).setPetIcon(pets_[i].exp.entry);
    elems_.get("gained", i).setTitle({});
    setPetBar(elems_.get("bar", i), pets_[i].exp.before, pets_[i].needed);
  }
  Control& row = elems_.get("exp_window_jingyan_pet");
  // The row is as wide as its filled cells, then centred: three pets take 3 * 107 + 5 = 326 and
  // start at 157 in a panel 640 wide. Pets beyond PET_COUNT don't widen it.
  row.setSize(float(std::min(pets_.size(), PET_COUNT)) * (CELL + CELL_GAP) + 5, row.h());
  row.setPos((w() - row.w()) / 2, row.y());
}

// Who has learned nothing, or has left the hero, takes no place. No pet rises above its hero, who may rise himself.
void ExpPanel::takePet(const FightResult::PetExp& exp) {
  const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(exp.entry);
  if (!pet || !exp.gained || pets_.size() == CELLS) return;
  const auto [needed, belowTop] = PetSystem::getPetMaxExpByLevel(pet->level, pet->quality);
  int level = pet->level;
  int64_t left = exp.before + exp.gained;
  // A pet at level 10 with 230 points and costs of 100 and 120 comes to level 12 with 10 left. If
  // the hero ends at 11, it stops there, whatever is left.
  for (; level < heroLevelAfter_; ++level) {
    const auto [cost, rises] = PetSystem::getPetMaxExpByLevel(level, pet->quality);
    if (!rises || left < cost) break;
    left -= cost;
  }
  // The need kept is that of the level the pet starts from, or 0 at the top, which setPetBar()
  // draws as full.
  pets_.push_back({.exp = exp,
                   .needed = belowTop ? needed : 0,
                   .level = level,
                   .rises = pet->level < heroLevel_ && level > pet->level});
}

void ExpPanel::count(double part) {
  // Rounds down on the way; part 1 gives the exact total.
  const auto grown = [part](int all) { return int(double(all) * part); };
  elems_.get("exp_window_heroexp_num").setTitle(std::to_string(grown(gains_.plrExp)));
  elems_.get("exp_window_herojinbi_num").setTitle(std::to_string(grown(gains_.funds)));
  const bool rises = heroLevel_ < TOP_LEVEL;  // at the top the bar is full, as those of his pets are
  elems_.get("exp_window_heroexp_imb").setVisible(true);
  setBar(*elems_.get("exp_window_heroexp_imb").draws()[0], rises ? heroExp_ + grown(gains_.plrExp) : 1,
         rises ? heroExpOf(heroLevel_) : 1);
  for (size_t i = 0; i < pets_.size(); ++i) {
    const int gained = grown(pets_[i].exp.gained);
    elems_.get("gained", i).setTitle(Localize_cns("XP_GAINED", gained));
    // The bar stays with the old level: with 80 of 100 and a gain of 150 it stands at 95 after a
    // tenth of the way, and is full and stays so by the half.
    setPetBar(elems_.get("bar", i), pets_[i].exp.before + gained, pets_[i].needed);
  }
}

// Doesn't ask heroLevelUp() itself, so call it only when that is true; otherwise the badge would
// announce the level he already had.
void ExpPanel::showHeroLevelUp() {
  elems_.get("exp_window_heroup").setVisible(true);
  elems_.get("exp_window_herolevel").setVisible(true);
  elems_.get("exp_window_herolevel").setTitle(std::to_string(heroLevelAfter_));
}

void ExpPanel::showPetLevelUps() {
  for (size_t i = 0; i < pets_.size(); ++i) {
    if (!pets_[i].rises) continue;
    elems_.get("up", i).setVisible(true);
    elems_.get("newLevel", i).setVisible(true);
    elems_.get("newLevel", i).setTitle("Lv" + std::to_string(pets_[i].level));
  }
}
