/*
 * Shows one training: the level reached, then what the next level asks, the time left on a running
 * job, or that there is no next level. refresh() sets the name and pictures, which stay the same
 * at every level, and tick() does whatever changes with time: the buttons and the text. Orders go
 * out from the two click handlers, and the window stays open afterwards, so the clock can appear
 * once base() holds the job.
 */
#include "game/logic/ui/WarBase/NationWarSoldierInfoFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct NationWarSoldierInfoFrame final : WarBaseDetail {
  void setInfoAndShow(int building, int training) {
    num = building;
    index = training;
    showWnd();
  }
  bool hasSubject() const override { return index; }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Modal, .size = {600, 740}});
    mRootFrame->setPos(20, 105);
    CreateElem({
        panel("head_bg", "tips_xinXiDi02", {20, 24, 560, 196}),
        panel("frame", "", {242, 38, 116, 116}),
        picture("icon", "", {8, 8, 100, 100}).in("frame"),
        label("name", "ht_24_cc_stroke", {40, 164, 520, 40}).colour("gold"),
        panel("text_bg", "tips_xinXiDi02", {20, 232, 560, 390}),
        richText("text", {40, 248, 520, 358}),
        button("levelUp", "anNiu2_default", {193, 640, 214, 79}, &NationWarSoldierInfoFrame::onClickLevelUp)
            .says("GLOBAL_NATION_WAR_BTN37"),
        button("fast", "anNiu2_default", {193, 640, 214, 79}, &NationWarSoldierInfoFrame::onClickFast)
            .says("NATIONWAR_BUILD_BTN22"),
    });
    WarBaseWnd::onLoad();
  }

  // For a training not yet begun, trained() is 0 and this is the row of level 1. Null means that
  // the last level is reached.
  const GuoZhanTrainConfig* next() const { return warTraining(index, base().trained(index) + 1); }
  // The 0 stands where the rune windows pass the kind of troops, since a training is found by its
  // index alone.
  const WarJob* job() const { return base().jobOn(WarWork::Train, 0, index); }

  void refresh() override {
    constexpr const char* FRAMES[] = {"kuang_2", "kuang_4", "kuang_5"};
    // The row of level 1 serves for the looks at every level and has to exist. Its rank must be 1
    // to 3, as it picks the frame: rank 2 takes FRAMES[1], "kuang_4".
    const GuoZhanTrainConfig& item = *warTraining(index, 1);
    elem("frame").setImage(FRAMES[item.rank - 1]);
    elem("icon").setImage(iconOfTraining(item));
    elem("name").setTitle(item.nameStr);
    // Forgetting the old text makes tick() write it again, whatever the window showed before.
    told.clear();
    tick();
  }

  void tick() override {
    const GuoZhanTrainConfig& item = *warTraining(index, 1);
    // Goes to 0 or below when the time is up but base() still holds the job. Then neither button
    // shows and the text gets no clock, until the job is gone.
    const int64_t left = job() ? job()->finishTime - GetServerTime() : 0;
    // Both buttons lie on the same spot, so they must not show together: this one needs that there
    // is no job, and "fast" needs one with time left.
    elem("levelUp").setVisible(next() && !job());
    elem("levelUp").setGrey(isShut());
    elem("fast").setVisible(next() && left > 0);
    std::string text = Localize_cns("NATIONWAR_BUILD_CONTENT28", base().trained(index)) + "#br" + item.buildContent;
    if (!next())
      text += "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT44");
    else if (!job())
      text += needs(*next());
    else if (left > 0)
      text += "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT46", clockText(left));
    if (!becomes(told, std::move(text))) return;  // the player may have scrolled it
    AddRdContent(elem<RichDisplayer>("text"), told, {.defalut_font = "ht_20_lc", .default_color = "ublack"});
    elem<RichDisplayer>("text").showLastRow();
  }

  std::string needs(const GuoZhanTrainConfig& row) const {
    std::string text = costText(row.makeNeed);
    // Each part brings its own leading line break and heading, so a part that is missing leaves no
    // gap.
    if (!text.empty()) text = "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT29") + "#br" + text;
    if (!row.Condition.empty())
      text += "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT29") + "#br" + trainingsText(row.Condition);
    if (row.BuildLevel) text += "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT36", row.BuildLevel);
    return text;
  }

  bool isShut() const { return refusalOf({WarAsk::TrainUp, num, 0, index}); }  // whatever he can pay
  void onClickLevelUp() {
    // The order matters: next() is followed further down, so it is tested first. Then come the
    // general refusal, the level of the building and last the cost, and the first that fails ends
    // it with nothing sent.
    if (!next()) return;
    if (const int refused = base().checkCanTrain(index)) return MsgSystem::NetTipsHandler(refused);
    const WarBuilding* building = base().building(num);
    if (!building || building->level < next()->BuildLevel) return tip("NATIONWAR_BUILD_CONTENT35");
    if (!canPayFor(next()->makeNeed, !isShut())) return;
    myWarBase().sendMsgTrainUp(num, index);
  }
  void onClickFast() {
    // Looked up again at the tap, because the job may have ended since the button was drawn.
    if (job()) askToSpeedUp(job()->num);
  }

  int num = 0, index = 0;
  std::string told;
};

REGISTER_WND(NationWarSoldierInfoFrame);

}  // namespace

void showNationWarSoldierInfoFrame(int num, int index) {
  windowOf<NationWarSoldierInfoFrame>().setInfoAndShow(num, index);
}
