#include "game/logic/ui/EquipMake/PromotePrice.h"

PromotePrice::PromotePrice(std::string name) : Control(std::move(name)) {
  setSize(350, 170);
  CreateElem(
      {
          tab("payment"),
          checkBox("use_powder", "gouxuan_tab", {10, 0, 44, 44}).of("payment"),
          richText("powder", {66, 2, 280, 40}),
          checkBox("use_item", "gouxuan_tab", {10, 74, 44, 44}).of("payment"),
          control<MaterialRow>("materials", {62, 50, 270, 120}),
      },
      *this, elems_, this);
  elems_.get<RichDisplayer>("powder").setCentred(false, true);
  reset();
}

void PromotePrice::refresh() {
  elems_.get<MaterialRow>("materials").show(equipRules().promotePrice().material);
  AddRdContent(elems_.get<RichDisplayer>("powder"), needText({POWDER, equipRules().promotePrice().powder}));
}

void PromotePrice::reset() { elems_.get<Tab>("payment").select(0); }

PromotePayment PromotePrice::payment() const {
  return elems_.get<Tab>("payment").selected() == 0 ? PAY_POWDER : PAY_MATERIALS;
}

std::vector<Prize> PromotePrice::price() const {
  const auto& price = equipRules().promotePrice();
  return payment() == PAY_POWDER ? std::vector<Prize>{{POWDER, price.powder}} : price.material;
}
