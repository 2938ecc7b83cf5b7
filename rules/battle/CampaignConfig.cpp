#include "rules/battle/CampaignConfig.h"

#include <algorithm>

#include "rules/Tables.h"

namespace {

// The way winds up the page: its stages stand left, right and between.
constexpr int ACROSS[] = {70, 200, 345, 470, 430, 290, 140, 60};
constexpr int FOOT = 700, RISE = 600;

void putOnPage(CampaignStage& stage, int index, int count) {
  stage.x = ACROSS[index % int(std::size(ACROSS))];
  stage.y = FOOT - RISE * index / std::max(1, count - 1);
}

void drawWay(const CampaignStage& from, CampaignStage& to) {
  constexpr int DOTS = 4, HALF_A_BUTTON = 48;
  for (int dot = 1; dot <= DOTS; ++dot)
    to.spot.emplace_back(from.x + (to.x - from.x) * dot / (DOTS + 1) + HALF_A_BUTTON,
                         from.y + (to.y - from.y) * dot / (DOTS + 1) + HALF_A_BUTTON / 2);
}

// Two stand in the way at first, and later six. A boss has the middle of the front.
std::vector<int> enemiesOf(const Chapter& chapter, int number, bool boss, bool last) {
  constexpr int PLACES[] = {2, 4, 1, 6, 3, 5};
  std::vector<int> enemies(6);
  const int count = std::min(6, 2 + number / 3);
  for (int i = 0; i < count && !chapter.monsters.empty(); ++i)
    enemies[size_t(PLACES[i] - 1)] = chapter.monsters[size_t(number + i) % chapter.monsters.size()];
  if (last) enemies[1] = chapter.boss;
  if (boss && !last) enemies[4] = chapter.monsters[0];
  return enemies;
}

}  // namespace

std::vector<CampaignStage> campaignStages(const std::vector<Chapter>& chapters, const std::vector<StageNote>& notes) {
  constexpr int GEAR_KINDS = 5, GEAR_GRADES = 5, DIAMONDS = 50002, STAR_STONE = 40041, SILVER = 60002, POTION = 40001;
  std::vector<CampaignStage> stages;
  for (const Chapter& chapter : chapters) {
    for (int id = chapter.first; id <= chapter.last; ++id) {
      const int number = id - FIRST_STAGE + 1, index = id - chapter.first;
      static const StageNote PLAIN;
      const StageNote* found = findBy(notes, &StageNote::Id, id);
      const StageNote& note = found ? *found : PLAIN;
      CampaignStage stage{.Id = id,
                          .chapterId = chapter.Id,
                          .indexName = std::to_string(chapter.Id) + "-" + std::to_string(index + 1),
                          .name = note.name,
                          .chapterIndexName = chapter.chapterIndexName,
                          .chapterName = chapter.chapterName,
                          .bgImage = chapter.bgImage,
                          .consume = note.name.empty() ? 4 : 6,
                          .camLevel = 1 + (number - 1) * 4 / 5,
                          .taskId = id,
                          .funcIndex = note.funcIndex,
                          .title = note.title,
                          .lostTips = note.lostTips,
                          .offset = {60, 0, 40, 30, 200, 0},
                          .plrExp = 20 + 6 * number,
                          .funds = 200 + 40 * number,
                          .pet = note.pet};
      const bool last = id == chapter.last;
      stage.enemy = enemiesOf(chapter, number, stage.isBoss(), last);
      stage.force = 260 + 38 * number + (last ? 8 * number : 0);
      const int grade = std::min(GEAR_GRADES, 1 + number / 20);
      const int gear = 1000 + 100 * (number % GEAR_KINDS) + grade;
      stage.prize = {engine::Value(int(MONEY)), std::to_string(gear), std::to_string(number % 2 ? POTION : SILVER)};
      stage.firstPrize = {DIAMONDS, stage.isBoss() ? 20 + number : 5 + number / 4};
      if (stage.isBoss()) {
        stage.starItem = {{STAR_STONE, 1 + number / 30}};
        stage.serverFirstPrize = 50 + 10 * chapter.Id;
      }
      putOnPage(stage, index, chapter.last - chapter.first + 1);
      if (index > 0) drawWay(stages.back(), stage);
      stages.push_back(std::move(stage));
    }
  }
  return stages;
}
