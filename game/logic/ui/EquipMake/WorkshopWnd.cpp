/*
 * Holds the steps shared by windows that work on one piece of gear. The window keeps its own copy
 * of the piece and takes it anew from ItemSystem when shown or refreshed, so there is still
 * something to draw once the piece is gone. Comparing the old copy with the new one tells whether
 * a level was gained, which showPiece then celebrates. buildNextStep creates the controls that
 * showNextStep and showNoStep fill by name, so it has to run before them.
 */
#include "game/logic/ui/EquipMake/WorkshopWnd.h"

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"

void WorkshopWnd::onSetItemAndShow(const Item& item) {
  if (mRootFrame && !isVisible()) forget();  // set aside, it still holds what was chosen for another piece
  piece_ = copyOf(item);
  showAnew();
}

// A piece that has moved to another store counts as gone too, even though its id is still found.
bool WorkshopWnd::isThere() const {
  const Item* item = ItemSystem::getInstance().find(piece().data.id);
  return item && item->data.store == piece().data.store;
}

void WorkshopWnd::onShow() {
  // Takes over the present store. Otherwise a piece moved while the window was hidden would fail
  // isThere(), and refresh() would leave the old copy in place.
  if (const Item* item = ItemSystem::getInstance().find(piece().data.id)) piece_ = copyOf(*item);
  SlideWnd::onShow();
}

void WorkshopWnd::refresh() {
  if (!isThere()) return;
  Own<Item> now = copyOf(*ItemSystem::getInstance().find(piece().data.id));
  // Compare before the copy is replaced: 3 held and 4 found gives true, while the next refresh
  // compares 4 with 4 and gives false.
  hasGrown_ = now->data.enhance_level > piece().data.enhance_level;
  piece_ = std::move(now);
}

const WorkPrice& WorkshopWnd::needed(const WorkPrice* price) {
  if (!price) throw Fault("ReplaceAttributeConfig has no price for gear of this grade");
  return *price;
}

void WorkshopWnd::buildNextStep(const char* costKey) {
  // Tips have their place between the two cards.
  CreateElem({
      control<PieceCard>("next", {40, 130, 560, 120}),
      picture("arrow", "moDaoShenJiaJT", {290, 272, 60, 60}),
      label("most", "ht_24_cc", {40, 130, 560, 40}).says("EQUIP_INTENSIFY_TIPS5").colour("orange"),
      control<PieceCard>("now", {40, 0, 560, 120}),
      panel("cost", "tips_xinXiDi02", {20, 524, 600, 226}),
      label("cost_title", "ht_24_cc_stroke", {0, 4, 600, 32}).in("cost").says(costKey),
      control<MaterialRow>("materials", {0, 64, 600, 120}).in("cost"),
      richText("price", {0, 184, 600, 40}).in("cost"),
  });
  elem<PieceCard>("next").showAsNext();
  for (const char* card : {"next", "now"}) elem<PieceCard>(card).marksSlot = false;
  buildMaterials();
  elem<RichDisplayer>("price").setCentred(true, true);
}

// The negative heights put both above the card: the strip runs from -38 to -2. The slot is 32 wide
// and starts at 264, so its middle is at 280, half of the strip's 560.
void WorkshopWnd::putSlotAbove() {
  Control &strip = *elem("card").child("slot_bg"), &slot = *elem("card").child("slot");
  strip.setPos(0, -38);
  strip.setSize(560, 36);
  slot.setPos(264, -36);
  slot.setSize(32, 32);
}

MaterialRow& WorkshopWnd::buildMaterials() {
  auto& materials = elem<MaterialRow>("materials");
  materials.tells = CostTile::Tells::Needed;
  materials.hint = MaterialRow::Hint::Above;
  materials.enough = "green";
  materials.isNamed = true;
  return materials;
}

std::string WorkshopWnd::plainPriceText(const std::vector<Prize>& price) {
  std::string text;
  for (const Prize& part : price) {
    // Each part is judged by itself: with enough coins but too few diamonds, the diamonds alone
    // turn red.
    const bool isThere = ItemSystem::getInstance().ItemCount(part.entry) >= part.count;
    const char* picture = part.entry == COINS      ? "#PRIZE_JINBI_33"
                          : part.entry == DIAMONDS ? "#DIAMOND#little_space#little_space"
                                                   : "#FEN_MO";
    const std::string sum = picture + std::to_string(part.count);
    text += (text.empty() ? "" : "#space") + (isThere ? sum : XmlConverter::coloured("red", XmlConverter::marked(sum)));
  }
  return text;
}

void WorkshopWnd::showPiece(bool goesOn) {
  for (const char* name : {"next", "arrow", "cost"}) elem(name).setVisible(goesOn);
  elem("most").setVisible(!goesOn);
  elem("now").setPos(40, goesOn ? 394 : 184);
  auto& card = elem<PieceCard>("now");
  card.show(piece());
  // Reading the flag also clears it, so one gain is celebrated once.
  if (std::exchange(hasGrown_, false)) card.celebrate();
}

void WorkshopWnd::showNextStep(const Item& next, const std::vector<Prize>& materials, const std::string& price) {
  showPiece(true);
  elem<PieceCard>("next").show(next);
  elem<MaterialRow>("materials").show(materials);
  AddRdContent(elem<RichDisplayer>("price"), price, {.defalut_font = priceFont});
}

void WorkshopWnd::showNoStep() { showPiece(false); }

// buildNextStep makes no "result", so the window that calls this must. showPiece sets "cost" as
// well, so this has to come after it.
void WorkshopWnd::showResult(bool waits) {
  waits = waits && isThere();  // nobody can choose for a piece that is gone
  elem("cost").setVisible(!waits);
  elem("return").setVisible(!waits);
  elem("result").setVisible(waits);
}

void tellMade(int64_t piece) {
  if (const Item* made = ItemSystem::getInstance().find(piece))
    tip("ITEM_GAIN_TIPS", ItemSystem::getInstance().getItemName(made->data.entry), 1);
}
