#pragma once

#include <string>
#include <vector>

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"

// What the dragon takes. Whoever fetches more of it comes back to the windows that are named, and to no others.
class DragonTile final : public CostTile {
 public:
  using CostTile::CostTile;
  void setNeed(int item, int needed) {
    setCost(item, needed);
    // The stroke goes with what he has.
    const std::string held = std::to_string(ItemSystem::getInstance().ItemCount(item)) + "/";
    AddRdContent(dynamic_cast<RichDisplayer&>(*child("item_count")),
                 XmlConverter::coloured(isEnough() ? enough : "red", held) + std::to_string(needed),
                 {.defalut_font = countFont});
  }
  void lead() const { showHowToGet(entry(), 0, back); }
  std::vector<std::string> back;

 protected:
  void tapped(Point at) override { isEnough() ? ItemIcon::tapped(at) : lead(); }
};
