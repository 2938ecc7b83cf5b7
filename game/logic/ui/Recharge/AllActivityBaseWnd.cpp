/*
 * Gives the offer pages their common header, end time and text. Pages call buildHeader first,
 * since showEnd, tell and tellToday write into the controls it makes. The offer is looked up anew
 * on each call, so a page sees at once when it changes or goes.
 */
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"

#include "engine/Engine.h"
#include "engine/text/Fonts.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"

const RechargeOffer& AllActivityBaseWnd::offer() const {
  // An offer that is gone yields this empty one, so callers get a valid reference and need no null
  // check; isOff knows it by its empty key.
  static const RechargeOffer NONE;
  const RechargeOffer* offer = RechargeOffers::getInstance().getRechargeActivityInfo(record(), key_);
  return offer ? *offer : NONE;
}

bool AllActivityBaseWnd::isOver() const { return GetServerTime() >= offer().etime; }

void AllActivityBaseWnd::buildHeader() {
  CreateElem({
      panel("header", "hdxt_bg8", {10, 0, WIDTH, HEADER - 8}),
      panel("rule", "tips_hengTiao", {10, 0, WIDTH, 4}).repeatedDown(2, 2, {0, HEADER - 12}),
      label("tips", "ht_22_lc_stroke", {30, 10, 240, 34}).says("CHONGZHIHINI").colour("gold"),
      label("tips_time", "ht_20_lc", {0, 10, 200, 34}).says(leadsToShop() ? "CHONGZHIHINI" : "").colour("lime"),
      label("tips_statue", "ht_20_rc", {250, 10, 360, 34}).colour("cyan"),
      richText("info", {30, 54, 580, 120}),
      scroll("scroll", {10, HEADER, WIDTH, 644 - HEADER}),
  });
  putBeside("tips", "tips_time");
}

void AllActivityBaseWnd::showEnd(int64_t moment, const char* over) {
  // A page that passes null for `over` keeps showing the date even after the end.
  const bool saysOver = over && isOver();
  if (!offer().etime && !saysOver) return;
  elem("tips").setTitle(Localize_cns(saysOver ? over : "ALL_ACTIVITY_CONTENT2"));
  elem("tips_time")
      .setTitle(saysOver ? ""
                : moment ? Localize_cns("ALL_ACTIVITY_CONTENT6", momentOf(moment))
                         : Localize_cns("ALL_ACTIVITY_CONTENT3", dateOf(offer().etime)));
  // The words before it may have changed their width, so the time has to be placed again.
  putBeside("tips", "tips_time");
  askAfter(offer().etime);
}

void AllActivityBaseWnd::putBeside(const char* words, const char* control) {
  Fonts& fonts = Engine::current().fonts;
  const Control& before = elem(words);
  // The end is measured from the text, not from the label's width: words 100 wide at x 30 put the
  // control at 138. Controls of different heights share a middle line.
  const float end = before.x() + fonts.width(fonts.named(before.font()), before.title());
  elem(control).setPos(end + 8, before.y() + (before.h() - elem(control).h()) / 2);
}

void AllActivityBaseWnd::tell(const std::string& text) {
  AddRdContent(elem<RichDisplayer>("info"), text, {.defalut_font = "ht_24_lc", .default_color = "white"});
}

void AllActivityBaseWnd::tellToday(const std::string& text) {
  AddRdContent(elem<RichDisplayer>("info"), text,
               {.defalut_font = "ht_24_cc", .default_color = "cyan", .no_change_font = true});
}
