/*
 * Lets players exchange Christmas finds for snowballs, and snowballs for a snowman. The recipes
 * come from the festival's record; refresh writes them on five buttons and greys those for which
 * something is missing, and a click sends the number of the recipe to the server. While the window
 * is shown it plays its own music. The map offer at the end uses the same recipes to tell whether
 * a snowman is within reach.
 */
#include <algorithm>
#include <map>

#include "game/logic/activity/Festival.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

constexpr int SNOWFLAKE = 40298, HOLLY = 40299, WHITE_SNOWBALL = 40300, PINK_SNOWBALL = 40301, SNOWMAN = 40302;
constexpr int HELD[] = {SNOWFLAKE, HOLLY, WHITE_SNOWBALL, PINK_SNOWBALL};
// Four small buttons and the snowman, which is the last recipe, at index 4.
constexpr size_t RECIPES = 5;
constexpr auto MUSIC = "J1";

bool isHeld() { return GetActivity<Festival>().getChristmasInfo(); }
// Reads the stored record and not getChristmasInfo, so make still finds its recipe when isHeld is
// false and can leave the answer to the server. A number beyond the list gives null.
const FestivalRecipe* recipe(size_t number) {
  const auto& recipes = GetActivity<Festival>().christmas.data;
  return number < recipes.size() ? &recipes[number] : nullptr;
}

// Snowballs and a snowman, made of what players find at Christmas.
struct ChristmasDayFrame final : BaseWnd {
  bool hasSubject() const override { return isHeld(); }

  void onLoad() override {
    buildScreen("", Layer::Modal);
    CreateElem({
        control<FestivalHost>("host", {20, 52, 600, 180}),
        panel("banner_bg", "zhiTiao", {30, 236, 580, 60}),
        richText("banner", {40, 240, 560, 52}),
        button("btn", "anNiu7_default", {24, 312, 290, 116}, &ChristmasDayFrame::onClickButton)
            .repeated(4, 2, {302, 128}),
        richText("btn_text", {34, 322, 270, 96}).repeated(4, 2, {302, 128}).untouched(),
        button("btn5", "anNiu15_default", {24, 568, 592, 126}, &ChristmasDayFrame::onMakeSnowman),
        picture("snowman", "shengDan_xueRen", {54, 576, 100, 108}).untouched(),
        label("btn5_text", "ht_28_cc_stroke", {154, 582, 440, 46}).untouched(),
        richText("btn5_cost", {154, 632, 440, 44}).untouched(),
        label("have", "ht_20_lc_stroke", {28, 708, 360, 30}).says("CURRENT_YOU_HAVE").colour("gold"),
        control<ItemIcon>("held", {30, 746, 80, 80}).repeated(4, 4, {98, 0}),
        button("rule", "TKZTshuoMing", {440, 760, 54, 54}, &ChristmasDayFrame::onClickRule),
        label("time", "ht_18_lc", {24, 876, 490, 40}).colour("lime"),
    });
    elem<FestivalHost>("host").say("shengDan_xueRen", "CHRISTMASDAY_DIALOG_TEXT");
    for (const char* text : {"banner", "btn5_cost"}) elem<RichDisplayer>(text).setCentred(true, true);
    for (int i = 0; i < 4; ++i) elem<RichDisplayer>("btn_text", i).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("banner"), Localize_cns("CHRISTMASDAY_TOP_TEXT"), FONT);
    // The bag decides both the counts and which buttons are grey, so each change of items
    // refreshes the window.
    refreshOn(ITEM_UPDATE);
  }

  void onShow() override {
    // The name must be taken before the window's own music starts, or onHide would have nothing
    // else to go back to.
    saveMusicName = GameSound::getCurMusicName();
    GameSound::playMusic(MUSIC);
    BaseWnd::onShow();
  }
  // A battle that has begun meanwhile keeps its own music. Else the music from before comes back, and goes on and on,
  // or the map would fall silent.
  void onHide() override {
    if (GameSound::getCurMusicName() == MUSIC)
      saveMusicName.empty() ? GameSound::stopMusic() : GameSound::playMusic(saveMusicName);
    BaseWnd::onHide();
  }

  void refresh() override {
    const auto* info = GetActivity<Festival>().getChristmasInfo();
    if (!info || info->data.empty()) return;
    // A recipe that the server did not send is skipped, and its button keeps the state it had.
    for (size_t i = 0; i < RECIPES; ++i)
      if (const FestivalRecipe* what = recipe(i)) {
        say(i, *what);
        // Button names count from 1 and recipes from 0: recipe 4 belongs to btn5. The pointer to
        // the first missing item serves as a yes or no.
        elem("btn" + std::to_string(i + 1)).setGrey(missingFor(*what));
      }
    for (size_t i = 0; i < std::size(HELD); ++i) {
      elem<ItemIcon>("held", i).show(HELD[i]);
      elem<ItemIcon>("held", i).setCount(std::to_string(ItemSystem::getInstance().ItemCount(HELD[i])));
    }
    elem("time").setTitle(festivalTime(info->stime, info->etime));
  }

  void say(size_t button, const FestivalRecipe& recipe) {
    static const std::map<int, const char*> TEXTS{{WHITE_SNOWBALL, "NUM_OF_WHITE_SNOWBALL"},
                                                  {PINK_SNOWBALL, "NUM_OF_PINK_SNOWBALL"},
                                                  {SNOWMAN, "I_WANT_TO_MAKE_SNOWMAN"}};
    // The text is chosen by what the recipe yields, not by the button. A yield without a text here
    // leaves the button unwritten.
    const auto* key = valueAt(TEXTS, recipe.get.entry);
    if (!key) return;
    const std::string text = Localize_cns(*key, recipe.get.count), cost = festivalCost(recipe.need, "CHRISTMAS_");
    // The snowman has a title and a cost line of its own. The four others put both into one text,
    // with a line break between them.
    const bool isSnowman = button + 1 == RECIPES;
    if (!isSnowman) return AddRdContent(elem<RichDisplayer>("btn_text", button), text + "#br" + cost, FONT);
    elem("btn5_text").setTitle(text);
    AddRdContent(elem<RichDisplayer>("btn5_cost"), cost, FONT);
  }

  void onClickButton(const GuiArgs& args) { make(size_t(args.index)); }
  void onMakeSnowman() { make(RECIPES - 1); }
  void make(size_t button) {
    // Asked before anything else, so a click that comes too soon neither looks at the bag nor
    // sends a second order.
    if (!clicks.pass()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    const FestivalRecipe* what = recipe(button);
    if (!what) return;
    if (const Prize* lacks = isHeld() ? missingFor(*what) : nullptr)  // else the server says that it is over
      return tip("NOT_ENOUGH_MAKE_FAILED", ItemSystem::getInstance().getItemName(lacks->entry));
    // The server counts recipes from 1, so the first button sends 1 and the snowman sends 5.
    Send<C2G_FESTIVAL_CHRISTMAS_EXCHANGE>({int32_t(button) + 1});
  }
  void onClickRule() { showRules("ChristmasDay"); }

  static inline const FontRecord FONT{.defalut_font = "ht_20_cc_stroke", .default_color = "white"};
  ClickGuard clicks{*this, 500};
  std::string saveMusicName;  // what played before
};

// True also when the player has to make the snowballs first.
bool canMakeSnowman() {
  const FestivalRecipe* snowman = recipe(RECIPES - 1);
  if (!snowman) return false;
  // Materials are summed over all missing balls, because two kinds may need the same one. If two
  // white balls are lacking at 3 snowflakes each and one pink ball at 2, the bag must hold 2 * 3 +
  // 1 * 2 = 8 snowflakes.
  std::map<int, int> takes;
  for (const Prize& ball : snowman->need) {
    const int lacks = ball.count - ItemSystem::getInstance().ItemCount(ball.entry);
    // Balls that are already in the bag need no material. If none is lacking, takes stays empty
    // and the answer is true.
    if (lacks <= 0) continue;
    const auto& recipes = GetActivity<Festival>().getChristmasInfo()->data;
    // Only a recipe that yields a single ball will do, since its cost is multiplied by the number
    // lacking. Without such a recipe the snowman counts as out of reach.
    const auto one = std::ranges::find_if(
        recipes, [&](const FestivalRecipe& each) { return each.get.entry == ball.entry && each.get.count == 1; });
    if (one == recipes.end()) return false;
    for (const Prize& each : one->need) takes[each.entry] += each.count * lacks;
  }
  return std::ranges::all_of(
      takes, [](const auto& each) { return ItemSystem::getInstance().ItemCount(each.first) >= each.second; });
}

REGISTER_WND(ChristmasDayFrame);
const WayPage WAY("ChristmasDayFrame", [](int) {}, &isHeld);
// The offer is open as long as the festival is held, and due once the bag is enough for a snowman,
// with or without making balls first.
const RegisterMapOffer OFFER({.key = "christmas",
                              .button = "christmas_push_bg",
                              .image = "festival_christmas",
                              .priority = 20,
                              .isOpen = &isHeld,
                              .window = "ChristmasDayFrame",
                              .isDue = [] { return canMakeSnowman(); }});

}  // namespace
