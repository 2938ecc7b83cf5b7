/*
 * Fills a modal window with the name, picture and text of one skill and fits its height to the
 * text. onLoad lays out the elements and their first sizes; showTips then sets the contents and
 * resizes the box and the frame for each skill.
 */
#include "game/logic/ui/Skill/AwakeSkillHintFrame.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct AwakeSkillHintFrame final : BaseWnd {
  void showTips(const std::string& name, const std::string& image, const std::string& content,
                std::optional<bool> active) {
    showWnd();
    elem("icon").setImage(image);
    elem("name").setTitle(name);
    // Tests whether a value is there, not whether it is true: false still reads as passive, and
    // only a missing value empties the line.
    elem("kind").setTitle(active ? Localize_cns(*active ? "SKILL_ACTIVE" : "SKILL_PASSIVE") : "");
    auto& text = elem<RichDisplayer>("content");
    AddRdContent(text, content, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    // A text 200 high gives a box of 210 and a frame of 380; one 20 high is raised to 50, the
    // frame to 220.
    const float height = std::clamp(text.textSize().h + 10, 50.f, 600.f);
    text.setSize(400, height);
    // 140 above the text, where onLoad places it, and 30 below.
    mRootFrame->setSize(460, 170 + height);
    mRootFrame->centre();
  }

  void onLoad() override {
    dimBeneath();
    SetFrameSize(*mRootFrame, 460, 310, 0, 0, "tips");
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true, SKILL_TIPS);
    SetDoModelAutoClose(true);
    bAutoReshow = false;  // without what it explains
    CreateElem({
        picture("icon", "skill_", {28, 28, 90, 90}),
        label("name", "ht_28_lc_stroke", {140, 34, 300, 40}),
        label("kind", "ht_20_lc", {140, 78, 300, 30}).colour("navajowhite"),
        richText("content", {30, 140, 400, 150}),
    });
  }
};

REGISTER_WND(AwakeSkillHintFrame);

}  // namespace

void showAwakeSkillHintFrame(const std::string& name, const std::string& image, const std::string& content,
                             std::optional<bool> active) {
  windowOf<AwakeSkillHintFrame>().showTips(name, image, content, active);
}
