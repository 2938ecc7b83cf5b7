/*
 * Turns text records and their arguments into messages for the player and sends each to the places
 * its record lists. NetTipsHandler looks up a record, AnalyzeMsg fills its text, and
 * SelectShowHandle runs once per show value, trying registered outputs before the built-in ones.
 * Conversions and outputs enter two maps while static objects are constructed, here and in other
 * source files such as PublicNoticeFrame.cpp. Questions take a separate path through one shared
 * dialog and a queue that moves on after an answer.
 */
#include "game/logic/ui/Common/MsgSystem.h"

#include <ctime>

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/activity/CampWar.h"
#include "game/logic/activity/FinalBoss.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/ui/Common/CharacterTipsFrame.h"
#include "game/logic/ui/Common/ConfirmAwardFrame.h"
#include "game/logic/ui/Common/PushEventFrame.h"
#include "game/logic/ui/Common/TagTips.h"
#include "game/logic/ui/WngMrg.h"
#include "launch/framework/Log.h"

namespace {

constexpr int DATE_KIND = 10, DATE_PATTERN = 99;  // a date's pattern stands at 99 and its position

// The map lives inside the function because constructors of static objects fill it, and those of
// different source files run in no fixed order. The first caller creates it, whichever that is.
std::map<int, MsgTransform::Convert>& transforms() {
  static std::map<int, MsgTransform::Convert> all;
  return all;
}

std::map<int, MsgOutput::Put>& outputs() {
  static std::map<int, MsgOutput::Put> all;
  return all;
}

// What a show value means for the chat channel and for the tag tip.
struct Output {
  int show;
  int channel = NO_CHANNEL;
  // tipFirst counts only together with tip: it puts the tag tip before the chat line, as for show
  // value 8, instead of after it.
  bool tip = false, tipFirst = false;
};
constexpr Output OUTPUTS[] = {
    {1, SYSTEM},
    {2, NO_CHANNEL, true},
    {6, SWORN},
    {7, WORLD},
    {8, SYSTEM, true, true},
    {9, FACTION, true},
    {10, FACTION},
    {13, TEAM, true},
    {14, AUCTION},
    {15, RUMOR},
    {16, RUMOR, true},
    {17, TEAM},
    {18, TEAM, true},
    {19, SCHOOL},
    {20, SCHOOL, true},
    {26, UNION},
    {27, UNION, true},
    {11, SYSTEM},
    {12, FACTION, true},
};

// Without a text pattern the seconds come back unconverted. A result that does not fit the 128
// bytes makes strftime return 0, so the word becomes an empty text.
Value date(const Value& seconds, const Value& pattern) {
  if (!pattern.isText()) return seconds;
  const std::tm parts = Engine::current().clock.local(seconds.whole());
  char text[128];
  return std::string(text, std::strftime(text, sizeof text, pattern.text().c_str(), &parts));
}

const MsgTransform CAMP(4, [](const Value& camp, const Value*, bool&) {
  return Localize_cns(format("TEAM_ZHENYING_%d", camp));
});
const MsgTransform BOSS(5, [](const Value&, const Value*, bool&) { return "Boss"; });
const MsgTransform MAP(6, [](const Value&, const Value*, bool&) { return "mapname"; });
// The text keys are offset by ten: an argument of 3 reads HUNDUNSHIJIE13.
const MsgTransform CHAOS(17, [](const Value& n, const Value*, bool&) {
  return Localize_cns(format("HUNDUNSHIJIE%d", 10 + n.whole()));
});
// A filled entry brings its own separator behind it and an empty one stays empty, so a record can
// place several of these side by side without stray separators.
const MsgTransform LISTED(18, [](const Value& text, const Value*, bool&) {
  return text.text().empty() ? Value(text) : Value(text.text() + Localize_cns("DOUHAO"));
});
const MsgTransform STAGE(11, [](const Value& stage, const Value*, bool&) {
  return CampaignSystem::getInstance().getCampaignName(int(stage.whole()));
});
// A side that is neither of the two passes through as it came, so the text then shows the raw
// value.
const MsgTransform CAMP_WAR_SIDE(19, [](const Value& side, const Value*, bool&) {
  if (side.whole() == MONV) return Value(Localize_cns("CAMPWAR_MONVBING"));
  if (side.whole() == NVWANG) return Value(Localize_cns("CAMPWAR_NVWANGBING"));
  return side;
});
const MsgTransform RATING(22,
                          [](const Value& n, const Value*, bool&) { return Localize_cns(format("PINJIA_TXT%d", n)); });

const MsgOutput LOUDSPEAKER(4, [](const std::string& text, int count, int priority) {
  MsgSystem::AddPubilcMsg(text, count, priority);
});
const MsgOutput SCREEN(5, [](const std::string& text, int, int) { MsgSystem::ShowScreenTips(text); });
const MsgOutput DUNGEON(23, [](const std::string& text, int, int) {
  GetActivity<BrokenHistory>().refreshTipsContent(text);
});
const MsgOutput GREAT_BOSS(24, [](const std::string& text, int, int) {
  GetActivity<FinalBoss>().refreshTipsContent(text);
});

}  // namespace

// emplace keeps what is already there: if a kind is registered twice, the conversion that was
// constructed first stays in force.
MsgTransform::MsgTransform(int kind, Convert convert) { transforms().emplace(kind, std::move(convert)); }

const MsgTransform::Convert* MsgTransform::find(int kind) {
  return valueAt(transforms(), kind);
}

MsgOutput::MsgOutput(int show, Put put) { outputs().emplace(show, std::move(put)); }

const MsgOutput::Put* MsgOutput::find(int show) {
  return valueAt(outputs(), show);
}

void MsgSystem::AddTagTips(const std::string& text) { TagTips::getInstance().AddNewMsg(text); }

// For a silenced question the answer runs with true before this call returns, so a caller must
// have its state ready before asking.
void MsgSystem::ConfirmDialog(const std::string& text, Handler<bool> answer, ConfirmFrom from, float subHeight) {
  if (ConfirmFrame::isSilencedToday(from)) return answer(true);
  AddDialogMsgList({CONFIRM_DIALOG_YES_OR_NO, text, std::move(answer), from, subHeight, {}});
}

void MsgSystem::ConfirmDialog_YES(const std::string& text, Handler<bool> answer, float subHeight) {
  AddDialogMsgList({CONFIRM_DIALOG_YES, text, std::move(answer), {}, subHeight, {}});
}

void MsgSystem::ConfirmDialog_RECHARGE(const std::string& text, Handler<bool> answer, float subHeight) {
  AddDialogMsgList({CONFIRM_DIALOG_FOR_RECHARGE, text, std::move(answer), {}, subHeight, {}});
}

// The dialog is made on first use and its callback is set just once, then reused for each
// question. Whatever a single question needs must therefore travel in its ConfirmRequest.
ConfirmFrame& MsgSystem::confirmDialog() {
  if (!confirmDialog_) {
    confirmDialog_ = BaseWnd::create<ConfirmFrame>("ConfirmFrame");
    confirmDialog_->onAnswer = {&MsgSystem::DialogCallBack, this};
  }
  return *confirmDialog_;
}

// The dialog's visibility decides between showing and queueing. All three kinds of question pass
// through here, so they share one order.
void MsgSystem::AddDialogMsgList(ConfirmRequest request) {
  MsgSystem& self = getInstance();
  if (self.confirmDialog().isVisible())
    self.confirmDialogMsgList.push_back(std::move(request));
  else
    self.OpenNextConfirmDialog(std::move(request));
}

void MsgSystem::OpenNextConfirmDialog(ConfirmRequest request) {
  confirmDialog().setMsgData(std::move(request));
  confirmDialog().showWnd();
}

// Runs the answer, then shows the oldest waiting question, unless the answer has already opened
// one. With B waiting, an answer to A that asks C shows C at once, and B follows when C is
// answered. This relies on the dialog being hidden by the time the answer runs; otherwise C would
// queue behind B.
void MsgSystem::DialogCallBack(bool result) {
  const Handler<bool> answer = confirmDialog().request().answer;  // the answer may ask the next question
  Engine::current().call("answer", [&] { answer(result); });
  if (confirmDialog().isVisible() || confirmDialogMsgList.empty()) return;
  ConfirmRequest next = std::move(confirmDialogMsgList.front());
  confirmDialogMsgList.pop_front();
  OpenNextConfirmDialog(std::move(next));
}

// Builds the list of words that fills the record's text. The record's transform map is keyed by
// argument position, counted from 1. An argument without a kind, with an unregistered kind or
// holding nothing goes in unchanged. With no arguments at all the text is returned without
// formatting, so its placeholders stay as written.
std::optional<std::string> MsgSystem::AnalyzeMsg(std::vector<Value> arguments, const TextRecord& record) {
  if (arguments.empty()) return record.msg;
  std::vector<Value> words;
  for (size_t i = 0; i < arguments.size(); ++i) {
    const int position = int(i) + 1;
    const auto kind = record.transform.find(position);
    const Value& argument = arguments[i];
    if (kind == record.transform.end() || argument.isNothing()) {
      words.push_back(argument);
    } else if (kind->second.whole() == DATE_KIND) {
      // The pattern shares the map with the kinds: for the second argument the kind stands under 2
      // and the pattern under 101.
      const auto pattern = record.transform.find(DATE_PATTERN + position);
      words.push_back(pattern == record.transform.end() ? argument : date(argument, pattern->second));
    } else if (const auto* convert = MsgTransform::find(int(kind->second.whole()))) {
      bool usesNext = false;
      std::optional<Value> word =
          (*convert)(argument, i + 1 < arguments.size() ? &arguments[i + 1] : nullptr, usesNext);
      // One failed conversion gives up the whole text, so the player never sees a sentence with a
      // hole in it.
      if (!word) {
        Log::Error("MsgSystem.NetTipsHandler entryID %d error", argument);
        return std::nullopt;
      }
      words.push_back(std::move(*word));
      // Skips the argument that the conversion used up. Kinds still go by argument position: if
      // the first of three arguments takes the second, the third is looked up under 3 but becomes
      // the second word.
      i += usesNext;
    } else {
      words.push_back(argument);
    }
  }
  return formatList(record.msg, words);
}

// A registered output wins over the built-in handling of the same show value and ends the search.
// A value that is neither registered, 3, nor in the table shows nothing.
void MsgSystem::SelectShowHandle(int show, const std::string& text, int count, int priority) {
  if (const auto* put = MsgOutput::find(show)) return (*put)(text, count, priority);
  if (show == 3) return ConfirmDialog_YES(text);
  for (const Output& output : OUTPUTS) {
    if (output.show != show) continue;
    if (output.tip && output.tipFirst) AddTagTips(text);
    if (output.channel) Chat_AddChannelMsg(output.channel, text);
    if (output.tip && !output.tipFirst) AddTagTips(text);
  }
}

// Returns false only when an argument could not be converted. A missing record counts as success,
// though nothing is shown.
bool MsgSystem::show(const TextRecord* record, std::vector<Value> arguments) {
  if (!record) return true;
  const auto text = AnalyzeMsg(std::move(arguments), *record);
  if (!text) return false;
  for (int output : record->show) SelectShowHandle(output, *text, record->count, record->priority);
  return true;
}

// NET_RESULT goes out after the texts, and also for a code that has no record, so listeners can
// rely on it for codes without words. A failed conversion holds it back.
void MsgSystem::NetTipsHandler(int resultCode, std::vector<Value> arguments) {
  if (show(Localize_netMsg_i(resultCode), std::move(arguments))) FireEvent(NET_RESULT, {.code = resultCode});
}

// Only returns the text: nothing is shown and no event fires. An unknown code gives a visible
// filler ending in the number, while a failed conversion gives an empty text.
std::string MsgSystem::TransNetTips(int resultCode, std::vector<Value> arguments) {
  const TextRecord* record = Localize_netMsg_i(resultCode);
  if (!record) return "ZZZZZZzzzzzzzzzzz   " + std::to_string(resultCode);
  return AnalyzeMsg(std::move(arguments), *record).value_or("");
}

void MsgSystem::destory() {
  pushEvents_.reset();
  confirmDialog_.reset();
  icons_.reset();
  pushes_.reset();
  notices_.reset();
  Object::destory();
}

// Each window is checked first, so that clearing does not create one merely to empty it.
void MsgSystem::onClear() {
  const MsgSystem& self = getInstance();
  if (self.notices_) self.notices_->clearMsg();
  if (self.icons_) self.icons_->clearMsg();
  if (self.pushes_) self.pushes_->clearMsg();
  if (self.pushEvents_) getPushEventMsg().onClear();
  TagTips::getInstance().onClear();
}

void MsgSystem::AddPubilcMsg(const std::string& text, int count, int priority) {
  own(&MsgSystem::notices_, "PublicNoticeFrame").addNewMsg(text, count, priority);
}
int MsgSystem::AddIconMsg(Handler<> open, Layer layer) {
  return own(&MsgSystem::icons_, "IconMsgFrame").addNewMsg(std::move(open), layer);
}
void MsgSystem::RemoveIconMsg(int id) { own(&MsgSystem::icons_, "IconMsgFrame").removeMsg(id); }
void MsgSystem::reShowIconMsg() {
  if (getInstance().icons_) getInstance().icons_->resetShowWnd();
}

MainMenuPushEventFrame& MsgSystem::getPushMsgFrame() { return own(&MsgSystem::pushes_, "MainMenuPushEventFrame"); }
int MsgSystem::AddPushMsg(PushIcon icon) { return getPushMsgFrame().addNewMsg(std::move(icon)); }
void MsgSystem::RemovePushMsg(int id) { getPushMsgFrame().removeMsg(id); }
void MsgSystem::refreshPushMsgByID(int id, const std::function<void(Frame&)>& update) {
  getPushMsgFrame().refreshMsgByID(id, update);
}

// The field holds a plain Object; the cast is valid because the object put there is a
// PushEventFrame.
PushEventFrame& MsgSystem::getPushEventMsg() {
  Own<Object>& made = getInstance().pushEvents_;
  if (!made) made = make<PushEventFrame>();
  return static_cast<PushEventFrame&>(*made);
}

void MsgSystem::AddCharacterTipsFrame(const std::string& title, const std::string& content) {
  getWindow<wnd::CharacterTipsFrame>()->showTips(title, content);
}
void MsgSystem::AddAwardMsg(const std::string& type, int diamonds, int stage) {
  getWindow<wnd::ConfirmAwardFrame>()->addAwardInfo(type, diamonds, stage);
}
