// The room of the dead field. A layer has to be cleared in time, and wounds last, those of the pets too.

#include <algorithm>

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Instances/InstanceRoom.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Calendar.h"

namespace {

constexpr float HEALTH = 251, MARGIN = 20;  // of the enemy's bar, and of each of its ends, which cover its fill

// Two clocks run side by side: limit for the layer, with a message to the server at its end, and
// week for the opening hours, which just shows the time. refresh starts both anew.
struct AbsoZoneHouseFrame final : InstanceRoom {
  AbsoZoneHouseFrame()
      : InstanceRoom({.instance = Instance::DeadField,
                      .ground = "deadFieldRoom_7",
                      .queue = BattleQueueType::DailyThree,
                      .activity = ConfigTeamStatus::None,
                      .skills = {{SKILL_RIFT, "siWan_shiKong", "ABSOZONE_SKILL1", "ABSOZONE_SKILLDEC1"},
                                 {SKILL_LIGHT, "siWan_shengGuang", "ABSOZONE_SKILL2", "ABSOZONE_SKILLDEC2"},
                                 {SKILL_MORALE, "siWan_shiQi", "ABSOZONE_SKILL3", "ABSOZONE_SKILLDEC3"},
                                 {SKILL_CURSE, "siWan_yongWan", "ABSOZONE_SKILL4", "ABSOZONE_SKILLDEC4"},
                                 {SKILL_CALM, "siWan_xinJing", "ABSOZONE_SKILL5", "ABSOZONE_SKILLDEC5"}},
                      .layerKey = "ABSOZONE_DIJIQU",
                      .hasBubble = true,
                      .stands = {0, -70},
                      .size = 2.2f}) {}

  void onLoad() override {
    build();
    CreateElem({
        label("clock", "ht_18_cc_stroke", {120, 62, 400, 28}),
        panel("health", "huDongJinDuDi", {194, 100, 251, 34}).untouched(),
        picture("health_fill", "huDongJinDuDiTiao", {194, 104, HEALTH, 26}).untouched(),
        panel("health_end", "barCap", {194, 100, MARGIN, 34}).repeated(2, 2, {HEALTH - MARGIN, 0}).untouched(),
        label("health_text", "ht_18_cc_stroke", {194, 100, 251, 34}).untouched(),
        panel("time", "huDongJinDuDi", {120, 646, 400, 34}).untouched(),
        picture("time_fill", "huDongJinDuDiTiao", {124, 650, 392, 26}).untouched(),
        richLabel("time_text", "ht_18_cc_stroke", {120, 646, 400, 34}).colour("navajowhite").untouched(),
        label("wave", "ht_20_cc_stroke", {194, 138, 251, 30}),
    });
    // The time message has a handler of its own, so a new deadline does not need the whole room
    // redrawn.
    whileShown(DEAD_FIELD_TIME, &AbsoZoneHouseFrame::updateTimeInfo);
  }
  // Both clocks write into elements of this window, so they stop before it goes.
  void onHide() override {
    limit.stop();
    week.stop();
    InstanceRoom::onHide();
  }

  void refresh() override {
    InstanceRoom::refresh();
    const auto& [curHp, maxHp] = std::pair(field().curHp, field().maxHp);
    // As long as maxHp is 0 the bar counts as empty and the division is left out.
    const double part = maxHp ? double(curHp) / maxHp : 0;
    // The ends hide 20 each, so 251 - 40 = 211 can be seen. Half health gives 20 + 105.5 = 125.5,
    // the middle of the bar; none gives 20, which lies just under the left end.
    setBar(*elem("health_fill").draws().front(), MARGIN + (HEALTH - 2 * MARGIN) * part, HEALTH);
    // Widened before the multiplication, so that curHp * 100 has room. The percentage is cut, not
    // rounded: 999 of 1000 reads 99%.
    elem("health_text").setTitle(std::to_string(maxHp ? int64_t(curHp) * 100 / maxHp : 0) + "%");
    // wave() counts from 0, the player from 1.
    elem("wave").setTitle(Localize_cns("ABSOZONE_DANGQIANBOSHU") + format("%d/%d", wave() + 1, WAVES));
    updateTimeInfo();
    showWeek();
  }

  void updateTimeInfo() {
    const int64_t end = field().deadLineTime, span = end - field().beginTime;
    limit.startBeyond(
        end,
        [this, span](int64_t left) {
          // Keeps the fill within the bar: with a span of 300 and 305 left it shows 300. A
          // negative span counts as 0.
          left = std::min(left, std::max<int64_t>(span, 0));
          setBar(*elem("time_fill").draws().front(), double(left), double(span));
          elem("time_text").setTitle("#TIME_ICON" + Localize_cns("ABSOZONE_DAOJISHI") + minutesText(left));
        },
        {[] { Send<C2G_TIME_OVER_DEAD_FIELD>(); }});
  }

  // How long it is until the field closes for the week.
  void showWeek() {
    const CalendarRow& row = calendarRow("DEADFIELD");
    const int since = row.since(Engine::current().clock.local(GetServerTime()));
    // While the field is closed the end is now, so no time is left to count. With 30 minutes and
    // 25 of them gone, 1800 - 1500 leaves 300 seconds.
    week.start(
        GetServerTime() + (since < 0 ? 0 : row.minutes * 60 - since),
        [this](int64_t left) { elem("clock").setTitle(Localize_cns("FINAL_BOSS_TIPS11") + " " + clockText(left)); },
        {});
  }

  // Who has fallen here stays out of the lineup.
  LineupCallbacks lineupRules() override {
    // petData is read when the lineup asks, not when the rules are made, so a pet wounded
    // meanwhile is judged by its present state.
    return {.generalStateCallback = {[this](int pet) { return stateOfWounded(field().petData, pet); }, this}};
  }

  void onLeave() override { leave(); }

  Countdown limit, week;
};

REGISTER_WND(AbsoZoneHouseFrame);

}  // namespace
