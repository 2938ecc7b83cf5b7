/*
 * Lets the numbers and words of a battle fly up from a fighter. showCombatInfo() sorts out what an
 * event shows and hands it on as a number or a word. Both get a frame of their own from
 * createFrame(), and fly() moves it and removes it at the end. Numbers also take a place in a fan
 * for a short time, so that those which come quickly after one another don't cover each other.
 */
#include "game/logic/ui/Character/CharacterFightFrame.h"

#include <algorithm>

#include "engine/draw/Pictures.h"
#include "engine/gui/Animation.h"

namespace {

constexpr float WIDTH = 150, HEIGHT = 50, ABOVE = 80, RISE = 40, ASIDE = 15;
constexpr float LEFTMOST = 4, RIGHTMOST = 586;  // beside the voice button
constexpr int HELD_MS = 700;
// A fan of places, in the order in which numbers take them.
constexpr float A = 14.14f, B = 21.21f, C = 28.28f, D = 35.36f;  // 20, 30, 40 and 50 aslant
constexpr std::array<Point, 9> PLACES{{{0, 0}, {A, A}, {B, B}, {C, C}, {40, 0}, {-A, A}, {-B, B}, {-C, C}, {-D, D}}};

std::string wordOf(const CombatInfo& info) { return info.textList.empty() ? "" : FightFontText(info.textList[0]); }

}  // namespace

void CharacterFightFrame::onLoad() {
  mRootFrame->setSize(WIDTH, HEIGHT);
  mRootFrame->setAnchor({0.5f, 1}, {0.5f, 0.5f});  // his feet: numbers come up on himself, however tall he is
  mRootFrame->setLayer(Layer::Effect);             // the bar of his health would cut them
  mRootFrame->setPassesTouches(true);
}

void CharacterFightFrame::showCombatInfo(const CombatInfo& info, int dir) {
  if (info.Type == "mp" || info.Type == "max_hp" || info.Type == "rp") return;
  constexpr const char* WORDS[] = {"immunize", "resist", "dodge", "absorb", "mianyi", "break", "nagative"};
  // These kinds show a word without a number, and nothing at all if the event brings no text.
  if (std::ranges::find(WORDS, info.Type) != std::end(WORDS)) return showCombatText(wordOf(info), dir);
  const bool health = info.Type == "hp", loss = info.nature == "-";
  if (health && info.flag == powerXPFlag::NOT_SHOW) return;
  // Only a gain of health gets a sign: 120 points healed are "+120", while a loss is told by its
  // digits alone.
  const std::string point = (health && !loss ? "+" : "") + std::to_string(info.point);
  // A critical hit decides the look of the digits first, whatever the kind of event.
  const char* digits = info.crit_or_not ? "num_crit_" : health && loss ? "num2_" : "num3_";
  showCombatNumber(digits, point, health && info.flag == powerXPFlag::CRITICAL ? wordOf(info) : "", dir);
}

void CharacterFightFrame::showCombatNumber(const std::string& imagePrefix, const std::string& point,
                                           const std::string& word, int dir) {
  Control& frame = createFrame(word, imagePrefix, point);
  fly(frame, takePlace(frame), 0.1f, dir);
}

void CharacterFightFrame::showCombatText(const std::string& word, int dir) {
  // Words take no place in the fan: they start from its middle and don't fade the numbers.
  if (!word.empty()) fly(createFrame(word), {}, 0.2f, dir);
}

// The word stands left of the number, and both together in the middle.
Control& CharacterFightFrame::createFrame(const std::string& word, const std::string& imagePrefix,
                                          const std::string& point) {
  constexpr float LOWER = 10;
  // A picture that isn't known gets the size given as untold. For digits that is 20 by 30, for a
  // word it is nothing, and then the word is not drawn.
  const auto sizeOf = [](const std::string& image, Size untold) {
    const ImageArea* area = Engine::current().pictures.area(image);
    return area ? Size{float(area->w), float(area->h)} : untold;
  };
  showWnd();
  // Several frames can be in the air at once, so each needs a name of its own.
  auto& frame = mRootFrame->add<Control>("CharacterFightFrame_" + std::to_string(Engine::current().uniqueInteger()));
  const Size text = sizeOf(word, {}), digit = sizeOf(imagePrefix + "0", {20, 30});
  const float number = digit.w * float(point.size());
  frame.setSize(std::max(WIDTH, number + text.w), HEIGHT);
  Control& box = frame.add<Control>("combat_info");
  box.setSize(frame.w(), frame.h());
  // With digits 20 wide, "+120" takes 80 and starts at (150 - 80) / 2 = 35. A word 60 wide before
  // it moves the start to (150 - 140) / 2 = 5, and the number follows at 65.
  const float x = (frame.w() - number - text.w) / 2;
  if (text.w) CreateNormalImagePtr(box, word, Rect{x, (HEIGHT - text.h) / 2, text.w, text.h});
  Draw& digits = box.addDraw(Draw::Kind::Digits, imagePrefix);
  digits.digits = point;
  digits.whole = false;
  digits.area = {x + text.w, (HEIGHT - digit.h) / 2 + (text.w ? LOWER : 0), number, digit.h};
  return frame;
}

// The newest number alone is not faded.
Point CharacterFightFrame::takePlace(Control& frame) {
  const int64_t now = GetCurMillSec();
  // The first place whose time is over is taken, so numbers that come slowly all start in the
  // middle.
  const auto free = std::ranges::find_if(heldUntil_, [now](int64_t until) { return until <= now; });
  // With all nine places held, the number starts in the middle too, and it neither fades the
  // others nor is faded later.
  if (free == heldUntil_.end()) return {};
  *free = now + HELD_MS;
  // Frames that have finished flying are gone, and their empty references have to be dropped
  // before the loop goes through the rest.
  std::erase_if(numberFrameList, [](const auto& there) { return !there; });
  for (const auto& older : numberFrameList) older->setAlpha(128);
  numberFrameList.emplace_back(&frame);
  return PLACES[size_t(free - heldUntil_.begin())];
}

void CharacterFightFrame::fly(Control& frame, Point from, float scale, int dir) {
  // y grows downwards, so subtracting ABOVE lifts the start: a place at y = 40 would give -40.
  Point start{from.x, from.y - ABOVE};
  // A frame wider than usual is kept within the screen. The sum is done in screen coordinates and
  // turned back into a distance from the fighter: 200 wide over a middle of 50, it is held at 104,
  // so start.x is 54. The inner max() keeps the upper bound from falling below the lower one,
  // which clamp() does not allow.
  if (frame.w() > WIDTH) {
    const Control& anchor = *mRootFrame->parent();
    const float middle = anchor.x() + anchor.w() / 2, half = frame.w() / 2;
    start.x = std::clamp(middle + from.x, LEFTMOST + half, std::max(LEFTMOST + half, RIGHTMOST - half)) - middle;
  }
  frame.setAnchor({0.5f, 0.5f}, {0.5f, 0.5f}, start);
  frame.setScale(scale);
  // Growing runs beside the flight as an animation of its own, and it is over after 0.1 s, long
  // before the flight shrinks the frame again.
  frame.run(scaleTo(0.9f, 0.1f), 1);
  std::vector<Own<Animation>> steps;
  steps.push_back(waitFor(0.6f));
  steps.push_back(moveTo(start, {start.x + ASIDE * float(dir), start.y - RISE}, 0.25f, Motion::Jump));
  steps.push_back(scaleTo(0, 0.1f));
  Own<Animation> flight = sequence(std::move(steps));
  // The whole flight takes 0.6 + 0.25 + 0.1 = 0.95 s, and then the frame removes itself. The
  // callback has to be set before the flight is moved into run().
  flight->onEnd = {[&frame] { frame.remove(); }, &frame};
  frame.run(std::move(flight), 2);
}
