/*
 * Queues the awards for cleared stages and shows them one after another in a modal popup.
 * addAwardInfo appends an award, refresh draws the one in front, and onOk drops it and goes on to
 * the next or hides the window. At each entrance the popup zooms in with its button locked for a
 * while. As long as ArchedDoorFrame is visible the popup stays fully transparent, and the entrance
 * is played again when that window has gone.
 */
#include "game/logic/ui/Common/ConfirmAwardFrame.h"

#include <deque>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"

namespace {

constexpr int ZOOM_MS = 200, HOLD_MS = 2000;
constexpr float SMALL = 0.1f;

struct ConfirmAwardFrame final : BaseWnd {
  void addAwardInfo(const std::string& type, int diamonds, int stage, std::vector<Prize> items) {
    // Other types are dropped here, so the flag stored below is enough to tell the two kinds apart
    // later.
    if (type != "SHOUTONG" && type != "XIANTONG") return;
    acheList.push_back({type == "SHOUTONG", diamonds, stage, std::move(items)});
    showWnd();
  }

  void onLoad() override {
    dimBeneath();
    SetLookAndFeelWindow("Wnd/template15", Rect{0, 0, 520, 431});
    mRootFrame->centre();
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    Control& ok = elem("close_btn");
    ok.setPos(153, 303);
    ok.setSize(214, 79);
    ok.setImage("anNiu2_default");
    ok.setFont("ht_28_cc_stroke");
    ok.setTitleColour(colourNamed("navajowhite"));
    ok.setTitle(Localize_cns("TASK_EDIT_NODE_OPTION_CONFIRM"));
    ok.on(MOUSE_UP, {&ConfirmAwardFrame::onOk, this});
    CreateElem({
        richText("des_rd", {45, 90, 430, 65}),
        panel("bg_label", "tips_xinXiDi03", {20, 165, 480, 95}),
        control<IconRow<ItemIcon>>("items", {334, 176, 160, 72}),
        panel("icon_bg", "changDuDiTiao", {200, 188, 120, 45}),
        picture("icon", "zhuanShi", {190, 185, 42, 48}),
        label("icon_num", "ht_24_cc", {230, 191, 80, 30}).colour("darksalmon"),
    });
    // The gate may come or go while the award is open, so both the showing and the hiding of
    // windows lead to the check.
    whileShown(UI_SHOW, &ConfirmAwardFrame::waitForGate);
    whileShown(UI_HIDE, &ConfirmAwardFrame::waitForGate);
  }

  void onShow() override {
    BaseWnd::onShow();
    waitForGate();
    enter();
  }
  // The gate of the next chapter comes first, and one can see through it. The award enters behind it.
  void waitForGate() {
    // An alpha of 0 is also the record that the award has been waiting. It must be read before it
    // is set; otherwise the entrance could not be started just once, at the moment the gate goes.
    const bool hasWaited = mRootFrame->alpha() == 0, waits = WngMrg::getInstance().isVisible("ArchedDoorFrame");
    mRootFrame->setAlpha(waits ? 0 : 255);
    if (hasWaited && !waits) enter();
  }

  void onHide() override {
    BaseWnd::onHide();
    // Hiding may cut the zoom short, so the sequence is removed and the full scale restored.
    RemoveController(mRootFrame.get(), entrance);
    mRootFrame->setScale(1);
  }

  // refresh and onOk read the front of the queue and need at least one award in it.
  bool hasSubject() const override { return !acheList.empty(); }
  void forget() override { acheList.clear(); }

  // The next award enters, or the popup closes after the last.
  void onOk() {
    // The award on display is the front one, so it leaves first. The empty queue returns before
    // refresh, which would have no front to read.
    acheList.pop_front();
    if (acheList.empty()) return hideWnd();
    refresh();
    enter();
  }
  void refresh() override {
    const Award& award = acheList.front();
    const std::string stage = CampaignSystem::getInstance().getCampaignName(award.stage);
    elem("title").setTitle(Localize_cns(award.first ? "CAMPAIGN_SHOUGETONGGUAN" : "CAMPAIGN_XIANSHITONGGUAN"));
    AddRdContent(elem<RichDisplayer>("des_rd"),
                 Localize_cns(award.first ? "CAMPAIGN_SHOUTONGMIAOSHU" : "CAMPAIGN_XIANTONGMIAOSHU", stage));
    elem("icon_num").setTitle(std::to_string(award.diamonds));
    elem<IconRow<ItemIcon>>("items").show(award.items);
  }
  void enter() {
    // The button stays locked for the zoom of 200 ms and the hold of 2000 ms, about 2.2 seconds,
    // so a quick tap can't skip an award unseen.
    elem("close_btn").setEnabled(false);
    // A sequence that still runs is taken off first, or two of them would scale the same frame.
    RemoveController(mRootFrame.get(), entrance);
    mRootFrame->setScale(SMALL);
    Controller shown =
        GuiControllerSequence(mRootFrame.get(), CreateControllerScale(mRootFrame.get(), 1, ZOOM_MS, true, false),
                              CreateGuiControllerTime(mRootFrame.get(), HOLD_MS, false));
    shown.animation->onEnd = {[this] { elem("close_btn").setEnabled(true); }, this};
    entrance = shown.id;
  }

  struct Award {
    bool first;
    int diamonds, stage;
    std::vector<Prize> items;
  };
  // The front is the award on display, the others wait behind it in the order they came.
  std::deque<Award> acheList;
  int entrance = 0;
};

REGISTER_WND(ConfirmAwardFrame);

}  // namespace

void showConfirmAwardFrame(const std::string& type, int diamonds, int stage, std::vector<Prize> items) {
  windowOf<ConfirmAwardFrame>().addAwardInfo(type, diamonds, stage, std::move(items));
}
