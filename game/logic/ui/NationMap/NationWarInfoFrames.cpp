// Two cards that wait for what the war may still bring: a point with its defenders, and a player with his pets.

#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "rules/NationMap.h"

namespace {

struct NationWarPointInfoFrame final : SlideWnd {
  void onLoad() override {
    constexpr int DEFENDERS = NationMapRules::defenders;
    buildDialog("GLOBAL_NATION_WAR_TITIL", {600, 520}, {"GLOBAL_NATION_WAR_BTN23", Elem::OnEvent(), "fight"});
    CreateElem({
        panel("card", "wuPinhengTiao", {10, 70, 580, 120}),
        panel("player_quality", "heiDi", {25, 85, 90, 90}),
        control<UIPetIconBox>("player_head", {25, 85, 90, 90}).untouched(),
        richText("player_info", {130, 80, 450, 100}).untouched(),
        panel("defenders", "wuPinhengTiao", {10, 200, 580, 190}),
        panel("slot", "heiDi", {15, 5, 90, 90}).in("defenders").repeated(DEFENDERS, DEFENDERS, {150, 0}),
        control<UIPetIconBox>("head", {0, 0, 90, 90}).in("slot"),
        label("name", "ht_18_cc", {-20, 94, 130, 28}).in("head"),
        button("add", "anNiu7_default", {432, 50, 138, 72}).in("defenders").says("GLOBAL_NATION_WAR_BTN24"),
    });
  }
};
REGISTER_WND(NationWarPointInfoFrame);

struct NationWarPlayerInfoFrame final : SlideWnd {
  void onLoad() override {
    constexpr int PETS = 6;
    buildDialog("GLOBAL_NATION_WAR_TITIL", {600, 390}, {"GLOBAL_NATION_WAR_BTN11", Elem::OnEvent(), "callBack_btn"});
    mRootFrame->setAnchor({0, 0}, {0, 0}, {20, 180});
    CreateElem({
        panel("card", "wuPinhengTiao", {20, 66, 560, 106}),
        panel("player_quality", "heiDi", {32, 74, 90, 90}),
        control<UIPetIconBox>("player_head", {32, 74, 90, 90}).untouched(),
        richText("player_info", {134, 74, 430, 90}).untouched(),
        panel("pets", "wuPinhengTiao", {20, 180, 560, 90}),
        panel("slot", "heiDi", {42, 10, 70, 70}).in("pets").repeated(PETS, PETS, {80, 0}),
        control<UIPetIconBox>("pet", {3, 3, 64, 64}).in("slot").untouched(),
    });
  }
};
REGISTER_WND(NationWarPlayerInfoFrame);

}  // namespace
