/*
 * Lets the player line up to six pets for the next elite battle. arrayList is the working line-up:
 * refreshArrybuxia takes it from the server, onSetPetOnFight changes and sends it, and leaving
 * stores it in CampaignSystem before a window opens that needs it. refresh draws the places, grid,
 * power and reserve count from it. Two remembered battle times guard this: chosenFor keeps a late
 * answer from replacing the player's choice, and preparedFor closes the window when another battle
 * is due.
 */
#include <algorithm>

#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Campaign/LineupPool.h"
#include "game/logic/ui/CombinedSkill/CombinedSkillFrame.h"
#include "game/logic/ui/EliteFight/EliteWnd.h"
#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/OnPlate.h"

namespace {

constexpr BattleQueueType QUEUE = BattleQueueType::FactionEliteWar;
constexpr int PLACES = 6, LINES = 3;                     // the first three stand next to the opponent
constexpr int COMBINED_FROM = 35, FORMATIONS_FROM = 70;  // levels, higher ones than elsewhere

// Six of the hero's eighteen for the next battle. Nobody sees whom the opponent sends.
struct LegionBattleFrame final : EliteWnd {
  void onLoad() override {
    slidesOut = false;
    buildScreen("LEGION_FIGHTCONTENT8", Layer::Top);
    CreateElem({
        panel("time_bg", "zhiTiao", {70, 66, 500, 42}),
        control<TimeLeft>("time", {70, 66, 500, 42}).inFont("ht_20_cc_stroke").colour("oldlace"),
        label("own_title", "ht_22_cc_stroke", {20, 112, 290, 34}).says("LEGION_FIGHTCONTENT10").colour("cyan"),
        label("enemy_title", "ht_22_cc_stroke", {330, 112, 290, 34}).says("LEGION_FIGHTCONTENT11").colour("red"),
        panel("own", "tips", {20, 148, 290, 358}),
        panel("enemy", "tips", {330, 148, 290, 358}),
        panel("place", "heiDi", {153, 10, 100, 100}).in("own").repeatedDown(PLACES, LINES, {-117, 104}),
        control<UIPetIconBox>("pet", {0, 0, 100, 100}).in("place").untouched(),
        panel("hidden", "heiDi", {36, 10, 100, 100}).in("enemy").repeated(PLACES, 2, {117, 104}),
        picture("unknown", "wenHao", {10, 10, 80, 80}).in("hidden").untouched(),
        label("power_title", "ht_20_rc_stroke", {10, 322, 120, 32}).in("own").says("CHAMPION_TEXT_ZHANLI"),
        label("power", "ht_20_lc_stroke", {140, 322, 140, 32}).in("own").text("0").colour("gold"),
        label("enemy_power_title", "ht_20_rc_stroke", {10, 322, 120, 32}).in("enemy").says("CHAMPION_TEXT_ZHANLI"),
        label("enemy_power", "ht_20_lc_stroke", {140, 322, 140, 32}).in("enemy").text("??????????").colour("gold"),
        panel("grid_bg", "JGGtouXiangDi", {30, 514, 585, 230}),
        scroll("grid", {35, 530, 575, 198}),
        label("watches", "ht_20_cc", {35, 530, 575, 198}).says("ELITE_WATCHES").colour("navajowhite").untouched(),
        button("sure", "anNiu2_default", {200, 855, 240, 79}, &LegionBattleFrame::onClickSure)
            .text(Localize_cns("LEGION_FIGHTCONTENT13") + "    ", "ht_28_cc_stroke"),
    });
    constexpr struct {
      const char *name, *image, *titleKey;
      void (LegionBattleFrame::*open)();
    } FEATURES[] = {{"combined", "tbxt_yuanZhu_xiao", "COMBINED_TIPS6", &LegionBattleFrame::onClickCombined},
                    {"reserves", "tbxt_tiBu_xiao", "ALTEMATE_TIPS1", &LegionBattleFrame::onClickAltemate},
                    {"formation", "zz_zhanZhenBt01", "FORMATION_TITLE", &LegionBattleFrame::onClickFormation},
                    {"buff", "bwdh_buffIcon01", "BUFF", &LegionBattleFrame::onClickSee},
                    {"spy", "bwdh_zhenCha", "LEGION_FIGHTCONTENT12", &LegionBattleFrame::onClickSweep}};
    constexpr float STEP = 122;
    float x = 40;
    for (const auto& feature : FEATURES) {
      addTitledButton(*mRootFrame, feature.name, feature.image, feature.titleKey, {x, 752, 66, 66},
                      {feature.open, this}, STEP);
      x += STEP;
    }
    // arrayList is read at the press, so the gear shown is that of the pets lined up then.
    addTitledButton(*mRootFrame, "gear", "tbxt_zhuangBei", "LEGION_FIGHTCONTENT35", {50, 850, 66, 66},
                    {[this] { showPetGear(arrayList); }, this});
    // 162 is 40 + 122, the place of the second feature, so the count lies on the reserves button.
    // It has to move along if STEP or the order of FEATURES changes.
    CreateElem({platedLabel("reserve_count", "ht_16_cc_stroke", {162, 753, 66, 20}).colour("white")});
    grid.line = 117;
    grid.least = 235;  // one line can be moved, too
    grid.create(elem<Scroll>("grid"), {&LegionBattleFrame::onSetPetOnFight, this});
    refreshOn(PET_LIST_UPDATE, CAMPAIGN_ARRAY_UPDATE, CAMPAIGN_ALTEMATE_UPDATE, SKILL_COMBINED_UPDATE,
              TEAM_INFO_UPDATE);
    // These two messages do not go straight to refresh: the first may replace the line-up, and the
    // second may close the window.
    whileShown(LEGION_TOFIGHT_LIST, &LegionBattleFrame::refreshArrybuxia);
    whileShown(LEGION_STATETIME_INFO, &LegionBattleFrame::refreshTime);
  }

  void onShow() override {
    // Forgotten before the state is asked for. A time left from an earlier showing would differ
    // from the new battle's, and refreshTime would close the window at once.
    preparedFor = 0;
    CampaignSystem::getInstance().setArrayType(QUEUE);
    EliteWnd::onShow();
    fight().sendMsgTofightList();
    fight().sendMsgGetState();
    CombinedSkillSystem::getInstance().applyUsedSkillList(QUEUE);
    CampaignSystem::getInstance().applyGetAltemate(QUEUE);
  }

  // The line-up as the server has it, until the player changes it: an answer may be older than that.
  void refreshArrybuxia() {
    if (!fight().himself) return;
    // Once the player has changed the line-up for a battle, answers leave it alone until battle()
    // gives another time.
    if (chosenFor != battle()) arrayList = {fight().himself->lineup.begin(), fight().himself->lineup.end()};
    // A shorter list is filled up with zeros, which stand for empty places. refresh reads all six
    // by index and relies on that.
    arrayList.resize(PLACES);
    refresh();
  }

  void refreshTime() {
    if (fight().state && fight().state->end)
      tellTime(elem<TimeLeft>("time"), "LEGION_FIGHTCONTENT7", fight().state->end);
    // From 0 to 5000 the window stays, as the battle has just become known. From 5000 to 9000 it
    // closes, because the battle it was opened for is past. It also closes while a battle is being
    // fought.
    const int64_t before = std::exchange(preparedFor, battle());
    if (isFighting() || (before && before != battle())) hideWnd();  // he may have slept through it
  }

  void refresh() override {
    mRootFrame->child("combined")->setGrey(whyNoCombined(COMBINED_FROM));
    mRootFrame->child("reserves")->setGrey(whyNoReserves());
    mRootFrame->child("formation")->setGrey(whyNoFormations(FORMATIONS_FROM));
    elem("watches").setVisible(fight().himself && fight().himself->pets.empty());
    // Whoever has no pets in this fight gets the notice alone, and the parts below are left as
    // they are.
    if (!fight().himself || fight().himself->pets.empty()) return;
    const G2C_ELITE_HIMSELF& self = *fight().himself;
    // The grid offers the pets listed for this fight, not all that the player owns.
    LineupPool pool =
        poolOf(QUEUE, arrayList, {[&](int pet) { return PetState{.visible = contains(self.pets, pet)}; }});
    for (PetCell& cell : pool.cells) {  // whoever has fought rests, and can leave the lineup
      // A used pet that is still in the line-up is passed over, because a grey cell would keep the
      // player from taking it out.
      if (cell.grey || cell.chosen || !contains(self.used, cell.pet)) continue;
      cell.grey = true;
      cell.refusal = "";
    }
    *free = std::move(pool.free);
    grid.show(std::move(pool.cells));
    int64_t power = 0;
    for (int i = 0; i < PLACES; ++i) {
      const int pet = arrayList[size_t(i)];
      auto& place = mElemList.get<UIPetIconBox>("pet", i);
      pet ? place.setPetIcon(pet) : place.emptyIcon();
      // An empty place, a pet outside this fight's list or one without a record adds nothing. Pets
      // of 1000, 2500 and 500 with three empty places make 4000.
      const PetRecord* record = contains(self.pets, pet) ? PetSystem::getInstance().getPetInfoEntry(pet) : nullptr;
      if (record) power += record->combateForce;
    }
    elem("power").setTitle(std::to_string(power));
    const Lineup& reserves = CampaignSystem::getInstance().getAltemate(QUEUE);
    // Zeros are empty reserve places: a line-up of {12, 0} gives 2 - 1 and reads 1/2.
    elem("reserve_count").setTitle(std::to_string(reserves.size() - size_t(std::ranges::count(reserves, 0))) + "/2");
    candidates = poolOf(QUEUE, arrayList, {}).candidates;  // any other pet may stand by
    updateAltemateFrame(candidates);
  }

  void onSetPetOnFight(int pet) {
    // Noted before anything is sent, so an answer that still holds the older line-up cannot undo
    // this press.
    chosenFor = battle();
    // Both places are looked up before the list changes. Pressing 5 in {3, 5, 8, 0, 0, 0} gives
    // {3, 8, 0, 0, 0, 0}, and pressing 9 then gives {3, 8, 9, 0, 0, 0}. The length stays six. When
    // all places are taken, a new pet changes nothing.
    const auto placed = std::ranges::find(arrayList, pet), place = std::ranges::find(arrayList, 0);
    if (placed != arrayList.end()) {  // the others move up
      arrayList.erase(placed);
      arrayList.push_back(0);
    } else if (place != arrayList.end()) {
      *place = pet;
    }
    refresh();
    fight().sendMsgToChoosePet(arrayList);
  }

  void onClickSure() {
    // With a place still empty the player is asked first, and the handler then just closes the
    // window without the final message. The single changes have already been sent by
    // onSetPetOnFight.
    if (contains(arrayList, 0)) return ask(Localize_cns("LEGION_FIGHTCONTENT33"), {&LegionBattleFrame::hideWnd, this});
    fight().sendMsgSureLocation(arrayList);
    hideWnd();
  }

  // The line-up is kept before the player goes on to a window that builds on it.
  Handler<> leaving(std::function<void()> open) {
    // The handler may run after the player has answered a question. If the window has been hidden
    // by then, as refreshTime can do, the line-up is not stored and nothing opens.
    return {[this, open = std::move(open)] {
              if (!isVisible()) return;
              CampaignSystem::getInstance().updateCampaignArray(arrayList);
              open();
            },
            this};
  }
  void onClickCombined() {
    askForCombined(leaving([this] { showCombinedSkillFrame(QUEUE, free); }), COMBINED_FROM);
  }
  void onClickAltemate() {
    askForReserves(leaving([this] { showAltemateFrame(QUEUE, candidates); }));
  }
  void onClickFormation() { openFormations(FORMATIONS_FROM); }
  void onClickSee() { open("LegionBuffFrame"); }
  void onClickSweep() { open("LegionSpyEnemyFrame"); }

  Lineup arrayList = Lineup(PLACES);
  // Starts at -1 because battle() gives 0 without a state; the first answer is therefore taken
  // over.
  int64_t chosenFor = -1;  // the battle for which he has changed it
  int64_t preparedFor = 0;
  // Shared with the window for combined skills. refresh writes into the same vector instead of
  // making a new one, so whoever holds the pointer sees the present free pets.
  std::shared_ptr<std::vector<int>> free = std::make_shared<std::vector<int>>();
  ReserveCandidates candidates;
  PetGrid grid;
};

REGISTER_WND(LegionBattleFrame);
// One class serves both fights under two names, and EliteWnd::fight asks isGlobal which of them is
// meant.
REGISTER_WND_AS(LegionBattleFrame, "GlobalLegionBattleFrame");

}  // namespace
