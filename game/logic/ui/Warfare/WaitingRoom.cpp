/*
 * Runs the wait before each match: shows it, opens the lineup editor, sends the chosen pets and
 * takes the hero out when his tournament is over. The match in own().prepare drives refresh(),
 * which calls the derived showMatch() and then decides about the editor. Changes of the tournament
 * come through onDetail(), even while the room is hidden. Leaving goes by dismiss() at home and by
 * leave() for the tournament of all servers.
 */
#include "game/logic/ui/Warfare/WaitingRoom.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Campaign/EndLineup.h"

void WaitingRoom::init() { RegisterEvent(WARFARE_DETAIL, &WaitingRoom::onDetail, this); }
// The room holds back while the opening window is still on the screen, even if the match is
// already known.
bool WaitingRoom::hasSubject() const { return own().prepare && !WngMrg::getInstance().isVisible("WarfareOpenFrame"); }

void WaitingRoom::onHide() {
  edited_ = false;
  lastRound_ = 0;
  endLineup();  // the game waits for nobody
  BaseWnd::onHide();
}

void WaitingRoom::onDetail() {
  // Both ways out are handed to the fight system as handlers for the end of a fight, not called
  // here.
  const bool isOver = own().stage() != BISAI && kind() == WARFARE_GLOBAL && IsInGlobalActvity(GLOBAL_WUDOU);
  if (isOver) FightSystem::getInstance().addEndFightHandler({&WaitingRoom::leave, this});
  if (kind() != WARFARE_GLOBAL && isOut()) FightSystem::getInstance().addEndFightHandler({&WaitingRoom::dismiss, this});
  if (isVisible()) refresh();
}
void WaitingRoom::dismiss() {
  if (!own().isInside()) return;
  // Both onDetail() and refresh() can lead here; the flag keeps the tip to one until a match is
  // shown again.
  if (!std::exchange(toldOut_, true)) tip("WARFARE_YIBEITAOTAI");
  own().leave();
}
void WaitingRoom::leave() {
  own().leave();
  if (IsInGlobalActvity(GLOBAL_WUDOU)) CrossServer::getInstance().goHome();
}

bool WaitingRoom::isChampion() const {
  // More than half of the final's games: of 5, that is 5 / 2 = 2, so it takes a third win.
  return !isOut() && own().prepare->matchRound == MATCH2 && own().prepare->myWinCount > gamesOf(MATCH2) / 2;
}
WarfareSide WaitingRoom::self() const {
  if (kind() == WARFARE_TEAM) return own().prepare->self;
  const int64_t id = GetHeroProperty(HERO_ID);
  return {.id = id,
          .members = {{.id = id, .name = GetHeroProperty(HERO_NAME), .level = int32_t(GetHeroProperty(HERO_LEVEL))}}};
}
std::string WaitingRoom::title() const {
  const int round = own().prepare->matchRound;
  // The number doubles with each step of the round: a value of 4 gives 1 << 2 = 4.
  return round >= MATCH4 && round <= MATCH8 ? Localize_cns("WARFARE_ZHENGJUECHU", 1 << (round - 2)) : roundName(round);
}
const char* WaitingRoom::words() const {
  return isOut()        ? "WARFARE_YIBEITAOTAI"
         : isChampion() ? "WARFARE_CHAMPION"
         : isPending()  ? "WARFARE_CHAOSHIJINGGAO"
                        : of("WARFARE_DENGDAIZHUNBEI", "WARFARE_DENGDAIZHUNBEI", "WARFARE_DENGDAIZHUNBEI1");
}

// The lineup editor opens by itself once for each showing; later it is only brought up to date, if it is still there.
void WaitingRoom::refresh() {
  if (!own().prepare) return;
  if (kind() != WARFARE_GLOBAL && isOut()) return dismiss();  // also when a late answer has opened it again
  toldOut_ = false;
  showMatch(*own().prepare);
  if (kind() != WARFARE_TEAM) elem("ready").setGrey(!isPending());
  if (!waits() || kind() == WARFARE_TEAM) return;
  // Returns before lastRound_ is touched, so a new round is still noticed once that window has
  // gone.
  if (kind() == WARFARE_GLOBAL && WngMrg::getInstance().isVisible("GemPetArrayFrame")) return;
  const bool isNew = becomes(lastRound_, own().prepare->matchRound);
  // A hero who is not ready gets the editor. One who is ready is left alone, unless a new round
  // begins after the editor has been there.
  if ((isNew && edited_) || !own().prepare->isReady) editLineup(edited_);
}

void WaitingRoom::onClickReady() { isPending() ? editLineup(false) : tip("WARFARE_DENGDAIZHUNBEI2"); }
void WaitingRoom::editLineup(bool refreshes) {
  edited_ = true;
  // The editor works on a copy filled up to PET_COUNT places; the match changes only on
  // confirmation. Callers must have made sure that there is a match.
  auto lineup = std::make_shared<Lineup>(own().prepare->queue.begin(), own().prepare->queue.end());
  lineup->resize(PET_COUNT);
  showEmbattleFrame(lineup,
                    {.confirmCallback = {&WaitingRoom::sendPrepareQueue, this},
                     .generalStateCallback = {[this](int pet) { return isPetFightAble(pet); }, this},
                     .endTime = own().prepare->leftTime},
                    Localize_cns("WARFARE_BUZHENTISHI"), refreshes);
}
void WaitingRoom::sendPrepareQueue(BattleQueueType, const Lineup& array, bool) {
  std::vector<WarfarePet> queue;
  // Places count from 1 and empty ones are left out: {7, 0, 9} is sent as 7 at place 1 and 9 at
  // place 3.
  for (size_t i = 0; i < array.size(); ++i)
    if (array[i]) queue.push_back({int32_t(i) + 1, array[i]});
  if (own().prepare) own().prepare->queue.assign(array.begin(), array.end());  // should he look again before the answer
  kind() == WARFARE_GLOBAL ? Send<C2G_WUDOUSERVER_SET_READY>({queue}) : Send<C2G_WUDOU_SET_READY>({queue});
}
PetState WaitingRoom::isPetFightAble(int pet) {
  return own().prepare ? stateOfWounded(own().prepare->tears, pet) : PetState{};
}
