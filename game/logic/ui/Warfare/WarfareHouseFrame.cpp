#include "engine/stage/Stage.h"
#include "game/logic/fight/FightEvents.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Campaign/EndLineup.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"

namespace {

constexpr int SIDES = 2, PLACES = 3, MARKS = 3;

// Where a fighter, or a team, waits for each of its matches. It comes by itself, and only who is out can leave it.
struct WarfareHouseFrame final : WarfareWnd<BaseWnd> {
  void init() override {
    RegisterEvent(WARFARE_STAGE_UPDATE, &WarfareHouseFrame::onWarfareStageUpdate, this);
    if (kind() == WARFARE_GLOBAL) RegisterEvent(HERO_ENTER_GAME, &WarfareHouseFrame::onArrival, this);
  }
  bool hasSubject() const override { return own().prepare && !WngMrg::getInstance().isVisible("WarfareOpenFrame"); }

  void onLoad() override {
    buildScreen("WARFARE_TITLE", Layer::Top);
    const bool isTeam = kind() == WARFARE_TEAM;
    const float high = isTeam ? 170 : 420;
    CreateElem({
        control<UIChatViewer>("chat", {60, 66, 520, 44}),
        panel("round_bg", "zhiTiao", {120, 118, 400, 50}),
        label("round", "ht_26_cc_stroke", {120, 118, 400, 50}).colour("gold"),
        panel("left", "tips", {16, 180, 250, high}).repeated(isTeam ? PLACES : 1, 1, {0, 178}),
        panel("right", "tips", {374, 180, 250, high}).repeated(isTeam ? PLACES : 1, 1, {0, 178}),
        picture("versus", "VS", {266, 330, 108, 60}),
        label("score", "ht_28_cc_stroke", {266, 390, 108, 50}),
        picture("won", "bwdh_wlDi", {266, 450, 34, 34}).repeated(SIDES * MARKS, MARKS, {36, 44}),
        panel("state", "zhiTiao", {40, 718, 560, 48}),
        control<TimeLeft>("time", {40, 718, 560, 48}).inFont("ht_22_cc_stroke").colour("lime"),
        richText("tips_rd", {40, 772, 560, 60}).untouched(),
        button("ready", "anNiu15_default", {190, 850, 260, 86}, &WarfareHouseFrame::onClickReady)
            .says("WARFARE_ZHANDOUZHUNBEI"),
    });
    for (const char* side : {"left", "right"}) {
      const std::string name(side);
      CreateElem({
          figure(name + "_figure", {25, isTeam ? 0.f : 60.f, 200, isTeam ? 120.f : 240.f}).in(name).untouched(),
          label(name + "_name", "ht_20_cc_stroke", {5, high - 58, 240, 30}).in(name).untouched(),
          label(name + "_level", "ht_18_cc", {5, high - 30, 240, 24}).in(name).colour("navajowhite").untouched(),
          picture(name + "_ready", "zhunBei", {196, 10, 44, 44}).in(name).untouched(),
      });
      for (int i = 0; i < (isTeam ? PLACES : 1); ++i)
        elem(name, i).on(MOUSE_UP,
                         {[this, i, isLeft = name == "left"](const GuiArgs&) { onClickIcon(isLeft, i); }, this});
    }
    elem<RichDisplayer>("tips_rd").setCentred(true, true);
    refreshOn(WARFARE_PREPARE);
  }

  void onHide() override {
    edited = askedToLeave = false;
    lastRound = 0;
    endLineup();  // the game waits for nobody
    BaseWnd::onHide();
  }

  // --- it comes and goes

  void onWarfareStageUpdate() {
    const bool isOver = own().stage() != BISAI && kind() == WARFARE_GLOBAL && IsInGlobalActvity(GLOBAL_WUDOU);
    if (isOver) FightSystem::getInstance().addEndFightHandler({&WarfareHouseFrame::leave, this});
    if (!isVisible()) return;
    refresh();
    if (own().detail->isFailWar && !std::exchange(askedToLeave, true))
      ask(Localize_cns("WARFARE_LEAVE"), {&WarfareHouseFrame::leave, this});
  }
  void leave() {
    own().leave();
    if (IsInGlobalActvity(GLOBAL_WUDOU)) CrossServer::getInstance().goHome();
  }
  void closeWnd() override { leave(); }
  void onArrival() {
    if (IsInGlobalActvity(GLOBAL_WUDOU)) own().askForPrepare();
  }

  // --- what it shows

  void refresh() override {
    if (!own().prepare) return;
    const G2C_WUDOU_PREPARE& match = *own().prepare;
    const bool isOut = own().detail && own().detail->isFailWar, isGlobal = kind() == WARFARE_GLOBAL;
    const bool hasWon = !isOut && match.myWinCount > gamesOf(match.matchRound) / 2;
    elem("return").setVisible(isOut);
    elem("ready").setVisible(!isOut && !hasWon);
    elem("ready").setTitle(Localize_cns(isGlobal && match.isReady ? "GLOBAL_YIZHUNBEI" : "WARFARE_ZHANDOUZHUNBEI"));
    elem("round").setTitle(roundName(match.matchRound));
    fill("left", match.self, match.isReady);
    fill("right", match.target, match.targetReady);
    const bool hasScore = match.myWinCount || match.emWinCount;
    elem("score").setVisible(hasScore && !isGlobal);
    elem("score").setTitle(std::to_string(match.myWinCount) + " : " + std::to_string(match.emWinCount));
    for (int i = 0; i < SIDES * MARKS; ++i) {
      elem("won", i).setVisible(isGlobal && gamesOf(match.matchRound) > 1);
      elem("won", i).setImage(i % MARKS < (i < MARKS ? match.myWinCount : match.emWinCount) ? "bwdh_sheng"
                                                                                            : "bwdh_wlDi");
    }
    const bool isChampion = hasWon && match.matchRound == MATCH2;
    const bool counts = waits() || (hasWon && !isChampion && GetServerTime() < match.leftTime);
    elem("state").setVisible(counts);
    elem<TimeLeft>("time").show(
        [hasWon, round = roundName(match.matchRound)](int64_t left) {
          return hasWon ? Localize_cns("WARFARE_NEXT_ROUND", clockText(left))
                        : Localize_cns("WARFARE_DAOJISHI1", clockText(left), round);
        },
        counts ? std::optional(match.leftTime) : std::nullopt);
    AddRdContent(elem<RichDisplayer>("tips_rd"),
                 Localize_cns(isOut        ? "WARFARE_YIBEITAOTAI"
                              : isChampion ? "WARFARE_CHAMPION"
                              : hasWon     ? "WARFARE_WON"
                              : waits()    ? "WARFARE_CHAOSHIJINGGAO"
                                           : "WARFARE_DENGDAIZHUNBEI"),
                 {.defalut_font = "ht_20_cc", .default_color = "navajowhite"});
    if (waits() && kind() != WARFARE_TEAM) offerLineup(match);
  }

  void fill(const std::string& name, const WarfareSide& side, bool isReady) {
    for (int i = 0; i < (kind() == WARFARE_TEAM ? PLACES : 1); ++i) {
      const WarfareMember* member = size_t(i) < side.members.size() ? &side.members[size_t(i)] : nullptr;
      elem(name + "_name", i).setTitle(member ? member->name : Localize_cns("WARFARE_WEIDAOWEI"));
      elem(name + "_level", i).setTitle(member ? levelText(member->level) : "");
      elem(name + "_ready", i).setVisible(member && isReady);
      auto& figure = elem<ActorViewer>(name + "_figure", i);
      figure.clear();
      if (!member) continue;
      const PetTemplate* pet = PetSystem::getInstance().config(member->body);
      const bool isHero = member->id == GetHeroProperty(HERO_ID);
      if (!isHero && !pet) continue;
      Actor& actor = figure.add(isHero ? heroArt(GetHeroProperty(HERO_MODEL)) : pet->model);
      actor.scale = kind() == WARFARE_TEAM ? 0.9f : 1.8f;
      actor.direction = name == "left" ? 2 : 6;
    }
  }

  void onClickIcon(bool isLeft, int place) {
    if (!own().prepare) return;
    const auto& members = (isLeft ? own().prepare->self : own().prepare->target).members;
    if (size_t(place) < members.size()) UI_OpenPlayerInfoFrameByInfo(members[size_t(place)].id);
  }

  // --- the lineup

  // What is known after a game may still be what was known before it.
  bool waits() const { return own().prepare && own().prepare->isWait && GetServerTime() < own().prepare->leftTime; }

  // The editor opens by itself once for each showing; later it is only brought up to date, if it is still there.
  void offerLineup(const G2C_WUDOU_PREPARE& match) {
    const bool isNew = becomes(lastRound, match.matchRound);
    if ((isNew && edited) || !match.isReady) editLineup(edited);
  }
  void onClickReady() {
    if (!waits()) return tip("WARFARE_DENGDAIZHUNBEI2");
    if (kind() != WARFARE_TEAM) return editLineup(false);
    showTeamMemberFrame(TeamStep{ConfigTeamStatus::ACTIVITY_TEAMWARFARE, BattleQueueType::Champion, {[] {
                                   Send<C2G_WUDOUTEAM_SET_READY>({1});
                                 }}});
  }
  void editLineup(bool refreshes) {
    edited = true;
    auto lineup = std::make_shared<Lineup>(own().prepare->queue.begin(), own().prepare->queue.end());
    lineup->resize(PET_COUNT);
    showEmbattleFrame(lineup,
                      {.confirmCallback = {&WarfareHouseFrame::sendPrepareQueue, this},
                       .generalStateCallback = {[this](int pet) { return isPetFightAble(pet); }, this}},
                      Localize_cns("WARFARE_BUZHENTISHI"), refreshes);
  }
  void sendPrepareQueue(BattleQueueType, const Lineup& array, bool) {
    std::vector<WarfarePet> queue;
    for (size_t i = 0; i < array.size(); ++i)
      if (array[i]) queue.push_back({int32_t(i) + 1, array[i]});
    kind() == WARFARE_GLOBAL ? Send<C2G_WUDOUSERVER_SET_READY>({queue}) : Send<C2G_WUDOU_SET_READY>({queue});
  }
  PetState isPetFightAble(int pet) {
    if (!own().prepare) return {};
    const auto* tear = findBy(own().prepare->tears, &G2C_WUDOU_PREPARE::Tear::entry, pet);
    if (!tear || tear->health > 0) return {};
    return {.enable = false, .message = Localize_cns("SKYTOWER_BUXIAJINZHI")};
  }

  bool edited = false;        // the editor has been there during this showing
  bool askedToLeave = false;  // each match of the others brings another update
  int lastRound = 0;
};

REGISTER_WND(WarfareHouseFrame, {.init = true});
REGISTER_WND_AS(WarfareHouseFrame, "WarfareTeamHouseFrame", {.init = true});
REGISTER_WND_AS(WarfareHouseFrame, "GlobalWarfareHouseFrame", {.init = true});

}  // namespace
