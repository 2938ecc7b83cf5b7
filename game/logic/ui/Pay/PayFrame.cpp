#include "game/logic/ui/Pay/PayFrame.h"

#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"

namespace {

class PayFrame final : public SlideWnd, public wnd::PayFrame {
  void showPayFrame(int) override { showWnd(); }

  void onLoad() override {
    buildScreen("PAY_TITLE");
    CreateElem({
        {.index_type = LABEL, .name = "purse", .scale_image = "zhiTiao", .x = 200, .y = 84, .w = 240, .h = 48},
        {.index_type = LABEL, .name = "purse_icon", .image = "zhuanShi", .x = 210, .y = 88, .w = 40, .h = 40},
        {.index_type = LABEL, .name = "gold", .font = "ht_24_cc", .x = 250, .y = 84, .w = 180, .h = 48},
        {.index_type = RICH_DISPLAYER, .name = "vip", .x = 34, .y = 880, .w = 480, .h = 40},
    });
    int i = 0;
    for (const PayOffer& offer : PAY_OFFERS) {
      const std::string number = std::to_string(i + 1);
      const float x = 24 + float(i % 2) * 302, y = 156 + float(i / 2) * 226;
      CreateElem({
          {.index_type = LABEL, .name = "card" + number, .scale_image = "tips", .x = x, .y = y, .w = 290, .h = 212},
          {.index_type = LABEL, .name = "gem" + number, .image = "zhuanShi", .x = x + 24, .y = y + 26, .w = 86, .h = 86},
          {.index_type = LABEL, .name = "count" + number, .font = "ht_33_lc_stroke", .x = x + 126, .y = y + 40, .w = 150, .h = 56},
          {.index_type = BUTTON, .name = "buy" + number, .font = "ht_24_cc_stroke_saddlebrown", .color = Colour{}, .image = "anNiu2_default", .x = x + 60, .y = y + 126, .w = 170, .h = 66},
      });
      elem("count" + number).setTitle(std::to_string(offer.diamonds));
      elem("buy" + number).setTitle(Localize_cns("PAY_PRICE", offer.price));
      elem("buy" + number).on(MOUSE_UP, {[i] { Send<C2G_PAY>({.offer = i + 1}); }});
      ++i;
    }
    whileShown(HERO_INFO_UPDATE, &PayFrame::refresh);
  }

  void onShow() override {
    refresh();
    SlideWnd::onShow();
  }
  void refresh() {
    elem("gold").setTitle(format("%d", GetHeroProperty("gold")));
    const int level = VipSystem::GetVipLevel(), next = level + 1;
    const std::string name = VipSystem::getVipLevelName(level);
    const bool last = size_t(next) >= std::size(VIP_LEVELS);
    AddRdContent(elem<RichDisplayer>("vip"), last ? name : Localize_cns("PAY_VIP_NEXT", name, VIP_LEVELS[next] - GetHeroProperty("bought").whole(), VipSystem::getVipLevelName(next)));
  }
};

REGISTER_WND(PayFrame, {.path = "Pay/PayFrame", .mode = LOAD_RECYCLE});

}  // namespace
