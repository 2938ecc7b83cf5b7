/*
 * Shows one pet with its slots, and below them the stones of the chosen kind that can be set in.
 * refresh sorts the pets first, because pet(), the slots, the grid and the buttons of the stones
 * depend on petList and currentIndex. The arrows start a run in walkTo, which changes currentIndex
 * only on arrival; stand() breaks a run off. Setting in a stone sends a request, and the screen
 * follows when the game's update events call refresh. A sleeping stone can send the player off for
 * the item that wakes it, and onItemGain then uses it.
 */
#include "game/logic/ui/MagicStone/GemInlayFrame.h"

#include <algorithm>
#include <ranges>

#include "engine/stage/Stage.h"
#include "engine/text/Fonts.h"
#include "game/logic/equip/MagicStones.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetKind.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/MagicStone/StoneKinds.h"
#include "game/logic/ui/MagicStone/StoneRow.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/HangingTabs.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/ShownOf.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MagicStone.h"
#include "launch/define.h"

namespace {

constexpr int RUN_MS = 1000, ATTACK_MS = 5000;
constexpr float SCALE = 1.5f, FLOOR = 186, BESIDE = 120, SLOT = 92, PITCH = 130;
constexpr Point SHADOW{245, 196};
constexpr auto WAY = "GemMenuFrame/GemInlay_btn";
enum Facing : int { RIGHT = 2, LEFT = 6 };

// Sets magic stones into the slots of a pet.
struct GemInlayFrame final : UnfoldWnd {
  // Heard from init on, also while this window is closed, since the player may be elsewhere when
  // the awaited item arrives.
  void init() override { RegisterEvent(ITEM_GAIN, &GemInlayFrame::onItemGain, this); }

  void onLoad() override {
    beginsAnew = true;
    opensFrom = WAY;  // also when a trip leads back to it
    buildScreen("GEN_TIPS12", {.look = "Wnd/template12"});
    mRootFrame->setModal(true);
    elem("return").setTitle(Localize_cns("BUTTON_CLOSE") + "    ");  // clear of its arrow
    CreateElem({
        panel("stage", "tips", {20, 72, 600, 236}),
        area("model_view", {0, 72, 640, 236}),
        picture("shadow", "buXiaYinYing", {SHADOW.x, SHADOW.y, 150, 32}).in("model_view").untouched(),
        picture("next_shadow", "buXiaYinYing", {SHADOW.x, SHADOW.y, 150, 32}).in("model_view").untouched(),
        figure("pet", {0, 40, 640, FLOOR}).in("model_view").untouched(),
        panel("name_bg", "02pinZhi_hui", {0, 4, 0, 38}).in("model_view"),
        label("pet_name", "ht_24_cc_stroke", {140, 6, 360, 34}).in("model_view"),
        button("up_btn", "jianTou_left", {34, 90, 66, 66}, &GemInlayFrame::nextPet).in("model_view"),
        button("next_btn", "jianTou_right", {540, 90, 66, 66}, &GemInlayFrame::prePet).in("model_view"),
        richLabel("position", "ht_20_lc", {40, 6, 100, 34}).in("model_view").colour("darksalmon"),
        scroll("grid", {32, 82, 580, 218}),
        button("all_btn", "qieHuan_lieBiao", {566, 10, 54, 54}, &GemInlayFrame::changeView),
        control<ItemIcon>("slot", {0, 320, SLOT, SLOT}).repeated(opMagicStoneConfig::rooms, 1, {}),
        label("hint", "ht_18_cc", {(SLOT - PITCH) / 2, 98, PITCH, 28}).in("slot").untouched(),
        control<TabRow>("menu", {20, 444, 600, 72}).on(CHECK_CHANGE, &GemInlayFrame::onTab),
        scroll("scroll", {20, 524, 604, 330}),
    });
    moveWithNotice(elem("all_btn"), 58);
    elem<TabRow>("menu").setLook(HANGING_TABS);
    std::vector<TabRow::Item> kinds;
    // The place of a tab is also the number of its kind: onTab adds it to FIRST_MAGIC_STONE.
    // STONE_KINDS therefore has to keep the order of the kinds.
    for (const StoneKind& kind : STONE_KINDS)
      kinds.push_back(
          {isThai() ? Localize_cns(kind.colourKey) : " " + Localize_cns(kind.colourKey) + Localize_cns("INSTRUMENT")});
    elem<TabRow>("menu").show(std::move(kinds), 0);
    grid.create(elem<Scroll>("grid"), {.row = {110, 136}, .gap = 0, .inLine = 5},
                {
                    control<UIPetIconBox>("icon", {7, 7, 96, 96}).untouched(),
                    panel("selector", "hdxt_btXuanZhe", {0, 0, 110, 110}).untouched(),
                    label("level", "ht_18_cc", {0, 108, 110, 26}),
                },
                {&GemInlayFrame::fillPet, this});
    grid.on("", {[this](const PetRecord& pet) { choosePet(pet.entry); }, this});
    stones.create(elem<Scroll>("scroll"), {.row = {600, 112}, .none = "MAGIC_STONE_NONE"},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 600, 106}),
                      control<ItemIcon>("icon", {14, 10, 86, 86}),
                      label("name", "ht_22_lc_stroke", {118, 8, 300, 32}).untouched(),
                      label("level", "ht_18_lc", {118, 40, 300, 26}).colour("navajowhite").untouched(),
                      richText("tips", {118, 68, 310, 30}).untouched(),
                      button("use", "anNiu2_default", {440, 18, 144, 68}),
                  },
                  {&GemInlayFrame::fillStone, this});
    stones.on("bg", {[this](const Item& stone) { showItemHint(stone, stones.touchedAt()); }, this});
    stones.on("use", {&GemInlayFrame::onUse, this});
    stones.rows().reveal();
    refreshOn(ITEM_UPDATE, ITEM_GAIN, PET_LIST_UPDATE);
    // A change of the hero redraws the stones alone, so the pet and its animation are left in
    // peace.
    whileShown(HERO_INFO_UPDATE, &GemInlayFrame::showStones);
  }

  void onShow() override {
    // Set before the base class shows the window, so that a refresh puts the pet in the middle,
    // idle, and not as one that has just run in.
    rests = true;
    showGrid(false);
    UnfoldWnd::onShow();
    elem<TabRow>("menu").choose(showType - FIRST_MAGIC_STONE);
  }
  void forget() override { stones.rows().reveal(); }
  void onHide() override {
    // A window closed in the middle of a run counts the pet as arrived. This has to be read before
    // stand() clears petIsRunning.
    if (petIsRunning) currentIndex = coming;
    stand();
    attack.stop();
    elem<ActorViewer>("pet").clear();
    stones.rows().stop();
    UnfoldWnd::onHide();
  }

  // --- the pet
  const PetRecord* pet() const { return currentIndex < petList.size() ? &petList[currentIndex] : nullptr; }
  // Gives petList.size() for a pet that is not in the list.
  size_t placeOf(int entry) const {
    return size_t(std::ranges::find(petList, entry, &PetRecord::entry) - petList.begin());
  }

  // The pets with the closest bonds come first: bonds open slots.
  void sortPets() {
    petList = PetSystem::getInstance().getPetInfoListBySort([](const PetRecord& a, const PetRecord& b) {
      // Both parts sort downwards: bond 3 with entry 12, bond 3 with entry 10, then bond 2. The
      // entry settles ties, so equal bonds keep a fixed order.
      return std::pair(a.linkageLevel, a.entry) > std::pair(b.linkageLevel, b.entry);
    });
    // The index is kept as long as it points into the new list. Otherwise the window goes back to
    // the first pet and the first tab.
    if (pet() || petList.empty()) return;
    currentIndex = 0;
    currentDir = LEFT;
    showType = FIRST_MAGIC_STONE;
    elem<TabRow>("menu").choose(0);
  }

  void setPetEntry(int entry) {
    // petList is filled by refresh, so the window has to be shown before a pet can be chosen. An
    // unknown entry leaves the window as it is.
    if (placeOf(entry) == petList.size()) return;
    currentIndex = placeOf(entry);
    stand();
    // No pet has entry 0 here, so refresh finds a difference and builds the model anew, even for
    // the same pet.
    shownPet = 0;
    refresh();
  }

  void refresh() override {
    sortPets();
    for (const char* arrow : {"up_btn", "next_btn"}) elem(arrow).setEnabled(petList.size() > 1);
    showStones();
    for (const char* name : {"name_bg", "pet_name", "position"}) elem(name).setVisible(pet());
    elem("shadow").setVisible(pet());
    elem("next_shadow").setVisible(petIsRunning);
    showSlots();
    grid.show(petList);
    if (!pet()) return elem<ActorViewer>("pet").clear();
    grid.rows().turnTo(int(currentIndex));
    showName(*PetSystem::getInstance().config(pet()->entry));
    elem("position").setTitle(format("#navajowhite24%d#rf/%d", currentIndex + 1, petList.size()));
    // During a run the actors are left alone. After it, the model is rebuilt only if it is missing
    // or shows another pet, so that updates don't interrupt its attack; a pet at rest is put there
    // anew.
    if (!petIsRunning && (rests || !model || shownPet != pet()->entry)) showModel();
  }

  void fillPet(ElemList& cell, const PetRecord& each) {
    cell.get<UIPetIconBox>("icon").setPetIcon(each.entry);
    cell.get("selector").setVisible(pet() && each.entry == pet()->entry);
    cell.get("level").setTitle(levelText(each.level));
  }

  // The name stands on a badge of the pet's quality, which is as wide as it needs to be.
  void showName(const PetTemplate& kind) {
    // The badge is centred on 320. A name 50 wide counts as 80 and gives a badge of 140 at x 250;
    // one 120 wide gives 180 at x 230.
    constexpr float LEAST = 80, AROUND = 60;
    elem("pet_name").setTitle(kind.Name);
    elem("pet_name").setTitleColour(PetSystem::getInstance().colour(kind.entry));
    Fonts& fonts = Engine::current().fonts;
    const float width = std::max(LEAST, fonts.width(fonts.named(elem("pet_name").font()), kind.Name)) + AROUND;
    elem("name_bg").setImage(petNamePlate(kind.entry));
    elem("name_bg").setPos(320 - width / 2, 4);
    elem("name_bg").setSize(width, 38);
  }

  // Adds without clearing the viewer, because two actors are needed during a run. The direction
  // comes from currentDir, which has to be set before the call.
  Actor& addModel(int entry, float x, const char* action) {
    Actor& actor = elem<ActorViewer>("pet").add(PetSystem::getInstance().config(entry)->model);
    actor.scale = SCALE;
    actor.direction = currentDir;
    actor.at = {x, FLOOR - 10};
    actor.play(action);
    shownPet = entry;
    return actor;
  }
  void showModel() {
    // Also removes the actor that has run out of sight. The timer starts again, so the next strike
    // is a full ATTACK_MS away.
    elem<ActorViewer>("pet").clear();
    model = &addModel(pet()->entry, 320, "idle");
    attack.start(ATTACK_MS, {&GemInlayFrame::strike, this});
  }
  void strike() {
    if (!model) return;
    // The action is played once, and its end leads back to idle. The model is tested again there,
    // as it may have been replaced or cleared by then.
    model->onEnd = {[this] {
                      if (model) model->play("idle");
                    },
                    this};
    model->play(PetSystem::getInstance().config(pet()->entry)->action, false);
  }

  // The pets pass by like a queue: whoever goes off to the left makes room for the one behind him.
  void nextPet() { walkTo(currentIndex + 1, LEFT); }
  // Adding the size before taking 1 away keeps the unsigned index from running below zero: of 5
  // pets, place 0 gives 4, and place 3 gives 7, which walkTo turns into 2.
  void prePet() { walkTo(currentIndex + petList.size() - 1, RIGHT); }

  // The one pet runs out, and the other one in behind it. Until that has come, its name and slots are not shown, and no
  // stone is set into them.
  void walkTo(size_t position, Facing facing) {
    // A click during a run is dropped, so there are never more than two actors to move. With a
    // single pet there is nobody to change to.
    if (petIsRunning || petList.size() < 2 || !model) return;
    petIsRunning = true;
    attack.stop();
    coming = position % petList.size();
    currentDir = facing;
    // To the left, the old pet runs to -120 and the new one starts at 640 + 120 = 760; to the
    // right it is the other way round. Both starting and ending places lie 120 outside the screen.
    const float ahead = facing == LEFT ? -BESIDE : 640 + BESIDE;
    model->direction = facing;
    model->play("run");
    model->glide({ahead, model->at.y}, RUN_MS / 1000.f);
    // From here on model is the pet that comes. The one that leaves stays in the viewer, gliding,
    // until showModel clears it.
    model = &addModel(petList[coming].entry, 640 - ahead, "run");
    model->glide({320, model->at.y}, RUN_MS / 1000.f);
    run.start(RUN_MS, {&GemInlayFrame::arrive, this});
    // The shadows cover the same distance as the pets: to the left way is -440, so one goes from
    // 245 to -195 and the other from 685 to 245. They share RUN_MS with the actors, whose glide
    // takes seconds.
    const float way = ahead - 320;
    shadows[0] = make<MoveAction>(elem("shadow"), RUN_MS, Way{SHADOW, {SHADOW.x + way, SHADOW.y}, Motion::Linear});
    shadows[1] = make<MoveAction>(elem("next_shadow"), RUN_MS, Way{{SHADOW.x - way, SHADOW.y}, SHADOW, Motion::Linear});
    for (const auto& shadow : shadows) shadow->run();
    elem("next_shadow").setVisible(true);
  }
  void arrive() {
    // The run is ended before refresh, which would otherwise still treat the pet as running. The
    // new index has to be in place by then as well, so that name and slots belong to the newcomer.
    stand();
    rests = false;
    currentIndex = coming;
    refresh();
    // refresh has read the pets again, and the list may have become empty.
    if (!pet()) return;
    showModel();
    strike();
  }

  // Ends a run without deciding who is shown: the caller sets currentIndex. Dropping the move
  // actions before the shadow is put back keeps them from moving it again. The second shadow is
  // hidden by the next refresh.
  void stand() {
    run.stop();
    petIsRunning = false;
    for (auto& shadow : shadows) shadow.reset();
    elem("shadow").setPos(SHADOW.x, SHADOW.y);
  }

  void showGrid(bool on) {
    elem("model_view").setVisible(!on);
    elem("grid").setVisible(on);
    elem("all_btn").setImage(on ? "qieHuan_KaPai" : "qieHuan_lieBiao");
  }
  void changeView() { showGrid(!elem("grid").isVisible()); }
  void choosePet(int entry) {
    showGrid(false);
    // A pet picked from the grid does not run in; it simply stands there.
    rests = true;
    setPetEntry(entry);
  }

  // --- its slots
  void showSlots() {
    const size_t count = pet() ? pet()->magicStoneActiveList.size() : 0;
    for (size_t slot = 0; slot < size_t(opMagicStoneConfig::rooms); ++slot) {
      auto& icon = elem<ItemIcon>("slot", slot);
      icon.setVisible(slot < count);
      // Centres the row of slots on 320. With 3 slots they start at 144, 274 and 404; with 5 the
      // first starts at 14. Slots beyond the pet's own are hidden.
      icon.setPos(320 + PITCH * (float(slot) + 0.5f - float(count) / 2) - SLOT / 2, 320);
      if (slot >= count) continue;
      // A value is either a state, UnActive or Active, or the entry of the stone that is set in.
      // The hint appears for an open slot that an awake stone could fill, and for a closed one
      // with the level it needs.
      const int value = pet()->magicStoneActiveList[slot], room = FIRST_MAGIC_STONE + int(slot);
      showStoneSlot(icon, value);
      const bool fits = value == Active && MagicStones::getInstance().hasAwake(room);
      elem("hint", slot)
          .setTitle(fits ? Localize_cns("PET_EQUIPMENT_TIPS6")
                    : value == UnActive
                        ? Localize_cns("GEN_TIPS29", PetSystem::getInstance().getMagicStoneLevel(pet()->entry, room))
                        : "");
      elem("hint", slot).setTitleColour(colourNamed(fits ? "lime" : "gray"));
      // The hint is wider than its slot, so it starts at (92 - 130) / 2 = -19 to stand centred. An
      // invitation lies inside the frame at 62, the other text below it at 98.
      elem("hint", slot).setPos((SLOT - PITCH) / 2, fits ? SLOT - 30 : SLOT + 6);  // at the foot of its frame
    }
  }

  // --- the stones
  void onTab(const GuiArgs& args) {
    showType = FIRST_MAGIC_STONE + args.index;
    elem<Scroll>("scroll").setOffset(0);
    refresh();
  }

  // Of the stones that have to be woken, those that are awake come first.
  void showStones() {
    const MagicStones& system = MagicStones::getInstance();
    std::vector<Item*> list = system.stonesOf(showType);
    // The filter leaves stones without a waking item where they are, and the partition moves the
    // rest among their own places. If a and c need no waking, B sleeps and D is awake, then a, B,
    // c, D becomes a, D, c, B. Stones of the same state keep their order.
    std::ranges::stable_partition(
        list | std::views::filter([&](const Item* stone) { return system.unlockItem(*stone) != 0; }),
        [&](const Item* stone) { return system.isAwake(*stone); });
    stones.show({list.begin(), list.end()});
  }

  void fillStone(ElemList& row, const Item& stone) {
    // Used means that this pet has a stone of the same entry in one of its slots, so a second one
    // of that entry is refused as well.
    const bool used = pet() && contains(pet()->magicStoneActiveList, stone.data.entry),
               asleep = !MagicStones::getInstance().isAwake(stone);
    row.get<ItemIcon>("icon").show(stone);
    showItemName(row.get("name"), stone);
    row.get("level").setTitle(levelText(stone.data.enhance_level));
    AddRdContent(row.get<RichDisplayer>("tips"), MagicStones::getInstance().GetShortTips(stone),
                 {.defalut_font = "ht_18_lc"});
    row.get("use").setTitle(Localize_cns(used ? "GEN_TIPS28" : asleep ? "WEI_JIE_SUO" : "GEN_TIPS27"));
    setRefusal(row.get("use"), used || asleep || !pet(),
               {[this, id = stone.data.id] {
                  if (const Item* item = ItemSystem::getInstance().find(id)) onUnlock(*item);
                },
                this});
    // pet() is tested first, because slotRefusal reads through it. Grey marks a slot that takes no
    // stone, and onUse tells the reason.
    row.get("use").setGrey(pet() && slotRefusal());
  }
  const char* slotRefusal() const {
    const auto& slots = pet()->magicStoneActiveList;
    // The kind of stone names its slot: the first kind goes into slot 0. A slot beyond the list
    // and one that is still closed have different texts. A slot that already holds a stone is not
    // refused, so another can be set in its place.
    const auto slot = size_t(showType - FIRST_MAGIC_STONE);
    return slot >= slots.size() ? "GEN_TIPS39" : slots[slot] < Active ? "GEN_TIPS35" : nullptr;
  }

  void onUse(const Item& stone) {
    if (!pet()) return;
    if (const char* why = slotRefusal()) return tip(why);
    Send<C2G_MAGIC_STONE_ACTIVE>({stone.data.id, pet()->entry});
  }

  // What wakes a stone is used as soon as the hero has got it.
  void onUnlock(const Item& stone) {
    const int item = MagicStones::getInstance().unlockItem(stone);
    // Nothing is to be done for a stone that is awake already or has no item to wake it.
    if (MagicStones::getInstance().isAwake(stone) || !item) return;
    if (ItemSystem::getInstance().ItemCount(item)) return tip("YOU_CAN_UNLOCK_IT");
    showHowToGet(item, 0, shownOf({"SubordinateInfoFrame", "GemMenuFrame", classname()}));
    // Remembered until the item comes. Asking for another stone replaces it, so one item is
    // awaited at a time.
    targetItemEntry = item;
  }
  void onItemGain(const ItemGain& gain) {
    if (!targetItemEntry || gain.itemEntryId != targetItemEntry) return;
    // The target is cleared before wake() is called, so that a further gain of the same item, even
    // one that follows from this call, does not wake anything again.
    MagicStones::getInstance().wake(std::exchange(targetItemEntry, 0));
  }

  std::vector<PetRecord> petList;
  size_t currentIndex = 0, coming = 0;  // in that order: who is shown, and who runs in
  int showType = FIRST_MAGIC_STONE;
  Facing currentDir = LEFT;
  bool petIsRunning = false;
  bool rests = true;        // has not run in: each refresh puts the pet there anew
  int targetItemEntry = 0;  // awaited, to be used; 0: none
  // Entry of the pet whose model was added last, during a run already that of the newcomer; 0
  // makes refresh build it anew.
  int shownPet = 0;
  Ref<Actor> model;
  TimerOwner run, attack;
  Own<MoveAction> shadows[2];  // of who leaves, and of who comes
  RecordList<PetRecord> grid;
  RecordList<Ref<Item>> stones;
};

REGISTER_WND(GemInlayFrame);

}  // namespace

void showGemInlayFrame(int pet) {
  auto& inlay = windowOf<GemInlayFrame>();
  // Shown first, because that fills the list in which setPetEntry looks for the pet. With 0 the
  // window stays with the pet it had.
  inlay.showOutOf(WAY);
  if (pet) inlay.setPetEntry(pet);
}
