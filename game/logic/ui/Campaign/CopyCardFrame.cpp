/*
 * Shows the open chapters of a map as pages, each stage a button on its page, and leads from a
 * pressed stage to the window before the fight. showCopyCard settles what the map opens at, fill
 * builds the pages anew, and refresh sets what lies around the current page. A stage that has just
 * opened is held in unLockBtn from addStage through unlock and breakLock to finishUnLockAnim, and
 * the window takes no touches while its lock breaks. Hiding the window sets the opening place back
 * to zero, so the next showing starts where the hero stands unless it is told otherwise.
 */
#include "game/logic/ui/Campaign/CopyCardFrame.h"

#include <algorithm>
#include <span>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Campaign/ArchedDoorFrame.h"
#include "game/logic/ui/Campaign/CampaignInfoFrame.h"
#include "game/logic/ui/Campaign/CampaignNews.h"
#include "game/logic/ui/Campaign/StageSpot.h"
#include "game/logic/ui/Campaign/UICloudSkyFrame.h"
#include "game/logic/ui/Guide/GuideFuncTipsFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

constexpr float TOP = 44;  // the foot of the page lies below the screen
constexpr auto DOT = "campaign";
constexpr size_t MOST_STAGES = 60;  // of a page

// One page for every open chapter, with its stages on the way through it.
struct CopyCardFrame final : BaseWnd {
  // A stage outranks the chapter that is passed with it, as its own chapter is looked up. If that
  // chapter is unknown or closed, the stage is dropped and the passed chapter holds, where 0 lets
  // fill choose the hero's.
  void showCopyCard(int map, int chapter, int stage) {
    if (isVisible()) return;
    CampaignSystem& campaign = CampaignSystem::getInstance();
    if (map) campaign.setCurMap(map);  // the town where he stands has no chapters
    if (campaign.getCurChapterList().empty())
      return Log::Debug("CopyCardFrame.showCopyCard chapterList in map %d is empty!", campaign.getCurMap());
    curChapterId = chapter;
    animCam = stage;
    if (stage) {
      const auto [ofStage, mapOfStage] = campaign.getLocalCharpterId(stage);
      if (ofStage && campaign.isChapterPass(ofStage).open) {
        curChapterId = ofStage;
        mapId = mapOfStage;
      } else {  // the map opens where the hero stands
        if (!ofStage) Log::Error("CopyCardFrame.showCopyCard Check the arg animCam!\t%d", stage);
        animCam = 0;
      }
    }
    showWnd();
  }

  void init() override {
    // Registered for good and not through whileShown: the goal and the dot on the menu's button
    // have to be kept up while the map is closed.
    RegisterEvent(EXCITE_LIMIT_CAMPAIGN, &CopyCardFrame::onSetCampaignExcite, this);
    RegisterEvent(CAMPAIGN_FINISH, &CopyCardFrame::tellNews, this);
    RegisterEvent(HERO_ENTER_GAME, &CopyCardFrame::tellNews, this);
  }

  void onLoad() override {
    buildScreen("CAMPAIGN_MAP", {.look = "Wnd/template05", .layer = Layer::Top});
    elem("contrl_region").setPos(0, TOP);
    elem("contrl_region").setSize(PAGE_WIDTH, PAGE_HEIGHT);
    CreateElem({
        pages("pageView", {0, 0, PAGE_WIDTH, PAGE_HEIGHT}).in("contrl_region").on(PAGE_CHANGE, &CopyCardFrame::turned),
        button("pre_btn", "jianTou_left", {6, 470, 66, 66}, &CopyCardFrame::preChapter),
        button("next_btn", "jianTou_right", {568, 336, 66, 66}, &CopyCardFrame::nextChapter),  // each in a free bend
        panel("next_func_bg", "heiDi", {12, 96, 64, 64}).untouched(),
        button("next_func_btn", "", {16, 100, 56, 56}, &CopyCardFrame::showNextFunc),
        control<OnPlate<Label>>("next_func_title", {0, 152, 88, 24})
            .inFont("ht_16_cc_stroke")
            .says("MAP_NEXT_FUNCTION"),
    });
    addCloudSky(elem("contrl_region"), {{"yunDuo", {40, 120, 220, 110}, 62},
                                        {"yunDuo", {380, 400, 280, 140}, 49},
                                        {"yunDuo", {180, 690, 180, 90}, 74}});
    news.create(*mRootFrame);
    // The news and the pages came later and would lie over the title and the way back.
    for (const char* name : {"title_bg", "title", "return"}) elem(name).toFront();
    // Made last, so that it lies over everything else, the return button included, and catches the
    // touches. refresh and finishUnLockAnim take it away.
    CreateElem({area("ignoreLabel", {0, 0, 640, 960})});
    elem("ignoreLabel").setTouches(TOUCH_ALL);
    whileShown(CAMPAIGN_NOTPASS_SERVER, &CopyCardFrame::onCamNotPass);
    whileShown(CAMPAIGN_FIRST_PASS_UPDATE,
               &CopyCardFrame::askServer);  // else the news may name a stage that was won since
    whileShown(CAMPAIGN_FINISH, &CopyCardFrame::leadOn);
    whileShown(CAMPAIGN_STARS, &CopyCardFrame::addStars);
  }

  void onShow() override {
    fill();
    // Without an open chapter there is no page, and refresh would index into an empty onShowPage.
    if (onShowPage.empty()) return hideWnd();
    BaseWnd::onShow();
    news.start();
  }
  void fill() {
    // Two levels above the first page lies the control that holds them all, so emptying it drops
    // every page of the last showing. Both lists are cleared with it, since they run parallel to
    // the pages.
    if (Control* old = mElemList.find("pageWindow1"))
      old->parent()->parent()->removeChildren();  // more may be open now
    onShowPage.clear();
    spots.clear();
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    for (const int chapter : campaign.getCurChapterList(mapId))
      if (campaign.isChapterPass(chapter).open) addPage(chapter);
    if (!curChapterId) curChapterId = campaign.getCurChapter();
    // With pages for chapters 1, 2 and 3, chapter 3 is page 2. A chapter without a page, being
    // closed or on another map, falls back to the first.
    const auto page = std::ranges::find(onShowPage, curChapterId);
    view().show(page == onShowPage.end() ? 0 : int(page - onShowPage.begin()));
  }
  void askServer() override { Send<C2G_EXCITE_NOT_SERVER_FIRST_CAMP>(); }

  void onHide() override {
    mapId = animCam = curChapterId = 0;
    news.stop();
    BaseWnd::onHide();
  }

  // The chapter is pushed before the name is made, so names count from 1: the second stage of the
  // third page is pageWindow3_2. fill finds the old pages by the name pageWindow1, so the two have
  // to agree.
  void addPage(int chapter) {
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    onShowPage.push_back(chapter);
    const std::string name = "pageWindow" + std::to_string(onShowPage.size());
    auto stages = campaign.getCurCampaignList(chapter);
    const std::string ground = stages.empty() ? "" : campaign.config(stages.front())->bgImage;
    CreateElem({picture(name, ground.empty() ? "guanKa_01" : ground, {0, 0, PAGE_WIDTH, PAGE_HEIGHT})},
               &view().addPage());
    if (stages.size() > MOST_STAGES) {
      Log::Error("CopyCardFrame.refreshPageWindow the button number is out of limit!");
      stages.resize(MOST_STAGES);
    }
    for (const int id : stages) drawSpot(elem(name), *campaign.config(id));
    for (size_t i = 0; i < stages.size(); ++i)
      addStage(elem(name), name + "_" + std::to_string(i + 1), *campaign.config(stages[i]));
    // Whoever says something, or is next, lies over his neighbours.
    const std::span page(spots.end() - long(stages.size()), spots.end());
    // The span is what addStage has just appended for this page. It is walked twice because each
    // toFront goes over the ones before: the marked stage has to come last to lie over a neighbour
    // that speaks.
    for (const bool marked : {false, true})
      for (const Ref<StageSpot>& spot : page)
        if (marked ? spot->isMarked() : spot->speaks()) spot->toFront();
  }

  void addStage(Control& page, const std::string& name, const CampaignStage& stage) {
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    auto& spot = page.add<StageSpot>(name, stage);
    spots.emplace_back(&spot);
    // The stage to be won next. While the flag of its task is still set, the player has not seen
    // it open, and it waits in unLockBtn.
    const bool current = !campaign.isCampaignPass(stage.Id) && campaign.isCampaignOpen(stage.Id);
    const bool opens = current && campaign.canShowAnim(stage.taskId);
    if (opens) unLockBtn = &spot;
    // A stage that opens is shown as locked first, so that there is a lock to break;
    // finishUnLockAnim makes it the current one.
    spot.show(current && !opens                   ? StageState::Current
              : campaign.isCampaignPass(stage.Id) ? StageState::Cleared
                                                  : StageState::Locked);
    if (opens) spot.button().setEnabled(true);  // its lock breaks when the map opens at its chapter
    // If a stage was asked for, it alone is marked, otherwise the current one. A stage that opens
    // gets its mark in finishUnLockAnim by the same rule.
    if (!opens && (animCam ? animCam == stage.Id : current)) spot.setMarked(true);
    spot.button().on(MOUSE_UP, {[this, &spot] { enter(spot); }, this});
  }

  void drawSpot(Control& page, const CampaignStage& stage) {
    constexpr float SIDE = 20;
    for (const auto& [x, y] : stage.spot) {
      Draw& dot = page.addDraw(Draw::Kind::Image, "dian");
      dot.whole = false;
      dot.area = {float(x), float(y), SIDE, SIDE};
    }
  }

  void refresh() override {
    const int page = view().current();
    elem("pre_btn").setVisible(page > 0);
    elem("next_btn").setVisible(page + 1 < view().pages());
    elem("title").setTitle(CampaignSystem::getInstance().getChapterName(onShowPage[size_t(page)]));
    refreshNextFunc();
    // unlock clears the flag at once, but unLockBtn stays set until the animation ends. The two
    // together mean that it is running: going on would take the touch cover away and start it a
    // second time.
    if (unLockBtn && !CampaignSystem::getInstance().canShowAnim(unLockBtn->stage().taskId))
      return;  // its lock breaks now
    elem("ignoreLabel").setVisible(false);
    // curChapterId is where the map opened and does not follow the pages that are turned, so a
    // stage that opened in another chapter goes on waiting.
    if (unLockBtn && unLockBtn->stage().chapterId == curChapterId) unlock();
  }

  // What the campaign opens next, until the player has heard enough of it.
  void refreshNextFunc() {
    const FunctionConfig* next = GuideSystem::getInstance().isThereNextFunc();
    // Nothing empties noShowNextFunc, so what the player has waved off stays hidden as long as
    // this window object lives.
    const bool shown =
        next && CampaignSystem::getInstance().isChapterPass(2).open && !contains(noShowNextFunc, next->stage);
    for (const char* part : {"next_func_bg", "next_func_btn", "next_func_title"}) elem(part).setVisible(shown);
    if (shown) elem("next_func_btn").setImage(funcImage(next->Id));
  }
  void showNextFunc() {
    const FunctionConfig* next = GuideSystem::getInstance().isThereNextFunc();
    // The stage is copied, since another feature may be next by the time the handler runs. The map
    // may be closed by then too, hence the test before the refresh.
    showFuncTips(next->Id, next->stage,
                 {[this, stage = next->stage] {
                    noShowNextFunc.push_back(stage);
                    if (isVisible()) refreshNextFunc();
                  },
                  this});
  }

  // --- a stage that has just opened: a new chapter begins with its gate, then the lock breaks

  void unlock() {
    CampaignSystem& campaign = CampaignSystem::getInstance();
    const CampaignStage& stage = unLockBtn->stage();
    // Cleared before anything plays, since refresh may be called in the middle and reads this
    // flag.
    campaign.setShowAnim(stage.taskId, false);
    GuideSystem::getInstance().clearBtnTips(DOT);
    elem("ignoreLabel").setVisible(true);
    const Handler<> breakLock(&CopyCardFrame::breakLock, this);
    // The gate gets breakLock as its handler, so the lock waits until the gate is done; without a
    // gate it breaks at once.
    campaign.isChapterNonePass(stage.chapterId)
        ? showArchedDoorFrame(stage.chapterIndexName, stage.chapterName, breakLock)
        : breakLock();
  }
  void breakLock() {
    // The pages may have been rebuilt while the gate was shown, and then there is no spot left to
    // play on.
    if (unLockBtn) unLockBtn->breakLock({&CopyCardFrame::finishUnLockAnim, this});
  }
  void finishUnLockAnim() {
    StageSpot& spot = *unLockBtn;
    // Emptied here, so that refresh no longer takes the animation to be running.
    unLockBtn = nullptr;
    spot.show(StageState::Current);
    spot.setMarked(!animCam || animCam == spot.stage().Id);
    elem("ignoreLabel").setVisible(false);
  }

  // --- what the server tells

  // The menu's button bears a dot until the player has seen the stage that opened.
  void tellNews() {
    CampaignSystem& campaign = CampaignSystem::getInstance();
    const auto stages = campaign.getCurCampaignList(campaign.getCurChapter());
    // One stage of the hero's present chapter whose opening has not been seen is enough. unlock
    // clears the flag and the dot together.
    if (std::ranges::any_of(stages, [&](int stage) { return campaign.canShowAnim(campaign.config(stage)->taskId); }))
      GuideSystem::getInstance().showBtnTips(DOT);
  }

  void onSetCampaignExcite(const G2C_EXCITE_LIMIT_CAMPAIGN& goal) {
    // A goal that comes while the map is closed is only stored; onShow starts its clock.
    news.setGoal(goal);
    if (isVisible()) news.start();
  }
  void leadOn() {  // the victory is told when the player is back already, or in the next stage's window
    // Zero makes fill choose the hero's present chapter, and the new current stage gets the mark
    // instead of the one that the map was opened for.
    mapId = curChapterId = animCam = 0;
    fill();
    refresh();
    news.start();
  }
  void addStars() {  // told as late as the victory
    for (const Ref<StageSpot>& spot : spots)
      if (spot) spot->showStars();
  }
  void onCamNotPass(const G2C_CAMPAIGN_NOTPASS_SERVER& message) { news.tellNotPassed(message.campaignId); }

  // --- what the player does

  void turned() {
    refresh();
    news.hideGoal();
  }
  // Neither way checks the range: refresh hides the button that would lead out of it. Of three
  // pages, page 0 has only next_btn and page 2 only pre_btn.
  void preChapter() { view().show(view().current() - 1, true); }
  void nextChapter() { view().show(view().current() + 1, true); }

  void enter(StageSpot& spot) {
    if (TeamSystem::getInstance().isHaveTeam()) return tip("NO_TEAM_JOIN");
    // Has to come before the window opens, which takes its stage from CampaignSystem and not from
    // an argument.
    CampaignSystem::getInstance().setCurCampaign(spot.stage().Id);
    showCampaignInfoFrame(*this, spot.button());
  }

  void setTouchMoveEnable(bool enable) {
    if (!isLoaded()) return Log::Error("pageView can't find ");
    view().setFollowsFinger(enable);
  }

  Page& view() { return elem<Page>("pageView"); }

  int mapId = 0, curChapterId = 0, animCam = 0;  // what it opens at; 0: where the hero stands
  std::vector<int> onShowPage;                   // the chapter of each page
  std::vector<Ref<StageSpot>> spots;             // of all pages
  Ref<StageSpot> unLockBtn;                      // has opened, and nobody has seen it yet
  CampaignNews news;
  std::vector<int> noShowNextFunc;  // stages whose features the player knows of
};

REGISTER_WND(CopyCardFrame, {.mode = LOAD_RECYCLE, .init = true});
// The stage is enough, since showCopyCard looks up its chapter and map.
const WayPage WAY("CopyCardFrame", [](int stage) { showCopyCard(0, 0, stage); });
const RegisterMenuButton CAMPAIGN({.menu = "MainMenuFrame",
                                   .name = "campaign_btn",
                                   .titleKey = "MENU_CAMPAIGN",
                                   .image = "yiTongGuan",
                                   .order = 0,
                                   .window = "CopyCardFrame",
                                   .tips = DOT,
                                   .open = [] { showCopyCard(); }});

}  // namespace

void showCopyCard(int map, int chapter, int stage) { windowOf<CopyCardFrame>().showCopyCard(map, chapter, stage); }
void setCopyCardTouchMove(bool enable) { windowOf<CopyCardFrame>().setTouchMoveEnable(enable); }
