/*
 * Puts a label at the top of a button that names what opens its feature, and hides it once the
 * feature is open. The first call makes the label and later ones reuse it, so showGate can be
 * repeated to bring it up to date.
 */
#include "game/logic/ui/kit/GateMark.h"

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "launch/ui/ui_util.h"

namespace {

std::string fromWhen(std::string_view function) {
  if (GuideSystem::getInstance().isFuncOpen(function)) return "";
  const FunctionConfig& gate = functionOf(function);
  const CampaignSystem& campaign = CampaignSystem::getInstance();
  // A stage still to be passed goes before the level; if it is passed or has no name, the level is
  // told.
  const std::string stage = campaign.isCampaignPass(gate.stage) ? "" : campaign.getCampaignName(gate.stage);
  return stage.empty() ? levelText(gate.level) : stage;
}

}  // namespace

void showGate(Control& button, std::string_view function) {
  if (!button.child("gate")) {
    ElemList ignored;
    CreateElem({platedLabel("gate", "ht_16_cc_stroke", {0, 0, button.w(), 22})}, button, ignored, nullptr);
    button.child("gate")->setAnchor({0.5f, 0}, {0.5f, 0.1f});
  }
  Control& mark = *button.child("gate");
  mark.setTitle(fromWhen(function));
  mark.setVisible(!mark.title().empty());
}
