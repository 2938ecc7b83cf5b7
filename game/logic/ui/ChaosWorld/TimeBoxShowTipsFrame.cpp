/*
 * Shows a prize on a card, with its picture, count and name, and queues further prizes until the
 * card is put away. A common window holds the queue, the drawing and the touches, and three kinds
 * derived from it change the title and some labels. Each kind is a window with its own queue. The
 * functions at the end add a prize to one of them, together with the number of the piece if it is
 * gear. The front of the queue is read by drawing, taps and closing alike, so it must stay there
 * until the card is finished with.
 */
#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"

#include <deque>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EffectViewer.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/ZoomWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Luck.h"

namespace {

struct WonItemWnd : ZoomWnd {
  explicit WonItemWnd(const char* newTitleKey) : titleKey(newTitleKey) {}
  // What comes while another prize is in view waits until that one has been put away.
  void setTable(const Prize& prize, int64_t piece, Handler<> closed) {
    won.push_back({prize, piece, std::move(closed)});
    // A card in view or set aside is not shown anew: the prize just joins the queue and has its
    // turn in forget().
    if (!isVisible() && !isSetAside()) showWnd();
  }
  bool hasSubject() const override { return !won.empty(); }
  void forget() override {
    // The prize leaves the queue only here, after tellClosed() has used it. The next card waits
    // until this one has finished closing.
    if (!won.empty()) won.pop_front();
    if (!won.empty()) Engine::current().afterwards(Handler<>([this] { showWnd(); }, this));
  }

  void onLoad() override {
    buildDialog("", {380, 390}, Layer::Top);
    elem("bg").setImage("tips");
    mRootFrame->draws().front()->colour.a = 76;
    CreateElem({
        label("heading", "ht_28_cc_stroke", {20, 22, 340, 44}).says(titleKey).colour("gold"),
        panel("line", "tips_hengTiao", {30, 74, 320, 4}),
        picture("light", "guangXiao", {60, 22, 260, 250}).untouched(),
        picture("qualitybg", "kuang_1", {145, 102, 90, 90}).untouched(),
        control<ItemIcon>("equipimage", {145, 102, 90, 90}),
        platedLabel("pricenum", "ht_20_rc_stroke", {146, 168, 86, 22}),
        figure("arrival", {60, 22, 260, 250}).untouched(),
        label("equipname", "ht_28_cc_stroke", {10, 214, 360, 44}).on(MOUSE_UP, &WonItemWnd::onName),
    });
    elem<ItemIcon>("equipimage").isFramed = false;
    refreshOn(ITEM_UPDATE);
    whileShown(UI_SHOW, &WonItemWnd::onUiShow);
  }
  void onShow() override {
    // An earlier showing may have ended with the touches switched off by liftOverQuestion(), so
    // they are switched on again each time.
    takeTouches(true);
    ZoomWnd::onShow();
    Send<C2G_LUCK_READ>();
    flashLight(elem<ActorViewer>("arrival"), {130, 125}, 320);
    // UI_SHOW tells of a question that opens later. One that was already open has to be looked for
    // here.
    const Control* question = Engine::current().gui.frame("ConfirmFrame");
    if (question && question->isVisible()) liftOverQuestion();
  }
  void onUiShow(const UIShowEvent& shown) {
    if (shown.window->classname() == "ConfirmFrame") liftOverQuestion();
  }
  void liftOverQuestion() {
    if (!GameNetDispatcher::getInstance().isConnect()) return;  // a lost connection is told first
    mRootFrame->liftTo(Layer::Effect);
    takeTouches(false);  // the hint would open beneath
  }
  void takeTouches(bool on) {
    elem("equipimage").setPassesTouches(!on);
    // The name takes a tap only if this kind of card allows it, whatever the state of the picture.
    elem("equipname").setTouches(on && nameTells ? TOUCH_PRESS : TOUCH_NONE);
  }
  void closeWnd() override {
    // The callback runs as soon as the player closes the card. onHide() then finds it already
    // taken.
    tellClosed();
    ZoomWnd::closeWnd();
  }
  void onHide() override {
    ZoomWnd::onHide();
    elem<ActorViewer>("arrival").clear();
    tellClosed();  // when something else has hidden it
  }
  void tellClosed() {
    // The callback is exchanged for an empty one before it is called, so that closing and hiding
    // together report it once. The queue must not be empty here.
    const Handler<> told = std::exchange(won.front().closed, {});
    told();
  }

  void refresh() override {
    const Prize& prize = won.front().prize;
    auto& icon = elem<ItemIcon>("equipimage");
    // The piece is looked up at each refresh. As long as the bag doesn't hold it, the card shows
    // the item by entry and quality, and an ITEM_UPDATE can then bring up the real piece.
    const Item* piece = ItemSystem::getInstance().find(won.front().piece);
    piece ? icon.show(*piece) : icon.show(prize.entry, prize.quality);
    elem("qualitybg").setImage(icon.frame());
    elem("pricenum").setTitle(countText(prize.count));
    if (const Own<Item> item = ItemSystem::getInstance().preview(prize.entry, prize.quality))
      showItemName(elem("equipname"), *item);
  }

  void onName(const GuiArgs& args) {
    const Prize& prize = won.front().prize;
    // The same choice as in refresh(), so that the hint tells of what the picture shows.
    const Item* piece = ItemSystem::getInstance().find(won.front().piece);
    piece ? showItemHint(*piece, args.at) : showItemHint(prize.entry, args.at, prize.quality);
  }

  const char* titleKey;
  bool nameTells = true;  // about the item, as its picture does
  struct Won {
    Prize prize;
    // Kept as a number and not as a pointer, since the piece may come into the bag after the card
    // has opened, or leave it before.
    int64_t piece;  // its number, when it is gear
    Handler<> closed;
  };
  std::deque<Won> won;  // the first is in view
};

struct TimeBoxShowTipsFrame final : WonItemWnd {
  TimeBoxShowTipsFrame() : WonItemWnd("GETDAOJU") {}
  void onLoad() override {
    WonItemWnd::onLoad();
    CreateElem({label("itemname", "ht_16_cc_stroke", {145, 170, 90, 22}).untouched()});
  }
  void refresh() override {
    constexpr float LINE = 22;
    WonItemWnd::refresh();
    showMaterialName(elem("itemname"), won.front().prize.entry);
    const Rect name = elem("itemname").place();
    // The count makes room for the name of a material. With the label at 170 it stands at 148
    // above a name, and at 168 when there is none.
    elem("pricenum").setPos(146, elem("itemname").title().empty() ? name.y - 2 : name.y - LINE);
  }
};
struct ActivityLottoShowTipsFrame final : WonItemWnd {
  ActivityLottoShowTipsFrame() : WonItemWnd("GETPRIZE") { nameTells = false; }
};
struct EquipLottoShowEquipTipsFrame final : WonItemWnd {
  EquipLottoShowEquipTipsFrame() : WonItemWnd("GETEQUIP") {}
  void onLoad() override {
    WonItemWnd::onLoad();
    // The base has to make the control first. Its refresh() still writes the count, but that
    // doesn't show it again.
    elem("pricenum").setVisible(false);  // gear is won piece by piece
  }
};

REGISTER_WND(TimeBoxShowTipsFrame);
REGISTER_WND(ActivityLottoShowTipsFrame);
REGISTER_WND(EquipLottoShowEquipTipsFrame);

}  // namespace

void showTimeBoxShowTipsFrame(const Prize& prize, engine::Handler<> closed) {
  windowOf<TimeBoxShowTipsFrame>().setTable(prize, wonPiece(prize), std::move(closed));
}
void showDrawnItem(const ItemRecord& drawn) {
  const ItemTemplate* ref = ItemSystem::getInstance().getItemTemplateInfo(drawn.entry);
  // Only gear is looked up by its own number. Other goods get 0 and are drawn from their entry.
  const int64_t piece = ref && ref->isEquip() ? drawn.id : 0;
  windowOf<TimeBoxShowTipsFrame>().setTable({drawn.entry, drawn.count}, piece, {});
}
void showActivityLottoShowTipsFrame(const Prize& prize) {
  windowOf<ActivityLottoShowTipsFrame>().setTable(prize, wonPiece(prize), {});
}
void showEquipLottoShowEquipTipsFrame(const Prize& prize, int64_t piece) {
  windowOf<EquipLottoShowEquipTipsFrame>().setTable(prize, piece, {});
}
