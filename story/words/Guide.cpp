/*
 * Words that open a piece of the guide: a lesson by its number, the frame for an unlocked
 * function, or a mask for one control. The argument is read from the line before the engine's
 * callback begins.
 */
#include "game/logic/ui/Guide/ActivateButtonFrame.h"
#include "game/logic/ui/Guide/GuideMaskFrame.h"
#include "game/logic/ui/Guide/GuideWalk.h"
#include "story/Word.h"

namespace story {
namespace {

const Word LESSON("guide", [](Player& player, Line& line) {
  const int lesson = line.whole();
  player.engine.call("guide", [lesson] { doGuideByIndex(lesson); });
});
const Word UNLOCKED("unlocked", [](Player& player, Line& line) {
  const std::string function = line.word();
  player.engine.call("unlocked", [function] { showActBtnFrame(function); });
});

const Word SPOTLIGHT("spotlight", [](Player& player, Line& line) {
  engine::Control& control = player.control(line.word());
  player.engine.call("spotlight", [&control] { showGuideMask({}, &control); });
});

}  // namespace
}  // namespace story
