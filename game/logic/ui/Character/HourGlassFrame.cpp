#include "game/logic/ui/Character/HourGlassFrame.h"

#include "game/logic/item/ItemSystem.h"

namespace {

constexpr float SIDE = 34, AWARD = 80;
constexpr auto MONEY = "item_50001";

}  // namespace

void HourGlassFrame::onLoad() {
  mRootFrame->setSize(SIDE, SIDE);
  mRootFrame->setAnchor({0.5f, 0}, {0.5f, 1});
  mRootFrame->setPassesTouches(true);
  CreateElem({{.index_type = ANIM_BOX, .name = "animbox", .anim_name = "hourglass", .x = 0, .y = 0, .w = SIDE, .h = SIDE}});
  whileShown(STATE_ACTIVE, &HourGlassFrame::onStateActive);
}

void HourGlassFrame::onStateActive(const StateEvent& state) {
  if (state.stateType == COMBAT_ACTION_STATE || state.stateType == LIVE_BASE_STATE) hideWnd();
}

void CharacterBottomFrame::onLoad() {
  mRootFrame->setSize(AWARD, AWARD);
  mRootFrame->setAnchor({0.5f, 1}, {0.5f, 1}, {0, 30});
  CreateElem({{.index_type = BUTTON, .name = "award", .x = 0, .y = 0, .w = AWARD, .h = AWARD, .event_name = MOUSE_UP, .fun_index = &CharacterBottomFrame::onClickAward}});
}

void CharacterBottomFrame::showFightAward(Handler<> taken, int item) {
  taken_ = std::move(taken);
  showWnd();
  const ItemTemplate* ref = ItemSystem::getInstance().getItemTemplateInfo(item);
  elem("award").setImage(ref && ref->type != ITEM_TYPE_MATERIAL ? "item_" + std::to_string(item) : MONEY);
}

void CharacterBottomFrame::onClickAward() {
  hideWnd();
  taken_();
}
