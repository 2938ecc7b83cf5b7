#include "game/logic/ui/Arena/ChampionPopFrame.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Arena/ArenaPlace.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr int ROWS = 3;

struct ChampionPopFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("CHAMPION_SHOW_DEFENCE_TITLE", {420, 620},
                {"BUTTON_TIAOZHENGZHENRONG", &ChampionPopFrame::onClickChange});
    for (int i = 0; i < int(PET_COUNT); ++i) {  // the first three stand at the right, before the others
      const Rect at{220 - 124 * float(i / ROWS), 82 + 122 * float(i % ROWS), 108, 108};
      CreateElem({panel(icon(i) + "_place", "heiDi", at).untouched(),
                  control<UIPetIconBox>(icon(i), at).inFont("ht_28_cc_stroke")});
      elem(icon(i)).on(MOUSE_UP, {[this, i] { showOwnPet(elem<UIPetIconBox>(icon(i))); }, this});
    }
    CreateElem({
        label("power", "ht_24_cc_stroke", {20, 452, 380, 36}).colour("gold"),
    });
    refreshOn(CAMPAIGN_ARRAY_UPDATE);
  }
  static std::string icon(int place) { return "pet" + std::to_string(place + 1); }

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
      const int pet = defenders()[size_t(i)];
      showLineupPlace(elem<UIPetIconBox>(icon(i)), pet, i + 1);
      if (const PetRecord* record = PetSystem::getInstance().getPetInfoEntry(pet)) force += record->combateForce;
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
