/*
 * Shows the trainings in three groups by rank and opens the window of the one tapped. onLoad()
 * gathers them into items and works out where each stands; the elements "item", "icon" and
 * "training" share the index of items, so that order must not change while the window is loaded.
 * refresh() then only greys what has not been trained and marks what is in training.
 */
#include "game/logic/ui/WarBase/NationWarTrainBuildFrame.h"

#include "game/logic/role/Config.h"
#include "game/logic/ui/WarBase/NationWarSoldierInfoFrame.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

// What the groups of trainings look like, and where they stand.
constexpr struct {
  const char *titleKey, *frame;
  float top;
  int inLine;
} GROUPS[] = {{"NATIONWAR_BUILD_TITLE9", "kuang_2", 50, 4},
              {"NATIONWAR_BUILD_TITLE10", "kuang_4", 236, 3},
              {"NATIONWAR_BUILD_TITLE11", "kuang_5", 560, 4}};
// PITCH is both the step between lines and the height a panel grows by for each line. The tops in
// GROUPS are fixed and leave room for one, two and one lines: the second panel ends at 236 + 38 +
// 2 * 138 = 550, just above the third at 560. A further line in a group would run into what is
// below it.
constexpr float HEADING = 38, PITCH = 138, WIDTH = 600, SIDE = 106;

struct NationWarTrainBuildFrame final : WarBaseWnd {
  void setBuildInfoAndShow(int building) {
    num = building;
    showWnd();
  }
  bool hasSubject() const override { return num; }

  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE7", {.layer = Layer::Modal, .size = {640, 910}});
    // This has to come before CreateElem(), which makes as many buttons as there are items. Ranks
    // outside GROUPS are left out here, since rank - 1 is used as an index below without another
    // test.
    for (const GuoZhanTrainConfig& each : warTrainings())
      if (each.level == 1 && each.rank >= 1 && each.rank <= int(std::size(GROUPS))) items.push_back(each);
    CreateElem({
        panel("group", "tips_xinXiDi02", {20, 0, WIDTH, 0}).repeated(std::size(GROUPS), 1, {}),
        label("heading", "ht_22_cc_stroke", {0, 4, WIDTH, HEADING - 4}).in("group").colour("gold"),
        button("item", "", {0, 0, SIDE, SIDE}, &NationWarTrainBuildFrame::onClickIcon)
            .repeated(int(items.size()), 1, {}),
        picture("icon", "", {8, 8, 90, 90}).in("item").untouched(),
        label("training", "ht_18_cc_stroke", {0, 0, SIDE, 28})
            .says("NATIONWAR_BUILD_CONTENT45")
            .colour("lime")
            .repeated(int(items.size()), 1, {})
            .untouched(),
        button("troops", "anNiu2_default", {60, 778, 260, 79}, &NationWarTrainBuildFrame::onClickSoldierUp)
            .says("NATIONWAR_BUILD_BTN16"),
    });
    int placed[std::size(GROUPS)] = {};
    for (size_t i = 0; i < items.size(); ++i) {
      const auto& group = GROUPS[items[i].rank - 1];
      const int place = placed[items[i].rank - 1]++;
      const float step = WIDTH / float(group.inLine);
      elem("item", i).setImage(group.frame);
      // Centres each button in its share of the width. With four in a line the step is 150, so the
      // first stands at 20 + 75 - 53 = 42 and the next at 192.
      elem("item", i).setPos(20 + step * (float(place % group.inLine) + 0.5f) - SIDE / 2,
                             group.top + HEADING + 12 + PITCH * float(place / group.inLine));
      // The label is not a child of its button, so it has to be moved after it by hand.
      elem("training", i).setPos(elem("item", i).x(), elem("item", i).y() + 68);
      elem("icon", i).setImage(iconOfTraining(items[i]));
    }
    for (size_t i = 0; i < std::size(GROUPS); ++i) {
      // Rounds up, so five trainings at three in a line take (5 + 2) / 3 = 2 lines. An empty group
      // keeps only its heading.
      const int lines = (placed[i] + GROUPS[i].inLine - 1) / GROUPS[i].inLine;
      elem("group", i).setPos(20, GROUPS[i].top);
      elem("group", i).setSize(WIDTH, HEADING + PITCH * float(lines));
      elem("heading", i).setTitle(Localize_cns(GROUPS[i].titleKey));
    }
    asksAgain = 1;
    WarBaseWnd::onLoad();
  }
  // onLoad() appends to items, so without this a second load would show every training twice.
  void onUnLoad() override { items.clear(); }

  void refresh() override {
    for (size_t i = 0; i < items.size(); ++i) {
      const int level = base().trained(items[i].Name);
      const WarJob* job = base().jobOn(WarWork::Train, 0, items[i].Name);
      // A job whose time is up no longer counts as training, even while base() still holds it.
      const bool isTrained = job && job->finishTime > GetServerTime();
      elem("item", i).setGrey(!level);
      elem("icon", i).setGrey(!level);
      elem("training", i).setVisible(isTrained);
    }
  }

  void onClickIcon(const GuiArgs& args) { showNationWarSoldierInfoFrame(num, items.at(size_t(args.index)).Name); }
  void onClickSoldierUp() { openWindow("NationWarSoldierUpFrame"); }

  int num = 0;
  std::vector<GuoZhanTrainConfig> items;  // the first level of each
};

REGISTER_WND(NationWarTrainBuildFrame);

}  // namespace

void showNationWarTrainBuildFrame(int num) { windowOf<NationWarTrainBuildFrame>().setBuildInfoAndShow(num); }
