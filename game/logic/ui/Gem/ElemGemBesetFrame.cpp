/*
 * Sets an element stone into a weapon for coins and materials. The window remembers just the
 * weapon's id and the stone's uId, and looks both up again whenever it needs them, so that a
 * change in the bag shows at the next refresh. Other windows make the choice through the two
 * functions at the end, which store it and redraw. One method, refusal, decides both the grey of
 * the button and what a click answers, so the two agree.
 */
#include "game/logic/ui/Gem/ElemGemBesetFrame.h"

#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Gem/CoinLine.h"
#include "game/logic/ui/Gem/ElemGemAttributeFrame.h"
#include "game/logic/ui/kit/MaterialRow.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int TURN_MS = 5000;

struct ElemGemBesetFrame final : SlideWnd {
  // Each opening starts without a choice, cleared before the window shows. A call while it is
  // already open changes nothing, so a choice in progress is kept.
  void showBesetFrame() {
    if (isVisible()) return;
    weapon = 0;
    stone.clear();
    showWnd();
  }
  void updateWnd() {
    if (isVisible()) refresh();
  }

  void onLoad() override {
    buildScreen("ELEM_GEM_TXT7", Layer::Top);
    CreateElem(coinBar());
    CreateElem({
        panel("choice", "tips_xinXiDi02", {10, 108, 620, 400}),
        richLabel("hint1", "ht_20_cc", {10, 14, 290, 30}).in("choice").says("ELEM_GEM_TXT16").colour("oldlace"),
        richLabel("hint2", "ht_20_cc", {320, 14, 290, 30}).in("choice").says("ELEM_GEM_TXT17").colour("oldlace"),
        picture("halo1", "baoShiXuanZhong", {70, 64, 170, 170}).in("choice").untouched(),
        picture("halo2", "baoShiXuanZhong", {380, 64, 170, 170}).in("choice").untouched(),
        control<ItemIcon>("weapon", {107, 101, 96, 96}).in("choice"),
        panel("stone_frame", "kuang_1", {409, 93, 112, 112}).in("choice").untouched(),
        button("stone", "ysbs_baoShiIcon", {417, 101, 96, 96}, &ElemGemBesetFrame::onClickElemGem).in("choice"),
        label("stone_name", "ht_20_cc_stroke", {320, 244, 290, 32}).in("choice"),
        panel("inlaid_frame", "kuang_1", {107, 250, 96, 96}).in("choice").untouched(),
        picture("inlaid", "", {10, 10, 76, 76}).in("inlaid_frame").untouched(),
        label("inlaid_none", "ht_16_cc", {0, 30, 96, 36}).in("inlaid_frame").says("ELEM_GEM_TXT18").untouched(),
        label("inlaid_name", "ht_20_cc_stroke", {10, 352, 290, 32}).in("choice"),
        panel("cost", "tips_xinXiDi02", {10, 520, 620, 270}),
        label("cost_title", "ht_24_cc_stroke", {0, 10, 620, 36}).in("cost").says("ELEM_GEM_TXT15"),
        control<MaterialRow>("materials", {144, 62, 378, 130}).in("cost"),
        richText("price", {10, 212, 600, 40}).in("cost"),
        button("start_btn", "anNiu2_default", {200, 806, 240, 78}, &ElemGemBesetFrame::onClickIntensify)
            .says("ELEM_GEM_TXT19"),
    });
    elem<MaterialRow>("materials").centred = false;
    elem<RichDisplayer>("price").setCentred(true, true);
    elem("weapon").on(MOUSE_UP, {[] { openWindow("ElemGemSelectHallowFrame"); }, this});
    refreshOn(ITEM_UPDATE, ELEM_GEM_INFO_LIST);
    // News of the hero can change the coins but not the choice, so only the cost is redone here.
    whileShown(HERO_INFO_UPDATE, &ElemGemBesetFrame::updateNeedGold);
  }

  void onShow() override {
    SlideWnd::onShow();
    turn();
  }
  // turn starts itself again after each lap, so both actions are dropped here to end the loop
  // while the window is hidden.
  void onHide() override {
    spins[0].reset();
    spins[1].reset();
    SlideWnd::onHide();
  }
  // One lap of both halos. Only the second carries the handler that calls turn again: with it on
  // both, each lap would start the next one twice.
  void turn() {
    spins[0] = make<RotateAction>(elem("halo1"), TURN_MS, 360.f);
    spins[1] = make<RotateAction>(elem("halo2"), TURN_MS, 360.f, Handler<>(&ElemGemBesetFrame::turn, this));
    for (auto& spin : spins) spin->run();
  }

  const Item* weaponItem() const { return ItemSystem::getInstance().find(weapon); }
  // Null also for a stone that sits in a weapon. Once the inlay has succeeded, the next update
  // therefore empties the choice by itself, though the uId is still stored.
  const ElemGem* chosen() const {
    const ElemGem* found = ElemGemSystem::getInstance().getElemGemInfo(stone);
    return found && !found->inlay ? found : nullptr;
  }
  // Null without a usable stone, or if the system has no ref for it; callers must check before
  // they read the costs.
  const ElemGemRef* ref() const { return chosen() ? ElemGemSystem::getInstance().getElemGemRef(*chosen()) : nullptr; }

  void refresh() override {
    const Item* piece = weaponItem();
    piece ? elem<ItemIcon>("weapon").show(piece->data.entry) : elem<ItemIcon>("weapon").clear();
    const ElemGem* inside = piece ? ElemGemSystem::getInstance().stoneIn(weapon) : nullptr;
    elem("inlaid").setVisible(inside);
    if (inside) elem("inlaid").setImage(getElemGemIcon(*inside));
    elem("inlaid_none").setVisible(!inside);
    // Three cases: the title of the stone inside; nothing for a weapon without one, as the frame
    // above already says so; and a prompt while there is no weapon.
    elem("inlaid_name").setTitle(inside ? elemGemTitle(*inside) : piece ? "" : Localize_cns("ELEM_GEM_TXT7"));
    elem("stone_frame").setVisible(chosen());
    const float side = chosen() ? 96 : 130;  // until then it asks for one
    // Both sizes keep their centre at 465, 149, the middle of the halo: a side of 96 starts at
    // 417, 101 and a side of 130 at 400, 84.
    elem("stone").setPos(465 - side / 2, 149 - side / 2);
    elem("stone").setSize(side, side);
    elem("stone").setImage(chosen() ? getElemGemIcon(*chosen()) : "ysbs_baoShiIcon");
    elem("stone_name").setTitle(chosen() ? elemGemTitle(*chosen()) : Localize_cns("ELEM_GEM_TXT21"));
    showCoins();
    for (const char* part : {"materials", "price"}) elem(part).setVisible(ref());
    if (ref()) updateNeedGold();
  }

  void showCoins() { elem("have_cout").setTitle(std::to_string(GetHeroProperty(HERO_COINS))); }
  void updateNeedGold() {
    showCoins();
    const bool isChosen = weaponItem() && ref();
    elem("cost").setVisible(isChosen);
    setRefusal(elem("start_btn"), isChosen ? nullptr : refusal());
    if (!isChosen) return;
    // The reason turns into a yes or no here: any text greys the button, null leaves it bright.
    elem("start_btn").setGrey(refusal());
    // Coins are taken out of the materials because they have a line of their own below.
    showMaterials(elem<MaterialRow>("materials"), withoutMoney(ref()->inlayItem), classname());
    AddRdContent(elem<RichDisplayer>("price"), coins() ? coinPrice(coins()) : "");
  }
  // Reads through ref() unchecked, so it may be called only once a stone with a ref is known to be
  // chosen.
  int coins() const { return amountOf(ref()->inlayItem, COINS); }

  void onClickElemGem() { showElemGemAttributeFrame(ElemGemMode::xiangqian); }

  // The first check must stay first, as coins() needs a ref. Null does not mean that all is paid
  // for: at a price of 500 and 300 coins in hand it is null too, the button stays bright, and the
  // click goes on to hasCoins.
  const char* refusal() const {  // whoever has too few coins is led to more first
    if (!weaponItem() || !ref()) return "ELEM_GEM_TXT38";
    return isCovered({{COINS, coins()}}) ? whyShort(withoutMoney(ref()->inlayItem)) : nullptr;
  }
  void onClickIntensify() {
    if (const char* why = refusal()) return tip(why);
    // Also told which materials are short, so that both lacks are known at once; the request goes
    // out only if the coins suffice.
    if (hasCoins(coins(), alsoShort(withoutMoney(ref()->inlayItem)), {classname()}))
      Send<C2G_ITEM_ELEMENT_STONE_INLAY>({stone, weapon});
  }

  // 0 while no weapon is chosen.
  int64_t weapon = 0;
  std::string stone;
  Own<RotateAction> spins[2];
};

REGISTER_WND(ElemGemBesetFrame);

}  // namespace

void showElemGemBesetFrame() { windowOf<ElemGemBesetFrame>().showBesetFrame(); }
void chooseElemGemWeapon(int64_t id) {
  windowOf<ElemGemBesetFrame>().weapon = id;
  windowOf<ElemGemBesetFrame>().updateWnd();
}
// The list of stones calls this just before it closes, so the new choice is already drawn
// underneath.
void chooseElemGem(const std::string& uId) {
  windowOf<ElemGemBesetFrame>().stone = uId;
  windowOf<ElemGemBesetFrame>().updateWnd();
}
