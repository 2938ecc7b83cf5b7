// The two lineups that the hero lends to his combat team, one to each of his mates.

#include <algorithm>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Bonds/CorpsPage.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// A lineup's number is its index here, and also the index of its side panel and of its "help" and
// "force" texts.
constexpr BattleQueueType QUEUES[] = {BattleQueueType::BattleQueueHelp1, BattleQueueType::BattleQueueHelp2};
constexpr size_t ROWS = 3, PLACES = 12;

// The lineups face away from each other: their first three places stand in the two inner columns.
constexpr struct {
  // The lineup that a column shows, and the entry at the column's top; the two rows below take the
  // next entries. Place 4 is column 1, row 1, so it shows entry 0 + 1 of lineup 0, while place 0
  // shows entry 3 of it.
  size_t lineup, first;
} COLUMNS[] = {{0, 3}, {0, 0}, {1, 0}, {1, 3}};

// Keeps no copy of the lineups: filling and touches both read them from CampaignSystem at that
// moment.
struct AttackAndDefend final : CorpsPage {
  using CorpsPage::CorpsPage;

  void onLoad() override {
    CreateElem({
        panel("side", "tips_xinXiDi", {0, 0, 296, 500}).repeated(2, 2, {304, 0}).on(MOUSE_UP, &AttackAndDefend::onSide),
        label("help", "ht_20_cc", {6, 12, 284, 56}).in("side").colour("gold").untouched(),
        label("force_title", "ht_20_lc", {16, 450, 66, 34}).in("side").says("ZHANLI").untouched(),
        label("force", "ht_20_lc_stroke", {88, 450, 192, 34}).in("side").untouched(),
        label("tips1", "ht_20_lc", {10, 516, 580, 32}).says("YI_JI_TIPS_1").colour("navajowhite"),
        label("tips2", "ht_20_lc", {10, 552, 580, 32}).says("YI_JI_TIPS_2").colour("navajowhite"),
    });
    // Columns 0 and 1 lie on the first side panel, 2 and 3 on the second: column 2 begins at 11 +
    // 150 * 2 = 311, and that panel at 304.
    for (size_t i = 0; i < PLACES; ++i) {
      const float column = float(i / ROWS), row = float(i % ROWS);
      CreateElem({
          panel(nameOf(i) + "_frame", "kuang02", {11 + 150 * column, 73 + 122 * row, 130, 118})
              .on(MOUSE_UP, &AttackAndDefend::onEmbattle),
          control<UIPetIconBox>(nameOf(i), {26 + 150 * column, 82 + 122 * row, 100, 100})
              .on(MOUSE_UP, &AttackAndDefend::onPlace),
          rowOf(ANIM_BOX, nameOf(i) + "_hint", {64, 64, 40, 40}).in(nameOf(i)).untouched(),
      });
    }
    // A changed lineup fills the whole page anew, while a new member list touches the two headings
    // alone.
    refreshOn(CAMPAIGN_ARRAY_UPDATE);
    whileShown(QUERY_MEMBER_LIST, &AttackAndDefend::showMates);
  }

  // "2_3" is the third place of the second column.
  static std::string nameOf(size_t place) { return format("%d_%d", int(place / ROWS) + 1, int(place % ROWS) + 1); }
  // Undoes nameOf: "2_3" gives 1 * 3 + 2 = 5. It reads the first and the third character alone, so
  // "2_3_frame" gives 5 as well, and both numbers must stay single digits.
  static size_t placeOf(const std::string& name) { return size_t(name[0] - '1') * ROWS + size_t(name[2] - '1'); }

  static const Lineup& lineup(size_t number) { return CampaignSystem::getInstance().getCampaignArray(QUEUES[number]); }
  static int petAt(size_t place) {
    const auto& [which, first] = COLUMNS[place / ROWS];
    return lineup(which)[first + place % ROWS];
  }

  // The mate with the larger id gets the first lineup.
  void showMates() {
    std::vector<CombatTeamMember> mates = CombatTeam::getInstance().getCombatTeamInfo();
    std::erase_if(mates, [](const CombatTeamMember& each) { return each.roleId == GetHeroProperty(HERO_ID); });
    std::ranges::sort(mates, std::greater(), &CombatTeamMember::roleId);
    // A lineup without a mate gets a text of its own instead of a name. Mates after the second are
    // not shown.
    for (size_t i = 0; i < std::size(QUEUES); ++i)
      elem("help", i).setTitle(i < mates.size() ? Localize_cns("REILC_TEAM_CONTENT14", mates[i].roleName)
                                                : Localize_cns(i ? "REILC_TEAM_CONTENT13" : "REILC_TEAM_CONTENT12"));
  }

  void refresh() override {
    showMates();
    const PetSystem& pets = PetSystem::getInstance();
    bool hasRoom[2];
    for (size_t i = 0; i < 2; ++i) {
      int force = 0;
      for (const int entry : lineup(i))
        if (const PetRecord* pet = pets.getPetInfoEntry(entry)) force += pet->combateForce;
      elem("force", i).setTitle(std::to_string(force));
      // An empty place holds 0. There is room only if a place is empty and the hero has more pets
      // than stand here: with 4 of 6 places filled and 4 pets owned, 4 < 4 fails and no hint
      // plays.
      const size_t placed = lineup(i).size() - size_t(std::ranges::count(lineup(i), 0));
      hasRoom[i] = placed < lineup(i).size() && placed < pets.getPetInfoList().size();
    }
    for (size_t i = 0; i < PLACES; ++i) {
      auto& place = elem<UIPetIconBox>(nameOf(i));
      const int pet = petAt(i);
      pet ? place.setPetIcon(pet) : place.emptyIcon(Localize_cns("FIGHT_CAMPAIGN_DIANJIBUJIANG"));
      // The controls outlast a refresh, so a hint from an earlier one must be stopped once its
      // place is filled or the room is gone.
      auto& hint = elem<AnimBox>(nameOf(i) + "_hint");
      if (!pet && hasRoom[COLUMNS[i / ROWS].lineup])
        hint.play("keChuanDai");
      else
        hint.stop();
    }
  }

  // A filled place shows its pet, so the lineup behind it is edited by a touch on the frame around
  // the icon or on the side panel.
  void onPlace(const GuiArgs& args) {
    const int pet = petAt(placeOf(args.window->name()));
    pet ? showAbilityInfoFrame(pet) : onEmbattle(args);
  }
  void onEmbattle(const GuiArgs& args) { edit(COLUMNS[placeOf(args.window->name()) / ROWS].lineup); }
  void onSide(const GuiArgs& args) { edit(size_t(args.index)); }
  void edit(size_t edited) {  // a pet helps in one of them alone
    // The callback reads the other lineup, 1 - edited, each time it is asked, and bars a pet that
    // stands there. It copies the number, as it is called after this function's argument has gone.
    showEmbattleFrame(QUEUES[edited], {.generalStateCallback = {
                                           [edited](int pet) -> PetState {
                                             if (!contains(lineup(1 - edited), pet)) return {};
                                             return {.enable = false, .message = Localize_cns("REILC_TEAM_CONTENT11")};
                                           },
                                           this}});
  }
};

const RegisterPage<AttackAndDefend> LINEUPS({.name = "attackAndDefend",
                                             .titleKey = "ATTACK_DEFEND",
                                             .order = 5,
                                             .panel = "attackAndDefendWnd",
                                             .isOffered = &CorpsPage::forMembers});

}  // namespace
