/*
 * Turns the data of a mine into what the relic windows show: names, amounts, holders, pictures and
 * the cell that stands for one mine on a page. The text functions return strings with markup for
 * colours, pictures and line breaks, so they belong in rich text controls; RelicCell combines them
 * and fits them to its space. The functions about defenders share one numbering, in which place 0
 * is the holder and place n is entry n - 1 of the companions. Apart from these, guardRelic()
 * changes the hero's lineups and draws nothing.
 */
#include "game/logic/ui/Relic/RelicParts.h"

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Relic/PlayerDefenseQueueFrame.h"
#include "game/logic/ui/kit/FitText.h"

std::string relicName(const RelicPlace& place) {
  return Localize_cns("MY_RELIC_TEXT10", place.relicAreaID, place.relicID);
}

std::string relicAmountText(int entry, const std::string& amount) {
  // Coins are settled first and need no item: their picture stands directly before the amount.
  if (isRelicCoins(entry)) return "#PRIZE_JINBI_33" + amount;
  const Own<Item> item = ItemSystem::getInstance().preview(entry);
  // If no item comes back for the entry, the amount stands alone without a name.
  return item ? XmlConverter::coloured(qualityLook(item->quality()).colour, item->getName()) + " " + amount : amount;
}

// A blank stands before the name, which may begin with a digit. Other servers may not tell the level.
std::string relicHolderText(const RelicMineRecord::Holder& holder, const char* colour) {
  const std::string level = holder.level ? "Lv" + std::to_string(holder.level) + " " : "";
  const std::string text = XmlConverter::coloured(colour, level + holder.name);
  // The legion's line needs both an id and a name; otherwise it would be a label with nothing
  // behind it.
  if (!holder.factionId || holder.factionName.empty()) return text;
  return text + "#br" + XmlConverter::coloured("darksalmon", Localize_cns("JUNTUAN") + ":" + holder.factionName);
}

const char* relicImage(opRelicMineType type) {
  constexpr const char* IMAGES[] = {"relic_small", "relic_middle", "relic_big"};
  // The types count from 1, so type 1 takes image 0. The index is not checked: a type must be 1, 2
  // or 3.
  return IMAGES[int(type) - 1];
}

int getMonsterLevelByRelicType(opRelicMineType type) { return relicGuardLevel(type, int(GetHeroProperty(HERO_LEVEL))); }

void guardRelic() {
  using enum BattleQueueType;
  CampaignSystem& campaign = CampaignSystem::getInstance();
  // An existing defence lineup is the player's own choice and is left alone; without an attack
  // lineup there is nothing to copy.
  if (campaign.isExsitArray(RelicMineDefence) || !campaign.isExsitArray(RelicMine)) return;
  const BattleQueueType before = campaign.getArrayType();
  // The update names no lineup type, so the defence is made current first. The former type is put
  // back afterwards, or whoever uses the campaign next would find the defence selected.
  campaign.setArrayType(RelicMineDefence);
  campaign.updateCampaignArray(Lineup(campaign.getCampaignArray(RelicMine)));
  campaign.setArrayType(before);
}

void showRelicDefender(const RelicMineRecord& mine, size_t place, UIPetIconBox& head, Control& name) {
  // With two companions, places 1 and 2 are theirs, while place 3 is nobody's and gets no head and
  // an empty name. Place 0 is shown even in a mine nobody holds, where the guard monster stands in
  // for the holder.
  const bool isHolder = place == 0, isMate = !isHolder && place <= mine.teamDefendList.size();
  head.setVisible(isHolder || isMate);
  name.setTitle(isMate          ? mine.teamDefendList[place - 1].name
                : !isHolder     ? ""
                : mine.isHeld() ? mine.playerInfo.name
                                : Localize_cns("MY_RELIC_TEXT9"));
  if (isMate) head.setPersonIcon(mine.teamDefendList[place - 1].body);
  if (isHolder && mine.isHeld()) head.setPersonIcon(mine.playerInfo.roleId, mine.playerInfo.body);
  if (isHolder && !mine.isHeld()) head.setPetIcon(relicGuard(mine.relicType), PetIconType::MONSTER);
}

void showRelicLineup(const RelicMineRecord& mine, size_t place) {
  // A mine without a holder has no player's lineup to show, so a touch on its guard does nothing.
  if (!mine.isHeld()) return;
  if (place == 0) return showPlayerDefenseQueueFrame(mine.defenceQueue, mine.playerInfo.force);
  // The place must belong to a companion who exists; beyond the list, at() throws.
  const RelicMineRecord::Defender& mate = mine.teamDefendList.at(place - 1);
  showPlayerDefenseQueueFrame(mate.queue, mate.force);
}

RelicCell::RelicCell(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          picture("image", "relic_small", {16, 20, 168, 92}).untouched(),
          panel("strip", "heiDi", {2, 4, 196, 36}).untouched(),
          richText("produce", {2, 4, 196, 36}).untouched(),
          picture("shield", "relic_shield", {150, 56, 44, 44}).untouched(),
          panel("plate", "heiDi", {0, 104, 200, 48}).untouched(),
          picture("badge", "relic_guard", {2, 112, 32, 32}).untouched(),
          richText("owner", {32, 104, 166, 48}).untouched(),
      },
      *this, elems_, this);
  elems_.get<RichDisplayer>("produce").setCentred(true, true);
  elems_.get<RichDisplayer>("owner").setCentred(true, true);
}

// Leaves nothing but the picture, which needs no more than the type. A later show() makes the
// hidden parts visible again.
void RelicCell::showUnknown(opRelicMineType type) {
  elems_.get("image").setImage(relicImage(type));
  for (const char* part : {"strip", "produce", "shield", "plate", "badge", "owner"}) elems_.get(part).setVisible(false);
}

void RelicCell::show(const RelicMineRecord& mine) {
  const RelicMineRecord::Holder& holder = mine.playerInfo;
  const bool isOwn = holder.roleId == GetHeroProperty(HERO_ID);
  // Undoes showUnknown(). The strip and the shield are missing from this list because their
  // visibility is decided below from the record.
  for (const char* part : {"produce", "plate", "badge", "owner"}) elems_.get(part).setVisible(true);
  elems_.get("image").setImage(relicImage(mine.relicType));
  elems_.get("badge").setImage(!mine.isHeld() ? "relic_guard" : isOwn ? "relic_own" : "relic_other");
  elems_.get("shield").setVisible(Relic::getRelicProtectStateByInfo(mine) > 0);

  std::string owner, onStrip;
  if (mine.isHeld()) {
    owner = relicHolderText(holder, isOwn ? "cyan" : "white");
    // The box appears while the prize's time has not yet passed on the server's clock, and in held
    // mines alone.
    if (mine.prizeInfo.time >= GetServerTime()) onStrip = "#RELIC_PRIZE_BOX";
  } else {
    owner = XmlConverter::coloured("lime", "Lv " + std::to_string(getMonsterLevelByRelicType(mine.relicType)) + " " +
                                               Localize_cns("MY_RELIC_TEXT9"));
  }
  // An attack replaces the box instead of joining it, so this must come after the box and before
  // the yield is appended. A held mine under attack thus shows the attack sign, then the legion's
  // bonus if there is one, then the yield.
  if (mine.lockState > 0) onStrip = "#PRIZE_ATTACK";
  if (mine.isHeld()) onStrip += (holder.factionBuff > 0 ? "#PRIZE_FATION_BUFF" : "") + relicAmountText(mine.produce);
  // A mine that is neither held nor locked has nothing to say here, so its dark strip would be an
  // empty bar.
  elems_.get("strip").setVisible(!onStrip.empty());
  fitText(elems_.get<RichDisplayer>("produce"), onStrip, {"ht_16_cc_stroke", "ht_14_cc_stroke", "ht_12_cc_stroke"});
  auto& words = elems_.get<RichDisplayer>("owner");
  fitText(words, owner, {"ht_16_cc_stroke", "ht_14_cc_stroke", "ht_12_cc_stroke"});
  Control& badge = elems_.get("badge");
  // Puts the badge 2 to the left of the centred text, whose width is known only after fitting.
  // With the text box at 32 and 166 wide and a badge of 32, a text 100 wide gives 32 + 33 - 32 - 2
  // = 31; one that fills the box would give -2 and is held at 0, inside the cell.
  badge.setPos(std::max(0.f, words.x() + (words.w() - words.textSize().w) / 2 - badge.w() - 2), badge.y());
}
