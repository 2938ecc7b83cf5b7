#include "game/logic/ui/Fairy/FairyEquipDecomposeFrame.h"

#include "game/logic/equip/MagicEquip.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/GearRow.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr size_t PACKET_PAGE_SIZE = 200;

struct FairyEquipDecomposeFrame final : SlideWnd {
  void setEquipType(MagicKind newKind) {
    kind = newKind;
    isVisible() ? refresh() : showWnd();
  }

  void onLoad() override {
    buildScreen("ZHUANGBEIFENJIE", Layer::Top);
    CreateElem({
        scroll("scroll", {24, 84, 600, 620}),
        label("none", "ht_24_cc", {24, 360, 592, 40}).says("MAGIC_SPLIT_NONE"),
        label("counter", "ht_20_cc", {245, 708, 150, 34}).onPanel("JGGxinXinDi"),
        richText("note", {30, 748, 580, 30}),
        button("split_btn", "anNiu2_default", {40, 786, 220, 78}, &FairyEquipDecomposeFrame::onSplit).says("FENJIE"),
        button("all_btn", "anNiu2_default", {280, 786, 220, 78}, &FairyEquipDecomposeFrame::onSplitAll)
            .says("FENGJIE_HIMI6"),
    });
    AddRdContent(elem<RichDisplayer>("note"),
                 "#GANTANHAO " + Localize_cns("FAIRY_EQUIP_DISCOMPOSE_TIPS", SPLIT_DIAMONDS),
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    ElemTable row = gearRow(label("score", "ht_18_rc", {380, 40, 120, 30}).colour("gold"));
    row.push_back(checkBox("tick", "gouxuan_tab", {520, 27, 56, 55}));
    pieces.create(elem<Scroll>("scroll"), {.row = GEAR_ROW, .gap = 11}, std::move(row),
                  {&FairyEquipDecomposeFrame::fillRow, this});
    pieces.on("tick", {&FairyEquipDecomposeFrame::onTick, this}, CHECK_CHANGE);
    pieces.on("icon",
              {[this](const Item& piece) { showItemHint(piece, pieces.touchedAt(), bagActions(piece)); }, this});
    refreshOn(ITEM_UPDATE);
  }

  void onHide() override {
    pieces.rows().stop();
    SlideWnd::onHide();
  }

  void refresh() override {
    sendlist.clear();
    const std::vector<Item*> bag = magicBag(kind);
    elem("none").setVisible(bag.empty());
    elem("counter").setTitle(format("%d/%d", bag.size(), PACKET_PAGE_SIZE));
    elem("split_btn").setEnabled(false);
    elem("all_btn").setEnabled(!bag.empty());
    pieces.show({bag.begin(), bag.end()});
    pieces.rows().reveal();
  }

  void fillRow(ElemList& elems, const Item& piece) {
    fillGearRow(elems, piece);
    elems.get<ItemIcon>("icon").setCount("x" + std::to_string(piece.data.count));
    elems.get("name").setTitleColour(colourNamed("orange"));
    elems.get("score").setTitle(Localize_cns("EQUIP_SCORE_RAW") + ": " + std::to_string(piece.data.equip_score));
    elems.get<CheckBox>("tick").setChecked(contains(sendlist, piece.data.id));
  }

  void onTick(const Item& piece) {
    if (std::erase(sendlist, piece.data.id) == 0) sendlist.push_back(piece.data.id);
    elem("split_btn").setEnabled(!sendlist.empty());
  }

  void onSplit() { showFairyEquipDecomposeConfirmFrame(sendlist); }
  void onSplitAll() {
    std::vector<int64_t> all;
    for (const Item* piece : magicBag(kind)) all.push_back(piece->data.id);
    showFairyEquipDecomposeConfirmFrame(std::move(all));
  }

  MagicKind kind = MagicKind::Fairy;
  std::vector<int64_t> sendlist;  // the ticked pieces
  RecordList<Ref<Item>> pieces;
};

REGISTER_WND(FairyEquipDecomposeFrame);

}  // namespace

void showFairyEquipDecomposeFrame(MagicKind kind) { windowOf<FairyEquipDecomposeFrame>().setEquipType(kind); }
