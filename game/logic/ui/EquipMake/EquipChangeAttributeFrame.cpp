/*
 * Lists the hero's legend gear that can take one kind of work, and opens the window of that work
 * for the piece he picks. The table in modeOf() gives the texts, the needed level and the function
 * to open, while isListed() decides which pieces qualify. layOut() settles the grade in view and
 * the places of the elements, and refresh() fills the dots, the count and the list. Both go by
 * curWndType and show_type, which setWndTypeAndShow() sets anew for a work and the tabs change
 * afterwards.
 */
#include "game/logic/ui/EquipMake/EquipChangeAttributeFrame.h"

#include <algorithm>

#include "game/logic/equip/Enhancing.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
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
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/ui/TabRow.h"

namespace {

// Serves as the number of tabs and as the highest grade that has one. Grades count from 1 and tabs
// from 0, hence the many steps of 1 between them.
constexpr int HIGHEST_TAB = 3;

struct Layout {
  Rect main_wnd;
  Size scroll;
  Point count_label, frame_tips;  // in it
};
// Both layouts end at y 790, as 110 + 680 and 70 + 720. Without tabs the list gains the 40 that
// they took, and the label and tips below it move down by the same 40, so a change to one number
// needs the others changed too.
constexpr Layout BELOW_TABS{{10, 110, 640, 680}, {625, 540}, {260, 546}, {16, 576}},
    WITHOUT_TABS{{10, 70, 640, 720}, {625, 580}, {260, 586}, {16, 616}};

bool isMask(const Item& piece) { return piece.ref->type == ITEM_TYPE_MASK; }

// The level from which on a piece can bear the star after those it has.
int levelForStar(const Item& piece) {
  // The level given for a piece that has no further star step. neededLevel() passes it on to the
  // row like a real one.
  constexpr int PAST_THE_TABLE = 40;
  const StarStep* step = equipRules().starStep(piece.data.equip_star);
  return step ? step->enhanceLevel : PAST_THE_TABLE;
}

struct Mode {
  const char *title, *action;
  std::vector<const char*> tips;  // each behind a sign; where masks are refused, the second one goes on in the first
  void (*open)(const Item& piece);
  // 0 means no demand, and then allGrades() holds and the tabs are shown. A work with a level here
  // hides the tabs and starts at HIGHEST_TAB.
  int level = 0;                      // that a piece needs
  const char* refusesWorn = nullptr;  // told of a mask that a pet wears
  bool allGrades() const { return level == 0; }
};

// The works count from 1 and the rows stand in the same order, so work 1 takes the first row and
// work 8 the last. A new work needs its row at the matching place. A number outside the table
// throws in at(), and so does 0, which turns into a huge index.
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
    // 0 means that no grade is chosen yet, so that layOut() picks the first one that suits the new
    // work.
    show_type = 0;
    // onShow() lays out a window that comes into view, so one that is already in view has to be
    // laid out here.
    if (isVisible()) layOut();
    showAnew();
  }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("EQUIP_INTENSIFY", {.look = "Wnd/template12", .size = {640, 800}});
    mRootFrame->setLayer(Layer::Top);
    CreateElem({
        tab("grades", &EquipChangeAttributeFrame::onshowtype),
        checkBox("menu", "beibaotab", {24, 64, 112, 45}).of("grades").repeated(HIGHEST_TAB, HIGHEST_TAB, {115, 0}),
        label("grade", "", {6, -10, 100, 45}).fits().in("menu").says("EQUIP_QUALITY_MENU#").untouched(),
        area("main_wnd", BELOW_TABS.main_wnd).untouched(),
        scroll("Scroll", {0, 0, 625, 640}).in("main_wnd"),
        label("count_label", "ht_18_cc", {0, 0, 100, 24}).in("main_wnd").onPanel("JGGxinXinDi"),
        richText("frame_tips", {0, 0, 490, 100}).in("main_wnd"),
    });
    elem("return").setPos(elem("return").x(), elem("return").y() + 10);
    list.create(elem<Scroll>("Scroll"), {.row = PIECE_ROW, .gap = 5, .none = "REFINE_NONE"}, pieceRow(),
                {&EquipChangeAttributeFrame::fillRow, this});
    list.on("work_btn", {&EquipChangeAttributeFrame::onopenchoice, this});
    list.on("icon", {&EquipChangeAttributeFrame::onopentips, this});
    for (int grade = 0; grade < HIGHEST_TAB; ++grade) addRedDot(elem("menu", grade));
    refreshOn(PET_UPDATE, ITEM_UPDATE, JIN_SHENG_SUCCESS);
    beginsAnew = true;
  }

  void onShow() override {
    SlideWnd::onShow();
    layOut();
  }
  void onHide() override {
    if (curWndType == EQUIP_ENHANCE) GuideSystem::getInstance().leaveWaiting(ENHANCE_TIPS);
    list.rows().stop();
    SlideWnd::onHide();
  }
  void forget() override { show_type = 0; }

  // Works that only the highest grades allow need no choice of a grade.
  void layOut() {
    const bool all = modeOf(curWndType).allGrades();
    // A grade that the player has chosen outlives another layout. Only 0 is replaced: by 1 where
    // the tabs are shown, by 3 where they are hidden.
    if (!show_type) {
      show_type = all ? 1 : HIGHEST_TAB;
      list.rows().reveal();
    }
    elem<Tab>("grades").select(show_type - 1);
    for (int grade = 0; grade < HIGHEST_TAB; ++grade) elem("menu", grade).setVisible(all);
    setfontColor();
    const Layout& layout = all ? BELOW_TABS : WITHOUT_TABS;
    elem("main_wnd").setPos(layout.main_wnd.x, layout.main_wnd.y);
    elem("main_wnd").setSize(layout.main_wnd.w, layout.main_wnd.h);
    elem("Scroll").setSize(layout.scroll.w, layout.scroll.h);
    elem("count_label").setPos(layout.count_label.x, layout.count_label.y);
    elem("frame_tips").setPos(layout.frame_tips.x, layout.frame_tips.y);
  }

  bool isAdvised(const Item& piece) const { return advised.contains(piece.data.id); }

  void onshowtype(const GuiArgs& args) {
    show_type = args.index + 1;
    setfontColor();
    // The same pair of steps as for a new work: the rows are told to reveal before refresh() hands
    // them the new list.
    list.rows().reveal();
    refresh();
  }
  void setfontColor() {
    for (int grade = 1; grade <= HIGHEST_TAB; ++grade)
      elem("grade", grade - 1)
          .setFont(grade == show_type ? "ht_24_cc_stroke_saddlebrown_Y10" : "ht_24_cc_stroke_ublack_Y10");
  }

  void refresh() override {
    const Mode& mode = modeOf(curWndType);
    elem("title").setTitle(Localize_cns(mode.title));
    AddRdContent(elem<RichDisplayer>("frame_tips"), tipsOf(mode),
                 {.defalut_font = "ht_20_cc", .default_color = "ublack"});
    // Only enhancing has advice. The empty set for the other works clears the dots left by it, and
    // it has to be set before the tabs and rows below ask isAdvised().
    advised = curWndType == EQUIP_ENHANCE ? piecesWorthEnhancing() : std::set<int64_t>();
    const auto isAdvisedOne = [this](const Item* piece) { return isAdvised(*piece); };
    // The dots cover the grades out of view too, by the same piecesOf() that fills the list, so a
    // dot on a tab means an advised piece in its list.
    for (int grade = 1; grade <= HIGHEST_TAB; ++grade)
      showRedDot(elem("menu", grade - 1), std::ranges::any_of(piecesOf(grade), isAdvisedOne));
    const std::vector<Item*> pieces = piecesOf(show_type);
    // It only grows, so the count never exceeds it: from 30, a list of 35 raises it to 35, and a
    // later list of 20 reads "20/35".
    beibaomax = std::max(beibaomax, pieces.size());
    elem("count_label").setTitle(format("%d/%d", pieces.size(), beibaomax));
    list.show({pieces.begin(), pieces.end()});
  }

  // Tips A, B and C become "AB#brC" for a work that refuses worn masks, without signs. For the
  // other works A and B become "#GANTANHAO A#br#GANTANHAO B". No tips give an empty text.
  static std::string tipsOf(const Mode& mode) {
    std::string text;
    for (size_t i = 0; i < mode.tips.size(); ++i) {
      const bool goesOn = mode.refusesWorn && i == 1;
      if (i && !goesOn) text += "#br";
      if (!mode.refusesWorn) text += "#GANTANHAO ";
      text += Localize_cns(mode.tips[i]);
    }
    return text;
  }

  std::vector<Item*> piecesOf(int grade) const {
    return piecesToWork([&](const Item& piece) { return isListed(piece, grade); });
  }
  bool isListed(const Item& piece, int grade) const {
    const LegendGear* gear = equipRules().legend(piece.data.entry);
    // Drops pieces without a legend record first, as the lines below read gear.
    if (!gear || piece.quality() < LEGEND_QUALITY) return false;
    // The last tab also takes the grades above it: a piece with equipStar 4 is listed under 3.
    // EQUIP_ADVANCE is the exception and keeps to the exact grade.
    const bool above = grade == HIGHEST_TAB && gear->equipStar > HIGHEST_TAB && curWndType != EQUIP_ADVANCE;
    if (gear->equipStar != grade && !above) return false;
    switch (curWndType) {
      case EQUIP_REFINE:
      case EQUIP_RECAST:
      case EQUIP_PROMOTE: return !isMask(piece);
      // A piece is listed only if there is an advance step for its entry.
      case EQUIP_ADVANCE: return equipRules().advanceStep(piece.data.entry);
      case EQUIP_MASK: return isMask(piece) && (gear->stage == 3 || gear->stage == 4);
      // The works not named above take masks and other gear alike.
      default: return true;
    }
  }

  void fillRow(ElemList& elems, const Item& piece) {
    fillPieceRow(elems, piece, neededLevel(piece));
    elems.get("work_btn").setTitle(Localize_cns(modeOf(curWndType).action));
    elems.get("work_btn").setGrey(refusalOf(piece));
    showRedDot(elems.get("work_btn"), isAdvised(piece));
  }

  // Adding a star needs a level that depends on the stars the piece has, so it is worked out for
  // each piece. The other works have one level for all, from their Mode.
  int neededLevel(const Item& piece) const {
    return curWndType == EQUIP_STAR ? levelForStar(piece) : modeOf(curWndType).level;
  }

  void onopentips(const Item& piece) { showItemHint(piece, list.touchedAt(), bagActions(piece)); }

  // Null means that the piece may be worked on. Works without a refusesWorn text give null for a
  // worn mask too, so they let it through.
  const char* refusalOf(const Item& piece) const {
    return isMask(piece) && piece.data.isWorn() ? modeOf(curWndType).refusesWorn : nullptr;
  }
  void onopenchoice(const Item& piece) {
    // The same test that greys the button in fillRow(), so a click on a grey one tells the reason.
    if (const char* why = refusalOf(piece)) return tip(why);
    modeOf(curWndType).open(piece);
  }

  EquipWork curWndType = EQUIP_REFINE;
  int show_type = 0;                    // the grade in view, once one is chosen; the last one shows all above it, too
  size_t beibaomax = PACKET_PAGE_SIZE;  // the longest list so far, or what the bag holds
  // The ids of the pieces worth enhancing, as of the last refresh().
  std::set<int64_t> advised;
  RecordList<Ref<Item>> list;
};

REGISTER_WND(EquipChangeAttributeFrame);

}  // namespace

void showEquipChangeAttributeFrame(EquipWork work) { windowOf<EquipChangeAttributeFrame>().setWndTypeAndShow(work); }
