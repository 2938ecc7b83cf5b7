#include "game/logic/ui/Friend/FriendsFrame.h"

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/mail/MailSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/Friend.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int TEAM_STAGE = 1033;
constexpr struct {
  const char *name, *titleKey;
} TABS[] = {{"haoyou", "HAOYOU"},
            {"zhandui", "QI_SHI_TUAN"},
            {"youjian", "YOUJIAN"},
            {"mate", "MATE_TITLE"},
            {"teachStu", "TEACHER_STUDENT_TITILE1"}};

// Everything between the hero and other players, a page for each tab.
struct FriendsFrame final : UnfoldWnd, SocialHub {
  void setFriendsFramePage(const std::string& tab) {
    curCheck = tab;
    isVisible() ? refresh() : showOutOf("SecondMenuFrame/social");
  }

  void onLoad() override {
    buildScreen("SHE_JIAO");
    mRootFrame->setLayer(Layer::Top);
    elem("return").setTitle(Localize_cns("BUTTON_CLOSE"));
    CreateElem({
        tab("tab", &FriendsFrame::onOpenFrame),
        button("getEmailBtn", "anNiu2_default", {213, 868, 214, 79}, &FriendsFrame::onClickGetEmailAll)
            .says("GET_EMAIL_ALL"),
        control<EmptyScene>("empty",
                            {0, 230, 640, 480}),  // behind the pages: some show more than the list it stands for
    });
    float x = 14;
    for (const auto& [name, titleKey] : TABS) {
      CreateElem({checkBox(name, "anNiu_tab", {x, 74, 118, 58}).says(titleKey)});
      elem<Tab>("tab").addItem(elem<CheckBox>(name));
      if (const auto* make = valueAt(SocialPage::all(), std::string(name)))
        controlTable[name] = (*make)(*mRootFrame, std::string(name) + "_window", {20, 144, 600, 712}, *this);
      x += 123;
    }
    elem("mate").setVisible(RoleSystem::chenkFunctionIsOpen("marry"));
    followKeyboard();
  }
  void onUnLoad() override { controlTable.clear(); }

  void onShow() override {
    UnfoldWnd::onShow();
    Send<C2G_FRIEND_INFO_REQUEST>();
  }

  void onHide() override {
    hidePlayerWnd();
    for (const auto& [name, page] : controlTable) page->hideWindow();
    curCheck.clear();
    UnfoldWnd::onHide();
    mRootFrame->centre();  // the keyboard may still be up
  }

  void refresh() override {
    if (curCheck.empty()) curCheck = TABS[0].name;
    hidePlayerWnd();
    for (const auto& [name, page] : controlTable)
      if (name != curCheck) page->hideWindow();
    for (size_t i = 0; i < std::size(TABS); ++i)
      if (TABS[i].name == curCheck) elem<Tab>("tab").select(int(i));
    elem("getEmailBtn").setVisible(curCheck == "youjian");
    setRefusal(elem("zhandui"), !CampaignSystem::getInstance().isCampaignPass(TEAM_STAGE),
               {&FriendsFrame::onClickTeamTips, this});
    if (const auto page = controlTable.find(curCheck); page != controlTable.end()) page->second->showWindow();
  }

  void playerHeroAction(int index) override {
    elem<EmptyScene>("empty").enter(Localize_cns("FRAME_EMPTY_TIPS" + std::to_string(index)));
  }

  void hidePlayerWnd() override { elem<EmptyScene>("empty").leave(); }
  void refreshFrame() override { refresh(); }

  void onOpenFrame(const GuiArgs& args) {
    const std::string chosen = TABS[size_t(args.index)].name;
    controlTable.contains(chosen) ? void(curCheck = chosen) : tellNotOpen();
    refresh();
  }

  void onClickTeamTips() {
    if (const auto* stage = CampaignSystem::getInstance().config(TEAM_STAGE))
      tip("GUIDE_TIPS_XIAYIGONGNENG", Localize_cns("QI_SHI_TUAN"), stage->indexName);
  }

  void onClickGetEmailAll() {
    if (MailSystem::getInstance().getMailList().empty()) return tip("GET_EMAIL_NULL");
    Send<C2G_EMAIL_ALL>();
  }

  std::string curCheck;  // the chosen tab
  std::map<std::string, Own<SocialWindowBase>> controlTable;
};

REGISTER_WND(FriendsFrame, {.stopsHero = true});
const RegisterMenuButton SOCIAL({.menu = "SecondMenuFrame",
                                 .name = "social",
                                 .titleKey = "MENU_SOCIAL",
                                 .image = "touXiang_social",
                                 .order = 7,
                                 .window = "FriendsFrame",
                                 .tips = "friend",
                                 .open = [] { showFriendsFrame(); }});

}  // namespace

void showFriendsFrame(const std::string& tab) { windowOf<FriendsFrame>().setFriendsFramePage(tab); }
