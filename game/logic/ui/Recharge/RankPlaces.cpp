#include "game/logic/ui/Recharge/RankPlaces.h"

#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RankMark.h"

void RankPlaces::create(Scroll& scroll, const char* nobodyKey) {
  places_.create(
      scroll, {.row = {610, 108}},
      {
          panel("bg", "wuPinhengTiao", {0, 0, 610, 108}),
          control<RankMark>("rank", {14, 21, 66, 66}),
          label("name", "ht_22_lc_stroke", {96, 8, 220, 32}).untouched(),
          label("server", "ht_18_lc", {96, 40, 220, 28}).colour("navajowhite").untouched(),
          picture("diamond", "zhuanShi", {94, 70, 28, 28}).untouched(),
          label("amount", "ht_20_lc_stroke", {126, 68, 190, 32}).colour("lime").untouched(),
          label("nobody", "ht_22_lc", {96, 20, 220, 34}).says("PAI_HANG_TIPS1").untouched(),
          label("nobody_hint", "ht_18_lc", {96, 56, 220, 30}).says(nobodyKey).colour("navajowhite").untouched(),
          control<IconRow<ItemIcon>>("prizes", {322, 22, 280, 64}),
      },
      {[](ElemList& elems, const RechargeOffer::Place& place) {
        const bool isHeld = place.roleId != 0, isOwn = place.roleId == GetHeroProperty(HERO_ID);
        elems.get<RankMark>("rank").show(place.rank);
        for (const char* part : {"name", "server", "diamond", "amount"}) elems.get(part).setVisible(isHeld);
        for (const char* part : {"nobody", "nobody_hint"}) elems.get(part).setVisible(!isHeld);
        elems.get("name").setTitle(place.name);
        elems.get("name").setTitleColour(colourNamed(isOwn ? "cyan" : "gold"));
        elems.get("server").setTitle(place.server);
        elems.get("amount").setTitle(std::to_string(place.amount));
        elems.get<IconRow<ItemIcon>>("prizes").gap = 8;
        elems.get<IconRow<ItemIcon>>("prizes").show(place.prizes);
      }});
}

std::string ownRankText(const RechargeOffer& contest) {
  const auto* own = findBy(contest.places, &RechargeOffer::Place::roleId, GetHeroProperty(HERO_ID));
  return own ? Localize_cns("ALL_ACTIVITY_CONTENT14", own->rank) : Localize_cns("FINALBOSSLABEL");
}
