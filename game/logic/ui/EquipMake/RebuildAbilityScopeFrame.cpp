/*
 * Lists the value ranges that refining can give one word of a piece, with a row for each grade of
 * an attribute. setItem stores a copy of the piece and the slot before it shows the window, and
 * refresh works from these, so later changes to the piece do not reach an open window.
 */
#include "game/logic/ui/EquipMake/RebuildAbilityScopeFrame.h"

#include "game/logic/ui/EquipMake/WorkshopWnd.h"

namespace {

constexpr int GRADES = 3, ROWS = 10;

// The attributes that a word of a piece can take, each with its values in the three grades.
struct RebuildAbilityScopeFrame final : BaseWnd {
  void setItem(const Item& piece, int slot) {
    item = copyOf(piece);
    showNum = slot;
    showWnd();
  }
  bool hasSubject() const override { return bool(item); }

  void onLoad() override {
    buildDialog("WASHSCOPE", {510, 620});
    elem("title_bg").setVisible(false);
    elem("title").setPos(50, 25);
    elem("title").setSize(410, 40);
    elem("close_btn").setPos(210, 495);
    CreateElem({
        label("name", "ht_24_lc_stroke_ublack", {100, 75, 112, 36}).repeated(ROWS, 1, {0, 40}),
        label("title", "ht_24_lc_stroke_ublack", {216, 75, 284, 36}).repeated(ROWS, 1, {0, 40}),  // clear of the names
    });
  }

  void refresh() override {
    constexpr const char* COLOURS[GRADES] = {"lime", "cyan", "orange"};
    const std::vector<int> attributes = equipRules().wordAttributes(item->data.entry, showNum);
    for (int row = 0; row < ROWS; ++row) {
      Control &name = elem("name", row), &title = elem("title", row);
      const bool isThere = row / GRADES < int(attributes.size());
      name.setVisible(isThere);
      title.setVisible(isThere);
      if (!isThere) continue;
      // Three rows in turn belong to one attribute: row 7 is the third attribute (7 / 3 = 2) in
      // the second grade (7 % 3 = 1), drawn in cyan. wordRange counts grades from 1, hence the +
      // 1.
      const int attribute = attributes[size_t(row / GRADES)], grade = row % GRADES;
      const ValueRange range = equipRules().wordRange(item->data.piece(), attribute, grade + 1);
      name.setTitle(ItemSystem::getInstance().attribute(attribute).name + ":");
      name.setTitleColour(colourNamed(COLOURS[grade]));
      // The low end lies outside the range, the high end within it.
      title.setTitle(format("(>%d,<=%d)", int(range.low), int(range.high)));
    }
  }

  Own<Item> item;
  int showNum = 1;  // the slot of the word
};

REGISTER_WND(RebuildAbilityScopeFrame);

}  // namespace

void showRebuildAbilityScopeFrame(const Item& piece, int slot) {
  windowOf<RebuildAbilityScopeFrame>().setItem(piece, slot);
}
