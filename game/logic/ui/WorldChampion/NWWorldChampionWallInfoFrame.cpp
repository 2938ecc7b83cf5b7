/*
 * Shows one segment of the castle's wall: its health, the queues holding it, and the orders open
 * to the hero's side. The coordinates in `at` say which segment is meant, and detail() yields the
 * server's answer only if it is about that one, so the window can open before the answer is there.
 * Changes in the wall list lead to a new request, and the answers to refresh, which also starts
 * the clock for the wait between two hits. An order that needs an army goes through the formation
 * window before it is sent.
 */
#include "game/logic/ui/WorldChampion/NWWorldChampionWallInfoFrame.h"

#include <algorithm>

#include "game/logic/activity/WorldChampion.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/NationWar/NationWarEmbattaleFrame.h"
#include "game/logic/ui/NationWar/NationWarPlayerQueueInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/WorldChampion/SiegeTexts.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "launch/framework/Timer.h"

namespace {

using rules = WorldChampionRules;

struct NWWorldChampionWallInfoFrame final : SlideWnd {
  void init() override { RegisterEvent(CHAMPION_WALLS, &NWWorldChampionWallInfoFrame::checkNeedSendMsg, this); }
  void setInfoAndShow(int x, int y) {
    // The segment must be set first, as both the request and the first refresh read it.
    at = {.x = x, .y = y};
    askForWall();
    showAnew();
  }
  void askForWall() { Send<C2G_GUOZHANCST_WALL_DETAIL>({at.x, at.y}); }

  void onLoad() override {
    buildDialog("", {560, 610});
    CreateElem({
        panel("ground", "hunDunDiKuang", {0, 0, 560, 610}),
        panel("frame", "tips_xinXiDi", {14, 14, 532, 484}),
        panel("inside", "baiDi", {18, 18, 524, 476}),
        picture("tower", "gzxt_diTu_chengBao02", {34, 36, 90, 90}),
        label("name", "ht_24_lc_stroke", {140, 30, 250, 40}).says("NW_WORLD_CHAMPION_CONTENT2").colour("gold"),
        label("health", "ht_22_rc_stroke", {390, 30, 130, 40}),
        picture("bar", "sjbz_naiJiuDuBg04", {140, 72, 380, 31}),
        label("notice", "ht_20_cc_stroke", {140, 104, 379, 32}).colour("red").untouched(),
        panel("line", "tips_hengTiao", {34, 140, 492, 4}),
        panel("holders_bg", "ZDtouXiangDi", {70, 154, 420, 200}),
        panel("place", "kuang02", {5, 4, 130, 130}).in("holders_bg").repeated(rules::holders, rules::holders, {140, 0}),
        control<UIPetIconBox>("holder", {10, 10, 110, 110})
            .in("place")
            .on(MOUSE_UP, &NWWorldChampionWallInfoFrame::onClickHolder),
        platedLabel("level", "ht_18_cc_stroke", {0, 86, 110, 22}).in("holder"),
        panel("who_bg", "ZDmingZiTiao", {0, 134, 130, 28}).in("place").untouched(),
        label("who", "ht_18_cc_stroke", {0, 0, 130, 28}).fits().in("who_bg").untouched(),
        panel("server_bg", "ZDmingZiTiao", {0, 164, 130, 28}).in("place").untouched(),
        label("server", "ht_18_cc", {0, 0, 130, 28}).in("server_bg").colour("navajowhite").untouched(),
        order("add", "NW_WORLD_CHAMPION_BUTTON8", &NWWorldChampionWallInfoFrame::onClickAdd),
        order("attack", "NW_WORLD_CHAMPION_BUTTON10", &NWWorldChampionWallInfoFrame::onClickAttack),
        order("defence", "NW_WORLD_CHAMPION_BUTTON9", &NWWorldChampionWallInfoFrame::onClickDefence),
        order("hit", "NW_WORLD_CHAMPION_BUTTON13", &NWWorldChampionWallInfoFrame::onClickHit),
    });
    // The button comes from buildDialog, so the panels created after it would otherwise cover it.
    elem("close_btn").toFront();
    fill = CreateNormalImagePtr(elem("bar"), "sjbz_naiJiuDuBg03");
    refreshOn(CHAMPION_WALL, CHAMPION_WALLS, CHAMPION_INFO);
  }
  static Elem order(const char* name, const char* key, Elem::OnEvent press) {
    // All orders start on the same spot, and showOrders spreads out those that apply.
    return button(name, "anNiu2_default", {0, 384, 214, 79}, press).says(key);
  }
  void onHide() override {
    // The countdown must not run on behind a hidden window; the next refresh starts it again.
    clock.stop();
    SlideWnd::onHide();
  }

  static WorldChampion& siege() { return GetActivity<WorldChampion>(); }
  const G2C_GUOZHANCST_WALL_DETAIL* detail() const {  // nothing: the server has not told of this one yet
    // The activity keeps the detail of one segment at a time, which may still be the one looked at
    // before. The pointer leads into that record, so fetch it anew rather than keep it across an
    // update.
    const auto& known = siege().wall;
    return known && known->wall.x == at.x && known->wall.y == at.y ? &*known : nullptr;
  }

  // Something has changed somewhere on the walls. Whoever opens this segment again finds it as it is.
  void checkNeedSendMsg() {
    const auto same = [this](const SiegeWall& wall) { return wall.x == at.x && wall.y == at.y; };
    const auto now = std::ranges::find_if(siege().walls, same);
    // A request goes out if the segment is in the list and its detail is missing or differs from
    // the entry there. Once the two are equal the requests cease, though the list goes on changing
    // elsewhere.
    if (now != siege().walls.end() && (!detail() || detail()->wall != *now)) askForWall();
  }

  void refresh() override {
    const auto* now = detail();
    elem("name").setTitle(wallName(at));
    elem("health").setTitle(now ? healthText(now->wall.hp, now->wall.maxHp) : "");
    // Without a detail the bar gets 0 of 0, so the health of the segment shown before does not
    // linger.
    setBar(*fill, now ? now->wall.hp : 0, now ? now->wall.maxHp : 0);
    for (int i = 0; i < rules::holders; ++i) showHolder(i, holderAt(i));
    showOrders();
    // The clock is started on each refresh because tick stops it when there is nothing to count.
    clock.start(1000, {&NWWorldChampionWallInfoFrame::tick, this}, true);
  }

  const WarQueue* holderAt(int place) const {
    const auto* now = detail();
    // Places beyond the end of the list are empty, and so are all of them while the detail is
    // missing.
    return now && size_t(place) < now->defenseList.size() ? &now->defenseList[size_t(place)] : nullptr;
  }
  void showHolder(int place, const WarQueue* holder) {
    // An empty place is cleared piece by piece, since the same elements showed another holder
    // before.
    auto& head = elem<UIPetIconBox>("holder", place);
    holder ? head.setPersonIcon(holder->id, holder->body) : head.emptyIcon();
    elem("level", place).setTitle(holder ? levelText(holder->level) : "");
    elem("who", place).setTitle(holder ? holder->name : "");
    elem("server", place).setTitle(holder ? serverText(holder->serverId) : "");
  }

  // What the hero's side can do there, side by side.
  void showOrders() {
    for (const char* name : {"add", "attack", "defence", "hit"}) elem(name).setVisible(false);
    const auto* now = detail();
    // A fallen segment, like one without a detail, takes no orders.
    if (!now || !now->wall.hp) return;
    const SiegeSide own = siege().getMySide();
    const bool holds = findBy(now->defenseList, &WarQueue::id, GetHeroProperty(HERO_ID));
    std::vector<const char*> orders;
    if (now->wall.side != own) {
      // On a segment of the other side an attacker storms and a defender tries to win it back.
      orders = {own == SIDE_ATTACK ? "attack" : "defence"};
    } else {
      // On a segment of his own side the hero can add a queue while a place is free. Hitting the
      // wall is for an attacker who already has a queue there, so both orders can appear together.
      if (now->defenseList.size() < rules::holders) orders = {"add"};
      if (own == SIDE_ATTACK && holds) orders.push_back("hit");
    }
    // MIDDLE centres one button, 214 wide, in the 560 of the dialog: 280 - 107 = 173. Two buttons
    // move by 115 each way, to 58 and 288; the right one ends at 502, which leaves 58 on either
    // side.
    constexpr float STEP = 230, MIDDLE = 280 - 107;
    for (size_t i = 0; i < orders.size(); ++i) {
      // With no orders the loop body is not entered, so size() - 1 cannot wrap round here.
      elem(orders[i]).setPos(MIDDLE + STEP * (float(i) - float(orders.size() - 1) / 2), 384);
      elem(orders[i]).setVisible(true);
    }
    // A grey order can still be pressed, and sendQueue then tells the reason.
    for (const char* name : {"add", "defence"}) elem(name).setGrey(whyNotNow());
    elem("attack").setGrey(whyNotNow(true));
  }

  // Positive while the wait lasts. It reads the detail without a check, so callers must make sure
  // that there is one.
  int64_t untilHit() const { return detail()->attackTime + rules::hitEvery - GetServerTime(); }

  // How long the wall cannot be hit again.
  void tick() {
    const auto* now = detail();
    // The test of `now` comes first because untilHit needs the detail. At exactly 0 the notice
    // still stands but the button is free; one tick later the value is negative, the notice goes
    // and the clock stops.
    const bool counts = now && now->wall.side == SIDE_ATTACK && siege().getMySide() == SIDE_ATTACK && untilHit() >= 0;
    elem("notice").setTitle(counts ? Localize_cns("NW_WORLD_CHAMPION_CONTENT31", clockText(untilHit())) : "");
    elem("hit").setGrey(counts && untilHit() > 0);
    if (!counts) clock.stop();
  }

  void onClickHolder(const GuiArgs& args) {
    if (const WarQueue* holder = holderAt(args.index)) showNationWarQueue(*holder);
  }

  // --- orders go to the segment that was shown when the player chose them

  template <class Order>
  void sendQueue(bool storms = false) {
    if (const WhyNot why = whyNotNow(storms)) why.tell();  // that may be over once his army stands
    // The segment is copied into the handler. The window may show another one by the time the
    // player has chosen his army, and the order must not follow it there.
    openEmbattleFrame({[this, wall = at, storms](const WarOrder& order) {
                         // The shield is looked up again when the order is given, as the outer
                         // walls may have changed while the player was choosing. A refused order
                         // leaves this window open.
                         const bool isShielded = wall.isInner() && !isCanAttackInWall(siege().walls);
                         if (storms && isShielded) return tip("NW_WORLD_CHAMPION_CONTENT24");
                         Send<Order>({order, wall.x, wall.y});
                         slideOut();
                       },
                       this});
  }
  void onClickAttack() { sendQueue<C2G_GUOZHANCST_SET_ATTACK>(true); }
  // The reasons are tried in order. A finished siege stops every order, while the preparation and
  // the shield of the inner wall stop only storming. Without info the stage is not judged, and a
  // null text at the end means that nothing stands in the way.
  WhyNot whyNotNow(bool storms = false) const {
    const auto& info = siege().info;
    if (info && info->stage == STAGE_END) return {"NW_WORLD_CHAMPION_CONTENT27", beginTime()};
    if (!storms) return {};
    if (info && info->stage == STAGE_PREPARE) return WhyNot(soonText());
    return at.isInner() && !isCanAttackInWall(siege().walls) ? "NW_WORLD_CHAMPION_CONTENT24" : nullptr;
  }
  // Winning a segment back uses the same message as storming, but without the storming checks.
  void onClickDefence() { sendQueue<C2G_GUOZHANCST_SET_ATTACK>(); }
  void onClickAdd() { sendQueue<C2G_GUOZHANCST_SET_DEFENCE>(); }

  void onClickHit() {
    // This guards untilHit, which needs the detail. A wait of exactly 0 lets the hit through, in
    // step with the grey state that tick sets.
    if (!detail()) return;
    if (untilHit() > 0) return tip("NW_WORLD_CHAMPION_CONTENT28");
    Send<C2G_GUOZHANCST_ATTACK_WALL>({at.x, at.y});
  }

  SiegeWall at;
  Ref<Draw> fill;
  TimerOwner clock;
};

REGISTER_WND(NWWorldChampionWallInfoFrame);

}  // namespace

void showSiegeWall(int x, int y) { windowOf<NWWorldChampionWallInfoFrame>().setInfoAndShow(x, y); }
