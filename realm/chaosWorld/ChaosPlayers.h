#pragma once

#include <memory>

#include "realm/chaosWorld/ChaosHero.h"

namespace realm {

// A player in a room of the world of chaos: the hero of an account, or somebody who lives here.
class ChaosPlayer {
 public:
  struct Loot {
    int32_t debris = 0, tokens = 0;
  };
  virtual ~ChaosPlayer() = default;
  virtual bool isHere() const { return true; }  // else the player has gone, and nobody can find the hero
  virtual bool isBusy() const = 0;
  virtual bool isSafe() const = 0;                        // nobody robs him now
  virtual int guilt() const = 0;                          // a bit of opStatusType
  virtual Loot lose(int times) = 0;                       // to a robber, who leaves him in peace for a while then
  virtual void win(Loot& loot) = 0;                       // as much as he has room for
  virtual void sin() = 0;                                 // he has robbed somebody innocent
  virtual bool avenges(int64_t robber) { return false; }  // whether that one had robbed him; it is settled now
  virtual void hasBeaten(int64_t robber, const Loot& won) {}
  virtual void atone() {}  // he has fallen, and pays for his guilt
  virtual void wasRobbedBy(int64_t robber, const Loot& lost, bool mayAvenge) {}
};

// Nothing for somebody who is not in the hero's room.
std::unique_ptr<ChaosPlayer> chaosPlayer(Session& session, int64_t id);

int roomForDebris(Account& account, int entry);  // in his bag

}  // namespace realm
