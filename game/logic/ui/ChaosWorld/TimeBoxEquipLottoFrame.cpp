// The wheel of boxes, which debris turns: a ring of prizes around the price.

#include <algorithm>
#include <deque>

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/ChaosWorld/Debris.h"
#include "game/logic/ui/ChaosWorld/TimeBoxLottoMultFrame.h"
#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Luck/Won.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/ZoomWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int BOARDS = int(std::size(DEBRIS)), STEP_MS = 40, LIGHT_MS = 500;
// A ring of 5 by 6 has 2 * (4 + 5) = 18 cells, and cellAt() gives each number from 0 to 17 a place
// of its own. Number 18 would lie on cell 0 again, so a change here has to agree with WHEEL_CELLS.
constexpr int ACROSS = 5, DOWN = 6;
constexpr Point RING{41, 190}, PITCH{118, 110};
constexpr float ICON = 78, NAME = 22;

// The cells run clockwise from the upper left corner.
Point cellAt(int number) {
  // The corners are 4, 9 and 13, and each later test overwrites what the earlier ones have set, so
  // their order matters. Cell 7 is in column 4, row 3, cell 11 in column 2, row 5, and cell 15 in
  // column 0, row 3. Cell 7 thus lies at x = 41 + 4 * 118 = 513 and y = 190 + 3 * 110 = 520.
  const int right = ACROSS - 1, corner = right + DOWN - 1;
  int column = number, row = 0;
  if (number > right) column = right, row = number - right;
  if (number > corner) column = right - (number - corner), row = DOWN - 1;
  if (number > corner + right) column = 0, row = DOWN - 1 - (number - corner - right);
  return {RING.x + PITCH.x * float(column), RING.y + PITCH.y * float(row)};
}

struct TimeBoxEquipLottoFrame final : ZoomWnd {
  // Registered for good and not just while the window is shown, because onUpdate() also tells of
  // prizes that arrive after it was closed.
  void init() override { RegisterEvent(ROBBER_RECV_LOTTERY, &TimeBoxEquipLottoFrame::onUpdate, this); }

  void onLoad() override {
    buildScreen("DEBRIS_EXCHANGE_TITLE", {.look = "Wnd/template12"});
    for (const char* part : {"title", "title_bg"}) elem(part).setVisible(false);
    CreateElem({
        panel("counters", "diTiao_mianBan", {0, 0, 640, 64}),
        picture("debris", "", {30, 12, 40, 40}).in("counters").repeated(BOARDS, BOARDS, {205, 0}),
        label("owned", "ht_20_lc_stroke", {46, 4, 130, 32}).in("debris"),
        control<TabRow>("menu", {20, 127, 600, 54}).on(CHECK_CHANGE, &TimeBoxEquipLottoFrame::onBoard),
        panel("middle", "tips", {RING.x + PITCH.x - 22, RING.y + PITCH.y + 4, PITCH.x * 3 - 12, PITCH.y * 4 - 36}),
        picture("price_icon", "", {90, 38, 50, 50}).in("middle"),
        label("price", "ht_28_lc_stroke", {150, 42, 150, 42}).in("middle"),
        button("btn_lotto", "anNiu2_default", {56, 112, 224, 84}, &TimeBoxEquipLottoFrame::onLottoOnce)
            .in("middle")
            .says("OPENBOX"),
        label("left", "ht_18_cc", {10, 214, 316, 30}).in("middle").colour("navajowhite"),
        button("btn_lotto_all", "anNiu7_default", {56, 262, 224, 84}, &TimeBoxEquipLottoFrame::onLottoAll)
            .in("middle")
            .says("OPENBOX_ALL"),
        control<ItemIcon>("cell", {0, 0, ICON, ICON}).repeated(WHEEL_CELLS, 1, {}),
        label("cell_name", "ht_16_cc_stroke", {-4, ICON - NAME, ICON + 8, NAME}).in("cell").untouched(),
        panel("lit", "chouJiangXuanZhongKuang", {-10, -10, ICON + 20, ICON + 20}).in("cell").untouched(),
        picture("light", "wuPin_Guang", {-12, -12, ICON + 24, ICON + 24}).in("cell").untouched(),
        label("hint", "ht_18_lc", {40, 866, 480, 40}).says("CHAMPION_BUY_ITEM_TIPS1").colour("navajowhite"),
        area("maskLayer", {0, 0, 640, 960}).on(MOUSE_UP, &TimeBoxEquipLottoFrame::wait),
    });
    // A ring is no regular grid, so the cells are made at one spot and then moved one by one.
    for (int i = 0; i < WHEEL_CELLS; ++i) elem("cell", i).setPos(cellAt(i).x, cellAt(i).y);
    std::vector<TabRow::Item> boards;
    for (const DebrisLook& debris : DEBRIS_LOOKS)
      boards.push_back({.title = " " + Localize_cns("CHAMPION_BUY"), .icon = debris.image});
    elem<TabRow>("menu").show(boards, 0);
    // The layer covers the whole screen while the light runs, and its handler does nothing: it is
    // there to catch the taps.
    elem("maskLayer").setTouches(TOUCH_ALL);
    whileShown(NOTICE_FRAME_SHOW, &TimeBoxEquipLottoFrame::placeCounters);
    whileShown(NOTICE_FRAME_HIDE, &TimeBoxEquipLottoFrame::placeCounters);
    refreshOn(ITEM_UPDATE, LOTTO_HAVE_COUNT);
    beginsAnew = true;
  }

  void forget() override { board = 0; }
  void onShow() override {
    rest();
    ZoomWnd::onShow();
    placeCounters();
  }
  void placeCounters() { elem("counters").setPos(0, ChannelMrg::getInstance().IsPublicNoticeOn() ? 60 : 0); }
  void askServer() override { Send<C2G_ROBBER_LOTTERY_COUNT>(); }
  void closeWnd() override {
    // The player can't close the wheel while the light is still on its way to the prize or resting
    // on it.
    if (!spin.isLive()) hideWnd();
  }
  void onHide() override {
    // Something else can hide the window during a spin, and showPrize() would then never come, so
    // the prize is told here. This has to happen before rest(), which stops the timer that
    // isLive() asks about.
    if (spin.isLive()) tellWon({won.entry, won.count});
    rest();
    ZoomWnd::onHide();
  }

  void refresh() override {
    // Boards are counted from 0 here and from 1 in wheelBoard(). A board that doesn't fill the
    // ring, or whose area isn't among the robber areas, closes the window before a price or cell
    // is read.
    if (wheelBoard(board + 1).size() != WHEEL_CELLS || !robberAreas().contains(WHEEL_AREAS[board])) return hideWnd();
    for (int i = 0; i < BOARDS; ++i) {
      elem("debris", i).setImage(std::string(DEBRIS_LOOKS[i].image) + "02");
      elem("owned", i).setTitle(ownedDebris(DEBRIS[i]));
    }
    elem<TabRow>("menu").choose(board);
    elem("price_icon").setImage(DEBRIS_LOOKS[board].image);
    elem("price").setTitle(std::to_string(price()) + Localize_cns("PAYSUIPIAN"));
    elem("price").setTitleColour(affordable() ? Colour{} : colourNamed("red"));
    // refusal() gives a text or null, which counts here as true or false. A grey button can still
    // be tapped, and its handler then tells the reason.
    for (const char* turns : {"btn_lotto", "btn_lotto_all"}) elem(turns).setGrey(refusal());
    elem("left").setTitle(turnsLeft() ? Localize_cns("DAY_HAVE_LOTTO_COUNT", *turnsLeft()) : "");
    // Cells carry numbers from 1, controls from 0, hence the - 1.
    for (const WheelCell& cell : wheelBoard(board + 1)) {
      auto& icon = elem<ItemIcon>("cell", cell.cell - 1);
      Control& name = elem("cell_name", cell.cell - 1);
      icon.show(cell.entry);
      icon.setCount(countText(cell.count));
      showMaterialName(name, cell.entry);
      placeCount(icon, name, NAME);
    }
  }

  static std::optional<int> turnsLeft() { return GetActivity<BrokenHistory>().getHaveLottoCount(); }
  static int priceOf(int board) { return robberArea(WHEEL_AREAS[board]).price(); }
  int price() const { return priceOf(board); }
  // Whole turns that the debris pays for: 250 pieces at a price of 100 give 2. The price must not
  // be zero.
  int affordable() const { return ItemSystem::getInstance().ItemCount(DEBRIS[board]) / price(); }

  void onBoard(const GuiArgs& args) {
    if (board == args.index) return;
    board = args.index;
    // The old board's timer, lit cells and waiting are cleared before the new board is drawn. Its
    // orders stay in asked, so a late answer can still be matched.
    rest();
    askServer();
    refresh();
  }

  // --- turns

  const char* refusal() const {  // nothing while it can be turned
    // Missing debris is named before the daily limit. A count that isn't known yet is an empty
    // optional, which does not equal 0, so it refuses nothing here.
    return !affordable() ? "DEBRIS_TIPS6" : turnsLeft() == 0 ? "DAY_LOTTO_COUNT_LIMIT" : nullptr;
  }
  void onLottoOnce() { affordable() ? turn(1) : tip(refusal()); }  // the server counts the turns
  void onLottoAll() {
    if (isTurning()) return;
    if (const char* why = refusal()) return tip(why);
    // A turn of everything also needs to know the count of turns left. While that is missing the
    // player is asked to try later, though a single turn is let through.
    turnsLeft() ? turn(affordable()) : tip("OPERATION_TOO_BUSY_TRY_LATER");
  }
  bool isTurning() const { return !GameNetDispatcher::getInstance().isAnswered(turning); }
  // question() is read right after sending, so that turning holds the number of this very request.
  // The order goes into asked with its board, because the answer doesn't name one. For several
  // turns the empty list opens only while the answer is still out.
  void turn(int count) {
    if (isTurning()) return;
    Send<C2G_ROBBER_LOTTERY>({DEBRIS[board], count});
    drawn.ask(*this);
    asked.push_back({board, count});
    turning = GameNetDispatcher::getInstance().question();
    if (count > 1 && isTurning()) showTimeBoxLottoMultFrame(board, priceOf(board));
  }

  struct Turns {
    int board, count;
  };
  // Finds the order that these results belong to, by the board that has them: not every server answers a refusal.
  Turns answered(const std::vector<RobberDraw>& results) {
    // An order fits if all results lie on its board. An empty answer fits any order, so it is
    // taken as the answer to the oldest.
    const auto isDrawn = [&](const Turns& turns) {
      return std::ranges::all_of(results, [&](const RobberDraw& draw) { return isOn(turns.board, draw); });
    };
    const auto turns = std::ranges::find_if(asked, isDrawn);
    // Without a fitting order, the board in view is assumed.
    if (turns == asked.end()) return {board, int(results.size())};
    const Turns found = *turns;
    // Orders older than the match go with it, as they were passed over without an answer. With
    // orders for boards 0, 1 and 2, results from board 1 remove the first two and leave the third
    // waiting.
    asked.erase(asked.begin(), turns + 1);
    return found;
  }
  static bool isOn(int board, const RobberDraw& draw) {
    // The same cell number exists on each board, so the entry and the count have to agree as well.
    const WheelCell* there = findBy(wheelBoard(board + 1), &WheelCell::cell, draw.stopIndex);
    return there && there->entry == draw.item.entry && there->count == draw.item.count;
  }

  // Several results have a list of their own.
  void onUpdate(const G2C_ROBBER_LOTTERY& message) {
    // Both steps come before the test for an empty answer, so that a refusal also ends the waiting
    // and uses up its order.
    const bool waited = drawn.take();
    const Turns turns = answered(message.infoList);
    if (message.infoList.empty()) return;
    if (message.infoList.size() > 1) return showTimeBoxLottoTurns(turns.board, priceOf(turns.board), message.infoList);
    auto [item, place] = message.infoList.front();
    const WheelCell* cell = findBy(wheelBoard(turns.board + 1), &WheelCell::cell, place);
    if (!item.entry && cell) item = {.entry = cell->entry, .count = cell->count};  // a server may tell the cell alone
    // With the wheel closed there is nothing to spin, so the prize is told in another way.
    if (!isVisible()) return tellWon({item.entry, item.count});
    if (!waited || !cell || turns.board != board) return showDrawnItem(item);  // he has turned to another board
    won = item;
    // Places come counted from 1, and the light counts from 0.
    stop = place - 1;
    elem("maskLayer").setVisible(true);
    elem("btn_lotto").setEnabled(false);
    light(lit = 0);
    laps = 0;
    spin.start(STEP_MS, &TimeBoxEquipLottoFrame::step, this);
  }

  // The light runs once around, and then on to the cell that was won.
  void step() {
    lit = (lit + 1) % WHEEL_CELLS;
    // Passing cell 0 completes a lap, and until the first one the light doesn't stop even on the
    // right cell. On a ring of 18, a stop at 5 takes 18 + 5 = 23 steps or 920 ms, and a stop at 0
    // takes 18 steps or 720 ms.
    laps += lit == 0;
    light(lit);
    if (laps == 0 || lit != stop) return;
    elem("btn_lotto").setEnabled(true);
    // light() also puts out the glow of every cell, so the winner's glow has to be switched on
    // after it.
    light(-1);
    elem("light", stop).setVisible(true);
    spin.start(LIGHT_MS, &TimeBoxEquipLottoFrame::showPrize, this);
  }
  void showPrize() {
    // The timer repeats until it is stopped. It is stopped before the card opens, so that hiding
    // the wheel from then on doesn't tell the same prize a second time.
    spin.stop();
    elem("maskLayer").setVisible(false);
    light(stop);
    showDrawnItem(won);
  }

  // Cells are counted from 0, so -1 matches none and puts out the whole ring.
  void light(int cell) {
    for (int i = 0; i < WHEEL_CELLS; ++i) {
      elem("lit", i).setVisible(i == cell);
      elem("light", i).setVisible(false);
    }
  }
  // Back to a wheel that stands still. It is called on showing, on hiding and on a change of
  // board, so it has to work whether or not a spin is under way.
  void rest() {
    spin.stop();
    drawn = {};
    turning = 0;  // each board turns for itself
    elem("maskLayer").setVisible(false);
    elem("btn_lotto").setEnabled(true);
    light(-1);
  }
  void wait() {}  // until the wheel stands

  std::deque<Turns> asked;  // and not answered yet
  ItemRecord won;           // what the wheel turns to
  // All counted from 0. The light has made a full round once laps is no longer 0.
  int board = 0, stop = 0, lit = 0, laps = 0;
  int turning = 0;  // the question whose answer this board waits for
  Awaited drawn;
  TimerOwner spin;
};

REGISTER_WND(TimeBoxEquipLottoFrame);

}  // namespace
