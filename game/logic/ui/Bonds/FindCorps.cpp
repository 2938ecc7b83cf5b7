// For a hero without a combat team: he founds one, or asks to join another.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Bonds/CorpsPage.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Names.h"

namespace {

// The panels "tips" and "form" take up the same rectangle, and turn shows one while it hides the
// other. Nothing goes to the server until a name has passed the checks in onClickCreatTeam.
struct CreateCorps final : CorpsPage {
  using CorpsPage::CorpsPage;

  void onLoad() override {
    CreateElem({
        button("rules", "TKZTshuoMing", {546, 6, 46, 46}, &CreateCorps::onRules),
        panel("tips", "tips", {60, 110, 480, 330}),
        richText("tips_text", {30, 30, 420, 180}).in("tips"),
        button("create", "anNiu2_default", {130, 226, 220, 78}, &CreateCorps::onForm).in("tips").says("CREATE_CORPS"),
        panel("form", "tips", {60, 110, 480, 330}),
        label("form_title", "ht_26_cc_stroke", {0, 30, 480, 40}).in("form").says("QISHITUANMING").colour("gold"),
        panel("name_bg", "shuRuTiao", {50, 104, 380, 60}).in("form"),
        edit("corps_name", "ht_24_cc", {66, 109, 348, 50}).in("form").hints("INPUT_VIP_TEAM_NAME"),
        button("cancel", "anNiu7_default", {34, 220, 190, 78}, &CreateCorps::onTips).in("form").says("CANCEL"),
        button("found", "anNiu2_default", {256, 220, 190, 78}, &CreateCorps::onClickCreatTeam)
            .in("form")
            .says("BTN_CHUANGLI"),
    });
    // Ties the return key in the name field to the found button, so that both ways of sending the
    // name go through the same checks.
    pressOnReturn(elem("corps_name"), elem("found"));
    elem<RichDisplayer>("tips_text").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips_text"), Localize_cns("CREATE_CORPS_TIPS"), {.defalut_font = "ht_22_cc"});
    // Needs both panels to exist already. It hides the form, so that the page starts with the tips
    // alone.
    onTips();
  }

  void onTips() { turn(false); }
  void onForm() {
    // The form is made visible first, so that the field is in sight when writing in it starts.
    turn(true);
    writeIn(elem("corps_name"));
  }
  void turn(bool toForm) {
    elem("tips").setVisible(!toForm);
    elem("form").setVisible(toForm);
  }
  void onRules() { showRules("zhanDuiRule"); }

  // Each check ends the method with a tip, so one fault is told at a time. A name of three blanks
  // is empty once trimmed and stops at the first check, before the word filter sees it.
  void onClickCreatTeam() {
    const std::string name = elem<Edit>("corps_name").text();
    if (trimmed(name).empty()) return tip("CHAT_ERROR_NEIRONGBUNENGWEIKONG");
    if (!WordFilter::getInstance().checkword(name)) return tip("NAME_IS_ILLEGAL");
    Send<C2G_COMBATTEAM_CREATE>({name});
  }
};

// The rows come from CombatTeam, not from the page: askServer sends the query, and QUERY_TEAM_LIST
// makes refresh read the list again. Until then the list that CombatTeam already holds is shown.
struct CorpsList final : CorpsPage {
  using CorpsPage::CorpsPage;

  void onLoad() override {
    CreateElem({scroll("teams", {0, 0, content().w(), content().h()})});
    // The row is described once, and fillRow writes a record into it. The handlers below are tied
    // to parts of the row by name and get the record of the touched row, so they need no index.
    teams.create(elem<Scroll>("teams"), {.row = {600, 110}},
                 playerRow({playerFace(), button("join", "anNiu2_default", {440, 24, 150, 62}).says("JOIN_IN_TEAM")}),
                 {&CorpsList::fillRow, this});
    teams.on("face",
             {[](const CombatTeamRecord& team) { UI_OpenPlayerInfoFrameByInfo(team.teamLeader.roleId); }, this});
    teams.on("join", {[](const CombatTeamRecord& team) { Send<C2G_COMBATTEAM_JOIN>({team.teamId}); }, this});
    refreshOn(QUERY_TEAM_LIST);
  }
  void askServer() override { Send<C2G_COMBATTEAM_QUERY_ALL>(); }
  void refresh() override { teams.show(CombatTeam::getInstance().getTeamList()); }

  void fillRow(ElemList& row, const CombatTeamRecord& team) {
    showHead(row.get<UIPetIconBox>("touxiang"), team.teamLeader, true);
    // A team "Wolves" with two of three places taken reads "Wolves(2/3)".
    row.get("friend_name").setTitle(format("%s(%d/%d)", team.teamName, team.teamMemberCount, opCombatTeam::members));
    row.get("friend_level").setTitle(Localize_cns("CORPS_CREATOR") + team.teamLeader.roleName);
    // Full means the limit or more: of three places, a count of 2 leaves the button in colour and
    // 3 greys it.
    row.get("join").setGrey(size_t(team.teamMemberCount) >= opCombatTeam::members);  // a touch tells so
  }

  RecordList<CombatTeamRecord> teams;
};

// Constructing this constant registers the page, so no other code has to name the class. It shares
// its condition with the list below, and so the two are offered or left out together.
const RegisterPage<CreateCorps> CREATE({.name = "createCorps",
                                        .titleKey = "CREATE_CORPS",
                                        .order = 1,
                                        .panel = "createCorpsWnd",
                                        .isOffered = &CorpsPage::forOthers});
const RegisterPage<CorpsList> LIST({.name = "corpsList",
                                    .titleKey = "CORPS_LIST",
                                    .order = 2,
                                    .panel = "corpsListWnd",
                                    .isOffered = &CorpsPage::forOthers});

}  // namespace
