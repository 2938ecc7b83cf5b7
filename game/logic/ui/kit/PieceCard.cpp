/*
 * Shows one piece of equipment as a card whose parts are built once in the constructor and
 * refilled by show(). Stars, background and light are changed by calls of their own.
 */
#include "game/logic/ui/kit/PieceCard.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/EffectViewer.h"
#include "game/logic/ui/kit/ItemIcon.h"

PieceCard::PieceCard(std::string name) : Control(std::move(name)) {
  setSize(560, 120);
  CreateElem(
      {
          panel("bg", "tips_xinXiDi", {0, 0, 560, 120}),
          control<ItemIcon>("icon", {18, 14, 92, 92}).untouched(),
          label("name", "ht_24_lc_stroke", {134, 10, 400, 34}),
          label("level", "ht_20_lc", {134, 46, 400, 28}).colour("navajowhite"),
          label("value", "ht_20_lc", {134, 76, 400, 30}).colour("lime"),
          panel("slot_bg", "tips_xinXiDiTiao", {462, 28, 80, 64}),
          picture("slot", "", {474, 32, 56, 56}),
          figure("light", {0, 0, 560, 120}).untouched(),
      },
      *this, elems_, this);
}

// show() does not set the background back, so the card keeps this look for later pieces too.
void PieceCard::showAsNext() { elems_.get("bg").setImage("wuPinhengTiao_next"); }

void PieceCard::showStars(int stars) { elems_.get<ItemIcon>("icon").showStars(stars); }
void PieceCard::hideStars() { elems_.get<ItemIcon>("icon").hideStars(); }

void PieceCard::show(const Item& piece) {
  elems_.get<ItemIcon>("icon").show(piece);
  showItemName(elems_.get("name"), piece);
  elems_.get("level").setTitle(Localize_cns("EQUIP_INTENSIFY_TIPS13") + std::to_string(piece.data.enhance_level));
  elems_.get("value").setTitle(baseValueText(piece));
  constexpr const char* SLOTS[] = {"_wuQi", "_huJia", "_touKui", "_xieZi", "_mianju"};
  // marksSlot is read here and nowhere else, so a change to it takes effect at the next show().
  // The slot and its plate appear only if the piece is also for pets.
  for (const char* part : {"slot", "slot_bg"}) elems_.get(part).setVisible(marksSlot && piece.ref->isForPets());
  // The pictures follow the order of the item types, counted from ITEM_TYPE_WEAPON: a type one
  // above it takes "_huJia". For other pieces the old picture stays, but hidden.
  if (piece.ref->isForPets()) elems_.get("slot").setImage(entryOr(SLOTS, piece.ref->type - ITEM_TYPE_WEAPON, ""));
}

void PieceCard::celebrate() { flashLight(elems_.get<ActorViewer>("light"), {64, 60}, 220); }
