#include "game/logic/ui/Guide/GuideWalk.h"

#include <algorithm>
#include <optional>
#include <set>

#include "engine/core/Format.h"
#include "engine/gui/Gui.h"
#include "engine/text/Fonts.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightShow.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/guide/FuncInfoConfig.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/guide/Lessons.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/ui/Chat/ChatCommand.h"
#include "game/logic/ui/Guide/ActivateButtonFrame.h"
#include "game/logic/ui/Guide/AnimTipsFrame.h"
#include "game/logic/ui/Guide/DramaTipsFrame.h"
#include "game/logic/ui/Guide/GuideMaskFrame.h"
#include "game/logic/ui/Guide/GuideOverlay.h"
#include "game/logic/ui/Guide/GuideTipsFrame.h"
#include "game/logic/ui/Pet/NewPets.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/Fight.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/define.h"
#include "launch/framework/Timer.h"
#include "launch/framework/net/NetWork.h"
#include "rules/Functions.h"
#include "rules/Tables.h"
#include "rules/battle/Patience.h"

namespace {

// The first control of that name that is to be seen. Rows are called "row1", "row2" and so on: with a mark that none of
// them may bear, "row" is enough.
Control* findInside(const Control& frame, std::string_view name, std::string_view without = {}) {
  for (const auto& child : frame.children()) {
    if (!child->isVisible()) continue;
    const bool isCalled = without.empty() ? child->name() == name : child->name().starts_with(name);
    if (isCalled && (without.empty() || !findInside(*child, without))) return child.get();
    if (Control* found = findInside(*child, name, without)) return found;
  }
  return nullptr;
}
std::string windowOf(const GuideStep& step) { return step.press.substr(0, step.press.find('/')); }
Control* controlOf(const GuideStep& step, const std::string& number = {}) {
  const Frame* frame = Engine::current().gui.frame(windowOf(step));
  const bool slidesIn = frame && frame->toScreen({}).x < 0;  // from the left, so what lies there is not in reach yet
  if (!frame || !frame->isVisible() || slidesIn) return nullptr;
  return findInside(*frame, step.press.substr(step.press.find('/') + 1) + number, step.without);
}

// Whether a finger would meet the control now.
bool isInReach(const Control* wanted) {
  if (!wanted || !wanted->isShown() || !wanted->isEnabled()) return false;
  const Gui& gui = Engine::current().gui;
  for (const Control* hit = gui.at(wanted->toScreen({wanted->w() / 2, wanted->h() / 2})); hit; hit = hit->parent())
    if (hit == wanted) return true;
  return false;
}

// Leads a new hero through his lessons, and tells everybody of features that open. Where he stands in a lesson shows on
// the screen itself, so he can stray, leave, lose the connection, and go on.
class GuideWalk : public OfAccount<GuideWalk> {
 public:
  GuideWalk() {
    RegisterEvent(ROOTWINDOW_MOUSE_UP, &GuideWalk::onMouseUp, this);
    RegisterEvent(COMBAT_GUIDE_FREEZE, &GuideWalk::onFreeze, this);
    RegisterEvent(COMBAT_MOMENT, &GuideWalk::onMoment, this);
    RegisterEvent(SERVER_TOLD, &GuideWalk::onTold, this);
  }
  void begin() {
    if (!launcher().GAME_GUIDE) return;
    hasAnnounced_ = false;
    clock_.start(200, &GuideWalk::turn, this);
  }
  void begin(int lesson) {
    spoken_.clear();
    letGo();
    if (!known_) knowAll();  // a lesson for an old hero makes nothing new to him
    Lessons::getInstance().repeat(lesson);
    clock_.start(200, &GuideWalk::turn, this);
  }

 private:
  void turn(double) {
    if (isAsked()) return;
    const GuideLesson* lesson = Lessons::getInstance().current();
    const GuideStep* fights = lesson ? stepInBattle(*lesson) : nullptr;
    if (FightSystem::getInstance().isFight()) {
      hasAnnounced_ = false;
      return fights ? holdBattle(*fights) : void();
    }
    if (held_) letGo();
    // The server has yet to tell what he has won, and the next lesson may be about that.
    if (isUnderWay<C2G_FIGHT_LEAVE>()) return;
    if (MovieSystem::getInstance().isPlayingMovie() || WngMrg::getInstance().isVisible("DramaTipsFrame")) return;
    lesson && !fights ? teach(*lesson) : announce();
  }

  void teach(const GuideLesson& lesson) {
    const GuideStep* next = nextOf(lesson);
    const Control* control = next ? controlOf(*next) : nullptr;
    const bool points = next && (next->free || WngMrg::getInstance().isVisible("GuideMaskFrame"));
    if (next == shown_ && control == at_.get() && (points || !next)) return;
    letGo();
    if (!next) return;
    if (!next->speaks.empty() && spoken_.insert(next).second) return speak(next->speaks);
    shown_ = next;
    at_ = controlOf(*next);
    point(*next, *at_);
  }

  static void speak(const std::vector<std::string>& lines) {
    constexpr auto MAREN = "901";
    constexpr float BELOW = 590;
    showDramaTips({.content = lines, .headID = MAREN, .window_y = BELOW, .clickClose = true, .guideType = 10});
  }

  // He is not held before a battle for which he has to rest, or to put back the pets that he has taken out.
  static bool isUnready(const GuideLesson& lesson) {
    constexpr size_t FIRST_PETS = 4;
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    const CampaignStage* stage = campaign.config(lesson.stage);
    if (!stage) return false;
    const auto fighters =
        std::ranges::count_if(campaign.getCampaignArray(BattleQueueType::Campaign), [](int pet) { return pet > 0; });
    return GetHeroProperty(HERO_POWER) < stage->consume ||
           size_t(fighters) < std::min(FIRST_PETS, PetSystem::getInstance().getPetInfoList().size());
  }

  // Whoever has lost looks for what makes his pets stronger, and goes back when he has found it.
  static bool isInHisHands(const GuideStep& step, const GuideLesson& lesson) {
    const FightSystem& fights = FightSystem::getInstance();
    const bool hasLost = fights.getCurFightType().stage == lesson.stage && fights.record().isOver() &&
                         fights.record().winner() != FIGHT_LEFT;
    return hasLost && (step.press.ends_with("/return") || step.press.ends_with("/close_btn"));
  }

  // The step to be shown: in the window that lies in front, the first whose control the player has not pressed there.
  const GuideStep* nextOf(const GuideLesson& lesson) {
    if (isUnready(lesson) || isNewPetAwaited()) return nullptr;  // no word of it before its entrance
    std::erase_if(pressed_, [](const GuideStep* step) { return !controlOf(*step) || !controlOf(*step)->isShown(); });
    const GuideStep* next = nullptr;
    // While the step that is shown can be reached, nothing but the mask lies over the rest of its window.
    const bool isInFront = shown_ && isInReach(at_.get());
    for (const GuideStep& step : guideSteps()) {
      const Control* control = step.lesson == lesson.Id && !isInHisHands(step, lesson) ? controlOf(step) : nullptr;
      const bool isBeside = isInFront && windowOf(step) == windowOf(*shown_);
      if (!control || !(isBeside || isInReach(control))) continue;
      if (!next || windowOf(step) != windowOf(*next) || contains(pressed_, next)) next = &step;
    }
    return next;
  }

  void point(const GuideStep& step, Control& control) {
    showGuideTips({.content = step.words, .dir = step.dir, .guideType = step.free ? 0 : -1}, &control);
    if (!step.free) {
      Size beyond{16, 16};
      float below = 0;
      if (const Control* title = control.child("title")) {  // of a button in a menu it stands below, and may be wider
        constexpr float RING = 24;                          // what the hole's edge takes of its width
        engine::Fonts& fonts = Engine::current().fonts;
        const float words = fonts.width(fonts.named(title->font()), title->title());
        below = std::max(title->y() + title->h() - control.h(), 0.f);
        if (below > 0) beyond = {std::max(words + RING - control.w(), beyond.w), beyond.h + below};
      }
      return showGuideMask({.size = beyond, .offset = {0, below / 2}, .onStray = {&GuideWalk::askToLeave, this}},
                           &control);
    }
    showAnimTips({.loop = true, .size = {16, 16}}, &control);
    Lessons::getInstance().learn(step.lesson);
  }

  void letGo() {
    shown_ = nullptr;
    hideGuideMask();
    hideGuideTips();
    hideAnimTips();
    if (std::exchange(held_, 0)) FireEvent(COMBAT_GUIDE_FREEZE, {});
  }

  // --- a lesson in battle, which waits until he has pressed the card, and is learnt when he has seen what it does

  static const GuideStep* stepInBattle(const GuideLesson& lesson) {
    const GuideStep* step = findBy(guideSteps(), &GuideStep::lesson, lesson.Id);
    return step && windowOf(*step) == "FightFrame" ? step : nullptr;
  }
  void holdBattle(const GuideStep& step) {
    const FightSystem& fights = FightSystem::getInstance();
    if (held_ || fights.isAutoShowSkill() || fights.isPauseSkill() || !waitsForHero(fights.getCurFightType().type))
      return;
    for (int card = 1; card <= int(PET_COUNT) && !held_; ++card) {
      const FightActor* fighter = GetFightActorByPos(FIGHT_LEFT, card);
      Control* ready = fighter ? controlOf(step, std::to_string(card)) : nullptr;
      // Nothing comes while the battle is held: whoever is not free for it now would not be then.
      if (!ready || fights.getShowResult(fighter->getCombatId()) || !fights.canAskForUltimate(fighter->getCombatId()))
        continue;
      shown_ = &step;
      at_ = ready;
      point(step, *ready);
      held_ = card;
      FireEvent(COMBAT_GUIDE_FREEZE, {.isFreeze = true, .windowIndex = card});
    }
  }
  // Looks also as news arrive whether to hold the battle: on a slow line that is the one moment at which nothing is on
  // its way.
  void onTold() {
    const GuideLesson* lesson = FightSystem::getInstance().isFight() ? Lessons::getInstance().current() : nullptr;
    const GuideStep* step = lesson && !isAsked() ? stepInBattle(*lesson) : nullptr;
    if (step && clock_.isLive()) holdBattle(*step);
  }
  void onFreeze(const CombatFreezeEvent& freeze) {
    if (freeze.isFreeze || !held_) return;
    const FightActor* fighter = GetFightActorByPos(FIGHT_LEFT, std::exchange(held_, 0));
    letGo();
    if (fighter) FightSystem::getInstance().castUltimate(fighter->getCombatId());
  }
  void onMoment(const FightMoment& moment) {
    const FightSystem& fights = FightSystem::getInstance();
    if (moment.event.what != BattleMoment::Cast || !moment.skill->ultimate || !moment.actor) return;
    if (moment.actor->roleId() != GetHeroProperty(HERO_ID) || fights.isFightVideo() || fights.isAutoShowSkill()) return;
    const GuideLesson* lesson = Lessons::getInstance().current();
    if (lesson && stepInBattle(*lesson)) Lessons::getInstance().learn(lesson->Id);
  }

  void onMouseUp(const Point& at) {
    if (shown_ && shown_->free) return letGo();  // wherever he goes, the last hint does not follow him
    if (!shown_ || !at_ || held_) return;
    const Point inside = at_->fromScreen(at);
    if (!Rect{0, 0, at_->w(), at_->h()}.contains(inside)) return;
    pressed_.push_back(shown_);
    const bool isLast = shown_ == &guideSteps().back() || shown_[1].lesson != shown_->lesson;
    if (isLast && Lessons::getInstance().isRepeated(shown_->lesson)) Lessons::getInstance().learn(shown_->lesson);
  }

  void askToLeave() {
    MsgSystem::ConfirmDialog(Localize_cns("GUIDE_LEAVE"), {[this](bool leaves) {
                                                             if (!leaves) return;
                                                             Lessons::getInstance().leave();
                                                             letGo();
                                                           },
                                                           this});
  }

  // --- features that have opened while he plays

  // The features that are open to the hero, in the order in which they open.
  static std::vector<std::string> openFunctions() {
    std::vector<std::string> open;
    for (const FuncInfoConfig& info : tableRows<FuncInfoConfig>(FUNCTION_INFOS))
      if (GuideSystem::getInstance().isFuncOpen(info.Id)) open.push_back(info.Id);
    std::ranges::stable_sort(open, {}, [](const std::string& function) {
      const FunctionConfig& gate = functionOf(function);
      return std::pair(gate.level, gate.stage);
    });
    return open;
  }
  // The hero has been told of a feature that opens later: this one he has had for long, and an update has brought the
  // word of it.
  static bool isOld(const std::string& function) {
    const FunctionConfig& gate = functionOf(function);
    return std::ranges::any_of(tableRows<FunctionConfig>(FUNCTIONS), [&gate](const FunctionConfig& other) {
      const bool isLater = other.level >= gate.level && other.stage >= gate.stage &&
                           (other.level > gate.level || other.stage > gate.stage);
      return isLater && Lessons::getInstance().isFunctionKnown(other.Id);
    });
  }
  void knowAll() {
    const std::vector<std::string> open = openFunctions();
    known_.emplace(open.begin(), open.end());
  }
  // Tells of one new feature between two battles: of several in a row the player would remember the last.
  void announce() {
    if (!isInReach(Engine::current().gui.root().find("MainMenuFrame/campaign_btn"))) return;  // he does something else
    // What opened just before he left is still news. Heroes older than the guide know all that they have.
    if (!known_) Lessons::getInstance().isOver() ? void(known_.emplace()) : knowAll();
    if (hasAnnounced_) return;
    for (const std::string& function : openFunctions()) {
      if (!known_->insert(function).second) continue;
      if (Lessons::getInstance().isFunctionKnown(function) || isOld(function)) continue;
      hasAnnounced_ = true;
      return showActBtnFrame(function);
    }
  }

  TimerOwner clock_;
  const GuideStep* shown_ = nullptr;
  Ref<Control> at_;
  int held_ = 0;  // the card that a battle waits for
  std::vector<const GuideStep*> pressed_;
  std::set<const GuideStep*> spoken_;
  std::optional<std::set<std::string>> known_;
  bool hasAnnounced_ = false;  // something, since the last battle or since he came
};

void onSetting(const G2C_ROLE_NEWBIE_SETTING& message) {
  Lessons::getInstance().begin(message);
  GuideWalk::getInstance().begin();
}
ON_SERVER_MESSAGE(G2C_ROLE_NEWBIE_SETTING, onSetting);

const ChatCommand COMMANDS[] = {
    {"@guide",
     [](const ChatCommand::Words& words, int) {
       const auto lesson = readWhole<int>(words[1]);
       if (lesson) doGuideByIndex(*lesson);
       return lesson ? ChatCommand::CLOSES : ChatCommand::EMPTIES;
     }},
    {"@openfunc",
     [](const ChatCommand::Words& words, int) {
       if (words[1].empty() || words[1] == "all") return ChatCommand::GOES_ON;
       showActBtnFrame(words[1]);
       return ChatCommand::ENDS;
     }},
    {"@closefunc",
     [](const ChatCommand::Words& words, int) {
       if (words[1].empty()) return ChatCommand::GOES_ON;
       words[1] == "clear" ? Lessons::getInstance().learn(0)
                           : Lessons::getInstance().SetRoleFunctionSetting(words[1], true);
       return ChatCommand::ENDS;
     }},
};

}  // namespace

void doGuideByIndex(int lesson) { GuideWalk::getInstance().begin(lesson); }
