/*
 * Shows the scores of two sides as a divided bar, alone or on a board with emblems, names and
 * time. SidesBoard creates its elements in placed(), so that has to happen before show() or
 * showTime(); show() settles which side is the hero's own and passes this on with the scores to
 * the bar.
 */
#include "game/logic/ui/kit/SidesBoard.h"

#include "game/logic/club/ClubSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"

SidesBar::SidesBar(std::string name)
    : Control(std::move(name)),
      right_(add<Control>("right")),
      left_(add<Control>("left")),
      mark_(add<Control>("mark")) {
  for (Control* part : {&right_, &left_}) part->addDraw(Draw::Kind::WidgetScaled);
  CreateWidgetImagePtr(mark_, "juntuan_vs_light");
  setTouches(TOUCH_NONE);
}

void SidesBar::show(int left, int right, bool ownLeft, bool ownRight) {
  // 64 bits keep the sum and the product below from overflowing. Scores of 300 and 100 on a width
  // of 420 put the border at 315; without any points it is in the middle.
  const int64_t all = int64_t(left) + right, width = int64_t(w());
  const auto part = float(all ? left * width / all : width / 2);
  right_.setImage(ownRight ? "lw_ld_1" : "lw_ld_2");
  left_.setImage(ownLeft ? "lw_ld_1" : "lw_ld_2");
  // The right part spans the full width and is seen where the left one does not cover it.
  right_.setSize(w(), h());
  left_.setSize(part, h());
  left_.setVisible(part > 0);
  const float size = h() * 1.6f;
  mark_.setSize(size, size);
  // Centred on the border and taller than the bar: at a height of 20 the mark is 32 and starts at
  // -6.
  mark_.setPos(part - size / 2, (h() - size) / 2);
}

void SidesBoard::placed() {
  // Built only once; a later placing keeps the elements and the layout of the first height.
  if (elems_.find("bar")) return;
  setTouches(TOUCH_NONE);
  // foot is the height beyond 100, and half of it goes to the time: 24 at a height of 100, 54 at
  // 160.
  const float foot = h() - 100, timeHigh = 24 + foot / 2;
  CreateElem(
      {
          panel("bg", "diTiao_mianBan", {0, 0, 640, h()}),
          picture("emblem", "", {0, foot, 100, 100}).repeated(2, 2, {540, 0}),
          panel("time_bg", "heiDi", {195, 2, 250, timeHigh}),
          richText("time", {195, 2, 250, timeHigh}),
          label("name1", "ht_18_lc_stroke", {112, foot + 26, 205, 24}),
          label("name2", "ht_18_rc_stroke", {323, foot + 26, 205, 24}),
          label("score1", "ht_18_lc_stroke", {112, foot + 50, 205, 22}),
          label("score2", "ht_18_rc_stroke", {323, foot + 50, 205, 22}),
          control<SidesBar>("bar", {110, foot + 75, 420, 20}),
      },
      *this, elems_, this);
  elems_.get<RichDisplayer>("time").setCentred(true, true);
}

void SidesBoard::show(const Side& left, const Side& right) {
  const bool own[] = {left.own.value_or(true), right.own.value_or(false)};
  int i = 0;
  for (const Side* side : {&left, &right}) {
    const Colour colour = colourNamed(own[i] ? "lime" : "red");
    for (const char* text : {"name", "score"}) elems_.get(text, i).setTitleColour(colour);
    elems_.get("emblem", i).setImage(ClubSystem::getClubIconImageByType(side->icon));
    elems_.get("name", i).setTitle(side->name);
    // i moves on here, so whatever else needs the side's index has to come before.
    elems_.get("score", i++).setTitle(Localize_cns("LEGION_WARFARE_CONTENT17", side->score));
  }
  elems_.get<SidesBar>("bar").show(left.score, right.score, own[0], own[1]);
}

void SidesBoard::showTime(const std::string& time) {
  const char* font = h() > 100 ? "ht_24_cc_stroke" : "ht_18_cc_stroke";
  AddRdContent(elems_.get<RichDisplayer>("time"), time, {.defalut_font = font, .default_color = "gold"});
}
