// The tools that work in the world of chaos, in a drawer at the right edge.

#include <cmath>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/kit/Drawer.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int TICK_MS = 100;
// Tools are laid out leftwards from END, just short of the button at 555.
constexpr float CELL = 80, END = 550;
constexpr int TOOLS = int(std::size(ROBBER_TOOLS));

struct BrokenHistroyToolFrame final : ChaosHud {
  void onLoad() override {
    buildHud({
        panel("drawer", "HDtanChuXinXiDi", {0, 673, 640, 90}),
        clip("tools", {0, 0, END, 90}).in("drawer"),
        picture("tool", "", {0, 5, CELL, CELL}).in("tools").repeated(TOOLS, TOOLS, {CELL, 0}),
        panel("shade", "JGGheiDi50%", {0, 0, CELL, CELL}).in("tool").untouched(),
        label("seconds", "HT_20_cc_stroke", {0, 0, CELL, 60}).in("tool").untouched(),
        label("count", "ht_18_cc_stroke", {34, 54, 46, 26}).in("tool").untouched(),
        button("tools_btn", "anNiu_NengLi", {555, 677, 84, 72}, &BrokenHistroyToolFrame::onClickBtn)
            .says("HUNDUN_TOOL_TXT1", "ht_24_cc_stroke"),
    });
    // The index in ROBBER_TOOLS is also the index of the picture, its shade and its labels, here
    // and in the methods below. The handlers keep the entry by value, as the loop variable is gone
    // when they run.
    for (int i = 0; i < TOOLS; ++i) {
      const int entry = ROBBER_TOOLS[i];
      Control& tool = elem("tool", i);
      tool.setTouches(TOUCH_ALL);
      tool.setImage(GetItemImageNameByEntryId(entry));
      tool.on(CLICK, {[this, entry] { onClickTool(entry); }, this});
      tool.on(LONG_PRESS, {[&tool, entry] { explain(entry, tool); }, this});
    }
    drawer.create(elem("drawer"));
    refreshOn(ITEM_UPDATE, ROBBER_TOOL_TIMES);
  }
  void onUnLoad() override { drawer.destroy(); }

  void onShow() override {
    ChaosHud::onShow();
    sendToBack(*mRootFrame);
  }
  void askServer() override { Send<C2G_SEND_ITEM_COLD_TIME>(); }
  // The event follows pack, so that whoever then asks isToolDrawerOpen does not find the drawer as
  // it was before.
  void onHide() override {
    ticks.stop();
    drawer.pack();
    FireEvent(CHAOS_DRAWER_UPDATE);
    ChaosHud::onHide();
  }

  // The tools that the hero has stand side by side, up to the button.
  void refresh() override {
    // Goes from the last tool to the first, and x moves only for a tool the hero has, so missing
    // ones leave no gap. With two kinds in the bag the later one stands at 470 and the earlier at
    // 390.
    float x = END;
    for (int i = TOOLS - 1; i >= 0; --i) {
      const int count = ItemSystem::getInstance().ItemCount(ROBBER_TOOLS[i]);
      elem("tool", i).setVisible(count);
      if (!count) continue;
      elem("tool", i).setPos(x -= CELL, 5);
      elem("count", i).setTitle(countText(count));
    }
    elem("tools_btn").setGrey(!hasTools());
    // showRest stops this timer when no tool rests, so every refresh has to start it again; a new
    // cooldown arrives with ROBBER_TOOL_TIMES.
    ticks.start(TICK_MS, &BrokenHistroyToolFrame::showRest, this, true);
  }
  static bool hasTools() {
    return std::ranges::any_of(ROBBER_TOOLS, [](int tool) { return ItemSystem::getInstance().ItemCount(tool) > 0; });
  }

  void showRest() {
    bool rests = false;
    for (int i = 0; i < TOOLS; ++i) {
      const auto [left, whole] = restOf(ROBBER_TOOLS[i]);
      for (const char* part : {"shade", "seconds"}) elem(part, i).setVisible(left);
      if (!left) continue;
      rests = true;
      // The shade shrinks towards the bottom of the cell: with 15 of 60 seconds left it is 20 high
      // and starts at y 60. The division is sound because left is above 0 here and never exceeds
      // whole.
      const float high = std::floor(CELL * float(left) / float(whole));
      elem("shade", i).setPos(0, CELL - high);
      elem("shade", i).setSize(CELL, high);
      elem("seconds", i).setTitle(std::to_string(left));
    }
    if (!rests) ticks.stop();
  }

  struct Rest {
    int left = 0, whole = configRobber::toolSeconds;
  };
  // Seconds left and the full length. A tool without a cooldown entry has 0 left, and a length of
  // 0 or less falls back to toolSeconds. The clamp covers an end already past and one too far
  // ahead: 30 seconds to go with a length of 20 count as 20.
  static Rest restOf(int entry) {
    Rest rest;
    const RobberCooldown* tool = findBy(chaos().getToolCooldown(), &RobberCooldown::entry, entry);
    if (!tool) return rest;
    if (tool->length > 0) rest.whole = tool->length;
    rest.left = int(std::clamp<int64_t>(tool->end - GetServerTime(), 0, rest.whole));
    return rest;
  }

  // Taps during a slide are ignored. The state is read before toggle, so a closed drawer comes to
  // the front first and an open one goes to the back. Without tools the player gets a hint, but
  // the drawer still opens.
  void onClickBtn() {
    if (drawer.isMoving()) return;
    drawer.isOpen() ? sendToBack(*mRootFrame) : mRootFrame->toFront();
    if (!drawer.isOpen() && !hasTools()) tip("CHAOS_NO_TOOLS");
    drawer.toggle();
    FireEvent(CHAOS_DRAWER_UPDATE);
  }
  // A resting tool only brings a hint, and a tool that has run out sends nothing. The count is not
  // lowered here; ITEM_UPDATE brings the new one.
  void onClickTool(int entry) {
    if (restOf(entry).left) return tip("HUNDUN_TOOL_TXT2");
    if (ItemSystem::getInstance().ItemCount(entry)) Send<C2G_USE_SKILL_ITEM>({entry});
  }
  static void explain(int entry, Control& tool) {
    const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(entry);
    showCommonTipsFrame(item->name, item->description, tool);
  }

  Drawer drawer;
  TimerOwner ticks;
};

REGISTER_WND(BrokenHistroyToolFrame);

}  // namespace

bool isToolDrawerOpen() { return windowOf<BrokenHistroyToolFrame>().drawer.isOpen(); }
