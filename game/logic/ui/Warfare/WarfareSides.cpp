// Who has signed up for a tournament, and the favourites on whom people bet.

#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr size_t LONGEST = 100;  // of those who have signed up

// One class for two lists: those who have signed up, and the favourites with a button to bet.
// takesBets() decides which, and it governs layout, request, source of the rows and events alike.
struct WarfareSidesWnd : WarfareWnd<AnswerWnd> {
  void init() override { opensWith(WARFARE_APPLYLIST_REC); }
  // Depends on the name the window is registered under, so renaming one can change what it does.
  // The global window takes bets without "Bet" in its name.
  bool takesBets() const { return classname().find("Bet") != std::string::npos || kind() == WARFARE_GLOBAL; }

  void onLoad() override {
    buildScreen(takesBets() ? "WARFARE_BISAIYAZHU" : of("WARFARE_BAOMINGWANJIA", "WARFARE_BAOMINGDUIWU", ""),
                Layer::Modal);
    if (takesBets() && kind() != WARFARE_GLOBAL) comesFrom = 0, slidesOut = false;
    // Leaves room for the words above the list when bets are taken; the lower edge stays at 846
    // either way.
    const float top = takesBets() ? 134 : 76;
    CreateElem({scroll("scroll", {30, top, 590, 846 - top})});
    if (takesBets())
      CreateElem({richLabel("words", "ht_20_cc", {40, 70, 560, 60})
                      .says(of("WARFARE_YAZHUTISHI", "WARFARE_YAZHUTISHI1", "GLOBAL_YAZHUTISHI"))
                      .colour("navajowhite")});
    const bool isLow = takesBets() && kind() != WARFARE_TEAM;
    sides.create(elem<Scroll>("scroll"),
                 {.row = {570, isLow ? 118.f : 125.f},
                  .gap = 6,
                  .none = takesBets() ? "WARFARE_NO_FAVOURITES" : "WARFARE_NO_ENTRIES"},
                 kind() == WARFARE_TEAM ? teamRow() : fighterRow(isLow ? 118 : 125), {&WarfareSidesWnd::fillRow, this});
    // Rows of teams have no element called "head" of their own, only the plates.
    if (kind() != WARFARE_TEAM)
      sides.on("head", {[](const WarfareSide& side) { showRival(side.id, side.force, {}); }, this});
    if (!takesBets()) return;
    sides.on("bet", {[this](const WarfareSide& side) { own().bet(side.id); }, this});
    // Besides the list itself, the stage and the hero's coins decide whether the bet buttons are
    // grey, so both redraw the rows.
    refreshOn(WARFARE_APPLYLIST_REC, WARFARE_DETAIL, HERO_INFO_UPDATE);
    whileShown(WARFARE_STAGE_UPDATE, &WarfareSidesWnd::query);  // the draw also brings those who are invited
  }

  ElemTable fighterRow(float high) const {
    const bool isGlobal = kind() == WARFARE_GLOBAL;
    // The texts end at 424 when the button follows at 426, otherwise at 560. Across servers a
    // column for place and server comes first, so a name there gets 424 - 238 = 186, against 440
    // in a plain list at home.
    const float x = isGlobal ? 134 : 16, right = x + 104, wide = (takesBets() ? 424 : 560) - right;
    ElemTable row = {
        panel("bg", "wuPinhengTiao", {0, 0, 570, high}),
        control<UIPetIconBox>("head", {x, high / 2 - 43, 86, 86}),
        label("name", "ht_22_lc_stroke", {right, high / 2 - 47, wide, 32}).fits().untouched(),
        label("force", "ht_18_lc_stroke", {right, high / 2 + 17, wide, 28}).colour("gold").untouched(),
        isGlobal
            ? label("place", "ht_20_cc_stroke", {6, high / 2 + 4, 122, 30}).colour("gold").untouched()
            : label("place", "ht_18_lc_stroke", {right, high / 2 - 14, wide, 28}).colour("navajowhite").untouched(),
    };
    if (isGlobal) {
      row.push_back(label("server", "ht_18_cc", {6, high / 2 - 34, 122, 30}).fits().untouched());
      row.push_back(label("level", "ht_18_lc", {right, high / 2 - 14, wide, 28}).colour("navajowhite").untouched());
    }
    if (takesBets())
      row.push_back(button("bet", "anNiu4_default", {426, high / 2 - 31, 132, 62}).inFont("ht_20_cc_stroke"));
    return row;
  }
  ElemTable teamRow() const {
    // With a button the two lines move up to make room: the lower one ends at 4 + 28 + 28 = 60 and
    // the button begins at 62.
    const float y = takesBets() ? 4 : 32;
    ElemTable row = {
        panel("bg", "wuPinhengTiao", {0, 0, 570, 125}),
        control<TeamPlates>("members", {8, 4, 402, 117}),
        label("place", "ht_18_cc_stroke", {412, y, 152, 28}).colour("navajowhite").untouched(),
        label("force", "ht_18_cc_stroke", {412, y + 28, 152, 28}).colour("gold").untouched(),
    };
    if (takesBets()) row.push_back(button("bet", "anNiu4_default", {424, 62, 128, 58}).inFont("ht_20_cc_stroke"));
    return row;
  }

  void query() override {
    switch (kind()) {
      case WARFARE_SOLO: takesBets() ? Send<C2G_WUDOU_QUERY_PLAYER>() : Send<C2G_WUDOU_QUERY_APPLYLIST>(); break;
      case WARFARE_TEAM:
        takesBets() ? Send<C2G_WUDOUTEAM_QUERY_PLAYER>() : Send<C2G_WUDOUTEAM_QUERY_APPLYLIST>();
        break;
      // Across servers there is one request, as that window has no separate list without bets.
      default: Send<C2G_WUDOUSERVER_QUERY_APPLYLIST>();
    }
  }
  void refresh() override {
    std::vector<WarfareSide> rows = (takesBets() ? own().favourites : own().applied.value_or(G2C_WUDOU_LIST())).sides;
    // fillRow() reads front() of each fighter's side, so sides without members must be gone before
    // the rows are shown.
    std::erase_if(rows, [](const WarfareSide& side) { return side.members.empty(); });  // nobody to be seen
    if (!takesBets() && rows.size() > LONGEST) rows.resize(LONGEST);
    // Teams are numbered by their position, and only now, so that the sides removed above leave no
    // gaps. Fighters keep the index they came with.
    if (kind() == WARFARE_TEAM)
      for (size_t i = 0; i < rows.size(); ++i) rows[i].index = int32_t(i) + 1;
    sides.show(std::move(rows));
  }

  void fillRow(ElemList& row, const WarfareSide& side) {
    const bool isGlobal = kind() == WARFARE_GLOBAL;
    row.get("place").setTitle(isGlobal ? Localize_cns("PAI_HANG_MING_CI", side.index)
                                       : Localize_cns("WARFARE_BAOMINGPAIMING") + std::to_string(side.index));
    row.get("force").setTitle(Localize_cns(isGlobal ? "FIGHT_CAMPAIGN_ZHANLI" : "WARFARE_ZONGZHANLI", side.force));
    if (kind() == WARFARE_TEAM) {
      row.get<TeamPlates>("members").show(side);
    } else {
      const WarfareMember& member = side.members.front();
      row.get<UIPetIconBox>("head").setPersonIcon(member.id, member.body, takesBets() ? "" : levelText(member.level));
      row.get("name").setTitle(isGlobal ? without(side.server, member.name) : member.name);
      if (isGlobal) row.get("level").setTitle("Lv " + std::to_string(member.level));
      if (isGlobal) row.get("server").setTitle(side.server);
    }
    // Rows without bets have no "bet" element, so nothing below may run for them.
    if (!takesBets()) return;
    const int64_t favourite = own().favourites.betPlayerId;
    // While the detail is still unknown, betting does not count as over.
    const bool isOwn = favourite == side.id, isOver = own().detail && own().stage() != BAOMINGJIESHU;
    row.get("bet").setEnabled(!isOwn);
    const bool isPoor = GetHeroProperty(HERO_COINS) < ConfigWuDou::stake;
    // A favourite of 0 means that no bet has been placed yet. After the first bet all buttons turn
    // grey, and the chosen one is also disabled.
    row.get("bet").setGrey(favourite || isOver || isPoor);  // each player can bet on one side alone
    row.get("bet").setTitle(Localize_cns(isOwn ? "WARFARE_YIYAZHU" : "WARFARE_YAZHU"));
  }
  // Across servers names may bear that of their server, which stands beside them already.
  static std::string without(const std::string& server, std::string name) {
    // The search goes on where the last piece was cut out: with server "S1", "S1.S1Bob" becomes
    // ".Bob". An empty server has to be kept out, because it would be found at once each time,
    // nothing would be erased, and the loop would not end.
    for (size_t at = 0; !server.empty() && (at = name.find(server, at)) != name.npos;) name.erase(at, server.size());
    return name;
  }

  RecordList<WarfareSide> sides;
};

// Adds nothing of its own; the names registered below tell the windows apart, through classname()
// and kind().
struct WarfareBetFrame final : WarfareSidesWnd {};
REGISTER_WND(WarfareBetFrame);
REGISTER_WND_AS(WarfareBetFrame, "WarfareTeamBetFrame");
REGISTER_WND_AS(WarfareBetFrame, "GlobalWarfareRegRankFrame");
REGISTER_WND_AS(WarfareBetFrame, "WarfareRegRankFrame");
REGISTER_WND_AS(WarfareBetFrame, "WarfareTeamRegRankFrame");

}  // namespace
