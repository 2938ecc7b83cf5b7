/*
 * Plays a game of pairs against a clock and three hearts, for whichever festival offers cards. The
 * lobby asks the server to begin, and its event brings up the board. Clicks go to the CardBoard,
 * which judges them; time and hearts are kept here. A loss is told to the server and leads
 * straight back to the lobby, while after a win the last cards are turned only when the server
 * answers. The pointer end marks a result still to be told, isPlaying a board that is up.
 */
#include "game/logic/ui/Festival/ChunFenHouseFrame.h"

#include <cmath>

#include "game/logic/activity/Festival.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Festival/CardBoard.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int HEARTS = 3, SECONDS = 60;
// Indexed by the face of a card, so there must be one picture for each face.
constexpr const char* CARD_ICONS[CardBoard::FACES] = {"pet_3058", "pet_3052", "pet_3054", "pet_3042"};

// Turns two message types into plain functions with the same signature, so that CardFestival can
// hold them as pointers whichever festival it is.
template <class Begin, class End>
struct Orders {
  static void begin() { Send<Begin>(); }
  static void end(bool won) { Send<End>({won}); }
};
using SpringOrders = Orders<C2G_SPRING_EQUINOX_CARD_STR, C2G_SPRING_EQUINOX_CARD_RES>;
using ChildrenOrders = Orders<C2G_CHILDREN_DAY_CARD_STR, C2G_CHILDREN_DAY_CARD_RES>;

// The festival whose cards are played: what it keeps, says and sends.
struct CardFestival {
  // Points into the festival's own record. The struct is therefore fetched anew for each use and
  // not kept between events.
  const CardGames* games;
  const char *rules, *record;
  void (*begin)();
  void (*end)(bool won);

  int64_t next() const { return Festival::nextCardGame(*games, record); }
};
// If both festivals are held at once, spring has precedence. Empty means that no cards can be
// played.
std::optional<CardFestival> cardFestival() {
  const Festival& festival = GetActivity<Festival>();
  if (const auto* spring = festival.getSpringData())
    return CardFestival{spring, "CHUNFEN_TIPS7", "cardNextTime", &SpringOrders::begin, &SpringOrders::end};
  if (const auto* children = festival.getTWChildrenData())
    return CardFestival{children, "TW_CHILDREN_DAY_CONTENT7", "childCardNextTime", &ChildrenOrders::begin,
                        &ChildrenOrders::end};
  return {};
}

// A game of pairs: its lobby, and the board with its clock and hearts.
struct ChunFenHouseFrame final : BaseWnd {
  bool hasSubject() const override { return cardFestival().has_value(); }

  void onLoad() override {
    buildScreen("CHUNFEN_TIPS9", Layer::Modal);
    CreateElem({
        panel("rules_bg", "zhiTiao", {24, 74, 592, 100}),
        richText("rules", {40, 80, 560, 88}),

        area("lobby", {0, 180, 640, 680}),
        picture("cards", "chunFen_cards", {150, 40, 340, 250}).in("lobby"),
        panel("next_bg", "heiDi", {120, 318, 400, 56}).in("lobby"),
        label("next", "ht_24_cc_stroke", {0, 0, 400, 56}).in("next_bg").colour("gold"),
        label("left", "ht_24_cc_stroke", {120, 394, 400, 40}).in("lobby"),
        button("start", "anNiu15_default", {170, 456, 300, 100}, &ChunFenHouseFrame::onStartGame)
            .in("lobby")
            .says("CHUNFEN_TIPS10", "ht_32_cc_stroke"),

        area("board", {0, 180, 640, 680}),
        panel("status", "zhiTiao", {16, 0, 608, 52}).in("board"),
        picture("clock", "festival_clock", {28, 8, 36, 36}).in("board"),
        label("seconds", "ht_24_lc_stroke", {72, 6, 90, 40}).in("board").colour("gold"),
        panel("track", "jinDuTiao", {164, 12, 280, 28}).in("board"),
        picture("no_heart", "xinXin", {466, 4, 46, 44}).in("board").repeated(HEARTS, HEARTS, {50, 0}),
        picture("heart", "xinXin", {466, 4, 46, 44}).in("board").repeated(HEARTS, HEARTS, {50, 0}),
        area("table", {0, 64, 640, 610}).in("board"),
    });
    // Eight cards in rows of three, two and three, each row centred on a width of 640. A step of
    // 176 leaves 20 between cards 156 wide, so three take 508 and begin at 66, and two take 332
    // and begin at 154.
    layOutCards(0, {66, 4}, 3);
    layOutCards(3, {154, 206}, 2);
    layOutCards(5, {66, 408}, 3);
    for (int i = 0; i < HEARTS; ++i) elem("no_heart", i).setGrey(true);
    elem<RichDisplayer>("rules").setCentred(true, true);
    bar = CreateNormalImagePtr(elem("track"), "jinDuTiaoNei");
    whileShown(HERO_INFO_UPDATE, &ChunFenHouseFrame::refreshLobby);
    whileShown(FESTIVAL_UPDATE, &ChunFenHouseFrame::refreshLobby);  // a new day's games come behind the hero's record
    whileShown(CARD_GAME_BEGIN, &ChunFenHouseFrame::updateCardGame);
    whileShown(CARD_GAME_END, &ChunFenHouseFrame::winCardGame);
  }

  // Lays `count` cards side by side, from the card `first` on.
  void layOutCards(size_t first, Point at, size_t count) {
    for (size_t card = first; card < first + count; ++card, at.x += 176) {
      // The board counts cards from 0, the names from 1: place 0 is card1_bg with face1. cardAt
      // makes the same step.
      const std::string number = std::to_string(card + 1);
      CreateElem({button("card" + number + "_bg", "chunFen_cardBack", {at.x, at.y, 156, 192}).in("table"),
                  picture("face" + number, "", {28, 10, 100, 100}).in("card" + number + "_bg").untouched()});
      cardAt(card).on(MOUSE_UP, {[this, card](const GuiArgs&) { onClickCard(card); }, this});
    }
  }
  Control& cardAt(size_t place) const { return elem("card" + std::to_string(place + 1) + "_bg"); }
  void onShow() override {
    showLobby();
    BaseWnd::onShow();
  }
  void onHide() override {
    // No timer may run on into a hidden window. What is left of a game is cleared by showLobby at
    // the next onShow.
    for (TimerOwner* timer : {&clock, &failTick, &pause}) timer->stop();
    daojishi.stop();
    BaseWnd::onHide();
  }
  // True while a mismatch lies open and for a moment after a game. Clicks on cards and closing are
  // ignored meanwhile.
  bool isPauseFrame() const { return failTick.isLive() || pause.isLive(); }

  // --- the lobby

  void refresh() override { refreshLobby(); }  // a game that runs goes on
  void showLobby() {
    clock.stop();
    failTick.stop();
    // Must come before refreshLobby, which does nothing while a game is on.
    isPlaying = false;
    elem("lobby").setVisible(true);
    elem("board").setVisible(false);
    refreshLobby();
  }
  void refreshLobby() {
    const auto played = cardFestival();
    if (isPlaying || !played) return;
    AddRdContent(elem<RichDisplayer>("rules"), Localize_cns(played->rules),
                 {.defalut_font = "ht_20_cc", .default_color = "oldlace"});
    const int games = played->games->cardMax - played->games->cardTimes;
    elem("left").setTitle(Localize_cns("CHUNFEN_TIPS12", games));
    // The refusal is asked again at each call of the countdown, so the start button loses its grey
    // as soon as the waiting time is over, and the time plate vanishes with it.
    daojishi.start(played->next(), [this](int64_t left) {
      elem("start").setGrey(refusal());
      elem("next_bg").setVisible(left > 0);
      elem("next").setTitle(Localize_cns("CHUNFEN_TIPS11", clockText(left)));
    });
  }

  // Null means that a game may begin. The end of the festival comes first, since the other two
  // checks need its record, then the used up games, then the waiting time.
  static const char* refusal() {
    const auto played = cardFestival();
    if (!played) return "RESULT_FESTIVAL_OVER";
    if (played->games->cardTimes >= played->games->cardMax) return "CHUNFEN_TIPS21";
    return GetServerTime() < played->next() ? "CHUNFEN_TIPS16" : nullptr;
  }
  void onStartGame() {
    if (const char* why = refusal()) return tip(why);
    // Only asks the server; the board appears in updateCardGame, when the game has really begun.
    cardFestival()->begin();
  }

  // --- the game

  void updateCardGame() {
    const auto played = cardFestival();
    if (!played) return;
    daojishi.stop();
    isPlaying = true;
    end = played->end;
    // A fresh board has no faces dealt and no card open, so nothing is carried over from the last
    // game.
    board = {};
    curXin = HEARTS;
    milliseconds = 0;
    elem("lobby").setVisible(false);
    elem("board").setVisible(true);
    refreshCardWindow();
    clock.start(100, {[this](double passed) { tick(passed); }, this}, true);
  }

  void tick(double passed) {
    milliseconds += passed;
    // Rounded down and not towards zero: after 60.1 seconds this gives -1 and the game ends, where
    // a mere cast would give 0 until second 61. The display therefore stands at 0 only for an
    // instant.
    const int left = int(std::floor(SECONDS - milliseconds / 1000));
    elem("seconds").setTitle(Localize_cns("CHUNFEN_TIPS8", std::max(left, 0)));
    setBar(*bar, left, SECONDS);
    if (left >= 0) return;
    // If a win has been told already, this tells nothing more and only the lobby comes back.
    tellResult(false);
    showLobby();
  }

  void refreshCardWindow() {
    for (size_t i = 0; i < CardBoard::CARDS; ++i) {
      const CardBoard::Card& card = board.cards()[i];
      cardAt(i).setImage(card.isUp ? "chunFen_cardFace" : "chunFen_cardBack");
      elem("face", i).setVisible(card.isUp);
      if (card.isUp) elem("face", i).setImage(CARD_ICONS[card.face]);
    }
    // Hearts go from the left and uncover the grey ones beneath. With two left, heart 0 needs 3
    // and vanishes, while hearts 1 and 2 need 2 and 1 and stay.
    for (int i = 0; i < HEARTS; ++i) elem("heart", i).setVisible(curXin >= HEARTS - i);
  }

  void onClickCard(size_t number) {
    // Once the result is told, end is null and the board takes no more clicks, though it is still
    // shown.
    if (isPauseFrame() || !end) return;
    const auto turned = board.turn(number, Engine::current().random);
    if (turned == CardBoard::Turn::Won) return tellResult(true);  // the last cards turn with the answer
    // Both cards stay open for half a second so that the player can remember them; failToPick then
    // turns them back.
    if (turned == CardBoard::Turn::Mismatch) failTick.start(500, &ChunFenHouseFrame::failToPick, this);
    refreshCardWindow();
  }

  void failToPick() {
    // Stopped first, so that it acts once for each mismatch and the board takes clicks again.
    failTick.stop();
    board.turnBack();
    --curXin;
    refreshCardWindow();
    if (curXin) return tip("CHUNFEN_TIPS13");
    tellResult(false);
    showLobby();
    // Started after the lobby is back, so that for half a second closeWnd ignores a tap.
    pause.start(500, {[this](double) { pause.stop(); }, this});
  }

  // A game ends once, whatever else comes to its end in that moment, even the festival.
  void tellResult(bool won) {
    // The pointer is emptied before the call, so whichever end comes second, such as the clock
    // after the last heart, finds nothing to tell.
    if (const auto tell = std::exchange(end, nullptr)) tell(won);
  }

  void winCardGame() {
    if (GetActivity<Festival>().getGameWin() != 1) return tip("CHUNFEN_TIPS22");
    tip("CHUNFEN_TIPS15");
    // The clock may have run out while the answer was on its way. The lobby is then already back
    // and only the message is shown.
    if (!isPlaying) return;
    refreshCardWindow();
    // The full board stays for a second before the lobby replaces it.
    pause.start(1000, {[this](double) {
                         pause.stop();
                         showLobby();
                       },
                       this});
  }

  void closeWnd() override {
    if (isPauseFrame()) return;
    // Without a game, or with its result already told, there is nothing to lose and so nothing to
    // ask.
    if (!isPlaying || !end) return hideWnd();  // its result is on its way
    ask(Localize_cns("CHUNFEN_TIPS20"), {[this] {
                                           // The game may have ended while the question stood
                                           // open, so this is checked again. Giving up counts as a
                                           // loss.
                                           if (isPlaying) tellResult(false);
                                           hideWnd();
                                         },
                                         this});
  }

  CardBoard board;
  bool isPlaying = false;
  void (*end)(bool won) = nullptr;  // tells the festival in which the game began, until it has
  int curXin = HEARTS;              // the hearts that are left
  double milliseconds = 0;
  Draw* bar = nullptr;
  TimerOwner clock, failTick;
  TimerOwner pause;         // after a game
  Countdown daojishi{300};  // to the next game
};

REGISTER_WND(ChunFenHouseFrame);

}  // namespace

void showChunFenHouseFrame() {
  if (!cardFestival()) return tip("RESULT_FESTIVAL_OVER");
  WngMrg::getInstance().showWindow("ChunFenHouseFrame");
}
