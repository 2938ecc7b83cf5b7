/*
 * Lists the god stones that the hero owns and smelts, from up to three materials shown, the item
 * that wakes the chosen one. The button checks the recipe and lights a flame on each material;
 * when the first flame ends, the request goes to the server, and when the item arrives, it wakes
 * its stone. selectEntry, smeltedFor and targetItemEntry stand for these stages: chosen, burning,
 * awaited. They are separate because the choice may change while an item is still awaited. Hiding
 * the window ends both the fire and the waiting.
 */
#include "game/logic/ui/MagicStone/GemStoveFrame.h"

#include <algorithm>

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/equip/MagicStones.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"
#include "game/net/MagicStone.h"

namespace {

constexpr int MATERIALS = 3;
constexpr float PITCH = 130, ICON = 76;
constexpr auto FIRE = "moDaoShi_rongZhu";
const std::vector<std::string> BACK{"GemMenuFrame", "GemStoveFrame"};  // after a trip for material

// Smelts what wakes the god stones that the hero owns.
struct GemStoveFrame final : UnfoldWnd {
  void onLoad() override {
    opensFrom = "GemMenuFrame/GemStove";  // also when a trip leads back to it
    buildScreen("GOD_GEM_STOVE", {.look = "Wnd/template12", .size = {640, 800}});
    CreateElem({
        richText("tips", {34, 70, 572, 60}),
        label("activity_tips", "ht_20_cc", {20, 130, 600, 28}).says("RONGZHU_ACTIVITYTIPS").colour("ublack"),
        scroll("show_scroll", {20, 162, 604, 330}),
        panel("StoveFormulaWnd", "tips_xinXiDi02", {20, 498, 600, 198}),
        area("formulaWnd_", {0, 44, PITCH, 130}).in("StoveFormulaWnd").repeated(MATERIALS, 1, {}),
        control<ItemIcon>("formulaIcon_", {(PITCH - ICON) / 2, 10, ICON, ICON}).in("formulaWnd_"),
        richText("formulaItemInfo_", {0, 94, PITCH, 30}).in("formulaWnd_"),
        rowOf(ANIM_BOX, "formulaEffect_", {0, -16, PITCH, 108})
            .in("formulaWnd_")
            .untouched()
            .on(ANIMATION_END, &GemStoveFrame::readyToSetFire),
        button("setFire", "anNiu4_default", {418, 64, 164, 78}, &GemStoveFrame::onClickSetFire)
            .in("StoveFormulaWnd")
            .says("GEM_STOVE_SET_FIRE"),
    });
    AddRdContent(
        elem<RichDisplayer>("tips"),
        "#GANTANHAO" + Localize_cns("GEM_STOVE_UNLOCK_TIPS") + "#br#GANTANHAO" + Localize_cns("GEM_STOVE_CHANCE_TIPS"),
        {.defalut_font = "ht_20_lc", .default_color = "ublack"});
    for (int i = 0; i < MATERIALS; ++i) elem<RichDisplayer>("formulaItemInfo_", i).setCentred(true, true);
    stones.create(elem<Scroll>("show_scroll"), {.row = {600, 145}, .gap = 5, .below = -5, .none = "GOD_GEM_NONE"},
                  {
                      panel("gem_window", "wuPinhengTiao", {0, 0, 600, 145}),
                      picture("item_frame", "kuang_4", {11, 21, 100, 100}).untouched(),
                      control<ItemIcon>("icon", {16, 26, 90, 90}).untouched(),
                      label("item_name", "ht_24_lc_stroke", {126, 16, 300, 34}).untouched(),
                      richText("item_info", {126, 54, 300, 80}).untouched(),
                      panel("status_bg", "", {438, 50, 148, 46}).untouched(),
                      label("item_status", "ht_20_cc_stroke", {438, 50, 148, 46}).untouched(),
                      panel("cur_gem", "MDS_bg3", {0, 0, 600, 145}).untouched(),
                  },
                  {&GemStoveFrame::fillStone, this});
    stones.on("gem_window", {&GemStoveFrame::onSelectOperation, this});
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE);
    refreshOn(PUSH_ACTIVITY_REFRESH);  // a better week that is over promises nothing
    whileShown(ITEM_GAIN, &GemStoveFrame::onItemGain);
  }

  // A fire that is cut short sends no request, and an item that comes later no longer wakes its
  // stone from here.
  void onHide() override {
    putOut();
    targetItemEntry = 0;
    UnfoldWnd::onHide();
  }

  static const MagicStones& system() { return MagicStones::getInstance(); }

  // The god stones in their order, also those that the hero lacks.
  static std::vector<int> godStones() {
    std::vector<std::pair<int, int>> ordered;
    for (const auto& [entry, recipe] : system().tables().smelts) ordered.emplace_back(recipe.order, entry);
    // Pairs sort by order first and by entry where two orders are equal, so the sequence is the
    // same each time.
    std::ranges::sort(ordered);
    std::vector<int> entries;
    for (const auto& [order, entry] : ordered) entries.push_back(entry);
    return entries;
  }
  const MagicStoneSmeltConfig* recipe() const { return valueAt(system().tables().smelts, selectEntry); }

  bool hasChosen() const { return ItemSystem::getInstance().getItemLogicInfoByEntry(selectEntry); }
  // Takes an entry and not an item, so it also answers for stones that the hero lacks, as refusal
  // needs.
  static bool isAwake(int stone) { return system().tables().isAwake(stone, 1, getSaveRecord(AWAKE_STONES)); }

  // What wakes a stone that sleeps, when the hero has it already.
  static Item* offerFor(const Item& stone) {
    // nullptr has two meanings: the stone is awake already, or the hero lacks the item that would
    // wake it. fillStone tells them apart by checking first whether the stone is awake.
    return system().isAwake(stone) ? nullptr
                                   : ItemSystem::getInstance().getItemLogicInfoByEntry(system().unlockItem(stone));
  }

  void refresh() override {
    const std::vector<int> all = godStones();
    std::vector<Ref<Item>> owned;
    for (const int entry : all)
      if (Item* stone = ItemSystem::getInstance().getItemLogicInfoByEntry(entry)) owned.emplace_back(stone);
    // The words below the list have to speak of a stone that is in it.
    if (!owned.empty() && !hasChosen()) selectEntry = owned.front()->data.entry;
    // With the order 1, 2, 3 and only 2 and 3 owned, a fresh window chooses 2 above. If the hero
    // owns none, the first of the whole order is taken, so that there is still a recipe to show.
    if (!selectEntry && !all.empty()) selectEntry = all.front();
    elem("activity_tips").setVisible(Workshop::isWeek("MDRL"));
    // The choice has to be settled by now, since the rows read it for their mark and the formula
    // for its recipe.
    stones.show(owned);
    showFormula();
  }

  void fillStone(ElemList& row, const Item& stone) {
    const bool awake = system().isAwake(stone);
    // The mark spans the whole row but is untouched, so that taps still reach the panel beneath
    // it.
    row.get("cur_gem").setVisible(stone.data.entry == selectEntry);
    row.get<ItemIcon>("icon").isFramed = false;
    row.get<ItemIcon>("icon").show(stone);
    showItemName(row.get("item_name"), stone);
    AddRdContent(row.get<RichDisplayer>("item_info"), stone.ref->description,
                 {.defalut_font = "ht_18_lc", .default_color = "ublack"});
    row.get("status_bg").setImage(awake ? "MDS_bg4" : "MDS_bg5");
    row.get("item_status")
        .setTitle(Localize_cns(awake             ? "OWN_GOD_GEM"
                               : offerFor(stone) ? "GOD_GEM_CAN_UNLOCK"
                                                 : "DO_NOT_HAVE_GOD_GEM"));
  }

  // The materials stand in the middle of their part of the panel, beside the button.
  void showFormula() {
    constexpr float LEFT = 14, ROOM = PITCH * MATERIALS;
    const std::vector<Prize> materials = recipe() ? recipe()->material : std::vector<Prize>();
    const size_t shown = std::min<size_t>(materials.size(), MATERIALS);
    for (size_t i = 0; i < MATERIALS; ++i) {
      elem("formulaWnd_", i).setVisible(i < shown);
      if (i >= shown) continue;
      const Prize& material = materials[i];
      // The cells are centred in a room of 390: two take 260, so they start at 14 + 65 = 79 and at
      // 209. Three start at 14, 144 and 274 and end at 404, short of the button at 418.
      elem("formulaWnd_", i).setPos(LEFT + (ROOM - PITCH * float(shown)) / 2 + PITCH * float(i), 44);
      auto& icon = elem<ItemIcon>("formulaIcon_", i);
      icon.show(material.entry);
      const bool isShort = ItemSystem::getInstance().ItemCount(material.entry) < material.count;
      // Material that is short leads to the ways of getting it. The empty handler is needed to
      // replace one set by an earlier drawing, when the cell was short or held another material.
      icon.onTap(isShort ? Handler<Point>([item = material.entry] { showHowToGet(item, 0, BACK); }, this)
                         : Handler<Point>());
      AddRdContent(elem<RichDisplayer>("formulaItemInfo_", i), needText(material),
                   {.defalut_font = "ht_20_cc_stroke_ublack"});
    }
    // Disabled while it burns and when the stone is awake, but merely grey when something is
    // lacking: the tap then still reaches onClickSetFire, which tells the reason.
    elem("setFire").setEnabled(!smeltedFor && !isAwake(selectEntry));
    elem("setFire").setGrey(recipe() && (!hasChosen() || refusal(*recipe())));
  }

  void onSelectOperation(const Item& stone) {
    if (smeltedFor) return;  // what burns is for the one that was chosen
    selectEntry = stone.data.entry;
    refresh();
    offerToWake();
  }
  // Whether the hero has what wakes the chosen stone: then nobody smelts another.
  bool offerToWake() {
    const Item* stone = ItemSystem::getInstance().getItemLogicInfoByEntry(selectEntry);
    if (!stone || !offerFor(*stone)) return false;
    // The entry is copied and looked up again in use, since the item may be gone when the player
    // answers. Returning true means that the question was put, not that it was accepted.
    ask(Localize_cns("CONFIRM_TO_USE_UNLOCK_ITEM"), [item = system().unlockItem(*stone)] { use(item); });
    return true;
  }
  static void use(int entry) {
    if (const Item* item = ItemSystem::getInstance().getItemLogicInfoByEntry(entry))
      Send<C2G_ITEM_USE>({.id = item->data.id, .count = 1});
  }

  // --- the fire
  WhyNot refusal(const MagicStoneSmeltConfig& smelt) const {
    // With an empty stoneList this holds at once, and the material alone decides.
    if (std::ranges::all_of(smelt.stoneList, &GemStoveFrame::isAwake)) {
      const char* lacking = whyShort(smelt.material);
      return lacking && !hasChosen() ? "GOD_GEM_NONE" : lacking;  // nobody gets material for a stone that he lacks
    }
    std::string names;  // some stones wake only after others
    for (const int stone : smelt.stoneList)
      names += (names.empty() ? "" : Localize_cns("DUNHAO")) + ItemSystem::getInstance().getItemName(stone);
    return {"YOU_SHOULD_UNLOCK_THIS_FIRST", names};
  }
  void onClickSetFire() {
    const MagicStoneSmeltConfig* wanted = recipe();
    if (!wanted) return;
    if (const WhyNot why = refusal(*wanted)) return why.tell();
    // A recipe without material would light no flame, so none could end and send the request. If
    // the hero already has the waking item, he is asked to use it, and nothing burns.
    if (wanted->material.empty() || offerToWake()) return;
    // Set before the flames start, because readyToSetFire ignores the end of a flame while this is
    // 0.
    smeltedFor = selectEntry;
    for (size_t i = 0; i < MATERIALS; ++i)
      if (elem("formulaWnd_", i).isVisible()) elem<AnimBox>("formulaEffect_", i).play(FIRE, false);
    elem("setFire").setEnabled(false);
  }

  void putOut() {
    for (int i = 0; i < MATERIALS; ++i) elem<AnimBox>("formulaEffect_", i).stop();
    smeltedFor = 0;
  }

  // The stove is ready to smelt when the first of its flames goes out.
  void readyToSetFire(const GuiArgs&) {
    if (!smeltedFor) return;
    // The stone has to be carried over before putOut sets smeltedFor to 0. With three materials,
    // the first end sends the request; should the other two still report theirs, they find 0 and
    // return, so one fire sends one request.
    targetItemEntry = smeltedFor;
    putOut();
    Send<C2G_MAGIC_STONE_SMELT>({targetItemEntry});
    showFormula();
  }

  // What comes out of the stove wakes its stone at once.
  void onItemGain(const ItemGain& gain) {
    const Item* stone = ItemSystem::getInstance().getItemLogicInfoByEntry(targetItemEntry);
    // Other gains pass by and leave the waiting as it is; what counts is the item that wakes the
    // awaited stone.
    if (!stone || gain.itemEntryId != system().unlockItem(*stone)) return;
    // Cleared before the waking, so that a further item of the same kind does not start it again.
    targetItemEntry = 0;
    if (!system().isAwake(*stone)) MagicStones::getInstance().wake(gain.itemEntryId);
  }

  // Entry of the chosen stone. Unlike the two below, it outlasts the hiding of the window.
  int selectEntry = 0;
  int smeltedFor = 0;       // the stone for which it burns; 0: it does not
  int targetItemEntry = 0;  // smelted for that stone; 0: nothing is awaited
  RecordList<Ref<Item>> stones;
};

REGISTER_WND(GemStoveFrame);
// The condition is the same by which GemMenuFrame shows its button for the stove.
const WayPage WAY("GemStoveFrame", [](int) {}, [] { return RoleSystem::chenkFunctionIsOpen("GemStove"); });

}  // namespace

// The path repeats opensFrom in onLoad and ends in the name of the button in GemMenuFrame, so a
// new name has to reach all of these places.
void showGemStoveFrame() { windowOf<GemStoveFrame>().showOutOf("GemMenuFrame/GemStove"); }
