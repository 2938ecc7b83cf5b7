// The three of a combat team, what they are to one another, and who would like to join them.

#include <algorithm>

#include "engine/stage/Stage.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Bonds/BondSkillFrame.h"
#include "game/logic/ui/Bonds/CorpsPage.h"
#include "game/logic/ui/Bonds/ZhanDuiPopButtonFrame.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/FitText.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The leader stands behind. A place's figure has its name, and the touch area that holds it an "Event" after that.
constexpr struct {
  // The order is that of the member list: place i shows member i, and onMember turns a touched
  // place back into the same index. Reordering one without the other would open the wrong member.
  const char* name;
  float x, y;
} PLACES[opCombatTeam::members] = {{"leader", 200, 62}, {"memberLeft", 0, 140}, {"memberRight", 400, 140}};

// Each member has a place on the stage, built by a loop in onLoad and filled by showMember, which
// finds the parts by their composed names. The data stay in CombatTeam; QUERY_MEMBER_LIST makes
// refresh read them again.
struct MemberList final : CorpsPage {
  using CorpsPage::CorpsPage;

  void onLoad() override {
    CreateElem({
        panel("stage", "tips_xinXiDi", {0, 0, 600, 420}),
        label("team_name", "ht_28_lc_stroke", {20, 12, 330, 40}).fits().in("stage").colour("gold"),
        button("quit", "anNiu7_default", {410, 8, 124, 58}, &MemberList::onTuiTuan)
            .in("stage")
            .says("VIP_TEAM_TUI_TUAN"),
        button("rules", "TKZTshuoMing", {542, 12, 46, 46}, &MemberList::onRules).in("stage"),
        panel("bond", "tips", {0, 426, 600, 198}),
        label("count", "ht_22_lc", {24, 18, 300, 32}).in("bond"),
        label("friendship", "ht_22_lc", {24, 54, 370, 32}).in("bond").colour("lime"),
        button("skills", "anNiu2_default", {400, 16, 180, 68}, &MemberList::onZhanDuiSkill)
            .in("bond")
            .says("CORPS_SKILL_INFO"),
        label("vip_title", "ht_22_lc_stroke", {24, 98, 550, 30}).in("bond").says("CORPS_VIP_SKILL").colour("gold"),
        label("vip_info", "ht_18_lc", {24, 130, 550, 26}).in("bond").says("VIP_SKILL_INFO").colour("navajowhite"),
        richText("vip_skill", {24, 160, 550, 36}).in("bond"),
    });
    // For "leader" this makes "leaderEvent", "leader", "leader_badge", "leader_self" and
    // "leader_name". The area comes first, since the others are put into it, and they are
    // untouched so that a touch reaches the area and its handler. showMember builds the same
    // names, so a suffix has to change in both.
    for (const auto& [place, x, y] : PLACES) {
      const std::string name = place, touched = name + "Event";
      CreateElem({
          area(touched, {x, y, 200, 280}).in("stage").on(MOUSE_UP, &MemberList::onMember),
          figure(name, {0, 20, 200, 180}).in(touched).untouched(),
          picture(name + "_badge", "TB_duiZhang", {76, 0, 48, 48}).in(touched).untouched(),
          label(name + "_self", "ht_16_cc_stroke", {130, 8, 64, 32})
              .in(touched)
              .says("SELF")
              .colour("aquamarine")
              .untouched(),
          richText(name + "_name", {0, 196, 200, 84}).in(touched).untouched(),
      });
      elem<RichDisplayer>(name + "_name").setCentred(true, false);
    }
    refreshOn(QUERY_MEMBER_LIST);
  }
  void askServer() override { Send<C2G_COMBATTEAM_QUERY_MEMBERS>(); }

  void refresh() override {
    const CombatTeam& team = CombatTeam::getInstance();
    const auto& members = team.getCombatTeamInfo();
    // Null if the hero is not in the list, for instance while it is still empty; his own share of
    // the friendship then reads 0.
    const CombatTeamMember* self = findBy(members, &CombatTeamMember::roleId, GetHeroProperty(HERO_ID));
    elem("team_name").setTitle(team.getTeamName());
    // Places beyond the end of the list get null, which empties and hides them.
    for (size_t i = 0; i < opCombatTeam::members; ++i)
      showMember(PLACES[i].name, i < members.size() ? &members[i] : nullptr);
    // The hero counts as one even while the list is empty, so the text starts at 1 and not at 0.
    elem("count").setTitle(
        Localize_cns("CORPS_MEMBER_COUNT", std::max(1, int(members.size())), int(opCombatTeam::members)));
    elem("friendship").setTitle(Localize_cns("CORPS_FRIEND_SHIP", team.friendShip(), self ? self->jiban : 0));
    const BondSkill* skill = team.vipSkill();
    AddRdContent(elem<RichDisplayer>("vip_skill"), skill ? skill->readme : Localize_cns("NOT_LAST_LOGIN_ROLE"),
                 {.defalut_font = "ht_20_lc"});
  }

  // Takes null for an empty place. A place is filled if the member is the hero, whose figure comes
  // from his own model, or if there is a template for the member's body.
  void showMember(const std::string& place, const CombatTeamMember* member) {
    const bool isHero = member && member->roleId == GetHeroProperty(HERO_ID);
    const PetTemplate* pet = member ? PetSystem::getInstance().config(member->body) : nullptr;
    elem(place + "Event").setVisible(isHero || pet);
    auto& figure = elem<ActorViewer>(place);
    // Cleared before the early return, or the figure of somebody who has left would stay in the
    // viewer.
    figure.clear();
    if (!isHero && !pet) return;
    // Past the return above, whoever is not the hero has a template, so pet is not null where it
    // is read. The hero's may be, and is not touched.
    figure.add(isHero ? heroArt(GetHeroProperty(HERO_MODEL)) : pet->model).scale = 1.3f;
    elem(place + "_self").setVisible(isHero);
    // Goes by the member's position in the team and not by the place he is drawn at, so it does
    // not depend on the order of the list.
    elem(place + "_badge").setVisible(member->playerTeamPos == 1);
    // VIP level 3 gives "#VIP3 " with a blank to part it from the name; level 0 gives nothing.
    const std::string vip = member->VipLevel > 0 ? "#VIP" + std::to_string(member->VipLevel) + " " : "";
    // The colour, the VIP sign and "#br" are markup and have to stay as they are, while the name
    // is a player's text and is escaped. If there is no legion the second line is empty.
    fitText(elem<RichDisplayer>(place + "_name"),
            (isHero ? "#aquamarine" : "#white") + vip + XmlConverter::escape(member->roleName) + " " +
                levelText(member->level) + "#br" + legionLine(*member),
            {"ht_18_cc_stroke", "ht_16_cc_stroke"});
  }

  // The member's legion, in the colour of an ally, of the hero's own or of any other.
  static std::string legionLine(const CombatTeamMember& member) {
    // An id of 0 stands for no legion.
    if (!member.playerFactionId) return "";
    const bool isOwn = member.playerFactionId == GetHeroProperty(HERO_LEGION);
    // A legion counts as an ally if ClubSystem has a union name for it. This is tested first in
    // the choice of colour, so lime wins over the colour of the hero's own legion.
    const bool isAlly = !ClubSystem::getInstance().GetUnionFactonName(member.playerFactionId).empty();
    return (isAlly  ? "#lime"
            : isOwn ? "#darksalmon"
                    : "#darkorange") +
           Localize_cns("FACTION_NAME_STR", ClubSystem::getPosNameByPos(member.playerFactionPos),
                        XmlConverter::escape(member.factionName));
  }

  void onMember(const GuiArgs& args) {
    // The touched window is the area, so "memberLeftEvent" is matched by its start to
    // "memberLeft", which is place 1. This works because no place's name is the beginning of
    // another's.
    const auto place =
        std::ranges::find_if(PLACES, [&](const auto& each) { return args.window->name().starts_with(each.name); });
    // at throws for an index beyond the list, where plain brackets would read past its end.
    showZhanDuiPopButtonFrame(CombatTeam::getInstance().getCombatTeamInfo().at(size_t(place - PLACES)));
  }
  void onZhanDuiSkill() { showZhanDuiSkillFrame(CombatTeam::getInstance().friendShip()); }
  void onTuiTuan() {
    ask(Localize_cns("CONFIRM_QUIT_TEAM"), {[] { Send<C2G_COMBATTEAM_QUIT>(); }, this});
  }
  void onRules() { showRules("zhanDuiRule"); }
};

// Lists those who ask to join. An answer only sends a message and leaves the list alone; the row
// changes when CombatTeam has a new list and an event calls refresh.
struct ApplyList final : CorpsPage {
  using CorpsPage::CorpsPage;

  void onLoad() override {
    CreateElem({scroll("applies", {0, 0, content().w(), content().h()})});
    applies.create(elem<Scroll>("applies"), {.row = {600, 110}, .none = "CORPS_NOBODY_ASKS"},
                   playerRow(226,
                             {
                                 playerFace(),
                                 button("refuse", "anNiu7_default", {350, 24, 116, 60}).says("BUTTON_REFUSE"),
                                 button("agree", "anNiu2_default", {474, 24, 116, 60}).says("BUTTON_AGREE"),
                             }),
                   {[](ElemList& row, const PersonRecord& player) {
                      row.get("friend_name").setTitle(player.roleName);
                      showHead(row.get<UIPetIconBox>("touxiang"), player, true);
                      row.get("refuse").setGrey(!CombatTeam::getInstance().isLeader());  // a touch tells why
                      // The two buttons have different conditions: refusing needs only the leader,
                      // agreeing depends on takesIn. So one may be grey while the other is not.
                      row.get("agree").setGrey(!CombatTeam::getInstance().takesIn());
                    },
                    this});
    applies.on("face", {[](const PersonRecord& player) { UI_OpenPlayerInfoFrameByInfo(player.roleId); }, this});
    applies.on("agree", {[](const PersonRecord& player) { deal(player, 1); }, this});
    applies.on("refuse", {[](const PersonRecord& player) { deal(player, 0); }, this});
    // The member list matters here too, because the grey of the buttons depends on the state of
    // the team and not only on who applies.
    refreshOn(QUERY_APPLY_LIST, QUERY_MEMBER_LIST);
  }
  void askServer() override { Send<C2G_COMBATTEAM_APPLY_LIST>(); }
  void refresh() override {
    // Drawing the list counts as having seen it, so the mark that the page is registered with
    // below goes out at each refresh.
    GuideSystem::getInstance().clearBtnTips(COMBAT_TEAM_APPLY_TIPS);
    applies.show(CombatTeam::getInstance().getApplyList());
  }
  // The result is 1 to take the player in and 0 to refuse him, as the two handlers above pass it.
  static void deal(const PersonRecord& player, int result) { Send<C2G_COMBATTEAM_DEAL>({player.roleId, result}); }

  RecordList<PersonRecord> applies;
};

// Shares its condition with the applicants' page, so a hero gets both or neither; order puts this
// one before it.
const RegisterPage<MemberList> MEMBERS({.name = "memberList",
                                        .titleKey = "CORPS_MEMBER_LIST",
                                        .order = 3,
                                        .panel = "memberListWnd",
                                        .isOffered = &CorpsPage::forMembers});
// The tips id has to be the one that refresh clears, or the mark on this page would stay lit after
// a visit.
const RegisterPage<ApplyList> APPLIES({.name = "applyList",
                                       .titleKey = "CORPS_APPLY_LIST",
                                       .order = 4,
                                       .tips = COMBAT_TEAM_APPLY_TIPS,
                                       .panel = "applyListWnd",
                                       .isOffered = &CorpsPage::forMembers});

}  // namespace
