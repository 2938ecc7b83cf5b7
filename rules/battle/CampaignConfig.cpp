#include "rules/battle/CampaignConfig.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/Geometry.h"
#include "rules/Tables.h"

namespace {

using engine::Point;

// The way up the page, with bends as the pictures of all pages have it. Places on it are told by its length.
class Way {
 public:
  Way() {
    constexpr int STEPS = 400;
    for (int i = 0; i <= STEPS; ++i) {
      const float part = float(i) / STEPS;
      const Point next{PAGE_WIDTH * (0.5f + 0.3f * std::sin(part * 5 * float(M_PI))),
                       PAGE_HEIGHT * (0.95f - 0.8f * part)};
      const float walked =
          points_.empty() ? 0 : walked_.back() + std::hypot(next.x - points_.back().x, next.y - points_.back().y);
      points_.push_back(next);
      walked_.push_back(walked);
    }
  }
  Point at(float part) const {
    const auto step = std::lower_bound(walked_.begin(), walked_.end(), walked_.back() * std::clamp(part, 0.f, 1.f));
    return points_[size_t(step - walked_.begin())];
  }

 private:
  std::vector<Point> points_;
  std::vector<float> walked_;
};

// The stages stand at equal distances, the first at the foot of the page and the last before its end.
void putOnPage(CampaignStage& stage, int index, int count) {
  static const Way WAY;
  constexpr float BEGIN = 0.05f, END = 0.97f;
  constexpr int DOTS = 5;
  const float step = (END - BEGIN) / float(std::max(1, count - 1)), here = BEGIN + step * float(index);
  stage.x = int(WAY.at(here).x);
  stage.y = int(WAY.at(here).y);
  for (int dot = 1; index > 0 && dot <= DOTS; ++dot) {
    const Point at = WAY.at(here - step * float(dot) / (DOTS + 1));
    stage.spot.emplace_back(int(at.x), int(at.y));
  }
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
                          .bgImage = "chapterMap_" + std::to_string(chapter.land),
                          .battleGround = "battleGround_" + std::to_string(chapter.land),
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
      stages.push_back(std::move(stage));
    }
  }
  return stages;
}
