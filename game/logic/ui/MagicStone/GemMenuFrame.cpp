/*
 * Leads to the windows for setting stones into slots, raising the rooms and smelting in the stove.
 * Two of the buttons open their windows at once, while the one for the rooms first asks for the
 * levels and opens when these arrive. A bar about a better rate comes and goes with the magic
 * stone activity. The window also registers itself as an entry of SecondMenuFrame.
 */
#include "game/logic/activity/ActivityState.h"
#include "game/logic/equip/MagicStones.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/MagicStone/GemInlayFrame.h"
#include "game/logic/ui/MagicStone/GemStoveFrame.h"
#include "game/logic/ui/MagicStone/GemUpdateFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The way to all that there is about magic stones.
struct GemMenuFrame final : UnfoldWnd {
  void onLoad() override {
    // The path is made of the menu and the name in STONES below, and has to stay in step with
    // them.
    opensFrom = "SecondMenuFrame/gem";  // also when a trip leads back to it
    buildScreen("GEN_TIPS1", {.look = "Wnd/template12"});
    elem("return").setTitle(Localize_cns("BUTTON_CLOSE") + "    ");  // clear of its arrow
    elem("bg").setImage("TJ_diTu");
    CreateElem({
        picture("Image", "stoneEnergy", {8, 64, 624, 888}).untouched(),
        button("GemInlay_btn", "anNiu2_default", {170, 104, 300, 78}, &GemMenuFrame::onOpenInlay).says("GEN_TIPS12"),
        button("GemPack_btn", "anNiu2_default", {170, 248, 300, 78}, &GemMenuFrame::onOpenPack)
            .says("UPDATE_MAGIC_STONE"),
        panel("updateActived", "tiShenTiao", {130, 320, 380, 30}).untouched(),
        label("updateActivedTips", "ht_18_cc_stroke", {130, 320, 380, 30})
            .says("MAGIC_STONE_RATE_UP_TIPS")
            .colour("gold")
            .untouched(),
        button("GemStove", "anNiu2_default", {170, 392, 300, 78}, &GemMenuFrame::onOpenGemStove).says("GOD_GEM_STOVE"),
        richText("tips", {40, 188, 560, 50}).repeated(3, 1, {0, 144}),
    });
    // The picture spans y 64 to 952 and is created after this button, which sits at 862 to 940 and
    // would otherwise be covered.
    elem("return").toFront();
    elem("return").setImage("anNiu12_default");
    elem("return").setFont("ht_24_cc_stroke_saddlebrown");
    elem("return").setPos(205, 862);
    elem("return").setSize(230, 78);
    // Listed from top to bottom, in step with the three copies of tips at y 188, 332 and 476, each
    // below its button.
    constexpr const char* TIPS[] = {"MAGIC_STONE_TIPS3", "MAGIC_STONE_TIPS1", "GEM_STOVE_TIPS"};
    for (size_t i = 0; i < std::size(TIPS); ++i) {
      elem<RichDisplayer>("tips", i).setCentred(true, true);
      AddRdContent(elem<RichDisplayer>("tips", i), "#GANTANHAO" + Localize_cns(TIPS[i]),
                   {.defalut_font = "ht_18_lc", .default_color = "ublack", .no_change_font = true});
    }
    const bool stove = RoleSystem::chenkFunctionIsOpen("GemStove");
    // Names with a number count from 1, so tips3 is the copy that the loop above reaches as index
    // 2.
    for (const char* name : {"GemStove", "tips3"}) elem(name).setVisible(stove);
    whileShown(MAGIC_STONE_LEVEL_UPDATE, &GemMenuFrame::onRecvLevels);
    refreshOn(GAME_SERVER_EVENT_BROADCAST, ACTIVITY_STATE_LIST);
  }

  void askServer() override { Send<C2G_ACTIVITY_TIME_INFO>({{opActiitiesIndex::MagicStone}}); }

  void refresh() override {
    const bool runs = isPlayActivityBegin(opActiitiesIndex::MagicStone);
    for (const char* name : {"updateActived", "updateActivedTips"}) elem(name).setVisible(runs);
    // The bar ends at y 350. The second text normally begins at 332 and moves 12 down to 344 while
    // the bar is there.
    elem("tips2").setPos(40, runs ? 344 : 332);
  }

  void onOpenInlay() { showGemInlayFrame(); }
  // The rooms open as soon as their levels are there. Other windows ask for those, too.
  void onOpenPack() {
    // Noted before the request goes out, so that the mark is set by the time the levels arrive.
    rooms.askToOpen();
    MagicStones::ask();
  }
  // Requests of other windows lead to the same event; without a mark to take, the rooms would then
  // open unasked.
  void onRecvLevels() {
    if (rooms.take()) showGemUpdateFrame();
  }
  void onOpenGemStove() { showGemStoveFrame(); }

  Awaited rooms;
};

REGISTER_WND(GemMenuFrame);
const RegisterMenuButton STONES({.menu = "SecondMenuFrame",
                                 .name = "gem",
                                 .titleKey = "MENU_GEM",
                                 .image = "baoShi",
                                 .order = 2,
                                 .window = "GemMenuFrame",
                                 .function = GuideFuncDefine::FIELD_FUNC_MODAOSHI,
                                 .open = [] { windowOf<GemMenuFrame>().showOutOf("SecondMenuFrame/gem"); }});

}  // namespace
