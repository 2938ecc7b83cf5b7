/*
 * Shows a run of the trials and carries the player's actions in it to the server. The state itself
 * is kept by BraveTrialsSystemSystem: on each show begin() clears the screen and fills it from
 * there, and while the window is shown server messages bring it up to date. The run's current
 * event decides whether the "go" button is there, or someone to meet, and what a touch on him
 * does. A run ends by the server's word or by the player's wish; in both cases the service forgets
 * it, and goOut clears the inside flag and hides the window.
 */
#include <array>

#include "game/logic/braveTrials/BraveTrialsSystemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BraveTrials/BTAnimFrame.h"
#include "game/logic/ui/BraveTrials/BTNPCDialogueFrame.h"
#include "game/logic/ui/BraveTrials/BTPlrDialogueFrame.h"
#include "game/logic/ui/BraveTrials/BTShenDengDialogueFrame.h"
#include "game/logic/ui/BraveTrials/TrialFight.h"
#include "game/logic/ui/BraveTrials/TrialFigures.h"
#include "game/logic/ui/BraveTrials/TrialRow.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/PurseBar.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/BraveTrials.h"
#include "rules/Tables.h"

namespace {

constexpr size_t ROWS = 3, BUFFS = 3;

// The run: who has come how far, and what awaits the hero on his step.
struct BraveTrialsMainFrame final : BaseWnd {
  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setClipsChildren(true);
    mRootFrame->setTouches(TOUCH_ALL);
    CreateElem({
        picture("bg", "slDiTu01", {-320, 0, 1280, 960}),
        control<UIChatViewer>("chat", {6, 50, 628, 44}),
        area("boss", {40, 104, 560, 50}),
        picture("boss_sign", "yzsl_jinDu_boss", {4, 8, 34, 34}).in("boss").untouched(),  // whose health it is
        control<TrialRow>("row1", {10, 160, 620, 92}),
        control<TrialRow>("row2", {10, 258, 620, 92}),
        control<TrialRow>("row3", {10, 356, 620, 92}),
        figure("rolo_mode", {20, 500, 280, 214}),
        figure("elem_mode", {340, 500, 280, 214}),
        area("elem_btn", {340, 470, 280, 278}).on(MOUSE_UP, &BraveTrialsMainFrame::onclickelem),
        platedLabel("tap", "ht_20_cc_stroke", {360, 716, 240, 32}).untouched(),
        button("buff1", "yzsl_buff01", {20, 770, 72, 72}, &BraveTrialsMainFrame::onclickbuff1),
        button("buff2", "yzsl_buff02", {96, 770, 72, 72}, &BraveTrialsMainFrame::onclickbuff2),
        button("buff3", "yzsl_buff03", {172, 770, 72, 72}, &BraveTrialsMainFrame::onclickbuff3),
        button("go", "yzsl_go01", {255, 752, 130, 110}, &BraveTrialsMainFrame::onclickGo),
        panel("go_bg", "zhiTiao", {220, 868, 200, 44}),
        label("go_text", "ht_24_cc_stroke", {220, 868, 200, 44}).colour("gold"),
        button("return", "anNiuFanHui_default", {528, 864, 100, 84}, &BraveTrialsMainFrame::onReturn),
    });
    moveWithNotice(elem("chat"), 14);
    // The pointer is set twice and ends on the second image, the bar itself. The first stays
    // behind it as its background, and BoosHPUpdata changes just the bar.
    for (const char* image : {"jtlhsw_loadingBg01", "jtlhsw_loading01"})
      bossBar = &elem("boss").addDraw(Draw::Kind::Image, image);
    bossBar->whole = false;
    bossBar->area = {40, 10, 508, 30};
    whileShown(BRAVE_MAIN_INFO, &BraveTrialsMainFrame::RefreshUIInfo);
    whileShown(BRAVE_SHENDING_INFO, &BraveTrialsMainFrame::Questionupdata);
    whileShown(BRAVE_TEAM_INFO, &BraveTrialsMainFrame::TeamUpdata);
    whileShown(BRAVE_BOSSHP_INFO, &BraveTrialsMainFrame::BoosHPUpdata);
  }

  void onShow() override {
    leaves = false;
    frameAction = make<FrameExplodeAction>(*mRootFrame, *mRootFrame, Handler<>(&BraveTrialsMainFrame::goOut, this));
    frameAction->showAction();
    BaseWnd::onShow();
    purse = WngMrg::getInstance().getWindow("MainTopFrame");
    purse->showWnd();
    // The purse is a window of its own, shared with other screens. What is changed here, its layer
    // and its place below the notice, has to be put back in onHide.
    purse->getRootFrame()->setLayer(Layer::Top);
    moveWithNotice(*purse->getRootFrame(), 0);  // the chat is below it
    begin();
  }
  void askServer() override { Send<C2G_DRAGON_QUEST_HPRP>(); }

  // Once for each show: whom he meets does not come again when the hero rises, or an answer is late.
  void begin() {
    showFigure(elem<ActorViewer>("rolo_mode"), heroFigure(), FACES_RIGHT);
    showGo(false);
    // Rows, buffs and boss bar start hidden, since the controls outlive a show and would still
    // hold the last run. The messages below bring back what this run has.
    for (size_t i = 1; i <= BUFFS; ++i) elem("buff" + std::to_string(i)).setVisible(false);
    for (size_t i = 1; i <= ROWS; ++i) elem("row" + std::to_string(i)).setVisible(false);
    elem("boss").setVisible(false);
    deletePlr();
    const auto& trials = BraveTrialsSystemSystem::getInstance();
    // The run comes last because RefreshUIInfo may find it over, forget it and leave. Whatever the
    // service does not hold yet stays hidden until its message comes.
    if (trials.getTeamInfo()) TeamUpdata(*trials.getTeamInfo());
    if (trials.getBossInfo()) BoosHPUpdata(*trials.getBossInfo());
    if (trials.getBraveTInfo()) RefreshUIInfo(*trials.getBraveTInfo());
  }

  void onHide() override {
    BaseWnd::onHide();
    frameAction.reset();
    // The purse may never have been shown, or may have been unloaded in the meantime, and then
    // there is nothing to put back.
    if (purse && purse->isLoaded()) {
      purse->getRootFrame()->setLayer(Layer::Bottom);
      moveWithNotice(*purse->getRootFrame(), PurseBar::BELOW_NOTICE);
    }
    elem<ActorViewer>("rolo_mode").clear();
    deletePlr();
  }

  // --- what the server tells

  void RefreshUIInfo(const G2C_DRAGON_QUEST_INFO& info) {
    // After leave() the window still stands while its closing effect plays. A message in that time
    // must not open a new scene or tip.
    if (leaves) return;
    // The reference may point into the service's own store, as it does when begin() calls.
    // destory() would then pull the data away during this method.
    const G2C_DRAGON_QUEST_INFO run = info;  // the service may forget it below
    if (run.setp >= BRAVE_OVER) {
      tip("BRAVETRIALS_TXT37");
      BraveTrialsSystemSystem::getInstance().destory();
      return goOut();
    }
    if (run.bossCount == 0) tip("BRAVETRIALS_TXT34");
    elem("bg").setImage("slDiTu0" + std::to_string(run.hardnum));
    const bool atBoss = run.currentevent == BraveEvent::BOSS;
    // The last argument is filled at the boss alone; elsewhere it is empty, which is not the same
    // as a count of 0.
    elem<TrialRow>("row1").show(heroFigure(), PetIconType::PLAYER, run.setp, run.count, run.point,
                                atBoss ? std::optional(run.bossCount) : std::nullopt);
    for (size_t i = 0; i < BUFFS; ++i) {
      Control& icon = elem("buff" + std::to_string(i + 1));
      // The visibility just set also serves as the range check for run.state below. With two buffs
      // held, the first two icons show and the third hides without its entry being read.
      icon.setVisible(i < run.state.size());
      if (icon.isVisible()) icon.setImage("yzsl_buff0" + std::to_string(run.state[i].index));
    }
    elem("go_text").setTitle(Localize_cns(run.setp == BRAVE_LAST_STEP ? "BRAVETRIALS_TXT27" : "BRAVETRIALS_TXT14"));
    showGo(run.currentevent == BraveEvent::READY);
    meet(run);
  }

  // Puts on the stage whatever the current step holds. A step with nothing on it is answered at
  // once without the player, even if the table has no words for it. Lamp, question, player and
  // monster get the walking scene first; the boss is shown directly.
  void meet(const G2C_DRAGON_QUEST_INFO& run) {
    const std::string& event = run.currentevent;
    if (event == BraveEvent::READY) return deletePlr();
    if (event == BraveEvent::NONE) {
      const auto* step = findBy(tableRows<DragonQuestNoneConfig>("BraveTrials/DragonQuestNoneConfig.csv"),
                                &DragonQuestNoneConfig::Id, run.eventInfo);
      if (step) MsgSystem::AddTagTips(step->Words);
      return Send<C2G_DRAGON_QUEST_EVENT_NONE>();
    }
    auto& viewer = elem<ActorViewer>("elem_mode");
    // Everybody can be tapped but a boss for whom no tries are left: with a bossCount of 0 the
    // hint stays empty.
    const bool mayTap = event != BraveEvent::BOSS || run.bossCount;
    elem("tap").setTitle(mayTap ? Localize_cns("BRAVE_TAP") : "");
    if (event == BraveEvent::LAMP) {
      showBTAnimFrame(event, heroFigure());
      // A further message about the same lamp finds the flag set and leaves the burning lamp alone
      // instead of lighting it anew.
      if (!std::exchange(lampIsLit, true)) showLamp(viewer);
      return;
    }
    // eventInfo is itself the figure for monsters and the boss. For a question it is the row of
    // the table, so a fixed figure stands there, and a player's figure comes from his body.
    const int figure = event == BraveEvent::QUESTION ? KEEPER_FIGURE
                       : event == BraveEvent::PLAYER ? figureOf(run.player)
                                                     : run.eventInfo;
    if (event != BraveEvent::BOSS) showBTAnimFrame(event, heroFigure(), figure);
    // The viewer now shows someone else, so the next lamp has to be lit again.
    lampIsLit = false;
    showFigure(viewer, figure, FACES_LEFT);
  }

  // Fills the rows below the hero's, from row2 on. Say A is in row2 and B in row3, and A leaves: B
  // moves up to row2, and since row3 still holds B's id, it is hidden. If B leaves instead, A
  // stays in row2 and B's row3 remains as it was.
  void TeamUpdata(const G2C_DRAGON_QUEST_TEAM& team) {
    size_t row = 1;
    for (const BraveMember& member : team.members) {
      // The hero has row1, which RefreshUIInfo fills. Members beyond the last row are passed over.
      if (member.id == GetHeroProperty(HERO_ID) || row == ROWS) continue;
      const bool atBoss = member.step >= BRAVE_LAST_STEP;
      // mates[1] belongs to "row2": the index is used before row is counted up, the name after.
      mates[row] = member.id;
      elem<TrialRow>("row" + std::to_string(++row))
          .show(member.body, PetIconType::PET, member.step, member.reliveNum, member.point,
                atBoss ? std::optional(member.boosNum) : std::nullopt);
    }
    // Whoever has left stays in view as far as he has come, but nobody shows twice.
    for (; row < ROWS; ++row)
      if (findBy(team.members, &BraveMember::id, mates[row])) elem("row" + std::to_string(row + 1)).setVisible(false);
  }

  void BoosHPUpdata(const G2C_DRAGON_QUEST_BOSSHP& boss) {
    setBar(*bossBar, boss.durHp, boss.MaxHp);
    // begin() has hidden the bar, and the first message about the boss's health brings it back.
    elem("boss").setVisible(true);
  }

  void Questionupdata(const G2C_DRAGON_QUEST_EVENT& result) {
    if (result.currentevent == BraveEvent::ANSWER)
      tip(result.eventInfo == 1 ? "BRAVETRIALS_TXT23" : "BRAVETRIALS_TXT24");
    // Whatever the event was, it is done with, so the figure goes even when there is no answer to
    // tell.
    deletePlr();
  }

  // --- what the player does

  void onclickelem() {
    const auto& run = BraveTrialsSystemSystem::getInstance().getBraveTInfo();
    if (!run) return;
    const std::string& event = run->currentevent;
    if (event == BraveEvent::LAMP) {
      Send<C2G_DRAGON_QUEST_EVENT_LAMP>();
      // Opened by name and without a buff, the window shows its waiting text. It listens for
      // BRAVE_SHENDING_INFO itself and fills in the buff that the lamp gives.
      openWindow("BTShenDengDialogueFrame");
      deletePlr();
    }
    if (event == BraveEvent::QUESTION) showBTNPCDialogueFrame(run->eventInfo);
    if (event == BraveEvent::PLAYER) showBTPlrDialogueFrame(run->player);
    if (event == BraveEvent::MONSTER)
      chooseForTrial(*this, [] { Send<C2G_DRAGON_QUEST_EVENT_MONSTER>(); }, &pickPetState);
    if (event == BraveEvent::BOSS) chooseForTrial(*this, [] { Send<C2G_DRAGON_QUEST_EVENT_BOSS>(); }, &pickPetState);
  }

  // Passed along for monsters and the boss, where the wounds of this run count. The fight with a
  // player goes through its own window, which passes nothing like it.
  static PetState pickPetState(int entry) {
    return stateOfWounded(BraveTrialsSystemSystem::getInstance().getHpInfo(), entry);
  }

  void onclickGo() { Send<C2G_DRAGON_QUEST_GO>(); }
  void onclickbuff1() { showBuff(0); }
  void onclickbuff2() { showBuff(1); }
  void onclickbuff3() { showBuff(2); }
  static void showBuff(size_t which) {
    const auto& run = BraveTrialsSystemSystem::getInstance().getBraveTInfo();
    // An icon may outlast the state it was drawn from, so both the run and the index are tested at
    // the touch.
    if (run && which < run->state.size()) showBTShenDengDialogueFrame(run->state[which]);
  }

  void onReturn() {
    const auto& run = BraveTrialsSystemSystem::getInstance().getBraveTInfo();
    // Without a run there are no points to name in the question, so the window closes without
    // asking.
    if (!run) return frameAction->hideAction();  // the server has refused the start, or not answered yet
    ask(Localize_cns("BRAVETRIALS_TXT28", run->point), {&BraveTrialsMainFrame::leave, this});
  }
  void leave() {
    // The question may be answered after the run has ended and this window has gone. Then there is
    // nothing left to leave.
    if (!isVisible()) return;
    // Set before the request and before the run is forgotten, so that RefreshUIInfo drops whatever
    // arrives from here on. onShow clears it for the next run.
    leaves = true;
    Send<C2G_DRAGON_QUEST_LEAVE>();
    BraveTrialsSystemSystem::getInstance().destory();
    frameAction->hideAction();
  }

  void goOut() {
    // Reached both from the window's effect and straight from RefreshUIInfo when the run is over,
    // so the flag is cleared on either way out.
    BraveTrialsSystemSystem::setInside(false);
    hideWnd();
  }

  // --- parts of the screen

  static int figureOf(const BravePlayer& player) {
    const PetTemplate* pet = PetSystem::getInstance().config(player.body);
    // A body that is no pet in the table is taken as the number of a figure itself.
    return pet ? pet->model : player.body;
  }
  static int heroFigure() { return heroArt(GetHeroProperty(HERO_MODEL)); }
  void showGo(bool on) {
    for (const char* part : {"go", "go_bg", "go_text"}) elem(part).setVisible(on);
  }
  void deletePlr() {
    // The figure, its hint and the lamp's flag go together. If the flag stayed set, the next lamp
    // would find it and never be drawn on the empty stage.
    elem<ActorViewer>("elem_mode").clear();
    elem("tap").setTitle("");
    lampIsLit = false;
  }

  std::array<int64_t, ROWS> mates{};  // by row; the first is the hero's
  Ref<BaseWnd> purse;                 // what the hero owns stays in view
  Ref<Draw> bossBar;
  Own<FrameExplodeAction> frameAction;
  bool lampIsLit = false;
  bool leaves = false;  // by his own wish: what the server still says of the run comes too late
};

REGISTER_WND(BraveTrialsMainFrame);

}  // namespace
