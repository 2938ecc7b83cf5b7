// Friends whom the platform knows: the player invites them, and gets a prize for every few who were.

#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Friend/SocialConfirmFrame.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Invite.h"
#include "launch/define.h"
#include "launch/framework/SdkHelper.h"
#include "rules/Invites.h"
#include "rules/Tables.h"

namespace {

constexpr int NOBODY = 5;
constexpr float PANEL = 190;
constexpr Event<Value> FRIENDS_INFO{"FBInviteFriendsInfo"};
constexpr Event<G2C_ROLE_INVITE_FRIEND_LIST> ROLE_INVITE_LIST{"ROLE_INVITE_LIST"};

// Turns the server's message into an event, so the page can listen just while it is shown.
ON_SERVER_MESSAGE(G2C_ROLE_INVITE_FRIEND_LIST, announce<ROLE_INVITE_LIST>);

struct PlatformFriend {
  std::string name, id;
};

// Brings together two answers: the platform tells which friends there are, the server which names
// were invited. They may come in either order, since each one redraws the rows with what is known
// by then.
struct SocialFaceBookWindow final : FriendPage {
  using FriendPage::FriendPage;

  void onLoad() override {
    const float foot = content().h() - PANEL;
    CreateElem({
        scroll("facebook_friend", {0, 0, content().w(), foot}),
        area("prizes", {0, foot, content().w(), PANEL}),
        label("inviteCount", "ht_20_lc", {8, 0, 580, 36}).in("prizes").colour("gold"),
        scroll("tiers", {0, 40, content().w(), PANEL - 40}).in("prizes"),
    });
    friends.create(elem<Scroll>("facebook_friend"), {.row = {600, 115}},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 600, 115}),
                       picture("head_frame", "kuang_1", {10, 10, 94, 94}).untouched(),
                       picture("head", "pet_3015", {14, 14, 86, 86}).untouched(),
                       richText("name", {116, 12, 296, 62}),
                       label("invited", "ht_20_lc", {116, 76, 290, 30}).says("FACEBOOK_YIYAOQING").colour("red"),
                       button("invite", "anNiu2_default", {420, 26, 164, 64}).says("FACEBOOK_INVITE"),
                   },
                   {&SocialFaceBookWindow::fillRow, this});
    friends.on("invite", {&SocialFaceBookWindow::onChatBtnClick, this});
    tiers.create(elem<Scroll>("tiers"), {.row = {110, 140}, .across = true},
                 {
                     label("num", "ht_18_cc", {0, 0, 110, 30}),
                     control<ItemIcon>("prize", {23, 32, 64, 64}),
                     label("name", "ht_16_cc_stroke", {0, 100, 110, 20}).untouched(),
                     label("count", "ht_16_cc_stroke", {0, 120, 110, 20}).untouched(),
                     picture("reached", "gouXuan_c_default", {66, 30, 44, 44}).untouched(),
                 },
                 {&SocialFaceBookWindow::fillTier, this});
    whileShown(FRIENDS_INFO, &SocialFaceBookWindow::onRecvFriendList);
    whileShown(ROLE_INVITE_LIST, &SocialFaceBookWindow::onRecvInviteList);
  }

  void onShow() override {
    // The exchange returns the old value, so the first call after a hide goes on to ask and
    // further calls stop here.
    if (std::exchange(recvList, true)) return;
    Send<C2G_ROLE_INVITE_FRIEND_LIST>();
    SdkHelper::getInstance().callSdk("FBInviteFriendsInfo", "");
  }

  // Dropping both lists along with the flag makes the next showing ask again, so invitations made
  // in between are counted.
  void onHide() override {
    recvList = false;
    known.clear();
    inviteList.clear();
  }

  void refresh() override {
    friends.show(known);
    tiers.show(tableRows<InviteFriendPrize>("Friend/InviteFriendPrize.csv"));
    elem("inviteCount").setTitle(Localize_cns("YINGJINGYAOQING", int(inviteList.size())));
    // The count and the prizes stay hidden until the platform has named at least one friend, even
    // if the server's list is already here.
    elem("prizes").setVisible(!known.empty());
    hub.standIn(known.empty(), NOBODY);
  }

  void fillRow(ElemList& row, const PlatformFriend& each) {
    // Compared by name and not by id, because names are what the server is sent after an
    // invitation and what its list is matched on.
    const bool invited = contains(inviteList, each.name);
    AddRdContent(row.get<RichDisplayer>("name"), XmlConverter::escape(each.name));
    row.get("invited").setVisible(invited);
    row.get("invite").setEnabled(!invited);
  }

  void fillTier(ElemList& row, const InviteFriendPrize& tier) {
    row.get("num").setTitle(Localize_cns("YAOQINGJIANGLI", tier.num));
    // A tier has room for one icon, so only its first prize is shown.
    if (!tier.prize.empty()) showPrize(row, tier.prize.front());
    // The mark includes the exact number: with 5 names in the list, a tier that asks for 5 is
    // reached.
    row.get("reached").setVisible(int(inviteList.size()) >= tier.num);
  }

  static void showPrize(ElemList& row, const Prize& prize) {
    row.get<ItemIcon>("prize").show(prize.entry, prize.quality);
    // An entry found among the pets is shown without a count; anything else gets one.
    const bool isPet = PetSystem::getInstance().config(prize.entry);
    row.get("count").setTitle(isPet ? "" : countText(prize.count));
    showItemName(row.get("name"), prize.entry);
  }

  // The platform tells its friends as a JSON list, and anything else when it knows none.
  void onRecvFriendList(const Value& answer) {
    // Cleared first, so a repeated answer replaces the list instead of adding to it.
    known.clear();
    // Text that cannot be read as JSON becomes an empty Value, and the page then stands as one
    // without friends.
    const Value list = readJson(format("%s", answer)).value_or(Value());
    for (const Value& each : list.items()) known.push_back({format("%s", each["name"]), format("%s", each["id"])});
    // Goes through the hub to refresh the whole window, which puts the empty scene away before
    // this page decides anew whether it is needed.
    hub.refreshFrame();
  }

  void onChatBtnClick(const PlatformFriend& each) {
    const std::string game = SdkHelper::getInstance().getStringConfigDef("GameName");
    // The first part of the pair goes to the SDK unchanged once the player agrees; the second, the
    // name, serves the question and the later message to the server.
    showSocialConfirmFrame(
        "fbYaoqing",
        {SdkHelper::formatSdkArgs({{"text", Localize_cns("FACEBOOK_SHARE_MIAOSHU", game)}, {"ids", each.id}}),
         each.name});
  }

  void onRecvInviteList(const G2C_ROLE_INVITE_FRIEND_LIST& list) {
    // The message carries a type, and lists of invitations made by other means must not mix with
    // these names.
    if (list.inviteType != faceBook) return;
    inviteList = list.inviteList;
    // Redraws just this page, since the invited names affect its rows, tiers and count.
    refresh();
  }

  bool recvList = false;  // both lists have been asked for
  std::vector<PlatformFriend> known;
  std::vector<std::string> inviteList;
  RecordList<PlatformFriend> friends;
  RecordList<InviteFriendPrize> tiers;
};

// The page is there where the platform knows friends of the player.
bool knowsFriends(SocialHub&) {
  // Both must hold: the launcher's GAME_FRESH is off and the SDK's configuration switches the
  // invitations on.
  return !launcher().GAME_FRESH && SdkHelper::getInstance().getBoolConfigDef("InviteFacebook");
}
const RegisterPage<SocialFaceBookWindow> INVITE(
    {.name = "haoyou_windowcheckBox6", .titleKey = "TEAM_BUTTON_FRIEND", .order = 6, .isOffered = &knowsFriends});

}  // namespace
