/*
 * Trades collected items for fireworks, with a button for each of the first four recipes the
 * server sends. recipeAt() turns a button's place into a recipe, and refresh() and
 * onClickExchange() both go through it, so what is shown and what is sent mean the same place.
 * missingFor() decides whether a button is grey, what the player is told on a click, and whether
 * the map offer is due. Item and festival updates bring a new refresh.
 */
#include <algorithm>

#include "game/logic/activity/Festival.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The items shown as the player's stock, in this order. The held icons are laid out for four, so a
// fifth entry needs a fifth icon.
constexpr int HELD[] = {40309, 40310, 40311, 40312};
// Number of button places, in two columns: place 3 stands at 24 + 302 and 308 + 180, thus at 326,
// 488.
constexpr int EXCHANGES = 4;

const G2C_FESTIVAL_NEWYEAR* festival() { return GetActivity<Festival>().getNewYearInfo(); }

// Fireworks, made of what players find at the end of the year.
struct NewYearDayFrame final : BaseWnd {
  bool hasSubject() const override { return festival(); }

  void onLoad() override {
    buildScreen("", Layer::Modal);
    CreateElem({
        control<FestivalHost>("host", {20, 52, 600, 180}),
        panel("board", "zhiTiao", {12, 234, 616, 628}),
        richText("words", {40, 240, 560, 60}),
        button("btn", "anNiu7_default", {24, 308, 290, 170}, &NewYearDayFrame::onClickExchange)
            .repeated(EXCHANGES, 2, {302, 180}),
        // Beside the buttons, so that they keep their colours on a grey one.
        picture("btn_icon", "", {125, 314, 88, 88}).repeated(EXCHANGES, 2, {302, 180}).untouched(),
        label("btn_title", "ht_20_cc_stroke", {29, 402, 280, 34}).repeated(EXCHANGES, 2, {302, 180}).untouched(),
        richText("btn_cost", {29, 434, 280, 36}).repeated(EXCHANGES, 2, {302, 180}).untouched(),
        label("have", "ht_20_lc_stroke", {28, 678, 360, 30})
            .text(Localize_cns("YUANDAN_TIPS7") + Localize_cns("MAOHAO"))
            .colour("gold"),
        control<ItemIcon>("held", {30, 716, 92, 92}).repeated(4, 4, {104, 0}),
        button("rule", "TKZTshuoMing", {446, 734, 54, 54}, &NewYearDayFrame::onClickRule),
        label("time", "ht_18_lc", {28, 822, 490, 32}).colour("lime"),
    });
    elem<FestivalHost>("host").say("bust_3099", "YUANDAN_TIPS1");
    elem<RichDisplayer>("words").setCentred(true, true);
    for (int i = 0; i < EXCHANGES; ++i) elem<RichDisplayer>("btn_cost", i).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"), Localize_cns("YUANDAN_TIPS2"), {.defalut_font = "ht_20_cc"});
    refreshOn(ITEM_UPDATE, FESTIVAL_UPDATE);
  }

  // The cast to size_t turns a negative place into a huge one, so one test covers both ends. The
  // pointer leads into the activity's own list, so use it at once and do not keep it. Unlike
  // festival(), the list can be read without a null test.
  static const FestivalRecipe* recipeAt(int place) {  // nothing: the server has left it empty
    const auto& recipes = GetActivity<Festival>().newYear.changeConfig;
    return size_t(place) < recipes.size() && recipes[size_t(place)].get.entry ? &recipes[size_t(place)] : nullptr;
  }

  void refresh() override {
    if (!festival()) return;
    elem("time").setVisible(festival()->stime);  // not every server tells it
    elem("time").setTitle(Localize_cns("YUANDAN_TIPS10",
                                       Localize_cns("YUANDAN_TIPS8", partsOf(festival()->stime, "Ymd")),
                                       Localize_cns("YUANDAN_TIPS9", partsOf(festival()->etime, "YmdHM"))));
    static const std::map<int, std::pair<const char*, const char*>> KINDS{{40305, {"YUANDAN_TIPS3", "yd_yanhuaicon1"}},
                                                                          {40306, {"YUANDAN_TIPS4", "yd_yanhuaicon2"}},
                                                                          {40307, {"YUANDAN_TIPS5", "yd_yanhuaicon3"}},
                                                                          {40308, {"YUANDAN_TIPS6", "yd_yanhuaicon4"}}};
    for (int i = 0; i < EXCHANGES; ++i) {
      const FestivalRecipe* recipe = recipeAt(i);
      // Enabled but grey when something is missing, so that a click can still tell what. An empty
      // place is disabled.
      elem("btn", i).setEnabled(recipe);
      elem("btn", i).setGrey(recipe && missingFor(*recipe));
      // An entry outside KINDS still gets its cost and can be clicked; title and icon are set for
      // known entries alone.
      const auto* kind = recipe ? valueAt(KINDS, recipe->get.entry) : nullptr;
      if (recipe) showCost(i, *recipe);
      if (!kind) continue;
      elem("btn_title", i).setTitle(Localize_cns(kind->first, recipe->get.count));
      elem("btn_icon", i).setImage(kind->second);
    }
    for (size_t i = 0; i < std::size(HELD); ++i) {
      elem<ItemIcon>("held", i).clear(GetItemImageNameByEntryId(HELD[i]));
      // Copies the entry, because i is gone by the time the icon is tapped.
      elem<ItemIcon>("held", i).onTap({[entry = HELD[i]](Point at) { showItemHint(entry, at); }});
      elem<ItemIcon>("held", i).setCount(std::to_string(ItemSystem::getInstance().ItemCount(HELD[i])));
    }
  }

  void showCost(int place, const FestivalRecipe& recipe) {
    AddRdContent(elem<RichDisplayer>("btn_cost", place), festivalCost(recipe.need, "NEWYEAR_"),
                 {.defalut_font = "ht_20_cc_stroke", .default_color = "white"});
  }

  void onClickExchange(const GuiArgs& args) {
    // Too quick a repeat ends here, before anything is looked up or sent.
    if (!clicks.pass()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    const FestivalRecipe* recipe = recipeAt(args.index);
    if (!recipe) return;
    // Null both when nothing is missing and when the festival is gone; either way the request goes
    // out.
    if (const Prize* lacks = festival() ? missingFor(*recipe) : nullptr)  // else the server says that it is over
      return tip("YUANDAN_TIPS11", ItemSystem::getInstance().getItemName(lacks->entry), lacks->count);
    // Places count from 0 here and from 1 in the request: the fourth button sends 4.
    Send<C2G_FESTIVAL_NEWYEAR_EXCHANGE>({args.index + 1});
  }
  void onClickRule() { showRules("NewYearDay"); }

  // Shared by the four buttons, so a click on one also holds back a quick click on another.
  ClickGuard clicks{*this, 500};
};

bool isHeld() { return festival(); }
// The test of get.entry keeps an empty place from passing for one the player can pay. festival()
// must not be null, which isHeld() tells.
bool isDue() {
  return std::ranges::any_of(festival()->changeConfig,
                             [](const FestivalRecipe& recipe) { return recipe.get.entry && !missingFor(recipe); });
}

REGISTER_WND(NewYearDayFrame);
const WayPage WAY("NewYearDayFrame", [](int) {}, &isHeld);
const RegisterMapOffer OFFER({.key = "newYear",
                              .button = "newYear_push_bg",
                              .image = "festival_fireworks",
                              .priority = 21,
                              .isOpen = &isHeld,
                              .window = "NewYearDayFrame",
                              .isDue = &isDue});

}  // namespace
