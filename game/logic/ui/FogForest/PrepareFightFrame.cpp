#include "game/logic/activity/FogForest.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/Pet/DisplayPetInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr size_t SUGGESTED = 5;
constexpr auto QUEUE = BattleQueueType::DailyOne;

// Before the fight with the guardian of a layer. Pets keep their wounds in the maze.
struct PrepareFightFrame final : SlideWnd {
  void init() override { RegisterEvent(FOG_FOREST_BOSS, &PrepareFightFrame::onBoss, this); }
  bool hasSubject() const override { return forest().isStart(); }
  void onBoss() { showWnd(); }

  void onLoad() override {
    buildScreen("FOG_FOREST", Layer::Modal);
    CreateElem({
        panel("field", "tips", {20, 76, 600, 440}),
        label("own_title", "ht_20_cc_stroke", {40, 88, 270, 32}).says("FIGHT_CAMPAIGN_WOFANGZHENYING").colour("lime"),
        label("enemy_title", "ht_20_cc_stroke", {330, 88, 270, 32}).says("FIGHT_CAMPAIGN_DIFANGZHENYING").colour("red"),
        // The front rows meet in the middle.
        control<UIPetIconBox>("own", {0, 0, 96, 96})
            .on(MOUSE_UP, &PrepareFightFrame::onOwn)
            .repeated(int(PET_COUNT), int(PET_COUNT), {0, 0}),
        button("info", "TKZTshuoMing", {64, 64, 34, 34}, &PrepareFightFrame::onInfo).in("own"),
        control<UIPetIconBox>("enemy", {0, 0, 96, 96}).repeated(int(PET_COUNT), int(PET_COUNT), {0, 0}).untouched(),
        label("force", "ht_22_cc_stroke", {40, 466, 270, 36}).colour("gold"),
        label("suggest_title", "ht_20_cc_stroke", {20, 530, 600, 32}).says("SUGGEST_PET").colour("gold"),
        control<IconRow<UIPetIconBox>>("suggested", {70, 566, 500, 94}),
        label("power", "ht_22_cc", {20, 676, 600, 36}).colour("oldlace"),
        button("start", "anNiu2_default", {200, 730, 240, 84}, &PrepareFightFrame::onStart)
            .says("FIGHT_CAMPAIGN_START"),
    });
    for (int place = 1; place <= int(PET_COUNT); ++place) {
      const bool back = place > 3;
      const float y = 128 + 110 * float((place - 1) % 3);
      elem("own" + std::to_string(place)).setPos(back ? 60 : 180, y);
      elem("enemy" + std::to_string(place)).setPos(back ? 484 : 364, y);
    }
    elem<IconRow<UIPetIconBox>>("suggested").centred = true;
    refreshOn(CAMPAIGN_ARRAY_UPDATE, FOG_FOREST_UPDATE);
  }

  static FogForest& forest() { return GetActivity<FogForest>(); }
  static const ForestConfig& layer() { return forestLayers().at(size_t(forest().record().layer - 1)); }
  static int consume() { return forest().record().powerMaxLayer ? 0 : layer().needPower; }
  static int ablePet(size_t place) {
    const int pet = CampaignSystem::getInstance().getCampaignArray(QUEUE)[place];
    return pet && !forest().isDown(pet) ? pet : 0;
  }

  void refresh() override {
    elem("title").setTitle(Localize_cns("ENTER_FOG_FOREST", layer().layer));
    elem("power").setTitle(Localize_cns("TI_LI_XIAO_HAO", consume()));
    int64_t force = 0;
    for (size_t i = 0; i < PET_COUNT; ++i) {
      const std::string number = std::to_string(i + 1);
      auto &own = elem<UIPetIconBox>("own" + number), &enemy = elem<UIPetIconBox>("enemy" + number);
      const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(ablePet(i));
      pet ? own.setPetIcon(pet->entry) : own.emptyIcon();
      elem("info" + number).setVisible(pet);
      if (pet) force += pet->combateForce;
      const int monster = i < layer().monster.size() ? layer().monster[i] : 0;
      monster ? enemy.setPetIcon(monster, PetIconType::MONSTER) : enemy.emptyIcon();
    }
    elem("force").setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + " " + std::to_string(force));
    std::vector<int> suggested = layer().suggestPet;
    suggested.resize(std::min(suggested.size(), SUGGESTED));
    elem<IconRow<UIPetIconBox>>("suggested").show(suggested, [this](UIPetIconBox& cell, int pet) {
      cell.setPetIcon(pet);
      cell.on(MOUSE_UP, {[pet] { showKindOfPet(pet); }, this});
    });
  }

  void onOwn() {
    showEmbattleFrame(QUEUE,
                      {.generalStateCallback = {[](int pet) {
                                                  return forest().isDown(pet)
                                                             ? PetState{.enable = false,
                                                                        .message = Localize_cns("SKYTOWER_BUXIAJINZHI")}
                                                             : PetState{};
                                                },
                                                this}});
  }
  void onInfo(const GuiArgs& args) { showAbilityInfoFrame(ablePet(size_t(args.index))); }

  void onStart() {
    if (consume() > GetHeroProperty(HERO_POWER)) {
      showGlodAndPowerBuyFrame(BUY_STAMINA);
      return tip("FIGHT_CAMPAIGN_TILIBUZU");
    }
    bool any = false;
    for (size_t i = 0; i < PET_COUNT; ++i) any |= ablePet(i) != 0;
    if (!any) return tip("NO_PET_YOU_CAN_NOT_FIGHT");
    Send<C2G_FOG_FOREST_FIGHT>();
    hideWnd();
  }
};

REGISTER_WND(PrepareFightFrame, {.init = true});

}  // namespace
