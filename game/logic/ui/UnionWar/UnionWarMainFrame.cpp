/*
 * Draws the battle screen over the map: room, scores, running buff, rest time and the tools that
 * help in the fight. Server events run refresh, which redraws it all, while a clock calls timeTick
 * between them so that the countdowns move without a message. Everything is read from war(), which
 * is either the home war or the one across servers, and that choice also decides how tools are
 * counted and used. Taps go back as requests, and the screen changes when the state does.
 */
#include "game/logic/club/ClubSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/UnionWar/UnionWnd.h"
#include "game/logic/ui/kit/Drawer.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/NearbyPlayers.h"
#include "game/logic/ui/kit/NeedsPet.h"
#include "game/logic/ui/kit/SidesBoard.h"

namespace {

constexpr float ICON = 84, SLOT = 110, TIP = 195;
constexpr const char* ANY_TOOL = "item_90031";  // for one without a picture

// The battle for the flags, over its map: how it stands, what helps there, and how long the hero has to rest.
struct UnionWarMainFrame final : UnionWnd<HudWnd> {
  // The refresh methods and buff() read war().war without a check, so they rely on the state being
  // there as long as the hero is inside.
  bool hasSubject() const override { return war().isInside(); }

  void onLoad() override {
    buildHud({
        panel("title_bg", "heiDi", {0, 70, 640, 46}),  // below the hero's own belongings
        label("title", "ht_22_cc_stroke", {0, 70, 640, 46}).colour("gold").untouched(),
        panel("buff", "heiDi", {8, 808, 276, 48}),
        button("buff_icon", "", {6, 3, 42, 42}).in("buff").on(LONG_PRESS, &UnionWarMainFrame::onBuff),
        label("buff_text", "ht_18_lc_stroke", {56, 4, 214, 40}).in("buff").colour("lime").untouched(),
        control<SidesBoard>("board", {0, 860, 640, 100}),
        area("rest", {0, 0, 640, 960}).filled({0, 0, 0, 130}),
        label("rest_text", "ht_32_cc_stroke", {20, 450, 600, 60}).in("rest").colour("gold"),
        button("leave_btn", "anNiuFanHui_default", {552, 175, 80, 80}, &UnionWarMainFrame::onLeave),
        button("menu_btn", "anNiu2_default", {516, 368, 120, 46}, &UnionWarMainFrame::onMenu)
            .says("UNION_WAR_BUTTON7", "ht_18_cc_stroke"),
        button("items_btn", "anNiu2_default", {516, 422, 120, 46}, &UnionWarMainFrame::onItems)
            .says("UNION_WAR_BUTTON8", "ht_18_cc_stroke"),
        panel("menu", "tips", {0, 584, 640, 84}),
        button("lineup", "anNiu7_default", {30, 12, 180, 60}, &UnionWarMainFrame::onLineup)
            .in("menu")
            .says("BUTTON_TITIL_ZHENXING"),
        button("flags", "anNiu7_default", {230, 12, 180, 60}, &UnionWarMainFrame::onFlags)
            .in("menu")
            .says("UNION_WAR_BUTTON6"),
        button("scores", "anNiu7_default", {430, 12, 180, 60}, &UnionWarMainFrame::onScores)
            .in("menu")
            .says("LEGION_WARFARE_CONTENT13"),
        panel("items", "tips", {0, 674, 640, 130}),
        scroll("items_scroll", {10, 6, 620, 118}).in("items"),
        panel("tip", "tongYong_tipsbg", {0, 0, TIP, 98}).untouched(),
        richText("tip_text", {12, 24, TIP - 24, 50}).in("tip").untouched(),
    });
    elem("tip").setVisible(false);
    elem("rest").setTouches(TOUCH_ALL);  // nobody walks or fights while he rests
    elem("buff_icon").setTouches(TOUCH_ALL);
    elem<Scroll>("items_scroll").setBar("");
    tools.create(elem<Scroll>("items_scroll"), {.row = {SLOT, SLOT}, .gap = 0, .across = true},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, SLOT, SLOT}),
                     button("icon", "", {13, 2, 84, 85}),
                     area("shade", {13, 2, ICON, ICON}).filled({0, 0, 0, 140}).untouched(),
                     label("seconds", "ht_24_cc_stroke", {13, 20, ICON, 44}).untouched(),
                     label("count", "ht_18_cc_stroke", {70, 2, 38, 26}).onPanel("heiDi").colour("gold").untouched(),
                     label("name", "ht_16_cc_stroke", {4, 84, SLOT - 8, 26}).fits().untouched(),
                 },
                 {&UnionWarMainFrame::showTool, this});
    tools.on("icon", {&UnionWarMainFrame::onTool, this}, CLICK);
    // The ground and the icon both answer a long press, so that a finger beside the picture works
    // too. The box is centred on the finger: at x 300 it starts at 300 - 97.5 = 202.5, and
    // explain() keeps it on the screen.
    for (const char* part : {"bg", "icon"})
      tools.on(
          part,
          {[this](const UnionWarItemConfig& tool) { explain(tool, tools.touchedAt().x - TIP / 2, elem("items").y()); },
           this},
          LONG_PRESS);
    menu.create(elem("menu"));
    items.create(elem("items"));
    for (const char* part : {"title_bg", "title"}) moveWithNotice(elem(part), -15);  // news cover the hero's belongings
    moveWithNotice(elem("leave_btn"), 50);
    nearby = make<NearbyPlayers>(*mRootFrame, &NearbyPlayers::onMap,  // below the buttons, which stay in reach
                                 NearbyPlayers::Places{{395, 510}, {516, 316}, 450, 640});
    refreshOn(UNION_WAR, ITEM_UPDATE, HERO_INFO_UPDATE);
    whileShown(ROOTWINDOW_MOUSE_UP, &UnionWarMainFrame::hideTip);
  }
  void onUnLoad() override {
    nearby.reset();
    menu.destroy();
    items.destroy();
  }

  void onShow() override {
    HudWnd::onShow();
    nearby->showWnd();
    clock.start(1000, &UnionWarMainFrame::timeTick, this, true);
  }
  // The clock stops first, so no tick redraws a hidden screen. The tip is hidden here because the
  // release of the finger is heard only while the window is shown; drawers are packed so that the
  // next visit does not begin with them open.
  void onHide() override {
    clock.stop();
    hideTip();
    menu.pack();
    items.pack();
    nearby->hideWnd();
    HudWnd::onHide();
  }

  // --- how it stands

  void refresh() override {
    refreshTitleRoomIndex();
    refreshBothScore();
    timeTick();
  }
  void timeTick() {
    // Held at 0 once the stage is due, until the server tells of the next one: a stage due at 1000
    // read at 1005 shows 0 and not -5.
    elem<SidesBoard>("board").showTime(minutesText(std::max<int64_t>(war().nextStage() - GetServerTime(), 0)));
    refreshBuffWnd();
    updateWaitCDInfo();
    refreshItemList();
  }

  void refreshTitleRoomIndex() {
    const int number = war().war->room;
    const UnionPVPConfig* room = unionRoom(number);
    // At home the title is the configured name of the room, across servers a text with its number.
    // It stays blank for a room without a config or for number 0.
    elem("title").setTitle(!isGlobal() ? room ? room->name : ""
                           : number    ? Localize_cns("UNION_WAR_CONTENT22", number)
                                       : "");
  }
  void refreshBothScore() {
    const G2C_UNION_WAR& now = *war().war;
    // The hero's own legion is sought among the allies for its logo. If it is not there, logo 1
    // stands in, as it does for an enemy side without legions.
    const UnionBanner* own = findBy(now.myUnion, &UnionBanner::id, GetHeroProperty(HERO_LEGION));
    const int enemy = now.enemyUnion.empty() ? 1 : now.enemyUnion.front().logo;
    elem<SidesBoard>("board").show({own ? own->logo : 1, Localize_cns("UNION_WAR_CONTENT19"), now.myUnionScore},
                                   {enemy, Localize_cns("UNION_WAR_CONTENT20"), now.enemyUnionScore});
  }
  void refreshBuffWnd() {
    const UnionWarItemConfig* tool = buff();
    elem("buff").setVisible(tool);
    if (!tool) return;
    // A buff past its end is still shown, but with the text that has no time in it. With an end of
    // 500, the time 470 gives 30 left and 501 gives -1, which takes the other text; exactly 0
    // still counts as time.
    const int64_t left = war().war->buffEnd - GetServerTime();
    const std::string& name = tool->name;
    elem("buff_icon").setImage(tool->icon);
    elem("buff_text")
        .setTitle(left < 0 ? Localize_cns("UNION_WAR_CONTENT38", name)
                           : Localize_cns("UNION_WAR_CONTENT37", name, left));
  }
  void updateWaitCDInfo() {
    const int64_t rest = war().getWait();
    elem("rest").setVisible(rest > 0);
    elem("rest_text").setTitle(Localize_cns("UNION_WAR_CONTENT21", minutesText(rest)));
  }
  void refreshItemList() { tools.show(unionWarItems()); }
  const UnionWarItemConfig* buff() const { return findBy(unionWarItems(), &UnionWarItemConfig::Id, war().war->buff); }

  // --- what helps

  // How many of a tool are left: at home as many as the bag holds, across servers the same number for everybody.
  int countOf(const UnionWarItemConfig& tool) const {
    if (!isGlobal()) return ItemSystem::getInstance().ItemCount(tool.item);
    const UsedTool* used = findBy(war().war->used, &UsedTool::index, tool.index);
    // No record in used means that nothing has been spent: of 5 uses, a record of 2 leaves 3 and
    // no record leaves 5.
    return tool.useCount - (used ? used->count : 0);
  }

  // Across servers a useCount of 0 means no limit. countOf() cannot tell that from a tool used up,
  // so this has to be asked first, as isUsable() and showTool() do.
  bool isEndless(const UnionWarItemConfig& tool) const { return isGlobal() && !tool.useCount; }
  bool isUsable(const UnionWarItemConfig& tool) const { return isEndless(tool) || countOf(tool) > 0; }

  void showTool(ElemList& cell, const UnionWarItemConfig& tool) {
    const int left = war().getCoolDown(tool);
    cell.get("icon").setImage(tool.icon.empty() ? ANY_TOOL : tool.icon);
    // A tool whose key is 0 for this kind of war is not greyed, even with none left; onTool()
    // ignores a tap on it.
    cell.get("icon").setGrey(tool.key(isGlobal()) && !isUsable(tool));
    cell.get("count").setVisible(isGlobal());
    cell.get("count").setGrey(isEndless(tool));
    cell.get("count").setTitle(isEndless(tool) ? "" : std::to_string(countOf(tool)));
    cell.get("name").setTitle(tool.name);
    for (const char* part : {"shade", "seconds"}) cell.get(part).setVisible(left > 0 && tool.cdTime > 0);
    // The shade shrinks towards the bottom of the icon as the cooldown runs out. With 15 of 60
    // seconds left it is 84 * 15 / 60 = 21 high and starts at 2 + 84 - 21 = 65, so its lower edge
    // stays at 86. Taking the largest of the three as divisor avoids a division by 0 and keeps the
    // shade within the icon when left exceeds cdTime.
    const float high = ICON * float(left) / float(std::max({tool.cdTime, left, 1}));
    cell.get("shade").setPos(13, 2 + ICON - high);
    cell.get("shade").setSize(ICON, high);
    cell.get("seconds").setTitle(std::to_string(left) + "s");
  }
  void onTool(const UnionWarItemConfig& tool) {
    const int key = tool.key(isGlobal());
    if (!key || !isUsable(tool)) return;
    // Once the recorded wait lies in the past there is no rest left to cut short, so the tool is
    // not spent: a wait of 900 at time 905 brings only the tip.
    if (key == op::revival && getSaveRecord(op::wait).whole() < GetServerTime()) return tip("UNION_WAR_CONTENT40");
    const Item* held = isGlobal() ? nullptr : ItemSystem::getInstance().getItemLogicInfoByEntry(tool.item);
    // At home the server is told which item of the bag is used; across servers the tools do not
    // come from the bag, and 0 is sent.
    war().ask(UnionWarAsk::UseItem, key, held ? held->data.id : 0);
  }
  void onBuff() {
    if (const auto* tool = buff()) explain(*tool, elem("buff").x(), elem("buff").y());
  }
  // Tells what a tool does, above the finger that holds it, until it lets go.
  void explain(const UnionWarItemConfig& tool, float x, float bottom) {
    auto& text = elem<RichDisplayer>("tip_text");
    // The width is set before the text goes in, since the height measured below depends on where
    // the lines break.
    text.setSize(TIP - 24, 50);
    AddRdContent(
        text,
        XmlConverter::coloured("saddlebrown_20", tool.name) + "#br" + XmlConverter::coloured("ublack_18", tool.content),
        {.defalut_font = "ht_18_lc", .in_bubble = true});
    const float high = std::max(text.textSize().h, 50.f);
    text.setSize(TIP - 24, high);
    elem("tip").setSize(TIP, high + 48);
    // The lower edge stays at bottom and the box grows upwards: a text 74 high makes a box of 122
    // that starts 122 above it. The left edge is kept between 0 and 640 - 195 = 445.
    elem("tip").setPos(std::clamp(x, 0.f, 640 - TIP), bottom - high - 48);
    elem("tip").setVisible(true);
  }
  void hideTip() { elem("tip").setVisible(false); }

  // --- the buttons

  void onMenu() { menu.toggle(); }
  void onItems() { items.toggle(); }
  void onLineup() { showEmbattleWithPet(BattleQueueType::Champion, *this); }
  void onFlags() { open("UnionWarFlagFrame"); }
  void onScores() { open("UnionWarScoreFrame"); }
  void onLeave() {
    // The request goes out only from the callback of the question, and nothing is closed here.
    ask(Localize_cns("UNION_WAR_CONTENT34"), {[this] { war().ask(UnionWarAsk::Leave); }, this});
  }

  Drawer menu, items;
  RecordList<UnionWarItemConfig> tools;
  TimerOwner clock;
  Own<NearbyPlayers> nearby;
};

REGISTER_WND(UnionWarMainFrame);
REGISTER_WND_AS(UnionWarMainFrame, "GlobalUnionWarMainFrame");
// Asks about the home war alone, because only there are the tools taken from the bag.
const ItemUse TOOL("unionTool", nullptr, [](const Item&) {
  return allianceWar(false).isInside() ? "" : Localize_cns("RESULT_UNION_AT_WAR");
});

}  // namespace
