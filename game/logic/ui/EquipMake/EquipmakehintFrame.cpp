/*
 * Shows what a recipe needs, orders the piece from the server and plays the forging once the reply
 * is in. Recipes wait in the stack wanted, and the last one is on screen. The reply becomes an
 * EQUIP_MAKE_SUCCESS event, which starts the bar; then come the result, the fade and the hiding of
 * the dialog. The field made is set for as long as this plays, and it decides whether the player
 * may close the dialog and who takes the recipe off the stack.
 */
#include "game/logic/ui/EquipMake/EquipmakehintFrame.h"

#include <algorithm>

#include "game/logic/item/Quality.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/NamePlate.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/ShownOf.h"
#include "game/net/Forge.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/PetGear.h"

namespace {

struct PieceMade {
  int64_t itemId = 0;
};
constexpr Event<PieceMade> EQUIP_MAKE_SUCCESS{"EQUIP_MAKE_SUCCESS"};

// Passes the reply on as an event, so this function needs no window to be there.
void onMade(const G2C_ITEM_EQUIP_MAKE& message) { FireEvent(EQUIP_MAKE_SUCCESS, {message.itemId}); }
ON_SERVER_MESSAGE(G2C_ITEM_EQUIP_MAKE, onMade);

// The bar takes about a second, as 100 steps of 10 ms fill it and one more ends it. The result
// then stays for 400 ms and the frame fades for 300 ms.
constexpr int CELLS = ForgeRecipe::SLOTS, IN_LINE = 2, STEPS = 100, STEP_MS = 10, RESULT_MS = 400, FADE_MS = 300;
constexpr float LINE = 128, LINES = 172;  // of materials, and where they begin

struct EquipmakehintFrame final : BaseWnd {
  // A piece that waits while the player fetches what it lacks stays below the new one.
  void onSetItem(const ForgeRecipe& recipe, int pet) {
    // The push comes before showAnew(), because hasSubject() and recipe() both rely on an entry in
    // wanted.
    wanted.push_back({recipe, pet});
    showAnew();
  }
  // Registered here and not in onShow(), since a reply may also come while the dialog is hidden;
  // onStratTimer() has a branch for that.
  void init() override { RegisterEvent(EQUIP_MAKE_SUCCESS, &EquipmakehintFrame::onStratTimer, this); }
  bool hasSubject() const override { return !wanted.empty(); }

  void onLoad() override {
    buildDialog("", {640, 715}, {"EQUIP_MAKE_HINI1", &EquipmakehintFrame::ondazao, "make_btn"});
    // The height follows from the cells: four of them in lines of two would give 172 + 128 * 4 / 2
    // = 428.
    CreateElem({
        picture("hammer", "gongFan_anniuIcon11", {22, 20, 42, 42}).in("make_btn").untouched(),
        area("work", {0, 20, 640, LINES + LINE * CELLS / IN_LINE}).untouched(),
        panel("piece", "wuPinhengTiao", {20, 0, 600, 120}).in("work"),
        control<ItemIcon>("icon", {36, 14, 92, 92}).in("work").untouched(),
        label("name", "ht_24_lc_stroke", {152, 10, 440, 34}).in("work"),
        label("level", "ht_20_lc", {152, 46, 440, 28}).in("work").colour("navajowhite"),
        picture("mark", "tanHao", {152, 81, 22, 22}).in("work"),
        label("hint", "ht_20_lc", {180, 78, 412, 28}).in("work").says("SKILL_HINT_NOT_ENOUGH_CAILIAO").colour("red"),
        label("needs", "ht_24_cc", {20, 130, 600, 34}).in("work").says("LABELEQUIPMAKENEED").colour("navajowhite"),
        panel("material", "wuPinhengTiao", {20, LINES, 294, LINE - 8}).in("work").repeated(CELLS, IN_LINE, {306, LINE}),
        panel("item_plate", "suCaiDi_hui", {12, 14, 92, 92}).in("material").untouched(),
        control<ItemIcon>("item", {16, 18, 84, 84}).in("material"),
        richText("item_name", {12, 14, 92, 92}).in("material").untouched(),
        picture("enough", "gou_xiao", {114, 47, 26, 26}).in("material"),
        richText("count", {146, 42, 140, 36}).in("material"),
        area("shade", {0, 0, 640, 715}).filled({0, 0, 0, 160}),
        picture("bar", "daZaoJinDuDi", {80, 337, 480, 30}),
        picture("fill", "daZaoJinDuTiao", {80, 337, 480, 30}),
        label("progress", "ht_24_cc_stroke", {80, 373, 480, 40}),
        control<ItemIcon>("result", {260, 247, 120, 120}).untouched(),
    });
    elem("make_btn").setTitle("       " + Localize_cns("EQUIP_MAKE_HINI1"));  // behind its hammer
    for (int i = 0; i < CELLS; ++i) elem<RichDisplayer>("count", i).setCentred(false, true);
    // The end of the fade calls oncancel(), which hides the dialog.
    frameAction = make<AlphaAction>(*getRootFrame(), FADE_MS, 1.f, Handler<>(&EquipmakehintFrame::oncancel, this));
    refreshOn(ITEM_UPDATE);
  }

  void onShow() override {
    rest();
    BaseWnd::onShow();
  }
  void onHide() override {
    // A live timer means that the forging was cut short, so the player is told of the piece
    // instead. This has to come before rest(), which stops the timer and clears made.
    if (timer.isLive()) tellMade(made);
    if (made) wanted.pop_back();  // a battle that comes between does not bring back what is made
    // Recipes that stay on the stack lose their pet. If one of them is made later, no
    // C2G_PET_SET_EQUIP follows.
    for (Wanted& each : wanted) each.pet = 0;
    rest();
    BaseWnd::onHide();
  }
  // The action works on the root frame and goes with it. rest() uses it unchecked, so it may run
  // only between onLoad() and this point.
  void onUnLoad() override { frameAction = nullptr; }

  // Undoes whatever the forging has changed, at any stage of it. The mark and the hint are not
  // touched here, as refresh() sets them.
  void rest() {
    timer.stop();
    frameAction->stop();
    getRootFrame()->setAlpha(255);
    made = 0;
    for (const char* name : {"bg", "work", "make_btn", "close_btn"}) elem(name).setVisible(true);
    elem("close_btn").setEnabled(true);
    for (const char* name : {"shade", "bar", "fill", "progress", "result"}) elem(name).setVisible(false);
  }

  void refresh() override {
    const ForgeRecipe& recipe = this->recipe();
    const ItemSystem& items = ItemSystem::getInstance();
    const Own<Item> product = items.preview(recipe.Id, recipe.quality);
    // The product is a preview that ends with this method. That is fine for the icons, as
    // showForged() captures plain numbers and not the piece.
    for (const char* icon : {"icon", "result"}) showForged(elem<ItemIcon>(icon), elem("name"), *product);
    elem("level").setTitle(Localize_cns("USE_LEVEL1") + ":" + std::to_string(product->ref->uselevel));
    const auto slots = recipe.slots();
    // An empty slot hides its cell, and of a filled one the first entry is shown. There must be no
    // more slots than CELLS.
    for (size_t i = 0; i < slots.size(); ++i) {
      elem("material", i).setVisible(!slots[i].empty());
      if (!slots[i].empty()) showMaterial(i, slots[i].front());
    }
    // A recipe without materials counts as complete, since all_of is true for an empty list.
    const bool enough = std::ranges::all_of(materials(), isThere);
    // An ITEM_UPDATE during the forging comes here too, when the materials may already be spent.
    // Without the test of made the warning would return.
    for (const char* part : {"mark", "hint"}) elem(part).setVisible(!enough && !made);
    setRefusal(elem("make_btn"), enough ? nullptr : "SKILL_HINT_NOT_ENOUGH_CAILIAO");
  }
  void leaveFor(const Prize& material) {
    // The shown windows are gathered before hideWnd(), while this dialog is still among them. It
    // is hidden without a pop, so the recipe stays in wanted.
    showHowToGet(material.entry, material.quality,
                 shownOf({"EquipMakeFrame", "WeaponMakeFrame", "ArmorMakeFrame", classname()}));
    hideWnd();
    WngMrg::getInstance().hideWindow("SubordinateInfoFrame");
  }

  static int held(const Prize& material) {
    return ItemSystem::getInstance().ItemCount(material.entry, material.quality);
  }
  static bool isThere(const Prize& material) { return held(material) >= material.count; }

  void showMaterial(size_t cell, const Prize& material) {
    const bool enough = isThere(material);
    auto& icon = elem<ItemIcon>("item", cell);
    icon.show(material.entry, material.quality);
    const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(material.entry);
    const bool isNamed = item && item->type == ITEM_TYPE_MATERIAL;  // in place of its picture
    icon.isFramed = !isNamed;
    showPlate(icon, elem("item_plate", cell), elem<RichDisplayer>("item_name", cell), isNamed ? item->name : "");
    // The count is checked again at the tap, as it may have changed since the cell was drawn. With
    // enough in the bag the tap does nothing.
    icon.onTap({[this, material] {
                  if (!isThere(material)) leaveFor(material);
                },
                this});
    elem("enough", cell).setImage(enough ? "gou_xiao" : "tanHao");
    AddRdContent(elem<RichDisplayer>("count", cell),
                 format("%s %d/%d", enough ? "#nor" : "#red", held(material), material.count),
                 {.defalut_font = "ht_24_cc_stroke_ublack", .no_change_font = true});
  }

  const ForgeRecipe& recipe() const { return wanted.back().recipe; }
  std::vector<Prize> materials() const { return recipe().material(); }

  void ondazao() {
    Send<C2G_ITEM_EQUIP_MAKE>({recipe().Id, materials(), recipe().quality});
    // Marks that a reply is due for this entry. Without it onStratTimer() only tells of the piece
    // and plays nothing.
    wanted.back().isOrdered = true;
  }

  // Whoever has closed the dialog since then may wait for another piece by now.
  bool isWanted(int64_t id) const {
    // A piece that is not found cannot be compared and passes as the wanted one. The caller has
    // checked that wanted is not empty, which recipe() needs.
    const Item* made = ItemSystem::getInstance().find(id);
    return !made || (made->data.entry == recipe().Id && made->data.equip_quality == recipe().quality);
  }

  // While it is forged, there is no way out.
  void onStratTimer(const PieceMade& piece) {
    // The order matters: the empty stack is ruled out before back() is used, and a foreign piece
    // is ruled out before isOrdered is cleared. So a late reply for another recipe leaves the
    // order in hand open.
    if (wanted.empty() || !isWanted(piece.itemId) || !std::exchange(wanted.back().isOrdered, false))
      return tellMade(piece.itemId);
    if (const int pet = std::exchange(wanted.back().pet, 0)) Send<C2G_PET_SET_EQUIP>({pet, piece.itemId});
    // With the dialog hidden there is no forging to watch. The entry is popped here, because
    // onHide() pops only when made is set.
    if (!isVisible()) {
      wanted.pop_back();
      return tellMade(piece.itemId);
    }
    made = piece.itemId;
    count = 0;
    // What is short now is short for the next piece, not for the one that is being forged.
    for (const char* name : {"make_btn", "mark", "hint"}) elem(name).setVisible(false);
    elem("close_btn").setEnabled(false);
    for (const char* name : {"shade", "bar", "fill", "progress"}) elem(name).setVisible(true);
    GameSound::playEffect("effect_dazao");
    timer.start(STEP_MS, &EquipmakehintFrame::onTimerRun, this, true);
  }

  void onTimerRun(double) {
    ++count;
    setBar(*elem("fill").draws()[0], count, STEPS);
    elem("progress").setTitle(count > STEPS ? Localize_cns("DAZAOWANCHENG") : Localize_cns("DAZAOZHONG") + "...");
    // The count runs to 101: at 100 the bar is full, and the next step swaps it for the result.
    // The progress label stays and now reads as finished.
    if (count <= STEPS) return;
    for (const char* name : {"bg", "work", "close_btn", "shade", "bar", "fill"}) elem(name).setVisible(false);
    elem("result").setVisible(true);
    timer.start(RESULT_MS, &EquipmakehintFrame::fade, this);
  }

  void fade(double) {
    // Stopping the timer also tells onHide() that the player has seen the result, so it gives no
    // further message.
    timer.stop();
    elem("result").setVisible(false);
    frameAction->run();
  }

  void closeWnd() override {
    if (!made) oncancel();
  }
  void oncancel() {
    // After a forging onHide() does the pop. A second one here would also take the recipe that
    // waits below.
    if (!made && !wanted.empty()) wanted.pop_back();
    hideWnd();
  }

  struct Wanted {
    ForgeRecipe recipe;
    int pet = 0;  // waits for it while the dialog shows; 0: none
    bool isOrdered = false;
  };
  std::vector<Wanted> wanted;  // the last one is in work
  int64_t made = 0;            // the piece that the player sees being forged; 0: none
  int count = 0;               // of the steps of its bar
  TimerOwner timer;
  Own<AlphaAction> frameAction;
};

REGISTER_WND(EquipmakehintFrame);

}  // namespace

void showForged(ItemIcon& icon, Control& name, const Item& piece) {
  constexpr int BEST = 104, PURPLE = 4;
  const int quality = piece.quality();
  // Quality 104 borrows the look of 4, while others keep their own. The hint still gets the true
  // quality.
  const QualityLook& look = qualityLook(quality == BEST ? PURPLE : quality);
  icon.clear(GetItemImageNameByEntryId(piece.data.entry), look.frame);
  icon.onTap({[entry = piece.data.entry, quality](Point at) { showItemHint(entry, at, quality); }});
  name.setTitle(piece.getName());
  name.setTitleColour(colourNamed(look.colour));
}

void showEquipmakehintFrame(const ForgeRecipe& recipe, int pet) {
  windowOf<EquipmakehintFrame>().onSetItem(recipe, pet);
}
