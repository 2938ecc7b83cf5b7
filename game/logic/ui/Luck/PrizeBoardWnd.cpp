#include "game/logic/ui/Luck/PrizeBoardWnd.h"

#include "engine/Engine.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

constexpr int ACROSS = 5, DOWN = 6;
constexpr Point RING{35, 217}, PITCH{118, 106};

// The cells run clockwise from the upper left corner.
Point cellAt(int number) {
  constexpr int RIGHT = ACROSS - 1, BOTTOM = DOWN - 1, CORNER = RIGHT + BOTTOM;
  const int i = number - 1;
  const int column = i <= RIGHT ? i : i <= CORNER ? RIGHT : std::max(0, CORNER + RIGHT - i);
  const int row = i <= RIGHT ? 0 : i <= CORNER ? i - RIGHT : std::min(BOTTOM, CORNER + RIGHT + BOTTOM - i);
  return {RING.x + PITCH.x * float(column), RING.y + PITCH.y * float(row)};
}

}  // namespace

void PrizeBoardWnd::buildBoard(const char* titleKey) {
  buildScreen(titleKey, {.look = "Wnd/template12"});
  CreateElem({
      area("cell", {0, 0, 100, 100}).repeated(CELLS, 1, {}),
      control<ItemIcon>("image", {10, 10, 80, 80}).in("cell"),
      picture("image_choose", "chouJiangXuanZhongKuang", {0, 0, 100, 100}).in("cell").untouched(),
      picture("image_light", "wuPin_Guang", {0, 0, 100, 100}).in("cell").untouched(),
  });
  for (int i = 0; i < CELLS; ++i) elem("cell", i).setPos(cellAt(i + 1).x, cellAt(i + 1).y);
  zoom_ = make<FrameZoomAction>(*mRootFrame, Handler<>(&PrizeBoardWnd::hideWnd, this));
}

void PrizeBoardWnd::lockWhileSpinning() {
  CreateElem({area("maskLayer", {0, 0, 640, 960}).on(MOUSE_UP, &PrizeBoardWnd::wait)});
  elem("maskLayer").setTouches(TOUCH_ALL);
  if (!board_.locksReturn) elem("return").toFront();
}

void PrizeBoardWnd::onShow() {
  rest();
  BaseWnd::onShow();
  zoom_->runShowAction();
}

void PrizeBoardWnd::onHide() {
  zoom_->stop();
  const bool isGlowing = glow_.isLive();
  if (isSpinning() && board_.unseen != Unseen::GoesOn) {
    const PetTemplate* pet = PetSystem::getInstance().config(won.entry);
    tip("ITEM_GAIN_TIPS", pet ? pet->Name : ItemSystem::getInstance().getItemName(won.entry), won.count);
  }
  if (board_.unseen == Unseen::Abandons || (board_.unseen == Unseen::EndsGlow && !isGlowing)) rest();
  BaseWnd::onHide();
}

void PrizeBoardWnd::closeWnd() {  // by the key back, too
  if (!board_.locksReturn || !elem("maskLayer").isVisible()) BaseWnd::closeWnd();
}

ItemIcon& PrizeBoardWnd::cell(int number) const { return elem<ItemIcon>("image", number - 1); }

void PrizeBoardWnd::showPrizes(const std::vector<LuckPrize>& prizes) {
  for (const LuckPrize& prize : prizes) {
    ItemIcon& icon = cell(prize.cell);
    icon.show(prize.entry, prize.quality);
    icon.setCount(PetSystem::getInstance().config(prize.entry) ? "" : countText(prize.count));
  }
}

int PrizeBoardWnd::cellOfWon(const std::vector<LuckPrize>& prizes) const {
  std::vector<int> cells;
  for (const LuckPrize& prize : prizes)
    if (prize.entry == won.entry && prize.count == won.count) cells.push_back(prize.cell);
  return cells.empty() ? 0 : cells[Engine::current().random() % cells.size()];
}

void PrizeBoardWnd::spinTo(int cell) {
  rest();
  stopNum_ = cell;
  if (cell < 1 || cell > CELLS) {
    onLanded();
    return finish();
  }
  elem("maskLayer").setVisible(true);
  spin_.start(board_.pace, cell, [this](int at) { light(at); }, {&PrizeBoardWnd::land, this});
}

void PrizeBoardWnd::rest() {
  spin_.stop();
  glow_.stop();
  elem("maskLayer").setVisible(false);
  light(0);
  glow(0);
}

void PrizeBoardWnd::land() {
  if (!board_.locksReturn) elem("maskLayer").setVisible(false);
  light(0);
  glow(stopNum_);
  glow_.start(board_.glow, &PrizeBoardWnd::finish, this);
  onLanded();
}

void PrizeBoardWnd::finish() {
  glow_.stop();
  glow(0);
  elem("maskLayer").setVisible(false);
  FightSystem::getInstance().addEndFightHandler({&PrizeBoardWnd::onFinishRound, this});
}

void PrizeBoardWnd::light(int cell) {
  for (int i = 0; i < CELLS; ++i) elem("image_choose", i).setVisible(i + 1 == cell);
}
void PrizeBoardWnd::glow(int cell) {
  for (int i = 0; i < CELLS; ++i) elem("image_light", i).setVisible(i + 1 == cell);
}
