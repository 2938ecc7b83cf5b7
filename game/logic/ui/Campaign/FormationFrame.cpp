#include "game/logic/ui/Campaign/FormationFrame.h"

#include <algorithm>
#include <array>

#include "engine/stage/Stage.h"
#include "game/logic/equip/EquipMakeSystem.h"
#include "game/logic/formation/FormationSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int UNLOCK_EFFECT = 9115, UPDATE_EFFECT = 9116;
constexpr size_t POINTS = 6;
constexpr float EFFECT = 60;

// Where the light appears over each place, in a formation's picture.
using Points = std::array<Point, POINTS>;
constexpr Points PLACES[] = {
    {{{54, 80}, {124, 20}, {124, 140}, {196, 20}, {196, 80}, {196, 140}}}, {{{54, 20}, {54, 141}, {124, 80}, {190, 20}, {190, 80}, {190, 141}}},
    {{{54, 80}, {54, 145}, {126, 20}, {126, 80}, {194, 80}, {194, 145}}},  {{{51, 140}, {126, 80}, {126, 140}, {194, 20}, {194, 80}, {194, 140}}},
    {{{52, 82}, {52, 140}, {120, 140}, {194, 20}, {194, 82}, {194, 140}}}, {{{86, 20}, {86, 83}, {86, 140}, {158, 20}, {158, 83}, {158, 140}}},
};
const Points* placesOf(int type) { return type >= 1 && size_t(type) <= std::size(PLACES) ? &PLACES[type - 1] : nullptr; }

class FormationFrame final : public SlideWnd {
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("FORMATION_TITLE", Layer::Top);
    CreateElem({
        {.index_type = LABEL, .name = "picture", .image = "zhenFa_1", .x = 171, .y = 72, .w = 298, .h = 261},
        {.index_type = BUTTON, .name = "left_btn", .image = "jianTou_left", .x = 76, .y = 170, .w = 66, .h = 66, .event_name = MOUSE_UP, .fun_index = &FormationFrame::leftFormation},
        {.index_type = BUTTON, .name = "right_btn", .image = "jianTou_right", .x = 498, .y = 170, .w = 66, .h = 66, .event_name = MOUSE_UP, .fun_index = &FormationFrame::rightFormation},
        {.index_type = LABEL, .name = "name", .font = "ht_28_cc_stroke", .color = colourNamed("gold"), .x = 120, .y = 336, .w = 400, .h = 40},
        {.index_type = BUTTON, .name = "use_btn", .font = "ht_24_cc_stroke", .image = "anNiu2_default", .x = 96, .y = 380, .w = 206, .h = 72, .event_name = MOUSE_UP, .fun_index = &FormationFrame::onUseFormation},
        {.index_type = BUTTON, .name = "restriction_btn", .font = "ht_24_cc_stroke", .titleKey = "FORMATION_RESTRICTION", .image = "anNiu7_default", .x = 338, .y = 380, .w = 206, .h = 72, .event_name = MOUSE_UP, .fun_index = &FormationFrame::onRestriction},

        {.index_type = LABEL, .name = "cost_bg", .scale_image = "tips", .x = 20, .y = 460, .w = 600, .h = 136},
        {.index_type = LABEL, .name = "most", .font = "ht_24_cc_stroke", .titleKey = "FORMATION_MAX_LEVEL", .x = 20, .y = 460, .w = 600, .h = 136},
        {.index_type = PLAIN_WINDOW, .name = "step", .x = 20, .y = 460, .w = 600, .h = 136},
        {.index_type = LABEL, .name = "sacrifice", .parent = "step", .font = "ht_20_lc", .x = 20, .y = 16, .w = 280, .h = 30},
        {.index_type = LABEL, .name = "success", .parent = "step", .font = "ht_20_lc", .color = colourNamed("gold"), .x = 20, .y = 52, .w = 280, .h = 30},
        {.index_type = LABEL, .name = "trough", .parent = "step", .scale_image = "jingDuTiao_bg", .x = 20, .y = 88, .w = 280, .h = 26},
        {.index_type = LABEL, .name = "bar", .parent = "step", .image = "jingDuTiaoNei", .x = 24, .y = 92, .w = 272, .h = 18},
        {.index_type = BUTTON, .name = "step_btn", .parent = "step", .font = "ht_24_cc_stroke", .image = "anNiu2_default", .x = 436, .y = 32, .w = 150, .h = 72, .event_name = MOUSE_UP, .fun_index = &FormationFrame::onUpdateFormation},

        {.index_type = LABEL, .name = "effect_bg", .scale_image = "heiDi", .x = 20, .y = 606, .w = 600, .h = 180},
        {.index_type = LABEL, .name = "effect", .font = "ht_24_lc_stroke", .color = colourNamed("gold"), .titleKey = "FORMATION_EFFECT", .x = 40, .y = 616, .w = 560, .h = 32},
        {.index_type = RICH_DISPLAYER, .name = "formationAttrii", .x = 40, .y = 652, .w = 560, .h = 56},
        {.index_type = PLAIN_WINDOW, .name = "rule", .rect_color = Colour{232, 190, 96, 90}, .x = 40, .y = 716, .w = 560, .h = 2},
        {.index_type = RICH_DISPLAYER, .name = "tacticsAttri", .x = 40, .y = 726, .w = 560, .h = 52},
        {.index_type = RICH_DISPLAYER, .name = "rules", .x = 40, .y = 800, .w = 480, .h = 140},
    });
    AddElem<CostTile>(elem("step"), mElemList, "cost", {320, 22, 92, 92}).showAgain = {"CopyCardFrame", "CampaignInfoFrame", "EmbattleFrame", "SpaceTimeFrame", "SacrificeFrame", "FormationFrame"};
    for (size_t i = 1; i <= POINTS; ++i) AddElem<ActorViewer>(elem("picture"), mElemList, "point" + std::to_string(i), {0, 0, EFFECT, EFFECT});
    AddRdContent(elem<RichDisplayer>("rules"), Localize_cns("FORMATION_RULE_1") + "#br" + Localize_cns("FORMATION_RULE_2"), {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    list = FormationSystem::getInstance().types();
    index = 0;
    whileShown(FORMATION_INFO, &FormationFrame::refreshFrame);
    whileShown(ITEM_UPDATE, &FormationFrame::refreshFrame);
    whileShown(HERO_INFO_UPDATE, &FormationFrame::refreshFrame);
    whileShown(PET_UPDATE, &FormationFrame::refreshFrame);
    whileShown(FORMATION_UNLOCK_SUCCESS, &FormationFrame::playUnlockEffect);
    whileShown(FORMATION_UPDATE_SUCCESS, &FormationFrame::playUpdateEffect);
  }

  void onShow() override {
    Send<C2G_WAR_FORMATION_INFO>();
    refreshFrame();
    SlideWnd::onShow();
  }
  void onHide() override {
    for (size_t i = 1; i <= POINTS; ++i) elem<ActorViewer>("point" + std::to_string(i)).clear();
    SlideWnd::onHide();
  }

  // --- what shows

  int type() const { return list.empty() ? 0 : list[index]; }
  const FormationState* state() const { return FormationSystem::getInstance().getFormationInfo(type()); }
  const WarFormation* row(int above = 0) const { return state() ? FormationSystem::getInstance().formation(type(), state()->level + above) : nullptr; }

  void refreshFrame() {
    const WarFormation* formation = row();
    elem("step").setVisible(formation && row(1));
    elem("most").setVisible(formation && !row(1));
    if (!formation) return;
    const int level = state()->level;
    const bool used = type() == FormationSystem::getInstance().formationUsed();
    elem("use_btn").setTitle(Localize_cns(used ? "FORMATION_CANCEL" : "FORMATION_USE"));
    setRefusal(elem("use_btn"), level == 0, {[] { MsgSystem::AddTagTips(Localize_cns("FORMATION_USE_TIPS")); }});
    elem("picture").setImage(formation->icon);
    elem("name").setTitle(formation->fName + " Lv." + std::to_string(std::max(level, 1)));
    AddRdContent(elem<RichDisplayer>("formationAttrii"), formation->formationAttrii, {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
    AddRdContent(elem<RichDisplayer>("tacticsAttri"), formation->tacticsAttri, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    showStep(*formation, level);
  }

  void showStep(const WarFormation& formation, int level) {
    auto& cost = elem<CostTile>("cost");
    cost.mayLeave = !WngMrg::getInstance().isVisible("EmbattleFrame");  // not out of a lineup that is being made
    cost.setCost(formation.costEntry(), formation.costCount());
    elem("sacrifice").setTitle(Localize_cns("FORMATION_UNLOCK_LEVEL", formation.sacrifieceLevel));
    elem("step_btn").setTitle(Localize_cns(level ? "FORMATION_UPGRADE" : "FORMATION_ACTIVE"));
    for (const char* name : {"success", "trough", "bar"}) elem(name).setVisible(level > 0);
    elem("sacrifice").setTitleColour(EquipMakeSystem::GetSkill() < formation.sacrifieceLevel ? colourNamed("red") : Colour{});
    elem("sacrifice").setPos(20, level ? 16 : 52);
    const int value = std::min(formation.maxAdd, state()->failedCount * formation.add);
    elem("success").setTitle(Localize_cns("FORMATION_SUCCESS_RATE") + std::to_string(value) + "/" + std::to_string(formation.maxAdd));
    setBar(*elem("bar").draws()[0], value, formation.maxAdd);
  }

  void turn(size_t by) {
    if (list.empty()) return;
    index = (index + by) % list.size();
    refreshFrame();
  }
  void leftFormation() { turn(list.size() - 1); }
  void rightFormation() { turn(1); }

  // --- what the player does

  void onUpdateFormation() {
    const WarFormation* formation = row();
    if (!formation) return;
    const bool locked = state()->level == 0;
    if (EquipMakeSystem::GetSkill() < formation->sacrifieceLevel)
      return MsgSystem::AddTagTips(Localize_cns(locked ? "FORMATION_UNLOCK_LEVEL_NOT_ENOUGH" : "FORMATION_UPDATE_LEVEL_NOT_ENOUGH", formation->sacrifieceLevel));
    if (!elem<CostTile>("cost").isEnough()) return MsgSystem::AddTagTips(Localize_cns(locked ? "FORMATION_UNLOCK_MATERIAL_NOT_ENOUGH" : "FORMATION_UPDATE_MATERIAL_NOT_ENOUGH"));
    Send<C2G_WAR_FORMATION_LEVEL>({.formationType = type()});
  }

  void onUseFormation() {
    const bool used = type() == FormationSystem::getInstance().formationUsed();
    if (state()) Send<C2G_WAR_FORMATION_SET>({.formationType = used ? 0 : type()});
  }

  void onRestriction() {
    if (state()) getWindow<wnd::FormationRestrictionFrame>()->showWithFormation(type(), state()->level);
  }

  // --- the light at the places of the formation in view

  void playUnlockEffect() { playEffect(UNLOCK_EFFECT); }
  void playUpdateEffect() { playEffect(UPDATE_EFFECT); }
  void playEffect(int effect) {
    const Points* places = placesOf(type());
    if (!places) return;
    for (size_t i = 0; i < POINTS; ++i) {
      auto& viewer = elem<ActorViewer>("point" + std::to_string(i + 1));
      viewer.clear();
      viewer.setPos((*places)[i].x, (*places)[i].y);
      Actor& light = viewer.add(effect, true);
      light.scale = 0.6f;
      light.onEnd = {&ActorViewer::clear, &viewer};
      light.play("burst", false);
    }
  }

  std::vector<int> list;  // the formations, in their order
  size_t index = 0;
};

REGISTER_WND(FormationFrame, {.path = "Campaign/FormationFrame"});

}  // namespace
