#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/gui/Controls.h"
#include "launch/framework/class.h"

void addRedDot(Control& button);               // its child "btnTips": something waits there
void showRedDot(Control& button, bool waits);  // of a row, which has none before
void addArrow(Control& button, bool toTheLeft);

// Tabs side by side, one of them chosen. Raises CheckChange with the number of the one that the player touches, also of
// the chosen one. Each has room for the longest word. Where not all fit, in smaller letters neither, whole ones
// stand between two arrows, which glow while red dots wait nowhere but beyond them.
class TabRow : public Control {
 public:
  struct Item {
    std::string title;
    bool ready = true, dot = false;  // what is not ready looks grey
    std::string name = {};           // "menu2" is the second one of the row "menu", unless it has a name of its own
    std::string icon = {};           // a picture before the title
  };
  // How the tabs look, while their titles fit in these letters.
  struct Look {
    const char *image, *chosenFont, *otherFont, *otherColour;
    float step = 0;  // from one to the next, always between the arrows; 0: as their titles need
  };
  explicit TabRow(std::string name);
  void setLook(const Look& look);
  void show(std::vector<Item> tabs, int chosen);
  void choose(int number);  // brings it into view, and raises nothing
  int chosen() const { return tabs_->selected(); }
  void setDot(int number, bool on);

 protected:
  void placed() override { layOut(); }

 private:
  void build();
  void layOut();
  void paintTitles();
  float iconSide() const;
  void turn(int by);
  void glow();
  Button& arrow(const char* name, int by);

  std::optional<Look> look_;
  std::vector<Item> items_;
  Tab* tabs_;
  Scroll* strip_;
  Button *left_, *right_;
  float step_ = 0;
  int letters_ = 20;  // how high; 0: as its look has them
};
