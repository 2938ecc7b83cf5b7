// The newspaper. Each day's first reader has it printed: what it tells has happened.

#include "game/net/News.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "realm/arena/Ladder.h"
#include "realm/campWar/Camps.h"
#include "realm/campaign/Campaign.h"
#include "realm/campaign/CampaignFirsts.h"
#include "realm/legion/LegionHall.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/role/Hero.h"
#include "realm/statistics/Statistics.h"
#include "rules/Mounts.h"
#include "rules/News.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// Papers kept, lines that most reporters bring at most, and sayings left in each panel of the
// almanac.
constexpr size_t KEPT = 7, LINES = 3, ALMANAC = 2;

using Lines = std::vector<NewsEntry::Line>;

struct Press {
  static constexpr auto NAME = "press";
  struct Paper {
    int32_t index = 0;
    int64_t time = 0;
    std::vector<NewsEntry> news;
    FIELDS(index, time, news)
  };
  int64_t day = -1;
  std::vector<Paper> papers;  // the newest first
  FIELDS(day, papers)
};
struct Subscriptions {
  static constexpr auto NAME = "newspaper";
  struct Type {
    int32_t type = 0;
    int64_t endTime = 0;
    FIELDS(type, endTime)
  };
  std::vector<Type> types;
  FIELDS(types)
};

const std::vector<NewsConfig>& config() {
  static const auto rows = tableRows<NewsConfig>("News/NewsConfig.csv");
  return rows;
}

// Turns all words into text, numbers too: line(1, 30) gives "1" and "30". A line carries no names
// for its fields, so each reporter has to keep their order.
template <class... Words>
NewsEntry::Line line(const Words&... words) {
  return {{engine::format("%s", words)...}};
}

// --- what reporters bring

std::vector<ArenaPlayer> bestOfTheArena(Session& session) {
  // Ranks count from 1. Three reporters build on this list, and some of them leave players out, so
  // they may bring fewer lines.
  std::vector<ArenaPlayer> best;
  const Ladder& ladder = session.realm.common().part<Ladder>();
  for (int rank = 1; rank <= int(LINES); ++rank) best.push_back(ladder.playerAt(session.realm, rank));
  return best;
}

Lines topOfTheLadder(Session& session) {
  Lines lines;
  for (const ArenaPlayer& player : bestOfTheArena(session))
    lines.push_back(line(player.rank, player.name, player.level));
  return lines;
}

Lines firstClears(Session& session) {
  Lines lines;
  // Goes from the last stage back to the first and stops at three lines. A stage that nobody has
  // passed takes up no line.
  for (auto stage = campaignStages().rbegin(); stage != campaignStages().rend() && lines.size() < LINES; ++stage)
    if (const FirstPass* pass = firstPassOf(session, stage->first))
      lines.push_back(line(pass->first.name, stage->first));
  return lines;
}

Lines lastWar(Session& session) {
  Camps& camps = session.realm.common().part<Camps>();
  // The wars are brought up to now first, so that one that was due is already among them.
  camps.live(session.realm);
  if (camps.wars.empty()) return {};
  const CampWarPast& war = camps.wars.front();
  return {line(war.winSide, war.rank1, war.rank2, war.rank3)};
}

Lines patrons(Session& session) {
  std::vector<PersonRecord> all;
  for (const auto& [name, account] : session.realm.accounts())
    if (!name.empty()) all.push_back(heroOf(session.realm, name));
  for (const auto& [id, person] : residentsAtFirst()) all.push_back(person);
  // The residents were added after the players, and the sort is stable, so a player stands before
  // a resident of the same VIP level.
  std::ranges::stable_sort(all, std::greater(), &PersonRecord::VipLevel);
  Lines lines;
  for (const PersonRecord& person : std::span(all).first(std::min(all.size(), LINES)))
    lines.push_back(line(person.roleName, person.VipLevel));
  return lines;
}

Lines legionsOfTheWorld(Session& session) {
  std::vector<Legion> all;
  for (const auto& [id, legion] : legions()) {
    all.push_back(legion);
    // A legion without a server number has its present level in its book, not in the list. Only
    // the copy is changed, and this must come before the sort by level.
    if (!legion.server) all.back().level = bookOf(session.realm, legion).level;
  }
  std::ranges::stable_sort(all, std::greater(), &Legion::level);
  Lines lines;
  for (const Legion& legion : std::span(all).first(std::min(all.size(), LINES)))
    lines.push_back(line(legion.name, legion.server, legion.level));
  return lines;
}

Lines riders(Session& session) {
  Lines lines;
  // Names the last mount of those open at the player's level. Whoever has none yet is left out.
  for (const ArenaPlayer& player : bestOfTheArena(session))
    if (const auto mounts = mountsAt(player.level); !mounts.empty()) lines.push_back(line(player.name, mounts.back()));
  return lines;
}

Lines petsThat(Session& session, bool win) {
  constexpr int FIGHTS = 5;  // at least, to say something of a pet
  auto pets = usageIn(session, champion, PET_USAGE);
  // Without this a pet with one lucky fight would lead the list at 100 percent.
  std::erase_if(pets, [](const UsageRecord& pet) { return pet.battles() < FIGHTS; });
  std::ranges::stable_sort(pets, [win](const UsageRecord& one, const UsageRecord& other) {
    return win ? one.rate() > other.rate() : one.rate() < other.rate();
  });
  Lines lines;
  for (size_t i = 0; i < pets.size() && i < LINES; ++i) {
    // The rate is cut to a whole percentage, and the losers show the rest to 100: a rate of 0.625
    // gives 62 in one list and 38 in the other.
    const int won = int(pets[i].rate() * 100);
    lines.push_back(line(pets[i].id, win ? won : 100 - won));
  }
  return lines;
}
Lines petsThatWin(Session& session) { return petsThat(session, true); }
Lines petsThatLose(Session& session) { return petsThat(session, false); }

struct BlackMarketHours {
  int itemEntry = 0, from = 0, until = 24;
  FIELDS(itemEntry, from, until)
};
Lines blackMarket(Session&) {
  auto rows = tableRows<BlackMarketHours>("Deal/blackMarket.csv");
  // Sorted by opening hour, then by closing hour. The item stands first in the table but last in
  // the line, and here all rows are told, not just three.
  std::ranges::stable_sort(rows, {}, [](const BlackMarketHours& row) { return std::pair(row.from, row.until); });
  Lines lines;
  for (const auto& [item, from, until] : rows) lines.push_back(line(from, until, item));
  return lines;
}

Lines lineups(Session& session) {
  Lines lines;
  for (const ArenaPlayer& player : bestOfTheArena(session)) {
    std::vector<int32_t> pets = player.queue;
    std::erase(pets, 0);
    // The line names three pets, so a queue with fewer after its empty places are gone is skipped.
    if (pets.size() >= 3) lines.push_back(line(player.name, pets[0], pets[1], pets[2]));
  }
  return lines;
}

// The keys are those of NewsConfig, where sendPaper looks up whether an item has to be paid for. A
// key without a row there goes out in full. The map also sets the order of the news in a paper.
const std::map<int, Lines (*)(Session&)> REPORTERS = {
    {1, &topOfTheLadder}, {2, &firstClears},  {3, &lastWar},       {4, &patrons},      {5, &legionsOfTheWorld},
    {6, &riders},         {10, &petsThatWin}, {11, &petsThatLose}, {12, &blackMarket}, {13, &lineups},
};

// --- the papers

Press& press(Session& session) {
  // All that read papers come through here, so whoever is first on a new day sets off the
  // printing. The reporters run once, in his session, and everybody reads the same result.
  Press& press = session.realm.common().part<Press>();
  if (!session.realm.isNewDay(press.day)) return press;
  // Numbers start at 1 and follow the newest paper, so they go on rising when old papers fall
  // away.
  Press::Paper paper{press.papers.empty() ? 1 : press.papers.front().index + 1, session.realm.now(), {}};
  for (const auto& [key, report] : REPORTERS) paper.news.push_back({key, 0, report(session)});
  press.papers.insert(press.papers.begin(), std::move(paper));
  press.papers.resize(std::min(press.papers.size(), KEPT));
  return press;
}

int64_t paidUntil(Session& session, int type) {
  // Whoever never paid gets 0, which lies in the past for every comparison with now.
  const auto* paid = findBy(session.part<Subscriptions>().types, &Subscriptions::Type::type, type);
  return paid ? paid->endTime : 0;
}

const Answer LIST(+[](Session& session, const C2G_NEWS_PAPER_LIST&) {
  G2C_NEWS_PAPER_LIST list;
  for (const Press::Paper& paper : press(session).papers) list.papers.push_back(paper.index);
  session.send(list);
});

// News that the player has not paid for go out without their text.
void sendPaper(Session& session, int index) {
  const Press::Paper* paper = findBy(press(session).papers, &Press::Paper::index, index);
  if (!paper) return;
  // The news are copied into the message, so the text cleared below is missing only for this
  // reader and stays in the common paper.
  G2C_NEWS_PAPER_INFO message{index, paper->time, paper->news};
  for (NewsEntry& news : message.news) {
    const NewsConfig* row = findBy(config(), &NewsConfig::key, news.key);
    if (!row || !row->needRmb) continue;
    news.endTime = paidUntil(session, row->nType);
    // The last moment still counts as paid. SUBSCRIBE draws the line at the same point and sells
    // nothing while the text can still be read.
    if (news.endTime < session.realm.now()) news.lines.clear();
  }
  session.send(message);
}
const Answer PAPER(+[](Session& session, const C2G_NEWS_PAPER_INFO& message) { sendPaper(session, message.index); });

// A day's sayings, whoever asks.
const Answer ALMANAC_OF(+[](Session& session, const C2G_NEWS_PAPER_ALMANAC& message) {
  static const auto rows = tableRows<NewsAlmanacConfig>("News/NewsAlmanacConfig.csv");
  G2C_NEWS_PAPER_ALMANAC almanac{message.paperIndex, {}, {}};
  for (const int panel : {1, 2}) {
    std::vector<int32_t> all;
    for (const NewsAlmanacConfig& row : rows)
      if (row.panel == panel) all.push_back(row.index);
    // The seed depends only on paper and panel, so nothing has to be stored: paper 4 uses 9 and
    // 10, paper 5 uses 11 and 12. Sayings are then struck out until two are left, which keep the
    // order of the table.
    std::minstd_rand dice(uint32_t(message.paperIndex) * 2 + uint32_t(panel));
    while (all.size() > ALMANAC) all.erase(all.begin() + long(dice() % all.size()));
    (panel == 1 ? almanac.good : almanac.bad) = all;
  }
  session.send(almanac);
});

const Answer SUBSCRIBE(+[](Session& session, const C2G_NEWS_PAPER_SUBSCRIBE& message) {
  const NewsConfig* row = findBy(config(), &NewsConfig::nType, message.newsIndex);
  // All reasons to refuse come before the payment, so a refused order costs nothing.
  if (!row || row->needRmb <= 0 || paidUntil(session, row->nType) >= session.realm.now()) return;
  if (!pay(session, {.diamonds = row->needRmb})) return;
  auto& types = session.part<Subscriptions>().types;
  // The run-out entry goes first, so there is one per type; paidUntil would otherwise find the old
  // one.
  std::erase_if(types, [&](const Subscriptions::Type& paid) { return paid.type == row->nType; });
  types.push_back({row->nType, session.realm.contestTime() + NEWS_DAYS * DAY});
  session.result(RESULT_NEWS_YOURS, {row->typeTitle, std::to_string(NEWS_DAYS)});
  // The paper is sent again, as the reader holds it without the text he has just paid for.
  sendPaper(session, message.paperIndex);
});

}  // namespace
}  // namespace realm
