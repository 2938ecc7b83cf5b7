#pragma once

#include <string>

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/ItemIcon.h"

// What the dragon takes.
class DragonTile final : public CostTile {
 public:
  using CostTile::CostTile;
  void setNeed(int item, int needed) {
    setCost(item, needed);
    // The stroke between the two numbers has the colour of the first.
    const std::string held = std::to_string(ItemSystem::getInstance().ItemCount(item)) + "/";
    AddRdContent(dynamic_cast<RichDisplayer&>(*child("item_count")),
                 XmlConverter::coloured(isEnough() ? enough : "red", held) + std::to_string(needed),
                 {.defalut_font = countFont});
  }
};
