// A robbery to practise: somebody as strong as the hero, who neither loses nor wins anything.

#include "game/logic/ui/ChaosWorld/TestPalyRobberTipsFrame.h"

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Chat/ChatCommand.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/Awaited.h"
#include "rules/battle/Muster.h"

namespace {

constexpr int SLIDE_MS = 500, STAYS_MS = 2500;

// A banner that slides in, says something and slides out.
struct TestPalyRobberTipsFrame final : BaseWnd {
  // A banner in view is hidden first, so that onHide() stops its timer and slides before the new
  // one starts. The words have to be set before showWnd(), because hasSubject() asks for them. A
  // callback that was still waiting is replaced and not called.
  void SetContext(const std::string& text, Handler<> then) {
    if (isVisible()) hideWnd();
    words = text;
    next = std::move(then);
    showWnd();
  }
  // A banner needs words, and it does not come up during a battle.
  bool hasSubject() const override { return !words.empty() && !FightSystem::getInstance().isFight(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 200, 0, 210);
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setPassesTouches(true);
    CreateElem({panel("strip", "hunDunBiaoTiLan", {0, 0, 640, 120}).untouched(),
                richText("text", {0, 20, 640, 120}).untouched()});
    elem<RichDisplayer>("text").setCentred(true, false);
    in = make<MoveAlignAction>(*mRootFrame, SLIDE_MS, Way{{-640, 0}, {}});
    // This slide alone has a callback: its end closes the banner and lets the next step begin.
    out =
        make<MoveAlignAction>(*mRootFrame, SLIDE_MS, Way{{}, {640, 0}}, Handler<>(&TestPalyRobberTipsFrame::end, this));
  }
  void onUnLoad() override {
    // Both slides work on the root frame and are made anew by onLoad(), so they go when the window
    // is unloaded.
    in.reset();
    out.reset();
  }
  void onShow() override {
    BaseWnd::onShow();
    in->run();
    // The timer starts together with the slide in, so the banner stands still for 2500 - 500 =
    // 2000 ms before it slides out.
    stay.start(STAYS_MS, {&TestPalyRobberTipsFrame::FrameHideAction, this});
  }
  void onHide() override {
    // The banner may be hidden at any point of its way, so the timer and both slides are stopped,
    // whichever of them is running.
    stay.stop();
    in->stop();
    out->stop();
    BaseWnd::onHide();
  }
  void refresh() override {
    AddRdContent(elem<RichDisplayer>("text"), words,
                 {.defalut_font = "ht_24_lc_stroke_ublack", .default_color = "white"});
  }

  void FrameHideAction() {
    stay.stop();
    out->run();
  }
  // The window is hidden and the callback taken out of next before it is called. A callback that
  // asks for another banner thus finds this one finished, and what it stores in next is not wiped
  // out afterwards.
  void end() {
    hideWnd();
    const Handler<> told = std::exchange(next, {});
    told();
  }

  std::string words;
  Handler<> next;
  Own<MoveAlignAction> in, out;
  TimerOwner stay;
};

REGISTER_WND(TestPalyRobberTipsFrame);

void say(const char* key, Handler<> then = {}) {
  windowOf<TestPalyRobberTipsFrame>().SetContext(Localize_cns(key), std::move(then));
}

// Both sides bring as many pets, and the robber's are a little weaker.
void fight() {
  // The division drops the fraction: a force of 1234 becomes 98720 / 100 = 987.
  constexpr int WEAKER = 80;  // per cent
  FightSystem& fights = FightSystem::getInstance();
  const auto& robot = GetActivity<TestBrokenHistory>().GetPkRobot();
  const Lineup& own = CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign);
  BattleRecord record{.type = FIGHT_TYPE_PK, .seed = 1};
  record.left = {.roleId = GetHeroProperty(HERO_ID), .name = GetHeroProperty(HERO_NAME), .commands = true};
  record.right = {.name = robot.name, .body = robot.body, .level = robot.level};
  // Empty places are skipped but still counted, so the gaps in the hero's lineup appear at the
  // same places on the robber's side. Places in the record begin at 1, and so does i + 1.
  for (size_t i = 0; i < own.size(); ++i) {
    const PetRecord* pet = own[i] ? PetSystem::getInstance().getPetInfoEntry(own[i]) : nullptr;
    if (!pet) continue;
    // The robber's fighters have consecutive entries from his body on: with a body of 100, the pet
    // at i = 2 faces entry 102.
    const int foe = robot.body + int(i);
    if (auto fighter = fighterOf(GetBattleTables(), pet->entry, pet->level, pet->combateForce)) {
      fighter->roleId = record.left.roleId;  // who may command it
      place(record, FIGHT_LEFT, int(i) + 1, *fighter);
    }
    // The foe has the level of the pet opposite, and only its force is cut. Where the tables know
    // no such fighter, the place stays empty.
    if (const auto fighter = fighterOf(GetBattleTables(), foe, pet->level, pet->combateForce * WEAKER / 100))
      place(record, FIGHT_RIGHT, int(i) + 1, *fighter);
  }
  fights.beginClientFight(std::move(record),
                          {.target = {.name = robot.name, .head = robot.body, .level = robot.level}});
  // The mark that beginRobberTrial() has set is taken back here once a battle was fought. When no
  // battle begins, beginRobberTrial() takes it back itself.
  fights.addEndFightHandler({[] {
    GetActivity<TestBrokenHistory>().running = false;
    say("CHAOS_TRIAL_OVER");
  }});
}

const ChatCommand TRIAL("@EnterTestPaly", [](const ChatCommand::Words&, int) {
  beginRobberTrial();
  return ChatCommand::GOES_ON;
});

}  // namespace

// Without a lineup for the campaign there is nobody to send into battle, so a tip is shown and
// running stays untouched. Otherwise the banner comes first and the battle follows from its
// callback.
void beginRobberTrial() {
  if (!CampaignSystem::getInstance().isExsitArray(BattleQueueType::Campaign)) return tip("HUNDUNSHIJIE21");
  GetActivity<TestBrokenHistory>().running = true;
  // A copy goes into the callback and is asked again when the banner has slid out, about 3000 ms
  // later. By then the player may be somewhere else, and no battle should start there.
  Awaited here;
  here.askToOpen();
  say("CHAOS_TRIAL", {[here] {
        if (here.isAwaited()) return fight();
        GetActivity<TestBrokenHistory>().running = false;  // he has gone on, or another battle was faster
      }});
}
