#include "game/logic/ui/Campaign/LineupPanel.h"

#include <numeric>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr int PRIZES = 5, SKILLS = 3;
constexpr float PLACE = 100, PRIZE = 80;

// Columns from left to right: the player's back and front, the enemy's front and back.
struct Place {
  int column, row;
  bool isOwn() const { return column <= 2; }
  int number() const { return (column == 2 || column == 3 ? 0 : 3) + row; }  // in its lineup
  std::string name() const { return std::to_string(column) + "_" + std::to_string(row); }
  Rect at() const {
    constexpr float COLUMNS[] = {45, 157, 385, 497};
    return {COLUMNS[column - 1], 48 + (PLACE + 10) * float(row - 1), PLACE, PLACE};
  }
};

std::vector<Place> places() {
  std::vector<Place> all;
  for (int column = 1; column <= 4; ++column)
    for (int row = 1; row <= 3; ++row) all.push_back({column, row});
  return all;
}

int entryAt(const std::vector<int>& lineup, int number) {
  return size_t(number) <= lineup.size() ? lineup[size_t(number - 1)] : 0;
}

// An item to look at for what a prize says.
Prize prizeOf(const engine::Value& prize) {
  constexpr int UNKNOWN = 10007;
  if (!prize.isText()) {
    const int kind = int(prize.whole());
    return {kind >= MONEY && kind <= POWER ? COINS + kind - MONEY : UNKNOWN};
  }
  const std::string& text = prize.text();
  const size_t split = text.rfind('_');
  return {std::atoi(text.c_str()), 1, split == text.npos ? 0 : std::atoi(text.c_str() + split + 1)};
}

}  // namespace

LineupPanel::LineupPanel(std::string name) : Control(std::move(name)) { build(); }

void LineupPanel::build() {
  CreateElem(
      {
          label("own_title", "ht_24_cc_stroke", {35, 6, 232, 36}).says("FIGHT_CAMPAIGN_WOFANGZHENYING").colour("lime"),
          label("enemy_title", "ht_24_cc_stroke", {375, 6, 232, 36})
              .says("FIGHT_CAMPAIGN_DIFANGZHENYING")
              .colour("orange"),
          label("versus", "ht_40_cc_stroke", {267, 156, 108, 88}).says("FIGHT_CAMPAIGN_VERSUS").colour("red"),
          panel("force_bg", "heiDi", {20, 380, 600, 44}),
          label("my_fighting", "ht_22_cc", {35, 384, 232, 36}).colour("gold"),
          label("enemy_fighting", "ht_22_cc", {320, 384, 290, 36}).colour("gold"),
          panel("skills_bg", "heiDi", {20, 432, 600, 88}),
          label("combined_skill_title", "ht_22_lc_stroke", {40, 432, 250, 88})
              .says("FIGHT_CAMPAIGN_SKILLS")
              .untouched(),
          panel("award_bg", "tips", {20, 530, 600, 146}),
          label("might_award", "ht_22_cc_stroke", {40, 536, 560, 30}).says("FIGHT_CAMPAIGN_KENENGHUODE").colour("gold"),
      },
      *this, elems_, this);
  for (const Place& place : places()) {
    const Rect at = place.at();
    CreateElem({panel(place.name() + "_frame", "kuang_1", at),
                label(place.name() + "_hint", "ht_18_cc", at).colour("navajowhite").untouched(),
                control<UIPetIconBox>(place.name(), at)},
               *this, elems_, this);
    if (!place.isOwn()) continue;
    elems_.get(place.name() + "_hint").setTitle(Localize_cns("FIGHT_CAMPAIGN_DIANJIBUJIANG"));
    CreateElem({picture("sign" + std::to_string(place.number()), "keChuanDai", {at.right() - 40, at.y - 8, 48, 48})
                    .untouched()},
               *this, elems_, this);
    elems_.get(place.name() + "_frame").on(MOUSE_UP, {[this] { edit_(); }, this});
    elems_.get(place.name()).on(MOUSE_UP, {[this] { edit_(); }, this});
    // His card, once the player has pets to compare.
    CreateElem({button(place.name() + "_button", "chaKan", {at.right() - 32, at.y + 2, 30, 30})}, *this, elems_, this);
    elems_.get(place.name() + "_button")
        .on(MOUSE_UP, {[pet = &elems_.get<UIPetIconBox>(place.name())] { showAbilityInfoFrame(pet->entry()); }, this});
  }
  for (int i = 1; i <= SKILLS; ++i) {
    const std::string name = "skill" + std::to_string(i);
    CreateElem({button(name, "kuang_1", {300 + 88 * float(i - 1), 440, 72, 72})}, *this, elems_, this);
    elems_.get(name).on(MOUSE_UP, {[this, i] { onSkill(i); }, this});
  }
  for (int i = 1; i <= PRIZES; ++i)
    CreateElem({control<ItemIcon>("prize" + std::to_string(i), {0, 570, PRIZE, PRIZE}),
                label("prize_name" + std::to_string(i), "ht_16_cc", {0, 652, PRIZE + 40, 22}).colour("oldlace")},
               *this, elems_, this);
}

void LineupPanel::show(const FightPreview& fight, float prizesLeft) {
  showSides(fight);
  showPrizes(fight.prize, 600 - prizesLeft);
  showSkills(fight.combinedSkills);
}

void LineupPanel::showSides(const FightPreview& fight) {
  const PetSystem& pets = PetSystem::getInstance();
  const int placed = int(std::count_if(fight.own.begin(), fight.own.end(), [](int pet) { return pet != 0; }));
  const int available = fight.available.value_or(int(pets.getPetInfoList().size()));
  for (const Place& place : places()) {
    auto& icon = elems_.get<UIPetIconBox>(place.name());
    const int entry = entryAt(place.isOwn() ? fight.own : fight.enemy, place.number());
    icon.setVisible(entry != 0);
    if (place.isOwn()) {
      elems_.get(place.name() + "_hint").setVisible(entry == 0);
      elems_.get(place.name() + "_button")
          .setVisible(pets.getPetInfoEntry(entry) && CampaignSystem::getInstance().isChapterPass(2).open);
      elems_.get("sign" + std::to_string(place.number()))
          .setVisible(entry == 0 && placed < available && place.number() <= available);
    }
    if (entry == 0) continue;
    const PetRecord* pet = place.isOwn() ? pets.getPetInfoEntry(entry) : nullptr;
    const int told = entryAt(fight.levels, place.number()), level = told ? told : pet ? pet->level : 0;
    icon.setPetIcon(entry, place.isOwn() ? PetIconType::PET : PetIconType::MONSTER,
                    level ? Localize_cns("LOGIN_LEVEL", level) : "");
  }
  const int force = std::accumulate(fight.own.begin(), fight.own.end(), 0, [&](int sum, int entry) {
    const PetRecord* pet = pets.getPetInfoEntry(entry);
    return sum + (pet ? pet->combateForce : 0);
  });
  elems_.get("my_fighting")
      .setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + " " + std::to_string(fight.power.value_or(force)));
  elems_.get("enemy_fighting")
      .setTitle(fight.camLevel ? Localize_cns("FIGHT_CAMPAIGN_TUIJIANDENGJI") + " " + std::to_string(fight.camLevel)
                               : "");
}

void LineupPanel::showPrizes(const std::vector<engine::Value>& prizes, float room) {
  for (const char* name : {"award_bg", "might_award"}) elems_.get(name).setVisible(!prizes.empty());
  const float count = float(std::clamp(int(prizes.size()), 1, PRIZES));
  const float step = std::min(PRIZE + std::max(24.f, 60 - 8 * count), (room - PRIZE) / std::max(1.f, count - 1));
  const float start = 20 + (room - step * (count - 1) - PRIZE) / 2;
  for (int i = 1; i <= PRIZES; ++i) {
    auto& icon = elems_.get<ItemIcon>("prize" + std::to_string(i));
    Control& name = elems_.get("prize_name" + std::to_string(i));
    const bool shown = size_t(i) <= prizes.size();
    icon.setVisible(shown);
    name.setVisible(shown);
    if (!shown) continue;
    const Prize prize = prizeOf(prizes[size_t(i - 1)]);
    icon.show(prize.entry, prize.quality);
    icon.setPos(start + step * float(i - 1), icon.y());
    name.setTitle(ItemSystem::getInstance().getItemName(prize.entry));
    name.setPos(icon.x() - 20, name.y());
  }
}

void LineupPanel::showSkills(const std::optional<std::vector<int32_t>>& skills) {
  skills_ = skills.value_or(std::vector<int32_t>{});
  for (const char* name : {"skills_bg", "combined_skill_title"}) elems_.get(name).setVisible(bool(skills));
  for (int i = 1; i <= SKILLS; ++i) {
    Control& icon = elems_.get("skill" + std::to_string(i));
    icon.setVisible(bool(skills));
    icon.setImage(size_t(i) <= skills_.size() ? SkillSystem::getInstance().getSkillIcon(skills_[size_t(i - 1)])
                                              : "kuang_1");
  }
}

// A free place leads to where one is chosen.
void LineupPanel::onSkill(int number) {
  if (size_t(number) > skills_.size()) return edit_();
  const SkillSystem& system = SkillSystem::getInstance();
  const int skill = skills_[size_t(number - 1)];
  showCommonTipsFrame(system.getSkillName(skill), system.getSkillDes(skill),
                      elems_.get("skill" + std::to_string(number)));
}
