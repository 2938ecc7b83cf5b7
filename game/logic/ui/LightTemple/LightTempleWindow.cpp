#include "game/logic/activity/ActivityState.h"
#include "game/logic/activity/LightTemple.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Calendar/EntryPane.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"

namespace {

// The way into the temple of light.
struct LightTempleWindow final : EntryPane {
  using EntryPane::EntryPane;

  void onLoad() override {
    build({"junBuDiTu", "BUTTON_ENTER", "LIGHT_TEMPLE_CONTENT14", "lightTemp", "LightTemple", "SHENDIAN"});
    elem("Enter_btn").setTitle(Localize_cns("BUTTON_ENTER") + "   ");
    CreateElem({richText("tips_rd", {40, 250, 520, 70}).untouched()});
    elem<RichDisplayer>("tips_rd").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips_rd"), Localize_cns("LIGHT_TEMPLE_CONTENT17"),
                 {.defalut_font = "HT_20_lc_stroke_ublack", .default_color = "navajowhite"});
  }
  void showTime(const CalendarRow& calendar, const std::tm&) override {
    const int left = secondsUntil(calendar);
    showState(left ? Localize_cns("PUZZLE_PALACE_CONTENT22", clockOf(left)) : Localize_cns("FINAL_BOSS_TIPS10"), !left);
  }
  void onEnter() override { LightTemple::requestStart(); }
};

const RegisterPage<LightTempleWindow> TEMPLE({.name = "LightTempleWindow",
                                              .titleKey = "LIGHT_TEMPLE_CONTENT2",
                                              .panel = "LightTempleWnd",
                                              .isOffered = [](BaseWnd&) {
                                                return !GetActivity<LightTemple>().isStart();
                                              }});
const NoticeJump FROM_A_NOTICE(LIGHT_TEMPLE_DOOR, GuideFuncDefine::FIELD_FUNC_HUODONG,
                               [] { showActivityFrame("LightTempleWindow"); });

}  // namespace
