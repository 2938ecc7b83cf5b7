#include "game/logic/ui/Pet/PetTalkWnd.h"

#include <algorithm>

#include "engine/stage/Stage.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"

void PetTalkWnd::buildTalk() {
  CreateElem({
      figure("figure", {24, 70, 200, 230}),
      panel("speech_bg", "duiHuaKuang", {226, 90, 326, 180}),
      richText("speech", {246, 108, 288, 146}),
  });
  elem("speech_bg").draws().front()->mirrored = true;  // it points to who speaks
}

// A server may leave open which pet it is, or name one that this client does not know.
void PetTalkWnd::talk(int pet, const std::string& text) {
  constexpr int UNKNOWN_MODEL = 3001;
  const PetTemplate* config = PetSystem::getInstance().config(pet);
  auto& figure = elem<ActorViewer>("figure");
  figure.clear();
  figure.add(config ? config->model : UNKNOWN_MODEL).scale = 1.6f;
  elem("title").setTitle(config ? config->Name : Localize_cns("MENU_PETS"));
  AddRdContent(elem<RichDisplayer>("speech"), text, {.defalut_font = "ht_20_lc", .default_color = "black"});
  constexpr float EDGES = 36, TAIL = 26;
  elem("speech_bg").setSize(326, std::min(elem<RichDisplayer>("speech").textSize().h + EDGES + TAIL, 200.f));
}
