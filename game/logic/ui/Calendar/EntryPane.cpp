/*
 * Lays out a pane from a Face that the subclass hands to build(), and fills its prize row from a
 * table. While the pane is shown, a clock calls tick(), which passes the calendar row and the
 * server's local time to the subclass's showTime(). From there showState() can set the line of
 * text, the button and its glow. build() must run before the first tick, since calendar_ is empty
 * until then.
 */
#include "game/logic/ui/Calendar/EntryPane.h"

#include "game/logic/activity/ActivityState.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/Rules.h"
#include "rules/Tables.h"

namespace {

struct ActivityPrizePreviewConfig {
  std::string key;
  std::vector<std::vector<int>> prize;  // items: the first list counts
  FIELDS(key, prize)
};

}  // namespace

void EntryPane::build(const Face& face) {
  // These are bare pointers into the face, so the strings must outlive the pane, as literals do.
  rules_ = face.rules;
  calendar_ = face.calendar;
  glows_ = face.glows;
  CreateElem({
      picture("background", face.picture, {0, 0, 600, 330}),
      button("Prize_btn", "TKZTshuoMing", {540, 10, 50, 50}, &EntryPane::onOpenExpalin),
      label("rules_title", "ht_18_cc_stroke", {525, 62, 80, 26}).fits().untouched(),
      panel("state", "zhiTiao", {60, 346, 480, 48}),
      label("time", "ht_24_cc_stroke", {0, 0, 480, 48}).in("state").colour("gold"),
      panel("prizes", "tips", {0, 410, 600, 272}),
      area("prize_box", {24, 12, 552, 248}).in("prizes"),
      label("prizes_title", "ht_22_lc_stroke", {0, 0, 550, 34}).in("prize_box").says("PRIZE_EXPLAIN1").colour("gold"),
      richText("words", {0, 40, 552, 88}).in("prize_box"),
      control<IconRow<ItemIcon>>("prize", {face.icons.x, face.icons.y, 540, 86}).in("prize_box"),
      button("Enter_btn", "anNiu2_default", {180, 690, 240, 80}, &EntryPane::onEnter).says(face.enterKey),
      rowOf(ANIM_BOX, "Enter_anmiation", {180, 690, 240, 80}).untouched(),
  });
  AddRdContent(elem<RichDisplayer>("words"), Localize_cns(face.words),
               {.defalut_font = "ht_24_lc_stroke", .default_color = "oldlace"});
  if (*face.rulesTitle) elem("rules_title").setTitle(Localize_cns(face.rulesTitle));
  const auto& previews = tableRows<ActivityPrizePreviewConfig>("Activity/ActivityPrizePreviewConfig.csv");
  std::vector<Prize> prizes;
  // A key that the table lacks, or a row without lists, leaves the prizes empty.
  if (const auto* row = findBy(previews, &ActivityPrizePreviewConfig::key, std::string(face.prizes)))
    for (const int entry : row->prize.empty() ? std::vector<int>() : row->prize.front()) prizes.push_back({entry});
  auto& icons = elem<IconRow<ItemIcon>>("prize");
  // n icons take n sides and n - 1 gaps, so this side fills the width exactly. With a gap of 10,
  // six icons across 540 get 550 / 6 - 10, about 81.7 each.
  if (prizes.size() > 5) icons.side = (icons.w() + icons.gap) / float(prizes.size()) - icons.gap;  // all have room
  icons.show(prizes);
}

void EntryPane::onShow() { clock_.start(1000, &EntryPane::tick, this, true); }
void EntryPane::tick() { showTime(calendarRow(calendar_), Engine::current().clock.local(GetServerTime())); }

void EntryPane::showState(const std::string& text, bool open) {
  elem("time").setTitle(text);
  // One reason is enough for grey: the activity is closed, or the hero is below its level.
  elem("Enter_btn").setGrey(!open || !isOldEnoughFor(calendarRow(calendar_)));
  auto& glow = elem<AnimBox>("Enter_anmiation");
  glow.setVisible(open && glows_);
  glow.isVisible() ? glow.play("guideFang") : glow.stop();
}

void EntryPane::onOpenExpalin() { showRules(rules_); }
