#include "game/logic/ui/EquipMake/EquipmakehintFrame.h"

#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/net/Forge.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pet.h"
#include "game/net/PetGear.h"

namespace {

struct PieceMade {
  int64_t itemId = 0;
};
constexpr Event<PieceMade> EQUIP_MAKE_SUCCESS{"EQUIP_MAKE_SUCCESS"};

void onMade(const G2C_ITEM_EQUIP_MAKE& message) { FireEvent(EQUIP_MAKE_SUCCESS, {message.itemId}); }
ON_SERVER_MESSAGE(G2C_ITEM_EQUIP_MAKE, onMade);

constexpr int IN_LINE = 3, STEPS = 100, STEP_MS = 10, RESULT_MS = 400, FADE_MS = 300;
constexpr float WORK = 440;  // with two lines of materials

struct EquipmakehintFrame final : BaseWnd {
  // One that waits while the player fetches what it lacks stays below.
  void onSetItem(const ForgeRecipe& recipe, int pet) {
    std::erase_if(recipes, [&](const ForgeRecipe& r) { return r.Id == recipe.Id && r.quality == recipe.quality; });
    recipes.push_back(recipe);
    showAnew();
    finishAutoUse = pet;
  }
  bool hasSubject() const override { return !recipes.empty(); }

  void onLoad() override {
    buildDialog("JIPINDAZAO", {600, WORK + 180}, {"EQUIP_MAKE_HINI1", &EquipmakehintFrame::ondazao, "make_btn"});
    CreateElem({
        area("work", {0, 60, 600, WORK}).untouched(),
        panel("piece", "wuPinhengTiao", {20, 10, 560, 120}).in("work"),
        control<ItemIcon>("icon", {36, 24, 92, 92}).in("work"),
        label("name", "ht_24_lc_stroke", {152, 20, 410, 34}).in("work"),
        label("level", "ht_20_lc", {152, 56, 410, 28}).in("work").colour("navajowhite"),
        picture("mark", "tanHao", {152, 91, 22, 22}).in("work"),
        label("hint", "ht_20_lc", {180, 88, 382, 28}).in("work").says("SKILL_HINT_NOT_ENOUGH_CAILIAO").colour("red"),
        label("needs", "ht_24_cc", {20, 142, 560, 36}).in("work").says("LABELEQUIPMAKENEED").colour("navajowhite"),
        control<MaterialRow>("materials", {20, 186, 560, 120}).in("work"),
        control<MaterialRow>("others", {20, 320, 560, 120}).in("work"),
        area("work_bar", {60, 0, 480, 80}),
        picture("bar", "daZaoJinDuDi", {0, 0, 480, 30}).in("work_bar"),
        picture("fill", "daZaoJinDuTiao", {0, 0, 480, 30}).in("work_bar"),
        label("progress", "ht_24_cc_stroke", {0, 36, 480, 40}).in("work_bar"),
        control<ItemIcon>("result", {240, 190, 120, 120}).untouched(),
    });
    frameAction = make<AlphaAction>(*getRootFrame(), FADE_MS, 1.f, Handler<>(&EquipmakehintFrame::oncancel, this));
    refreshOn(ITEM_UPDATE);
    whileShown(EQUIP_MAKE_SUCCESS, &EquipmakehintFrame::onStratTimer);
  }

  void onShow() override {
    rest();
    BaseWnd::onShow();
  }
  void onHide() override {
    rest();
    BaseWnd::onHide();
  }
  void onUnLoad() override { frameAction = nullptr; }

  void rest() {
    finishAutoUse = 0;
    timer.stop();
    frameAction->stop();
    getRootFrame()->setAlpha(255);
    count = 0;
    elem("work").setVisible(true);
    for (const char* name : {"work_bar", "result"}) elem(name).setVisible(false);
    elem("make_btn").setVisible(true);
    elem("close_btn").setVisible(true);
  }

  void refresh() override {
    const ForgeRecipe& recipe = recipes.back();
    const ItemSystem& items = ItemSystem::getInstance();
    const Own<Item> product = items.preview(recipe.Id, recipe.quality);
    for (const char* icon : {"icon", "result"}) elem<ItemIcon>(icon).show(*product);
    showItemName(elem("name"), *product);
    elem("level").setTitle(Localize_cns("USE_LEVEL1") + " " + std::to_string(product->ref->uselevel));
    const std::vector<Prize> all = materials();
    const auto middle = all.begin() + std::min<std::ptrdiff_t>(IN_LINE, std::ssize(all));
    elem<MaterialRow>("materials").show({all.begin(), middle});
    elem<MaterialRow>("others").show({middle, all.end()});
    elem("others").setVisible(middle != all.end());
    fitBoxAround(*mRootFrame, elem("work"), middle == all.end() ? WORK - 134 : WORK);
    elem("work_bar").setPos(60, mRootFrame->h() - 104);
    const bool enough = elem<MaterialRow>("materials").isEnough() && elem<MaterialRow>("others").isEnough();
    for (const char* part : {"mark", "hint"})
      elem(part).setVisible(!enough && !count);  // what is in work has used them up
    elem("make_btn").setEnabled(enough);
  }

  std::vector<Prize> materials() const { return recipes.back().material(); }

  void ondazao() {
    made.ask(*this, recipes.back().Id);
    Send<C2G_ITEM_EQUIP_MAKE>({recipes.back().Id, materials(), recipes.back().quality});
  }

  // While it is forged, there is no way out.
  void onStratTimer(const PieceMade& piece) {
    if (!made.take(recipes.back().Id)) return;
    if (const int pet = std::exchange(finishAutoUse, 0)) Send<C2G_PET_SET_EQUIP>({pet, piece.itemId});
    for (const char* name : {"make_btn", "close_btn", "mark", "hint"}) elem(name).setVisible(false);
    elem("work_bar").setVisible(true);
    GameSound::playEffect("effect_dazao");
    timer.start(STEP_MS, &EquipmakehintFrame::onTimerRun, this, true);
  }

  void onTimerRun(double) {
    ++count;
    setBar(*elem("fill").draws()[0], count, STEPS);
    elem("progress").setTitle(count > STEPS ? Localize_cns("DAZAOWANCHENG") : Localize_cns("DAZAOZHONG") + "...");
    if (count <= STEPS) return;
    elem("work").setVisible(false);
    elem("result").setVisible(true);
    timer.start(RESULT_MS, &EquipmakehintFrame::fade, this);
  }

  void fade(double) {
    timer.stop();
    frameAction->run();
  }

  void closeWnd() override {
    if (!count) oncancel();
  }
  void oncancel() {
    if (!recipes.empty()) recipes.pop_back();
    hideWnd();
  }

  std::vector<ForgeRecipe> recipes;  // the last one is in work
  int finishAutoUse = 0;             // the pet that waits for it; 0: none
  Awaited made;
  int count = 0;  // of the steps of the one being forged
  TimerOwner timer;
  Own<AlphaAction> frameAction;
};

REGISTER_WND(EquipmakehintFrame);

}  // namespace

void showEquipmakehintFrame(const ForgeRecipe& recipe, int pet) {
  windowOf<EquipmakehintFrame>().onSetItem(recipe, pet);
}
