// The windows that show what MsgSystem is told. Each is made when it is first needed.

#include <algorithm>
#include <deque>

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/message/AskOfTeam.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/Common/CharacterTipsFrame.h"
#include "game/logic/ui/Common/ConfirmAwardFrame.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Common/IconMsgFrame.h"
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Common/PushEventFrame.h"
#include "game/logic/ui/Common/Refusals.h"
#include "game/logic/ui/Common/TagTips.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// A question, and the window that asks it if one does.
struct Question {
  // The asker is found through the object that the answer goes to, and stays null if that is no
  // window content. It reads request, which therefore has to be declared before it.
  explicit Question(ConfirmRequest wanted, std::function<std::string()> ofTeam = {})
      : request(std::move(wanted)),
        words(std::move(ofTeam)),
        asker(dynamic_cast<WndContent*>(request.answer.object())) {
    // Only a window that is shown when it asks ties the question to itself. A question from a
    // hidden one does not end because its window is not to be seen.
    isOfWindow = asker && asker->isShown();
    // A dialog with nothing but a yes only tells something, so it may stay when the connection
    // goes.
    isOfServer = GameNetDispatcher::getInstance().isConnect() && request.dialogType != CONFIRM_DIALOG_YES;
  }
  // What has taken the window's place for a while does not end the question.
  bool isAwaited() const {
    const auto* window = dynamic_cast<const BaseWnd*>(asker.get());
    const auto* page = dynamic_cast<const BaseCtrlWnd*>(asker.get());
    return asker && (asker->isShown() || (window && window->isSetAside()) || (page && page->isSetAside()));
  }
  // A question without a shown window and without isSettled is never over by itself; it stays
  // until it is answered or taken away.
  bool isOver() const { return (isOfWindow && !isAwaited()) || (request.isSettled && request.isSettled()); }
  // Outside a battle everything may be asked. During one, only questions that neither outlast it
  // nor were put off.
  bool mayBeAsked() const { return !(request.outlastsBattle || isPutOff) || !FightSystem::getInstance().isFight(); }

  ConfirmRequest request;
  std::function<std::string()> words;  // as they are now, where they change
  Ref<WndContent> asker;
  bool isOfWindow = false;
  bool isOfServer = false;  // without a connection the player's answer would reach nobody
  bool isPutOff = false;    // until a battle is over
  int64_t openedAt = 0;     // in milliseconds
};

class MsgFrames : public Singleton<MsgFrames> {
 public:
  MsgFrames() {
    RegisterEvent(UI_HIDE, &MsgFrames::onHidden, this);
    RegisterEvent(UI_SHOW, &MsgFrames::onShown, this);
    RegisterEvent(PUSH_ACTIVITY_REFRESH, &MsgFrames::onPrices, this);
    for (const auto& hour : {HOUR_ENDS, NEW_HOUR}) RegisterEvent(hour, &MsgFrames::onPrices, this);
    RegisterEvent(STATE_ACTIVE, &MsgFrames::onState, this);
    RegisterEvent(COMBAT_SHOW_END, &MsgFrames::endQuestions, this);
    RegisterEvent(TEAM_ADD, &MsgFrames::onJoined, this);
    RegisterEvent(TEAM_INFO_UPDATE, &MsgFrames::onTeam, this);
    RegisterEvent(HERO_INFO_UPDATE, &MsgFrames::endAllSettled, this);
    RegisterEvent(GAME_NET_CLOSE, &MsgFrames::onNetClose, this);
    RegisterEvent(SERVER_LEFT, &MsgFrames::onNetClose, this);
    RegisterEvent(LOGIN_LEFT, &MsgFrames::onNetClose, this);
  }

  void ask(ConfirmRequest request) {
    // Whoever is not heard any more gets his no at once, and the player sees nothing.
    if (refusals_.areFinal(request)) return request.answer(false);
    // Only the request is replaced, so the answer goes to the newer one. The place in the queue,
    // the asking window and the time of opening stay as they were.
    if (Question* earlier = repeatedBy(request)) return void(earlier->request = std::move(request));
    ask(Question(std::move(request)));
  }
  // Opens at once if the dialog is free. Otherwise the question joins the end of the queue, and
  // askNext sees to it that a question held back by a battle is looked at again after it.
  void ask(Question question) {
    if (!dialog().isVisible() && question.mayBeAsked()) return open(std::move(question));
    questions_.push_back(std::move(question));
    askNext();
  }

  void askFirst(ConfirmRequest request) {
    // Compared by the words alone. The repeat is dropped, and its handler is not called.
    if (open_ && open_->request.msg == request.msg) return;
    // The question in sight goes to the head of the queue, so it comes back before the others that
    // wait.
    putOff();
    ask(std::move(request));
  }

  void hearAgain(const std::string& player) { refusals_.hearAgain(player); }

  bool isAsked() const { return open_ && !open_->request.outlastsBattle; }
  bool isOpen() const { return open_.has_value(); }

  // A battle, and its end, take the question in sight away. But nobody may miss that the connection is gone, and
  // another player is answered after it, as are those that wait.
  void endQuestions() {
    // Without a connection everything stays as it is, including the dialog that may tell of it.
    if (!GameNetDispatcher::getInstance().isConnect()) return;
    // The waiting questions are marked before the open one is dealt with. If that one outlasts the
    // battle it joins them at the head; otherwise it is dropped without an answer. askNext then
    // shows what may be asked now or waits for the end of the fight.
    for (Question& question : questions_) question.isPutOff = true;
    if (open_ && open_->request.outlastsBattle) putOff();
    // open_ is emptied before the dialog hides, so that nothing the hiding sets off still finds a
    // question open.
    if (std::exchange(open_, std::nullopt)) dialog().hideWnd();
    askNext();
  }

  IconMsgFrame& icons() { return made(icons_, "IconMsgFrame"); }
  MainMenuPushEventFrame& pushes() { return made(pushes_, "MainMenuPushEventFrame"); }
  PublicNoticeFrame& notices() { return made(notices_, "PublicNoticeFrame"); }
  PushEventFrame& offers() {
    if (!offers_) offers_ = make<PushEventFrame>();
    return *offers_;
  }

  // Takes away notices, icons, offers and tips, but leaves the dialog and its questions alone.
  void clear() {
    if (notices_) notices_->clearMsg();
    if (icons_) icons_->clearMsg();
    if (pushes_) pushes_->clearMsg();
    offers_.reset();
    TagTips::getInstance().onClear();
  }

 private:
  template <class T>
  static T& made(Own<T>& frame, const char* name) {
    if (!frame) frame = BaseWnd::create<T>(name);
    return *frame;
  }

  ConfirmFrame& dialog() {
    if (dialog_) return *dialog_;
    // The handlers are set once, when the dialog is made, and serve all questions after that;
    // which one is meant is told by open_.
    made(dialog_, "ConfirmFrame").onAnswer = {&MsgFrames::onAnswer, this};
    dialog_->onWithdrawn = {&MsgFrames::onWithdrawn, this};
    return *dialog_;
  }

  // Another player who asks the same again before he is answered is answered once, for what he has asked last.
  Question* repeatedBy(const ConfirmRequest& request) {
    // Only requests that name an asker can be repeats. Two without one are asked separately, even
    // with the same words.
    if (request.asker.empty()) return nullptr;
    const auto isSame = [&](const Question& other) {
      return other.request.asker == request.asker && other.request.msg == request.msg;
    };
    if (open_ && isSame(*open_)) return &*open_;
    const auto waiting = std::ranges::find_if(questions_, isSame);
    return waiting == questions_.end() ? nullptr : &*waiting;
  }

  void open(Question question) {
    // The question may have waited while the team changed, so its words are formed when it opens.
    if (question.words) question.request.msg = question.words();
    open_ = std::move(question);
    open_->openedAt = GetCurMillSec();
    // The dialog lays itself out from its own copy of the request and must have it before it is
    // shown.
    dialog().setMsgData(open_->request);
    dialog().showWnd();
  }
  void putOff() {
    if (!open_) return;
    questions_.push_front(*std::exchange(open_, std::nullopt));
    dialog().hideWnd();
  }
  // Whoever is not heard any more gets a no to all that he has waiting here.
  void refuse() {
    // The refused ones are moved out first and answered afterwards: an answer may ask a new
    // question, and the queue must not change while erase_if goes through it.
    std::deque<Question> refused;
    std::erase_if(questions_, [&](Question& question) {
      if (!refusals_.areFinal(question.request)) return false;
      refused.push_back(std::move(question));
      return true;
    });
    for (const Question& question : refused) question.request.answer(false);
  }
  void askNext() {
    // What is over leaves without an answer, before refuse says no to the rest that isn't heard.
    // The dialog is checked only after that, since one of those answers may have opened it.
    std::erase_if(questions_, &Question::isOver);
    refuse();
    if (dialog().isVisible() || questions_.empty()) return;
    // The oldest that may be asked now, so a question waiting for the end of a battle does not
    // hold up those behind it.
    const auto next = std::ranges::find_if(questions_, &Question::mayBeAsked);
    // If none of the waiting questions may be asked, a battle must be going on, and the search is
    // taken up again when it ends.
    if (next == questions_.end()) return FightSystem::getInstance().addEndFightHandler({&MsgFrames::askNext, this});
    Question question = std::move(*next);
    questions_.erase(next);
    open(std::move(question));
  }

  void onAnswer(bool result) {
    const auto answered = std::exchange(open_, std::nullopt);  // the answer may ask the next question
    // Noted before the answer is passed on, so that askNext below already refuses what this no has
    // made final.
    if (answered && !result) refusals_.note(answered->request);
    // If the question has become pointless in the meantime, its handler is not called even though
    // the player has pressed a button.
    if (answered && !answered->isOver()) Engine::current().call("answer", [&] { answered->request.answer(result); });
    // Does nothing if the answer itself has opened a new question, because the dialog is visible
    // then.
    askNext();
  }

  void onWithdrawn() {
    // The player has given no answer, so none is passed on and no refusal is noted.
    open_.reset();
    askNext();
  }

  // Ends questions without calling their handlers. The waiting ones go first, so that askNext
  // can't bring up one that the same event has ended.
  void endThose(bool (*isOver)(const Question&)) {
    std::erase_if(questions_, isOver);
    if (!open_ || !isOver(*open_)) return;
    open_.reset();
    dialog().hideWnd();
    askNext();
  }
  void onHidden(const UIHideEvent& args) { endSettled(args.window); }
  void onShown(const UIShowEvent& args) { endSettled(args.window); }
  void endSettled(const BaseWnd* changed) {
    // The dialog's own showing and hiding is left out: it happens in the middle of opening or
    // ending a question.
    if (changed != dialog_.get()) endAllSettled();
  }
  void endAllSettled() {
    constexpr int64_t UNTIL_ANSWER = 2000;
    // A question that is over within two seconds of opening counts as a refusal: opened at 10000,
    // it is noted if found over at 11500, but not at 12000. It has to be noted before endThose
    // empties open_.
    if (open_ && open_->isOver() && GetCurMillSec() < open_->openedAt + UNTIL_ANSWER) refusals_.note(open_->request);
    endThose([](const Question& question) { return question.isOver(); });
  }
  // Whoever has a team of his own wants others to ask.
  void onJoined() {
    const TeamSystem& team = TeamSystem::getInstance();
    // A captain hears everybody again, a member only the one who stands first in the team info.
    team.isCaptain() ? refusals_.hearAllAgain() : hearAgain(team.getTeamInfo().front().name);
  }
  void onTeam() {
    // Comes first, so that no new words are formed for a question that the change has just ended.
    endAllSettled();
    // Drawn anew only if the words differ from those in sight. The dialog holds a copy of the
    // request and has to be given the changed one.
    if (!open_ || !open_->words || !becomes(open_->request.msg, open_->words())) return;
    dialog().setMsgData(open_->request);
    dialog().showAnew();
  }
  // The price in such a question may no longer hold after an activity refresh or a change of the
  // hour, so it is taken away, not answered.
  void onPrices() {
    endThose([](const Question& question) { return question.request.isPrice; });
  }
  // Questions that were asked without a connection, or that only tell something, stay.
  void onNetClose() {
    endThose([](const Question& question) { return question.isOfServer; });
  }
  void onState(const StateEvent& state) {
    if (state.stateType == COMBAT_BASE_STATE) endQuestions();
  }

  void destory() override {
    questions_.clear();  // or the dialog, as it goes, would make room for the next one
    // Emptied while the dialog still exists, so that its hiding finds no open question.
    open_.reset();
    offers_.reset();
    dialog_.reset();
    icons_.reset();
    pushes_.reset();
    notices_.reset();
    Object::destory();
  }

  Own<ConfirmFrame> dialog_;
  Own<IconMsgFrame> icons_;
  Own<MainMenuPushEventFrame> pushes_;
  Own<PublicNoticeFrame> notices_;
  Own<PushEventFrame> offers_;
  std::optional<Question> open_;
  std::deque<Question> questions_;  // that wait, the oldest first
  Refusals refusals_;
};

MsgFrames& frames() { return MsgFrames::getInstance(); }

}  // namespace

void MsgSystem::AddTagTips(const std::string& text, bool once) { TagTips::getInstance().AddNewMsg(text, once); }

void MsgSystem::AddDialogMsgList(ConfirmRequest request) {
  // A question silenced for today is answered with yes at once and never reaches the queue.
  if (!ConfirmFrame::isSilencedToday(request.from)) return frames().ask(std::move(request));
  refuseHaste();
  request.answer(true);
}

void askFirst(ConfirmRequest request) { frames().askFirst(std::move(request)); }

// Keeps the function beside the request: open forms the words from it, and onTeam renews them
// while the question is in sight.
void askOfTeam(ConfirmRequest request, std::function<std::string()> words) {
  frames().ask(Question(std::move(request), std::move(words)));
}

void hearAgain(const std::string& player) { frames().hearAgain(player); }

bool isPlayerAsked() { return frames().isAsked(); }
bool isDialogOpen() { return frames().isOpen(); }

void MsgSystem::endQuestions() { frames().endQuestions(); }

void MsgSystem::ConfirmDialog(const std::string& text, Handler<bool> answer, ConfirmFrom from, float subHeight) {
  AddDialogMsgList({CONFIRM_DIALOG_YES_OR_NO, text, std::move(answer), from, subHeight, {}});
}

void MsgSystem::ConfirmDialog_YES(const std::string& text, Handler<bool> answer, float subHeight) {
  AddDialogMsgList({CONFIRM_DIALOG_YES, text, std::move(answer), {}, subHeight, {}});
}

void MsgSystem::ConfirmDialog_RECHARGE(const std::string& text, Handler<bool> answer, float subHeight) {
  AddDialogMsgList({CONFIRM_DIALOG_FOR_RECHARGE, text, std::move(answer), {}, subHeight, {}});
}

void MsgSystem::onClear() { frames().clear(); }

void MsgSystem::AddPubilcMsg(const std::string& text, int count, int priority) {
  frames().notices().addNewMsg(text, count, priority);
}

int MsgSystem::AddIconMsg(const std::string& title, Handler<> open, Layer layer) {
  return frames().icons().addNewMsg(title, std::move(open), layer);
}
void MsgSystem::RemoveIconMsg(int id) { frames().icons().removeMsg(id); }
void MsgSystem::reShowIconMsg() { frames().icons().resetShowWnd(); }

MainMenuPushEventFrame& MsgSystem::getPushMsgFrame() { return frames().pushes(); }
int MsgSystem::AddPushMsg(PushIcon icon) { return getPushMsgFrame().addNewMsg(std::move(icon)); }
void MsgSystem::RemovePushMsg(int id) { getPushMsgFrame().removeMsg(id); }
void MsgSystem::refreshPushMsgByID(int id, const std::function<void(Frame&)>& update) {
  getPushMsgFrame().refreshMsgByID(id, update);
}
PushEventFrame& MsgSystem::getPushEventMsg() { return frames().offers(); }

void MsgSystem::AddCharacterTipsFrame(const std::string& title, const std::string& content) {
  showCharacterTipsFrame(title, content);
}
void MsgSystem::AddAwardMsg(const std::string& type, int diamonds, int stage, const std::vector<Prize>& items) {
  showConfirmAwardFrame(type, diamonds, stage, items);
}
