// What the hero has won in his room, what for, and how long he may stay.

#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/NumberBox.h"

namespace {

struct BrokenHistroyLayer final : ChaosHud {
  void onLoad() override {
    buildHud({
        panel("bar", "hunDunXinXiDi", {0, 852, 640, 108}),
        label("wins_title", "ht_20_lc_stroke", {16, 8, 70, 30}).in("bar").says("HUNDUNSHIJIE17"),
        area("wins", {86, 8, 120, 30}).in("bar").untouched(),
        label("prize", "ht_20_lc_stroke", {220, 8, 260, 30}).in("bar").colour("gold"),
        label("time", "ht_20_lc_stroke", {16, 40, 200, 30}).in("bar").colour("lime"),
        label("cost", "ht_20_lc_stroke", {220, 40, 260, 30}).in("bar").colour("lime"),
        button("potions", "anNiu2_default", {490, 18, 138, 66}, &BrokenHistroyLayer::onClickDouble)
            .in("bar")
            .says("SHOUYIFANBEI", "ht_20_cc_stroke"),
        label("people", "ht_18_lc", {16, 72, 120, 26}).in("bar"),
        picture("crowd", "jingdutiao", {136, 78, 76, 14}).in("bar"),
        label("crowd_tip", "ht_18_lc", {220, 72, 260, 26}).in("bar"),
    });
    crowd = &elem("crowd").addDraw(Draw::Kind::Image, "hunDunRenShuTiao");
    refreshOn(ROBBER_FRAME_UPDATE);
  }

  void refresh() override {
    const G2C_ROBBER_UPDATE_MSG& state = chaos().GetBrokenHistoryInfo();
    DrawImageBoxNumberString(elem("wins"), "num4_", chaos().GetKillCount());
    elem("prize").setTitle(
        Localize_cns("SKYTOWER_CURPRIZE") + Localize_cns(robberTitle(chaos().getCurRoom().kind)) +
        (chaos().getMultiple() > 1 ? " (" + Localize_cns("MULTIPLE", chaos().getMultiple()) + ")" : ""));
    elem("cost").setTitle(Localize_cns("XIAOHAOTILI", configRobber::power * (chaos().getDoubleMultiple() + 1)));
    elem("people").setTitle(Localize_cns("HUNDUNSHIJIE46") + " " + std::to_string(state.personCount));
    const bool crowded = state.personCount > configRobber::bestPlayerCount;
    elem("crowd_tip").setTitle(Localize_cns(crowded ? "HUNDUNSHIJIE29" : "HUNDUNSHIJIE28"));
    elem("crowd_tip").setTitleColour(colourNamed(crowded ? "red" : "cyan"));
    setBar(*crowd, state.personCount, 2 * configRobber::bestPlayerCount);
    countdown.start(state.Time,
                    [this](int64_t left) { elem("time").setTitle(Localize_cns("COUNT_DOWN") + clockText(left)); },
                    {[] { chaos().askForUpdate(); }, this});
  }
  void onHide() override {
    countdown.stop();
    ChaosHud::onHide();
  }

  void onClickDouble() { openWindow("BHDoubleUseFrame"); }

  Draw* crowd = nullptr;
  Countdown countdown;
};

REGISTER_WND(BrokenHistroyLayer);

}  // namespace
