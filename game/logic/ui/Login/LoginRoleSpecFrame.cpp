#include "engine/stage/Stage.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int FIGURES = 3;

// A new hero: one of three figures, and a name.
class LoginRoleSpecFrame final : public BaseWnd {
  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0, "dengLu_01");
    CreateElem({
        {.index_type = LABEL, .name = "title", .font = "ht_33_cc_stroke_saddlebrown", .color = colourNamed("gold"), .titleKey = "LOGIN_NEW_HERO", .x = 0, .y = 120, .w = 640, .h = 60},
        {.index_type = TAB, .name = "figures", .x = 0, .y = 0, .w = 0, .h = 0},
        {.index_type = LABEL, .name = "name_bg", .scale_image = "shuRuKuang", .x = 120, .y = 600, .w = 400, .h = 60},
        {.index_type = EDIT, .name = "name", .font = "ht_24_cc", .hintKey = "LOGIN_HERO_NAME", .x = 140, .y = 605, .w = 360, .h = 50},
        {.index_type = BUTTON, .name = "create", .font = "ht_28_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "LOGIN_CREATE", .image = "anNiu2_default",
         .x = 200, .y = 720, .w = 240, .h = 90, .event_name = MOUSE_UP, .fun_index = &LoginRoleSpecFrame::onCreate},
    });
    for (int i = 0; i < FIGURES; ++i) {
      const std::string number = std::to_string(i);
      const float x = 35 + float(i) * 195;
      CreateElem({
          {.index_type = CHECK_BOX, .name = "card" + number, .image = "xuanKa_kuang", .x = x, .y = 250, .w = 180, .h = 290},
          {.index_type = ACTOR_VIEWER, .name = "figure" + number, .x = x, .y = 270, .w = 180, .h = 240},
      });
      elem<Tab>("figures").addItem(elem<CheckBox>("card" + number));
      elem<ActorViewer>("figure" + number).add(heroArt(i)).scale = 1.5f;
    }
    elem<Tab>("figures").select(0);
    elem<Edit>("name").setLimit(NAME_LENGTH_LIMIT);
  }

  void onCreate() {
    const std::string name = elem<Edit>("name").text();
    if (const char* fault = WordFilter::getInstance().nameFault(name)) return MsgSystem::AddTagTips(Localize_cns(fault, NAME_LENGTH_LIMIT));
    Send<C2G_CREATE_ROLE>({.name = name, .model = elem<Tab>("figures").selected()});
  }
};

REGISTER_WND(LoginRoleSpecFrame, {.path = "Login/LoginRoleSpecFrame", .mode = LOAD_RECYCLE, .table = LOGIN_WNDS});

}  // namespace
