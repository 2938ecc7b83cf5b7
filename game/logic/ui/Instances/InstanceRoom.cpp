/*
 * Shows the monster that leads the current wave of a layered instance with up to five skills, and
 * sends the orders to fight or to use a skill. The face_ given at construction decides which
 * instance, texts, lineup and team rules apply. onShow() asks the server for the field, and an
 * INSTANCE_FIELD_UPDATE for this instance leads to refresh(), which redraws everything from
 * field(). That accessor dereferences the field info without a test, so the info must be there
 * before a refresh or a tap reads it. showSkills() fills shown_, through which later taps and long
 * presses find the skill of a cell.
 */
#include "game/logic/ui/Instances/InstanceRoom.h"

#include <algorithm>

#include "engine/stage/Stage.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/RichLabel.h"

namespace {

// Both the number of cells built and the limit in showSkills(). At a step of 117 the fifth cell
// spans 500 to 607, which still fits the width of 640.
constexpr int CELLS = 5;

}  // namespace

void InstanceRoom::build() {
  SetFrameSize(*mRootFrame, 640, 960, 0, 0);
  mRootFrame->setLayer(Layer::Top);
  mRootFrame->setModal(true);
  CreateElem({
      picture("ground", face_.ground, {0, 0, 640, 960}),
      panel("layer_bg", "zhiTiao", {170, 12, 300, 48}),
      label("layer", "ht_24_cc_stroke", {170, 12, 300, 48}).colour("gold"),
      figure("monster", {120, 240, 400, 410}),
      area("touch", {120, 200, 400, 450}).on(MOUSE_UP, &InstanceRoom::onFight),
      face_.hasBubble ? panel("bubble", "heiDi", {70, 170, 330, 94}).untouched()
                      : area("bubble", {110, 166, 420, 90}).untouched(),
      richText("says", face_.hasBubble ? Rect{20, 16, 290, 62} : Rect{0, 0, 420, 90}).in("bubble").untouched(),
      panel("panel", "tips", {0, 690, 640, 270}),
      panel("cell", "mHgD_uibg3", {32, 716, 107, 106}).repeated(CELLS, CELLS, {117, 0}),
      button("skill", "", {20, 6, 66, 66}, &InstanceRoom::onSkill).in("cell"),
      platedLabel("uses", "ht_20_rc_stroke", {42, 48, 42, 24}).in("cell"),
      platedLabel("skill_name", "ht_16_cc_stroke", {0, 76, 107, 24}).in("cell"),
      richLabel("hint", "ht_18_lc", {30, 878, 390, 40}).colour("oldlace").untouched(),
      button("return", "anNiu7_default", {430, 862, 190, 74}, &InstanceRoom::onLeave).says("BUTTON_CLOSE"),
  });
  whileShown(INSTANCE_FIELD_UPDATE, &InstanceRoom::updateWnd);
  // The index is captured by value, so each cell explains its own skill after the loop has ended.
  for (int i = 0; i < CELLS; ++i) elem("skill", i).on(LONG_PRESS, {[this, i] { explainSkill(i); }, this});
  elem<RichDisplayer>("says").setCentred(true, true);
  elem("hint").setTitle("#GANTANHAO" + Localize_cns("LONG_DOWN_INFO"));
}

// The event names the instance that changed, and a room ignores the news of the others.
void InstanceRoom::updateWnd(const Instance& changed) {
  if (changed == face_.instance) refresh();
}

void InstanceRoom::onShow() {
  BaseWnd::onShow();
  instance().orders.queryField();
  // A hero with a team is led straight to the team's window if he is not ready yet; a room with
  // activity None skips this even when he has a team.
  if (face_.activity != ConfigTeamStatus::None && TeamSystem::getInstance().isHaveTeam()) showTeamMember();
}
void InstanceRoom::showTeamMember() {
  if (!TeamSystem::getInstance().getPlayerIsReady(GetHeroProperty(HERO_ID))) onTeamToFight();
}

// The team window may hold a callback into this room, handed over by onTeamToFight(), so it is
// closed together with the room.
void InstanceRoom::onHide() {
  elem<ActorViewer>("monster").clear();
  WngMrg::getInstance().hideWindow("TeamMemberFrame");
  BaseWnd::onHide();
}

// Clamped so that callers can use it as an index of a wave: an order of -1 gives 0, and an order
// of WAVES gives WAVES - 1.
int InstanceRoom::wave() const { return std::clamp(field().monsterOrder, 0, WAVES - 1); }

void InstanceRoom::refresh() {
  elem("layer").setTitle(Localize_cns(face_.layerKey, field().layer));
  showSkills();
  showMonster();
}

void InstanceRoom::showMonster() {
  auto& viewer = elem<ActorViewer>("monster");
  viewer.clear();
  const LayerConfig* here = layer();
  const int order = field().monsterOrder;
  // Tests the raw order and not wave(), so an order out of range leaves the viewer empty and hides
  // the bubble, where the clamped one would show a leader who is not up.
  const bool isThere = here && order >= 0 && order < int(here->monsters.size());
  const std::string says = isThere ? here->content(order) : "";
  if (isThere) {
    Actor& leader = viewer.add(here->monsters[size_t(order)]);
    // Moves the leader from the place the viewer gave him; with the default stands his y becomes
    // 110 less.
    leader.at = {leader.at.x + face_.stands.x, leader.at.y + face_.stands.y};
    leader.scale = face_.size;
  }
  elem("bubble").setVisible(!says.empty());
  AddRdContent(elem<RichDisplayer>("says"), says,
               {.defalut_font = face_.hasBubble ? "ht_18_cc" : "ht_20_cc",
                .default_color = "white",
                .no_change_font = true,
                .no_change_color = true});
}

// --- skills

void InstanceRoom::showSkills() {
  // The pointers kept here lead into face_.skills, which is const and lives as long as the room,
  // so they stay valid between refreshes.
  shown_.clear();
  std::vector<InstanceUses> skills = field().skillList;
  // Sorts a copy by id, so a skill's cell does not depend on the order in which the field lists
  // them.
  std::ranges::sort(skills, {}, &InstanceUses::skill);
  for (const InstanceUses& left : skills) {
    const auto known = std::ranges::find(face_.skills, left.skill, &Skill::id);
    // Skipped skills leave no gap, because the next cell is the count of those shown: of the ids
    // 1, 2 and 3 with 2 unknown to the face, 1 takes cell 0 and 3 takes cell 1.
    if (known == face_.skills.end() || shown_.size() == CELLS) continue;
    const size_t cell = shown_.size();
    elem("skill", cell).setImage(known->icon);
    // Where teams go, a skill that is used up still tells what it does.
    const bool isAlone = face_.activity == ConfigTeamStatus::None, isUsedUp = left.uses < 1;
    isAlone ? elem("skill", cell).setEnabled(!isUsedUp) : elem("skill", cell).setGrey(isUsedUp);
    elem("uses", cell).setTitle(std::to_string(left.uses));
    elem("skill_name", cell).setTitle(Localize_cns(known->nameKey));
    shown_.push_back(&*known);
  }
  for (size_t cell = 0; cell < CELLS; ++cell) elem("cell", cell).setVisible(cell < shown_.size());
}

// Gives null for a cell without a skill. A negative index cast to size_t becomes huge and ends
// there, too.
const InstanceRoom::Skill* InstanceRoom::skillAt(size_t cell) const {
  return cell < shown_.size() ? shown_[cell] : nullptr;
}

void InstanceRoom::onSkill(const GuiArgs& args) {
  const Skill* skill = skillAt(size_t(args.index));
  const InstanceUses* left = skill ? findBy(field().skillList, &InstanceUses::skill, skill->id) : nullptr;
  // The uses are looked up afresh, since a used-up skill is merely grey where teams go and its
  // button is not disabled.
  if (!left || left->uses < 1) return;
  const TeamSystem& team = TeamSystem::getInstance();
  if (face_.activity != ConfigTeamStatus::None && team.isHaveTeam() && !team.isCaptain())
    return tip("RUIN_ZONE_TIPS23");
  if (WngMrg::getInstance().isVisible("CommonTipsFrame")) return;  // the finger leaves its explanation
  // The id is copied into the answer, because a refresh may rebuild shown_ while the question is
  // open.
  ask(Localize_cns("ABSOZONE_USESKILL_CFM", Localize_cns(skill->nameKey)),
      {[this, id = skill->id] { instance().orders.useSkill(id); }, this});
}

void InstanceRoom::explainSkill(int cell) {
  if (const Skill* skill = skillAt(size_t(cell)))
    showCommonTipsFrame(Localize_cns(skill->nameKey), Localize_cns(skill->tipKey), elem("skill", cell));
}

// --- the fight

LineupCallbacks InstanceRoom::lineupRules() { return {}; }

void InstanceRoom::onFight() {
  if (face_.activity != ConfigTeamStatus::None && TeamSystem::getInstance().isHaveTeam()) return onTeamToFight();
  // A subclass's rules come first and the confirm callback is set over them, so lineupRules() can
  // add a check such as clickConfirmCallback but cannot replace how the fight begins.
  LineupCallbacks rules = lineupRules();
  rules.confirmCallback = {[this](BattleQueueType, const Lineup&, bool stays) {
                             // When stays is true the lineup has been confirmed without a fight.
                             if (!stays) fightToMonster();
                           },
                           this};
  showEmbattleFrame(face_.queue, std::move(rules));
}

// Fights if the queue has a lineup. Otherwise it tells nobodyKey if that has any text; the test
// reads its first character, so the key may be empty but not null.
void InstanceRoom::fightToMonster() {
  if (CampaignSystem::getInstance().isExsitArray(face_.queue)) return instance().orders.fight();
  if (*face_.nobodyKey) tip(face_.nobodyKey);
}

// Hands the fight over as a callback, so the order goes out when the team window calls it and not
// on this tap.
void InstanceRoom::onTeamToFight() {
  showTeamMemberFrame(TeamStep{face_.activity, face_.queue, {[this] { instance().orders.fight(); }, this}});
}

void InstanceRoom::leave() { instance().stop(); }

// Each row is id, icon, name key and the key of the text for a long press. The order of rows does
// not matter, as showSkills() sorts by id.
std::vector<InstanceRoom::Skill> InstanceRoom::skillsOfTeams() {
  return {{SKILL_RIFT, "siWan_shiKong", "RUIN_ZONE_TIPS7", "RUIN_ZONE_TIPS12"},
          {SKILL_LIGHT, "siWan_shengGuang", "RUIN_ZONE_TIPS8", "RUIN_ZONE_TIPS13"},
          {SKILL_MORALE, "siWan_shiQi", "RUIN_ZONE_TIPS9", "RUIN_ZONE_TIPS14"}};
}
