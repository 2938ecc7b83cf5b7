/*
 * Keeps a name and two pictures for each tab, hands the plain pictures to the tab row, and swaps
 * them whenever a tab is chosen.
 */
#pragma once

#include <vector>

#include "launch/ui/TabRow.h"

// Tabs with a picture in place of words, another one while they are chosen.
class IconTabs : public TabRow {
 public:
  struct Face {
    const char *name, *icon, *chosenIcon;
  };
  explicit IconTabs(std::string name) : TabRow(std::move(name)) {
    setLook({"qieYe2", "ht_24_cc", "ht_24_cc", "white"});
  }
  void show(std::vector<Face> faces) {
    // Kept because choose() needs both pictures again; the row's own items carry just the plain
    // one.
    faces_ = std::move(faces);
    std::vector<Item> items;
    for (const Face& face : faces_) items.push_back({.name = face.name, .icon = face.icon});
    TabRow::show(std::move(items), 0);
  }
  void choose(int number) {
    constexpr float SIDE = 36;
    TabRow::choose(number);
    for (size_t i = 0; i < faces_.size(); ++i) {
      // Tabs are found by name, so show() must have made one for each face.
      const Control& tab = *find("strip/" + std::string(faces_[i].name));
      Control& icon = *tab.child("icon");
      icon.setImage(int(i) == number ? faces_[i].chosenIcon : faces_[i].icon);
      icon.setSize(SIDE, SIDE);
      // Centres the picture: on a tab 100 wide it starts at (100 - 36) / 2 = 32.
      icon.setPos((tab.w() - SIDE) / 2, (tab.h() - SIDE) / 2);
    }
  }

 private:
  std::vector<Face> faces_;
};
