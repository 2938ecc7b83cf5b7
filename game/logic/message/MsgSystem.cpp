/*
 * Turns a text record and its arguments into finished words and hands them to the outputs that the
 * record lists. A result code or key leads to a record, AnalyzeMsg fills it in, and
 * SelectShowHandle runs once for each of its show values. Conversions and extra outputs come from
 * two registries, filled by static objects here and in other features. The yes-only questions are
 * built here too, on top of the general dialog.
 */
#include "game/logic/message/MsgSystem.h"

#include <ctime>

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/text/Figures.h"
#include "launch/framework/Log.h"

namespace {

// The second argument of a text, if its kind is 10, finds its pattern at 101.
constexpr int DATE_KIND = 10, DATE_PATTERN = 99;  // a date's pattern stands at 99 and its position

// Built at the first call, so that static objects in other files can register themselves whichever
// file is initialised first.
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
  bool tip = false, tipFirst = false;
};
// The table is searched to its end, as a value may have several rows: 12 writes to SYSTEM, then to
// FACTION with a tip. For 8 the tip comes before the chat line.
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
    {12, SYSTEM},
    {12, FACTION, true},
};

Value date(const Value& seconds, const Value& pattern) {
  // Without a pattern the bare seconds go into the text. A result that does not fit the buffer
  // makes strftime return 0, which gives an empty word.
  if (!pattern.isText()) return seconds;
  const std::tm parts = onDevice(seconds.whole());
  char text[128];
  return std::string(text, std::strftime(text, sizeof text, pattern.text().c_str(), &parts));
}

const MsgTransform CAMP(4, [](const Value& camp, const Value*, bool&) {
  return Localize_cns(format("TEAM_ZHENYING_%d", camp));
});
const MsgTransform BOSS(5, [](const Value&, const Value*, bool&) { return "Boss"; });
const MsgTransform MAP(6, [](const Value&, const Value*, bool&) { return "mapname"; });
// The separator follows each word that is there; an empty one stays empty and leaves no stray
// separator.
const MsgTransform LISTED(18, [](const Value& text, const Value*, bool&) {
  return text.text().empty() ? Value(text) : Value(text.text() + Localize_cns("DOUHAO"));
});
const MsgTransform RATING(22,
                          [](const Value& n, const Value*, bool&) { return Localize_cns(format("PINJIA_TXT%d", n)); });

// The wrapper carries the object of the wrapped handler, so that it lapses together with it. A no
// is dropped here.
Handler<bool> atYes(const Handler<>& yes) {
  return {[yes](bool sure) {
            if (sure) yes();
          },
          yes.object()};
}

const MsgOutput LOUDSPEAKER(4, [](const std::string& text, int count, int priority) {
  MsgSystem::AddPubilcMsg(text, count, priority);
});
const MsgOutput WITHOUT_CHANNEL(21, [](const std::string& text, int, int) { Chat_AddChannelMsg(NO_CHANNEL, text); });
const MsgOutput SCREEN(5, [](const std::string& text, int, int) { MsgSystem::ShowScreenTips(text); });

}  // namespace

void tellOfHaste() { MsgSystem::AddTagTips(Localize_cns("TAPPED_IN_HASTE"), true); }

// Leaves by an exception, so nothing behind the call runs for a hasty tap; call it before anything
// is changed.
void refuseHaste() {
  if (!Engine::current().gui.isHasty()) return;
  tellOfHaste();
  throw engine::Enough();
}

void ask(const std::string& question, ConfirmFrom from, Handler<> yes) {
  MsgSystem::ConfirmDialog(question, atYes(yes), from);
}
void ask(const std::string& question, Handler<> yes) { ask(question, ConfirmFrom{}, std::move(yes)); }
// Fills the request itself, since ConfirmDialog has no parameter for isPrice.
void askPrice(const std::string& question, ConfirmFrom from, Handler<> yes) {
  MsgSystem::AddDialogMsgList({.msg = question, .answer = atYes(yes), .from = from, .isPrice = true});
}
void askPrice(const std::string& question, Handler<> yes) { askPrice(question, ConfirmFrom{}, std::move(yes)); }

// emplace keeps what is there already: a second conversion for the same kind has no effect.
MsgTransform::MsgTransform(int kind, Convert convert) { transforms().emplace(kind, std::move(convert)); }

const MsgTransform::Convert* MsgTransform::find(int kind) { return valueAt(transforms(), kind); }

MsgOutput::MsgOutput(int show, Put put) { outputs().emplace(show, std::move(put)); }

const MsgOutput::Put* MsgOutput::find(int show) { return valueAt(outputs(), show); }

std::optional<std::string> MsgSystem::AnalyzeMsg(std::vector<Value> arguments, const TextRecord& record) {
  // Without arguments the text is returned unformatted, just as the record has it.
  if (arguments.empty()) return record.msg;
  std::vector<Value> words;
  for (size_t i = 0; i < arguments.size(); ++i) {
    // The record counts arguments from 1. The position is that of the argument, not of the word,
    // so it stays right after a conversion has used up two arguments.
    const int position = int(i) + 1;
    const auto kind = record.transform.find(position);
    const Value& argument = arguments[i];
    if (kind == record.transform.end() || argument.isNothing()) {
      words.push_back(argument);
    } else if (kind->second.whole() == DATE_KIND) {
      const auto pattern = record.transform.find(DATE_PATTERN + position);
      words.push_back(pattern == record.transform.end() ? argument : date(argument, pattern->second));
    } else if (const auto* convert = MsgTransform::find(int(kind->second.whole()))) {
      bool usesNext = false;
      std::optional<Value> word =
          (*convert)(argument, i + 1 < arguments.size() ? &arguments[i + 1] : nullptr, usesNext);
      // One argument that cannot be converted drops the whole text, and the caller learns of it by
      // the empty optional.
      if (!word) {
        Log::Error("MsgSystem.NetTipsHandler entryID %d error", argument);
        return std::nullopt;
      }
      words.push_back(std::move(*word));
      // Skips the argument that the conversion has used up: of three arguments, where the first
      // takes the second along, two words remain.
      i += usesNext;
    } else {
      words.push_back(argument);
    }
  }
  return formatList(record.msg, words);
}

void MsgSystem::SelectShowHandle(int show, const std::string& text, int count, int priority) {
  // A registered output comes before everything below: for its show value neither the dialog nor
  // the table is reached.
  if (const auto* put = MsgOutput::find(show)) return (*put)(text, count, priority);
  if (show == 3) return AddDialogMsgList({.dialogType = CONFIRM_DIALOG_YES, .msg = text, .outlastsBattle = true});
  for (const Output& output : OUTPUTS) {
    if (output.show != show) continue;
    if (output.tip && output.tipFirst) AddTagTips(text);
    if (output.channel) Chat_AddChannelMsg(output.channel, text);
    if (output.tip && !output.tipFirst) AddTagTips(text);
  }
}

// False means only that an argument could not be converted. A missing record counts as shown,
// which lets NetTipsHandler go on to its event.
bool MsgSystem::show(const TextRecord* record, std::vector<Value> arguments) {
  if (!record) return true;
  const auto text = AnalyzeMsg(std::move(arguments), *record);
  if (!text) return false;
  for (int output : record->show) SelectShowHandle(output, *text, record->count, record->priority);
  return true;
}

void MsgSystem::tell(const std::string& key, std::vector<Value> arguments) {
  const TextRecord* record = Localize_info_cns(key);
  if (!record) Log::Error("there is no text %s", key);
  show(record, std::move(arguments));
}

void MsgSystem::NetTipsHandler(int resultCode, std::vector<Value> arguments) {
  if (!resultCode) return;  // all went well
  const TextRecord* record = Localize_netMsg_i(resultCode);
  if (!record) Log::Error("MsgSystem.NetTipsHandler there is no text for the result %d", resultCode);
  // The event goes out for a code without a text as well, so listeners still hear of the result; a
  // failed conversion holds it back.
  if (show(record, std::move(arguments))) FireEvent(NET_RESULT, {.code = resultCode});
}

// Gives the text back instead of showing it. An unknown code yields a conspicuous filler that ends
// in the number, a failed conversion an empty text.
std::string MsgSystem::TransNetTips(int resultCode, std::vector<Value> arguments) {
  const TextRecord* record = Localize_netMsg_i(resultCode);
  if (!record) return "ZZZZZZzzzzzzzzzzz   " + std::to_string(resultCode);
  return AnalyzeMsg(std::move(arguments), *record).value_or("");
}
