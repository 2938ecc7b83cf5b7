#include "game/logic/ui/Friend/FriendsFrame.h"

#include <set>
#include <utility>

#include "game/logic/bonds/CombatTeam.h"
#include "game/logic/bonds/TeacherSystem.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/mail/MailSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/ui/Bonds/TeacherAwardFrame.h"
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
  void init() override {
    RegisterEvent(MESSAGE_LIST_UPDATE, &FriendsFrame::onTalks, this);
    RegisterEvent(FRIEND_ASKED, &FriendsFrame::onAsked, this);
    RegisterEvent(MAIL_LIST, &FriendsFrame::onMail, this);
    RegisterEvent(QUERY_APPLY_LIST, &FriendsFrame::onApplies, this);
    RegisterEvent(TEACHER_QUERY_LIST, &FriendsFrame::onPupils, this);
  }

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
    if (std::ranges::any_of(MailSystem::getInstance().getMailList(), &MailRecord::waits)) addIconMsg("youjian");
    if (GuideSystem::getInstance().isBtnTips(FRIEND_MSG_TIPS)) addIconMsg("haoyou");  // he may have seen only requests
    for (const std::string& page : std::exchange(missed, {})) addIconMsg(page);
  }

  void refresh() override {
    hidePlayerWnd();
    updateFrameInfo("", 0);
    PagedWnd::refresh();
    removeIconMsgInfoByType(chosenPage());
    if (chosenPage() == "haoyou") isAsked = false;
    elem("getEmailBtn").setVisible(chosenPage() == "youjian");
    showWhetherMailWaits();
  }
  void showWhetherMailWaits() {
    elem("getEmailBtn").setGrey(std::ranges::none_of(MailSystem::getInstance().getMailList(), &MailRecord::waits));
  }

  void playerHeroAction(int index) override {
    constexpr int NOBODY_ASKS = 5;  // players whom he might ask are suggested below
    elem("empty").setPos(SCENE.x, index == NOBODY_ASKS ? SCENE.y - 66 : SCENE.y);
    elem<EmptyScene>("empty").leave();  // each time he runs in anew
    elem<EmptyScene>("empty").enter(Localize_cns("FRAME_EMPTY_TIPS" + std::to_string(index)));
  }

  void hidePlayerWnd() override { elem<EmptyScene>("empty").leave(); }
  void refreshFrame() override { refresh(); }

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

  void tellNotReady(const Entry& page) override {
    const auto* stage = CampaignSystem::getInstance().config(functionOf(opCombatTeam::function).stage);
    if (page.name != "zhandui" || !stage) return;
    tip("GUIDE_TIPS_XIAYIGONGNENG", Localize_cns(page.titleKey), stage->indexName);
  }

  // --- icons on the map, for what has come while nobody looked
  void onAsked() {  // the tip is soon gone, and the menu's red dot may have been there before
    isAsked = !isVisible() || chosenPage() != "haoyou";
    addIconMsg("haoyou");
  }
  void onTalks() {  // they may have come before he did, or been read elsewhere
    if (GuideSystem::getInstance().isBtnTips(FRIEND_MSG_TIPS)) return addIconMsg("haoyou");
    if (!isAsked) removeIconMsgInfoByType("haoyou");
  }
  void onMail() {
    int64_t newest = 0;
    for (const MailRecord& mail : MailSystem::getInstance().getMailList())
      if (mail.waits()) newest = std::max(newest, mail.id);
    if (std::exchange(newestMail, std::max(newest, newestMail)) < newest) addIconMsg("youjian");
  }
  void onApplies() {
    if (GuideSystem::getInstance().isBtnTips(COMBAT_TEAM_APPLY_TIPS)) addIconMsg("zhandui");
  }
  void onPupils() {
    if (GuideSystem::getInstance().isBtnTips(TEACHER_TIPS)) addIconMsg("teachStu");
  }
  void addIconMsg(const std::string& page) {
    if (isVisible() && page != chosenPage()) missed.insert(page);
    if (isVisible() || icons.contains(page)) return;
    const auto open = [this, page] {
      icons.erase(page);
      if (page == "haoyou" && isAsked) friendPage = "haoyou_windowcheckBox4";  // the requests
      showFriendsFrame(page);
    };
    icons[page] = MsgSystem::AddIconMsg(Localize_cns(Entry::find(page)->titleKey), {open, this});
  }
  void removeIconMsgInfoByType(const std::string& page) {
    if (const int* icon = valueAt(icons, page)) MsgSystem::RemoveIconMsg(*icon);
    icons.erase(page);
    missed.erase(page);
  }

  void onClickGetEmailAll() {
    if (MailSystem::getInstance().getMailList().empty()) return tip("GET_EMAIL_NULL");
    Send<C2G_EMAIL_ALL>();
  }

  std::map<std::string, int> icons;  // by the page that they lead to
  std::set<std::string> missed;      // pages to which something has come while he looked at another one
  int64_t newestMail = 0;            // that the player has been told of
  bool isAsked = false;              // to be a friend or in a group, and he has not looked since
  int saveAwardBtnType = 0;
  std::string wanted;  // by the way that leads here
};

REGISTER_WND(FriendsFrame, {.init = true});
const WayPage WAY("FriendsFrame", [](int page) {
  constexpr int TO_SCHOOL = 1;
  windowOf<FriendsFrame>().wanted = page == TO_SCHOOL ? "teachStu" : "haoyou";
});
const RegisterMenuButton SOCIAL({.menu = "SecondMenuFrame",
                                 .name = "social",
                                 .titleKey = "MENU_SOCIAL",
                                 .image = "touXiang_social",
                                 .order = 7,
                                 .window = "FriendsFrame",
                                 .tips = "friend email teacher combaTeamApply",
                                 .open = [] { showFriendsFrame(std::exchange(windowOf<FriendsFrame>().wanted, "")); }});

}  // namespace

void showFriendsFrame(const std::string& tab) {
  auto& window = windowOf<FriendsFrame>();
  window.choosePage(tab);
  window.showOutOf(OPENER);
}
