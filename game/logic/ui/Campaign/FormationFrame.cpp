/*
 * Lets the player page through the war formations, learn or raise the one in view, and put it to
 * use. A list and an index pick the type, and its state and table row are looked up in
 * FormationSystem whenever they are needed, so no copy can grow old here. Taps only send orders to
 * the server; the events that follow refresh the window or play a light at the formation's places.
 * Level 0 stands for a formation that is not learned yet, and one button serves both for learning
 * and for raising.
 */
#include "game/logic/ui/Campaign/FormationFrame.h"

#include <algorithm>
#include <array>

#include "engine/stage/Stage.h"
#include "game/logic/equip/EquipMakeSystem.h"
#include "game/logic/formation/FormationSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/FormationRestrictionFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/ShownOf.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int UNLOCK_EFFECT = 9115, UPDATE_EFFECT = 9116;
constexpr size_t POINTS = 6;

// Where the light appears over each place, in a formation's picture.
using Points = std::array<Point, POINTS>;
// Row 0 belongs to type 1, and so on. The points of a row go to the viewers point1 to point6 in
// this order, relative to the picture.
constexpr Points PLACES[] = {
    {{{54, 80}, {124, 20}, {124, 140}, {196, 20}, {196, 80}, {196, 140}}},
    {{{54, 20}, {54, 141}, {124, 80}, {190, 20}, {190, 80}, {190, 141}}},
    {{{54, 80}, {54, 145}, {126, 20}, {126, 80}, {194, 80}, {194, 145}}},
    {{{51, 140}, {126, 80}, {126, 140}, {194, 20}, {194, 80}, {194, 140}}},
    {{{52, 82}, {52, 140}, {120, 140}, {194, 20}, {194, 82}, {194, 140}}},
    {{{86, 20}, {86, 83}, {86, 140}, {158, 20}, {158, 83}, {158, 140}}},
};
// Null for a type without a row here: type 1 gives the first row, type 6 the last, while 0 and 7
// give none.
const Points* placesOf(int type) {
  return type >= 1 && size_t(type) <= std::size(PLACES) ? &PLACES[type - 1] : nullptr;
}

struct FormationFrame final : SlideWnd {
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("FORMATION_TITLE", Layer::Top);
    CreateElem({
        picture("picture", "zhenFa_1", {171, 72, 298, 261}),
        figure("point", {0, 0, 60, 60}).in("picture").repeated(POINTS, 1, {}),
        button("left_btn", "jianTou_left", {76, 170, 66, 66}, &FormationFrame::leftFormation),
        button("right_btn", "jianTou_right", {498, 170, 66, 66}, &FormationFrame::rightFormation),
        label("name", "ht_28_cc_stroke", {120, 336, 400, 40}).colour("gold"),
        button("use_btn", "anNiu2_default", {96, 380, 206, 72}, &FormationFrame::onUseFormation),
        button("restriction_btn", "anNiu7_default", {338, 380, 206, 72}, &FormationFrame::onRestriction),

        panel("cost_bg", "tips", {20, 460, 600, 136}),
        label("most", "ht_24_cc_stroke", {20, 460, 600, 136}).says("FORMATION_MAX_LEVEL"),
        area("step", {20, 460, 600, 136}),
        label("sacrifice", "ht_20_lc", {20, 16, 296, 30}).fits().in("step"),
        label("success", "ht_20_lc", {20, 52, 280, 30}).in("step").colour("gold"),
        panel("trough", "zz_loadingBg01", {20, 88, 280, 26}).in("step"),
        picture("bar", "zz_loading01", {25, 93, 270, 16}).in("step"),
        button("step_btn", "anNiu2_default", {436, 32, 150, 72}, &FormationFrame::onUpdateFormation).in("step"),
        picture("cost_frame", "kuang_1", {319, 8, 96, 96}).in("step"),
        control<CostTile>("cost", {325, 14, 84, 84}).in("step"),

        panel("effect_bg", "heiDi", {20, 606, 600, 180}),
        label("effect", "ht_24_lc_stroke", {40, 616, 560, 32}).says("FORMATION_EFFECT").colour("gold"),
        richText("formationAttrii", {40, 652, 560, 56}),
        area("rule", {40, 716, 560, 2}).filled(Colour{232, 190, 96, 90}),
        richText("tacticsAttri", {40, 726, 560, 52}),
        richText("rules", {40, 800, 480, 140}),
    });
    AddRdContent(elem<RichDisplayer>("rules"), Localize_cns("FORMATION_RULE_1") + Localize_cns("FORMATION_RULE_2"),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    elem<CostTile>("cost").isFramed = false;
    elem("restriction_btn").setTitle(" " + Localize_cns("FORMATION_RESTRICTION"));
    // The order of this list is the order of paging, and index always points into it unless it is
    // empty.
    list = FormationSystem::getInstance().types();
    index = 0;
    refreshOn(FORMATION_INFO, ITEM_UPDATE, HERO_INFO_UPDATE, PET_UPDATE);
    whileShown(FORMATION_UNLOCK_SUCCESS, &FormationFrame::onUnlocked);
    whileShown(FORMATION_UPDATE_SUCCESS, &FormationFrame::playUpdateEffect);
  }

  void askServer() override { Send<C2G_WAR_FORMATION_INFO>(); }
  void onHide() override {
    GuideSystem::getInstance().leaveWaiting(FORMATION_TIPS);
    // The viewers are named from 1. Clearing them here keeps a light that has not ended from
    // showing when the window opens again.
    for (size_t i = 1; i <= POINTS; ++i) elem<ActorViewer>("point" + std::to_string(i)).clear();
    SlideWnd::onHide();
  }

  // --- what shows

  int type() const { return list.empty() ? 0 : list[index]; }
  bool isUsed() const { return type() == FormationSystem::getInstance().formationUsed(); }
  // Null as long as FormationSystem holds no state for the type, so callers check it before they
  // read the level.
  const FormationState* state() const { return FormationSystem::getInstance().getFormationInfo(type()); }
  // The table row at the player's level plus `above`. Without a state there is no row, and row(1)
  // is null at the highest level, which is how refresh tells that no further step exists.
  const WarFormation* row(int above = 0) const {
    return state() ? FormationSystem::getInstance().formation(type(), state()->level + above) : nullptr;
  }

  void refresh() override {
    const WarFormation* formation = row();
    elem("step").setVisible(formation && row(1));
    elem("most").setVisible(formation && !row(1));
    elem("use_btn").setVisible(formation);
    // Without a row the buttons and the step area are hidden by now; the rest stays as it was
    // until the next refresh.
    if (!formation) return;
    const int level = state()->level;
    elem("use_btn").setTitle(Localize_cns(isUsed() ? "FORMATION_CANCEL" : "FORMATION_USE"));
    // A formation of level 0 has its row and its button, but a tap on "use" is to tell why it
    // cannot be used.
    setRefusal(elem("use_btn"), level == 0, {[] { tip("FORMATION_USE_TIPS"); }});
    const FormationSystem& formations = FormationSystem::getInstance();
    const bool begins = formations.mayBegin(type());
    // The dot for beginning leads to the button that comes next: to "use" if the formation is
    // learned, to the step button if it has to be learned first.
    showRedDot(elem("use_btn"), begins && level);
    showRedDot(elem("step_btn"), (begins && !level) || formations.mayRaise(type()));
    elem("picture").setImage(formation->icon);
    // An unlearned formation is titled as level 1, the level that learning it gives.
    elem("name").setTitle(formation->fName + " " + levelText(std::max(level, 1)));
    AddRdContent(elem<RichDisplayer>("formationAttrii"), formation->formationAttrii,
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "navajowhite"});
    AddRdContent(elem<RichDisplayer>("tacticsAttri"), formation->tacticsAttri,
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "oldlace"});
    showStep(*formation, level);
  }

  void showStep(const WarFormation& formation, int level) {
    auto& cost = elem<CostTile>("cost");
    cost.mayLeave = !WngMrg::getInstance().isVisible("EmbattleFrame");  // not out of a lineup that is being made
    cost.back = shownOf({"CopyCardFrame", "CampaignInfoFrame", "SpaceTimeFrame", "SacrificeFrame", classname()});
    // The tile has to know the cost before refusal() is asked below, since that reads from the
    // tile whether the material is enough.
    cost.setCost(formation.cost().entry, formation.cost().count);
    elem("sacrifice").setTitle(Localize_cns("FORMATION_UNLOCK_LEVEL", formation.sacrifieceLevel));
    elem("step_btn").setTitle(Localize_cns(level ? "FORMATION_UPGRADE" : "FORMATION_ACTIVE"));
    // Chance and bar belong to raising, so learning goes without them, and the line with the
    // needed level moves down into their room.
    for (const char* name : {"success", "trough", "bar"}) elem(name).setVisible(level > 0);
    elem("sacrifice").setTitleColour(hasLevelFor(formation) ? Colour{} : colourNamed("red"));
    // Grey whenever there is a reason against the step; onUpdateFormation asks the same function,
    // so look and answer agree.
    elem("step_btn").setGrey(refusal(formation));
    elem("sacrifice").setPos(20, level ? 16 : 52);
    // Failures add up to a cap. With add 5 and maxAdd 100, three failures show 15/100, and 25
    // failures would make 125 but show 100/100. The product is taken in 64 bits, so that many
    // failures cannot overflow before the cap applies.
    const int value = int(std::min<int64_t>(formation.maxAdd, int64_t(state()->failedCount) * formation.add));
    elem("success").setTitle(Localize_cns("FORMATION_SUCCESS_RATE") + std::to_string(value) + "/" +
                             std::to_string(formation.maxAdd));
    setBar(*elem("bar").draws()[0], value, formation.maxAdd);
  }

  void turn(size_t by) {
    // Guards the modulo against a size of 0, and also catches the step that leftFormation passes
    // for an empty list, where size() - 1 wraps around.
    if (list.empty()) return;
    index = (index + by) % list.size();
    refresh();
  }
  // One step back is size - 1 steps forward, which keeps the unsigned index from going below 0: of
  // six formations, index 0 goes to (0 + 5) % 6 = 5.
  void leftFormation() { turn(list.size() - 1); }
  void rightFormation() { turn(1); }

  // --- what the player does

  static bool hasLevelFor(const WarFormation& formation) {
    return EquipMakeSystem::GetSkill() >= formation.sacrifieceLevel;
  }
  // An empty result means that the step may be taken. The level is looked at before the material,
  // so a player who lacks both hears of the level first. The words differ for learning and
  // raising, but the conditions are the same.
  WhyNot refusal(const WarFormation& formation) const {
    const bool locked = state()->level == 0;
    if (!hasLevelFor(formation))
      return {locked ? "FORMATION_UNLOCK_LEVEL_NOT_ENOUGH" : "FORMATION_UPDATE_LEVEL_NOT_ENOUGH",
              formation.sacrifieceLevel};
    if (elem<CostTile>("cost").isEnough()) return {};
    return locked ? "FORMATION_UNLOCK_MATERIAL_NOT_ENOUGH" : "FORMATION_UPDATE_MATERIAL_NOT_ENOUGH";
  }
  // Changes nothing here but `tapped`: the new level shows once the server has answered. The place
  // is noted before the order goes out, because onUnlocked needs it.
  void onUpdateFormation() {
    const WarFormation* formation = row();
    if (!formation) return;
    if (const WhyNot why = refusal(*formation)) return why.tell();
    tapped = Engine::current().gui.place();
    Send<C2G_WAR_FORMATION_LEVEL>({.formationType = type()});
  }

  void onUseFormation() {
    // Type 0 means no formation, so the same button takes off the one in use. Level 0 is not
    // looked at here; refresh has put that refusal on the button.
    if (state()) Send<C2G_WAR_FORMATION_SET>({.formationType = isUsed() ? 0 : type()});
  }

  void onRestriction() {
    if (state()) showFormationRestrictionFrame(type(), state()->level);
  }

  // --- the light at the places of the formation in view

  // A formation may be raised again and again. But whoever has tapped twice on "Learn" did not mean to raise it.
  void onUnlocked() {
    Engine::current().gui.answered(tapped);
    playUnlockEffect();
  }
  void playUnlockEffect() { playEffect(UNLOCK_EFFECT); }
  void playUpdateEffect() { playEffect(UPDATE_EFFECT); }
  // Plays one light at each of the six places. It uses the formation in view when the answer
  // comes, which need not be the one that was ordered if the player has paged on.
  void playEffect(int effect) {
    const Points* places = placesOf(type());
    if (!places) return;
    for (size_t i = 0; i < POINTS; ++i) {
      auto& viewer = elem<ActorViewer>("point" + std::to_string(i + 1));
      // A light from an earlier step may still burn here, and a second one would lie on top of it.
      viewer.clear();
      viewer.setPos((*places)[i].x, (*places)[i].y);
      Actor& light = viewer.add(effect, true);
      light.scale = 0.6f;
      // The viewer empties itself when the burst is over. This is set before play, so that the end
      // cannot be missed.
      light.onEnd = {&ActorViewer::clear, &viewer};
      light.play("burst", false);
    }
  }

  std::vector<int> list;  // the formations, in their order
  size_t index = 0;
  int tapped = 0;  // where on the screen he has ordered the last step
};

REGISTER_WND(FormationFrame);

}  // namespace

void showFormationFrame() { windowOf<FormationFrame>().showWnd(); }
