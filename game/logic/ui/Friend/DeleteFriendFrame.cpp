/*
 * Asks for one confirming click before a friend or a stored talk is deleted.
 * showDeleteFriendFrame() hands over the kind and the player, refresh() names him and, for a
 * friend, the closeness that will be lost, and the button carries the deletion out and hides the
 * window. The kind decides at each step which part of FriendSystem is used.
 */
#include "game/logic/ui/Friend/DeleteFriendFrame.h"

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct DeleteFriendFrame final : BaseWnd {
  void setDeleteTypeAndShow(DeleteType type, int64_t player) {
    // Both fields are set before showWnd(), since hasSubject() takes an id of 0 as nobody and
    // refresh() reads both.
    deleteType = type;
    friendIdToDelete = player;
    showWnd();
  }
  bool hasSubject() const override { return friendIdToDelete; }

  void onLoad() override {
    dimBeneath();
    SetFrameSize2(*mRootFrame, 340, 240, 150, 360, "JGGtongYongHeiDi");
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true);
    SetDoModelAutoClose(true);
    bAutoReshow = false;  // without the list whose row it belongs to
    CreateElem({
        label("name", "ht_24_cc", {20, 28, 300, 40}).fits(),
        button("delete_btn", "anNiu2_default", {50, 80, 240, 80}, &DeleteFriendFrame::onDeleteFriendBtnClick),
        richText("loss", {20, 168, 300, 52}),
    });
    elem<RichDisplayer>("loss").setCentred(true, true);
  }

  void refresh() override {
    elem("delete_btn").setTitle(Localize_cns(deleteType == DELETE_FRIEND ? "DELETE_FRIEND" : "DELETE_CHAT"));
    // Only the lookup that fits the kind is made, so at most one of lost and talk is set. Both are
    // null if the player is no longer found, and the code below copes with that.
    const PersonRecord* lost =
        deleteType == DELETE_FRIEND ? FriendSystem::getInstance().getFriendInfo(friendIdToDelete) : nullptr;
    const FriendTalk* talk =
        deleteType == DELETE_TALK ? FriendSystem::getInstance().getFriendMessage(friendIdToDelete) : nullptr;
    elem("name").setTitle(lost ? lost->roleName : talk ? talk->partner.roleName : "");
    // The warning appears only for a friend whose closeness is not 0; a talk has none to lose.
    AddRdContent(elem<RichDisplayer>("loss"),
                 lost && lost->friendShip ? Localize_cns("DELETE_FRIEND_LOSS", lost->friendShip) : "",
                 {.defalut_font = "ht_18_cc", .default_color = "navajowhite"});
  }

  void onDeleteFriendBtnClick() {
    refuseHaste();
    deleteType == DELETE_FRIEND ? FriendSystem::deleteFriend(friendIdToDelete)
                                : FriendSystem::getInstance().deleteChatInfoByID(friendIdToDelete);
    hideWnd();
  }

  DeleteType deleteType = DELETE_FRIEND;
  int64_t friendIdToDelete = 0;
};

REGISTER_WND(DeleteFriendFrame);

}  // namespace

void showDeleteFriendFrame(DeleteType type, int64_t player) {
  windowOf<DeleteFriendFrame>().setDeleteTypeAndShow(type, player);
}
