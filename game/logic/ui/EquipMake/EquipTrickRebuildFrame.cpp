/*
 * Rerolls the special skill of a legend piece in two steps: the player pays for a new skill, then
 * keeps or drops it. The list window offers the pieces of one grade, and its work button opens the
 * second window for the piece chosen. That window sends requests with the piece's id and reads the
 * skills back from EquipSkills whenever the skills or the items change. The waiting skill,
 * tempSkillEffect, decides which text and which buttons the player gets.
 */
#include "game/logic/equip/EquipSkills.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/PieceRow.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/net/EquipSkill.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr ConfirmFrom ZHUANGBEICHOGNZAO{"ZHUANGBEICHOGNZAO"};

// Gives a piece another special skill. It waits until the player keeps or drops it.
struct EquipTrickRebuildHouseFrame final : WorkshopWnd {
  bool hasSubject() const override { return WorkshopWnd::hasSubject() && isThere(); }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Modal, .size = {640, 820}});
    mRootFrame->on(GuiEvent::ModalScreen, {});  // the way out is shut while a new skill waits
    // The areas "cost" and "result" cover the same rectangle, so they must not show together.
    // refresh() chooses between them by whether a new skill waits.
    CreateElem({
        panel("card", "tips_xinXiDi", {40, 40, 560, 120}),
        control<ItemIcon>("icon", {18, 14, 92, 92}).in("card").untouched(),
        label("name", "ht_24_lc_stroke", {134, 22, 400, 34}).in("card"),
        label("level", "ht_20_lc", {134, 62, 400, 28}).in("card").colour("navajowhite"),
        panel("skill_bg", "tips_xinXiDi", {40, 172, 560, 290}),
        richText("skill", {16, 14, 528, 262}).in("skill_bg"),
        panel("cost_bg", "tips_xinXiDi02", {10, 506, 620, 210}),
        label("cost_title", "ht_24_lc_stroke", {24, 8, 300, 36}).in("cost_bg").says("GAI_ZAO_XIAO_HAO"),
        control<ItemIcon>("item1", {266, 36, 88, 88}).in("cost_bg"),
        label("item_name", "ht_18_cc", {20, 130, 580, 26}).in("cost_bg").colour("oldlace"),
        richText("item_count", {20, 158, 580, 42}).in("cost_bg"),
        area("cost", {0, 716, 640, 104}).untouched(),
        button("rebuild", "anNiu2_default", {220, 14, 190, 78}, &EquipTrickRebuildHouseFrame::onClickRebuild)
            .in("cost")
            .says("TEJICHONGZAO_TXT4"),
        area("result", {0, 716, 640, 104}).untouched(),
        button("confirm", "anNiu7_default", {220, 14, 190, 78}, &EquipTrickRebuildHouseFrame::onConfirm)
            .in("result")
            .says("EQUIP_INTENSIFY_TIPS18"),
        button("cancel", "anNiu6_default", {516, 8, 107, 88}, &EquipTrickRebuildHouseFrame::onClickCancel).in("result"),
        button("oneKeyRebuild", "anNiu7_default", {20, 730, 190, 78},
               &EquipTrickRebuildHouseFrame::onClickOneKeyRebuild)
            .says("TEJICHONGZAO_TXT16"),
    });
    elem<ItemIcon>("item1").isFramed = false;
    // The price comes from the rules and not from the piece, so its icon and name are set once
    // here. Only the count held changes, and refresh() writes that.
    elem<ItemIcon>("item1").show(price().entry);
    elem<ItemIcon>("item1").onTap({&EquipTrickRebuildHouseFrame::onClickItem, this});
    elem("item_name").setTitle(ItemSystem::getInstance().getItemName(price().entry));
    elem<RichDisplayer>("item_count").setCentred(true, true);
    refreshOn(EQUIP_SKILLS_UPDATE, ITEM_UPDATE);
  }

  void refresh() override {
    // This comes before the first use of piece() below: once the piece has left the bag there is
    // nothing to draw, and the window closes itself.
    if (isVisible() && !isThere()) return hideWnd();
    WorkshopWnd::refresh();
    elem<ItemIcon>("icon").show(piece().data.entry);
    showItemName(elem("name"), piece());
    elem("level").setTitle(Localize_cns("QIANGHUADENGJI") + ":" + std::to_string(piece().data.enhance_level));
    // The local name hides the method of the same name, hence this->. The copy also keeps the text
    // and the buttons below on one state.
    const PieceSkill skill = this->skill();
    std::string text;
    // The text has up to two parts: the present skill, if there is one, and then either the
    // waiting skill with its arrow or the list of possible skills.
    if (skill.skillEffect.isThere()) text = heading("#nor", "TEJICHONGZAO_TXT6") + describe(skill.skillEffect) + "#br";
    if (skill.tempSkillEffect.isThere())
      text += heading("#nor", "TEJICHONGZAO_TXT7") + describe(skill.tempSkillEffect) + arrow();
    else
      text += heading("#lime", "TEJICHONGZAO_TXT13") + "#navajowhite" + EquipSkills::getInstance().possible(" ");
    AddRdContent(elem<RichDisplayer>("skill"), text, {.defalut_font = "HT_20_cc_stroke_ublack"});
    fitBox(elem("skill_bg"), elem<RichDisplayer>("skill"));
    // Only the number held turns red. With 3 held and a price of 10 it reads 3/10, where the 3 is
    // red and #nor ends the colour before the slash.
    AddRdContent(elem<RichDisplayer>("item_count"),
                 format("%s%d#nor/%d", isEnough() ? "#nor" : "#red_33", held(), price().count),
                 {.defalut_font = "ht_20_cc", .default_color = "oldlace"});
    showResult(skill.tempSkillEffect.isThere());
    // The same test answers the click in onClickOneKeyRebuild(), so the grey look and the tip
    // agree.
    elem("oneKeyRebuild").setGrey(runRefusal());
  }

  static std::string heading(const std::string& colour, const char* key) {
    return colour + " " + Localize_cns(key) + "#br#nor";
  }
  static std::string describe(const SpecialSkill& skill) {
    return " " + EquipSkills::getInstance().getEquipSkillEffectDes(skill);
  }

  // Above 0 when the new skill is the better one: by its value against its like, by its grade against others.
  int gain() const {
    // The names bind by position, so they depend on the order of the members of PieceSkill: id,
    // present skill, waiting skill.
    const auto& [id, now, next] = skill();
    const EquipSkills& skills = EquipSkills::getInstance();
    // Only the sign counts, as the two branches measure different things. The same kind going from
    // value 12 to 15 gives 3; another kind going from grade 4 to grade 2 gives -2, whatever the
    // values are.
    return now.kind == next.kind ? next.value - now.value : skills.gradeOf(next) - skills.gradeOf(now);
  }
  std::string arrow() const { return gain() == 0 ? "" : gain() > 0 ? "#JIANTOU_SHANG" : "#JIANTOU_XIA"; }

  static Prize price() { return equipRules().skillPrice(); }
  static int held() { return ItemSystem::getInstance().ItemCount(price().entry); }
  static bool isEnough() { return held() >= price().count; }
  void onClickItem(Point at) { isEnough() ? showItemHint(price().entry, at) : showHowToGet(price().entry); }
  static std::string material() { return "#orange" + ItemSystem::getInstance().getItemName(price().entry) + "#nor"; }
  void onClickRebuild() {
    rebuild<C2G_EQUIP_SPECIAL_SKILL_REFINE>(
        Localize_cns("TEJICHONGZAO_TXT5", XmlConverter::coloured("red_stroke_ublack", std::to_string(price().count)),
                     material()),
        ZHUANGBEICHOGNZAO);
  }
  // Nobody gets material for a skill that is the best already.
  const char* runRefusal() const {
    // With enough material nothing is refused, not even when an excellent skill waits. When short,
    // a waiting skill of grade EXCELLENT or above is refused here, while a lesser one goes on to
    // rebuild(), which shows how to get the material.
    if (isEnough()) return nullptr;
    const bool isBest = EquipSkills::getInstance().gradeOf(skill().tempSkillEffect) >= EquipRules::EXCELLENT;
    return isBest ? "RESULT_WORK_WAITS" : nullptr;
  }
  void onClickOneKeyRebuild() {
    if (const char* why = runRefusal()) return tip(why);
    rebuild<C2G_EQUIP_SPECIAL_SKILL_REFINE_ONE_KEY>(Localize_cns("TEJICHONGZAO_TXT17", material()), {});
  }

  // Request is the message to send, for a single try or for a run of them. Both carry just the id
  // of the piece.
  template <class Request>
  void rebuild(const std::string& question, ConfirmFrom from) {
    if (!isEnough()) return showHowToGet(price().entry);
    // The id is taken when the question is asked, not when it is answered, so the answer goes to
    // the piece the player was asked about.
    ask(question, from, [id = piece().data.id] { Send<Request>({id}); });
  }

  void onConfirm() {
    // A refine under way may replace the waiting skill, so the choice is held back until it is
    // done. Otherwise the player could keep a skill other than the one he sees.
    if (isBusy<C2G_EQUIP_SPECIAL_SKILL_REFINE, C2G_EQUIP_SPECIAL_SKILL_REFINE_ONE_KEY>()) return;
    const auto keep = [id = piece().data.id] { Send<C2G_EQUIP_SKILL_REFINE_CONFIRM>({id}); };
    // Only a loss needs a second question. onClickCancel() is the mirror of this and asks when the
    // dropped skill is the better one; at a gain of 0 neither asks.
    gain() < 0 ? ask(Localize_cns("GAI_ZAO_REPLACE_CONFIRM1"), keep) : keep();
  }
  void onClickCancel() {
    if (isBusy<C2G_EQUIP_SPECIAL_SKILL_REFINE, C2G_EQUIP_SPECIAL_SKILL_REFINE_ONE_KEY>()) return;
    const auto drop = [id = piece().data.id] { Send<C2G_EQUIP_SKILL_REFINE_CANCEL>({id}); };
    gain() > 0 ? ask(Localize_cns("SKILL_DROP_BETTER"), drop) : drop();
  }

  // Looked up by id at each call; the window keeps no copy that could grow old.
  PieceSkill skill() const { return EquipSkills::getInstance().of(piece().data.id); }
};

REGISTER_WND(EquipTrickRebuildHouseFrame);

// The gear that can have a special skill.
struct EquipTrickRebuildFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("TEJICHONGZAO_TXT2", Layer::Top);
    CreateElem({
        panel("list_bg", "JGGheiDi50%", {14, 74, 612, 742}),
        scroll("scroll", {20, 80, 612, 730}),
        richLabel("note", "ht_20_cc", {14, 822, 612, 34}).says("TEJICHONGZAO_TXT12").colour("navajowhite"),
    });
    pieces.create(elem<Scroll>("scroll"), {.row = PIECE_ROW, .gap = 3, .none = "AURORA_NONE"}, pieceRow(),
                  {[](ElemList& elems, const Item& piece) {
                    fillPieceRow(elems, piece);
                    // Pieces below SKILL_LEVEL stay in the list, so the player sees them, but
                    // their button does not open the rebuild window.
                    elems.get("work_btn").setEnabled(piece.data.enhance_level >= SKILL_LEVEL);
                    elems.get("work_btn").setTitle(Localize_cns("TEJICHONGZAO_TXT2"));
                  }});
    pieces.on("work_btn", {[](const Item& piece) { windowOf<EquipTrickRebuildHouseFrame>().onSetItemAndShow(piece); }});
    pieces.on("icon",
              {[this](const Item& piece) { showItemHint(piece, pieces.touchedAt(), bagActions(piece)); }, this});
    refreshOn(ITEM_UPDATE);
  }

  void refresh() override {
    const std::vector<Item*> all = piecesToWork([](const Item& piece) {
      const LegendGear* gear = equipRules().legend(piece.data.entry);
      // The grade must be exactly LEGEND_GRADES. Gear without a legend rule gives a null pointer
      // and is left out by the first half of the test.
      return gear && gear->equipStar == LEGEND_GRADES;
    });
    pieces.show({all.begin(), all.end()});
  }

  RecordList<Ref<Item>> pieces;
};

REGISTER_WND(EquipTrickRebuildFrame);

}  // namespace
