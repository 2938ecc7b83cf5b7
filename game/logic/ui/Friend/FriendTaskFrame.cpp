/*
 * Lists friend tasks from a table and lets the hero tick off those that his friends fulfil.
 * refresh() shows the rows, fillRow() draws each according to whether its Id is in the done set,
 * and onReceive() checks the conditions, adds the Id and refreshes. The set is the only state and
 * lasts no longer than the window stays loaded.
 */
#include <algorithm>
#include <set>

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/Recharge.h"
#include "rules/Tables.h"

namespace {

struct FriendTaskConfig {
  int Id = 0;
  std::string content;
  int count = 0, friendValue = 0;  // so many friends, each that close
  std::vector<DayReward> entryid;
  FIELDS(Id, content, count, friendValue, entryid)
};

// Tasks that the hero's friends fulfil. They are ticked off here alone, and nothing is handed out.
struct FriendTaskFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("FRIEND_TASK", {.layer = Layer::Top, .size = {640, 920}});
    CreateElem({scroll("haoyou_tasklist", {20, 80, 600, 730})});
    tasks.create(elem<Scroll>("haoyou_tasklist"), {.row = {600, 170}},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 600, 170}),
                     label("content", "ht_24_lc_stroke", {24, 12, 540, 36}),
                     control<IconRow<ItemIcon>>("prizes", {24, 60, 360, 92}),
                     label("done", "ht_20_cc", {420, 30, 160, 34}).says("FRIEND_TASK_SUCCEED").colour("green"),
                     button("receive", "anNiu2_default", {420, 74, 160, 70}).says("FRIEND_TASK_LINGQU"),
                 },
                 {&FriendTaskFrame::fillRow, this});
    tasks.on("receive", {&FriendTaskFrame::onReceive, this});
  }

  void onUnLoad() override { done.clear(); }

  void refresh() override { tasks.show(tableRows<FriendTaskConfig>("Friend/FriendTaskConfig.csv")); }

  void fillRow(ElemList& row, const FriendTaskConfig& task) {
    row.get("content").setTitle(task.content);
    auto& prizes = row.get<IconRow<ItemIcon>>("prizes");
    // Size and gap are set before show(), which lays the icons out with them.
    prizes.side = 92;
    prizes.gap = 11;
    prizes.show(task.entryid, [](ItemIcon& icon, const Prize& prize) {
      icon.show(prize.entry, prize.quality);
      icon.setCount(Localize_cns("FRIEND_TASK_GIFTCOUNT", prize.count));
    });
    // Every part that depends on the tick is set for both cases, because refresh() fills the rows
    // again and a row may have shown the other state before.
    const bool isDone = done.contains(task.Id);
    row.get("done").setVisible(isDone);
    row.get("receive").setEnabled(!isDone);
    row.get("receive").setImage(isDone ? "xuanZhong" : "anNiu2_default");
    row.get("receive").setTitle(isDone ? "" : Localize_cns("FRIEND_TASK_LINGQU"));
  }

  static int closeEnough(const FriendTaskConfig& task) {
    constexpr int OF_CLOSE_FRIENDS = 3;  // the first task that asks how close they are
    // Tasks with an Id below 3 ask only for a number of friends, so their friendValue is ignored.
    // With a friendValue of 50, task 2 counts friends from a closeness of 0, while task 3 counts
    // only those with 50 or more.
    const int needed = task.Id < OF_CLOSE_FRIENDS ? 0 : task.friendValue;
    return int(std::ranges::count_if(FriendSystem::getInstance().getFriendInfoList(),
                                     [&](const auto& each) { return each.friendShip >= needed; }));
  }

  void onReceive(const FriendTaskConfig& task) {
    // Number first, closeness second, so that the tip names what is really lacking. For a task
    // with count 5 and friendValue 100, four friends bring the first tip; five friends of whom two
    // reach 100 bring the second.
    if (int(FriendSystem::getInstance().getFriendInfoList().size()) < task.count)
      return tip("FRIEND_TASK_COUNTLIMIT1", task.count);
    if (closeEnough(task) < task.count) return tip("FRIEND_TASK_COUNTLIMIT2", task.count, task.friendValue);
    // The tick has to be stored before refresh(), since fillRow() reads it to show the task as
    // done and disable the button.
    done.insert(task.Id);
    refresh();
  }

  std::set<int> done;
  RecordList<FriendTaskConfig> tasks;
};

REGISTER_WND(FriendTaskFrame, {.mode = LOAD_RECYCLE_STATE});  // the next hero has his own ticks

}  // namespace
