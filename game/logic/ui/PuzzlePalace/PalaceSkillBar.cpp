/*
 * Runs the three skill slots: the hero's own skill in slot 0 and the found ones behind it. A
 * refresh fills the found slots and starts a one-second clock; showUsable, called by that clock
 * and when the people on the floor change, fills the own slot with its rest and greys what cannot
 * help now. A press asks refusal first and then sends the slot number to the server, while a long
 * press opens a box that closes when the finger is lifted.
 */
#include "game/logic/ui/PuzzlePalace/PalaceSkillBar.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/text/XmlConverter.h"

namespace {

constexpr int OWN = 0;
constexpr float SIDE = 84, STEP = 184, TOP = 36, INFO_WIDTH = 195, INFO_EDGE = 24;

}  // namespace

void PalaceSkillBar::onLoad() {
  CreateElem({
      panel("bar", "mianBan", {0, 0, 640, 160}),
      label("bar_hint", "ht_18_cc", {20, 126, 600, 28}).says("PUZZLE_PALACE_CONTENT5").colour("navajowhite"),
      panel("skill_frame", "kuang_1", {62, TOP, SIDE, SIDE}).repeated(SLOTS, SLOTS, {STEP, 0}),
      button("skill", "", {62, TOP, SIDE, SIDE}, &PalaceSkillBar::onSkill).repeated(SLOTS, SLOTS, {STEP, 0}),
      panel("glow", "guangQuan_prize", {-14, -14, SIDE + 28, SIDE + 28}).in("skill").untouched(),
      label("rest", "ht_24_cc_stroke", {0, 0, SIDE, SIDE}).in("skill").untouched(),
      label("skill_name", "ht_18_cc_stroke", {-30, 6 - TOP, SIDE + 60, 26}).in("skill"),
      panel("info", "tips", {0, 0, INFO_WIDTH, 100}).untouched(),
      richText("info_words", {14, INFO_EDGE, INFO_WIDTH - 28, 50}).in("info").untouched(),
  });
  for (int slot = 0; slot < SLOTS; ++slot) {
    Control& skill = elem("skill", slot);
    masks_[size_t(slot)] = &skill.addDraw(Draw::Kind::Image, "mHgD_jiNengCD");
    // The name is a touchable child of the button, so it needs the handler too, or a long press on
    // it would explain nothing.
    for (const char* part : {"skill", "skill_name"})
      elem(part, slot).on(LONG_PRESS, {[this, slot] { explain(slot); }, this});
  }
  whileShown(ROOTWINDOW_MOUSE_UP, &PalaceSkillBar::closeInfo);
  refreshOn(PUZZLE_PALACE_UPDATE);
  // Whether a gust is of use depends on who is on the floor, so people coming or going must redraw
  // the slots.
  whileShown(PUZZLE_PALACE_PEOPLE, &PalaceSkillBar::showUsable);
}

void PalaceSkillBar::onHide() { rest_.stop(); }

void PalaceSkillBar::fill(int slot, const PalaceSkill* skill, int64_t rest) {
  // A slot is usable only when it holds a skill whose rest is over.
  slots_[size_t(slot)] = {skill, skill && rest <= 0};
  elem("skill", slot).setImage(skill ? skill->icon : "");
  elem("skill_name", slot).setTitle(skill ? skill->shortName : "");
  elem("rest", slot).setTitle(rest > 0 ? std::to_string(rest) + "s" : "");
  Draw& mask = *masks_[size_t(slot)];
  // The mask covers the share of the rest still to come: with half of PALACE_SKILL_REST left it is
  // 0.5. The clamp keeps it within the picture.
  mask.shownUpwards = std::clamp(float(rest) / PALACE_SKILL_REST, 0.f, 1.f);
  mask.changed();
}

void PalaceSkillBar::refresh() {
  const PuzzlePalace& palace = GetActivity<PuzzlePalace>();
  // The skill being explained may be about to leave its slot.
  closeInfo();
  const auto& found = palace.getActivityData().getSkill;
  for (size_t place = 0; place + 1 < slots_.size(); ++place) {
    // The found skills start at slot 1, so found[0] goes there. A list that is too short, or an id
    // of 0, leaves the slot empty.
    const int id = place < found.size() ? found[place] : 0;
    fill(int(place) + 1, id > 0 ? palace.getSkillConfigByType(2, id) : nullptr);
  }
  rest_.start(1000, &PalaceSkillBar::showUsable, this, true);  // rests and buffs end by themselves
}

void PalaceSkillBar::showUsable() {
  const PuzzlePalace& palace = GetActivity<PuzzlePalace>();
  // mySkill is the moment when the rest ends; once that has passed the difference is negative and
  // counts as 0.
  const int64_t left = palace.getActivityData().mySkill - GetServerTime();
  fill(OWN, palace.getSkillConfigByType(1), std::max<int64_t>(left, 0));
  // Grey does not mean refused: onSkill stops only what refusal names, and an idle skill still
  // goes to the server.
  for (int slot = 0; slot < SLOTS; ++slot) elem("skill", slot).setGrey(refusal(slot) || isIdle(slot));
}

bool PalaceSkillBar::isIdle(int slot) const {
  const PuzzlePalace& palace = GetActivity<PuzzlePalace>();
  const auto& data = palace.getActivityData();
  const PalaceSkill* skill = slots_[size_t(slot)].skill;
  if (!skill) return false;
  if (data.activityStage != PALACE_OPEN) return true;
  switch (skill->kind) {
    case PALACE_GUST: return data.curFloor == PALACE_TOP || data.curFloor == 1 || palace.people.empty();
    case PALACE_ROPE: return data.curFloor == PALACE_TOP;
    // This one helps only while the hero is kept from walking.
    case PALACE_BREATH: return !palace.isActivityAndMoveCD().blocked;
    default: return false;
  }
}

const char* PalaceSkillBar::refusal(int slot) const {
  const auto [skill, usable] = slots_[size_t(slot)];
  if (!skill) return nullptr;
  if (!usable) return "PUZZLE_PALACE_CONTENT17";
  // A second haste is refused while the buff of the first still runs.
  const bool hastens = skill->kind == PALACE_HASTE && GetActivity<PuzzlePalace>().getActBuffInfo(PALACE_HASTE_BUFF);
  return hastens ? "PUZZLE_PALACE_CONTENT30" : nullptr;
}

void PalaceSkillBar::onSkill(const GuiArgs& args) {
  const int slot = args.index;
  if (!slots_[size_t(slot)].skill) return;
  if (const char* why = refusal(slot)) return tip(why);
  GetActivity<PuzzlePalace>().sendMsgToUseSkill(slot);
}

void PalaceSkillBar::explain(int slot) {
  const PalaceSkill* skill = slots_[size_t(slot)].skill;
  if (!skill) return;
  auto& words = elem<RichDisplayer>("info_words");
  AddRdContent(words, "#saddlebrown_20" + skill->name + "#br#ublack_18" + skill->tips,
               {.defalut_font = "ht_20_cc_stroke", .default_color = "white"});
  const float high = std::max(50.f, words.textSize().h);
  words.setSize(words.w(), high);
  elem("info").setSize(INFO_WIDTH, high + 2 * INFO_EDGE);
  // The box grows upwards, so its lower edge stays at the top of the skill: with words 50 high it
  // is 98 high, starts at -62 and ends at 36.
  elem("info").setPos(elem("skill", slot).x(), TOP - high - 2 * INFO_EDGE);
  elem("info").setVisible(true);
  elem("glow", slot).setVisible(true);
}

void PalaceSkillBar::closeInfo() {
  elem("info").setVisible(false);
  for (int slot = 0; slot < SLOTS; ++slot) elem("glow", slot).setVisible(false);
}
