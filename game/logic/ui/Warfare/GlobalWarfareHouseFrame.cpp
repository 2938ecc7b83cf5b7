/*
 * Shows the two fighters of a match between servers face to face, with the games each has won and
 * the time left to get ready. The match itself is kept by own(); WaitingRoom decides when to show
 * it and calls showMatch(), which fills the left side with the hero and the right one with his
 * opponent. On arrival in the tournament, and then every few seconds as long as askServer() sees a
 * need, the server is asked for the match. A fighter who is out or has won gets the button to
 * leave in place of the one to get ready.
 */
#include "game/logic/global/CrossServer.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Warfare/WaitingRoom.h"
#include "game/logic/ui/kit/Halo.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"

namespace {

constexpr int SIDES = 2, MARKS = 3;

// The waiting room of the tournament of all servers: the two fighters stand face to face.
struct GlobalWarfareHouseFrame final : WaitingRoom {
  void init() override {
    WaitingRoom::init();
    // Heard from init() on, since the hero arrives before this window has been shown: the answer
    // to onArrival() is what gives it something to show.
    RegisterEvent(HERO_ENTER_GAME, &GlobalWarfareHouseFrame::onArrival, this);
  }
  void onArrival() {
    if (IsInGlobalActvity(GLOBAL_WUDOU)) own().askForPrepare();
  }

  void onLoad() override {
    // Only the rhythm; askServer() decides at each turn whether a request really goes out.
    asksEvery = 3;
    buildArena(Layer::Top);
    CreateElem({
        control<UIChatViewer>("chat", {60, 14, 520, 44}),
        label("title", "ht_26_cc_stroke", {120, 68, 400, 50}).onPanel("zhiTiao").colour("gold"),
        area("side", {10, 130, 290, 420}).repeated(SIDES, SIDES, {330, 0}),
        picture("bust", "", {22, 0, 246, 264}).in("side"),
        label("state", "ht_20_cc_stroke", {55, 264, 180, 34}).in("side").onPicture("changJingMingZiDiTiao"),
        panel("plate", "zhiTiao", {0, 300, 290, 64}).in("side"),
        label("name", "ht_22_cc_stroke", {0, 4, 290, 32}).fits().in("plate"),
        label("level", "ht_18_cc", {0, 32, 290, 26}).in("plate").colour("navajowhite"),
        picture("versus", "VS", {256, 250, 128, 76}),
    });
    // Marks 1 to 3 belong to the left side, 4 to 6 to the right one, which lies 330 further on, as
    // the sides do. For i = 4 that is column 1 on the right: 46 + 66 + 330 = 442.
    for (int i = 0; i < SIDES * MARKS; ++i) {
      const std::string number = std::to_string(i + 1);
      const float x = 46 + 66 * float(i % MARKS) + (i < MARKS ? 0 : 330);
      CreateElem({
          control<Halo>("halo" + number, {x, 500, 70, 70}),
          picture("won" + number, "bwdh_sheng", {x + 9, 509, 52, 52}),
      });
    }
    CreateElem({
        button("ready", "anNiu15_default", {140, 600, 360, 140}, &GlobalWarfareHouseFrame::onClickReady),
        picture("ready_text", "", {40, 12, 280, 60}).in("ready").untouched(),
        panel("time_bg", "heiDi", {50, 78, 260, 40}).in("ready").untouched(),
        control<RichTimeLeft>("time", {0, 0, 260, 40}).in("time_bg").inFont("ht_24_cc").colour("navajowhite"),
        panel("tips_bg", "heiDi", {20, 770, 600, 80}),
        richLabel("tips", "ht_24_cc", {10, 0, 580, 80}).in("tips_bg").colour("lime"),
    });
    elem<RichDisplayer>("time").setRowDistance(3);
    refreshOn(WARFARE_PREPARE);
  }
  void onShow() override {
    // Has to be set before the base class shows the window, so that the first askServer() of this
    // showing finds it.
    isNew = true;
    WaitingRoom::onShow();
  }
  // Asks for the hero's match until an opponent is found, and after each game.
  void askServer() override {
    // The exchange stands first so that the flag is used up by the first call whatever the match
    // says. Later calls ask unless a wait is still running or the hero is out.
    if (!std::exchange(isNew, false) && !waits() && !isOut()) own().askForPrepare();
  }

  void showMatch(const G2C_WUDOU_PREPARE& match) override {
    elem("title").setTitle(title());
    elem("return").setVisible(!goesOn());
    elem("ready").setVisible(goesOn());
    elem("ready_text").setImage(match.isReady ? "bwdh_yiZhunBei" : "bwdh_qingZhunBei");
    elem("ready_text").setPos(40, match.isWait ? 12 : 36);  // the time stands under it
    fill(0, self(), match.isReady);
    fill(1, match.target, match.targetReady);
    // Wins fill each side from its left: with 2 wins to 1, marks 1, 2 and 4 show. The remainder by
    // MARKS is the place within a side.
    for (int i = 0; i < SIDES * MARKS; ++i)
      for (const char* part : {"halo", "won"})
        elem(part, i).setVisible(i % MARKS < (i < MARKS ? match.myWinCount : match.emWinCount));
    elem("time_bg").setVisible(match.isWait);
    // Without a wait the display gets no end time, and its panel is hidden as well.
    elem<RichTimeLeft>("time").show(
        [](int64_t left) { return Localize_cns("GLOBAL_DAOJISHI", "#lime " + clockText(left) + "#navajowhite"); },
        match.isWait ? std::optional(match.leftTime) : std::nullopt);
    elem("tips").setTitle("#GANTANHAO#lime " + Localize_cns(words()));
  }

  // Place 0 is the left side, 1 the right. A side without members, as before an opponent is found,
  // is emptied part by part, so nothing of the last opponent stays.
  void fill(int place, const WarfareSide& side, bool isReady) {
    const WarfareMember* member = side.members.empty() ? nullptr : &side.members.front();
    elem("bust", place).setImage(member ? bustOf(member->id, member->body) : "");
    // The right one is flipped so that the two look at each other.
    elem("bust", place).draws().front()->mirrored = place == 1;
    elem("state", place).setVisible(member && goesOn());
    elem("state", place).setTitle(member ? Localize_cns(isReady ? "GLOBAL_YIZHUNBEI" : "GLOBAL_WEIZHUNBEI") : "");
    elem("state", place).setTitleColour(colourNamed(isReady ? "lime" : "orange"));
    elem("name", place).setTitle(member ? member->name : "");
    elem("name", place).setPos(0, member ? 4 : 16);  // his level stands under it
    elem("level", place).setTitle(member ? "Lv " + std::to_string(member->level) : "");
  }

  bool goesOn() const { return !isOut() && !isChampion(); }
  bool isNew = false;  // an answer has just opened it
};

REGISTER_WND(GlobalWarfareHouseFrame, {.init = true});

}  // namespace
