/*
 * Draws the tree of the war across servers as columns of matches, four groups on their own tabs
 * and the winners of the groups on a fifth. Loading builds two empty boards, one shared by all
 * groups and one for the finals. Each refresh shows the board of the chosen tab, empties it and
 * sorts the places of the tree into its boxes. Building and filling meet only through the names of
 * the boxes, so both have to count columns and matches in the same way.
 */
#include "game/logic/club/ClubSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int BEST_FOUR = 3, FIRST_ROUND = 6;  // levels of the tree
// Places 1 and 3 of the last four meet, as do 2 and 4. With this order A meets B and C meets D.
constexpr int GROUPS[] = {0, 2, 1, 3};         // A, B, C and D as they lie in it
constexpr float BOX_W = 272, ROW_H = 46, BOX_H = 2 * ROW_H + 8, STEP = 312, HIGH = 580;
constexpr Colour LINE{150, 130, 80, 255};

// All legions across servers: who has met whom in each of four groups, and how the winners of the groups go on.
struct GlobalLegionProFrame final : WarWnd<BaseWnd> {
  void onLoad() override {
    buildScreen("GLOBAL_JUNTUAN_JINCHENG", {.look = "Wnd/template12"});
    mRootFrame->setModal(false);
    CreateElem({
        control<TabRow>("checkBox", {16, 72, 610, 56}).on(CHECK_CHANGE, &GlobalLegionProFrame::onClickMainMenu),
        picture("hint_icon", "TKZTshuoMing", {30, 140, 34, 34}),
        label("hint", "ht_20_lc", {74, 138, 540, 38}).colour("navajowhite"),
        scroll("scroll1", {20, 190, 600, 600}),
        scroll("scroll2", {20, 190, 600, 600}),
    });
    std::vector<TabRow::Item> tabs;
    for (const char* group : {"A", "B", "C", "D"}) tabs.push_back({Localize_cns("GLOBAL_JUNTUAN_ZUBIE", group)});
    tabs.push_back({Localize_cns("GLOBAL_JUNTUAN_QIANGJI", 4)});
    elem<TabRow>("checkBox").show(std::move(tabs), shown);
    build("scroll1", 3, {1200, 600});
    build("scroll2", 2, {900, 600});
    refreshOn(LEGION_WARFARE_CHAMPION_INFO);
  }

  // Columns of matches, each half as many as the one before, and the winner behind them.
  void build(const std::string& view, int columns, Size size) {
    elem<Scroll>(view).setAcross(true);
    elem<Scroll>(view).setContentSize(size);
    ElemTable table;
    const auto add = [&](Elem&& part) { table.push_back(std::move(part).in(view)); };
    for (int column = 0; column < columns; ++column) {
      const int boxes = 1 << (columns - 1 - column);
      const float x = STEP * float(column), high = HIGH / float(boxes);
      for (int i = 0; i < boxes; ++i) {
        // The middle of an equal share of the height. Four boxes get 145 each, with middles at
        // 72.5 and 217.5; the next column's first box lies at 145, halfway between them.
        const float middle = high * (float(i) + 0.5f);
        const std::string name = boxName(view, columns - 1 - column, i + 1);
        add(area(name + "_out", {x + BOX_W, middle - 1, STEP - BOX_W, 3}).filled(LINE));
        // Each second box draws the upright line from the middle of the box above it down to its
        // own, closing the pair.
        if (i % 2) add(area(name + "_join", {x + STEP - 2, middle - high, 3, high}).filled(LINE));
        add(panel(name, "black_bg1", {x, middle - BOX_H / 2, BOX_W, BOX_H}));
        for (int row = 0; row < 2; ++row) {
          const std::string number = std::to_string(row + 1);
          const float y = 4 + ROW_H * float(row);
          table.push_back(picture(name + "_icon" + number, "", {6, y + 6, 34, 34}).in(name));
          table.push_back(label(name + "_name" + number, "ht_16_lc", {44, y, BOX_W - 46, ROW_H}).fits().in(name));
        }
      }
    }
    const float x = STEP * float(columns), middle = HIGH / 2;
    // Centred on the winner's panel, which runs from x + 12 to x + 260, so its middle is x + 136,
    // the same as x + BOX_W / 2.
    if (view == "scroll2") add(picture("halo", "guangQuan", {x + BOX_W / 2 - 130, middle - 130, 260, 260}));
    add(panel(view + "_cham", "black_bg1", {x + 12, middle - 80, BOX_W - 24, 160}));
    table.push_back(picture(view + "_cham_icon", "", {70, 10, 100, 100}).in(view + "_cham"));
    table.push_back(label(view + "_cham_name", "ht_18_cc_stroke", {4, 114, BOX_W - 32, 38})
                        .fits()
                        .in(view + "_cham")
                        .colour("gold"));
    CreateElem(table);
  }
  static std::string boxName(const std::string& view, int column, int box) {
    return view + "_" + std::to_string(column) + "_" + std::to_string(box);
  }

  void onShow() override {
    constexpr int TURN_MS = 35000;
    WarWnd::onShow();
    halo = make<SpinAction>(elem("halo"), TURN_MS);
    halo->run();
  }
  void askServer() override { Send<C2G_FACTIONWARSERVER_MATCHTREE>(); }
  // The spinning action holds on to an element of this window only while it is shown; onShow()
  // makes a new one each time.
  void onHide() override {
    halo.reset();
    WarWnd::onHide();
  }

  void refresh() override {
    const int chosen = elem<TabRow>("checkBox").chosen();
    // The four groups are tabs 0 to 3, so 4 is the tab of the finals.
    const bool finals = chosen == int(std::size(GROUPS));
    const std::string view = finals ? "scroll2" : "scroll1";
    elem<Scroll>(view).setOffset(0);
    elem("scroll1").setVisible(!finals);
    elem("scroll2").setVisible(finals);
    elem("hint").setTitle(Localize_cns(finals ? "GLOBAL_JUNTUAN_TAOTAITISHI1" : "GLOBAL_JUNTUAN_TAOTAITISHI"));
    const int columns = finals ? 2 : 3;
    // Empties every box of the board first, because the tree may lack places and the groups share
    // one board. Otherwise names of the group shown before would remain.
    for (int column = 0; column < columns; ++column)
      for (int box = 1; box <= 1 << column; ++box)
        for (const char* row : {"1", "2"}) fill(boxName(view, column, box), row, {});
    fill(view + "_cham", "", {});
    for (const WarPlace& place : war().tree) {
      if (!place.legionId) continue;
      // GROUPS is read only for a group tab; index 4 would lie beyond its end.
      finals ? showInFinals(place) : showInGroup(place, GROUPS[chosen]);
    }
  }

  // Place k of n meets place k + n/2, so a place is a match and its row there.
  struct Match {
    int number = 0;  // 0: there is no such place
    const char* row = "1";
  };
  // Needs a depth of at least 2, or the shift would be negative; both callers see to that. At
  // depth 3 half is 2, so places 1 and 3 are the two rows of match 1, and places 2 and 4 those of
  // match 2. An index outside the level gives number 0.
  static Match matchOf(const WarPlace& place) {
    const int half = 1 << (place.deep - 2);
    if (place.index < 1 || place.index > 2 * half) return {};
    return {(place.index - 1) % half + 1, place.index > half ? "2" : "1"};
  }

  void showInFinals(const WarPlace& place) {
    if (place.deep == 1) return fill("scroll2_cham", "", place);
    if (place.deep < 1 || place.deep > BEST_FOUR) return;
    // Depth 2 is the final in column 0, and depth 3 the two matches before it in column 1.
    if (const Match match = matchOf(place); match.number)
      fill(boxName("scroll2", place.deep - 2, match.number), match.row, place);
  }
  // Every fourth match of a level belongs to the same group. Depths 4, 5 and 6 fill columns 0, 1
  // and 2, and the group's own place at depth 3 is its winner.
  void showInGroup(const WarPlace& place, int group) {
    constexpr int FROM_TOP[] = {1, 3, 2, 4};  // so that those whose winners meet stand side by side
    if (place.deep == BEST_FOUR && place.index == group + 1) return fill("scroll1_cham", "", place);
    if (place.deep <= BEST_FOUR || place.deep > FIRST_ROUND) return;
    const Match match = matchOf(place);
    if (!match.number || (match.number - 1) % 4 != group) return;
    // Counts the matches within the group. In the first round group 0 has matches 1, 5, 9 and 13,
    // which become 0, 1, 2 and 3. The winners of 1 and 9 meet next, so FROM_TOP puts 0 and 2 into
    // boxes 1 and 2.
    const int own = (match.number - 1) / 4;
    fill(boxName("scroll1", place.deep - 4, place.deep == FIRST_ROUND ? FROM_TOP[own] : own + 1), match.row, place);
  }
  // A place without a legion clears the row, which is how refresh() empties the board. An empty
  // row name addresses the winner's panel.
  void fill(const std::string& box, const std::string& row, const WarPlace& place) {
    elem(box + "_icon" + row).setImage(place.legionId ? ClubSystem::getClubIconImageByType(place.legionIcon) : "");
    const std::string server = place.sName.empty() ? "" : place.sName + ".";  // the hero's own may not be named
    elem(box + "_name" + row).setTitle(place.legionId ? server + place.legionName : "");
  }

  void onClickMainMenu(const GuiArgs& args) {
    if (becomes(shown, args.index)) refresh();
  }

  int shown = 0;  // of the tabs
  Own<SpinAction> halo;
};

REGISTER_WND(GlobalLegionProFrame);

}  // namespace
