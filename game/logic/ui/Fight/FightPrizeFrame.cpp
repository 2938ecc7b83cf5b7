// The end of a won battle: its stars, what everybody has learned, and the prizes.

#include "game/logic/activity/SkyTower.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Fight/HeroLevelUpFrame.h"
#include "game/logic/ui/Fight/PrizeReveal.h"
#include "game/logic/ui/Fight/ResultWnd.h"
#include "game/logic/ui/Fight/VictoryTitle.h"
#include "game/logic/ui/SkyTower/SkyTowerPopups.h"
#include "game/logic/ui/kit/FullBalckFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

constexpr int CHAPTER_THAT_REPEATS = 2, FADE_MS = 500;
constexpr float TRAY = 585, TRAY_BELOW_GOLD = 605;

// Decides three things in showResult: whether the line with the gold is revealed, whether the tray
// sits 20 lower to make room for it, and that the special tray is not used.
bool givesGold(opFightType type) {
  constexpr opFightType TYPES[] = {FIGHT_TYPE_TASK, FIGHT_TYPE_RECRUIT, FIGHT_TYPE_EVENT, FIGHT_TYPE_FOREST,
                                   FIGHT_TYPE_DEADFIELD};
  return contains(TYPES, type);
}

// Runs in stages: showResult fills the parts and hides them, reveal brings them up, onRevealed
// lets a new hero level be celebrated first, and showButton at last offers the ways out or takes
// one by itself. Each stage is started by the end of the one before.
struct FightPrizeFrame final : ResultWnd {
  FightPrizeFrame() : ResultWnd(Ending::Prizes) {}

  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    CreateElem({
        area("backdrop", {0, 0, 640, 960}).onPanel("JGGheiDi50%"),  // the winners cheer behind it
        picture("light", "lightFromAbove", {0, 0, 640, 600}).untouched(),
        control<VictoryTitle>("title_window", {0, 0, 640, 216}),
        control<ExpPanel>("exp_window", {0, 214, 640, 360}),
        area("zhanlipin_window", {0, 400, 640, 190}).untouched(),
        control<RankPanel>("zhanlipin_window_paiming", {120, 0, 400, 190}).in("zhanlipin_window"),
        area("zhanlipin_remain_window", {0, 556, 640, 40}).untouched(),
        panel("zhanlipin_remain_window_yuanbao", "tiao", {170, 0, 300, 40}).in("zhanlipin_remain_window"),
        picture("gold_icon", "zhuanShi", {20, 2, 36, 36}).in("zhanlipin_remain_window_yuanbao"),
        label("gold", "ht_24_cc_stroke", {60, 2, 200, 36}).in("zhanlipin_remain_window_yuanbao").colour("gold"),
        control<PrizeTray>("specItem", {0, TRAY, 640, 230}),
        control<PrizeTray>("allItem", {0, TRAY, 640, 230}),
        button("return", "anNiu2_default", {213, 856, 214, 79}, &FightPrizeFrame::onReturn).says("BUTTON_CLOSE"),
    });
    addTitledButton(*mRootFrame, "reChallenge", "anNiu_zaiCi", "CAMAPIGN_ZAICITIAOZHAN", {60, 850, 70, 70},
                    {&FightPrizeFrame::onReChallenge, this});
    addTitledButton(*mRootFrame, "record", "anNiu_jiLu", "CHAMPION_RECODE_DLG_TITLE", {510, 850, 70, 70},
                    {&FightPrizeFrame::showRecord, this});
    whileShown(DAILY_ACTIVITY_ENTER_FLOOR, &FightPrizeFrame::faseEndActionAndHide);
    whileShown(ROOTWINDOW_MOUSE_UP, &FightPrizeFrame::onTouch);
  }

  bool hasSubject() const override { return param.fightType != FIGHT_TYPE_NONE; }

  void onShow() override {
    // The base comes first. The touch is then forgotten, since it counts for one victory only and
    // would otherwise keep the next one from repeating itself.
    ResultWnd::onShow();
    normal = false;
    GameSound::playEffect("effect_win");
    showResult();
  }

  // The reveal is stopped so that it does not go on behind a hidden window, and param is emptied
  // last so that no old result remains for the next showing.
  void onHide() override {
    ResultWnd::onHide();
    reveal.stop();
    param = {};
  }

  // Once for each victory, whatever the hero becomes meanwhile.
  void showResult() {
    // A recruit fight without items has nothing to show and is left at once, before any part is
    // touched.
    if (param.fightType == FIGHT_TYPE_RECRUIT && param.commonList.itemList.empty()) return leave();
    // The special tray needs both a fight without gold and something that PrizeTray finds special;
    // in all other cases the common tray is used.
    const bool special = !givesGold(param.fightType) && PrizeTray::specialOf(param);
    auto& tray = elem<PrizeTray>(special ? "specItem" : "allItem");
    // Everything that is revealed later is hidden here, both trays included, because the last
    // victory may have used the other one.
    for (const char* name :
         {"exp_window", "zhanlipin_window_paiming", "zhanlipin_remain_window_yuanbao", "specItem", "allItem", "return"})
      elem(name).setVisible(false);
    for (const char* name : {"reChallenge", "record"}) mRootFrame->child(name)->setVisible(false);
    auto& exp = elem<ExpPanel>("exp_window");
    exp.take(param);
    tray.take(param);
    tray.setPos(0, givesGold(param.fightType) ? TRAY_BELOW_GOLD : TRAY);
    elem<RankPanel>("zhanlipin_window_paiming").show(param.commonList.jjcRank, param.commonList.jjPoint);
    elem("gold").setTitle(std::to_string(param.commonList.gold));
    // Stars belong to FIGHT_TYPE_COMMON; any other victory gets a title with 0.
    elem<VictoryTitle>("title_window").show(param.fightType == FIGHT_TYPE_COMMON ? param.commonList.star : 0);
    const bool isArena = param.fightType == FIGHT_TYPE_CHAMPION;
    // An arena fight reveals the rank in place of the tray. A null pointer marks a part that this
    // victory does not have.
    reveal.start({.exp = &exp,
                  .tray = isArena ? nullptr : &tray,
                  .instead = isArena ? &elem("zhanlipin_window_paiming") : nullptr,
                  .gold = givesGold(param.fightType) ? &elem("zhanlipin_remain_window_yuanbao") : nullptr},
                 {&FightPrizeFrame::onRevealed, this});
  }

  // A touch hurries the reveal along and also shows that somebody is there, which stops the
  // automatic repeat in showButton.
  void onTouch() {
    normal = true;
    reveal.skip();
  }

  void onRevealed() {
    const auto& exp = elem<ExpPanel>("exp_window");
    // If the hero has risen, the buttons wait until the other window reports back to
    // onEffectFinish; otherwise they come now.
    exp.heroLevelUp() ? showHeroLevelUpFrame(exp.heroLevelAfter(), {&FightPrizeFrame::onEffectFinish, this})
                      : showButton();
  }

  void onEffectFinish(const std::string& notice) {
    // Notices other than "end" are passed over, and so is an end that comes after this window has
    // been left.
    if (notice != "end" || !isVisible()) return;
    elem<ExpPanel>("exp_window").showHeroLevelUp();
    showButton();
  }

  // The order of the checks matters: a lone hero who climbs automatically returns before any popup
  // or button can hold him up.
  void showButton() {
    const bool hasTeam = TeamSystem::getInstance().isHaveTeam();
    if (isFloor() && !hasTeam && GetActivity<SkyTower>().getAutoFight()) return onReturn();
    // A key of 0 means that none was won, or that this is no floor of the tower.
    if (const int key = isFloor() ? GetActivity<SkyTower>().GetSkytowerEnterKeyInfo() : 0)
      showSkyTowerGetEnterKeyFrame(Localize_cns("SKYTOWER_GET_ENTER_KEY_TIPS"), GetItemImageNameByEntryId(key),
                                   ItemSystem::getInstance().getItemName(key));
    const bool climbs = hasTeam && TeamSystem::getInstance().getTeamState() == ConfigTeamStatus::ACTIVITY_1;
    if (climbs || isTeamActivity()) goOnSoon({&FightPrizeFrame::goOnWithTeam, this});
    // In a team that goes on by the timer no buttons are offered. Without a team they appear even
    // if the timer has been started.
    if (hasTeam && closing.isLive()) return;
    elem<ExpPanel>("exp_window").showPetLevelUps();
    elem("return").setVisible(true);
    mRootFrame->find("record")->setVisible(true);
    mRootFrame->find("reChallenge")->setVisible(canRepeat());
    // For a developer who leaves the screen alone the stage goes on and on.
    if (Log::isDebug() && CampaignSystem::getInstance().isAutoFight() && !normal && canRepeat()) onReChallenge();
  }

  // --- the ways out

  bool isFloor() const { return param.fightType == FIGHT_TYPE_DAILY; }

  // Runs once more after each box: the popup gets this very method as its handler, so the window
  // is left only when getBoxInfo gives 0. Automatic climbing skips the boxes.
  void onReturn() {
    SkyTower& tower = GetActivity<SkyTower>();
    const int box = isFloor() && !tower.getAutoFight() ? tower.getBoxInfo() : 0;
    if (box) return showSkyTowerGetPrizeFrame(box, {&FightPrizeFrame::onReturn, this});
    // Only a hero without a team climbs from here; a team goes on through goOnWithTeam.
    const bool climbs = isFloor() && tower.isInside() && !TeamSystem::getInstance().isHaveTeam();
    climbs ? fadeToNextFloor() : leave();
  }
  void goOnWithTeam() { isTeamActivity() ? leave() : fadeToNextFloor(); }
  void fadeToNextFloor() { showFullBalckFrame(FADE_MS, {&FightPrizeFrame::onOutFloorNextFloor, this}); }
  // Called by the fade: this window is left first, then the tower moves on to the next floor.
  void onOutFloorNextFloor() {
    leave();
    GetActivity<SkyTower>().onOutFloorNextFloor();
  }
  // When a floor is entered the window leaves early, but only if its closing is already under way.
  void faseEndActionAndHide() {
    if (closing.isLive()) leave();
  }

  // The stage just won; nothing after any other battle.
  static const CampaignStage* stage() {
    const CurFight fight = FightSystem::getInstance().getCurFightType();
    return fight.type == FIGHT_TYPE_COMMON ? CampaignSystem::getInstance().config(fight.stage) : nullptr;
  }

  // The null check must come first, as the later conditions read the stage. Power equal to the
  // cost is enough: with a cost of 6, a hero with 6 may repeat and one with 5 may not.
  static bool canRepeat() {
    const CampaignStage* won = stage();
    return won && CampaignSystem::getInstance().isChapterPass(CHAPTER_THAT_REPEATS).open &&
           GuideSystem::getInstance().isFuncOpen(won->funcIndex) && GetHeroProperty(HERO_POWER) >= won->consume;
  }

  // The screen stays until the next battle takes over.
  void onReChallenge() {
    const CampaignStage* again = stage();
    if (!again) return;
    // The power is compared again, because canRepeat was asked when the button appeared and the
    // hero's power may have changed since.
    if (GetHeroProperty(HERO_POWER) < again->consume) return tip("FIGHT_CAMPAIGN_TILIBUZU", again->consume);
    Send<C2G_FIGHT_ENTER_CAMPAIGN>({.index = again->Id});
  }

  bool normal = false;  // the player has touched the screen
  PrizeReveal reveal;
};

REGISTER_WND(FightPrizeFrame, {.init = true});

}  // namespace
