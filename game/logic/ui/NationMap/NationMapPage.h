#pragma once

#include "engine/gui/Controls.h"
#include "engine/stage/Stage.h"
#include "game/net/NationMap.h"

using namespace engine;

// A march on its way, in cells of the page that shows it.
struct MarchLine {
  Point from, to;       // the middle of a cell is at a half
  double progress = 0;  // 0 to 1
  Colour rest;          // of the way that is left
  int head = 0;         // the pet that leads it, or the player
  int64_t player = 0;
  bool fights = false;
};

// A page of the nation war's map: its cells with the colours of those who hold them, and what happens above. The player
// drags it about and touches its cells.
class NationMapPage : public Scroll {
 public:
  explicit NationMapPage(std::string name);
  void show(const NationPage& cells, const std::vector<int32_t>& sides);
  void showMarches(const std::vector<MarchLine>& marches, const std::vector<NationStronghold>& strongholds);
  void scrollToMiddle();
  Handler<NationCell> onCell;
  int worldIndex = 0;  // of what it shows; 0: the city

  struct Effect {
    int id = 0;
    const char* look = "";
    float above = 0;  // the ground
  };

 private:
  struct March {
    Ref<Control> frame;
    Draw *gone = nullptr, *rest = nullptr;
  };
  Control& layer(const char* name);
  Control& cellAt(int row, int column);
  March& marchAt(size_t number);
  ActorViewer& effectAt(Control& holder, const std::string& name, Point corner, const Effect& effect);
  Control &ground_, &buildings_, &lines_;
  std::vector<March> marches_;
};
