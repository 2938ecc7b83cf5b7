#include "game/logic/ui/EquipMake/RebuildAbilityScopeFrame.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int CHOICES = 3;

// The piece whose server offers other words for one of its own.
const Item* getRebuildAbility() {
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
  bool hasSubject() const override { return getRebuildAbility(); }

  void onLoad() override {
    buildScreen("EQUIP_WASH_TITLE", Layer::Modal);
    CreateElem({
        control<PieceCard>("card", {40, 80, 560, 120}),
        richText("marks", {40, 212, 560, 80}),
        panel("choice_sx_bg1", "xiLianTiao_xuanZhong", {40, 310, 560, 83}),
        richText("choice_sx1", {86, 0, 460, 83}).in("choice_sx_bg1").untouched(),
        picture("choice1", "gou", {14, 14, 54, 54}).in("choice_sx_bg1").untouched(),
        panel("xiaohao_bg", "tips_xinXiDi02", {10, 420, 620, 340}),
        label("choose", "ht_24_cc_stroke", {0, 14, 620, 40}).in("xiaohao_bg").says("XILIANTISHI3"),
        panel("xilianjg_bg", "tiHuanTiao", {24, 68, 415, 70}).in("xiaohao_bg").repeated(CHOICES, 1, {0, 84}),
        richText("xilianjg_value", {24, 0, 380, 70}).in("xilianjg_bg"),
        button("xilian_btn", "anNiu7_default", {426, 0, 146, 70}, &EquipReplaceAttributeFrame::onchioce)
            .in("xilianjg_bg")
            .says("DIANJITIHUAN", "ht_18_cc_stroke"),
    });
    elem<RichDisplayer>("choice_sx1").setCentred(false, true);
    elem("choice_sx_bg1").on(MOUSE_DOWN, {&EquipReplaceAttributeFrame::onopenscopeframe, this});
    for (int row = 0; row < CHOICES; ++row) elem<RichDisplayer>("xilianjg_value", row).setCentred(false, true);
    elem("xilian_btn1").setTitle(Localize_cns("BUTIHUAN"));
  }

  void refresh() override {
    item = copyOf(*getRebuildAbility());
    elem<PieceCard>("card").show(*item);
    const std::string marks = marksText(item->data);
    AddRdContent(elem<RichDisplayer>("marks"),
                 (marks.empty() ? "" : marks + "#br") + "#GANTANHAO " + Localize_cns("XILIANTISHI1"),
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    const std::string now = wordText(*item, *findBy(build().wordTable, &RolledWord::slot, slot()));
    AddRdContent(elem<RichDisplayer>("choice_sx1"), now + Localize_cns("XILIANTISHI2"),
                 {.defalut_font = "ht_24_lc_stroke_ublack"});
    AddRdContent(elem<RichDisplayer>("xilianjg_value1"), now);
    for (int row = 2; row <= CHOICES; ++row)
      AddRdContent(elem<RichDisplayer>("xilianjg_value" + std::to_string(row)), wordText(*item, offered(row), true));
  }

  void onopenscopeframe() { showRebuildAbilityScopeFrame(*item, slot()); }

  void onchioce(const GuiArgs& args) {
    const int row = args.index + 1;
    Send<C2G_EQUIP_XI_LIAN_CHOOSE>({item->data.id, row == 1 ? appendIndexField(slot()) : offered(row).attribute});
    hideWnd();
  }

  const EquipBuild& build() const { return item->data.equip_build; }
  int slot() const { return build().rebuild_value[0].slot; }
  const RolledWord& offered(int row) const { return build().rebuild_value[size_t(row - 2)]; }

  Own<Item> item;
};

REGISTER_WND(EquipReplaceAttributeFrame);

}  // namespace
