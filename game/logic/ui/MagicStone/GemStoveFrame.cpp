#include "game/logic/ui/MagicStone/GemStoveFrame.h"

#include "engine/stage/Stage.h"
#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/equip/MagicStones.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/OrderWait.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MaterialRow.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MagicStone.h"

namespace {

constexpr int FIRE_MS = 1000;

// Smelts what wakes the god stones that the hero owns.
struct GemStoveFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("GOD_GEM_STOVE", {.look = "Wnd/template12"});
    CreateElem({
        richText("tips", {34, 74, 572, 64}),
        label("activity_tips", "ht_20_cc", {20, 140, 600, 30}).says("RONGZHU_ACTIVITYTIPS").colour("gold"),
        scroll("show_scroll", {20, 176, 604, 450}),
        panel("StoveFormulaWnd", "tips_xinXiDi02", {20, 640, 600, 204}),
        control<MaterialRow>("materials", {16, 50, 390, 120}).in("StoveFormulaWnd"),
        figure("flames", {16, 30, 390, 112}).in("StoveFormulaWnd").untouched(),
        button("setFire", "anNiu4_default", {418, 64, 164, 78}, &GemStoveFrame::onClickSetFire)
            .in("StoveFormulaWnd")
            .says("GEM_STOVE_SET_FIRE"),
    });
    AddRdContent(elem<RichDisplayer>("tips"),
                 "#GANTANHAO " + Localize_cns("GEM_STOVE_UNLOCK_TIPS") + "#br#GANTANHAO " +
                     Localize_cns("GEM_STOVE_CHANCE_TIPS"),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    stones.create(elem<Scroll>("show_scroll"), {.row = {600, 128}, .none = "GOD_GEM_NONE"},
                  {
                      panel("gem_window", "", {0, 0, 600, 122}),
                      control<ItemIcon>("icon", {16, 16, 90, 90}).untouched(),
                      label("item_name", "ht_24_lc_stroke", {126, 10, 300, 34}).untouched(),
                      richText("item_info", {126, 46, 300, 68}).untouched(),
                      panel("status_bg", "", {438, 38, 148, 46}).untouched(),
                      label("item_status", "ht_20_cc_stroke", {438, 38, 148, 46}).untouched(),
                  },
                  {&GemStoveFrame::fillStone, this});
    stones.on("gem_window", {&GemStoveFrame::onSelectOperation, this});
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, PUSH_ACTIVITY_REFRESH);
    whileShown(ITEM_GAIN, &GemStoveFrame::onItemGain);
    whileShown(MSG_WAIT_END, &GemStoveFrame::showFormula);
  }

  void onHide() override {
    fire.stop();
    targetItemEntry = 0;
    elem<ActorViewer>("flames").clear();
    UnfoldWnd::onHide();
  }

  static const MagicStones& system() { return MagicStones::getInstance(); }

  // The god stones of the hero in their order.
  static std::vector<Ref<Item>> ownedStones() {
    std::vector<const MagicStoneSmeltConfig*> recipes;
    for (const auto& [entry, recipe] : system().tables().smelts) recipes.push_back(&recipe);
    std::ranges::sort(recipes, {}, &MagicStoneSmeltConfig::order);
    std::vector<Ref<Item>> owned;
    for (const MagicStoneSmeltConfig* recipe : recipes)
      if (Item* stone = ItemSystem::getInstance().getItemLogicInfoByEntry(recipe->entryId)) owned.emplace_back(stone);
    return owned;
  }
  const MagicStoneSmeltConfig* recipe() const { return valueAt(system().tables().smelts, selectEntry); }

  // What wakes a stone that sleeps, when the hero has it already.
  static Item* offerFor(const Item& stone) {
    return system().isAwake(stone) ? nullptr
                                   : ItemSystem::getInstance().getItemLogicInfoByEntry(system().unlockItem(stone));
  }

  void refresh() override {
    const auto owned = ownedStones();
    if (std::ranges::none_of(owned, [&](const Ref<Item>& stone) { return stone->data.entry == selectEntry; }))
      selectEntry = owned.empty() ? 0 : owned.front()->data.entry;
    elem("activity_tips").setVisible(Workshop::isWeek("MDRL"));
    stones.show(owned);
    showFormula();
  }

  void fillStone(ElemList& row, const Item& stone) {
    const bool awake = system().isAwake(stone);
    row.get("gem_window").setImage(stone.data.entry == selectEntry ? "tips_xinXiDi02" : "wuPinhengTiao");
    row.get<ItemIcon>("icon").show(stone);
    showItemName(row.get("item_name"), stone);
    AddRdContent(row.get<RichDisplayer>("item_info"), stone.ref->description + "#br" + system().GetShortTips(stone),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    row.get("status_bg").setImage(awake ? "MDS_bg4" : "MDS_bg5");
    row.get("item_status")
        .setTitle(Localize_cns(awake             ? "OWN_GOD_GEM"
                               : offerFor(stone) ? "GOD_GEM_CAN_UNLOCK"
                                                 : "DO_NOT_HAVE_GOD_GEM"));
  }

  void showFormula() {
    elem<MaterialRow>("materials").show(recipe() ? recipe()->material : std::vector<Prize>());
    const Item* stone = ItemSystem::getInstance().getItemLogicInfoByEntry(selectEntry);
    elem("setFire").setEnabled(stone && !system().isAwake(*stone) && !fire.isLive() && !smelted.isOn());
  }

  void onSelectOperation(const Item& stone) {
    if (fire.isLive()) return;  // what burns is for the one that was chosen
    selectEntry = stone.data.entry;
    const int item = offerFor(stone) ? system().unlockItem(stone) : 0;
    refresh();
    if (item) ask(Localize_cns("CONFIRM_TO_USE_UNLOCK_ITEM"), [item] { use(item); });
  }
  static void use(int entry) {
    if (const Item* item = ItemSystem::getInstance().getItemLogicInfoByEntry(entry))
      Send<C2G_ITEM_USE>({.id = item->data.id, .count = 1});
  }

  // --- the fire
  void onClickSetFire() {
    const MagicStoneSmeltConfig* wanted = recipe();
    if (!wanted) return;
    const auto sleeps = [](int stone) { return !system().tables().isAwake(stone, 1, getSaveRecord(AWAKE_STONES)); };
    if (std::ranges::any_of(wanted->stoneList, sleeps)) {
      std::string names;
      for (const int stone : wanted->stoneList)
        names += (names.empty() ? "" : ", ") + ItemSystem::getInstance().getItemName(stone);
      return tip("YOU_SHOULD_UNLOCK_THIS_FIRST", names);
    }
    if (!canPay(wanted->material)) return;
    const auto& materials = elem<MaterialRow>("materials");
    auto& flames = elem<ActorViewer>("flames");
    for (size_t i = 0; i < materials.shown(); ++i) {
      const Rect& tile = materials.cell(i).place();
      flames.flash("flame", {tile.x + tile.w / 2, flames.h()});
    }
    fire.start(FIRE_MS, {[this, stone = selectEntry] { readyToSetFire(stone); }, this});
    elem("setFire").setEnabled(false);
  }

  void readyToSetFire(int stone) {
    fire.stop();
    targetItemEntry = stone;
    Send<C2G_MAGIC_STONE_SMELT>({stone});
    smelted.begin();
    showFormula();
  }

  // What comes out of the stove wakes its stone at once.
  void onItemGain(const ItemGain& gain) {
    const Item* stone = ItemSystem::getInstance().getItemLogicInfoByEntry(targetItemEntry);
    if (!stone || gain.itemEntryId != system().unlockItem(*stone)) return;
    targetItemEntry = 0;
    smelted.end();
    if (!system().isAwake(*stone)) MagicStones::getInstance().wake(gain.itemEntryId);
  }

  int selectEntry = 0;
  int targetItemEntry = 0;  // smelted for that stone; 0: nothing is awaited
  OrderWait smelted;
  TimerOwner fire;
  RecordList<Ref<Item>> stones;
};

REGISTER_WND(GemStoveFrame);

}  // namespace

void showGemStoveFrame() { windowOf<GemStoveFrame>().showOutOf("GemMenuFrame/GemStove"); }
