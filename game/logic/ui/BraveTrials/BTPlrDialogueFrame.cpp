/*
 * Lets the hero pay or fight a player who stands in his way. The caller's data is copied into the
 * window, which then shows his name and power. Paying sends its message at once, while fighting
 * first goes through chooseForTrial, which gets the message to send as a callback. Either way the
 * window slides out.
 */
#include "game/logic/ui/BraveTrials/BTPlrDialogueFrame.h"

#include <optional>

#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BraveTrials/TrialFight.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/BraveTrials.h"

namespace {

// Another player wants to be paid or beaten. All pets may fight him, whatever the run has cost them.
struct BTPlrDialogueFrame final : SlideWnd {
  void setinfo(const BravePlayer& player) {
    // A copy, so the window does not depend on how long the caller keeps the player.
    info = player;
    showWnd();
  }
  bool hasSubject() const override { return info.has_value(); }

  void onLoad() override {
    buildDialog("BRAVETRIALS_TXT20", {630, 545});
    CreateElem({
        label("name", "ht_28_cc_stroke", {60, 106, 510, 44}).colour("gold"),
        label("power", "ht_24_cc", {60, 156, 510, 40}).colour("navajowhite"),
        richLabel("words", "ht_20_cc", {40, 236, 550, 60}).says("BRAVETRIALS_TXT21"),
        button("fight_btn", "anNiu2_default", {80, 330, 214, 79}, &BTPlrDialogueFrame::onclickfight)
            .says("BRAVETRIALS_TXT18"),
        button("money_btn", "anNiu2_default", {336, 330, 214, 79}, &BTPlrDialogueFrame::onclickMoney)
            .says("BRAVETRIALS_TXT19"),
    });
    refreshOn(HERO_INFO_UPDATE);
  }

  void refresh() override {
    elem("name").setTitle(info->name);
    elem("power").setTitle(Localize_cns("BRAVETRIALS_TXT26", info->power));
    // The hero's coins can change while the window is open, and HERO_INFO_UPDATE brings this line
    // round again.
    elem("money_btn").setGrey(!isCovered({{COINS, TRIALS_TOLL}}));
  }

  void onclickMoney() {
    Send<C2G_DRAGON_QUEST_EVENT_PLAYER>({.index = MEETING_PAY});
    slideOut();
  }
  void onclickfight() {
    // The lambda captures nothing, so it may run after this window has gone. No function for the
    // state of the pets is passed, unlike for monsters and the boss.
    chooseForTrial(*this, [] { Send<C2G_DRAGON_QUEST_EVENT_PLAYER>({.index = MEETING_FIGHT}); });
    slideOut();
  }

  std::optional<BravePlayer> info;
};

REGISTER_WND(BTPlrDialogueFrame);

}  // namespace

void showBTPlrDialogueFrame(const BravePlayer& player) { windowOf<BTPlrDialogueFrame>().setinfo(player); }
