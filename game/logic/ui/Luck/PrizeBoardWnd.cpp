/*
 * Lays out a ring of cells, fills them with prizes and runs a light to the one that was won. A
 * derived window calls buildBoard and then lockWhileSpinning before it is shown, sets won and
 * calls spinTo; from there the path is land, onLanded, the glow, finish and onFinishRound. The
 * timers spin_ and glow_ tell where a run stands, and maskLayer covers the screen while the light
 * runs. rest() ends a run without reaching onFinishRound, so onShow and onHide tell of a pending
 * prize before they call it.
 */
#include "game/logic/ui/Luck/PrizeBoardWnd.h"

#include "engine/Engine.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Luck/Won.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/OnPlate.h"

namespace {

constexpr int ACROSS = 5, DOWN = 6;
constexpr float SIDE = 100;
constexpr Point PITCH{118, 106};

// The cells run clockwise from the first, in the upper left corner.
Point cellAt(Point first, int number) {
  // For number 12, i is 11, past CORNER, which is 9: the column is 9 + 4 - 11 = 2 and the row
  // min(5, 18 - 11) = 5, on the bottom edge. For 16, i is 15: the column is held at 0 and the row
  // is 18 - 15 = 3, on the way up the left edge.
  constexpr int RIGHT = ACROSS - 1, BOTTOM = DOWN - 1, CORNER = RIGHT + BOTTOM;
  const int i = number - 1;
  const int column = i <= RIGHT ? i : i <= CORNER ? RIGHT : std::max(0, CORNER + RIGHT - i);
  const int row = i <= RIGHT ? 0 : i <= CORNER ? i - RIGHT : std::min(BOTTOM, CORNER + RIGHT + BOTTOM - i);
  return {first.x + PITCH.x * float(column), first.y + PITCH.y * float(row)};
}

}  // namespace

void PrizeBoardWnd::buildBoard(const char* titleKey, const BoardPlace& place) {
  const Point first = place.first;
  const Rect middle{first.x + SIDE + 25, first.y + SIDE + 13, 320, 410};
  buildScreen(titleKey, {.look = "Wnd/template12"});
  if (!*place.ground) CreateNormalImagePtr(elem("bg"), "chouJiangDiTu2", Rect{0, 0, 640, 960});
  CreateElem({
      area("board", place.at).onPicture(place.ground),
      area("cell", {0, 0, SIDE, SIDE}).in("board").repeated(CELLS, 1, {}),
      picture("image_choose", "chouJiangXuanZhongKuang", {0, 0, SIDE, SIDE}).in("cell").untouched(),
      picture("image_kuang", "kuang_1", {6, 6, 88, 88}).in("cell").untouched(),
      control<ItemIcon>("image", {10, 10, 80, 80}).in("cell"),
      platedLabel("pricenum", "ht_20_rc_stroke", {8, 66, 82, 22}).in("cell"),
      picture("image_light", "wuPin_Guang", {0, 0, SIDE, SIDE}).in("cell").untouched(),
      panel("middle", "tips", middle).in("board"),
  });
  for (int i = 0; i < CELLS; ++i) {
    elem("cell", i).setPos(cellAt(first, i + 1).x, cellAt(first, i + 1).y);
    cell(i + 1).isFramed = false;
  }
  zoom_ = make<FrameZoomAction>(*mRootFrame, Handler<>(&PrizeBoardWnd::hideWnd, this));
}

void PrizeBoardWnd::lockWhileSpinning() {
  CreateElem({area("maskLayer", {0, 0, 640, 960}).on(MOUSE_UP, &PrizeBoardWnd::wait)});
  elem("maskLayer").setTouches(TOUCH_ALL);
  if (!board_.locksReturn) elem("return").toFront();
}

void PrizeBoardWnd::onShow() {
  if (isSpinning() || glow_.isLive()) tellUnseen();  // the light has run on, and nobody has seen where
  rest();
  BaseWnd::onShow();
  zoom_->runShowAction();
}

void PrizeBoardWnd::onHide() {
  zoom_->stop();
  const bool isGlowing = glow_.isLive();
  // A running light is given up under Abandons and EndsGlow, a glow only under Abandons. Otherwise
  // the timers run on while the window is hidden, and finish() still comes.
  if (board_.unseen == Unseen::Abandons || (board_.unseen == Unseen::EndsGlow && !isGlowing)) {
    if (isSpinning() || isGlowing) tellUnseen();
    rest();
  }
  BaseWnd::onHide();
}

void PrizeBoardWnd::tellUnseen() { tellWon(won); }

void PrizeBoardWnd::closeWnd() {  // by the key back, too
  // With locksReturn the mask stays up until finish(), so the glow holds the window open as well
  // as the run.
  if (!board_.locksReturn || !elem("maskLayer").isVisible()) BaseWnd::closeWnd();
}

ItemIcon& PrizeBoardWnd::cell(int number) const { return elem<ItemIcon>("image", number - 1); }

void PrizeBoardWnd::showPrizes(const std::vector<LuckPrize>& prizes) {
  for (int i = 1; i <= CELLS; ++i) {  // the last run may have filled more of them
    cell(i).clear();
    elem("image_kuang", i - 1).setImage("kuang_1");
    elem("pricenum", i - 1).setTitle("");
  }
  for (const LuckPrize& prize : prizes) {
    if (prize.cell < 1 || prize.cell > CELLS) continue;  // it can be won, and has no place on the board
    cell(prize.cell).show(prize.entry, prize.quality);
    elem("image_kuang", prize.cell - 1).setImage(cell(prize.cell).frame());
    const bool isPet = PetSystem::getInstance().config(prize.entry);
    elem("pricenum", prize.cell - 1).setTitle(isPet ? "" : countText(prize.count));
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
  // Cell 0, or a prize with no place on the board, skips the light and the glow but still goes
  // through onLanded and finish, in the order of a full run.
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
  darken();
}
void PrizeBoardWnd::darken() {
  light(0);
  glow(0);
}

void PrizeBoardWnd::land() {
  if (!board_.locksReturn) elem("maskLayer").setVisible(false);
  light(board_.staysLit ? stopNum_ : 0);
  glow(stopNum_);
  glow_.start(board_.glow, &PrizeBoardWnd::finish, this);
  onLanded();
}

void PrizeBoardWnd::finish() {
  // The timer repeats until it is stopped, so without this finish() would come again after another
  // glow.
  glow_.stop();
  darken();
  elem("maskLayer").setVisible(false);
  // The fight system gets onFinishRound as a handler, so a derived window must not count on it
  // having run when spinTo returns.
  FightSystem::getInstance().addEndFightHandler({&PrizeBoardWnd::onFinishRound, this});
}

void PrizeBoardWnd::light(int cell) {
  for (int i = 0; i < CELLS; ++i) elem("image_choose", i).setVisible(i + 1 == cell);
}
void PrizeBoardWnd::glow(int cell) {
  for (int i = 0; i < CELLS; ++i) elem("image_light", i).setVisible(i + 1 == cell);
}
