/*
 * Weds a hero to the one other member of his team, lets the couple part again, and turns their
 * love into gear values. The saved Marriage of an account is the truth; for two players both
 * records have to agree, which marry, called once for either side, and change, run on both, take
 * care of. A resident has no such record, so his marriage is found by searching the accounts.
 * Requests check the rules and then wait: a player's answer through Proposal or Parting in the
 * asked session, a resident's through a Reply. Since teams, rings and marriages may change
 * meanwhile, the answer checks them again before anything is taken or written.
 */
#include "realm/bonds/Marriages.h"

#include <functional>

#include "game/net/Login.h"
#include "game/net/Marriage.h"
#include "realm/ByBeat.h"
#include "realm/fight/Gifts.h"
#include "realm/friend/Friends.h"
#include "realm/item/Bag.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/people/Replies.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"
#include "rules/Dragon.h"

namespace realm {
namespace {

constexpr int GONE = 3;                       // days until a player has left his mate alone
constexpr const char* SPLENDID = "splendid";  // the wedding that somebody who lives here was asked for

// A hero's marriage. When his mate is a player, too, each of them keeps one.
struct Marriage {
  static constexpr auto NAME = "marriage";
  // Id of the mate, resident or player; 0 means unmarried, and the other fields of the couple
  // count for nothing then.
  int64_t mate = 0;
  opWeddingType type = normalWedding;
  int32_t love = 0;
  int64_t proposed = 0;  // the day on which somebody last proposed to the hero
  FIELDS(mate, type, love, proposed)
};

// Who waits for the hero's answer.
struct Proposal {
  explicit Proposal(Session&) {}
  // 0 means that no proposal is open. CONFIRM resets it together with the wedding, so a new
  // proposal starts from normalWedding.
  int64_t from = 0;
  opWeddingType wedding = normalWedding;
};
// The mate who would like to part from the hero, and waits for his answer.
struct Parting {
  explicit Parting(Session&) {}
  // Set in the session of the one who is asked, not of the one who asks; 0 means that no question
  // is open.
  int64_t from = 0;
};

const Farewell GO(+[](Session& session) {
  tellAskers(session, {session.kept<Proposal>().from, session.kept<Parting>().from});
});

// The sex is worked out from the model here, while asMate takes it ready from the Person.
MateRecord heroAsMate(Session& session) {
  const Hero& hero = session.part<Hero>();
  return {heroId(session), hero.name, sexOfHero(hero.model), hero.model};
}
MateRecord asMate(const Person& person) { return {person.roleId, person.roleName, person.sexId, person.body}; }

// The one whom the hero could marry: he has to be alone with him in a team.
std::optional<Person> partnerOf(Session& session) {
  const auto mates = matesOf(session);
  // With three in the team there are two mates, and nobody could tell which one is meant, so the
  // answer is nothing.
  if (mates.size() != 1) return {};
  const Person& partner = mates.front();
  const Sex own = sexOfHero(session.part<Hero>().model);
  // The person is copied into the result, as the list of mates ends with this function.
  return partner.sexId != SEX_NONE && partner.sexId != own ? std::optional(partner) : std::nullopt;
}
// The hero who has married somebody that lives here; empty: nobody has.
std::string heroMarriedTo(Realm& realm, int64_t person) {
  for (auto& [name, account] : realm.accounts())
    if (person && account.part<Marriage>().mate == person) return account.part<Hero>().name;
  return "";
}
bool isClose(Session& session, const Person& partner) {
  return friendShipWith(session, partner.roleId) >= opMarryCondition::friendShip;
}
// True: they do not know each other well enough, and the hero is told.
bool refuseStrange(Session& session, const Person& partner) {
  if (isClose(session, partner)) return false;
  session.result(RESULT_MARRY_STRANGERS, {partner.roleName, std::to_string(opMarryCondition::friendShip)});
  return true;
}
bool isFree(Session& session, const Person& partner) {
  // The hero's own record is enough for his side; the partner needs mateOf, which also finds the
  // marriage of a resident.
  return !session.part<Marriage>().mate && mateOf(session.realm, partner.roleId).empty();
}

bool hasRings(Session& session, opWeddingType wedding) {
  const Prize& rings = ringsOf(wedding);
  return session.part<Bag>().count(rings.entry) >= rings.count;
}

const ByBeat<G2C_MARRY_COUPLE_INFO> BOTH;

void sendCouple(Session& session) {
  const Marriage& marriage = session.part<Marriage>();
  const auto mate = personOf(session.realm, marriage.mate);
  G2C_MARRY_COUPLE_INFO couple;
  // When no mate is found the message goes out as it was built, which is how the client hears that
  // a marriage has ended.
  if (mate) couple = {1, marriage.type, {heroAsMate(session), asMate(*mate)}, marriage.love};
  tellOfHero(session, "mateId", marriage.mate);
  session.send(couple);
}
// Whether the hero's mate is gone: one whose account was lost is married to nobody, also when he has begun anew.
bool isWidowed(Session& session) {
  const int64_t mate = session.part<Marriage>().mate;
  // A resident has no account that could be lost, so his marriage stands.
  if (!mate || livesHere(mate)) return false;
  const std::string account = accountOf(session.realm, mate);
  // Marriages between players must point both ways. A mate who began anew has 0 there, or somebody
  // else, and either differs from this hero's id.
  return account.empty() || session.realm.account(account).part<Marriage>().mate != heroId(session);
}
const Welcome GREET([](Session& session) {
  Marriage& marriage = session.part<Marriage>();
  // This has to come before sendCouple, or the hero would be greeted with a mate he no longer has.
  if (isWidowed(session)) marriage.mate = marriage.love = 0;
  sendCouple(session);
});
const Asked<C2G_MARRY_RETURN_COUPLE_INFO> COUPLE(&sendCouple);

const Answer SEXES(+[](Session& session, const C2G_GET_TEAM_SEX&) {
  // The hero himself comes first, since matesOf lists the others only.
  G2C_TEAM_SEX list{{heroAsMate(session)}};
  for (const auto& mate : matesOf(session)) list.sexList.push_back(asMate(mate));
  session.send(list);
});

// What changes for the hero changes for his mate, too.
void change(Session& session, const std::function<void(Marriage&)>& act) {
  // The account is looked up before act runs, because a divorce sets mate to 0 and the other half
  // could not be found afterwards.
  const std::string mate = accountOf(session.realm, session.part<Marriage>().mate);
  act(session.part<Marriage>());
  sendCouple(session);
  if (mate.empty()) return;
  // The same act runs a second time on the mate's record, so it must not depend on whose record it
  // gets. This happens also while he is offline; just the message needs a session.
  act(session.realm.account(mate).part<Marriage>());
  if (Session* player = sessionOf(session.realm, mate)) sendCouple(*player);
}

// --- the wedding

void marry(Session& session, const Person& mate, opWeddingType wedding) {
  // Writes this hero's side alone: when the mate is a player, the caller has to do the same for
  // him. Love is set, not added, so nothing is left over from an earlier marriage.
  Marriage& marriage = session.part<Marriage>();
  marriage.mate = mate.roleId;
  marriage.type = wedding;
  marriage.love = wedding == luxuryWedding ? opWedding::luxuryLove : 0;
  sendCouple(session);
  session.send(G2C_MARRY_WEDDING{mate.roleName});
  session.result(RESULT_MARRY_WED, {mate.roleName});
}

const Answer RELATION(+[](Session& session, const C2G_MARRY_GET_TEAM_REL&) {
  const auto partner = partnerOf(session);
  // Tells whether a wedding is possible by team and marriage; friendship and rings are looked at
  // later.
  session.send(G2C_MARRY_TEAM_REL{partner && isFree(session, *partner)});
});

const Answer CONFIRM(+[](Session& session, const C2G_MARRY_CONFIRM_MSG& message) {
  // The proposal is taken out before any check, so one answer uses it up, whether the wedding
  // succeeds or not.
  const Proposal asked = std::exchange(session.kept<Proposal>(), Proposal(session));
  if (!asked.from) {
    // A second yes, sent after the first has led to the wedding, finds no proposal but a mate, and
    // passes in silence.
    if (message.result && !session.part<Marriage>().mate) session.result(RESULT_REQUEST_GONE);
    return;
  }
  // Stays null for a resident, who pays no rings and keeps no record, and for a player without a
  // session.
  Session* other = livesHere(asked.from) ? nullptr : sessionOf(session.realm, asked.from);
  const std::string& name = session.part<Hero>().name;
  if (!message.result) return other ? other->result(RESULT_MARRY_REFUSED, {name}) : void();
  // Checked ahead of the team, so that the hero hears the more exact reason.
  if (const auto asker = personOf(session.realm, asked.from); asker && !asker->isOnline)
    return session.result(RESULT_TEAM_OFFLINE, {asker->roleName});
  const auto partner = partnerOf(session);
  if (!partner || partner->roleId != asked.from) return session.result(RESULT_MARRY_TEAM);
  if (!isFree(session, *partner)) return session.result(RESULT_MARRY_TAKEN);
  if (other) {
    const Prize& rings = ringsOf(asked.wedding);
    // The asker pays, and at this moment rather than when he proposed. The rings must be gone
    // before either record is written, so a failure leaves both unmarried.
    if (!hasRings(*other, asked.wedding) || !takeOf(*other, rings.entry, rings.count))
      return session.result(RESULT_MARRY_NO_RINGS, {partner->roleName});
    marry(*other, *personOf(session.realm, heroId(session)), asked.wedding);
  }
  marry(session, *partner, asked.wedding);
});

// Another player answers for himself, one question at a time.
void propose(Session& session, Session& other, const Person& partner, opWeddingType wedding) {
  const int64_t self = heroId(session);
  if (refuseStrange(session, partner)) return;
  Proposal& asked = other.kept<Proposal>();
  // A proposal from somebody else is not overwritten; the same asker may go on and change the
  // wedding.
  if (asked.from && asked.from != self) return session.result(RESULT_MARRY_THINKS, {partner.roleName});
  session.result(RESULT_MARRY_ASKED, {partner.roleName});
  asked.wedding = wedding;  // the hero may have thought of another one since
  // If he had asked before, the old value is his own id, and the request is not sent a second
  // time.
  if (std::exchange(asked.from, self)) return;
  other.send(G2C_MARRY_REQUEST{session.part<Hero>().name, wedding});
}

// Whoever has changed his mind since has the wedding that he has asked for last.
const Reply YES(
    "marriage", +[](Session& session, const Question& question) {
      // An earlier question may already have led to this wedding; a later reply must not take
      // rings again.
      if (session.part<Marriage>().mate == question.whom) return;
      const auto partner = partnerOf(session);
      if (!partner || partner->roleId != question.whom) return session.result(RESULT_MARRY_TEAM);
      if (!isFree(session, *partner)) return session.result(RESULT_MARRY_TAKEN);
      if (!wouldJoin(session, *partner)) return session.result(RESULT_MARRY_REFUSED, {partner->roleName});
      if (refuseStrange(session, *partner)) return;
      const opWeddingType wedding = question.words == SPLENDID ? luxuryWedding : normalWedding;
      const Prize& rings = ringsOf(wedding);
      if (!hasRings(session, wedding)) return session.result(RESULT_ITEM_LACKING);
      // One call of marry is enough, as the resident has no record of his own; mateOf finds him
      // through this hero's.
      if (takeOf(session, rings.entry, rings.count)) marry(session, *partner, wedding);
    });

const Answer REQUEST(+[](Session& session, const C2G_MARRY_REQUEST_NORMAL_WEDDING& message) {
  // Any flag other than luxuryWedding counts as a normal wedding.
  const opWeddingType wedding = message.marryFlag == luxuryWedding ? luxuryWedding : normalWedding;
  const auto partner = partnerOf(session);
  if (!partner) return session.result(RESULT_MARRY_TEAM);
  if (!isFree(session, *partner)) return session.result(RESULT_MARRY_TAKEN);
  if (!hasRings(session, wedding)) return session.result(RESULT_ITEM_LACKING);
  if (!livesHere(partner->roleId)) {
    Session* other = sessionOf(session.realm, partner->roleId);
    // Nothing is taken yet: the rings were just counted, and are counted again when the answer
    // comes.
    return other ? propose(session, *other, *partner, wedding)
                 : session.result(RESULT_TEAM_OFFLINE, {partner->roleName});
  }
  session.result(RESULT_MARRY_ASKED, {partner->roleName});
  YES.to(session, {.whom = partner->roleId, .words = wedding == luxuryWedding ? SPLENDID : ""});
});

Session* playedMate(Session& session) {
  const std::string mate = accountOf(session.realm, session.part<Marriage>().mate);
  // Null means either a resident or a player who has no session now; callers that care have to
  // tell the two apart.
  return mate.empty() ? nullptr : sessionOf(session.realm, mate);
}
bool isTogether(Session& session) { return isMate(session, session.part<Marriage>().mate); }

const Answer MAKE_UP(+[](Session& session, const C2G_MARRY_COMPENSATE_WEDDING&) {
  Marriage& marriage = session.part<Marriage>();
  if (!marriage.mate || marriage.type != normalWedding) return;
  if (!isTogether(session)) return session.result(RESULT_MARRY_TOGETHER);
  // Payment comes after the checks, so a refused request costs nothing. One of the two pays, and
  // both records are raised.
  if (!pay(session, {.diamonds = opWedding::compensateMoney})) return;
  change(session, [](Marriage& one) {
    one.type = luxuryWedding;
    // Added to what they have: a couple with 50 love ends with 50 plus luxuryLove, while a
    // splendid wedding from the start begins with luxuryLove alone.
    one.love += opWedding::luxuryLove;
  });
  const auto celebrate = [](Session& one) {
    one.send(G2C_MARRY_WEDDING{personOf(one.realm, one.part<Marriage>().mate)->roleName});
    one.result(RESULT_MARRY_SPLENDID);
  };
  celebrate(session);
  if (Session* mate = playedMate(session)) celebrate(*mate);
});

// --- and its end

void divorce(Session& session) {
  // The mate and his session are fetched first, because change wipes the id through which both are
  // found.
  const auto mate = personOf(session.realm, session.part<Marriage>().mate);
  // Open questions are cleared on both sides, or an old one would count as consent in a later
  // marriage.
  session.kept<Parting>().from = 0;
  if (Session* player = playedMate(session)) player->kept<Parting>().from = 0;
  change(session, [today = session.realm.today()](Marriage& one) {
    one.mate = 0;
    one.love = 0;
    // Marks the day as used for proposals, since hearOfWedding lets a resident propose only on a
    // new day.
    one.proposed = today;
  });
  if (!mate) return;
  session.result(RESULT_MARRY_DIVORCED, {mate->roleName});
  tellHero(session.realm, mate->roleId, RESULT_MARRY_DIVORCED, {session.part<Hero>().name});
}

// A mate who is a player has to agree, by his answer or by the same choice. He is asked once.
void partTogether(Session& session, Session& mate) {
  // A question from the mate waits here, so this choice is the consent. If A chooses first, B's
  // session holds A's id; when B then chooses the same, both are divorced.
  if (session.kept<Parting>().from) return divorce(session);
  session.result(RESULT_MARRY_PART_ASKED, {mate.part<Hero>().name});
  if (std::exchange(mate.kept<Parting>().from, heroId(session))) return;
  mate.send(G2C_MARRY_PARTING{heroId(session), session.part<Hero>().name});
}

const Reply AGREED(
    "parting", +[](Session& session, const Question& question) {
      // The hero may have parted by other means while the resident was thinking.
      if (session.part<Marriage>().mate != question.whom) return;
      isTogether(session) ? divorce(session) : session.result(RESULT_MARRY_TOGETHER);
    });

void partByAgreement(Session& session) {
  if (!session.part<Marriage>().mate) return;
  if (!isTogether(session)) return session.result(RESULT_MARRY_TOGETHER);
  if (Session* mate = playedMate(session)) return partTogether(session, *mate);
  const auto mate = personOf(session.realm, session.part<Marriage>().mate);
  if (!mate) return;
  // No session was found above, so a mate who does not live here is a player who is offline and
  // cannot agree.
  if (!livesHere(mate->roleId)) return session.result(RESULT_TEAM_OFFLINE, {mate->roleName});
  AGREED.to(session, {.whom = mate->roleId});
}
const Asked<C2G_UNCONTESTED_DIVORCE> BY_AGREEMENT(&partByAgreement);

const Answer PART_ANSWER(+[](Session& session, const C2G_MARRY_PART_ANSWER& message) {
  int64_t& asker = session.kept<Parting>().from;
  // The answer must name the one who asked, so a late answer to an older question changes nothing;
  // only a yes is told so.
  if (!asker || asker != message.mate) return message.agrees ? session.result(RESULT_REQUEST_GONE) : void();
  if (message.agrees)
    partByAgreement(session);
  else if (Session* mate = playedMate(session))
    mate->result(RESULT_MARRY_REFUSED, {session.part<Hero>().name});
  asker = 0;
});

const Answer FORCED(+[](Session& session, const C2G_FORCE_DIVORCE&) {
  // The marriage is tested before pay, so that an unmarried hero loses no diamonds. Neither the
  // team nor the mate's consent matters.
  if (session.part<Marriage>().mate && pay(session, {.diamonds = opWedding::forceDivorceMoney})) divorce(session);
});

const Answer LONELY(+[](Session& session, const C2G_LONELY_DIVORCE&) {
  const auto mate = personOf(session.realm, session.part<Marriage>().mate);
  if (!mate) return;
  // Costs nothing and needs no consent, but the mate must have been away for GONE days.
  if (!isGone(session.realm, mate->roleId, GONE)) return session.result(RESULT_MARRY_NOT_GONE, {mate->roleName});
  divorce(session);
});

const Gift GIFT(+[](Session& session, int, GearValues& gear) {
  const Marriage& marriage = session.part<Marriage>();
  if (!marriage.mate) return;
  // Rows add up: with fetters of 10, 50 and 100, a love of 60 gives the attributes of the first
  // two.
  for (const BondSkill& skill : tableRows<BondSkill>(MarryAbilityConfig))
    if (marriage.love >= skill.fetter) gear.add(skill.attributes);
});

}  // namespace

std::string mateOf(Realm& realm, int64_t player) {
  // Asked first because it is the one trace of a resident's marriage to a hero. After it come the
  // player's own record and, for a resident without a hero, the mate noted in his Person.
  if (const std::string hero = heroMarriedTo(realm, player); !hero.empty()) return hero;
  const std::string account = accountOf(realm, player);
  const auto person = account.empty() ? personOf(realm, player) : std::nullopt;
  const int64_t id = !account.empty() ? realm.account(account).part<Marriage>().mate : person ? person->mate : 0;
  const auto mate = personOf(realm, id);
  return mate ? mate->roleName : "";
}

static const Reply PROPOSAL(
    "proposal", +[](Session& session, const Question& question) {
      const auto partner = partnerOf(session);
      // The reply comes later than the question, so team and marriages are checked anew; if they
      // no longer fit, the proposal is dropped without a word.
      if (!partner || partner->roleId != question.whom || !isFree(session, *partner)) return;
      int64_t& asked = session.kept<Proposal>().from;
      if (asked) return;  // the hero still thinks about another proposal
      // From here on CONFIRM treats it like a player's proposal, except that no rings are taken.
      asked = question.whom;
      session.send(G2C_MARRY_REQUEST{partner->roleName, normalWedding});
    });

// A resident who knows the hero well enough proposes himself while the hero has no rings; once a day is enough.
void hearOfWedding(Session& session) {
  const auto partner = partnerOf(session);
  if (!partner || !livesHere(partner->roleId) || !isFree(session, *partner) || !isClose(session, *partner)) return;
  // With rings for either wedding the hero can propose himself, and the resident leaves it to him.
  if (hasRings(session, normalWedding) || hasRings(session, luxuryWedding)) return;
  if (session.realm.isNewDay(session.part<Marriage>().proposed)) PROPOSAL.to(session, {.whom = partner->roleId});
}

void gainLove(Session& session, int64_t player, int friendShip) {
  const int64_t mate = session.part<Marriage>().mate;
  // An unmarried hero has mate 0, which must not match a player of 0. Both records gain the same
  // amount, so a gift worth 5 raises 30 to 35 on either side.
  if (mate && mate == player) change(session, [friendShip](Marriage& one) { one.love += friendShip; });
}

}  // namespace realm
