#pragma once

#include "realm/Realm.h"
#include "realm/fight/Wounds.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Gone.h"
#include "realm/people/People.h"
#include "rules/Bracket.h"
#include "rules/Warfare.h"

namespace realm {

// One tournament after another, of one kind. It goes on by itself; whoever looks at it lets it come up to now first.
class Tournament {
 public:
  struct Entry {                   // of a hero, or of the team that he leads
    std::vector<int64_t> members;  // he himself first
    bool ready = false;
    Wounds wounds;         // of the match under way
    Lineups::Mode before;  // as it was until others stood in for the fallen; without pets: nobody does
    int64_t force = 0;     // the most that it has been seen with since the draw
    std::string origin;    // whence it was signed up
    int64_t id() const { return members.front(); }
    FIELDS(members, ready, wounds, before, force, origin)
  };
  struct Match {
    int64_t first = 0, second = 0;
    int32_t won = 0, lost = 0;  // games, as the first has them
    bool isDecided = false;     // the game under way
    Wounds wounds;              // of those who live here
    FIELDS(first, second, won, lost, isDecided, wounds)
    bool isWon(int round) const { return std::max(won, lost) > gamesOf(round) / 2; }
    int64_t opponentOf(int64_t side) const { return side == first ? second : first; }
    int32_t wonBy(int64_t side) const { return side == first ? won : lost; }  // games
  };
  struct Fight {
    int32_t round = 0, game = 0;
    int64_t first = 0, second = 0;
    bool firstWon = false;
    int32_t videoId = 0;
    FIELDS(round, game, first, second, firstWon, videoId)
  };
  // What is left to tell of the last tournament.
  struct Past {
    std::vector<int64_t> ranks;  // the champion first
    std::vector<Fight> fights;
    std::vector<Entry> entries;
    std::vector<int64_t> veterans;
    bool invites = true;  // those who were in it take part in the next one of all servers
    bool isOfNow = false;
    FIELDS(ranks, fights, entries, veterans, invites, isOfNow)
  };
  explicit Tournament(WarfareKind which = WARFARE_SOLO) : kind(which) {}

  void live(Realm& realm);
  WarfareState state(const Realm& realm) const { return WarfareState::at(kind, start, realm.contestTime()); }
  int64_t begins() const { return start; }

  // --- who takes part
  const Entry* entryOf(int64_t hero) const { return entryOf(hero, entries); }  // he may be any of its members
  Entry* entryOf(int64_t hero) { return const_cast<Entry*>(std::as_const(*this).entryOf(hero)); }
  bool isFull() const { return entries.size() >= size_t(Bracket::placesAt(firstRoundOf(kind))); }
  const Entry* whoMakesRoom(const Session& newcomer) const;  // when it is full
  bool hasRoom(const Session& newcomer) const { return !isFull() || whoMakesRoom(newcomer); }
  void apply(Entry entry) { entries.push_back(std::move(entry)); }
  void withdraw(int64_t side);
  void letGo(const LetsGo::IsGone& isGone);             // before the draw: afterwards others have bet on him
  std::vector<int64_t> sides(Realm& realm) const;       // the strongest first
  std::vector<int64_t> favourites(Realm& realm) const;  // on whom people bet
  // The members of a side as it is signed up now, or as it was in the last tournament.
  std::vector<Person> members(Realm& realm, int64_t side, bool ofLast = false) const;
  int64_t force(Realm& realm, int64_t side, bool ofLast = false) const;  // for the lists and the bets
  bool isIn(int64_t side) const;                                         // nobody has beaten it yet
  bool hasGames(int64_t side) const;                                     // and it is not the champion already

  // --- the match under way
  const Match* matchOf(int64_t side) const;
  Match* matchOf(int64_t side) { return const_cast<Match*>(std::as_const(*this).matchOf(side)); }
  int64_t opponentOf(int64_t side) const;
  // A side as it comes to this game, at the left. A team is as it has signed up, and one of its members leads it.
  BattleRecord muster(Realm& realm, int64_t side, int64_t leader) const;
  // A side has fought its game itself. False when the others have gone on without it.
  bool note(Realm& realm, int64_t side, const WarfareState& when, const BattleRecord& record);

  // --- bets
  bool bet(const std::string& account, int64_t side);  // once
  int64_t betOf(const std::string& account) const;
  // What each who has bet on that side gets, if it wins: all stakes go to them, in equal parts. Nobody gets very much,
  // or a favourite would lose on purpose for his friends.
  int64_t share(Realm& realm, int64_t side) const;

  const std::vector<Fight>& fights() const { return fought; }
  const Past& last() const { return past; }
  bool invites(int64_t hero) const;  // to the tournament of all servers: he was in the last one here

 private:
  struct Bet {
    std::string account;
    int64_t side = 0;
    FIELDS(account, side)
  };
  static const Entry* entryOf(int64_t hero, const std::vector<Entry>& among);
  // It was held while the clock was ahead. Now it is as it was before, with all who have signed up since.
  void takeBack(Realm& realm, const engine::Value& before);
  void draw(Realm& realm);
  void beginRound(Realm& realm);
  void endGame(Realm& realm);
  void endRound(Realm& realm);
  void reward(Realm& realm, int64_t side, int round, bool won) const;
  void payBets(Realm& realm) const;
  void giveBackBets(Realm& realm);
  void conclude();
  void heal(Realm& realm);                                              // and whoever stood in for the fallen leaves
  void decide(Realm& realm, Match& match, const BattleRecord& record);  // the first stands at its left
  void noteForces(Realm& realm);
  WarfareState game() const;  // the next one to be played

  WarfareKind kind;
  int64_t start = 0;
  int32_t played = 0;  // games
  // How strong each of a veterans' side is since the draw: a match for the strongest heroes. Nothing: as strong as
  // elsewhere, for no hero takes part, or an earlier version has drawn it.
  std::vector<int64_t> veterans;
  bool isOfNow = false;  // else version 1.7.2 has drawn it, with other shares of that strength
  std::vector<Entry> entries;
  std::vector<Bet> bets;
  Bracket bracket;
  std::vector<Match> matches;
  std::vector<Fight> fought;
  Past past;

 public:
  FIELDS(start, played, veterans, entries, bets, bracket, matches, fought, past, isOfNow)
};

struct Tournaments {
  static constexpr auto NAME = "tournaments";
  Tournament solo{WARFARE_SOLO}, team{WARFARE_TEAM}, global{WARFARE_GLOBAL};
  FIELDS(solo, team, global)

  Tournament& of(WarfareKind kind) { return kind == WARFARE_SOLO ? solo : kind == WARFARE_TEAM ? team : global; }
};
Tournament& tournamentOf(Realm& realm, WarfareKind kind);  // as it stands now

constexpr int pointsOf(WarfareKind kind) {  // what it is paid in
  constexpr Currency POINTS[] = {WUDOU_POINTS, WUDOUTEAM_POINTS, WUDOUSERVER_POINTS};
  return POINTS[kind];
}

}  // namespace realm
