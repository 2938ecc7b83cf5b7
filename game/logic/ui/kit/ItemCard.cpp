/*
 * Composes what is told of an item and lays it out on a card. The text functions build one string,
 * with #br between lines and coloured() around parts, which AddRdContent() puts into the
 * displayers. show() fills the head, the marks and the details first and places them afterwards,
 * because the positions depend on text heights and on what is visible. isOfDeal changes both texts
 * and layout, so it must be set before show(). The purpose and missing texts serve other screens
 * with the same wording as the card.
 */
#include "game/logic/ui/kit/ItemCard.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/equip/MagicEquip.h"
#include "game/logic/equip/MagicStones.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/item/BonusText.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetKind.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/NamePlate.h"
#include "rules/PetStars.h"

namespace {

constexpr float ICON = 100, EDGE = 24, TOP = 22, BESIDE = EDGE + ICON + 22, SUIT = 52, GEMS = 32;

constexpr auto coloured = &XmlConverter::coloured;

// The pieces of the set in its colour when they are there, with a worn one when the same wearer has them. Tells how
// many.
int listPieces(const Item& item, const SuitTemplate& suit, std::string& text) {
  const ItemSystem& items = ItemSystem::getInstance();
  const WornItems worn = wornBy(item.data.equip_owner);
  const auto isThere = [&](int entry) {
    const auto isPiece = [entry](const Item* other) { return other && other->data.entry == entry; };
    // For a worn piece just what the same wearer has on counts. Otherwise it is enough that
    // ItemCount() finds one or that a pet wears one.
    if (item.data.isWorn()) return std::ranges::any_of(worn, isPiece);
    return items.ItemCount(entry) > 0 || std::ranges::any_of(items.GetPetEquip(), isPiece);
  };
  text += "#br" + coloured("navajowhite", suit.name + ":");
  int there = 0;
  for (const ItemTemplate* piece : items.suitPieces(suit.Id)) {
    const bool has = isThere(piece->entry);
    there += has;
    // Pieces that are there take the quality colour of the item shown, not one of their own.
    text += "#br" + coloured(has ? qualityLook(item.quality()).colour : "gray", piece->name);
  }
  return there;
}

// In green what the set gives its wearer now.
const char* colourOfGift(const Item& item, int needed, int there) {
  // Both conditions are needed: for an item that is not worn, `there` counts pieces that need not
  // be on one wearer. A worn piece with 3 there and 4 needed stays gray too.
  return item.data.isWorn() && there >= needed ? "lime" : "gray";
}

std::string equipText(const Item& item, bool tellsSuit, bool isOfDeal) {
  // Such an item gets this notice and its description alone; its attributes and its set are not
  // told.
  if (item.data.take_effect) return coloured("orange", Localize_cns("WEIJIANDING")) + "#br" + item.ref->description;
  const ItemSystem& items = ItemSystem::getInstance();
  std::string text = legendText(item);  // what it has rolled: pieces of one name differ
  if (!item.isOwned() && !item.ref->isForPets()) text += "#br" + GetEquipAttrRange(item.data.entry);
  if (const EquipTemplate* equip = items.equip(item.data.entry)) {
    const int low = int(std::ceil(equip->low)), high = int(std::ceil(equip->high));
    // Replaces the text so far instead of adding to it. The bounds were rounded up, so 10.2 and
    // 10.8 both become 11 and a single value is told; in a deal the same piece reads (11 ~ 11).
    text = low < high || isOfDeal ? items.attribute(equip->base).name + format(" (%d ~ %d)", low, high)
                                  : bonusText(equip->base, low);  // all pieces of that name are alike
  }
  if (!item.data.attributes.empty()) text += "#br" + coloured("navajowhite", Localize_cns("ADD_PROPERTY"));
  for (const auto& [key, value] : item.data.attributes)
    text += "#br" + coloured("lime", "+" + amountText(key, value) + "    " + items.attribute(key).name);
  // Null when the item has no set, or when the caller tells the set itself, as showGifts() does.
  const SuitTemplate* suit = tellsSuit ? items.suit(item.data.entry) : nullptr;
  if (!suit) return text;
  // Adds the pieces to the text and counts them; the count then colours the gifts below, so this
  // must come first.
  const int there = listPieces(item, *suit, text);
  for (const auto& [needed, attribute, value] : suit->gifts())
    text += "#br" + coloured(colourOfGift(item, needed, there),
                             Localize_cns("HINIJIAN") + std::to_string(needed) + "    " + bonusText(attribute, value));
  return text;
}

// What an item does. The description of gear names no more than its base value.
std::string useText(const Item& item) {
  std::string text = item.ref->description;
  if (item.ref->type == ITEM_TYPE_MAGIC_STONE) {
    const std::string effect = MagicStones::getInstance().GetShortTips(item);
    // The effect is left out when it equals the description, which follows on the next line and
    // would be read twice.
    text = levelText(item.data.enhance_level) + (effect == text ? "" : "  " + effect) + "#br" + text;
  }
  const PetSystem& pets = PetSystem::getInstance();
  // An item that calls a pet gets this line only when there is a record of that pet already.
  if (const int pet = petCalledBy(item.data.entry); pets.getPetInfoEntry(pet))
    text += "#br" + coloured("lime", Localize_cns("PET_SOUL_OWNED", pets.config(pet)->Name));
  return text;
}

std::string levelNeeded(const Item& item) {
  // The line is given whether or not the level is reached, and only its colour differs. Callers
  // that want it just for a level too low must ask isHighEnough() themselves, as missingText()
  // does.
  const std::string level = Localize_cns("USE_LEVEL1") + ":" + std::to_string(item.ref->uselevel);
  return isHighEnough(item) ? level : coloured("red", level);
}

// Why an item is of no use to the hero, whatever his level is.
const char* obstacleTo(const Item& item) {
  // The answer is a key for Localize_cns(), or null when nothing is in the way. The cases are
  // tried in order and the first that applies decides, so an item for breaking through never gets
  // to the later ones.
  const int entry = item.data.entry;
  const PetSystem& pets = PetSystem::getInstance();
  if (const int pet = pets.getPetOfBreakThroughItem(entry)) {
    const PetRecord* own = pets.getPetInfoEntry(pet);
    // Without the pet that is the obstacle. With it the stars decide: at 5 of 5 the item is
    // needless, at 4 of 5 the answer is null.
    return !own ? "ITEM_LACKS_PET" : own->star >= mostStars(pet) ? "BREAK_THROUGH_MOST" : nullptr;
  }
  if (item.ref->action == "unlockStone") {
    // The first effect holds the number of the stone, which as text is its key in the save record;
    // an item with this action must therefore have an effect.
    const std::string stone = std::to_string(item.ref->effects[0].whole());
    return getSaveRecord(AWAKE_STONES)[stone].whole() == 1 ? "ITEM_STONE_AWAKE" : nullptr;
  }
  const DragonRecord* dragon = DragonSystem::getInstance().getDragonInfo();
  // Without a dragon record the egg is not held to be warm, and the question goes on to the
  // fairies.
  if (entry == opDragonConfig::hatchItemId && dragon && dragon->hatchFlag) return "ITEM_EGG_WARM";
  return FairySystem::getInstance().whyNeedless(entry);
}

// Ties the action to the same obstacle that the tip tells, so that using the item and reading
// about it give one reason.
const ItemUse SONG("unlockStone", nullptr, [](const Item& song) {
  const char* obstacle = obstacleTo(song);
  return obstacle ? Localize_cns(obstacle) : "";
});

std::string missingText(const Item& item, bool tellsLevel) {
  std::string text;
  // Each line begins with #br, so that the result can be appended to any text. Callers that show
  // the level elsewhere pass false, or it would be told twice.
  if (tellsLevel && !isHighEnough(item)) text = "#br" + levelNeeded(item);
  if (const char* obstacle = obstacleTo(item)) text += "#br" + coloured("red", Localize_cns(obstacle));
  return text;
}

// The marks of an item in a deal: who wears it, or where it comes from, and whether it is bound.
std::string dealMarksText(const Item& item) {
  std::string text;
  if (item.ref->isEquip() && item.data.isWorn()) text = "#yiZhuangBei" + Localize_cns("ZHUANGBEIING");
  if (!item.ref->isEquip() && item.data.source == ItemRecord::FROM_MARKET)
    text = "#jiaoYiTB " + Localize_cns("DEALHINI5");
  if (item.data.isBound()) text += (text.empty() ? "" : "  ") + Localize_cns("ITEM_STATE_BIND");
  return text;
}

}  // namespace

std::string marksText(const ItemRecord& item) {
  std::string text;
  // Puts two spaces before each mark but the first, so that any of them may be absent.
  const auto add = [&text](const std::string& mark) { text += (text.empty() ? "" : "  ") + mark; };
  if (item.isWorn()) add("#yiZhuangBei " + wearerOf(item));
  if (item.equip_build.rebuild_index) add("#yiXiLian_xiaoTB " + Localize_cns("YI_XI_LIAN"));
  if (item.source == ItemRecord::FROM_MARKET) add("#jiaoYiTB " + Localize_cns("DEALHINI5"));
  if (item.isBound()) add(Localize_cns("ITEM_STATE_BIND"));
  return text;
}

// The references are bound in the order in which the class declares them, and the children are
// added in that order too: the strip and the plate before the icon that shares their place.
ItemCard::ItemCard(std::string name)
    : Control(std::move(name)),
      strip_(add<Label>("strip")),
      plate_(add<RichDisplayer>("plate")),
      icon_(add<ItemIcon>("icon")),
      name_(add<Label>("name")),
      level_(add<Label>("level")),
      suit_(add<Label>("suit")),
      marks_(add<RichDisplayer>("marks")),
      details_(add<RichDisplayer>("details")),
      gems_(add<GemStrip>("gems")) {
  addDraw(Draw::Kind::WidgetScaled);
  setImage("tips_xinXiDi");
  strip_.addDraw(Draw::Kind::WidgetScaled);
  strip_.setImage("tips_wuPinTiao");
  icon_.setTouches(TOUCH_NONE);
  icon_.setSize(ICON, ICON);
  plate_.addDraw(Draw::Kind::WidgetScaled);
  plate_.setSize(ICON, ICON);
  plate_.setTouches(TOUCH_NONE);
  name_.setFont("ht_28_lc_stroke");
  level_.setFont("ht_20_lc");
  level_.setTitleColour(colourNamed("navajowhite"));
  for (Label* line : {&name_, &level_}) line->addDraw(Draw::Kind::Title);
  suit_.addDraw(Draw::Kind::WidgetImage);
}

// Works from top to bottom, each block starting where the former ends. It reads text heights, the
// level's title and whether the gems are visible, so all of these must be set before.
void ItemCard::placed() {
  constexpr float AROUND = 10, MARKS = 32;
  // Marks without text take no room at the top, even on a card that puts them first.
  const bool marksFirst = marksFirst_ && marks_.textSize().h > 0;
  // On a card 460 wide, 460 - 146 - 24 = 290 is left beside the icon. With marks first the head
  // starts at 22 + 32 = 54 instead of 22.
  const float width = w() - BESIDE - EDGE, top = TOP + (marksFirst ? MARKS : 0);
  icon_.setPos(EDGE, top);
  plate_.setPos(EDGE, top);
  name_.setPos(BESIDE, top - 4);
  name_.setSize(width - SUIT, 40);
  level_.setPos(BESIDE, top + 40);
  level_.setSize(width, 30);
  // Beside the icon the marks stand below the level, or move up into its place when it is empty:
  // 44 below the top instead of 74.
  if (marksFirst)
    marks_.setPos(EDGE, TOP - AROUND);
  else
    marks_.setPos(BESIDE, top + (level_.title().empty() ? 44 : 74));
  marks_.setSize(width, std::max(28.f, marks_.textSize().h));
  // Whichever reaches lower decides. With the top at 22 the icon asks for 22 + 100 + 16 = 138;
  // marks that start at 96 and are 60 high end at 156 and push this to 166.
  const float below = std::max(top + ICON + 16, marks_.place().bottom() + 10);
  strip_.setPos(EDGE - AROUND, top - AROUND);
  strip_.setSize(w() - 2 * (EDGE - AROUND), below - top + 4);
  suit_.setPos(w() - EDGE - SUIT, top - 8);
  suit_.setSize(SUIT, SUIT);
  gems_.setPos(EDGE, below);
  gems_.setSize(w() - 2 * EDGE, GEMS);
  // Hidden gems leave no gap: the details then start where the gems would.
  details_.setPos(EDGE, below + (gems_.isVisible() ? GEMS + 6 : 0));
  details_.setSize(w() - 2 * EDGE, h() - details_.y() - EDGE / 2);
  stackGifts();
}

// Stacks the gifts of the set below all else. Tells where they end.
float ItemCard::stackGifts() {
  constexpr int SIDE_BY_SIDE = 3;
  constexpr float GAP = 8;
  const float width = (w() - 2 * EDGE) / SIDE_BY_SIDE;
  // Starts from the height of the text, not of its displayer, whose height is taken from the card
  // and not from its content. Without gifts this is also the end, so show() can use the answer for
  // any item.
  float top = details_.y() + details_.textSize().h, end = top;
  for (size_t i = 0; i < gifts_.size(); ++i) {
    // A new line starts below the tallest block so far: when three blocks end at 300, 340 and 320,
    // the fourth starts at 348.
    if (i % SIDE_BY_SIDE == 0) top = end + GAP;
    gifts_[i]->setPos(EDGE + float(i % SIDE_BY_SIDE) * width, top);
    gifts_[i]->setSize(width, gifts_[i]->textSize().h);
    end = std::max(end, gifts_[i]->place().bottom());
  }
  return end;
}

// What a set gives, a block for each number of pieces.
void ItemCard::showGifts(const Item& item, const SuitTemplate& suit) {
  // The set is left out here, because the pieces are listed next and their count is needed for the
  // blocks as well.
  std::string text = equipText(item, false, true);
  const int there = listPieces(item, suit, text);
  AddRdContent(details_, text, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
  // The map gathers gifts for the same number of pieces and sorts the blocks by it: gifts for 2, 4
  // and 2 pieces give a block for 2 with two lines, then one for 4.
  std::map<int, std::string> blocks;
  for (const auto& [needed, attribute, value] : suit.gifts()) {
    const char* colour = colourOfGift(item, needed, there);
    std::string& block = blocks[needed];
    if (block.empty()) block = coloured(colour, Localize_cns("HINIJIAN") + std::to_string(needed));
    block += "#br" + coloured(colour, ItemSystem::getInstance().attribute(attribute).name + "    +" +
                                          amountText(attribute, value));
  }
  for (const auto& [needed, block] : blocks) {
    auto& shown = add<RichDisplayer>("gift" + std::to_string(needed));
    // The width comes before the text, which is broken to fit it; the height follows in
    // stackGifts().
    shown.setSize((w() - 2 * EDGE) / 3, 0);
    AddRdContent(shown, block, {.defalut_font = "ht_18_lc"});
    gifts_.push_back(&shown);
  }
}

// The item's picture, with what stands beside it.
void ItemCard::showHead(const Item& item) {
  icon_.show(item);
  icon_.setCount(item.isOwned() && !item.ref->isEquip() ? countText(item.data.count) : "");
  showItemName(name_, item);
  const bool isEquip = item.ref->isEquip(), isGoods = item.ref->type == ITEM_TYPE_GOODS,
             isMaterial = item.ref->type == ITEM_TYPE_MATERIAL;
  // Must come after showItemName(), which has just set the colour of the quality.
  if (isOfDeal && (isGoods || isMaterial)) name_.setTitleColour(colourNamed(isGoods ? "ublack" : "white"));
  if (isOfDeal) icon_.hideStars();
  if (const bool isThread = item.ref->type == ITEM_TYPE_SUCAI; isOfDeal && (isMaterial || isThread)) {
    // Takes away picture and frame but leaves the count set above, which then stands over the name
    // on the plate.
    icon_.clear("", "");
    plate_.setImage("suCaiDi_hui");
    writeOnPlate(plate_, item.getName(), isThread ? qualityColour(item.quality()) : colourNamed("navajowhite"));
  }
  // A needed level of 1 keeps nobody out, so items other than gear and goods do not mention it.
  const bool isUsed = isEquip || isGoods || (item.ref->uselevel > 1 && !isOfDeal);
  std::string level = isUsed ? levelNeeded(item) : "";
  if (item.isOwned() && isEquip && !isOfDeal)
    level += "   " + Localize_cns("QIANGHUADENGJI") + ":" + std::to_string(item.data.enhance_level);
  // An empty title has two effects later: placed() moves the marks up, and show() lets the details
  // tell a level that is too low.
  level_.setTitle(level);
}

void ItemCard::show(const Item& item, float most) {
  const bool isEquip = item.ref->isEquip();
  // First of all, because the details below depend on whether the level's title is empty.
  showHead(item);
  const SuitTemplate* suit = ItemSystem::getInstance().suit(item.data.entry);
  suit_.setVisible(suit && !isOfDeal);
  if (suit) suit_.setImage(suit->image);
  gems_.setVisible(!isOfDeal && !GemStrip::socketsOf(item).empty());
  gems_.show(item);
  // Gear in a deal has its marks above the head, where they push everything else down.
  marksFirst_ = isOfDeal && isEquip;
  if (marksFirst_) icon_.slot = "kuang_1";
  AddRdContent(marks_, isOfDeal ? dealMarksText(item) : marksText(item.data),
               {.defalut_font = "ht_18_lc", .default_color = "lime"});
  if (isOfDeal && suit)
    showGifts(item, *suit);
  else
    AddRdContent(details_,
                 isEquip ? equipText(item, true, isOfDeal) : useText(item) + missingText(item, level_.title().empty()),
                 isOfDeal && !isEquip ? FontRecord{.defalut_font = "ht_24_lc", .default_color = "ublack"}
                                      : FontRecord{.defalut_font = "ht_20_lc", .default_color = "oldlace"});
  // The end of the gifts is known only when marks, gems and details have their places, so this
  // comes before the height is set.
  placed();
  // Content that ends at 500 makes the card 524 high; one that ends at 690 would need 714 and is
  // held to a most of 700.
  setSize(w(), std::min(stackGifts() + EDGE, most));
}

std::string purposeText(const Item& item) { return useText(item) + missingText(item, true); }
std::string purposeText(int entry) {
  // The preview belongs to this call and goes with it; when there is none, the text is empty.
  const Own<Item> item = ItemSystem::getInstance().preview(entry);
  return item ? purposeText(*item) : "";
}
std::string missingText(const Item& item) {
  const std::string lines = missingText(item, true);
  // Whichever line comes first starts with #br, which would leave an empty line at the top of a
  // text of its own. "#brA#brB" becomes "A#brB".
  return lines.empty() ? "" : lines.substr(std::string_view("#br").size());
}

std::string wearerOf(const ItemRecord& item) {
  if (!item.isWorn()) return "";
  // The owner's number is looked up as a pet only when a pet wears the item, since it may mean
  // something else for other wearers. Without a name just the word for being worn remains.
  const PetTemplate* pet =
      item.store == ItemRecord::WORN_BY_PET ? PetSystem::getInstance().config(item.equip_owner) : nullptr;
  const std::string name = pet ? pet->Name : item.store == ItemRecord::WORN_BY_FAIRY ? Localize_cns("FAIRY_HOME") : "";
  return name + Localize_cns("ZHUANGBEIING");
}

std::vector<std::string> GetAttributeImage(const Item& item) {
  std::vector<std::string> images;
  for (const ItemAttribute& attribute : item.data.attributes)
    if (images.size() < 3) images.push_back(ItemSystem::getInstance().attribute(attribute.key).image);
  return images;
}

// Whoever never had a gem in a piece sees where there is room for one.
std::vector<int32_t> GemStrip::socketsOf(const Item& item) {
  std::vector<int32_t> gems = item.data.gems;
  // Grows the list with zeros but never shortens it: 2 gems and 4 sockets give two empty ones,
  // while 5 gems stay 5. Items that are not owned show just the gems they carry.
  if (item.isOwned()) gems.resize(std::max(gems.size(), size_t(equipRules().socketCount(item.data.entry))));
  return gems;
}

void GemStrip::show(const Item& item) {
  constexpr float GAP = 4;
  const std::vector<int32_t> gems = socketsOf(item);
  // The sockets with gaps between them fill the width unless the height is less. In 412 x 32, 4
  // sockets could be 416 / 4 - 4 = 100 wide and are held to 32; 13 get 416 / 13 - 4 = 28. The max
  // avoids dividing by zero.
  const float side = std::min(h(), (w() + GAP) / float(std::max<size_t>(gems.size(), 1)) - GAP);
  // Goes on over sockets left from an item that had more, so that they are hidden.
  for (size_t i = 0; i < std::max(gems.size(), children().size()); ++i) {
    const std::string name = "socket" + std::to_string(i + 1);
    Control* socket = child(name);
    if (!socket) {
      socket = &add<Label>(name);
      socket->addDraw(Draw::Kind::WidgetImage);
    }
    socket->setVisible(i < gems.size());
    if (!socket->isVisible()) continue;
    socket->setPos(float(i) * (side + GAP), (h() - side) / 2);
    socket->setSize(side, side);
    socket->setImage(gems[i] ? GetItemImageNameByEntryId(gems[i]) : "baoShiKong");
  }
}
