/*
 * Shows friends or club members, those online first, and hands the chosen one's id to a callback.
 * The caller sets the kind of list and the callback in one call, which also shows the window.
 * refresh() takes a copy of the list into `players`, and the rows refer to it by index, so
 * reordering it and refreshing the rows belong together.
 */
#include "game/logic/ui/Item/ItemBeiBaoFrame/ChooseMemberFrame.h"

#include <algorithm>

#include "game/logic/club/ClubSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UIScrollList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

class ChooseMemberFrame final : public SlideWnd, public wnd::ChooseMemberFrame {
  void setShowTypeAndCallBack(ChooseFrom type, Handler<int64_t> callback) override {
    // Both are set before showWnd, since onShow already reads the type.
    saveShowType = type;
    saveCallBack = std::move(callback);
    showWnd();
  }

  void onLoad() override {
    buildScreen("UNION_WAR_TITLE4", Layer::Top);
    CreateElem({{.index_type = SCROLL_WIDGET, .name = "scroll", .x = 30, .y = 90, .w = 590, .h = 740},
                {.index_type = LABEL, .name = "nobody", .font = "ht_24_cc", .color = colourNamed("oldlace"), .titleKey = "CHOOSE_MEMBER_NOBODY", .x = 60, .y = 400, .w = 520, .h = 40}});
    rows.create(elem<Scroll>("scroll"), {580, 110}, 120, [this](Control& row, ElemList& elems, int i) { buildRow(row, elems, i); }, [this](ElemList& elems, int i) { fillRow(elems, players[size_t(i)]); });
    // Either event rebuilds the list, whichever kind is shown.
    whileShown(GET_CLUB_MENBER_LIST, &ChooseMemberFrame::refresh);
    whileShown(FRIEND_LIST_UPDATE, &ChooseMemberFrame::refresh);
  }

  void onShow() override {
    // Asks for fresh member data, while the refresh below shows at once what is already known.
    if (saveShowType == CHOOSE_LEGION_MEMBER) Send<C2G_FACTION_MEMBER_REFRESH>();
    refresh();
    SlideWnd::onShow();
  }

  void refresh() {
    // Everything but CHOOSE_FRIEND lists the club. `players` is the window's own copy, so sorting
    // it leaves the systems' lists alone.
    players = saveShowType == CHOOSE_FRIEND ? FriendSystem::getInstance().getFriendInfoList() : ClubSystem::getInstance().getClubMenberList();
    // Order within each group is kept: with B and D online, A B C D becomes B D A C.
    std::stable_partition(players.begin(), players.end(), [](const PersonRecord& player) { return player.isOnline; });
    rows.refreshScroll(int(players.size()));
    elem("nobody").setVisible(players.empty());
  }

  void buildRow(Control& row, ElemList& elems, int i) {
    ::CreateElem({{.index_type = LABEL, .name = "bg", .scale_image = "wuPinhengTiao", .x = 0, .y = 0, .w = 580, .h = 110},
                  {.index_type = LABEL, .name = "name", .font = "ht_24_lc_stroke", .x = 130, .y = 12, .w = 290, .h = 34},
                  {.index_type = LABEL, .name = "lv", .font = "ht_20_lc", .color = colourNamed("navajowhite"), .x = 130, .y = 46, .w = 290, .h = 28},
                  {.index_type = LABEL, .name = "faction", .font = "ht_18_lc", .color = colourNamed("lime"), .x = 130, .y = 74, .w = 290, .h = 26},
                  {.index_type = BUTTON, .name = "choose_btn", .font = "ht_24_cc_stroke", .titleKey = "UNION_WAR_BUTTON9", .image = "anNiu2_default", .x = 430, .y = 22, .w = 134, .h = 66}},
                 row, elems, this);
    // The head takes no touches itself.
    AddElem<UIPetIconBox>(row, elems, "head", {16, 12, 86, 86}).setTouches(TOUCH_NONE);
    // The player is looked up at the press, so the button follows whoever stands in that row after
    // a refresh.
    elems.get("choose_btn").on(MOUSE_UP, {[this, i] { choose(players[size_t(i)].roleId); }, this});
  }

  void fillRow(ElemList& elems, const PersonRecord& player) {
    auto& head = elems.get<UIPetIconBox>("head");
    // Only club members with a VIP level above 0 carry a badge, such as "VIP3"; friends get an
    // empty one.
    const bool badge = saveShowType == CHOOSE_LEGION_MEMBER && player.VipLevel > 0;
    head.setPetIcon(player.body, PetIconType::PET, badge ? "VIP" + std::to_string(player.VipLevel) : "");
    head.setGrey(!player.isOnline);
    elems.get("name").setTitle(player.roleName);
    // Friends show level and friendship, club members just the level, such as "Lv.35".
    elems.get("lv").setTitle(saveShowType == CHOOSE_FRIEND ? Localize_cns("CHOOSE_MEMBER_FRIEND", player.level, player.friendShip) : "Lv." + std::to_string(player.level));
    elems.get("faction").setTitle(player.factionName);
  }

  void choose(int64_t player) {
    // The window starts to leave before the callback runs, so whatever that opens does not compete
    // with it. The id was passed by value and does not depend on `players` any more.
    slideOut();
    saveCallBack(player);
  }

  ChooseFrom saveShowType = CHOOSE_FRIEND;
  Handler<int64_t> saveCallBack;
  std::vector<PersonRecord> players;
  UIScrollList rows;
};

REGISTER_WND(ChooseMemberFrame, {.path = "Item/ItemBeiBaoFrame/ChooseMemberFrame"});

}  // namespace
