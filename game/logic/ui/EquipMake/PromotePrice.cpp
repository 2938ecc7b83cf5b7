/*
 * Shows two ways to pay for a promotion and tells whether the hero can afford the chosen one. The
 * tab holds the choice; payment reads it from there for the other methods, and prices come from
 * equipRules at each call. The owner has to call refresh when items or hero data change, since the
 * control does not listen for that itself.
 */
#include "game/logic/ui/EquipMake/PromotePrice.h"

#include "game/logic/ui/kit/FunTipsFrame.h"

PromotePrice::PromotePrice(std::string name) : Control(std::move(name)) {
  setSize(430, 210);
  CreateElem(
      {
          tab("payment", &PromotePrice::onPayment),
          checkBox("use_powder", "gouxuan_tab", {146, 6, 44, 44}).of("payment"),
          richText("powder", {204, 8, 220, 40}),
          checkBox("use_item", "gouxuan_tab", {146, 92, 44, 44}).of("payment"),
          control<MaterialRow>("materials", {}),
      },
      *this, elems_, this);
  elems_.get<RichDisplayer>("powder").setCentred(false, true);
  elems_.get<MaterialRow>("materials").countFont = "ht_20_cc";
  elems_.get<MaterialRow>("materials").step = 115;
  reset();
}

void PromotePrice::refresh() {
  // Two materials stand below the powder; more of them need the room at the left, too.
  constexpr float END = 428;
  const std::vector<Prize>& materials = equipRules().promotePrice().material;
  // A step is 115 wide: two materials fill the 230 from 198 to 428, and three need 345 of the 358
  // from 70 on. The tick box stays 52 to the left, at 146 or 18.
  const float begin = materials.size() > 2 ? 70 : 198;
  auto& row = elems_.get<MaterialRow>("materials");
  row.setPos(begin, 68);
  row.setSize(END - begin, 120);
  row.back = back;
  row.isNamed = isNamed;
  row.show(materials);
  elems_.get("use_item").setPos(begin - 52, 92);
  AddRdContent(elems_.get<RichDisplayer>("powder"), needText({POWDER, equipRules().promotePrice().powder}));
}

void PromotePrice::reset() { elems_.get<Tab>("payment").select(0); }

PromotePayment PromotePrice::payment() const {
  return elems_.get<Tab>("payment").selected() == 0 ? PAY_POWDER : PAY_MATERIALS;
}

bool PromotePrice::isEnough() const {
  const PromotionCost& price = equipRules().promotePrice();
  return payment() == PAY_MATERIALS ? isCovered(price.material) : GetHeroProperty(HERO_POWDER) >= price.powder;
}

const char* PromotePrice::refusal() const {
  return payment() == PAY_MATERIALS ? whyShort(equipRules().promotePrice().material) : nullptr;
}

bool PromotePrice::canBePaid() const {
  if (isEnough()) return true;
  if (const char* why = refusal()) return tip(why), false;
  // Reached when powder is short. The answer is false even if boxes were used, so the player has
  // to press again.
  Workshop::getInstance().usePowderBoxes();
  showHowToGet(POWDER_BOX, 0, back ? *back : shownWindows());
  return false;
}
