/*
 * Shows one rune with its cost and orders either its study or its making, as the field work says.
 * That one field chooses the cost, the texts, the question put to refusalOf() and the message
 * sent, so a new kind of work has to be added in all of these places. The caller's choice is
 * stored before the window opens, and refresh() and onOrder() both read it from there.
 */
#include "game/logic/ui/WarBase/NationWarRuneInfoFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct NationWarRuneInfoFrame final : WarBaseDetail {
  void setRuneInfoAndShow(RuneWork wanted, int building, const GuoZhanRuneConfig& subject) {
    // The three fields must be set before showWnd(), since hasSubject() and refresh() read them.
    // The rune is copied, so the caller's record need not outlive the call.
    work = wanted;
    num = building;
    rune = subject;
    showWnd();
  }
  // Places count from 1, so 0 means that no hall has been chosen yet.
  bool hasSubject() const override { return num; }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Modal, .size = {640, 620}});
    mRootFrame->setPos(0, 180);
    elem("return").setPos(528, 528);
    CreateElem({
        picture("card", "", {191, 12, 258, 322}),
        picture("icon", "", {0, 0, 257, 321}).in("card"),
        richText("info", {40, 338, 560, 82}),
        area("line", {40, 422, 560, 1}).filled({255, 222, 173, 120}),
        richText("cost", {40, 432, 560, 90}),
        button("order", "anNiu2_default", {213, 530, 214, 79}, &NationWarRuneInfoFrame::onOrder),
    });
    WarBaseWnd::onLoad();
  }

  // Mind the pairing: studying takes makeNeed, while making takes useNeed. The text and the
  // payment check both go through here, so they cannot differ.
  const WarCost& cost() const { return work == RuneWork::Study ? rune.makeNeed : rune.useNeed; }

  void refresh() override {
    const bool studies = work == RuneWork::Study;
    elem("card").setImage(rune.quality);
    elem("icon").setImage(rune.icon);
    elem("order").setGrey(isShut());
    elem("order").setTitle(Localize_cns(studies ? "NATIONWAR_BUILD_BTN8" : "NATIONWAR_BUILD_BTN7"));
    AddRdContent(elem<RichDisplayer>("info"), "#navajowhite_24" + rune.nameStr + "#rf#br" + rune.content,
                 {.defalut_font = "ht_20_lc"});
    std::string text =
        Localize_cns(studies ? "NATIONWAR_BUILD_CONTENT25" : "NATIONWAR_BUILD_CONTENT26") + "#br" + costText(cost());
    // A BuildLevel of 0 asks nothing of the hall and adds no line.
    if (rune.BuildLevel) text += "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT36", rune.BuildLevel);
    AddRdContent(elem<RichDisplayer>("cost"), text, {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
  }

  bool isShut() const {  // whatever he can pay
    return refusalOf(
        {work == RuneWork::Study ? WarAsk::StudyRune : WarAsk::MakeRune, num, rune.soldierType, rune.runeType});
  }
  void onOrder() {
    const WarBuilding* hall = base().building(num);
    // A hall that is no longer there counts as too low, even for a rune whose BuildLevel is 0, so
    // the pointer is not followed when null.
    const bool isHighEnough = hall && hall->level >= rune.BuildLevel;
    // The cost is tested before the level of the hall. If either fails, nothing is sent and the
    // window stays open.
    if (!canPayFor(cost(), !isShut())) return;
    if (!isHighEnough) return tip("NATIONWAR_BUILD_CONTENT36", rune.BuildLevel);
    if (work == RuneWork::Study)
      myWarBase().sendMsgStudySoldierRune(num, rune.soldierType, rune.runeType);
    else
      myWarBase().sendMsgMakeSoldierRune(num, rune.soldierType, rune.runeType);
    slideOut();
  }

  RuneWork work = RuneWork::Study;
  int num = 0;
  GuoZhanRuneConfig rune;
};

REGISTER_WND(NationWarRuneInfoFrame);

}  // namespace

void showNationWarRuneInfoFrame(RuneWork work, int num, const GuoZhanRuneConfig& rune) {
  windowOf<NationWarRuneInfoFrame>().setRuneInfoAndShow(work, num, rune);
}
