/*
 * Shows a room's present and next level, what the step costs and how likely it is to succeed, and
 * sends the try to the server. The room is set first, then the window is shown; the table row for
 * the next level feeds the price, the materials and the chance. Without such a row the room is at
 * its highest level, and the button is disabled. Nothing is raised here: new levels, items and
 * coins are announced by events, which draw the window again.
 */
#include "game/logic/ui/MagicStone/GemMetallurgyFrame.h"

#include "game/logic/activity/ActivityState.h"
#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/equip/MagicStones.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/MagicStone/StoneKinds.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MagicStone.h"
#include "rules/Prize.h"

namespace {

// Brings a room to its next level, if the try succeeds.
struct GemMetallurgyFrame final : SlideWnd {
  void SetRoomToUpdate(int room) {
    // The room has to be set before the window is shown, because 0 counts as no subject.
    roomIndex = room;
    showWnd();
  }
  bool hasSubject() const override { return roomIndex; }

  void onLoad() override {
    buildScreen("GEN_TIPS10", Layer::Top);
    CreateElem({
        richText("owned", {40, 76, 560, 34}),
        panel("levels", "tips", {20, 116, 600, 214}),
        picture("now_image", "", {60, 16, 88, 88}).in("levels"),
        picture("next_image", "", {60, 110, 88, 88}).in("levels"),
        label("now_title", "ht_20_lc", {190, 32, 380, 30}).in("levels").says("MAGIC_STONE_CURRENT_LEVEL"),
        label("now", "ht_24_lc_stroke", {190, 62, 380, 36}).in("levels"),
        label("next_title", "ht_20_lc", {190, 110, 380, 30}).in("levels").says("MAGIC_STONE_NEXT_LEVEL"),
        label("next", "ht_24_lc_stroke", {190, 140, 380, 36}).in("levels"),
        label("most_title", "ht_20_cc", {0, 66, 600, 30}).in("levels").says("MAGIC_STONE_MAX_LEVEL"),
        label("most", "ht_24_cc_stroke", {0, 98, 600, 36}).in("levels"),
        panel("cost", "tips_xinXiDi02", {20, 338, 600, 296}),
        label("cost_title", "ht_24_cc_stroke", {0, 10, 600, 36}).in("cost").says("GEN_TIPS13"),
        richText("price", {24, 56, 552, 34}).in("cost"),
        label("materials_title", "ht_20_lc", {24, 96, 300, 30}).in("cost"),
        scroll("materials", {16, 132, 576, 154}).in("cost"),
        area("attempt", {0, 640, 640, 210}),
        label("rate_title", "ht_20_rc", {30, 4, 190, 32}).in("attempt").says("SUCCESS_RATE"),
        panel("rate_bg", "huDongJinDuDi", {236, 10, 260, 22}).in("attempt"),
        picture("rate", "huDongJinDuDiTiao", {236, 10, 260, 22}).in("attempt"),
        label("rate_text", "ht_20_lc", {510, 4, 90, 32}).in("attempt").colour("lime"),
        richText("effect", {40, 42, 560, 74}).in("attempt"),
        button("forge_btn", "anNiu2_default", {200, 130, 240, 78}, &GemMetallurgyFrame::onForge)
            .in("attempt")
            .says("GEN_TIPS9"),
    });
    elem("materials_title").setTitle(Localize_cns("MATERIAL_NEED") + " : ");
    elem<RichDisplayer>("effect").setCentred(true, true);
    materials.create(elem<Scroll>("materials"), {.row = {282, 80}, .inLine = 2},
                     {
                         panel("strip", "suCaiDi_hui", {0, 0, 276, 76}),
                         picture("mark", "gou_xiao", {14, 26, 24, 24}).untouched(),
                         label("name", "ht_20_lc_stroke", {52, 8, 216, 30}).untouched(),
                         richText("count", {52, 40, 216, 30}).untouched(),
                     },
                     {&GemMetallurgyFrame::fillMaterial, this});
    // The names lead from the menu down to this window, as the way back after a trip for material.
    // The windows named are then hidden, this one last.
    materials.on("strip", {[this](const Prize& item) {
                             const char *menu = "GemMenuFrame", *rooms = "GemUpdateFrame";
                             showHowToGet(item.entry, 0, {menu, rooms, classname()});
                             for (const char* below : {rooms, menu}) WngMrg::getInstance().hideWindow(below);
                             hideWnd();
                           },
                           this});
    refreshOn(GEM_POWER_VALUE_UPDATE, MAGIC_STONE_LEVEL_UPDATE, ITEM_UPDATE, HERO_INFO_UPDATE);
    // A change of activity or week touches the chance alone, so the rest is not drawn again.
    whileShown(GAME_SERVER_EVENT_BROADCAST, &GemMetallurgyFrame::showRate);
    whileShown(PUSH_ACTIVITY_REFRESH, &GemMetallurgyFrame::showRate);  // a better week that is over promises nothing
  }

  void askServer() override { Send<C2G_MAGIC_STONE_ENERGY>({}); }
  void closeWnd() override { slideBack(); }

  int currentLevel() const { return MagicStones::getInstance().levelOf(roomIndex); }
  // A row holds what it takes to reach its level: a room at level 4 reads row 5 for price,
  // materials and chance. Callers have to check for nullptr.
  const GemExpConfig* step() const {  // nothing above the highest level
    return valueAt(MagicStones::getInstance().tables().rooms, roomIndex, currentLevel() + 1);
  }

  // What belongs to the room stays hidden until refresh makes the same four parts visible again. A
  // part added to one of the two lists belongs in the other, too.
  bool showWaiting() override {
    elem("title").setTitle(Localize_cns("GEN_TIPS10"));
    for (const char* part : {"owned", "levels", "cost", "attempt"}) elem(part).setVisible(false);
    setBar(*elem("rate").draws()[0], 0, 100);  // else it shows the chance of another room
    elem("rate_text").setTitle("");
    return true;
  }

  void refresh() override {
    for (const char* part : {"owned", "levels", "cost", "attempt"}) elem(part).setVisible(true);
    const StoneKind& kind = stoneKind(roomIndex);
    const GemExpConfig* next = step();
    elem("title").setTitle(Localize_cns(kind.colourKey) + Localize_cns("MAGIC_STONE_UPDATE"));
    for (const char* name : {"now_image", "next_image"}) elem(name).setImage(kind.image);
    // Either the two levels are shown or the highest one: both stand in the same panel and would
    // overlap.
    for (const char* name :
         {"now_image", "now_title", "now", "next_image", "next_title", "next", "materials_title", "materials"})
      elem(name).setVisible(next);
    for (const char* name : {"most_title", "most"}) elem(name).setVisible(!next);
    for (const char* name : {"next", "now", "most"}) elem(name).setTitleColour(colourNamed(kind.colour));
    // Disabled at the highest level, but merely grey when material is short: a tap then still
    // reaches onForge, which tells the reason.
    elem("forge_btn").setEnabled(next);
    elem("forge_btn").setGrey(next && refusal(*next));
    AddRdContent(elem<RichDisplayer>("owned"), purseText(COINS));
    AddRdContent(elem<RichDisplayer>("price"),
                 Localize_cns("GEN_TIPS15") + " : " + priceText({{COINS, next ? next->funds : 0}}),
                 {.defalut_font = "ht_20_lc"});
    AddRdContent(elem<RichDisplayer>("effect"), Localize_cns("MAGIC_STONE_EFFECT", energyOfATry(roomIndex)),
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "oldlace"});
    elem("now").setTitle(levelText(currentLevel(), gradeOfRoom(currentLevel())));
    elem("next").setTitle(levelText(currentLevel() + 1, gradeOfRoom(currentLevel() + 1)));
    elem("most").setTitle(levelText(currentLevel(), roomIndex - FIRST_MAGIC_STONE + 1));  // the word of the room itself
    materials.show(next ? next->material : std::vector<Prize>());
    // Rounded up to full lines: 3 materials make (3 + 1) / 2 = 2 lines, so the panel is 138 + 164
    // = 302 high. Without materials, 100 is enough for the title and the price. The part with the
    // chance and the button follows 10 below, wherever the panel ends.
    const size_t lines = (materials.records().size() + 1) / 2;
    elem("cost").setSize(600, lines ? 138 + 82 * float(lines) : 100);
    elem("attempt").setPos(0, elem("cost").place().bottom() + 10);
    showRate();
  }

  // A grade counts from 1 and picks the word at grade - 1; with grade 0 the level stands without a
  // word.
  static std::string levelText(int level, int grade) {
    return Localize_cns("LEVEL_TO_ACTIVATE", level) + (grade ? Localize_cns(STONE_KINDS[grade - 1].wordKey) : "");
  }

  // Runs as the last step of refresh and also alone on the activity events, so it looks up the row
  // and both bonuses itself.
  void showRate() {
    const GemExpConfig* next = step();
    if (!next) return;
    const int rate = next->successRate(Workshop::isWeek("MDJL"), isPlayActivityBegin(opActiitiesIndex::MagicStone));
    setBar(*elem("rate").draws()[0], rate, 100);
    elem("rate_text").setTitle(std::to_string(rate) + "%");
  }

  // The exact number is enough: with 5 needed, 5 give the tick and 4 the other mark.
  static bool isThere(const Prize& item) { return ItemSystem::getInstance().ItemCount(item.entry) >= item.count; }

  void fillMaterial(ElemList& cell, const Prize& item) {
    cell.get("mark").setImage(isThere(item) ? "gou_xiao" : "tanHao");
    cell.get("name").setTitle(ItemSystem::getInstance().getItemName(item.entry));
    AddRdContent(cell.get<RichDisplayer>("count"), needText(item), {.defalut_font = "ht_24_lc_stroke_2_ublack"});
  }

  // With a price of 500 and only 300 coins this returns nullptr even if material is short, and
  // onForge goes on to hasCoins. With 500 coins and too little material it returns the reason.
  static const char* refusal(const GemExpConfig& next) {  // whoever has too few coins is led to more first
    return isCovered({{COINS, next.funds}}) && !isCovered(next.material) ? "MATERIAL_NOT_ENOUGH" : nullptr;
  }
  void onForge() {
    const GemExpConfig* next = step();
    if (!next) return;
    if (const char* why = refusal(*next)) return tip(why);
    // Past the refusal, material can be short only if coins are short too, and that case is left
    // to hasCoins.
    if (hasCoins(next->funds, alsoShort(next->material))) Send<C2G_MAGIC_STONE_FORGE>({roomIndex});
  }

  int roomIndex = 0;
  RecordList<Prize> materials;
};

REGISTER_WND(GemMetallurgyFrame);

}  // namespace

void showGemMetallurgyFrame(int room) { windowOf<GemMetallurgyFrame>().SetRoomToUpdate(room); }
