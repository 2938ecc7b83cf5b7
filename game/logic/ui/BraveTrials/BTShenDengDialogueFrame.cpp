/*
 * Shows the name and effect of a buff, either one that the hero holds already or one that a lamp
 * is about to give. In the first case setIndex stores the buff and shows the window. In the second
 * the window opens empty with a waiting text, until the server's event message fills it in. Both
 * ways meet in refresh, which decides by whether a buff is stored.
 */
#include "game/logic/ui/BraveTrials/BTShenDengDialogueFrame.h"

#include "game/logic/braveTrials/BraveTrialsSystemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/BraveTrials.h"
#include "rules/Tables.h"

namespace {

// What a lamp has given.
struct BTShenDengDialogueFrame final : SlideWnd {
  void setIndex(const BraveBuff& held) {
    shown = held;
    showAnew();
  }

  void onLoad() override {
    buildDialog("", {530, 345});
    elem("close_btn").setVisible(false);
    CreateElem({
        label("name", "ht_24_lc_stroke", {50, 50, 430, 36}).colour("gold"),
        richText("words", {50, 96, 430, 130}),
        button("sure_btn", "anNiu2_default", {158, 238, 214, 79}, &BTShenDengDialogueFrame::slideOut)
            .says("BRAVETRIALS_TXT22"),
    });
    whileShown(BRAVE_SHENDING_INFO, &BTShenDengDialogueFrame::updataUIInfo);
  }

  void refresh() override {
    if (shown) return showUI(*shown);
    elem("name").setTitle("");
    showWords(Localize_cns("BRAVETRIALS_LAMP_WAITS"));
  }
  void forget() override { shown.reset(); }

  void updataUIInfo(const G2C_DRAGON_QUEST_EVENT& given) {
    // The same message also carries other events, such as the result of a question, and their
    // eventInfo is no buff.
    if (given.currentevent != BraveEvent::LAMP) return;
    // The message tells just which buff it is; number keeps its default value.
    shown = BraveBuff{.index = given.eventInfo};
    refresh();
  }

  void showUI(const BraveBuff& held) {
    const auto* buff =
        findBy(tableRows<DragonQuestBuff>("BraveTrials/DragonQuestBuff.csv"), &DragonQuestBuff::Id, held.index);
    // With an id that the table lacks, name and words stay as they were.
    if (!buff) return;
    elem("name").setTitle(buff->Name + "：");
    // The number is told as tens: 2 shows 20 and 3 shows 30, each in a text of its own. Any other
    // number falls back to the words in the table.
    showWords(held.number == 2   ? Localize_cns("BRAVETRIALS_BUFF1", held.number * 10)
              : held.number == 3 ? Localize_cns("BRAVETRIALS_BUFF2", held.number * 10)
                                 : buff->Words);
  }
  void showWords(const std::string& words) {
    AddRdContent(elem<RichDisplayer>("words"), words, {.defalut_font = "ht_20_lc"});
  }

  std::optional<BraveBuff> shown;  // nothing until the lamp has given one
};

REGISTER_WND(BTShenDengDialogueFrame);

}  // namespace

void showBTShenDengDialogueFrame(const BraveBuff& held) { windowOf<BTShenDengDialogueFrame>().setIndex(held); }
