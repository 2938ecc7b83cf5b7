/*
 * Gathers items in ten slots and sends their ids to the server, to be turned into energy for the
 * magic stones. The choice lives in GemFeed and not in the window, so that the handler of the
 * answer can clear it; refresh derives the slots, the total and the buttons from it. Taking an
 * item out, the quick button and the answer each lead to a redraw. Using an item of the right type
 * opens the window as well.
 */
#include "game/logic/ui/MagicStone/GemPowerFrame.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/Quality.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/MagicStone/GemAddPowerFrame.h"
#include "game/logic/ui/MagicStone/GemFeed.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MagicStone.h"

namespace {

// Two rows of five: the last cell of a row starts at 22 + 4 * 116 = 486 and ends at 578, within
// the panel's 600.
constexpr int SLOTS = 10, IN_ROW = 5;
constexpr float CELL = 92, PITCH = 116;
constexpr auto WAY = "GemMenuFrame/GemPower_btn";

// The energy of the hero's magic stones, and what the player feeds them.
struct GemPowerFrame final : UnfoldWnd {
  void onLoad() override {
    beginsAnew = true;
    opensFrom = WAY;  // also when a trip leads back to it
    buildScreen("GEN_TIPS11",
                {.look = "Wnd/template14", .layer = Layer::Top, .size = {640, 800}, .back = "BUTTON_CLOSE"});
    CreateElem({
        picture("bg", "stoneEnergy", {20, 70, 600, 160}).untouched(),
        label("power", "ht_40_cc_stroke2_ublack", {20, 236, 600, 50}).colour("cyan"),
        panel("Item_wnd", "tips_xinXiDi02", {20, 294, 600, 400}),
        label("Item_title", "ht_24_cc_stroke", {0, 10, 600, 36}).in("Item_wnd").says("ADD_POWER_TIPS"),
        control<ItemIcon>("item", {22, 60, CELL, CELL})
            .repeated(SLOTS, IN_ROW, {PITCH, 106})
            .in("Item_wnd")
            .on(MOUSE_UP, &GemPowerFrame::onOpenAddPowerFrame),
        richLabel("add", "ht_24_cc", {0, 0, CELL, CELL}).in("item").says("GEN_TIPS25").untouched(),
        label("ItemWnd_tips", "ht_20_cc", {0, 270, 600, 34}).in("Item_wnd").colour("lime"),
        button("QuiteAdd_btn", "anNiu7_default", {64, 310, 220, 78}, &GemPowerFrame::onQuickAdd)
            .in("Item_wnd")
            .says("GEN_TIPS20"),
        button("startAdd_btn", "anNiu2_default", {316, 310, 220, 78}, &GemPowerFrame::onAddPower)
            .in("Item_wnd")
            .says("GEN_TIPS21"),
        button("returnItem_btn", "anNiu6_default", {516, 6, 76, 54}, &GemPowerFrame::closeWnd).in("Item_wnd"),
    });
    refreshOn(GEM_POWER_VALUE_UPDATE, MAGIC_STONE_LEVEL_UPDATE, ITEM_UPDATE);
  }

  void forget() override { feed().clear(); }
  void askServer() override { Send<C2G_MAGIC_STONE_ENERGY>({}); }

  static std::vector<int64_t>& feed() { return GemFeed::getInstance().chosen; }

  bool showWaiting() override {
    elem("power").setTitle("");
    for (size_t i = 0; i < SLOTS; ++i) {
      elem<ItemIcon>("item", i).clear();
      elem<ItemIcon>("item", i).setCount("");
      elem("add", i).setVisible(false);
    }
    showTotal(0);
    return true;
  }

  void refresh() override {
    const ItemSystem& items = ItemSystem::getInstance();
    // This has to come first: the sum below dereferences what find returns, so an id whose item is
    // gone must not be left.
    std::erase_if(feed(), [&](int64_t id) { return !items.find(id); });  // what has been fed
    int total = 0;
    for (const int64_t id : feed()) total += GemFeed::energyOf(*items.find(id));
    const int energy = MagicStones::getInstance().GetGemValue();
    if (isTold()) elem("power").setTitle(Localize_cns("GEN_TIPS37") + std::to_string(energy));
    for (size_t i = 0; i < SLOTS; ++i) {
      auto& icon = elem<ItemIcon>("item", i);
      // Chosen items fill the slots from the front; those behind them are cleared and show the
      // words for adding.
      const Item* item = i < feed().size() ? items.find(feed()[i]) : nullptr;
      item ? icon.show(*item) : icon.clear();
      icon.setCount(item && item->data.count > 1 ? countText(item->data.count) : "");
      elem("add", i).setVisible(!item);
    }
    showTotal(total);
  }
  void showTotal(int total) {
    // Both ends count, hence the - 1. With nothing chosen, the line names the energy of a try in
    // the first and the last room instead of a total.
    constexpr int LAST = FIRST_MAGIC_STONE + opMagicStoneConfig::rooms - 1;
    elem("ItemWnd_tips")
        .setTitle(feed().empty() ? Localize_cns("GEN_TIPS18", energyOfATry(FIRST_MAGIC_STONE), energyOfATry(LAST))
                                 : Localize_cns("GEN_TIPS36") + std::to_string(total));
    elem("QuiteAdd_btn").setGrey(GemFeed::getStore().empty());
    // Two hindrances are kept apart: the refusal is about an empty choice, the grey look about
    // rooms that are all at their highest level, for which onAddPower has the words.
    setRefusal(elem("startAdd_btn"), feed().empty() ? "ELEM_GEM_TXT36" : nullptr);
    elem("startAdd_btn").setGrey(!isAnyRoomLower());
  }

  // A slot beyond the choice is empty and opens the window for choosing. A filled one gives its
  // item back: with three chosen, a tap on index 1 removes the second, and the third moves up into
  // its slot.
  void onOpenAddPowerFrame(const GuiArgs& args) {
    if (size_t(args.index) >= feed().size()) return showGemAddPowerFrame(*this);
    feed().erase(feed().begin() + args.index);
    refresh();
  }

  void onQuickAdd() {
    const std::vector<Item*> candidates = GemFeed::getStore();
    if (candidates.empty()) return tip("ONE_KEY_ADD_TIPS");
    // Fills up and keeps what was chosen before: with 8 chosen and 5 others at hand, 2 are added.
    // The check for duplicates keeps an id from entering twice.
    for (const Item* item : candidates)
      if (feed().size() < SLOTS && !contains(feed(), item->data.id)) feed().push_back(item->data.id);
    refresh();
  }

  // Whether energy is still of use: it serves the rooms alone.
  static bool isAnyRoomLower() {
    const MagicStones& stones = MagicStones::getInstance();
    // While the levels are not known the answer is true, so the button is not grey too early.
    // After that, one room below the last key of its table, its highest level, is enough.
    return !stones.getGemLevelInfo() || std::ranges::any_of(stones.tables().rooms, [&stones](const auto& room) {
      return stones.levelOf(room.first) < room.second.rbegin()->first;
    });
  }
  void onAddPower() {
    if (!isAnyRoomLower()) return tip("GEM_ROOMS_FULL");
    Send<C2G_MAGIC_STONE_ADD_ENERGY>({feed()});
  }
};

REGISTER_WND(GemPowerFrame);
const ItemUse FOOD([](const Item& item) { return item.ref->type == ITEM_TYPE_ACTIVE_ITEM; },
                   [](const Item&, int) {
                     if (GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_MODAOSHI, true))
                       showGemPowerFrame();
                   });

void onFed(const G2C_MAGIC_STONE_ADD_ENERGY& message) {
  // The choice goes only with a falg of 1; otherwise it stays in the slots. The event is sent in
  // both cases.
  if (message.falg == 1) GemFeed::getInstance().chosen.clear();
  FireEvent(GEM_POWER_VALUE_UPDATE);
}
ON_SERVER_MESSAGE(G2C_MAGIC_STONE_ADD_ENERGY, onFed);

}  // namespace

// FOOD answers for the whole item type, but what is offered here must have LEGEND_QUALITY as well.
// The pointers are for use at once; the choice keeps ids, because an item can vanish in between.
std::vector<Item*> GemFeed::getStore() {
  std::vector<Item*> items = ItemSystem::getInstance().getStore(JinPin);
  std::erase_if(items, [](const Item* item) {
    return item->ref->type != ITEM_TYPE_ACTIVE_ITEM || item->quality() != LEGEND_QUALITY;
  });
  return items;
}

void showGemPowerFrame() { windowOf<GemPowerFrame>().showOutOf(WAY); }
