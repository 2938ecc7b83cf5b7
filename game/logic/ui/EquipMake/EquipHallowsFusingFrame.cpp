#include <algorithm>
#include <array>

#include "engine/stage/Stage.h"
#include "game/logic/equip/EquipSkills.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/PieceRow.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/kit/HolyWater.h"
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

enum Place : int { DEPUTY, MAIN };
using FuseChoice = std::array<int64_t, 2>;  // by place; 0 where nothing is chosen yet

constexpr int TURN_MS = 5000, RISE_MS = 1000, LIGHT = 9134;

bool hasGems(const Item& piece) {
  return std::ranges::any_of(piece.data.gems, [](int gem) { return gem != 0; });
}

// What a piece becomes; 0 for masks, and for what has been fused already.
int fusedFrom(int entry) {
  const auto fusions = tableRows<EquipFuseConfig>(FUSIONS);
  const EquipFuseConfig* fusion = findBy(fusions, &EquipFuseConfig::mainId, entry);
  return fusion ? fusion->fuseEntryId : 0;
}

// The pieces that can take one of the places. Each touch of a button chooses or releases one.
struct EquipSelectHallowFrame final : SlideWnd {
  void showEquipList(const FuseChoice& there, Place place, Handler<const FuseChoice&> hear) {
    choose = there;
    index = place;
    changed = std::move(hear);
    showWnd();
  }

  void onLoad() override {
    buildScreen("EQUIP_SELECT_TITLE", Layer::Modal);
    elem("return").setVisible(false);
    CreateElem({
        scroll("scroll", {20, 80, 612, 760}),
        button("sure_btn", "anNiu2_default", {210, 862, 220, 78}, &EquipSelectHallowFrame::slideOut)
            .says("EQUIP_FUSE_SUREBTN"),
    });
    pieces.create(elem<Scroll>("scroll"), {.row = PIECE_ROW, .gap = 5, .none = "EQUIP_LIST_NONE"}, pieceRow(),
                  {&EquipSelectHallowFrame::fillRow, this});
    pieces.on("work_btn", {&EquipSelectHallowFrame::onSelectChick, this});
    refreshOn(ITEM_UPDATE);
  }

  void refresh() override {
    const Item* main = ItemSystem::getInstance().find(choose[MAIN]);
    std::vector<Item*> all = ItemSystem::getInstance().getStore(Equip);
    std::erase_if(all, [&](const Item* piece) {
      const bool fits = index == MAIN || !main || piece->data.entry == main->data.entry;
      return !fits || !mayFuse(equipRules(), piece->data.piece()) || !fusedFrom(piece->data.entry);
    });
    pieces.show({all.begin(), all.end()});
  }

  void fillRow(ElemList& elems, const Item& piece) {
    fillPieceRow(elems, piece);
    const bool isChosen = contains(choose, piece.data.id);
    elems.get("work_btn").setTitle(Localize_cns(isChosen ? "EQUIP_SELECT_CANCEL" : "EQUIP_SELECT_BTN"));
    elems.get("work_btn").setEnabled(choose[1 - index] != piece.data.id);
  }

  // Another main piece, or none, needs another deputy.
  void onSelectChick(const Item& piece) {
    if (index == DEPUTY && hasGems(piece)) return tip("TEJICHONGZAO_TXT14");
    choose[index] = choose[index] == piece.data.id ? 0 : piece.data.id;
    if (index == MAIN) choose[DEPUTY] = 0;
    changed(choose);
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
  void onLoad() override {
    buildScreen("EQUIP_HALLOWS_FUSING", Layer::Top);
    CreateElem({
        label("headtitle", "ht_24_cc_stroke", {20, 72, 600, 36}),
        panel("head", "tips_xinXiDi", {20, 112, 600, 340}),
        richLabel("noequiptips", "ht_20_cc", {0, 0, 600, 340}).in("head").says("NOEQUIP_TIPS").colour("navajowhite"),
        richText("previewmodule", {16, 12, 568, 316}).in("head"),
        area("midmodule", {0, 462, 640, 270}).untouched(),
        picture("plus", "jiaHao", {296, 72, 48, 48}).in("midmodule").untouched(),
        richText("explanation", {30, 206, 580, 62}).in("midmodule"),
        control<PieceCard>("fusemodule", {40, 520, 560, 120}),
        figure("actorView", {40, 500, 130, 150}).untouched(),
        control<HolyWater>("item_wnd", {35, 742, 200, 125}),
        button("funsingbtn", "anNiu2_default", {270, 770, 220, 78}, &EquipHallowsFusingFrame::onStarfuseChick),
    });
    elem("fusemodule").child("icon")->setTouches(TOUCH_PRESS);
    createPlace("sub", {60, 0}, DEPUTY, "EQUIP_SUB_BTN_TITLE");
    createPlace("main", {370, 0}, MAIN, "EQUIP_MAIN_BTN_TITLE");
    AddRdContent(elem<RichDisplayer>("explanation"), "#GANTANHAO " + Localize_cns("EQUIP_TIPS_FUSING"),
                 {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
    elem("item_wnd").child("shengshui_checkBox")->on(CHECK_CHANGE, {&EquipHallowsFusingFrame::onTwin, this});
    refreshOn(ITEM_UPDATE);
    whileShown(EQUIP_FUSED, &EquipHallowsFusingFrame::onAddItemGain);
  }

  void createPlace(const std::string& name, Point at, Place place, const char* title) {
    constexpr float SIDE = 210, ICON = 100, RING = 130;
    CreateElem({
        panel(name + "weaponbtn", "wuPinhengTiao", {at.x, at.y, SIDE, 198}).in("midmodule"),
        picture(name + "ring", "sqrh_guangQuan", {(SIDE - RING) / 2, 106 - RING / 2, RING, RING})
            .in(name + "weaponbtn")
            .untouched(),
        label(name + "title", "ht_20_cc_stroke", {0, 8, SIDE, 32}).in(name + "weaponbtn").untouched().says(title),
        picture(name + "shadow", "jiaHao", {(SIDE - 48) / 2, 86, 48, 48}).in(name + "weaponbtn").untouched(),
        control<ItemIcon>(name + "equipImg", {(SIDE - ICON) / 2, 48, ICON, ICON}).in(name + "weaponbtn").untouched(),
        label(name + "rank", "ht_18_cc", {0, 160, SIDE, 28}).in(name + "weaponbtn").untouched().colour("navajowhite"),
    });
    elem(name + "weaponbtn").on(MOUSE_UP, {[this, place] { onSelectHallowsChick(place); }, this});
    turns[place] = make<RotateAction>(elem(name + "ring"), TURN_MS, 360.f,
                                      Handler<>([this, place] { turns[place]->run(); }, this));
    const Point rest{elem(name + "shadow").x(), elem(name + "shadow").y()};
    const Point lifted{rest.x, rest.y - (10)};
    rises[place] = make<MoveAction>(elem(name + "shadow"), RISE_MS, Way{rest, lifted},
                                    Handler<>([this, place] { sinks[place]->run(); }, this));
    sinks[place] = make<MoveAction>(elem(name + "shadow"), RISE_MS, Way{lifted, rest},
                                    Handler<>([this, place] { rises[place]->run(); }, this));
  }

  void onShow() override {
    choose = {};
    fuseItem = 0;
    elem<HolyWater>("item_wnd").untick();
    SlideWnd::onShow();
    for (Place place : {DEPUTY, MAIN}) {
      turns[place]->run();
      rises[place]->run();
    }
  }
  void onHide() override {
    for (Place place : {DEPUTY, MAIN})
      for (ControlAction* action :
           std::initializer_list<ControlAction*>{turns[place].get(), rises[place].get(), sinks[place].get()})
        action->stop();
    elem<ActorViewer>("actorView").clear();
    SlideWnd::onHide();
  }
  void onUnLoad() override { turns = {}, rises = {}, sinks = {}; }

  void refresh() override {
    for (int64_t& id : choose)
      if (!ItemSystem::getInstance().find(id)) id = 0;
    elem<HolyWater>("item_wnd").show(FUSE_TWIN);
    const Item* fused = ItemSystem::getInstance().find(fuseItem);
    for (const char* part : {"midmodule", "item_wnd"}) elem(part).setVisible(!fused);
    elem("fusemodule").setVisible(fused);
    elem("headtitle").setTitle(Localize_cns(fused ? "EQUIP_FUSE_SUCCESS" : "EQUIP_HEAD_TITLE1"));
    elem("funsingbtn").setTitle(Localize_cns(fused ? "EQUIP_FUSE_SUREBTN" : "EQUIP_STAR_FUSE"));
    showPlace("sub", choose[DEPUTY], "EQUIP_SUB_RD_TIPS2");
    showPlace("main", choose[MAIN], "EQUIP_SUB_RD_TIPS1");
    if (fused) elem<PieceCard>("fusemodule").show(*fused);
    elem("actorView").setVisible(fused);
    const std::string text = fused ? legendText(*fused) : isReady() ? preview() : "";
    elem("noequiptips").setVisible(text.empty());
    AddRdContent(elem<RichDisplayer>("previewmodule"), text, {.defalut_font = "ht_18_lc", .default_color = "white"});
  }

  // An empty place tells what becomes of the piece in it.
  void showPlace(const std::string& name, int64_t id, const char* hint) {
    const Item* piece = ItemSystem::getInstance().find(id);
    elem(name + "shadow").setVisible(!piece);
    elem(name + "equipImg").setVisible(piece);
    elem(name + "rank")
        .setTitle(piece ? Localize_cns("QIANGHUADENGJI") + ": " + std::to_string(piece->data.enhance_level)
                        : Localize_cns(hint));
    if (piece) elem<ItemIcon>(name + "equipImg").show(*piece);
  }

  bool hasTwin() const { return elem<HolyWater>("item_wnd").chosen() != 0; }
  bool isReady() const { return choose[MAIN] && (choose[DEPUTY] || hasTwin()); }

  // What the new piece may be worth, as enhanced as the main one.
  std::string preview() const {
    const Item& main = *ItemSystem::getInstance().find(choose[MAIN]);
    const EquipRules& rules = equipRules();
    const LegendGear& gear = *rules.legend(fusedFrom(main.data.entry));
    const ItemTemplate& ref = *ItemSystem::getInstance().getItemTemplateInfo(gear.ItemEntry);
    EquipPiece piece{.entry = gear.ItemEntry, .level = main.data.enhance_level, .star = main.data.equip_star};
    const double highest = rules.highestValue(piece);
    piece.build.baseFactorValue = rules.baseRange(gear.ItemEntry).low / gear.value;
    std::string text = XmlConverter::coloured(qualityLook(main.quality()).colour, ref.name) + "#br" +
                       ItemSystem::getInstance().attribute(gear.attribute).name + " " +
                       equipRangeText(ref, rules.baseValue(piece), highest) + "#br" +
                       XmlConverter::coloured("lime", Localize_cns("EQUIP_ADD_TIPS")) + "#br";
    return text + possibleWords(piece) + XmlConverter::coloured("lime", Localize_cns("EQUIP_FINAL_SKILL")) + "#br" +
           EquipSkills::getInstance().possible();
  }

  void onSelectHallowsChick(Place place) {
    if (place == DEPUTY && !choose[MAIN]) return tip("EQUIP_NO_MAINWEAPON");
    windowOf<EquipSelectHallowFrame>().showEquipList(choose, place, {&EquipHallowsFusingFrame::onChosen, this});
  }

  // A deputy and what stands in for it exclude each other.
  void onChosen(const FuseChoice& pieces) {
    choose = pieces;
    if (choose[DEPUTY]) elem<HolyWater>("item_wnd").untick();
    refresh();
  }
  void onTwin() {
    if (hasTwin()) choose[DEPUTY] = 0;
    refresh();
  }

  void onStarfuseChick() {
    if (const Item* fused = ItemSystem::getInstance().find(fuseItem)) return showItemHint(*fused, {320, 480});
    if (!isReady()) return tip("EQUIP_CANT_TOFUSING_TIPS");
    ask(Localize_cns("EQUIP_RESURE_TIPS"), {&EquipHallowsFusingFrame::fuse, this});
  }
  void fuse() {
    if (!isReady()) return tip("EQUIP_CANT_TOFUSING_TIPS");  // a piece may have gone while the question was open
    Send<C2G_EQUIP_FUSE>({choose[MAIN], choose[DEPUTY], elem<HolyWater>("item_wnd").chosen()});
  }

  void onAddItemGain(const G2C_EQUIP_FUSE& message) {
    fuseItem = message.newItem;
    elem<ActorViewer>("actorView").add(LIGHT, true).play("summon");
    refresh();
  }

  FuseChoice choose{};
  int64_t fuseItem = 0;  // the new piece, once it is there
  // By place: the light behind it turns, and what marks an empty one floats.
  std::array<Own<ControlAction>, 2> turns, rises, sinks;
};

REGISTER_WND(EquipHallowsFusingFrame);

}  // namespace
