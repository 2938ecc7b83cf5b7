/*
 * Asks how often to sweep a stage, sends the request and reports the gains. showWeapConfirmFrame
 * stores the stage and its stamina before the window opens, and the three buttons all end in
 * sweep, which checks the costs first. The answer comes as a message of its own to onSwept, which
 * needs nothing from the window, as that is hidden by then.
 */
#include "game/logic/ui/Campaign/WeapConfirmFrame.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/FightCost.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/Campaign.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/battle/CampaignConfig.h"

namespace {

// More than a few sweeps bring more than a passing line can hold.
void onSwept(const G2C_CAMPAIGN_SWEPT& gains) {
  // The first line is always there; the others are added only when they have something to tell,
  // each after a "#br".
  std::string text = Localize_cns("SWEEP_RESULT", gains.weapCount, gains.plrExp, gains.funds);
  if (!gains.items.empty()) text += "#br" + Localize_cns("SWEEP_FOUND", thingsText(gains.items));
  if (gains.level) text += "#br" + Localize_cns("SWEEP_RISEN", levelText(gains.level));
  std::string pets;
  // Pets without a config are left out. If that leaves none, the text stays empty and its heading
  // is dropped as well.
  for (const auto& [entry, level] : gains.pets)
    if (const PetTemplate* pet = PetSystem::getInstance().config(entry))
      pets += (pets.empty() ? "" : "#br") + pet->Name + " " + levelText(level);
  if (!pets.empty()) text += "#br" + Localize_cns("SWEEP_PETS_RISEN", pets);
  MsgSystem::AddDialogMsgList({.dialogType = CONFIRM_DIALOG_YES, .msg = text, .outlastsBattle = true});
}
ON_SERVER_MESSAGE(G2C_CAMPAIGN_SWEPT, onSwept);

struct WeapConfirmFrame final : BaseWnd {
  void showConfirmFrame(int stage, int stamina) {
    // Both are set before showWnd, since hasSubject judges by the stage; 0 stands for none.
    curCampaignId = stage;
    consume = stamina;
    showWnd();
  }

  bool hasSubject() const override { return curCampaignId; }
  void onHide() override {
    curCampaignId = consume = 0;  // without a subject, no way back leads to it
    BaseWnd::onHide();
  }

  void onLoad() override {
    buildDialog("", {525, 500});
    CreateElem({
        richText("content", {30, 24, 465, 140}),
        panel("frame", "heiDi", {60, 170, 405, 206}),
        button("once_btn", "anNiu2_default", {155, 180, 214, 60}, &WeapConfirmFrame::once).says("BUTTON_TITLE_SWEEP"),
        button("tenTimes_btn", "anNiu2_default", {155, 244, 214, 60}, &WeapConfirmFrame::tenTimes)
            .says("SWEEP_COUNT_TEN"),
        button("50Times_btn", "anNiu2_default", {155, 308, 214, 60}, &WeapConfirmFrame::fiftyTimes)
            .says("SWEEP_COUNT_50"),
    });
    elem<RichDisplayer>("content").setCentred(true, true);
    elem<RichDisplayer>("content").setRowDistance(3);
  }

  // The number of tickets is read anew at each refresh, so it is not kept in the window.
  void refresh() override {
    AddRdContent(elem<RichDisplayer>("content"),
                 Localize_cns("SWEEP_TITLE_COUNT") + std::to_string(ItemSystem::getInstance().ItemCount(SAODANG)) +
                     "#br#red" + Localize_cns("SWEEP_VIP_FREE"),
                 {.defalut_font = "ht_28_lc"});
  }

  void once() { sweep(1); }
  void tenTimes() { sweep(10); }
  void fiftyTimes() { sweep(50); }
  void sweep(int times) {
    // Worked out at the press, as it depends on the count and on whether the SWEEP_WEEK is on.
    const int stamina = sweepStamina(consume, times, Workshop::isWeek(SWEEP_WEEK));
    // Stamina is checked first, and tickets only if it suffices. A failure leaves the window open,
    // so a smaller count can still be chosen.
    if (!canPay({{STAMINA, stamina}}) || !hasSweepTickets(times)) return;
    // This has to come before hideWnd, whose onHide sets curCampaignId to 0.
    Send<C2G_CHAMPION_WEAP>({.campaignId = curCampaignId, .weapCount = times});
    hideWnd();
  }

  int curCampaignId = 0, consume = 0;
};

REGISTER_WND(WeapConfirmFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showWeapConfirmFrame(int stage, int consume) { windowOf<WeapConfirmFrame>().showConfirmFrame(stage, consume); }
