#include <algorithm>

#include "game/logic/club/ClubSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "launch/framework/Timer.h"

namespace {

// What the room says of each state of a war: a round's own, then those of the waits.
constexpr struct {
  int status;
  const char* line;
} STATES[] = {{WAR_FINAL, "LEGION_WARFARE_CONTENT21"},
              {WAR_SEMIFINAL, "LEGION_WARFARE_CONTENT20"},
              {WAR_QUARTERFINAL, "LEGION_WARFARE_CONTENT19"},
              {WAR_EIGHTHS, "LEGION_WARFARE_CONTENT18"},
              {WAR_SIXTEENTHS, "LEGION_WAR_CONTENT2"},
              {waitBefore(WAR_SIXTEENTHS), "LEGION_WAR_CONTENT3"},
              {waitBefore(WAR_EIGHTHS), "LEGION_WARFARE_CONTENT24"},
              {waitBefore(WAR_QUARTERFINAL), "LEGION_WARFARE_CONTENT25"},
              {waitBefore(WAR_SEMIFINAL), "LEGION_WARFARE_CONTENT26"},
              {waitBefore(WAR_FINAL), "LEGION_WARFARE_CONTENT27"}};

const RegisterRoomAbroad ROOM(GLOBAL_LEGION, "GlobalLegionWarStartFrame");

// Where the members of a legion wait for their battle: the two that meet, and when.
struct LegionWarfareStartFrame final : WarWnd<> {
  void onLoad() override {
    buildScreen("LEGION_WARFARE_CONTENT7", {.look = "Wnd/template12"});
    CreateElem({
        control<UIChatViewer>("chat", {60, 66, 520, 44}),
        panel("state", "zhiTiao", {70, 114, 500, 84}),
        label("status", "ht_22_cc_stroke", {0, 6, 500, 36}).in("state").colour("gold"),
        label("time", "ht_20_cc_stroke", {0, 42, 500, 36}).in("state"),
        panel("card", "tips", {20, 206, 270, 242}).repeated(2, 2, {330, 0}),
        panel("emblem_frame", "kuang_3", {76, 8, 118, 112}).in("card"),
        picture("emblem", "", {80, 10, 110, 108}).in("card"),
        label("name", "ht_24_cc_stroke", {5, 122, 260, 38}).fits().in("card"),
        label("members", "ht_20_cc", {5, 160, 260, 32}).in("card"),
        label("score", "ht_22_cc_stroke", {5, 194, 260, 38}).in("card"),
        picture("won", "facwar_win", {150, 50, 110, 90}).in("card").untouched(),
        picture("versus", "VS", {270, 290, 100, 60}),
        label("nobody", "ht_20_cc", {20, 450, 600, 32}).says("LEGION_WARFARE_CONTENT48").colour("lime"),
        panel("rules_bg", "tips", {20, 484, 600, 264}),
        richText("rules", {36, 494, 568, 246}),
        button("enter", "anNiu2_default", {200, 860, 240, 82}, &LegionWarfareStartFrame::onClickEnterMap),
        picture("enter_icon", "TB_zhanDou", {26, 23, 36, 36}).in("enter").untouched(),
    });
    elem("enter").setTitle("    " + Localize_cns("LEGION_WARFARE_CONTENT9"));          // beside its sign
    for (const char* word : {"won1", "won2", "nobody"}) elem(word).setVisible(false);  // nobody has told yet
    std::string rules;
    for (const int i : {1, 2, 3, 4, 5, 12}) rules += Localize_cns("LEGION_WARFARE_TIPS" + std::to_string(i)) + "#br";
    AddRdContent(elem<RichDisplayer>("rules"), rules, {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
    refreshOn(LEGION_WARFARE_READY_INFO);
  }

  void onShow() override {
    SlideWnd::onShow();
    if (!isGlobal()) open("LegionWarfareMenuFrame");
  }
  void askServer() override { war().sendMsgToGetReady(); }
  void onHide() override {
    clock.stop();
    WngMrg::getInstance().hideWindow("LegionWarfareMenuFrame");
    SlideWnd::onHide();
  }

  void forget() override { sawRound = wasIn = false; }

  bool showWaiting() override {
    elem("enter").setEnabled(!isGlobal());
    return true;
  }

  void refresh() override {
    elem("enter").setEnabled(!isGlobal() || war().ready);
    if (!war().ready) return;
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    const int status = ready.state.status;
    // Nobody waits here for next week's war, nor while others fight on. Abroad nothing else leads back to the room.
    const bool runs = roundOf(status) > 0, isIn = runs && ready.joins;
    const bool isOver = std::exchange(sawRound, runs) && !runs, isOut = std::exchange(wasIn, isIn) && !isIn;
    if (!isGlobal() && (isOver || isOut)) {
      tip(isOver ? "LEGION_WARFARE_OVER" : "LEGION_WARFARE_BEATEN");
      return slideOut();
    }
    const std::string title =
        Localize_cns(isChampionStage(status) ? "LEGION_WARFARE_CONTENT40" : "LEGION_WARFARE_CONTENT7");
    elem("title").setTitle(isGlobal() ? Localize_cns("LEGION_WAR_TITLE4") + title : title);
    const auto state = std::ranges::find(STATES, status, [](const auto& each) { return each.status; });
    elem("status").setTitle(state == std::end(STATES) ? "" : Localize_cns(state->line));
    elem("time").setPos(0, elem("status").title().empty() ? 24 : 42);
    countDown();
    fill(0, ready.myLegionInfo);
    fill(1, ready.otherLegionInfo);
    // Before the draw there is no other place yet, and a legion that is out does not go on.
    elem("nobody").setVisible(roundOf(status) && !(isHeld(ready.myLegionInfo) && isHeld(ready.otherLegionInfo)));
    elem("nobody").setTitle(Localize_cns(ready.joins ? "LEGION_WARFARE_CONTENT48" : whyOut()));
    elem("enter").setGrey(isDecided() || !ready.joins || (!isGlobal() && !isWarRound(status)));
    elem<RichDisplayer>("rules").showFirstRow();
    if (war().isInside()) hideWnd();  // the map is under it
  }

  // The seconds until the next state of the war. Without a time nothing passes.
  int64_t left() const {
    const int64_t next = war().ready->state.next;
    return next ? next - GetServerTime() : 0;
  }
  // Once a wait is over the room asks for the battle, and else what has followed.
  bool asksForBattle() const { return war().ready->state.status > waitBefore(WAR_SIXTEENTHS); }
  void countDown() {
    if (!asksForBattle()) askAfter(war().ready->state.next);
    if (left() >= 0) clock.start(1000, &LegionWarfareStartFrame::timeTick, this);
    tellTime(std::max<int64_t>(left(), 0));
  }
  void timeTick() {
    if (left() >= 0) return tellTime(left());
    clock.stop();
    if (asksForBattle()) askForBattle();
  }
  void tellTime(int64_t seconds) {
    const bool runs = isWarRound(war().ready->state.status);  // before a war none does
    elem("time").setTitle(
        Localize_cns(runs ? "LEGION_WARFARE_CONTENT22" : "LEGION_WARFARE_CONTENT23", minutesOf(seconds)));
  }
  void askForBattle() { isGlobal() ? Send<C2G_FACTIONWARSERVER_QUEUE_READY>() : Send<C2G_FACTIONWAR_QUEUE_READY>(); }

  static bool isHeld(const WarLegion& place) { return place.icon >= 1 && place.icon <= 8; }
  void fill(int card, const WarLegion& legion) {
    const bool own = legion.id && legion.id == GetHeroProperty(HERO_LEGION);
    const Colour colour = colourNamed(own ? "lime" : "navajowhite");
    const auto write = [&](const char* name, const std::string& text) {
      mElemList.get(name, card).setTitle(text);
      mElemList.get(name, card).setTitleColour(colour);
    };
    mElemList.get("emblem", card)
        .setImage(isHeld(legion) ? ClubSystem::getClubIconImageByType(legion.icon) : "lunKong");
    write("name", isHeld(legion) ? legion.name : Localize_cns("LEGION_WARFARE_CONTENT49"));
    write("members", Localize_cns("LEGION_WARFARE_CONTENT16", legion.memberCount));
    write("score", Localize_cns("LEGION_WARFARE_CONTENT17", legion.score));
    mElemList.get("won", card).setVisible(legion.winType == 1);
  }

  bool isDecided() const {
    const auto& ready = war().ready;
    return ready && (ready->myLegionInfo.winType == 1 || ready->otherLegionInfo.winType == 1);
  }
  // The server tells when the map opens, and to whom. Abroad he can look after his lineup until then.
  void onClickEnterMap() {
    if (isDecided()) return tip("LEGION_WARFARE_CONTENT58");
    if (!isGlobal()) return war().sendMsgToEnterMap();
    if (!war().ready->joins) tip(whyOut());  // he may look after his lineup all the same
    showEmbattleFrame(BattleQueueType::Campaign,
                      {.confirmCallback = {[this](BattleQueueType, const Lineup&, bool stays) {
                                             if (!stays) war().sendMsgToEnterMap();
                                           },
                                           this}});
  }

  void closeWnd() override {
    if (!IsInGlobalActvity(GLOBAL_LEGION)) return slideOut();
    // Whoever stays there keeps the room: nothing else leads back to it.
    ConfirmFinishCrossServer(Localize_cns("GLOBAL_TIPS"));
  }

  TimerOwner clock;
  bool sawRound = false, wasIn = false;  // while he waited here; wasIn: so was his legion
};

REGISTER_WND(LegionWarfareStartFrame);
REGISTER_WND_AS(LegionWarfareStartFrame, "GlobalLegionWarStartFrame");

}  // namespace
