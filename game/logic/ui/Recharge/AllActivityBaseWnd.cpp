#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"

#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"

const RechargeOffer& AllActivityBaseWnd::offer() const {
  static const RechargeOffer NONE;
  const RechargeOffer* offer = RechargeOffers::getInstance().find(key_);
  return offer ? *offer : NONE;
}

bool AllActivityBaseWnd::isOver() const { return GetServerTime() >= offer().etime; }

void AllActivityBaseWnd::buildHeader() {
  CreateElem({
      panel("header", "hdxt_bg8", {10, 0, WIDTH, HEADER - 8}),
      label("tips", "ht_24_lc_stroke", {30, 10, 200, 34}).colour("gold"),
      label("tips_time", "ht_22_rc", {230, 10, 380, 34}).colour("lime"),
      label("tips_statue", "ht_22_lc", {30, 48, 580, 34}).colour("cyan"),
      richText("info", {30, 84, 580, 60}).untouched(),
      scroll("scroll", {10, HEADER, WIDTH, 644 - HEADER}),
  });
}

void AllActivityBaseWnd::showEnd(bool withClock) {
  elem("tips").setTitle(Localize_cns(isOver() ? "YIJIESHU" : "ALL_ACTIVITY_CONTENT2"));
  elem("tips_time")
      .setTitle(isOver()    ? ""
                : withClock ? Localize_cns("ALL_ACTIVITY_CONTENT6", endOf(offer().etime))
                            : Localize_cns("ALL_ACTIVITY_CONTENT3", dateOf(offer().etime - 1)));
}

void AllActivityBaseWnd::tell(const std::string& text) {
  elem("info").setPos(30, elem("tips_statue").title().empty() ? 52 : 84);
  AddRdContent(elem<RichDisplayer>("info"), text, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
}
