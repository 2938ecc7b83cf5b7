#include "game/logic/ui/Friend/SocialConfirmFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "launch/framework/SdkHelper.h"

namespace {

using Pair = std::pair<std::string, std::string>;

SdkHelper& sdk() { return SdkHelper::getInstance(); }
std::string gameName() { return sdk().getStringConfigDef("GameName"); }

void shareOnFaceBook(const Pair& param) {
  sdk().callSdk("FBShare",
                SdkHelper::formatSdkArgs({{"title", gameName()},
                                          {"explain", Localize_cns("FACEBOOK_SHARE_EXPLAIN", gameName())},
                                          {"desc", Localize_cns("FACEBOOK_SHARE_DESC", param.first, param.second)}}));
}

void shareOnLine(const Pair& param) {
  const std::string own = sdk().getStringConfigDef("LineShareDesc");
  const std::string text = own.empty() ? Localize_cns("LINE_SHARE_DESC") : own;
  sdk().callSdk("LineShareText",
                SdkHelper::formatSdkArgs({{"text", format(text, param.first, gameName(), param.second)}}));
}

struct SocialConfirmFrame final : BaseWnd {
  void showFrameWithType(const std::string& type, Pair asked) {
    if (type == "fbShare") return shareOnFaceBook(asked);
    if (type == "lineShare") return shareOnLine(asked);
    param = std::move(asked);
    showWnd();
  }
  bool hasSubject() const override { return !param.first.empty(); }

  void onLoad() override {
    buildDialog("FACEBOOK_YIYAOQING_TITLE", {550, 380}, {"BTN_YES", &SocialConfirmFrame::onClickConfirm});
    CreateElem({richText("question", {30, 90, 490, 150})});
    elem<RichDisplayer>("question").setCentred(true, true);
  }

  void refresh() override {
    AddRdContent(elem<RichDisplayer>("question"), Localize_cns("FACEBOOK_YAOQING", XmlConverter::escape(param.second)));
    fitBox(*mRootFrame, elem<RichDisplayer>("question"), 60);
  }

  void onHide() override {
    param = {};
    BaseWnd::onHide();
  }

  void onClickConfirm() {
    sdk().callSdk("FBInvite", param.first);
    hideWnd();
  }

  Pair param;
};

REGISTER_WND(SocialConfirmFrame);

}  // namespace

void showSocialConfirmFrame(const std::string& type, std::pair<std::string, std::string> param) {
  windowOf<SocialConfirmFrame>().showFrameWithType(type, std::move(param));
}
