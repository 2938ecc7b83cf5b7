// The mystery stele: nine stones a layer, and a key under one of them.

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/activity/LuckGames.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"
#include "game/logic/ui/Luck/ActivityLottoPetFrame.h"
#include "game/logic/ui/Luck/Feed.h"
#include "game/logic/ui/Luck/LuckEnd.h"
#include "game/logic/ui/Luck/PrizeSpin.h"
#include "game/logic/ui/Luck/Won.h"
#include "game/logic/ui/Pet/DisplayPetInfoFrame.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MysteryStele.h"
#include "rules/MysteryStele.h"

namespace {

constexpr ConfirmFrom OPENSTONE{"OPENSTONE"}, POPSTONE{"POPSTONE"}, MYSTERIOUSSTONE{"MYSTERIOUSSTONE"};
// The terms list the prizes in one row: places 0 and 1 are the keys, 2 to 5 the finals.
constexpr int FINALS = 4, KEYS = 2, CLICK_MS = 500;
// The stones need 300 ms to reach the middle and are sent back after 500, so they lie together for
// about 200 ms. GATHERED_MS must stay above MOVE_MS, or they would turn back on their way.
constexpr int SEEN_MS = 3000, MOVE_MS = 300, TURN_MS = 100, GATHERED_MS = 500;
constexpr float TURN = 80;
// Close to the home of the centre stone, which is at 220 + 135 = 355 and 20 + 130 = 150, so that
// one hardly moves.
constexpr Point MIDDLE{350, 130};

// Four answers of the server become events. onLoad binds them, three only while the window is
// shown.
inline constexpr Event<G2C_MYSTERTIOUS_STELE> STELE_UPDATE{"STELE_UPDATE"};
ON_SERVER_MESSAGE(G2C_MYSTERTIOUS_STELE, announce<STELE_UPDATE>);
inline constexpr Event<G2C_MYSTERTIOUS_STELE_PRIZE_LIST> STELE_WINNERS{"STELE_WINNERS"};
ON_SERVER_MESSAGE(G2C_MYSTERTIOUS_STELE_PRIZE_LIST, announce<STELE_WINNERS>);
inline constexpr Event<G2C_MYSTERTIOUS_STELE_KEY> STELE_KEY{"STELE_KEY"};
ON_SERVER_MESSAGE(G2C_MYSTERTIOUS_STELE_KEY, announce<STELE_KEY>);
inline constexpr Event<G2C_MYSTERTIOUS_ACTION> STELE_ACTION{"STELE_ACTION"};
ON_SERVER_MESSAGE(G2C_MYSTERTIOUS_ACTION, announce<STELE_ACTION>);

// stele holds the server's last word, and onState replaces it as a whole; refresh draws from it
// and from the terms of the game. A reshuffle runs beside that on two timers:
// startRefreshCardAction opens the stones, gather covers them and brings them together, spread
// sends them home. rest can break this off at any point and puts the stones back.
struct MysteriousStoneFrame final : BaseWnd {
  // Null once the game is over, so it is checked before use. The prizes and the price are read
  // through terms() instead.
  static const LuckRun* run() { return LuckGames::getInstance().find(MYSTERY_STELE); }

  void onLoad() override {
    buildScreen("MYSTEROUS_STONE_TITLE1", {.look = "Wnd/template12"});
    CreateElem({
        panel("feed_bg", "tongYong_bg8", {14, 68, 612, 96}),
        control<Feed>("feed", {30, 76, 580, 80}),
        panel("keys", "tips_xinXiDi", {14, 172, 200, 216}),
        label("keys_title", "ht_20_cc_stroke", {0, 10, 200, 32})
            .in("keys")
            .says("MYSTEROUS_STONE_TITLE3")
            .colour("gold"),
        control<ItemIcon>("key", {14, 86, 78, 78}).in("keys").repeated(KEYS, KEYS, {94, 0}),
        panel("finals", "tips_xinXiDi", {222, 172, 404, 216}),
        label("finals_title", "ht_20_cc_stroke", {0, 10, 404, 32})
            .in("finals")
            .says("MYSTEROUS_STONE_TITLE4")
            .colour("gold"),
        control<ItemIcon>("final", {18, 56, 78, 78}).in("finals").repeated(FINALS, FINALS, {97, 0}),
        picture("marker", "jtjz_jianZhuDaoJu01", {-11, -11, 100, 100}).in("final").untouched(),
        label("free", "ht_20_lc", {18, 158, 180, 36}).in("finals"),
        button("refresh", "anNiu7_default", {214, 146, 176, 62}, &MysteriousStoneFrame::onRefresh)
            .in("finals")
            .says("LOGIN_REFRESH"),
        area("stones", {0, 400, 640, 420}),
        label("layer", "ht_28_lc_stroke", {24, 30, 180, 40}).in("stones").colour("gold"),
        richText("price", {24, 80, 190, 40}).in("stones").untouched(),
        richText("end", {24, 128, 190, 60}).in("stones").untouched(),
        button("rules", "anNiu7_default", {20, 300, 176, 62}, &MysteriousStoneFrame::onRules)
            .in("stones")
            .says("MYSTEROUS_STONE_TITLE2"),
        area("stone", {220, 20, 131, 131}).in("stones").repeated(STELE_STONES, 3, {135, 130}),
        picture("face", "smsb_shiBeiKa02", {0, 0, 131, 131}).in("stone").untouched(),
        control<ItemIcon>("prize", {26, 26, 79, 79}).in("stone"),
        button("cover", "smsb_shiBeiKa01", {0, 0, 131, 131}, &MysteriousStoneFrame::onStone).in("stone"),
    });
    for (int i = 0; i < STELE_STONES; ++i) {
      Control& stone = elem("stone", i);
      // Homes are read here, before any stone has moved; rest and the way back both depend on
      // them. The actions are made once for each stone and run again at every reshuffle.
      const Point home = stone.offset();
      cards.push_back({home, make<MoveAction>(stone, MOVE_MS, Way{home, MIDDLE}),
                       make<MoveAction>(stone, MOVE_MS, Way{MIDDLE, home}), make<RotateAction>(stone, TURN_MS, TURN),
                       make<RotateAction>(stone, TURN_MS, -TURN)});
    }
    refreshOn(PUSH_ACTIVITY_REFRESH);
    whileShown(STELE_UPDATE, &MysteriousStoneFrame::onState);
    whileShown(STELE_WINNERS, &MysteriousStoneFrame::refreshLotteryPrizeRd);
    RegisterEvent(STELE_KEY, &MysteriousStoneFrame::startTipsKeyPrize, this);  // also after he has left
    whileShown(STELE_ACTION, &MysteriousStoneFrame::startRefreshCardAction);
  }
  // The key event was registered by hand, so it is taken back by hand with the same method and
  // owner. The cards go too, as their actions were made for the stones of this load.
  void onUnLoad() override {
    UnRegisterEvent(STELE_KEY, &MysteriousStoneFrame::startTipsKeyPrize, this);
    cards.clear();
  }

  void askServer() override {
    Send<C2G_MYSTERTIOUS_STELE_DATA>();
    Send<C2G_MYSTERTIOUS_STELE_PRIZE_LIST>();
  }
  void onHide() override {
    // Stops the timers first, so that gather and spread do not run on a hidden window.
    rest();
    BaseWnd::onHide();
  }

  // --- what it shows

  // What this client does not know yet stays covered.
  void onState(const G2C_MYSTERTIOUS_STELE& state) {
    stele = state;
    // Stones and prizes both count from 1, and refresh reads allPrize at prize - 1 without a
    // check. With 9 prizes known, an open stone that names prize 10 is dropped here and stays
    // covered.
    std::erase_if(stele.layerPrize, [known = int(stele.allPrize.size())](const SteleStone& open) {
      return open.stone < 1 || open.stone > STELE_STONES || open.prize < 1 || open.prize > known;
    });
    refresh();
    if (!stele.layerPrize.empty()) Send<C2G_LUCK_READ>();  // the open stones show what he has won: he has read it
  }
  // Pets alone have a frame of their own.
  static void show(ItemIcon& icon, const Prize& prize) {
    const bool isPet = PetSystem::getInstance().config(prize.entry);
    isPet ? icon.show(prize.entry) : icon.clear(GetItemImageNameByEntryId(prize.entry));
    icon.setCount(countText(prize.count));
    // Whether the player owns the pet is looked up at the touch, not when the icon is drawn, so a
    // pet won meanwhile opens with its own record. Other pets show their kind, and things that are
    // not pets a hint.
    icon.onTap({[isPet, entry = prize.entry](Point at) {
      const PetRecord* own = PetSystem::getInstance().getPetInfoEntry(entry);
      own ? showDisplayPetInfoFrame(*own) : isPet ? showKindOfPet(entry) : showItemHint(entry, at);
    }});
  }
  static const LuckRun& terms() { return LuckGames::getInstance().terms(MYSTERY_STELE); }
  // The keys of the first layers come first, then the final prizes.
  static int finals() { return std::clamp(int(terms().prizes.size()) - KEYS, 0, FINALS); }
  // number is a place in the whole prize list. Past its end the blank prize has no entry, and the
  // icon is hidden.
  static void showIn(ItemIcon& icon, int number) {
    const LuckPrize prize = entryOr(terms().prizes, number, LuckPrize{});
    icon.setVisible(prize.entry);
    if (prize.entry) show(icon, {prize.entry, prize.count});
  }

  void refresh() override {
    // Must stay first, as run() is followed further down for the end time.
    if (!run()) return leaveWithGame(*this);
    for (int i = 0; i < KEYS; ++i) showIn(elem<ItemIcon>("key", i), i);
    for (int i = 0; i < FINALS; ++i) showIn(elem<ItemIcon>("final", i), KEYS + i);
    AddRdContent(elem<RichDisplayer>("end"), Localize_cns("MYSTEROUS_STONE_TITLE8") + luckEndText(run()->etime, "#br"),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    // Layer 0 means that no state has come yet; free count, layer and price then stay blank
    // instead of showing zeros.
    elem("free").setTitle(stele.curLayer ? Localize_cns("MYSTEROUS_STONE_TITLE5", stele.freeCount) : "");
    elem("layer").setTitle(stele.curLayer ? Localize_cns("MYSTEROUS_STONE_TITLE7", stele.curLayer) : "");
    AddRdContent(elem<RichDisplayer>("price"),
                 stele.curLayer ? Localize_cns("MYSTEROUS_STONE_TITLE6", stele.diamond) : "",
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    // Stands before the return below, so the marker follows a new state even while the stones lie
    // open.
    mark(stele.thirdPrize);
    if (seen.isLive()) return;  // all stones lie open for a while
    // Covering all first closes the stones of an earlier layer; then only those that the server
    // counts as open are turned up.
    cover();
    for (const auto& [stone, prize] : stele.layerPrize) uncover(stone, stele.allPrize[size_t(prize - 1)]);
  }
  // Cells count from 1, so 0 takes the marker off all finals.
  void mark(int cell) {
    for (int i = 0; i < FINALS; ++i) elem("marker", i).setVisible(i + 1 == cell);
  }
  void cover() {
    for (int i = 0; i < STELE_STONES; ++i) {
      elem("cover", i).setVisible(true);
      elem("prize", i).setVisible(false);
    }
  }
  // The stone counts from 1, the controls from 0.
  void uncover(int stone, const Prize& prize) {
    elem("cover", stone - 1).setVisible(false);
    elem("prize", stone - 1).setVisible(true);
    show(elem<ItemIcon>("prize", stone - 1), prize);
  }

  void refreshLotteryPrizeRd(const G2C_MYSTERTIOUS_STELE_PRIZE_LIST& list) {
    std::string rows;
    // Server, name, stone and prize bind by position. The name is escaped, because the row is read
    // as markup.
    for (const auto& [server, name, stone, prize] : list.winners)
      rows +=
          Localize_cns("MYSTEROUS_STONE_TITLE13", server, XmlConverter::escape(name), stone, thingName(prize.entry)) +
          countText(prize.count) + "。#br";
    elem<Feed>("feed").show(rows);
  }

  // --- what the player does

  void onStone(const GuiArgs& args) {
    if (!stele.curLayer || !isTold()) return;
    // Both are copied at the touch and carried through the question, since stele may be replaced
    // before the player answers. The price that was asked is thus the one checked against his
    // diamonds.
    const int layer = stele.curLayer, price = stele.diamond;
    askPrice(Localize_cns("MYSTEROUS_STONE_TITLE15", price), OPENSTONE.at(price),
             {[this, layer, price, stone = args.index + 1] {
                if (layer != stele.curLayer) return;  // a key has led on to dearer stones over the question
                if (canPay({{DIAMONDS, price}})) Send<C2G_MYSTERTIOUS_STELE_GET_DATA>({stone});
              },
              this});
  }
  void onRefresh() {
    if (!stele.curLayer || !isTold()) return;  // it may cost something by now
    // On the first layer with no stone open there is nothing to give up, so the warning is left
    // out.
    if (stele.curLayer == 1 && stele.layerPrize.empty()) return refreshPrizes();
    // Further on, the stones that have led there were dear.
    const ConfirmFrom from = stele.curLayer == 1 ? POPSTONE : ConfirmFrom{};
    // This asks only about giving up the layer. refreshPrizes may then ask about the price, so a
    // refresh that is not free can take two questions.
    ask(Localize_cns("MYSTEROUS_STONE_TITLE16"), from, {&MysteriousStoneFrame::refreshPrizes, this});
  }
  void refreshPrizes() {
    const auto send = [] { Send<C2G_MYSTERTIOUS_STELE_REFRESH_PRIZE>(); };
    // A free refresh goes out at once, without the click guard or a question about diamonds.
    if (stele.freeCount) return send();
    if (!clicks.pass()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    askPrice(Localize_cns("MYSTEROUS_STONE_TITLE14", terms().price), MYSTERIOUSSTONE.at(terms().price),
             {[send] {
                // The price is read from the terms again when the player agrees, and his diamonds
                // are checked at that moment too.
                if (canPay({{DIAMONDS, terms().price}})) send();
              },
              this});
  }
  void onRules() { showRules("MysterousStone"); }

  // --- what the stones do

  void startTipsKeyPrize(const G2C_MYSTERTIOUS_STELE_KEY& key) {
    // For a player who has left, a message has to do; no window opens, and no request for the next
    // step follows.
    if (!isVisible()) return tellWon(key.prize);
    // Runs when the player has seen the prize. The game may have ended by then, so the run is
    // looked up again before anything is sent.
    const Handler<> seen{[] {
                           if (run()) Send<C2G_MYSTERTIOUS_REFRESH_ACTION>();
                         },
                         this};
    PetSystem::getInstance().config(key.prize.entry) ? showDrawnPet(key.prize.entry, seen)
                                                     : showTimeBoxShowTipsFrame(key.prize, seen);
  }

  // All stones lie open for a while. Then they are covered, gathered and spread again.
  void startRefreshCardAction(const G2C_MYSTERTIOUS_ACTION& action) {
    // Both known actions open the stones; only STELE_SPIN moves the marker as well. Other values
    // change nothing.
    if (action.action != STELE_REVEAL && action.action != STELE_SPIN) return;
    // The spin needs a cell to stop at, so a third prize outside 1 to finals() starts none. It
    // runs over finals() cells rather than all four, which keeps the marker off hidden icons.
    if (action.action == STELE_SPIN && stele.thirdPrize >= 1 && stele.thirdPrize <= finals())
      spin.start({.cells = finals(),
                  .tick = 0,
                  .firstStep = 100,
                  .evenStep = 100,
                  .lastStep = 100,
                  .scale = 0.2,
                  .slower = 20,
                  .countsEachTick = true},
                 stele.thirdPrize, [this](int cell) { mark(cell); }, {});
    // Stays off until spread or rest turns it on again, so each way out of the reshuffle has to
    // pass through one of the two.
    elem("refresh").setEnabled(false);
    // Prizes are laid out in the order of allPrize: the first on stone 1, the second on stone 2,
    // and so on up to STELE_STONES. Which prize belongs to which stone is told by layerPrize
    // alone.
    int stone = 0;
    for (const Prize& prize : stele.allPrize)
      if (stone < STELE_STONES) uncover(++stone, prize);
    // While this timer is live, refresh leaves the stones alone; otherwise a new state would cover
    // them too early.
    seen.start(SEEN_MS, &MysteriousStoneFrame::gather, this);
  }
  void gather() {
    // From here on refresh may cover and open stones again.
    seen.stop();
    // Covered before they move, so the prizes are not seen travelling.
    cover();
    for (Card& card : cards) card.gather->run(), card.turn->run();
    gathered.start(GATHERED_MS, &MysteriousStoneFrame::spread, this);
  }
  // The stones go home and turn back by the angle that gather gave them. Only then can the player
  // ask for another refresh.
  void spread() {
    gathered.stop();
    for (Card& card : cards) card.spread->run(), card.turnBack->run();
    elem("refresh").setEnabled(true);
  }
  // May be called at any stage, also when nothing runs. Timers stop before the actions, so none
  // can start a new move; then place and angle are set by hand, because a stone may have been
  // caught halfway. The button is freed here, as spread will not come to do it.
  void rest() {
    spin.stop();
    seen.stop();
    gathered.stop();
    elem("refresh").setEnabled(true);
    for (size_t i = 0; i < cards.size(); ++i) {
      for (ControlAction* action : std::initializer_list<ControlAction*>{cards[i].gather.get(), cards[i].spread.get(),
                                                                         cards[i].turn.get(), cards[i].turnBack.get()})
        action->stop();
      elem("stone", i).setPos(cards[i].home.x, cards[i].home.y);
      elem("stone", i).setRotation(0);
    }
  }

  // What one stone needs for a reshuffle. gather and spread cover the same way in opposite
  // directions, and turn and turnBack use opposite angles, so a full round leaves the stone as it
  // was.
  struct Card {
    Point home;
    Own<MoveAction> gather, spread;
    Own<RotateAction> turn, turnBack;
  };
  std::vector<Card> cards;
  G2C_MYSTERTIOUS_STELE stele;  // no layer: the server has not told yet
  PrizeSpin spin;
  TimerOwner seen, gathered;  // how long the stones lie open, and in the middle: others may be shown meanwhile
  ClickGuard clicks{*this, CLICK_MS};
};

REGISTER_WND(MysteriousStoneFrame);

}  // namespace
