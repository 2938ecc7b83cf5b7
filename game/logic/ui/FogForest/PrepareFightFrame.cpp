/*
 * Prepares the fight with the guardian of a layer. FOG_FOREST_BOSS opens the window, and refresh
 * joins the saved lineup with the wounds in the record of the maze to show who can fight, against
 * whom and for how much stamina. A touch on the own side leads to the window where the lineup is
 * changed, and its update comes back here as a refresh. onStart checks the pets and the stamina
 * before it sends the request.
 */
#include <algorithm>

#include "game/logic/activity/FogForest.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Campaign/LineupPanel.h"
#include "game/logic/ui/Pet/DisplayPetInfoFrame.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr size_t SUGGESTED = 5;
constexpr auto QUEUE = BattleQueueType::DailyOne;

// Before the fight with the guardian of a layer. Pets keep their wounds in the maze.
struct PrepareFightFrame final : SlideWnd {
  // The event opens the window, so it must be heard before the window has ever been shown.
  void init() override { RegisterEvent(FOG_FOREST_BOSS, &PrepareFightFrame::onBoss, this); }
  bool hasSubject() const override { return forest().isStart() && !forest().record().finish; }
  void onBoss() { showWnd(); }

  void onLoad() override {
    buildScreen("FOG_FOREST", {.layer = Layer::Top, .size = {640, 900}});
    CreateElem({
        control<LineupPanel>("panel", {0, 66, 640, 430}),
        label("suggest_title", "ht_20_cc_stroke", {20, 520, 600, 32}).says("SUGGEST_PET").colour("gold"),
        control<IconRow<UIPetIconBox>>("suggested", {20, 558, 600, 94}),
        richLabel("power", "ht_24_cc", {20, 676, 600, 36}).colour("oldlace"),
        button("start", "anNiu2_default", {200, 730, 240, 84}, &PrepareFightFrame::onStart),
    });
    elem("start").setTitle(Localize_cns("FIGHT_CAMPAIGN_START") + "    ");
    elem("panel").child("versus")->setVisible(false);
    elem<LineupPanel>("panel").onPlace({&PrepareFightFrame::onOwn, this});
    elem<IconRow<UIPetIconBox>>("suggested").centred = true;
    elem<IconRow<UIPetIconBox>>("suggested").gap = 30;
    refreshOn(CAMPAIGN_ARRAY_UPDATE, PET_LIST_UPDATE, FOG_FOREST_UPDATE);
  }

  static FogForest& forest() { return GetActivity<FogForest>(); }
  static const ForestConfig& layer() { return forestLayer(forest().record().layer); }
  // With powerMaxLayer set in the record the fight costs nothing; otherwise the layer names the
  // price.
  static int consume() { return forest().record().powerMaxLayer ? 0 : layer().needPower; }
  // Whoever has fallen leaves his place empty.
  static Lineup ablePets() {
    // This is a copy, so the saved lineup keeps the fallen pet. The places do not move up: 12, 7,
    // 30 with 7 down becomes 12, 0, 30.
    Lineup pets = CampaignSystem::getInstance().getCampaignArray(QUEUE);
    std::ranges::replace_if(pets, [](int pet) { return forest().isDown(pet); }, 0);
    return pets;
  }

  void refresh() override {
    if (!hasSubject()) return hideWnd();  // a second answer comes after the victory
    elem("title").setTitle(Localize_cns("ENTER_FOG_FOREST", forest().record().layer));
    elem("power").setTitle(Localize_cns("TI_LI_XIAO_HAO", consume()));
    elem("start").setGrey(refusal());
    const auto& pets = PetSystem::getInstance().getPetInfoList();
    // The fallen are counted among all the hero's pets, not just those in the lineup.
    const auto down = std::ranges::count_if(pets, [](const PetRecord& pet) { return forest().isDown(pet.entry); });
    elem<LineupPanel>("panel").show({.own = ablePets(),
                                     .fallen = int(down),
                                     .enemy = layer().monster,
                                     .camLevel = layer().level,  // a 0 would say that anybody can win
                                     .tellsPrizes = false});
    std::vector<int> suggested = layer().suggestPet;
    // The list is cut to five but not filled up: three suggestions stay three, without empty
    // icons.
    suggested.resize(std::min(suggested.size(), SUGGESTED));
    elem<IconRow<UIPetIconBox>>("suggested").show(suggested, [this](UIPetIconBox& cell, int pet) {
      cell.setPetIcon(pet);
      cell.on(MOUSE_UP, {[pet] {
                           // The pet is looked up at the touch, since the hero may have got it
                           // after the icon was drawn. If he has none, its kind is shown instead.
                           const PetRecord* own = PetSystem::getInstance().getPetInfoEntry(pet);
                           own ? showDisplayPetInfoFrame(*own) : showKindOfPet(pet);
                         },
                         this});
    });
  }

  void closeWnd() override { slideBack(); }

  void onOwn() {
    // The callback lets the lineup window tell the wounds of each pet, which come from the record
    // of the maze.
    showEmbattleFrame(
        QUEUE, {.generalStateCallback = {[](int pet) { return stateOfWounded(forest().record().pets, pet); }, this}});
  }

  static const char* refusal() {
    // One pet that can stand is enough. The test uses the lineup without the fallen, so a saved
    // lineup of beaten pets counts as empty.
    const bool isReady = std::ranges::any_of(ablePets(), [](int pet) { return pet != 0; });
    return isReady ? nullptr : "NO_PET_YOU_CAN_NOT_FIGHT";
  }
  void onStart() {
    if (const char* why = refusal()) return tip(why);  // nobody buys stamina for pets that cannot fight
    // Stamina equal to the price suffices, and a free fight passes with none at all.
    if (consume() > GetHeroProperty(HERO_POWER)) return leadToMore({STAMINA, consume()});
    Send<C2G_FOG_FOREST_FIGHT>();
    // The window closes without waiting for the answer; the next FOG_FOREST_BOSS can open it
    // again.
    hideWnd();
  }
};

REGISTER_WND(PrepareFightFrame, {.init = true});

}  // namespace
