/*
 * Shows what the next node of the circle costs in items and coins, with the chance of success, and
 * sends the request to raise it. The caller hands over the node's number, while the costs are read
 * afresh from the circle's next level at each redraw. Changes to the hero, his items or the
 * activities redraw the window. One test, refusal, both greys the button and answers a click, so
 * the two agree. The result comes back as an update, on which the window redraws or closes.
 */
#include "game/logic/ui/Sacrifice/OnSacrificeFrame.h"

#include "game/logic/activity/ActivityState.h"
#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/equip/SacrificeCircle.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Prize.h"

namespace {

constexpr int CELLS = 3;

// What the next node of the circle takes, and how likely it is to rise.
struct OnSacrificeFrame final : SlideWnd {
  void setPriceData(int index) {
    // Kept so that onUpdate can tell whether the circle has moved on to another node.
    node = index;
    showWnd();
  }
  // Null means there is no further level and so nothing to pay for.
  bool hasSubject() const override { return SacrificeCircle::nextLevel(); }

  void onLoad() override {
    buildDialog("", {600, 490});
    elem("close_btn").setPos(477, elem("close_btn").y());
    CreateElem({
        richText("owned", {40, 22, 520, 34}),
        label("items_title", "ht_22_cc_stroke", {20, 56, 560, 34}).says("SACRIFICE6").colour("gold"),
        panel("cell", "kuang_1", {92, 92, 104, 104}).repeated(CELLS, CELLS, {156, 0}),
        control<ItemIcon>("item", {6, 6, 92, 92}).in("cell").on(MOUSE_UP, &OnSacrificeFrame::onOpenTips),
        label("need", "ht_20_cc", {-30, 102, 152, 30}).in("item").untouched(),
        picture("mark", "", {98, 34, 24, 24}).in("item").untouched(),
        richText("price", {40, 240, 520, 34}),
        label("rate", "ht_22_cc_stroke", {20, 276, 560, 34}).colour("lime"),
        richText("note", {40, 316, 520, 56}),
        button("sure_btn", "anNiu2_default", {185, 388, 230, 84}, &OnSacrificeFrame::onClickSacrifice)
            .says("SACRIFICE5", "ht_24_cc_stroke_saddlebrown"),
    });
    for (int i = 0; i < CELLS; ++i) elem<ItemIcon>("item", i).isFramed = false;
    for (const char* line : {"owned", "price", "note"}) elem<RichDisplayer>(line).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("note"), Localize_cns("SACRIFICE4"),
                 {.defalut_font = "ht_20_cc", .default_color = "orange"});
    refreshOn(HERO_INFO_UPDATE, ITEM_UPDATE, PUSH_ACTIVITY_REFRESH);  // nobody pays by numbers of before
    whileShown(SACRIFICE_UPDATE, &OnSacrificeFrame::onUpdate);
    // A broadcast touches the rate alone, so the rest is not redrawn.
    whileShown(GAME_SERVER_EVENT_BROADCAST, &OnSacrificeFrame::refreshSuccessRate);
  }

  // Nothing else tells whether the better rate is on.
  void askServer() override { Send<C2G_ACTIVITY_TIME_INFO>({{opActiitiesIndex::Sacrifice}}); }

  // Follows the pointer untested, so a next level has to exist; refresh makes sure with hasSubject
  // before its first use.
  static const SacrificeConfig& row() { return *SacrificeCircle::nextLevel(); }

  void refresh() override {
    if (!hasSubject()) return hideWnd();
    AddRdContent(elem<RichDisplayer>("owned"), Localize_cns("I_HAVE_TITLE") + " " + purseText(COINS));
    AddRdContent(elem<RichDisplayer>("price"), Localize_cns("SACRIFICE7") + " " + priceText({{COINS, row().funds}}));
    const std::vector<Prize> items = row().item;
    for (size_t i = 0; i < CELLS; ++i) {
      // A level may ask for fewer items than there are cells; the icons left over are hidden along
      // with the parts inside them.
      elem("item", i).setVisible(i < items.size());
      if (i >= items.size()) continue;
      const int held = ItemSystem::getInstance().ItemCount(items[i].entry);
      elem<ItemIcon>("item", i).show(items[i].entry);
      // With 3 held of 5 the cell reads 3/5 and gets tanHao; from 5 on it gets gou_xiao.
      elem("need", i).setTitle(format("%d/%d", held, items[i].count));
      elem("mark", i).setImage(held >= items[i].count ? "gou_xiao" : "tanHao");
    }
    elem("sure_btn").setGrey(refusal());
    refreshSuccessRate();
  }

  // Once its node is raised there is nothing left to pay here: the circle shows what it has brought.
  void onUpdate() { SacrificeCircle::getInstance().next() == node ? refresh() : hideWnd(); }

  void refreshSuccessRate() {
    const int base = row().successRate(SacrificeCircle::getInstance().bonus(), Workshop::isWeek("FZJL"));
    // The addition stands apart from the base: 40 with an increase of 10 reads :40%+10%. Outside
    // the activity, or with an increase of 0, it reads :40%.
    const bool more = isPlayActivityBegin(opActiitiesIndex::Sacrifice) && row().activityIncrease;
    elem("rate").setTitle(Localize_cns("SUCCESS_RATE") + format(":%d%%", base) +
                          (more ? format("+%d%%", row().activityIncrease) : ""));
  }

  static const char* refusal() {  // nothing while he can pay it
    // Items come before coins, so whoever lacks both is told of the items.
    if (!isCovered(row().item)) return "SKILL_HINT_NOT_ENOUGH_CAILIAO";
    return row().funds > GetHeroProperty(HERO_COINS) ? "TEAMSKILL_HIMI3" : nullptr;
  }
  void onClickSacrifice() {
    if (const char* why = refusal()) return tip(why);
    // The same message that TeamSkillFrame sends, here with a node's number in place of a skill's
    // field. Nothing is taken off locally; the update from the server brings the new state.
    Send<C2G_LEARN_EQUIP_ENCHANT>({node});
  }

  void onOpenTips(const GuiArgs& args) {
    const auto number = size_t(args.index);
    const std::vector<Prize> items = row().item;
    // Leads on only for an item that is still short. A cell without an item, or one with enough,
    // does nothing.
    if (number >= items.size() || ItemSystem::getInstance().ItemCount(items[number].entry) >= items[number].count)
      return;
    showHowToGet(items[number].entry);
    hideWnd();
  }

  int node = 0;
};

REGISTER_WND(OnSacrificeFrame);

}  // namespace

void showOnSacrificeFrame(int node) { windowOf<OnSacrificeFrame>().setPriceData(node); }
