// The hero's marriage, or how he comes by one.

#include "game/logic/bonds/MateSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Bonds/BondSkillFrame.h"
#include "game/logic/ui/Bonds/MateDivorceFrame.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Friend/FriendChatFrame.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/People.h"
#include "game/net/Team.h"

namespace {

// A row that refresh reads from the skill table. The list shows loveNum and readme; index is not
// used on this page.
struct MarrySkill {
  int index = 0;
  std::string readme;
  int loveNum = 0;
  FIELDS(index, readme, loveNum)
  static constexpr int PLACES[] = {0, 2, 3};
};

// The position here is the index of the repeated "wedding" panels with their "rings" and "marry".
// A touch on the second button has index 1 and so asks for luxuryWedding; another order here needs
// other titles in onLoad, too.
constexpr opWeddingType WEDDINGS[] = {normalWedding, luxuryWedding};

// The page holds two groups in one place, "unmarried" and "married", and refresh shows the one
// that fits the couple's marridFlag. It keeps no state of the marriage itself: MateSystem and
// TeamSystem hold what the server has told, and the events tied in onLoad make the page read it
// again. The skill list below belongs to both groups.
struct MateBeforeMarriedWindow final : SocialWindowBase {
  using SocialWindowBase::SocialWindowBase;

  void onLoad() override {
    CreateElem({
        area("unmarried", {0, 0, 600, 400}),
        panel("plate", "tips_xinXiDi", {0, 0, 296, 84}).in("unmarried").repeated(2, 2, {304, 0}),
        picture("plate_sex", "", {14, 20, 44, 44}).in("plate"),
        label("plate_name", "ht_24_lc_stroke", {72, 20, 210, 44}).fits().in("plate"),
        panel("wedding", "wuPinhengTiao", {0, 96, 600, 142}).in("unmarried").repeatedDown(2, 2, {0, 150}),
        label("wedding_title", "ht_24_lc_stroke", {150, 51, 250, 40}).in("wedding").colour("gold"),
        control<CostTile>("rings", {26, 14, 92, 92}).in("wedding").on(MOUSE_UP, &MateBeforeMarriedWindow::onRings),
        button("marry", "anNiu2_default", {410, 34, 170, 74}, &MateBeforeMarriedWindow::onMarry)
            .in("wedding")
            .says("MATE_TOMATETITLE"),
        panel("married", "tips_xinXiDi", {0, 0, 600, 400}),
        picture("ring_bg", "", {20, 14, 150, 150}).in("married"),
        picture("ring", "", {37, 31, 116, 116}).in("married"),
        label("wadding", "ht_22_lc", {186, 66, 100, 34}).in("married").says("MATE_WADINGTITLE").colour("gold"),
        picture("mate_sex", "", {290, 44, 36, 36}).in("married").repeatedDown(2, 2, {0, 42}),
        label("mate", "ht_24_lc_stroke", {336, 42, 250, 40}).fits().in("married").repeatedDown(2, 2, {0, 42}),
        label("love", "ht_22_lc", {30, 164, 360, 36}).in("married").colour("pink"),
        button("chat", "anNiu2_default", {16, 212, 180, 74}, &MateBeforeMarriedWindow::onChat)
            .in("married")
            .says("MATE_CHATTOMATE"),
        button("team", "anNiu2_default", {210, 212, 180, 74}, &MateBeforeMarriedWindow::onTeam)
            .in("married")
            .says("MATE_TEAMTOMATE"),
        button("skills", "anNiu2_default", {404, 212, 180, 74}, &MateBeforeMarriedWindow::onSkills)
            .in("married")
            .says("MATE_MATESKILL"),
        button("makeup", "anNiu2_default", {16, 300, 374, 74}, &MateBeforeMarriedWindow::onMakeUp)
            .in("married")
            .says("MATE_MAKEUP"),
        button("divorce", "anNiu7_default", {404, 300, 180, 74}, &MateBeforeMarriedWindow::onDivorce)
            .in("married")
            .says("MATE_DIVORCEOMATE"),
        label("skill_title", "ht_24_lc_stroke", {10, 408, 520, 36}).says("MATE_SKILLTITLE").colour("gold"),
        button("rules", "TKZTshuoMing", {548, 404, 42, 42}, &MateBeforeMarriedWindow::onRules),
        scroll("skill_list", {0, 450, 600, 196}),
        label("tips", "ht_18_lc", {10, 654, 580, 52}).says("MATE_TIPS").colour("navajowhite"),
    });
    // One index serves two kinds of pairs here: the weddings, 0 for normal and 1 for luxury, and
    // the sexes, 0 for the man and 1 for the woman, as showPair and showMarried fill them in.
    for (size_t i = 0; i < std::size(WEDDINGS); ++i) {
      elem("wedding_title", i).setTitle(Localize_cns(i ? "MATE_LURUXRYWADING" : "MATE_NORMALWADING"));
      elem("plate_sex", i).setImage(i ? "jhxt_xingBie01_small" : "jhxt_xingBie02_small");
      elem("mate_sex", i).setImage(i ? "jhxt_xingBie01_small" : "jhxt_xingBie02_small");
      elem<CostTile>("rings", i).leads = CostTile::Leads::ShortAlone;
      elem<CostTile>("rings", i).mayLeave = false;  // by a way of its own, from which no window comes back
    }
    skills.create(elem<Scroll>("skill_list"), {.row = {596, 40}, .gap = 2},
                  {panel("bg", "black_bg1", {0, 0, 596, 40}), richText("text", {12, 6, 572, 32}).untouched()},
                  {[](ElemList& row, const MarrySkill& skill) {
                     AddRdContent(row.get<RichDisplayer>("text"),
                                  Localize_cns("MATE_LOVENUM") + std::to_string(skill.loveNum) + ".    " + skill.readme,
                                  {.defalut_font = "ht_18_lc"});
                   },
                   this});
    // Until the couple is known refresh leaves both groups alone, so one has to be hidden from the
    // start, or they would lie over each other.
    elem("married").setVisible(false);
    // Despite their names the two tips methods also run for a married hero. isSingle holds the
    // tips back then, and the refresh at their end still draws the page.
    whileShown(MARRIED_INFO, &MateBeforeMarriedWindow::unMarriedTips1);
    whileShown(SEX_INFO, &MateBeforeMarriedWindow::unMarriedTips2);
    whileShown(CANREL_INFO, &MateBeforeMarriedWindow::replayTel);
    whileShown(TEAM_INFO_UPDATE, &MateBeforeMarriedWindow::query);  // else it says that a pair is none
    // The rings are items, so a change in the bag can make a wedding affordable or not.
    refreshOn(ITEM_UPDATE);
  }

  // Three separate questions, whose answers may come in any order. The methods that use them
  // therefore have to bear that one is still missing.
  void askServer() override {
    Send<C2G_MARRY_GET_TEAM_REL>();
    Send<C2G_MARRY_RETURN_COUPLE_INFO>();
    Send<C2G_GET_TEAM_SEX>();
  }
  void onHide() override {  // a captain's team has no plans any more
    if (TeamSystem::getInstance().isCaptain()) Send<C2G_TEAM_SET_STATUS>();
  }
  // Asks again for what depends on the team. The couple's own record, which askServer also wants,
  // does not change with it.
  void query() {
    Send<C2G_MARRY_GET_TEAM_REL>();
    Send<C2G_GET_TEAM_SEX>();
  }

  // The hero's partner learns why he has come here.
  void replayTel() {
    // Goes out only if MateSystem allows it and there is a team to receive the notice.
    if (MateSystem::getInstance().getCanTel() && TeamSystem::getInstance().isHaveTeam())
      Send<C2G_TEAM_MEMBER_NOTICE>({ConfigTeamStatus::ACTIVITY_5, TEAM_NOTICE_WEDDING});
  }

  void refresh() override {
    // The skills come from a table of the game, so they are shown even before the server has said
    // anything about the couple.
    skills.show(tableRows<MarrySkill>("Bonds/MarrySkillConfig.csv"));
    const auto* couple = MateSystem::getInstance().getMarriedList();
    // Null means that the couple is not known yet. The groups then stay as they are, instead of
    // showing the hero as single by mistake.
    if (!couple) return;
    elem("unmarried").setVisible(!couple->marridFlag);
    elem("married").setVisible(couple->marridFlag);
    couple->marridFlag ? showMarried(*couple) : showUnmarried();
  }

  // --- before the wedding

  static bool isPair(const std::vector<MateRecord>& team) {
    // Only the first two are looked at, and a sex of 0 fits nobody. A man and a woman are a pair
    // in either order; two men, a man with a 0, or one person alone are not.
    return team.size() >= 2 && team[0].sex && team[1].sex && team[0].sex != team[1].sex;
  }
  // Gives a reason in every case, so it may be asked only when there is no pair: a fitting pair in
  // a team below TEAM_SIZE would still get the third text. Having no team is tested before the
  // size.
  static const char* whyNoPair() {
    const TeamSystem& team = TeamSystem::getInstance();
    return !team.isHaveTeam()                       ? "MATE_MARRIECOMETIP1"
           : team.getTeamInfo().size() == TEAM_SIZE ? "MATE_MARRIECOMETIP2"
                                                    : "MATE_MARRIECOMETIP3";
  }
  // Puts the man on plate 0 and the woman on plate 1, whatever their order in the team. If they
  // are no pair, or the list is empty, both names are blank and both marry buttons get the reason.
  void showPair(const std::vector<MateRecord>& team) {
    for (size_t i = 0; i < 2; ++i) {
      // In a pair the first two differ in sex, so the first match for each sex is one of these two
      // and never a third member.
      const MateRecord* one = isPair(team) ? findBy(team, &MateRecord::sex, i ? SEX_FEMALE : SEX_MALE) : nullptr;
      elem("plate_name", i).setTitle(one ? one->name : "");
      // A pair passes null, so that a reason set earlier does not stay on the button.
      setRefusal(elem("marry", i), one ? nullptr : whyNoPair());
    }
  }
  void showUnmarried() {
    // Without a list the plates and refusals keep their last state; the costs below do not depend
    // on it and are drawn anyway.
    if (const auto* team = MateSystem::getInstance().getSexList()) showPair(*team);
    for (size_t i = 0; i < std::size(WEDDINGS); ++i) {
      const Prize& rings = ringsOf(WEDDINGS[i]);
      auto& tile = elem<CostTile>("rings", i);
      tile.setCost(rings.entry, rings.count);
      // The tile and its button go grey together when rings are short. Both handlers test isEnough
      // for themselves and do not rely on the look.
      tile.setGrey(!tile.isEnough());
      elem("marry", i).setGrey(!tile.isEnough());
    }
  }

  // False as long as the couple is unknown, so no tip about finding a partner reaches a hero who
  // may be married.
  static bool isSingle() {
    const auto* couple = MateSystem::getInstance().getMarriedList();
    return couple && !couple->marridFlag;
  }
  // Tells only what the team's size shows: that there is none, or that it is full. Whether the
  // sexes match is left to unMarriedTips2, which runs when these have come.
  void unMarriedTips1() {
    const TeamSystem& team = TeamSystem::getInstance();
    if (isSingle() && (!team.isHaveTeam() || team.getTeamInfo().size() == TEAM_SIZE)) {
      tip(whyNoPair());
      showPair({});
    }
    refresh();
  }
  void unMarriedTips2() {
    const auto* team = MateSystem::getInstance().getSexList();
    // Needs at least two people in the list: two men bring the tip, while a hero alone in his team
    // is told nothing here.
    if (isSingle() && TeamSystem::getInstance().isHaveTeam() && team && team->size() > 1 && !isPair(*team))
      tip("MATE_MARRIECOMETIP3");
    refresh();
  }

  void onRings(const GuiArgs& args) {
    // A touch on the tile does something only when rings are short: it shows where to get them.
    if (!elem<CostTile>("rings", args.index).isEnough()) showHowToGet(ringsOf(WEDDINGS[args.index]).entry, 0, {});
  }
  // Tests the rings alone, since showPair has already put the lack of a pair on the button as its
  // refusal. What is sent is the kind of wedding, not the index.
  void onMarry(const GuiArgs& args) {
    if (!elem<CostTile>("rings", args.index).isEnough()) return tip("MATE_MARRIECHOOSESEX4");
    Send<C2G_MARRY_REQUEST_NORMAL_WEDDING>({WEDDINGS[args.index]});
  }

  // --- and after it

  void showMarried(const G2C_MARRY_COUPLE_INFO& couple) {
    // Whatever is not normalWedding gets the pictures of the luxury one and no button for making
    // up.
    const bool isNormal = couple.marriedtype == normalWedding;
    elem("ring_bg").setImage(isNormal ? "jhxt_jieZhiBg02" : "jhxt_jieZhiBg01");
    elem("ring").setImage(isNormal ? "jhxt_jieZhi02" : "jhxt_jieZhi01");
    elem("makeup").setVisible(isNormal);
    // Uses the same test as onMakeUp, so that the look of the button and its answer agree.
    elem("makeup").setGrey(!isWithMate());
    const auto& team = TeamSystem::getInstance().getTeamInfo();
    // findBy gives a pointer, which counts as true when found: the button is grey if the mate is
    // in the team already.
    elem("team").setGrey(findBy(team, &TeamMember::id, GetHeroProperty(HERO_MATE)));
    if (couple.mateList.size() == 2) {
      // If the woman comes first in the list, man is 1: "mate1" gets entry 1 and "mate2" entry 0.
      // With other than two entries the names are left as they were, and nothing is read past the
      // end.
      const size_t man = couple.mateList[0].sex == SEX_MALE ? 0 : 1;
      elem("mate1").setTitle(couple.mateList[man].name);
      elem("mate2").setTitle(couple.mateList[1 - man].name);
    }
    elem("love").setTitle(Localize_cns("MATE_LOVENUM") + std::to_string(couple.loveNum));
  }

  void onChat() {
    // The mate may still be unknown, and then the button does nothing. onTeam does the same.
    const MateRecord* mate = MateSystem::getInstance().mate();
    if (mate) showFriendChatFrame({.roleId = mate->roleId, .roleName = mate->name, .body = mate->body});
  }
  void onTeam() {
    if (const MateRecord* mate = MateSystem::getInstance().mate()) Send<C2G_TEAM_INVITE>({mate->roleId});
  }
  void onSkills() { showSouMateSkillFrame(); }
  void onDivorce() { showMateDivorceFrame(); }
  void onRules() { showRules("marry_info"); }

  // Whether the hero's mate is in his team, as far as the server has told who is in it.
  static bool isWithMate() {
    // Takes the last person in the list who is not the hero and compares him with the hero's mate.
    // For hero 7 with mate 9, a list of 7 and 9 gives 9 and so true; a list of 7 alone leaves 0
    // and so false. Without a list, being in a team is enough.
    const auto* team = MateSystem::getInstance().getSexList();
    int64_t candidate = 0;
    if (team)
      for (const MateRecord& one : *team)
        if (one.roleId != GetHeroProperty(HERO_ID)) candidate = one.roleId;
    return TeamSystem::getInstance().isHaveTeam() && (!team || candidate == GetHeroProperty(HERO_MATE));
  }
  void onMakeUp() {
    if (!isWithMate()) return tip("MATE_MAKEUPADD");
    ask(Localize_cns("MATE_MAKEUPTIPS", opWedding::compensateMoney),
        {[] {
           // The diamonds are counted when the hero says yes, not when the question opens, as they
           // may have changed in between.
           if (GetHeroProperty(HERO_DIAMONDS) < opWedding::compensateMoney) return tip("DO_NOT_HAVE_ENOUGH_GOLD");
           Send<C2G_MARRY_COMPENSATE_WEDDING>();
         },
         this});
  }

  RecordList<MarrySkill> skills;
};

const RegisterPage<MateBeforeMarriedWindow> MATE(
    {.name = "mate", .titleKey = "MATE_TITLE", .order = 4, .isOffered = [](SocialHub& hub) { return hub.marries; }});

// The hero's mate would like to part, and has to be in his team for it. When the hero answers he may have another mate.
void replayParting(const G2C_MARRY_PARTING& wish) {
  // The name is escaped for the message text, where it could be taken for markup, while asker gets
  // it plain. The mate's id is copied into both handlers, because they run after this message is
  // gone; the question is settled once the hero's mate is no longer that one.
  MsgSystem::AddDialogMsgList({.msg = Localize_cns("MATE_PART_ASK", XmlConverter::escape(wish.name)),
                               .answer = {[mate = wish.mate](bool yes) { Send<C2G_MARRY_PART_ANSWER>({mate, yes}); }},
                               .outlastsBattle = true,
                               .asker = wish.name,
                               .isSettled = [mate = wish.mate] { return GetHeroProperty(HERO_MATE) != mate; }});
}
ON_SERVER_MESSAGE(G2C_MARRY_PARTING, replayParting);

// Somebody would like to marry the hero. Each question keeps its own request, however many follow it.
void replayMarry(const G2C_MARRY_REQUEST& request) {
  // The kind of wedding is copied out of this request and sent back with the answer, be it yes or
  // no. So a later request for another kind cannot change what this question confirms.
  MsgSystem::AddDialogMsgList(
      {.msg = Localize_cns("MATE_MARRIEDRESULT", XmlConverter::escape(request.name)),
       .answer = {[wedding = request.marryType](bool yes) { Send<C2G_MARRY_CONFIRM_MSG>({yes, wedding}); }},
       .onDialogShow = {[](ConfirmFrame& question) {
         question.setOkText(Localize_cns("BUTTON_ACCEPT"));
         question.setCancelText(Localize_cns("BUTTON_REFUSE"));
       }},
       .outlastsBattle = true,
       .asker = request.name});
}
ON_SERVER_MESSAGE(G2C_MARRY_REQUEST, replayMarry);

}  // namespace
