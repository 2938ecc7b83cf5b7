// The aims of the first week as a whole, and what so many of them give.

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Aims/WeekAimWnd.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/PrizeCell.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Works on day 0, which stands for the week as a whole in the request, in nextPrize() and in
// claims. WeekAimWnd supplies the list, and the overrides below add the prize panel and its texts.
struct NewPlayerAimFrame final : WeekAimWnd {
  void init() override {
    for (const auto& when : {PLAYER_CREAT_TIME, NEW_DAY})
      RegisterEvent(when, &NewPlayerAimFrame::onRevPlayerCreateTime, this);
  }
  void onRevPlayerCreateTime() {
    // Asks nothing while the hero's properties are missing or his age is not above 0, nor after
    // the first week. Either event may therefore come early without harm, since the other asks
    // again.
    if (!GetHeroPropertyInfo().isNothing() && ageOfRole() > 0 && isNewPlayer()) WeekAims::request(0);
  }

  void onLoad() override {
    buildScreen("SEVEN_DAY_AIM_CONTENT1", Layer::Top);
    // The list ends at 194 + 436 = 630, just above the prize panel at 636.
    buildAims(70, {25, 194, 600, 436});
    CreateElem({
        panel("prize", "tips_xinXiDi04", {20, 636, 600, 200}),
        label("prize_title", "ht_22_lc_stroke", {18, 8, 330, 32}).in("prize").colour("gold"),
        label("prize_progress", "ht_20_cc", {352, 8, 230, 32}).in("prize"),
        panel("prize_trough", "jinDuTiao", {18, 46, 564, 22}).in("prize"),
        picture("prize_bar", "jinDuTiaoNei", {22, 50, 556, 14}).in("prize"),
        panel("place", "tips_xinXiDi", {6, 74, 108, 118}).in("prize").repeated(4, 4, {110, 0}),
        control<IconRow<PrizeCell>>("prize_cells", {10, 84, 430, 100}).in("prize"),
        button("prize_get", "anNiu2_default", {446, 96, 142, 66}, &NewPlayerAimFrame::claimPrize)
            .in("prize")
            .says("TASK_EDIT_ACCEPT"),
    });
  }

  void onShow() override {
    opensFrom = placeOfIcon("sevenDay_btn");
    WeekAimWnd::onShow();
  }
  // Whatever the base class answers, the prize panel is filled as well and the result is true.
  bool showWaiting() override {
    WeekAimWnd::showWaiting();
    showPrize();
    return true;
  }

  int day() const override { return 0; }
  size_t mostAims() const override { return 5; }
  // The text depends on the kind of aims in view, so kind 2 reads SEVEN_DAY_STONE_BTN_TIPS2.
  std::string tooFewShards() const override {
    return Localize_cns("SEVEN_DAY_STONE_BTN_TIPS" + std::to_string(curShowAimType));
  }

  void tellTime(int64_t left) override {
    const TimeParts parts = simple_transform_time(left);
    // Days and hours are enough until both are 0. With 59 minutes and 30 seconds left, the text
    // changes to one that is given minutes and seconds.
    const bool isLastHour = !parts.days && !parts.hours;
    AddRdContent(elem<RichDisplayer>("time"),
                 isLastHour ? Localize_cns("SEVEN_DAY_ENDS", parts.hours, parts.mins, parts.secs)
                            : Localize_cns("SEVEN_DAY_AIM_CONTENT4", parts.days, parts.hours),
                 {.defalut_font = "ht_20_lc", .default_color = "lime"});
  }

  void showPrize() override {
    aims().kindLastSeen = curShowAimType;
    const std::optional<WeekPrize> next = aims().nextPrize(day(), curShowAimType);  // nothing: he has them all
    // Without a next prize needed is 0, which the bar and the refusal below both have to allow
    // for.
    const int needed = next ? next->count : 0, finished = finishedAims();
    elem("prize_title")
        .setTitle(Localize_cns(curShowAimType == 1 ? "SEVEN_DAY_AIM_CONTENT16" : "SEVEN_DAY_AIM_CONTENT17"));
    elem("prize_progress").setTitle(Localize_cns("SEVEN_DAY_AIM_CONTENT18", finished, needed));
    // The fill is capped at the goal and the total is at least 1: 12 of 10 draws as 10 of 10, and
    // a goal of 0 as 0 of 1.
    setBar(*elem("prize_bar").draws()[0], std::min(finished, needed), std::max(needed, 1));
    elem<IconRow<PrizeCell>>("prize_cells").show(next ? next->prize : std::vector<Prize>());
    // The missing prize is tested first, because needed is 0 then and the second test could not
    // catch it. nullptr means that nothing stands in the way.
    setRefusal(elem("prize_get"), !next ? "AIM_PRIZES_ALL" : finished < needed ? "AIM_PRIZE_LATER" : nullptr);
    elem("prize_get").setTitle(Localize_cns(finished >= needed ? "LINGQU" : "TASK_PANEL_WEIWANCHENG"));
  }

  // getIndex 0 marks the claim of a single aim. claimPrize() puts the kind there instead, which
  // counts from 1, and names the prize by the number of aims it asks for.
  void claim(const ShownAim& aim) override { Send<C2G_SEVEN_DAY_GET_PRIZE>({.getIndex = 0, .prizeIndex = aim.index}); }
  void claimPrize() {
    // Looked up again at the press, so the claim names the prize that is next at that moment.
    // Nothing is sent when there is none.
    if (const std::optional<WeekPrize> next = aims().nextPrize(day(), curShowAimType))
      Send<C2G_SEVEN_DAY_GET_PRIZE>({.getIndex = curShowAimType, .prizeIndex = next->count});
  }
};

REGISTER_WND(NewPlayerAimFrame, {.init = true, .stopsHero = true});
const WayPage WAY("NewPlayerAimFrame", [](int) {}, &isNewPlayer, "WAY_FIRST_WEEK_OVER");
// Holds back the icon on the map and nothing else: WAY and the request to the server look at
// isNewPlayer() without this stage.
constexpr int STAGE_OF_THE_AIMS = 1013;
const RegisterMapOffer OFFER(
    {.key = "sevenDay",
     .button = "sevenDay_btn",
     .image = "xs_zhuJieMianBt01",
     .size = {80, 80},
     .room = {100, 80},
     .priority = 9,
     .isOpen = [] { return isNewPlayer() && CampaignSystem::getInstance().isCampaignPass(STAGE_OF_THE_AIMS); },
     .window = "NewPlayerAimFrame",
     .mark = "tongYong_xianShiText"});

}  // namespace
