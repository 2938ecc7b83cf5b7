/*
 * Draws a prize with its glow and name and answers taps with a hint. hold() keeps count and
 * quality besides showing the item; showCount() and tapped() read them later, so hold() comes
 * first.
 */
#include "game/logic/ui/kit/PrizeSlot.h"

#include "game/logic/text/Figures.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "launch/framework/Log.h"

namespace {

constexpr float HALO = 14, NAME = 22, NAME_BESIDE = 14;

// Returns the first match in the store that the entry's template names, or null without a template
// or a match. Quality 0 matches any quality.
const Item* inTheBag(int entry, int quality) {
  const ItemSystem& items = ItemSystem::getInstance();
  if (const ItemTemplate* kind = items.getItemTemplateInfo(entry))
    for (const Item* item : items.getStore(kind->store()))
      if (item->data.entry == entry && (!quality || item->quality() == quality)) return item;
  return nullptr;
}

}  // namespace

PrizeSlot::PrizeSlot(std::string name)
    : ItemIcon(std::move(name)), glow_(add<Label>("glow")), name_(add<Label>("name")) {
  glow_.addDraw(Draw::Kind::WidgetImage);
  glow_.setImage("guangQuan_prize");
  glow_.setPassesTouches(true);
  name_.addDraw(Draw::Kind::Title);
  // The name begins 4 below the slot's own area, so its taps have to be passed on.
  name_.on(GuiEvent::MouseUp, {[this](const GuiArgs& args) { tapped(args.at); }, this});
  empty();
}

void PrizeSlot::placed() {
  ItemIcon::placed();
  glow_.setPos(-HALO, -HALO);
  glow_.setSize(w() + 2 * HALO, h() + 2 * HALO);
  name_.setPos(-NAME_BESIDE, h() + 4);
  name_.setSize(w() + 2 * NAME_BESIDE, NAME);
}

void PrizeSlot::empty() {
  clear();
  setCount({});
  name_.setTitle({});
  glow(false);
}

void PrizeSlot::hold(int entry, int count, int quality) {
  show(entry, quality);
  held_ = count;
  quality_ = quality;
  setCount({});
  showItemName(name_, entry);
}

void PrizeSlot::showCount() { setCount(entry() && held_ > 1 ? countText(held_) : ""); }

void PrizeSlot::tapped(Point at) {
  const Own<Item> told = ItemSystem::getInstance().preview(entry(), quality_);
  if (!told) return Log::Debug("get itemID is nil !!!!");
  const Item* own = isPromised ? nullptr : inTheBag(entry(), quality_);
  if (own) told->data = own->data;
  // Set after the bag item's data, which would otherwise bring in the hero's own count.
  told->data.count = held_;
  showItemHint(*told, at);
}
