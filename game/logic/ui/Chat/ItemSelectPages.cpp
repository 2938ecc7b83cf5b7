#include "game/logic/ui/Chat/ItemSelectPages.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr int SLIDE_ID = -10;
constexpr Rect CELL{0, 0, 106, 106}, ICON{9, 9, 88, 88};

const Item* itemOf(const ChatLink& thing) { return ItemSystem::getInstance().find(thing.second); }

// The order is that of a key, the smallest first.
template <class Key>
std::vector<ChatLink> linksTo(std::vector<Item*> items, Key key) {
  std::ranges::stable_sort(items, {}, [key](const Item* item) { return key(*item); });
  std::vector<ChatLink> links;
  for (const Item* item : items)
    links.push_back({channelOption::ITEM, GetHeroProperty(HERO_ID), item->data.id, item->getName()});
  return links;
}

std::vector<ChatLink> pets(int) {
  std::vector<ChatLink> links;
  const PetSystem& system = PetSystem::getInstance();
  for (const PetRecord& pet : system.getPetInfoListBySort([](const PetRecord&a, const PetRecord&b) {
         return std::tuple(a.quality, a.combateForce, a.entry) > std::tuple(b.quality, b.combateForce, b.entry);
       }))
    if (const PetTemplate* config = system.config(pet.entry))
      links.push_back({channelOption::PET, GetHeroProperty(HERO_ID), pet.entry, config->Name});
  return links;
}

std::vector<ChatLink> equipment(int type) {
  const ItemSystem& system = ItemSystem::getInstance();
  std::vector<Item*> all;
  for (const auto& some :
       {system.getStore(Equip), system.GetPetEquip(), system.getStore(FairyEquip), system.getFairyEquipList()})
    std::ranges::copy_if(some, std::back_inserter(all), [type](const Item* item) { return item->ref->type == type; });
  return linksTo(std::move(all), [](const Item& item) { return -item.data.equip_quality; });
}

std::vector<ChatLink> goods(int) {
  return linksTo(ItemSystem::getInstance().getStore(DaoJu),
                 [](const Item& item) { return std::pair(item.data.entry, item.data.isBound()); });
}

template <itemRefStore store>
std::vector<ChatLink> bestFirst(int) {
  return linksTo(ItemSystem::getInstance().getStore(store),
                 [](const Item& item) { return std::tuple(-item.ref->quality, item.data.entry, item.data.isBound()); });
}

void fillPet(ElemList& elems, const ChatLink& thing) {
  const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(int(thing.second));
  if (pet) elems.get<UIPetIconBox>("head").setPetIcon(pet->entry, PetIconType::PET, levelText(pet->level));
}

void fillPiece(ElemList& elems, const ChatLink& thing) {
  if (const Item* item = itemOf(thing)) elems.get<ItemIcon>("icon").show(*item);
}

void fillStack(ElemList& elems, const ChatLink& thing) {
  fillPiece(elems, thing);
  if (const Item* item = itemOf(thing)) elems.get<ItemIcon>("icon").setCount(countText(item->data.count));
}

void fillPlate(ElemList& elems, const ChatLink& thing) {
  const Item* item = itemOf(thing);
  if (!item) return;
  auto& name = elems.get<RichDisplayer>("name");
  name.clear();
  name.setCentred(true, true);
  name.add({{.text = thing.text, .font = "ht_20_cc_stroke_1_ublack", .colour = colourNamed("navajowhite")}});
  elems.get("count").setTitle(std::to_string(item->data.count));
}

ElemTable iconCell() {
  return {picture("image_bg", "kuang02", CELL).untouched(), control<ItemIcon>("icon", ICON).untouched()};
}

SelectPageKind itemPage(const char* name, void (*fill)(ElemList&, const ChatLink&),
                        std::vector<ChatLink> (*gather)(int)) {
  return {.name = name,
          .place = {32, 150, 590, 670},
          .shape = {.row = {115, 115}, .gap = 0, .inLine = 5},
          .cell = iconCell(),
          .fill = fill,
          .gather = gather};
}

}  // namespace

SelectPageKind petFrame() {
  SelectPageKind kind = itemPage("Pet_wnd", fillPet, pets);
  kind.cell = {picture("pet_bg", "kuang02", CELL).untouched(), control<UIPetIconBox>("head", ICON).untouched()};
  kind.followsItems = false;
  return kind;
}

SelectPageKind itemEquipFrame() {
  SelectPageKind kind = itemPage("Equip_wnd", fillPiece, equipment);
  kind.place = {32, 224, 590, 596};  // below the kinds of equipment
  return kind;
}

SelectPageKind itemYingHunFrame() { return itemPage("yinghun_wnd", fillStack, bestFirst<YingHun>); }

SelectPageKind itemMaterialFrame() {
  SelectPageKind kind = itemPage("Material_wnd", fillPlate, bestFirst<Material>);
  kind.cell = {panel("plate", "suCaiDi_hui", {0, 0, 108, 100}).untouched(),
               richText("name", {4, 4, 100, 66}).untouched(),
               label("count", "ht_20_cc_stroke", {0, 72, 108, 20}).untouched()};
  return kind;
}

SelectPageKind itemDaoJuFrame() {
  SelectPageKind kind = itemPage("daoju_wnd", fillStack, goods);
  kind.entrance.slideMs = 200;
  return kind;
}

SelectPageKind itemSuCaiFrame() {
  SelectPageKind kind = itemPage("sucai_wnd", fillPlate, bestFirst<Material>);
  kind.place = {145, 33, 493, 600};
  kind.shape = {.row = {104, 78}, .gap = 0, .inLine = 4};
  kind.entrance = {.everyMs = 50, .oneByOne = true};
  kind.cell = {panel("plate", "suCaiDi_hui", {0, 4, 102, 48}).untouched(), richText("name", {2, 4, 98, 48}).untouched(),
               label("count", "ht_20_cc_stroke", {0, 54, 102, 20}).untouched()};
  return kind;
}

ItemSelectPage::ItemSelectPage(Control& frame, SelectPageKind kind, Handler<const ChatLink&> picked)
    : BaseCtrlWnd(frame, kind.name, kind.place), kind_(std::move(kind)), picked_(std::move(picked)) {}

void ItemSelectPage::onLoad() {
  CreateElem({scroll("Scroll", {0, 0, kind_.place.w, kind_.place.h})});
  things_.create(elem<Scroll>("Scroll"), kind_.shape, kind_.cell, {kind_.fill});
  things_.on("", picked_, CLICK);
  if (kind_.followsItems) refreshOn(ITEM_UPDATE, ITEM_GAIN);
}

void ItemSelectPage::refresh() {
  things_.show(kind_.gather(type_));
  elem<Scroll>("Scroll").setOffset(0);
  for (int i = 0; i < inView(); ++i) things_.rows().getItemWindow(i)->setVisible(false);
  turn_ = 0;
  reveal_.start(kind_.entrance.everyMs, {&ItemSelectPage::revealNext, this}, true);
}

int ItemSelectPage::inView() const {
  const int lines = int(std::ceil(kind_.place.h / kind_.shape.row.h));
  return std::min(int(things_.records().size()), lines * kind_.shape.inLine);
}

int ItemSelectPage::turnOf(int number) const {
  const int line = number / kind_.shape.inLine, first = line * kind_.shape.inLine;
  const int last = std::min(first + kind_.shape.inLine, int(things_.records().size())) - 1;
  return kind_.entrance.oneByOne ? first + last - number : line;
}

void ItemSelectPage::revealNext() {
  bool came = false;
  for (int i = 0; i < inView(); ++i) {
    if (turnOf(i) != turn_) continue;
    came = true;
    Control& cell = *things_.rows().getItemWindow(i);
    cell.finish(SLIDE_ID);
    cell.setVisible(true);
    const Point place = cell.offset();
    cell.run(moveTo(Point{place.x - kind_.place.w, place.y}, place, float(kind_.entrance.slideMs) / 1000), SLIDE_ID);
  }
  ++turn_;
  if (!came) reveal_.stop();
}

void ItemSelectPage::onsetzhuangbeitype(int type) {
  type_ = type;
  if (isVisible()) refresh();
}
