/*
 * Gives the social pages a common row for a player and the texts that go with it. A page builds
 * the row with playerRow, adding its own elements, and later fills it with showPlayer, which finds
 * the elements by name. A page may overwrite single elements afterwards, but must do so after
 * showPlayer.
 */
#include "game/logic/ui/Friend/PlayerRow.h"

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

Elem playerFace() { return area("face", {10, 8, 94, 94}); }

ElemTable playerRow(float lines, ElemTable more) {
  ElemTable row{
      panel("bg", "wuPinhengTiao", {0, 0, 600, 110}),
      control<UIPetIconBox>("touxiang", {14, 12, 86, 86}).untouched(),
      label("friend_name", "ht_24_lc_stroke", {116, 8, lines, 34}).fits().untouched(),
      label("friend_level", "ht_20_lc", {116, 42, lines, 28}).colour("navajowhite").untouched(),
      label("yuanFenChenhao", "ht_18_lc", {116, 72, lines, 28}).fits().colour("lime").untouched(),
  };
  for (Elem& elem : more) row.push_back(std::move(elem));
  return row;
}

void showPlayer(ElemList& row, const PersonRecord& player, const std::string& third) {
  showHead(row.get<UIPetIconBox>("touxiang"), player);
  row.get("friend_name").setTitle(player.roleName);
  // A level of 0 or less leaves the line blank.
  row.get("friend_level").setTitle(player.level > 0 ? "Lv " + std::to_string(player.level) : "");
  row.get("yuanFenChenhao").setTitle(third);
}

void showHead(UIPetIconBox& head, const PersonRecord& player, bool badge) {
  // Others without a body get the general head, while the hero is drawn as a person even if his
  // record has none.
  const bool hasFace = player.body || player.roleId == GetHeroProperty(HERO_ID);
  hasFace ? head.setPersonIcon(player.roleId, player.body) : head.setPetIcon(ANY_HEAD);
  head.setVip(badge ? player.VipLevel : 0);
}

std::string legionTitle(const PersonRecord& player) {
  return player.factionName.empty() ? Localize_cns("FRIEND_JUNTUAN_VALUE_NULL")
                                    : Localize_cns("FRIEND_JUNTUAN_VALUE", player.factionName);
}

std::string friendshipTitle(int friendShip) {
  int title = 1;
  // Each threshold reached adds one, so titles run from 1 to 5. With 600 the marks 200 and 500 are
  // passed and the key ends in 3; exactly 2500 already gives 5.
  for (const int from : {200, 500, 1200, 2500}) title += friendShip >= from;
  return Localize_cns("FRIEND_YUANFEN_STAR" + std::to_string(title), friendShip);
}
