#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"

namespace {

// The tournament of all servers: when it begins, and the way there.
struct GlobalWarfareFrame final : WarfareWnd<> {
  void onLoad() override {
    buildScreen("GLOBAL_DOUJIBIAOTI", {.look = "Wnd/template05"});
    CreateElem({
        control<UIChatViewer>("chat", {60, 70, 520, 44}),
        picture("arena", "bwdh_saiChang", {20, 126, 600, 300}),
        button("btn", "anNiu15_default", {170, 450, 300, 110}, &GlobalWarfareFrame::onClickBtn)
            .says("WARFARE_JINRUSAICHANG", "ht_32_cc_stroke"),
        rowOf(ANIM_BOX, "open", {170, 450, 300, 110}).untouched(),
        panel("notice_bg", "zhiTiao", {60, 580, 520, 54}),
        control<TimeLeft>("notice", {60, 580, 520, 54}).inFont("ht_24_cc_stroke").colour("lime"),
        richText("words", {50, 650, 540, 80}).untouched(),
        button("list", "anNiu7_default", {160, 742, 320, 76}, &GlobalWarfareFrame::onClickRegRank)
            .says("GLOBAL_CANSAIMINGDAN"),
        picture("halo", "guangquan", {344, 826, 104, 104}).untouched(),
    });
    const auto add = [this](const char* name, const char* image, const char* titleKey, float x, Handler<> press) {
      addTitledButton(*mRootFrame, name, image, titleKey, {x, 836, 84, 84}, std::move(press));
    };
    add("rule", "TKZTshuoMing", "GLOBAL_BISAIBUIZE", 24, {&GlobalWarfareFrame::onClickRule, this});
    add("rank", "jin", "WARFARE_SHANGJIEPAIHANG", 134, {&GlobalWarfareFrame::onClickRank, this});
    add("shop", "bwdh_anNiu02", "GLOBAL_JIFENSHANGCHENG", 354, {&GlobalWarfareFrame::onClickShop, this});
    add("video", "bwdh_anNiu01", "SEE_VIDEO", 244, {&GlobalWarfareFrame::onClickVideo, this});
    elem<RichDisplayer>("words").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"), Localize_cns("GLOBAL_WUDOU_WORDS"),
                 {.defalut_font = "ht_20_cc", .default_color = "navajowhite"});
    refreshOn(WARFARE_STAGE_UPDATE);
  }

  void onShow() override {
    WarfareWnd::onShow();
    halo = make<RotateAction>(elem("halo"), TURN_MS, 360.f, Handler<>([this] { halo->run(); }, this));
    halo->run();
  }
  void askServer() override { own().askForDetail(); }
  void onHide() override {
    halo.reset();
    WarfareWnd::onHide();
  }
  void closeWnd() override {
    showActivityFrame("WarfareWindow");
    slideOut();
  }

  void refresh() override {
    const bool runs = own().stage() == BISAI;
    elem("open").setVisible(runs);
    if (runs) elem<AnimBox>("open").play("guideFang");
    auto& notice = elem<TimeLeft>("notice");
    const bool comes = own().stage() == BAOMING || own().stage() == BAOMINGJIESHU;
    notice.show([](int64_t left) { return Localize_cns("GLOBAL_KAISHIDAOJISHI") + " " + clockText(left); },
                comes ? std::optional(own().detail->start) : std::nullopt);
    if (runs) notice.setTitle(Localize_cns("WARFARE_ZHENGZAIJUXING", roundName(own().detail->state.round)));
  }

  void onClickBtn() {
    if (own().stage() != BISAI) return tip("GLOBAL_WUFUJINRU");
    if (!own().detail->isInvited) return tip("GLOBAL_BUNENGTIAOFU");
    if (own().detail->isFailWar) return tip("WARFARE_YIBEITAOTAI");
    Send<C2G_CENTERSERVER_WUDOU>();
    waitForAnswer();
  }
  static void open(const char* window) { WngMrg::getInstance().showWindow(window); }
  void onClickRegRank() { open("GlobalWarfareRegRankFrame"); }
  void onClickRule() { showRuleText(Localize_cns("GLOBAL_WUDOUGUIZE")); }
  void onClickRank() { open("GlobalWarfareRankFrame"); }
  void onClickShop() { open("GlobalWarfareExchangeFrame"); }
  void onClickVideo() { open("GlobalWarfareVideoFrame"); }

  static constexpr int TURN_MS = 35000;
  Own<RotateAction> halo;
};

REGISTER_WND(GlobalWarfareFrame);

}  // namespace
