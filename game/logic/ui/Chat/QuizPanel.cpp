/*
 * Draws whatever question OnlineQuestion holds at the moment and keeps no copy of it. The server
 * event, a change of channel, a press on an answer and the close button all lead to draw(), which
 * decides anew on visibility, texts, the selected answer and the timer. While the panel is
 * visible, tick() renews the time line alone.
 */
#include "game/logic/ui/Chat/QuizPanel.h"

#include "game/logic/chat/OnlineQuestion.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/FitText.h"

QuizPanel::QuizPanel(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          panel("bg", "duiHuaXuanXiangDi", {0, 0, 580, 330}),
          label("time", "ht_20_lc_stroke", {30, 16, 300, 30}).colour("gold"),
          richText("question", {30, 52, 520, 70}),
          tab("answers", &QuizPanel::choose),
          checkBox("answer", "anNiu20_tab_v", {30, 130, 520, 62})
              .inFont("ht_24_cc_stroke")
              .of("answers")
              .repeated(2, 1, {0, 68}),
          label("tips", "ht_18_lc", {30, 270, 380, 40}).colour("navajowhite").says("CHOOSE_TIPS"),
          button("close", "anNiu7_default", {420, 264, 130, 56}, &QuizPanel::close)
              .text(Localize_cns("BUTTON_CLOSE") + "    "),
      },
      *this, elems_, this);
  setSize(580, 330);
  setTouches(TOUCH_PRESS);
  setVisible(false);
  RegisterEvent(ONLINE_QUESTION, &QuizPanel::draw, this);
}

void QuizPanel::showFor(bool channel) {
  if (becomes(looksAt_, channel)) draw();
}

void QuizPanel::close() {
  OnlineQuestion::getInstance().end();
  draw();
}

void QuizPanel::draw() {
  const auto& question = OnlineQuestion::getInstance().question();
  setVisible(looksAt_ && question);
  // Stopped ahead of the visibility check, so that a hidden panel leaves no timer running; a
  // visible one starts it again below.
  timer_.stop();
  if (!isVisible()) return;
  fitText(elems_.get<RichDisplayer>("question"), Localize_cns("CURRENT_QUESTION", question->topic),
          {"ht_24_lc_stroke_ublack", "ht_20_lc_stroke_ublack", "ht_18_lc_stroke_ublack"},
          {.default_color = "oldlace", .no_change_font = true});
  for (int i = 0; i < 2; ++i) {
    Control& answer = elems_.get("answer", i);
    answer.setTitle((i ? "B. " : "A. ") + question->answers[i]);
    // A negative chosen means that no answer is picked yet. Once it is 0 (A) or 1 (B), both
    // answers are locked.
    answer.setEnabled(question->chosen < 0);
  }
  elems_.get<Tab>("answers").select(question->chosen);
  timer_.start(0, &QuizPanel::tick, this, true);
}

void QuizPanel::tick() {
  const auto& question = OnlineQuestion::getInstance().question();
  // The question can go away between two ticks; draw() then hides the panel and stops this timer.
  if (!question) return draw();
  elems_.get("time").setTitle(Localize_cns("ANSWER_REMAIN_TIME") + minutesText(question->nextTime - GetServerTime()));
}

void QuizPanel::choose(const GuiArgs& args) {
  OnlineQuestion::getInstance().choose(args.index);
  draw();
}
