#include "game/logic/ui/kit/SidesBoard.h"

#include "game/logic/club/ClubSystem.h"
#include "game/logic/text/Localize.h"

SidesBar::SidesBar(std::string name)
    : Control(std::move(name)), other_(add<Control>("other")), own_(add<Control>("own")), mark_(add<Control>("mark")) {
  CreateCrossScaleImagePtr(other_, "lw_ld_2");
  CreateCrossScaleImagePtr(own_, "lw_ld_1");
  CreateWidgetImagePtr(mark_, "juntuan_vs_light");
  setTouches(TOUCH_NONE);
}

void SidesBar::show(int own, int other) {
  const int all = own + other, width = int(w());
  const auto part = float(all ? int64_t(own) * width / all : width / 2);
  other_.setSize(w(), h());
  own_.setSize(part, h());
  own_.setVisible(part > 0);
  const float size = h() * 1.6f;
  mark_.setSize(size, size);
  mark_.setPos(part - size / 2, (h() - size) / 2);
}

void SidesBoard::placed() {
  if (elems_.find("bar")) return;
  setTouches(TOUCH_NONE);
  CreateElem(
      {
          panel("bg", "diTiao_mianBan", {0, 0, 640, 124}),
          picture("emblem", "", {8, 12, 96, 96}).repeated(2, 2, {528, 0}),
          label("name1", "ht_20_lc_stroke", {112, 10, 180, 32}).colour("lime"),
          label("name2", "ht_20_rc_stroke", {348, 10, 180, 32}).colour("red"),
          label("score1", "ht_20_lc_stroke", {112, 40, 150, 30}).colour("lime"),
          label("score2", "ht_20_rc_stroke", {378, 40, 150, 30}).colour("red"),
          label("time", "ht_24_cc_stroke", {260, 24, 120, 40}).colour("gold"),
          control<SidesBar>("bar", {110, 82, 420, 20}),
      },
      *this, elems_, this);
}

void SidesBoard::show(const Side& own, const Side& other) {
  int i = 0;
  for (const Side* side : {&own, &other}) {
    elems_.get("emblem", i).setImage(ClubSystem::getClubIconImageByType(side->icon));
    elems_.get("name", i).setTitle(side->name);
    elems_.get("score", i++).setTitle(Localize_cns("LEGION_WARFARE_CONTENT17", side->score));
  }
  elems_.get<SidesBar>("bar").show(own.score, other.score);
}
void SidesBoard::showTime(const std::string& time) { elems_.get("time").setTitle(time); }
