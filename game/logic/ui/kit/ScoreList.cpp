/*
 * Ranks players by score and lists them in rows. create() lays out a row and supplies the function
 * that fills it; showScores() sorts, gives out places, hands the rows to the underlying list and
 * looks up the hero among them.
 */
#include "game/logic/ui/kit/ScoreList.h"

#include <algorithm>

#include "game/logic/club/ClubSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

// The fill function holds a copy of look, so a temporary will do, but the strings that its
// pointers name must outlive the list.
void ScoreList::create(Scroll& scroll, ListShape shape, Object* window, const Look& look) {
  const float w = shape.row.w, h = shape.row.h, middle = h / 2;
  RecordList::create(scroll, shape,
                     {
                         panel("bg", look.ground, {0, 0, w, h}),
                         control<RankMark>("rank", {16, middle - 33, 66, 66}),
                         control<UIPetIconBox>("head", {98, middle - 45, 90, 90}).untouched(),
                         label("name", "ht_22_lc_stroke", {200, middle - 38, 230, 36}).fits(),
                         label("level", "ht_20_lc", {200, middle + 2, 230, 30}).colour("navajowhite"),
                         label("points", "ht_22_rc_stroke", {w - 190, middle - 22, 170, 40}).colour("gold"),
                     },
                     {[look](ElemList& row, const RankedScore& each) {
                        row.get<RankMark>("rank").show(each.place);
                        const auto& members = ClubSystem::getInstance().getFactionInfo().members;
                        // Searched among the members of the hero's own legion; for anyone else
                        // this is null and the badge level becomes 0.
                        const LegionMember* member = findBy(members, &LegionMember::roleId, each.score.id);
                        row.get<UIPetIconBox>("head").setPersonIcon(each.score.id, each.score.body);
                        row.get<UIPetIconBox>("head").setVip(look.hasBadges && member ? member->VipLevel : 0);
                        row.get("name").setTitle(each.score.name);
                        row.get("level").setTitle(look.level ? look.level + std::to_string(each.score.level)
                                                             : levelText(each.score.level));
                        row.get("points").setTitle(Localize_cns(look.pointsKey, each.score.score));
                      },
                      window});
}

const RankedScore* ScoreList::showScores(std::vector<WarScore> scores) {
  // Stable, so players with equal scores keep the order in which they came.
  std::ranges::stable_sort(scores, std::greater(), &WarScore::score);
  std::vector<RankedScore> rows;
  // Places come from position alone: scores of 50, 50 and 30 get 1, 2 and 3.
  for (WarScore& score : scores) rows.push_back({int(rows.size()) + 1, std::move(score)});
  show(std::move(rows));
  // Searches the stored records, not the local rows, which have been moved away. The returned
  // pointer therefore holds only until the list is given other records.
  const auto own = std::ranges::find(records(), GetHeroProperty(HERO_ID), [](const auto& row) { return row.score.id; });
  return own == records().end() ? nullptr : &*own;
}
