#include "game/logic/ui/Campaign/CopyCardFrame.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Campaign/CampaignInfoFrame.h"
#include "game/logic/ui/Campaign/StageSpot.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "launch/framework/Log.h"

namespace {

constexpr float TOP = 62;

// One page for every open chapter, with its stages on the way through it.
struct CopyCardFrame final : BaseWnd {
  void showCopyCard(int map, int chapter, int stage) {
    if (isVisible()) return;
    CampaignSystem& campaign = CampaignSystem::getInstance();
    if (map) campaign.setCurMap(map);
    if (campaign.getCurChapterList().empty())
      return Log::Debug("CopyCardFrame.showCopyCard chapterList in map %d is empty!", campaign.getCurMap());
    curChapterId = chapter;
    animCam = stage;
    if (stage) {
      const auto [ofStage, mapOfStage] = campaign.getLocalCharpterId(stage);
      if (ofStage) {
        curChapterId = ofStage;
        mapId = mapOfStage;
      } else {
        Log::Error("CopyCardFrame.showCopyCard Check the arg animCam!\t%d", stage);
        animCam = 0;
      }
    }
    showWnd();
  }

  void onLoad() override {
    buildScreen("CAMPAIGN_MAP", Layer::Top);
    CreateElem({
        area("contrl_region", {0, TOP, PAGE_WIDTH, PAGE_HEIGHT}),
        pages("pageView", {0, 0, PAGE_WIDTH, PAGE_HEIGHT}).in("contrl_region").on(PAGE_CHANGE, &CopyCardFrame::turned),
        button("pre_btn", "jianTou_left", {6, 470, 66, 66}, &CopyCardFrame::preChapter),
        button("next_btn", "jianTou_right", {568, 470, 66, 66}, &CopyCardFrame::nextChapter),
    });
    elem("return").toFront();
  }

  void onShow() override {
    onShowPage.clear();
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    for (const int chapter : campaign.getCurChapterList(mapId))
      if (campaign.isChapterPass(chapter).open) addPage(chapter);
    if (onShowPage.empty()) return hideWnd();
    const int wanted = curChapterId ? curChapterId : campaign.getCurChapter();
    const auto page = std::find(onShowPage.begin(), onShowPage.end(), wanted);
    view().show(page == onShowPage.end() ? 0 : int(page - onShowPage.begin()));
    BaseWnd::onShow();
  }

  void onHide() override {
    mapId = curChapterId = animCam = 0;
    BaseWnd::onHide();
  }

  void addPage(int chapter) {
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    onShowPage.push_back(chapter);
    const std::string name = "pageWindow" + std::to_string(onShowPage.size());
    CreateElem({picture(name, "guanKa_01", {0, 0, PAGE_WIDTH, PAGE_HEIGHT})}, &view().addPage());
    const auto stages = campaign.getCurCampaignList(chapter);
    for (const int id : stages) drawSpot(elem(name), *campaign.config(id));
    for (size_t i = 0; i < stages.size(); ++i)
      addStage(elem(name), name + "_" + std::to_string(i + 1), *campaign.config(stages[i]));
  }

  void addStage(Control& page, const std::string& name, const CampaignStage& stage) {
    page.setImage(stage.bgImage);
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    auto& spot = page.add<StageSpot>(name, stage);
    const bool current = !campaign.isCampaignPass(stage.Id) && campaign.isCampaignOpen(stage.Id);
    spot.show(current                             ? StageState::Current
              : campaign.isCampaignPass(stage.Id) ? StageState::Cleared
                                                  : StageState::Locked);
    if (animCam ? animCam == stage.Id : current) spot.setMarked(true);
    spot.button().on(MOUSE_UP, {[this, &spot] { enter(spot); }, this});
  }

  void drawSpot(Control& page, const CampaignStage& stage) {
    constexpr float DOT = 20;
    if (!CampaignSystem::getInstance().isCampaignOpen(stage.Id)) return;
    for (const auto& [x, y] : stage.spot) {
      Draw& dot = page.addDraw(Draw::Kind::Image, "dian");
      dot.whole = false;
      dot.area = {float(x) - DOT / 2, float(y) - DOT / 2, DOT, DOT};
    }
  }

  void refresh() override {
    const int page = view().current();
    elem("pre_btn").setVisible(page > 0);
    elem("next_btn").setVisible(page + 1 < view().pages());
    elem("title").setTitle(CampaignSystem::getInstance().getChapterName(onShowPage[size_t(page)]));
  }

  void turned() { refresh(); }
  void preChapter() { view().show(view().current() - 1, true); }
  void nextChapter() { view().show(view().current() + 1, true); }

  void enter(StageSpot& spot) {
    if (TeamSystem::getInstance().isHaveTeam()) return MsgSystem::AddTagTips(Localize_cns("NO_TEAM_JOIN"));
    CampaignSystem::getInstance().setCurCampaign(spot.stage().Id);
    showCampaignInfoFrame(*this, spot.button());
  }

  void setTouchMoveEnable(bool enable) {
    if (!isLoaded()) return Log::Error("pageView can't find ");
    view().setFollowsFinger(enable);
  }

  Page& view() { return elem<Page>("pageView"); }

  int mapId = 0, curChapterId = 0, animCam = 0;  // what to open at; 0: where the hero stands
  std::vector<int> onShowPage;                   // the chapter of each page
};

REGISTER_WND(CopyCardFrame, {.mode = LOAD_RECYCLE, .init = true, .stopsHero = true});
const RegisterMenuButton CAMPAIGN({.menu = "MainMenuFrame",
                                   .name = "campaign_btn",
                                   .titleKey = "MENU_CAMPAIGN",
                                   .image = "yiTongGuan",
                                   .order = 0,
                                   .window = "CopyCardFrame",
                                   .tips = "campaign",
                                   .open = [] { showCopyCard(); }});

}  // namespace

void showCopyCard(int map, int chapter, int stage) { windowOf<CopyCardFrame>().showCopyCard(map, chapter, stage); }
void setCopyCardTouchMove(bool enable) { windowOf<CopyCardFrame>().setTouchMoveEnable(enable); }
