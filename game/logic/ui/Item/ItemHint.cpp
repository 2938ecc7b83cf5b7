/*
 * Shows the tip of an item near the point that was touched, with up to three buttons for what can
 * be done with it. Both forms of showItemHint end in setItemAndShow, which keeps the actions,
 * fills the card and fits size, place and buttons to them. The buttons are made once and look up
 * their action by number when pressed.
 */
#include "game/logic/ui/Item/ItemHint.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/Item/FunTipsFrame.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace wnd {
// The window keeps setItemAndShow private in its own class, so showItemHint calls it through this
// interface.
struct ItemHintFrame {
  virtual void setItemAndShow(const Item& item, Point at, std::vector<ItemAction> actions) = 0;
};
}  // namespace wnd

namespace {

// STEP is the button's width of 136 and a gap of 10.
constexpr float WIDTH = 460, BUTTONS = 76, STEP = 146, MOST_HIGH = 700;
constexpr int MOST_ACTIONS = 3;

class ItemHintFrame final : public BaseWnd, public wnd::ItemHintFrame {
  void setItemAndShow(const Item& item, Point at, std::vector<ItemAction> offered) override {
    actions = std::move(offered);
    showWnd();
    auto& card = elem<ItemCard>("card");
    card.show(item, MOST_HIGH);
    const float height = card.h() + (actions.empty() ? 0 : BUTTONS);
    mRootFrame->setSize(WIDTH, height);
    // Centred on the touch and 20 below it, but kept within the screen of 640 by 960: a touch at x
    // = 500 would give 270 and is held at 180. The height must stay below 960 for the clamp to be
    // valid.
    mRootFrame->setPos(std::clamp(at.x - WIDTH / 2, 0.f, 640 - WIDTH), std::clamp(at.y + 20, 0.f, 960 - height));
    // The 10 makes up for the gap after the last button. Three buttons start at (470 - 438) / 2 =
    // 16 and end at 444, which leaves 16 on the right too. Callers should pass no more than three
    // actions, as the rest get no button.
    const float left = (WIDTH + 10 - STEP * float(actions.size())) / 2;
    for (int i = 0; i < MOST_ACTIONS; ++i) {
      Control& button = elem("action" + std::to_string(i + 1));
      button.setVisible(size_t(i) < actions.size());
      if (button.isVisible()) button.setTitle(actions[size_t(i)].title);
      button.setPos(left + STEP * float(i), card.h() + 6);
    }
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, WIDTH, 0, 0, 0, "tips");
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    SetDoModelAutoClose(true);
    AddElem<ItemCard>(*mRootFrame, mElemList, "card", {0, 0, WIDTH, 0});
    for (int i = 0; i < MOST_ACTIONS; ++i) {
      const std::string name = "action" + std::to_string(i + 1);
      CreateElem({{.index_type = BUTTON, .name = name, .font = "ht_20_cc_stroke", .image = "anNiu2_default", .x = 0, .y = 0, .w = 136, .h = 62}});
      elem(name).on(MOUSE_UP, {[this, i] {
                                 // Copied out before the window hides, because a new tip replaces
                                 // the actions while this one is still running.
                                 const Handler<> run = actions[size_t(i)].run;  // it may show the next tip
                                 hideWnd();
                                 run();
                               },
                               this});
    }
  }

  std::vector<ItemAction> actions;
};

REGISTER_WND(ItemHintFrame, {.path = "Item/ItemHintFrame"});

}  // namespace

void showItemHint(const Item& item, Point at, std::vector<ItemAction> actions) {
  getWindow<wnd::ItemHintFrame>()->setItemAndShow(item, at, std::move(actions));
}

void showItemHint(int entry, Point at, int quality) {
  // The previewed item is destroyed right after this call, so the tip must not hold on to it.
  if (const Own<Item> item = ItemSystem::getInstance().preview(entry, quality)) showItemHint(*item, at);
}

std::vector<ItemAction> bagActions(const Item& item) {
  std::vector<ItemAction> actions;
  if (item.data.isWorn()) return actions;
  if (canUse(item))
    actions.push_back({Localize_cns("USE"), {[id = item.data.id] {
                         if (Item* there = ItemSystem::getInstance().find(id)) useItem(*there);
                       }}});
  // canUse turns equipment down, so this action and the one above never come together.
  if (item.ref->isEquip() && !item.ref->isFairy())
    actions.push_back({Localize_cns("ITEM_HINT_WEAR"), {[] { showPetGear({}); }}});
  actions.push_back({Localize_cns("ITEM_HINT_MORE"), {[entry = item.data.entry] { showHowToGet(entry, {"ItemBeiBaoFrame"}); }}});
  if (!item.data.isBound()) actions.push_back({Localize_cns("ITEMTRADECENTER_SELL_RESELL"), {[] { openWindow("GoodSellFrame"); }}});
  return actions;
}
