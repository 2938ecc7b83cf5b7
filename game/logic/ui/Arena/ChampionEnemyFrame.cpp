/*
 * Shows one opponent with his rank, wins, power and lineup, and leads to a fight with him.
 * setEnemyInfo() keeps a copy of the player, and whatever follows reads that copy. The fight goes
 * through the embattle window: this one hides, waits for the callback, and sends the challenge
 * once the hero has a lineup for the arena.
 */
#include "game/logic/ui/Arena/ChampionEnemyFrame.h"

#include "game/logic/activity/Arena.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Arena/ArenaPlace.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int ROWS = 3;

// An opponent of the arena, and his pets in the places where they stand.
struct ChampionEnemyFrame final : BaseWnd {
  // The copy is made before showWnd(), because hasSubject() and refresh() read it. It also
  // outlives the list that the opponent came from, which may change while the player sets up his
  // pets.
  void setEnemyInfo(const ArenaPlayer& enemy) {
    enemyInfo = enemy;
    showWnd();
  }
  // A rank of 0 means that no opponent has been set, so there is nothing to show.
  bool hasSubject() const override { return enemyInfo.rank; }

  void onLoad() override {
    buildPlate({515, 560});
    CreateElem({
        panel("card", "JGGxinXinDi", {262, 80, 230, 330}),
        label("rank_title", "ht_24_lc_stroke", {18, 16, 90, 40}).in("card"),
        area("rank", {100, 16, 124, 40}).in("card"),
        richLabel("win_count", "ht_24_lc", {18, 66, 206, 34}).in("card").colour("beige"),
        richLabel("enemy_frame_info_fight", "ht_24_lc", {18, 102, 206, 34}).in("card").colour("beige"),
        label("points_title", "ht_18_lc", {18, 148, 206, 28}).in("card").says("CHAMPION_RANK_GET"),
        picture("points_icon", "duiHuanTuBiao", {18, 180, 40, 40}).in("card"),
        area("points", {64, 180, 100, 40}).in("card"),
        button("enemy_frame_info", "anNiu2_default", {18, 248, 194, 62}, &ChampionEnemyFrame::onClickEnemyInfo)
            .in("card")
            .says("WANJIAXINXI"),
        button("enemy_frame_fight", "tiaoZhan", {150, 448, 214, 79}, &ChampionEnemyFrame::onClickEnemyFight),
        label("fight_title", "ht_24_cc_stroke", {0, 0, 214, 79})
            .in("enemy_frame_fight")
            .says("CHAMPION_FIGHT")
            .untouched(),
        area("enemy_frame_icon_", {40, 80, 114, 127}).repeatedDown(PET_COUNT, ROWS, {105, 110}),
        panel("place", "heiDi", {0, 0, 96, 100}).in("enemy_frame_icon_"),
        control<UIPetIconBox>("pet", {0, 0, 96, 100})
            .in("enemy_frame_icon_")
            .inFont("ht_28_cc_stroke")
            .on(MOUSE_UP, &ChampionEnemyFrame::onPet),
    });
    elem("rank_title").setTitle(Localize_cns("CHAMPION_RANK") + ":");
  }
  // The index of the touched head is that of its place. The pet shown is the hero's own of the
  // same entry, if he has one, not the opponent's.
  void onPet(const GuiArgs& args) { showOwnPet(elem<UIPetIconBox>("pet", args.index)); }

  void refresh() override {
    elem("title").setTitle(enemyInfo.name);
    DrawImageBoxNumberString(elem("rank"), "num4_", enemyInfo.rank);
    elem("win_count")
        .setTitle("#white_24" + Localize_cns("CHAMPION_WIN_TIMES") + "#orange24" + std::to_string(enemyInfo.wins));
    elem("enemy_frame_info_fight")
        .setTitle("#white_24" + Localize_cns("CHAMPION_TEXT_ZHANLI") + ":#orange24" + std::to_string(enemyInfo.force));
    const int points = GetActivity<Champion>().dayPoints(enemyInfo.rank);
    // With 0 points for this rank the title, the icon and the number vanish together.
    for (const char* part : {"points_title", "points_icon", "points"}) elem(part).setVisible(points);
    DrawImageBoxNumberString(elem("points"), "num2_", points);
    // A queue may be shorter than PET_COUNT. With two pets in it, places 0 and 1 get heads, and
    // the third place gets pet 0 and thus shows its number, 3.
    for (int i = 0; i < int(PET_COUNT); ++i) {
      showLineupPlace(elem<UIPetIconBox>("pet", i), size_t(i) < enemyInfo.queue.size() ? enemyInfo.queue[size_t(i)] : 0,
                      i + 1);
    }
  }

  void onClickEnemyInfo() { showArenaPlayer(enemyInfo); }

  void onClickEnemyFight() {
    // The window hides while the lineup is chosen, but enemyInfo stays, and the callback still
    // knows whom to fight.
    showEmbattleFrame(BattleQueueType::Champion, {.confirmCallback = {&ChampionEnemyFrame::onEmbattleSetArray, this}});
    hideWnd();
  }

  // Leaving the embattle window without a fight ends here. If the arena's lineup is still missing,
  // this window comes back with the same opponent and a tip, and nothing is sent.
  void onEmbattleSetArray(BattleQueueType, const Lineup&, bool onlyLeaves) {
    if (onlyLeaves) return;
    if (!CampaignSystem::getInstance().isExsitArray(BattleQueueType::Champion)) {
      showWnd();
      return tip("TEXT_TIPS_NO_PET");
    }
    // The rank goes along with the name and id, so the request names both the place and the player
    // who was seen there.
    Send<C2G_FIGHT_CHAMPION_BATTLE>({.rank = enemyInfo.rank, .name = enemyInfo.name, .playerID = enemyInfo.id});
  }

  ArenaPlayer enemyInfo;
};

REGISTER_WND(ChampionEnemyFrame);

}  // namespace

void showChampionEnemyFrame(const ArenaPlayer& enemy) { windowOf<ChampionEnemyFrame>().setEnemyInfo(enemy); }
