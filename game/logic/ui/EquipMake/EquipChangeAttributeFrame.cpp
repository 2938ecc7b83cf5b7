#include "game/logic/ui/EquipMake/EquipChangeAttributeFrame.h"

#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/EquipAddStarFrame.h"
#include "game/logic/ui/EquipMake/EquipChangeAttributeChoiceFrame.h"
#include "game/logic/ui/EquipMake/EquipIntensifyFrame.h"
#include "game/logic/ui/EquipMake/EquipJinShengFrame.h"
#include "game/logic/ui/EquipMake/EquipPromoteFrame.h"
#include "game/logic/ui/EquipMake/EquipResetAttributeFrame.h"
#include "game/logic/ui/EquipMake/MaskRebuildFrame.h"
#include "game/logic/ui/EquipMake/PieceRow.h"
#include "game/logic/ui/Gem/EquipAddGemFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int HIGHEST_TAB = 3, BAG_SIZE = 200;

bool isMask(const Item& piece) { return piece.ref->type == ITEM_TYPE_MASK; }

// The level from which on a piece can bear the star after those it has.
int levelForStar(const Item& piece) {
  constexpr int PAST_THE_TABLE = 40;
  const StarStep* step = equipRules().starStep(piece.data.equip_star);
  return step ? step->enhanceLevel : PAST_THE_TABLE;
}

struct Mode {
  const char *title, *action;
  std::vector<const char*> tips;
  void (*open)(const Item& piece);
  int level = 0;                      // that a piece needs
  const char* refusesWorn = nullptr;  // told of a mask that a pet wears
  bool allGrades() const { return level == 0; }
};

const Mode& modeOf(EquipWork work) {
  static const std::vector<Mode> MODES{
      {"EQUIP_WASH_TITLE", "XILIAN", {"NEW_EQUIP_FRAME_TIPS1"}, &showEquipChangeAttributeChoiceFrame},
      {"EQUIP_INTENSIFY", "EQUIP_INTENSIFY_TIPS3", {"NEW_EQUIP_FRAME_TIPS2"}, &showEquipIntensifyFrame},
      {"EQUIP_INTENSIFY_TIPS9", "EQUIP_INTENSIFY_TIPS4", {"NEW_EQUIP_FRAME_TIPS3"}, &showEquipResetAttributeFrame},
      {"EQUIP_ADD_STAR", "ADD_STAR", {"EQUIP_ADD_STAR_TIPS", "EQUIP_ADD_STAR_TIPS1"}, &showEquipAddStarFrame},
      {"EQUIP_ADD_GEM", "GEN_TIPS27", {}, &showEquipAddGemFrame},
      {"SHEN_ZHUANG_GAI_ZAO", "JING_LIAN", {"EQUIP_REMAKE_TIPS"}, &showEquipPromoteFrame, PROMOTE_LEVEL},
      {"SHENG_ZHUANG_JIN_SHENG",
       "JIN_SHENG",
       {"JIN_SHENG_TIPS_1", "JIN_SHENG_TIPS_2"},
       &showEquipJinShengFrame,
       ADVANCE_LEVEL,
       "JIN_SHENG_TIPS_4"},
      {"MASK_STRONGTH",
       "MASK_STRONGTH1",
       {"MASK_SHENG_TIPS_1", "MASK_SHENG_TIPS_2", "MASK_SHENG_TIPS_3"},
       &showMaskRebuildFrame,
       70,
       "MASK_STRONGTH2"},
  };
  return MODES.at(size_t(work - 1));
}

// The gear that can be worked on, as the workshop's button for each row offers it.
struct EquipChangeAttributeFrame final : SlideWnd {
  void setWndTypeAndShow(EquipWork work) {
    finishLeaving();
    curWndType = work;
    if (isVisible()) layOut();
    showAnew();
  }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("EQUIP_INTENSIFY", {.look = "Wnd/template12"});
    CreateElem({
        tabs("menu", {20, 72, 600, 54}, {"EQUIP_QUALITY_MENU1", "EQUIP_QUALITY_MENU2", "EQUIP_QUALITY_MENU3"},
             &EquipChangeAttributeFrame::onshowtype),
        scroll("scroll", {20, 132, 612, 630}),
        label("count_label", "ht_20_cc", {250, 770, 140, 32}).onPanel("JGGxinXinDi"),
        richText("frame_tips", {26, 812, 500, 130}),
    });
    list.create(elem<Scroll>("scroll"), {.row = PIECE_ROW, .gap = 5, .none = "EQUIP_LIST_NONE"}, pieceRow(),
                {&EquipChangeAttributeFrame::fillRow, this});
    list.on("work_btn", {&EquipChangeAttributeFrame::onopenchoice, this});
    refreshOn(PET_UPDATE, ITEM_UPDATE, JIN_SHENG_SUCCESS);
  }

  void onShow() override {
    SlideWnd::onShow();
    layOut();
  }
  void onHide() override {
    list.rows().stop();
    SlideWnd::onHide();
  }

  // Works that only the highest grades allow need no choice of a grade.
  void layOut() {
    const bool all = modeOf(curWndType).allGrades();
    show_type = all ? 1 : HIGHEST_TAB;
    elem<TabRow>("menu").choose(show_type - 1);
    elem("menu").setVisible(all);
    const float top = all ? 132 : 76;
    elem("scroll").setPos(20, top);
    elem("scroll").setSize(612, 762 - top);
    firstOpen = true;
  }

  void onshowtype(const GuiArgs& args) {
    show_type = args.index + 1;
    firstOpen = true;
    refresh();
  }

  void refresh() override {
    const Mode& mode = modeOf(curWndType);
    elem("title").setTitle(Localize_cns(mode.title));
    std::string tips;
    for (const char* key : mode.tips) tips += (tips.empty() ? "#GANTANHAO " : "#br#GANTANHAO ") + Localize_cns(key);
    AddRdContent(elem<RichDisplayer>("frame_tips"), tips, {.defalut_font = "ht_20_cc", .default_color = "ublack"});
    const std::vector<Item*> pieces = piecesToWork([this](const Item& piece) { return isListed(piece); });
    elem("count_label").setTitle(format("%d/%d", pieces.size(), std::max<size_t>(BAG_SIZE, pieces.size())));
    list.show({pieces.begin(), pieces.end()});
    if (std::exchange(firstOpen, false)) list.rows().reveal();
  }

  bool isListed(const Item& piece) const {
    const LegendGear* gear = equipRules().legend(piece.data.entry);
    if (!gear || piece.quality() < LEGEND_QUALITY) return false;
    const bool above = show_type == HIGHEST_TAB && gear->equipStar > HIGHEST_TAB && curWndType != EQUIP_ADVANCE;
    if (gear->equipStar != show_type && !above) return false;
    switch (curWndType) {
      case EQUIP_REFINE:
      case EQUIP_RECAST:
      case EQUIP_PROMOTE: return !isMask(piece);
      case EQUIP_ADVANCE: return equipRules().advanceStep(piece.data.entry);
      case EQUIP_MASK: return isMask(piece) && (gear->stage == 3 || gear->stage == 4);
      default: return true;
    }
  }

  void fillRow(ElemList& elems, const Item& piece) {
    fillPieceRow(elems, piece, neededLevel(piece));
    elems.get("work_btn").setTitle(Localize_cns(modeOf(curWndType).action));
  }

  int neededLevel(const Item& piece) const {
    return curWndType == EQUIP_STAR ? levelForStar(piece) : modeOf(curWndType).level;
  }

  void onopenchoice(const Item& piece) {
    const Mode& mode = modeOf(curWndType);
    if (mode.refusesWorn && isMask(piece) && piece.data.isWorn()) return tip(mode.refusesWorn);
    mode.open(piece);
  }

  EquipWork curWndType = EQUIP_REFINE;
  int show_type = 1;  // the grade in view; the last one shows all above it, too
  bool firstOpen = true;
  RecordList<Ref<Item>> list;
};

REGISTER_WND(EquipChangeAttributeFrame);

}  // namespace

void showEquipChangeAttributeFrame(EquipWork work) { windowOf<EquipChangeAttributeFrame>().setWndTypeAndShow(work); }
