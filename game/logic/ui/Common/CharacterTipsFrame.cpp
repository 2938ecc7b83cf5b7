#include "game/logic/ui/Common/CharacterTipsFrame.h"

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"

namespace {

class CharacterTipsFrame final : public BaseWnd, public wnd::CharacterTipsFrame {
  void showTips(std::string newTitle, std::string newContent) override {
    title = std::move(newTitle);
    content = std::move(newContent);
    showWnd();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 544, 393, 0, 0, "JGGtongYongHeiDi");
    mRootFrame->centre();
    CreateElem({
        {.index_type = LABEL, .name = "title", .font = "ht_33_cc", .color = colourNamed("peachpuff"), .x = 0, .y = 30, .w = 544, .h = 60},
        {.index_type = RICH_DISPLAYER, .name = "content", .font = "ht_24_cc", .x = 55, .y = 90, .w = 450, .h = 170},
        {.index_type = BUTTON, .name = "return", .image = "anNiu6_default", .x = 400, .y = 270, .w = 107, .h = 88,
         .event_name = CLICK, .fun_index = &CharacterTipsFrame::hideWnd},
    });
  }

  void onShow() override {
    mRootFrame->setModal(true);
    elem("title").setTitle(title);
    auto& displayer = elem<RichDisplayer>("content");
    AddRdContent(displayer, content, {.no_change_font = true});
    displayer.showFirstRow();
    BaseWnd::onShow();
  }

  void onHide() override {
    BaseWnd::onHide();
    mRootFrame->setModal(false);
    title.clear();
    content.clear();
  }

  std::string title, content;
};

REGISTER_WND(CharacterTipsFrame, {.path = "Common/CharacterTipsFrame", .table = COMMON_WNDS, .common = true});

}  // namespace
