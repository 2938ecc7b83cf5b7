#include "game/logic/ui/Strength/EvaluateStrip.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Bar.h"

EvaluateStrip::EvaluateStrip(std::string name) : Button(std::move(name)) {
  CreateElem(
      {
          panel("bg", "JGGheiDi50%", {0, 0, 572, 55}).untouched(),
          picture("icon", "bxjm_nengLiZhi", {60, 4, 32, 32}).untouched(),
          label("power", "ht_24_cc_stroke_2_ublack", {92, 2, 250, 34}).colour("gold").untouched(),
          label("score", "ht_24_cc_stroke_2_ublack", {342, 2, 170, 34}).untouched(),
          panel("trough", "bxjm_pingJiaDiTiao", {86, 37, 400, 14}).untouched(),
          picture("bar", "bxjm_pingJiaLoading", {88, 39, 396, 10}).untouched(),
      },
      *this, elems_, this);
}

void EvaluateStrip::show(int64_t force, const Forces& scores, const Forces& maximum) {
  constexpr int BEST = 100 * int(FORCE_AXES);
  const int score = evaluationOf(scores, maximum);
  elems_.get("power").setTitle(Localize_cns("PLAYER_INFO_CONTENT6", force));
  setBar(*elems_.get("bar").draws()[0], score, BEST);
  elems_.get("score").setTitle(Localize_cns("PLAYER_INFO_CONTENT7", score));
}
