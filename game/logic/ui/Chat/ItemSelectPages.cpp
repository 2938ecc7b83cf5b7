/*
 * Describes six kinds of pages that list the player's pets or items, and implements the page that
 * shows any of them. A kind carries plain functions: gather turns what the player owns into sorted
 * chat links, and fill draws one link into a cell. refresh() gathers the links, hides the first
 * cells and starts a timer, and revealNext() then slides them in turn by turn. turn_ is the next
 * turn to come, and hideComing() uses it to keep later cells out of sight meanwhile. A touch on a
 * cell passes its link to the handler given to the constructor.
 */
#include "game/logic/ui/Chat/ItemSelectPages.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/FilledAnew.h"
#include "game/logic/ui/kit/NamePlate.h"
#include "game/logic/ui/kit/OnPlate.h"

namespace {

constexpr int SLIDE_ID = -10;
constexpr float WAY = 640;  // that a cell slides in
constexpr Rect CELL{0, 0, 106, 106}, ICON{6, 5, 88, 88};

// Links carry an item's id, so the item is looked up anew at each filling. It may be gone by then,
// which is why the fill functions test for null.
const Item* itemOf(const ChatLink& thing) { return ItemSystem::getInstance().find(thing.second); }

// Links to items in the order of a key, the smallest first.
template <class Key>
std::vector<ChatLink> linksTo(std::vector<Item*> items, Key key) {
  // The sort is stable, so items with equal keys stay in the order in which they were collected.
  std::ranges::stable_sort(items, {}, [key](const Item* item) { return key(*item); });
  std::vector<ChatLink> links;
  for (const Item* item : items)
    links.push_back({channelOption::ITEM, GetHeroProperty(HERO_ID), item->data.id, item->getName()});
  return links;
}

std::vector<ChatLink> pets(int) {
  std::vector<ChatLink> links;
  const PetSystem& system = PetSystem::getInstance();
  for (const PetRecord& pet : system.getPetInfoListBySort([](const PetRecord& a, const PetRecord& b) {
         // The greater tuple comes first: quality 4 with force 900, then quality 4 with force 500,
         // then quality 3 with force 2000. The entry settles what is still equal.
         return std::tuple(a.quality, a.combateForce, a.entry) > std::tuple(b.quality, b.combateForce, b.entry);
       }))
    if (const PetTemplate* config = system.config(pet.entry))
      links.push_back({channelOption::PET, GetHeroProperty(HERO_ID), pet.entry, config->Name});
  return links;
}

std::vector<ChatLink> equipment(int type) {
  const ItemSystem& system = ItemSystem::getInstance();
  std::vector<Item*> all;
  // Four lists are searched and merged before sorting, so the order runs across all of them and
  // not list by list.
  for (const auto& some :
       {system.getStore(Equip), system.GetPetEquip(), system.getStore(FairyEquip), system.getFairyEquipList()})
    std::ranges::copy_if(some, std::back_inserter(all), [type](const Item* item) { return item->ref->type == type; });
  return linksTo(std::move(all), [](const Item& item) {
    // linksTo() sorts upwards, so the negated values bring the highest first: quality 5 becomes -5
    // and stands before -4. Stars and then the score decide among equals.
    return std::tuple(-item.data.equip_quality, -item.ref->equipStar, -item.data.equip_score);
  });
}

std::vector<ChatLink> goods(int) {
  // false sorts before true, so of two stacks with the same entry the unbound one comes first.
  return linksTo(ItemSystem::getInstance().getStore(DaoJu),
                 [](const Item& item) { return std::pair(item.data.entry, item.data.isBound()); });
}

std::vector<ChatLink> byKind(std::vector<Item*> items) {
  return linksTo(std::move(items),
                 [](const Item& item) { return std::tuple(-item.ref->subtype, item.data.entry, item.data.isBound()); });
}
template <itemRefStore store>
std::vector<ChatLink> ofStore(int) {
  // The store is a template argument because gather is a plain function pointer and can capture
  // nothing.
  return byKind(ItemSystem::getInstance().getStore(store));
}
std::vector<ChatLink> colours(int) {
  auto items = ItemSystem::getInstance().getStore(Material);
  std::erase_if(items, [](const Item* item) { return item->ref->type != ITEM_TYPE_SUCAI; });
  return byKind(std::move(items));
}

void fillPet(ElemList& elems, const ChatLink& thing) {
  const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(int(thing.second));
  if (!pet) return;
  elems.get("pinZhiKuang").setImage(PetSystem::getInstance().getPetQualityCase(pet->entry));
  elems.get("pet_head").setImage(PetSystem::getPetIconImage(pet->entry));
  elems.get("levelXinXi").setTitle(levelText(pet->level));
}

// The icon of a thing, in the frame of its quality.
void fillPiece(ElemList& elems, const ChatLink& thing) {
  const Item* item = itemOf(thing);
  if (!item) return;
  elems.get("image").setImage(GetItemImageNameByEntryId(item->data.entry));
  elems.get("image1_bg").setImage(GetItemQualityImageNameByEntryId(item->data.entry));
}

void fillGear(ElemList& elems, const ChatLink& thing) {
  fillPiece(elems, thing);
  const Item* item = itemOf(thing);
  // fillPiece() does not tell whether it found the item, so the test is needed here again.
  if (item) elems.get("shuliang").setTitle(std::to_string(item->data.equip_score));  // where goods have their count
}

void fillGoods(ElemList& elems, const ChatLink& thing) {
  const Item* item = itemOf(thing);
  if (!item) return;
  elems.get("image").setImage(GetItemImageNameByEntryId(item->data.entry));
  elems.get("shuliang").setTitle(countText(item->data.count));
}

void fillSoul(ElemList& elems, const ChatLink& thing) {
  // fillGoods() brings the picture and the count, and fillPiece() adds the frame of the quality.
  // Both set the same picture, so their order does not matter.
  fillGoods(elems, thing);
  fillPiece(elems, thing);
}

void fillPlate(ElemList& elems, const ChatLink& thing) {
  const Item* item = itemOf(thing);
  if (!item) return;
  writeOnPlate(elems.get<RichDisplayer>("name"), thing.text);
  elems.get("count").setTitle(std::to_string(item->data.count));
}

void fillColour(ElemList& elems, const ChatLink& thing) {
  const Item* item = itemOf(thing);
  if (!item) return;
  elems.get("sucai_image").setImage(GetItemImageNameByEntryId(item->data.entry));
  elems.get("sucai_image").setTitle(thing.text);
  elems.get("sucaishuliang").setTitle(std::to_string(item->data.count));
}

// An icon with its frame behind it, and a number at its foot.
ElemTable iconCell() {
  // The pictures are untouched because picking is left to the "touched" area that onLoad() adds to
  // the cell. The names here must match those the fill functions ask for.
  return {picture("image_bg", "kuang02", CELL).untouched(), picture("image1_bg", "kuang_1", ICON).untouched(),
          picture("image", "", ICON).untouched(), platedLabel("shuliang", "ht_20_rc_stroke", {9, 68, 76, 20})};
}

SelectPageKind itemPage(const char* name, void (*fill)(ElemList&, const ChatLink&),
                        std::vector<ChatLink> (*gather)(int)) {
  // Five cells of 115 take 575 of the 590 that the list is wide. The page functions start from
  // these values and replace what differs.
  return {.name = name,
          .place = {15, 150, 600, 650},
          .scroll = {0, 0, 590, 650},
          .shape = {.row = {115, 115}, .gap = 0, .inLine = 5},
          .cell = iconCell(),
          .touched = ICON,
          .fill = fill,
          .gather = gather};
}

}  // namespace

SelectPageKind petFrame() {
  SelectPageKind kind = itemPage("Pet_wnd", fillPet, pets);
  kind.place = {15, 150, 600, 620};
  kind.scroll = {0, 0, 590, 620};
  kind.cell = {picture("pet_bg", "kuang02", CELL).untouched(), picture("pinZhiKuang", "kuang_1", ICON).untouched(),
               picture("pet_head", "", {10, 9, 80, 80}).untouched(),
               // below the face
               control<OnPlate<Label, 5>>("levelXinXi", {9, 65, 82, 22}).inFont("ht_20_cc_stroke_ublack").untouched()};
  // The item events say nothing about pets, so this page does not refill on them.
  kind.followsItems = false;
  // This is 30 more than the 620 in view, so even a list of a few pets can be dragged.
  kind.length = [](int) { return 650.f; };
  return kind;
}

SelectPageKind itemEquipFrame() {
  SelectPageKind kind = itemPage("Equip_wnd", fillGear, equipment);
  // The top moves down by 70 and the height shrinks by 70, so the lower edge stays at 800 as on
  // the other tabs.
  kind.place = {15, 220, 600, 580};  // below the kinds of equipment
  kind.scroll = {0, 0, 590, 580};
  return kind;
}

SelectPageKind itemYingHunFrame() { return itemPage("yinghun_wnd", fillSoul, ofStore<YingHun>); }

SelectPageKind itemMaterialFrame() {
  SelectPageKind kind = itemPage("Material_wnd", fillPlate, ofStore<Material>);
  kind.cell = {panel("plate", "suCaiDi_hui", {0, 0, 108, 100}).untouched(),
               richText("name", {4, 4, 100, 66}).untouched(),
               label("count", "ht_20_cc_stroke", {0, 68, 108, 20}).untouched()};
  kind.touched = {0, 0, 108, 100};
  return kind;
}

SelectPageKind itemDaoJuFrame() {
  SelectPageKind kind = itemPage("daoju_wnd", fillGoods, goods);
  // A new line starts every 100 ms, so with slides of 200 ms two lines move at once.
  kind.entrance.slideMs = 200;
  return kind;
}

SelectPageKind itemSuCaiFrame() {
  SelectPageKind kind = itemPage("sucai_wnd", fillColour, colours);
  kind.place = {145, 0, 606, 750};
  kind.scroll = {0, 33, 493, 600};
  kind.shape = {.row = {104, 78}, .gap = 0, .inLine = 4};
  kind.length = [](int things) { return std::max(600.f, 121.f * float(things) + 20); };
  kind.picks = MOUSE_UP;
  kind.entrance = {.everyMs = 50, .oneByOne = true};
  kind.cell = {area("window", {0, 4, 102, 38}),
               button("sucai_image", "", {0, 0, 97, 38}).in("window").inFont("ht_20_cc").untouched(),
               label("sucaishuliang", "ht_20_cc_stroke", {0, 38, 97, 20}).in("window").untouched()};
  kind.touched = {0, 4, 97, 38};
  return kind;
}

// The base is initialized before the members, so it reads the name and place before kind is moved
// from.
ItemSelectPage::ItemSelectPage(Control& frame, SelectPageKind kind, Handler<const ChatLink&> picked)
    : BaseCtrlWnd(frame, kind.name, kind.place), kind_(std::move(kind)), picked_(std::move(picked)) {}

void ItemSelectPage::onLoad() {
  CreateElem({scroll("Scroll", kind_.scroll)});
  // A copy, as the kind itself stays as it was described.
  ElemTable cell = kind_.cell;
  cell.push_back(area("touched", kind_.touched));
  things_.create(elem<Scroll>("Scroll"), kind_.shape, std::move(cell),
                 {[fill = kind_.fill](ElemList& elems, const ChatLink& thing) {
                   elems.get("").setTitle(thing.text);  // tells what it is, while only its picture shows
                   fill(elems, thing);
                 }});
  things_.on("touched", picked_, kind_.picks);
  elem("Scroll").also(SCROLL_CHANGE, {&ItemSelectPage::hideComing, this});
  if (kind_.followsItems) refreshOn(ITEM_UPDATE, ITEM_GAIN);
}

void ItemSelectPage::refresh() {
  things_.show(kind_.gather(type_));
  auto& list = elem<Scroll>("Scroll");
  const int things = int(things_.records().size()), inLine = kind_.shape.inLine;
  // The division rounds up: 7 things at 5 in a line give (7 + 4) / 5 = 2 lines, which is 230 high
  // at 115 each.
  const float lines = kind_.shape.row.h * float((things + inLine - 1) / inLine);
  if (kind_.length) list.setContentSize(Size{list.w(), std::max(lines, kind_.length(things))});
  // A page refilled while in view keeps its scroll position and does not slide in again. The new
  // filling may have shown cells whose turn is still to come, so they are hidden once more.
  if (isFilledAnew()) return hideComing();
  list.setOffset(0, true);
  for (int i = 0; i < inView(); ++i) things_.rows().getItemWindow(i)->setVisible(false);
  turn_ = 0;
  reveal_.start(kind_.entrance.everyMs, {&ItemSelectPage::revealNext, this}, true);
}

int ItemSelectPage::inView() const {
  // A line that is cut off at the lower edge counts too: 650 / 115 is 5.65, so 6 lines, or at most
  // 30 cells at 5 in a line.
  const int lines = int(std::ceil(kind_.place.h / kind_.shape.row.h));
  return std::min(int(things_.records().size()), lines * kind_.shape.inLine);
}

int ItemSelectPage::turnOf(int number) const {
  const int line = number / kind_.shape.inLine, first = line * kind_.shape.inLine;
  // The last line may be short. With 10 things at 4 in a line, cells 7, 6, 5, 4 have turns 4 to 7,
  // and then cells 9 and 8 have turns 8 and 9. So the turns run on without a gap, which
  // revealNext() relies on to find the end.
  const int last = std::min(first + kind_.shape.inLine, int(things_.records().size())) - 1;
  return kind_.entrance.oneByOne ? first + last - number : line;
}

// The list still glides to its top, past cells that have not had their turn.
void ItemSelectPage::hideComing() {
  if (!reveal_.isLive()) return;
  // A row may have no cell at the moment, hence the null test. turn_ has not been played yet, so
  // cells of that very turn are hidden as well.
  for (int i = 0; i < int(things_.records().size()); ++i)
    if (Control* cell = elem<Scroll>("Scroll").content().child("row" + std::to_string(i + 1));
        cell && turnOf(i) >= turn_)
      cell->setVisible(false);
}

void ItemSelectPage::revealNext() {
  // A turn without a cell means that all have come, and the timer stops. With 12 things at 5 in a
  // line, turns 0 to 2 bring cells and turn 3 ends it. An empty list ends at its first turn.
  bool came = false;
  for (int i = 0; i < inView(); ++i) {
    if (turnOf(i) != turn_) continue;
    came = true;
    Control& cell = *things_.rows().getItemWindow(i);
    // An earlier slide must be finished before the offset is read, or a place halfway would be
    // taken for the cell's resting place.
    cell.finish(SLIDE_ID);
    cell.setVisible(true);
    const Point place = cell.offset();
    cell.run(moveTo(Point{place.x - WAY, place.y}, place, float(kind_.entrance.slideMs) / 1000), SLIDE_ID);
  }
  ++turn_;
  if (!came) reveal_.stop();
}

void ItemSelectPage::onsetzhuangbeitype(int type) {
  type_ = type;
  // A hidden page just keeps the type and gathers by it when it is next refreshed.
  if (isVisible()) refresh();
}
