/*
 * Lists what the hero's queues have done in the siege, one row per record with a badge, a sentence
 * and the pets that took part. The window asks for the records at each show and every three
 * seconds after that, and CHAMPION_RECORDS refills the list. The same word table also serves a
 * message transform, which turns a place and a code into siege news.
 */
#include "game/logic/activity/WorldChampion.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/NationMap/QueuePets.h"
#include "game/logic/ui/WorldChampion/SiegeTexts.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct SiegeWords {
  std::string_view code;
  const char *key, *badge;
};
// The codes are matched as text. A new kind of news needs a row here, or both readers fall back to
// the wall name without words.
constexpr SiegeWords WORDS[] = {
    {SiegeNews::defence, "NW_WORLD_CHAMPION_CONTENT18", "sheng"},
    {SiegeNews::back, "NW_WORLD_CHAMPION_CONTENT19", "bai"},
    {SiegeNews::defwin, "NW_WORLD_CHAMPION_CONTENT20", "sheng"},
    {SiegeNews::deflost, "NW_WORLD_CHAMPION_CONTENT21", "bai"},
    {SiegeNews::atkwin, "NW_WORLD_CHAMPION_CONTENT22", "sheng"},
    {SiegeNews::atklost, "NW_WORLD_CHAMPION_CONTENT23", "bai"},
};

// "Outer wall 13: taken", of its place in the castle and the word behind it.
const MsgTransform NEWS(29, [](const Value& place, const Value* code, bool& usesNext) {
  std::string text = wallName(wallAt(int(place.whole()))) + ": ";
  // Tells the caller that the code is used up, even when no row of the table matches it. Without a
  // code, the text is just the wall name and a colon.
  usesNext = code;
  // The code in a message is compared in its escaped form, while `fill` compares the record's code
  // as it is.
  for (const SiegeWords& words : WORDS)
    if (code && code->text() == XmlConverter::escape(words.code)) text += Localize_cns(words.key);
  return text;
});

// What the hero's queues have done in the siege.
struct NWWorldChampionFightRecordFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("CHAMPION_RECODE_DLG_TITLE", Layer::Modal);
    CreateElem({scroll("scroll", {25, 80, 600, 760})});
    records.create(elem<Scroll>("scroll"), {.row = {590, 110}, .gap = 10, .below = -10, .none = "ARMIES_NO_FIGHTS"},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 590, 110}),
                       picture("badge", "", {10, 25, 60, 60}),
                       label("text", "ht_18_lc", {84, 3, 496, 28}),
                       control<QueuePets>("pets", {84, 32, 440, 72}),
                   },
                   {&NWWorldChampionFightRecordFrame::fill, this});
    refreshOn(CHAMPION_RECORDS);
    asksEvery = 3;
  }

  void askServer() override { Send<C2G_GUOZHANCST_PLAYER_RECORD>(); }
  void refresh() override { records.show(GetActivity<WorldChampion>().records); }

  static void fill(ElemList& row, const SiegeRecord& record) {
    // Null for an unknown code: the row then gets the "bai" badge and no words between the wall
    // name and the score.
    const SiegeWords* words = findBy(WORDS, &SiegeWords::code, record.code);
    row.get("badge").setImage(words ? words->badge : "bai");
    row.get("text").setTitle(wallName({.x = record.x, .y = record.y}) + " " + (words ? Localize_cns(words->key) : "") +
                             " " + Localize_cns("NW_WORLD_CHAMPION_CONTENT29", record.score));
    row.get<QueuePets>("pets").setFrames("kuang_1");
    row.get<QueuePets>("pets").show(record.helpList);
  }

  RecordList<SiegeRecord> records;
};

REGISTER_WND(NWWorldChampionFightRecordFrame);

}  // namespace
