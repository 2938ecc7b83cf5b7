#pragma once

#include "engine/stage/Actor.h"
#include "game/logic/ui/BaseWnd.h"

// What a defeated fighter leaves behind, under his figure. A tap takes it, and him, off the field.
class CharacterBottomFrame : public BaseWnd {
 public:
  void showFightAward(Actor& owner, const std::string& awardType, int itemId = 0);

 protected:
  void onLoad() override;

 private:
  void onClickAward();
  Ref<Actor> owner_;
};
