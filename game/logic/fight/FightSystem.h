#pragma once

#include <deque>
#include <map>
#include <memory>
#include <vector>

#include "game/logic/fight/FightActor.h"
#include "game/logic/fight/FightEvents.h"
#include "game/logic/role/Account.h"
#include "game/logic/scene/StateManager.h"
#include "launch/framework/Timer.h"

class Battle;
struct BattleTables;

struct CurFight {
  opFightType type = FIGHT_TYPE_NONE;
  int stage = 0;  // of a campaign fight
};

// What a fighter is casting right now.
struct ShowResult {
  int spellId = 0;
  bool prepares = false;  // the first blow has not fallen yet
  bool isSpellPrepare() const { return prepares; }
  bool isSpellInterval() const { return !prepares; }
};

// The battle that the player sees: live from the server, a replay, or one that the client runs by itself. All three
// play one record on one clock, with the events of FightEvents.h and FightShow.h.
class FightSystem : public OfAccount<FightSystem> {
 public:
  FightSystem();

  // --- which battle, and where it stands. All of it lasts until the player has left the result.
  bool isFight() const { return how_ != How::None; }
  CurFight getCurFightType() const { return {record_.type, record_.stage}; }  // the last one's after a battle
  int getCurFightTime() const { return int(clock_); }                         // the battle clock, in milliseconds
  fightSide getSelfFightSide() const { return FIGHT_LEFT; }
  bool isFightVideo() const { return how_ == How::Video; }
  bool isClientFighting() const { return how_ == How::Client; }
  bool isFightEnding() const { return phase_ >= Phase::Ends; }                  // it takes no command any more
  bool isShowingFight() const { return isFight() && phase_ == Phase::Fights; }  // skill presses count
  bool isPauseSkill() const;                                                    // somebody casts an ultimate
  bool isFightSuspending() const { return suspended_; }
  double getPace() const;

  // --- what the player does. Each goes to the server, or to the client's own battle.
  void castUltimate(int combatId);                            // C2G_FIGHT_CMD
  void castAssist(int skillId);                               // C2G_FIGHT_ASSIST_SKILL
  void castSpirit(int skillId, std::vector<int> targetList);  // C2G_FIGHT_SPIRIT_SKILL
  void fastEnd();                                             // C2G_FIGHT_FAST_END
  void forceEndFight();                                       // that, and the end of a replay
  void suspendFightShow(bool suspend) { suspended_ = suspend; }
  bool isAutoShowSkill() const { return auto_ || record_.type == FIGHT_TYPE_CHAMPION; }
  void setAutoShowSkill(bool cast) { auto_ = cast; }  // follows CampaignSystem::setAutoFight
  void setDelayPacket(bool delay);                    // what the server sends waits
  void addEndFightHandler(Handler<> action);          // at once when no battle runs

  // --- what there is to read
  const std::vector<FightActor>& actors() const { return actors_; }
  const BattleRecord& record() const { return record_; }  // as far as it is known
  std::optional<ShowResult> getShowResult(int combatId) const;
  bool hasJustOrdered(int combatId) const;
  bool canAskForUltimate(int combatId) const;          // nothing known speaks against it, and none is on its way
  std::vector<int> getAltemateList() const;            // the reserves that wait, by place; 0: none
  int getFunnalPoint() const { return energy_; }       // of the player's wings
  const BattleLeader* getPlayerInfo() const;           // the opponent; nothing when he is no player
  std::vector<std::string> getFightRecord() const;     // lines of the battle's log, marked up
  std::pair<int64_t, int64_t> getFightDamage() const;  // of the left side, of the right one
  int lastVideoId() const { return result_.videoId; }  // the replay of the player's own last battle

  // --- begins. A battle that still runs ends first.
  void beginClientFight(BattleRecord begun, FightResult param);  // who fights, and what the result screen shows
  void playVideo(BattleRecord record);

  void receive(const G2C_FIGHT_BEGIN& message);
  void receive(const G2C_FIGHT_EVENTS& message);
  void receive(const G2C_FIGHT_RESULT& message);

 protected:
  void destory() override;

 private:
  enum class How { None, Live, Video, Client };
  enum class Phase {
    Comes,  // all take their places
    Fights,
    Ends,  // it is decided, and takes no command any more
    Over   // nothing more is played
  };
  void goOn(Phase to) { phase_ = std::max(phase_, to); }
  void begin(How how, BattleRecord record);
  void tick(double milliseconds);
  double fightOn(double to);
  bool isForsaken() const;
  void giveUp();
  void fetchMore();
  void tellToWait();
  void tellSilence();
  void endWait();
  void play(const BattleEvent& event);
  void change(const BattleEvent& event);  // what the event does to the battle, and to its target
  void announce(const BattleEvent& event);
  void announceCast(const BattleEvent& event, const FightActor* actor);
  void skipToEnd();
  void showEnd(int cheering);
  void showResult();
  void awaitResult();
  void leave();
  FightActor* find(int combatId);

  How how_ = How::None;
  Phase phase_ = Phase::Comes;
  int battle_ = 0;  // which one, so that nothing of one ends the next
  BattleRecord record_;
  std::vector<FightActor> actors_;
  std::unique_ptr<Battle> own_;  // that the client fights by itself
  G2C_FIGHT_RESULT result_;
  std::vector<Handler<>> waiting_;  // for the end
  state_type stateBefore_ = NO_STATE;

  // What has been played.
  double clock_ = 0;
  size_t next_ = 0;                        // the first event of the record that has not
  BattleEvent cast_;                       // the last one
  int sum_ = 0;                            // of all that it hurts, when the player sees that added up
  int energy_ = 0;                         // of the player's wings
  std::deque<std::pair<int, int>> dying_;  // until when, and who
  std::map<int, int64_t> ordered_;         // whose ultimates the player has ordered, until they are cast, and when
  bool suspended_ = false, auto_ = false;

  // What the server has told of a live battle.
  int known_ = 0;         // until when
  bool asked_ = false;    // it owes more, or the result
  bool delayed_ = false;  // what it sends waits here:
  std::deque<G2C_FIGHT_EVENTS> held_;

  // Milliseconds that the player has watched, at the battle's pace.
  double waited_ = 0, travels_ = 0;  // since the last question to the server; how long an answer takes
  double lasted_ = 0, wentOn_ = 0;   // with all halts; when the battle last went on

  TimerOwner ticks_, cheers_, patience_, leaving_;
};

// The fighters on the stage; nothing for somebody who is not there. Positions are 1 to 6 and FUNNAL_ACTOR_POS.
const FightActor* GetFightActor(int combatId);
const FightActor* GetFightActorByPos(fightSide side, int pos);
const std::vector<FightActor>& GetFightActorList();
bool IsActorInBlackList(int combatId);  // nobody can choose him as a target

// Fetches a stored battle and plays it; COMBAT_FIGHT_VIDEO_APPLY now and COMBAT_FIGHT_VIDEO_BEGIN when it starts.
void GetFightVideo(int videoId, int64_t roleId);
void GetGlobalFightVideo(int videoId, int64_t roleId);  // of one across servers
void AwaitFightVideo();                                 // for whoever asks in another way
void GiveUpFightVideo();                                // one that comes later is not played

const BattleTables& GetBattleTables();  // the client's own

// What lasts on the fighters.
struct BuffSystem {
  static const std::vector<FightBuff>& getActorBuffList(int combatId);
  static bool getActorBuffState(int combatId, std::string_view effect);  // whether any buff has it
};
