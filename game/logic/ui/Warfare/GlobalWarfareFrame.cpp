/*
 * Shows the way into the tournament of all servers and sends the hero there. Each WARFARE_DETAIL
 * leads to refresh(), which works out from the stage and the start time how the door stands and
 * either starts the countdown or shows a fixed notice. The door then decides, through refusal(),
 * whether the button is grey and what a press answers. The countdown can open the door by itself,
 * without word from the server. The other buttons lead to the lists, the rules, the shop and the
 * videos.
 */
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/Halo.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"

namespace {

// The tournament of all servers: when it begins, and the way there.
struct GlobalWarfareFrame final : WarfareWnd<UnfoldWnd> {
  void onLoad() override {
    buildScreen("GLOBAL_DOUJIBIAOTI", {.look = "Wnd/template05"});
    opensFrom = "ActivityFrame/warfareWnd/global_mode";
    CreateElem({
        control<UIChatViewer>("chat", {60, 70, 520, 44}),
        picture("arena", "bwdh_saiChang", {20, 126, 600, 300}),
        button("btn", "anNiu15_default", {170, 380, 300, 110}, &GlobalWarfareFrame::onClickBtn),
        picture("btn_text", "kuaFuDouji_jinRu", {20, 30, 260, 60}).in("btn").untouched(),
        panel("open", "heiDi", {92, 2, 116, 34}).in("btn").untouched(),
        picture("open_text", "kuaFuDouji_jinXing", {6, 1, 104, 32}).in("open").untouched(),
        panel("notice_bg", "heiDi", {30, 510, 580, 60}),
        richLabel("notice", "ht_24_cc", {0, 0, 580, 60}).in("notice_bg"),
        button("list", "anNiu7_default", {160, 700, 320, 80}, &GlobalWarfareFrame::onClickRegRank)
            .inFont("ht_24_cc_stroke"),
        picture("list_icon", "kuaFuDouji_mingDan", {26, 18, 44, 44}).in("list").untouched(),
        control<Halo>("halo", {344, 826, 104, 104}),
    });
    elem("list").setTitle("      " + Localize_cns("GLOBAL_CANSAIMINGDAN"));  // beside its icon
    const auto add = [this](const char* name, const char* image, const char* titleKey, float x, Handler<> press) {
      addTitledButton(*mRootFrame, name, image, titleKey, {x, 836, 84, 84}, std::move(press), 110);
    };
    add("rule", "TKZTshuoMing", "GLOBAL_BISAIBUIZE", 24, {&GlobalWarfareFrame::onClickRule, this});
    add("rank", "jin", "WARFARE_SHANGJIEPAIHANG", 134, {&GlobalWarfareFrame::onClickRank, this});
    add("shop", "bwdh_anNiu02", "GLOBAL_JIFENSHANGCHENG", 354, {&GlobalWarfareFrame::onClickShop, this});
    add("video", "bwdh_anNiu01", "SEE_VIDEO", 244, {&GlobalWarfareFrame::onClickVideo, this});
    refreshOn(WARFARE_DETAIL);
  }

  void askServer() override {  // the pane that leads here has asked already, the calendar has not
    if (!WngMrg::getInstance().isVisible("ActivityFrame")) own().askForDetail();
  }
  void onHide() override {
    clock.stop();
    WarfareWnd::onHide();
  }
  // The calendar is brought back to its warfare pane before this window goes.
  void closeWnd() override {
    showActivityFrame("WarfareWindow");
    UnfoldWnd::closeWnd();
  }

  // The clock is stopped first in any case, so a countdown from an earlier state cannot go on and
  // open the door. It starts again only for an invited hero whose start is still ahead.
  void refresh() override {
    const bool comes = (own().stage() == BAOMING || own().stage() == BAOMINGJIESHU) && own().detail->start;
    const bool isLate = comes && own().detail->start <= GetServerTime();  // its time has come, but nobody is let in
    clock.stop();
    showDoor(own().stage() == BISAI ? Door::Open : isLate ? Door::Late : Door::Shut);
    // Others read that they are not invited, or, before any detail has come, a countdown standing
    // at 0. At an open or late door the notice is hidden together with its panel.
    if (comes && !isLate && own().detail->isInvited)
      clock.start(1000, &GlobalWarfareFrame::countDown, this, true);
    else
      showNotice(own().detail ? Localize_cns("GLOBAL_BUNENGTIAOFU") : startIn(0));
  }
  static bool isTested() { return GetActivity<GlobalWarfare>().isTested; }
  // Late looks open, with the sign shown and the notice hidden, but refusal() still turns the hero
  // away.
  enum class Door { Shut, Open, Late };
  void showDoor(Door now) {
    // Must be stored before the button is set, since refusal() reads it.
    door = now;
    elem("open").setVisible(door != Door::Shut);
    elem("notice_bg").setVisible(door == Door::Shut);
    elem("btn").setGrey(!own().detail || refusal() || own().detail->isFailWar);
  }
  // The key of the reason why the hero may not go in, or null. The door comes before the
  // invitation, so at a shut door an uninvited hero is told of the door. Null also comes back
  // while no detail is known, which is why both callers test the detail themselves. For testers
  // nothing is refused.
  const char* refusal() const {
    if (!own().detail || isTested()) return nullptr;
    return door == Door::Late         ? "GLOBAL_WUFUJINRU1"
           : door == Door::Shut       ? "GLOBAL_WUFUJINRU"
           : !own().detail->isInvited ? "GLOBAL_BUNENGTIAOFU"
                                      : nullptr;
  }
  static std::string startIn(int64_t left) { return Localize_cns("GLOBAL_KAISHIDAOJISHI") + " " + waitText(left); }
  void showNotice(const std::string& words) { elem("notice").setTitle("#GANTANHAO#stroke_24_lime " + words); }
  // With the start at 1000 and the server at 997 it shows 3 seconds; at 1000 it shows 0, stops and
  // opens the door. A refresh() after that which still finds a stage before BISAI makes the door
  // Late.
  void countDown() {
    const int64_t left = own().detail->start - GetServerTime();
    showNotice(startIn(std::max<int64_t>(left, 0)));
    if (left > 0) return;
    clock.stop();
    showDoor(Door::Open);
  }

  void onClickBtn() {
    if (!own().detail) return;
    if (const char* why = refusal()) return tip(why);
    Send<C2G_CENTERSERVER_WUDOU>();
  }
  static void open(const char* window) { WngMrg::getInstance().showWindow(window); }
  void onClickRegRank() { showWhenTold("GlobalWarfareRegRankFrame"); }
  void onClickRule() { showRuleText(Localize_cns("GLOBAL_WUDOUGUIZE")); }
  void onClickRank() { showWhenTold("GlobalWarfareRankFrame"); }
  void onClickShop() { open("GlobalWarfareExchangeFrame"); }
  void onClickVideo() { showWarfareVideos(WARFARE_GLOBAL); }

  Door door = Door::Shut;
  TimerOwner clock;
};

REGISTER_WND(GlobalWarfareFrame);

}  // namespace
