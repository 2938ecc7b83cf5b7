#pragma once

#include "game/logic/ui/kit/ItemIcon.h"

// Materials look much alike: their names tell them apart.
inline void showMaterialName(Control& title, int entry) {
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(entry);
  title.setTitle("");
  if (item && item->type == ITEM_TYPE_MATERIAL) showItemName(title, entry);
}

// The count of a prize stands so far above its name, or in the place of a name that it lacks.
inline void placeCount(const ItemIcon& icon, const Control& name, float above = 25) {
  icon.child("count")->setPos(0, name.y() - (name.title().empty() ? 0 : above));
}

// The icon of a prize. A material's name stands below it.
class NamedIcon : public ItemIcon {
 public:
  explicit NamedIcon(std::string name) : ItemIcon(std::move(name)), name_(add<Label>("name")) {
    name_.addDraw(Draw::Kind::Title);
    name_.setTouches(TOUCH_NONE);
  }
  void show(const Prize& prize) {
    ItemIcon::show(prize);
    showMaterialName(name_, prize.entry);
  }

 protected:
  void placed() override {
    constexpr float BESIDE = 12;
    ItemIcon::placed();
    name_.setPos(-BESIDE, h() + 5);
    name_.setSize(w() + 2 * BESIDE, 22);
  }

 private:
  Label& name_;
};
