/*
 * Sets the diamonds a hero has bought against up to six tiers and lets him collect the prize of a
 * tier that waits for him. refresh takes a copy of the tiers from the Welfare activity and sorts
 * it; the prizes on show, the tier to collect, the length of the bar and the tier labels all rest
 * on that order. getPrize sends the claimable that the last refresh left.
 */
#include <algorithm>

#include "game/logic/ui/FilledAnew.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/Welfare/Later/LaterPage.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int TIERS = 6, CELLS = 4;
constexpr float TIER_Y = 170;
// The segments add up to BAR: 44 + 77 + 100 + 90 + 98 + 138 = 547. Whoever changes one must make
// up for it in another, or a full bar no longer ends at the last tier.
constexpr float SEGMENTS[TIERS] = {44, 77, 100, 90, 98, 138}, BAR = 547;

// How many diamonds the hero has ever bought, and what that earns him.
struct FeedBackWindow final : LaterPage {
  using LaterPage::LaterPage;

  void onLoad() override {
    CreateElem({
        label("strip", "ht_20_cc", {20, 4, 600, 36}).onPanel("zhiTiao").says("CHONGZHIHINI"),
        label("hint", "ht_22_cc", {20, 50, 600, 36}).says("CHONGZHIHINI2").colour("gold"),
        picture("scale_above", "keDu_Shang", {46, 94, BAR, 12}),
        panel("bar_bg", "chongZhiJinDu_Di", {43, 108, BAR + 6, 40}),
        picture("bar", "chongZhiJinDuTiao", {46, 112, BAR, 32}),
        picture("scale_below", "keDu_Xia", {46, 150, BAR, 12}),
        label("tier", "ht_18_cc_stroke", {0, TIER_Y, 70, 34}).onPicture("jiaGeDi_weiChongZhi").repeated(TIERS, 1, {}),
        picture("claimed", "yiLingQu", {48, -16, 30, 26}).in("tier"),
        panel("cell", "kuang05", {60, 290, 114, 114}).repeated(CELLS, CELLS, {130, 0}),
        picture("frame", "kuang_1", {9, 9, 96, 96}).in("cell"),
        control<ItemIcon>("prize", {14, 14, 86, 86}).in("cell"),
        button("get_btn", "anNiu2_default", {60, 450, 240, 80}, &FeedBackWindow::getPrize).says("LINGQU"),
        button("buy_btn", "anNiu7_default", {340, 450, 240, 80}, &FeedBackWindow::onRecharge).says("QIANWANGCHONGZHI"),
    });
    float end = 46;
    for (int i = 0; i < TIERS; ++i) {
      end += SEGMENTS[i];
      elem("tier", i).setPos(end - 60, TIER_Y);
    }
    setBar(*elem("bar").draws()[0], 0, 1);
    refreshOn(UPDATE_WELFARE);
  }
  void askServer() override { Send<C2G_RECHARGE_REWARD_INFO>(); }
  bool showWaiting() override { return true; }
  void onHide() override { growing.stop(); }

  // The bar grows towards each tier with the whole sum, not with what is above the tier before.
  static float filled(const std::vector<GiftTier>& tiers, int bought) {
    float fill = 0;
    for (int i = 0; i < TIERS && size_t(i) < tiers.size(); ++i) {
      // With tiers of 100 and 500 and 300 bought, the first segment is full at 44 and the second
      // adds 77 * 300 / 500 = 46.2. That makes 90.2 of 547, drawn as 16 percent. The max keeps a
      // tier of 0 from dividing by zero.
      if (bought <= tiers[size_t(i)].number)
        return fill + SEGMENTS[i] * float(bought) / float(std::max(tiers[size_t(i)].number, 1));
      fill += SEGMENTS[i];
    }
    return fill;
  }

  void refresh() override {
    auto tiers = GetActivity<Welfare>().GetRecharge();
    std::ranges::sort(tiers, {}, &GiftTier::number);
    const int bought = int(GetHeroProperty(HERO_BOUGHT));
    const auto waits = std::ranges::find(tiers, true, &GiftTier::waits);
    // The lowest waiting tier goes first; with none waiting, the first tier above the sum shows
    // what comes next. When there is neither, the prizes are empty and the cells are hidden.
    const auto shown = waits != tiers.end()
                           ? waits
                           : std::ranges::find_if(tiers, [&](const GiftTier& tier) { return tier.number > bought; });
    const auto prizes = shown != tiers.end() ? shown->prizes : std::vector<Prize>();
    for (int i = 0; i < CELLS; ++i) {
      for (const char* part : {"frame", "prize"}) elem(part, i).setVisible(size_t(i) < prizes.size());
      if (size_t(i) >= prizes.size()) continue;
      elem<ItemIcon>("prize", i).isFramed = false;
      elem<ItemIcon>("prize", i).show(prizes[size_t(i)]);
      elem<ItemIcon>("prize", i).setCount(countOf(prizes[size_t(i)]));
    }
    claimable = waits != tiers.end() ? waits->number : 0;
    elem("get_btn").setEnabled(claimable);
    grow(int(filled(tiers, bought) / BAR * 100));
    for (int i = 0; i < TIERS; ++i) {
      const GiftTier tier = size_t(i) < tiers.size() ? tiers[size_t(i)] : GiftTier();
      elem("tier", i).setTitle(tier.number ? std::to_string(tier.number) : "");
      const bool isClaimed = tier.number && !tier.waits && bought >= tier.number;
      elem("tier", i).setImage(tier.waits ? "jiaGeDi_KeLingQu" : isClaimed ? "jiaGeDi_hui" : "jiaGeDi_weiChongZhi");
      elem("claimed", i).setVisible(isClaimed);
    }
  }

  void grow(int percent) {
    if (isFilledAnew()) {
      // A growth still running has to end first, or its next step would draw its own part over
      // this value.
      growing.stop();
      return setBar(*elem("bar").draws()[0], percent, 100);
    }
    growing.start(10, {[this, percent, part = 0]() mutable {
                    // Each step adds one percent: for 16 it draws 1 to 16 and stops on the
                    // seventeenth call.
                    if (++part > percent) return growing.stop();
                    setBar(*elem("bar").draws()[0], part, 100);
                  }},
                  true);
  }

  void getPrize() { Send<C2G_RECHARGE_REWARD_AWARD>({claimable}); }
  void onRecharge() { showPayFrame(); }

  TimerOwner growing;
  int claimable = 0;  // the lowest tier whose prize waits
};

const RegisterPage<FeedBackWindow> PAGE({.name = "FeedBackWindow", .titleKey = "CHONGZHIHUIKUI", .order = 3});

}  // namespace
