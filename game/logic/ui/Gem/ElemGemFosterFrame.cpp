/*
 * Feeds items to an element stone to raise its experience. Picks are only a list of item entries
 * kept here: nothing leaves the bag until the request is sent, and the counts on show are the
 * bag's less the picks. Each click changes the list and redraws the slots, the gain and the price
 * from it. News of items or stones drops the picks and reads the stone again, and once it has
 * reached its limit the upgrade window takes over.
 */
#include "game/logic/ui/Gem/ElemGemFosterFrame.h"

#include <algorithm>

#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Gem/CoinLine.h"
#include "game/logic/ui/Gem/ElemGemUpgradeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int FOODS = 4, IN_LINE = 5;

struct ElemGemFosterFrame final : SlideWnd {
  // Ignored while open, so the stone never changes under the picks. The uId is stored before the
  // window shows, because hasSubject finds the stone by it.
  void showFosterFrame(const std::string& uId) {
    if (isVisible()) return;
    item = uId;
    showWnd();
  }
  bool hasSubject() const override { return stone() && ref(); }

  void onLoad() override {
    buildScreen("EQUIP_INTENSIFY", Layer::Modal);
    CreateElem(coinBar());
    CreateElem({
        panel("card", "wuPinhengTiao", {20, 108, 600, 130}),
        panel("frame", "kuang_1", {16, 12, 106, 106}).in("card"),
        picture("elem_image", "", {26, 22, 86, 86}).in("card"),
        label("elem_name", "ht_24_lc_stroke", {136, 14, 440, 34}).in("card"),
        label("elem_jinyan", "ht_20_lc", {136, 50, 440, 30}).in("card").colour("navajowhite"),
        panel("bar_bg", "huDongJinDuDi", {136, 88, 430, 22}).in("card"),
        picture("elem_imb", "jtlhsw_loading02", {136, 88, 430, 22}).in("card"),
        richText("jingyan_rd", {30, 246, 290, 34}),
        richText("jinbi_rd", {320, 246, 290, 34}),
        panel("picked_bg", "tips_xinXiDi02", {20, 286, 600, 240}),
        control<ItemIcon>("pickeditem", {64, 306, 80, 80})
            .repeated(MOST_FED, IN_LINE, {108, 104})
            .on(MOUSE_UP, &ElemGemFosterFrame::onClickPickedItem),
        label("pick_rd", "ht_20_cc_stroke", {20, 542, 600, 32}).says("ELEM_GEM_TXT25"),
        panel("packed_bg", "tips_xinXiDi02", {20, 580, 600, 150}),
        control<ItemIcon>("packeditem", {76, 610, 86, 86})
            .repeated(FOODS, FOODS, {134, 0})
            .on(MOUSE_UP, &ElemGemFosterFrame::onClickPacketItem),
        button("quickAdd_btn", "anNiu7_default", {60, 760, 210, 78}, &ElemGemFosterFrame::onClickQuickPick)
            .says("ELEM_GEM_TXT27"),
        button("start_btn", "anNiu2_default", {300, 760, 210, 78}, &ElemGemFosterFrame::onClickFeed)
            .says("ELEM_GEM_TXT26"),
    });
    for (int i = 0; i < FOODS; ++i)
      elem("packeditem", i)
          .on(LONG_PRESS, {[this, i](const GuiArgs& args) {
                             // A stone may have fewer foods than there are slots; a long press on
                             // an empty one shows nothing.
                             if (size_t(i) < foods().size()) showItemHint(foods()[size_t(i)].entry, args.at);
                           },
                           this});
    whileShown(ITEM_UPDATE, &ElemGemFosterFrame::chooseAnew);  // whatever has come or gone
    whileShown(ELEM_GEM_INFO_LIST, &ElemGemFosterFrame::chooseAnew);
    whileShown(HERO_INFO_UPDATE, &ElemGemFosterFrame::showCoins);
  }

  const ElemGem* stone() const { return ElemGemSystem::getInstance().getElemGemInfo(item); }
  const ElemGemRef* ref() const { return stone() ? ElemGemSystem::getInstance().getElemGemRef(*stone()) : nullptr; }
  // The count of each food is the experience that one piece gives. The sorting works on a copy,
  // and its order is also that of the slots, so a clicked index leads back to the right food.
  std::vector<Prize> foods() const {  // the poorest first
    std::vector<Prize> all = ref() ? ref()->addValue : std::vector<Prize>{};
    std::ranges::stable_sort(all, {}, &Prize::count);
    return all;
  }
  // With 5 pieces in the bag and 2 of them picked, 3 remain.
  int remaining(int entry) const {
    return ItemSystem::getInstance().ItemCount(entry) - int(std::ranges::count(pickedList, entry));
  }
  // One price for the whole feeding, however many pieces are picked, and 0 while there are none.
  int cost() const { return pickedList.empty() || !ref() ? 0 : ref()->feedNeedGold; }

  // Picks left from another stone might not be among the foods of this one, and refreshPickedWnd
  // relies on finding them there.
  void onShow() override {
    pickedList.clear();
    SlideWnd::onShow();
  }
  // The bag may now hold fewer pieces than were picked, so the picks are dropped rather than
  // corrected.
  void chooseAnew() {
    pickedList.clear();
    refresh();
  }
  void refresh() override {
    // News can arrive when the stone is gone or the window is on its way out; there is nothing to
    // draw then.
    if (!ref() || isLeaving()) return;
    // At 100 of 100 there is nothing left to feed, so the same stone goes on to the upgrade
    // window, also when the last feeding has just filled it.
    if (stone()->exp >= ref()->valueLimit) {
      hideWnd();
      return showUpgradeFrame(item);
    }
    elem("elem_image").setImage(getElemGemIcon(*stone()));
    elem("elem_name").setTitle(elemGemTitle(*stone()));
    elem("elem_jinyan").setTitle(Localize_cns("ELEM_GEM_TXT22") + format("%d/%d", stone()->exp, ref()->valueLimit));
    setBar(*elem("elem_imb").draws()[0], stone()->exp, ref()->valueLimit);
    showCoins();
    refreshPickedWnd();
  }
  void showCoins() { elem("have_cout").setTitle(std::to_string(GetHeroProperty(HERO_COINS))); }

  void refreshPickedWnd() {
    const std::vector<Prize> food = foods();
    int experience = 0;
    elem("start_btn").setGrey(pickedList.empty());
    // Goes through all slots, not just the filled ones, so that those behind a removed pick are
    // cleared.
    for (size_t i = 0; i < MOST_FED; ++i) {
      auto& slot = elem<ItemIcon>("pickeditem", i);
      i < pickedList.size() ? slot.show(pickedList[i]) : slot.clear();
      slot.setCount(i < pickedList.size() ? "1" : "");
      // The result of findBy is read unchecked: pickedList must hold nothing but entries from
      // foods(). Two pieces worth 10 and one worth 50 add up to 70.
      if (i < pickedList.size()) experience += findBy(food, &Prize::entry, pickedList[i])->count;
    }
    for (size_t i = 0; i < FOODS; ++i) {
      auto& slot = elem<ItemIcon>("packeditem", i);
      const bool isThere = i < food.size();
      isThere ? slot.show(food[i].entry) : slot.clear();
      slot.setCount(isThere ? std::to_string(remaining(food[i].entry)) : "");
    }
    AddRdContent(elem<RichDisplayer>("jinbi_rd"),
                 cost() ? Localize_cns("ELEM_GEM_TXT23") + std::to_string(cost()) : "");
    // Keeps the right edge of the price at 610: a text 150 wide starts at 460. The text has to be
    // set first, as its width is measured here.
    elem("jinbi_rd").setPos(610 - elem<RichDisplayer>("jinbi_rd").textSize().w, elem("jinbi_rd").y());
    AddRdContent(elem<RichDisplayer>("jingyan_rd"),
                 experience ? Localize_cns("ELEM_GEM_TXT24") + "#lime " + std::to_string(experience) : "");
  }

  void onClickPacketItem(const GuiArgs& args) {
    if (size_t(args.index) >= foods().size()) return;
    const int entry = foods()[size_t(args.index)].entry;
    // Comes before the check for a free slot, so a food that has run out leads to where it is
    // found even when the picks are full.
    if (remaining(entry) < 1) return showHowToGet(entry, 0, {});
    if (pickedList.size() >= MOST_FED) return;
    pickedList.push_back(entry);
    refreshPickedWnd();
  }
  // Later picks move up by one: removing index 1 from A, B, C leaves A, C without a gap.
  void onClickPickedItem(const GuiArgs& args) {
    if (size_t(args.index) >= pickedList.size()) return;
    pickedList.erase(pickedList.begin() + args.index);
    refreshPickedWnd();
  }
  // Fills what room is left and keeps the picks already made, the poorest food first. With room
  // for 10, 6 pieces of the poorest and 8 of the next, it takes 6 and then 4. Each pick lowers
  // remaining by one, which ends the inner loop.
  void onClickQuickPick() {
    for (const Prize& food : foods())
      while (pickedList.size() < MOST_FED && remaining(food.entry) > 0) pickedList.push_back(food.entry);
    refreshPickedWnd();
  }

  // Only checks and asks; the picks are sent by feed, after the hero has agreed.
  void onClickFeed() {
    if (!hasCoins(cost(), "", {classname()})) return;
    if (pickedList.empty()) return tip("ELEM_GEM_TXT36");
    ask(Localize_cns("ELEM_GEM_TXT42"), {&ElemGemFosterFrame::feed, this});
  }
  void feed() {
    if (!stone() || pickedList.empty()) return tip("ELEM_GEM_TXT36");  // the bag has changed behind the question
    C2G_ITEM_ELEMENT_STONE_FEED message{.uId = item};
    // One element for each piece, without a count: three pieces of the same food are three equal
    // elements. The picks stay until news of the bag or the stones clears them.
    for (const int entry : pickedList) message.itemList.push_back({.entry = entry});
    Send<C2G_ITEM_ELEMENT_STONE_FEED>(message);
  }

  std::string item;             // the stone
  std::vector<int> pickedList;  // a piece each
};

REGISTER_WND(ElemGemFosterFrame);

}  // namespace

void showFosterFrame(const std::string& uId) { windowOf<ElemGemFosterFrame>().showFosterFrame(uId); }
