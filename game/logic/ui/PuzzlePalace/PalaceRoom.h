#pragma once

#include <map>

#include "game/net/Map.h"
#include "launch/ui/ui_util.h"

class PalaceWalker;

// A floor of the palace: its doors, and who walks about there. The hero goes where the player touches, and opens the
// doors. It takes the touches of the whole screen.
class PalaceRoom : public Control {
 public:
  explicit PalaceRoom(std::string name);
  void enter(int floor);  // the hero stands at its entrance; nothing happens when he is there already
  void show(const std::vector<MapPerson>& people);
  void shut(bool isShut);  // its doors lead nowhere now
  void leave();            // nobody is to be seen any more
  Handler<int> onDoor;

 private:
  void onTouch(const GuiArgs& args);
  void goTo(const GuiArgs& args);  // to that door
  PalaceWalker& walker(int64_t id, int art, const std::string& title, Point at);

  ElemList elems_;
  int floor_ = 0;
  Ref<PalaceWalker> hero_;
  std::map<int64_t, Ref<PalaceWalker>> others_;
};
