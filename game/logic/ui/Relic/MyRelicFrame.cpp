/*
 * Shows one mine on a sliding screen: who holds it, how long it is protected, what it yields, a
 * prize box and three defenders. A caller passes just a place; refresh() looks up the record,
 * copies it into mine, and the drawing below reads that copy. News of this mine redraws the whole
 * screen, while a timer of one second redraws the parts that depend on time. An attack must first
 * pass refusal(); then it goes to the team fight, or to the lineup screen and on to the choice of
 * yield.
 */
#include "game/logic/ui/Relic/MyRelicFrame.h"

#include "game/logic/bonds/CombatTeam.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Arena/ChampionPopFrame.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/Relic/RelicBuffFrame.h"
#include "game/logic/ui/Relic/RelicChooseFrame.h"
#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/Relic/RelicTeamFightFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/framework/Log.h"

namespace {

constexpr size_t DEFENDERS = 3;
// The second bonus icon stands at 460 + 64 = 524; the icons are 56 wide, so 8 stay free between
// them.
constexpr float FIRST_BUFF = 460, NEXT_BUFF = 64;

struct MyRelicFrame final : SlideWnd {
  // The place is stored before the window is shown, because refresh() finds the record by it.
  void SetRelicInfoAndShow(const RelicPlace& wanted) {
    place = wanted;
    finishLeaving();
    showWnd();
  }

  void onLoad() override {
    // Some elements share a rectangle on purpose: attack_btn and defend_btn lie on one spot, and
    // so do the two bonus icons. refresh() shows one of the two buttons according to isOwn, and
    // showTimes() moves attack_down aside when both bonuses apply.
    buildScreen("MENU_RELIC", Layer::Modal);
    CreateElem({
        panel("card", "tips", {16, 70, 608, 220}),
        picture("cavern", "relic_cavern_own", {10, 10, 588, 200}).in("card"),
        picture("image", "relic_big", {200, 14, 208, 115}).in("card"),
        label("size", "ht_24_lc_stroke", {26, 16, 176, 34}).fits().in("card").colour("navajowhite"),
        button("defend_up", "relic_defend_up", {FIRST_BUFF, 16, 56, 56}, &MyRelicFrame::onDefendUp).in("card"),
        button("attack_down", "relic_attack_down", {FIRST_BUFF, 16, 56, 56}, &MyRelicFrame::onAttackDown).in("card"),
        richText("owner", {14, 130, 580, 46}).in("card").untouched(),
        richText("safe", {14, 178, 580, 30}).in("card").untouched(),

        panel("output", "tips", {16, 298, 608, 160}),
        label("total_title", "ht_20_lc", {24, 8, 270, 30}).in("output").says("MY_RELIC_TEXT1").colour("gold"),
        richText("total", {24, 38, 270, 84}).in("output").untouched(),
        label("rate_title", "ht_20_lc", {310, 8, 280, 30}).in("output").says("MY_RELIC_TEXT2").colour("gold"),
        richText("rate", {310, 38, 290, 84}).in("output").untouched(),
        label("time", "ht_20_lc", {24, 122, 560, 30}).in("output"),

        panel("box", "tips", {16, 694, 608, 122}),
        control<ItemIcon>("box_item", {24, 13, 96, 96}).in("box").untouched(),
        label("box_title", "ht_22_lc_stroke", {140, 22, 450, 34}).in("box").colour("gold"),
        label("box_time", "ht_20_lc", {140, 62, 450, 32}).in("box"),

        panel("defenders", "tips", {16, 466, 608, 220}),
        label("defenders_title", "ht_22_cc_stroke", {0, 8, 608, 36}).in("defenders").says("REILC_TEAM_CONTENT5"),
        control<UIPetIconBox>("playerWnd", {56, 54, 108, 108})
            .in("defenders")
            .repeated(DEFENDERS, DEFENDERS, {194, 0})
            .on(MOUSE_UP, &MyRelicFrame::onClickPlayerHead),
        label("name", "ht_18_cc_stroke", {12, 168, 196, 34})
            .fits()
            .in("defenders")
            .repeated(DEFENDERS, DEFENDERS, {194, 0}),

        button("attack_btn", "anNiu2_default", {20, 860, 220, 78}, &MyRelicFrame::onClickAttack).says("CHALLENGE"),
        button("defend_btn", "anNiu2_default", {20, 860, 220, 78}, &MyRelicFrame::onClickDefend)
            .says("RELIC_BTN_DEFEND"),
        button("info_btn", "anNiu4_default", {256, 860, 220, 78}, &MyRelicFrame::onClickCheckInfo).says("WANJIAXINXI"),
    });
    for (const char* line : {"owner", "safe"}) elem<RichDisplayer>(line).setCentred(true, true);
    whileShown(RELIC_ONE_REFRESH, &MyRelicFrame::onOneRelic);
    whileShown(RELIC_MY_REFRESH, &MyRelicFrame::onMyRelic);
    refreshOn(HERO_INFO_UPDATE);  // midnight brings new attacks
  }
  // Compares with the place of the record last drawn, so news of other mines costs no redraw.
  void onOneRelic(const RelicPlace& changed) {
    if (changed == mine.place) refresh();
  }
  // Closes the window, whichever mine it shows, when the hero holds none; while he has one,
  // nothing changes here.
  void onMyRelic() {
    if (!GetActivity<Relic>().getMyRelic()) hideWnd();
  }

  void onShow() override {
    SlideWnd::onShow();
    // One tick a second moves the clocks on; onHide() stops it, so a hidden window does no work.
    tick.start(1000, {&MyRelicFrame::onTickUpdate, this});
    constexpr std::string_view CHOICE = "RelicChooseFrame";  // stays above it
    WngMrg& windows = WngMrg::getInstance();
    // This window has just come to the front. If the choice was already open, hiding it and
    // showing it again puts it back on top.
    if (!windows.isVisible(CHOICE)) return;
    windows.hideWindow(CHOICE);
    windows.showWindow(CHOICE);
  }
  void onHide() override {
    tick.stop();
    SlideWnd::onHide();
  }

  void onTickUpdate() {
    // Under monsters the yield is a forecast and no occupation runs, so there is no clock to move
    // on.
    if (mine.isHeld()) showTimes();
  }
  void refresh() override {
    // Without a record there is nothing to draw: the window closes and mine keeps what it held
    // before.
    const RelicMineRecord* known = GetActivity<Relic>().getOneRelic(place);
    if (!known) {
      Log::Debug("MyRelicFrame.getRelicInfo err is nil %d ,%d ", place.relicAreaID, place.relicID);
      return hideWnd();
    }
    // A copy, so that ticks and taps until the next refresh work on one state. isOwn must follow
    // at once, since revenge(), showBox() and the buttons depend on it.
    mine = *known;
    const RelicMineRecord::Holder& holder = mine.playerInfo;
    isOwn = mine.isHeld() && holder.roleId == GetHeroProperty(HERO_ID);
    elem("title").setTitle(relicName(place));
    elem("cavern").setImage(isOwn ? "relic_cavern_own" : mine.isHeld() ? "relic_cavern_other" : "relic_cavern_guards");
    elem("image").setImage(relicImage(mine.relicType));
    constexpr const char* SIZES[] = {"MY_RELIC_TEXT35", "MY_RELIC_TEXT36", "MY_RELIC_TEXT37"};
    // relicType counts from 1 and the array from 0, so type 1 takes the first text; the type must
    // lie between 1 and 3.
    elem("size").setTitle(Localize_cns(SIZES[int(mine.relicType) - 1]));
    elem("attack_btn").setVisible(!isOwn);
    elem("defend_btn").setVisible(isOwn);
    elem("info_btn").setVisible(mine.isHeld() && !isOwn);

    std::string owner;  // the hero's own mine names none
    // Needs both an id and a name; it does no more than pick the smaller of two fonts for the
    // owner's line.
    const bool hasLegion = holder.factionId && !holder.factionName.empty();
    if (mine.isHeld() && !isOwn) {
      owner = relicHolderText(holder, "white");
    } else if (!mine.isHeld()) {
      // The monsters' level follows from the type of the mine alone, not from the hero.
      owner = XmlConverter::coloured(
          "lime", format("Lv %d %s", getMonsterLevelByRelicType(mine.relicType), Localize_cns("MY_RELIC_TEXT9")));
    }
    AddRdContent(elem<RichDisplayer>("owner"), owner,
                 {.defalut_font = hasLegion ? "ht_18_lc_stroke" : "ht_20_lc_stroke"});
    showDefenders();
    showBox();
    showTimes();
  }

  // --- what it yields

  void showTimes() {
    // Called by refresh() and by each tick, so whatever is set here must be cheap and must also
    // undo its earlier state, such as clearing the protection line when it has run out.
    showYield();
    // Seconds of protection left; 0 means none and empties the line.
    const int64_t safe = Relic::getRelicProtectStateByInfo(mine);
    AddRdContent(
        elem<RichDisplayer>("safe"),
        safe ? "#RELIC_PROTECT" + XmlConverter::coloured("lime", Localize_cns("MY_RELIC_TEXT7") +
                                                                     Localize_cns("MY_RELIC_TEXT18", clockOf(safe)))
             : "",
        {.defalut_font = "ht_20_lc_stroke"});
    const bool isHelped = mine.playerInfo.factionBuff > 0;
    elem("defend_up").setVisible(isHelped);
    // attack_down takes the first spot, 460, if the holder has no legion bonus, and 524 beside
    // defend_up if he has one.
    elem("attack_down").setPos(FIRST_BUFF + (isHelped ? NEXT_BUFF : 0), elem("attack_down").y());
    elem("attack_down").setVisible(Relic::getBuffStateByInfo(mine) > 0);
    if (revenge()) showBox();  // whose time has run out stands there until the next news
    // A reason counts as true and greys the button; onClickAttack() asks again and tells that
    // reason.
    elem("attack_btn").setGrey(refusal());
  }

  // The three texts of the output panel. A default one is empty, which clears the panel.
  struct Yield {
    std::string total, rate, time;
  };
  static std::string hourly() { return XmlConverter::coloured("lime", "/" + Localize_cns("MY_RELIC_TEXT5")); }

  // For a mine that somebody holds. The total is the count in the record, not worked out here; the
  // rate and the time left are derived from the start of the occupation and the server's clock.
  Yield yieldSoFar(const RelicOutput& output) const {
    const int64_t now = GetServerTime(), held = now - mine.occupationTime;
    const int entry = mine.produce.entry;
    // Coins are choice 1. For anything else the choice is at least 2, even if relicChoice() gives
    // less, so relicRate() is not asked about coins for another item.
    const int made = isRelicCoins(entry) ? 1 : std::max(2, relicChoice(mine.produceType));
    const int64_t tenths = relicRate(output, made, mine.occupationTime, now, Relic::feast());
    // The rate comes in tenths: 125 becomes "12" and ".5", shown as 12.5 for items and as 12 for
    // coins.
    const std::string whole = std::to_string(tenths / 10), part = "." + std::to_string(tenths % 10);
    // pTime is in minutes and held in seconds. With pTime 480 and one hour held, 28800 - 3600 =
    // 25200 seconds are left; an occupation past its end shows 0 rather than a negative time.
    return {.total = amountText(entry, std::to_string(mine.produce.count)),
            .rate = amountText(entry, isRelicCoins(entry) ? whole : whole + part) + hourly() + " " +
                    Localize_cns("MY_RELIC_TEXT27"),
            .time = Localize_cns("MY_RELIC_TEXT3", clockOf(std::max<int64_t>(0, int64_t(output.pTime) * 60 - held)))};
  }
  // What a whole occupation would give the hero: one of these, as he chooses.
  static Yield yieldToCome(const RelicOutput& output) {
    // Whole hours, rounded down: 480 minutes give 8.
    Yield yield{.time = Localize_cns("MY_RELIC_TEXT6", output.pTime / 60)};
    // A feast doubles the hourly rate shown, while the total stays the plain count.
    const int times = Relic::feast().isOn(GetServerTime()) ? 2 : 1;
    for (int type = 1; type <= RELIC_CHOICES; ++type) {
      // Leaves out a choice that this mine does not offer: no funds for type 1, an empty produce1
      // for type 2 or produce2 for type 3.
      if (type == 1 ? !output.funds : (type == 2 ? output.produce1 : output.produce2).empty()) continue;
      const Prize produce = relicProduce(output, type);
      const std::string either = type > 1 ? "  " + Localize_cns("MY_RELIC_TEXT11") + "  " : "";
      // 240 pieces in 480 minutes make 240 * 60 / 480 = 30 an hour, or 60 during a feast. The 60.
      // makes it a floating-point division, which keeps the fraction for the items.
      const double inAnHour = produce.count * 60. * times / output.pTime;
      yield.total += either + amountText(produce.entry, std::to_string(produce.count));
      yield.rate += either + amountText(produce.entry, format(produce.entry == COINS ? "%.0f" : "%.1f", inAnHour));
    }
    // Added once behind the last choice, as it applies to all of them.
    yield.rate += hourly();
    return yield;
  }
  // Monsters have no use for what a mine yields, so theirs tells what it would give the hero.
  void showYield() {
    // The holder's level decides what a held mine yields; for one under monsters the hero's own
    // level stands in.
    const RelicOutput* output =
        getRelicConfigByTypeAndLv(mine.relicType, mine.isHeld() ? mine.playerInfo.level : GetHeroProperty(HERO_LEVEL));
    // With no configuration for this type and level the three texts are emptied, so nothing of an
    // earlier mine remains.
    const Yield yield = !output ? Yield() : mine.isHeld() ? yieldSoFar(*output) : yieldToCome(*output);
    AddRdContent(elem<RichDisplayer>("total"), yield.total, {.defalut_font = "ht_18_lc"});
    AddRdContent(elem<RichDisplayer>("rate"), yield.rate, {.defalut_font = "ht_18_lc"});
    elem("time").setTitle(yield.time);
  }
  static std::string amountText(int entry, const std::string& count) {
    const std::string text = relicAmountText(entry, count);
    return isRelicCoins(entry) ? "#orange" + text + "#rf" : text;
  }

  // Asked anew on each call, so an offer that has run out vanishes without any news. The hero's
  // own mine and one under monsters give nothing.
  std::optional<Relic::Revenge> revenge() const {
    return isOwn || !mine.isHeld() ? std::nullopt : Relic::checkRelicIsCanFightBack(place);
  }
  // What turns up in the hero's own mine, or what winning back a lost one from its thief is worth.
  void showBox() {
    const int64_t now = GetServerTime(), left = mine.prizeInfo.time - now;
    const auto offered = revenge();
    // The two uses of the box exclude each other: this one needs isOwn, and revenge() gives
    // nothing when isOwn is set. A box with exactly 0 seconds left still counts.
    const bool hasBox = isOwn && mine.prizeInfo.entry && left >= 0;
    elem("box").setVisible(offered || hasBox);
    if (!offered && !hasBox) return;
    elem<ItemIcon>("box_item").show(offered ? offered->prize : Prize{mine.prizeInfo.entry});
    elem("box_title").setTitle(offered ? Localize_cns("RELIC_TIPS18") : "");
    // Without a title the time moves up to the middle of the panel: (122 - 32) / 2 = 45.
    elem("box_time").setPos(140, offered ? 62 : 45);
    elem("box_time")
        .setTitle(offered ? Localize_cns("MY_RELIC_TEXT18", clockOf(offered->until - now))
                          : Localize_cns("MY_RELIC_TEXT8", format("%d:%d", left / 60, left % 60)));
  }

  // --- who is there

  void showDefenders() {
    for (size_t i = 0; i < DEFENDERS; ++i)
      showRelicDefender(mine, i, elem<UIPetIconBox>("playerWnd", i), elem("name", i));
  }
  // args.index tells which of the repeated heads was tapped, and it is also the defender's number
  // in the record.
  void onClickPlayerHead(const GuiArgs& args) { showRelicLineup(mine, size_t(args.index)); }

  // --- what the hero can do

  void onClickDefend() { showRelicPopFrame(); }
  void onClickCheckInfo() {
    // A holder without a positive id has no player page to open.
    if (mine.playerInfo.roleId <= 0) return tip("CHAMION_PLAYER_OFFLINE");
    UI_OpenPlayerInfoFrameByInfo(mine.playerInfo.roleId, BattleQueueType::RelicMineDefence);
  }
  void onDefendUp() {
    showRelicBuff(Localize_cns("RELIC_BUFF_TIPS_1"),
                  Localize_cns("RELIC_BUFF_TIPS_2", percentText(mine.playerInfo.factionBuff)));
  }
  void onAttackDown() {
    showRelicBuff(Localize_cns("RELIC_BUFF_TIPS_3"),
                  Localize_cns("RELIC_BUFF_TIPS_4", percentText(Relic::getBuffStateByInfo(mine))));
  }

  // Gives the key of a text, and the first reason that applies wins: no attacks left, then
  // protection, then a mine of his own, then a lock. So a hero without attacks hears of that even
  // if the mine is protected as well.
  const char* refusal() const {  // nothing while he can attack it
    return Relic::attacksLeft() <= 0                 ? "MY_RELIC_TEXT19"
           : Relic::getRelicProtectStateByInfo(mine) ? "MY_RELIC_TEXT12"
           : GetActivity<Relic>().getMyRelic()       ? "RELIC_TIPS13"
           : mine.lockState > 0                      ? "MY_RELIC_TEXT13"
                                                     : nullptr;
  }
  void onClickAttack() {
    // Checked again at the tap, because the state may have changed since the button was last
    // drawn.
    if (const char* why = refusal()) return tip(why);
    // A mine defended by a team asks first, and the fight starts only on a yes.
    if (!mine.teamDefendList.empty())
      return MsgSystem::AddDialogMsgList({.msg = Localize_cns("REILC_TEAM_CONTENT16"),
                                          .answer = {[attacked = mine](bool yes) {
                                                       // The copy taken when the question was put; a
                                                       // refresh may have replaced mine before the answer
                                                       // comes.
                                                       if (yes) showRelicTeamFightFrame(attacked);
                                                     },
                                                     this},
                                          .onDialogShow = {[](ConfirmFrame& dialog) {
                                            dialog.setOkText(Localize_cns("CHAMPION_FIGHT"));
                                            dialog.setCancelText(Localize_cns("REILC_TEAM_CONTENT15"));
                                          }}});
    // A hero in a combat team fights with it, without a question and without the lineup screen.
    if (GetHeroProperty(HERO_COMBAT_TEAM) > 0) return showRelicTeamFightFrame(mine);
    showEmbattleFrame(BattleQueueType::RelicMine,
                      {.confirmCallback = {[attacked = mine](BattleQueueType, const Lineup&, bool stays) {
                                             // Goes on only when the lineup screen does not stay
                                             // open. {0} is a list with the one entry 0, not an
                                             // empty list, which RelicChooseFrame would take as
                                             // having no subject.
                                             if (!stays) showRelicChooseFrame(attacked, {0});
                                           },
                                           this}});
  }

  RelicPlace place;
  // The record as of the last refresh(), whereas place is what the caller asked for.
  RelicMineRecord mine;
  bool isOwn = false;
  TimerOwner tick;
};
REGISTER_WND(MyRelicFrame);

}  // namespace

void showMyRelicFrame(const RelicPlace& place) { windowOf<MyRelicFrame>().SetRelicInfoAndShow(place); }
