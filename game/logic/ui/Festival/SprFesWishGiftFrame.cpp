/*
 * Lets the player choose one of several wishes and sends it after a short wait that a bar shows.
 * onClickWish() stores the choice, covers the buttons and starts the clock; tick() fills the bar,
 * then sends the wish and slides the window away. rest() brings everything back to the start, both
 * before showing and on hiding, so a window hidden halfway sends nothing.
 */
#include "game/logic/activity/Festival.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int WISHES = int(std::size(opSpringFestival::wishes));
// 100 ticks of 10 ms make the second of waiting.
constexpr int TICK_MS = 10, A_WISH = 100;  // ticks

// One wish a day. It takes a second to reach whoever hears it.
struct SprFesWishGiftFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("WISH_GIFT_TEXT", {.layer = Layer::Modal, .size = {600, 580}});
    CreateElem({
        label("heading", "ht_24_cc_stroke", {20, 72, 560, 40}).says("WISH_GIFT_TEXT1").colour("gold"),
        button("btn", "anNiu15_default", {80, 120, 440, 76}, &SprFesWishGiftFrame::onClickWish)
            .repeated(WISHES, 1, {0, 84}),
        label("wish", "ht_24_cc_stroke", {0, 6, 440, 34}).in("btn").untouched(),
        label("gift", "ht_18_cc_stroke", {0, 40, 440, 26}).in("btn").untouched().colour("gold"),
        label("explanation", "ht_18_cc", {20, 470, 460, 60}).says("WISH_GIFT_TEXT6"),
        area("overlay", {-20, -190, 640, 960}).filled({0, 0, 0, 215}),
        panel("bar", "daZaoJinDuDi", {110, 470, 420, 40}).in("overlay"),
        label("wishing", "ht_24_cc_stroke", {20, 416, 600, 44}).in("overlay").says("WISH_GIFT_TEXT7").colour("gold"),
    });
    // Needs a title for each of WISHES, as the loop reads TITLES by the same number.
    constexpr const char* TITLES[] = {"WISH_GIFT_TEXT2", "WISH_GIFT_TEXT3", "WISH_GIFT_TEXT4", "WISH_GIFT_TEXT5"};
    for (int i = 0; i < WISHES; ++i) {
      elem("wish", i).setTitle(Localize_cns(TITLES[i]));
      elem("gift", i).setTitle(thingsText(opSpringFestival::wishes[i]));
    }
    fill = CreateNormalImagePtr(elem("bar"), "daZaoJinDuTiao");
    mRootFrame->off(GuiEvent::ModalScreen);  // a touch beside it takes no wish back
  }
  void closeWnd() override {
    // While the clock runs the window refuses to close; tick() therefore calls slideBack() itself.
    if (!clock.isLive()) slideBack();
  }
  void onShow() override {
    rest();
    SlideWnd::onShow();
  }
  void onHide() override {
    rest();
    SlideWnd::onHide();
  }
  void rest() {
    clock.stop();
    count = 0;
    setWishing(false);
  }
  void setWishing(bool on) {
    elem("overlay").setVisible(on);
    elem("return").setEnabled(!on);
    for (int i = 0; i < WISHES; ++i) elem("btn", i).setEnabled(!on);
  }

  void onClickWish(const GuiArgs& args) {
    if (clock.isLive()) return;
    // Wishes are sent counting from 1, so the first button gives 1.
    wish = args.index + 1;
    setWishing(true);
    clock.start(TICK_MS, &SprFesWishGiftFrame::tick, this, true);
  }
  void tick(double) {
    // Ticks 1 to 99 move the bar and tick 100 sends. If the window still ticks at 101, rest()
    // stops the clock, so the wish goes out once.
    if (++count < A_WISH) return setBar(*fill, count, A_WISH);
    if (count > A_WISH) return rest();
    Send<C2G_FESTIVAL_WISH>({wish});
    slideBack();
  }

  // Null until onLoad() makes it; tick() uses it unchecked.
  Draw* fill = nullptr;
  int wish = 0, count = 0;
  TimerOwner clock;
};

REGISTER_WND(SprFesWishGiftFrame);
const RegisterMapOffer OFFER({.key = "springWish",
                              .button = "springWish_push_bg",
                              .image = "festival_wish",
                              .priority = 20,
                              .isOpen =
                                  [] {
                                    const auto* festival = GetActivity<Festival>().getSpringFestivalInfo();
                                    // A wish on its way hides the offer already, before the
                                    // server's hasWished arrives.
                                    return festival && !festival->hasWished && !isUnderWay<C2G_FESTIVAL_WISH>();
                                  },
                              .window = "SprFesWishGiftFrame",
                              .isDue = [] { return true; }});

}  // namespace
