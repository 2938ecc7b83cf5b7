/*
 * Lets the player arrange pets for one kind of battle, or in a lineup that the caller owns, and
 * answers through the caller's callbacks. Both ways to open it pass through begin, which replaces
 * what the last caller set; the lineup is then read from CampaignSystem, or in fixed mode shared
 * with the caller. Edits go straight into arrayList, which refresh sorts by reach, clears of
 * barred pets and draws. Only keepLineup stores it, on confirming or before going on to another
 * window, and end gives the caller his answer once the window has slid out.
 */
#include "game/logic/ui/Campaign/EmbattleFrame.h"

#include <algorithm>
#include <set>

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/formation/FormationSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Campaign/LineupPool.h"
#include "game/logic/ui/Campaign/LineupWnd.h"
#include "game/logic/ui/CombinedSkill/CombinedSkillFrame.h"
#include "game/logic/ui/Legion/LegionAddtionFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/GateMark.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/net/Campaign.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int LAST_SCOPE = 100;  // of an empty place
constexpr int GEAR_STAGE = 1008;

// Whatever has no template, such as an empty place, gets 100, so that sorting puts it behind the
// pets of lower scope.
int scopeOf(int pet) {
  const PetTemplate* config = PetSystem::getInstance().config(pet);
  return config ? config->AttackScope : LAST_SCOPE;
}

struct EmbattleFrame final : LineupWnd {
  // --- the ways to open it

  void showWithListener(BattleQueueType arrayType, LineupCallbacks calls) {
    finishLeaving();
    // Worked out before begin, which overwrites both the flag and the type. If the same kind is
    // asked for while the window is open, the edits stay.
    const bool sameLineup = !fixed && campaign().getArrayType() == arrayType;
    begin(arrayType, std::move(calls));
    // Else the lineup of one kind of battle would be stored for the other.
    if (isVisible() && !sameLineup) readLineup();
    showAnew();
  }

  void showWithArray(const std::shared_ptr<Lineup>& array, LineupCallbacks calls, std::string tips, bool refreshOnly) {
    if (refreshOnly && isLeaving()) return;  // the player is done
    // A mere refresh does not open a closed window; it only makes Common the current kind.
    if (refreshOnly && !isVisible()) return turnTo(BattleQueueType::Common);
    finishLeaving();
    // Remembered before begin sets it to false. A fixed lineup that is already on screen keeps its
    // pets, and only the callbacks and the tips are new.
    const bool wasFixed = fixed;
    begin(BattleQueueType::Common, std::move(calls));
    tipsInfo = std::move(tips);
    fixed = true;
    // This is the caller's own vector, so he sees the new length too: a short one is filled up
    // with 0, the empty place, and a long one is cut.
    array->resize(PET_COUNT);
    if (!isVisible() || !wasFixed) arrayList = array;  // the player's edits of a fixed lineup stay
    refreshOnly ? refresh() : showAnew();
  }

  void begin(BattleQueueType arrayType, LineupCallbacks calls) {
    letGo();
    isAsked = true;
    callbacks = std::move(calls);
    // The editor does not come back without its caller: it would store a lineup for nothing.
    bAutoReshow = !callbacks.confirmCallback && !callbacks.clickConfirmCallback;
    fixed = false;
    // A visible window has its lineup already. A hidden one leaves this false, and onShow reads
    // the lineup, unless showWithArray has brought one.
    isChosen = isVisible();
    tipsInfo.clear();
    turnTo(arrayType);
  }
  static void turnTo(BattleQueueType arrayType) {
    campaign().setArrayType(arrayType);
    if (arrayType != BattleQueueType::Common) campaign().applyGetAltemate(arrayType);
    CombinedSkillSystem::getInstance().applyUsedSkillList(arrayType);
  }

  const Lineup& getCurPetArrayList() const { return *arrayList; }
  Control* getWindowByInfo(int entry) { return grid.icon(entry); }
  void onOpenArrayGemFrame() { onGear(); }

  // --- the window

  bool hasSubject() const override { return !isSetAside() || isAsked; }

  void onLoad() override {
    offered.clear();
    // The right column holds places 1 to 3, the left one 4 to 6.
    buildLineup(Layer::Top, {{{320, 150}, {140, 100}},
                             {{435, 250}, {230, 210}},
                             {{320, 360}, {135, 320}},
                             {{60, 150}, {160, 50}},
                             {{175, 250}, {300, 160}},
                             {{60, 360}, {170, 260}}});
    CreateElem({
        picture("power_bg", "tbxt_zhanLibg1", {330, 470, 220, 44}),
        label("power", "ht_24_cc_stroke", {92, 4, 116, 36}).in("power_bg").colour("gold"),
        picture("info_icon", "xinXiAnNiu", {95, 530, 24, 24}),
        label("info", "ht_18_lc", {125, 525, 500, 32}).colour("oldlace"),
        control<TimeLeft>("time", {430, 525, 182, 32}).inFont("ht_18_rc").colour("lime").untouched(),
        button("rules_btn", "TKZTshuoMing", {540, 410, 42, 42}, &EmbattleFrame::onRules),
    });
    addWay("legion_btn", "jtjz_szBt01", "FACTION_BUILD_EFFECT_TITLE", 180, &EmbattleFrame::onLegion);
    for (const Feature& feature : FEATURES) {
      constexpr float STEP = 100, TITLE = 60;  // over its foot: the caller's line lies below
      Button& button = addTitledButton(*mRootFrame, feature.button, feature.image, feature.titleKey,
                                       {feature.at.x, feature.at.y, 71, 71}, {feature.open, this}, STEP);
      Control& title = *button.child("title");
      title.setFont("ht_16_cc_stroke");
      title.setPos(title.x(), TITLE);
      if (RoleSystem::chenkFunctionIsOpen(feature.function)) offered.insert(feature.button);
    }
    whileShown(BTN_TIPS_UPDATE, &EmbattleFrame::showDot);
    whileShown(CAMPAIGN_ARRAY_UPDATE, &EmbattleFrame::onArray);
    whileShown(SKILL_COMBINED_UPDATE, &EmbattleFrame::onSkills);
    whileShown(TEAM_INFO_UPDATE, &EmbattleFrame::showFeatures);
    refreshOn(PET_LIST_UPDATE, CAMPAIGN_ALTEMATE_UPDATE);
  }

  void onShow() override {
    // Reads once for each begin or forget. If the window is only covered and shown again, isChosen
    // is still true, and edits that are not stored yet survive.
    if (!std::exchange(isChosen, true) && !fixed) readLineup();
    showDot();
    SlideWnd::onShow();
  }
  void showDot() {
    showRedDot(*mRootFrame->child("formation_btn"), GuideSystem::getInstance().isBtnTips(FORMATION_TIPS));
  }
  void onHide() override {
    // refresh hides this button but does not bring it back, so it is set visible here, and the
    // next refresh decides anew.
    mRootFrame->child("gear_btn")->setVisible(true);
    petStateList.clear();
    LineupWnd::onHide();
  }
  void forget() override {
    callbacks = {};
    isAsked = isChosen = fixed = false;
    tipsInfo.clear();
    // Replaced and not emptied: in fixed mode the old one is the caller's, who may still read it.
    arrayList = std::make_shared<Lineup>();
  }

  // --- the lineup

  static CampaignSystem& campaign() { return CampaignSystem::getInstance(); }
  static const Lineup& keptLineup() {
    const BattleQueueType type = campaign().getArrayType();
    // Who defends the hero until he has chosen somebody is where his choice begins.
    const bool begins = type == BattleQueueType::ChampionDefence && !campaign().isExsitArray(type);
    return campaign().getCampaignArray(begins ? BattleQueueType::Campaign : type);
  }
  // Two copies, as the player edits arrayList while stored stays as it was read: onArray compares
  // with it, and withTheBarred looks in it for the pets that were taken out. arrayList becomes a
  // new object, so a caller's array from an earlier fixed showing is not written to.
  void readLineup() {
    stored = keptLineup();
    arrayList = std::make_shared<Lineup>(stored);
  }

  // Hearing back what the player has stored undoes nothing that he has done since.
  void onArray(const LineupChange& change) {
    if (fixed || change.queueType != campaign().getArrayType()) return;
    if (keptLineup() == stored) return;
    readLineup();
    refresh();
  }
  void onSkills(const LineupSkills& change) {
    if (change.queueType == campaign().getArrayType()) refresh();
  }

  Lineup& lineup() override { return *arrayList; }

  void refresh() override {
    // The order counts: listPets takes barred pets out of the lineup, and the power, the icons and
    // the bubbles have to follow what is left.
    sortByScope();
    listPets();
    redraw();
    bubbles.follow(*arrayList);
    showFeatures();
    const bool legion = !ClubSystem::getInstance().getFactionBuildBattleEffect().empty();
    if (!campaign().isCampaignPass(GEAR_STAGE)) mRootFrame->child("gear_btn")->setVisible(false);
    mRootFrame->child("legion_btn")->setVisible(legion);
    elem("sure_btn").setPos(legion ? 290 : 240, 835);
    elem("info_icon").setVisible(!tipsInfo.empty());
    elem("info").setTitle(tipsInfo);
    elem<TimeLeft>("time").show(
        [](int64_t left) { return left ? Localize_cns("COUNT_DOWN") + clockText(left) : std::string(); },
        callbacks.endTime);
    updateAltemateFrame(petStateList);
  }

  void showFeatures() {
    for (const Feature& feature : FEATURES) {
      Control& button = *mRootFrame->child(feature.button);
      button.setVisible(offered.contains(feature.button));
      button.setGrey(feature.refusal());
      showGate(button, feature.gate);
    }
  }

  void sortByScope() {
    // Stable, so pets of the same scope keep the order that the player gave them. Scopes 2, 1,
    // 100, 1 become 1, 1, 2, 100, with the two 1s as they stood to each other.
    std::stable_sort(arrayList->begin(), arrayList->end(), [](int a, int b) { return scopeOf(a) < scopeOf(b); });
  }

  void redraw() override {
    int64_t power = 0;
    // Entries without a record, such as empty places, add nothing.
    for (int pet : *arrayList)
      if (const PetRecord* record = PetSystem::getInstance().getPetInfoEntry(pet)) power += record->combateForce;
    elem("power").setTitle(std::to_string(power));
    LineupWnd::redraw();
  }

  // Lists the pets that the caller wants seen, and takes those that are barred out of the lineup.
  void listPets() {
    // checkAbleList is filled through its pointer and not replaced, so whoever got the pointer
    // from onCombined sees the new list.
    LineupPool pool = poolOf(campaign().getArrayType(), *arrayList, callbacks.generalStateCallback);
    *checkAbleList = std::move(pool.free);
    petStateList = std::move(pool.candidates);
    grid.show(std::move(pool.cells));
  }

  void onPet(int pet, bool placed) override {
    // A pet put into a free place can break the order by scope, so it is restored at once. Taking
    // one out moves nobody here; the next refresh sorts again.
    if (placed) sortByScope();
    FireEvent(PET_EMBATTLE_STATE, {.entry = pet, .placed = placed});
  }

  // A pet changes places only with those that hit the same enemies: the order always holds.
  bool mayChange(int pet, int other) const override {
    // Scopes 1 and 1 may change places, 1 and 2 may not, since the next sort would put them back.
    // An empty place has scope 100 and changes with nobody.
    const int scope = scopeOf(pet);
    return scope != LAST_SCOPE && scope == scopeOf(other);
  }
  void tellRefused() override { tip("LINEUP_OTHER_REACH"); }

  // --- the ways out

  void onConfirm() override {
    refuseHaste();  // what it begins is ordered only when the window has slid out
    // The caller can stop the confirmation by answering false; no answer counts as consent.
    if (!callbacks.clickConfirmCallback().value_or(true) || !isVisible()) return;  // it may hide this window
    // An empty lineup is refused only while that activity runs or for Champion; for other kinds it
    // is stored as it is. A fixed one is not tested, as its caller judges it.
    if (!fixed && std::ranges::all_of(*arrayList, [](int pet) { return pet == 0; })) {
      if (GetActivity<BrokenHistory>().GetIsBrokenActivity()) return tip("HUNDUNSHIJIE21");
      if (campaign().getArrayType() == BattleQueueType::Champion) return tip("TEXT_TIPS_NO_PET");
    }
    // Stored at the press, while the caller hears of it only when the window has slid out.
    keepLineup();
    leave({[this] { end(true); }, this});
  }
  void keepLineup() {
    if (!fixed) campaign().updateCampaignArray(callbacks.isBorrowed ? withTheBarred() : *arrayList);
  }
  // listPets has taken barred pets out of arrayList, and storing it like that would lose them from
  // the kept lineup. So each barred pet of the stored lineup goes back into the first empty place.
  // Stored 5, 7, 9 with 7 barred, then edited to 5, 9 and four empty places, gives 5, 9, 7 and
  // three. Where the player has filled every place, the barred pet stays out.
  Lineup withTheBarred() const {
    Lineup whole = *arrayList;
    for (const int pet : stored) {
      const auto state = callbacks.generalStateCallback(pet);
      const auto free = std::ranges::find(whole, 0);
      if (pet && state && !state->enable && !contains(whole, pet) && free != whole.end()) *free = pet;
    }
    return whole;
  }
  // Nothing is stored on this way out. In fixed mode the edits are in the shared array all the
  // same.
  void closeWnd() override {
    leave({[this] { end(false); }, this});
  }

  // The caller may start something that hides this window, or shows it anew.
  void end(bool confirmed) {
    // Tells this showing from a later one. If the callback opens the editor anew, the order
    // differs, and popping would close the window that was just asked for.
    const int showing = getShowOrder();
    // Moved out before the call, because the callback may come back through begin and set new
    // ones, which must not be overwritten or called here.
    const LineupCallbacks calls = std::exchange(callbacks, {});
    if (confirmed)
      calls.confirmCallback(campaign().getArrayType(), Lineup(*arrayList), false);
    else
      calls.returnCallback(campaign().getArrayType());
    if (isVisible() && getShowOrder() == showing) popShowWnd();
  }

  // --- the features beside the lineup

  struct Feature {
    Point at;
    const char *button, *image, *titleKey, *function;  // the server can switch it off
    const char* gate;                                  // opens it for the hero
    WhyNot (*refusal)();
    void (EmbattleFrame::*open)();
  };
  static const Feature FEATURES[3];

  void onCombined() {
    askForCombined(leaving([this] { showCombinedSkillFrame(campaign().getArrayType(), checkAbleList); }));
  }
  void onReserves() {
    askForReserves(leaving([this] { showAltemateFrame(campaign().getArrayType(), petStateList); }));
  }
  void onFormation() { openFormations(); }

  // The lineup is kept before the player goes on to a window that builds on it. An answer that comes when this showing
  // has ended does nothing: the lineup is gone by then.
  Handler<> leaving(std::function<void()> open) {
    return {[this, showing = getShowOrder(), open = std::move(open)] {
              if (!isVisible() || getShowOrder() != showing) return;
              // The last argument is true here and false in end: the caller gets the lineup as it
              // stands, but his callbacks stay, and editing can go on.
              if (fixed) callbacks.confirmCallback(campaign().getArrayType(), Lineup(*arrayList), true);
              keepLineup();
              // Tested again, since the callback or the storing may have hidden the window.
              if (isVisible()) open();
            },
            this};
  }

  void onLegion() { showLegionAddtionFrame(); }
  void onRules() { showRules("EmbattlePosition"); }

  LineupCallbacks callbacks;
  std::shared_ptr<Lineup> arrayList = std::make_shared<Lineup>();  // in fixed mode the caller's own
  Lineup stored;                                                   // as it was read
  std::shared_ptr<std::vector<int>> checkAbleList = std::make_shared<std::vector<int>>();
  ReserveCandidates petStateList;
  std::string tipsInfo;
  std::set<std::string_view> offered;  // the features that the server had switched on when the window was built
  bool fixed = false;                  // the caller keeps the lineup
  bool isAsked = false;                // somebody waits for it
  bool isChosen = false;               // the lineup is the player's, and not to be read
};

// onLoad builds a button from each row, and showFeatures updates it. A further row needs the size
// in the declaration raised as well.
const EmbattleFrame::Feature EmbattleFrame::FEATURES[] = {
    {{50, 445},
     "combined_btn",
     "tbxt_yuanZhu_xiao",
     "COMBINED_TIPS6",
     "combineSkill",
     GuideFuncDefine::FIELD_FUNC_COMBINED,
     [] { return whyNoCombined(); },
     &EmbattleFrame::onCombined},
    {{150, 445},
     "reserve_btn",
     "tbxt_tiBu_xiao",
     "ALTEMATE_TIPS1",
     "reserveLine",
     GuideFuncDefine::FIELD_FUNC_RESERVES,
     &whyNoReserves,
     &EmbattleFrame::onReserves},
    {{250, 445},
     "formation_btn",
     "zz_zhanZhenBt01",
     "FORMATION_TITLE",
     "warFormat",
     GuideFuncDefine::FIELD_FUNC_FORMATION,
     [] { return whyNoFormations(); },
     &EmbattleFrame::onFormation},
};

REGISTER_WND(EmbattleFrame);
const Waits PLACE("lineup", [] { return hasRoom(BattleQueueType::Campaign); });
const RegisterMenuButton LINEUP({.menu = "MainMenuFrame",
                                 .name = "embattle_btn",
                                 .titleKey = "MENU_LINEUP",
                                 .image = "buZhen_dun",
                                 .order = 3,
                                 .window = "EmbattleFrame",
                                 .tips = "lineup",
                                 .open = [] { showEmbattleFrame(); }});

EmbattleFrame& editor() { return windowOf<EmbattleFrame>(); }

}  // namespace

void showEmbattleFrame(BattleQueueType arrayType, LineupCallbacks callbacks) {
  editor().showWithListener(arrayType, std::move(callbacks));
}
void showEmbattleFrame(const std::shared_ptr<Lineup>& array, LineupCallbacks callbacks, std::string tipsInfo,
                       bool refresh) {
  editor().showWithArray(array, std::move(callbacks), std::move(tipsInfo), refresh);
}
// A pet that is not listed, or whose full health is below 1, gets the default state, and one
// without health is barred. The others show what is left: 450 of 1000 gives 45, and 3 of 1000
// rounds down to 0 but is shown as 1, since the pet can still fight. At full health there is no
// caption.
PetState stateOfWounded(const std::vector<PetHealth>& wounded, int pet) {
  const PetHealth* health = findBy(wounded, &PetHealth::entry, pet);
  if (!health) return {};
  if (health->hp <= 0) return {.enable = false, .message = Localize_cns("SKYTOWER_BUXIAJINZHI")};
  if (health->most < 1) return {};
  // Multiplied in 64 bits, since a health above some 21 million times 100 no longer fits into 32.
  const auto percent = int(int64_t(health->hp) * 100 / health->most);
  return {.caption = health->hp < health->most ? percentText(std::max(1, percent)) : ""};
}
const Lineup& getCurPetArrayList() { return editor().getCurPetArrayList(); }
Control* getEmbattlePetIcon(int pet) { return editor().getWindowByInfo(pet); }
void showEmbattlePetGear() { editor().onOpenArrayGemFrame(); }
