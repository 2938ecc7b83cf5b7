/*
 * Draws six scores as a closed figure growing from the middle of a chart, with numbers for them in
 * a column beside it. build() comes first: it fixes the maximum of each axis and makes the
 * elements, named after SIDES, that show() later finds by those names. show() writes the numbers
 * at once and starts a timer, whose ticks reach grow() until the figure has its full size. The two
 * sides share maximum and chart, but each has its own scores, lines and timer.
 */
#include "game/logic/ui/Strength/RadarPane.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Rules.h"

namespace {

constexpr double MoveTime = 500, RADIUS = 72.5;
constexpr int STEP_MS = 10, THICKNESS = 3;
constexpr Size CHART{285, 230};
constexpr float LINE = 32;       // from one to the next
constexpr auto UNKNOWN = "100";  // stands there until a side is measured

// Where an axis points, and where its caption stands beside the chart.
constexpr struct {
  // In degrees; y grows downwards on the chart, so 240 points up and to the left, where the first
  // caption stands.
  double angle;
  Point caption;
  bool right;  // aligned
} AXES[FORCE_AXES] = {{240, {-5, 10}, true},   {300, {190, 10}, false}, {360, {220, 95}, false},
                      {60, {190, 175}, false}, {120, {-5, 175}, true},  {180, {-40, 95}, true}};

// The numbers of a side, and the place of its name below the chart.
constexpr struct {
  const char *name, *colour, *legend;
  float x, legendX;
} SIDES[] = {{"own", "orange", "FORCE_EVALUATE_CONTENT33", 462, 60},
             {"viewed", "cyan", "FORCE_EVALUATE_CONTENT34", 524, 200}};

std::string textOf(int number) { return Localize_cns("FORCE_EVALUATE_CONTENT" + std::to_string(number)); }

}  // namespace

void RadarPane::build(const RadarKind& kind, const std::string& title, bool compares) {
  maximum_ = kind.maximum();
  CreateElem(
      {
          panel("bg", "tips_xinXiDi", {0, 0, 600, 310}),
          label("title", "ht_22_cc_stroke", {100, 6, 400, 34}).text(title).colour("gold"),
          button("rules", "TKZTshuoMing", {548, 4, 44, 44}),
          picture("chart", "nengLi_radar", {54, 46, CHART.w, CHART.h}),
          label("caption", "ht_18_lt", {0, 0, 106, 60}).repeated(FORCE_AXES, 1, {}).in("chart"),
          label("total", "ht_18_rc", {350, 54, 106, 28}).says("FORCE_EVALUATE_CONTENT13"),
          label("line", "ht_18_rc", {350, 90, 106, 28}).repeated(FORCE_AXES, 1, {0, LINE}),
      },
      *this, elems_, this);
  // Keeps a reference to the kind, so the kind must outlive the pane, as the constants in
  // RadarPane.h do.
  elems_.get("rules").on(MOUSE_UP, {[&kind] { showRules(kind.rules); }});
  for (int axis = 0; axis < int(FORCE_AXES); ++axis) {
    Control& caption = elems_.get("caption", axis);
    if (AXES[axis].right) caption.setFont("ht_18_rt");
    caption.setPos(AXES[axis].caption.x, AXES[axis].caption.y);
    caption.setTitle(textOf(kind.caption + axis));
    elems_.get("line", axis).setTitle(textOf(kind.line + axis));
  }
  addSide(OWN, compares);
  if (compares) addSide(VIEWED, true);
}

void RadarPane::addSide(Side side, bool hasLegend) {
  const auto& [name, colour, legend, x, left] = SIDES[side];
  const std::string part = name;
  CreateElem(
      {
          label(part + "_total", "ht_18_rc_stroke", {x, 54, 58, 28}).text(UNKNOWN).colour(colour),
          label(part, "ht_18_rc", {x, 90, 58, 28}).repeated(FORCE_AXES, 1, {0, LINE}).text(UNKNOWN).colour(colour),
      },
      *this, elems_, this);
  if (!hasLegend) return;
  CreateElem({area(part + "_swatch", {left, 284, 18, 14}).filled(colourNamed(colour)),
              label(part + "_legend", "ht_18_lc", {left + 26, 277, 110, 28}).says(legend).colour(colour)},
             *this, elems_, this);
}

void RadarPane::show(Side side, const Forces& scores) {
  const std::string name = SIDES[side].name;
  const ForceShares shares = sharesOf(scores, maximum_);
  for (size_t axis = 0; axis < FORCE_AXES; ++axis) elems_.get(name, axis).setTitle(shares.each[axis]);
  elems_.get(name + "_total").setTitle(shares.total);
  Figure& figure = figures_[side];
  figure.scores = scores;
  figure.grown = 0;
  // Scores and grown are set before the start because each tick reads them; a second show() thus
  // grows from the middle again.
  figure.growth.start(STEP_MS, {[this, side](double elapsed) { grow(side, elapsed); }, this}, true);
}

void RadarPane::grow(Side side, double elapsed) {
  Figure& figure = figures_[side];
  // Capped, so that a late tick does not overshoot and the last one draws exactly the full figure.
  figure.grown = std::min(figure.grown + elapsed, MoveTime);
  Point corners[FORCE_AXES];
  for (size_t axis = 0; axis < FORCE_AXES; ++axis) {
    // Rounded down: after 250 of 500 milliseconds a score of half the maximum gives 0.5 * 0.5 *
    // 72.5 = 18.125, so 18.
    const double radius = std::floor(figure.grown / MoveTime * figure.scores[axis] / maximum_[axis] * RADIUS),
                 angle = AXES[axis].angle * std::numbers::pi / 180;
    corners[axis] = {float(std::floor(CHART.w / 2) + std::floor(std::cos(angle) * radius)),
                     float(std::floor(CHART.h / 2) + std::floor(std::sin(angle) * radius))};
  }
  for (size_t axis = 0; axis < FORCE_AXES; ++axis) {
    // The lines are made in the first tick and only moved afterwards, so showing a side again adds
    // none.
    if (figure.lines.size() <= axis)
      figure.lines.push_back(
          &CreateDrawLinePtr(elems_.get("chart"), {}, {}, colourNamed(SIDES[side].colour), THICKNESS));
    Draw& line = *figure.lines[axis];
    line.from = corners[axis];
    // The last corner joins the first: (5 + 1) % 6 is 0.
    line.to = corners[(axis + 1) % FORCE_AXES];
    line.changed();
  }
  if (figure.grown >= MoveTime) figure.growth.stop();
}

void RadarPane::stop() {
  for (Figure& figure : figures_) figure.growth.stop();
}
