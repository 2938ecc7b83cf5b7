#include "game/logic/ui/Guide/GuideFuncTipsFrame.h"

#include "engine/stage/Stage.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/FuncInfoConfig.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr Size CARD{560, 500}, NEXT_CARD{560, 550};

struct GuideFuncTipsFrame final : BaseWnd {
  void showFuncTips(const std::string& function, int stage, Handler<> notAgain) {
    funcIndex = function;
    nextFunc = stage;
    callBack = std::move(notAgain);
    showWnd();
  }
  bool hasSubject() const override { return funcInfo(funcIndex); }

  void onLoad() override {
    beginsAnew = true;
    dimBeneath();
    SetFrameSize(*mRootFrame, CARD.w, CARD.h, 0, 0, "tips");
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    CreateElem({
        label("title", "ht_33_cc_stroke", {0, 14, CARD.w, 46}).says("SKYTOWER_TEXT_GONGXI").colour("gold"),
        panel("hengtiao", "tips_hengTiao", {30, 64, 500, 4}),
        richText("introduce_rd", {30, 72, 500, 90}),
        picture("func_icon", "", {180, 156, 200, 160}),
        figure("actorview", {100, 130, 360, 230}).untouched(),
        richText("tips_rd", {30, 310, 500, 40}),
        richText("next_func_tips_rd", {30, 345, 500, 64}),
        button("return", "anNiu6_default", {226, 370, 107, 88}, &GuideFuncTipsFrame::hideWnd),
        button("not_to_show", "anNiu7_default", {60, 427, 270, 84}, &GuideFuncTipsFrame::onClickNotToShowBtn)
            .says("GUIDE_TIPS_BUZAITISHI", "ht_24_cc_stroke"),
    });
    for (const char* text : {"introduce_rd", "tips_rd", "next_func_tips_rd"})
      elem<RichDisplayer>(text).setCentred(true, true);
  }

  void refresh() override {
    const FuncInfoConfig& info = *funcInfo(funcIndex);
    const CampaignStage* stage = CampaignSystem::getInstance().config(nextFunc);
    const PetTemplate* pet = nextFunc || info.type == 1 ? nullptr : PetSystem::getInstance().config(info.entryId);
    const std::string opens = !info.openTips.empty() ? info.openTips
                              : stage ? Localize_cns("GUIDE_TIPS_XIAYIGONGNENG", info.name, stage->indexName)
                                      : "";
    AddRdContent(elem<RichDisplayer>("introduce_rd"), info.introduce,
                 {.defalut_font = "ht_24_cc", .default_color = "white", .no_change_font = true});
    const FontRecord below{.defalut_font = "ht_24_cc", .default_color = "navajowhite"};
    AddRdContent(elem<RichDisplayer>("tips_rd"), nextFunc || pet ? "" : info.tips, below);
    AddRdContent(elem<RichDisplayer>("next_func_tips_rd"), nextFunc ? opens : "", below);
    elem("func_icon").setImage(info.imageName);
    elem("func_icon").setVisible(!pet);
    auto& viewer = elem<ActorViewer>("actorview");
    viewer.clear();
    if (pet) viewer.add(pet->model).direction = 3;
    const Size card = nextFunc ? NEXT_CARD : CARD;
    mRootFrame->setSize(card.w, card.h);
    mRootFrame->centre();
    elem("not_to_show").setVisible(nextFunc && callBack);
    const Point wayOut = !nextFunc ? Point{226, 370} : callBack ? Point{350, 425} : Point{226, 425};
    elem("return").setPos(wayOut.x, wayOut.y);
  }

  void forget() override { callBack = {}; }

  void onClickNotToShowBtn() {
    const Handler<> tell = callBack;
    tell();
    hideWnd();
  }

  std::string funcIndex;
  int nextFunc = 0;  // the stage that opens it; 0: the feature is only explained
  Handler<> callBack;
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
