/*
 * Lists friends or club members, those online first, and hands the id of the chosen one to the
 * caller's callback. The type given by the caller decides both which list is requested and which
 * is drawn; its titleOf gives each button a title and a grey state, and its mayChoose decides at
 * each team update whether the window stays. An update of either list draws the rows anew from the
 * one in use.
 */
#include "game/logic/ui/Common/ChooseMemberFrame.h"

#include <algorithm>

#include "game/logic/club/ClubSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Somebody for a free place, which may be gone when the hero comes back to the town.
struct ChooseMemberFrame final : SlideWnd, StaysOutOfTown {
  // Everything is stored before showWnd(), since the request and the rows depend on it. A new call
  // replaces the former callback, which is then not called.
  void setShowTypeAndCallBack(ChooseFrom type, Handler<int64_t> callback, ChooseTitle title, MayChoose may) {
    saveShowType = type;
    saveCallBack = std::move(callback);
    titleOf = title;
    mayChoose = may;
    showWnd();
  }

  void onLoad() override {
    buildScreen("UNION_WAR_TITLE4", Layer::Top);
    mRootFrame->setModal(false);
    CreateElem({
        panel("bg_label", "tips_xinXiDi", {20, 80, 600, 740}),
        scroll("scroll", {20, 90, 600, 720}),
    });
    players.create(
        elem<Scroll>("scroll"), {.row = {600, 110}, .gap = 10, .below = -10, .none = "CHOOSE_NOBODY"},
        {
            panel("player_wnd", "wuPinhengTiao", {10, 0, 580, 110}),
            control<UIPetIconBox>("head", {10, 10, 90, 90}).in("player_wnd").untouched(),
            label("name", "ht_24_lc_stroke", {130, 10, 310, 30}).fits().in("player_wnd"),
            label("lv", "ht_20_lc", {130, 40, 310, 30}).in("player_wnd").colour("navajowhite"),
            button("choose_btn", "anNiu13_default", {450, 10, 116, 90}).in("player_wnd").inFont("ht_24_cc_stroke"),
        },
        {&ChooseMemberFrame::fillRow, this});
    players.on("choose_btn", {&ChooseMemberFrame::choose, this});
    refreshOn(GET_CLUB_MENBER_LIST, FRIEND_LIST_UPDATE);
    whileShown(TEAM_INFO_UPDATE, &ChooseMemberFrame::onTeam);
  }

  void askServer() override {
    // Any type other than CHOOSE_FRIEND means the club. refresh() splits in the same way, and the
    // two must agree, or the list drawn would not be the one asked for.
    saveShowType == CHOOSE_FRIEND ? Send<C2G_FRIEND_INFO_REQUEST>() : Send<C2G_FACTION_MEMBER_REFRESH>();
  }

  void refresh() override {
    std::vector<PersonRecord> all = saveShowType == CHOOSE_FRIEND ? FriendSystem::getInstance().getFriendInfoList()
                                                                  : ClubSystem::getInstance().getClubMenberList();
    // std::greater puts true before false, and the stable sort keeps the given order within both
    // groups: A off, B on, C off, D on becomes B, D, A, C.
    std::ranges::stable_sort(all, std::greater(), &PersonRecord::isOnline);
    players.show(std::move(all));
  }

  // The hero's team has changed, or he is in another one now.
  void onTeam() { mayChoose() ? refresh() : slideOut(); }

  void fillRow(ElemList& elems, const PersonRecord& player) {
    showHead(elems.get<UIPetIconBox>("head"), player, saveShowType == CHOOSE_LEGION_MEMBER);
    elems.get("head").setGrey(!player.isOnline);
    elems.get("name").setTitle(player.roleName);
    elems.get("lv").setTitle(levelText(player.level));
    const ChooseLabel label = titleOf(player);
    elems.get("choose_btn").setTitle(Localize_cns(label.title));
    elems.get("choose_btn").setGrey(label.isGrey);
  }

  void choose(const PersonRecord& player) {
    refuseHaste();
    // The window leaves before the callback runs, so that a callback which opens this window again
    // doesn't have it slid out right afterwards.
    slideOut();
    saveCallBack(player.roleId);
  }

  // These defaults last until the first call of setShowTypeAndCallBack(), which replaces all four
  // settings.
  ChooseFrom saveShowType = CHOOSE_FRIEND;
  Handler<int64_t> saveCallBack;
  ChooseTitle titleOf = CHOOSE;
  MayChoose mayChoose = ALWAYS;
  RecordList<PersonRecord> players;
};

REGISTER_WND(ChooseMemberFrame);

}  // namespace

void showChooseMemberFrame(ChooseFrom type, Handler<int64_t> callback, ChooseTitle title, MayChoose mayChoose) {
  windowOf<ChooseMemberFrame>().setShowTypeAndCallBack(type, std::move(callback), title, mayChoose);
}
