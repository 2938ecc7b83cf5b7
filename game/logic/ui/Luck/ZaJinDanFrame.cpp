// The golden eggs: a hammer, some diamonds, and what the egg gives back.

#include "engine/stage/Stage.h"
#include "game/logic/activity/LuckGames.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/OrderWait.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr auto EGGS = "zaJinDan";
constexpr ConfirmFrom ZAJINDAN{"ZAJINDAN"};
constexpr int FIRST_EGG = 9118;
constexpr float SIZE = 2;                                        // of their pictures
constexpr Point PLACES[] = {{220, 330}, {20, 270}, {420, 270}};  // the first stands in the middle

double bestMultiple() {
  double best = 1;
  for (const LuckPrize& prize : luckBoard(EGGS)) best = std::max(best, double(prize.count) / GoldenEggs::DIAMONDS);
  return best;
}

struct ZaJinDanFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("ZA_JIN_DAN_ZA", {.look = "Wnd/template12", .back = "BUTTON_CLOSE"});
    CreateElem({
        richText("title_line", {30, 84, 500, 60}).untouched(),
        button("rules", "TKZTshuoMing", {550, 80, 64, 64}, &ZaJinDanFrame::onRules),
        picture("base", "zjd_jinDanBg01", {0, 0, 200, 80}).repeated(GoldenEggs::EGGS, 1, {}).untouched(),
        figure("egg", {0, 0, 200, 230}).repeated(GoldenEggs::EGGS, 1, {}),
        area("event", {0, 0, 200, 230}).repeated(GoldenEggs::EGGS, 1, {}).on(MOUSE_UP, &ZaJinDanFrame::onClickZaDan),
        panel("info_bg", "tips", {30, 590, 580, 270}),
        richText("cost", {50, 602, 540, 36}).untouched(),
        richText("hammers", {50, 638, 270, 36}).untouched(),
        richText("won", {330, 638, 260, 36}).untouched(),
        richText("rules_line", {50, 674, 540, 64}).untouched(),
        richText("rest", {50, 740, 540, 36}).untouched(),
        picture("rest_icon", "zjd_chuizi", {50, 742, 30, 30}).untouched(),
        label("period", "ht_20_lc", {50, 778, 540, 34}),
        control<TimeLeft>("time", {50, 812, 540, 36}),
        button("chongZhi", "anNiu2_default", {30, 870, 220, 78}, &ZaJinDanFrame::OpenChangeFrame)
            .says("GO_TO_RECHARGE"),
        area("mask", {0, 0, 640, 960}).on(MOUSE_UP, &ZaJinDanFrame::wait),
    });
    elem("time").setFont("ht_20_lc");
    elem("mask").setTouches(TOUCH_ALL);
    elem("return").toFront();
    for (size_t i = 0; i < std::size(PLACES); ++i)
      for (const char* part : {"egg", "event"}) elem(part, i).setPos(PLACES[i].x, PLACES[i].y);
    for (size_t i = 0; i < std::size(PLACES); ++i) elem("base", i).setPos(PLACES[i].x, PLACES[i].y + 180);
    refreshOn(PUSH_ACTIVITY_REFRESH, HERO_INFO_UPDATE, ITEM_UPDATE, MSG_WAIT_END);
    whileShown(GOLDEN_EGGS_RECORD, &ZaJinDanFrame::onRecord);
    whileShown(ZA_JIN_DAN_GET_PRIZE, &ZaJinDanFrame::onGotPrize);
  }
  void onShow() override {
    waitForAnim = false;
    blow.end();
    elem("mask").setVisible(false);
    SlideWnd::onShow();
  }
  void onHide() override {
    waitForAnim = false;
    elem("mask").setVisible(false);
    for (int i = 0; i < GoldenEggs::EGGS; ++i) elem<ActorViewer>("egg", i).clear();
    SlideWnd::onHide();
  }
  void askServer() override { Send<C2G_GOLDEN_EGGS_ACTIVITY>(); }
  void onRecord(const G2C_GOLDEN_EGGS_ACTIVITY& answer) {
    record = answer;
    refresh();
  }

  void refresh() override {
    if (waitForAnim || blow.isOn()) return;
    const std::string best = numberText(bestMultiple());
    const auto write = [this](const char* line, const std::string& text) {
      AddRdContent(elem<RichDisplayer>(line), text, {.defalut_font = "ht_22_lc", .default_color = "oldlace"});
    };
    write("title_line", Localize_cns("ZA_JIN_DAN_TITLE", best));
    write("cost", Localize_cns("ZA_JIN_DAN_COST", GoldenEggs::HAMMERS, GoldenEggs::DIAMONDS));
    write("hammers", Localize_cns("ZA_JIN_DAN_REST_CHUI_ZI", ItemSystem::getInstance().ItemCount(GoldenEggs::HAMMER)));
    write("won", Localize_cns("ZA_JIN_DAN_SHOU_YI", record.dailyGet));
    write("rules_line", Localize_cns("ZA_JIN_DAN_RULES", GoldenEggs::DIAMONDS_A_HAMMER, best));
    write("rest", Localize_cns("ZA_JIN_DAN_JIN_TIAN_KE_HUO", record.restChuiZi));
    elem("rest_icon").setPos(elem("rest").x() + elem<RichDisplayer>("rest").textSize().w + 6, elem("rest_icon").y());
    const LuckRun* run = LuckGames::getInstance().find(EGGS);
    elem("period").setTitle(run ? Localize_cns("SOLT_MACHINE_TEXT8", momentText(run->stime), endText(run->etime))
                                : Localize_cns("YIJIESHU"));
    elem<TimeLeft>("time").show("JULIHUODONGJIESHU", run ? std::optional(run->etime) : std::nullopt);
    for (int egg = 1; egg <= GoldenEggs::EGGS; ++egg) play(egg, isBroken(egg) ? "attack2" : "idle");
  }
  bool isBroken(int egg) const { return contains(record.jinDanRecord, egg); }
  Actor& play(int egg, const char* action, bool loops = true) {
    auto& viewer = elem<ActorViewer>("egg", egg - 1);
    viewer.clear();
    Actor& actor = viewer.add(FIRST_EGG + egg - 1, true);
    actor.scale = SIZE;
    actor.play(action, loops);
    return actor;
  }

  // --- breaking one
  void onClickZaDan(const GuiArgs& args) {
    const int egg = args.index + 1;
    if (!LuckGames::getInstance().find(EGGS) || isBroken(egg) || waitForAnim || blow.isOn()) return;
    if (!canPay({{DIAMONDS, GoldenEggs::DIAMONDS}})) return;
    if (ItemSystem::getInstance().ItemCount(GoldenEggs::HAMMER) < GoldenEggs::HAMMERS)
      return tip(record.restChuiZi > 0 ? "ZA_JIN_DAN_CHUI_ZI_BU_ZU" : "ZA_JIN_DAN_TIPS");
    ask(Localize_cns("ZA_JIN_DAN_QUE_REN", GoldenEggs::DIAMONDS), ZAJINDAN, {[this, egg] { smash(egg); }, this});
  }
  void smash(int egg) {
    if (waitForAnim || blow.isOn()) return;
    lastPos = egg;
    Send<C2G_GOLDEN_EGGS_GET_DATA>({egg});
    blow.begin();
  }
  void onGotPrize(const G2C_GOLDEN_EGGS_GET_DATA& answer) {
    blow.end();
    if (!answer.index) return endWaiting();
    waitForAnim = true;
    prizeIndex = answer.index;
    elem("mask").setVisible(true);
    play(lastPos, "attack", false).onEnd = {&ZaJinDanFrame::onZaDanFinish, this};
  }
  void onZaDanFinish() {
    elem("mask").setVisible(false);
    play(lastPos, "attack2");
    const std::vector<LuckPrize> prizes = luckBoard(EGGS);
    if (size_t(prizeIndex) > prizes.size()) return endWaiting();
    MsgSystem::ConfirmDialog_YES(Localize_cns("ZA_JIN_DAN_GET_PRIZE", prizes[size_t(prizeIndex) - 1].count),
                                 {&ZaJinDanFrame::endWaiting, this});
  }
  void endWaiting() {
    waitForAnim = false;
    askServer();
  }

  void onRules() { showRules("zajindan"); }
  void OpenChangeFrame() { showPayFrame(); }
  void wait() {}  // until the egg is broken

  G2C_GOLDEN_EGGS_ACTIVITY record;
  OrderWait blow;
  bool waitForAnim = false;  // from its answer until the player has read what it brought
  int lastPos = 1, prizeIndex = 1;
};

REGISTER_WND(ZaJinDanFrame, {.stopsHero = true});

}  // namespace
