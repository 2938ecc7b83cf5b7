/*
 * Compares prices with what the hero holds, writes them as text with pictures and colours, and
 * leads him to more of what is short. Most checks rest on shortOf(), which finds the first part
 * not covered. isCovered() and whyShort() merely answer, hasEnough() adds a tip, and canPay()
 * opens a way to get more. Nothing here takes payment: the callers act on the returned value.
 */
#include "game/logic/ui/kit/Price.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/FunTipsFrame.h"

namespace {

std::string pictureOf(int currency) {
  // Other entries get no picture, so their sums are bare numbers.
  return currency == COINS ? "#PRIZE_JINBI " : currency == DIAMONDS ? "#DIAMOND " : currency == POWDER ? "#FEN_MO" : "";
}

int heldOf(int entry) { return ItemSystem::getInstance().ItemCount(entry); }

// The order of the price decides what is named first. Parts are compared one by one, so an entry
// should stand in a price once. The result points into the caller's vector and lives no longer
// than that.
const Prize* shortOf(const std::vector<Prize>& price) {
  const auto found = std::ranges::find_if(price, [](const Prize& part) { return heldOf(part.entry) < part.count; });
  return found == price.end() ? nullptr : &*found;
}

const char* shortKey(int entry) {
  return entry == COINS ? "DO_NOT_HAVE_ENOUGH_MONEY" : "SKILL_HINT_NOT_ENOUGH_CAILIAO";
}

void leadBy(int entry, const std::string& besides, std::vector<std::string> back) {
  showHowToGet(entry, 0, std::move(back), besides);
  tip(shortKey(entry));
}

}  // namespace

void leadToMore(const Prize& missing, const std::string& besides) {
  // Diamonds and stamina have windows of their own, which do not show besides. For powder its
  // boxes are used first, and then the way to more boxes is shown.
  switch (missing.entry) {
    case DIAMONDS: showPayFrame(); return tip("DO_NOT_HAVE_ENOUGH_GOLD");
    case STAMINA: showGlodAndPowerBuyFrame(BUY_STAMINA); return tip("FIGHT_CAMPAIGN_TILIBUZU", missing.count);
    case POWDER: Workshop::getInstance().usePowderBoxes(); return showHowToGet(POWDER_BOX, 0, shownWindows(), besides);
    // The open windows are listed before the new one is shown, so they are the ones to go back to.
    default: return leadBy(missing.entry, besides, shownWindows());
  }
}

std::string priceText(const std::vector<Prize>& price) {
  std::string text;
  for (const auto& [entry, count, quality] : price)
    text += (text.empty() ? "" : "#space#space") + pictureOf(entry) +
            XmlConverter::coloured(heldOf(entry) < count ? "red" : "navajowhite", std::to_string(count));
  return text;
}

std::string sumText(int currency, int64_t amount, const char* sign) {
  return pictureOf(currency) + sign + std::to_string(amount);
}
std::string sumText(const Price& sum) { return sum.amount ? sumText(sum.item(), sum.amount) : ""; }
std::string sumText(const std::vector<Prize>& sums) {
  std::string text;
  for (const Prize& sum : sums) text += (text.empty() ? "" : "#space#space") + sumText(sum.entry, sum.count);
  return text;
}
std::string purseText(int currency) { return sumText(currency, heldOf(currency)); }

std::string needText(const Prize& needed) {
  const int held = heldOf(needed.entry);
  // What is held gets the colour, and an exact match is enough: 40/40 is lime, 12/40 red.
  return pictureOf(needed.entry) + XmlConverter::coloured(held >= needed.count ? "lime" : "red", std::to_string(held)) +
         "/" + std::to_string(needed.count);
}

std::string thingName(int entry) {
  // Pets are looked up first, so an entry known there never reaches the item names.
  const PetTemplate* pet = PetSystem::getInstance().config(entry);
  return pet ? pet->Name : ItemSystem::getInstance().getItemName(entry);
}

std::string thingsText(const std::vector<Prize>& things) {
  std::string text;
  for (const auto& [entry, count, quality] : things)
    text += (text.empty() ? "" : ", ") +
            (entry == DIAMONDS ? Localize_cns("CAMPAIGN_EXCITE_GOLD_NUM", count)
                               : thingName(entry) + (count > 1 ? Localize_cns("CAMPAIGN_EXCITE_ITEM_NUM", count) : ""));
  return text;
}

bool isCovered(const std::vector<Prize>& price) { return !shortOf(price); }

bool canPay(const std::vector<Prize>& price) {
  const Prize* missing = shortOf(price);
  // Parts before the missing one are covered, so the search goes on behind it: if the second of
  // three is short, just the third is looked at. If the last is short, the range is empty and so
  // is the text.
  if (missing) leadToMore(*missing, alsoShort({missing + 1, price.data() + price.size()}));
  return !missing;
}

bool hasCoins(int64_t coins, const std::string& besides, std::vector<std::string> back) {
  if (heldOf(COINS) >= coins) return true;
  leadBy(COINS, besides, std::move(back));
  return false;
}

std::string alsoShort(const std::vector<Prize>& others) {
  std::vector<Prize> lacking;
  for (const Prize& other : others)
    if (const int more = other.count - heldOf(other.entry); more > 0) lacking.push_back({other.entry, more});
  return lacking.empty() ? "" : Localize_cns("FUN_TIPS_BESIDES", thingsText(lacking));
}

bool hasEnough(const std::vector<Prize>& price) {
  const char* why = whyShort(price);
  if (why) tip(why);
  return !why;
}

const char* whyShort(const std::vector<Prize>& price) {
  const Prize* missing = shortOf(price);
  // The keys are literals, so the result outlives the price it was asked for.
  return missing ? shortKey(missing->entry) : nullptr;
}

WhyNot whyShortOf(const Prize& needed) {
  return isCovered({needed}) ? WhyNot() : WhyNot("ITEM_SHORT", ItemSystem::getInstance().getItemName(needed.entry));
}

bool canPay(const std::vector<Prize>& price, const std::string& question) {
  if (!shortOf(price)) return true;
  MsgSystem::ConfirmDialog_RECHARGE(question, {[](bool yes) {
                                      if (yes) showPayFrame();
                                    }});
  // False even if he says yes later: the answer opens the pay window but does not resume what he
  // wanted to buy.
  return false;
}
