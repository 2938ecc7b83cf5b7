#include "game/logic/ui/ChaosWorld/BossTipsFrame.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "rules/Tables.h"
#include "rules/battle/Tables.h"

namespace {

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
        control<UIPetIconBox>("head", {30, 80, 100, 100}).untouched(),
        richText("context", {150, 84, 340, 130}),
        control<IconRow<ItemIcon>>("prizes", {30, 236, 460, 96}),
    });
    elem<IconRow<ItemIcon>>("prizes").centred = true;
  }

  void refresh() override {
    const RobberConfig& area = robberArea(where.area);
    const RobberKind room = area.room(where.kind);
    elem("title").setTitle(GetBattleTables().kinds.at(boss).Name);
    elem<UIPetIconBox>("head").setPetIcon(boss, PetIconType::MONSTER);
    AddRdContent(elem<RichDisplayer>("context"),
                 entryOr(room.BossExplain, std::ranges::find(room.Boss, boss) - room.Boss.begin(), std::string()),
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    std::vector<Prize> prizes{{CHAOS_TOKEN}, {area.debris()}};
    if (!room.itemList.empty()) prizes.push_back({room.itemList.front()});
    elem<IconRow<ItemIcon>>("prizes").show(prizes);
  }

  RobberChoice where;
  int boss = 0;
};

REGISTER_WND(BossTipsFrame);

}  // namespace

void showBossTipsFrame(const RobberChoice& where, int boss) { windowOf<BossTipsFrame>().setIndex(where, boss); }
