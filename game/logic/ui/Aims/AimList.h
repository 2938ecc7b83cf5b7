#pragma once

#include <string>
#include <vector>

#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/Aims.h"

// An aim as the player sees it.
struct ShownAim {
  int index = 0, stage = 0;  // what a claim names
  std::string exciteType;    // the kind of a prize that is won once: its claim names that, too
  std::string title, tip;
  std::string window;  // where it is done, with its page
  int page = 0;
  int reached = 0, needed = 1;
  bool finished = false, claimed = false;
  bool isStep = false;   // of an aim that goes on: it gives nothing itself
  bool isLater = false;  // its day has not come
  bool hasNews = false;  // where it leads, prizes wait
  std::vector<Prize> prizes;
  int activeValue = 0;
  int number = 0;  // in the list
};

// Aims one below the other, each with its progress, its prizes, and a button that takes them or leads to where it is
// done. Those that are finished stand first.
class AimList {
 public:
  // Its window makes room when the player goes where an aim is done, and shows again when he comes back.
  void create(Scroll& scroll, float rowHeight, Handler<const ShownAim&> claim, std::string_view none = {});
  void show(std::vector<ShownAim> aims);  // in their order
  bool isEmpty() const { return rows_.records().empty(); }
  bool hasLine = false;  // between a title and what explains it

 private:
  void fill(ElemList& row, const ShownAim& aim);
  RecordList<ShownAim> rows_;
  Ref<Scroll> scroll_;
  float height_ = 0;
};

// The control on the map out of which a window of the goals opens: the icon with that button, or the map's chat while
// the icon has no place.
std::string placeOfIcon(const std::string& button);
