#pragma once

#include "rules/battle/Dice.h"
#include "rules/battle/Record.h"
#include "rules/battle/Tables.h"

// A battle from its first round to its end. The same begin, seed and commands give the same record, to the last number.
//
//   Battle battle(tables, begun);      // who fights, without events
//   battle.advance(500);               // acts until its clock has come so far
//   battle.castUltimate(103);          // between two turns, as soon as it may be
//   battle.castFor(FIGHT_LEFT);        // what a player who says nothing would have cast by now
//   battle.finish();                   // to its end; nobody commands any more, but for the orders that its record has
//
// After each turn a fighter rests, the shorter the faster it is; whose rest is over first acts next. A round ends when
// everybody has acted. Whoever acts or is hurt gains rage; full rage pays for the ultimate, which costs no turn.
// Reserves take the places of the fallen when a round begins. From TIRED on every blow grows, so that nobody fights for
// ever.
class Battle {
 public:
  Battle(const BattleTables& tables, BattleRecord begun);
  Battle(const Battle&) = delete;  // its fighters point into its record

  const BattleRecord& record() const { return record_; }
  bool isOver() const { return record_.isOver(); }
  int32_t clock() const { return clock_; }  // nothing more will happen before
  void advance(int32_t until);
  void finish();

  // False, and nothing happens, for what cannot be done now.
  bool castUltimate(int combatId);
  void castFor(fightSide side, int32_t patience = HESITATION);
  bool castAssist(fightSide side, int skillId);
  bool castSpirit(fightSide side, int skillId, const std::vector<int32_t>& targets);

  static constexpr int RULES = 4;  // another number whenever the same orders lead to another battle
  static constexpr int FULL_RAGE = 100;
  static constexpr int32_t TIRED = 30'000;
  // So long a leader's own pets wait with an ultimate when nobody commands them. A client that casts by itself takes as
  // long, for its picture is behind the battle: so nobody wins more, or less, by staying away.
  static constexpr int32_t HESITATION = 1'700;
  static constexpr int32_t ASSISTS_REST =
      8'000;  // all combined skills of a side, after each use: enemies act meanwhile

 private:
  struct Lasting {
    const BuffTemplate* buff;
    int rounds;
    int left;  // what a shield still takes
    int more;  // per cent, by the levels of the combined skill that gave it

    int64_t of(int64_t value) const { return value * buff->power * (100 + more) / 10'000; }
  };
  struct Fighter {
    const BattleFighter* who;
    const SkillTemplate* ultimate;  // nothing: it has none, or nobody knows it
    int pos, health, most, attack, defence, speed, luck;
    int rage = 0;
    int64_t next = 0;                   // when its rest is over
    bool acted = true, struck = false;  // the first round lets everybody act
    std::optional<int32_t> readySince;
    std::vector<Lasting> buffs;

    bool isPlaced() const { return pos >= 1 && pos <= 6; }
    bool stands() const { return isPlaced() && health > 0; }
    bool isFallen() const { return isPlaced() && health <= 0; }
    int power(BuffKind kind) const;  // of all buffs of that kind
    bool has(BuffKind kind) const;
    bool isReady() const {
      return stands() && ultimate && (rage >= FULL_RAGE || has(BuffKind::Ready)) && !has(BuffKind::Stun);
    }
  };
  struct Side {
    const BattleLeader* leader;
    const BattleFormation* formation;
    bool commanded;
    int energy = 50;
    std::vector<BattleLeader::Assist> assists;
    int32_t assistsRest = 0;                       // until then
    std::vector<std::pair<int, int32_t>> resting;  // the wings' skills, and until when
  };
  struct Order {
    fightSide side;
    int by, skill;  // a fighter, or 0 for the leader
    std::vector<int32_t> targets;
  };
  // One use of a skill.
  struct Blow {
    const SkillTemplate* skill;
    fightSide side;
    Fighter* by;  // nobody for what the leader does
    int attack, power;
    Reach scope;
    int more = 0;  // per cent, by the levels of a combined skill
  };

  // Battle.cpp: the course
  Side& side(fightSide which) { return sides_[which - 1]; }
  void noteSkills();
  Fighter* find(int combatId);
  void step();
  void beginRound();
  int nextAssist(fightSide which) const;
  void bringReserves(fightSide which);
  void enter(Fighter& fighter, int pos);
  void lineUp();
  int64_t restOf(const Fighter& fighter) const;
  Fighter* nextToAct();
  void takeTurn(Fighter& fighter);
  void feelBuffs(Fighter& fighter);
  void act(Fighter& fighter);
  void countBuffsDown(Fighter& fighter);
  void repeat();
  void leaveAlone();
  bool note(bool done, fightSide side, int by, int skill, const std::vector<int32_t>& targets = {});
  bool orderUltimate(int combatId);
  bool orderAssist(fightSide side, int skillId);
  void obey(const Order& order);
  int levelOf(fightSide which, int assist) const;
  bool isLent(const Fighter& fighter) const;
  bool heedsHisLeader(const Fighter& fighter) const;
  bool hasHesitated(const Fighter& fighter, int32_t patience = HESITATION) const;
  void commandThemselves();
  void lookForEnd();
  void end(fightSide winner);
  fightSide healthier() const;
  void emit(BattleMoment what, int actor, int target, int skill = 0, int value = 0, int left = 0, int most = 0,
            bool critical = false);

  // Blows.cpp: what skills do
  void strike(const Blow& blow, const std::vector<int32_t>& chosen = {});
  void reach(const Blow& blow, const std::vector<int32_t>& chosen);
  void meet(const Blow& blow, Fighter& target);
  void hurt(const Blow& blow, Fighter& target);
  void lose(Fighter& target, int damage, int by, int skill, bool critical);
  void heal(Fighter& target, int amount, int by, int skill);
  void raise(Fighter& target, const Blow& blow);
  void give(Fighter& target, const BuffTemplate& buff, int more);
  void strikeBack(Fighter& hurt, Fighter& by);
  void changeRage(Fighter& fighter, int by);
  int64_t raised(int64_t damage, const Blow& blow, const Fighter& target) const;
  int tactic(fightSide which, FormationType formation) const;
  int tired() const { return at_ > TIRED ? (at_ - TIRED) / 70 : 0; }

  const BattleTables& tables_;
  BattleRecord record_;
  Dice dice_;
  std::vector<Fighter> fighters_;
  Side sides_[2];
  std::vector<Order> orders_;
  std::vector<BattleOrder> given_;  // in the battle that this one repeats
  int steps_ = 0;
  std::vector<Fighter*> reached_;
  int32_t clock_ = 0, at_ = 0;  // the next action begins; the next event happens
  int round_ = 0;
  int64_t turn_ = 0;  // when the rest of whoever acted last was over
  fightSide last_ = FIGHT_RIGHT;
};
