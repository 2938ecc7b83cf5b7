/*
 * Puts a picture of the loot under a defeated fighter and, at a tap, hides both the picture and
 * the fighter.
 */
#include "game/logic/ui/Character/CharacterBottomFrame.h"

#include "game/logic/item/ItemSystem.h"

namespace {

constexpr auto COINS = "item_10003";

}  // namespace

void CharacterBottomFrame::onLoad() {
  constexpr float SIDE = 80, BELOW = 30;
  mRootFrame->setSize(SIDE, SIDE);
  mRootFrame->setAnchor({0.5f, 1}, {0.5f, 1}, {0, BELOW});
  CreateElem({picture("award", COINS, {0, 0, SIDE, SIDE}).on(MOUSE_UP, &CharacterBottomFrame::onClickAward)});
}

void CharacterBottomFrame::showFightAward(Actor& owner, const std::string& awardType, int itemId) {
  owner_ = &owner;
  showWnd();
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(itemId);
  // Money and materials share the picture of coins; an unknown item isn't plain and keeps the
  // picture of its own id.
  const bool plain = awardType == "money" || (item && item->store() == Material);
  elem("award").setImage(plain ? COINS : GetItemImageNameByEntryId(itemId));
}

void CharacterBottomFrame::onClickAward() {
  hideWnd();
  // The fighter may be gone by the time of the tap, so the reference is tested first.
  if (owner_) owner_->visible = false;
}
