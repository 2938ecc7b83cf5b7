// Duels within the legion: a challenge in its channel, a room to prepare in, and the battle. Another player may take
// the challenge up; when none does, somebody who lives here comes.

#include "game/net/Duel.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "realm/ByBeat.h"
#include "realm/Changed.h"
#include "realm/Texts.h"
#include "realm/chat/Chat.h"
#include "realm/fight/Fight.h"
#include "realm/fight/Replays.h"
#include "realm/friend/Friends.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

// All in seconds, as they are added to Duel::now(). A resident calls 10 minutes after the Duel is
// made and every 40 minutes from then on, and his challenge stands for 4.
constexpr int64_t TO_PREPARE = 90, TO_LOCK = 5, TO_ANSWER = 3, READY_AFTER = 9, STANDS_FOR = 240, CALLS_EVERY = 2400,
                  FIRST_CALL = 600;
constexpr int64_t FOR_PLAYERS = 30;  // so long those who live here hold back when others could answer
constexpr int64_t GRACE = 2;         // the client tells its player when the time is up

const ByBeat<G2C_CHANNEL_FIGHT_INFO> ROOM;

// The line that tells all of a duel's end, with a link to the replay.
std::string newsOf(const std::string& winner, const std::string& loser, int64_t video) {
  constexpr int REPLAY_LINK = 6;
  return realmText("duelResult", {winner, loser}) +
         engine::format(" \x03%d;%d;%d;%s\x03", REPLAY_LINK, EVERYBODY, video, realmText("duelReplay"));
}

// Declared ahead, because IN_DUEL needs its address and the class below needs IN_DUEL.
void leaveDuel(Session& session);
const Stay IN_DUEL{.left = &leaveDuel};

// One player's side of a duel, kept with his session. A challenge of his own goes from None to
// Called; the room is Preparing, then Locked for a few seconds, then the battle starts and the
// phase is None again. Who takes up a challenge goes straight to Preparing. Two players have a
// Duel each, joined by nothing but opponent_, so rival() must be asked anew each time. A resident
// has no Duel: opponent_ and otherReady_ stand for him.
class Duel {
 public:
  explicit Duel(Session& session) : session_(session), nextCall_(now() + FIRST_CALL) {}

  void call() {
    if (phase_ == Phase::Locked || !session_.part<Hero>().faction) return;
    if (phase_ == Phase::Called) return session_.result(RESULT_DUEL_STANDS);
    // Ends a room that is still Preparing. It has to come before stayOf(), which would otherwise
    // find the player in that very room.
    leave();  // a room that his client has lost
    if (stayOf(session_)) return session_.result(RESULT_WAR_ELSEWHERE);
    if (isTired(session_, FACTION)) return;
    // Set before the others are told, since their stands() accepts a challenger just while he is
    // Called.
    phase_ = Phase::Called;
    for (Session* player : session_.realm.players)
      if (player != &session_ && player->part<Hero>().faction == session_.part<Hero>().faction)
        player->kept<Duel>().tellStanding(heroId(session_));
    challenge(lineOf(session_, FACTION, sayingOf("challenge")));
    // With other players of the legion online the challenge waits 30 seconds for one of them;
    // otherwise a resident is looked for after 3.
    phaseEnd_ = now() + (hasRivals() ? FOR_PLAYERS : TO_ANSWER);
  }

  void takeUp(int64_t challenger) {
    if (isOn() || !session_.part<Hero>().faction) return;
    // A challenger who is online is a player and his own Duel decides. Everyone else can be met
    // just as the resident who called last.
    if (Session* other = sessionOf(session_.realm, challenger)) return takeUp(other->kept<Duel>());
    // The test for 0 is needed, as caller_ is 0 when no resident has called and would match.
    if (!challenger || challenger != caller_ || now() > callEnds_) return session_.result(RESULT_DUEL_GONE);
    meet(*personOf(session_.realm, challenger));
  }

  void changeReady() {
    if (phase_ != Phase::Preparing) return;
    // Getting ready needs a lineup with some strength; taking it back is possible without.
    if (!ready_ && !force()) return session_.result(RESULT_NO_LINEUP);
    ready_ = !ready_;
    tell();
    // Both sides must be told, for tell() is also what locks a side. If the other was ready
    // already, the first call locks this Duel and the second locks his.
    if (Duel* other = rival()) other->tell();
  }

  void leave() {
    // A challenge that is merely Called is not touched and goes on standing.
    if (isOn()) end();
  }

  void hear(const std::string& words) {
    if (phase_ != Phase::Preparing || words.empty() || words.size() > LONGEST_LINE) return;
    if (isTired(session_, CHAT, opponent_.roleId)) return session_.send(G2C_CHANNEL_UNSAID{.line = {.data = words}});
    if (isPlayed()) {
      noteShown(session_, words);
      if (Duel* other = rival()) other->session_.send(G2C_CHANNEL_FIGHT_CHAT{nameRules().filtWord(words)});
      return;
    }
    // A resident answers with a ready-made saying after TO_ANSWER seconds. Further words before
    // that replace the waiting answer and start the time again.
    answer_ = sayingOf("duel", session_.realm.random());
    answerAt_ = now() + TO_ANSWER;
  }

  void live() {
    // Challenges run out without a message, so the list is tested again on each beat while it has
    // entries.
    if (!standing_.empty()) tellStanding();
    // The exchange empties answer_, so it is said once.
    if (!answer_.empty() && now() >= answerAt_) session_.send(G2C_CHANNEL_FIGHT_CHAT{std::exchange(answer_, {})});
    if (isOn() && isPlayed()) {
      // A rival who is gone has left the duel if it was locked or there was time to prepare. After
      // that time his room may just have closed a beat earlier, and this one closes below without
      // blaming him.
      if (!rival() && (phase_ == Phase::Locked || now() < phaseEnd_)) return lose();
      if (phase_ == Phase::Preparing) tell();  // the rival may have changed his lineup
    } else if (phase_ == Phase::Preparing && !otherReady_ && now() >= otherReadyAt_) {
      otherReady_ = true;
      tell();
    }
    if (now() >= nextCall_) beCalled();
    if (phase_ == Phase::Called && (isFighting(session_) || stayOf(session_))) {  // the room would cover that
      end();
      // The notice waits until a running battle is over.
      whenNotFighting(session_, [](Session& s) { s.result(RESULT_DUEL_LAPSED); });
    }
    if (phase_ == Phase::None || now() < phaseEnd_) return;
    switch (phase_) {
      case Phase::Called:
        // Nobody has taken up the challenge in time, so a resident of about equal strength comes.
        if (const auto mate = equal()) return meet(*mate);
        end();
        return session_.result(RESULT_DUEL_LAPSED);
      // With two players the side whose beat comes first starts the battle and ends both Duels, so
      // the other finds None and doesn't start a second one.
      case Phase::Locked: return fight();
      default:
        // A room with TO_PREPARE 90 closes at 92 seconds, which lets the client speak first.
        if (now() >= phaseEnd_ + GRACE) end();
    }
  }

 private:
  enum class Phase { None, Called, Preparing, Locked };

  int64_t now() const { return session_.realm.seconds(); }
  bool isOn() const { return phase_ == Phase::Preparing || phase_ == Phase::Locked; }
  bool isPlayed() const { return !livesHere(opponent_.roleId); }

  // The other player's side of this duel; nothing when he has left it.
  Duel* rival() const {
    Session* other = isOn() && isPlayed() ? sessionOf(session_.realm, opponent_.roleId) : nullptr;
    Duel* his = other ? &other->kept<Duel>() : nullptr;
    // His room must name this player too. He may have left and be in a duel with somebody else,
    // which must not count as this one.
    return his && his->isOn() && his->opponent_.roleId == heroId(session_) ? his : nullptr;
  }
  void lose() {
    // Leaves opponent_ as it was, which the next line needs for the name.
    end();
    session_.result(RESULT_DUEL_LEFT, {opponent_.roleName});
  }
  bool hasRivals() const {
    return std::ranges::any_of(session_.realm.players, [this](Session* player) {
      return player != &session_ && player->part<Hero>().faction == session_.part<Hero>().faction;
    });
  }
  void takeUp(Duel& other) {
    Session& his = other.session_;
    // The challenge is judged as things are now; the line in the channel may be old, and he may
    // have gone elsewhere since.
    if (&other == this || other.phase_ != Phase::Called || stayOf(his) || isFighting(his) ||
        his.part<Hero>().faction != session_.part<Hero>().faction || isBlockedBy(session_, heroId(his)))
      return session_.result(RESULT_DUEL_GONE);
    if (!enterStay(session_, IN_DUEL)) return;
    const Person self = heroOf(session_.realm, session_.name);
    meet(heroOf(session_.realm, his.name));
    other.meet(self);
    // The tell() in meet() came before the other side had its room and described him from his
    // Person. Now rival() finds him and his real side is sent.
    tell();
  }

  bool stands(int64_t challenger) const {
    // The first half matters for 0, which equals caller_ when no resident has called.
    if (challenger == caller_) return caller_ && now() <= callEnds_;
    Session* other = sessionOf(session_.realm, challenger);
    return other && other->kept<Duel>().phase_ == Phase::Called &&
           other->part<Hero>().faction == session_.part<Hero>().faction;
  }
  // Tells the client which challenges can still be taken up: `another` has just come, and older ones may be over.
  void tellStanding(int64_t another = 0) {
    // Works on a copy, so that the client hears of it just when the result differs. With 7 listed,
    // 9 coming and 7 over, the new list is 9 alone.
    std::vector<int64_t> standing = standing_;
    if (another && !contains(standing, another)) standing.push_back(another);
    std::erase_if(standing, [this](int64_t challenger) { return !stands(challenger); });
    if (becomes(standing_, std::move(standing))) session_.send(G2C_CHANNEL_CHALLENGES{standing_});
  }

  void challenge(ChatLine line) {
    line.legionPK = true;
    say(session_, line);
  }

  void beCalled() {
    // Moved on before anything is checked: a call that falls into a duel or finds no resident is
    // left out, not made up for.
    nextCall_ = now() + CALLS_EVERY;
    const auto mate = phase_ == Phase::None ? somebody() : std::nullopt;
    if (!mate) return;
    // Must be set before tellStanding(), which would drop a challenger that stands() doesn't know.
    caller_ = mate->roleId;
    callEnds_ = now() + STANDS_FOR;
    tellStanding(caller_);
    ChatLine line = lineOf(*mate, FACTION, sayingOf("challenge"));
    line.legionPK = true;
    session_.send(G2C_CHANNEL_MSG{line});  // to this player alone, as nobody else could take it up
  }

  std::vector<Person> mates() const { return residentsOnlineOf(session_.realm, session_.part<Hero>().faction); }
  std::optional<Person> somebody() const {
    const auto there = mates();
    // The empty case is split off, as the remainder by a size of 0 is undefined.
    return there.empty() ? std::nullopt : std::optional(there[session_.realm.random() % there.size()]);
  }
  // Sorts by distance in strength, keeps three, then drops those more than a quarter of the own
  // strength further off than the nearest. With 1000 against 900, 1200, 1600 and 3000 the
  // distances are 100, 200, 600 and 2000; 3000 is cut, the bound is 350, so 1600 goes too and
  // chance picks 900 or 1200.
  std::optional<Person> equal() const {  // or whoever comes nearest to it
    constexpr size_t NEAREST = 3;
    const int own = force();
    const auto distance = [own](const Person& person) { return std::abs(person.combateForce - own); };
    auto there = mates();
    if (there.empty()) return {};
    std::ranges::sort(there, {}, distance);
    there.resize(std::min(there.size(), NEAREST));
    while (distance(there.back()) > distance(there.front()) + own / 4) there.pop_back();
    return there[session_.realm.random() % there.size()];
  }

  // Opens the room on this side alone; for two players it has to run on both. Everything left from
  // an earlier duel is set anew here.
  void meet(const Person& opponent) {
    if (!enterStay(session_, IN_DUEL)) return;
    opponent_ = opponent;
    // A resident's challenge is over once the player is in a room, so it can't be taken up
    // afterwards.
    caller_ = 0;
    phase_ = Phase::Preparing;
    phaseEnd_ = now() + TO_PREPARE;
    otherReadyAt_ = now() + READY_AFTER;
    ready_ = otherReady_ = false;
    // Forgets what the client was last told, so that the new room is sent in any case.
    told_.clear();
    answer_ = isPlayed() ? "" : sayingOf("duelBegins");
    answerAt_ = now() + TO_ANSWER;
    tell();
  }

  // Locks this side when both are ready, then sends the room if it has changed. The lock comes
  // first, so that the message already carries the new end of the phase.
  void tell() {
    const Duel* other = rival();
    if (ready_ && (other ? other->ready_ : otherReady_) && phase_ == Phase::Preparing) {
      phase_ = Phase::Locked;
      phaseEnd_ = now() + TO_LOCK;
    }
    // A player's side is read from his Duel as it is now; a resident's comes from the Person noted
    // at the meeting.
    const LegionPkSide his = other ? other->side()
                                   : LegionPkSide{.id = opponent_.roleId,
                                                  .body = opponent_.body,
                                                  .level = opponent_.level,
                                                  .name = opponent_.roleName,
                                                  .force = opponent_.combateForce,
                                                  .ready = otherReady_,
                                                  .queueList = opponent_.lineup};
    // phaseEnd_ is in realm seconds, the client gets realm time. The seconds left are added: at
    // second 500 with an end at 590 it is told now() plus 90.
    const G2C_CHANNEL_FIGHT_INFO info{
        {.myInfo = side(), .otherInfo = his, .statusTime = session_.realm.now() + phaseEnd_ - now()}};
    sendChanged(session_, told_, info);
  }

  LegionPkSide side() const {
    const Hero& hero = session_.part<Hero>();
    const auto& pets = session_.part<Lineups>().of(BattleQueueType::Campaign).pets;
    // Empty places in the lineup are 0. The first pet gives the body, and an empty lineup gives 0.
    const auto first = std::ranges::find_if(pets, [](int pet) { return pet != 0; });
    return {.id = heroId(session_),
            .body = first == pets.end() ? 0 : *first,
            .level = hero.level,
            .name = hero.name,
            .force = force(),
            .ready = ready_,
            .queueList = pets};
  }

  int force() const {
    return session_.part<Company>().strengthOf(session_.part<Lineups>().of(BattleQueueType::Campaign).pets);
  }

  void end() {
    // Comes before leaveStay(): should that call IN_DUEL's left, leave() finds nothing on and does
    // not end the duel twice.
    phase_ = Phase::None;
    answer_.clear();
    session_.send(G2C_CHANNEL_FIGHT_INFO{});
    leaveStay(session_, IN_DUEL);
  }

  // One of the two tells the legion how it went.
  void fight(Duel& other) {
    end();
    other.end();
    // This side stands on the left of the record and tells the news; settle() on the other side
    // stays silent, or the legion would read it twice.
    isWitness_ = false;
    other.isWitness_ = true;
    BattleRecord record = musterPlayer(session_.realm, heroId(session_), BattleQueueType::Campaign);
    oppose(record, musterPlayer(session_.realm, heroId(other.session_), BattleQueueType::Campaign));
    if (beginFight(session_, &other.session_, std::move(record), &Duel::settle)) return;
    // The battle could not start. Whoever is in another battle himself is told that the duel is
    // off, the other one that his opponent has left.
    for (const Duel* each : {this, &other})
      isInBattle(each->session_) ? each->session_.result(RESULT_DUEL_OFF)
                                 : each->session_.result(RESULT_DUEL_LEFT, {each->opponent_.roleName});
  }

  void fight() {
    // live() has already dealt with a player who is gone, so without a rival the opponent is a
    // resident. He is mustered from his Person.
    if (Duel* other = rival()) return fight(*other);
    isWitness_ = false;
    BattleRecord record = musterHero(session_, FIGHT_TYPE_PK, BattleQueueType::Campaign);
    musterPerson(record, FIGHT_RIGHT, opponent_);
    end();
    if (!beginFight(session_, std::move(record), &Duel::settle)) session_.result(RESULT_DUEL_OFF);
  }

  static FightResult settle(Session& session, const BattleRecord& record) {
    const BattleLeader& other = record.right;
    const bool won = record.winner() == FIGHT_LEFT;
    // The news is prepared here but said after the fight, so the channel doesn't give away the
    // result early. Name and replay number are copied into the function, which runs when this
    // record may be gone.
    if (!session.kept<Duel>().isWitness_)
      afterFight(session).push_back(
          [won, name = other.name, video = publishReplay(session.realm, record)](Session& player) {
            const std::string& hero = player.part<Hero>().name;
            ChatLine result = lineOf(player, FACTION, won ? newsOf(hero, name, video) : newsOf(name, hero, video));
            result.legionPKResult = true;
            result.roleId = 0;  // nobody says it
            result.name = realmText("duel");
            say(player, result);
          });
    return {.target = playerOf(other)};
  }

  // Must stay the first member: the constructor computes nextCall_ with now(), which reads it.
  Session& session_;
  Phase phase_ = Phase::None;
  int64_t phaseEnd_ = 0;
  Person opponent_;
  std::string told_;        // of the duel, as the client knows it
  bool isWitness_ = false;  // the other player tells how the last one went
  bool ready_ = false, otherReady_ = false;
  int64_t otherReadyAt_ = 0;
  int64_t nextCall_, caller_ = 0, callEnds_ = 0;  // somebody else's challenge, until when it stands
  std::vector<int64_t> standing_;                 // challenges, as the client knows it
  std::string answer_;
  int64_t answerAt_ = 0;
};

void leaveDuel(Session& session) { session.kept<Duel>().leave(); }

const Beat LIVE(+[](Session& session) { session.kept<Duel>().live(); });
const Answer CALL(+[](Session& session, const C2G_CHANNEL_FIGHT&) { session.kept<Duel>().call(); });
const Answer TAKE_UP(+[](Session& session, const C2G_CHANNEL_FIGHT_LINK_YES& message) {
  session.kept<Duel>().takeUp(message.playerId);
});
const Answer READY(+[](Session& session, const C2G_CHANNEL_FIGHT_READY&) { session.kept<Duel>().changeReady(); });
const Answer LEAVE(+[](Session& session, const C2G_CHANNEL_FIGHT_LINK_NO&) { session.kept<Duel>().leave(); });
const Answer HEAR(+[](Session& session, const C2G_CHANNEL_FIGHT_CHAT& message) {
  session.kept<Duel>().hear(message.data);
});

}  // namespace
}  // namespace realm
