// The slot machine: three reels of heads, one spin at a time or ten at once.

#include "engine/Engine.h"
#include "game/logic/activity/LuckGames.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"
#include "game/logic/ui/Luck/LuckEnd.h"
#include "game/logic/ui/Luck/SlotReel.h"
#include "game/logic/ui/Luck/SoltMachineMultFrame.h"
#include "game/logic/ui/Luck/Won.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/FitText.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/SlotMachine.h"
#include "launch/ui/TabRow.h"
#include "rules/SlotMachine.h"

namespace {

constexpr ConfirmFrom LAOHUJI{"LAOHUJI"};
constexpr int REELS = 3, CLICK_MS = 500;
constexpr size_t PRIZES_SHOWN = 4;
// A daily limit of this number is taken as none, and showPrices then hides how many draws are
// left.
constexpr int ENDLESS = 100000;  // draws a day

inline constexpr Event<G2C_SOLT_MACHINE_DATA> SOLT_MACHINE_ONCE{"SOLT_MACHINE_ONCE"};
ON_SERVER_MESSAGE(G2C_SOLT_MACHINE_DATA, announce<SOLT_MACHINE_ONCE>);

const LuckRun& terms() { return LuckGames::getInstance().terms(SLOT_MACHINE); }

// A click goes through onOne or onTen to the server. An answer comes back as SOLT_MACHINE_ONCE to
// updateWnd, which puts the result into won and starts the reels; when the last of them stops,
// onReelEnd tells it. Whether a spin is on show is known only from the reels' timers, so isBusy()
// guards whatever would disturb it.
struct SoltMachineFrame final : BaseWnd {
  bool hasSubject() const override { return LuckGames::getInstance().find(SLOT_MACHINE); }

  void onLoad() override {
    buildScreen("", {.look = "Wnd/template12"});
    CreateNormalImagePtr(elem("bg"), "yyl_ztBg01", Rect{0, 0, 640, 960});
    CreateElem({
        richText("explanation", {40, 36, 560, 56}).untouched(),
        panel("prizes", "tips_xinXiDi", {20, 108, 600, 172}),
        label("diamonds_title", "ht_20_lc", {24, 8, 130, 36}).in("prizes").says("SOLT_MACHINE_TEXT1"),
        richText("diamond_prizes", {160, 10, 420, 34}).in("prizes").untouched(),
        label("items_title", "ht_20_lc", {24, 74, 130, 36}).in("prizes").says("SOLT_MACHINE_TEXT2"),
        control<IconRow<NamedIcon>>("item_prizes", {165, 61, 410, 70}).in("prizes"),  // each is 80 with its frame
        panel("machine", "tips", {14, 296, 612, 247}),
        area("reels", {30, 312, 580, 215}),
        control<SlotReel>("reel", {0, 0, 180, 215}).in("reels").repeated(REELS, REELS, {200, 0}),
        picture("shade", "yyl_heiDi02", {0, 0, 580, 215}).in("reels").untouched(),
        picture("win_line", "yyl_heiDi01", {0, 103, 580, 64}).in("reels").untouched(),
        label("day", "ht_22_cc_stroke", {20, 552, 600, 34}),
        richText("ten_price", {60, 596, 240, 32}).untouched(),
        richText("one_price", {340, 596, 240, 32}).untouched(),
        button("ten_btn", "anNiu7_default", {68, 630, 224, 84}, &SoltMachineFrame::onTen).says("SOLT_MACHINE_TEXT14"),
        button("one_btn", "anNiu2_default", {348, 630, 224, 84}, &SoltMachineFrame::onOne).says("SOLT_MACHINE_TEXT15"),
        richText("have", {60, 738, 270, 40}).untouched(),
        button("chongZhi", "chongZhi", {340, 730, 52, 52}, &SoltMachineFrame::onRecharge),
        richText("tips", {40, 800, 560, 120}).untouched(),
    });
    for (const char* centred : {"explanation", "ten_price", "one_price"})
      elem<RichDisplayer>(centred).setCentred(true, true);
    elem<IconRow<NamedIcon>>("item_prizes").gap = 26;
    // create() must come before refresh(), whose rest() draws into the cells made here.
    for (int i = 0; i < REELS; ++i)
      reel(i).create({&buildFace}, [this](Control& cell, int symbol) { face(cell, symbol); });
    addRedDot(elem("one_btn"));
    whileShown(HERO_INFO_UPDATE, &SoltMachineFrame::showPrices);
  }

  // Not by whileShown: an answer that comes while the window is hidden must still reach updateWnd,
  // which then tells the result without the reels.
  void init() override { RegisterEvent(SOLT_MACHINE_ONCE, &SoltMachineFrame::updateWnd, this); }

  void onHide() override {
    // Told before the reels stop, since isBusy() looks at their timers, and a stopped reel no
    // longer calls onReelEnd.
    if (isBusy()) tellPrize();
    for (int i = 0; i < REELS; ++i) reel(i).stop();
    BaseWnd::onHide();
  }
  void closeWnd() override {
    if (!isBusy()) hideWnd();
  }

  // --- what it shows

  SlotReel& reel(int number) const { return elem<SlotReel>("reel", number); }
  bool isBusy() const {
    for (int i = 0; i < REELS; ++i)
      if (reel(i).isRunning()) return true;
    return false;
  }
  // A reel that the terms do not name gets an empty strip; SlotReel then draws nothing, and
  // updateWnd tells the result at once.
  static std::vector<int> strip(int number) { return entryOr(terms().reels, number, std::vector<int>()); }
  void write(const char* name, const std::string& text, const char* font = "ht_20_lc") {
    AddRdContent(elem<RichDisplayer>(name), text, {.defalut_font = font, .default_color = "ublack"});
  }

  void refresh() override {
    // A refresh in the middle of a spin would clear won and set the reels back to their start.
    if (isBusy()) return;
    const LuckRun* run = LuckGames::getInstance().find(SLOT_MACHINE);
    if (!run) return leaveWithGame(*this);
    std::string diamonds;
    std::vector<Prize> items;
    // Diamond prizes all go into one line of text. Of the others only those with a cell are shown,
    // up to PRIZES_SHOWN.
    for (const LuckPrize& prize : terms().prizes)
      if (prize.entry == DIAMONDS)
        diamonds += "#DIAMOND*" + std::to_string(prize.count) + "#space#space#space#space";
      else if (prize.cell && items.size() < PRIZES_SHOWN)
        items.push_back({prize.entry, prize.count});
    write("explanation", Localize_cns("SOLT_MACHINE_TEXT"));
    write("diamond_prizes", diamonds, "ht_22_lc_stroke");
    elem<IconRow<NamedIcon>>("item_prizes").show(items, [](NamedIcon& cell, const Prize& prize) {
      show(cell, prize, std::to_string(prize.count));
    });
    // Cleared before the reels rest, because rest() draws the faces and face() reads won.
    won.reset();
    for (int i = 0; i < REELS; ++i) reel(i).rest(strip(i));
    showPrices();
    write("tips", "#GANTANHAO" + Localize_cns(run->isAddActivity ? "SOLT_MACHINE_TEXT9" : "SOLT_MACHINE_TEXT5") +
                      "#br#GANTANHAO" + periodText(*run));
  }

  static SlotRound round(int wanted) {
    const int today = int(getSaveRecord(luckGame(SLOT_MACHINE).record).whole());
    return slotRound(terms().most, terms().free, today, wanted);
  }
  static int price() { return terms().price; }

  void showPrices() {
    // Asking for the whole daily limit gives everything that is left of today.
    const int left = round(terms().most).spins(), free = round(terms().most).free;
    for (const char* spin : {"one_btn", "ten_btn"}) elem(spin).setEnabled(left);
    elem("one_btn").child("btnTips")->setVisible(free);
    elem("day").setTitle(free ? Localize_cns("SOLT_MACHINE_TEXT3") + std::to_string(free)
                              : Localize_cns("SOLT_MACHINE_TEXT6") + std::to_string(left));
    // Hidden only when draws are left, none of them is free, and the limit is ENDLESS.
    elem("day").setVisible(free || !left || terms().most != ENDLESS);
    const auto cost = [](int diamonds) {
      return Localize_cns("SOLT_MACHINE_TEXT11") + std::to_string(diamonds) + "#DIAMOND";
    };
    write("one_price", cost(price()));
    // At a price of 50 and with 7 paid draws among the ten this shows 350. When no draws are left,
    // the full price of SLOT_TEN draws stands here.
    write("ten_price", cost(price() * (left ? round(SLOT_TEN).paid : SLOT_TEN)));
    fitText(elem<RichDisplayer>("have"),
            Localize_cns("SOLT_MACHINE_TEXT4") + std::to_string(GetHeroProperty(HERO_DIAMONDS)) + "#DIAMOND",
            {"ht_24_lc_stroke", "ht_20_lc_stroke"}, {.default_color = "ublack"});
  }

  static void buildFace(Control& cell) {
    NamedIcon& icon = cell.add<NamedIcon>("icon");
    constexpr float SIDE = 78;  // and 88 with its frame
    // create() sets the size of a cell before it builds it, as this needs: in a cell of 180 by 120
    // the icon lies at 51, 21.
    icon.setPos((cell.w() - SIDE) / 2, (cell.h() - SIDE) / 2);
    icon.setSize(SIDE, SIDE);
    icon.setPassesTouches(true);
    Control& diamond = icon.add<Control>("diamond");
    diamond.setPos(-6, 54);
    diamond.setSize(28, 28);
    diamond.addDraw(Draw::Kind::Image, "zhuanShi_xiao");
  }
  // A cell shows its head. Where that has just won an item it shows the item, and where it stands for diamonds, how
  // many.
  void face(Control& cell, int symbol) {
    NamedIcon& icon = dynamic_cast<NamedIcon&>(*cell.child("icon"));
    // A prize's cell is here the symbol of the head that wins it, not a place on a board. A head
    // without a prize gives null and shows plain.
    const LuckPrize* prize = findBy(terms().prizes, &LuckPrize::cell, symbol);
    const bool isDiamonds = prize && prize->entry == DIAMONDS;
    // While won is set, each cell with the winning symbol shows the item, also as it passes during
    // the run.
    const bool isWon = won && prize && prize->cell == won->cell && !isDiamonds;
    show(icon, {isWon ? prize->entry : symbol},
         isWon        ? std::to_string(prize->count)
         : isDiamonds ? countText(prize->count)
                      : "");
    icon.child("diamond")->setVisible(isDiamonds);
  }
  // A material's name stands on its picture, and the count above that.
  static void show(NamedIcon& icon, const Prize& prize, const std::string& count) {
    constexpr float LINE = 22;
    icon.show(prize);
    icon.setCount(count);
    Control& name = *icon.child("name");
    name.setPos(name.x(), icon.h() - LINE);
    // Comes after the name has moved, because the count is placed by it.
    placeCount(icon, name);
  }

  // --- spins

  static bool isSpun() { return isUnderWay<C2G_SOLT_MACHINE_GET_DATA, C2G_SOLT_MACHINE_GET_TENS>(); }

  void onOne() {
    if (isBusy()) return;
    if (isSpun() || !clicks.pass()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    const auto send = [] { Send<C2G_SOLT_MACHINE_GET_DATA>(); };
    if (round(1).free) return send();
    askPrice(Localize_cns("SOLT_MACHINE_TEXT7", price()), LAOHUJI.at(price()),
             {[send] {
                if (canPay({{DIAMONDS, price()}})) send();
              },
              this});
  }

  void onTen() {
    if (isBusy()) return;
    if (isSpun()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    const SlotRound ten = round(SLOT_TEN);
    const int cost = price() * ten.paid;
    // With free draws, or close to the daily limit, the cost and the number of spins may be lower
    // than for ten paid draws, so the question names both.
    askPrice(Localize_cns("SOLT_MACHINE_TEXT16", cost, ten.spins()), LAOHUJI.at(cost),
             {[this, cost] {
                if (price() * round(SLOT_TEN).paid != cost) return onTen();  // a new day has begun over the question
                if (!canPay({{DIAMONDS, cost}})) return;
                Send<C2G_SOLT_MACHINE_GET_TENS>();
                if (isSpun()) showSoltMachineMultFrame();
              },
              this});
  }

  // The reels stop one after the other, on the same head when something is won.
  void updateWnd(const G2C_SOLT_MACHINE_DATA& answer) {
    // won must not change under reels that are still running to it.
    if (isVisible() && isBusy()) return;
    won = slotPrize(terms().prizes, answer.prize);
    if (!isVisible()) return tellPrize();
    std::vector<int> stops, faces;
    for (int i = 0; i < REELS; ++i) {
      const std::vector<int> symbols = strip(i);
      if (symbols.empty()) return tellPrize();  // the server has named none
      // Comes after won is set, so that the faces drawn from here on can show the item.
      reel(i).rest(symbols);
      if (won) {
        // The place, from 1, of the last such symbol: in 4, 7, 4 the search from the end for 4
        // finds index 2, and its distance to rend is 3. A symbol that is missing gives 0, which
        // ReelRun takes as the last place.
        stops.push_back(int(symbols.rend() - std::ranges::find(symbols.rbegin(), symbols.rend(), won->cell)));
        continue;
      }
      // A spin without a prize should not end on three equal heads. After 7 and 7 the last reel
      // draws again until it has something else; the count makes sure that its strip holds another
      // symbol, or the loop would never end.
      const bool wouldWin = faces.size() == REELS - 1 && faces[0] == faces[1] &&
                            std::ranges::count(symbols, faces[0]) < std::ssize(symbols);
      int stop = 0;
      do stop = 1 + int(Engine::current().random() % symbols.size());
      while (wouldWin && symbols[size_t(stop - 1)] == faces.front());
      stops.push_back(stop);
      faces.push_back(symbols[size_t(stop - 1)]);
    }
    // The reels keep an even pace for 1, 2 and 3 seconds, and stop after 3, 4 and 5.
    for (int i = 0; i < REELS; ++i)
      reel(i).run(stops[size_t(i)], 1000 * (i + 1), 1000 * (i + 3), {&SoltMachineFrame::onReelEnd, this});
  }
  void onReelEnd() {
    // Each reel calls this as it stops, and only the last finds none still running.
    if (isBusy()) return;
    won && won->entry != DIAMONDS ? showTimeBoxShowTipsFrame({won->entry, won->count}) : tellPrize();
  }
  void tellPrize() const {
    // Empty means that the spin has won nothing.
    if (!won) return tip("SOLT_MACHINE_TEXT12");
    won->entry == DIAMONDS ? tellDiamonds("SOLT_MACHINE_TEXT10", won->count) : tellWon({won->entry, won->count});
  }

  void onRecharge() {
    if (!isBusy()) showPayFrame();
  }

  std::optional<LuckPrize> won;  // while its reels run, and until the next
  ClickGuard clicks{*this, CLICK_MS};
};

REGISTER_WND(SoltMachineFrame);

}  // namespace
