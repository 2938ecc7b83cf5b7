/*
 * Lets the player send mooncakes in fixed portions and shows what each portion brings back.
 * refresh() copies the server's options into info, sorted by their index, and fills the buttons,
 * their texts and their gifts from that copy. onClickSend() looks the touched button up in the
 * same copy and sends the option's own index, so the order on the screen may differ from the
 * server's. The map offer at the end shares some of the helpers above the window.
 */
#include <algorithm>

#include "game/logic/activity/Festival.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr ConfirmFrom SEND_MOONCAKE{"SEND_MOONCAKE"};
constexpr int OPTIONS = 6;

// An entry missing here leaves its button without text, though a touch still sends that option.
const std::map<int, const char*> CAKES{{40180, "#HUANG_YUE_BING"}, {40181, "#BING_PI_YUE_BING"}};

// May be null. isInVain(), giftFor() and hasCakes() use it unchecked and rely on the caller to
// have asked first.
const G2C_FESTIVAL_MIDAUTUMN* festival() { return GetActivity<Festival>().getMidAutumnInfo(); }
bool holds(const G2C_FESTIVAL_MIDAUTUMN::Option& option) {
  return ItemSystem::getInstance().ItemCount(option.entry) >= option.count;
}

// None counts any more, as the server will say. Whoever has more than he would send is asked first.
bool isInVain(const G2C_FESTIVAL_MIDAUTUMN::Option& option) {
  // With 20 of 20 counted and an option of 5, a bag of 5 makes the button grey, while a bag of 8
  // leaves it lit and onClickSend() asks instead.
  return festival()->myCount >= festival()->maxCount &&
         ItemSystem::getInstance().ItemCount(option.entry) == option.count;
}

// What those that still count bring. Another server may take other numbers of cakes: nobody knows for what.
std::string giftFor(const G2C_FESTIVAL_MIDAUTUMN::Option& option) {
  // Zero or less once the limit is reached; the test counted > 0 then keeps every recipe out and
  // the gift stays empty. With 18 of 20 counted, an option of 5 counts for 2, and the recipe that
  // takes 5 is asked what 2 bring.
  const int counted = std::min(option.count, festival()->maxCount - festival()->myCount);
  for (const FestivalRecipe& recipe : festivalRecipes("midAutumn"))
    if (counted > 0 && recipe.need.at(0).entry == option.entry && recipe.need[0].count == option.count)
      return thingsText({recipe.getFor(counted)});
  return "";
}

// Mooncakes for somebody who lives far away, on the moon.
struct MidAutumnFestivalFrame final : SlideWnd {
  bool hasSubject() const override { return festival(); }

  void onLoad() override {
    buildScreen("", Layer::Top);
    CreateElem({
        control<FestivalHost>("host", {20, 52, 600, 180}),
        panel("board", "tips", {20, 240, 600, 620}),
        richText("question", {24, 16, 552, 64}).in("board"),
        panel("banner", "zhiTiao", {40, 86, 520, 44}).in("board"),
        label("banner_text", "ht_20_cc_stroke", {40, 86, 520, 44})
            .in("board")
            .says("HOW_MUCH_MOONCAKE_WILL_YOU_SEND_ME")
            .colour("gold"),
        button("btn", "anNiu15_default", {60, 150, 480, 62}, &MidAutumnFestivalFrame::onClickSend)
            .in("board")
            .repeated(OPTIONS, 1, {0, 66}),
        richText("btn_text", {70, 156, 460, 50}).in("board").repeated(OPTIONS, 1, {0, 66}).untouched(),
        label("brings", "ht_18_rc_stroke", {372, 154, 150, 50})
            .in("board")
            .repeated(OPTIONS, 1, {0, 66})
            .fits()
            .untouched()
            .colour("gold"),
        panel("strip", "zhiTiao", {16, 558, 568, 46}).in("board"),
        richText("count", {12, 6, 544, 34}).in("strip"),
        label("time", "ht_18_lc", {28, 864, 490, 32}).colour("lime"),
        button("rule", "TKZTshuoMing", {24, 896, 50, 50}, &MidAutumnFestivalFrame::onClickRule),
    });
    elem<FestivalHost>("host").say("bust_3097", "YOU_CAN_GET_GIFT");
    for (const char* text : {"question", "count"}) elem<RichDisplayer>(text).setCentred(true, true);
    for (int i = 0; i < OPTIONS; ++i) elem<RichDisplayer>("btn_text", i).setCentred(true, true);
    refreshOn(ITEM_UPDATE, FESTIVAL_UPDATE);
  }

  void refresh() override {
    if (!festival()) return;
    for (int i = 0; i < OPTIONS; ++i)
      for (const char* part : {"btn", "btn_text", "brings"})
        elem(part, i).setVisible(size_t(i) < festival()->info.size());
    // Binds by position: the five names must follow the order in which the message declares its
    // fields.
    const auto& [unsorted, all, own, most, end] = *festival();
    info = unsorted;
    std::ranges::sort(info, {}, &G2C_FESTIVAL_MIDAUTUMN::Option::index);
    AddRdContent(elem<RichDisplayer>("question"), Localize_cns("THE_MOONCAKE_IS_HERE", most), FONT);
    AddRdContent(elem<RichDisplayer>("count"), Localize_cns("MOON_CAKE_COUNT", own, most, all), FONT);
    elem("time").setTitle(end ? Localize_cns("ACTIVITY_FINISH_TIME", momentOf(end)) : "");
    for (size_t i = 0; i < info.size() && i < OPTIONS; ++i) {
      elem("btn", i).setGrey(!holds(info[i]) || isInVain(info[i]));
      const auto* icon = valueAt(CAKES, info[i].entry);
      const std::string send = icon ? Localize_cns("SEND_MOONCAKE", info[i].count) + *icon : "";
      // Red means too few cakes. A button that is grey just because nothing counts any more keeps
      // its white text.
      AddRdContent(elem<RichDisplayer>("btn_text", i), send,
                   {.defalut_font = FONT.defalut_font, .default_color = holds(info[i]) ? FONT.default_color : "red"});
      elem("brings", i).setTitle(giftFor(info[i]));
    }
  }

  // Sends what the touched button says, whatever numbers the server has left out.
  void onClickSend(const GuiArgs& args) {
    if (size_t(args.index) >= info.size()) return;
    const G2C_FESTIVAL_MIDAUTUMN::Option* option = &info[size_t(args.index)];
    // Copies the index, because a refresh during the question replaces info, and option would then
    // no longer point to the touched one.
    const auto send = [index = option->index] { Send<C2G_FESTIVAL_MIDAUTUMN_EXCHANGE>({index}); };
    // Asks when a part of the cakes would not count: 18 + 5 is over 20, 15 + 5 is not. If the bag
    // holds no more than the option takes, there is no question and the request goes out at once.
    if (festival() && festival()->myCount + option->count > festival()->maxCount &&
        ItemSystem::getInstance().ItemCount(option->entry) > option->count)
      return ask(Localize_cns("CONFIRM_SEND_MOONCAKE"), SEND_MOONCAKE, {send, this});
    send();
  }
  void onClickRule() { showRules("MidAutumn_festival"); }

  static inline const FontRecord FONT{.defalut_font = "ht_22_cc_stroke", .default_color = "white"};
  std::vector<G2C_FESTIVAL_MIDAUTUMN::Option> info;  // in the order of its buttons
};

bool isHeld() { return festival(); }
// Due while a cake still counts and some option can be paid. isHeld() has to be true first, as
// festival() is read unchecked.
bool hasCakes() { return festival()->myCount < festival()->maxCount && std::ranges::any_of(festival()->info, &holds); }

REGISTER_WND(MidAutumnFestivalFrame);
const WayPage WAY("MidAutumnFestivalFrame", [](int) {}, &isHeld);
const RegisterMapOffer OFFER({.key = "midAutumn",
                              .button = "midAutumn_push_bg",
                              .image = "festival_moon",
                              .priority = 20,
                              .isOpen = &isHeld,
                              .window = "MidAutumnFestivalFrame",
                              .isDue = &hasCakes});

}  // namespace
