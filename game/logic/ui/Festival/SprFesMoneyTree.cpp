// Trees of red envelopes: one who has the seeds plants one for others, and everybody shakes it.

#include "game/logic/activity/Festival.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

using op = opSpringFestival;

const G2C_FESTIVAL_SPRING* festival() { return GetActivity<Festival>().getSpringFestivalInfo(); }
int seeds() { return ItemSystem::getInstance().ItemCount(op::moneyTree); }

// Plants the player's seeds for the whole server or for his legion. countSeeds() redraws what
// depends on the seeds and on the chosen box. refusal() decides both the grey button and the tip
// on a click, so the two follow the same rule. A planting is asked about first and sent on a yes.
struct SprFesMoneyTreeFrame final : SlideWnd {
  bool hasSubject() const override { return festival(); }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Modal, .size = {640, 800}});
    CreateElem({
        control<FestivalHost>("host", {20, 36, 600, 180}),
        panel("board", "tips", {20, 222, 600, 400}),
        richText("explanation", {24, 12, 552, 90}).in("board"),
        label("items", "ht_22_cc_stroke", {24, 106, 552, 36}).in("board"),
        label("value", "ht_22_cc_stroke", {24, 144, 552, 36}).in("board").colour("gold"),
        label("for", "ht_20_lc", {40, 194, 500, 34}).in("board").says("PLAYER_TYPE"),
        tab("target", &SprFesMoneyTreeFrame::countSeeds).in("board"),
        tickBox("server", {40, 232, 260, 44}).in("board").of("target").says("SERVER_PLAYER"),
        tickBox("legion", {310, 232, 260, 44}).in("board").of("target").says("LEGION_PLAYER"),
        button("plant", "anNiu15_default", {170, 296, 260, 84}, &SprFesMoneyTreeFrame::onClickPlant)
            .in("board")
            .says("SURE", "ht_28_cc_stroke"),
        label("time", "ht_18_lc", {24, 634, 490, 36}).colour("lime"),
        button("rule", "TKZTshuoMing", {24, 716, 50, 50}, &SprFesMoneyTreeFrame::onClickRule),
    });
    elem<FestivalHost>("host").say("bust_3095", "MONEY_TREE_TEXT");
    elem<RichDisplayer>("explanation").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("explanation"), Localize_cns("MONEY_TREE_TEXT8"), {.defalut_font = "ht_20_cc"});
    elem<CheckBox>("server").setChecked(true);
    whileShown(ITEM_UPDATE, &SprFesMoneyTreeFrame::countSeeds);
    whileShown(HERO_INFO_UPDATE, &SprFesMoneyTreeFrame::countSeeds);  // he may have joined a legion
  }

  void refresh() override {
    if (!festival()) return;
    countSeeds();
    elem("time").setTitle(Localize_cns("MONEY_TREE_RULE") + festivalTime(festival()->stime, festival()->etime));
  }

  // Runs on item and hero updates as well as on a new choice, without a test of festival(): it
  // reads the bag, and refusal() copes with null.
  void countSeeds() {
    elem("plant").setGrey(refusal());
    elem("items").setTitle(Localize_cns("MONEY_TREE_TEXT4", seeds()));
    elem("value").setTitle(Localize_cns("MONEY_TREE_TEXT5", seeds() * op::treeValue));
  }

  void closeWnd() override { slideBack(); }

  bool isForLegion() const { return elem<CheckBox>("legion").isChecked(); }
  // Gives the key of the text that says why he cannot plant, or null when he can. Seeds come
  // first: without one, the legion does not matter. With seeds, it is the choice of the legion
  // that can still refuse, for a hero whose legion name is empty.
  const char* refusal() const {
    if (!seeds()) return festival() ? "MONEY_TREE_TEXT7" : "RESULT_FESTIVAL_OVER";  // nothing brings any now
    return isForLegion() && GetHeroProperty(HERO_LEGION_NAME).empty() ? "MONEY_TREE_TEXT6" : nullptr;
  }
  void onClickPlant() {
    if (const char* why = refusal()) return tip(why);
    // Empty stands for the whole server. The name is taken now and copied into the answer, so a
    // legion changed during the question does not alter what is sent.
    const std::string legion = isForLegion() ? GetHeroProperty(HERO_LEGION_NAME) : "";
    // Tells the number of seeds and their worth together: 3 seeds show 3 and 3 * treeValue. The
    // request itself carries no number, just the legion.
    MsgSystem::AddDialogMsgList(
        {.msg = Localize_cns("MONEY_TREE_DIALOG_TEXT2", seeds(),
                             Localize_cns(isForLegion() ? "LEGION_PLAYER" : "SERVER_PLAYER"), seeds() * op::treeValue),
         .answer = {[legion](bool yes) {
                      if (yes) Send<C2G_FESTIVAL_PLANT_TREE>({legion});
                    },
                    this},
         .onDialogShow = {[](ConfirmFrame& question) {
           question.setOkText(Localize_cns("CONFIRM_INFO"));
           question.setCancelText(Localize_cns("CANCEL"));
         }}});
  }
  void onClickRule() { showRules("MoneyTreeRule"); }
};

// Shows one tree and lets the player shake it. shown keeps a copy of the tree on the screen, taken
// in refresh(), and onNews() compares it with the tree that the activity holds now.
struct SprFesMonTreeShakeFrame final : SlideWnd {
  bool hasSubject() const override { return tree(); }
  // Static, because the SHAKE offer asks for the tree without having a window.
  static const G2C_FESTIVAL_MONEY_TREE* tree() { return GetActivity<Festival>().getMoneyTreeInfo(); }

  void onLoad() override {
    buildDialog("", {600, 400}, {"SHAKE_MONEY_TREE", &SprFesMonTreeShakeFrame::onClickShake});
    CreateElem({
        label("planter", "ht_24_cc_stroke", {20, 28, 560, 40}).colour("gold"),
        richText("amount", {20, 74, 560, 50}),
        richText("words", {40, 134, 520, 80}),
        label("most", "ht_20_cc", {20, 224, 560, 34}),
    });
    for (const char* text : {"amount", "words"}) elem<RichDisplayer>(text).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"), Localize_cns("SHAKE_MONEY_TREE_TEXT2"), {.defalut_font = "ht_20_cc"});
    // Not refreshOn(): a refresh would write the new tree over shown, and onNews() could no longer
    // tell that it is another one.
    whileShown(FESTIVAL_UPDATE, &SprFesMonTreeShakeFrame::onNews);
  }
  // The popup is about one tree: when another one has come, that has a popup of its own.
  void onNews() {
    showButton();
    // Name and end together tell trees apart, so a second tree of the same planter with another
    // end closes the popup too. When the tree is gone, the popup stays open with a grey button.
    if (tree() && std::tie(tree()->playerName, tree()->end) != std::tie(shown.playerName, shown.end)) closeWnd();
  }
  void showButton() { elem("sure_btn").setGrey(!tree()); }  // he has shaken the last one: the server says so
  void refresh() override {
    showButton();
    if (!tree()) return;
    // A copy, since the activity's own message may change or go while the popup is open.
    shown = *tree();
    elem("planter").setTitle(Localize_cns("SHAKE_MONEY_TREE_TEXT1", tree()->playerName));
    AddRdContent(elem<RichDisplayer>("amount"), "#DA_DIAMOND " + std::to_string(tree()->totalGold),
                 {.defalut_font = "ht_28_cc_stroke"});
    elem("most").setTitle(Localize_cns("SHAKE_MONEY_TREE_TEXT3", tree()->totalGold));
  }
  void closeWnd() override { slideBack(); }
  void onClickShake() { Send<C2G_FESTIVAL_RED_ENVELOPE>(); }

  // Stays empty until a refresh finds a tree.
  G2C_FESTIVAL_MONEY_TREE shown;
};

bool isHeld() { return festival(); }

REGISTER_WND(SprFesMoneyTreeFrame);
REGISTER_WND(SprFesMonTreeShakeFrame);
const WayPage WAY("SprFesMoneyTreeFrame", [](int) {}, &isHeld);
// Goes away with the last seed, even while the festival lasts. It is due whenever it is open,
// since isDue says yes in any case.
const RegisterMapOffer PLANT({.key = "moneyTree",
                              .button = "moneyTree_push_bg",
                              .image = "festival_moneyTree",
                              .priority = 19,
                              .isOpen = [] { return festival() && seeds() > 0; },
                              .window = "SprFesMoneyTreeFrame",
                              .isDue = [] { return true; }});
const RegisterMapOffer SHAKE({.key = "shakeTree",
                              .button = "shakeTree_push_bg",
                              .image = "festival_shakenTree",
                              .priority = 22,
                              .isOpen = [] { return SprFesMonTreeShakeFrame::tree() != nullptr; },
                              .window = "SprFesMonTreeShakeFrame",
                              .isDue = [] { return true; }});

}  // namespace
