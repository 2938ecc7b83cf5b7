#include "tests/week/Explorer.h"

#include <algorithm>
#include <regex>

#include "engine/core/Format.h"
#include "engine/device/Device.h"
#include "engine/gui/Gui.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/chat/HoldToTalk.h"
#include "game/logic/vip/VipSystem.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/role/Hero.h"
#include "tests/Branch.h"
#include "tests/week/Anew.h"
#include "tests/week/Rows.h"
#include "tests/week/Sight.h"

using namespace engine;

namespace {

constexpr int ENOUGH = 2;  // of the same kind
constexpr long TABS = 4;
constexpr double WHAT_COMES_LATER = 4;
constexpr std::string_view MANY[] = {"row", "item", "slot", "cell", "actor", "place", "pageWindow", "face_"};
constexpr std::string_view WAYS_BACK[] = {"/return", "/close_btn", "/leave"};
constexpr auto ARMY = "NationWarEmbattaleFrame";  // may be formed before it can set out: a grey button leads there

// Whether a tip says in whatever words that the hero has yet to reach a level, to pass a stage, or to buy diamonds.
bool tellsOfAGate(const std::string& tip) {
  static const std::regex LEVEL("(from|at|needs?) level (\\d+)", std::regex::icase), STAGE("Stage (\\d+-\\d+)"),
      VIP("VIP (\\d+)");
  std::smatch found;
  if (std::regex_search(tip, found, LEVEL) && std::stoi(found[2]) > GetHeroProperty(HERO_LEVEL)) return true;
  if (std::regex_search(tip, found, VIP) && std::stoi(found[1]) > VipSystem::GetVipLevel()) return true;
  if (!std::regex_search(tip, found, STAGE)) return false;
  const CampaignSystem& campaign = CampaignSystem::getInstance();
  return std::ranges::any_of(campaign.stages(), [&](const auto& each) {
    return each.second.indexName == found[1].str() && !campaign.isCampaignPass(each.first);
  });
}

// Some controls look open to everybody, and say at a tap what is still shut.
bool isNeverGrey(const std::string& pressed) {
  constexpr std::string_view OPEN[] = {"ConfirmFrame", "GemPetArrayFrame/menu", "/npc", "/team_btn",
                                       "/autoStartBtn"};  // the last one counts down, and stops at a tap
  return std::ranges::any_of(OPEN, [&](std::string_view part) { return pressed.find(part) != pressed.npos; });
}

// Pictures look like what they show, and buttons as if they could be pressed.
bool looksOpen(const Control& control) {
  constexpr std::string_view BUTTONS[] = {"anNiu", "jiaHao"};
  return std::ranges::any_of(BUTTONS, [&](std::string_view button) { return control.image().starts_with(button); });
}

// Other tips say what to do first in that window, or that the player taps too fast.
bool refuses(const std::string& tip) {
  static const std::regex FIRST("^(Choose|Enter|Write) ");
  const std::string TOO_FAST[] = {Localize_cns("OPERATION_TOO_BUSY_TRY_LATER"), Localize_cns("COMBINED_TIPS19")};
  return !tip.empty() && !std::regex_search(tip, FIRST) && std::ranges::count(TOO_FAST, tip) == 0;
}

// Whether it is agreed that this button says nothing.
bool isSilent(const std::string& pressed) {
  constexpr std::string_view AGREED[] = {"PlayerAllInfoFrame/tabs",  // of what another player does not have yet
                                         "/all_btn",   // below a list that says that there is nothing to dismantle
                                         "/auto_use",  // beside the gear of a pet that has the best
                                         "/auto_no",   // and of one that has none
                                         "HouseFrame/cell"};  // of a skill that is used up: a 0 stands there
  return std::ranges::any_of(AGREED, [&](std::string_view part) { return pressed.find(part) != pressed.npos; });
}

// What the hero is short of: "Not enough coins".
bool namesAPrice(const std::string& tip) { return tip.starts_with("Not enough "); }

bool leadsBack(const std::string& name) {
  return std::ranges::any_of(WAYS_BACK, [&](std::string_view way) { return name.ends_with(way); });
}

}  // namespace

// "ShopFrame/row12/buy_btn" is as good as "ShopFrame/row3/buy_btn", while each tab has a page of its own, and each
// question an answer.
std::string Explorer::kindOf(const Target& target) const {
  std::string name = target.name;
  for (const std::string_view many : MANY)
    for (size_t at = name.find(many); at != name.npos; at = name.find(many, at + 1)) {
      const size_t from = at + many.size();
      name.replace(from, std::min(name.find_first_not_of("0123456789_", from), name.size()) - from, "#");
    }
  if (name.starts_with("FunTipsFrame") && target.control->parent()->child("title"))
    name += target.control->parent()->child("title")->title();  // each way leads elsewhere
  const Control* frame = player_.engine.gui.frame(name.substr(0, name.find('/')));
  if (const Control* title = frame ? frame->child("title") : nullptr) {  // one window for many works
    std::string work = title->title();
    std::erase_if(work, [](char sign) { return sign >= '0' && sign <= '9'; });  // all levels and places are alike
    if (const size_t owner = work.find("'s "); owner != work.npos)
      work.erase(0, owner);  // and so is what everybody has
    name += work;
  }
  return name.starts_with("ConfirmFrame") ? name + player_.shownText("ConfirmFrame/text") : name;
}

void Explorer::beginAt(int level, int vip, int stage) {
  player_.account() = {};
  player_.account().part<realm::Hero>().level = level;
  player_.account().part<realm::Hero>().VIP_level = vip;
  player_.account().part<realm::Lineups>().comeTo(stage);
  constexpr int SWORD = 3001;  // he has one of that kind already, which is worth more
  player_.account().part<realm::Bag>().put(SWORD, 1).equip_score = 100;
  player_.startGame();
}

void Explorer::explore(int most) {
  for (int i = 0; i < most && !player_.engine.isLeaving(); ++i) {
    finishBattle();
    const auto targets = player_.inReach();
    const Target* target = choose(targets);
    if (target)
      press(*target);
    else if (watched_.insert(player_.window()).second)
      player_.wait(WHAT_COMES_LATER);
    else if (!goBack() && !returnTo())
      return;
  }
  deadEnds += "there is no end to it\n";
}

const Explorer::Target* Explorer::choose(const std::vector<Target>& targets) {
  const Target* chosen = nullptr;
  int least = ENOUGH;
  for (const Target& target : targets) {
    if (leadsBack(target.name) || dynamic_cast<const Frame*>(target.control)) continue;
    if (!buysDiamonds && target.name.starts_with("PayFrame")) continue;
    const std::string kind = kindOf(target);
    if (!seen_.contains(kind))
      seen_[kind] = {player_.window(), {inside_.end() - std::min(long(inside_.size()), TABS), inside_.end()}};
    const int pressed = pressed_[kind] && kind.find('#') == kind.npos ? ENOUGH : pressed_[kind];
    if (pressed >= least) continue;
    chosen = &target;
    least = pressed;
  }
  return chosen;
}

void Explorer::press(const Target& target) {
  const std::string name = target.name, before = player_.window(), kind = kindOf(target);
  ++pressed_[kind];
  const Frame* frame = player_.engine.gui.frame(name.substr(0, name.find('/')));
  const bool isOnMap = !frame || frame->layer() == Layer::Bottom;          // whatever else is open
  bool wasReady = !name.ends_with("_refusal") && !name.ends_with("tips");  // these lie over what is shut, or below it
  for (const Control* control = target.control; control; control = control->parent())  // the words below a button, too
    wasReady = wasReady && !control->isGrey();
  const bool isButton = dynamic_cast<const Button*>(target.control) && !dynamic_cast<const HoldToTalk*>(target.control);
  const bool isTooNew = player_.engine.gui.isTooNew(target.at), promises = wasReady && looksOpen(*target.control);
  auto& heard = player_.engine.device.calls;
  heard.clear();
  const std::string news = told();
  const bool isPicture = dynamic_cast<const ItemIcon*>(target.control);  // grey: there is none of it
  const bool looksShut = isButton && !isPicture && target.control->isGrey() && target.control->isEnabled();
  player_.tap(target.at);
  const bool leadsOn = player_.window() != before && player_.window() != ARMY;
  if (looksShut && (leadsOn || player_.isShown("ConfirmFrame")))
    deadEnds += kind + " looks shut, and leads on to " + player_.window() + "\n";
  const bool isAnswered = !player_.sent.empty() || told() != news || player_.window() != before;
  if ((looksShut || name.ends_with("_refusal")) && !isTooNew && !isAnswered && !isSilent(name) &&
      !player_.isShown("ConfirmFrame"))
    deadEnds += kind + " is grey, and does not say why\n";
  if (looksShut && told() != news && namesAPrice(told()) && player_.window() == before && !showsShortage(player_))
    deadEnds += kind + " is grey for a price that is not red: " + told() + "\n";
  // The server was not asked: what keeps him from it was known before.
  const std::string answer = promises && player_.sent.empty() && told() != news ? told() : "";
  const auto clicks = std::ranges::count(heard, "effect_btnClick", &engine::Device::Call::with);
  if (clicks > 1 || (isButton && !isTooNew && !clicks)) deadEnds += format("%s clicks %d times\n", kind, int(clicks));
  look(kind, wasReady);
  if (player_.window() == before && !player_.isShown("ConfirmFrame") && !isNeverGrey(name) && refuses(answer)) {
    player_.tap(target.at);  // news that came in that moment do not come again
    if (told() == answer) deadEnds += kind + " looks open, and refuses: " + answer + "\n";
  }
  if (player_.isShown("ConfirmFrame") && !kind.starts_with("ConfirmFrame"))
    --pressed_[kind], ++pressed_["ConfirmFrame" + kind];  // there are two answers
  if (pressed_["ConfirmFrame" + kind] > ENOUGH) pressed_[kind] = ENOUGH;
  if (player_.window() == before) return inside_.push_back(name);
  auto way = isOnMap ? std::vector<std::string>() : way_[before];
  if (!isOnMap) way.insert(way.end(), inside_.end() - std::min(long(inside_.size()), TABS), inside_.end());
  way.push_back(name);
  inside_.clear();
  const auto known = way_.find(player_.window());
  if (known == way_.end() || known->second.size() > way.size()) way_[player_.window()] = way;
}

void Explorer::tryEach() {
  const std::string window = player_.window();
  for (const Target& target : player_.inReach()) {
    if (!target.name.starts_with(window + "/") || leadsBack(target.name) ||
        !dynamic_cast<const Button*>(target.control))
      continue;
    deadEnds += branch([&] {
      deadEnds.clear();
      press(target);
      if (deadEnds.empty()) return;
      deadEnds.pop_back();  // what is thrown ends its line
      throw story::Failure(deadEnds);
    });
  }
}

// The newest tip.
std::string Explorer::told() const {
  const auto tips = player_.tips();
  return tips.empty() ? "" : tips.rbegin()->second;
}

bool Explorer::goBack() {
  const std::string before = player_.isShown("ConfirmFrame") ? "" : player_.window();
  constexpr auto LEAVE_TEAM = "TeamMemberFrame/leave_btn";  // else its call comes again and again
  if (before == "TeamMemberFrame" && player_.isShown(LEAVE_TEAM)) player_.press(LEAVE_TEAM);
  player_.ask(player_.engine.device.onBack);
  look("the key back", true);
  if (!before.empty()) stays_ = player_.window() == before ? stays_ + 1 : 0;
  if (stays_ > ENOUGH) {  // it wants an answer
    stays_ = 0;
    for (const Target& target : player_.inReach()) pressed_[kindOf(target)] = 0;
    std::erase_if(pressed_, [](const auto& kind) { return kind.first.starts_with("ConfirmFrame"); });
  }
  if (!player_.isShown("ConfirmFrame") || player_.shownText("ConfirmFrame/text") != Localize_cns("LEAVE_GAME"))
    return true;
  player_.press("ConfirmFrame/cancel");
  return false;
}

bool Explorer::returnTo() {
  while (!seen_.empty()) {
    const auto [kind, place] = *seen_.begin();
    auto way = way_[place.window];
    way.insert(way.end(), place.inside.begin(), place.inside.end());
    seen_.erase(seen_.begin());
    if (std::exchange(pressed_[kind], std::max(pressed_[kind], 1)) || way.empty()) continue;
    for (const std::string& name : way) {
      const auto targets = player_.inReach();
      const auto next = std::ranges::find(targets, name, &Target::name);
      if (next != targets.end()) press(*next);
    }
    for (const Target& target : player_.inReach())
      if (kindOf(target) == kind) {
        press(target);
        break;
      }
    return true;
  }
  return false;
}

void Explorer::look(const std::string& pressed, bool wasReady) {
  constexpr double MOMENT = 0.4, TIPS_GO = 2.2;
  player_.wait(MOMENT);
  noteWindows();
  for (const auto& [control, text] : player_.read(player_.window()))
    if (story::showsCode(text)) deadEnds += pressed + " shows a text that nobody has filled: " + text + "\n";
  for (const std::string& row : alikeRows(player_))
    if (faulty_.insert(row).second) deadEnds += pressed + " shows rows that nobody can tell apart:" + row + "\n";
  if (saysNothing(player_) && faulty_.insert(player_.window()).second)
    deadEnds += pressed + " leads to an empty window: " + player_.window() + "\n";
  const auto tips = player_.tips();
  for (const auto& [strip, tip] : tips)
    if (wasReady && (tip == Localize_cns("WINDOW_NOT_OPEN") || (!isNeverGrey(pressed) && tellsOfAGate(tip))))
      deadEnds += pressed + " is a closed door: " + tip + "\n";
  if (!tips.empty()) player_.wait(TIPS_GO);
  if (looksTwice && hasChanged())  // else nothing has made a window false
    for (const std::string& line : falseTexts(player_)) deadEnds += pressed + ": " + line + "\n";
  for (const std::string& error : player_.errors) deadEnds += pressed + ": " + error + "\n";
  player_.errors.clear();
}

// Something that the realm keeps of the hero, as it never has in front of that window.
bool Explorer::hasChanged() {
  std::string change;
  engine::Value now = player_.account().save();
  for (const auto& [part, value] : now.names())
    if (!(account_[part] == value)) change += " " + part;
  account_ = std::move(now);
  return !change.empty() && changes_.insert(player_.window() + change).second;
}

void Explorer::noteWindows() {
  for (const BaseWnd* wnd : WndList::getInstance().g_WndList)
    if (wnd->info() && wnd->isVisible()) windows.insert(wnd->classname());
}

void Explorer::finishBattle() {
  constexpr int LONGEST = 200;
  const auto isOver = [this] {
    return !FightSystem::getInstance().isFight() || player_.isShown("FightPrizeFrame/return") ||
           player_.isShown("FightLostFrame/return");
  };
  for (int i = 0; i < LONGEST && !isOver(); ++i) {
    player_.wait(1);
    noteWindows();
  }
}
