#include "game/logic/ui/Arena/ChampionEnemyFrame.h"

#include "game/logic/activity/Arena.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/ui/Arena/ArenaPlace.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int ROWS = 3;

// An opponent of the arena, and his pets in the places where they stand.
struct ChampionEnemyFrame final : BaseWnd {
  void setEnemyInfo(const ArenaPlayer& enemy) {
    enemyInfo = enemy;
    showWnd();
  }
  bool hasSubject() const override { return enemyInfo.rank; }

  void onLoad() override {
    buildPlate({515, 560});
    CreateElem({
        panel("card", "JGGxinXinDi", {262, 70, 230, 330}),
        label("rank", "ht_24_lc_stroke", {18, 16, 220, 36}).in("card"),
        label("wins", "ht_20_lc", {18, 60, 220, 30}).in("card").colour("navajowhite"),
        label("force", "ht_20_lc", {18, 94, 220, 30}).in("card").colour("gold"),
        label("points_title", "ht_18_lc", {18, 142, 220, 28}).in("card").says("CHAMPION_RANK_GET"),
        picture("points_icon", "duiHuanTuBiao", {18, 174, 40, 40}).in("card"),
        label("points", "ht_24_lc_stroke", {68, 176, 160, 36}).in("card").colour("lime"),
        button("enemy_frame_info", "anNiu2_default", {18, 246, 194, 62}, &ChampionEnemyFrame::onClickEnemyInfo)
            .in("card")
            .says("WANJIAXINXI", "ht_20_cc_stroke"),
        button("enemy_frame_fight", "anNiu2_default", {150, 448, 214, 79}, &ChampionEnemyFrame::onClickEnemyFight)
            .says("CHAMPION_FIGHT"),
        panel("place", "heiDi", {24, 74, 104, 104}).repeatedDown(PET_COUNT, ROWS, {114, 118}),
        control<UIPetIconBox>("pet", {0, 0, 104, 104})
            .in("place")
            .inFont("ht_28_cc_stroke")
            .on(MOUSE_UP, &ChampionEnemyFrame::onPet),
    });
  }
  void onPet(const GuiArgs& args) { showOwnPet(elem<UIPetIconBox>("pet", args.index)); }

  void refresh() override {
    elem("title").setTitle(enemyInfo.name);
    elem("enemy_frame_info").setVisible(enemyInfo.id);
    elem("rank").setTitle(Localize_cns("CHAMPION_RANK") + ": " + std::to_string(enemyInfo.rank));
    setMarkedTitle(elem("wins"), Localize_cns("CHAMPION_WIN_TIMES") + "#orange" + std::to_string(enemyInfo.wins));
    setMarkedTitle(elem("force"), Localize_cns("CHAMPION_TEXT_ZHANLI") + ":#orange " + std::to_string(enemyInfo.force));
    const int points = GetActivity<Champion>().dayPoints(enemyInfo.rank);
    for (const char* part : {"points_title", "points_icon", "points"}) elem(part).setVisible(points);
    elem("points").setTitle(std::to_string(points));
    for (int i = 0; i < int(PET_COUNT); ++i) {
      showLineupPlace(elem<UIPetIconBox>("pet", i), size_t(i) < enemyInfo.queue.size() ? enemyInfo.queue[size_t(i)] : 0,
                      i + 1);
    }
  }

  void onClickEnemyInfo() { showArenaPlayer(enemyInfo); }

  void onClickEnemyFight() {
    showEmbattleFrame(BattleQueueType::Champion, {.confirmCallback = {&ChampionEnemyFrame::onEmbattleSetArray, this}});
    hideWnd();
  }

  void onEmbattleSetArray(BattleQueueType, const Lineup&, bool onlyLeaves) {
    if (onlyLeaves) return;
    Send<C2G_FIGHT_CHAMPION_BATTLE>({.rank = enemyInfo.rank, .name = enemyInfo.name, .playerID = enemyInfo.id});
    waitForAnswer();
  }

  ArenaPlayer enemyInfo;
};

REGISTER_WND(ChampionEnemyFrame);

}  // namespace

void showChampionEnemyFrame(const ArenaPlayer& enemy) { windowOf<ChampionEnemyFrame>().setEnemyInfo(enemy); }
