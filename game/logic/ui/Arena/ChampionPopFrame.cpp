#include "game/logic/ui/Arena/ChampionPopFrame.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Arena/ArenaPlace.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr int ROWS = 3;  // the first three stand at the right, before the others

struct ChampionPopFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("CHAMPION_SHOW_DEFENCE_TITLE", {420, 620},
                {"BUTTON_TIAOZHENGZHENRONG", &ChampionPopFrame::onClickChange});
    CreateElem({
        panel("place", "heiDi", {220, 82, 108, 108}).repeatedDown(PET_COUNT, ROWS, {-124, 122}),
        control<UIPetIconBox>("pet", {0, 0, 108, 108})
            .in("place")
            .inFont("ht_28_cc_stroke")
            .on(MOUSE_UP, &ChampionPopFrame::onPet),
        label("power", "ht_24_cc_stroke", {20, 452, 380, 36}).colour("gold"),
    });
    refreshOn(CAMPAIGN_ARRAY_UPDATE);
  }
  void onPet(const GuiArgs& args) { showOwnPet(elem<UIPetIconBox>("pet", args.index)); }

  // Until the player has chosen somebody, his first lineup defends him.
  static const Lineup& defenders() {
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    return campaign.getCampaignArray(campaign.isExsitArray(BattleQueueType::ChampionDefence)
                                         ? BattleQueueType::ChampionDefence
                                         : BattleQueueType::Campaign);
  }

  void refresh() override {
    int force = 0;
    for (int i = 0; i < int(PET_COUNT); ++i) {
      const int entry = defenders()[size_t(i)];
      showLineupPlace(elem<UIPetIconBox>("pet", i), entry, i + 1);
      if (const PetRecord* record = PetSystem::getInstance().getPetInfoEntry(entry)) force += record->combateForce;
    }
    elem("power").setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + ": " + std::to_string(force));
  }

  void onClickChange() {
    showEmbattleFrame(BattleQueueType::ChampionDefence, {.clickConfirmCallback = {[] { return checkPetList(); }}});
    hideWnd();
  }

  static bool checkPetList() {
    const bool any = std::ranges::any_of(getCurPetArrayList(), [](int pet) { return pet != 0; });
    if (!any) tip("CHAMPION_DEFENCE_NULL");
    return any;
  }
};

REGISTER_WND(ChampionPopFrame);

}  // namespace

void showChampionPopFrame() { windowOf<ChampionPopFrame>().showWnd(); }
