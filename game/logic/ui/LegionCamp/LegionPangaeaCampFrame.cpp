#include "game/logic/ui/LegionCamp/LegionPangaeaCampFrame.h"

#include "game/logic/activity/LegionPangaea.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/NeedsPet.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr size_t PRIZES = 3;

// A camp of the dungeon as it was when the player opened it: who holds it, and what it gives.
struct CampWnd : BaseWnd {
  bool hasSubject() const override { return camp; }

  void build(const char* title, const ElemTable& above) {
    buildDialog(title, {600, 730});
    CreateElem(above);
    CreateElem({
        label("enemy_tl", "ht_20_lc_stroke", {36, 250, 300, 30}).says("PANGAEA_TXT11").colour("gold"),
        control<IconRow<UIPetIconBox>>("monster", {36, 284, 530, 78}),
        label("prize_tl", "ht_20_lc_stroke", {36, 376, 530, 30}).colour("gold"),
        control<IconRow<ItemIcon>>("prize", {36, 410, 530, 88}),
        label("tips_rd", "ht_18_cc", {30, 506, 540, 30}).colour("navajowhite"),
        button("request", "anNiu2_default", {60, 546, 220, 70}, &CampWnd::onClickRequest).says("PANGAEA_TXT15"),
        button("fight", "anNiu2_default", {320, 546, 220, 70}, &CampWnd::onClickFight).says("PANGAEA_TXT16"),
    });
    elem<IconRow<UIPetIconBox>>("monster").gap = 10;
    whileShown(LEGION_PANGAEA_INFO, &CampWnd::onInfo);
  }
  void onInfo() { GetActivity<LegionPangaea>().isClosed() ? hideWnd() : refresh(); }  // the dungeon ends with its day

  const FactionPVEConfig& row() const { return legionCamps().at(size_t(camp - 1)); }

  void refresh() override {
    std::vector<int> monsters;
    std::ranges::copy_if(row().monster, std::back_inserter(monsters), [](int monster) { return monster != 0; });
    elem<IconRow<UIPetIconBox>>("monster").show(
        monsters, [](UIPetIconBox& cell, int monster) { cell.setPetIcon(monster, PetIconType::MONSTER); });
    std::vector<Prize> prizes = row().starPrize;
    std::ranges::copy(row().prize, std::back_inserter(prizes));
    prizes.resize(std::min(prizes.size(), PRIZES));
    elem<IconRow<ItemIcon>>("prize").show(prizes);
    elem("request").setVisible(!row().require.empty());
  }

  void onClickRequest() { showRules(row().require); }
  virtual bool mayFight() { return true; }
  void onClickFight() {
    if (!mayFight()) return;
    showEmbattleWithPet(BattleQueueType::Campaign, *this,
                        {[chosen = camp] { Send<C2G_FACTION_PVE_CREATE_FIGHT>({chosen}); }, this});
  }

  int camp = 0;
};

struct LegionPangaeaCampFrame final : CampWnd {
  void onLoad() override {
    build("PANGAEA_TXT9", {
                              picture("icon", "jtpve_fuBenIcon01", {70, 90, 130, 130}),
                              picture("star", "jueXingXing", {240, 96, 44, 44}).repeated(3, 3, {50, 0}),
                              label("player", "ht_18_lc", {240, 146, 330, 30}).colour("lime"),
                              button("record", "anNiu7_default", {240, 182, 180, 58}, &LegionPangaeaCampFrame::onRecord)
                                  .says("PANGAEA_TXT10", "ht_20_cc_stroke"),
                          });
    elem("prize_tl").setTitle(Localize_cns("PANGAEA_TXT12"));
    elem("tips_rd").setTitle(Localize_cns("PANGAEA_TXT14"));
  }
  void refresh() override {
    CampWnd::refresh();
    const CampStars stars = GetActivity<LegionPangaea>().starsOf(camp);
    elem("title").setTitle(Localize_cns("PANGAEA_TXT9") + " " + std::to_string(camp));
    elem("icon").setImage(row().special == 1 ? "jtpve_fuBenIcon02" : "jtpve_fuBenIcon01");
    for (int i = 1; i <= 3; ++i) elem("star" + std::to_string(i)).setGrey(i > stars.stars);
    elem("player").setTitle(stars.stars >= 3 ? Localize_cns("PANGAEA_TXT13", stars.name) : "");
  }
  bool mayFight() override {
    const auto& info = GetActivity<LegionPangaea>().info;
    const bool tired = info && info->chalCount >= opFactionPVEConfig::fightCount;
    if (tired) tip("PANGAEA_TXT28");
    return !tired;
  }
  void onRecord() {
    WngMrg::getInstance().showWindow("LegionPangaeaRankFrame");
    Send<C2G_FACTION_PVE_FIGHT_RECORD>({camp});
  }
};
REGISTER_WND(LegionPangaeaCampFrame);

struct LegionPangaeaCampBossFrame final : CampWnd {
  void onLoad() override {
    build("PANGAEA_TXT26", {picture("icon", "jtpve_ztBOSS01", {220, 76, 160, 170})});
    elem("prize_tl").setTitle(Localize_cns("PANGAEA_TXT17"));
    elem("tips_rd").setTitle(Localize_cns("PANGAEA_TXT18"));
  }
};
REGISTER_WND(LegionPangaeaCampBossFrame);

template <class Wnd>
void showCampFrame(int camp) {
  Wnd& window = windowOf<Wnd>();
  window.camp = camp;
  window.showWnd();
}

}  // namespace

void showLegionPangaeaCampFrame(int camp) {
  camp == FactionPVEConfig::BOSS ? showCampFrame<LegionPangaeaCampBossFrame>(camp)
                                 : showCampFrame<LegionPangaeaCampFrame>(camp);
}
