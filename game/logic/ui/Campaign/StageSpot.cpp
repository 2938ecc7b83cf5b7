/*
 * Draws one stage of a chapter's page as a button with words, stars and hints around it. The
 * constructor lays out what stays the same; show then sets the picture, whether the button can be
 * pressed, and the hint at what the stage opens, either a bubble from say or an icon from
 * showFunction. Parts added later are found again by names built from the spot's own, so show and
 * showStars can run repeatedly without doubling them. The stage is held by reference and must
 * outlive the spot.
 */
#include "game/logic/ui/Campaign/StageSpot.h"

#include "game/logic/guide/FuncInfoConfig.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/DeblockAnimFrame.h"
#include "game/logic/ui/Guide/GuideFuncTipsFrame.h"
#include "launch/define.h"
#include "launch/ui/Elem.h"

namespace {

constexpr Size CASTLE{125, 138}, CAMP{96, 62};
constexpr float BESIDE = 25, BELOW = 30, STAR = 30, MARK = 90, NUMBER_Y = 50;  // a castle's number

void put(Control& control, Rect at) {
  control.setPos(at.x, at.y);
  control.setSize(at.w, at.h);
}

// What passing the stage opens. It names that itself, or the feature names the stage.
std::string opens(const CampaignStage& stage) {
  const GuideSystem& guide = GuideSystem::getInstance();
  // A feature that the stage names counts until it is open, and with CAMPAIGNXXX even after that.
  // An empty result means that there is nothing to announce.
  if (!stage.funcIndex.empty())
    return guide.isFuncOpen(stage.funcIndex) && !launcher().CAMPAIGNXXX ? "" : stage.funcIndex;
  const FunctionConfig* behind = guide.functionBehind(stage.Id);
  return behind ? behind->Id : "";
}

}  // namespace

StageSpot::StageSpot(std::string name, const CampaignStage& stage)
    : Control(name), stage_(stage), button_(add<Button>(name + "_button")), mark_(add<ActorViewer>(name + "_animbox")) {
  const Size size = stage.isBoss() ? CASTLE : CAMP;
  // Room is left on both sides and below for the title: a castle's spot is 175 x 168, a camp's 146
  // x 92.
  setSize(size.w + 2 * BESIDE, size.h + BELOW);
  setPos(float(stage.x), float(stage.y));
  put(button_, {BESIDE, 0, size.w, size.h});
  // The lower edge of the mark lies on the button, at 50 for a castle and about 34 for a camp, so
  // its top is above the spot, at -40 for a castle. It covers part of the button, so touches have
  // to pass through.
  put(mark_, {(w() - MARK) / 2, (stage.isBoss() ? NUMBER_Y : size.h * 0.55f) - MARK, MARK, MARK});
  mark_.setPassesTouches(true);

  // These words lie over or beside the button and let touches through, so that a tap on them still
  // reaches it.
  const auto write = [&](const char* part, const std::string& text, const FontRecord& font, Rect at) -> RichDisplayer& {
    auto& shown = add<RichDisplayer>(this->name() + part);
    put(shown, at);
    shown.setPassesTouches(true);
    shown.setCentred(true, true);
    AddRdContent(shown, text, font);
    return shown;
  };
  if (stage.isBoss())
    write("_right_rd", stage.namexml, {.defalut_font = "ht_28_cc_stroke"}, {BESIDE, NUMBER_Y, size.w, 36});
  RichDisplayer& title = write("_title", stage.name, {.defalut_font = "ht_18_cc_stroke", .default_color = "orange"},
                               {-BESIDE, size.h, w() + 2 * BESIDE, BELOW});
  // The plate fits the measured words, not the title's box: on a castle the box is 225 wide, so
  // words of 100 get a plate of 116 that begins at 54.5. Without words there is no plate.
  if (const float words = title.textSize().w; words > 0) {
    constexpr float AROUND = 8, HIGH = 25;
    Draw& plate = title.addDraw(Draw::Kind::NineSlice, "wordsPlate");
    plate.whole = false;
    plate.area = {(title.w() - words) / 2 - AROUND, (BELOW - HIGH) / 2, words + 2 * AROUND, HIGH};
  }
  showStars();
}

void StageSpot::showStars() {
  // Camps have no stars.
  const int stars = stage_.isBoss() ? CampaignSystem::getInstance().getCampaignStarLevel(stage_.Id) : 0;
  for (int i = 0; i < stars; ++i) {
    const std::string called = name() + "_star" + std::to_string(i + 1);
    Control* star = child(called);
    if (!star) {
      star = &add<Label>(called);
      star->addDraw(Draw::Kind::WidgetImage);
      star->setImage("xingXing");
    }
    // Stars that exist are placed again too, because the row is centred and shifts with their
    // number: on a castle one star begins at 72.5, three at 42.5, 72.5 and 102.5.
    put(*star, {(w() - STAR * float(stars)) / 2 + STAR * float(i), button_.h() - STAR * 0.8f, STAR, STAR});
  }
}

void StageSpot::show(StageState state) {
  const bool locked = state == StageState::Locked;
  // A castle looks the same whether current or locked, and a camp whether cleared or current; a
  // locked one of either kind cannot be pressed.
  button_.setImage(stage_.isBoss() ? state == StageState::Cleared ? "yiTongGuan" : "zhengZaiTiaoZhan"
                   : locked        ? "puTongGuanKa_hui"
                                   : "puTongGuanKa");
  button_.setEnabled(!locked);
  // With CAMPAIGNXXX the hint stays after the victory as well.
  const bool coming = state != StageState::Cleared || launcher().CAMPAIGNXXX;
  if (coming && !child(name() + "_funcBtn_lb2")) say();
  showFunction(coming);
}

// What passing the stage opens, at its upper right corner, unless the bubble speaks of it or there is nothing to read.
void StageSpot::showFunction(bool coming) {
  constexpr float SIDE = 44;
  const std::string function = opens(stage_);
  const FuncInfoConfig* told = funcInfo(function);
  if (!told || !told->title.empty() || !CampaignSystem::getInstance().isChapterPass(2).open) return;
  Control* icon = child(name() + "_funcBtn");
  if (!icon) {
    // Centred on the button's right edge: for a castle it runs from 128 to 172 around 150.
    const Rect place{BESIDE + button_.w() - SIDE / 2, -SIDE / 4, SIDE, SIDE};
    auto& ground = add<Label>(name() + "_funcGround");  // silver would be lost on snow
    ground.addDraw(Draw::Kind::NineSlice, "heiDi");
    ground.setPassesTouches(true);
    put(ground, place);
    icon = &add<Button>(name() + "_funcBtn");
    icon->setImage(funcImage(function));
    // The name is captured by value, since the local string is gone when the tap comes.
    icon->on(MOUSE_UP, {[function] { showFuncTips(function); }, this});
    put(*icon, place);
  }
  for (const char* part : {"_funcGround", "_funcBtn"}) child(name() + part)->setVisible(coming);
}

void StageSpot::setMarked(bool marked) {
  // Cleared first, so that marking twice does not put two hands there.
  mark_.clear();
  marked_ = marked;
  if (!marked) return;
  // The hand reaches beyond the spot, where neighbours could cover it.
  toFront();
  mark_.toFront();  // before what the stage says
  mark_.add(0, true).play("thumb");
}

void StageSpot::breakLock(Handler<> done) {
  auto& lock = add<DeblockAnimFrame>(name() + "_lock");
  // Only x needs the button's offset, as the button begins at x 25 but y 0: a castle's lock goes
  // to 87, 58.
  const Point at = stage_.isBoss() ? Point{62, 58} : Point{47, 23};  // in the button
  lock.setPos(button_.x() + at.x, at.y);
  toFront();
  lock.beginAction(std::move(done));
}

// The stage's words in a bubble with a pointer, where the table puts them. What opens there has words of its own, or an
// icon alone.
void StageSpot::say() {
  constexpr float AROUND = 45, ABOVE = 35, BELOW_WORDS = 10, POINTER = 26;
  const std::string opened = opens(stage_);
  const FuncInfoConfig* function = funcInfo(opened);
  // A feature without info gets no bubble, not even with the stage's own words; those serve only
  // when nothing opens here.
  if (!opened.empty() && !function) return;
  const std::string& title = function ? function->title : stage_.title;
  const std::vector<int>& offset = function ? function->offset : stage_.offset;
  if (title.empty() || offset.empty()) return;
  // Entries 0 and 1 place the bubble, 2 and 3 its pointer, 4 is the width of the words and 5 the
  // pointer's quarter turns. A short table is allowed: what it lacks takes the given default.
  const auto told = [&offset](size_t i, float otherwise) { return i < offset.size() ? float(offset[i]) : otherwise; };
  auto& bubble = add<Label>(name() + "_funcBtn_lb2");
  bubble.addDraw(Draw::Kind::NineSlice, "guanKaQiPao");
  bubble.setPassesTouches(true);
  auto& words = bubble.add<RichDisplayer>(name() + "_funcBtn_rd");
  // The height of 200 is provisional. The text wraps at this width and is measured afterwards: 40
  // high, it gives words of 50 and a bubble of 85.
  words.setSize(told(4, PAGE_WIDTH), 200);
  AddRdContent(words, title, {.defalut_font = "ht_20_lc"});
  const float width = words.w(), height = words.textSize().h + BELOW_WORDS;
  put(words, {AROUND / 2, ABOVE / 2, width, height});
  put(bubble, {told(0, 0), told(1, 0), width + AROUND, height + ABOVE});
  auto& pointer = add<Label>(name() + "_funcBtn_lb1");
  pointer.addDraw(Draw::Kind::Image, "guanKaQiPaoJian");
  pointer.setPassesTouches(true);
  put(pointer, {told(2, 0), told(3, 0), POINTER, POINTER});
  pointer.setRotation(90 * told(5, 0));
}
