// The two lineups that the hero lends to his combat team: one attacks with a teammate, the other defends him.

#include <algorithm>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Bonds/CorpsPage.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr BattleQueueType QUEUES[] = {BattleQueueType::BattleQueueHelp1, BattleQueueType::BattleQueueHelp2};
constexpr size_t ROWS = 3, PLACES = 12;

// The lineups face away from each other: their first three places stand in the two inner columns.
constexpr struct { size_t lineup, first; } COLUMNS[] = {{0, 3}, {0, 0}, {1, 0}, {1, 3}};

struct AttackAndDefend final : CorpsPage {
  using CorpsPage::CorpsPage;

  void onLoad() override {
    CreateElem({
        panel("side", "tips_xinXiDi", {0, 0, 296, 500}).repeated(2, 2, {304, 0}),
        label("help", "ht_20_cc", {6, 12, 284, 56}).in("side").colour("gold"),
        label("force", "ht_20_lc_stroke", {22, 450, 140, 34}).in("side"),
        button("edit", "anNiu2_default", {158, 440, 124, 54}, &AttackAndDefend::onEmbattle)
            .in("side")
            .says("REILC_TEAM_EDIT", "ht_18_cc_stroke"),
        control<UIPetIconBox>("place", {26, 82, 100, 100})
            .repeatedDown(PLACES, ROWS, {150, 122})
            .on(MOUSE_UP, &AttackAndDefend::onPlace),
        label("empty", "ht_16_cc", {0, 30, 100, 40}).in("place").says("FIGHT_CAMPAIGN_DIANJIBUJIANG").untouched(),
        rowOf(ANIM_BOX, "hint", {64, 64, 40, 40}).in("place").untouched(),
        label("tips1", "ht_20_lc", {10, 516, 580, 32}).says("YI_JI_TIPS_1").colour("navajowhite"),
        label("tips2", "ht_20_lc", {10, 552, 580, 32}).says("YI_JI_TIPS_2").colour("navajowhite"),
    });
    refreshOn(CAMPAIGN_ARRAY_UPDATE, QUERY_MEMBER_LIST);
  }

  static const Lineup& lineup(size_t number) { return CampaignSystem::getInstance().getCampaignArray(QUEUES[number]); }
  static int petAt(size_t place) {
    const auto& [which, first] = COLUMNS[place / ROWS];
    return lineup(which)[first + place % ROWS];
  }

  void refresh() override {
    const PetSystem& pets = PetSystem::getInstance();
    bool hasRoom[2];
    for (size_t i = 0; i < 2; ++i) {
      int force = 0;
      for (const int entry : lineup(i))
        if (const PetRecord* pet = pets.getPetInfoEntry(entry)) force += pet->combateForce;
      elem("force", i).setTitle(Localize_cns("FIGHT_CAMPAIGN_ZHANLI", force));
      const size_t placed = lineup(i).size() - size_t(std::ranges::count(lineup(i), 0));
      hasRoom[i] = placed < lineup(i).size() && placed < pets.getPetInfoList().size();
    }
    for (size_t i = 0; i < PLACES; ++i) {
      auto& place = elem<UIPetIconBox>("place", i);
      const int pet = petAt(i);
      pet ? place.setPetIcon(pet) : place.emptyIcon();
      if (!pet) place.setImage("wuPinKuang");
      elem("empty", i).setVisible(!pet);
      auto& hint = elem<AnimBox>("hint", i);
      if (!pet && hasRoom[COLUMNS[i / ROWS].lineup])
        hint.play("keChuanDai");
      else
        hint.stop();
    }
    showMates();
  }

  // The one with the larger number is helped to attack.
  void showMates() {
    std::vector<CombatTeamMember> mates = CombatTeam::getInstance().getCombatTeamInfo();
    std::erase_if(mates, [](const CombatTeamMember& member) { return member.roleId == GetHeroProperty(HERO_ID); });
    std::ranges::sort(mates, std::greater(), &CombatTeamMember::roleId);
    for (size_t i = 0; i < 2; ++i)
      elem("help", i).setTitle(i < mates.size() ? Localize_cns("REILC_TEAM_CONTENT14", mates[i].roleName)
                                                : Localize_cns(i ? "REILC_TEAM_CONTENT13" : "REILC_TEAM_CONTENT12"));
  }

  void onPlace(const GuiArgs& args) {
    const int pet = petAt(size_t(args.index));
    pet ? showAbilityInfoFrame(pet) : embattle(COLUMNS[size_t(args.index) / ROWS].lineup);
  }
  void onEmbattle(const GuiArgs& args) { embattle(size_t(args.index)); }
  void embattle(size_t edited) {  // a pet helps in one of them alone
    showEmbattleFrame(QUEUES[edited], {.generalStateCallback = {
                                           [edited](int pet) -> PetState {
                                             if (!contains(lineup(1 - edited), pet)) return {};
                                             return {.enable = false, .message = Localize_cns("REILC_TEAM_CONTENT11")};
                                           },
                                           this}});
  }
};

const RegisterPage<AttackAndDefend> LINEUPS(
    {.name = "attackAndDefend", .titleKey = "ATTACK_DEFEND", .order = 5, .isOffered = &CorpsPage::forMembers});

}  // namespace
