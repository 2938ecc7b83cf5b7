/*
 * Lets the owner choose how many of an item to lay on his page, within the page itself. open fills
 * the controls for one item, moving the slider rewrites the number, and the confirm button checks
 * the stock before it sends and hides the panel. item_ and most_ carry the choice between these
 * calls, and the page calls refreshHeld when the hero's bag changes.
 */
#include "game/logic/ui/HomePage/PutItemPanel.h"

#include <algorithm>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/HomePage.h"

namespace {

int held(int item) { return ItemSystem::getInstance().ItemCount(item); }

}  // namespace

PutItemPanel::PutItemPanel(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          panel("put_bg", "tips", {0, 0, 612, 400}),
          picture("put_frame", "kuang_1", {25, 19, 106, 106}),
          control<ItemIcon>("put_icon", {30, 24, 96, 96}).untouched(),
          label("put_name", "ht_24_lc_stroke", {146, 24, 440, 36}),
          label("put_held", "ht_20_lc", {146, 66, 440, 30}).colour("navajowhite"),
          richText("description", {30, 130, 552, 56}),
          label("put_count", "ht_20_lc", {30, 194, 200, 34}).says("HOMEPAGE_LAVEL16").colour("gold"),
          richText("number", {206, 194, 200, 34}),
          control<CountPicker>("count", {82, 242, 448, 64}).on(SLIDER_MOVE, &PutItemPanel::showCount),
          button("sure_btn", "anNiu2_default", {96, 324, 190, 70}, &PutItemPanel::onFangru)
              .says("EQUIP_FUSE_SUREBTN", "ht_24_cc_stroke"),
          button("cancel_btn", "anNiu7_default", {326, 324, 190, 70}, &PutItemPanel::closeExitbg)
              .says("CANCEL", "ht_24_cc_stroke"),
      },
      *this, elems_, this);
  elems_.get<ItemIcon>("put_icon").isFramed = false;
  // The picker's own number is hidden because showCount writes one together with the limit.
  elems_.get<CountPicker>("count").hideNumber();
  elems_.get<CountPicker>("count").slideFromNone();
  elems_.get<RichDisplayer>("number").setCentred(true, true);
}

void PutItemPanel::open(int item, int maxCount) {
  const ItemTemplate* kind = ItemSystem::getInstance().getItemTemplateInfo(item);
  // Leaves before anything is changed, so an unknown item keeps the panel as it was.
  if (!kind) return;
  item_ = item;
  most_ = std::max(maxCount, 1);
  // The limit is what the page takes, not what the hero holds: with 10 allowed and 3 held he can
  // still choose 8, and onFangru turns him away.
  elems_.get<CountPicker>("count").setRange(1, most_);
  elems_.get<ItemIcon>("put_icon").show(item);
  elems_.get("put_name").setTitle(kind->name);
  AddRdContent(elems_.get<RichDisplayer>("description"), kind->description,
               {.defalut_font = "ht_20_lc", .no_change_font = true});
  refreshHeld();
  // Starts at 1 only when the panel was closed; picking another item while it is open does not
  // reset the slider. showCount follows, since the limit or the count may be new.
  if (!isVisible()) elems_.get<CountPicker>("count").choose(1);
  showCount();
  setVisible(true);
}

void PutItemPanel::showCount() {
  const int count = elems_.get<CountPicker>("count").count();
  AddRdContent(elems_.get<RichDisplayer>("number"),
               std::to_string(count) + "/" + XmlConverter::coloured("navajowhite24", std::to_string(most_)),
               {.defalut_font = "ht_24_cc", .default_color = "lime"});
}

// Reads item_, so open must set that first.
void PutItemPanel::refreshHeld() { elems_.get("put_held").setTitle(Localize_cns("HOMEPAGE_LAVEL17", held(item_))); }

// Only hides; the item and the limit stay until the next open, and calling it on a closed panel
// changes nothing.
void PutItemPanel::closeExitbg() { setVisible(false); }

void PutItemPanel::onFangru() {
  const int count = elems_.get<CountPicker>("count").count();
  if (held(item_) < count) {
    showHowToGet(item_);
    return tip("HOMEPAGE_LAVEL18");
  }
  Send<C2G_SPACE_PUT_ITEM>({item_, count});
  closeExitbg();
}
