/*
 * Settles an offer left open on a piece: keep the present word or take one of two others. The
 * piece is not passed in; getRebuildAbility() searches the stores for it, and hasSubject() uses
 * the same search to tell whether there is anything to show. refresh() works on a copy of it, with
 * the present word in row 0 and the offered ones in rows 1 and 2. A click on a row sends the
 * answer and hides the window.
 */
#include "game/logic/equip/Workshop.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/RebuildAbilityScopeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Row 0 is the present word, and offered() maps rows 1 and 2 to rebuild_value[0] and [1]. More
// rows would need as many more offered words.
constexpr int CHOICES = 3;

// The piece for which the server offers other words in place of one.
const Item* getRebuildAbility() {
  // The first match wins, with the hero's store searched before that of the pets. Besides an open
  // offer, the slot it names must still be found among the piece's words, as refresh() relies on
  // that.
  const ItemSystem& items = ItemSystem::getInstance();
  for (const std::vector<Item*>& store : {items.getStore(Equip), items.GetPetEquip()})
    for (const Item* piece : store)
      if (const EquipBuild& build = piece->data.equip_build;
          build.offersChoice() && findBy(build.wordTable, &RolledWord::slot, build.rebuild_value[0].slot))
        return piece;
  return nullptr;
}

// Refining one word alone, as it once was: the word stays, or one of two others takes its place.
struct EquipReplaceAttributeFrame final : BaseWnd {
  // Has to use the same search as refresh(), which dereferences the result without a test.
  bool hasSubject() const override { return getRebuildAbility(); }

  void onLoad() override {
    buildScreen("EQUIP_INTENSIFY_TIPS12", {.layer = Layer::Modal, .size = {625, 945}});
    CreateElem({
        panel("suit_bg", "tips_xinXiDiTiao", {20, 66, 585, 44}),
        picture("suit", "CQtaoZhuang", {272, 2, 40, 40}).in("suit_bg"),
        panel("info", "tips_xinXiDi", {10, 114, 605, 190}),
        panel("card", "wuPinhengTiao", {25, 50, 555, 112}).in("info"),
        panel("choice_image_bg", "kuang_1", {45, 60, 84, 84}).in("info"),
        picture("choice_image", "", {52, 67, 70, 70}).in("info"),
        label("name", "ht_24_lc_stroke", {145, 65, 440, 30}).in("info"),
        label("rank", "ht_20_lc", {145, 95, 440, 28}).in("info").colour("navajowhite"),
        label("tip", "ht_20_lc", {145, 125, 440, 28}).in("info").colour("lime"),
        picture("hint_sign", "tanHao", {35, 312, 28, 28}),
        label("hint", "ht_20_lc", {71, 310, 520, 32}).says("XILIANTISHI1").colour("oldlace"),
        panel("xiaohao_bg", "tips_xinXiDi02", {0, 430, 615, 385}),
        panel("choice_sx_bg1", "xiLianTiao_xuanZhong", {35, 350, 560, 83}),
        richText("choice_sx1", {86, 0, 460, 83}).in("choice_sx_bg1").untouched(),
        picture("choice1", "gou", {14, 14, 54, 54}).in("choice_sx_bg1").untouched(),
        picture("choose_sign", "tanHao", {24, 24, 28, 28}).in("xiaohao_bg"),
        label("choose", "ht_20_lc", {60, 22, 500, 32}).in("xiaohao_bg").says("XILIANTISHI3").colour("oldlace"),
        panel("xilianjg_bg", "tiHuanTiao", {24, 75, 415, 65}).in("xiaohao_bg").repeated(CHOICES, 1, {0, 80}),
        label("xilianjg_title", "ht_28_lc_stroke", {24, 0, 240, 65}).fits().in("xilianjg_bg").colour("lime"),
        label("xilianjg_value", "ht_28_lc_stroke", {270, 0, 140, 65}).in("xilianjg_bg").colour("lime"),
        button("xilian_btn", "anNiu7_default", {426, 0, 146, 66}, &EquipReplaceAttributeFrame::onchioce)
            .in("xilianjg_bg")
            .says("DIANJITIHUAN", "ht_18_cc_stroke"),
    });
    buildMark("bound", "bangDingSuo", "ITEM_STATE_BIND");
    buildMark("worn", "yiZhuangBei", "YIZHUANGBEI");
    buildMark("refined", "yiXiLian_xiaoTB", "YI_XI_LIAN");
    elem("bound").setVisible(false);  // its words are enough
    elem<RichDisplayer>("choice_sx1").setCentred(false, true);
    elem("choice_sx_bg1").on(MOUSE_DOWN, {&EquipReplaceAttributeFrame::onopenscopeframe, this});
    // Names count from 1, so this is the button of row 0. It gets another title because it leaves
    // the word as it is.
    elem("xilian_btn1").setTitle(Localize_cns("BUTIHUAN"));
  }

  // Image and words start at 0, 0; showMarks() places them for each piece, since a missing mark
  // leaves no gap.
  void buildMark(const std::string& name, const char* image, const char* key) {
    CreateElem({
        picture(name, image, {0, 0, 32, 32}).in("info"),
        label(name + "_text", "ht_16_lc", {0, 0, 80, 32}).in("info").says(key).colour("lime"),
    });
  }

  void refresh() override {
    // Comes first, because build(), slot() and offered() all read this copy. It also keeps a later
    // click tied to the words on display, even if the store changes in between.
    item = copyOf(*getRebuildAbility());
    showCard(showMarks() ? 0 : -25);
    // Cannot be null: getRebuildAbility() accepts a piece only if this slot is in its word table.
    const RolledWord& word = *findBy(build().wordTable, &RolledWord::slot, slot());
    AddRdContent(elem<RichDisplayer>("choice_sx1"),
                 ItemSystem::getInstance().attribute(word.attribute).name + " " + amountText(wordValue(*item, word)) +
                     Localize_cns("XILIANTISHI2"),
                 {.defalut_font = "ht_24_lc_stroke_ublack"});
    showChoice(0, word, wordValue(*item, word));
    for (int row = 1; row < CHOICES; ++row)
      showChoice(row, offered(row), equipRules().wordValue(item->data.piece(), offered(row)));
  }

  bool showMarks() {
    const ItemRecord& piece = item->data;
    const std::pair<const char*, bool> marks[] = {
        {"bound", piece.statue == 1}, {"worn", piece.isWorn()}, {"refined", piece.equip_build.rebuild_index != 0}};
    // Only marks that apply use up width. A piece that is worn and refined but not bound has them
    // at x = 35 and 155.
    float x = 35;
    for (const auto& [name, isThere] : marks) {
      Control &image = elem(name), &text = elem(std::string(name) + "_text");
      text.setVisible(isThere);
      // The image for "bound" stays hidden even when the mark applies; its words then stand at y =
      // 10 instead of 5.
      image.setVisible(isThere && &image != &elem("bound"));
      if (!isThere) continue;
      image.setPos(x, 5);
      text.setPos(x + 40, image.isVisible() ? 5 : 10);
      x += 120;
    }
    // x has moved on exactly when at least one mark was placed, which tells refresh() whether the
    // card may move up.
    return x > 35;
  }

  // The card stands higher where there is no mark above it.
  void showCard(float up) {
    elem("choice_image").setImage(GetItemImageNameByEntryId(item->data.entry));
    elem("name").setTitle(item->getName());
    elem("rank").setTitle(levelText(item->ref->uselevel));
    elem("tip").setTitle(shortTips(*item));
    // Repeats the positions from onLoad(), so change both together. Adding to fixed positions, not
    // to the current ones, keeps repeated refreshes from moving the card further each time. With
    // up = -25 the card goes from y = 50 to 25.
    constexpr std::pair<const char*, Point> PARTS[] = {{"card", {25, 50}},         {"choice_image_bg", {45, 60}},
                                                       {"choice_image", {52, 67}}, {"name", {145, 65}},
                                                       {"rank", {145, 95}},        {"tip", {145, 125}}};
    for (const auto& [part, at] : PARTS) elem(part).setPos(at.x, at.y + up);
  }

  void showChoice(int row, const RolledWord& word, double value) {
    elem("xilianjg_title", row).setTitle(ItemSystem::getInstance().attribute(word.attribute).name);
    elem("xilianjg_value", row).setTitle(amountText(value));
  }

  void onopenscopeframe() { showRebuildAbilityScopeFrame(*item, slot()); }

  void onchioce(const GuiArgs& args) {
    const int row = args.index;
    // One field carries two kinds of answer: row 0 sends the field made from the slot, which keeps
    // the word, while rows 1 and 2 send the attribute of the chosen word. Row 2, for instance,
    // sends that of rebuild_value[1].
    Send<C2G_EQUIP_XI_LIAN_CHOOSE>({item->data.id, row == 0 ? appendIndexField(slot()) : offered(row).attribute});
    hideWnd();
  }

  const EquipBuild& build() const { return item->data.equip_build; }
  // The first offered word names the slot under choice for all the rows.
  int slot() const { return build().rebuild_value[0].slot; }
  // Only for rows from 1 up. Row 0 would turn -1 into a huge index.
  const RolledWord& offered(int row) const { return build().rebuild_value[size_t(row - 1)]; }

  // Empty until the first refresh(); the helpers above need it filled.
  Own<Item> item;
};

REGISTER_WND(EquipReplaceAttributeFrame);

}  // namespace
