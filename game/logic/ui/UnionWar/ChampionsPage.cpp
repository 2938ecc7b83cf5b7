/*
 * Draws one page inside the lobby window: a row of places for the enemy's champions above a row
 * for the hero's own side, with a clock and the buttons of a hero who is a champion himself.
 * onLoad() builds the elements once, and refresh() then redraws them from the stage and the war
 * data held by the activity, first blanking the places and then filling those that are taken.
 * Clicks change nothing on the page itself. They send a request through war() or open another
 * window, and the page changes when refresh() runs again.
 */
#include "game/logic/ui/UnionWar/ChampionsPage.h"

#include "game/logic/club/ClubSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/UnionWar/UnionWarMyLegionMemberFrame.h"
#include "game/logic/ui/kit/NeedsPet.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"

namespace {

using op = opUnionConfig;

// The name of the side is the prefix of its elements, so refresh() and showChampion() reach both
// rows with the same code. Panels stand 194 apart: the first at x 36, the second at 230, the third
// at 424.
ElemTable placesOf(const std::string& side, float y, const char* colour) {
  return {
      panel(side, "wuPinhengTiao", {36, y, 180, 214}).repeated(op::places, op::places, {194, 0}),
      label(side + "_title", "ht_18_cc_stroke", {0, 6, 180, 28}).in(side).colour(colour),
      picture(side + "_open", "", {45, 46, 90, 90}).in(side),
      control<UIPetIconBox>(side + "_head", {45, 46, 90, 90}).in(side),
      label(side + "_name", "ht_18_cc_stroke", {2, 146, 176, 30}).fits().in(side),
      picture(side + "_ready", "zhunBei", {68, 174, 36, 36}).in(side).untouched(),
      picture(side + "_won", "facwar_win", {60, 174, 60, 38}).in(side).untouched(),
  };
}

// The hero, if he is a champion.
const UnionChampion* heroOf(const G2C_UNION_WAR& now) {
  // The result points into now.champions, so it must not be kept beyond the use at hand. It is
  // null for a hero who is no champion.
  return findBy(now.champions, &UnionChampion::id, GetHeroProperty(HERO_ID));
}

}  // namespace

// The page keeps a reference to the lobby and hands it on in onClickReady(), so the lobby has to
// outlive the page.
ChampionsPage::ChampionsPage(Control& frame, BaseWnd& lobby, bool global)
    : BaseCtrlWnd(frame, "champions", {0, 70, 640, 790}), lobby_(lobby), global_(global) {}

void ChampionsPage::onLoad() {
  CreateElem({
      control<UIChatViewer>("chat", {60, 0, 520, 44}),
      panel("before", "zhiTiao", {60, 54, 520, 56}),
      picture("before_lock", "suo02", {14, 10, 36, 36}).in("before"),
      label("before_title", "ht_20_lc_stroke", {62, 8, 210, 40}).in("before").says("UNION_WAR_TITLE2"),
      label("before_text", "ht_18_rc_stroke", {280, 8, 224, 40}).in("before").says("UNION_WAR_CONTENT3").colour("red"),
      panel("box", "tips", {20, 122, 600, 560}),
      label("title", "ht_20_lc_stroke", {40, 132, 250, 40}).says("UNION_WAR_TITLE3").colour("gold"),
      control<TimeLeft>("time", {290, 132, 250, 40}).inFont("ht_18_rc_stroke").colour("lime"),
      button("super_rules", "TKZTshuoMing", {556, 130, 50, 50}, &ChampionsPage::onClickRule),
  });
  // Both rows lie inside the box, which spans y 122 to 682: the enemy from 184 to 398, the own
  // side from 440 to 654.
  CreateElem(placesOf("enemy", 184, "red"));
  CreateElem(placesOf("own", 440, "lime"));
  CreateElem({
      button("leave", "anNiu7_default", {0, 700, 190, 76}, &ChampionsPage::onClickLeave).says("UNION_WAR_BUTTON4"),
      button("ready", "anNiu2_default", {0, 700, 190, 76}, &ChampionsPage::onClickReady).says("UNION_WAR_BUTTON3"),
      button("cancel", "anNiu7_default", {0, 700, 190, 76}, &ChampionsPage::onClickCancel).says("UNION_WAR_BUTTON5"),
  });
  // Elements count from 0 but positions from 1, hence i + 1 for the click. The titles take the
  // texts UNION_WAR_CONTENT5 and onwards, in the order of the places.
  for (int i = 0; i < op::places; ++i) {
    for (const char* title : {"own_title", "enemy_title"})
      elem(title, i).setTitle(Localize_cns("UNION_WAR_CONTENT" + std::to_string(5 + i)));
    elem("own_open", i).setTouches(TOUCH_ALL);
    elem("own_open", i).on(CLICK, {[this, i] { onClickAdd(i + 1); }, this});
  }
}

void ChampionsPage::refresh() {
  const op::Stage stage = war().getStatus();
  const bool over = stage == op::STAGE_TWO_END;
  for (int i = 0; i < op::places; ++i)
    elem("own_open", i).setGrey(stage != op::STAGE_TWO_PREPARE || !ClubSystem::isHeroClubChief());
  // The lists name only places that are taken. Without this blanking, a champion who has left or
  // been replaced would stay on the page.
  for (const char* side : {"own", "enemy"})
    for (int i = 0; i < op::places; ++i) {
      const std::string name = side;
      elem(name + "_open", i).setImage(over ? "" : name == "own" ? "lianMeng_jia" : "lianMeng_wenHao");
      for (const char* part : {"_head", "_ready", "_won"}) elem(name + part, i).setVisible(false);
      elem(name + "_name", i).setTitle("");
    }
  // showChampion() reads the war without a check, so it may be called only in here. The enemy's
  // champions stay behind question marks until the stage is STAGE_TWO_END.
  if (const auto& now = war().war) {
    for (const UnionChampion& champion : now->champions) showChampion("own", champion, over);
    if (over)
      for (const UnionChampion& champion : now->enemies) showChampion("enemy", champion, over);
  }
  showButtons();
  const auto words = [stage](int64_t left) {
    if (stage == op::STAGE_TWO_PREPARE) return Localize_cns("UNION_WAR_CONTENT4", std::to_string(left) + "S");
    return Localize_cns(stage == op::STAGE_TWO ? "UNION_WAR_CONTENT30" : "UNION_WAR_CONTENT31");  // while nobody fights
  };
  elem<TimeLeft>("time").show(words, war().nextStage());
}

// When all is over, a place that nobody has won stays empty on both sides.
void ChampionsPage::showChampion(const std::string& side, const UnionChampion& champion, bool over) {
  const auto& now = *war().war;
  const auto won = [&](const std::vector<UnionChampion>& list) {
    const UnionChampion* there = findBy(list, &UnionChampion::pos, champion.pos);
    return there && there->score > 0;
  };
  // The position becomes an index below, so one outside 1 to op::places is dropped. Once over,
  // scores of 0 and 0 at position 2 hide both champions there, while 0 and 3 show both and mark
  // the second as winner.
  if (champion.pos < 1 || champion.pos > op::places || (over && !won(now.champions) && !won(now.enemies))) return;
  const int i = champion.pos - 1;
  elem<UIPetIconBox>(side + "_head", i).setPersonIcon(champion.id, champion.body);
  elem(side + "_head", i).setVisible(true);
  elem(side + "_name", i).setTitle(champion.name);
  elem(side + "_ready", i).setVisible(!over && champion.status == 1);
  elem(side + "_won", i).setVisible(over && champion.score > 0);
}

// The buttons of a hero who is a champion himself, side by side in the middle.
void ChampionsPage::showButtons() {
  const UnionChampion* self = war().war ? heroOf(*war().war) : nullptr;
  // A hero who prepares sees either cancel alone or leave and ready together. In other stages, or
  // if he is no champion, all three are hidden.
  const bool prepares = war().getStatus() == op::STAGE_TWO_PREPARE && self, ready = self && self->status == 1;
  elem("cancel").setVisible(prepares && ready);
  elem("leave").setVisible(prepares && !ready);
  elem("ready").setVisible(prepares && !ready);
  // Cancel, 190 wide, has its middle at 320, half of the page's 640. Leave covers 120 to 310 and
  // ready 330 to 520, so the pair has the same middle.
  elem("cancel").setPos(225, 700);
  elem("leave").setPos(120, 700);
  elem("ready").setPos(330, 700);
}

// Outside the preparing stage a click does nothing and gives no reason. Within it, whoever is not
// the chief is told why he cannot choose.
void ChampionsPage::onClickAdd(int pos) {
  if (war().getStatus() != op::STAGE_TWO_PREPARE) return;
  if (!ClubSystem::isHeroClubChief()) return tip("UNION_WAR_CONTENT32");
  showUnionMembers(global_, pos);
}
// Status 1 is asked for in the callback of the line-up window, not by the click itself, so a hero
// who never gets that far does not become ready.
void ChampionsPage::onClickReady() {
  showEmbattleWithPet(BattleQueueType::Champion, lobby_, {[this] { war().ask(UnionWarAsk::SetStatus, 1); }, this}, {},
                      war().nextStage());
}
void ChampionsPage::onClickCancel() { war().ask(UnionWarAsk::SetStatus, 0); }
void ChampionsPage::onClickLeave() { war().ask(UnionWarAsk::LeaveSuper); }
void ChampionsPage::onClickRule() { showRules("union_war_super"); }
