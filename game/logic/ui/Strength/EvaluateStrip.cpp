#include "game/logic/ui/Strength/EvaluateStrip.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Bar.h"

EvaluateStrip::EvaluateStrip(std::string name) : Button(std::move(name)) {
  CreateElem(
      {
          panel("bg", "tiao", {0, 0, 572, 44}).untouched(),
          picture("icon", "bxjm_nengLiZhi", {14, 4, 36, 36}).untouched(),
          label("power", "ht_20_lc", {62, 6, 170, 32}).colour("gold").untouched(),
          panel("trough", "jinDuTiao", {236, 14, 190, 16}).untouched(),
          picture("bar", "jinDuTiaoNei", {238, 16, 186, 12}).untouched(),
          label("score", "ht_18_rc", {430, 6, 130, 32}).untouched(),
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
