#include "game/logic/ui/Character/CharacterFightFrame.h"

#include <algorithm>
#include <span>

#include "game/logic/text/Localize.h"

namespace {

constexpr float W = 190, H = 50, RISE = 80, FARTHER = 40, ASIDE = 15;
constexpr int SHOW_MS = 100, HOLD_MS = 500, UP_MS = 250, AWAY_MS = 100;
constexpr float OLDER = 128;

// Where the numbers of one fighter stand, in the order in which they are taken.
constexpr Point PLACES[] = {{0, 0}, {14.1f, 14.1f}, {21.2f, 21.2f}, {28.3f, 28.3f}, {40, 0}, {-14.1f, 14.1f}, {-21.2f, 21.2f}, {-28.3f, 28.3f}, {-35.4f, 35.4f}};

constexpr std::string_view SILENT[] = {"mp", "max_hp", "rp"};
constexpr std::string_view WORDS[] = {"immunize", "resist", "dodge", "absorb", "mianyi", "break", "nagative"};
bool isOneOf(const std::string& type, std::span<const std::string_view> types) { return std::find(types.begin(), types.end(), type) != types.end(); }

}  // namespace

void CharacterFightFrame::onLoad() {
  mRootFrame->setSize(0, 0);
  mRootFrame->setAnchor({0.5f, 0.5f}, {0.5f, 0.5f});
  mRootFrame->setPassesTouches(true);
}

void CharacterFightFrame::showCombatInfo(const CombatInfo& info, Facing facing) {
  if (isOneOf(info.Type, SILENT) || (info.Type == "hp" && info.flag == POWER_NOT_SHOW)) return;
  if (isOneOf(info.Type, WORDS)) return fly("", "", info.word, facing);
  const bool heals = info.Type == "hp" && !info.loss;
  const char* digits = info.crit ? "num_crit_" : info.Type == "hp" && info.loss ? "num2_" : "num3_";
  const bool named = info.Type == "hp" && info.flag == POWER_CRITICAL;
  fly(digits, (heals ? "+" : "") + std::to_string(info.point), named ? info.word : "", facing);
}

void CharacterFightFrame::fly(const std::string& digits, const std::string& number, const std::string& word, Facing facing) {
  showWnd();
  const std::string name = "number" + std::to_string(++counter);
  Label& label = mRootFrame->add<Label>(name);
  label.setSize(W, H);
  label.setPassesTouches(true);
  label.addDraw(Draw::Kind::Title);
  label.setFont(digits == "num_crit_" ? "ht_33_cc_stroke" : "ht_28_cc_stroke");
  label.setTitle(word.empty() ? number : Localize_cns(word) + (number.empty() ? "" : " " + number));
  label.setTitleColour(colourNamed(digits == "num3_" ? "lime" : digits == "num_crit_" ? "gold" : digits.empty() ? "cyan" : "red"));

  // A number takes the first free place, and those before it step back; a word stands in the middle.
  Point place{};
  const double now = Engine::current().clock.seconds();
  const auto free = std::find_if(places.begin(), places.end(), [now](const Place& p) { return p.freeAt <= now; });
  if (!number.empty() && free != places.end()) {
    for (const Place& other : places)
      if (other.number) other.number->setAlpha(OLDER);
    place = PLACES[free - places.begin()];
    *free = {&label, now + (SHOW_MS + HOLD_MS) / 1000.};
  }
  const Point from{place.x - W / 2, place.y - H / 2 - RISE};
  const float aside = facing == Facing::Left ? ASIDE : facing == Facing::Right ? -ASIDE : 0;
  label.setOffset(from);
  label.setScale(0.1f);
  CreateControllerScale(&label, 0.9f, SHOW_MS);
  Controller flight = GuiControllerSequence(&label, CreateGuiControllerTime(&label, SHOW_MS + HOLD_MS, false),
                                            CreateControllerPosition(&label, Motion::Slowed, UP_MS, from, {from.x + aside, from.y - FARTHER}, false), CreateControllerScale(&label, 0, AWAY_MS, true, false));
  flight.animation->onEnd = {&Control::remove, &label};
}
