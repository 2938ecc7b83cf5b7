/*
 * Answers how far the hero has come in the campaign and which pets stand in each lineup. The stage
 * table is read once, in the constructor, and grouped into chapters; the server's messages then
 * fill stars_, from which passed, open and next are worked out on each call. Stage order is the
 * order of ids in stages_. Lineups change at once when the player edits them, while the server's
 * copies wait in ToldLineups until no edit is under way.
 */
#include "game/logic/campaign/CampaignSystem.h"

#include <algorithm>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

constexpr auto SECTION = "fight", AUTO = "auto";

ON_SERVER_MESSAGE(G2C_CAMPAIGN_PASSED, passTo<CampaignSystem>);
ON_SERVER_MESSAGE(G2C_CAMPAIGN_FIRST_PASS, passTo<CampaignSystem>);
ON_SERVER_MESSAGE(G2C_CAMPAIGN_NOTPASS_SERVER, announce<CAMPAIGN_NOTPASS_SERVER>);

// The reward comes when the player leaves the result, which is when the next battle begins for who presses "Again".
void onAward(const G2C_CAMPAIGN_AWARD& award) {
  // The award is captured by value, because the handler runs after this message is gone.
  FightSystem::getInstance().addEndFightHandler({[award] {
    MsgSystem::AddAwardMsg(award.inTime ? "XIANTONG" : "SHOUTONG", award.diamonds, award.campaignId, award.items);
  }});
}
ON_SERVER_MESSAGE(G2C_CAMPAIGN_AWARD, onAward);

ON_SERVER_MESSAGE(G2C_EXCITE_LIMIT_CAMPAIGN, announce<EXCITE_LIMIT_CAMPAIGN>);

// What the server says of the lineups. While it has not heard the player's newest choice, that is older than what he
// sees, and waits.
struct ToldLineups : OfAccount<ToldLineups> {
  // Whatever was held back gets another try each time that the server has answered.
  ToldLineups() { RegisterEvent(SERVER_ANSWERED, &ToldLineups::take, this); }
  void take() {
    if (isUnderWay<C2G_CAMPAIGN_ARRAY, C2G_CAMPAIGN_SET_ALTEMATE>()) return;
    CampaignSystem& campaign = CampaignSystem::getInstance();
    // The map is emptied before the loop, so a listener that leads back into take() finds nothing
    // to hand out twice.
    for (auto& [type, pets] : std::exchange(lineups, {})) campaign.receiveArray(type, std::move(pets));
    for (auto& [type, pets] : std::exchange(reserves, {})) campaign.receiveAltemate(type, std::move(pets));
  }

  std::map<BattleQueueType, Lineup> lineups, reserves;
};
ToldLineups& told() { return ToldLineups::getInstance(); }

void onArray(const G2C_CAMPAIGN_ARRAY& message) {
  // A newer message for the same mode replaces the one that still waits.
  told().lineups[message.queueType] = message.pets;
  told().take();
}
ON_SERVER_MESSAGE(G2C_CAMPAIGN_ARRAY, onArray);

void onAltemate(const G2C_CAMPAIGN_ALTEMATE& message) {
  told().reserves[message.queueType] = message.pets;
  told().take();
}
ON_SERVER_MESSAGE(G2C_CAMPAIGN_ALTEMATE, onAltemate);

// An unknown stage keeps its number in the text.
const MsgTransform STAGE(11, [](const Value& stage, const Value*, bool&) {
  const CampaignStage* row = CampaignSystem::getInstance().config(int(stage.whole()));
  return row ? Value(row->indexName) : stage;
});

// Full-sized and all zeros, so callers can index every place of a mode that has no lineup yet.
const Lineup NO_LINEUP(PET_COUNT), NO_RESERVES(PET_COUNT_EX);

}  // namespace

// Stages come in ascending id, so chapters stand in the order of their lowest stage, and each
// takes its map and name from that stage. No chapter is ever without a stage, on which front() and
// back() rely below.
CampaignSystem::CampaignSystem() : stages_(rowsBy(&CampaignStage::Id, tableRows<CampaignStage>(STAGES))) {
  for (const auto& [id, stage] : stages_) {
    Chapter* known = findBy(chapters_, &Chapter::Id, stage.chapterId);
    (known ? *known : chapters_.emplace_back(Chapter{stage.chapterId, stage.map, stage.chapterName}))
        .stages.push_back(id);
  }
}

// --- stages

std::string CampaignSystem::getCampaignName(int stage) const {
  const CampaignStage* row = config(stage);
  if (!row) return {};
  return Localize_cns("CAMPAIGN_STAGE_NAME", row->indexName);
}

const CampaignStage* CampaignSystem::stageWith(int item) const {
  constexpr int ALL_STARS = 3;
  const CampaignStage* found = nullptr;
  for (const auto& [id, stage] : stages_) {
    // Star items count only while stars are still to be won there.
    const bool isForStars = findBy(stage.starItem, &Prize::entry, item) && getCampaignStarLevel(id) < ALL_STARS;
    // The first match stays unless a later one is passed: for matches 3, 5 and 9 with 3 and 5
    // passed, it is 5; with none passed, 3.
    if ((isForStars || stage.mayBring(item)) && (!found || isCampaignPass(id))) found = &stage;
  }
  return found;
}

// Gives 0 when every stage is passed, or when there are none.
int CampaignSystem::nextStage() const {
  for (const auto& [id, stage] : stages_)
    if (!isCampaignPass(id)) return id;
  return 0;
}

// Ids may have gaps, so the neighbour in the map decides: of stages 5, 6 and 9 with only 6 passed,
// 9 is open, and 5 is too, being the first.
bool CampaignSystem::isCampaignOpen(int stage) const {
  if (isCampaignPass(stage)) return true;
  const auto found = stages_.find(stage);
  return found != stages_.end() && (found == stages_.begin() || isCampaignPass(std::prev(found)->first));
}

int CampaignSystem::getCampaignStarLevel(int stage) const {
  const int* stars = valueAt(stars_, stage);
  return stars ? *stars : 0;
}

const StageFirst* CampaignSystem::getFirstPass(int stage) const { return valueAt(firsts_, stage); }

std::optional<Prize> CampaignSystem::getChampionFirstPrize(int stage) const {
  const CampaignStage* row = config(stage);
  return row && !row->firstPrize.empty() ? std::optional(row->firstPrize.front()) : std::nullopt;
}
const ExciteGoal* CampaignSystem::campaignExciteConfig(int index) const {
  return findBy(exciteGoals(), &ExciteGoal::Id, index);
}
const std::vector<ExciteGoal>& CampaignSystem::exciteGoals() const {
  return tableRows<ExciteGoal>("Campaign/campaignExciteConfig.csv");
}

int CampaignSystem::getCampaignServerFirstPrize(int stage) const {
  const CampaignStage* row = config(stage);
  return row ? row->serverFirstPrize : 0;
}

// Gives each stage one star and fires no event; known_ is left as it was, so the next
// G2C_CAMPAIGN_PASSED may still count as the first.
void CampaignSystem::setPassed(const std::set<int>& stages) {
  stars_.clear();
  for (const int stage : stages) stars_[stage] = 1;
}

void CampaignSystem::receive(const G2C_CAMPAIGN_PASSED& message) {
  const auto before = std::exchange(stars_, {});
  // The two lists go by index. A stage without a star entry gets 1, and others are held to 1 to 3,
  // so that a passed stage never shows 0.
  for (size_t i = 0; i < message.stages.size(); ++i)
    stars_[message.stages[i]] = i < message.stars.size() ? std::clamp(message.stars[i], 1, 3) : 1;
  // With nothing passed, the first stage has no predecessor whose passing could unlock it.
  if (stars_.empty() && !stages_.empty()) unlocked_.insert(stages_.begin()->second.taskId);
  // The first message only tells old progress; without this return, each stage passed long ago
  // would be announced as finished now.
  if (!std::exchange(known_, true)) return;
  bool shines = false;
  // Runs over a copy, as a listener of CAMPAIGN_FINISH may cause stars_ to change during the loop.
  for (const auto& [stage, stars] : std::map(stars_)) {
    if (const int* had = valueAt(before, stage)) {
      shines |= stars > *had;
      continue;
    }
    // If 5 and 6 are both new and 9 is next, only 9 is unlocked, since 6 is already passed.
    const auto next = stages_.upper_bound(stage);
    if (next != stages_.end() && !isCampaignPass(next->first)) unlocked_.insert(next->second.taskId);
    FireEvent(CAMPAIGN_FINISH, {.stage = stage});
  }
  // Fired once at the end, however many stages gained stars.
  if (shines) FireEvent(CAMPAIGN_STARS);
}

void CampaignSystem::receive(const G2C_CAMPAIGN_FIRST_PASS& message) {
  for (const StageFirst& first : message.firsts) {
    firsts_[first.campaignId] = first;
    FireEvent(CAMPAIGN_FIRST_PASS_UPDATE, first);
  }
}

// --- chapters

CampaignSystem::ChapterState CampaignSystem::isChapterPass(int id) const {
  // Only the ends are looked at: passed means the last stage is, open means the first can be
  // played. An unknown chapter is neither.
  const Chapter* found = chapter(id);
  return found ? ChapterState{isCampaignPass(found->stages.back()), isCampaignOpen(found->stages.front())}
               : ChapterState{};
}

// Also true for an unknown chapter, whose list is empty.
bool CampaignSystem::isChapterNonePass(int id) const {
  const auto stages = getCurCampaignList(id);
  return std::none_of(stages.begin(), stages.end(), [this](int stage) { return isCampaignPass(stage); });
}

const std::string& CampaignSystem::getChapterName(int id) const {
  static const std::string NONE;
  const Chapter* found = chapter(id);
  return found ? found->name : NONE;
}

std::vector<int> CampaignSystem::getCurCampaignList(int id) const {
  const Chapter* found = chapter(id);
  return found ? found->stages : std::vector<int>{};
}

std::vector<int> CampaignSystem::getCurChapterList(int map) const {
  std::vector<int> chapters;
  for (const Chapter& chapter : chapters_)
    if (chapter.map == (map ? map : curMap_)) chapters.push_back(chapter.Id);
  return chapters;
}

std::pair<int, int> CampaignSystem::getLocalCharpterId(int stage) const {
  const CampaignStage* row = config(stage);
  const Chapter* found = row ? chapter(row->chapterId) : nullptr;
  return found ? std::pair(found->Id, found->map) : std::pair(0, 0);
}

// The chosen chapter wins; then comes that of the next stage, then the last one when all is
// passed, and 0 without any chapters.
int CampaignSystem::getCurChapter() const {
  if (curChapter_) return curChapter_;
  const int next = nextStage();
  return next ? getLocalCharpterId(next).first : chapters_.empty() ? 0 : chapters_.back().Id;
}

// --- the choice of fighting by oneself

bool CampaignSystem::isAutoFight() const {
  // The stored choice counts only once the first stage of chapter 2 is open.
  return Config::getInstance().getRoleSetting(SECTION, AUTO) == "1" && isChapterPass(2).open;
}
void CampaignSystem::setAutoFight(bool on) {
  Config::getInstance().setRoleSetting(SECTION, AUTO, on ? "1" : "0");
  FightSystem::getInstance().setAutoShowSkill(on);
}

// --- lineups

const Lineup& CampaignSystem::getCampaignArray(BattleQueueType type) const {
  const Lineup* lineup = valueAt(lineups_, type);
  return lineup ? *lineup : NO_LINEUP;
}
const Lineup& CampaignSystem::getAltemate(BattleQueueType type) const {
  const Lineup* reserves = valueAt(reserves_, type);
  return reserves ? *reserves : NO_RESERVES;
}

bool CampaignSystem::isExsitArray(BattleQueueType type) const {
  const Lineup& lineup = getCampaignArray(type);
  return std::any_of(lineup.begin(), lineup.end(), [](int pet) { return pet != 0; });
}

// The lineup is stored as given, without the resizing of receiveArray, so it must already have all
// its places.
void CampaignSystem::updateCampaignArray(const Lineup& lineup) {
  lineups_[arrayType_] = lineup;  // a battle may begin before the server has answered
  Send<C2G_CAMPAIGN_ARRAY>({.queueType = arrayType_, .pets = lineup});
  FireEvent(CAMPAIGN_ARRAY_UPDATE, {.queueType = arrayType_});  // not every server sends it back
}

void CampaignSystem::applyGetAltemate(BattleQueueType type) { Send<C2G_CAMPAIGN_ALTEMATE>({.queueType = type}); }

// Fires no event itself; CAMPAIGN_ALTEMATE_UPDATE comes only from receiveAltemate.
void CampaignSystem::setAltemate(BattleQueueType type, const Lineup& reserves) {
  reserves_[type] = reserves;
  Send<C2G_CAMPAIGN_SET_ALTEMATE>({.queueType = type, .pets = reserves});
}

// Ask with a real entry only: 0 is found in any empty place.
bool CampaignSystem::fights(int pet) const {
  const auto holdsIt = [pet](const auto& lineup) { return contains(lineup.second, pet); };
  return std::ranges::any_of(lineups_, holdsIt) || std::ranges::any_of(reserves_, holdsIt);
}

void CampaignSystem::receiveArray(BattleQueueType type, Lineup lineup) {
  // Missing places become 0 and surplus ones are cut: with six places, {12, 7} becomes {12, 7, 0,
  // 0, 0, 0}.
  lineup.resize(PET_COUNT);
  lineups_[type] = std::move(lineup);
  FireEvent(CAMPAIGN_ARRAY_UPDATE, {.queueType = type});
}

void CampaignSystem::receiveAltemate(BattleQueueType type, Lineup reserves) {
  reserves.resize(PET_COUNT_EX);
  reserves_[type] = std::move(reserves);
  FireEvent(CAMPAIGN_ALTEMATE_UPDATE, {.queueType = type});
}
