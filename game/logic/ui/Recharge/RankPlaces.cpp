/*
 * Lays out and fills the ranking list of a contest, and finds the hero's own rank in it.
 * rankHeads() and the rows take their columns from the same edges, so headings and cells line up
 * when both start at the same x. create() builds the row layout once and leaves a function that
 * fills a row from its record; show() then only hands over new places. A rank is nowhere stored:
 * it is the position of a place in its vector, counted from 1.
 */
#include "game/logic/ui/Recharge/RankPlaces.h"

#include <algorithm>

#include "game/logic/login/LoginSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RankMark.h"

namespace {

// Other servers may name a player's server by its number.
std::string serverName(const std::string& server) {
  // Text that is no whole number is looked up as 0. If the lookup finds nothing, the text is
  // returned as it came.
  const auto known = LoginSystem::getInstance().getServerConfigInfoById(readWhole<int>(server).value_or(0));
  return known ? known->name : server;
}

// Column edges, measured from the left of a row: the player has 96 to 252, the amount 252 to 348
// and the prizes 348 to 596.
constexpr float WIDTH = 600, HEIGHT = 125, PLAYER = 96, AMOUNT = 252, PRIZES = 348, END = 596;

}  // namespace

// Pass the x of the list as at.x, or the headings shift against the rows. With at.x = 10 the
// player heading starts at 106 and is 156 wide.
ElemTable rankHeads(Point at, const char* amountKey) {
  const auto head = [at](const char* name, const char* font, float from, float to, const char* key) {
    return label(name, font, {at.x + from, at.y, to - from, 24}).says(key).colour("navajowhite");
  };
  return {
      head("rank_head", "ht_18_cc", 0, PLAYER, "BTN_LABEL_UNDERLING_RANK_1"),
      head("player_head", "ht_18_lc", PLAYER, AMOUNT, "BTN_LABEL_UNDERLING_RANK_2"),
      head("amount_head", "ht_18_lc", AMOUNT, PRIZES, amountKey),
      head("prizes_head", "ht_18_lc", PRIZES, END, "PAI_HANG_JIANG_LI"),
  };
}

// Set hasWindow before this call, since sizes and gap are fixed here while the row function reads
// the flag again on each drawing. That function also keeps `this`, so the object must stay at its
// address while the list is in use.
void RankPlaces::create(Scroll& scroll, const char* nobodyKey) {
  // Four icons must fit the block: 4 * 44 + 3 * 10 = 206 without a window, and 4 * 60 + 3 * 2 =
  // 246 of 248 with one.
  const float side = hasWindow ? 60 : 44, gap = hasWindow ? 2 : 10,
              block = hasWindow ? END - PRIZES : 206;  // of prizes: four of them
  // The texts of a free place move right by this much to clear the grey head.
  const float free = hasWindow ? 42 : 0;
  places_.create(
      scroll, {.row = {WIDTH, HEIGHT}, .hasBar = hasWindow, .none = "CONTEST_NONE"},
      {
          panel("bg", "wuPinhengTiao", {0, 0, WIDTH, HEIGHT}),
          panel("first", "hdxt_bg13", {0, 0, WIDTH, HEIGHT}).untouched(),
          control<RankMark>("rank", {14, 29, 66, 66}),
          label("name", "ht_22_lc_stroke", {PLAYER, 28, AMOUNT - PLAYER, 34}).fits().untouched(),
          label("server", "ht_18_lc", {PLAYER, 64, AMOUNT - PLAYER, 30}).colour("navajowhite").untouched(),
          label("amount", "ht_20_lc_stroke", {AMOUNT, 46, PRIZES - AMOUNT - 4, 32}).fits().colour("lime").untouched(),
          picture("nobody_image", "xuWeiYiDai", {PLAYER, 38, free, 50}).untouched(),
          label("nobody", "ht_22_lc", {PLAYER + free, 28, PRIZES - PLAYER - free, 34})
              .says("PAI_HANG_TIPS1")
              .untouched(),
          label("nobody_hint", "ht_16_lc", {PLAYER + free, 64, PRIZES - PLAYER - free, 30})
              .says(nobodyKey)
              .colour("navajowhite")
              .untouched(),
          control<IconRow<ItemIcon>>("prizes", {(PRIZES + END - block) / 2, (HEIGHT - side) / 2, block, side}),
      },
      {[this, gap](ElemList& elems, const RechargeOffer::Place& place) {
        // A name without a role id still counts as a holder.
        const bool isHeld = place.roleId || !place.name.empty(), isOwn = place.roleId == GetHeroProperty(HERO_ID);
        // Works only because `place` refers into the list's own records; for a copy the difference
        // would mean nothing. The third record gives 2 + 1 = 3.
        const int rank = int(&place - places_.records().data()) + 1;
        elems.get<RankMark>("rank").show(rank);
        elems.get("first").setVisible(rank == 1 && !hasWindow);
        // Parts are switched both on and off, so nothing of a row's former record can remain
        // visible.
        for (const char* part : {"name", "server", "amount"}) elems.get(part).setVisible(isHeld);
        for (const char* part : {"nobody", "nobody_hint"}) elems.get(part).setVisible(!isHeld);
        elems.get("nobody_image").setVisible(!isHeld && hasWindow);
        elems.get("nobody_image").setGrey(true);
        elems.get("name").setTitle(Localize_cns("PAI_HANG_HERO_NAME") + place.name);
        elems.get("name").setTitleColour(colourNamed(isOwn ? "cyan" : "gold"));
        elems.get("server").setTitle(Localize_cns("SERVER_NAME") + serverName(place.server));
        elems.get("amount").setTitle(std::to_string(place.amount));
        auto& prizes = elems.get<IconRow<ItemIcon>>("prizes");
        prizes.gap = gap;
        prizes.centred = true;
        std::vector<Prize> won = place.prizes;
        // The cut comes before the empty prizes are removed, so they use up room: in a window A,
        // empty, B, C becomes A, B.
        won.resize(std::min<size_t>(hasWindow ? 3 : 4, won.size()));
        std::erase_if(won, [](const Prize& prize) { return !prize.entry || !prize.count; });
        prizes.show(won, [this](ItemIcon& icon, const Prize& prize) {
          icon.show(prize);
          icon.setCount(hasWindow ? countText(prize.count) : std::to_string(prize.count));
        });
      }});
}

// The pointer found lies within the places, so its distance from their start is the index: index 4
// is rank 5. Callers take 0 as having no place.
int ownRank(const RechargeOffer& contest) {
  const auto* own = findBy(contest.places, &RechargeOffer::Place::roleId, GetHeroProperty(HERO_ID));
  return own ? int(own - contest.places.data()) + 1 : 0;
}
