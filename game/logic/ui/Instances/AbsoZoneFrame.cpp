// The way into the dead field, which is open for half an hour a week.

#include "game/logic/activity/ActivityState.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Instances/InstanceWnd.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "rules/Calendar.h"

namespace {

// The clock has three faces: the time left while the field is open, the time until it opens, or
// the hours once the week is over. While it counts it also repaints the door, so the button
// follows the time without news from the server.
struct AbsoZoneFrame final : InstanceWnd {
  void onLoad() override {
    build({.instance = Instance::DeadField,
           .titleKey = "ABSOZONE_TITLE",
           .ground = "deadFieldGate_7",
           .rules = "warfare",
           .preview = {70008, 40207, 40217, 40125, 40127},
           .prizes = "AbsoZonePrizeFrame",
           .exciteType = "singleDead",
           .tiers = &AbsoZoneExcite,
           .layerKey = "ABSOZONE_DIJIQU",
           .previewKey = "ABSOZONE_JIANGLIYULAN",
           .nextPrizeKey = "ABSOZONE_JIANGLITISHI",
           .levelKey = "ABSOZONE_DENGJIXIANSHI"});
    CreateElem({
        panel("clock_bg", "heiDi", {120, 352, 400, 46}).untouched(),
        label("clock", "ht_22_cc_stroke", {120, 352, 400, 46}),
        richText("rules", {40, 776, 560, 70}).untouched(),
        button("enter", "anNiu2_default", {210, 682, 220, 78}, &AbsoZoneFrame::onClickEnter),
    });
    elem("clock").setTitle(Localize_cns("CAMPWAR_KAIQISHIJIAN", hoursText("DEADFIELD")));  // until the server has told
    elem("enter").setTitle(" " + Localize_cns("BUTTON_ENTER"));
    AddRdContent(elem<RichDisplayer>("rules"),
                 Localize_cns("ABSOZONE_RULE_1") + "#br" + Localize_cns("ABSOZONE_RULE_2"),
                 {.defalut_font = "ht_18_cc", .default_color = "oldlace"});
    elem<RichDisplayer>("rules").showLastRow();
  }
  void onShow() override {
    GuideSystem::getInstance().leaveWaiting("field");  // its red dot has led the player here
    InstanceWnd::onShow();
  }
  void onHide() override {
    clock.stop();
    BaseWnd::onHide();
  }

  // Whoever has cleared it hears that from the server.
  void showDoor() { elem("enter").setGrey(refusal() || instance().isCleared()); }

  void refresh() override {
    // Comes before the check, so the door is painted even while the layer is unknown.
    showDoor();
    if (!instance().getLayerInfo()) return;
    InstanceWnd::refresh();
    const CalendarRow& row = calendarRow("DEADFIELD");
    const std::tm now = Engine::current().clock.local(GetServerTime());
    // since counts the seconds from the opening and is negative while the field is closed; until
    // runs to the next opening.
    const int since = row.since(now), until = secondsUntil(row);
    // With 30 minutes and 10 of them gone, 1800 - 600 leaves 1200 seconds.
    if (since >= 0) return count(Localize_cns("FINAL_BOSS_TIPS11") + " ", row.minutes * 60 - since);
    // After the last one of the week the hours stand there, not a countdown of days.
    const bool isOver = now.tm_wday == SATURDAY && until > DAY;
    if (!isOver) return count(Localize_cns("FINAL_BOSS_TIPS9"), until);
    // Stopped first, or the next tick would write the countdown over the hours.
    clock.stop();
    elem("clock").setTitle(Localize_cns("ABSOZONE_KAIQISHIJIAN", hoursText("DEADFIELD")));
  }

  static constexpr int SATURDAY = 6, DAY = 86400;
  // words is copied into the callback, as the callers pass temporaries that do not outlive the
  // call.
  void count(const std::string& words, int seconds) {
    clock.start(GetServerTime() + seconds, [this, words](int64_t left) {
      elem("clock").setTitle(words + waitText(left));
      showDoor();
    });
  }

  WhyNot refusal() const {
    const WhyNot why = whyTooYoung();
    // Reads as (why || open) ? why : closed. Being too young comes first; an open field gives the
    // empty reason, which means that he may enter.
    return why || AbsoZone::isActivityOpen() ? why : "HUODONG_LABEL5";
  }
  void onClickEnter() {
    // Asked again, as the field may have closed since the button was last painted.
    if (const WhyNot why = refusal()) return why.tell();
    instance().orders.enter();
  }
  void onClickRule() override { showRuleText(Localize_cns("ABSOZONE_GUIZE", hoursText("DEADFIELD"))); }

  Countdown clock;
};

REGISTER_WND(AbsoZoneFrame);
const NoticeJump FROM_A_NOTICE(DEAD_FIELD_DOOR, GuideFuncDefine::FIELD_FUNC_HUODONG,
                               [] { openWindow("AbsoZoneFrame"); });

}  // namespace
