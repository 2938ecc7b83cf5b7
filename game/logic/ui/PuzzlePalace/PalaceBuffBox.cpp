/*
 * Shows the icon, name and remaining seconds of the palace buff that runs now. A refresh starts a
 * one-second clock, and each tick reads the buff anew, until one finds none, hides the panel and
 * stops the clock.
 */
#include "game/logic/ui/PuzzlePalace/PalaceBuffBox.h"

#include "game/logic/role/Config.h"
#include "game/logic/text/Localize.h"

void PalaceBuffBox::onLoad() {
  CreateElem({
      panel("buff", "heiDi", {0, 0, 260, 52}).untouched(),
      picture("buff_icon", "", {6, 4, 44, 44}).in("buff").untouched(),
      label("buff_time", "ht_18_lc_stroke", {58, 0, 198, 52}).in("buff").untouched(),
  });
  refreshOn(PUZZLE_PALACE_UPDATE, PUZZLE_PALACE_BUFFS);
}

void PalaceBuffBox::refresh() { clock_.start(1000, &PalaceBuffBox::tick, this, true); }

void PalaceBuffBox::tick() {
  const auto buff = GetActivity<PuzzlePalace>().getCurBuffInfo();
  elem("buff").setVisible(buff.has_value());
  // The panel is hidden by now, and the next refresh starts the clock again.
  if (!buff) return clock_.stop();
  const PalaceBuffConfig& look = buff->showBuffData;
  elem("buff_icon").setImage(look.image.empty() ? "ZT_baoTu" : look.image);
  elem("buff_time").setTitle(Localize_cns("PUZZLE_PALACE_CONTENT16", buff->end - GetServerTime(), look.name));
}
