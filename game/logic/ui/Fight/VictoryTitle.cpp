/*
 * Draws the head of a victory and the panel with the arena rank. show starts the animation of all
 * the stars won at once; as each one ends, onAnimFinish puts a still star in its place and lets a
 * light flash there. RankPanel merely writes the two numbers it is given.
 */
#include "game/logic/ui/Fight/VictoryTitle.h"

#include "game/logic/sound/GameSound.h"
#include "game/logic/ui/kit/EffectViewer.h"
#include "game/logic/ui/kit/Halo.h"

namespace {

constexpr int STARS = 3;
constexpr auto STAR = "xing_da";

}  // namespace

VictoryTitle::VictoryTitle(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          control<Halo>("halo", {170, -50, 300, 300}),
          picture("victory", "shengLi", {130, 24, 380, 74}),
          rowOf(ANIM_BOX, "title_window_star1", {170, 112, 92, 92}),
          rowOf(ANIM_BOX, "title_window_star2", {274, 96, 92, 92}),
          rowOf(ANIM_BOX, "title_window_star3", {378, 112, 92, 92}),
          figure("light", {0, 0, 640, 216}).untouched(),
      },
      *this, elems_, this);
  for (int i = 0; i < STARS; ++i) {
    Control& star = elems_.get("title_window_star", i);
    star.addDraw(Draw::Kind::WidgetImage);
    // Bound once for each star with its own number, so show can be called again without adding
    // listeners.
    star.on(ANIMATION_END, {[this, i] { onAnimFinish(i); }, this});
  }
  setPassesTouches(true);
}

void VictoryTitle::show(int stars) {
  // With no stars the title stands alone, without halo or sound.
  elems_.get("halo").setVisible(stars > 0);
  for (int i = 0; i < STARS; ++i) {
    auto& star = elems_.get<AnimBox>("title_window_star", i);
    star.setVisible(i < stars);
    if (i >= stars) continue;
    // The still star of an earlier show would otherwise be seen along with the animation.
    star.setImage({});
    star.play("zhanDouShengLiXingXing", false, 0.05f);
  }
  if (stars > 0) GameSound::playEffect("effect_xingxing");
}

void VictoryTitle::onAnimFinish(int number) {
  auto& star = elems_.get<AnimBox>("title_window_star", number);
  star.stop();
  star.setImage(STAR);
  const Rect& place = star.place();
  // The light begins at 0, 0 of the same parent, so the middle of the star needs no shifting: the
  // first flashes at 170 + 46 = 216, 112 + 46 = 158.
  flashLight(elems_.get<ActorViewer>("light"), {place.x + place.w / 2, place.y + place.h / 2}, 190);
}

RankPanel::RankPanel(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          panel("rank_bg", "tips", {0, 0, 400, 190}),
          label("rank_title", "ht_24_lc", {30, 24, 220, 40}).says("FIGHT_PRIZE_PAIMINGSHANGSHENG"),
          picture("rank_up", "icon_levelUp", {250, 24, 40, 40}),
          label("rank", "ht_28_lc_stroke", {300, 24, 90, 40}).colour("lime"),
          picture("points_coin", "jinBi_jjc", {30, 100, 52, 52}),
          label("points", "ht_28_lc_stroke", {100, 106, 240, 40}).colour("gold"),
      },
      *this, elems_, this);
}

void RankPanel::show(int rank, int points) {
  elems_.get("rank").setTitle(std::to_string(rank));
  // A zero stands without the plus.
  elems_.get("points").setTitle((points ? "+" : "") + std::to_string(points));
}
