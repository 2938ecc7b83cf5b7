/*
 * Shows the map of the nation war, the hero's own city or one page of the world, with his move
 * points and resources below it. What it draws is kept in nationWar(); the window asks the server
 * for news and draws again when the events come. Two map controls take turns: one is on the
 * screen, the other waits beside it. An arrow only notes the wanted page, onPage() starts the
 * slide when that page is told, and finishSlide() ends it. While slides[0] is set, the map is not
 * redrawn and clicks on it are ignored.
 */
#include "game/logic/ui/NationMap/NationWarMainFrame.h"

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/activity/WarBase.h"
#include "game/logic/activity/WorldChampion.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/NationMap/NationMapPage.h"
#include "game/logic/ui/NationMap/NationWarPointFrame.h"
#include "game/logic/ui/NationMap/NationWarPreviewFrame.h"
#include "game/logic/ui/NationMap/NationWarQueueInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "launch/ui/TabRow.h"
#include "rules/WarBase.h"

namespace {

// A slide goes one further than the width, so that no edge of the old map is left in the clip when
// it stops.
constexpr float MAP = 640, ASIDE = MAP + 1;  // where a map has left the screen
const RegisterRoomAbroad ROOM(GLOBAL_NATION, "NationWarMainFrame");

// Where everybody meets who takes part: the world or his own city above, and the hero's own things below.
struct NationWarMainFrame final : BaseWnd {
  // Registered apart from the events in onLoad(), because the news mark in GuideSystem has to
  // follow the records even before this window is loaded.
  void init() override { RegisterEvent(WAR_RECORDS, &NationWarMainFrame::showFightRecordBtnTips, this); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Ordinary);
    CreateElem({
        panel("background", "tips", {0, 0, 640, 960}),
        clip("map", {0, 0, MAP, MAP}),
        control<NationMapPage>("page", {0, 0, MAP, MAP}).in("map").repeated(2, 2, {MAP, 0}),
        button("find", "anNiu7_default", {8, 56, 130, 60}, &NationWarMainFrame::onClickFind)
            .says("GLOBAL_NATION_WAR_BTN6"),
        panel("mapType_bg", "tips", {536, 54, 98, 112}),
        button("mapType", "", {545, 58, 80, 80}, &NationWarMainFrame::onClickMapType),
        label("mapType_text", "ht_18_cc_stroke", {536, 134, 98, 28}).untouched(),
        panel("pages", "zhiTiao", {200, 590, 240, 44}),
        label("pageNumber", "ht_22_cc_stroke", {50, 0, 140, 44}).in("pages").colour("gold"),
        button("left_btn", "jianTou_left", {4, 2, 40, 40}, &NationWarMainFrame::onClickNextPage).in("pages"),
        button("right_btn", "jianTou_right", {196, 2, 40, 40}, &NationWarMainFrame::onClickNextPage).in("pages"),
        clip("sky", {0, 0, MAP, MAP}).untouched(),
        picture("clouds", "gzxt_yunDuo", {-MAP, 0, MAP, MAP}).in("sky").untouched(),

        panel("bar", "jinDuTiao", {0, 643, 640, 37}),
        label("moveValue", "ht_20_cc_stroke", {0, 643, 640, 37}).untouched(),
        label("allResource", "ht_20_lc", {24, 688, 290, 30}).colour("oldlace"),
        label("getResource", "ht_20_rc", {320, 688, 250, 30}).colour("oldlace"),
        label("cityShare", "ht_20_lc", {24, 718, 540, 30}).colour("oldlace"),
        button("rules", "TKZTshuoMing", {582, 692, 46, 46}, &NationWarMainFrame::onClickRule),
        way("points", 10, 752, "GLOBAL_NATION_WAR_BTN1", &NationWarMainFrame::onClickPoints),
        way("records", 166, 752, "GLOBAL_NATION_WAR_BTN2", &NationWarMainFrame::onClickRecords),
        picture("newRecord", "tiXingTanHao", {292, 744, 30, 30}).untouched(),
        way("queues", 322, 752, "GLOBAL_NATION_WAR_BTN3", &NationWarMainFrame::onClickQueues),
        way("massAttacks", 478, 752, "GLOBAL_NATION_WAR_BTN4", &NationWarMainFrame::onClickMassAttacks),
        way("base", 88, 830, "NATIONWAR_BUILD_BTN9", &NationWarMainFrame::onClickBase),
        way("champion", 244, 830, "NW_WORLD_CHAMPION_TITLE1", &NationWarMainFrame::onClickChampion),
        picture("siegeRuns", "tanHao", {366, 828, 26, 30}).untouched(),
        way("return", 400, 830, "RETURN_TITLE", &NationWarMainFrame::onCloseFrame),
        control<UIChatViewer>("chat", {10, 910, 620, 44}),
    });
    elem("moveValue").setTitle(Localize_cns("GLOBAL_NATION_WAR_CONTENT4", ""));
    bar = CreateNormalImagePtr(elem("bar"), "jinDuTiaoNei");
    // Either control can be the one on the screen, so both report their clicks to the same
    // handler.
    for (int i = 0; i < 2; ++i) page(i).onCell = {&NationWarMainFrame::onClickGrid, this};
    whileShown(NATION_PLAYER, &NationWarMainFrame::onPlayer);
    whileShown(CHAMPION_INFO, &NationWarMainFrame::showSiegeTips);
    whileShown(NATION_PAGE, &NationWarMainFrame::onPage);
    whileShown(NATION_QUEUES, &NationWarMainFrame::moveLineTimerFunc);
    addRedDot(elem("base"));
    whileShown(BTN_TIPS_UPDATE, &NationWarMainFrame::showBaseTips);
  }
  static Elem way(const char* name, float x, float y, const char* key, Elem::OnEvent press) {
    return button(name, "anNiu7_default", {x, y, 152, 74}, press).says(key);
  }

  // Each opening starts at the hero's own city, scrolled to the middle. The flag and the turn to
  // the city come before BaseWnd::onShow(), so that whatever it draws already finds them set.
  void onShow() override {
    toMiddle = true;
    nationWar().turnToOwnCity();
    BaseWnd::onShow();
    showFightRecordBtnTips();
    showSiegeTips();
    // The type is handed back unchanged, so the call is made for what else it does and not for the
    // value.
    nationWar().setMapType(nationWar().mapType);
    // The clouds cross from -640 to 641, out of sight at both ends, and the handler runs the same
    // action again at each end, so they drift until onHide() drops it.
    clouds =
        make<MoveAction>(elem("clouds"), 10000, Way{{-MAP, 0}, {ASIDE, 0}}, Handler<>([this] { clouds->run(); }, this));
    clouds->run();
  }
  void askServer() override {
    GetActivity<WorldChampion>().enterWorldChampion();  // whether a siege is on
    nationWar().sendMsgToRefreshMoveValue();
    nationWar().sendMsgToGetAllQueueList();
  }
  // The order matters: finishSlide() may still refresh, which starts the lines timer and the
  // growth countdown again, so both are stopped after it. Records that came in while the window
  // was open count as read when it closes.
  void onHide() override {
    clouds.reset();
    finishSlide();
    lines.stop();
    for (int i = 0; i < 2; ++i) page(i).showMarches({}, {});
    growth.stop();
    leaveRecords();
    BaseWnd::onHide();
  }

  // --- the map

  NationMapPage& page(int number) const { return elem<NationMapPage>("page", number); }
  NationMapPage& current() const { return page(shown); }
  static GlobalNationWar& war() { return nationWar(); }

  // The mark at the base needs no player data and is set first; the rest waits until the server
  // has told of the player. Number 0 stands for the city, and the world's pages have the other
  // numbers.
  void refresh() override {
    showBaseTips();
    if (!war().player) return;
    updatePlayerInfo();
    if (slides[0]) return;  // a page that still slides is drawn anew when it has arrived
    const bool city = war().mapType == CITY_POINT;
    updateMap(current(), city ? 0 : war().worldIndex);
    elem("pages").setVisible(!city);
    elem("mapType").setImage(city ? "gzxt_diTuShiJie" : "gzxt_diTuChengShi");
    elem("mapType_text").setTitle(Localize_cns(city ? "GLOBAL_NATION_WAR_BTN5" : "GLOBAL_NATION_WAR_BTN7"));
  }

  // Draws one page into the given control, which need not have been on the screen before. A page
  // that is not known yet is shown empty, and missing holders become an empty list, so a call
  // before the answer does no harm to the drawing.
  void updateMap(NationMapPage& map, int number) {
    const G2C_GUOZHAN_PAGE* holders = valueAt(war().pages, number);
    const NationPage* cells = number ? worldPage(number) : &cityPage();
    map.worldIndex = number;
    map.show(cells ? *cells : NationPage(), holders ? holders->sides : std::vector<int32_t>());
    // The flag is used up here, so later refreshes leave the map where the player has scrolled it.
    if (std::exchange(toMiddle, false)) map.scrollToMiddle();
    if (number) elem("pageNumber").setTitle(format("%d/%d", number, worldPages()));
    lines.start(10000, &NationWarMainFrame::moveLineTimerFunc, this, true);
  }

  // Three cases: the page an arrow asked for starts the slide, the page now on the screen is
  // redrawn, and news of another page is left in nationWar() until it is wanted. An empty
  // nextShowWorldIndex equals no number, not even the city's 0.
  void onPage(const NationPageEvent& told) {
    if (nextShowWorldIndex == told.page) return turn();
    if (told.page == (war().mapType == CITY_POINT ? 0 : war().worldIndex)) refresh();
  }

  // Notes the direction for turn() and the page to wait for; nothing moves yet. A second press
  // before the answer counts from the page on the screen, not from the one awaited, so it replaces
  // the wish instead of adding to it.
  void onClickNextPage(const GuiArgs& args) {
    step = args.window->name() == "left_btn" ? -1 : 1;
    nextShowWorldIndex = war().getNextWorldMapXYByType(step, current().worldIndex);
  }

  // The left button has the maps move to the left, the right one to the right.
  void turn() {
    // The page may come when a slide is still running or the player has gone to his city; the wish
    // is then dropped, so that it cannot start a slide later.
    if (slides[0] || war().mapType != WORLD_POINT) return nextShowWorldIndex.reset();
    NationMapPage &from = current(), &to = page(1 - shown);
    // Taking the wish out as it is read makes later news of the same page a plain refresh and not
    // a second slide.
    war().worldIndex = *std::exchange(nextShowWorldIndex, std::nullopt);
    toMiddle = true;
    // Has to change before updateMap(), which starts the timer for the marches:
    // moveLineTimerFunc() draws on current(), and that must be the page coming in.
    shown = 1 - shown;
    updateMap(to, war().worldIndex);
    setAllBtnStatus(false);
    // For the left button step is -1 and side 641: the old map goes from 0 to -641 while the new
    // one comes from 641 to 0. For the right button side is -641 and both go the other way.
    const float side = step < 0 ? ASIDE : -ASIDE;
    // Both slides take the same time, so only this one carries the handler and finishSlide() is
    // not called twice for one turn.
    slides[0] = make<MoveAction>(from, 600, Way{{0, 0}, {-side, 0}}, Handler<>(&NationWarMainFrame::finishSlide, this));
    slides[1] = make<MoveAction>(to, 600, Way{{side, 0}, {0, 0}});
    for (const auto& slide : slides) slide->run();
  }
  // Runs at the end of a slide and also from onHide(), where there may be none to finish. The
  // slides are dropped before refresh(), which would otherwise stop at slides[0], and the old map
  // is parked to the right of the clip.
  void finishSlide() {
    if (!slides[0]) return;
    for (auto& slide : slides) slide.reset();
    current().setPos(0, 0);
    page(1 - shown).setPos(MAP, 0);
    setAllBtnStatus(true);
    // Catches up with news that came during the slide, when refresh() left the map alone.
    if (isVisible()) refresh();
  }
  // During a slide the arrows, the return and the map type let touches through and the maps do not
  // follow the finger, so nothing can change the page or the place of a map under the running
  // actions.
  void setAllBtnStatus(bool on) {
    for (const char* name : {"left_btn", "right_btn", "return", "mapType"}) elem(name).setPassesTouches(!on);
    for (int i = 0; i < 2; ++i) page(i).setFollowsFinger(on);
  }

  // An awaited page is forgotten first, or its late answer would still start a slide. The city is
  // drawn at once, while the world keeps toMiddle set until onPage() brings its page.
  void onClickMapType() {
    nextShowWorldIndex.reset();
    war().setMapType(war().mapType == CITY_POINT ? WORLD_POINT : CITY_POINT);
    toMiddle = war().mapType == WORLD_POINT;
    if (!toMiddle) refresh();  // the map of the world is drawn when its page has come
  }

  void showOwnCity() {
    war().setMapType(CITY_POINT);
    if (isVisible()) refresh();
  }

  // The checks run from the cheapest answer to the last: an unknown cell does nothing, a side at
  // peace gets a tip, a refusal from the tables is told, a city on the world map opens its
  // preview, and what is left opens the window of the point.
  void onClickGrid(const NationCell& cell) {
    if (slides[0]) return;
    const int world = current().worldIndex;
    const std::optional<WarPoint> point = world ? worldPointAt(world, cell) : cityPointAt(cell);
    const NationGrid* grid = point ? gridAt(*point) : nullptr;
    if (!grid) return;  // no table names it
    const G2C_GUOZHAN_PAGE* holders = valueAt(war().pages, world);
    // Rows and columns count from 1 and the sides are stored row by row, so row 2, column 3 is
    // place PAGE_CELLS + 2. A list that is missing or too short tells of no peace, and the click
    // goes on to the next check.
    const size_t place = size_t((cell.row - 1) * PAGE_CELLS + cell.column - 1);
    if (holders && place < holders->sides.size() && NationSides::of(holders->sides[place]).ground == AT_PEACE)
      return tip("GLOBAL_NATION_WAR_CONTENT114");
    if (const auto refusal = GlobalNationWar::getPointCanFight(*grid)) return MsgSystem::AddTagTips(*refusal);
    if (const auto server = cityServerAt(*point); server && world) return showCityPreview(*server);
    showNationPoint(*point);
  }

  // --- the marches that can be seen from here

  void moveLineTimerFunc() {
    // The city has no lines: there the lists stay empty, and showing them wipes what the control
    // drew for a world page before.
    const int number = current().worldIndex;
    const G2C_GUOZHAN_PAGE* holders = valueAt(war().pages, number);
    std::vector<MarchLine> marches;
    if (number && war().player)
      for (const NationMarch& march : war().queues.marches)
        if (const auto line = lineOf(march, number)) marches.push_back(*line);
    current().showMarches(marches, number && holders ? holders->strongPointList : std::vector<NationStronghold>());
  }

  // Gives nothing for a march that is not drawn on this page: one on its way home, one that has
  // arrived, one whose aim is not in the world, or one with neither end on the page. One end here
  // is enough.
  static std::optional<MarchLine> lineOf(const NationMarch& march, int number) {
    const WarPoint from{WORLD_POINT, march.startPoint.a, march.startPoint.b}, &to = march.aimPoint;
    const int64_t left = march.endTime - GetServerTime();
    const bool isSeen = pageOf(from) == number || pageOf(to) == number;
    if (march.marchType == MARCH_HOME || to.kind != WORLD_POINT || !gridAt(from) || left <= 0 || !isSeen) return {};
    const auto needed = double(calculateNeedMoveValueByType(FROM_CITY, from, to).seconds);
    // Ends are counted in cells from the page's first cell. With the corner at 51, an end at 57
    // lies at 6.5; an end on another page falls outside the page, and the line runs off its edge.
    const WarPoint corner = worldPointAt(number, {1, 1});
    const float own = from == war().player->city() ? 1 : 0.5f;  // the middle: his city covers four cells
    MarchLine line{.from = {float(from.a - corner.a) + own, float(from.b - corner.b) + own},
                   .to = {float(to.a - corner.a) + 0.5f, float(to.b - corner.b) + 0.5f},
                   .progress = 1 - std::min(double(left), needed) / needed,
                   .rest = colourNamed(march.marchType == MARCH_HELP       ? "cyan"
                                       : march.marchType == MARCH_SOLDIERS ? "orange"
                                                                           : "lime"),
                   .head = march.marchType == MARCH_SOLDIERS ? march.playerBody : 0,
                   .player = march.marchType == MARCH_SOLDIERS ? march.playerId : 0,
                   .fights = march.marchType != MARCH_HELP && march.marchType != MARCH_SOLDIERS};
    // Soldiers show the player himself. Otherwise the first pet of the first queue is taken,
    // passing over the zeros of empty places; if there is none, head stays 0.
    if (!line.head && !march.helpList.empty())
      for (const int32_t pet : march.helpList.front().queue)
        if (pet) {
          line.head = pet;
          break;
        }
    return line;
  }

  // --- the hero's own

  void onPlayer() {
    refresh();
    if (slides[0] || war().mapType == CITY_POINT || current().worldIndex == war().worldIndex) return;
    toMiddle = true;  // his city lies on another page
    war().setMapType(WORLD_POINT);
  }

  void updatePlayerInfo() {
    const G2C_GUOZHAN_PLAYER& player = *war().player;
    setBar(*bar, player.moveValue, WarBase::MAX_MOVE_VALUE);
    elem("allResource").setTitle(Localize_cns("GLOBAL_NATION_WAR_CONTENT1", player.allResource));
    elem("getResource").setTitle(Localize_cns("GLOBAL_NATION_WAR_CONTENT2", player.getResource));
    elem("cityShare").setTitle(Localize_cns("GLOBAL_NATION_WAR_CONTENT3", player.cityShare));
    showMoveValue(0);
    growth.stop();
    // The countdown ends when the next point is due, and its end asks the server; the answer comes
    // back through onPlayer() and starts the next one. An end already past is moved to one second
    // ahead, so that requests do not follow each other without a pause. A full bar, or a player
    // without an update time, gets no countdown.
    const int64_t soon = GetServerTime() + 1;  // when the server's clock is a little behind
    if (player.moveValue < WarBase::MAX_MOVE_VALUE && player.lastUpdateTime)
      growth.start(std::max(player.lastUpdateTime + WarBase::pointGrows, soon),
                   {[this](int64_t left) { showMoveValue(left); }}, {[] { war().sendMsgToRefreshMoveValue(); }, this});
  }
  // Zero means that no countdown runs, so the value stands alone without a clock.
  void showMoveValue(int64_t left) {
    const std::string value = Localize_cns("NATIONWAR_BUILD_CONTENT72", war().player->moveValue);
    elem("moveValue").setTitle(left ? value + Localize_cns("GLOBAL_NATION_WAR_CONTENT50", clockOf(left)) : value);
  }

  void onClickFind() { openWindow("NationWarFindPointFrame"); }
  void onClickRule() { showRules("NationWar2"); }
  void onClickPoints() { openWindow("NationWarMyPointFrame"); }
  void onClickRecords() {
    leaveRecords();
    openWindow("NationWarFightRecordFrame");
  }
  // Puts out the mark at the records: it has told of all battles so far.
  void leaveRecords() {
    // Without a battle the stored number is left as it is, instead of being overwritten with 0.
    if (const int64_t newest = newestBattle())
      Config::getInstance().setRoleSetting(GLOBAL_NATION, "read", std::to_string(newest));
    showFightRecordBtnTips();
  }

  // The number of the newest battle that the server has told of; 0: none yet.
  static int64_t newestBattle() {
    // Takes the highest number, so the order of the records does not matter.
    int64_t newest = 0;
    for (const WarBattle& battle : GetActivity<WarQueues>().allFightRecord) newest = std::max(newest, battle.videoId);
    return newest;
  }
  void showBaseTips() {
    elem("base").child("btnTips")->setVisible(GuideSystem::getInstance().isBtnTips(WAR_BASE_TIPS));
  }
  void showSiegeTips() {
    const auto& siege = GetActivity<WorldChampion>().info;
    elem("siegeRuns").setVisible(siege && siege->stage != STAGE_END);
  }
  void showFightRecordBtnTips() {
    // Both sides are compared as text. The default "0" matches newestBattle() without battles, so
    // a new player sees no mark.
    const bool news =
        std::to_string(newestBattle()) != Config::getInstance().getRoleSetting(GLOBAL_NATION, "read", "0");
    GuideSystem::getInstance().setBtnTips(NATION_WAR_TIPS, news);
    // The elements exist only after loading, while the tip above is set in either case.
    if (isLoaded()) elem("newRecord").setVisible(news);
  }
  void onClickQueues() { showNationQueues(STATIONED_QUEUES); }
  void onClickMassAttacks() { openWindow("NationWarPlatformInfoFrame"); }
  void onClickBase() { openWindow("NationWarMyBuildFrame"); }
  void onClickChampion() { openWindow("NWWorldChampionActivityFrame"); }
  void onCloseFrame() { ConfirmFinishCrossServer(Localize_cns("GLOBAL_TUICHU")); }

  Ref<Draw> bar;
  // 0 or 1, so that 1 - shown is the map that waits.
  int shown = 0, step = 1;  // the map on the screen; where the next page comes from
  // The page asked for by an arrow and not yet turned to; empty when none is awaited.
  std::optional<int> nextShowWorldIndex;
  bool toMiddle = true;
  // slides[0] also serves as the sign that a slide is running, so both are set and dropped
  // together.
  Own<MoveAction> slides[2], clouds;
  TimerOwner lines;
  Countdown growth;
};

REGISTER_WND(NationWarMainFrame, {.init = true});

}  // namespace

void showOwnCity() { windowOf<NationWarMainFrame>().showOwnCity(); }
