/*
 * Puts an army together from pets, a kind of troops, soldiers and one sort of weapon. The choices
 * live in a few fields and two pickers until order() gathers them into a WarOrder. A change runs
 * on from pets to troops, soldiers and weapons, because each step can alter the limits or texts of
 * the next. openEmbattleFrame brings two handlers, and leaving runs one of them: the first gets
 * the order, the second merely tells that the player went back.
 */
#include "game/logic/ui/NationWar/NationWarEmbattaleFrame.h"

#include <algorithm>
#include <tuple>

#include "game/logic/activity/WorldChampion.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/NationMap/QueuePets.h"
#include "game/logic/ui/NationWar/NationWarFightQueueInfoFrame.h"
#include "game/logic/ui/NationWar/NationWarPetInfoFrame.h"
#include "game/logic/ui/NationWar/WarQueueTexts.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/PetGrid.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/Rules.h"

namespace {

constexpr int WEAPONS = 3;  // that each kind of troops can choose from

// Quality decides first, and force, level and entry count only between equals: quality 5 with
// force 100 stands before quality 4 with force 900. The entry comes last to give pets that are
// otherwise equal a fixed order.
bool isBetter(const PetRecord& a, const PetRecord& b) {
  const auto worth = [](const PetRecord& pet) {
    return std::tuple(pet.quality, pet.combateForce, pet.level, pet.entry);
  };
  return worth(a) > worth(b);
}

// Lists only the effects above zero. Fourteen digits hide the rounding noise of a double: 0.07 *
// 100 is 7.000000000000001 and prints as 7%.
std::string effectText(const GuoZhanWeaponConfig& weapon) {
  std::string text;
  for (const auto& [share, key] : {std::pair{weapon.Effect.HP, "NATIONWAR_BUILD_CONTENT74"},
                                   {weapon.Effect.Attack, "NATIONWAR_BUILD_CONTENT75"},
                                   {weapon.Effect.Speed, "NATIONWAR_BUILD_CONTENT76"}})
    if (share > 0) text += bonusText(Localize_cns(key), format("%.14g%%", share * 100)) + "#space";
  return text;
}

// Three pets, the troops that they lead, and the soldiers and weapons that go along.
struct NationWarEmbattaleFrame final : WarBaseWnd {
  void showWithArray(Handler<const WarOrder&> confirm, Handler<> back) {
    // Ends a departure that is still under way before the handlers of the new request replace the
    // old ones.
    finishLeaving();
    confirmCallback = std::move(confirm);
    returnCallback = std::move(back);
    showAnew();
    // forget sets the fields back but not the weapon picker, so its count returns to 0 here.
    chooseEquip(0);
  }
  bool hasSubject() const override { return bool(confirmCallback); }

  void onLoad() override {
    buildScreen("", Layer::Top);
    CreateElem({
        label("crops_title", "ht_22_lc_stroke", {30, 34, 400, 34}).says("GLOBAL_NATION_WAR_TITIL11").colour("gold"),
        button("rules", "TKZTshuoMing", {566, 30, 46, 46}, &NationWarEmbattaleFrame::onClickRule),
        picture("crops", "gzxt_bZBtDi02", {28, 72, 140, 112}).repeated(CROPS_TYPES, CROPS_TYPES, {148, 0}),
        button("crops_icon", "", {34, 4, 72, 72}, &NationWarEmbattaleFrame::onChooseCrops).in("crops"),
        label("crops_name", "ht_18_cc_stroke", {0, 80, 140, 28}).in("crops").untouched(),
        picture("crops_top", "shangShen", {104, 4, 30, 34}).in("crops").untouched(),

        label("soldier_title", "ht_20_lc_stroke", {30, 188, 250, 30}).says("NATIONWAR_BUILD_CONTENT69").colour("gold"),
        label("soldier_count", "ht_20_rc", {300, 188, 310, 30}),
        control<CountPicker>("soldiers", {30, 240, 580, 64}).on(SLIDER_MOVE, &NationWarEmbattaleFrame::onSoldiers),

        label("equip_title", "ht_20_lc_stroke", {30, 332, 250, 30}).says("NATIONWAR_BUILD_CONTENT66").colour("gold"),
        button("equip", "kuang_3", {30, 366, 100, 100}, &NationWarEmbattaleFrame::onClickEquip),
        picture("equip_icon", "", {10, 10, 80, 80}).in("equip").untouched(),
        area("count_pane", {140, 332, 480, 142}),
        richText("effect", {0, 0, 480, 30}).in("count_pane").untouched(),
        label("equip_count", "ht_18_cc", {0, 110, 470, 30}).in("count_pane").untouched(),
        control<CountPicker>("equips", {0, 38, 470, 64})
            .in("count_pane")
            .on(SLIDER_MOVE, &NationWarEmbattaleFrame::onEquips),
        area("choice_pane", {140, 332, 480, 142}),
        label("choice_hint", "ht_18_lc", {20, 0, 450, 30}).in("choice_pane").says("NATIONWAR_BUILD_CONTENT67"),
        button("choice", "kuang_3", {20, 34, 100, 100}, &NationWarEmbattaleFrame::onChooseEquip)
            .in("choice_pane")
            .repeated(WEAPONS, WEAPONS, {140, 0}),
        picture("choice_icon", "", {10, 10, 80, 80}).in("choice").untouched(),
        platedLabel("choice_count", "ht_18_rc_stroke", {6, 72, 88, 22}).in("choice"),

        control<QueuePets>("queue", {24, 478, 440, 72}),
        button("preview", "anNiu7_default", {470, 480, 146, 66}, &NationWarEmbattaleFrame::onClickPreview)
            .says("GLOBAL_NATION_WAR_TITIL10"),
        panel("grid_bg", "JGGtouXiangDi", {24, 558, 594, 247}),
        scroll("grid", {35, 564, 575, 235}),
        button("sure", "anNiu2_default", {213, 860, 214, 79}, &NationWarEmbattaleFrame::onClickSure).says("SURE"),
    });
    grid.create(elem<Scroll>("grid"), {&NationWarEmbattaleFrame::onClickPet, this},
                {[](int pet) { showNationWarPet(pet, WarPetOf::Embattle); }, this});
    elem<QueuePets>("queue").onTap({&NationWarEmbattaleFrame::onClickPet, this});
    // Both pickers begin with the range 0 to 0, and updateTroops and updateEquips raise the upper
    // end once the stocks are known.
    for (const char* picker : {"soldiers", "equips"}) {
      elem<CountPicker>(picker).setSteps(1, 10);
      elem<CountPicker>(picker).hideNumber();
      elem<CountPicker>(picker).setRange(0, 0);  // from none
    }
    // A changed pet list goes through onPets and so also returns to the first weapon. The other
    // two updates keep the chosen weapon and merely fit its count to the new limits.
    whileShown(PET_LIST_UPDATE, &NationWarEmbattaleFrame::onPets);
    whileShown(WAR_PETS_OUT, &NationWarEmbattaleFrame::showPets);
    whileShown(WAR_BASE_UPDATE, &NationWarEmbattaleFrame::updateTroops);
  }

  void forget() override {
    // The list keeps its length of WAR_PETS from here on, and 0 marks a free place.
    arrayList.assign(WAR_PETS, 0);
    cropsType = BU_BING;
    soldierEquipType = 0;
    choosesEquip = false;
  }
  void askServer() override {
    // showPets needs to know which pets are away, as it greys them in the grid and takes them out
    // of the lineup.
    Send<C2G_GUOZHAN_PETS_OUT>();
    WarBaseWnd::askServer();
  }

  // --- the pets

  void refresh() override {
    showPets();
    showEquip();
  }
  void showPets() {
    std::vector<PetCell> cells;
    for (const PetRecord& pet : PetSystem::getInstance().getPetInfoListBySort(isBetter)) {
      const bool isOut = contains(GetActivity<WarQueues>().petsOut, pet.entry);
      // A pet that has gone out since it was placed loses its place. This has to come before the
      // cell below reads arrayList, or the pet would still be marked as chosen.
      if (isOut) std::ranges::replace(arrayList, pet.entry, 0);
      cells.push_back({.pet = pet.entry, .chosen = contains(arrayList, pet.entry), .grey = isOut});
      if (isOut) cells.back().refusal = Localize_cns("GLOBAL_NATION_WAR_PET_OUT");
    }
    grid.show(std::move(cells));
    elem<QueuePets>("queue").show(arrayList);
    // A preview needs some pet, but setting out needs the leader in the first place: {0, 7, 0} can
    // be previewed and not sent.
    const bool hasPets = std::ranges::any_of(arrayList, [](int32_t pet) { return pet != 0; });
    setRefusal(elem("preview"), hasPets ? nullptr : "GLOBAL_NATION_WAR_CONTENT124");
    elem("sure").setGrey(!arrayList.front());
    // The marks on the troops depend on the pets, so they follow each change of the lineup.
    updateTroops();
  }

  void onClickPet(int pet) {
    // A tap on a placed pet frees its place and the others do not move up: from {4, 7, 9} a tap on
    // 7 leaves {4, 0, 9}, and a tap on 5 then gives {4, 5, 9}. If the leader is taken out, the
    // next pet tapped becomes the leader. With no free place a new pet is ignored.
    const auto placed = std::ranges::find(arrayList, pet), free = std::ranges::find(arrayList, 0);
    if (placed != arrayList.end())
      *placed = 0;
    else if (free != arrayList.end())
      *free = pet;
    else
      return;
    onPets();
  }
  void onPets() {
    showPets();
    // Every change of the lineup also returns to the first weapon with a count of 0.
    chooseEquip(0);
  }

  // --- troops and soldiers

  void updateTroops() {
    // The kinds in top and cropsType count from 1, while the elements and the upgrades count from
    // 0, hence the i + 1 below.
    const std::vector<int> top = topCrops(gradesOf(arrayList, false));
    for (int i = 0; i < CROPS_TYPES; ++i) {
      elem("crops", i).setImage(i + 1 == cropsType ? "gzxt_bZBtDi01" : "gzxt_bZBtDi02");
      elem("crops_icon", i).setImage(troopsAt(i + 1, 0).icon);  // that of their kind, whatever they have become
      elem("crops_name", i).setTitle(troopsAt(i + 1, base().upgrades.at(size_t(i))).name);
      elem("crops_top", i).setVisible(contains(top, i + 1));
    }
    // The smaller value is taken in 64 bits before the cast, so a huge stock cannot overflow the
    // int.
    elem<CountPicker>("soldiers").setRange(0, int(std::min<int64_t>(base().soldier, GZ_MAX_ADD_SOLDIERS)));
    setRefusal(*elem("soldiers").child("choose_slider"), base().soldier > 0 ? nullptr : "WAR_NO_SOLDIERS");
    // The new range may have changed the count, so the text and the limit for weapons have to
    // follow.
    onSoldiers();
  }
  void onChooseCrops(const GuiArgs& args) {
    cropsType = args.index + 1;
    updateTroops();
    // soldierEquipType is a position among the weapons of one kind, so after a change of kind it
    // would point to a different weapon.
    chooseEquip(0);
  }
  int soldiers() const { return elem<CountPicker>("soldiers").count(); }
  void onSoldiers() {
    // The second number is the whole stock and not the limit of the picker: 200 chosen out of 5000
    // reads 200/5000 even if fewer than 5000 may go along.
    elem("soldier_count")
        .setTitle(Localize_cns("NATIONWAR_BUILD_CONTENT70",
                               std::to_string(soldiers()) + "/" + std::to_string(base().soldier)));
    updateEquips();
  }

  // --- weapons

  const GuoZhanWeaponConfig* weapon(int position) const {
    const auto all = getSoldierEquipByType(cropsType);
    return size_t(position) < all.size() ? all[size_t(position)] : nullptr;
  }
  static int owned(const GuoZhanWeaponConfig* weapon) {
    return weapon ? base().weaponsOf(weapon->EType, weapon->Index) : 0;
  }

  void chooseEquip(int position) {
    soldierEquipType = position;
    // A count chosen for one weapon must not carry over to another.
    elem<CountPicker>("equips").choose(0);
    showEquip();
  }
  void showEquip() {
    const GuoZhanWeaponConfig* chosen = weapon(soldierEquipType);
    elem("equip_icon").setImage(chosen ? chosen->icon : "");
    AddRdContent(elem<RichDisplayer>("effect"),
                 chosen ? Localize_cns("NATIONWAR_BUILD_CONTENT68", chosen->name, effectText(*chosen)) : "",
                 {.defalut_font = "ht_18_lc"});
    updateEquips();
  }
  void updateEquips() {
    // The limit is the stock of the chosen weapon or the number of soldiers plus moreWeapons,
    // whichever is less. It therefore shifts with the soldier picker as well as with the weapon.
    elem<CountPicker>("equips").setRange(0,
                                         std::min(owned(weapon(soldierEquipType)), soldiers() + WarOrder::moreWeapons));
    // The text is written after the range is set, because a smaller range can lower the count.
    onEquips();
    for (int i = 0; i < WEAPONS; ++i) {
      const GuoZhanWeaponConfig* each = weapon(i);
      elem("choice", i).setVisible(each);
      elem("choice_icon", i).setImage(each ? each->icon : "");
      elem("choice_count", i).setTitle(countText(owned(each)));
    }
    // The two panes cover the same area, so just one of them may be visible.
    elem("count_pane").setVisible(!choosesEquip);
    elem("choice_pane").setVisible(choosesEquip);
  }
  void onEquips() {
    elem("equip_count")
        .setTitle(Localize_cns("NATIONWAR_BUILD_CONTENT71", std::to_string(elem<CountPicker>("equips").count()) + "/" +
                                                                std::to_string(owned(weapon(soldierEquipType)))));
  }
  // Opens the choice of weapons, and a second tap closes it with the weapon and its count kept.
  void onClickEquip() {
    choosesEquip = !choosesEquip;
    updateEquips();
  }
  void onChooseEquip(const GuiArgs& args) {
    choosesEquip = false;
    chooseEquip(args.index);
  }

  // --- the ways out

  WarOrder order() const {
    const GuoZhanWeaponConfig* chosen = weapon(soldierEquipType);
    return {arrayList, cropsType, soldiers(), chosen ? chosen->Index : 0, elem<CountPicker>("equips").count()};
  }
  void onClickPreview() { showNationWarFightQueue(order()); }
  void onClickRule() { showRules("nationWarCrops"); }
  void onClickSure() {
    refuseHaste();  // the army sets out only when the window has slid out
    if (!arrayList.front()) return tip("GLOBAL_NATION_WAR_CONTENT124");
    // The handler and the order are copied at the tap, so nothing that changes in the window
    // during the departure can alter what is sent.
    leaveWith([confirm = confirmCallback, order = order()] { confirm(order); });
  }
  // Closing without an order takes the same way out, with the handler for going back.
  void closeWnd() override { leaveWith(returnCallback); }
  void leaveWith(Handler<> then) {
    leave({[this, then] {
             // The handler may do away with this window, so self is tested before the window is
             // touched again.
             const Ref<Object> self = this;
             then();
             if (self) popShowWnd();
           },
           this});
  }

  Handler<const WarOrder&> confirmCallback;
  Handler<> returnCallback;
  // The first place is the leader's, and without a pet there the army cannot set out.
  std::vector<int32_t> arrayList = std::vector<int32_t>(WAR_PETS);
  int cropsType = BU_BING;
  int soldierEquipType = 0;  // which of their weapons
  bool choosesEquip = false;
  PetGrid grid;
};

REGISTER_WND(NationWarEmbattaleFrame);

}  // namespace

void openEmbattleFrame(Handler<const WarOrder&> confirmCallback, Handler<> returnCallback) {
  windowOf<NationWarEmbattaleFrame>().showWithArray(std::move(confirmCallback), std::move(returnCallback));
}
