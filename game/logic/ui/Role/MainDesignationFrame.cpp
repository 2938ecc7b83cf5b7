/*
 * Lists the bearers of honours under three tabs, one for each grade, and below them what earns the
 * titles of that grade. Opening asks the server for the list; the answer is announced as an event,
 * setList keeps its two parts, and refresh filters them by the selected tab. Changing tabs
 * therefore needs no new request. The scroll position of each tab is kept while the window moves
 * between them.
 */
#include "game/logic/role/RoleHonorConfig.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/TabStrip.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Honour.h"

namespace {

inline constexpr Event<G2C_HONOUR_LIST> HONOUR_LIST_UPDATE{"HONOUR_LIST_UPDATE"};
ON_SERVER_MESSAGE(G2C_HONOUR_LIST, announce<HONOUR_LIST_UPDATE>);

// Menu and name of the button registered at the end, joined by a slash. The window unfolds out of
// that button, so the three strings have to agree.
constexpr auto WAY = "SecondMenuFrame/ranklist";

// The rank counts within one grade, so it is worked out for the tab and does not come with the
// player.
struct Bearer {
  int rank = 0;
  HonourBearer player;
};

// The titles of honour and their bearers, a tab for each grade.
struct MainDesignationFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("DESIGNATION_GRADE1",
                {.look = "Wnd/template12", .layer = Layer::Top, .size = {650, 920}, .back = "BUTTON_CLOSE"});
    CreateElem({
        panel("strip_bg", "heiDi", {19, 84, 612, 112}),
        scroll("strip", {67, 100, 515, 85}),
        tab("tabs", &MainDesignationFrame::onTab),
        checkBox("menu", "beibaomenu_tab_v", {0, 3, 113, 74}).in("strip").of("tabs").repeated(3, 3, {TAB, 0}),
        area("page", {5, 220, 640, 650}).untouched(),
        scroll("Scroll", {10, 0, 620, 560}).in("page"),
        richText("ways", {30, 792, 500, 100}),
    });
    list.create(elem<Scroll>("Scroll"), {.row = {580, 125}, .gap = 0, .none = "DESIGNATION_NOBODY"},
                {
                    panel("bg_label", "paiMingTiao", {0, 0, 580, 125}),
                    picture("rank_bg", "xingXing_rank", {14, 7, 88, 110}),
                    picture("rank", "", {14, 7, 88, 110}),
                    panel("head_bg", "kuang_1", {118, 17, 90, 90}),
                    control<UIPetIconBox>("head", {5, 5, 80, 80}).in("head_bg").untouched(),
                    label("name", "ht_24_lc_stroke", {228, 16, 340, 34}).fits().colour("oldlace"),
                    label("level", "ht_20_lc", {228, 50, 340, 28}).colour("oldlace"),
                    label("honour", "ht_20_lc_stroke", {228, 80, 340, 28}).colour("gold"),
                },
                {&MainDesignationFrame::fillRow, this});
    addArrows(*mRootFrame, elem<Scroll>("strip"), TAB);
    elem<Scroll>("strip").setContentSize(Size{920, 85});
    beginsAnew = true;
    opensFrom = WAY;
    whileShown(HONOUR_LIST_UPDATE, &MainDesignationFrame::setList);
    // Selects the first tab, so that refresh finds a valid index into GRADES.
    forget();
  }

  void forget() override {
    elem<Scroll>("strip").setOffset(0);
    elem<Tab>("tabs").select(0);
  }
  void askServer() override { Send<C2G_HONOUR_LIST>(); }
  void setList(const G2C_HONOUR_LIST& told) {
    known = told.bearers;
    deeds = told.deeds;
    refresh();
  }
  void onTab() {
    // The position belongs to the tab being left, so it is saved before shown changes. Going from
    // tab 0 at offset 250 to tab 2 stores 250 in offsets[0]. The list is refilled next, and last
    // it is moved to offsets[2].
    offsets[shown] = elem<Scroll>("Scroll").offset();
    shown = size_t(elem<Tab>("tabs").selected());
    refresh();
    elem<Scroll>("Scroll").setOffset(offsets[shown]);
  }

  void refresh() override {
    // The tab's number is the index here, while the title keys below count from one.
    const HonourGrade grade = GRADES[elem<Tab>("tabs").selected()];
    // The tabs all look alike, so the title names the grade.
    elem("title").setTitle(Localize_cns("DESIGNATION_GRADE" + std::to_string(elem<Tab>("tabs").selected() + 1)));
    std::vector<Bearer> bearers;
    for (const HonourBearer& player : known) {
      const Honour* honour = honourOf(player);
      // Ranks follow the server's order, counted from one within the grade: of Common, Unusual,
      // Common the first tab shows the first and third player as 1 and 2. A player whose honour is
      // not in the configuration is left out.
      if (honour && honour->grade() == grade) bearers.push_back({int(bearers.size()) + 1, player});
    }
    list.show(std::move(bearers));
    AddRdContent(elem<RichDisplayer>("ways"), waysTo(grade), {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
  }

  // A line for each title of the grade: what earns it, and how far the hero has come.
  std::string waysTo(HonourGrade grade) const {
    std::string text;
    for (const auto& [id, honour] : RoleHonorConfig::getInstance().honours) {
      // Titles for which the server sent no deed get no line.
      const HonourDeed* done = findBy(deeds, &HonourDeed::honour, id);
      if (honour.grade() != grade || !done) continue;
      // The break goes between lines and not before the first. Progress is capped at what the
      // title asks: 130 of 100 reads as 100 of 100.
      text += (text.empty() ? "" : "#br") +
              Localize_cns("HONOUR_WAY", honour.name, honour.des, std::min(done->amount, honour.amount), honour.amount);
    }
    return text;
  }

  static const Honour* honourOf(const HonourBearer& player) {
    return valueAt(RoleHonorConfig::getInstance().honours, player.honour);
  }

  void fillRow(ElemList& elems, const Bearer& bearer) {
    drawNumberInMiddle(elems.get("rank"), "num5_", bearer.rank);
    elems.get<UIPetIconBox>("head").setPersonIcon(bearer.player.roleId, bearer.player.body);
    elems.get("name").setTitle(bearer.player.roleName);
    elems.get("level").setTitle(levelText(bearer.player.level));
    // The pointer needs no test here, since refresh lets in only players whose honour was found.
    elems.get("honour").setTitle(honourOf(bearer.player)->name);
  }

  // The step from one tab to the next, two more than a tab's width of 113; the arrows use it as
  // well.
  static constexpr float TAB = 115;
  // In the order of the tabs. A further grade also needs a tab and a title key with its number;
  // offsets grows by itself.
  static constexpr HonourGrade GRADES[] = {HonourGrade::Common, HonourGrade::Unusual, HonourGrade::SuperUnusual};
  std::vector<HonourBearer> known;
  std::vector<HonourDeed> deeds;  // the hero's own
  RecordList<Bearer> list;
  size_t shown = 0;                       // the number of its tab
  float offsets[std::size(GRADES)] = {};  // where each list was left
};

REGISTER_WND(MainDesignationFrame);
const RegisterMenuButton BUTTON_OF_THE_TITLES({.menu = "SecondMenuFrame",
                                               .name = "ranklist",
                                               .titleKey = "MENU_RANKS",
                                               .image = "xing_rank",
                                               .order = 9,
                                               .window = "MainDesignationFrame",
                                               .open = [] { windowOf<MainDesignationFrame>().showOutOf(WAY); }});

}  // namespace
