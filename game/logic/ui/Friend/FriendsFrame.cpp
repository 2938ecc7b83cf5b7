#include "game/logic/ui/Friend/FriendsFrame.h"

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/mail/MailSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/net/Friend.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int TEAM_STAGE = 1033;

// Everything between the hero and other players, a page for each tab.
struct FriendsFrame final : PagedWnd<SocialWindowBase>, SocialHub {
  void init() override {
    RegisterEvent(MESSAGE_UPDATE, &FriendsFrame::onMessage, this);
    RegisterEvent(MAIL_LIST, &FriendsFrame::onMail, this);
  }

  void onLoad() override {
    buildScreen("SHE_JIAO");
    mRootFrame->setLayer(Layer::Top);
    CreateElem({
        button("getEmailBtn", "anNiu2_default", {213, 868, 214, 79}, &FriendsFrame::onClickGetEmailAll)
            .says("GET_EMAIL_ALL"),
        control<EmptyScene>("empty",
                            {0, 230, 640, 480}),  // behind the pages: some show more than the list it stands for
    });
    buildPages(*this, {14, 74, 612, 58}, {20, 144, 600, 712});
    followKeyboard();
  }

  void onShow() override {
    PagedWnd::onShow();
    Send<C2G_FRIEND_INFO_REQUEST>();
  }

  void onHide() override {
    hidePlayerWnd();
    PagedWnd::onHide();
    mRootFrame->centre();  // the keyboard may still be up
  }

  void refresh() override {
    hidePlayerWnd();
    PagedWnd::refresh();
    removeIconMsgInfoByType(chosenPage());
    elem("getEmailBtn").setVisible(chosenPage() == "youjian");
  }

  void playerHeroAction(int index) override {
    elem<EmptyScene>("empty").enter(Localize_cns("FRAME_EMPTY_TIPS" + std::to_string(index)));
  }

  void hidePlayerWnd() override { elem<EmptyScene>("empty").leave(); }
  void refreshFrame() override { refresh(); }

  void tellNotReady(const Entry& page) override {
    const auto* stage = CampaignSystem::getInstance().config(TEAM_STAGE);
    if (page.name != "zhandui" || !stage || isTeamOpen(*this)) return PagedWnd::tellNotReady(page);
    tip("GUIDE_TIPS_XIAYIGONGNENG", Localize_cns(page.titleKey), stage->indexName);
  }
  static bool isTeamOpen(SocialHub&) { return CampaignSystem::getInstance().isCampaignPass(TEAM_STAGE); }

  // --- icons on the map, for what has come while nobody looked
  void onMessage(const MessageUpdate& update) {
    const bool isOwn = update.messageInfo.roleId == GetHeroProperty(HERO_ID);
    if (!isOwn && !WngMrg::getInstance().isVisible("FriendChatFrame")) addIconMsg("haoyou");
  }
  void onMail() {
    int64_t newest = 0;
    for (const MailRecord& mail : MailSystem::getInstance().getMailList())
      if (mail.status == UnReadNoGet) newest = std::max(newest, mail.id);
    if (std::exchange(newestMail, std::max(newest, newestMail)) < newest) addIconMsg("youjian");
  }
  void addIconMsg(const std::string& page) {
    if (isVisible() || icons.contains(page)) return;
    icons[page] = MsgSystem::AddIconMsg({[this, page] {
                                           icons.erase(page);
                                           showFriendsFrame(page);
                                         },
                                         this});
  }
  void removeIconMsgInfoByType(const std::string& page) {
    if (const int* icon = valueAt(icons, page)) MsgSystem::RemoveIconMsg(*icon);
    icons.erase(page);
  }

  void onClickGetEmailAll() {
    if (MailSystem::getInstance().getMailList().empty()) return tip("GET_EMAIL_NULL");
    Send<C2G_EMAIL_ALL>();
  }

  std::map<std::string, int> icons;  // by the page that they lead to
  int64_t newestMail = 0;            // that the player has been told of
};

const RegisterPage<SocialWindowBase> COMING[] = {
    RegisterPage<SocialWindowBase>({.name = "zhandui", .titleKey = "QI_SHI_TUAN", .order = 2}),
    RegisterPage<SocialWindowBase>({.name = "mate",
                                    .titleKey = "MATE_TITLE",
                                    .order = 4,
                                    .isOffered = [](SocialHub&) { return RoleSystem::chenkFunctionIsOpen("marry"); }}),
    RegisterPage<SocialWindowBase>({.name = "teachStu", .titleKey = "TEACHER_STUDENT_TITILE1", .order = 5}),
};

REGISTER_WND(FriendsFrame, {.init = true, .stopsHero = true});
const RegisterMenuButton SOCIAL({.menu = "SecondMenuFrame",
                                 .name = "social",
                                 .titleKey = "MENU_SOCIAL",
                                 .image = "touXiang_social",
                                 .order = 7,
                                 .window = "FriendsFrame",
                                 .tips = "friend email",
                                 .open = [] { showFriendsFrame(); }});

}  // namespace

void showFriendsFrame(const std::string& tab) {
  auto& window = windowOf<FriendsFrame>();
  window.choosePage(tab);
  window.showOutOf("SecondMenuFrame/social");
}
