// Who a player is, and what the hero can do with him.

#include "engine/stage/Stage.h"
#include "game/logic/activity/BossEvents.h"
#include "game/logic/activity/CampWar.h"
#include "game/logic/activity/LegionWar.h"
#include "game/logic/activity/PuzzlePalace.h"
#include "game/logic/activity/UnionWar.h"
#include "game/logic/bonds/CombatTeam.h"
#include "game/logic/bonds/TeacherSystem.h"
#include "game/logic/formation/FormationSystem.h"
#include "game/logic/friend/ChatGroups.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Friend/FriendChatFrame.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/HomePage/HomePage.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/PlayerInfo/PlayerInfo_FormationFrame.h"
#include "game/logic/ui/Strength/EvaluateStrip.h"
#include "game/logic/ui/Strength/PlayerForceEvaluateFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Sacrifice.h"

namespace {

// The first page of the card. onLoad builds all elements once; refresh fills them from player()
// and from the hero's own state, and leaves the old name, the circle, the bonds and the blacklist
// button to a helper each. Friend, blacklist and member news run refresh again, so it has to set
// each state both ways and not only switch things on. The click handlers mostly send a request or
// open another window, and leave the display to the next refresh.
struct RoleInfoWindow final : PlayerInfoBaseWnd {
  using PlayerInfoBaseWnd::PlayerInfoBaseWnd;

  void onLoad() override {
    CreateElem({
        picture("shadow", "buXiaYinYing", {215, 244, 180, 40}).untouched(),
        figure("figure", {165, 56, 280, 214}).untouched(),
        button("formation", "zz_zhanZhenBt01", {514, 14, 72, 72}, &RoleInfoWindow::onClickFormation),
        label("formation_title", "ht_16_cc_stroke", {488, 86, 124, 26}).says("FORMATION_TITLE").untouched(),
        button("homepage", "zhuyetubiao", {514, 126, 72, 72}, &RoleInfoWindow::openHomepage),
        label("homepage_title", "ht_16_cc_stroke", {488, 198, 124, 26}).says("HOMEPAGE_LAVEL1").untouched(),
        control<EvaluateStrip>("evaluate_wnd", {0, 295, 610, 55}).on(MOUSE_UP, &RoleInfoWindow::onClickEvaluateBtn),
        panel("card", "tips", {0, 356, 610, 222}),
        control<UIPetIconBox>("head", {20, 18, 88, 88}).in("card").untouched(),
        label("name", "ht_24_lc_stroke", {126, 8, 340, 36}).fits().in("card").colour("gold"),
        button("player_old_name", "wjcd_bt1", {0, 3, 36, 36})
            .in("card")
            .on(LONG_PRESS, &RoleInfoWindow::onClickOldName),
        picture("vip", "", {20, 116, 88, 30}).in("card"),
        label("level", "ht_20_lc", {126, 44, 110, 30}).in("card"),
        label("sex_title", "ht_20_rc", {186, 44, 50, 30}).in("card").says("MATE_MALE"),
        picture("sex", "", {240, 44, 30, 30}).in("card"),
        label("sex_name", "ht_20_lc", {278, 44, 110, 30}).in("card"),
        label("id", "ht_20_rc", {390, 44, 200, 30}).in("card").colour("navajowhite"),
        label("faction", "ht_20_lc", {126, 74, 276, 30}).fits().in("card"),
        label("faction_id", "ht_20_rc", {390, 74, 200, 30}).in("card").colour("navajowhite"),
        label("superTeam", "ht_20_lc", {126, 104, 276, 30}).fits().in("card"),
        label("mate", "ht_20_lc", {126, 134, 464, 30}).fits().in("card"),
        area("divider", {20, 172, 570, 2}).in("card").filled(Colour{232, 190, 96, 90}),
        label("circle", "ht_20_cc", {20, 178, 570, 36}).onPanel("saoDangJieGuoDi").in("card").colour("navajowhite"),
    });
    // Created after the card, and not inside it, since this box lies over the card's area.
    CreateElem({panel("old_name", "tongYong_tipsbg", {60, 300, 400, 56}).untouched(),
                label("old_name_text", "ht_20_cc", {10, 0, 380, 56}).fits().in("old_name").colour("black")});
    // The last place is for whichever of the two fits this player.
    CreateElem({
        button("addFriend_btn", "wjcd_icon1", {47, 590, 76, 76}, &RoleInfoWindow::onClickAddFriend),
        button("chat_btn", "wjcd_icon2", {157, 590, 76, 76}, &RoleInfoWindow::onClickChat),
        button("team_btn", "wjcd_icon3", {267, 590, 76, 76}, &RoleInfoWindow::onClickTeam),
        button("black_btn", "wjcd_icon4", {377, 590, 76, 76}, &RoleInfoWindow::onClickBlack),
        button("superTeam_btn", "wjcd_icon5", {487, 590, 76, 76}, &RoleInfoWindow::onClickSuperTeam),
        button("applyTeacher_btn", "wjcd_icon5", {487, 590, 76, 76}, &RoleInfoWindow::onClickApplyTeacher),
        label("addFriend_title", "ht_16_cc", {25, 664, 120, 30}).says("ADD_FRIEND").untouched(),
        label("chat_title", "ht_16_cc", {135, 664, 120, 30}).says("LIAO_TIAN").untouched(),
        label("team_title", "ht_16_cc", {245, 664, 120, 30}).says("TITLE_ZUDUI").untouched(),
        label("black_title", "ht_16_cc", {355, 664, 120, 30}).says("ADD_BLACK").untouched(),
        label("superTeam_title", "ht_16_cc", {465, 664, 120, 30}).untouched(),
    });
    // These events change what the buttons may do while the card is open: who is a friend, who is
    // on the blacklist, and who made the chat group.
    refreshOn(CHENCK_PLAYER_INFO, FRIEND_LIST_UPDATE, BLACK_INFO_LIST, QUERY_MEMBER_LIST);
    // The release is listened for on the root window, because the finger may have left the small
    // button by then.
    whileShown(ROOTWINDOW_MOUSE_UP, &RoleInfoWindow::onMouseUp);
  }
  // The box with the old name starts hidden each time; only a long press brings it up.
  void onShow() override { elem("old_name").setVisible(false); }

  void refresh() override {
    auto& body = elem<ActorViewer>("figure");
    // refresh runs many times on one card, so the last figure has to go before a new one is added.
    // With looks() at 0 the place stays empty.
    body.clear();
    if (looks()) body.add(looks()).scale = 1.6f;
    elem("name").setTitle(player().roleName);
    showOldName();
    showHead(elem<UIPetIconBox>("head"), player());
    elem("vip").setImage(VipSystem::badge(player().VipLevel));
    elem("level").setTitle("LV " + std::to_string(player().level));
    elem("id").setTitle("ID: " + std::to_string(player().roleId));
    elem("faction").setTitle(Localize_cns("LEGION") + ":" + player().factionName);
    // A faction id of 0 means no legion, so only the caption is written and not the number 0.
    elem("faction_id")
        .setTitle(Localize_cns("LEGION_SERACH5") + (player().factionID ? std::to_string(player().factionID) : ""));
    elem<EvaluateStrip>("evaluate_wnd").show(player().force, calculateRoleEvaluate(player().strength), roleMaxScore());
    showCircle();
    // Grey is only a look here: the click still arrives, and onClickFormation then tells why there
    // is nothing to open.
    elem("formation").setGrey(!formation());
    // On his own card the hero could befriend, call or block himself.
    elem("addFriend_btn").setEnabled(!isHero());
    const FriendSystem& friends = FriendSystem::getInstance();
    // Grey if he is a friend already, if the hero's list is full, or if he is on the blacklist.
    elem("addFriend_btn").setGrey(friends.getFriendInfo(player().roleId) || friends.isFull() || isBlack());
    elem("chat_btn").setEnabled(!isHero());
    showBonds();
    // Whoever is in there has no place for a team.
    const bool isBusy = GetActivity<LegionWarfare>().isInside() || GetActivity<CampWar>().isStart() ||
                        GetActivity<PuzzlePalace>().isStart() || GetActivity<CryptolaliaCondition>().isInside() ||
                        GetActivity<UnionWar>().isInside() || GetActivity<GlobalUnionWar>().isInside();
    elem("team_btn").setEnabled(!isHero() && !isBusy);
    // teamRefusal gives the key of a text or null, so a reason counts as true here. onClickTeam
    // shows that same text.
    elem("team_btn").setGrey(teamRefusal() || isBlack());
    // Only the caption depends on this. If he leads a team and the hero has none, the button
    // speaks of applying; the click goes to makeTeamWith in both cases.
    const bool joins = player().leads && !TeamSystem::getInstance().isHaveTeam();
    elem("team_title").setTitle(Localize_cns(joins ? "TEAM_BUTTON_APPLY" : "TITLE_ZUDUI"));
    showBlackBtn();
  }

  // What the steps of his circle add up to.
  void showCircle() {
    // next is the first node that is not lit yet: with 3 lit nodes it is FIRST_NODE + 3.
    const int level = player().strength.fazhenLevel, next = FIRST_NODE + player().strength.litNodes;
    // circleGives returns a share, so 0.12 is handed on as 12 percent.
    const auto gives = [&](const char* effect) { return percentText(100 * circleGives(effect, level, next), 0); };
    elem("circle").setTitle(Localize_cns("PLAYER_INFO_CONTENT1", level, gives("demage"), gives("maxHP")));
  }

  // --- his combat team, his mate, and whether he could teach the hero
  void showBonds() {
    const Sex sex = player().sexId;
    // An undeclared sex gets an empty picture name, which takes away the sign left from the player
    // shown before.
    elem("sex").setImage(sex == SEX_NONE ? "" : sex == SEX_MALE ? "jhxt_xingBie02_small" : "jhxt_xingBie01_small");
    elem("sex_name")
        .setTitle(Localize_cns(sex == SEX_NONE   ? "MATE_MALESHEZHI"
                               : sex == SEX_MALE ? "MATE_MALE1"
                                                 : "MATE_MALE2"));
    elem("superTeam").setTitle(Localize_cns("QI_SHI_TUAN") + ":" + player().superTeamName);
    elem("mate").setTitle(Localize_cns("MATE_WADINGTITLE") + " " + player().mateName);
    // The two buttons lie on the same spot, so their visibility must stay opposite. The title
    // below them is shared and follows the same flag. On the hero's own card teaches is false,
    // which leaves the combat team button, disabled.
    const bool teaches = !isHero() && TeacherSystem::getInstance().checkCanApplyTeacher(player().level);
    elem("applyTeacher_btn").setVisible(teaches);
    elem("superTeam_btn").setVisible(!teaches);
    // A hero without a combat team gets a reason instead of an invitation. The line for the hero's
    // own card comes after this one, so that disabling has the last word.
    setRefusal(elem("superTeam_btn"), GetHeroProperty(HERO_COMBAT_TEAM) ? nullptr : "CORPS_NONE_YET");
    if (isHero()) elem("superTeam_btn").setEnabled(false);
    elem("superTeam_btn").setGrey(!CombatTeam::getInstance().takesIn());
    elem("superTeam_title").setTitle(Localize_cns(teaches ? "TEACHER_STUDENT_BTN1" : "QI_SHI_TUAN_INVITE"));
  }
  void onClickApplyTeacher() { TeacherSystem::sendMsgToASKTeacher(player().roleId); }
  void onClickSuperTeam() {
    // The guard decides whether this click may send a request, so that quick clicks do not each
    // send one.
    if (invitation.pass()) Send<C2G_COMBATTEAM_INVITE>({player().roleId});
    tip("TEXT_SEND_INVETE");
  }

  // --- what he was called before, for as long as a finger asks
  void showOldName() {
    Fonts& fonts = Engine::current().fonts;
    const float width = fonts.width(fonts.named(elem("name").font()), player().roleName);
    // The button follows the end of the name, measured in the label's present font. A name 100
    // wide that starts at 126 puts it at 226.
    elem("player_old_name").setPos(elem("name").x() + width, elem("name").y() - 5);
    elem("player_old_name").setVisible(!player().oldName.empty());
    // The box begins under the button but must not leave the page, which is 610 wide. The box is
    // 400 wide, so it can start at 210 at most: for a button at 226 it moves back to 210.
    elem("old_name").setPos(std::min(elem("player_old_name").x(), 610 - elem("old_name").w()), elem("old_name").y());
    elem("old_name_text").setTitle(Localize_cns("CHANGE_NAME_CONTENT") + player().oldName);
  }
  void onClickOldName() { elem("old_name").setVisible(true); }
  void onMouseUp() { elem("old_name").setVisible(false); }

  // --- the group from whose list the card was opened, or the blacklist
  bool isBlack() const { return FriendSystem::getInstance().checkPlayerInBlack(player().roleId); }
  void showBlackBtn() {
    // The first member of a group counts as its maker. If the group is not found or its members
    // are not loaded, the hero is taken for a guest and gets the refusal; QUERY_MEMBER_LIST runs
    // refresh again when that changes.
    const ChatGroup* group = ChatGroups::getInstance().find(hub.chatGroup);
    const bool isMaker = group && !group->members.empty() && group->members.front().roleId == GetHeroProperty(HERO_ID),
               isGuest = hub.chatGroup && !isMaker;
    elem("black_btn").setImage(hub.chatGroup ? "wjcd_icon6" : "wjcd_icon4");
    setRefusal(elem("black_btn"), isGuest ? "GROUP_CHAT_QINGCHU_TIPS" : nullptr);
    // Has to follow setRefusal, so that the hero can neither block himself nor put himself out of
    // the group, even as its maker.
    if (isHero()) elem("black_btn").setEnabled(false);
    const char* aside = isBlack() ? "NO_BLACK" : "ADD_BLACK";
    // From a group's list the button speaks of removal, whatever the blacklist says; aside counts
    // only for a card opened elsewhere.
    elem("black_title").setTitle(Localize_cns(hub.chatGroup ? "FRIEND_GROUPCHAT_T" : aside));
  }
  void onClickBlack() {
    // The same button has two meanings, and the group comes first: with a chatGroup the blacklist
    // is never touched.
    if (hub.chatGroup) {
      Send<C2G_CHAT_GROUP_EXPELEE>({hub.chatGroup, player().roleId});
      // The members are asked for after the removal has been sent, so that the answer can already
      // be without him. The card closes at once and does not wait for it.
      Send<C2G_CHAT_GROUP_QUERY_MEMBERS>({hub.chatGroup});
      return close();
    }
    isBlack() ? FriendSystem::removePlayerBlackList(player().roleId)
              : FriendSystem::addPlayerBlackList(player().roleId);
  }

  void onClickAddFriend() { FriendSystem::getInstance().addFriend(player().roleId); }
  void onClickChat() { showFriendChatFrame(player()); }
  // May return null. refresh uses that for the grey look and onClickFormation to stop before it
  // opens a window without a row.
  const WarFormation* formation() const {  // the player may have one that this client does not know yet
    return FormationSystem::getInstance().formation(player().formationIndex, player().formationLevel);
  }
  void onClickFormation() {
    if (!formation()) return tip("PLAYER_INFO_CONTENT12");
    showPlayerFormation(player().formationIndex, player().formationLevel);
  }
  void onClickEvaluateBtn() { showPlayerForceEvaluateFrame(player()); }
  void openHomepage() { showHomePage(player().roleId); }

  // --- the hero's team
  const char* teamRefusal() const {  // nothing while they may team up
    if (GetActivity<FinalBoss>().isInside()) return "FINAL_BOSS_TIPS22";
    if (const GameMap& map = GameMap::getInstance(); !map.isTown() && !map.config().fights)
      return "LEGIONACTIVITY_TIPS_15";  // a maze or a tower
    // Both must have reached the level, so the lower one is enough to test. If teams opened at 10,
    // a hero of 40 and a player of 8 would give 8 and a refusal.
    const int64_t lower = std::min<int64_t>(player().level, GetHeroProperty(HERO_LEVEL));
    return lower < functionOf(GuideFuncDefine::FIELD_FUNC_TEAM).level ? "TEAM_ERR_NO_LEVEL10" : nullptr;
  }
  void onClickTeam() {
    // Asked again at the click, since the map or an activity may have changed since the last
    // refresh.
    if (const char* why = teamRefusal()) return tip(why);
    makeTeamWith(player().roleId);
  }

  // Hides the whole card, not just this page. The window is found by its name, so this string must
  // change along with that name.
  static void close() { WngMrg::getInstance().getWindow("PlayerAllInfoFrame")->hideWnd(); }

  ClickGuard invitation{*this, 5000};
};

// No isReady here, unlike the pages for wings and mounts: this page reads the player's info, which
// is a plain member of ViewedPlayer and not an optional.
const RegisterPage<RoleInfoWindow> ROLE({.name = "menu1", .titleKey = "WANJIAXINXI", .order = 1});

}  // namespace
