#include "rules/battle/CampaignConfig.h"

#include <algorithm>
#include <cmath>

#include "rules/Tables.h"

namespace {

// The way that the pictures of all chapters show: it winds up the page from side to side. Places on it are told by its
// length.
class Way {
 public:
  Way() {
    constexpr int STEPS = 400;
    constexpr double TURNS = 5, PI = 3.14159265358979;
    for (int i = 0; i <= STEPS; ++i) {
      const double part = double(i) / STEPS;
      const Place next{PAGE_WIDTH * (0.5 + 0.3 * std::sin(part * TURNS * PI)), PAGE_HEIGHT * (0.95 - 0.8 * part)};
      if (i > 0) length_ += std::hypot(next.x - places_.back().x, next.y - places_.back().y);
      places_.push_back({next.x, next.y, length_});
    }
  }
  std::pair<int, int> at(double part) const {
    const auto place = std::ranges::lower_bound(places_, part * length_, {}, &Place::walked);
    return {int(place->x), int(place->y)};
  }

 private:
  struct Place {
    double x, y, walked = 0;
  };
  std::vector<Place> places_;
  double length_ = 0;
};

// The stages stand on it at equal distances: camps with their middle, and castles with their foot. Dots lead to the
// next.
void putOnPage(CampaignStage& stage, int index, int count) {
  static const Way WAY;
  constexpr int DOTS = 5, HALF_A_DOT = 10;
  const double from = 0.05, step = 0.9 / std::max(1, count - 1), part = from + step * index;
  const auto [x, y] = WAY.at(part);
  stage.x = x - (stage.isBoss() ? 175 : 146) / 2;
  stage.y = y - (stage.isBoss() ? 110 : 31);
  for (int dot = 1; dot <= DOTS && index > 0; ++dot) {
    const auto [dotX, dotY] = WAY.at(part - step * dot / (DOTS + 1));
    stage.spot.emplace_back(dotX - HALF_A_DOT, dotY - HALF_A_DOT);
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

// At first whoever has pets comes through. In the second half they must have grown by more than their levels.
int forceOf(int number, bool last) {
  constexpr int EASY = 40;
  const int hard = std::max(0, number - EASY);
  return 260 + 38 * number + hard * hard / 2 + (last ? 8 * std::min(number, EASY) : 0);
}

// A piece of gear that the stage may leave behind. The later ones have legends among them.
int gearOf(int number) {
  constexpr int KINDS = 5, GRADES = 5, FIRST_LEGEND = 54;
  const int kind = number % KINDS;
  if (number >= FIRST_LEGEND && number % 3 == 0) return 3000 + 100 * kind + 1 + (number - FIRST_LEGEND) / 15;
  return 1000 + 100 * kind + std::min(GRADES, 1 + number / 20);
}

// And something to use: from the third chapter on what the workshop needs, and thread for the gear of spirits.
int goodsOf(int number) {
  constexpr int SILVER = 60002, POTION = 40001, FIRST_THREAD = 60021, FIRST_FOR_WORKSHOP = 20;
  constexpr int WORKSHOP[] = {60011, 60005, 40038, 60012, 60007, 60006, 60013, 60008,
                              60009, 40085, 60014, 40054, 40055, 40053, 40329};
  if (number < FIRST_FOR_WORKSHOP) return number % 2 ? POTION : SILVER;
  if (number % 2) return WORKSHOP[size_t(number / 2) % std::size(WORKSHOP)];
  return number % 4 ? FIRST_THREAD + number / 4 % 5 : SILVER;
}

}  // namespace

std::vector<CampaignStage> campaignStages(const std::vector<Chapter>& chapters, const std::vector<StageNote>& notes) {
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
                          .plrExp = 20 + 6 * number,
                          .funds = 200 + 40 * number,
                          .pet = note.pet};
      const bool last = id == chapter.last;
      stage.enemy = enemiesOf(chapter, number, stage.isBoss(), last);
      stage.force = forceOf(number, last);
      stage.prize = {engine::Value(int(MONEY)), std::to_string(gearOf(number)), std::to_string(goodsOf(number))};
      stage.firstPrize = {DIAMONDS, stage.isBoss() ? 20 + number : 5 + number / 4};
      if (note.first) stage.firstPrize = {note.first, 1};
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
