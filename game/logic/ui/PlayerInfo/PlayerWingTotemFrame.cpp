/*
 * Shows the totems of one set of wings, each with its level and bonus, or as asleep.
 * showPlayerWingTotemFrame gives the record to the registered window, which keeps its own copy and
 * shows itself anew, so refresh does not depend on the card that it came from.
 */
#include "game/logic/ui/PlayerInfo/PlayerWingTotemFrame.h"

#include "game/logic/item/BonusText.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"

namespace {

// The totems of somebody's wings, and what they give.
struct PlayerWingTotemFrame final : BaseWnd {
  void showWithWingInfo(const WingRecord& record) {
    wings = record;
    showAnew();
  }
  bool hasSubject() const override { return wings.level; }

  void onLoad() override {
    buildDialog("TOTEM", {560, 490}, Layer::Top);
    CreateElem({
        panel("row", "wuPinhengTiao", {30, 80, 500, 92}).repeated(WING_TOTEMS, 1, {0, 102}),
        picture("icon", "skill_leaf", {16, 14, 64, 64}).in("row"),
        label("name", "ht_24_lc_stroke", {100, 10, 380, 36}).in("row").colour("gold"),
        label("value", "ht_20_lc", {100, 48, 380, 30}).in("row").colour("lime"),
    });
  }

  void refresh() override {
    // Counts through the places and not through the player's list, so a list that is too short, or
    // empty, reads as level 0 for the rest.
    for (size_t i = 0; i < WING_TOTEMS; ++i) {
      const WingTotem& totem = wingTotems()[i];
      const int level = i < wings.totems.size() ? wings.totems[i] : 0;
      elem("icon", i).setGrey(!level);
      elem("name", i).setTitle(totem.name + (level ? " " + levelText(level) : ""));
      // The bonus grows evenly with the level: a totem worth 5 gives 15 at level 3. At level 0 the
      // line names the level that opens totems instead.
      elem("value", i)
          .setTitle(level ? Localize_cns("MOUNTS_EFFECTS", bonusText(totem.attribute, totem.value * level))
                          : Localize_cns("TOTEM_ASLEEP", opWingTotemConfig::openLevel));
    }
  }

  WingRecord wings;
};

REGISTER_WND(PlayerWingTotemFrame);

}  // namespace

void showPlayerWingTotemFrame(const WingRecord& wings) { windowOf<PlayerWingTotemFrame>().showWithWingInfo(wings); }
