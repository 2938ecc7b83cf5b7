// The hero's friends, those online first, and a way to find others.

#include <algorithm>

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Friend/DeleteFriendFrame.h"
#include "game/logic/ui/Friend/FriendChatFrame.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "rules/Friends.h"
#include "rules/Names.h"

namespace {

// The number of the mascot's tip for an empty friend list, handed to the hub's standIn in refresh.
constexpr int NO_FRIEND = 2;

struct SocialFriendWindow final : FriendPage {
  using FriendPage::FriendPage;

  void onLoad() override {
    // The list leaves 100 units below it for two lines: tips and count from foot + 6, and the
    // search row, whose button ends at foot + 36 + 62 = foot + 98.
    const float foot = content().h() - 100;
    CreateElem({
        scroll("record_haoYouList", {0, 0, content().w(), foot}),
        richText("tips", {4, foot + 6, 330, 28}).untouched(),
        label("friendCount", "ht_20_rc", {330, foot + 6, 266, 28}).colour("ublack"),
        label("searchTool", "ht_20_lc", {4, foot + 40, 76, 54}).says("SEARCH_HAOYOU"),
        panel("input_bg", "shuRuTiao", {82, foot + 40, 342, 54}),
        edit("input_edit", "ht_20_lc", {96, foot + 44, 314, 46}).hints("INPUT_FRIEND_NAME_OR_ID"),
        button("searchBtn", "anNiu2_default", {436, foot + 36, 160, 62}, &SocialFriendWindow::onClickSearchFriend)
            .says("SEARCH_HAOYOU"),
    });
    pressOnReturn(elem("input_edit"), elem("searchBtn"));
    AddRdContent(elem<RichDisplayer>("tips"), "#GANTANHAO" + Localize_cns("DELETE_FRIEND_TIPS"),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    friends.create(elem<Scroll>("record_haoYouList"), {.row = {600, 110}},
                   playerRow({
                       label("friend_juntuan", "ht_18_lc", {250, 42, 200, 28}).fits().untouched(),
                       button("chat_btn", "anNiu7_default", {466, 24, 124, 62}).says("HUI_HUA"),
                   }),
                   {&SocialFriendWindow::fillRow, this});
    friends.on("chat_btn", {[](const PersonRecord& player) { showFriendChatFrame(player); }, this});
    // A click opens the player's details and a long press offers to delete the friend; both pass
    // on just the roleId, while the chat button hands over the whole record.
    friends.on("", {[](const PersonRecord& player) { UI_OpenPlayerInfoFrameByInfo(player.roleId); }, this});
    friends.on("", {[](const PersonRecord& player) { showDeleteFriendFrame(DELETE_FRIEND, player.roleId); }, this},
               LONG_PRESS);
    friends.on("", {[](const PersonRecord&) { GameSound::playEffect("effect_btnClick"); }, this}, MOUSE_DOWN);
    refreshOn(FRIEND_LIST_UPDATE);
  }

  void refresh() override {
    std::vector<PersonRecord> all = FriendSystem::getInstance().getFriendInfoList();
    // The pair compares isOnline first and level second, and greater puts the larger first: a
    // friend online at level 10 stands above one offline at level 90. The sort is stable, so
    // equals keep the order in which FriendSystem gave them.
    std::ranges::stable_sort(all, std::greater(),
                             [](const PersonRecord& player) { return std::pair(player.isOnline, player.level); });
    // With 12 friends, 5 of them online, the text gets "12/" and the limit as one argument and 5
    // as the other. It has to be made before the list is moved away below.
    elem("friendCount")
        .setTitle(Localize_cns("FRIEND_COUNT",
                               std::to_string(all.size()) + "/" + std::to_string(friendOptions::maxFriendCount),
                               int(std::ranges::count(all, true, &PersonRecord::isOnline))));
    friends.show(std::move(all));
    // Asks the row list and not the local vector, which has been moved from by now.
    hub.standIn(friends.records().empty(), NO_FRIEND);
  }

  void fillRow(ElemList& row, const PersonRecord& player) {
    showPlayer(row, player, Localize_cns("YUAN_FEN_ZHI", friendshipTitle(player.friendShip)));
    row.get("touxiang").setGrey(!player.isOnline);
    row.get("friend_juntuan").setTitle(legionTitle(player));
  }

  // Trimming only decides whether there is anything to search for, so blanks alone send nothing;
  // otherwise the text goes out as it was typed.
  void onClickSearchFriend() {
    const std::string name = elem<Edit>("input_edit").text();
    if (!trimmed(name).empty()) FriendSystem::searchPlayerByName(name);
  }

  RecordList<PersonRecord> friends;
};

// An object at namespace scope, so the page registers during static initialisation without being
// called by name.
const RegisterPage<SocialFriendWindow> FRIENDS({.name = "haoyou_windowcheckBox3", .titleKey = "HAOYOU", .order = 3});

}  // namespace
