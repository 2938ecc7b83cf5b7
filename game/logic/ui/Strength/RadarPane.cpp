#include "game/logic/ui/Strength/RadarPane.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "game/logic/equip/SacrificeCircle.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/EquipMake/EquipChangeAttributeFrame.h"
#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/Pet/BreakThroughFrame.h"
#include "game/logic/ui/Pet/ImmolationFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/Trips.h"
#include "rules/Growth.h"
#include "rules/PetGrowth.h"
#include "rules/PetStars.h"

namespace {

constexpr double MoveTime = 500, RADIUS = 72.5;
constexpr int STEP_MS = 10, THICKNESS = 3;
constexpr Size CHART{285, 230};
constexpr auto UNKNOWN = "100";  // stands there until a side is measured

// Where an axis points, and where its caption stands beside the chart.
constexpr struct {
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

const char* whyCircleIsFull(int) {
  return SacrificeCircle::level() >= SACRIFICE_MAX_LEVEL ? "SACRIFICE_MOST" : nullptr;
}

template <class Test>
const char* whyFull(int entry, const char* reason, Test isFull) {
  const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry);
  return pet && isFull(*pet) ? reason : nullptr;
}
const char* whyLevelIsFull(int entry) {
  return whyFull(entry, "PET_FULL", [](const PetRecord& pet) {
    return petExpLeft(pet.level, pet.quality, pet.experience, int(GetHeroProperty(HERO_LEVEL))) <= 0;
  });
}
const char* whyStarsAreFull(int entry) {
  return whyFull(entry, "BREAK_THROUGH_MOST", [](const PetRecord& pet) { return pet.star >= mostStars(pet.entry); });
}
const char* whyBondIsFull(int entry) {
  return whyFull(entry, "PET_BOND_MOST",
                 [](const PetRecord& pet) { return !nextGrowth(PetGrowth::Bond, pet.entry, pet.linkageLevel); });
}
const char* whyAwakeningIsFull(int entry) {
  return whyFull(entry, "PET_AWAKE_MOST",
                 [](const PetRecord& pet) { return !nextGrowth(PetGrowth::Awakening, pet.entry, pet.activeLevel); });
}

std::string textOf(int number) { return Localize_cns("FORCE_EVALUATE_CONTENT" + std::to_string(number)); }

}  // namespace

const AxisWay ROLE_WAYS[FORCE_AXES] = {
    {"GemMenuFrame"},  {"SacrificeFrame", nullptr, "", &whyCircleIsFull}, {}, {"MountsFrame"}, {"FairyListFrame"},
    {"FairyListFrame"}};
const AxisWay PET_WAYS[FORCE_AXES] = {
    {"ImmolationFrame", &showImmolationFrame, "", &whyLevelIsFull},
    {"BreakThroughFrame", &showBreakThroughFrame, "", &whyStarsAreFull},
    {"AbilityInfoFrame", &showAbilityInfoFrame, "", &whyBondIsFull},
    {"GemPetArrayFrame", [](int pet) { showPetGear({pet}, false); }},
    {"EquipChangeAttributeFrame", [](int) { showEquipChangeAttributeFrame(EQUIP_ENHANCE); },
     GuideFuncDefine::FIELD_FUNC_ENHANCE},
    {"AbilityInfoFrame", &showAbilityInfoFrame, "", &whyAwakeningIsFull}};

bool AxisWay::isReady(int pet) const {
  return window && !(whyFull && whyFull(pet)) && isWindowReady(window) &&
         GuideSystem::getInstance().isFuncOpen(function);
}

void RadarPane::build(const RadarKind& kind, const std::string& title, bool compares) {
  maximum_ = kind.maximum();
  ways_ = kind.ways;
  CreateElem(
      {
          panel("bg", "tips_xinXiDi", {0, 0, 600, 310}),
          label("title", "ht_22_cc_stroke", {100, 6, 400, 34}).text(title).colour("gold"),
          button("rules", "TKZTshuoMing", {548, 4, 44, 44}),
          picture("chart", "nengLi_radar", {54, 46, CHART.w, CHART.h}),
          label("caption", "ht_18_lt", {0, 0, 106, 60}).repeated(FORCE_AXES, 1, {}).in("chart"),
          label("total", "ht_18_rc", {350, 54, 106, 28}).says("FORCE_EVALUATE_CONTENT13"),
          label("line", "ht_18_rc", {350, 90, 106, 28}).repeated(FORCE_AXES, 1, {0, 30}),
          area("way", {340, 89, 250, 30}).repeated(FORCE_AXES, 1, {0, 30}),
          label("hint", "ht_18_rc", {330, 277, 252, 28}).fits().says("FORCE_EVALUATE_WAYS").colour("navajowhite"),
      },
      *this, elems_, this);
  elems_.get("rules").on(MOUSE_UP, {[&kind] { showRules(kind.rules); }});
  for (int axis = 0; axis < int(FORCE_AXES); ++axis) {
    Control& caption = elems_.get("caption", axis);
    if (AXES[axis].right) caption.setFont("ht_18_rt");
    caption.setPos(AXES[axis].caption.x, AXES[axis].caption.y);
    caption.setTitle(textOf(kind.caption + axis));
    elems_.get("line", axis).setTitle(textOf(kind.line + axis));
    elems_.get("way", axis).on(MOUSE_UP, {[this, way = kind.ways[axis]] { raise(way); }, this});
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
          label(part, "ht_18_rc", {x, 90, 58, 28}).repeated(FORCE_AXES, 1, {0, 30}).text(UNKNOWN).colour(colour),
      },
      *this, elems_, this);
  if (!hasLegend) return;
  CreateElem({area(part + "_swatch", {left, 284, 18, 14}).filled(colourNamed(colour)),
              label(part + "_legend", "ht_18_lc", {left + 26, 277, 110, 28}).says(legend).colour(colour)},
             *this, elems_, this);
}

void RadarPane::show(Side side, const Forces& scores, int pet) {
  if (side == OWN) pet_ = pet;
  for (size_t axis = 0; axis < FORCE_AXES; ++axis) {
    const bool isReady = ways_[axis].isReady(pet_);
    elems_.get("way", axis).setGrey(!isReady);
    elems_.get("line", axis).setTitleColour(colourNamed(isReady ? "white" : "darkgray"));
  }
  const std::string name = SIDES[side].name;
  const ForceShares shares = sharesOf(scores, maximum_);
  for (size_t axis = 0; axis < FORCE_AXES; ++axis) elems_.get(name, axis).setTitle(shares.each[axis]);
  elems_.get(name + "_total").setTitle(shares.total);
  Figure& figure = figures_[side];
  figure.scores = scores;
  figure.grown = 0;
  figure.growth.start(STEP_MS, {[this, side](double elapsed) { grow(side, elapsed); }, this}, true);
}

void RadarPane::grow(Side side, double elapsed) {
  Figure& figure = figures_[side];
  figure.grown = std::min(figure.grown + elapsed, MoveTime);
  Point corners[FORCE_AXES];
  for (size_t axis = 0; axis < FORCE_AXES; ++axis) {
    const double radius = std::floor(figure.grown / MoveTime * figure.scores[axis] / maximum_[axis] * RADIUS),
                 angle = AXES[axis].angle * std::numbers::pi / 180;
    corners[axis] = {float(std::floor(CHART.w / 2) + std::floor(std::cos(angle) * radius)),
                     float(std::floor(CHART.h / 2) + std::floor(std::sin(angle) * radius))};
  }
  for (size_t axis = 0; axis < FORCE_AXES; ++axis) {
    if (figure.lines.size() <= axis)
      figure.lines.push_back(
          &CreateDrawLinePtr(elems_.get("chart"), {}, {}, colourNamed(SIDES[side].colour), THICKNESS));
    Draw& line = *figure.lines[axis];
    line.from = corners[axis];
    line.to = corners[(axis + 1) % FORCE_AXES];
    line.changed();
  }
  if (figure.grown >= MoveTime) figure.growth.stop();
}

void RadarPane::raise(const AxisWay& way) const {
  if (!way.window) return tip("FORCE_EVALUATE_ALONE");
  if (const char* reason = way.whyFull ? way.whyFull(pet_) : nullptr) return tip(reason);
  if ((way.open && !pet_) || !GuideSystem::getInstance().isFuncOpen(way.function, true)) return;
  leaveFor(way.window, [&] { way.open ? way.open(pet_) : void(openWindow(way.window)); });
}

void RadarPane::stop() {
  for (Figure& figure : figures_) figure.growth.stop();
}
