/*
 * Shows what is said of one robber leader and up to three prizes of his room. The caller passes
 * the chosen area and kind along with the boss, and each refresh looks the room up again from
 * these, so no table row is kept between openings.
 */
#include "game/logic/ui/ChaosWorld/BossTipsFrame.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/Tables.h"
#include "rules/battle/Tables.h"

namespace {

constexpr int CELLS = 3;

struct BossTipsFrame final : SlideWnd {
  void setIndex(const RobberChoice& newWhere, int newBoss) {
    where = newWhere;
    boss = newBoss;
    showAnew();
  }
  bool hasSubject() const override { return valueAt(GetBattleTables().kinds, boss); }

  void onLoad() override {
    buildDialog("HUNDUNSHIJIE42", {520, 470});
    CreateElem({
        richText("context", {40, 76, 440, 120}),
        panel("cell", "kuang04", {59, 206, 114, 114}).repeated(CELLS, CELLS, {144, 0}),
        control<ItemIcon>("Privilege_item", {14, 14, 86, 86}).in("cell"),
        label("Privilege_name", "ht_16_cc", {-14, 116, 142, 26}).in("cell"),
    });
    elem<RichDisplayer>("context").setCentred(true, true);
  }

  void refresh() override {
    const RobberKind room = robberArea(where.area).room(where.kind);
    // Explanations run parallel to the list of bosses: the third boss has index 2 and gets the
    // third text. A boss that is not in the list yields the list's length as index, and where no
    // text stands there the line is empty.
    AddRdContent(elem<RichDisplayer>("context"),
                 entryOr(room.BossExplain, std::ranges::find(room.Boss, boss) - room.Boss.begin(), std::string()),
                 {.defalut_font = "ht_20_cc", .default_color = "orange"});
    for (int i = 0; i < CELLS; ++i) {
      // A room with fewer than three prizes yields 0 for the rest, and those cells lose the icon
      // of an earlier room.
      const int prize = entryOr(room.itemList, i, 0);
      auto& icon = elem<ItemIcon>("Privilege_item", i);
      prize ? icon.show(prize) : icon.clear();
      showMaterialName(elem("Privilege_name", i), prize);
    }
  }

  RobberChoice where;
  int boss = 0;
};

REGISTER_WND(BossTipsFrame);

}  // namespace

void showBossTipsFrame(const RobberChoice& where, int boss) { windowOf<BossTipsFrame>().setIndex(where, boss); }
