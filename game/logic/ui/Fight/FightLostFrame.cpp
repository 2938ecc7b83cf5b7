// The end of a lost battle: what went wrong, and where the lineup gets stronger.

#include "game/logic/ui/Fight/FightLostFrame.h"

#include <algorithm>

#include "engine/stage/Stage.h"
#include "game/logic/activity/SkyTower.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fight/GetStronger.h"
#include "game/logic/ui/Fight/ResultWnd.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

constexpr int BUBBLE_MS = 500, ADVICE = 4, IN_A_ROW = 6;
// The two places of the return button: in the middle when it stands alone, on the right when the
// first pass bar needs the room.
constexpr float CELL_W = 99, CELL_H = 100, RETURN_MIDDLE = 266, RETURN_RIGHT = 524;

// onShow() fixes the stage and the speaker once, while refresh() can run again without changing
// them. The ways out that leave the battle pass through leaveAnd(), which puts off what is to be
// opened until the battle has ended. The caller's param and recall last for one showing only.
struct FightLostFrame final : ResultWnd {
  FightLostFrame() : ResultWnd(Ending::Defeat) {}

  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true);
    // The area for the ways holds two rows of six cells; refresh() places the buttons in it.
    CreateElem({
        area("backdrop", {0, 0, 640, 960}).filled({24, 8, 14, 236}),
        picture("glass", "suiBoLi", {90, 20, 460, 330}),
        picture("defeat", "shiBai", {130, 24, 380, 74}),
        figure("viewer", {330, 110, 290, 230}),
        area("bubble", {24, 214, 330, 120}).onPanel("duiHuaZiJi"),
        richText("tip", {16, 14, 280, 92}).in("bubble"),
        richText("header", {20, 352, 600, 32}),
        area("ways", {23, 392, IN_A_ROW * CELL_W, 2 * CELL_H}),
        panel("advice_bg", "xinXiDi", {20, 604, 600, 204}),
        picture("mark", "ganTanHao", {20, 16, 30, 30}).repeated(ADVICE, 1, {0, 46}).in("advice_bg"),
        label("advice", "ht_18_lc", {44, -4, 410, 38}).fits().in("mark").says("FIGHT_LOST_TIPS#"),
        panel("firstPass", "tiao", {20, 852, 440, 76}),
        label("firstPass_title", "ht_18_lc", {18, 8, 250, 60}).fits().in("firstPass"),
        button("video", "anNiu7_default", {284, 4, 146, 68}, &FightLostFrame::onClickVideoBtn)
            .in("firstPass")
            .says("SEE_VIDEO"),
        button("playerInfo", "anNiu2_default", {20, 856, 200, 74}, &FightLostFrame::onClickPlayerInfo)
            .says("WANJIAXINXI"),
        button("return", "anNiuFanHui_default", {RETURN_MIDDLE, 846, 107, 88}, &FightLostFrame::onReturn),
    });
    addTitledButton(*mRootFrame, "record", "anNiu_jiLu", "CHAMPION_RECODE_DLG_TITLE", {524, 660, 70, 70},
                    {&FightLostFrame::showRecord, this});
    // The handlers keep a reference to the way, so the list must stay in place as long as the
    // buttons do. The title key is also the button's name, by which refresh() finds it, and so it
    // must differ from way to way.
    for (const WayToGetStronger& way : waysToGetStronger()) {
      Button& button = addTitledButton(elem("ways"), way.titleKey, way.image, way.titleKey, {14, 0, 70, 70},
                                       {[this, &way] { leaveFor(way); }, this}, CELL_W);
      button.child("title")->setFont("ht_16_cc_stroke");  // the buttons stand close together
      addRedDot(button);
    }
    elem<RichDisplayer>("header").setCentred(true, false);
    whileShown(CAMPAIGN_FIRST_PASS_UPDATE, &FightLostFrame::onFirstPassUpdate);
    bubble = make<TimerAction>(elem("bubble"), BUBBLE_MS, Handler<>{[this] { elem("bubble").setVisible(true); }, this});
  }

  bool hasSubject() const override { return param.fightType != FIGHT_TYPE_NONE; }

  void onShow() override {
    ResultWnd::onShow();
    // Kept for later, because the answer about the first pass comes as an event and is compared
    // with it. showSpeaker() reads it too and has to come after.
    stage = FightSystem::getInstance().getCurFightType().stage;
    showSpeaker();  // nobody else takes his place while he speaks
    GameSound::playEffect("effect_fail");
  }

  void onHide() override {
    ResultWnd::onHide();
    param = {};
    // A handler given for this defeat must not be told about the next one.
    recall = {};
  }

  void refresh() override {
    AddRdContent(elem<RichDisplayer>("header"), Localize_cns("ZHANLITISHENGTIPS"));
    int shown = 0;
    for (const WayToGetStronger& way : waysToGetStronger()) {
      Control& button = *elem("ways").child(way.titleKey);
      // Which ways are offered depends on the kind of battle.
      button.setVisible(way.check(param.fightType));
      if (!button.isVisible()) continue;
      // canNow may be empty; such a way never gets its mark.
      button.child("btnTips")->setVisible(way.canNow && way.canNow());
      // Hidden ways take no cell, so the visible ones close up. The eighth has shown = 7 and
      // stands at x = 14 + 99 = 113, y = 100, the second place of the second row.
      button.setPos(14 + CELL_W * float(shown % IN_A_ROW), CELL_H * float(shown / IN_A_ROW));
      ++shown;
    }
    elem("playerInfo").setVisible(param.fightType == FIGHT_TYPE_CHAMPION);
    const StageFirst* pass = CampaignSystem::getInstance().getFirstPass(stage);
    // An empty StageFirst has no name, and that hides the bar.
    showFirstPass(param.fightType == FIGHT_TYPE_COMMON && pass ? *pass : StageFirst{});
    awaitTeam();
  }

  // One of the hero's pets that fought speaks, or the hero himself.
  void showSpeaker() {
    const PetSystem& pets = PetSystem::getInstance();
    std::vector<const PetTemplate*> fought;
    // Others may fight on the left as well; only kinds that the hero owns are taken.
    for (const FightActor& actor : GetFightActorList())
      if (actor.getSide() == FIGHT_LEFT && pets.getPetInfoEntry(actor.entry()))
        fought.push_back(pets.config(actor.entry()));
    // The server's time picks the speaker: at 1003 with three pets, 1003 % 3 = 1 takes the second.
    const PetTemplate* speaker = fought.empty() ? nullptr : fought[size_t(GetServerTime()) % fought.size()];
    auto& viewer = elem<ActorViewer>("viewer");
    viewer.clear();
    viewer.add(speaker ? speaker->model : heroArt(GetHeroProperty(HERO_MODEL))).scale = 1.7f;
    // Only now, after the hero's own figure is in the viewer, is a template sought for his words.
    // It may be missing, and the tip is then empty unless the stage has one.
    if (!speaker) speaker = pets.config(int(GetHeroProperty(HERO_MODEL)));

    const CampaignStage* lost = CampaignSystem::getInstance().config(stage);
    // The stage's own advice goes before that of the speaker.
    const std::string tip = lost && !lost->lostTips.empty() ? lost->lostTips : speaker ? speaker->lostTips : "";
    AddRdContent(elem<RichDisplayer>("tip"), tip, {.default_color = "black"});
    // Measured after the text is in place. A text 40 high gives a bubble of 68; very short ones
    // get 50 and long ones stop at 120.
    elem("bubble").setSize(330, std::clamp(elem<RichDisplayer>("tip").textSize().h + 28, 50.f, 120.f));
    elem("bubble").setVisible(false);
    bubble->run();
  }

  void showFirstPass(const StageFirst& pass) {
    first = pass;
    const bool known = !pass.name.empty();
    elem("firstPass").setVisible(known);
    elem("firstPass_title").setTitle(Localize_cns("FAST_PASS_PALYER", pass.name));
    // The bar reaches from 20 to 460 and would lie under the button in the middle, which begins at
    // 266.
    elem("return").setPos(known ? RETURN_RIGHT : RETURN_MIDDLE, elem("return").y());
  }
  void onFirstPassUpdate(const StageFirst& pass) {
    // An answer can arrive for a stage other than the one just lost.
    if (pass.campaignId == stage) showFirstPass(pass);
  }

  // A team that goes on by itself takes the hero along.
  void awaitTeam() {
    const bool climbs = param.fightType == FIGHT_TYPE_DAILY && TeamSystem::getInstance().isHaveTeam();
    if (climbs || isTeamActivity()) goOnSoon({&FightLostFrame::onReturn, this});
  }
  // While the closing timer runs, a member of a team can't leave by hand; leaveAnd() then does
  // nothing.
  bool cannotClickReturn() const { return closing.isLive() && TeamSystem::getInstance().isHaveTeam(); }

  void onReturn() {
    leaveAnd({[] {}});
  }

  // What is opened before the battle has ended is hidden with it.
  void leaveAnd(Handler<> open) {
    if (cannotClickReturn()) return;
    // The kind of battle is copied into the handler, because hiding the window clears param.
    // Inside the tower the floor is entered first, and what was asked for opens on top of it.
    FightSystem::getInstance().addEndFightHandler({[open, isFloor = param.fightType == FIGHT_TYPE_DAILY] {
      const SkyTower& tower = GetActivity<SkyTower>();
      if (isFloor && tower.isInside()) tower.enterFloor();
      open();
    }});
    leave();
  }

  void onClickVideoBtn() {
    // Without a video id the button does nothing. The record is copied, since first can change
    // before the battle has ended.
    if (first.videoId) leaveAnd({[video = first] { GetFightVideo(video.videoId, video.roleId); }});
  }

  void onClickPlayerInfo() {
    const BattleLeader* enemy = FightSystem::getInstance().getPlayerInfo();
    // The rival's details may be missing; the player is then told so, and this window stays as it
    // is.
    enemy ? showRival(enemy->roleId, enemy->power) : tip("CHAMION_PLAYER_OFFLINE");
  }

  void leaveFor(const WayToGetStronger& way) {
    // recall is copied because onHide() empties it before this handler may run. It learns the name
    // of the window just before that window is opened.
    leaveAnd({[&way, told = recall] {
      told(way.window);
      way.open();
    }});
  }

  int stage = 0;
  // What the bar shows at present, and where the video button takes its ids from.
  StageFirst first;
  Handler<const std::string&> recall;
  Own<TimerAction> bubble;
};

REGISTER_WND(FightLostFrame, {.init = true});

}  // namespace

// Has to be called anew for each defeat, as the window forgets the handler when it is hidden.
void addReCallHandler(Handler<const std::string&> recall) { windowOf<FightLostFrame>().recall = std::move(recall); }
