/*
 * Shows a fight before it begins: the places of both sides, their strength, the combined skills
 * and the possible prizes. The controls are built once in fixed numbers, and show() then fills,
 * moves or hides them from a FightPreview, so it has to set again whatever an earlier fight has
 * left. Of the preview only the skills are kept, for the explanation on a long press. A tap on an
 * own place goes out through edit_; the panel itself changes no lineup.
 */
#include "game/logic/ui/Campaign/LineupPanel.h"

#include <numeric>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr int PRIZES = 5, SKILLS = 3, PLACES = 6, ROWS = 3;  // of the places the first three stand in front
constexpr float PLACE = 100;
constexpr float PRIZE_ROOM = 710;  // from the left edge on; its middle is that of the prizes
constexpr float GROUND = 100, FRAME = 88, PRIZE = 80, NAME = 25;  // a prize on its backdrop, and its name at its foot
constexpr int UNKNOWN = 10007, WHITE = 1;

// A lineup may be shorter than the six places; whatever lies beyond its end counts as empty, which
// is 0.
int entryAt(const std::vector<int>& lineup, int place) {
  return size_t(place) < lineup.size() ? lineup[size_t(place)] : 0;
}

// A prize as the stage's table writes it, as an item to look at.
Prize prizeOf(const engine::Value& prize) {
  // A plain number is a kind of currency. Kinds from MONEY to POWER map to the items from COINS on
  // in the same order, so MONEY + 2 becomes COINS + 2; both rows of constants must keep in step.
  // Other numbers become UNKNOWN.
  if (!prize.isText()) {
    const int kind = int(prize.whole());
    return {kind >= MONEY && kind <= POWER ? COINS + kind - MONEY : UNKNOWN, 1, WHITE};
  }
  const std::string& text = prize.text();
  const size_t split = text.rfind('_');
  // Text is an entry, with or without a quality behind the last underscore. "1234_3" gives entry
  // 1234, as atoi stops at the underscore, and quality 3 unless the item's template has one of its
  // own.
  const int entry = std::atoi(text.c_str());
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(entry);
  if (split == text.npos || (item && item->quality)) return {entry};  // its own quality wins
  return {entry, 1, std::atoi(text.c_str() + split + 1)};
}

}  // namespace

LineupPanel::LineupPanel(std::string name) : Control(std::move(name)) { build(); }

// Own places start at x 157 and step by -112, those of the enemy start at 385 and step by 112, so
// the first column of either side stands next to the middle. The pet's icon covers its whole
// place, which is why both carry the handler for editing.
void LineupPanel::build() {
  CreateElem(
      {
          label("own_title", "ht_24_cc_stroke", {35, 6, 232, 36}).says("FIGHT_CAMPAIGN_WOFANGZHENYING").colour("lime"),
          label("enemy_title", "ht_24_cc_stroke", {375, 6, 232, 36})
              .says("FIGHT_CAMPAIGN_DIFANGZHENYING")
              .colour("orange"),
          picture("versus", "VS", {271, 175, 100, 50}),
          panel("force_bg", "heiDi", {20, 380, 600, 44}),
          label("my_title", "ht_22_rc", {35, 384, 110, 36}).says("CHAMPION_TEXT_ZHANLI").colour("gold"),
          label("my_fighting", "ht_22_lc", {153, 384, 120, 36}).colour("gold"),
          label("level_title", "ht_22_rc", {320, 384, 210, 36}).says("FIGHT_CAMPAIGN_TUIJIANDENGJI").colour("gold"),
          label("enemy_fighting", "ht_22_lc", {538, 384, 80, 36}).colour("gold"),
          panel("skills_bg", "heiDi", {20, 428, 600, 94}),
          picture("combined_skill_title", "zuHeJiNeng", {243, 430, 154, 28}).untouched(),
          panel("award_bg", "tips", {20, 525, 600, 152}),
          label("might_award", "ht_24_cc", {40, 528, 560, 30}).says("FIGHT_CAMPAIGN_KENENGHUODE").colour("darksalmon"),

          panel("place", "kuang_1", {157, 54, PLACE, PLACE})
              .repeatedDown(PLACES, ROWS, {-112, 110})
              .on(MOUSE_UP, &LineupPanel::edit),
          label("hint", "ht_18_cc", {0, 50, PLACE, 44})
              .in("place")
              .says("FIGHT_CAMPAIGN_DIANJIBUJIANG")
              .colour("navajowhite")
              .untouched(),
          control<UIPetIconBox>("pet", {0, 0, PLACE, PLACE}).in("place").on(MOUSE_UP, &LineupPanel::edit),
          rowOf(ANIM_BOX, "sign", {50, 0, 50, 50}).in("place").untouched(),
          button("card", "chaKan", {68, 2, 30, 30}, &LineupPanel::onCard).in("place"),
          panel("enemy_place", "kuang_1", {385, 54, PLACE, PLACE}).repeatedDown(PLACES, ROWS, {112, 110}),
          control<UIPetIconBox>("enemy", {0, 0, PLACE, PLACE}).in("enemy_place"),
          panel("socket", "skillSocket", {215, 457, 62, 62}).repeated(SKILLS, SKILLS, {74, 0}),
          panel("skill_frame", "kuang_1", {215, 457, 62, 62}).repeated(SKILLS, SKILLS, {74, 0}),
          picture("skill", "", {3, 3, 56, 56}).in("skill_frame"),
          panel("prize_bg", "kuang02", {0, 566, GROUND, 98}).repeated(PRIZES, 1, {}),
          picture("prize_frame", "", {0, 571, FRAME, FRAME}).repeated(PRIZES, 1, {}),
          control<ItemIcon>("prize", {0, 575, PRIZE, PRIZE}).repeated(PRIZES, 1, {}),
          label("prize_name", "ht_20_cc", {0, 575 + PRIZE - NAME, PRIZE, NAME})
              .fits()
              .onPanel("captionShade")
              .untouched()
              .colour("oldlace")
              .repeated(PRIZES, 1, {}),
      },
      *this, elems_, this);
  for (int i = 0; i < PLACES; ++i) elems_.get<AnimBox>("sign" + std::to_string(i + 1)).play("keChuanDai");
  for (int i = 0; i < SKILLS; ++i) elems_.get("skill", i).on(LONG_PRESS, {[this, i] { explainSkill(i); }, this});
}

void LineupPanel::edit() { edit_(); }
// The index of the tapped button is that of its place, so the icon there tells the pet. The button
// shows only where the hero has a record of the pet.
void LineupPanel::onCard(const GuiArgs& args) {
  showAbilityInfoFrame(elems_.get<UIPetIconBox>("pet", args.index).entry());
}

void LineupPanel::show(const FightPreview& fight, float prizesLeft) {
  showSides(fight);
  for (const char* name : {"award_bg", "might_award"}) elems_.get(name).setVisible(fight.tellsPrizes);
  showPrizes(fight.prize, prizesLeft);
  showSkills(fight.combinedSkills);
}

void LineupPanel::showSides(const FightPreview& fight) {
  const PetSystem& pets = PetSystem::getInstance();
  const int placed = int(std::count_if(fight.own.begin(), fight.own.end(), [](int pet) { return pet != 0; }));
  // A fight that does not say how many pets may be chosen from leaves it at all that the hero has.
  const int available = fight.available.value_or(int(pets.getPetInfoList().size()));
  // The cards of pets can be opened once the player has some to compare.
  const bool compares = CampaignSystem::getInstance().isChapterPass(2).open;
  for (int place = 0; place < PLACES; ++place) {
    const int own = entryAt(fight.own, place), enemy = entryAt(fight.enemy, place);
    const PetRecord* pet = pets.getPetInfoEntry(own);
    elems_.get("hint", place).setVisible(own == 0);
    elems_.get("card", place).setVisible(pet && compares);
    // Marks empty places that could still be filled. With five available, one of them fallen, and
    // places 0 and 1 taken, the limit is 5 - 1 = 4: places 2 and 3 get the sign, 4 and 5 do not.
    elems_.get("sign", place).setVisible(own == 0 && placed < available && place < available - fight.fallen);
    elems_.get("pet", place).setVisible(own);
    elems_.get("enemy", place).setVisible(enemy);
    // A level given by the fight goes before that of the hero's own pet. If neither is known it is
    // 0, and the icon shows no level.
    const int told = entryAt(fight.levels, place), level = told ? told : pet ? pet->level : 0;
    if (own) elems_.get<UIPetIconBox>("pet", place).setPetIcon(own, PetIconType::PET, level ? levelText(level) : "");
    if (enemy) elems_.get<UIPetIconBox>("enemy", place).setPetIcon(enemy, PetIconType::MONSTER);
  }
  // Entries without a pet record add nothing. The sum is shown only if the fight does not bring a
  // power of its own.
  const int force = std::accumulate(fight.own.begin(), fight.own.end(), 0, [&](int sum, int entry) {
    const PetRecord* pet = pets.getPetInfoEntry(entry);
    return sum + (pet ? pet->combateForce : 0);
  });
  elems_.get("my_fighting").setTitle(std::to_string(fight.power.value_or(force)));
  // A camLevel of 0 means that no level is recommended, so title and number both go.
  elems_.get("level_title").setVisible(fight.camLevel);
  elems_.get("enemy_fighting").setTitle(fight.camLevel ? std::to_string(fight.camLevel) : "");
}

// The more there are, the closer they stand, also those for which there is no room.
void LineupPanel::showPrizes(const std::vector<engine::Value>& prizes, float shift) {
  // One prize has a step of 127, five have 95. Without shift, five start at (710 - 100 - 95 * 4) /
  // 2 = 115 and end at 595, so their middle is 355, half of PRIZE_ROOM. The max keeps an empty
  // list from counting a step of -1.
  const float count = float(prizes.size()), step = GROUND + 35 - 8 * count;
  const float start = (PRIZE_ROOM - shift - GROUND - step * std::max(0.f, count - 1)) / 2;
  Control& caption = elems_.get("might_award");
  // The caption keeps the same middle as the prizes: a shift of 100 moves both by 50 to the left.
  caption.setPos((PRIZE_ROOM - shift - caption.w()) / 2, caption.y());
  for (int i = 0; i < PRIZES; ++i) {
    auto& icon = elems_.get<ItemIcon>("prize", i);
    Control &name = elems_.get("prize_name", i), &ground = elems_.get("prize_bg", i);
    Control& frame = elems_.get("prize_frame", i);
    const bool shown = size_t(i) < prizes.size();
    icon.setVisible(shown);
    ground.setVisible(shown);
    frame.setVisible(shown);
    // Only prizes written as text are named; the currencies go by their icon.
    name.setVisible(shown && prizes[size_t(i)].isText());
    if (!shown) continue;
    const Prize prize = prizeOf(prizes[size_t(i)]);
    icon.isFramed = false;
    icon.show(prize.entry, prize.quality);
    // The name's visibility, set above, tells a number from a text here. Only a number of unknown
    // kind gets this picture, and it has to come after show(), which sets the icon.
    if (!name.isVisible() && prize.entry == UNKNOWN) icon.setImage("item_10003");
    ground.setPos(start + step * float(i), ground.y());
    // The offsets centre the narrower pieces on the backdrop of 100: (100 - 80) / 2 = 10 for the
    // icon, (100 - 88) / 2 = 6 for the frame.
    icon.setPos(ground.x() + 10, icon.y());
    // Asked after show(), so that the frame fits the prize that is shown now.
    frame.setImage(icon.frame());
    frame.setPos(ground.x() + 6, frame.y());
    name.setPos(icon.x(), name.y());
    name.setTitle(ItemSystem::getInstance().getItemName(prize.entry));
  }
}

// No value at all hides the whole strip, while an empty list shows three empty sockets. Two skills
// give two icons and one socket; skills beyond the third are not shown.
void LineupPanel::showSkills(const std::optional<std::vector<int32_t>>& skills) {
  skills_ = skills.value_or(std::vector<int32_t>{});
  for (const char* name : {"skills_bg", "combined_skill_title"}) elems_.get(name).setVisible(bool(skills));
  for (size_t i = 0; i < SKILLS; ++i) {
    const bool shown = i < skills_.size();
    elems_.get("socket", i).setVisible(skills && !shown);
    elems_.get("skill_frame", i).setVisible(shown);
    if (shown) elems_.get("skill", i).setImage(SkillSystem::getInstance().getSkillIcon(skills_[i]));
  }
}

void LineupPanel::explainSkill(int place) {
  const SkillSystem& system = SkillSystem::getInstance();
  // The place must hold a skill. That follows from showSkills, which hides the frame with its icon
  // for places past the end of skills_.
  const int skill = skills_[size_t(place)];
  showCommonTipsFrame(system.getSkillName(skill), system.getSkillDes(skill), elems_.get("skill", place));
}
