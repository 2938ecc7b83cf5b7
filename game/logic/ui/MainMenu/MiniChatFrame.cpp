#include "game/logic/scene/GameMap.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"

namespace {

// The newest word of the chat, above the bar of the main menu.
struct MiniChatFrame final : BaseWnd {
  bool hasSubject() const override { return GameMap::getInstance().isTown(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 520, 44, 8, 800);
    mRootFrame->setLayer(Layer::Bottom);
    mRootFrame->setTouches(TOUCH_NONE);  // beside the button lies the map
    CreateElem({control<UIChatViewer>("chat", {0, 0, 520, 44})});
    elem<UIChatViewer>("chat").leaveToMap();
  }
};

REGISTER_WND(MiniChatFrame, {.autoshow = true});
const WndRelation WITH_THE_STRIP("MiniChatFrame", {.Relation = {"ChatTraceFrame"}}, {.Relation = {"ChatTraceFrame"}});

}  // namespace
