/*
 * Shows the pets that defend either the hero's arena rank or his relic mine, with their combined
 * force and a button to change them. Both uses share one window: type, set just before it is
 * shown, decides which lineup is asked for and read, how the buttons lie and what they do. Changes
 * to lineups and pets come in as events that lead to refresh().
 */
#include "game/logic/ui/Arena/ChampionPopFrame.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Arena/ArenaPlace.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int ROWS = 3;  // the first three stand at the right, before the others
constexpr Rect ALONE{60, 440, 240, 84}, BESIDE{182, 440, 168, 84};  // the button that changes the lineup

struct ChampionPopFrame final : SlideWnd {
  // type must be set before showAnew(), because askServer() and refresh() read it. finishLeaving()
  // comes first, since onClickChange() may have left the window sliding out.
  void setWndTypeAndShow(BattleQueueType defence) {
    finishLeaving();
    type = defence;
    showAnew();
  }

  void onLoad() override {
    buildPlate({360, 550});
    mRootFrame->on(GuiEvent::Back, {&ChampionPopFrame::closeWnd, this});  // no button does so
    // The places run down each column and the columns go leftwards: index 0 is at (188, 30), index
    // 2 at (188, 274) and index 3 at (64, 30).
    CreateElem({
        panel("place", "heiDi", {188, 30, 108, 108}).repeatedDown(PET_COUNT, ROWS, {-124, 122}),
        control<UIPetIconBox>("pet", {0, 0, 108, 108})
            .in("place")
            .inFont("ht_28_cc_stroke")
            .on(MOUSE_UP, &ChampionPopFrame::onPet),
        richLabel("power", "ht_24_cc", {10, 400, 340, 36}).colour("beige"),
        button("sure_btn", "anNiu2_default", ALONE, &ChampionPopFrame::onClickChange)
            .says("BUTTON_TIAOZHENGZHENRONG", "ht_20_cc_stroke"),
        button("leave_btn", "anNiu4_default", {10, 440, 168, 84}, &ChampionPopFrame::onClickLeave)
            .says("BTN_CHELI", "ht_20_cc_stroke"),
    });
    refreshOn(CAMPAIGN_ARRAY_UPDATE, PET_LIST_UPDATE);
    whileShown(RELIC_MY_REFRESH, &ChampionPopFrame::onMyRelic);
  }
  void askServer() override { Send<C2G_FIGHT_GET_BATTLE_QUEUE>({type}); }
  void onMyRelic() {
    if (isRelic() && !GetActivity<Relic>().getMyRelic()) hideWnd();  // there is nothing left to defend, or to leave
  }
  void onPet(const GuiArgs& args) { showOwnPet(elem<UIPetIconBox>("pet", args.index)); }

  bool isRelic() const { return type == BattleQueueType::RelicMineDefence; }

  // Until the player has chosen somebody, his first lineup defends his rank.
  const Lineup& defenders() const {
    // Only the arena falls back on Campaign; a relic mine gets its own lineup even if none has
    // been set yet.
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    return campaign.getCampaignArray(isRelic() || campaign.isExsitArray(type) ? type : BattleQueueType::Campaign);
  }

  void refresh() override {
    if (isRelic()) guardRelic();
    elem("leave_btn").setVisible(isRelic());
    // Set on each refresh, as the window may last have served the other use. Alone, the button is
    // centred in the plate of 360 (60 + 240 + 60); beside leave_btn, which ends at 178, it starts
    // at 182.
    const Rect change = isRelic() ? BESIDE : ALONE;
    elem("sure_btn").setPos(change.x, change.y);
    elem("sure_btn").setSize(change.w, change.h);
    int force = 0;
    for (int i = 0; i < int(PET_COUNT); ++i) {
      const int entry = defenders()[size_t(i)];
      showLineupPlace(elem<UIPetIconBox>("pet", i), entry, i + 1);
      // A place whose entry has no pet record adds nothing to the force.
      if (const PetRecord* record = PetSystem::getInstance().getPetInfoEntry(entry)) force += record->combateForce;
    }
    elem("power").setTitle("#white_24" + Localize_cns("ZHANLI") + "#orange24" + std::to_string(force));
  }

  void onClickChange() {
    // The mine's lineup is edited without checkPetList(), and this window is not told to leave;
    // the arena's gets the check, and the window slides out.
    if (isRelic()) return showEmbattleFrame(type);
    showEmbattleFrame(type, {.clickConfirmCallback = {[] { return checkPetList(); }}});
    slideOut();
  }

  void onClickLeave() {
    MsgSystem::AddDialogMsgList({.msg = Localize_cns("RELIC_TIPS1"),
                                 .answer = {&ChampionPopFrame::leave, this},
                                 .onDialogShow = {[](ConfirmFrame& dialog) {
                                   dialog.setOkText(Localize_cns("BTN_CHELI"));
                                   dialog.setCancelText(Localize_cns("CANCEL"));
                                 }}});
  }
  void leave(bool yes) {
    if (!yes) return;
    GetActivity<Relic>().leave();
    hideWnd();
  }

  // Passed as the confirm callback for the arena's lineup. An entry of 0 is an empty place; if
  // there is nothing but zeros, it shows a tip and returns false.
  static bool checkPetList() {
    const bool any = std::ranges::any_of(getCurPetArrayList(), [](int pet) { return pet != 0; });
    if (!any) tip("CHAMPION_DEFENCE_NULL");
    return any;
  }

  BattleQueueType type = BattleQueueType::ChampionDefence;
};

REGISTER_WND(ChampionPopFrame);

}  // namespace

void showChampionPopFrame() { windowOf<ChampionPopFrame>().setWndTypeAndShow(BattleQueueType::ChampionDefence); }
void showRelicPopFrame() { windowOf<ChampionPopFrame>().setWndTypeAndShow(BattleQueueType::RelicMineDefence); }
