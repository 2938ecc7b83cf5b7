#include "game/logic/ui/Dragon/DragonSoulActivelevelFrame.h"

#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/item/BonusText.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr struct {
  Point at;
  const char* image;
} PEARLS[] = {{{160, 120}, "lsjh_jingHunSmallIcon04"},
              {{60, 290}, "lsjh_jingHunSmallIcon01"},
              {{270, 400}, "lsjh_jingHunSmallIcon02"},
              {{480, 290}, "lsjh_jingHunSmallIcon03"},
              {{380, 120}, "lsjh_jingHunSmallIcon05"}};
constexpr float PEARL = 100;

// The five souls of one kind: the first and the last are hidden until the others have grown.
struct DragonSoulActivelevelFrame final : BaseWnd {
  bool hasSubject() const override { return !soulIndex.empty(); }

  void onLoad() override {
    buildScreen("HRAGON_SOUL_TEXT5", Layer::Top);
    CreateElem({
        panel("stage", "tips", {20, 74, 600, 470}),
        picture("soul", "", {260, 240, 120, 120}).untouched(),
        button("switch_btn", "anNiu7_default", {40, 866, 180, 74}, &DragonSoulActivelevelFrame::onSwitch)
            .says("HRAGON_SOUL_TEXT1", "ht_20_cc_stroke"),
        label("soulName", "ht_24_cc_stroke", {20, 552, 600, 36}).colour("cyan"),
        button("soulBg", "", {0, 0, PEARL, PEARL}, &DragonSoulActivelevelFrame::onPearl)
            .repeated(DragonTables::SOULS, DragonTables::SOULS, {0, 0}),
        rowOf(ANIM_BOX, "chosen", {-6, -6, PEARL + 12, PEARL + 12}).in("soulBg").untouched(),
        label("type", "ht_18_cc_stroke", {-30, 84, 160, 26}).in("soulBg").untouched(),
        label("level", "ht_18_cc_stroke", {-30, 108, 160, 26}).in("soulBg").colour("gold").untouched(),

        label("now", "ht_20_cc", {20, 590, 600, 30}),
        label("next", "ht_20_cc", {20, 620, 600, 30}).colour("navajowhite"),
        panel("bar", "lzft_loadingBg01", {150, 656, 450, 30}),
        label("value", "ht_18_cc_stroke", {150, 656, 450, 30}),
        control<CostTile>("cost", {40, 656, 92, 92}),
        button("one", "anNiu2_default", {160, 700, 200, 70}, &DragonSoulActivelevelFrame::onOne),
        button("all", "anNiu2_default", {390, 700, 200, 70}, &DragonSoulActivelevelFrame::onAll),
        label("grown", "ht_22_cc", {20, 690, 600, 40}).says("HRAGON_SOUL_TEXT20").colour("lime"),
        label("tips", "ht_18_cc", {20, 790, 600, 34}).says("HRAGON_SOUL_TEXT3").colour("navajowhite"),
    });
    fill = CreateNormalImagePtr(elem("bar"), "lzft_loading01");
    for (int i = 1; i <= DragonTables::SOULS; ++i) {
      Control& pearl = elem("soulBg" + std::to_string(i));
      pearl.setPos(PEARLS[i - 1].at.x, PEARLS[i - 1].at.y);
      pearl.setImage(PEARLS[i - 1].image);
      elem<AnimBox>("chosen" + std::to_string(i)).play("guideFang");
    }
    refreshOn(DRAGON_SOUL_INFO, ITEM_UPDATE);
  }

  static const std::vector<DragonSoul>& souls() { return DragonSystem::getInstance().getDragonSoulInfo(); }
  static const DragonTables& tables() { return DragonTables::get(); }
  const DragonSoulContentConfig& chosen() const { return *tables().soulAt(soulIndex, pearlIndex); }
  const DragonSoul* own() const { return findBy(souls(), &DragonSoul::soul, chosen().soul); }

  void refresh() override {
    elem("soul").setImage(imageName);
    for (int i = 1; i <= DragonTables::SOULS; ++i) {
      const std::string number = std::to_string(i);
      const DragonSoulContentConfig* soul = tables().soulAt(soulIndex, i);
      const DragonSoul* grown = findBy(souls(), &DragonSoul::soul, soul->soul);
      elem("type" + number).setTitle(soul->name);
      elem("level" + number).setTitle(levelText(grown ? grown->level : 0));
      elem("chosen" + number).setVisible(i == pearlIndex);
    }
    own() ? showGrowth(*own()) : showAsleep();
  }

  std::string givesAt(int level) const {
    const DragonSoulConfig* step = tables().soulLevel(chosen().soul, level);
    return step ? bonusText(step->content) : "";
  }
  void showCost(bool activate) {
    const auto [item, count] = DragonTables::cost(chosen(), activate);
    elem<CostTile>("cost").setCost(item, count);
  }

  void showAsleep() {
    showCost(true);
    elem("soulName").setTitle(Localize_cns("HRAGON_SOUL_TEXT18", 0) + chosen().content);
    elem("now").setTitle(Localize_cns("HRAGON_SOUL_TEXT7") + givesAt(1));
    for (const char* part : {"next", "bar", "value", "grown"}) elem(part).setVisible(false);
    elem("cost").setVisible(true);
    elem("one").setTitle(Localize_cns("HRAGON_SOUL_TEXT8"));
    elem("all").setTitle(Localize_cns("HRAGON_SOUL_TEXT9"));
    elem("one").setVisible(true);
    elem("all").setVisible(chosen().isHide);
    for (const char* press : {"one", "all"}) elem(press).setEnabled(tables().mayWake(chosen(), souls()));
  }

  void showGrowth(const DragonSoul& soul) {
    showCost(false);
    const bool grows = tables().soulLevel(soul.soul, soul.level + 1);
    const DragonSoulConfig* step = tables().soulLevel(soul.soul, soul.level);
    const int limit = step ? step->valueLimit : 0;
    elem("soulName").setTitle(Localize_cns("HRAGON_SOUL_TEXT18", soul.level) + chosen().content);
    elem("now").setTitle(Localize_cns("HRAGON_SOUL_TEXT10") + givesAt(soul.level));
    elem("next").setTitle(Localize_cns("HRAGON_SOUL_TEXT11") + givesAt(soul.level + 1));
    elem("value").setTitle(Localize_cns(chosen().isHide ? "HRAGON_SOUL_TEXT19" : "HRAGON_SOUL_TEXT12") +
                           format("%d/%d", soul.exp, limit));
    setBar(*fill, soul.exp, limit);
    elem("one").setTitle(Localize_cns("HRAGON_SOUL_TEXT13"));
    elem("all").setTitle(Localize_cns("HRAGON_SOUL_TEXT14"));
    for (const char* part : {"next", "bar", "value", "cost", "one", "all"}) elem(part).setVisible(grows);
    for (const char* press : {"one", "all"}) elem(press).setEnabled(true);
    elem("grown").setVisible(!grows);
  }

  void onPearl(const GuiArgs& args) {
    if (pearlIndex == args.index + 1) return;
    pearlIndex = args.index + 1;
    if (!tables().mayWake(chosen(), souls()))
      pearlIndex == 1 ? tip("HRAGON_SOUL_TEXT21", DragonTables::FirstHideSoulLevelLimit)
                      : tip("HRAGON_SOUL_TEXT22", DragonTables::SecondHideSoulLevelLimit);
    refresh();
  }

  bool canPayDew() {
    if (elem<CostTile>("cost").isEnough()) return true;
    tip(own() ? "HRAGON_SOUL_TEXT24" : "HRAGON_SOUL_TEXT23");
    return false;
  }
  void onOne() {
    if (!canPayDew()) return;
    own() ? Send<C2G_DRAGON_PEARL_LEVEL_UP>({chosen().soul}) : Send<C2G_DRAGON_PEARL_ACTIVATE>({chosen().soul});
  }
  void onAll() {
    if (!canPayDew()) return;
    own() ? Send<C2G_DRAGON_PEARL_LEVEL_UP_ONE_KEY>({chosen().soul})
          : Send<C2G_DRAGON_PEARL_ACTIVATE_ONE_KEY>({chosen().soul});
  }

  void onSwitch() { hideWnd(); }
  void closeWnd() override {
    WngMrg::getInstance().hideWindow("DragonSoulPropertyFrame");
    hideWnd();
  }

  std::string soulIndex, imageName;  // its kind, and the picture of that
  int pearlIndex = 2;
  Ref<Draw> fill;
};

REGISTER_WND(DragonSoulActivelevelFrame);

}  // namespace

void showDragonSoulActivelevelFrame(const std::string& soulType, const std::string& icon) {
  auto& window = windowOf<DragonSoulActivelevelFrame>();
  window.soulIndex = soulType;
  window.imageName = icon;
  window.showWnd();
}
