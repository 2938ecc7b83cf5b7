/*
 * Lets the members of the champion raise its flag, in the war at home or in the one across
 * servers. showChampionFlag takes the number of flags from that war's ready data and hands the
 * finished texts to the window, which remembers which war it serves. The button sends the flag for
 * that war. At home the window stays open, and the next ready data leads back through
 * showChampionFlag to redraw the count.
 */
#include "game/logic/ui/LegionWar/ChampionFlag.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/LegionWar/WarWnd.h"

namespace {

// The members of the champion raise its flag. At home whoever has done so sees how many fly.
struct LegionWarfareChampionFrame final : WarWnd<BaseWnd> {
  void setShowStrAndShow(const std::string& str1, const std::string& str2, bool global) {
    showWnd();
    // Kept because the button and the ready event come later and carry no sign of which war is
    // meant.
    isGlobalWar = global;
    const FontRecord white{.defalut_font = "ht_20_cc", .default_color = "white"};
    AddRdContent(elem<RichDisplayer>("words"), str1, white);
    AddRdContent(elem<RichDisplayer>("flags"), str2, white);
  }

  void onLoad() override {
    buildPlate({560, 290});
    CreateElem({
        richText("words", {40, 34, 480, 76}).untouched(),
        richText("flags", {40, 122, 480, 30}).untouched(),
        button("sure_btn", "anNiu2_default", {165, 178, 230, 84}, &LegionWarfareChampionFrame::onFlag)
            .says("LEGION_WARFARE_CONTENT43"),
    });
    elem<RichDisplayer>("flags").setCentred(true, true);
    whileShown(LEGION_WARFARE_READY_INFO, &LegionWarfareChampionFrame::onReady);
  }
  void onFlag() {
    legionWar(isGlobalWar).sendMsgToAddFlag();
    if (isGlobalWar) hideWnd();
  }
  void onReady() { showChampionFlag(isGlobalWar); }

  bool isGlobalWar = false;
};
REGISTER_WND(LegionWarfareChampionFrame);

}  // namespace

void showChampionFlag(bool global) {
  // The bool serves as an index: the war at home takes entry 0 and the global one entry 1.
  GuideSystem::getInstance().leaveWaitingAt(FLAG_TIPS[global]);
  // May still be empty when the window is asked for; the count is then given as 0.
  const auto& ready = legionWar(global).ready;
  windowOf<LegionWarfareChampionFrame>().setShowStrAndShow(
      Localize_cns("LEGION_WARFARE_FLAG"), Localize_cns("LEGION_WARFARE_FLAGS", ready ? ready->flags : 0), global);
}
