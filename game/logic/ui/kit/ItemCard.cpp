#include "game/logic/ui/kit/ItemCard.h"

#include <algorithm>
#include <cmath>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"

namespace {

constexpr float ICON = 100, LEFT = 24, TOP = 22, BESIDE = LEFT + ICON + 22, BELOW = TOP + ICON + 18;

std::string coloured(const char* colour, const std::string& text) {
  return std::string("#") + colour + XmlConverter::escape(text) + "#rf";
}

// The pieces of the set, those that lie in the bag or are worn in their colour, and what the set gives.
std::string suitText(const Item& item) {
  const ItemSystem& items = ItemSystem::getInstance();
  const SuitTemplate* suit = items.suit(item.data.entry);
  if (!suit) return "";
  std::string text = "#br" + coloured(qualityLook(item.quality()).colour, suit->name);
  for (const ItemTemplate* piece : items.suitPieces(suit->Id))
    text += "#br#space#space" + coloured(items.ItemCount(piece->entry) > 0 ? "lime" : "gray", piece->name);
  for (const Value& effect : suit->effects.items())
    text += "#br" + coloured("navajowhite", Localize_cns("HINIJIAN", effect[0].whole())) + " " +
            format("%s +%d", items.attribute(int(effect[1].whole())).name, effect[2].whole());
  return text;
}

std::string equipText(const Item& item) {
  if (item.data.take_effect) return Localize_cns("WEIJIANDING");
  const ItemSystem& items = ItemSystem::getInstance();
  std::string text;
  if (const EquipTemplate* equip = items.equip(item.data.entry))
    text = format("%s (%d ~ %d)", items.attribute(equip->base).name, std::ceil(equip->low), std::ceil(equip->high));
  if (!item.data.attributes.empty()) text += "#br" + coloured("navajowhite", Localize_cns("ADD_PROPERTY"));
  for (const auto& [key, value] : item.data.attributes)
    text += "#br" + coloured("lime", format("+%d  %s", value, items.attribute(key).name));
  return text + suitText(item);
}

// Who wears it, whether it came from the market, whether it is bound.
std::string marksText(const ItemRecord& item) {
  std::vector<std::string> marks;
  if (item.isWorn()) marks.push_back(wearerOf(item) + " " + Localize_cns("ZHUANGBEIING"));
  if (item.source == ItemRecord::FROM_MARKET) marks.push_back(Localize_cns("DEALHINI5"));
  if (item.isBound()) marks.push_back(Localize_cns("ITEM_STATE_BIND"));
  std::string text;
  for (const std::string& mark : marks) text += (text.empty() ? "" : ", ") + mark;
  return text;
}

}  // namespace

ItemCard::ItemCard(std::string name)
    : Control(std::move(name)),
      icon_(add<ItemIcon>("icon")),
      name_(add<Label>("name")),
      level_(add<Label>("level")),
      marks_(add<Label>("marks")),
      details_(add<RichDisplayer>("details")) {
  addDraw(Draw::Kind::WidgetScaled);
  setImage("tips_xinXiDi");
  icon_.setTapTells(false);
  icon_.setPos(LEFT, TOP);
  icon_.setSize(ICON, ICON);
  name_.setFont("ht_28_lc_stroke");
  level_.setFont("ht_20_lc");
  level_.setTitleColour(colourNamed("navajowhite"));
  marks_.setFont("ht_18_lc");
  marks_.setTitleColour(colourNamed("lime"));
  for (Label* line : {&name_, &level_, &marks_}) line->addDraw(Draw::Kind::Title);
}

void ItemCard::placed() {
  const float width = w() - BESIDE - LEFT;
  name_.setPos(BESIDE, TOP - 4);
  name_.setSize(width, 40);
  level_.setPos(BESIDE, TOP + 40);
  level_.setSize(width, 30);
  marks_.setPos(BESIDE, TOP + 72);
  marks_.setSize(width, 28);
  details_.setPos(LEFT, BELOW);
  details_.setSize(w() - 2 * LEFT, h() - BELOW - 14);
}

void ItemCard::show(const Item& item) {
  icon_.show(item);
  icon_.setCount(item.isOwned() && !item.ref->isEquip() ? "x" + std::to_string(item.data.count) : "");
  name_.setTitle(item.getName());
  name_.setTitleColour(qualityColour(item.quality()));
  std::string level = Localize_cns("USE_LEVEL1") + ": " + std::to_string(item.ref->uselevel);
  if (item.isOwned() && item.ref->isEquip())
    level += "   " + Localize_cns("QIANGHUADENGJI") + ": " + std::to_string(item.data.enhance_level);
  level_.setTitle(level);
  marks_.setTitle(marksText(item.data));
  const bool piece = item.ref->isEquip() && !item.ref->isFairy();
  AddRdContent(details_, piece ? equipText(item) : item.ref->tips, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
  details_.showFirstRow();
}

std::string wearerOf(const ItemRecord& item) {
  if (item.store == ItemRecord::WORN_BY_FAIRY) return Localize_cns("FAIRY_HOME");
  const PetTemplate* pet = item.store == ItemRecord::WORN_BY_PET ? PetSystem::getInstance().config(item.equip_owner) : nullptr;
  return pet ? pet->Name : "";
}

std::vector<std::string> GetAttributeImage(const Item& item) {
  std::vector<std::string> images;
  for (const ItemAttribute& attribute : item.data.attributes)
    if (images.size() < 3) images.push_back(ItemSystem::getInstance().attribute(attribute.key).image);
  return images;
}

void GemStrip::show(const Item& item) {
  constexpr float SOCKET = 32, STEP = 36;
  for (size_t i = 0; i < std::max(item.data.gems.size(), children().size()); ++i) {
    const std::string name = "socket" + std::to_string(i + 1);
    Control* socket = child(name);
    if (!socket) {
      socket = &add<Label>(name);
      socket->addDraw(Draw::Kind::WidgetImage);
      socket->setPos(float(i) * STEP, 0);
      socket->setSize(SOCKET, SOCKET);
    }
    socket->setVisible(i < item.data.gems.size());
    if (i < item.data.gems.size()) socket->setImage(item.data.gems[i] ? "item_" + std::to_string(item.data.gems[i]) : "baoShiKong");
  }
}
