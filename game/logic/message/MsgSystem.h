#pragma once

// The one way in which screens and services tell the player something, and ask. The windows that show it are in
// game/logic/ui/Common.

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/gui/Gui.h"
#include "game/logic/text/Localize.h"
#include "launch/framework/EventManager.h"

struct Prize;

struct NetResult {
  int code = 0;
};
inline constexpr Event<NetResult> NET_RESULT{"NET_RESULT"};  // the player has been told; features play their sounds

enum ConfirmType : int { CONFIRM_DIALOG_YES_OR_NO = 1, CONFIRM_DIALOG_YES = 2, CONFIRM_DIALOG_FOR_RECHARGE = 3 };

// Names a question that the player may silence for the rest of the day. Each feature declares its own. A yes to a price
// is none to a higher one: what does not always cost the same says how much it is now, and what may take any amount
// cannot be silenced. Nor can what a yes would be of no use for: where that may happen, `askUnlessVain` asks.
struct ConfirmFrom {
  const char* tag = nullptr;
  int64_t price = 0;
  constexpr ConfirmFrom at(int64_t now) const { return {tag, now}; }
};

// A question to the player. Its answer is a handler, best a lambda that carries the question's subject; when its object
// is gone by then, nobody is called. The question ends unanswered as soon as nobody waits for the answer any more: the
// window that asks has closed, or the server is gone. A battle ends the one in sight, unless another player waits;
// those behind it follow after the battle. What he has just to read needs no server.
struct ConfirmRequest {
  ConfirmType dialogType = CONFIRM_DIALOG_YES_OR_NO;
  std::string msg;
  Handler<bool> answer;
  ConfirmFrom from;
  float subHeight = 0;                        // how much lower the box is made
  Handler<class ConfirmFrame&> onDialogShow;  // may retitle the buttons
  bool noActs = false;                        // too much for the key back, which takes the question away unanswered
  bool outlastsBattle = false;                // another player waits, and a battle only puts it off
  std::string asker = {};                     // that player, who may not ask the same again and again
  bool isPrice = false;                       // which may change at a full hour, and with the offers: it ends then
  std::function<bool()> isSettled = {};       // nobody waits any more for another reason
};

struct MsgSystem {
  // A short text that floats above the middle for a moment; one that may be told again and again stands there once.
  static void AddTagTips(const std::string& text, bool once = false);

  // Questions reach the player one at a time, in the order asked; one asked from inside an answer comes first.
  static void ConfirmDialog(const std::string& text, Handler<bool> answer = {}, ConfirmFrom from = {},
                            float subHeight = 0);
  static void ConfirmDialog_YES(const std::string& text, Handler<bool> answer = {}, float subHeight = 0);
  static void ConfirmDialog_RECHARGE(const std::string& text, Handler<bool> answer = {}, float subHeight = 0);
  static void AddDialogMsgList(ConfirmRequest request);
  static void endQuestions();  // for a battle comes first

  // Formatted texts, shown wherever their record says.
  template <class... Values>
  static void LocalizeTipsHandler(const std::string& key, Values&&... values) {
    tell(key, {Value(std::forward<Values>(values))...});
  }
  static void NetTipsHandler(int resultCode, std::vector<Value> arguments = {});
  static std::string TransNetTips(int resultCode, std::vector<Value> arguments = {});

  // Fills a record's text; nothing when an argument names something that does not exist.
  static std::optional<std::string> AnalyzeMsg(std::vector<Value> arguments, const TextRecord& record);
  static void SelectShowHandle(int show, const std::string& text, int count, int priority);

  // A banner across the upper part of the screen.
  static void ShowScreenTips(const std::string& text, int milliseconds = 10000);
  static void UpdateScreenTips(const std::string& text);
  static void HideScreenTips();

  static void AddPubilcMsg(const std::string& text, int count = 1, int priority = 0);  // scrolls across the top
  // A notice icon above the bottom of the map; gives its id.
  static int AddIconMsg(const std::string& title, Handler<> open, Layer layer = Layer::Bottom);
  static void RemoveIconMsg(int id);
  static void reShowIconMsg();
  static int AddPushMsg(struct PushIcon icon);  // an offer at the right edge of the map; gives its id
  static void RemovePushMsg(int id);
  static void refreshPushMsgByID(int id, const std::function<void(Frame&)>& update);
  static class MainMenuPushEventFrame& getPushMsgFrame();
  static class PushEventFrame& getPushEventMsg();  // which offers stand there
  static void AddCharacterTipsFrame(const std::string& title, const std::string& content);
  static void AddAwardMsg(const std::string& type, int diamonds, int stage, const std::vector<Prize>& items);

  static void onClear();  // of what was told and asked while an account played

 private:
  static void tell(const std::string& key, std::vector<Value> arguments);
  static bool show(const TextRecord* record, std::vector<Value> arguments);
};

// Tells the player a text, with its values if it has some: tip("CHAT_ERROR_TOO_LONG").
template <class... Values>
void tip(std::string_view key, Values&&... values) {
  MsgSystem::AddTagTips(Localize_cns(key, std::forward<Values>(values)...));
}

void tellOfHaste();

// Ends the click of a hasty finger, and tells the player why. Orders and doors call it by themselves when they are
// sent; whatever decides before that, or without the server, calls it first.
void refuseHaste();

// A question that calls its answer at a yes alone: ask(Localize_cns("SURE_TO_EXIT"), {&QuizFrame::leave, this}).
void ask(const std::string& question, Handler<> yes);
void ask(const std::string& question, ConfirmFrom from, Handler<> yes);  // the player may silence it
// The same for a price that is another one when the hour or an offer has passed: the question ends with it.
void askPrice(const std::string& question, Handler<> yes);
void askPrice(const std::string& question, ConfirmFrom from, Handler<> yes);

// Registers how one kind of argument becomes words: an item's entry its name, a pet's entry its coloured name. `next`
// is the argument behind it, which a conversion may use up.
struct MsgTransform {
  using Convert = std::function<std::optional<Value>(const Value& argument, const Value* next, bool& usesNext)>;
  MsgTransform(int kind, Convert convert);
  static const Convert* find(int kind);
};

// Registers where a text of one show value appears, beside the outputs that MsgSystem has itself.
struct MsgOutput {
  using Put = std::function<void(const std::string& text, int count, int priority)>;
  MsgOutput(int show, Put put);
  static const Put* find(int show);
};
