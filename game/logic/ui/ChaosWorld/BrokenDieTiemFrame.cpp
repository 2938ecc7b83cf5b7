#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/message/LastOrder.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Whoever fell as a robber is banished for a while, or pays.
struct BrokenDieTiemFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("", {500, 360}, {"FINAL_BOSS_TIPS2", &BrokenDieTiemFrame::onPunishTime, "Rebirth_btn"});
    elem("bg").setImage("tips");
    CreateElem({
        richText("tips", {30, 36, 440, 150}),
        label("time", "ht_28_cc_stroke", {30, 194, 440, 44}).colour("lime"),
    });
    refreshOn(HERO_INFO_UPDATE);
  }
  void onHide() override {
    countdown.stop();
    BaseWnd::onHide();
  }

  void refresh() override {
    countdown.start(getSaveRecord(ROBBER_PUNISHMENT).whole(), [this](int64_t left) { tell(left); },
                    {&BrokenDieTiemFrame::hideWnd, this});
  }
  void tell(int64_t left) {
    price = robberFine(left);
    elem("time").setTitle(clockText(left));
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("HUNDUNSHIJIE18", price),
                 {.defalut_font = "ht_20_lc", .default_color = "white"});
  }

  void onPunishTime() {
    if (GetHeroProperty(HERO_DIAMONDS) >= price) return Send<C2G_ROBBER_CLEAR_PUNISH>();
    refuseEcho();
    tip("NOT_HAVE_ENOUGH_GOLD");
    showPayFrame();
  }

  int64_t price = 0;  // in diamonds
  Countdown countdown;
};

REGISTER_WND(BrokenDieTiemFrame);

}  // namespace
