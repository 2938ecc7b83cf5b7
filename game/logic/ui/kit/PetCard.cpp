#include "game/logic/ui/kit/PetCard.h"

#include "engine/stage/Stage.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"

PetCard::PetCard(std::string name) : Control(std::move(name)) {
  CreateElem({
      {.index_type = ACTOR_VIEWER, .name = "figure", .x = 0, .y = 0, .w = 230, .h = 210},
      {.index_type = LABEL, .name = "name", .font = "ht_28_lc_stroke", .x = 250, .y = 4, .w = 300, .h = 40},
      {.index_type = LABEL, .name = "level", .font = "ht_20_lc", .x = 250, .y = 92, .w = 300, .h = 32},
      {.index_type = LABEL, .name = "power", .font = "ht_20_lc", .color = colourNamed("gold"), .x = 250, .y = 126, .w = 300, .h = 32},
      {.index_type = LABEL, .name = "des", .font = "ht_18_lc", .color = colourNamed("oldlace"), .x = 250, .y = 160, .w = 300, .h = 32},
  }, *this, elems_, this);
  for (int i = 1; i <= MOST_STARS; ++i)
    CreateElem({.index_type = LABEL, .name = "star" + std::to_string(i), .image = "xing_default", .x = 214 + 36 * float(i), .y = 50, .w = 32, .h = 32}, *this, elems_, this);
}

void PetCard::show(const PetRecord& pet) {
  const PetTemplate& config = *PetSystem::getInstance().config(pet.entry);
  auto& figure = elems_.get<ActorViewer>("figure");
  figure.clear();
  figure.add(config.model).scale = 1.6f;
  elems_.get("name").setTitle(config.Name);
  elems_.get("name").setTitleColour(PetSystem::getInstance().colour(pet.entry));
  for (int i = 1; i <= MOST_STARS; ++i) elems_.get("star" + std::to_string(i)).setImage(i <= pet.star ? "xing_default" : "xing_hui");
  elems_.get("level").setTitle(Localize_cns("LOGIN_LEVEL", pet.level));
  elems_.get("power").setTitle(Localize_cns("PET_POWER", pet.combateForce));
  elems_.get("des").setTitle(config.des);
}
