/*
 * Draws somebody's force and evaluation in one line, with a bar beneath that grows with the
 * points. The constructor gives the parts provisional places; show() writes the texts, measures
 * them and then centres the whole.
 */
#include "game/logic/ui/Strength/EvaluateStrip.h"

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/Bar.h"

EvaluateStrip::EvaluateStrip(std::string name) : Button(std::move(name)) {
  CreateElem(
      {
          panel("bg", "JGGheiDi50%", {0, 0, 610, 55}).untouched(),
          picture("titleImage", "bxjm_nengLiZhi", {0, 4, 32, 32}).untouched(),
          panel("trough", "bxjm_pingJiaDiTiao", {0, 38, 250, 14}).untouched(),
          picture("contentImage", "bxjm_pingJiaLoading", {0, 39, 250, 12}).untouched(),
          richText("titleContent", {0, 0, 250, 34}).untouched(),
          richText("titleContent1", {0, 8, 250, 34}).untouched(),
      },
      *this, elems_, this);
}

void EvaluateStrip::show(int64_t force, const Forces& scores, const Forces& maximum) {
  // The bar is full at 100 points for each axis.
  constexpr int BEST = 100 * int(FORCE_AXES);
  const int score = evaluationOf(scores, maximum);
  setBar(*elems_.get("contentImage").draws()[0], score, BEST);

  const auto write = [this](const char* line, const std::string& text) {
    auto& words = elems_.get<RichDisplayer>(line);
    AddRdContent(words, text, {.defalut_font = "ht_24_cc_stroke_2_ublack", .default_color = "navajowhite"});
    // Measured after the text is set, for the layout below needs the width of the new words.
    return words.textSize().w;
  };
  const float power = write("titleContent", Localize_cns("PLAYER_INFO_CONTENT6", shortText(force))),
              points = write("titleContent1", Localize_cns("PLAYER_INFO_CONTENT7", score));
  // With a strip of 610, an icon of 32 and texts of 120 and 100, 358 remain: the icon starts at
  // 179, the texts at 211 and 331.
  const float icon = elems_.get("titleImage").w(), start = (w() - icon - power - points) / 2;
  const auto put = [this](const char* part, float x) { elems_.get(part).setPos(x, elems_.get(part).y()); };
  put("titleImage", start);
  put("titleContent", start + icon);
  put("titleContent1", start + icon + power);
  for (const char* bar : {"trough", "contentImage"}) put(bar, start + icon - 10);
}
