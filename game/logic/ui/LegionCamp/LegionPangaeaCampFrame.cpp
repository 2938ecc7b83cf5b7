/*
 * Shows one camp of the legion's dungeon, or its lord, in a dialog with the monsters, the prizes
 * and the way into battle. showLegionPangaeaCampFrame picks one of two windows by the camp number;
 * both build their common part through CampWnd and differ in pictures and texts. The number is
 * stored before the window shows, because the config row, the stars and the refusal are all looked
 * up by it. A lineup confirmed from the fight button goes to the server as a request for that
 * camp.
 */
#include "game/logic/ui/LegionCamp/LegionPangaeaCampFrame.h"

#include "game/logic/activity/LegionPangaea.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/NeedsPet.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int MONSTERS = 6, PRIZES = 3;

// A camp of the dungeon as it was when the player opened it: who holds it, and what it gives.
struct CampWnd : BaseWnd {
  // row() dereferences the same lookup without a test, so a camp number without a config row must
  // count as no subject.
  bool hasSubject() const override { return legionCamp(camp); }

  void build(const char* title, const ElemTable& above) {
    buildDialog(title, {600, 730});
    CreateElem(above);
    CreateElem({
        label("enemy_tl", "ht_20_lc_stroke", {36, 250, 300, 30}).fits().says("PANGAEA_TXT11").colour("gold"),
        control<UIPetIconBox>("monster_icon", {36, 284, 78, 78}).repeated(MONSTERS, MONSTERS, {89, 0}).untouched(),
        richLabel("prize_tl", "ht_20_lc_stroke", {36, 376, 530, 30}).colour("gold"),
        control<NamedIcon>("item_icon", {40, 410, 84, 84}).repeated(PRIZES, PRIZES, {118, 0}),
        richLabel("tips_rd", "ht_18_cc", {30, 520, 540, 26}).colour("navajowhite"),
        button("request", "anNiu2_default", {60, 546, 220, 70}, &CampWnd::onClickRequest).says("PANGAEA_TXT15"),
        button("fight", "anNiu2_default", {320, 546, 220, 70}, &CampWnd::onClickFight).says("PANGAEA_TXT16"),
    });
    refreshOn(LEGION_PANGAEA_INFO);  // the stars that he has just won come when he is back from the battle
    // The refusal can end with time alone, so the fight button is looked at again every second and
    // not just when news come.
    whileShown(NEXT_SECOND, &CampWnd::showWhetherOpen);
  }

  const FactionPVEConfig& row() const { return *legionCamp(camp); }

  void refresh() override {
    std::vector<int> monsters;
    // Zeros are empty places in the row and are dropped, so that the icons close up from the left:
    // 5, 0, 7 fills the first two icons and hides the other four.
    std::ranges::copy_if(row().monster, std::back_inserter(monsters), [](int monster) { return monster != 0; });
    for (size_t i = 0; i < MONSTERS; ++i) {
      elem("monster_icon", i).setVisible(i < monsters.size());
      if (i < monsters.size()) elem<UIPetIconBox>("monster_icon", i).setPetIcon(monsters[i], PetIconType::MONSTER);
    }
    // Star prizes take the first places and the ordinary ones what is left of the three: with two
    // of the first kind and two of the second, the last ordinary prize is not shown.
    std::vector<CampPrize> prizes = row().starPrize;  // for the stars first
    std::ranges::copy(row().prize, std::back_inserter(prizes));
    for (size_t i = 0; i < PRIZES; ++i) {
      // Unlike an empty monster, a prize without an entry keeps its place as a gap, and those
      // after it do not move up.
      const bool there = i < prizes.size() && prizes[i].entry;
      elem("item_icon", i).setVisible(there);
      if (!there) continue;
      auto& icon = elem<NamedIcon>("item_icon", i);
      icon.show(prizes[i]);
      icon.setCount(std::to_string(prizes[i].count));
      placeCount(icon, *icon.child("name"));
    }
    showWhetherOpen();
  }
  // His pets rest for some minutes after a battle with the lord.
  void showWhetherOpen() { elem("fight").setGrey(GetActivity<LegionPangaea>().refusal(camp)); }

  void onClickRequest() {
    if (!row().require.empty()) showRules(row().require);
  }
  void onClickFight() {
    const char* refusal = GetActivity<LegionPangaea>().refusal(camp);
    if (refusal) tip(refusal);
    if (refusal && camp != FactionPVEConfig::BOSS) return;  // to their lord the map refuses the way
    // The callback keeps its own copy of the camp, so the request names the one chosen at the
    // click even if the window is given another camp before the lineup is confirmed. Nothing is
    // sent when stays is true.
    showEmbattleFrame(BattleQueueType::Campaign,
                      {.confirmCallback = {[chosen = camp](BattleQueueType, const Lineup&, bool stays) {
                                             if (!stays) Send<C2G_FACTION_PVE_CREATE_FIGHT>({chosen});
                                           },
                                           this}});
  }

  int camp = 0;
};

struct LegionPangaeaCampFrame final : CampWnd {
  void onLoad() override {
    build("PANGAEA_TXT9", {
                              picture("guan", "jtpve_fuBenIcon02", {70, 80, 140, 140}),
                              picture("guan1", "jtpve_fuBenIcon01", {75, 90, 130, 130}),
                              picture("star", "jueXingXing", {83, 182, 38, 38}).repeated(3, 3, {38, 0}),
                              richText("player_rd", {240, 106, 330, 30}),
                              button("record", "anNiu7_default", {240, 146, 180, 58}, &LegionPangaeaCampFrame::onRecord)
                                  .says("PANGAEA_TXT10"),
                          });
    elem("prize_tl").setTitle(Localize_cns("PANGAEA_TXT12"));
    elem("tips_rd").setTitle(Localize_cns("PANGAEA_TXT14"));
  }
  void refresh() override {
    CampWnd::refresh();
    const CampStars stars = GetActivity<LegionPangaea>().starsOf(camp);
    // The same window serves one camp after another, so the number is joined to the title at each
    // refresh and not once in onLoad.
    elem("title").setTitle(Localize_cns("PANGAEA_TXT9") + std::to_string(camp));
    elem("guan").setVisible(row().special == 1);
    elem("guan1").setVisible(row().special != 1);
    for (int i = 1; i <= 3; ++i) elem("star" + std::to_string(i)).setVisible(i <= stars.stars);
    // The name appears from three stars on, and fewer clear the line of what an earlier camp left
    // there. It is escaped because it goes into rich text, where its characters could be taken for
    // markup.
    AddRdContent(elem<RichDisplayer>("player_rd"),
                 stars.stars >= 3 ? Localize_cns("PANGAEA_TXT13", XmlConverter::escape(stars.name)) : "",
                 {.defalut_font = "ht_18_lc", .default_color = "lime"});
  }
  void onRecord() {
    auto& records = GetActivity<LegionPangaea>().recordRank;
    // Records of another camp are replaced by an empty set for this one before the rank window
    // opens; those of the same camp are kept.
    if (records.campId != camp) records = {camp};
    openWindow("LegionPangaeaRankFrame");
  }
};
REGISTER_WND(LegionPangaeaCampFrame);

struct LegionPangaeaCampBossFrame final : CampWnd {
  void onLoad() override {
    build("", {picture("boss", "jtpve_ztBOSS01", {210, 40, 180, 200})});
    elem("prize_tl").setTitle(Localize_cns("PANGAEA_TXT17"));
    elem("tips_rd").setTitle(Localize_cns("PANGAEA_TXT18"));
  }
};
REGISTER_WND(LegionPangaeaCampBossFrame);

template <class Wnd>
void showCampFrame(int camp) {
  Wnd& window = windowOf<Wnd>();
  // The camp must be in place before showWnd, since hasSubject and refresh read it.
  window.camp = camp;
  window.showWnd();
}

}  // namespace

void showLegionPangaeaCampFrame(int camp) {
  camp == FactionPVEConfig::BOSS ? showCampFrame<LegionPangaeaCampBossFrame>(camp)
                                 : showCampFrame<LegionPangaeaCampFrame>(camp);
}
