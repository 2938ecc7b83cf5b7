/*
 * Shows the spring equinox festival, with one way to the card game and one to exchange cloth for
 * kites. What it shows is derived anew from the festival's record and the bag at each refresh, so
 * nothing is stored in the window. The same checks grey the kite button, refuse a click and tell
 * the map whether something is due.
 */
#include "game/logic/activity/Festival.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Festival/ChunFenHouseFrame.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Null while the festival is not held; the helpers below lean on that.
const G2C_SPRING_EQUINOX* spring() { return GetActivity<Festival>().getSpringData(); }
// How much cloth the hero has, by his bag: the server counts it only when it tells of the festival. Of what lies in no
// bag it alone knows.
int cloth() {
  // Only the first entry of the staff is looked at. Without a festival or without an entry the
  // answer is 0.
  if (!spring() || spring()->staff.empty()) return 0;
  const auto& [entry, count, quality] = spring()->staff[0];
  const ItemSystem& items = ItemSystem::getInstance();
  return items.getItemTemplateInfo(entry) ? items.ItemCount(entry) : count;
}
// With a limit of 5 and 2 exchanges made, 3 are left.
int kitesLeft() { return spring() ? spring()->exchangeMax - spring()->exchangeTimes : 0; }

// Null means that nothing speaks against it. Missing cloth is named before the used up exchanges,
// and outside the festival cloth() is 0, so the first text is the answer then.
const char* refusal() { return !cloth() ? "CHUNFEN_TIPS18" : kitesLeft() <= 0 ? "CHUNFEN_TIPS19" : nullptr; }
bool canMakeKite() {  // of cloth that is not enough the server tells
  const auto recipes = festivalRecipes("spring");
  // Stricter than refusal: some cloth is enough to pass there, but here the first recipe must be
  // covered in full. No recipe at all also means no.
  return !refusal() && !recipes.empty() && !missingFor(recipes.front());
}

// The spring equinox: cloth is won at cards, and becomes kites.
struct ChunFenFrame final : BaseWnd {
  bool hasSubject() const override { return spring(); }

  void onLoad() override {
    buildScreen("", Layer::Modal);
    CreateElem({
        control<FestivalHost>("host", {20, 52, 600, 180}),
        panel("game", "tips", {20, 248, 600, 230}),
        richText("game_text", {24, 20, 552, 84}).in("game"),
        button("play", "anNiu15_default", {160, 118, 280, 88}, &ChunFenFrame::onClickPlay)
            .in("game")
            .says("CHUNFEN_TIPS3", "ht_28_cc_stroke"),
        picture("line", "tips_hengTiao", {30, 484, 580, 4}),
        panel("kites", "tips", {20, 494, 600, 316}),
        richText("kites_text", {24, 20, 552, 84}).in("kites"),
        button("make", "anNiu15_default", {160, 112, 280, 88}, &ChunFenFrame::onClickExchangeBtn)
            .in("kites")
            .says("YUANXIAO_TIPS3", "ht_28_cc_stroke"),
        label("left", "ht_20_cc_stroke", {24, 212, 552, 34}).in("kites").colour("gold"),
        richText("cloth", {24, 252, 552, 34}).in("kites"),
        label("time", "ht_18_lc", {24, 830, 490, 36}).colour("lime"),
        button("rule", "TKZTshuoMing", {24, 892, 50, 50}, &ChunFenFrame::onClickRule),
    });
    elem<FestivalHost>("host").say("bust_136", "YUANXIAO_TIPS2");
    for (const auto& [name, key] : {std::pair{"game_text", "CHUNFEN_TIPS2"}, {"kites_text", "YUANXIAO_TIPS1"}}) {
      elem<RichDisplayer>(name).setCentred(true, true);
      AddRdContent(elem<RichDisplayer>(name), Localize_cns(key), FONT);
    }
    elem<RichDisplayer>("cloth").setCentred(true, true);
    // Cloth can change with the bag, the exchanges and times with the festival's record, so both
    // events refresh the window.
    refreshOn(ITEM_UPDATE, FESTIVAL_UPDATE);
  }

  void refresh() override {
    // The record can go while the window is still open; what was written last then stays.
    if (!spring()) return;
    elem("make").setGrey(!canMakeKite());
    elem("time").setTitle(activityTime(spring()->sTime, spring()->eTime));
    elem("left").setTitle(
        Localize_cns("CHUNFEN_TIPS17", std::to_string(kitesLeft()) + "/" + std::to_string(spring()->exchangeMax)));
    AddRdContent(elem<RichDisplayer>("cloth"),
                 Localize_cns("CHUNFEN_TIPS6") + "#YXJ_CAILIAOICON01 X" + std::to_string(cloth()) + "#space", FONT);
  }

  void onClickPlay() { showChunFenHouseFrame(); }
  void onClickExchangeBtn() {
    // No current data but a stored end time means that the festival was held and has ended. This
    // has to be settled before refusal, which would otherwise complain of missing cloth.
    const bool isOver = !spring() && GetActivity<Festival>().spring.eTime;
    if (isOver) return Send<C2G_SPRING_EQUINOX_KITE_RES>();  // the server says so
    if (const char* why = refusal()) return tip(why);
    Send<C2G_SPRING_EQUINOX_KITE_RES>();
  }
  void onClickRule() { showRules("yuanxiaojie"); }

  static inline const FontRecord FONT{.defalut_font = "ht_20_cc", .default_color = "oldlace"};
};

bool isHeld() { return spring(); }
// Due when a kite can be made, or when a card game is left and its waiting time is over. The
// second half reads the record directly, so it may be asked only while the festival is held, which
// is what isOpen tells.
bool isDue() {
  return canMakeKite() || (spring()->cardTimes < spring()->cardMax &&
                           Festival::nextCardGame(*spring(), "cardNextTime") <= GetServerTime());
}

REGISTER_WND(ChunFenFrame);
const WayPage WAY("ChunFenFrame", [](int) {}, &isHeld);
const RegisterMapOffer OFFER({.key = "springEquinox",
                              .button = "spring_push_bg",
                              .image = "festival_spring",
                              .priority = 20,
                              .isOpen = &isHeld,
                              .window = "ChunFenFrame",
                              .isDue = &isDue});

}  // namespace
