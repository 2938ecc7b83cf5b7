/*
 * Runs the social window, which gives each tab a page and owns the pieces the pages share: the
 * empty scene, the button for all mails, the award button and its explanation. A caller picks the
 * page on the window object before showing it, so showFriendsFrame and showFriendRequests store
 * their choice first and open afterwards. On refresh the shared pieces are reset, the base class
 * refreshes, and then the parts that depend on the chosen page are set. Pages reach back through
 * the SocialHub methods to change the scene, the award button or to refresh the whole window.
 */
#include "game/logic/ui/Friend/FriendsFrame.h"

#include <utility>

#include "game/logic/bonds/CombatTeam.h"
#include "game/logic/bonds/TeacherSystem.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/mail/MailSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/ui/Bonds/TeacherAwardFrame.h"
#include "game/logic/ui/Friend/FriendLetters.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/net/Friend.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr Rect SCENE{86, 205, 478, 510};  // in the middle
constexpr auto OPENER = "SecondMenuFrame/social";

// Everything between the hero and other players, a page for each tab.
struct FriendsFrame final : PagedWnd<SocialWindowBase>, SocialHub {
  void init() override { FriendLetters::getInstance(); }  // which hears of things before it is first shown

  void onLoad() override {
    buildScreen("SHE_JIAO", {.look = "Wnd/template12", .size = {650, 920}, .back = "BUTTON_CLOSE"});
    mRootFrame->setLayer(Layer::Top);
    CreateElem({
        button("getEmailBtn", "anNiu2_default", {218, 828, 214, 79}, &FriendsFrame::onClickGetEmailAll)
            .says("GET_EMAIL_ALL"),
        button("award_btn", "anNiu2_default", {198, 828, 254, 79}, &FriendsFrame::onClickAWard),
        button("explain_btns", "TKZTshuoMing", {135, 842, 50, 50}, &FriendsFrame::onOpenExplain),
        control<EmptyScene>("empty", SCENE),  // behind the pages: some show more than the list it stands for
    });
    elem<EmptyScene>("empty").top = 0;
    addRedDot(elem("award_btn"));
    whileShown(BTN_TIPS_UPDATE, &FriendsFrame::showAwardDot);
    // Changes to mails touch only the grey state of the button, while the events below refresh the
    // whole window.
    for (const auto& change : {MAIL_LIST, MAIL_READ}) whileShown(change, &FriendsFrame::showWhetherMailWaits);
    refreshOn(MESSAGE_LIST_UPDATE, STRANGER_LIST_UPDATE);
    buildPages(*this, {19, 70, 612, 58}, {25, 136, 600, 684});
    opensAnew = false;
    marries = RoleSystem::chenkFunctionIsOpen("marry");
    beginsAnew = true;
    opensFrom = OPENER;
    followKeyboard();
  }

  void askServer() override { Send<C2G_FRIEND_INFO_REQUEST>(); }

  void onHide() override {
    hidePlayerWnd();
    PagedWnd::onHide();
    mRootFrame->centre();  // the keyboard may still be up
    FriendLetters::getInstance().lookAt("");
  }

  // The scene and award buttons are put away before the base class refreshes, so that what an
  // earlier page left goes and what is set during that call stays. The other order would wipe it.
  void refresh() override {
    hidePlayerWnd();
    updateFrameInfo("", 0);
    PagedWnd::refresh();
    FriendLetters::getInstance().lookAt(chosenPage());
    elem("getEmailBtn").setVisible(chosenPage() == "youjian");
    showWhetherMailWaits();
  }
  void showWhetherMailWaits() {
    // With an empty list none_of is true, so the button is grey without mails as well as when none
    // of them waits.
    elem("getEmailBtn").setGrey(std::ranges::none_of(MailSystem::getInstance().getMailList(), &MailRecord::waits));
  }

  void playerHeroAction(int index) override {
    constexpr int NOBODY_ASKS = 5;  // players whom he might ask are suggested below
    // For index 5 the scene moves up from y 205 to 139 and leaves room below; any other index puts
    // it back, as the element keeps its position between calls.
    elem("empty").setPos(SCENE.x, index == NOBODY_ASKS ? SCENE.y - 66 : SCENE.y);
    elem<EmptyScene>("empty").leave();  // each time he runs in anew
    elem<EmptyScene>("empty").enter(Localize_cns("FRAME_EMPTY_TIPS" + std::to_string(index)));
  }

  void hidePlayerWnd() override { elem<EmptyScene>("empty").leave(); }
  void refreshFrame() override { refresh(); }

  // Type 0 hides both buttons and leaves the title alone, which is how refresh clears them. Any
  // other type shows them and is kept for onClickAWard, which passes it on.
  void updateFrameInfo(const char* award_btn_title, int award_btn_Type) override {
    saveAwardBtnType = award_btn_Type;
    for (const char* name : {"award_btn", "explain_btns"}) elem(name).setVisible(award_btn_Type);
    if (award_btn_Type) elem("award_btn").setTitle(Localize_cns(award_btn_title));
    showAwardDot();
  }
  void showAwardDot() {
    elem("award_btn").child("btnTips")->setVisible(GuideSystem::getInstance().isBtnTips(TEACHER_PRIZE_TIPS));
  }
  void onClickAWard() { showTeacherAwardFrame(saveAwardBtnType); }
  void onOpenExplain() { showRules("teacherSystemTips"); }

  // Speaks up only for the page "zhandui", and only if a stage is configured for its function; the
  // tip then names the page and that stage.
  void tellNotReady(const Entry& page) override {
    const auto* stage = CampaignSystem::getInstance().config(functionOf(opCombatTeam::function).stage);
    if (page.name != "zhandui" || !stage) return;
    tip("GUIDE_TIPS_XIAYIGONGNENG", Localize_cns(page.titleKey), stage->indexName);
  }

  void onClickGetEmailAll() {
    // With no mail at all the player gets a tip and nothing is sent to the server.
    if (MailSystem::getInstance().getMailList().empty()) return tip("GET_EMAIL_NULL");
    Send<C2G_EMAIL_ALL>();
  }

  int saveAwardBtnType = 0;
  std::string wanted;  // by the way that leads here
};

REGISTER_WND(FriendsFrame, {.init = true});
// Only notes the page: 1 leads to "teachStu", any other number to "haoyou". The menu button below
// picks the note up when it opens the window.
const WayPage WAY("FriendsFrame", [](int page) {
  constexpr int TO_SCHOOL = 1;
  windowOf<FriendsFrame>().wanted = page == TO_SCHOOL ? "teachStu" : "haoyou";
});
// std::exchange empties the note while reading it, so a choice made by a way counts for one
// opening and does not stick to later presses of the button.
const RegisterMenuButton SOCIAL({.menu = "SecondMenuFrame",
                                 .name = "social",
                                 .titleKey = "MENU_SOCIAL",
                                 .image = "touXiang_social",
                                 .order = 7,
                                 .window = "FriendsFrame",
                                 .tips = "friend email teacher combaTeamApply",
                                 .open = [] { showFriendsFrame(std::exchange(windowOf<FriendsFrame>().wanted, "")); }});

}  // namespace

void showFriendRequests() {
  // Has to be the name under which the page of requests is registered, and is set before the
  // window opens on its default tab "haoyou".
  windowOf<FriendsFrame>().friendPage = "haoyou_windowcheckBox4";
  showFriendsFrame();
}

void showFriendsFrame(const std::string& tab) {
  auto& window = windowOf<FriendsFrame>();
  window.choosePage(tab);
  window.showOutOf(OPENER);
}
