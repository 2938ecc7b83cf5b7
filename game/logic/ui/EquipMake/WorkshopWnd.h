#pragma once

#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/kit/MaterialRow.h"
#include "game/logic/ui/kit/PieceCard.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

// A window that works on one piece of gear. `refresh` fills it from piece(), which follows the server's word.
class WorkshopWnd : public SlideWnd {
 public:
  void onSetItemAndShow(const Item& item);

 protected:
  bool hasSubject() const override { return bool(piece_); }
  const Item& piece() const { return *piece_; }
  bool isThere() const;     // still where it lay when the window was shown last
  void onShow() override;   // he may have put it on or off on a trip: he pays for what he sees
  void refresh() override;  // first of all: takes the piece anew; the old one stays when it is gone

  // Nobody decides what to keep, or what to pay for next, before he knows what he has ordered last has brought.
  template <class... M>
  static bool isBusy() {  // with one of these; tells the player
    if (isUnderWay<M...>()) tip("OPERATION_TOO_BUSY_TRY_LATER");
    return isUnderWay<M...>();
  }

  // The piece with what the next step makes of it above, and what that costs; without a next step that it is as good as
  // it gets.
  void buildNextStep(const char* costKey);
  void showNextStep(const Item& next, const std::vector<Prize>& materials, const std::string& price);
  void showNoStep();
  const char* priceFont = "ht_24_cc";
  static const WorkPrice& needed(const WorkPrice* price);  // without it nobody can work on such pieces

  void putSlotAbove();            // what the piece of "card" is, on a strip of its own
  MaterialRow& buildMaterials();  // how the row "materials" looks in the workshop
  static std::string plainPriceText(const std::vector<Prize>& price);  // red where it is short, else white

  // A result that waits for the player: area "result" in place of "cost", and no way out but to keep or drop it.
  void showResult(bool waits);

 private:
  void showPiece(bool goesOn);
  Own<Item> piece_;
  bool hasGrown_ = false;  // by a level, since it was shown last
};

// Names a new piece to a player who does not see it finished: a battle has come between, or he has left.
void tellMade(int64_t piece);
