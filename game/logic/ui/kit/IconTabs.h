#pragma once

#include <vector>

#include "game/logic/text/Localize.h"
#include "launch/ui/TabRow.h"

// Tabs with a picture before their words, another one while they are chosen.
class IconTabs : public TabRow {
 public:
  struct Face {
    const char *name, *titleKey, *icon, *chosenIcon;
  };
  using TabRow::TabRow;
  void show(std::vector<Face> faces) {
    faces_ = std::move(faces);
    std::vector<Item> items;
    for (const Face& face : faces_)
      items.push_back({.title = Localize_cns(face.titleKey), .name = face.name, .icon = face.icon});
    TabRow::show(std::move(items), 0);
  }
  void choose(int number) {
    constexpr float GAP = 5;  // before the words
    TabRow::choose(number);
    for (size_t i = 0; i < faces_.size(); ++i) {
      Control& icon = *find("strip/" + std::string(faces_[i].name) + "/icon");
      icon.setImage(int(i) == number ? faces_[i].chosenIcon : faces_[i].icon);
      icon.setPos(icon.x() - GAP, icon.y());
    }
  }

 private:
  std::vector<Face> faces_;
};
