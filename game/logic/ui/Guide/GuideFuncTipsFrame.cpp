#include "game/logic/ui/Guide/GuideFuncTipsFrame.h"

#include "engine/stage/Stage.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/FuncInfoConfig.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct GuideFuncTipsFrame final : BaseWnd {
  void showFuncTips(const std::string& function, int stage, Handler<> notAgain) {
    funcIndex = function;
    nextFunc = stage;
    callBack = std::move(notAgain);
    showWnd();
  }
  bool hasSubject() const override { return funcInfo(funcIndex); }

  void onLoad() override {
    buildDialog("SKYTOWER_TEXT_GONGXI", {560, 500}, {"GUIDE_TIPS_BUZAITISHI", &GuideFuncTipsFrame::onNotAgain});
    CreateElem({
        richText("introduce_rd", {30, 70, 500, 60}),
        picture("func_icon", "", {210, 144, 140, 140}),
        figure("actorview", {100, 130, 360, 160}).untouched(),
        richText("tips_rd", {30, 304, 500, 60}),
    });
    for (const char* text : {"introduce_rd", "tips_rd"}) elem<RichDisplayer>(text).setCentred(true, true);
    beside = elem("close_btn").x();
  }

  void refresh() override {
    const FuncInfoConfig& info = *funcInfo(funcIndex);
    const CampaignStage* stage = CampaignSystem::getInstance().config(nextFunc);
    const PetTemplate* pet = nextFunc || info.type == 1 ? nullptr : PetSystem::getInstance().config(info.entryId);
    const std::string opens = !info.openTips.empty() ? info.openTips
                              : stage ? Localize_cns("GUIDE_TIPS_XIAYIGONGNENG", info.name, stage->indexName)
                                      : "";
    AddRdContent(elem<RichDisplayer>("introduce_rd"), info.introduce, {.no_change_font = true});
    AddRdContent(elem<RichDisplayer>("tips_rd"), nextFunc ? opens : info.tips, {.default_color = "navajowhite"});
    elem("func_icon").setImage(info.imageName);
    elem("func_icon").setVisible(!pet);
    auto& viewer = elem<ActorViewer>("actorview");
    viewer.clear();
    if (pet) viewer.add(pet->model);
    elem("sure_btn").setVisible(bool(callBack));
    Control& close = elem("close_btn");
    close.setPos(callBack ? beside : (mRootFrame->w() - close.w()) / 2, close.y());
  }

  void onHide() override {
    callBack = {};
    BaseWnd::onHide();
  }

  void onNotAgain() {
    const Handler<> tell = callBack;
    tell();
    hideWnd();
  }

  std::string funcIndex;
  int nextFunc = 0;  // the stage that opens it; 0: the feature is only explained
  Handler<> callBack;
  float beside = 0;  // where the way out stands next to the other button
};

REGISTER_WND(GuideFuncTipsFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showFuncTips(const std::string& function, int stage, Handler<> notAgain) {
  windowOf<GuideFuncTipsFrame>().showFuncTips(function, stage, std::move(notAgain));
}
std::string funcImage(const std::string& function) {
  const FuncInfoConfig* info = funcInfo(function);
  return info ? info->imageName : "";
}
