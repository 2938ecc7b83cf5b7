#include "game/logic/ui/Common/ConfirmAwardFrame.h"

#include <deque>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"

namespace {

constexpr int ZOOM_MS = 200, HOLD_MS = 2000;
constexpr float SMALL = 0.1f;

class ConfirmAwardFrame final : public BaseWnd, public wnd::ConfirmAwardFrame {
  void addAwardInfo(const std::string& type, int diamonds, int stage) override {
    if (type != "SHOUTONG" && type != "XIANTONG") return;
    acheList.push_back({type == "SHOUTONG", diamonds, stage});
    showWnd();
  }

  void onLoad() override {
    SetLookAndFeelWindow("Wnd/template15", Rect{0, 0, 520, 431});
    mRootFrame->centre();
    mRootFrame->setLayer(Layer::Modal);
    Control& ok = elem("close_btn");
    ok.setPos(153, 303);
    ok.setSize(214, 79);
    ok.setImage("anNiu2_default");
    ok.setFont("ht_28_cc_stroke");
    ok.setTitleColour(colourNamed("navajowhite"));
    ok.setTitle(Localize_cns("TASK_EDIT_NODE_OPTION_CONFIRM"));
    ok.on(MOUSE_UP, {&ConfirmAwardFrame::refreshFrame, this});
    CreateElem({
        {.index_type = RICH_DISPLAYER, .name = "des_rd", .x = 45, .y = 90, .w = 430, .h = 65},
        {.index_type = LABEL, .name = "bg_label", .scale_image = "tips_xinXiDi03", .x = 20, .y = 165, .w = 480, .h = 95},
        {.index_type = LABEL, .name = "icon_bg", .scale_image = "changDuDiTiao", .x = 200, .y = 188, .w = 120, .h = 45},
        {.index_type = LABEL, .name = "icon", .image = "zhuanShi", .x = 190, .y = 185, .w = 42, .h = 48},
        {.index_type = LABEL, .name = "icon_num", .font = "ht_24_cc", .color = colourNamed("darksalmon"), .x = 230, .y = 191, .w = 80, .h = 30},
    });
  }

  void onShow() override {
    BaseWnd::onShow();
    refreshFrame();
  }

  void onHide() override {
    BaseWnd::onHide();
    acheList.clear();
    RemoveController(mRootFrame.get(), entrance);
    mRootFrame->setScale(1);
  }

  // The next award enters, or the popup closes after the last.
  void refreshFrame() {
    if (acheList.empty()) return hideWnd();
    const Award award = acheList.front();
    acheList.pop_front();
    const std::string stage = CampaignSystem::getInstance().getCampaignName(award.stage);
    elem("title").setTitle(Localize_cns(award.first ? "CAMPAIGN_SHOUGETONGGUAN" : "CAMPAIGN_XIANSHITONGGUAN"));
    AddRdContent(elem<RichDisplayer>("des_rd"), Localize_cns(award.first ? "CAMPAIGN_SHOUTONGMIAOSHU" : "CAMPAIGN_XIANTONGMIAOSHU", stage));
    elem("icon_num").setTitle(std::to_string(award.diamonds));

    elem("close_btn").setEnabled(false);
    RemoveController(mRootFrame.get(), entrance);
    mRootFrame->setScale(SMALL);
    Controller shown = GuiControllerSequence(mRootFrame.get(), CreateControllerScale(mRootFrame.get(), 1, ZOOM_MS, true, false),
                                             CreateGuiControllerTime(mRootFrame.get(), HOLD_MS, false));
    shown.animation->onEnd = {[this] { elem("close_btn").setEnabled(true); }, this};
    entrance = shown.id;
  }

  struct Award {
    bool first;
    int diamonds, stage;
  };
  std::deque<Award> acheList;
  int entrance = 0;
};

REGISTER_WND(ConfirmAwardFrame, {.path = "Common/ConfirmAwardFrame"});

}  // namespace
