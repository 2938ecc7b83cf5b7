/*
 * Gives a robbery one way to treat both its sides, heroes with an account and dwellers of a room.
 * chaosPlayer() finds who stands in the hero's room and wraps him for that moment: either kind
 * takes the time once, when it is made, and writes straight into the data of the room or the
 * account. What a hero has to be told waits until he is not fighting, and an account without a
 * session is changed silently.
 */
#include "realm/chaosWorld/ChaosPlayers.h"

#include <algorithm>

#include "game/net/Map.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

constexpr int PEACE = 300, MOST_LOOT = 20;  // seconds; debris
constexpr size_t KILLERS_KEPT = 20;

// A third of what he owns, but at least 3 and at most 20, then multiplied, and no more than he
// has. With times 1, 100 gives 20, 30 gives 10, 5 gives 3 and 2 gives 2; with times 2, 5 gives 5.
int lootOf(int owned, int times) { return std::min(owned, std::clamp(owned / 3, 3, MOST_LOOT) * times); }

class Dweller : public ChaosPlayer {
 public:
  Dweller(ChaosRoom& room, ChaosDweller& who, int64_t now) : room_(room), who_(who), now_(now) {}
  bool isBusy() const override { return who_.busyUntil > now_; }
  bool isSafe() const override { return who_.safeUntil > now_; }
  int guilt() const override { return who_.guilt; }
  Loot lose(int times) override {
    const Loot loot{lootOf(who_.debris, times), std::exchange(who_.token, false)};
    who_.debris -= loot.debris;
    who_.safeUntil = now_ + PEACE;
    return loot;
  }
  void win(Loot& loot) override {
    who_.debris += loot.debris;
    who_.token |= loot.tokens > 0;
  }
  void sin() override {
    who_.guilt = who_.guilt == STATUS_TYPE_EREN ? STATUS_TYPE_BAOTU : who_.guilt ? STATUS_TYPE_MOTOU : STATUS_TYPE_EREN;
  }
  void atone() override {  // whoever is guilty is gone with that
    // The id is copied first, because erasing moves other dwellers into the place that who_ refers
    // to. Once he is erased, this object must not be used any more.
    if (who_.guilt) std::erase_if(room_.dwellers, [id = who_.id](const ChaosDweller& one) { return one.id == id; });
  }

 private:
  ChaosRoom& room_;
  ChaosDweller& who_;
  int64_t now_;
};

// A hero may have gone when the fight ends: his account is still there.
class HeroOfAccount : public ChaosPlayer {
 public:
  HeroOfAccount(Realm& realm, const std::string& account)
      : account_(realm.account(account)),
        session_(sessionOf(realm, account)),
        hero_(account_.part<ChaosHero>()),
        now_(realm.now()) {}
  bool isHere() const override { return session_ && hero_.until > now_; }
  bool isBusy() const override {
    // He is busy too when somebody in the same room fights him, for that battle is found at the
    // other session.
    return session_ && (isInBattle(*session_) || std::ranges::any_of(session_->realm.players, [this](Session* other) {
                          const ChaosHero& robber = other->part<ChaosHero>();
                          return robber.isInRoomOf(hero_) && robber.foe == heroId(*session_) && isInBattle(*other);
                        }));
  }
  bool isSafe() const override { return hero_.has("pkprotect", now_); }
  int guilt() const override { return hero_.guilt(now_); }

  Loot lose(int times) override {
    // This comes first, so that he has his peace even when busi keeps his goods.
    hero_.give("pkprotect", PEACE, now_);
    if (hero_.has("busi", now_)) return {};
    const Loot loot{take(debris(), lootOf(bag().count(debris()), times)), take(CHAOS_TOKEN, 1)};
    tellLater();
    return loot;
  }
  void win(Loot& loot) override {
    // Cut in the caller's loot as well, so that it tells what he has really got.
    loot.debris = std::min(loot.debris, roomForDebris(account_, debris()));
    if (loot.debris) bag().put(debris(), loot.debris);
    if (loot.tokens) bag().put(CHAOS_TOKEN, loot.tokens);
    tellLater();
  }

  void sin() override {
    // Guilt that still runs is added to, not replaced. The grade is asked for afterwards, so this
    // robbery counts towards it.
    hero_.guiltUntil = std::max(hero_.guiltUntil, now_) + GUILT_OF_A_ROBBERY * GUILT_SECONDS;
    if (guilt() == STATUS_TYPE_MOTOU) hero_.wrathUntil = now_ + PEACE;
  }
  bool avenges(int64_t robber) override {
    // The number erased becomes the answer, so a second call for the same robbery gives false.
    return std::erase_if(hero_.killers, [robber](const ChaosHero::Killer& killer) { return killer.id == robber; });
  }
  void wasRobbedBy(int64_t robber, const Loot& loot, bool mayAvenge) override {
    if (mayAvenge) {
      avenges(robber);  // only the last time counts
      hero_.killers.insert(hero_.killers.begin(), {robber, now_, hero_.area, hero_.room});
      if (hero_.killers.size() > KILLERS_KEPT) hero_.killers.pop_back();
    }
    // Values are captured and not this object, which may be gone when the words are told.
    later([robber, loot](Session& session) {
      const std::string name = personOf(session.realm, robber)->roleName;
      if (!loot.debris && !loot.tokens) return session.result(RESULT_CHAOS_BEATEN, {name});
      session.result(RESULT_CHAOS_ROBBED, {name, std::to_string(loot.debris), std::to_string(loot.tokens)});
    });
  }
  void hasBeaten(int64_t robber, const Loot& loot) override {
    later([robber, loot](Session& session) {
      session.result(RESULT_CHAOS_HELD, {personOf(session.realm, robber)->roleName, std::to_string(loot.debris),
                                         std::to_string(loot.tokens)});
    });
  }
  void atone() override {
    const int grade = guilt();
    if (!grade) return;
    hero_.guiltUntil = 0;
    const int minutes = grade == STATUS_TYPE_EREN ? 5 : grade == STATUS_TYPE_BAOTU ? 15 : LONGEST_BANISHMENT;
    account_.part<Hero>().saveRecord.names()[ROBBER_PUNISHMENT] = now_ + minutes * 60;
    // Without a session later() does nothing, so the hero is taken out of his room here.
    if (!session_) hero_.area = 0;
    later([minutes](Session& session) {
      session.result(RESULT_CHAOS_FALLEN, {std::to_string(minutes)});
      sendHero(session);
      leaveChaos(session);
    });
  }

 private:
  Bag& bag() const { return account_.part<Bag>(); }
  int debris() const {
    const RobberConfig* area = valueAt(robberAreas(), hero_.area);
    return area ? area->debris() : DEBRIS[0];
  }
  // Empties as many stacks as it needs: 8 from stacks of 5 and 10 takes 5, then 3. No more is
  // taken than the bag holds, so each search finds a stack. It starts afresh each time, as
  // remove() may change the list.
  int take(int entry, int count) {
    const int taken = std::min(count, bag().count(entry));
    for (int left = taken; left > 0;) {
      const auto stack = std::ranges::find(bag().all(), entry, &ItemRecord::entry);
      const int some = std::min(stack->count, left);
      bag().remove(stack->id, some);
      left -= some;
    }
    return taken;
  }

  void later(std::function<void(Session&)> tell) const {
    if (session_) whenNotFighting(*session_, std::move(tell));
  }
  void tellLater() const {
    later([](Session& session) {
      sendItems(session);
      tellChaos(session);
    });
  }

  Account& account_;
  Session* session_;
  ChaosHero& hero_;
  int64_t now_;
};

}  // namespace

// Dwellers are looked for first, then accounts. The result refers into the room or the account, so
// it must not be kept while the list of dwellers changes.
std::unique_ptr<ChaosPlayer> chaosPlayer(Session& session, int64_t id) {
  ChaosRoom& room = roomOf(session);
  if (ChaosDweller* dweller = room.find(id)) return std::make_unique<Dweller>(room, *dweller, session.realm.now());
  const std::string account = id == heroId(session) ? session.name : accountOf(session.realm, id);
  if (account.empty()) return nullptr;
  if (!session.realm.account(account).part<ChaosHero>().isInRoomOf(session.part<ChaosHero>())) return nullptr;
  return std::make_unique<HeroOfAccount>(session.realm, account);
}

int roomForDebris(Account& account, int entry) {
  const int most = account.part<Hero>().VIP_level < VIP_OF_BIG_BAGS ? MOST_DEBRIS : MOST_DEBRIS_OF_VIPS;
  // A bag may hold more than the limit already, and the room would be negative then.
  return std::max(0, most - account.part<Bag>().count(entry));
}

}  // namespace realm
