/*
 * Lets the player call friends or legion members who are online to help at one mine. The entry
 * function stores the mine's place in the window before showing it, and each later check and
 * message uses that place. A refresh takes the list behind the chosen tab, filters a local copy
 * and hands it to the row list, whose rows are filled from the activity's state at that moment. A
 * click on a row's button sends the call, notes the player and has the rows filled again.
 */
#include "game/logic/ui/Relic/RelicFriendHelpFrame.h"

#include <set>

#include "game/logic/club/ClubSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/ui/TabRow.h"

namespace {

struct RelicFriendHelpFrame final : BaseWnd {
  void setRelicIndexAndShow(const RelicPlace& lost) {
    place = lost;
    showWnd();
  }
  // Area 0 counts as no place, so a window that has not been given a mine has no subject.
  bool hasSubject() const override { return place.relicAreaID; }

  void onLoad() override {
    beginsAnew = true;
    buildScreen("RELIC_TIPS11", Layer::Modal);
    CreateElem({tabs("menu", {20, 72, 600, 58}, {"TEAM_BTN_FRIEND_LISTY", "LEGIONLIST"}, &RelicFriendHelpFrame::onTab),
                scroll("scroll", {24, 140, 596, 700})});
    players.create(elem<Scroll>("scroll"), {.row = {560, 110}, .gap = 5, .none = "NOBODY_ONLINE"},
                   {
                       panel("applyPlayer_", "wuPinhengTiao", {0, 0, 560, 110}),
                       control<UIPetIconBox>("head", {16, 12, 86, 86}).untouched(),
                       label("name", "ht_24_lc_stroke", {124, 18, 280, 36}).fits(),
                       label("level", "ht_20_lc", {124, 58, 280, 30}).colour("navajowhite"),
                       button("send", "anNiu2_default", {412, 22, 134, 66}).says("CHAT_SEND", "ht_22_cc_stroke"),
                   },
                   {&RelicFriendHelpFrame::fillRow, this});
    players.on("send", {&RelicFriendHelpFrame::onClickSend, this});
    // Filling the rows again is enough here, as their buttons ask needsHelp() anew. The window's
    // own refresh() would also clear the note of who has been called.
    whileShown(RELIC_ONE_REFRESH, [this](const RelicPlace&) { players.refresh(); });
  }

  void forget() override { elem<TabRow>("menu").choose(0); }
  void askServer() override {
    if (GetHeroProperty(HERO_LEGION)) Send<C2G_FACTION_MEMBER_REFRESH>();
  }

  void onTab() {
    // A touch on the tab already listed changes nothing; otherwise refresh() would clear the
    // called players and their buttons could come back to life.
    if (elem<TabRow>("menu").chosen() != listed) refresh();
  }
  void refresh() override {
    called.clear();
    listed = elem<TabRow>("menu").chosen();
    std::vector<PersonRecord> online =
        listed == 0 ? FriendSystem::getInstance().getFriendInfoList() : ClubSystem::getInstance().getClubMenberList();
    // Offline players are dropped, and so is the hero, who cannot call himself.
    std::erase_if(online, [](const PersonRecord& player) {
      return !player.isOnline || player.roleId == GetHeroProperty(HERO_ID);
    });
    players.show(std::move(online));
  }
  void fillRow(ElemList& row, const PersonRecord& player) {
    row.get<UIPetIconBox>("head").setPersonIcon(player.roleId, player.body);
    row.get("name").setTitle(player.roleName);
    row.get("level").setTitle("LV " + std::to_string(player.level));
    // Grey depends on the mine alone and is the same for all rows, while being enabled depends on
    // the player. A click on a grey button that is still enabled ends in the tip of onClickSend().
    row.get("send").setGrey(!GetActivity<Relic>().needsHelp(place));
    row.get("send").setEnabled(Relic::mayCall(player.roleId, place) && !called.contains(player.roleId));
  }
  void onClickSend(const PersonRecord& player) {
    // The mine may have changed since the row was filled, so the need is checked once more before
    // anything is sent.
    if (!GetActivity<Relic>().needsHelp(place)) return tip("RELIC_THIEF_GONE");
    Relic::sendMsgToFriendCallHelp(player.roleId, place);
    // This must come before the rows are filled again, since fillRow() reads the set to disable
    // the button.
    called.insert(player.roleId);
    players.refresh();
  }

  RelicPlace place;
  std::set<int64_t> called;  // since the list was drawn
  int listed = 0;            // the tab whose players are in it
  RecordList<PersonRecord> players;
};
REGISTER_WND(RelicFriendHelpFrame);

}  // namespace

void showRelicFriendHelpFrame(const RelicPlace& place) { windowOf<RelicFriendHelpFrame>().setRelicIndexAndShow(place); }
