/*
 * Shows one point of the map with its store, its buffs and its defenders, and offers the orders
 * that fit the hero's part in it. showNationPoint() only asks the server; onPoint() opens the
 * window when the awaited point is told, and redraws it when news of the point on show arrives.
 * The answer is kept in point, which nearly every method reads. Orders are sent with a copy of the
 * point's place, so they keep their aim if the window turns to another point meanwhile.
 */
#include "game/logic/ui/NationMap/NationWarPointFrame.h"

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/activity/WarBase.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/NationMap/MarchMembers.h"
#include "game/logic/ui/NationMap/NationWarChooseStartFrame.h"
#include "game/logic/ui/NationMap/NationWarQueueInfoFrame.h"
#include "game/logic/ui/NationMap/NationWarStartGoFrame.h"
#include "game/logic/ui/NationWar/NationWarEmbattaleFrame.h"
#include "game/logic/ui/Relic/RelicBuffFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/GameNetDispatcher.h"

namespace {

using rules = NationMapRules;
constexpr float HEAD = 84, ROW = 572;  // of defenders

// A point of the map: what it makes, who defends it, and what the hero can do there.
struct NationWarPointFrame final : SlideWnd {
  // Registered before the window has ever been shown, since it is the event that opens it.
  void init() override { RegisterEvent(NATION_POINT, &NationWarPointFrame::onPoint, this); }
  // False until the first point has been told. grid(), own() and the update methods read point
  // without a check, so they must not run before that.
  bool hasSubject() const override { return point.has_value(); }

  void onLoad() override {
    // Some buttons share a place: build and remove, collect and fight, assist and recall. The
    // update methods must show no more than one of each pair at a time.
    buildDialog("GLOBAL_NATION_WAR_TITIL", {620, 644});
    CreateElem({
        panel("produce", "wuPinhengTiao", {24, 76, 572, 106}),
        label("stored_text", "ht_20_lc", {44, 84, 170, 40}).says("MY_RELIC_TEXT1").colour("navajowhite"),
        richText("stored", {214, 90, 250, 34}).untouched(),
        label("speed_text", "ht_20_lc", {44, 132, 170, 40}).says("MY_RELIC_TEXT2").colour("navajowhite"),
        richText("speed", {214, 138, 160, 34}).untouched(),
        button("cz_buff", "rich_RELIC_BUFF_DEFEND_UP", {24, 184, 40, 40}, &NationWarPointFrame::onClickBuff),
        button("gw_buff", "rich_NW_BUFF_CZ_UP", {66, 184, 40, 40}, &NationWarPointFrame::onClickBuff),
        order("build", {396, 122, 180, 56}, "GLOBAL_NATION_WAR_BTN30", &NationWarPointFrame::onClickMakeStrongPoint),
        order("remove", {396, 122, 180, 56}, "GLOBAL_NATION_WAR_BTN31", &NationWarPointFrame::onClickRemoveStrongPoint),
        panel("banner", "zhiTiao", {110, 184, 400, 42}),
        label("countdown", "ht_20_cc_stroke", {0, 0, 400, 42}).in("banner").colour("lime"),
        label("team", "ht_22_cc_stroke", {24, 228, 572, 34}).says("REILC_TEAM_CONTENT5").colour("gold"),
        area("defenders", {24, 268, ROW, 130}),
        panel("slot", "heiDi", {0, 0, HEAD, HEAD})
            .in("defenders")
            .repeated(rules::strongDefenders, rules::strongDefenders, {}),
        control<UIPetIconBox>("head", {0, 0, HEAD, HEAD})
            .in("slot")
            .on(MOUSE_UP, &NationWarPointFrame::onClickPlayerHead),
        platedLabel("level", "ht_16_cc_stroke", {0, 61, HEAD, 20}).in("head"),
        label("name", "ht_18_cc", {}).fits().in("head").untouched(),
        label("cost", "ht_18_cc", {24, 414, 572, 30}).colour("navajowhite"),
        order("collect", {66, 446, 230, 84}, "GLOBAL_NATION_WAR_BTN12", &NationWarPointFrame::onClickGetBtn),
        order("fight", {66, 446, 230, 84}, "GLOBAL_NATION_WAR_BTN23", &NationWarPointFrame::onClickFightBtn),
        order("assist", {324, 446, 230, 84}, "GLOBAL_NATION_WAR_BTN26", &NationWarPointFrame::onClickAssistBtn),
        order("recall", {324, 446, 230, 84}, "GLOBAL_NATION_WAR_BTN16", &NationWarPointFrame::onClickCallback),
    });
    refreshOn(NATION_PLAYER);
  }
  static Elem order(const char* name, Rect at, const char* key, Elem::OnEvent press) {
    return button(name, "anNiu2_default", at, press).says(key, "ht_22_cc_stroke");
  }

  // The wish is noted before the question goes out, so that onPoint() can tell an awaited answer
  // from mere news.
  void showWhenTold(const WarPoint& wanted) {
    asked.askToOpen(numberOf(wanted));
    nationWar().sendMsgToGetPoint(wanted);
  }
  // What changes elsewhere never moves the player's orders to another point.
  void onPoint() {
    const G2C_GUOZHAN_POINT& told = *nationWar().point;
    const bool opens = asked.take(numberOf(told.point));
    // News is dropped if the window is hidden or shows another point. The test for hidden comes
    // first, so point is not read before one has been stored.
    if (!opens && (!isVisible() || told.point != point->point)) return;
    // Has to be stored before either call below, because both draw from it.
    point = told;
    opens ? showAnew() : refresh();
  }
  void onHide() override {
    building.stop();
    SlideWnd::onHide();
  }

  // Expects a point that the tables know; gridAt() is not checked here, unlike in the click on the
  // map.
  const NationGrid& grid() const { return *gridAt(point->point); }
  bool isCity() const { return point->point.kind == CITY_POINT; }
  static bool isHero(int64_t id) { return id == GetHeroProperty(HERO_ID); }
  // The hero's queue among those at this point, or null if he has none here. He may have one at a
  // point that belongs to someone else.
  const WarQueue* own() const { return findBy(point->helpList, &WarQueue::id, GetHeroProperty(HERO_ID)); }

  void refresh() override {
    elem("title").setTitle(Localize_cns("GLOBAL_NATION_WAR_TITIL9", grid().level) + nationPointName(point->point));
    updateHelpList();
    updateBtn();
    updateTips();
    updateStrongPointInfo();
  }

  // Three kinds of value in one number: NO_STRONGHOLD, BUILT, or, when greater than BUILT, the
  // time at which the building ends. A point of the city counts as having no stronghold, whatever
  // the server tells.
  int64_t fort() const { return isCity() ? G2C_GUOZHAN_POINT::NO_STRONGHOLD : point->strongPointInfo; }
  // The additional places open only when the stronghold stands, not while it is being built.
  size_t slots() const {
    return size_t(fort() == G2C_GUOZHAN_POINT::BUILT ? rules::strongDefenders : rules::defenders);
  }
  void updateHelpList() {
    // A stronghold's places stand closer together, 96 apart instead of 188, to fit in the same
    // width.
    const float places = float(slots()), apart = places > rules::defenders ? 96 : 188;
    for (size_t i = 0; i < rules::strongDefenders; ++i) {
      // The smaller of the two numbers is the limit: free places have no queue, and queues beyond
      // the places are not shown.
      const WarQueue* defender = i < std::min(slots(), point->helpList.size()) ? &point->helpList[i] : nullptr;
      auto& head = elem<UIPetIconBox>("head", i);
      elem("slot", i).setVisible(i < slots());
      // Centres the row of heads in 572. Three places 188 apart, for example, start at (572 - 84 -
      // 376) / 2 = 56, then 244 and 432; the last ends at 516, which leaves 56 on the right too.
      elem("slot", i).setPos((ROW - HEAD - apart * (places - 1)) / 2 + apart * float(i), 0);
      // The name is wider than the head and centred under it, 4 short of the step so that
      // neighbours do not touch: with a step of 188 it runs from -50 to 134, and its middle is 42,
      // that of the head.
      elem("name", i).setPos((HEAD - apart) / 2 + 2, 88);
      elem("name", i).setSize(apart - 4, 28);
      defender ? head.setPersonIcon(defender->id, defender->body) : head.emptyIcon();
      elem("level", i).setTitle(defender ? levelText(defender->level) : "");
      elem("name", i).setTitle(defender ? defender->name : "");
    }
  }

  // Three questions decide the buttons: whether the point is the hero's, whether it is open to
  // marches, and whether he has a queue there. Cost and colour follow from what is then visible.
  void updateBtn() {
    const bool mine = isHero(point->id), open = grid().refusal.empty() && grid().type != NationGrid::HOME;
    const auto& player = nationWar().player;
    // Without a player or an owner there is no ally. In the city the factions have to match and a
    // faction of 0 matches nobody; in the world it is the server that counts.
    const bool ally =
        player && point->id &&
        (isCity() ? player->factionID && player->factionID == point->factionID : player->serverID == point->serverID);
    elem("collect").setVisible(mine);
    elem("fight").setVisible(!mine && open && !own());
    // In the city the button shows at a point of any other owner but is enabled below only for an
    // ally; in the world it shows for allies alone.
    elem("assist").setVisible(!mine && open && !own() && (isCity() ? point->id != 0 : ally));
    elem("recall").setVisible(mine ? grid().type != NationGrid::HOME : open && own());
    // Reads the visibility that was set just above, so it has to stay after those lines.
    const bool helps = ally && elem("assist").isVisible();  // no other window tells what that costs
    const MarchCost cost = helps ? *nationWar().costFromCity(point->point) : MarchCost();
    // Kept for the press on the assist button, which gives the tip by it.
    isTooTired = nationWar().isTooTiredFor(cost);
    elem("cost").setTitle(helps ? Localize_cns("GLOBAL_NATION_WAR_COST", cost.moveValue) : "");
    elem("cost").setTitleColour(colourNamed(isTooTired ? "red" : "navajowhite"));
    elem("assist").setEnabled(ally);
    elem("assist").setGrey(isTooTired);
    // At his own point the button can be visible without a queue, so it is enabled only when a
    // queue with pets stands there.
    elem("recall").setEnabled(own() && hasPets(*own()));
  }

  void updateTips() {
    const FontRecord font{.defalut_font = "ht_20_lc"};
    // A point that makes nothing is not called full, although its empty store would reach a limit
    // of 0. The limit itself depends on gw_buff.
    const bool full = grid().produce() && point->totalResource >= grid().store(point->gw_buff);
    AddRdContent(elem<RichDisplayer>("stored"),
                 "#NATION_WAR_ICON" + std::to_string(point->totalResource) +
                     (full ? Localize_cns("GLOBAL_NATION_WAR_CONTENT56") : ""),
                 font);
    AddRdContent(elem<RichDisplayer>("speed"),
                 Localize_cns("GLOBAL_NATION_WAR_CONTENT40", grid().hourly(point->gw_buff)), font);
    elem("cz_buff").setVisible(point->cz_buff);
    elem("gw_buff").setVisible(point->gw_buff);
    // Moves into the first place when the other buff is missing, so that no gap is left.
    elem("gw_buff").setPos(point->cz_buff ? 66 : 24, 184);
  }
  // Both buff buttons come here, and the name of the pressed one chooses the texts.
  void onClickBuff(const GuiArgs& args) {
    const bool guards = args.window->name() == "cz_buff";
    showRelicBuff(Localize_cns(guards ? "GLOBAL_NATION_WAR_CONTENT83" : "GLOBAL_NATION_WAR_CONTENT81"),
                  Localize_cns(guards ? "GLOBAL_NATION_WAR_CONTENT82" : "GLOBAL_NATION_WAR_CONTENT80"));
  }

  void updateStrongPointInfo() {
    const int64_t strong = fort();
    // Only the owner of a world point of a high enough level gets either button, and none of them
    // shows while the building still runs.
    const bool mayBuild = !isCity() && isHero(point->id) && grid().level >= rules::strongLevel;
    elem("build").setVisible(mayBuild && strong == G2C_GUOZHAN_POINT::NO_STRONGHOLD);
    elem("remove").setVisible(mayBuild && strong == G2C_GUOZHAN_POINT::BUILT);
    // Stopped on each refresh, so that a countdown from an earlier state does not write into the
    // banner.
    building.stop();
    elem("banner").setVisible(strong > G2C_GUOZHAN_POINT::BUILT);
    // Here strong is the end time itself. When it is reached only the banner goes; the stronghold
    // counts as built once the server has told of the point again.
    if (strong > G2C_GUOZHAN_POINT::BUILT)
      building.start(strong, {[this](int64_t left) {
                       elem("countdown").setTitle(Localize_cns("GLOBAL_NATION_WAR_CONTENT75", clockOf(left)));
                     }},
                     {[this] { elem("banner").setVisible(false); }, this});
  }

  // --- orders

  // The map itself only tells of enemies that are at peace, not of the hero's own side.
  void onClickFightBtn() {
    // This is a tip and no refusal: the window for the march opens all the same.
    if (point->peace > GetServerTime()) tip("GLOBAL_NATION_WAR_CONTENT114");
    march(false);
  }
  // Copies the aim, and joins is handed on to both windows. In the city the start window opens at
  // once, while a point of the world goes through showNationStarts().
  void march(bool joins) {  // the hero's own queues that are there already
    const WarPoint aim = point->point;
    isCity() ? showNationStartGo({.aim = aim, .limitPlatform = joins}) : showNationStarts(aim, joins);
  }

  void onClickAssistBtn() {
    // As with the grey button itself, tiredness is told but does not keep him from forming an
    // army.
    if (isTooTired) tip("RESULT_NATION_POINTS");
    // After an order in the city this window stays open; in the world the queues have to travel,
    // so it closes and the marching queues are shown.
    openEmbattleFrame({[this, aim = point->point](const WarOrder& order) {
                         Send<C2G_GUOZHAN_ASSIST_DEFENCE>({aim, marching(order)});
                         if (aim.kind == CITY_POINT) return;
                         hideWnd();
                         showNationQueues(MARCHING_QUEUES);
                       },
                       this});
  }
  void onClickGetBtn() {
    // An empty store adds its reason to the question but does not stop it from being asked, as the
    // number may be older than the server's.
    const WhyNot inVain = point->totalResource ? nullptr : "RESULT_NATION_EMPTY";
    ask(inVain.below(Localize_cns("GLOBAL_NATION_WAR_CONTENT133")),
        [at = point->point] { nationWar().sendMsgToGetPointResource(at); });
  }
  void onClickCallback() { nationWar().sendMsgToCallbackQueue(point->point); }

  // A question about a stronghold, whose buttons say what they do.
  void askAbout(const std::string& question, const char* yes, void (GlobalNationWar::*send)(const WarPoint&) const) {
    // Both stronghold orders come through here and differ only in the member function passed as
    // send. Nothing is sent unless the answer is yes.
    MsgSystem::AddDialogMsgList({.msg = question,
                                 .answer = {[send, at = point->point](bool sure) {
                                   if (sure) (nationWar().*send)(at);
                                 }},
                                 .onDialogShow = {[yes](ConfirmFrame& dialog) {
                                   // The button texts are set when the dialog shows, since the
                                   // dialog passed in is not at hand earlier.
                                   dialog.setOkText(Localize_cns(yes));
                                   dialog.setCancelText(Localize_cns("GLOBAL_NATION_WAR_BTN33"));
                                 }}});
  }
  void onClickMakeStrongPoint() {
    const WarBase& base = myWarBase().getMyBuildRes();
    // Until the base has been told of, its shells are unknown, and a 0 there must not be taken for
    // too few.
    const bool isTold = base.lastUpdateTime;
    const WhyNot inVain = isTold && base.shell < rules::strongPrice ? "RESULT_NATION_SHELLS" : nullptr;
    // Whole hours from seconds, rounded down: 7200 gives 2.
    const int hours = int(rules::strongBuild / 3600);
    askAbout(inVain.below(Localize_cns("GLOBAL_NATION_WAR_CONTENT78", rules::strongPrice, hours)),
             "GLOBAL_NATION_WAR_BTN32", &GlobalNationWar::sendMsgToBuildStronghold);
  }
  void onClickRemoveStrongPoint() {
    askAbout(Localize_cns("GLOBAL_NATION_WAR_CONTENT79"), "GLOBAL_NATION_WAR_BTN34",
             &GlobalNationWar::sendMsgRemoveStrongPoint);
  }

  void onClickPlayerHead(const GuiArgs& args) {
    // The same limit as in updateHelpList(), so a press on a free place does nothing and the index
    // stays within the list.
    if (size_t(args.index) >= std::min(slots(), point->helpList.size())) return;
    const bool isHome = grid().type == NationGrid::HOME;  // which nobody attacks, as they do the palace
    // The queue window gets its orders from here: recall works on this point, and add opens a
    // march to join the hero's queues, or is left empty at home.
    showNationWarQueue(point->helpList[size_t(args.index)],
                       {.recall = {&NationWarPointFrame::onClickCallback, this},
                        .add = isHome ? Handler<>() : Handler<>([this] { march(true); }, this),
                        .point = point->point});
  }

  // A copy of the last answer taken over, so news of other points in nationWar() does not change
  // what is on show.
  std::optional<G2C_GUOZHAN_POINT> point;
  Countdown building;
  bool isTooTired = false;  // to come to its defence
  // Holds the number of the point that showWhenTold() has asked for, until onPoint() takes it.
  Awaited asked;
};

REGISTER_WND(NationWarPointFrame, {.init = true});

}  // namespace

// Returns before anything is visible; the window opens when the server answers.
void showNationPoint(const WarPoint& point) { windowOf<NationWarPointFrame>().showWhenTold(point); }
