#include "game/logic/ui/Skill/AwakeSkillHintFrame.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"

namespace {

class AwakeSkillHintFrame final : public BaseWnd, public wnd::AwakeSkillHintFrame {
  void showTips(const std::string& name, const std::string& image, const std::string& content, bool active) override {
    showWnd();
    elem("icon").setImage(image);
    elem("name").setTitle(name);
    elem("kind").setTitle(Localize_cns(active ? "SKILL_ACTIVE" : "SKILL_PASSIVE"));
    auto& text = elem<RichDisplayer>("content");
    AddRdContent(text, content, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    const float height = std::clamp(text.textSize().h + 10, 50.f, 600.f);
    text.setSize(400, height);
    mRootFrame->setSize(460, 170 + height);
    mRootFrame->centre();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 460, 310, 0, 0, "tips");
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true, SKILL_TIPS);
    SetDoModelAutoClose(true);
    CreateElem({
        {.index_type = LABEL, .name = "icon", .image = "skill_", .x = 28, .y = 28, .w = 90, .h = 90},
        {.index_type = LABEL, .name = "name", .font = "ht_28_lc_stroke", .x = 140, .y = 34, .w = 300, .h = 40},
        {.index_type = LABEL, .name = "kind", .font = "ht_20_lc", .color = colourNamed("navajowhite"), .x = 140, .y = 78, .w = 300, .h = 30},
        {.index_type = RICH_DISPLAYER, .name = "content", .x = 30, .y = 140, .w = 400, .h = 150},
    });
  }
};

REGISTER_WND(AwakeSkillHintFrame, {.path = "Skill/AwakeSkillHintFrame"});

}  // namespace
