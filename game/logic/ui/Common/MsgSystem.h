#pragma once

// The one way in which screens and services tell the player something.

#include <deque>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/ConfirmFrame.h"

class MsgSystem : public Singleton<MsgSystem> {
 public:
  static void AddTagTips(const std::string& text);  // a short text that floats above the middle for a moment

  // Questions reach the player one at a time, in the order asked; one asked from inside an answer comes first.
  static void ConfirmDialog(const std::string& text, Handler<bool> answer = {}, ConfirmFrom from = {}, float subHeight = 0);
  static void ConfirmDialog_YES(const std::string& text, Handler<bool> answer = {}, float subHeight = 0);
  static void ConfirmDialog_RECHARGE(const std::string& text, Handler<bool> answer = {}, float subHeight = 0);
  static void AddDialogMsgList(ConfirmRequest request);

  // Formatted texts, shown wherever their record says.
  template <class... Values>
  static void LocalizeTipsHandler(const std::string& key, Values&&... values) {
    show(Localize_info_cns(key), {Value(std::forward<Values>(values))...});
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

  ConfirmFrame& confirmDialog();
  static void onClear();  // of the transient messages; a question stays

 private:
  static bool show(const TextRecord* record, std::vector<Value> arguments);
  void OpenNextConfirmDialog(ConfirmRequest request);
  void DialogCallBack(bool result);

  Own<ConfirmFrame> confirmDialog_;
  std::deque<ConfirmRequest> confirmDialogMsgList;  // the oldest first
};

// How one kind of argument becomes words: an item's entry its name, a pet's entry its coloured name. The feature that owns
// the data registers the kind. `next` is the argument behind it, which a conversion may use up.
struct MsgTransform {
  using Convert = std::function<std::optional<Value>(const Value& argument, const Value* next, bool& usesNext)>;
  MsgTransform(int kind, Convert convert);
  static const Convert* find(int kind);
};

// Where a text of one show value appears, beside the outputs that MsgSystem has itself.
struct MsgOutput {
  using Put = std::function<void(const std::string& text, int count, int priority)>;
  MsgOutput(int show, Put put);
  static const Put* find(int show);
};
