// What is left of tournaments: who came how far, and their fights, to be watched again.

#include <algorithm>
#include <array>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "launch/ui/TabRow.h"

namespace {

// The tournaments at home share a window, with a tab for teams.
struct RecordsWnd : WarfareWnd<AnswerWnd> {
 protected:
  // Must run before a derived window creates its list, since the list is put into "scroll".
  void buildRecords(const char* titleKey) {
    buildScreen(titleKey, Layer::Top);
    const bool isGlobal = kind() == WARFARE_GLOBAL;
    // The global window has no "checkBox", so whatever reads the tabs has to check the kind first.
    if (!isGlobal)
      CreateElem({tabs("checkBox", {20, 72, 600, 58}, {"WARFARE_DANREN_EX", "WARFARE_ZUDUI_EX"}, &RecordsWnd::onTab)});
    // Without tabs the list starts higher but ends on the same line: 76 + 770 and 138 + 708 both
    // give 846.
    CreateElem({
        scroll("scroll", {24, isGlobal ? 76.f : 138.f, 600, isGlobal ? 770.f : 708.f}),
    });
  }
  // The tournament whose records are on the screen. Under the tabs this can differ from own(), so
  // rows and requests for one tab have to go through here.
  Tournament& shown() const {
    if (kind() == WARFARE_GLOBAL) return own();
    return tournament(elem<TabRow>("checkBox").chosen() == 1 ? WARFARE_TEAM : WARFARE_SOLO);
  }
  // Both tabs are filled at once.
  void askForAll(void (Tournament::*ask)() const, WarfareKind last = WARFARE_SOLO) {
    // The global window stands for a single tournament. The others send two requests, and the kind
    // named by `last` goes second.
    if (kind() == WARFARE_GLOBAL) return (own().*ask)();
    (tournament(last == WARFARE_TEAM ? WARFARE_SOLO : WARFARE_TEAM).*ask)();
    (tournament(last).*ask)();
  }
  // Also the index into places_; the global window uses the first entry alone.
  int tab() const { return kind() == WARFARE_GLOBAL ? 0 : elem<TabRow>("checkBox").chosen(); }
  void onTab() {
    // Choosing the tab that is already drawn changes nothing. Otherwise the offset has to be saved
    // before refresh() replaces the rows, while the scroll still belongs to the old tab.
    if (tab() == drawn_) return;
    leaveTab();
    refresh();
  }
  void onHide() override {
    // Saves the offset before the base class hides the window, so that the next opening can go
    // back to it.
    leaveTab();
    AnswerWnd::onHide();
  }
  // Each tab is found again where the player has scrolled to.
  void comeToTab() {
    // Called after the rows are in place, since the offset belongs to them. When the same tab is
    // merely refreshed nothing is restored, and the player keeps the present position.
    if (becomes(drawn_, tab())) elem<Scroll>("scroll").setOffset(places_[drawn_]);
  }
  void forgetPlaces() { places_ = {}; }

 private:
  // May be called twice in a row: the second call finds -1 and leaves the saved offset as it is.
  void leaveTab() {
    if (drawn_ >= 0) places_[drawn_] = elem<Scroll>("scroll").offset();
    drawn_ = -1;
  }
  std::array<float, 2> places_{};
  // The tab whose rows are in the scroll, or -1 for none; after -1 the next comeToTab() restores
  // an offset.
  int drawn_ = -1;
};

// A side together with its place, which is not part of the answer but counted from the order of
// the sides there.
struct Ranked {
  int place = 1;
  WarfareSide side;
};

// Lists how far each side came. Fighters and teams share one row layout, in which fillRow() shows
// either "fighter" or "team" and hides the other.
struct WarfarePreRankFrame final : RecordsWnd {
  WarfarePreRankFrame() { beginsAnew = true; }
  void init() override { opensWith(WARFARE_APPLYLIST_REC); }
  void query() override { askForAll(&Tournament::askForRanks); }

  void onLoad() override {
    if (kind() == WARFARE_GLOBAL) dimBeneath();
    buildRecords("WARFARE_SHANGJIEPAIHANG");
    ranks.create(elem<Scroll>("scroll"), {.row = {570, 118}, .gap = 6, .none = "WARFARE_NO_RANKS"},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 570, 118}),
                     control<RankMark>("medal", {28, 10, 66, 66}).untouched(),
                     label("title", "ht_20_cc_stroke", {6, 78, 110, 30}).untouched(),
                     label("best", "ht_26_cc_stroke", {6, 38, 110, 42}).colour("gold").untouched(),
                     area("fighter", {124, 0, 440, 118}).untouched(),
                     control<UIPetIconBox>("head", {6, 16, 86, 86}).in("fighter"),
                     label("name", "ht_22_lc_stroke", {112, 14, 320, 34}).fits().in("fighter").untouched(),
                     label("level", "ht_18_lc", {112, 46, 320, 28}).in("fighter").colour("navajowhite").untouched(),
                     label("server", "ht_18_lc", {112, 74, 320, 28}).in("fighter").colour("navajowhite").untouched(),
                     control<TeamPlates>("team", {124, 2, 440, 114}),
                 },
                 {&WarfarePreRankFrame::fillRow, this});
    ranks.on("head", {[](const Ranked& each) { UI_OpenPlayerInfoFrameByInfo(each.side.id); }, this});
    refreshOn(WARFARE_APPLYLIST_REC);
  }
  // Back to the first tab and to the top of both lists.
  void forget() override {
    forgetPlaces();
    if (kind() != WARFARE_GLOBAL) elem<TabRow>("checkBox").choose(WARFARE_SOLO);
  }

  void refresh() override {
    const auto& known = shown().ranks;  // nothing until the answer has come
    std::vector<Ranked> rows;
    if (known)
      for (const WarfareSide& side : known->sides) rows.push_back({int(rows.size()) + 1, side});
    ranks.show(std::move(rows));
    comeToTab();
  }

  // Behind the best three, all who have lost in the same round were equally good.
  void fillRow(ElemList& row, const Ranked& each) {
    constexpr struct {
      const char *titleKey, *colour;
    } BEST[] = {{"WARFARE_GUANJUN", "orange"}, {"WARFARE_YAJUN", "cyan"}, {"WARFARE_JIJUN", "darksalmon"}};
    constexpr int LARGEST = 64;  // the last place that a text is written for
    const bool hasMedal = size_t(each.place) <= std::size(BEST), isGlobal = kind() == WARFARE_GLOBAL;
    // Doubles up to the size of the round that the place belongs to: 4 stays 4, 5 to 8 give 8, and
    // 9 gives 16. The best three also end at 4, but they get a medal and this label is hidden.
    int best = 4;
    while (best < each.place) best *= 2;
    row.get("medal").setVisible(hasMedal);
    row.get("medal").setPos(28, isGlobal ? 26 : 10);
    row.get("title").setVisible(hasMedal && !isGlobal);
    row.get("best").setVisible(!hasMedal);
    // In the global window place 65 gives 128, which is beyond the last text, so the bare number
    // is shown.
    row.get("best").setTitle(isGlobal && best > LARGEST ? std::to_string(best) : Localize_cns("WARFARE_QIANG", best));
    // BEST has an entry for the medal places alone, so it must not be read for others.
    if (hasMedal) {
      const auto& [titleKey, colour] = BEST[each.place - 1];
      row.get<RankMark>("medal").show(each.place);
      row.get("title").setTitle(Localize_cns(titleKey));
      row.get("title").setTitleColour(colourNamed(colour));
    }
    // Asks the shown tournament and not kind(), because both tabs live in the same window.
    const bool isTeam = shown().kind == WARFARE_TEAM;
    row.get("team").setVisible(isTeam);
    row.get("fighter").setVisible(!isTeam && !each.side.members.empty());
    if (isTeam) return row.get<TeamPlates>("team").show(each.side);
    // A side without members keeps its place in the list, but there is no front() to read.
    if (each.side.members.empty()) return;
    const WarfareMember& member = each.side.members.front();
    row.get<UIPetIconBox>("head").setPersonIcon(member.id, member.body);
    row.get("name").setTitle(member.name);
    row.get("level").setTitle("Lv " + std::to_string(member.level));
    row.get("server").setTitle(each.side.server);
    // Without a server the two remaining lines move down by 14 to stay in the middle: name at 28
    // and level at 60 instead of 14 and 46.
    const float top = each.side.server.empty() ? 28 : 14;
    row.get("name").setPos(112, top);
    row.get("level").setPos(112, top + 32);
  }

  RecordList<Ranked> ranks;
};
REGISTER_WND(WarfarePreRankFrame);
REGISTER_WND_AS(WarfarePreRankFrame, "GlobalWarfareRankFrame");

// Lists fights with a button to watch each one again. For a running tournament at home it serves
// as a report that can be refreshed; otherwise it shows the finished fights.
struct WarfarePreVideoFrame final : RecordsWnd {
  void init() override { opensWith(WARFARE_FIGHTS); }
  void query() override { askForAll(&Tournament::askForFights, wanted); }

  void onLoad() override {
    buildRecords("WARFARE_SHANGJIELUXIANG");
    CreateElem({button("refresh", "anNiu7_default", {24, 852, 190, 76}, &WarfarePreVideoFrame::onClickRefresh)
                    .says("FIGHT_REFRESH_TITLE")});
    const bool isGlobal = kind() == WARFARE_GLOBAL;
    const float high = isGlobal ? 184 : 190;  // three of a team need more
    videos.create(
        elem<Scroll>("scroll"), {.row = {545, high}, .gap = 6, .none = "WARFARE_NO_FIGHTS"},
        {
            panel("bg", "wuPinhengTiao", {0, 0, 545, high}),
            label("round", "ht_20_cc_stroke", {10, 6, 380, 30}).colour("gold").untouched(),
            control<UIPetIconBox>("head", {50, 46, 90, 90}).repeated(SIDES, SIDES, {214, 0}),
            label("name", "ht_18_cc_stroke", {6, 142, 178, 32}).fits().repeated(SIDES, SIDES, {214, 0}).untouched(),
            control<TeamPlates>("team", {8, 60, 172, 120}).repeated(SIDES, SIDES, {214, 0}),
            picture("versus", "VS", {172, 88, 60, 36}).untouched(),
            button("watch", "anNiu4_default", {408, 62, 126, 64}).says("BUTTON_REPLAY"),
            label("flag", "ht_16_cc_stroke", {50, 34, 90, 28})
                .onPanel("bwdh_shengQi")
                .says("CHAMPION_RESULT_WIN")
                .untouched(),
        },
        {&WarfarePreVideoFrame::fillRow, this});
    // Fights across servers are fetched by a function of their own, though both take the same two
    // ids.
    videos.on("watch", {[this](const WarfareFight& fight) {
                          (kind() == WARFARE_GLOBAL ? GetGlobalFightVideo : GetFightVideo)(fight.videoId,
                                                                                           fight.ownerId);
                        },
                        this});
    videos.on("head", {[this](const WarfareFight& fight) {
                         // The heads are repeated from left to right, so cell 0 is the left side
                         // and cell 1 the right, as fillRow() fills them.
                         UI_OpenPlayerInfoFrameByInfo((videos.touchedCell() ? fight.right : fight.left).id);
                       },
                       this});
    refreshOn(WARFARE_FIGHTS);
  }
  // The tabs exist only once the window is loaded, hence loadWnd() first. Not for the global
  // window, which has none.
  void turnTo(WarfareKind tab) {
    loadWnd();
    elem<TabRow>("checkBox").choose(tab);
  }
  // Asks for the shown tab alone, while query() asks for both.
  void onClickRefresh() { shown().askForFights(); }

  void refresh() override {
    const bool isGlobal = kind() == WARFARE_GLOBAL, runs = !isGlobal && shown().stage() == BISAI;
    elem("title").setTitle(Localize_cns(runs ? "WARFARE_BISAIZHANKUANG" : "WARFARE_SHANGJIELUXIANG"));
    elem("refresh").setVisible(runs);
    // The button to return stands in the middle when it is alone at the bottom, and moves right to
    // make room for "refresh". The global window keeps it on the right.
    elem("return").setPos(runs || isGlobal ? 528 : 270, 864);
    // Works on a copy, so that turning the order round below leaves the tournament's own list
    // untouched. Before an answer the copy is empty.
    std::vector<WarfareFight> fights = shown().fights.value_or(std::vector<WarfareFight>());
    // Only the finished fights at home are turned round; a running tournament and the global one
    // keep the order they came in.
    if (!runs && !isGlobal) std::ranges::reverse(fights);
    videos.show(std::move(fights));
    comeToTab();
  }

  void fillRow(ElemList& row, const WarfareFight& fight) {
    const bool isTeam = shown().kind == WARFARE_TEAM;
    const std::string round = isTeam && fight.round == MATCH8 ? "" : roundName(fight.round);  // teams begin later
    // Zero means that there is no number to show, and the brackets are left out with it.
    row.get("round").setTitle(round + (fight.vs ? "(" + std::to_string(fight.vs) + ")" : ""));
    // Hangs over the winner's head: the right column begins 214 further on, and 50 + 214 = 264.
    row.get("flag").setPos(fight.leftWon ? 50 : 264, 34);
    for (int i = 0; i < SIDES; ++i) {
      const WarfareSide& side = i ? fight.right : fight.left;
      // Heads and team plates occupy the same space in a row, so exactly one kind may be visible.
      // A side without members shows no head or name either.
      const bool isThere = !isTeam && !side.members.empty();
      row.get("team", i).setVisible(isTeam);
      row.get("head", i).setVisible(isThere);
      row.get("name", i).setVisible(isThere);
      if (isTeam) row.get<TeamPlates>("team", i).show(side, false);
      if (!isThere) continue;
      const WarfareMember& member = side.members.front();
      row.get<UIPetIconBox>("head", i).setPersonIcon(member.id, member.body, levelText(member.level));
      row.get("name", i).setTitle(member.name);
    }
  }

  static constexpr int SIDES = 2;
  WarfareKind wanted = WARFARE_SOLO;  // by whoever has opened it last
  RecordList<WarfareFight> videos;
};
REGISTER_WND(WarfarePreVideoFrame);
REGISTER_WND_AS(WarfarePreVideoFrame, "GlobalWarfareVideoFrame");

}  // namespace

// Opens the fights of one kind, or without a kind the window for those at home, on whatever tab it
// has.
void showWarfareVideos(std::optional<WarfareKind> kind) {
  const char* name = kind == WARFARE_GLOBAL ? "GlobalWarfareVideoFrame" : "WarfarePreVideoFrame";
  auto& window = windowOf<WarfarePreVideoFrame>(name);
  // Has to be set before the window is told to show, because query() reads it to order its
  // requests.
  window.wanted = kind.value_or(WARFARE_SOLO);
  if (kind && kind != WARFARE_GLOBAL) window.turnTo(*kind);
  window.showWhenTold();
}
