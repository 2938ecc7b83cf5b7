/*
 * Opens a modal tip with an item's card and up to three buttons below it. The window is shown
 * before the card is filled, and the card's height then decides the size and place of the frame.
 * Previews of a kind of item take the same path as real ones. Apart from that, wonPiece() finds
 * the id of gear just won.
 */
#include "game/logic/ui/kit/ItemHint.h"

#include <algorithm>

#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemCard.h"

namespace {

constexpr float WIDTH = 460, BUTTONS = 76, STEP = 146, MOST_HIGH = 700;
constexpr int MOST_ACTIONS = 3;

struct ItemHintFrame final : BaseWnd {
  void setItemAndShow(const Item& item, Point at, std::vector<ItemAction> offered) {
    actions = std::move(offered);
    // Set before showWnd(), because hasSubject() answers from it.
    entry = item.data.entry;
    showWnd();
    auto& card = elem<ItemCard>("card");
    card.show(item, MOST_HIGH);
    const float height = card.h() + (actions.empty() ? 0 : BUTTONS);
    mRootFrame->setSize(WIDTH, height);
    // Keeps the tip on the screen: a touch at x 600 asks for 370 and gets 640 - 460 = 180. At y
    // 900 a tip 500 high is moved up from 920 to 460.
    mRootFrame->setPos(std::clamp(at.x - WIDTH / 2, 0.f, 640 - WIDTH), std::clamp(at.y + 20, 0.f, 960 - height));
    // Buttons are 136 wide and 10 apart, and the last needs no gap: two start at (460 + 10 - 292)
    // / 2 = 89.
    const float left = (WIDTH + 10 - STEP * float(actions.size())) / 2;
    // Goes over all the buttons, so that those of a former item are hidden.
    for (int i = 0; i < MOST_ACTIONS; ++i) {
      Control& button = elem("action", i);
      button.setVisible(size_t(i) < actions.size());
      if (button.isVisible()) {
        button.setTitle(actions[size_t(i)].title);
        button.setGrey(actions[size_t(i)].refuses);
      }
      button.setPos(left + STEP * float(i), card.h() + 6);
    }
  }

  bool hasSubject() const override { return entry; }

  void onLoad() override {
    SetFrameSize(*mRootFrame, WIDTH, 0, 0, 0, "tips");
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    SetDoModelAutoClose(true);
    bAutoReshow = false;  // by then the item may be gone
    CreateElem({control<ItemCard>("card", {0, 0, WIDTH, 0}),
                button("action", "anNiu2_default", {0, 0, 136, 62}, &ItemHintFrame::onAction)
                    .repeated(MOST_ACTIONS, 1, {})
                    .inFont("ht_20_cc_stroke")});
  }

  void onAction(const GuiArgs& args) {
    // A copy, since that tip would replace `actions` while this one still runs.
    const Handler<> run = actions[size_t(args.index)].run;  // it may show the next tip
    hideWnd();
    run();
  }

  int entry = 0;
  std::vector<ItemAction> actions;
};

REGISTER_WND(ItemHintFrame);

}  // namespace

void showItemHint(const Item& item, Point at, std::vector<ItemAction> actions) {
  windowOf<ItemHintFrame>().setItemAndShow(item, at, std::move(actions));
}

int64_t wonPiece(const Prize& prize, size_t followed) {
  const ItemTemplate* ref = ItemSystem::getInstance().getItemTemplateInfo(prize.entry);
  if (!ref || !ref->isEquip()) return 0;
  std::vector<Item*> pieces = ItemSystem::getInstance().getStore(ref->store());  // the newest are the last
  std::erase_if(pieces, [&](const Item* piece) { return piece->data.entry != prize.entry; });
  // Counts back from the newest of this kind: of three pieces, with one that followed, index 3 - 1
  // - 1 = 1 is taken. When more followed than are left, the answer is 0.
  return followed < pieces.size() ? pieces[pieces.size() - 1 - followed]->data.id : 0;
}

void showItemHint(int entry, Point at, int quality) {
  // The preview lives until this statement ends, which is enough because the card takes what it
  // needs at once. Without a preview no tip opens.
  if (const Own<Item> item = ItemSystem::getInstance().preview(entry, quality)) showItemHint(*item, at);
}
