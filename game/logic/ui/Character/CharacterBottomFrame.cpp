#include "game/logic/ui/Character/CharacterBottomFrame.h"

#include "game/logic/item/ItemSystem.h"

void CharacterBottomFrame::onLoad() {
  constexpr float SIDE = 80, BELOW = 30;
  mRootFrame->setSize(SIDE, SIDE);
  mRootFrame->setAnchor({0.5f, 1}, {0.5f, 1}, {0, BELOW});
  CreateElem({picture("award", "item_10003", {0, 0, SIDE, SIDE}).on(MOUSE_UP, &CharacterBottomFrame::onClickAward)});
}

void CharacterBottomFrame::showFightAward(Actor& owner, const std::string& awardType, int itemId) {
  constexpr int MONEY_ICON = 10003;
  owner_ = &owner;
  showWnd();
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(itemId);
  const bool plain = awardType == "money" || (item && item->store() == Material);
  elem("award").setImage(GetItemImageNameByEntryId(plain ? MONEY_ICON : itemId));
}

void CharacterBottomFrame::onClickAward() {
  hideWnd();
  if (owner_) owner_->visible = false;
}
