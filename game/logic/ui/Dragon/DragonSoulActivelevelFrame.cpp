/*
 * Shows the five souls of one kind around its picture, and wakes or raises the one that is picked.
 * The opening function stores the kind and the picture, and refresh() draws everything from these,
 * pearlIndex and DragonSystem's list of grown souls. A soul found in that list gets the panel for
 * growth, and one that is not gets the panel for waking. The buttons go through pay(), which sends
 * an order only if the panel's tile has enough; the window is redrawn when soul or item updates
 * arrive.
 */
#include "game/logic/ui/Dragon/DragonSoulActivelevelFrame.h"

#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Dragon/DragonTile.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/EffectViewer.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// In the order of pearlIndex, which starts at 1, so pearl i uses entry i - 1. There must be an
// entry for each of DragonTables::SOULS, because onLoad() indexes by that count. The numbers in
// the image names do not follow this order.
constexpr struct {
  Point at;
  const char* image;
} PEARLS[] = {{{160, 120}, "lsjh_jingHunSmallIcon04"},
              {{60, 290}, "lsjh_jingHunSmallIcon01"},
              {{270, 400}, "lsjh_jingHunSmallIcon02"},
              {{480, 290}, "lsjh_jingHunSmallIcon03"},
              {{380, 120}, "lsjh_jingHunSmallIcon05"}};
constexpr float PEARL = 100, BAR_LEFT = 166;  // what the bar counts stands in it at the left

// The five souls of one kind: the first and the last are hidden until the others have grown.
struct DragonSoulActivelevelFrame final : BaseWnd {
  bool hasSubject() const override { return !soulIndex.empty(); }

  void onLoad() override {
    buildScreen("HRAGON_SOUL_TEXT5", Layer::Top);
    CreateElem({
        panel("stage", "tips", {20, 74, 600, 470}),
        picture("soul", "", {260, 240, 120, 120}).untouched(),
        button("qiehuan", "anNiu7_default", {40, 866, 180, 74}, &DragonSoulActivelevelFrame::onClickQiehuan)
            .says("HRAGON_SOUL_TEXT1"),
        label("soulName", "ht_24_cc_stroke", {20, 550, 600, 36}).says("HRAGON_SOUL_TEXT6").colour("cyan"),
        picture("soulTouchBg", "lzft_lingZhuBg02", {0, 0, PEARL + 16, PEARL + 16})
            .repeated(DragonTables::SOULS, DragonTables::SOULS, {0, 0})
            .untouched(),
        button("soulBg", "", {0, 0, PEARL, PEARL}, &DragonSoulActivelevelFrame::onClickPearl)
            .repeated(DragonTables::SOULS, DragonTables::SOULS, {0, 0}),
        figure("hideSoulEffect1", {0, 0, PEARL, PEARL}).in("soulBg1").untouched(),
        figure("hideSoulEffect2", {0, 0, PEARL, PEARL}).in("soulBg5").untouched(),
        label("soulType_", "ht_18_cc_stroke", {-30, 84, 160, 26}).in("soulBg").says("HRAGON_SOUL_TYPE#").untouched(),
        label("soulLevel_", "ht_18_cc_stroke", {-30, 108, 160, 26}).in("soulBg").colour("gold").untouched(),
        richLabel("tips", "ht_18_cc", {20, 816, 600, 34}).says("HRAGON_SOUL_TEXT3").colour("oldlace"),

        area("noActiveWnd", {0, 590, 640, 220}),
        richLabel("noActivePro", "ht_24_cc", {20, 10, 600, 40}).in("noActiveWnd"),
        control<DragonTile>("icon", {50, 76, 92, 92}).in("noActiveWnd"),
        button("activebtn", "anNiu2_default", {180, 92, 200, 70}, &DragonSoulActivelevelFrame::onActiveClick)
            .in("noActiveWnd")
            .says("HRAGON_SOUL_TEXT8"),
        button("FastActivebtn", "anNiu2_default", {400, 92, 200, 70}, &DragonSoulActivelevelFrame::onFastActiveClick)
            .in("noActiveWnd")
            .says("HRAGON_SOUL_TEXT9"),

        area("activeWnd", {0, 590, 640, 220}),
        richLabel("curentPro", "ht_24_cc", {20, 0, 600, 32}).in("activeWnd"),
        richLabel("nextPro", "ht_24_cc", {20, 32, 600, 32}).in("activeWnd"),
        panel("progressbar", "lzft_loadingBg01", {40, 68, 560, 30}).in("activeWnd"),
        label("value", "ht_18_cc_stroke", {0, 0, BAR_LEFT, 30}).in("progressbar"),
        control<DragonTile>("icon1", {50, 106, 80, 80}).in("activeWnd"),
        button("promotebtn", "anNiu2_default", {180, 118, 200, 70}, &DragonSoulActivelevelFrame::onClickPromote)
            .in("activeWnd")
            .says("HRAGON_SOUL_TEXT13"),
        button("fastPromotebtn", "anNiu2_default", {400, 118, 200, 70}, &DragonSoulActivelevelFrame::onClickFastPromote)
            .in("activeWnd")
            .says("HRAGON_SOUL_TEXT14"),
        label("maxLevelTips", "ht_24_cc", {20, 90, 600, 40}).in("activeWnd").says("HRAGON_SOUL_TEXT20").colour("red"),
    });
    for (const char* tile : {"icon", "icon1"}) elem<DragonTile>(tile).enough = "white";
    // The fill starts right of the text and is 560 - 166 = 394 wide. It is drawn inside the
    // progressbar panel, so that has to be created first.
    bar = CreateNormalImagePtr(elem("progressbar"), "lzft_loading01", Rect{BAR_LEFT, -2, 560 - BAR_LEFT, 30});
    // The repeated rings and pearls are all created at the same spot and get their real places
    // here. A ring is 16 larger than its pearl, so 8 less on each axis centres it behind.
    for (int i = 1; i <= DragonTables::SOULS; ++i) {
      const auto& [at, image] = PEARLS[i - 1];
      elem("soulTouchBg" + std::to_string(i)).setPos(at.x - 8, at.y - 8);
      elem("soulBg" + std::to_string(i)).setPos(at.x, at.y);
      elem("soulBg" + std::to_string(i)).setImage(image);
    }
    playEffect(elem<ActorViewer>("hideSoulEffect1"), 90155, "hearts");
    playEffect(elem<ActorViewer>("hideSoulEffect2"), 90156, "hearts");
    refreshOn(DRAGON_SOUL_INFO, ITEM_UPDATE);
  }

  static const std::vector<DragonSoul>& souls() { return DragonSystem::getInstance().getDragonSoulInfo(); }
  static const DragonTables& tables() { return DragonTables::get(); }
  // Dereferenced without a test: soulIndex must name a kind in the tables and pearlIndex must be
  // one of its souls.
  const DragonPearl& chosen() const { return *tables().soulAt(soulIndex, pearlIndex); }
  // Null while the soul still sleeps; refresh() picks the panel by that.
  const DragonSoul* own() const { return findBy(souls(), &DragonSoul::soul, chosen().soul); }

  void refresh() override {
    elem("soul").setImage(imageName);
    for (int i = 1; i <= DragonTables::SOULS; ++i) {
      const std::string number = std::to_string(i);
      const DragonPearl* soul = tables().soulAt(soulIndex, i);
      // Souls missing from the list are shown at level 0.
      const DragonSoul* grown = findBy(souls(), &DragonSoul::soul, soul->soul);
      elem("soulType_" + number).setTitle(soul->name);
      elem("soulLevel_" + number).setTitle(levelText(grown ? grown->level : 0));
      elem("soulTouchBg" + number).setVisible(i == pearlIndex);
    }
    const DragonSoul* soul = own();
    elem("noActiveWnd").setVisible(!soul);
    elem("activeWnd").setVisible(soul);
    elem("soulName").setTitle(Localize_cns("HRAGON_SOUL_TEXT18", soul ? soul->level : 0) + chosen().content);
    soul ? showGrowth(*soul) : showAsleep();
  }

  std::string givesAt(const std::string& when, int level) const {
    return when + "#rf#white" + getSoulProperty(chosen().soul, level);
  }
  // The flag selects the cost of waking, as against that of the next growth. Each panel has its
  // own tile, and only the panel being shown has its tile filled.
  void showCost(const char* tile, bool activate) {
    const auto [item, count] = DragonTables::cost(chosen(), activate);
    elem<DragonTile>(tile).setNeed(item, count);
  }

  void showAsleep() {
    // Has to come first, since isEnough() below judges by the cost that the tile was last given.
    showCost("icon", true);
    // A sleeping soul has no level yet, so the text promises what level 1 gives.
    elem("noActivePro").setTitle(givesAt(Localize_cns("HRAGON_SOUL_TEXT7"), 1));
    elem("FastActivebtn").setVisible(chosen().isHide);
    for (const char* press : {"activebtn", "FastActivebtn"}) {
      // Two separate hindrances: the refusal says that a hidden soul's condition is not met, while
      // grey means that items are short. A press for want of items is answered in pay().
      setRefusal(elem(press), whyHidden());
      elem(press).setGrey(!elem<DragonTile>("icon").isEnough());
    }
  }

  void showGrowth(const DragonSoul& soul) {
    showCost("icon1", false);
    // Whether a soul can grow is read from the table: if its last row is level 30, a soul at 30
    // finds no row 31. The parts for growth are then hidden and the notice of the highest level
    // takes their place.
    const bool grows = tables().soulLevel(soul.soul, soul.level + 1);
    const DragonSoulConfig* step = tables().soulLevel(soul.soul, soul.level);
    // A level without a row gives a limit of 0 instead of a null access.
    const int limit = step ? step->valueLimit : 0;
    elem("curentPro").setTitle(givesAt(Localize_cns("HRAGON_SOUL_TEXT10") + "  ", soul.level));
    elem("nextPro").setTitle(givesAt(Localize_cns("HRAGON_SOUL_TEXT11") + " ", soul.level + 1));
    elem("value").setTitle(Localize_cns(chosen().isHide ? "HRAGON_SOUL_TEXT19" : "HRAGON_SOUL_TEXT12") +
                           format("%d/%d", soul.exp, limit));
    setBar(*bar, soul.exp, limit);
    for (const char* part : {"nextPro", "progressbar", "icon1", "promotebtn", "fastPromotebtn"})
      elem(part).setVisible(grows);
    for (const char* press : {"promotebtn", "fastPromotebtn"})
      elem(press).setGrey(!elem<DragonTile>("icon1").isEnough());
    elem("maxLevelTips").setVisible(!grows);
  }

  void onClickPearl(const GuiArgs& args) {
    // The index of the touched pearl starts at 0, pearlIndex at 1. Touching the chosen pearl again
    // does nothing, so its reason is not told twice.
    if (pearlIndex == args.index + 1) return;
    pearlIndex = args.index + 1;
    // A locked pearl is still chosen: the player hears why it is locked and can look at what it
    // would give.
    if (const WhyNot why = whyHidden()) why.tell();
    refresh();
  }
  // Empty when the soul may wake. Otherwise pearl 1 gets its own text and level limit, and any
  // other pearl gets those of the second hidden soul.
  WhyNot whyHidden() const {
    if (tables().mayWake(chosen(), souls())) return {};
    return pearlIndex == 1 ? WhyNot("HRAGON_SOUL_TEXT21", DragonTables::FirstHideSoulLevelLimit)
                           : WhyNot("HRAGON_SOUL_TEXT22", DragonTables::SecondHideSoulLevelLimit);
  }

  // The tile has to be the one that the visible panel filled, \"icon\" for waking and \"icon1\"
  // for growth; the other may still hold the cost of an earlier pearl. The order carries only the
  // soul, and with too few items a tip is shown instead.
  template <class Order>
  void pay(const char* tile, const char* isShort) {
    if (elem<DragonTile>(tile).isEnough()) return Send<Order>({chosen().soul});
    tip(isShort);
  }
  void onActiveClick() { pay<C2G_DRAGON_PEARL_ACTIVATE>("icon", "HRAGON_SOUL_TEXT23"); }
  void onFastActiveClick() { pay<C2G_DRAGON_PEARL_ACTIVATE_ONE_KEY>("icon", "HRAGON_SOUL_TEXT23"); }
  void onClickPromote() { pay<C2G_DRAGON_PEARL_LEVEL_UP>("icon1", "HRAGON_SOUL_TEXT24"); }
  void onClickFastPromote() { pay<C2G_DRAGON_PEARL_LEVEL_UP_ONE_KEY>("icon1", "HRAGON_SOUL_TEXT24"); }

  // Hides this window alone, whereas closeWnd() also hides DragonSoulPropertyFrame.
  void onClickQiehuan() { hideWnd(); }
  void closeWnd() override {
    WngMrg::getInstance().hideWindow("DragonSoulPropertyFrame");
    hideWnd();
  }

  std::string soulIndex, imageName;  // its kind, and the picture of that
  // Starts at the first pearl that is not one of the hidden ones. Opening the window for another
  // kind does not set it back.
  int pearlIndex = 2;
  Ref<Draw> bar;
};

REGISTER_WND(DragonSoulActivelevelFrame);

}  // namespace

void showDragonSoulActivelevelFrame(const std::string& soulType, const std::string& icon) {
  auto& window = windowOf<DragonSoulActivelevelFrame>();
  // Both fields are set before showWnd(), because hasSubject() and refresh() read them.
  window.soulIndex = soulType;
  window.imageName = icon;
  window.showWnd();
}
