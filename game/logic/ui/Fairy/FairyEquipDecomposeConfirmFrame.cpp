/*
 * Gives the shared confirmation of a split its own window for magic gear and hands it the ids of
 * the pieces.
 */
#include "game/logic/ui/EquipMake/SplitWnd.h"
#include "game/logic/ui/Fairy/FairyEquipDecomposeFrame.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct FairyEquipDecomposeConfirmFrame final : SplitConfirmWnd {};
REGISTER_WND(FairyEquipDecomposeConfirmFrame);

}  // namespace

void showFairyEquipDecomposeConfirmFrame(std::vector<int64_t> pieces) {
  windowOf<FairyEquipDecomposeConfirmFrame>().setSendList(std::move(pieces));
}
