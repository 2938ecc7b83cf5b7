/*
 * Shows the state of the war across servers and leads on to its rounds. When shown, it asks for
 * the game state, and UNION_WAR_GAME brings the redraw. While the stage is 0 a clock rewrites the
 * status line every second with the time left; from then on the line names the round and the clock
 * rests. The knockout button sends a request, while the tree button opens another window.
 */
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/UnionWar/UnionWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "rules/Legion.h"

namespace {

// Indexed by stage - 2, so the order matters and there must be four entries for the stages 2 to 5.
constexpr const char* ROUNDS[] = {"GLOBAL_UNION_WAR_CONTENT11", "GLOBAL_UNION_WAR_CONTENT10",
                                  "GLOBAL_UNION_WAR_CONTENT9", "GLOBAL_UNION_WAR_CONTENT8"};  // from stage 2 on

// The way into the war of the alliances across servers: when it begins, or which round is on.
struct GlobalUnionWarActivityInfoFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("GLOBAL_UNION_WAR_TITLE1", {.look = "Wnd/template12"});
    CreateElem({
        control<UIChatViewer>("chat", {60, 66, 520, 44}),
        picture("background", "lianMeng_kuaFuZhanChang", {20, 124, 600, 400}),
        button("rules", "TKZTshuoMing", {556, 134, 50, 50}, &GlobalUnionWarActivityInfoFrame::onClickRule),
        panel("status_bg", "heiDi", {60, 462, 520, 50}),
        richText("status", {60, 462, 520, 50}).untouched(),
        button("knockout", "lianMeng_taoTai", {210, 550, 220, 190}, &GlobalUnionWarActivityInfoFrame::onClickKnockout),
        button("tree", "anNiu7_default", {30, 850, 220, 72}, &GlobalUnionWarActivityInfoFrame::onClickTree)
            .says("GLOBAL_JUNTUAN_JINCHENG", "ht_20_cc_stroke_X16"),
        picture("tree_icon", "lianMeng_saiCheng", {18, 16, 40, 40}).in("tree").untouched(),
    });
    elem<RichDisplayer>("status").setCentred(true, true);
    refreshOn(UNION_WAR_GAME);
  }

  void askServer() override { war().ask(UnionWarAsk::Game); }
  // The clock would otherwise go on writing to a hidden window.
  void onHide() override {
    clock.stop();
    SlideWnd::onHide();
  }

  void refresh() override {
    // Each refresh starts from a resting clock and an empty line. A countdown left over from stage
    // 0 would overwrite the name of the round a second later.
    clock.stop();
    showStatus("");
    elem("knockout").setGrey(!isOn() || war().isOut);  // whoever is out hears from the server why
    if (!war().game) return;
    const int stage = war().game->activityStage;
    // Stage 2 takes ROUNDS[0] and stage 5 takes ROUNDS[3]. Any other stage but 0, such as 1 or 6,
    // gets the general text.
    if (stage) showStatus(Localize_cns(stage >= 2 && stage <= 5 ? ROUNDS[stage - 2] : "WARFARE_BISAIJINXINGZHONG"));
    if (!stage) clock.start(1000, &GlobalUnionWarActivityInfoFrame::updateTimerFunc, this, true);
  }

  static bool isOn() { return war().game && war().game->activityStage; }

  // Reads the game without a check, because refresh() starts the clock only once there is one.
  // With normalTime 60 seconds ahead and superTime 600, it counts the 60 first and then what is
  // left to superTime. When both have passed the line is empty until the next refresh.
  void updateTimerFunc() {
    const int64_t now = GetServerTime(), normal = war().game->normalTime, super = war().game->superTime;
    showStatus(normal > now  ? Localize_cns("GLOBAL_UNION_WAR_CONTENT2", waitText(normal - now))
               : super > now ? Localize_cns("GLOBAL_UNION_WAR_CONTENT3", waitText(super - now))
                             : "");
  }
  // The dark strip goes with the text, so that an empty line leaves no bare bar over the picture.
  void showStatus(const std::string& line) {
    elem("status_bg").setVisible(!line.empty());
    AddRdContent(elem<RichDisplayer>("status"), line, {.defalut_font = "ht_20_cc_stroke", .default_color = "lime"});
  }

  void onClickRule() { showRules("global_union_war_activity"); }
  // Grey has two meanings here: before the war is on, a click gives a tip, but a hero who is out
  // still sends his request.
  void onClickKnockout() {
    if (!isOn()) return tip("GLOBAL_UNION_WAR_CONTENT4");
    war().ask(UnionWarAsk::Server);
  }
  void onClickTree() { openWindow("GlobalUnionWarProFrame"); }

  static GlobalUnionWar& war() { return GetActivity<GlobalUnionWar>(); }
  TimerOwner clock;
};

REGISTER_WND(GlobalUnionWarActivityInfoFrame);
// The window is opened by name, so this text has to match the class registered above.
const NoticeJump FROM_A_NOTICE(GLOBAL_UNION_BATTLE, legionFunction,
                               [] { openWindow("GlobalUnionWarActivityInfoFrame"); });

}  // namespace
