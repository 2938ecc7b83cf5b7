/*
 * Lists the recipes that can be forged, sorted by use to the hero, and opens the forging dialog
 * for the one chosen. One base class does the work, and each window gives it a MakeList with its
 * tabs and a function that sorts recipes into them. Whether a tab is clicked or showAt() is
 * called, choose() stores the tab first and refresh() then filters, sorts and fills the rows. The
 * pet given to showAt() stays in pet_ until the player presses a forge button, which passes it on.
 */
#include "game/logic/ui/EquipMake/JipinMakeFrame.h"

#include <algorithm>
#include <set>
#include <tuple>

#include "game/logic/equip/Forging.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/EquipMake/EquipmakehintFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/ui/TabRow.h"
#include "rules/Tables.h"

namespace {

// How far a list scrolls, be there few rows or none.
float lengthOfMany(size_t rows) { return std::max(670.f, 115 * float(rows)); }
// The limit and the length use different row heights: 4 rows give 520 and so 600, while 5 rows
// give 650, pass the limit and scroll over 605.
float lengthOfFew(size_t rows) { return rows * 130 > 600 ? 121 * float(rows) : 600; }

// What a list of recipes shows, and what its tabs tell apart.
struct MakeList {
  const char* kind;  // of the pieces; none: all that can be forged
  // Gives the number that is compared with Menu::shown; a recipe appears under a tab when the two
  // are equal.
  int (*column)(const ForgeRecipe& recipe, const ItemTemplate& piece);
  struct Menu {
    const char* title;
    int shown;
    const char* tips = "";  // the red dot that goes with the first look
  };
  std::vector<Menu> menus;
  // What a row says while the hero's level is too low: the level hint, the missing materials as
  // for an open recipe, or nothing.
  enum { TELLS_LEVEL, TELLS_MATERIALS, TELLS_NOTHING } locked = TELLS_MATERIALS;
  float (*length)(size_t rows) = &lengthOfMany;  // that it scrolls over
};

constexpr int BLUE = 3, GOLD = 5;
int qualityOf(const ForgeRecipe& recipe, const ItemTemplate&) { return colourOf(recipe.quality); }
// The 0 keeps other gear out, as its subType could equal that of a weapon. No weapon tab may
// therefore have 0 as its shown value.
int weaponOf(const ForgeRecipe& recipe, const ItemTemplate& piece) {
  return piece.type == ITEM_TYPE_WEAPON ? recipe.subType : 0;
}
int typeOf(const ForgeRecipe&, const ItemTemplate& piece) { return piece.type; }

class MakeListWnd : public SlideWnd {
 public:
  void showAt(int menu, int pet = 0) {
    // With three tabs, 9 becomes 2 and -3 becomes 0. There must be at least one tab, or the upper
    // bound would be -1 and lie below the lower one.
    menu = std::clamp(menu, 0, int(shown_.menus.size()) - 1);  // a host's table may lead anywhere
    showWnd();
    // Set after showWnd(), so that a forget() on the way in cannot wipe the pet.
    pet_ = pet;
    elem<TabRow>("menu").choose(menu);
    rows_.rows().reveal();
    // Called directly, so that menu_ is right whether or not the tab row reports a choice made by
    // code.
    choose(menu);
    refresh();
  }

 protected:
  explicit MakeListWnd(MakeList list) : shown_(std::move(list)) {}
  void onHide() override {
    rows_.rows().stop();
    SlideWnd::onHide();
  }

 private:
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("JIPINDAZAO", {.look = "Wnd/template12", .size = {640, 800}});
    // An empty kind leaves the general title from buildScreen() in place.
    if (*shown_.kind) elem("title").setTitle(Localize_cns(shown_.kind) + " " + Localize_cns("FORGE"));
    CreateElem({control<TabRow>("menu", {20, 68, 600, 54}).on(CHECK_CHANGE, &MakeListWnd::onSetShow),
                scroll("scroll", {20, 128, 612, 572})});
    std::vector<TabRow::Item> menus;
    for (const MakeList::Menu& menu : shown_.menus) menus.push_back({Localize_cns(menu.title)});
    elem<TabRow>("menu").setLook({"anNiu_tab", "ht_24_cc_stroke_saddlebrown", "ht_24_cc_stroke_ublack", "darksalmon"});
    elem<TabRow>("menu").show(std::move(menus), 0);
    rows_.create(elem<Scroll>("scroll"), {.row = {600, 110}, .gap = 5},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 600, 110}),
                     control<ItemIcon>("icon", {15, 12, 86, 86}),
                     label("name", "ht_24_lc_stroke", {118, 8, 300, 32}),
                     label("level", "ht_18_lc", {118, 42, 150, 26}).fits().colour("navajowhite"),
                     label("lock", "ht_18_lc", {270, 42, 180, 26}).fits().colour("lime"),
                     picture("mark", "tanHao", {118, 74, 22, 22}),
                     label("hint", "ht_18_lc", {146, 72, 302, 26}).fits().colour("red"),
                     button("make_btn", "anNiu7_default", {458, 20, 130, 70}).says("FORGE"),
                 },
                 {&MakeListWnd::fillRow, this});
    rows_.on("bg", {[](const ForgeRecipe&) { GameSound::playEffect("effect_btnClick"); }}, MOUSE_DOWN);
    // The pet is read at the click and not when the row is filled, so a later showAt() for another
    // pet also holds for rows already there.
    rows_.on("make_btn", {[this](const ForgeRecipe& recipe) { showEquipmakehintFrame(recipe, pet_); }, this});
    refreshOn(ITEM_UPDATE, ITEM_GAIN);
    beginsAnew = true;
  }

  void onShow() override {
    choose(int(menu_));
    SlideWnd::onShow();
  }
  // Besides the first tab this brings back the red dots and forgets the pet, so the next piece is
  // forged for the bag.
  void forget() override {
    menu_ = 0;
    looked_.clear();
    pet_ = 0;
    elem<TabRow>("menu").choose(0);
  }

  void onSetShow(const GuiArgs& args) {
    choose(args.index);
    refresh();
  }
  void choose(int menu) {
    menu_ = size_t(menu);
    // Only tabs with a tip are remembered as looked at. One without a tip keeps its dot as long as
    // a piece in it is worth forging.
    if (*shown_.menus[menu_].tips) looked_.insert(menu_);
    GuideSystem::getInstance().clearBtnTips(shown_.menus[menu_].tips);
  }

  std::vector<ForgeRecipe> recipesOf(size_t menu) const {
    std::vector<ForgeRecipe> recipes = tableRows<ForgeRecipe>(FORGE_RECIPES);
    std::erase_if(recipes, [&](const ForgeRecipe& recipe) {
      // Recipes without an item template are dropped here. pieceOf() relies on this, as it
      // dereferences the template unchecked.
      const ItemTemplate* piece = ItemSystem::getInstance().getItemTemplateInfo(recipe.Id);
      return !piece || shown_.column(recipe, *piece) != shown_.menus[menu].shown;
    });
    return recipes;
  }

  // First what he can wear, and of that what he can forge; then what comes next. Red dots show what serves a pet.
  void refresh() override {
    const int hero = GetHeroProperty(HERO_LEVEL);
    worthForging_ = piecesWorthForging();
    const auto rank = [hero](const ForgeRecipe& recipe) {
      const int level = pieceOf(recipe).uselevel;
      const bool later = level > hero;
      const bool complete = !later && !recipe.material().empty() && hasMaterials(recipe);
      // The sort is ascending and false comes before true, hence the negations. For a hero of
      // level 30 the order is: level 30 complete, level 20 complete, level 30 incomplete, then
      // level 40 before level 50. Ties go to the higher quality and then to the higher Id. A
      // recipe without materials ranks as incomplete.
      return std::tuple(later, !complete, later ? level : -level, -recipe.quality, -recipe.Id);
    };
    std::vector<ForgeRecipe> recipes = recipesOf(menu_);
    std::ranges::sort(recipes, {}, rank);
    // The number of rows is taken here because the next line moves the recipes away.
    const float length = shown_.length(recipes.size());
    rows_.showAnew(std::move(recipes));
    elem<Scroll>("scroll").setContentSize(Size{elem("scroll").w(), length});
    // Dots are worked out for every tab and not just the open one, so each tab's recipes are
    // gathered anew. A tab already in looked_ skips that work.
    for (size_t menu = 0; menu < shown_.menus.size(); ++menu)
      elem<TabRow>("menu").setDot(
          int(menu), !looked_.contains(menu) && std::ranges::any_of(recipesOf(menu), [this](const ForgeRecipe& recipe) {
            return worthForging_.contains(recipe.Id);
          }));
  }

  static const ItemTemplate& pieceOf(const ForgeRecipe& recipe) {
    // Valid only for recipes that have come through recipesOf().
    return *ItemSystem::getInstance().getItemTemplateInfo(recipe.Id);
  }

  void fillRow(ElemList& elems, const ForgeRecipe& recipe) {
    const Own<Item> piece = ItemSystem::getInstance().preview(recipe.Id, recipe.quality);
    showForged(elems.get<ItemIcon>("icon"), elems.get("name"), *piece);
    elems.get("level").setTitle(Localize_cns("USE_LEVEL1") + ":" + std::to_string(piece->ref->uselevel));
    // The lock goes by recipe.level, while the label and the sorting use the uselevel of the
    // piece. At hero level 37 a piece with recipe level 35 and uselevel 40 can be forged, yet
    // stands among the later ones.
    const bool locked = recipe.level > GetHeroProperty(HERO_LEVEL);
    elems.get("lock").setTitle(locked ? Localize_cns("SKILL_LOCK", recipe.level) : Localize_cns("YI_JIE_SUO"));
    elems.get("lock").setTitleColour(colourNamed(locked ? "tomato" : "lime"));
    for (const char* control : {"icon", "make_btn"}) elems.get(control).setEnabled(!locked);
    const char* hint = hasMaterials(recipe) ? "" : "SKILL_HINT_NOT_ENOUGH_CAILIAO";
    // For a locked recipe the window's mode replaces the hint about materials, unless the mode is
    // TELLS_MATERIALS. A locked weapon thus shows neither mark nor hint, even when materials are
    // short.
    if (locked && shown_.locked != MakeList::TELLS_MATERIALS)
      hint = shown_.locked == MakeList::TELLS_LEVEL ? "TEAMSKILLHINT" : "";
    elems.get("mark").setVisible(*hint);
    elems.get("hint").setTitle(*hint ? Localize_cns(hint) : "");
    // The dot goes by Id alone, so recipes for the same piece in different qualities get it
    // together.
    showRedDot(elems.get("make_btn"), worthForging_.contains(recipe.Id));
  }

  const MakeList shown_;
  size_t menu_ = 0;
  std::set<size_t> looked_;     // tabs whose red dots are out by now
  int pet_ = 0;                 // for whom the player forges; 0: for the bag
  std::set<int> worthForging_;  // pieces that would serve somebody
  RecordList<ForgeRecipe> rows_;
};

// Takes every kind of piece and tells its two tabs apart by colour. They have no tips, so looked_
// stays empty here.
struct JipinMakeFrame final : MakeListWnd {
  JipinMakeFrame()
      : MakeListWnd({"", &qualityOf, {{"FUNTIPS_HIMI16", BLUE}, {"FUNTIPS_HIMI17", GOLD}}, MakeList::TELLS_LEVEL}) {}
  void onHide() override {
    GuideSystem::getInstance().leaveWaiting(FORGE_TIPS);  // he may save his silver
    MakeListWnd::onHide();
  }
};
REGISTER_WND(JipinMakeFrame);

// showForgeFor() opens tab 1 by its number, so the sword and shield entry has to stay second.
struct WeaponMakeFrame final : MakeListWnd {
  WeaponMakeFrame()
      : MakeListWnd({"WuQi",
                     &weaponOf,
                     {{"MAKE_MENU_TITLE1", ITEM_SUBTYPE_WEAPON_HALF_DAGGER, "duanjian"},
                      {"MAKE_MENU_TITLE2", ITEM_SUBTYPE_WEAPON_SWORD_SHIELD, "dunjian"},
                      {"MAKE_MENU_TITLE3", ITEM_SUBTYPE_WEAPON_DAGGER, "bishou"},
                      {"MAKE_MENU_TITLE4", ITEM_SUBTYPE_WEAPON_BLUNDERBUSS, "huotong"},
                      {"MAKE_MENU_TITLE5", ITEM_SUBTYPE_WEAPON_EVIL_WAND, "mozhang"},
                      {"MAKE_MENU_TITLE6", ITEM_SUBTYPE_WEAPON_HOLY_WAND, "shengzhang"}},
                     MakeList::TELLS_NOTHING}) {}
};
REGISTER_WND(WeaponMakeFrame);
// The menu number is passed on as it comes, since showAt() brings it into range.
const WayPage TO_WEAPONS("WeaponMakeFrame", [](int menu) { windowOf<WeaponMakeFrame>().showAt(menu); });

// The order of these tabs must match ARMOUR in showForgeFor(), which turns a slot into a tab by
// its position.
struct ArmorMakeFrame final : MakeListWnd {
  ArmorMakeFrame()
      : MakeListWnd({"FANGJU",
                     &typeOf,
                     {{"MAOZI", ITEM_TYPE_CAP, "maozi"},
                      {"YIFU", ITEM_TYPE_CLOTH, "hujia"},
                      {"XIEZI", ITEM_TYPE_SHOE, "xiezi"}},
                     MakeList::TELLS_MATERIALS,
                     &lengthOfFew}) {}
};
REGISTER_WND(ArmorMakeFrame);
const WayPage TO_ARMOUR("ArmorMakeFrame", [](int menu) { windowOf<ArmorMakeFrame>().showAt(menu); });

struct AccessoriesMakeFrame final : MakeListWnd {
  AccessoriesMakeFrame()
      : MakeListWnd(
            {"SHIPIN", &typeOf, {{"MIANJU", ITEM_TYPE_MASK, "mianju"}}, MakeList::TELLS_MATERIALS, &lengthOfFew}) {}
};
REGISTER_WND(AccessoriesMakeFrame);

}  // namespace

void showForgeFor(int pet, opItemType slot) {
  constexpr opItemType ARMOUR[] = {ITEM_TYPE_CAP, ITEM_TYPE_CLOTH, ITEM_TYPE_SHOE};  // as the tabs stand
  if (slot == ITEM_TYPE_WEAPON)
    return windowOf<WeaponMakeFrame>().showAt(1, pet);  // swords: those that can be forged first
  if (slot == ITEM_TYPE_MASK) return windowOf<AccessoriesMakeFrame>().showAt(0, pet);
  // A cloth slot gives tab 1. A slot that is not in ARMOUR gives 3, one past the end, which
  // showAt() clamps to the last tab.
  windowOf<ArmorMakeFrame>().showAt(int(std::ranges::find(ARMOUR, slot) - ARMOUR), pet);
}
