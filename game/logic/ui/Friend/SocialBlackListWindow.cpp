// Those whom the hero does not want to hear.

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

// Lists the blocked players, each with a button to take him off. The page keeps no list of its own
// making: every refresh reads FriendSystem again.
struct SocialBlackListWindow final : FriendPage {
  using FriendPage::FriendPage;

  void onLoad() override {
    CreateElem({scroll("record_blackList", {0, 0, content().w(), 530})});
    players.create(
        elem<Scroll>("record_blackList"), {.row = {600, 100}, .gap = 10, .below = -10, .none = "BLACK_LIST_NONE"},
        {
            panel("bg", "wuPinhengTiao", {0, 0, 600, 100}),
            richText("info", {24, 20, 410, 60}).untouched(),
            button("remove_btn", "anNiu7_default", {450, 18, 136, 64}).says("HOME_COMMENT_DEL"),
        },
        {[](ElemList& row, const BlackRecord& player) {
           auto& info = row.get<RichDisplayer>("info");
           info.setCentred(false, true);
           // The name is wrapped in its colour before it goes into the sentence, so one text
           // reaches the displayer in which only the name stands out from the default font.
           AddRdContent(
               info,
               Localize_cns("ADD_BLACK_CONTENT", XmlConverter::coloured("cyan_24_stroke_ublack", player.roleName)),
               {.defalut_font = "ht_20_lc"});
         },
         this});
    // The press changes nothing in players itself. The row goes once refresh reads a list without
    // him, which BLACK_INFO_LIST brings about while the page is in use.
    players.on("remove_btn",
               {[](const BlackRecord& player) { FriendSystem::removePlayerBlackList(player.roleId); }, this});
    refreshOn(BLACK_INFO_LIST);
  }

  // An empty list needs no case here, as the text for it was given as .none when the rows were
  // created.
  void refresh() override { players.show(FriendSystem::getInstance().getBlackList()); }

  RecordList<BlackRecord> players;
};

const RegisterPage<SocialBlackListWindow> BLACK({.name = "haoyou_windowcheckBox5",
                                                 .titleKey = "BLACK_BTN_NAME",
                                                 .order = 5});

}  // namespace
