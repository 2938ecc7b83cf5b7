/*
 * Shows the hero's team, a place for each member, and takes it to the start of a step, the thing
 * that the team is about to do. refresh() draws from TeamSystem; without a team the hero stands as
 * its single member, so both cases take the same path. The captain, or a hero alone, starts the
 * step, while the others tell whether they are ready. If a start has to wait for them, heldUp
 * remembers it until onTeamInfo() hears of their answers. TEAM_INFO_UPDATE also draws the places
 * anew.
 */
#include "game/logic/ui/Team/TeamMemberFrame.h"

#include <algorithm>

#include "engine/stage/Stage.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/HeldUp.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Common/ChooseMemberFrame.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/People.h"
#include "rules/Functions.h"

namespace {

constexpr struct {
  const char *key, *colour;
} WORDS[] = {{"TEAM_IS_NOT_READY", "lightslategray"},
             {"TEAM_IS_READY", "lime"},
             {"TEAM_IS_THERE", "lime"},
             {"TEAM_STAYS_BEHIND", "orange"},
             {"TEAM_IS_GONE", "tomato"}};  // by TeamWord

// A place for each member. The captain fills the free ones with friends.
// Back in the town a member is asked when his captain calls.
struct TeamMemberFrame final : BaseWnd, StaysOutOfTown {
  void onLoad() override {
    buildScreen("MENU_TEAM", Layer::Top);
    CreateElem({
        panel("place", "wuPinhengTiao", {20, 76, 600, 236}).repeated(TEAM_SIZE, 1, {0, 246}),
        picture("ground", "zhanWei_0", {30, 140, 180, 80}).in("place"),
        figure("figure", {30, 10, 180, 180}).in("place"),
        label("name", "ht_28_lc_stroke", {250, 18, 240, 42}).fits().in("place"),
        label("lv", "ht_24_lc", {250, 60, 140, 36}).in("place").colour("navajowhite"),
        label("ready", "ht_20_rc_stroke", {390, 60, 186, 36}).in("place"),
        control<IconRow<UIPetIconBox>>("pets", {250, 102, 336, 50}).in("place").untouched(),
        button("lineup", "anNiu2_default", {250, 162, 180, 62}, &TeamMemberFrame::onLineup)
            .in("place")
            .says("MENU_LINEUP"),
        button("remove", "anNiu7_default", {416, 162, 160, 62}, &TeamMemberFrame::onRemove)
            .in("place")
            .says("VIP_TEAM_KAI_CHU"),
        button("invite", "anNiu2_default", {250, 80, 220, 78}, &TeamMemberFrame::onInvite)
            .in("place")
            .says("TEAM_INVITE"),
        picture("captain", "TB_duiZhang", {520, 10, 56, 56}).in("place1"),
        label("hint", "ht_20_cc", {20, 808, 600, 34}).fits().colour("navajowhite"),
        button("leave_btn", "anNiu7_default", {24, 848, 220, 78}, &TeamMemberFrame::onLeave).says("TEAM_LEAVE"),
        button("start_btn", "anNiu15_default", {258, 848, 220, 78}, &TeamMemberFrame::onStart),
    });
    for (size_t i = 0; i < TEAM_SIZE; ++i) elem<IconRow<UIPetIconBox>>("pets", i).gap = 6;
    refreshOn(TEAM_INFO_UPDATE);
    whileShown(TEAM_BEGINS, &TeamMemberFrame::hideWnd);
    whileShown(TEAM_INFO_UPDATE, &TeamMemberFrame::onTeamInfo);
  }
  void onHide() override {
    BaseWnd::onHide();
    // A start that still waits is dropped with the window, so later answers begin nothing.
    heldUp.set(false);
  }
  void forget() override {
    // Without a team nobody else depends on the step, so it is cleared; a team keeps it for the
    // next time.
    if (!team().isHaveTeam()) TeamSystem::getInstance().prepare({});
  }

  void refresh() override {
    const auto step = team().getStep();
    const TeamMember hero{GetHeroProperty(HERO_ID), GetHeroProperty(HERO_NAME), int32_t(GetHeroProperty(HERO_LEVEL)),
                          int32_t(GetHeroProperty(HERO_MODEL))};
    // Places beyond the members get null and are drawn as free.
    const std::vector<TeamMember> members = team().isHaveTeam() ? team().getTeamInfo() : std::vector{hero};
    for (size_t i = 0; i < TEAM_SIZE; ++i)
      showMember(i, i < members.size() ? &members[i] : nullptr, hero, step.has_value());
    elem("captain").setVisible(team().isHaveTeam());
    elem("leave_btn").setVisible(team().isHaveTeam());
    const bool decides = !team().isHaveTeam() || team().isCaptain();
    elem("hint").setVisible(team().isHaveTeam() && !step && !team().isThere());
    elem("hint").setTitle(decides ? whereTo() : Localize_cns("CHAOS_CAPTAIN_LEADS"));
    // A member sees the button while he is not there yet, whoever decides only if the step has a
    // start of its own. Without a step it is hidden, and the test of step comes first because
    // step->start may not be read then.
    elem("start_btn").setVisible(step && (decides ? bool(step->start) : !team().isThere()));
    elem("start_btn")
        .setTitle(Localize_cns(decides                            ? "TEAM_START"
                               : team().getPlayerIsReady(hero.id) ? "TEAM_NOT_YET"
                                                                  : "TEAM_READY"));
  }

  // What is open to the hero, by the names that the menu has for it.
  static std::string whereTo() {
    constexpr struct {
      const char *window, *title;
    } PLACES[] = {{"SkyTowerFrame", "TITLE_TIANKONGZHITA"},
                  {"BraveTrialsBeforeFrame", "BRAVETRIALS_TXT1"},
                  {"BrokenHistroyFrame", "MENU_CHAOS"},
                  {"RuinZoneFrame", "MENU_RUINS"},
                  {"KnightCopyFrame", "MENU_KNIGHTS"}};
    std::string names;
    for (const auto& [window, title] : PLACES)
      if (isWindowReady(window)) names += (names.empty() ? "" : ", ") + Localize_cns(title);
    return Localize_cns("TEAM_WHERE_TO", names);
  }

  void showMember(size_t i, const TeamMember* member, const TeamMember& hero, bool isBeforeStep) {
    const bool isHero = member && member->id == hero.id;
    auto& figure = elem<ActorViewer>("figure", i);
    figure.clear();
    // Another member's body is looked up as a pet's template; the hero has his own art, and an
    // unknown body leaves the place without a figure.
    const PetTemplate* pet = member && !isHero ? PetSystem::getInstance().config(member->body) : nullptr;
    if (isHero || pet) figure.add(isHero ? heroArt(hero.body) : pet->model).scale = 1.4f;
    elem("name", i).setTitle(member ? member->name : "");
    elem("lv", i).setTitle(member ? levelText(member->level) : "");
    // Readiness matters only before a step in a real team, and the captain does not see it for
    // himself, since he is the one who starts.
    const bool tells = isBeforeStep && team().isHaveTeam() && member && !(isHero && team().isCaptain());
    // A free place looks up 0, and entryOr() gets the first entry to fall back on; the text of
    // such a place stays blank anyway.
    const auto& [word, colour] = entryOr(WORDS, member ? int64_t(member->word) : 0, WORDS[0]);
    elem("ready", i).setTitle(tells ? Localize_cns(word) : "");
    elem("ready", i).setTitleColour(colourNamed(colour));
    std::vector<int> pets;
    // The defence holds the pets of the whole team in one list, so each place picks out its own by
    // the member's id.
    for (const TeamPet& pet : team().getMemberDefense())
      if (member && pet.member == member->id) pets.push_back(pet.entry);
    elem<IconRow<UIPetIconBox>>("pets", i).show(pets, [](UIPetIconBox& icon, int pet) { icon.setPetIcon(pet); });
    // onLineup() reads the step unchecked, so its button must be hidden when there is none.
    elem("lineup", i).setVisible(isHero && isBeforeStep);
    elem("remove", i).setVisible(member && !isHero && team().isCaptain());
    elem("invite", i).setVisible(!member && mayInvite());
  }

  // --- before a step

  void onLineup() { showEmbattleFrame(team().getStep()->queue); }

  void onStart() {
    if (!team().isHaveTeam() || team().isCaptain()) {
      // The same handler is handed over twice, so whichever of the two is called ends the waiting.
      const Handler<> answered{[this] { heldUp.set(false); }, this};
      heldUp.set(!TeamSystem::getInstance().begin(answered, answered));
      return;
    }
    // For a member the button is a switch: who is ready takes it back, who is not says so.
    const bool ready = team().getPlayerIsReady(GetHeroProperty(HERO_ID));
    if (!ready) hearAgain(team().getTeamInfo().front().name);  // what the way there costs
    Send<C2G_TEAM_QUEUE>({ready ? ConfigTeamQueue::UNREADY : ConfigTeamQueue::READY});
  }

  // Who was not ready yet has answered. When all come along, it begins; else the captain may want to think again.
  void onTeamInfo() {
    // Runs onStart() again from the top, not just its last part, so the captain's path is taken
    // with the team as it is now.
    if (heldUp.ends()) heldUp.isComplete() ? onStart() : tip("TEAM_ALL_ANSWERED");
  }

  // --- who is in it

  void onInvite() {
    showChooseMemberFrame(
        CHOOSE_FRIEND, {[](int64_t player) { Send<C2G_TEAM_INVITE>({player}); }},
        [](const PersonRecord& player) -> ChooseLabel {
          if (findBy(team().getTeamInfo(), &TeamMember::id, player.roleId))
            return {.title = "TEAM_IS_MATE", .isGrey = true};
          // The request is the same as for an invitation; only the word on the button differs when
          // the friend leads a team and the hero has none.
          if (player.leads && !team().isHaveTeam()) return {.title = "TEAM_JOIN"};  // into that one
          return {};
        },
        &TeamMemberFrame::mayInvite);
  }
  static bool mayInvite() {
    return (team().isCaptain() || !team().isHaveTeam()) && team().getTeamInfo().size() < TEAM_SIZE;
  }
  void onLeave() { Send<C2G_TEAM_LEAVE>(); }
  void onRemove(const GuiArgs& args) {
    const auto& members = team().getTeamInfo();
    // The team may have shrunk since the button was drawn, so the index is checked against the
    // members of now.
    if (size_t(args.index) >= members.size()) return;
    const TeamMember& member = members[size_t(args.index)];
    // The question may stand while the team changes, so the id is copied and neither the place nor
    // the reference is kept; the name is escaped so that nothing in it counts as markup.
    ask(Localize_cns("TEAM_REMOVE", XmlConverter::escape(member.name)),
        {[id = member.id] { Send<C2G_TEAM_REMOVE>({id}); }, this});
  }

  static const TeamSystem& team() { return TeamSystem::getInstance(); }

  HeldUp heldUp;  // what "Start" begins
};

REGISTER_WND(TeamMemberFrame);
const RegisterMenuButton TEAM({.menu = "SecondMenuFrame",
                               .name = "team",
                               .titleKey = "MENU_TEAM",
                               .image = "touXiang_team",
                               .order = 12,
                               .window = "TeamMemberFrame",
                               .function = GuideFuncDefine::FIELD_FUNC_TEAM,
                               .open = [] { showTeamMemberFrame(); }});

}  // namespace

void showTeamMemberFrame(std::optional<TeamStep> step) {
  // Without a step the one prepared before stays as it is, so opening the window from the menu
  // does not lose it.
  if (step) TeamSystem::getInstance().prepare(std::move(step));
  windowOf<TeamMemberFrame>().showWnd();
}
