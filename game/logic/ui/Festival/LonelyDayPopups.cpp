// What the screen of the singles' day opens: to whom a flower goes, and who is loved most.

#include "game/logic/activity/Festival.h"
#include "game/logic/ui/Festival/LadyCard.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Lets the player pick who gets a flower. A touch on a card sends the request and hides the window
// at once, without waiting for an answer; the new points appear wherever the festival's data is
// drawn next.
struct LonelyDayChooseFrame final : BaseWnd {
  bool hasSubject() const override { return GetActivity<Festival>().getActInfo(); }

  void onLoad() override {
    buildDialog("GUANGGUN_TEXT16", {640, 320});
    elem("close_btn").setVisible(false);  // the touch beside it closes it
    CreateElem({
        control<LadyCard>("card", {20, 74, 140, 190}).repeated(4, 4, {153, 0}),
        label("about", "ht_18_cc_stroke", {24, 272, 592, 28}).fits(),
    });
    for (size_t i = 0; i < 4; ++i) elem("card", i).on(MOUSE_UP, {[this, i](const GuiArgs&) { onClickPet(i); }, this});
  }
  // Only the figures are dropped. The cards themselves stay, and refresh fills them again through
  // show.
  void onHide() override {
    for (size_t i = 0; i < 4; ++i) elem<LadyCard>("card", i).clear();
    BaseWnd::onHide();
  }
  void refresh() override {
    const auto* told = GetActivity<Festival>().getActInfo();
    // The festival may end while the choice is open. The lines below need the record, so the
    // window goes instead.
    if (!told) return hideWnd();
    elem("about").setTitle(Localize_cns(told->hasEarnedAll() ? "LOVE_WITHOUT_REWARD" : "GUANGGUN_TEXT21"));
    elem("about").setTitleColour(colourNamed(told->hasEarnedAll() ? "red" : "navajowhite"));
    for (size_t i = 0; i < 4; ++i) elem<LadyCard>("card", i).show(petList[i], told->loveOf(petList[i]));
  }
  void onClickPet(size_t index) {
    Send<C2G_FESTIVAL_SINGLEDAY_FLOWER>({petList[index], 1});
    hideWnd();
  }

  // Card i shows petList[i], and a touch on it sends the same element, so the order binds both.
  // The list is fetched once, when the window is made.
  const std::array<int, 4> petList = festivalLadies({18060, 18055, 18057, 18059});
};
REGISTER_WND(LonelyDayChooseFrame);

// A row of the ranking joined with its place, so that the row can be drawn without knowing its
// neighbours.
struct Ranked {
  int place = 1;
  G2C_FESTIVAL_SINGLEDAY_RANK::Row player;
};

// Asks the server for the ranking and lists it when LOVE_RANK_UPDATE comes. players holds the rows
// and calls refreshItemWindow to fill in the controls of each; the hero's own points and rank
// stand below the list.
struct LonelyDayRankFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("GUANGGUN_TEXT6", Layer::Modal);
    CreateElem({
        panel("heads", "heiDi", {30, 74, 580, 44}),
        label("rank_head", "ht_20_cc", {0, 4, 110, 36}).in("heads").says("BTN_LABEL_UNDERLING_RANK_1"),
        label("player_head", "ht_20_cc", {110, 4, 280, 36}).in("heads").says("MONAGGRESS_WANJIAZILIAO"),
        label("love_head", "ht_20_cc", {400, 4, 170, 36}).in("heads").says("GUANGGUN_TEXT18"),
        scroll("scroll", {30, 124, 580, 640}),
        label("my_love", "ht_22_lc_stroke", {36, 776, 290, 40}).colour("gold"),
        label("my_rank", "ht_22_lc_stroke", {330, 776, 290, 40}).colour("gold"),
        label("tip", "ht_18_lc", {36, 820, 560, 34}).says("GUANGGUN_TEXT21").colour("navajowhite"),
    });
    players.create(elem<Scroll>("scroll"), {.row = {570, 118}, .none = "DATA_NOBODY"},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 570, 118}),
                       control<RankMark>("place", {20, 26, 66, 66}),
                       control<UIPetIconBox>("head", {112, 16, 86, 86}),
                       label("name", "ht_22_lc_stroke", {214, 22, 220, 36}).fits(),
                       label("level", "ht_20_lc", {214, 60, 220, 32}).colour("navajowhite"),
                       picture("heart", "xinXin", {434, 42, 36, 34}),
                       label("love", "ht_24_lc_stroke", {478, 40, 90, 38}),
                   },
                   {&LonelyDayRankFrame::refreshItemWindow, this});
    // The head answers for its whole row: the row's data comes along with the click, and the
    // player's id in it opens his information.
    players.on("head", {[](const Ranked& row) { UI_OpenPlayerInfoFrameByInfo(row.player.id); }, this});
    refreshOn(LOVE_RANK_UPDATE);
  }
  void askServer() override { Send<C2G_FESTIVAL_SINGLEDAY_RANK>(); }

  void refresh() override {
    const auto& ranking = GetActivity<Festival>().getRankList();
    std::vector<Ranked> rows;
    // The place is one more than the number of rows gathered so far, read before the new one is
    // added: the first gets 1, the third 3. It therefore relies on the server sending the players
    // in the order of their rank.
    for (const auto& player : ranking.rows) rows.push_back({int(rows.size()) + 1, player});
    players.show(std::move(rows));
    // An empty list can mean that no answer has come yet or that nobody is ranked. In the first
    // case the hero's own lines stay untouched; in the second they are written all the same.
    if (ranking.rows.empty() && !isTold()) return;
    elem("my_love").setTitle(Localize_cns("GUANGGUN_TEXT19") + std::to_string(ranking.myPoint));
    // A rank of 0 or less means that the hero has none, and a text takes the place of the number.
    elem("my_rank").setTitle(ranking.myRank > 0 ? Localize_cns("GUANGGUN_TEXT20") + std::to_string(ranking.myRank)
                                                : Localize_cns("SKYTOWER_NO_RANK1"));
  }

  // Writes every changing field of the row, because the same controls may be given another player
  // at the next update.
  void refreshItemWindow(ElemList& row, const Ranked& ranked) {
    row.get<RankMark>("place").show(ranked.place);
    row.get<UIPetIconBox>("head").setPersonIcon(ranked.player.body);
    row.get("name").setTitle(ranked.player.name);
    row.get("level").setTitle("Lv " + std::to_string(ranked.player.level));
    row.get("love").setTitle(std::to_string(ranked.player.lover));
  }
  RecordList<Ranked> players;
};
REGISTER_WND(LonelyDayRankFrame);

}  // namespace
