// What the hero has won in his room, what for, and how long he may stay.

#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

constexpr size_t PLACES = 5;
// Five digits at most, one for each of the PLACES pictures. A wider count needs both constants
// changed.
constexpr int MOST_SHOWN = 99'999;

struct BrokenHistroyLayer final : ChaosHud {
  void onLoad() override {
    buildHud({
        panel("bar", "hunDunXinXiDi", {0, 860, 640, 100}),
        label("wins_title", "ht_20_lc_stroke", {16, 5, 70, 30}).in("bar").says("HUNDUNSHIJIE17"),
        picture("win", "", {90, 4, 29, 31}).in("bar").untouched().repeated(PLACES, PLACES, {27, 0}),
        label("prize", "ht_20_lc_stroke", {230, 5, 256, 30}).in("bar").colour("gold"),
        label("time", "ht_20_lc_stroke", {16, 36, 210, 30}).in("bar").says("COUNT_DOWN").colour("lime"),
        richText("cost", {230, 39, 256, 28}).in("bar").untouched(),
        button("potions", "anNiu2_default", {490, 17, 138, 66}, &BrokenHistroyLayer::onClickDouble)
            .in("bar")
            .says("SHOUYIFANBEI"),
        label("people", "ht_18_lc", {16, 68, 210, 26}).in("bar"),
        label("crowd_tip", "ht_18_lc", {230, 68, 256, 26}).in("bar"),
    });
    // The bar owns this draw. The pointer is set here because refresh dereferences it without a
    // check.
    crowd = &elem("bar").addDraw(Draw::Kind::Image, "hunDunRenShuTiao");
    refreshOn(ROBBER_FRAME_UPDATE);
  }

  void refresh() override {
    const G2C_ROBBER_UPDATE_MSG& state = chaos().GetBrokenHistoryInfo();
    // The count is drawn from the left, one picture to a digit: 42 sets num4_4 and num4_2 and
    // leaves the other three without an image, while 120000 is first cut to 99999.
    const std::string wins = std::to_string(std::min(chaos().GetKillCount(), MOST_SHOWN));
    for (size_t i = 0; i < PLACES; ++i)
      elem("win", int(i)).setImage(i < wins.size() ? std::string("num4_") + wins[i] : "");
    const int kind = chaos().getCurRoom().kind;
    elem("prize").setTitle(
        Localize_cns("SKYTOWER_CURPRIZE") +
        Localize_cns(kind == ROBBER_MATERIAL ? "ZHUANGBEISUCAI" : robberTitle(kind)) +
        (chaos().getMultiple() > 1 ? "(" + Localize_cns("MULTIPLE", chaos().getMultiple()) + ")" : ""));
    // A double multiple of 0 shows the plain power, 1 shows twice as much.
    AddRdContent(elem<RichDisplayer>("cost"),
                 Localize_cns("XIAOHAOTILI", configRobber::power * (chaos().getDoubleMultiple() + 1)),
                 {.defalut_font = "ht_20_lc_stroke", .default_color = "lime"});
    elem("people").setTitle(Localize_cns("HUNDUNSHIJIE46") + " " + std::to_string(state.personCount));
    const bool crowded = state.personCount > configRobber::bestPlayerCount;
    elem("crowd_tip").setTitle(Localize_cns(crowded ? "HUNDUNSHIJIE29" : "HUNDUNSHIJIE28"));
    elem("crowd_tip").setTitleColour(colourNamed(crowded ? "red" : "cyan"));
    // The scale ends at twice the best number of players, so the bar passes its middle just where
    // the tip above turns red.
    setBar(*crowd, state.personCount, 2 * configRobber::bestPlayerCount);
    // Each refresh starts the clock again from the state's Time. When it runs out the window
    // changes nothing itself but asks for an update, and ROBBER_FRAME_UPDATE brings it back here.
    countdown.start(state.Time,
                    [this](int64_t left) { elem("time").setTitle(Localize_cns("COUNT_DOWN") + clockText(left)); },
                    {[] { chaos().askForUpdate(); }, this});
  }
  // The clock writes into the label "time", so it must not run on once the window is hidden.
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
