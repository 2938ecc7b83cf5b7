/*
 * Builds the small picture buttons of a lineup screen and passes a lineup on to the window that
 * shows the pets' gear.
 */
#include "game/logic/ui/kit/LineupTools.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/WngMrg.h"

namespace {

// The title is wider than its picture: at (71 - 110) / 2 = -19.5 it juts out equally on both
// sides, and it straddles the lower edge.
constexpr float PICTURE = 71, TITLE_WIDTH = 110, TITLE_HEIGHT = 26;

}  // namespace

Button& addToolButton(Control& window, const ToolButton& tool, Handler<> press) {
  Button& button = window.add<Button>(tool.name);
  button.setImage(tool.image);
  button.setPos(tool.at.x, tool.at.y);
  button.setSize(PICTURE, PICTURE);
  button.on(GuiEvent::MouseUp, {[press] { press(); }});
  Label& title = button.add<Label>("title");
  title.addDraw(Draw::Kind::Title);
  title.setFont("ht_18_cc_stroke");
  title.setTitle(Localize_cns(tool.titleKey));
  title.setPos((PICTURE - TITLE_WIDTH) / 2, PICTURE - TITLE_HEIGHT / 2);
  title.setSize(TITLE_WIDTH, TITLE_HEIGHT);
  return button;
}

void showPetGear(const std::vector<int>& pets) {
  // An existing window gets the pets before it is opened; without one, only the opening is asked
  // for.
  if (auto* gear = getWindow<wnd::GemPetArrayFrame>()) gear->setArray(pets);
  openWindow("GemPetArrayFrame");
}
