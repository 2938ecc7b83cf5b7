/*
 * Fuses two pieces of equipment, or one piece and the FUSE_TWIN item, into a new one.
 * EquipHallowsFusingFrame holds the choice; a touch on a place opens EquipSelectHallowFrame with a
 * copy of it, and each change there comes back through onChosen, which redraws the places and the
 * preview. The button asks first, then fuse sends the ids, and the answer G2C_EQUIP_FUSE arrives
 * as EQUIP_FUSED. From then on fuseItem decides what refresh shows: while ItemSystem finds that
 * piece, the result takes the place of the choice.
 */
#include <algorithm>
#include <array>

#include "game/logic/equip/EquipSkills.h"
#include "game/logic/item/Quality.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/PieceRow.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/EffectViewer.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/HolyWater.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/net/Forge.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"
#include "rules/equip/FuseConfig.h"

namespace {

constexpr Event<G2C_EQUIP_FUSE> EQUIP_FUSED{"EQUIP_FUSED"};
ON_SERVER_MESSAGE(G2C_EQUIP_FUSE, announce<EQUIP_FUSED>);

// The values index FuseChoice and the arrays of actions, and 1 - place names the other place: 1 -
// DEPUTY is MAIN. Other numbers would break both uses.
enum Place : int { DEPUTY, MAIN };
using FuseChoice = std::array<int64_t, 2>;  // by place; 0 where nothing is chosen yet

// LINES sets both how many texts are built for the added values and how far the loops over word
// slots run, from 1 to 3.
constexpr int TURN_MS = 5000, RISE_MS = 1000, LIGHT = 9134, LINES = 3;
constexpr Size WINDOW{640, 920};
constexpr float SLOT = 96;  // a piece with its sockets
// Both are measured from the corner of the slot. The icon leaves 8 on either side, 8 + 80 + 8 =
// 96, and the wider strip starts at -20 so that its middle, -20 + 136 / 2 = 48, is that of the
// slot.
constexpr Rect IN_SLOT{8, 0, 80, 80}, BELOW_SLOT{-20, 85, 136, 26};
// Read at grade - 1, so a grade must lie between 1 and 3.
constexpr const char* GRADES[] = {"lime", "cyan", "orange"};

bool hasGems(const Item& piece) {
  return std::ranges::any_of(piece.data.gems, [](int gem) { return gem != 0; });
}

// What a piece becomes; 0 for masks, and for what has been fused already.
int fusedFrom(int entry) {
  // A row in FUSIONS is not enough: the piece that it names must have a legend row too. That lets
  // showpreviewmodule dereference legend() for a result other than 0.
  const auto fusions = tableRows<EquipFuseConfig>(FUSIONS);
  const EquipFuseConfig* fusion = findBy(fusions, &EquipFuseConfig::mainId, entry);
  return fusion && equipRules().legend(fusion->fuseEntryId) ? fusion->fuseEntryId : 0;
}

// The pieces that can take one of the places. Each touch of a button chooses or releases one.
struct EquipSelectHallowFrame final : SlideWnd {
  // Works on its own copy of the choice; the owner learns of a change only through the handler. As
  // an accepted touch is reported at once, sure_btn has nothing to hand over and merely closes the
  // window.
  void showEquipList(const FuseChoice& there, Place place, Handler<const FuseChoice&> hear) {
    choose = there;
    index = place;
    changed = std::move(hear);
    showWnd();
  }

  void onLoad() override {
    buildScreen("EQUIP_SELECT_TITLE", {.layer = Layer::Top, .size = WINDOW});
    elem("return").setVisible(false);
    mRootFrame->on(GuiEvent::Back, {&EquipSelectHallowFrame::closeWnd, this});
    CreateElem({
        scroll("scroll", {20, 60, 612, 750}),
        button("sure_btn", "anNiu2_default", {210, 826, 220, 78}, &EquipSelectHallowFrame::slideOut)
            .says("EQUIP_FUSE_SUREBTN"),
    });
    pieces.create(elem<Scroll>("scroll"), {.row = PIECE_ROW, .gap = 5}, pieceRow(),
                  {&EquipSelectHallowFrame::fillRow, this});
    pieces.on("work_btn", {&EquipSelectHallowFrame::onSelectChick, this});
  }

  void refresh() override {
    const Item* main = ItemSystem::getInstance().find(choose[MAIN]);
    std::vector<Item*> all = ItemSystem::getInstance().getStore(Equip);
    // For the deputy's place a piece must have the entry of the main one; for the main place, or
    // when no main piece is found, the entry does not matter. Quality and mayFuse count in both
    // cases.
    std::erase_if(all, [&](const Item* piece) {
      const bool fits = index == MAIN || !main || piece->data.entry == main->data.entry;
      return !fits || piece->quality() < LEGEND_QUALITY || !mayFuse(equipRules(), piece->data.piece());
    });
    pieces.show({all.begin(), all.end()});
  }

  void fillRow(ElemList& elems, const Item& piece) {
    fillPieceRow(elems, piece);
    // True for a piece in either place, so the one in the other place reads as chosen as well. Its
    // button is disabled below, which keeps one piece from filling both places.
    const bool isChosen = contains(choose, piece.data.id);
    elems.get("work_btn").setTitle(Localize_cns(isChosen ? "EQUIP_SELECT_CANCEL" : "EQUIP_SELECT_BTN"));
    elems.get("work_btn").setEnabled(choose[1 - index] != piece.data.id);
    elems.get("work_btn").setGrey(refusal(piece));
  }

  // Only the deputy has to be free of gems. fillRow greys the button by this and onSelectChick
  // asks again, so that a touch on a grey button gives the reason.
  const char* refusal(const Item& piece) const {
    return index == DEPUTY && hasGems(piece) ? "TEJICHONGZAO_TXT14" : nullptr;
  }
  // Another main piece, or none, needs another deputy.
  void onSelectChick(const Item& piece) {
    if (const char* why = refusal(piece)) return tip(why);
    // A second touch on the same piece puts 0 back. With deputy 7 and main 9, a touch on 9 in the
    // main list leaves 7 and 0 here, and 0 and 0 after the next line.
    choose[index] = choose[index] == piece.data.id ? 0 : piece.data.id;
    if (index == MAIN) choose[DEPUTY] = 0;
    changed(choose);
    // Comes after the choice is settled, as a touch alters other rows too: the piece chosen before
    // loses its mark, and a released deputy can be touched again.
    pieces.refresh();
  }

  FuseChoice choose{};
  Place index = MAIN;
  Handler<const FuseChoice&> changed;
  RecordList<Ref<Item>> pieces;
};

REGISTER_WND(EquipSelectHallowFrame);

// Two pieces of one kind become a stronger one. The window tells before what that may be worth, and then what it is.
struct EquipHallowsFusingFrame final : SlideWnd {
  // Registered here and not with whileShown, so that an answer that comes while the window is
  // hidden is heard as well.
  void init() override { RegisterEvent(EQUIP_FUSED, &EquipHallowsFusingFrame::onAddItemGain, this); }
  void onLoad() override {
    buildScreen("EQUIP_HALLOWS_FUSING", {.layer = Layer::Top, .size = WINDOW});
    CreateElem({
        label("headtitle", "ht_24_cc_stroke", {20, 50, 600, 34}),
        panel("headline", "hdxt_liBao_line1", {20, 85, 600, 3}).untouched(),
        panel("headmodule", "tips_xinXiDi", {20, 90, 600, 330}),
        richLabel("noequiptips", "ht_20_cc", {0, 0, 600, 330})
            .in("headmodule")
            .says("NOEQUIP_TIPS")
            .colour("navajowhite"),
        area("previewmodule", {0, 0, 600, 330}).in("headmodule"),
        label("basicTips", "ht_20_lc_stroke", {16, 10, 256, 28}).in("previewmodule").says("EQUIP_BASIC_TIPS"),
        label("basic_value", "ht_18_lc", {16, 40, 256, 26}).in("previewmodule"),
        label("AddTips", "ht_20_lc_stroke", {16, 74, 256, 28}).in("previewmodule").says("EQUIP_ADD_TIPS"),
        richText("basic_value", {16, 106, 250, 72}).in("previewmodule").repeated(LINES, 1, {0, 72}),
        label("finalskillTips", "ht_20_lc_stroke", {274, 10, 320, 28}).in("previewmodule"),
        richText("finalskill_value", {274, 42, 320, 200}).in("previewmodule"),
        area("midmodule", {0, 430, 640, 276}).untouched(),
        picture("plus", "jiaHao", {296, 72, 48, 48}).in("midmodule").untouched(),
        panel("explanation_bg", "tips_xinXiDi", {20, 208, 600, 64}).in("midmodule"),
        richText("explanation", {14, 7, 572, 52}).in("explanation_bg"),
        area("fusemodule", {0, 430, 640, 276}),
        label("success", "ht_24_cc_stroke", {20, 10, 600, 36})
            .in("fusemodule")
            .says("EQUIP_FUSE_SUCCESS")
            .colour("gold"),
        panel("fused_bg", "wuPinhengTiao", {215, 60, 210, 176}).in("fusemodule"),
        area("kuang3", {57, 30, SLOT, SLOT}).in("fused_bg"),
        figure("actorView", {215, 60, 210, 176}).in("fusemodule").untouched(),
        control<ItemIcon>("equipImg", IN_SLOT).in("kuang3"),
        control<GemStrip>("gems", BELOW_SLOT).in("kuang3"),
        control<HolyWater>("item_wnd", {35, 706, 200, 125}),
        richText("item_tips", {246, 706, 370, 56}),
        button("funsingbtn", "anNiu2_default", {210, 834, 220, 78}, &EquipHallowsFusingFrame::onStarfuseChick),
    });
    elem<ItemIcon>("equipImg").onTap({&EquipHallowsFusingFrame::tellOfFused, this});
    CostTile& twin = elem<HolyWater>("item_wnd").icon();
    twin.tells = CostTile::Tells::Needed;
    twin.countFont = "ht_20_cc";
    createPlace("sub", "Sub", {60, 0}, DEPUTY, "EQUIP_SUB_BTN_TITLE", "EQUIP_SUB_RD_TIPS2", 25);
    createPlace("main", "Main", {370, 0}, MAIN, "EQUIP_MAIN_BTN_TITLE", "EQUIP_SUB_RD_TIPS1", 10);
    AddRdContent(elem<RichDisplayer>("explanation"), Localize_cns("EQUIP_TIPS_FUSING"),
                 {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
    AddRdContent(elem<RichDisplayer>("item_tips"), Localize_cns("TEJICHONGZAO_TXT15"),
                 {.defalut_font = "ht_18_lc", .default_color = "white"});
    elem("item_wnd").child("shengshui_checkBox")->on(CHECK_CHANGE, {&EquipHallowsFusingFrame::onTwin, this});
    elem("item_wnd").child("shengshui_checkBox_block")->on(MOUSE_UP, {&EquipHallowsFusingFrame::onNoTwin, this});
    // A change in the bag redraws the FUSE_TWIN tile alone; the places and the preview stay as
    // they are until refresh runs.
    whileShown(ITEM_UPDATE, &EquipHallowsFusingFrame::updateItemWnd);
    beginsAnew = true;
  }

  // One of the two places. A piece in it lies on a light that turns; the sign of an empty one floats.
  void createPlace(const std::string& name, const std::string& moving, Point at, Place place, const char* title,
                   const char* hint, float lift) {
    // Light, sign and piece share one centre, 105 across and 90 down: the ring of 130 starts at
    // (40, 25), the sign of 48 at (81, 66), and the slot at (57, 50), where its icon is 80 high.
    constexpr float SIDE = 210, RING = 130, SIGN = 48, MIDDLE = 90;
    CreateElem({
        panel(name + "weaponbtn", "wuPinhengTiao", {at.x, at.y, SIDE, 202}).in("midmodule"),
        picture(moving + "RotateFrame", "sqrh_guangQuan", {(SIDE - RING) / 2, MIDDLE - RING / 2, RING, RING})
            .in(name + "weaponbtn")
            .untouched(),
        label(name + "title", "ht_20_cc_stroke", {0, 6, SIDE, 30}).in(name + "weaponbtn").untouched().says(title),
        area(moving + "MoveFrame", {(SIDE - SIGN) / 2, MIDDLE - SIGN / 2, SIGN, SIGN})
            .in(name + "weaponbtn")
            .untouched(),
        picture(name + "shadow", "jiaHao", {0, 0, SIGN, SIGN}).in(moving + "MoveFrame").untouched(),
        area(name + "kuang", {(SIDE - SLOT) / 2, MIDDLE - IN_SLOT.h / 2, SLOT, SLOT})
            .in(name + "weaponbtn")
            .untouched(),
        control<ItemIcon>(name + "equipImg", IN_SLOT).in(name + "kuang").untouched(),
        control<GemStrip>(name + "gems", BELOW_SLOT).in(name + "kuang").untouched(),
        richLabel(name + "hint", "ht_18_cc", {0, 170, SIDE, 28})
            .in(name + "weaponbtn")
            .untouched()
            .says(hint)
            .colour("navajowhite"),
    });
    elem(name + "weaponbtn").on(MOUSE_UP, {[this, place] { onSelectHallowsChick(place); }, this});
    turns[place] = make<SpinAction>(elem(moving + "RotateFrame"), TURN_MS);
    Control& sign = elem(moving + "MoveFrame");
    // The way is measured from where the sign was laid out: with a lift of 25 it goes from y 66 up
    // to y 41 and back.
    const Point rest{sign.x(), sign.y()}, lifted{rest.x, rest.y - lift};
    // Each of the two moves starts the other when it ends, so the sign floats until onHide stops
    // them. The handlers look into the arrays only when they run, which is why this one can name
    // sinks before it is filled.
    rises[place] = make<MoveAction>(sign, RISE_MS, Way{rest, lifted, Motion::Linear},
                                    Handler<>([this, place] { sinks[place]->run(); }, this));
    sinks[place] = make<MoveAction>(sign, RISE_MS, Way{lifted, rest, Motion::Linear},
                                    Handler<>([this, place] { rises[place]->run(); }, this));
  }

  void onShow() override {
    SlideWnd::onShow();
    for (Place place : {DEPUTY, MAIN}) {
      turns[place]->run();
      // Only the rise is started, since its end starts the sink; both at once would pull the sign
      // two ways.
      rises[place]->run();
    }
  }
  // Either the rise or the sink may be under way, so both are stopped; one left running would keep
  // starting the other while the window is hidden.
  void onHide() override {
    for (Place place : {DEPUTY, MAIN})
      for (ControlAction* action :
           std::initializer_list<ControlAction*>{turns[place].get(), rises[place].get(), sinks[place].get()})
        action->stop();
    elem<ActorViewer>("actorView").clear();
    SlideWnd::onHide();
  }
  // fuseItem has to go with the choice: as long as it names a piece that is found, refresh shows
  // the result and hides the places.
  void forget() override {
    choose = {};
    fuseItem = 0;
    elem<HolyWater>("item_wnd").untick();
  }
  // The actions belong to controls that onLoad built, and onLoad makes new actions for the next
  // screen.
  void onUnLoad() override { turns = {}, rises = {}, sinks = {}; }

  void refresh() override {
    updateItemWnd();
    const Item* fused = ItemSystem::getInstance().find(fuseItem);
    for (const char* part : {"midmodule", "item_wnd", "item_tips"}) elem(part).setVisible(!fused);
    elem("fusemodule").setVisible(fused);
    elem("headtitle").setTitle(Localize_cns(fused ? "EQUIP_HEAD_TITLE2" : "EQUIP_HEAD_TITLE1"));
    elem("funsingbtn").setTitle(Localize_cns(fused ? "EQUIP_FUSE_SUREBTN" : "EQUIP_STAR_FUSE"));
    showPlace("sub", choose[DEPUTY]);
    showPlace("main", choose[MAIN]);
    // The head shows the result, the preview, or this hint while something is lacking. A ready
    // choice whose main piece has nothing to become gets neither hint nor preview, yet the button
    // is not grey.
    elem("noequiptips").setVisible(!fused && !isReady());
    elem("funsingbtn").setGrey(!fused && !isReady());
    const Item* main = readyMain();
    const bool becomes = main && !whyInVain();
    elem("previewmodule").setVisible(fused || becomes);
    // The result goes first: a fusion leaves the ids in choose as they were, so the tests for a
    // preview may still hold.
    if (fused) return showFuseItemInfo(*fused);
    if (becomes) showpreviewmodule(*main);
  }

  void updateItemWnd() { elem<HolyWater>("item_wnd").show(FUSE_TWIN); }

  // A chosen piece that has gone since keeps its look here until the player chooses another.
  void showPlace(const std::string& name, int64_t id) {
    const Item* piece = ItemSystem::getInstance().find(id);
    if (id && !piece) return;
    elem(name + "shadow").setVisible(!piece);
    elem(name + "kuang").setVisible(piece);
    if (piece) showPiece(name, *piece);
  }
  // place is the prefix that createPlace gave the names: sub leads to subequipImg and subgems. The
  // count on the icon tells the enhancement level, not an amount.
  void showPiece(const std::string& place, const Item& piece) {
    auto& icon = elem<ItemIcon>(place + "equipImg");
    icon.show(piece);
    icon.showStars(piece.data.equip_star);
    icon.setCount(std::to_string(piece.data.enhance_level));
    elem<GemStrip>(place + "gems").show(piece);
  }

  bool hasTwin() const { return elem<HolyWater>("item_wnd").chosen() != 0; }
  // Main 9 with deputy 0 is ready only when hasTwin holds. This looks at ids alone, so a chosen
  // piece that has gone still counts; readyMain also asks whether the main piece can be found.
  bool isReady() const { return choose[MAIN] && (choose[DEPUTY] || hasTwin()); }
  const Item* readyMain() const { return isReady() ? ItemSystem::getInstance().find(choose[MAIN]) : nullptr; }
  // Null means either that the fusion leads somewhere or that there is no ready main piece, so
  // refresh has to test the main piece as well.
  const char* whyInVain() const {  // it is agreed that the server is asked all the same
    const Item* main = readyMain();
    return main && !fusedFrom(main->data.entry) ? "FUSE_NO_MORE" : nullptr;
  }

  // ROUNDING makes up for binary fractions before int cuts off the rest: 0.29 * 100 comes out just
  // below 29 and would read 28%, but with it reads 29%.
  static std::string wholeText(double value, bool isShare) {
    constexpr double ROUNDING = 1e-4;
    return isShare ? std::to_string(int(value * 100 + ROUNDING)) + "%" : std::to_string(int(value + ROUNDING));
  }
  // Two bounds, as shares where the lower one is small.
  static std::array<std::string, 2> boundTexts(double low, double high) {
    constexpr double LEAST_WHOLE = 2;
    // The lower bound decides for both, so that a range does not mix units: 0.5 and 2.5 give 50%
    // and 250%, while 2 and 3.7 give 2 and 3.
    const bool isShare = low < LEAST_WHOLE;
    return {wholeText(low, isShare), wholeText(high, isShare)};
  }

  // What the new piece may be worth, as enhanced as the main one. The better base value stays.
  void showpreviewmodule(const Item& main) {
    const EquipRules& rules = equipRules();
    const LegendGear& gear = *rules.legend(fusedFrom(main.data.entry));
    EquipPiece piece{.entry = gear.ItemEntry, .level = main.data.enhance_level, .star = main.data.equip_star};
    const double highest = rules.highestValue(piece);
    // The factor starts from the least one of the new entry and rises to the best among the chosen
    // pieces: a least factor of 0.8 with 0.95 and 0.9 chosen gives 0.95. The twin has no id in
    // choose, so with it only the main piece counts.
    piece.build.baseFactorValue = rules.baseRange(gear.ItemEntry).low / gear.value;
    for (const int64_t id : choose)
      if (const Item* chosen = ItemSystem::getInstance().find(id))
        piece.build.baseFactorValue = std::max(piece.build.baseFactorValue, chosen->data.equip_build.baseFactorValue);
    const auto [from, to] = boundTexts(rules.baseValue(piece), highest);
    showBase("white",
             Localize_cns("EQUIP_BASIC_VALUE", ItemSystem::getInstance().attribute(gear.attribute).name, from, to));
    for (int line = 1; line <= LINES; ++line) showLine(line, possibleWord(piece, line));
    showSkills("EQUIP_FINAL_SKILL", EquipSkills::getInstance().possible());
  }

  // What the new piece is worth, each line in the colour of its roll.
  void showFuseItemInfo(const Item& fused) {
    const EquipBuild& build = fused.data.equip_build;
    showBase(GRADES[equipRules().factorGrade(fused.data.entry, build.baseFactorValue) - 1], baseValueText(fused));
    for (int line = 1; line <= LINES; ++line) {
      // Words are matched by their slot, not by their order in the table. A slot without one gets
      // an empty text, so each line is written.
      const RolledWord* word = findBy(build.wordTable, &RolledWord::slot, line);
      showLine(line, word ? gainedText(fused, *word) : "");
    }
    const EquipSkills& skills = EquipSkills::getInstance();
    const SpecialSkill skill = skills.of(fused.data.id).skillEffect;
    // Unlike GRADES this is read at the grade itself, from 0 to 3; the two lowest share a colour.
    constexpr const char* OF_SKILLS[] = {"navajowhite", "navajowhite", "lime", "cyan"};
    showSkills(
        "TEJICHONGZAO_TXT8",
        skill.isThere() ? XmlConverter::coloured(OF_SKILLS[skills.gradeOf(skill)], " " + skills.wordsOf(skill)) : "");
    showPiece("", fused);
  }

  static std::string gainedText(const Item& fused, const RolledWord& word) {
    const double value = wordValue(fused, word);
    return XmlConverter::coloured(
        GRADES[equipRules().wordGrade(fused.data.entry, word) - 1],
        format("%s(+%s)", ItemSystem::getInstance().attribute(word.attribute).name, wholeText(value, value < 1)));
  }

  void showBase(const char* colour, const std::string& text) {
    elem("basic_value").setTitle(text);
    elem("basic_value").setTitleColour(colourNamed(colour));
  }
  void showLine(int line, const std::string& text) {
    AddRdContent(elem<RichDisplayer>("basic_value", line - 1), text,
                 {.defalut_font = "ht_18_lc", .default_color = "white"});
  }
  void showSkills(const char* heading, const std::string& text) {
    // Without a text the heading is blanked too, so that it does not stand over nothing.
    elem("finalskillTips").setTitle(text.empty() ? "" : Localize_cns(heading));
    AddRdContent(elem<RichDisplayer>("finalskill_value"), text,
                 {.defalut_font = "ht_18_lc_stroke_ublack", .default_color = "white"});
  }

  void onSelectHallowsChick(Place place) {
    // The list for the deputy is narrowed by the entry of the main piece, so the main place has to
    // be filled first.
    if (place == DEPUTY && !choose[MAIN]) return tip("EQUIP_NO_MAINWEAPON");
    windowOf<EquipSelectHallowFrame>().showEquipList(choose, place, {&EquipHallowsFusingFrame::onChosen, this});
  }

  // A deputy and what stands in for it exclude each other.
  void onChosen(const FuseChoice& pieces) {
    choose = pieces;
    if (choose[DEPUTY]) elem<HolyWater>("item_wnd").untick();
    refresh();
  }
  void onNoTwin() {
    showHowToGet(FUSE_TWIN);
    tip("LEGION_TASK_TXT13", ItemSystem::getInstance().getItemName(FUSE_TWIN));
  }
  // Runs on ticking and on unticking, but only a tick empties the deputy's place. Both need
  // refresh, as either can change whether the choice is ready.
  void onTwin() {
    if (hasTwin()) choose[DEPUTY] = 0;
    refresh();
  }

  void tellOfFused(Point at) {
    const Item* fused = ItemSystem::getInstance().find(fuseItem);
    if (fused) showItemHint(*fused, at, bagActions(*fused));
  }
  // One button serves both states: with the result on show it opens the hint of the new piece, at
  // a fixed point because no touch point is passed. Otherwise an incomplete choice gives a tip,
  // and a ready one leads to the question, even when whyInVain has a reason.
  void onStarfuseChick() {
    if (ItemSystem::getInstance().find(fuseItem)) return tellOfFused({320, 480});
    if (!isReady()) return tip("EQUIP_CANT_TOFUSING_TIPS");
    ask(WhyNot(whyInVain()).below(Localize_cns("EQUIP_RESURE_TIPS")), {&EquipHallowsFusingFrame::fuse, this});
  }
  void fuse() {
    if (!isReady()) return tip("EQUIP_CANT_TOFUSING_TIPS");  // the stand-in may have gone while the question was open
    // With the twin the deputy's id goes out as 0; with a deputy the last field is 0.
    Send<C2G_EQUIP_FUSE>({choose[MAIN], choose[DEPUTY], elem<HolyWater>("item_wnd").chosen()});
  }

  // While the window is hidden the answer leaves its state alone and is only told. Otherwise
  // fuseItem is set before refresh, which looks the piece up, so the result appears only if
  // ItemSystem holds it by then.
  void onAddItemGain(const G2C_EQUIP_FUSE& message) {
    if (!isVisible()) return tellMade(message.newItem);
    fuseItem = message.newItem;
    playEffect(elem<ActorViewer>("actorView"), LIGHT, "summon");
    refresh();
  }

  // Ids and not pointers, so a piece that leaves the bag is simply not found at the next look.
  FuseChoice choose{};
  int64_t fuseItem = 0;  // the new piece, once it is there
  // How the light and the sign of each place move.
  std::array<Own<ControlAction>, 2> turns, rises, sinks;
};

REGISTER_WND(EquipHallowsFusingFrame);

}  // namespace
