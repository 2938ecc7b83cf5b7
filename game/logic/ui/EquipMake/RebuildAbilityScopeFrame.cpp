#include "game/logic/ui/EquipMake/RebuildAbilityScopeFrame.h"

#include "game/logic/text/Figures.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"

namespace {

constexpr int GRADES = 3, ROWS = 9;

// The attributes that a word of a piece can take, each with its values in the three grades.
struct RebuildAbilityScopeFrame final : BaseWnd {
  void setItem(const Item& piece, int slot) {
    item = copyOf(piece);
    showNum = slot;
    showWnd();
  }
  bool hasSubject() const override { return bool(item); }

  void onLoad() override {
    buildDialog("WASHSCOPE", {510, 560});
    CreateElem({
        label("name", "ht_24_rc_stroke_ublack", {40, 74, 170, 36}).repeated(ROWS, 1, {0, 40}),
        label("title", "ht_24_lc_stroke_ublack", {226, 74, 250, 36}).repeated(ROWS, 1, {0, 40}),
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
      const int attribute = attributes[size_t(row / GRADES)], grade = row % GRADES;
      const ValueRange range = equipRules().wordRange(item->data.piece(), attribute, grade + 1);
      name.setTitle(ItemSystem::getInstance().attribute(attribute).name + ":");
      name.setTitleColour(colourNamed(COLOURS[grade]));
      title.setTitle(rangeText(int(range.low) + 1, int(range.high)) + " (" +
                     Localize_cns("PINJIA_TXT" + std::to_string(grade + 1)) + ")");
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
