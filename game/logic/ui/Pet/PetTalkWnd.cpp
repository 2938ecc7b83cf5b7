#include "game/logic/ui/Pet/PetTalkWnd.h"

#include "engine/stage/Stage.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/XmlConverter.h"

void PetTalkWnd::build(float height) {
  buildDialog("MENU_PETS", {580, height}, Layer::Top);
  CreateElem({
      {.index_type = ACTOR_VIEWER, .name = "figure", .x = 24, .y = 70, .w = 200, .h = 230},
      {.index_type = LABEL, .name = "speech_bg", .scale_image = "duiHuaKuang", .x = 226, .y = 90, .w = 326, .h = 180},
      {.index_type = RICH_DISPLAYER, .name = "speech", .x = 246, .y = 108, .w = 288, .h = 146},
  });
}

void PetTalkWnd::talk(int pet, const std::string& text) {
  const PetTemplate* config = PetSystem::getInstance().config(pet);
  auto& figure = elem<ActorViewer>("figure");
  figure.clear();
  if (config) figure.add(config->model).scale = 1.6f;
  elem("title").setTitle(config ? config->Name : "");
  AddRdContent(elem<RichDisplayer>("speech"), text, {.defalut_font = "ht_20_lc", .default_color = "black"});
}
