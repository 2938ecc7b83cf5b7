#include "game/logic/ui/Pay/PayFrame.h"

#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/vip/PaySystem.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/Pay.h"

namespace {

struct PayFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("PAY_TITLE");
    CreateElem({
        panel("purse", "zhiTiao", {200, 84, 240, 48}),
        picture("purse_icon", "zhuanShi", {210, 88, 40, 40}),
        label("gold", "ht_24_cc", {250, 84, 180, 48}),
        richText("vip", {34, 880, 480, 40}),
    });
    int i = 0;
    for (const PayOffer& offer : PAY_OFFERS) {
      const std::string number = std::to_string(i + 1);
      const float x = 24 + float(i % 2) * 302, y = 156 + float(i / 2) * 226;
      CreateElem({
          panel("card" + number, "tips", {x, y, 290, 212}),
          picture("gem" + number, "zhuanShi", {x + 24, y + 26, 86, 86}),
          label("count" + number, "ht_33_lc_stroke", {x + 126, y + 40, 150, 56}),
          button("buy" + number, "anNiu2_default", {x + 60, y + 126, 170, 66}).inFont("ht_24_cc_stroke_saddlebrown"),
      });
      elem("count" + number).setTitle(std::to_string(offer.diamonds));
      elem("buy" + number).setTitle(Localize_cns("PAY_PRICE", offer.price));
      elem("buy" + number)
          .on(MOUSE_UP, {[this, i] {
                           if (guard.pass()) PaySystem::payFromId(i + 1);
                         },
                         this});
      ++i;
    }
    refreshOn(HERO_INFO_UPDATE);
  }

  ClickGuard guard{1000};  // two quick taps buy once

  void refresh() override {
    elem("gold").setTitle(format("%d", GetHeroProperty(HERO_DIAMONDS)));
    const int level = VipSystem::GetVipLevel(), next = level + 1;
    const std::string name = VipSystem::getVipLevelName(level);
    const bool last = size_t(next) >= std::size(VIP_LEVELS);
    AddRdContent(elem<RichDisplayer>("vip"),
                 last ? name
                      : Localize_cns("PAY_VIP_NEXT", name, VIP_LEVELS[next] - GetHeroProperty(HERO_BOUGHT),
                                     VipSystem::getVipLevelName(next)));
  }
};

REGISTER_WND(PayFrame, {.mode = LOAD_RECYCLE, .stopsHero = true});

}  // namespace

void showPayFrame() { windowOf<PayFrame>().showWnd(); }
