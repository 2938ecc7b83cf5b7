#include "engine/stage/Stage.h"
#include "game/logic/activity/GlobalLadder.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Campaign/EndLineup.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"
#include "rules/Ladder.h"

namespace {

constexpr int LONGEST_WAIT = 40000, TICK = 1000, ANSWER = 5000, DOT = 500;  // milliseconds

const RegisterRoomAbroad ROOM(GLOBAL_LEAGUE, "GlobalLadderHouseFrame");

// Where the hero waits on the league's server until somebody is found, and faces him then.
struct GlobalLadderHouseFrame final : BaseWnd {
  void init() override { RegisterEvent(LADDER_ROOM, &GlobalLadderHouseFrame::onRoom, this); }

  void onLoad() override {
    buildScreen("GLOBAL_LADDER_TIPS1", {.look = "Wnd/template12"});
    CreateElem({
        control<UIChatViewer>("chat", {60, 66, 520, 44}),
        panel("card", "tips", {16, 124, 276, 440}).repeated(2, 2, {332, 0}),
        figure("figure", {38, 20, 200, 240}).in("card").untouched(),
        label("name", "ht_22_cc_stroke", {5, 270, 266, 34}).in("card"),
        label("level", "ht_20_cc", {5, 302, 266, 28}).in("card").colour("navajowhite"),
        richText("score", {10, 334, 256, 100}).in("card").untouched(),
        picture("versus", "VS", {284, 300, 72, 60}),
        button("match", "anNiu15_default", {150, 590, 340, 116}, &GlobalLadderHouseFrame::onClickMatch)
            .says("GLOBAL_LADDER_MATCH", "ht_32_cc_stroke"),
        label("count", "ht_22_cc_stroke", {110, 716, 420, 40}).colour("gold"),
        button("embattle", "anNiu7_default", {40, 850, 200, 78}, &GlobalLadderHouseFrame::onClickEmbattle)
            .says("BUTTON_TITIL_ZHENXING"),
        area("dim", {0, 580, 640, 380}).filled({0, 0, 0, 190}),
        label("soon", "ht_28_cc_stroke", {0, 30, 640, 46}).in("dim").says("GLOBAL_LADDER_TIPS2").colour("gold"),
        area("digits", {280, 90, 80, 90}).in("dim"),
        label("hint", "ht_20_cc", {0, 200, 640, 34}).in("dim").says("GLOBAL_LADDER_TIPS27"),
    });
    for (int i = 0; i < 2; ++i) elem<RichDisplayer>("score", i).setCentred(true, false);
    refreshOn(LADDER_COUNT);
  }

  void askServer() override { Send<C2G_LEAGUE_UPDATE_COUNT>(); }
  void onHide() override {
    timer.stop();
    dots.stop();
    BaseWnd::onHide();
  }

  // --- it comes with the hero, and goes with him

  void closeWnd() override {
    Send<C2G_LEAGUE_UNSET_READY>();
    ConfirmFinishCrossServer(Localize_cns("GLOBAL_TUICHU"));
  }
  void onRoom() {
    if (!IsInGlobalActvity(GLOBAL_LEAGUE)) return;
    FightSystem::getInstance().addEndFightHandler({[this] { isVisible() ? enterState() : showWnd(); }, this});
  }

  // --- what it shows

  static const std::optional<G2C_LEAGUE_ROOM>& room() { return GetActivity<GlobalLadder>().room; }

  void refresh() override {
    elem("count").setTitle(Localize_cns("GLOBAL_LADDER_TIPS25") +
                           std::to_string(GetActivity<GlobalLadder>().chalCount.value_or(0)));
    enterState();
  }

  void enterState() {
    if (!room()) return elem("dim").setVisible(false);
    if (!becomes(shown, room()->state) && timer.isLive()) return;
    timer.stop();
    dots.stop();
    fill(0, room()->self);
    fill(1, room()->target);
    elem("dim").setVisible(room()->state == LADDER_MATCHED);
    elem("return").setVisible(room()->state != LADDER_MATCHED);
    elem("match").setTitle(Localize_cns("GLOBAL_LADDER_MATCH"));
    if (room()->state == LADDER_MATCHING) wait();
    if (room()->state != LADDER_MATCHED) return;
    MsgSystem::endQuestions();  // whatever was asked or chosen, the fight comes first
    endLineup();
    countDown(int(opLadder::countdown));
  }

  void fill(int card, const LadderPlayer& player) {
    auto& figure = elem<ActorViewer>("figure", card);
    figure.clear();
    const bool isHero = player.id == GetHeroProperty(HERO_ID);
    const PetTemplate* pet = PetSystem::getInstance().config(player.body);
    if (player.id && (isHero || pet)) {
      Actor& actor = figure.add(isHero ? heroArt(GetHeroProperty(HERO_MODEL)) : pet->model);
      actor.scale = 1.8f;
      actor.direction = card ? 6 : 2;
    }
    elem("name", card).setTitle(player.id ? player.name : Localize_cns("WARFARE_WEIDAOWEI"));
    elem("level", card).setTitle(player.id ? levelText(player.level) : "");
    AddRdContent(elem<RichDisplayer>("score", card),
                 player.id ? Localize_cns("GLOBAL_LADDER_TIPS3", GlobalLadder::getRankCNS(player.point), player.point,
                                          player.rongyao, player.winCount)
                           : "",
                 {.defalut_font = "ht_18_cc", .default_color = "oldlace"});
  }

  // --- until somebody is found

  void wait() {
    tip("GLOBAL_LADDER_TIPS28");
    dots.start(DOT,
               {[this, step = 0](double) mutable {
                  elem("match").setTitle(Localize_cns("GLOBAL_LADDER_MATCHING") + std::string(size_t(++step % 4), '.'));
                },
                this},
               true);
    timer.start(LONGEST_WAIT, {[](double) { Send<C2G_LEAGUE_UNSET_READY>(); }, this});
  }

  void countDown(int seconds) {
    DrawImageBoxNumberString(elem("digits"), "num6_", seconds);
    timer.start(TICK, {[this, seconds](double) {
                         timer.stop();
                         seconds > 1 ? countDown(seconds - 1) : begin();
                       },
                       this});
  }
  void begin() {
    DrawImageBoxNumberString(elem("digits"), "num6_", 0);
    Send<C2G_LEAGUE_START_BATTLE>();
    timer.start(ANSWER, {[](double) {
                           tip("GLOBAL_LADDER_TIPS17");
                           Send<C2G_LEAGUE_UNSET_READY>();
                         },
                         this});
  }

  void onClickMatch() {
    if (!guard.pass()) return;
    if (room() && room()->state == LADDER_MATCHING) return Send<C2G_LEAGUE_UNSET_READY>();
    if (!CampaignSystem::getInstance().isExsitArray(BattleQueueType::Champion))
      return MsgSystem::ConfirmDialog_YES(Localize_cns("GLOBAL_LADDER_TIPS18"));
    if (GetActivity<GlobalLadder>().chalCount == 0) return WngMrg::getInstance().showWindow("GlobalLadderCountFrame");
    Send<C2G_LEAGUE_SET_READY>();
  }
  void onClickEmbattle() { showEmbattleFrame(BattleQueueType::Champion); }

  ClickGuard guard{500};  // a second tap would take the first one back
  LadderState shown = LADDER_IDLE;
  TimerOwner timer, dots;
};

REGISTER_WND(GlobalLadderHouseFrame, {.init = true});

}  // namespace
