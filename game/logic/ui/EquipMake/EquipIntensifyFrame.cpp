#include "game/logic/ui/EquipMake/EquipIntensifyFrame.h"

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/equip/Enhancing.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/Gem/CoinLine.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

// Raises a piece by a level, or as far as it goes.
struct EquipIntensifyFrame final : WorkshopWnd {
  void onLoad() override {
    buildScreen("EQUIP_INTENSIFY", Layer::Modal);
    buildNextStep("EQUIP_INTENSIFY_TIPS1");
    CreateElem({
        picture("gold_icon", "jinBi_da", {240, 74, 36, 36}),
        label("gold", "ht_24_lc", {286, 74, 200, 36}),
        picture("slot", "kuang04", {250, 54, 100, 100}).in("cost"),  // empty at the highest level
        button("auto_btn", "anNiu2_default", {50, 760, 250, 78}, &EquipIntensifyFrame::onClickAutoIntensify)
            .says("AUTO_INTENSIFY_EQUIP"),
        button("intensify_btn", "anNiu2_default", {340, 760, 250, 78}, &EquipIntensifyFrame::onClickIntensify)
            .says("EQUIP_INTENSIFY_TIPS2"),
    });
    elem<MaterialRow>("materials").slot = "kuang04";
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, PET_UPDATE);
    // The week of the offer lowers the price for what pets wear alone.
    if (classname() == "EquipIntensifyFrame") refreshOn(PUSH_ACTIVITY_REFRESH);
  }

  void refresh() override {
    WorkshopWnd::refresh();
    elem("gold").setTitle(std::to_string(gold()));
    showRedDot(elem("auto_btn"), piecesWorthEnhancing().contains(piece().data.id));
    const EnhanceStep* step = nextStep();
    elem("slot").setVisible(!piece().ref->isForPets() && (!step || materialsOf(*step).empty()));
    elem("auto_btn").setGrey(autoRefusal(planEnhancing(piece())));
    elem("intensify_btn").setGrey(refusal());
    if (!step) return showHighest();
    const Own<Item> next = afterWork(piece(), [](ItemRecord& enhanced) { ++enhanced.enhance_level; });
    auto& materials = elem<MaterialRow>("materials");
    materials.tells = piece().ref->isForPets() ? CostTile::Tells::Needed : CostTile::Tells::Held;
    materials.enough = piece().ref->isForPets() ? "green" : "lime";
    materials.back.reset();
    // For the gear of spirits and mounts, a way to more material brings back this window alone.
    if (!piece().ref->isForPets()) materials.back = {classname()};
    showNextStep(*next, materialsOf(*step), coinPrice(fundsOf(*step)));
  }

  // The price of what spirits and mounts wear stays in sight.
  void showHighest() {
    showNoStep();
    if (piece().ref->isForPets()) return;
    elem("cost").setVisible(true);
    elem<MaterialRow>("materials").show({});
    AddRdContent(elem<RichDisplayer>("price"), coinPrice(0), {.defalut_font = priceFont});
  }

  // Why the piece cannot rise. Nothing while it can, or while a touch leads to more coins.
  const char* refusal() const {
    const EnhanceStep* step = nextStep();
    if (!step) return "EQUIP_INTENSIFY_TIPS21";
    if (!isCovered({{COINS, fundsOf(*step)}})) return nullptr;
    const char* why = whyShort(materialsOf(*step));
    return why ? why : limit();
  }
  void onClickIntensify() {
    if (const char* why = refusal()) return tip(why);
    if (hasCoins(fundsOf(*nextStep()), besides(), piece().ref->isForPets() ? shownWindows() : std::vector{classname()}))
      Send<C2G_ITEM_EQUIP_STRENGTHEN>({piece().data.id});
  }
  std::string besides() const {  // what keeps him from it when he has the coins
    return limit() ? Localize_cns(limit()) : alsoShort(materialsOf(*nextStep()));
  }

  const char* autoRefusal(const EnhancePlan& plan) const {
    if (!nextStep()) return "EQUIP_INTENSIFY_TIPS21";
    if (plan.level > level()) return nullptr;
    if (limit()) return limit();
    if (plan.stop != EnhancePlan::FUNDS) return whyShort(materialsOf(*nextStep()));
    // A lack of coins leads to more of them; for what spirits and mounts wear it is only told.
    return piece().ref->isForPets() ? nullptr : whyShort({{COINS, fundsOf(*nextStep())}});
  }
  void onClickAutoIntensify() {
    const EnhancePlan plan = planEnhancing(piece());
    if (const char* why = autoRefusal(plan)) return tip(why);
    if (plan.level == level()) return leadToMore({COINS}, besides());
    // A pet wears only what is no higher than itself: what nobody wears may rise above them all.
    const bool isFree = piece().ref->isForPets() && !piece().data.isWorn();
    askPrice(Localize_cns("AUTO_INTENSIFY_EQUIP_TIPS", plan.funds, plan.count, plan.level) +
                 (isFree ? " " + Localize_cns("AUTO_INTENSIFY_FREE") : ""),
             {[this] { Send<C2G_EQUIP_ALL_ENHANCE>({piece().data.id}); }, this});
  }

  const char* limit() const {  // that of the hero's level, or of the pet's that wears it
    return heroLevel() <= level()     ? "EQUIP_INTENSIFY_TIPS21"
           : wearerLevel() <= level() ? "EQUIP_INTENSIFY_TIPS23"
                                      : nullptr;
  }

  static std::vector<Prize> materialsOf(const EnhanceStep& step) {
    return step.materialList.entry ? std::vector<Prize>{step.materialList} : std::vector<Prize>();
  }
  const EnhanceStep* nextStep() const { return equipRules().enhanceStep(piece().data.entry, level()); }
  static int fundsOf(const EnhanceStep& step) { return EquipRules::enhanceFunds(step, Workshop::isWeek("QHZB")); }
  static int64_t gold() { return GetHeroProperty(HERO_COINS); }
  static int heroLevel() { return int(GetHeroProperty(HERO_LEVEL)); }
  int level() const { return piece().data.enhance_level; }
  int wearerLevel() const {
    const PetRecord* wearer = PetSystem::getInstance().getPetInfoEntry(piece().data.equip_owner);
    return wearer ? wearer->level : MOST_ENHANCED;
  }
};

REGISTER_WND(EquipIntensifyFrame);
REGISTER_WND_AS(EquipIntensifyFrame, "FairyEquipIntensifyFrame");  // for what spirits and mounts wear

}  // namespace

void showEquipIntensifyFrame(const Item& piece) {
  const char* name = piece.ref->isForPets() ? "EquipIntensifyFrame" : "FairyEquipIntensifyFrame";
  windowOf<EquipIntensifyFrame>(name).onSetItemAndShow(piece);
}
