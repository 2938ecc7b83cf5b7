/*
 * Builds a strip, an icon and a label for each row of PURSES and fills the labels from the hero's
 * properties. The property's name is also the label's element name, which is how refresh() finds
 * it. The constructor sets no figures, so refresh() has to follow.
 */
#include "game/logic/ui/kit/PurseBar.h"

#include "game/logic/role/Hero.h"
#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"
#include "game/logic/ui/Pay/PayFrame.h"

namespace {

constexpr struct {
  HeroProperty<int64_t> what;
  const char* image;
  void (*more)();  // where it can be had
} PURSES[] = {
    {HERO_POWER, "tiLi", [] { showGlodAndPowerBuyFrame(BUY_STAMINA); }},
    {HERO_COINS, "jinBi_xiao", [] { showGlodAndPowerBuyFrame(BUY_COINS); }},
    {HERO_DIAMONDS, "zhuanShi_xiao", [] { showPayFrame(); }},
};

}  // namespace

PurseBar::PurseBar(std::string name) : Control(std::move(name)) {
  float x = 0;
  for (const auto& purse : PURSES) {
    const std::string what = purse.what.name;
    CreateElem(
        {
            area(what + "_bg", {x + 14, 6, 112, 30}).onPanel("ZJM_ziYuanTiao"),
            picture(what + "_icon", purse.image, {x, 4, 34, 34}),
            label(what, "ht_18_cc", {x + 34, 6, 88, 30}),
        },
        *this, elems_, this);
    elems_.get(what + "_bg").on(MOUSE_UP, {purse.more});
    // A strip ends 126 from its start, which leaves 6 before the next icon.
    x += 132;
  }
}

void PurseBar::refresh() {
  constexpr size_t LONG = 8;
  for (const auto& purse : PURSES) {
    const std::string held = std::to_string(GetHeroProperty(purse.what));
    Control& label = elems_.get(purse.what.name);
    // 99999999 keeps the larger font, 100000000 takes the smaller one.
    label.setFont(held.size() > LONG ? "ht_14_cc" : "ht_18_cc");
    label.setTitle(held);
  }
}
