/*
 * Builds a tick box with its own picture and a cost icon, and answers which item the player has
 * ticked. Ticking by hand, show(), untick() and setTick() all end in showTick(), so the picture
 * follows the box.
 */
#include "game/logic/ui/kit/HolyWater.h"

#include "game/logic/ui/kit/FunTipsFrame.h"

HolyWater::HolyWater(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          panel("bg", "wuPinhengTiao", {0, 0, 200, 125}),
          checkBox("shengshui_checkBox", "gouxuan_tab", {18, 34, 56, 55}).on(CHECK_CHANGE, &HolyWater::showTick),
          picture("shengshui_tick", "", {18, 34, 56, 55}).untouched(),
          area("shengshui_checkBox_block", {14, 30, 64, 65}),  // over the box while the hero has no holy water
          control<CostTile>("shengshui_image", {102, 14, 76, 76}),
      },
      *this, elems_, this);
  elems_.get("shengshui_checkBox_block").on(MOUSE_UP, {&HolyWater::onClickHolyBlock, this});
  // A tap on the icon does not lead away; the area over the box does that through
  // onClickHolyBlock().
  icon().mayLeave = false;
}

void HolyWater::show(int entry) {
  entry_ = entry;
  // The cost comes first, because isEnough() compares with the entry and number it stores.
  CostTile& water = icon();
  water.setCost(entry, 1);
  CheckBox& tick = elems_.get<CheckBox>("shengshui_checkBox");
  elems_.get("shengshui_checkBox_block").setVisible(!water.isEnough());
  // A tick from an earlier entry would otherwise stay, out of the player's reach under the area.
  if (!water.isEnough()) tick.setChecked(false);
  showTick();
}

void HolyWater::untick() {
  elems_.get<CheckBox>("shengshui_checkBox").setChecked(false);
  showTick();
}

void HolyWater::setTick(const char* off, const char* on) {
  off_ = off;
  on_ = on;
  elems_.get("shengshui_checkBox").setImage("");
  showTick();
}
void HolyWater::showTick() {
  elems_.get("shengshui_tick").setImage(elems_.get<CheckBox>("shengshui_checkBox").isChecked() ? on_ : off_);
}

int64_t HolyWater::chosen() const {
  // Looked up at each call: when the item is gone, the answer is 0 even with a tick.
  const Item* water = ItemSystem::getInstance().getItemLogicInfoByEntry(entry_);
  return water && elems_.get<CheckBox>("shengshui_checkBox").isChecked() ? water->data.id : 0;
}

void HolyWater::onClickHolyBlock() { showHowToGet(entry_); }
