/*
 * Lets the player pick the fighter that a skill of the wings is meant for. showTargetList() stores
 * the skill and the sides it can reach, and refresh() then fills the cells and notes in
 * controlDataTable which fighter each usable icon stands for. A press on an icon goes through that
 * table to castFunnalSkill(), which closes this window if the skill is cast. The window also
 * closes by its return button, by a press elsewhere, and at the end of the show or the battle.
 */
#include "game/logic/ui/Fight/FightFunnalTargetFrame.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/ui/Fight/FightFunnalFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr float CELL = 95;
constexpr int PLACES = 6;

// Names a part of a cell by side and place, as in "target_1_3". The same names build the cells,
// find them again and serve as keys of controlDataTable.
std::string nameOf(const char* part, fightSide side, int pos) {
  return part + std::to_string(side) + "_" + std::to_string(pos);
}

// Both lineups face each other above the bar of the wings. Those whom the skill can reach have their heads in it.
struct FightFunnalTargetFrame final : BaseWnd {
  // Both values are stored before the window is shown, because refresh() picks the fighters by
  // them.
  void showTargetList(int targetType, int skill) {
    targetSide = targetType;
    skillId = skill;
    showAnew();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 305, 0, 565, "zjcb_bg8");
    mRootFrame->setLayer(Layer::Top);
    CreateElem({
        panel("side1", "zjcb_bg13", {100, 15, 200, 278}),
        panel("side2", "zjcb_bg14", {340, 15, 200, 278}),
        panel("title1", "zjcb_bg11", {4, 15, 92, 60}).says("LEGION_WAR_TITLE1", "ht_18_cc_stroke"),
        panel("title2", "zjcb_bg12", {544, 15, 92, 60}).says("LEGION_WAR_TITLE2", "ht_18_cc_stroke"),
        button("return", "liaoTianFanHui", {546, 217, 84, 88}, &FightFunnalTargetFrame::hideWnd),
    });
    // The side panels must exist by now, since the cells are put into them. Their names end in the
    // number of the side.
    for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT}) {
      elem("side" + std::to_string(side)).draws()[0]->flipped = true;
      for (int pos = 1; pos <= PLACES; ++pos) buildCell(side, pos);
    }
    whileShown(ROOTWINDOW_MOUSE_DOWN, &FightFunnalTargetFrame::onMouseDown);
    whileShown(COMBAT_HP_MP_UPDATE, &FightFunnalTargetFrame::onStateUpdate);
    whileShown(COMBAT_SHOW_END, &FightFunnalTargetFrame::hideWnd);
    whileShown(COMBAT_END, &FightFunnalTargetFrame::hideWnd);
    refreshOn(COMBAT_FIGHTER_DIEING);
  }

  // The first three places of both sides lie in the middle.
  void buildCell(fightSide side, int pos) {
    const bool inner = pos <= PLACES / 2;
    // On the left the inner column is the right one, and on the right it is the left one. Left
    // place 1 gives x = 102, y = 10 and left place 5 gives x = 7, y = 105; right place 2 gives x =
    // 7, y = 105.
    const float x = 7 + CELL * float(inner == (side == FIGHT_LEFT)), y = 10 + CELL * float((pos - 1) % 3);
    const std::string icon = nameOf("target_", side, pos), health = nameOf("targetHp_", side, pos);
    const std::string ground = nameOf("target_bg_", side, pos);
    CreateElem({
        panel(ground, "kuang_1", {x, y, 88, 88}).in("side" + std::to_string(side)),
        control<UIPetIconBox>(icon, {4, 4, 80, 80}).in(ground),
        area(health, {0, 76, 87, 12}).in(ground),
    });
    // The handler keeps the name of the cell and not a fighter, as the cell can stand for
    // different fighters over time.
    elem(icon).on(MOUSE_UP, {[this, icon] { choose(icon); }, this});
    // The last picture of this control is the health bar; showHealth() finds it by that.
    elem(health).addDraw(Draw::Kind::Image, side == FIGHT_LEFT ? "xueTiao2_ziJi" : "xueTiao2_duiYou");
  }

  // Whom the player can choose there.
  const FightActor* target(fightSide side, int pos) const {
    // The target type is a set of bits: 3 & 1 and 3 & 2 both hold, so type 3 reaches either side,
    // while 1 & 2 is 0 and leaves the enemies out.
    const FightActor* actor = targetSide & side ? GetFightActorByPos(side, pos) : nullptr;
    return actor && !actor->isDeadState() && !IsActorInBlackList(actor->getCombatId()) ? actor : nullptr;
  }

  void refresh() override {
    // Cleared first, so that a cell that is now empty can't lead to the fighter it showed before.
    controlDataTable.clear();
    for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT})
      for (int pos = 1; pos <= PLACES; ++pos) {
        const FightActor* actor = target(side, pos);
        const std::string name = nameOf("target_", side, pos);
        auto& icon = elem<UIPetIconBox>(name);
        const bool pet = actor && actor->type_id() == OBJECT_TYPE_PET;
        // Places without a possible target keep their frame but lose the head, the health bar and
        // the answer to presses.
        actor ? icon.setPetIcon(actor->entry(), pet ? PetIconType::PET : PetIconType::MONSTER) : icon.emptyIcon();
        icon.setEnabled(actor);
        elem(nameOf("targetHp_", side, pos)).setVisible(actor);
        if (!actor) continue;
        showHealth(*actor);
        controlDataTable[name] = actor->getCombatId();
      }
  }

  void showHealth(const FightActor& actor) {
    const auto [health, most] = actor.getHP();
    // The cell is found by the fighter's own side and place, so this is meant for fighters that
    // target() has accepted.
    setBar(*elem(nameOf("targetHp_", actor.getSide(), actor.getPos())).draws().back(), health, most);
  }

  void onStateUpdate(const FighterChange& change) {
    const FightActor* actor = GetFightActor(change.combatId);
    // Skips those who can't be chosen and therefore have no bar on show. A fighter who dies is
    // left to the refresh that follows COMBAT_FIGHTER_DIEING.
    if (actor && actor == target(actor->getSide(), actor->getPos())) showHealth(*actor);
  }

  void choose(const std::string& icon) {
    const int* shown = valueAt(controlDataTable, icon);
    const FightActor* actor = shown ? GetFightActor(*shown) : nullptr;
    // The fighter may have died or gone since the cells were filled, so he is looked up again by
    // his id.
    if (actor && !actor->isDeadState()) castFunnalSkill(skillId, {*shown});
  }

  void onMouseDown(const Point& at) {
    // A press on the bar of the wings leaves the window open, so that another skill can be chosen
    // there directly.
    if (!mRootFrame->place().contains(at) && !isOnFunnalBar(at)) hideWnd();
  }

  int targetSide = 0, skillId = 0;
  std::map<std::string, int> controlDataTable;  // the fighters that can be chosen, by their icons
};

REGISTER_WND(FightFunnalTargetFrame);

}  // namespace

void showFightFunnalTargetFrame(int targetType, int skillId) {
  windowOf<FightFunnalTargetFrame>().showTargetList(targetType, skillId);
}
