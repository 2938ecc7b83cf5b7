/*
 * Passes invitations and shares to the platform's SDK. Shares go out at once without a window,
 * while an invitation waits for the player's consent. The consent hands over the prepared
 * arguments and remembers the friend's name, and the game server hears of it only when the SDK
 * reports success. That answer comes as an event, possibly long after the window has closed.
 */
#include "game/logic/ui/Friend/SocialConfirmFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Invite.h"
#include "launch/framework/SdkHelper.h"

namespace {

constexpr Event<Value> INVITED{"FBInvite"};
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
  // A text from the configuration goes before the localized one; both are filled with the same
  // three values in the same order.
  const std::string text = own.empty() ? Localize_cns("LINE_SHARE_DESC") : own;
  sdk().callSdk("LineShareText",
                SdkHelper::formatSdkArgs({{"text", format(text, param.first, gameName(), param.second)}}));
}

struct SocialConfirmFrame final : BaseWnd {
  // Registered in init rather than when the window is shown, since the answer can come after
  // onClickConfirm has hidden it.
  void init() override { RegisterEvent(INVITED, &SocialConfirmFrame::onRecvInviteResult, this); }
  // The two shares return before anything is stored, so they leave a pending question as it is.
  void showFrameWithType(const std::string& type, Pair asked) {
    if (type == "fbShare") return shareOnFaceBook(asked);
    if (type == "lineShare") return shareOnLine(asked);
    typeIndex = type;
    param = std::move(asked);
    showWnd();
  }
  bool hasSubject() const override { return !param.first.empty(); }

  void onLoad() override {
    buildScreen("", {.look = "Wnd/template06", .layer = Layer::Modal, .size = {550, 380}});
    elem("return").setPos(370, 268);
    CreateElem({
        richText("question", {30, 40, 490, 200}),
        button("sure_btn", "anNiu2_default", {100, 270, 230, 84}, &SocialConfirmFrame::onClickConfirm).says("BTN_YES"),
    });
    elem<RichDisplayer>("question").setCentred(true, true);
    elem<RichDisplayer>("question").setRowDistance(10);
  }

  void refresh() override {
    // The name goes into marked-up text, so it is escaped; otherwise characters in it could be
    // read as markup.
    AddRdContent(elem<RichDisplayer>("question"), Localize_cns("FACEBOOK_YAOQING", XmlConverter::escape(param.second)));
  }

  void forget() override { param = {}; }

  void onClickConfirm() {
    if (typeIndex == "fbYaoqing") {
      // Kept apart from param, which forget empties, because the name is needed again when the
      // answer arrives.
      inviteName = param.second;
      sdk().callSdk("FBInvite", param.first);
    }
    hideWnd();
  }

  // The platform takes its time: the player may look elsewhere by then, or think of inviting somebody else.
  void onRecvInviteResult(const Value& answer) {
    const std::string result = format("%s", answer);
    // Success without a remembered name is ignored, and an answer that is neither of these two
    // words changes nothing.
    if (result == "success" && !inviteName.empty()) Send<C2G_ROLE_INVITE_FRIEND>({faceBook, inviteName, ""});
    if (result == "failed") inviteName.clear();
  }

  std::string typeIndex;
  Pair param;
  std::string inviteName;  // whom the platform invites
};

REGISTER_WND(SocialConfirmFrame, {.init = true});

}  // namespace

void showSocialConfirmFrame(const std::string& type, std::pair<std::string, std::string> param) {
  windowOf<SocialConfirmFrame>().showFrameWithType(type, std::move(param));
}
