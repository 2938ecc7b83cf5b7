// Who has done most damage in the legion's dungeon, and who has fought in one of its camps. What the player has closed
// stays closed, however late the answer comes: he may be in a battle by then.

#include "game/logic/activity/LegionPangaea.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/DamageRankWnd.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The list of damage done in the dungeon. DamageRankWnd draws it; this asks for the numbers and
// turns them into its rows.
struct LegionPangaeaDPSFrame final : DamageRankWnd {
  void onLoad() override {
    buildRank("PANGAEA_TXT22");
    // The answer refreshes the window and does not open it, which is how a closed one stays
    // closed.
    refreshOn(LEGION_PANGAEA_DPS);
  }
  void askServer() override { Send<C2G_FACTION_PVE_DAMAGE_RANK>(); }
  // The rows keep the order of dpsList; nothing is sorted or cut here.
  void refresh() override {
    std::vector<Row> rows;
    for (const CampDamage& who : GetActivity<LegionPangaea>().dpsList)
      rows.push_back({who.id, who.body, who.name, who.damage});
    showRank(std::move(rows));
  }
};
REGISTER_WND(LegionPangaeaDPSFrame);

// The fights in one camp, each with its result, its player and up to three stars. Which camp it is
// stands in recordRank of the activity and not in this window.
struct LegionPangaeaRankFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("PANGAEA_TXT21", Layer::Top);
    CreateElem({
        label("result_head", "ht_18_cc", {30, 78, 106, 28}).says("PANGAEA_TXT19").colour("navajowhite"),
        label("player_head", "ht_18_lc", {136, 78, 200, 28}).says("MONAGGRESS_WANJIAZILIAO").colour("navajowhite"),
        label("stars_head", "ht_18_cc", {458, 78, 120, 28}).says("PANGAEA_TXT20").colour("navajowhite"),
        panel("list_bg", "JGGheiDi50%", {20, 106, 600, 752}),
        scroll("list", {30, 112, 590, 740}),
    });
    fights.create(elem<Scroll>("list"), {.row = {570, 118}, .gap = 2},
                  {
                      panel("bg", "paiMingTiao", {0, 0, 570, 118}),
                      picture("result", "", {14, 20, 78, 78}).untouched(),
                      control<UIPetIconBox>("head", {106, 17, 84, 84}),
                      label("name", "ht_22_lc_stroke", {206, 23, 220, 36}).fits().untouched(),
                      label("level", "ht_18_lc", {206, 61, 220, 30}).colour("navajowhite").untouched(),
                      picture("star", "jueXingXing", {428, 41, 36, 36}).repeated(3, 3, {42, 0}).untouched(),
                  },
                  {&LegionPangaeaRankFrame::fill, this});
    fights.on("head", {[](const CampFight& fight) { UI_OpenPlayerInfoFrameByInfo(fight.id); }, this});
    refreshOn(LEGION_PANGAEA_RECORDS);
  }
  // The camp's id has to be in recordRank before the window asks, because the request takes it
  // from there.
  void askServer() override { Send<C2G_FACTION_PVE_FIGHT_RECORD>({GetActivity<LegionPangaea>().recordRank.campId}); }
  void refresh() override {
    const auto& list = GetActivity<LegionPangaea>().recordRank.list;
    fights.show(list);
  }
  // Fills one row from one fight. The head is the part that can be tapped, and it opens the
  // details of the player who fought.
  void fill(ElemList& row, const CampFight& fight) {
    row.get("result").setImage(fight.won ? "sheng" : "bai");
    row.get<UIPetIconBox>("head").setPersonIcon(fight.id, fight.body);
    row.get("name").setTitle(fight.name);
    row.get("level").setTitle("Lv " + std::to_string(fight.level));
    // The stars are named from 1 to 3. With 2 stars the first two are shown and the third is
    // hidden; each is set either way, so a row filled again keeps nothing of the fight before.
    for (int i = 1; i <= 3; ++i) row.get("star" + std::to_string(i)).setVisible(i <= fight.stars);
  }
  RecordList<CampFight> fights;
};
REGISTER_WND(LegionPangaeaRankFrame);

}  // namespace
