/*
 * Shows a fight before it begins, with its lineup, cost and prizes, and starts it. There are two
 * ways in: openOutOf shows the current campaign stage and unfolds from a button of the map, while
 * showCampaignFrame takes an OtherFight. Whether other is set decides nearly everything after
 * that: the queue, the cost, the sweep, the video and where the window closes to. refresh redraws
 * it all from CampaignSystem, TeamSystem and other, while narrower events redraw just the part
 * they concern. Starting a fight passes the checks in onStartFight and possibly a dialog with
 * advice before embattleFunc.
 */
#include "game/logic/ui/Campaign/CampaignInfoFrame.h"

#include <numeric>

#include "game/logic/activity/SkyTower.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/item/Quality.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Campaign/FightAdvice.h"
#include "game/logic/ui/Campaign/FightCost.h"
#include "game/logic/ui/Campaign/WeapConfirmFrame.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/SettingAside.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

// Given to the lineup panel while the prize box shows, and 0 otherwise. The box lies over the
// panel's lower right corner: it starts at x 500 of 640 and y 590, while the panel reaches down to
// y 746.
constexpr float FIRST_BOX = 150;
constexpr size_t FIRST_PRIZES = 3;

struct CampaignInfoFrame final : BaseWnd {
  // The stage is tested before anything changes, so a missing one leaves the window as it was. The
  // window must be loaded before the unfolding is made, since that works on the root frame.
  void openOutOf(BaseWnd& map, Control& button) {
    if (!stage())
      return Log::Error("CampaignInfoFrame.refreshFrame is not exsit campaignId:%d",
                        CampaignSystem::getInstance().getCurCampaign());
    // A fight left from an earlier call would otherwise hide the stage, as other takes precedence
    // everywhere.
    other = {};
    loadWnd();
    unfold = make<FrameExplodeAction>(*mRootFrame, button, Handler<>(&CampaignInfoFrame::popShowWnd, this));
    unfold->showAction();
    showWnd(&map);
  }
  void showCampaignFrame(OtherFight fight) {
    other = std::move(fight);
    showAnew();
  }

  bool hasSubject() const override { return other || stage(); }  // else nobody could fight
  // Registered for good and not just while shown, because the window may already be hidden when
  // checkByShow has to act.
  void init() override { RegisterEvent(UI_SHOW, &CampaignInfoFrame::checkByShow, this); }

  void onLoad() override {
    buildScreen("FIGHT_CAMPAIGN_START", Layer::Top);
    CreateElem({
        control<LineupPanel>("panel", {0, 66, 640, 680}),
        area("first_box", {500, 590, 140, 154}),
        label("first_title", "ht_18_cc_stroke", {24, 14, 92, 28}).fits().in("first_box").colour("gold"),
        panel("first_bg", "kuang02", {20, 42, 100, 98}).in("first_box"),
        picture("first_frame", "", {26, 47, 88, 88}).in("first_box"),
        control<ItemIcon>("first_icon", {30, 51, 80, 80}).in("first_box"),
        label("first_name", "ht_20_cc", {30, 106, 80, 25})
            .fits()
            .onPanel("captionShade")
            .in("first_box")
            .untouched()
            .colour("oldlace"),
        label("first_count", "ht_16_rc_stroke", {30, 84, 78, 22}).in("first_box").untouched(),

        panel("consume_bg", "heiDi", {212, 744, 320, 36}),
        picture("consume_icon", "xinXin", {236, 748, 28, 28}),
        panel("MOP_UP_bg", "heiDi", {10, 744, 198, 130}),
        label("consume", "ht_20_lc", {272, 746, 220, 32}),
        label("ticket", "ht_18_cc", {16, 752, 190, 28}).colour("navajowhite"),
        button("MOP_UP", "anNiu2_default", {24, 790, 170, 78}, &CampaignInfoFrame::onClickSweep)
            .says("BUTTON_TITLE_SWEEP"),
        button("fight", "anNiu15_default", {208, 784, 225, 91}, &CampaignInfoFrame::onStartFight)
            .says("FIGHT_CAMPAIGN_START", "ht_32_cc_stroke"),

        richText("fast_pass_player", {24, 896, 330, 44}),
        button("video", "anNiu7_default", {366, 882, 150, 66}, &CampaignInfoFrame::onWatchVideo).says("SEE_VIDEO"),
    });
    elem<RichDisplayer>("fast_pass_player").setCentred(false, true);
    elem<ItemIcon>("first_icon").isFramed = false;
    elem<LineupPanel>("panel").onPlace({&CampaignInfoFrame::onEmbattle, this});
    refreshOn(CAMPAIGN_ARRAY_UPDATE, PET_LIST_UPDATE, DAILY_ACTIVITY_RECORD_UPDATE);
    whileShown(TEAM_INFO_UPDATE, &CampaignInfoFrame::onTeam);
    whileShown(CAMPAIGN_FIRST_PASS_UPDATE, &CampaignInfoFrame::showFirstPlayer);
    whileShown(HERO_INFO_UPDATE, &CampaignInfoFrame::showSweep);
    whileShown(ITEM_UPDATE, &CampaignInfoFrame::showSweep);  // the tickets are items
    whileShown(SKILL_COMBINED_UPDATE, &CampaignInfoFrame::onCombinedSkillUpdate);
    whileShown(COMBAT_BEGIN_BEFORE, &CampaignInfoFrame::onFightBegin);
  }

  void onShow() override {
    // Remembered so that onTeam can tell a change of leader from other news of the team.
    leads = TeamSystem::getInstance().isCaptain();
    if (!isPetTask()) CombinedSkillSystem::getInstance().applyUsedSkillList(queue());
    BaseWnd::onShow();
  }
  void onHide() override {
    // Without this, a window opened later by showCampaignFrame would try to fold back into a map
    // button that has nothing to do with it.
    unfold = {};
    BaseWnd::onHide();
  }
  void forget() override { other = {}; }

  // --- which fight

  bool isSkyTower() const { return other && other->showType == ShowType::SkyTower; }
  bool isPetTask() const { return other && other->showType == ShowType::petTask; }
  // Just the tower has a lineup of its own here. A pet task falls under the campaign queue, so
  // code that deals with skills excludes it by isPetTask().
  BattleQueueType queue() const { return isSkyTower() ? BattleQueueType::DailySix : BattleQueueType::Campaign; }
  // Null when the current campaign has no config. hasSubject and openOutOf test for that, and
  // other methods read through it when other is empty.
  const CampaignStage* stage() const {
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    return campaign.config(campaign.getCurCampaign());
  }
  // Any fight but a campaign stage costs 0 here, so the stamina check in onStartFight asks nothing
  // of it.
  int consume() const { return other ? 0 : stage()->consume; }

  FightPreview preview() const {
    FightPreview fight = other ? other->preview
                               : FightPreview{.title = titleOfStage(),
                                              .enemy = stage()->enemy,
                                              .camLevel = stage()->camLevel,
                                              .prize = stage()->prize};
    const bool hasTeam = TeamSystem::getInstance().isHaveTeam();
    // The team has to come before the next step, which fills in the hero's own lineup only if
    // there are no pets yet. That way the tower shows the hero's lineup as long as the team's pets
    // are unknown.
    if (isSkyTower() && hasTeam) bringTeam(fight);
    if (fight.own.empty()) fight.own = CampaignSystem::getInstance().getCampaignArray(queue());
    // With a team, the hero's combined skills are left out, and the force shown is the team's.
    if (!hasTeam) fight.combinedSkills = CombinedSkillSystem::getInstance().getSkillUsed(queue());
    if (hasTeam) fight.power = forceOfTeam();
    return fight;
  }

  // The stage's number; a boss's stage has a name, too.
  std::string titleOfStage() const {
    const std::string number = CampaignSystem::getInstance().getCampaignName(stage()->Id);
    return stage()->isBoss() ? Localize_cns("CAMPAIGN_STAGE_TITLE", number, stage()->name) : number;
  }

  // Puts the pets of the hero's team into the lineup that is shown.
  static void bringTeam(FightPreview& fight) {
    // bringTeam adds pet and level side by side, so own and levels match by position as long as
    // both were empty or equally long before.
    fight.available = 1;  // the others are no concern of the hero's
    for (const TeamPet& pet : TeamSystem::getInstance().getMemberDefense()) {
      fight.own.push_back(pet.entry);
      fight.levels.push_back(pet.level);
    }
  }
  // Adds up the force of the team's pets: 1200 and 800 give 2000. Nothing is returned for an empty
  // list, since 0 would pass for a real force.
  static std::optional<int> forceOfTeam() {
    const std::vector<TeamPet>& pets = TeamSystem::getInstance().getMemberDefense();
    if (pets.empty()) return std::nullopt;  // the server has not told the team's pets yet
    return std::accumulate(pets.begin(), pets.end(), 0,
                           [](int sum, const TeamPet& pet) { return sum + pet.combateForce; });
  }

  // --- what shows

  void refresh() override {
    // Comes first because the lineup panel must know whether the box takes up its corner.
    const bool hasBox = showFirstPrize();
    const FightPreview fight = preview();
    elem("title").setTitle(fight.title);
    elem<LineupPanel>("panel").show(fight, hasBox ? FIRST_BOX : 0);
    elem("consume").setTitle(Localize_cns("FIGHT_CAMPAIGN_TILIXIAOHAO", consume()));
    // A hero who follows another in the tower sees the button grey, as the start is up to the
    // leader.
    elem("fight").setGrey(isSkyTower() && TeamSystem::getInstance().follows(ConfigTeamStatus::ACTIVITY_1));
    showSweep();
    showFirstPlayer();
  }

  // Shows what else can be won here: for three stars, or for the first victory.
  bool showFirstPrize() {
    // Both prizes can be open at once, and the stars come second and win: an unbeaten stage with a
    // star prize shows that one, not the prize for the first victory. A beaten stage with three
    // stars shows no box.
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    std::optional<Prize> prize;
    const char* titleKey = "FIRST_PASS_PRIZE";
    if (!other && !campaign.isCampaignPass(stage()->Id)) prize = campaign.getChampionFirstPrize(stage()->Id);
    if (!other && !stage()->starItem.empty() && campaign.getCampaignStarLevel(stage()->Id) < 3) {
      // Only the first of the star prizes fits into the box.
      prize = stage()->starItem.front();
      titleKey = "CAMPAIGN_SANXINGJIANGLI";
    }
    elem("first_box").setVisible(bool(prize));
    if (!prize) return false;
    elem("first_title").setTitle(Localize_cns(titleKey));
    elem("first_name").setTitle(ItemSystem::getInstance().getItemName(prize->entry));
    // A single item goes without a number. The empty text also removes the count of a prize shown
    // before.
    elem("first_count").setTitle(prize->count > 1 ? countText(prize->count) : "");
    elem<ItemIcon>("first_icon").show(prize->entry, prize->quality);
    elem("first_frame").setImage(qualityLook(prize->quality).frame);
    return true;
  }

  // Also called alone when the hero or his items change, so it must not depend on the rest of
  // refresh. The return keeps sweepRefusal() from reading a stage that another fight need not
  // have.
  void showSweep() {
    for (const char* name : {"MOP_UP", "MOP_UP_bg", "ticket"}) elem(name).setVisible(!other);
    if (other) return;
    elem("MOP_UP").setGrey(sweepRefusal());
    elem("ticket").setTitle(Localize_cns("SWEEP_TITLE_COUNT") +
                            std::to_string(ItemSystem::getInstance().ItemCount(SAODANG)));
  }

  void showFirstPlayer() {
    const StageFirst* first = other ? nullptr : CampaignSystem::getInstance().getFirstPass(stage()->Id);
    // A campaign stage has the button at all times, the tower once somebody has been first on the
    // floor, and a pet task never.
    const bool hasVideo = !other || (isSkyTower() && !other->firstPlayer.empty());
    elem("video").setVisible(hasVideo);
    // In the tower the button is grey but enabled, so that a press gets the tip in onWatchVideo.
    // On a campaign stage that nobody has beaten it is disabled as well.
    elem("video").setEnabled(first || isSkyTower());
    elem("video").setGrey(!first);
    // Beside the button the text must end before x 366, and 24 + 330 = 354 does. Without the
    // button it may run on to 24 + 490 = 514.
    elem("fast_pass_player").setSize(hasVideo ? 330 : 490, 44);
    // The text is read as markup, so names of players are escaped, or a "<" in a name would be
    // taken for a tag.
    AddRdContent(elem<RichDisplayer>("fast_pass_player"),
                 isSkyTower()  ? firstOfFloor()
                 : isPetTask() ? ""
                 : first       ? Localize_cns("FAST_PASS_PALYER", XmlConverter::escape(first->name))
                               : firstPrizeOfServer(),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
  }
  // Names the prize that still waits for the first on the server. A prize of 0 counts as none, and
  // the line then says that nobody has been first.
  std::string firstPrizeOfServer() const {
    const int diamonds = CampaignSystem::getInstance().getCampaignServerFirstPrize(stage()->Id);
    return diamonds ? Localize_cns("FAST_PASS_PALYER_PRIZE", diamonds)
                    : Localize_cns("FAST_PASS_PALYER", Localize_cns("NONE"));
  }
  // Three cases in order: somebody was first, no prize is set, or the prizes are listed.
  std::string firstOfFloor() const {
    if (!other->firstPlayer.empty()) return Localize_cns("FAST_PASS_PALYER", XmlConverter::escape(other->firstPlayer));
    if (other->firstPrizes.empty()) return Localize_cns("NO_FIRST_PRIZE");
    std::string text;
    // Stops at FIRST_PRIZES or at the end of a shorter list: of five prizes the first three are
    // named, with a comma before the second and the third.
    for (size_t i = 0; i < std::min(FIRST_PRIZES, other->firstPrizes.size()); ++i) {
      const auto& [entry, count, quality] = other->firstPrizes[i];
      text += (i ? "," : "") +
              (entry == DIAMONDS ? Localize_cns("JING_SHI")
               : entry == COINS  ? Localize_cns("JINBI")
                                 : ItemSystem::getInstance().getItemName(entry)) +
              countText(count);
    }
    return Localize_cns("FIRST_PASS_SERVER_GET") + text;
  }

  // Whoever leads the team from now on begins in the hall of the tower.
  void onTeam() {
    const TeamSystem& team = TeamSystem::getInstance();
    // leads takes its new value before anything else happens, so one change of leader is acted on
    // once. Leaving needs all three: the tower, a team that still exists, and a hero who has just
    // gained or lost the lead. Other news just redraws.
    const bool led = std::exchange(leads, team.isCaptain());
    isSkyTower() && team.isHaveTeam() && led != leads ? closeWnd() : refresh();
  }

  void onCombinedSkillUpdate(const LineupSkills& change) {
    if (!isPetTask() && change.queueType == queue()) refresh();
  }

  // --- what the player does

  void closeWnd() override {
    // The tower's caller decides what follows its screen. Otherwise the window folds back into its
    // button if it came from one, and that action ends in popShowWnd. Without one, popShowWnd is
    // called directly.
    if (isSkyTower()) return other->back();
    unfold ? unfold->hideAction() : popShowWnd();
  }

  void onEmbattle() { isSkyTower() ? other->edit() : showEmbattleFrame(); }

  void onStartFight() {
    if (isSkyTower()) return other->fight();
    // The checks run from the lineup to the stamina to the advice, so advice is offered only for a
    // fight that could begin at once.
    if (!CampaignSystem::getInstance().isExsitArray(queue())) return tip("TEXT_TIPS_NO_PET");
    if (!canPay({{STAMINA, consume()}})) return;
    const FightAdvice* advice =
        CampaignSystem::getInstance().isCampaignPass(GATE_ADVICE) ? findFightAdvice(preview().camLevel) : nullptr;
    advice ? ask(*advice) : embattleFunc();
  }

  void embattleFunc() {
    // For a campaign stage only the request is sent, and the window stays open.
    if (!other) return Send<C2G_FIGHT_ENTER_CAMPAIGN>({.index = stage()->Id});
    // Copied because the call or the hiding may lead to forget(), which clears other and the
    // handler in it.
    const Handler<> fight = other->fight;
    fight();
    hideWnd();
  }

  // The advice is held by reference until the player answers, so it must outlive the dialog and
  // may not be a local copy of the caller's.
  void ask(const FightAdvice& advice) {
    MsgSystem::AddDialogMsgList({.msg = Localize_cns(advice.textKey),
                                 .answer = {[this, &advice](bool yes) { yes ? goFor(advice) : embattleFunc(); }, this},
                                 .onDialogShow = {[](ConfirmFrame& question) {
                                   question.setOkText(Localize_cns("TASK_EDIT_NODE_OPTION_CONFIRM"));
                                   question.setCancelText(Localize_cns("FRAME_TIPS_BTN_FIGHT"));
                                 }},
                                 .noActs = true});
  }

  void goFor(const FightAdvice& advice) {
    // Set before leaveFor, because a window shown during that call already reaches checkByShow.
    tookAdvice = true;
    leaveFor(advice.window, advice.go);
  }
  // A player who has taken advice looks for what he lacks without this window and the chapter map. Both come back at
  // the end of his search.
  void checkByShow(const UIShowEvent& shown) {
    // Waits for one particular window and compares its class name as text. Other windows leave
    // tookAdvice set, so the wait goes on past them.
    if (!tookAdvice || std::string_view(shown.window->classname()) != "FunTipsFrame") return;
    tookAdvice = false;
    // Must exist before hideWnd is called, and lives until the end of the method, so it covers the
    // hiding.
    const SettingAside keeps({"CopyCardFrame", classname()});
    if (isVisible()) hideWnd();
  }

  // Gives the reason against a sweep, or null. A boss's stage needs three stars and any other just
  // one: with two stars a boss is refused, while an ordinary stage may be swept.
  const char* sweepRefusal() const {
    const int stars = CampaignSystem::getInstance().getCampaignStarLevel(stage()->Id);
    if (stage()->isBoss()) return stars < 3 ? "SWEEP_NEEDS_STARS" : nullptr;
    return stars < 1 ? "SWEEP_NEEDS_VICTORY" : nullptr;
  }
  void onClickSweep() {
    if (const char* why = sweepRefusal()) return tip(why);
    // The stamina is checked before the tickets, so a player who lacks both hears about the
    // stamina first. One sweep must be affordable for the next window to open.
    if (canPay({{STAMINA, consume()}}) && hasSweepTickets(1)) showWeapConfirmFrame(stage()->Id, consume());
  }

  void onWatchVideo() {
    if (isSkyTower()) return tip("NO_VIDEO_OF_TOWER");
    if (const StageFirst* first = CampaignSystem::getInstance().getFirstPass(stage()->Id))
      GetFightVideo(first->videoId, first->roleId);
  }

  // A battle brings back what it has hidden. Who fought goes on where he came from, and who watched or climbs the tower
  // here.
  void onFightBegin() {
    if (!isSkyTower() && !FightSystem::getInstance().isFightVideo()) WngMrg::getInstance().removeShowStatck(*this);
  }

  std::optional<OtherFight> other;  // nothing: a stage of the campaign
  bool leads = false;               // the hero leads his team
  bool tookAdvice = false;
  // Set only by openOutOf. Empty means that there is no button to fold back into.
  Own<FrameExplodeAction> unfold;
};

REGISTER_WND(CampaignInfoFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showCampaignInfoFrame(BaseWnd& map, Control& button) { windowOf<CampaignInfoFrame>().openOutOf(map, button); }
void showCampaignInfoFrame(OtherFight fight) { windowOf<CampaignInfoFrame>().showCampaignFrame(std::move(fight)); }
