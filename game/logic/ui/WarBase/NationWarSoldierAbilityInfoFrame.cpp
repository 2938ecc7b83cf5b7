/*
 * Sets the troops as they are beside what they become next, with the conditions for it, and sends
 * the order to raise them. The level is read once on opening and the display stays with that pair,
 * while onLevelUp() asks base() about the state at the moment of the tap.
 */
#include "game/logic/ui/WarBase/NationWarSoldierAbilityInfoFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RichLabel.h"

namespace {

struct NationWarSoldierAbilityInfoFrame final : WarBaseDetail {
  void setSoldierInfoAndShow(int type) {
    soldierType = type;
    // Kinds of troops count from 1 and upgrades from 0, so type 2 reads upgrades[1]. A type
    // outside the range makes at() throw instead of reading a stray value.
    level = base().upgrades.at(size_t(type - 1));
    showWnd();
  }
  bool hasSubject() const override { return soldierType; }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Modal, .size = {600, 610}});
    CreateElem({
        panel("troops_bg", "tips_xinXiDi02", {20, 24, 560, 234}),
        panel("troops", "gzxt_bZBtDi01", {85, 46, 130, 130}).repeated(2, 2, {300, 0}),
        picture("icon", "", {10, 10, 110, 110}).in("troops"),
        richLabel("name", "ht_20_cc_stroke", {0, 134, 130, 60}).in("troops"),
        picture("arrow", "gzxt_jianTou", {265, 78, 70, 70}),
        panel("text_bg", "tips_xinXiDi02", {20, 270, 560, 220}),
        richText("text", {40, 284, 520, 194}),
        button("levelUp", "anNiu2_default", {193, 508, 214, 79}, &NationWarSoldierAbilityInfoFrame::onLevelUp)
            .says("NATIONWAR_BUILD_BTN17"),
    });
    WarBaseWnd::onLoad();
  }

  // Null when there is no row above the level shown, which is how the top level is known. Test it
  // before following it.
  const GuoZhanUpgradeConfig* next() const { return warUpgrade(soldierType, level + 1); }

  void refresh() override {
    const bool canRise = next();
    for (int i = 0; i < 2; ++i) {
      // The left half is the present level and the right half the next. At the top, an empty look
      // clears the right half; asking troopsAt() there would mean a level that has no row.
      const TroopLook look = i && !canRise ? TroopLook{} : troopsAt(soldierType, level + i);
      elem("icon", i).setImage(look.icon);
      elem("name", i).setTitle(look.name);
    }
    elem("levelUp").setEnabled(canRise);
    elem("levelUp").setGrey(refusalOf({WarAsk::SoldierUp, 0, soldierType}));
    // The top level is tested first because the other two cases follow next(). A next level
    // without conditions gives an empty text, not a heading with nothing below it.
    const std::string text = !canRise                    ? Localize_cns("NATIONWAR_BUILD_CONTENT32")
                             : next()->Condition.empty() ? ""
                                                         : "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT34") + "#br" +
                                                               trainingsText(next()->Condition);
    AddRdContent(elem<RichDisplayer>("text"), text, {.defalut_font = "ht_20_lc", .default_color = "ublack"});
  }

  void onLevelUp() {
    // Zero means that nothing stands in the way; any other value is the number of the message to
    // show, and the window then stays open.
    if (const int refused = base().checkCanSoldierUp(soldierType)) return MsgSystem::NetTipsHandler(refused);
    myWarBase().sendMsgSoldierUp(soldierType);
    slideOut();
  }

  int soldierType = 0, level = 0;  // of those that he has looked at, whatever they have risen to since
};

REGISTER_WND(NationWarSoldierAbilityInfoFrame);

}  // namespace

void showNationWarSoldierAbilityInfoFrame(int soldierType) {
  windowOf<NationWarSoldierAbilityInfoFrame>().setSoldierInfoAndShow(soldierType);
}
