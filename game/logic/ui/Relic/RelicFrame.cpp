// The relic mines, an area on each page.

#include "game/logic/club/ClubSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/scene/InputLock.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Relic/MyRelicFrame.h"
#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "launch/framework/Log.h"

namespace {

// Areas and mines count from 1, while pages and cells count from 0; the functions below convert
// between them.
constexpr int AREAS = opRelicExploreConfig::areas, MINES = opRelicExploreConfig::minesOfArea;
constexpr int PAGES = 3, TURN_MS = 450;
// The name under which this window locks input. The lock and its release must use the same one.
constexpr const char* TURNING = "RelicFrame";

// Three pages for any number of areas: the one in view stands in the middle, unless it is the first or the last.
struct RelicFrame final : UnfoldWnd {
  void onLoad() override {
    asksEvery = 301;
    opensFrom = "SecondMenuFrame/relic";  // also when a battle leads back to it
    constexpr float LARGEST = 1.1f;       // the first one
    // One corner for each mine in the order of relicID, so cell 0 is the mine with id 1.
    constexpr Point CELLS[MINES] = {{220, 8},   {106, 168}, {334, 168}, {106, 324},
                                    {334, 324}, {8, 480},   {220, 480}, {432, 480}};
    buildScreen("MENU_RELIC", {.look = "Wnd/template12", .back = "BUTTON_CLOSE"});
    CreateElem({
        picture("cavern", "relic_cavern", {6, 124, 628, 640}).untouched(),
        button("tips_btn", "TKZTshuoMing", {16, 68, 52, 52}, &RelicFrame::onClickTips),
        label("freeTime", "ht_22_cc_stroke", {120, 74, 400, 40}).colour("gold"),
        button("choose_area_btn", "qieHuan_lieBiao", {570, 67, 54, 54}, &RelicFrame::onClickChooseArea),
        pages("pages", {0, 122, 640, 636}).on(PAGE_CHANGE, &RelicFrame::onPageChange),
        button("left_btn", "jianTou_left", {6, 190, 60, 70}, &RelicFrame::onClickLeft),
        button("right_btn", "jianTou_right", {574, 190, 60, 70}, &RelicFrame::onClickRight),
        button("max_rank_btn", "anNiu4_default", {20, 768, 190, 70}, &RelicFrame::onClickRank)
            .says("MY_RELIC_TEXT25", "ht_22_cc_stroke"),
        button("legion_time_btn", "anNiu4_default", {430, 768, 190, 70}, &RelicFrame::onClickLegion),
        richLabel("legion_time_title", "ht_22_cc_stroke", {0, 0, 190, 70})
            .in("legion_time_btn")
            .says("RELIC_ACTIVETY_TITLE1"),
        button("record_btn", "anNiu4_default", {225, 768, 190, 70}, &RelicFrame::onClickRecord)
            .says("RELIC_BTN_DEFEND_RECORD", "ht_22_cc_stroke"),
        button("my_relic_btn", "anNiu2_default", {20, 860, 230, 78}, &RelicFrame::onClickMyRelic)
            .says("RELIC_BTN_MY_RELIC"),
    });
    // Each page has a full set of cells of its own, so the neighbours are already drawn when a
    // swipe brings them into view.
    for (int page = 0; page < PAGES; ++page) {
      Control& mines = elem<Page>("pages").addPage().add<Control>("relic_page" + std::to_string(page + 1));
      mines.setSize(elem("pages").w(), elem("pages").h());
      cells[page] = {};
      ::CreateElem({control<RelicCell>("relic_wnd", {0, 0, 200, 152})
                        .repeated(MINES, 1, {})
                        .on(MOUSE_UP, &RelicFrame::onClickRelic)},
                   mines, cells[page], this);
      for (size_t i = 0; i < MINES; ++i) cells[page].get("relic_wnd", i).setPos(CELLS[i].x, CELLS[i].y);
      // Only the first cell of each page is enlarged.
      cells[page].get("relic_wnd", 0).setScale(LARGEST);
    }
    whileShown(RELIC_LIST_REFRESH, &RelicFrame::onArea);
    whileShown(RELIC_ONE_REFRESH, &RelicFrame::drawMine);
    whileShown(RELIC_MY_REFRESH, &RelicFrame::onMyRelic);
    whileShown(HERO_INFO_UPDATE, &RelicFrame::showAttacks);
  }

  void askServer() override { Relic::requestStartByPage(area); }
  void onShow() override {
    UnfoldWnd::onShow();
    GuideSystem::getInstance().leaveWaiting(RELIC_TIPS);
  }
  void onHide() override {
    // A window hidden in the middle of a turn must give input back, since settle() would no longer
    // come to do it.
    turn.stop();
    SetGlobalInputStatus(true, TURNING);
    UnfoldWnd::onHide();
  }

  void refresh() override {
    // Ends any turn under way and draws the three areas around the current one.
    settle();
    elem("my_relic_btn").setGrey(!GetActivity<Relic>().getMyRelic());
    elem("legion_time_btn").setVisible(GetHeroProperty(HERO_LEGION) != 0);
  }
  void showAttacks() {
    elem("freeTime").setTitle(Localize_cns("RELIC_TIPS15") + ":" + std::to_string(Relic::attacksLeft()));
  }
  void onMyRelic() {
    Relic& mines = GetActivity<Relic>();
    // The flag is read and cleared in one step, so it silences a single message: the tips are left
    // out only if the hero has no mine and leaves was set.
    const bool has = mines.getMyRelic().has_value(), leaves = std::exchange(mines.leaves, false);
    elem("my_relic_btn").setGrey(!has);
    if (has || !leaves) showRelicTipsFrame(has);
  }

  // --- pages
  int middle() const { return area == 1 ? 0 : area == AREAS ? PAGES - 1 : 1; }

  // Puts the pages right after a turn or a jump: the page for area comes into view and the
  // neighbours are redrawn around it. The timer must stop first, because drawArea() and drawMine()
  // do nothing while it is live.
  void settle() {
    turn.stop();
    SetGlobalInputStatus(true, TURNING);
    // If this raises a page change, onPageChange() finds no distance from middle() and returns.
    elem<Page>("pages").show(middle());
    showArea();
    enableArrows(true);
    // At either end one of the three does not exist; pageOf() gives 0 for it and it is skipped.
    for (const int each : {area - 1, area, area + 1}) drawArea(each);
  }
  void showArea() {
    elem("title").setTitle(Localize_cns("RELIC_TITLE", area));
    elem("left_btn").setVisible(area > 1);
    elem("right_btn").setVisible(area < AREAS);
  }
  void enableArrows(bool on) {
    for (const char* arrow : {"left_btn", "right_btn"}) elem(arrow).setPassesTouches(!on);
  }
  // On which page an area stands now; 0: on none.
  int pageOf(int wanted) const {
    // Without this, at area 1 the third page would count as standing for area 3, though no single
    // swipe leads there.
    const bool isNear = std::abs(wanted - area) <= 1;  // a swipe leads there
    // Counts from 1, so that 0 can mean none. Somewhere in between, with area 5, area 4 is on page
    // 1, 5 on 2 and 6 on 3; with area 1, area 2 is on page 2.
    return wanted >= 1 && wanted <= AREAS && isNear ? middle() + 1 + wanted - area : 0;
  }
  void onArea(const int& wanted) { drawArea(wanted); }
  void drawArea(int wanted) {
    // During a turn area has already changed but the pages have not moved back yet, so drawing
    // would hit the wrong page. What arrives meanwhile is drawn by settle().
    if (turn.isLive() || !pageOf(wanted)) return;
    for (int id = 1; id <= MINES; ++id) drawMine({wanted, id});
    showAttacks();
  }
  void drawMine(const RelicPlace& place) {
    // The same guard for a single mine, as its news can come at any moment.
    const int page = turn.isLive() ? 0 : pageOf(place.relicAreaID);
    if (!page) return;
    const RelicMineRecord* mine = GetActivity<Relic>().getOneRelic(place);
    auto& cell = cells[page - 1].get<RelicCell>("relic_wnd", size_t(place.relicID - 1));
    const bool isListed = GetActivity<Relic>().isListed(place.relicAreaID);
    // Three cases: a known mine is drawn, one absent from an area already listed is hidden, and
    // one in an area not yet listed shows as unknown.
    cell.setVisible(mine || !isListed);
    if (mine) return cell.show(*mine);
    // The size is taken from the row of the cell: id 1 gives 1, ids 2 and 3 give 2, and the rest
    // give 3.
    const int row = place.relicID == 1 ? 1 : place.relicID <= 3 ? 2 : 3;  // how large it is nobody has told yet
    if (!isListed) cell.showUnknown(opRelicMineType(row));
  }

  void onClickLeft() { turnBy(-1); }
  void onClickRight() { turnBy(1); }
  void turnBy(int way) {
    // Only starts the movement; the area changes in onPageChange(), just as after a swipe.
    if (!turn.isLive()) elem<Page>("pages").show(elem<Page>("pages").current() + way, true);
  }
  void onPageChange() {
    // Measured before area changes, since middle() depends on it. From area 5, going to the right
    // gives 2 - 1 = 1 and so area 6.
    const int way = elem<Page>("pages").current() - middle();
    if (way == 0 || turn.isLive()) return;
    // Input and arrows stay off until settle(), 450 milliseconds later, so a second swipe cannot
    // start from pages that are out of place.
    SetGlobalInputStatus(false, TURNING);
    enableArrows(false);
    turn.start(TURN_MS, {&RelicFrame::settle, this});
    // The title and arrows change at once, while the cells wait for settle().
    area = std::clamp(area + way, 1, AREAS);
    showArea();
    Relic::requestStartByPage(area);
  }
  void onOpenPage(int wanted) {
    // Kept even while the window is hidden, so that refresh() starts from this area when it is
    // shown again.
    area = wanted;
    Relic::requestStartByPage(area);
    if (isVisible()) settle();  // it may have closed beneath the list of areas
  }

  // --- ways on
  static void unfold(const char* window, const std::string& from) {
    windowOf<UnfoldWnd>(window).showOutOf("RelicFrame/" + from);
  }
  void onClickRelic(const GuiArgs& args) {
    const RelicPlace place{area, args.index + 1};
    // Asks for fresh data on every tap, even if the mine is not known yet; the window opens with
    // what is known now and follows the answer.
    Relic::sendMsgOneRelicInfo(place);
    if (isKnown(place)) showMyRelicFrame(place);
  }
  void onClickMyRelic() {
    const auto& own = GetActivity<Relic>().getMyRelic();
    if (!own) return tip("RELIC_NO_MINE");
    // The hero may have a mine whose record has not arrived; then nothing opens.
    if (!isKnown(*own)) return;
    Relic::sendMsgOneRelicInfo(*own);
    showMyRelicFrame(*own);
  }
  static bool isKnown(const RelicPlace& place) {
    if (GetActivity<Relic>().getOneRelic(place)) return true;
    // A tap may come before the answer.
    Log::Warning("RelicFrame.onClickRelic err  !!!!!!!!!!! relicInfo if nil");
    return false;
  }
  void onClickTips() { openWindow("RelicDescribeFrame"); }
  void onClickChooseArea() { unfold("RelicChooseAreaFrame", "choose_area_btn"); }
  void onClickRank() { unfold("RelicGetMaxRankFrame", "max_rank_btn"); }
  void onClickLegion() { unfold("RelicLegionPrizeFrame", "legion_time_btn"); }
  void onClickRecord() { openWindow("RelicDefendListFrame"); }

  int area = 1;
  // The elements of each page, by page index, so the same name can stand on all three.
  ElemList cells[PAGES];
  TimerOwner turn;
};
REGISTER_WND(RelicFrame);

// Whoever comes for the first time sees what others have made of the mines.
void enterMines() {
  constexpr const char *GROUP = "relic", *GREETED = "greeted";
  windowOf<RelicFrame>().showOutOf("SecondMenuFrame/relic");
  Config& device = Config::getInstance();
  // The setting belongs to the role, so each role on a device is greeted once.
  if (!device.getRoleSetting(GROUP, GREETED).empty()) return;
  // Written before the greeting opens, so it counts as given even if the game ends while it is
  // shown.
  device.setRoleSetting(GROUP, GREETED, "1");
  openWindow("RelicOpenWelfareFrame");
}

const RegisterMenuButton MINES_BUTTON({.menu = "SecondMenuFrame",
                                       .name = "relic",
                                       .titleKey = "MENU_RELIC",
                                       .image = "relic_shi",
                                       .order = 4,
                                       .window = "RelicFrame",
                                       .function = opRelicExploreConfig::function,
                                       .tips = RELIC_TIPS,
                                       .open = &enterMines});

const NoticeJump TO_THE_MINES(MINES_DOOR, opRelicExploreConfig::function, &enterMines);
// Enters the mines first, so that the list opens over them and closing it leads back there.
const NoticeJump TO_THE_LOST_ONES(LOST_MINES_DOOR, opRelicExploreConfig::function, [] {
  enterMines();
  openWindow("RelicDefendListFrame");
});

// Leads to an area at once.
struct RelicChooseAreaFrame final : UnfoldWnd {
  void onLoad() override {
    constexpr int IN_LINE = 4;
    opensFrom = "RelicFrame/choose_area_btn";
    buildScreen("MY_RELIC_TEXT23", {.layer = Layer::Modal, .size = {640, 800}});
    CreateElem({scroll("areas", {30, 80, 580, 610}),
                button("area", "anNiu2_default", {35, 0, 120, 120}, &RelicChooseAreaFrame::onClickArea)
                    .in("areas")
                    .repeated(AREAS, IN_LINE, {130, 130})});
    // The index counts from 0 and the areas from 1, here as in onClickArea().
    for (int i = 0; i < AREAS; ++i) elem("area", i).setTitle(Localize_cns("RELIC_AREA_TITLE", i + 1));
  }
  void onClickArea(const GuiArgs& args) {
    // The page is changed before this window closes, so the right area is already there when it
    // comes into view.
    windowOf<RelicFrame>().onOpenPage(args.index + 1);
    closeWnd();
  }
};
REGISTER_WND(RelicChooseAreaFrame);

}  // namespace
