/*
 * Lets the hero arrange up to three fighters of his team before an attack on one mine. The mine's
 * record is stored first, then the window is shown and asks for the team's members and the defence
 * queues; events about the team and the mines later redraw or close it. Both columns are drawn by
 * refresh from two shared fields, the mine and the order of the fighters. The swap buttons change
 * that order, and the start button turns it into a list of numbers for the window that follows.
 */
#include "game/logic/ui/Relic/RelicTeamFightFrame.h"

#include <algorithm>

#include "game/logic/bonds/CombatTeam.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Relic/PlayerDefenseQueueFrame.h"
#include "game/logic/ui/Relic/RelicChooseFrame.h"
#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// Both columns have this many rows. A larger team is cut to it, and there is one swap button
// fewer, since each stands between two rows.
constexpr size_t ROWS = 3;

struct RelicTeamFightFrame final : BaseWnd {
  void setRelicInfoAndShow(const RelicMineRecord& attacked) {
    mine = attacked;
    showWnd();
  }
  // An area ID of zero counts as no mine.
  bool hasSubject() const override { return mine.place.relicAreaID; }

  void onLoad() override {
    beginsAnew = true;
    buildScreen("DUIWU", Layer::Modal);
    CreateElem({
        richLabel("content", "ht_20_cc", {20, 70, 600, 40}).says("REILC_TEAM_CONTENT4").colour("oldlace"),
        panel("side", "tips", {12, 116, 280, 716}).repeated(2, 2, {336, 0}),
        label("own_title", "ht_22_cc_stroke", {12, 126, 280, 36}).says("REILC_TEAM_CONTENT7").colour("lime"),
        label("other_title", "ht_22_cc_stroke", {348, 126, 280, 36}).says("REILC_TEAM_CONTENT8").colour("orange"),
        panel("member", "wuPinhengTiao", {22, 170, 260, 204}).repeated(ROWS, 1, {0, 218}),
        label("number", "ht_32_cc_stroke", {6, 34, 44, 50}).text("#").in("member").colour("gold"),
        control<UIPetIconBox>("head", {76, 8, 96, 96}).in("member").untouched(),
        picture("leader", "relic_own", {180, 34, 44, 44}).in("member").untouched(),
        label("name", "ht_20_cc_stroke", {0, 106, 260, 32}).fits().in("member"),
        button("lineup", "anNiu4_default", {50, 140, 160, 56}, &RelicTeamFightFrame::onClickPlayerBtn)
            .in("member")
            .inFont("ht_20_cc_stroke"),
        panel("defender", "wuPinhengTiao", {358, 170, 260, 204}).repeated(ROWS, 1, {0, 218}),
        control<UIPetIconBox>("defender_head", {82, 24, 96, 96})
            .in("defender")
            .on(MOUSE_UP, &RelicTeamFightFrame::onClickPlayerHead),
        label("defender_name", "ht_20_cc_stroke", {0, 130, 260, 34}).fits().in("defender"),
        button("change_btn", "relic_swap", {294, 346, 52, 60}, &RelicTeamFightFrame::onClickChangeBtn)
            .repeated(ROWS - 1, 1, {0, 218}),
        picture("versus", "VS", {292, 250, 56, 48}),
        button("fight_btn", "anNiu2_default", {20, 860, 230, 78}, &RelicTeamFightFrame::onClickStartFight)
            .says("REILC_TEAM_CONTENT3"),
    });
    whileShown(QUERY_MEMBER_LIST, &RelicTeamFightFrame::onMembers);
    whileShown(RELIC_MY_REFRESH, &RelicTeamFightFrame::onOwnMine);
    whileShown(RELIC_ONE_REFRESH, &RelicTeamFightFrame::closeIfTaken);
  }

  // An empty order is the sign for refresh to fill it again from the team, so this drops the
  // player's swaps.
  void forget() override { order.clear(); }
  void askServer() override {
    Send<C2G_COMBATTEAM_QUERY_MEMBERS>();
    Relic::sendMsgToGetDefenseList();
  }
  void onOwnMine() {
    if (GetActivity<Relic>().getMyRelic()) hideWnd();  // it is won; whoever has lost may try again
  }
  // Whoever has chased the thief from a friend's mine does not hold it, and must not fight for it once more.
  void closeIfTaken() {
    // The record may be absent, and then the window stays open. Otherwise its holder is compared
    // with the one noted when the window was opened.
    const RelicMineRecord* current = GetActivity<Relic>().getOneRelic(mine.place);
    if (current && current->playerInfo.roleId != mine.playerInfo.roleId) hideWnd();
  }
  void onMembers() {
    // A new member list replaces the arrangement, swaps included; without the clearing, refresh
    // would keep the old fighters.
    order.clear();
    refresh();
  }

  // The fighters stand in the order of the fight. Without companions the hero stands there alone.
  void refresh() override {
    // Filled only when empty, because onClickChangeBtn calls refresh right after a swap and the
    // new order has to survive that.
    if (order.empty()) {
      for (const CombatTeamMember& member : CombatTeam::getInstance().getCombatTeamInfo()) order.push_back(member);
      if (order.empty()) {
        PersonRecord self;
        self.roleId = GetHeroProperty(HERO_ID);
        self.roleName = GetHeroProperty(HERO_NAME);
        order.push_back(self);
      }
      // Cuts and does not pad: five members give min(5, 3) = 3, while two stay two.
      order.resize(std::min(order.size(), ROWS));
    }
    for (size_t i = 0; i < ROWS; ++i) {
      // Null marks a row without a fighter. Such a row keeps its number and hides the other parts,
      // and the loop moves on before the pointer is used.
      const PersonRecord* member = i < order.size() ? &order[i] : nullptr;
      const bool isHero = member && isOwn(*member);
      elem("number", i).setTitle(std::to_string(i + 1));
      for (const char* part : {"head", "name", "lineup"}) elem(part, i).setVisible(member);
      elem("leader", i).setVisible(isHero);
      if (!member) continue;
      elem<UIPetIconBox>("head", i).setPersonIcon(member->roleId, member->body);
      elem("name", i).setTitle(member->roleName);
      elem("lineup", i).setTitle(Localize_cns(isHero ? "REILC_TEAM_CONTENT6" : "RELIC_BTN_CHAKAN"));
    }
    for (size_t i = 0; i < ROWS; ++i)
      showRelicDefender(mine, i, elem<UIPetIconBox>("defender_head", i), elem("defender_name", i));
  }
  static bool isOwn(const PersonRecord& member) { return member.roleId == GetHeroProperty(HERO_ID); }

  void onClickPlayerBtn(const GuiArgs& args) {
    const PersonRecord& member = order.at(size_t(args.index));
    if (isOwn(member)) return showEmbattleFrame(BattleQueueType::RelicMine);
    // Null when no queue is known for this companion; the window then opens with an empty queue
    // and a force of 0.
    const RelicQueue* known = GetActivity<Relic>().getQueueByPlayerID(member.roleId);
    showPlayerDefenseQueueFrame(known ? known->queue : std::vector<int32_t>(), known ? known->force : 0);
  }
  void onClickPlayerHead(const GuiArgs& args) { showRelicLineup(mine, size_t(args.index)); }
  void onClickChangeBtn(const GuiArgs& args) {
    // Button 0 swaps fighters 0 and 1. With two fighters button 1 stops here, as 1 + 1 >= 2.
    if (size_t(args.index + 1) >= order.size()) return;
    std::swap(order.at(size_t(args.index)), order.at(size_t(args.index + 1)));
    refresh();
  }

  void onClickStartFight() {
    // Companions are numbered by role ID and not by place: the larger ID gets 1, the other 2, the
    // hero 0. With IDs 40 and 70 in the order 40, hero, 70 the list is 2, 0, 1. A lone companion
    // gets 1.
    int64_t largest = 0;
    for (const PersonRecord& member : order)
      if (!isOwn(member)) largest = std::max(largest, member.roleId);
    std::vector<int32_t> fightList;
    for (const PersonRecord& member : order) fightList.push_back(isOwn(member) ? 0 : member.roleId == largest ? 1 : 2);
    showRelicChooseFrame(mine, std::move(fightList));
  }

  RelicMineRecord mine;
  std::vector<PersonRecord> order;
};
REGISTER_WND(RelicTeamFightFrame);

}  // namespace

void showRelicTeamFightFrame(const RelicMineRecord& mine) { windowOf<RelicTeamFightFrame>().setRelicInfoAndShow(mine); }
