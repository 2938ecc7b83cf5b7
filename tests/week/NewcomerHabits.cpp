// What a new player does in the windows that the game leads him to.

#include <algorithm>
#include <functional>
#include <map>

#include "Results.h"
#include "engine/core/Find.h"
#include "engine/core/Format.h"
#include "engine/device/Device.h"
#include "engine/gui/Gui.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "tests/week/Newcomer.h"

using namespace engine;

namespace {

constexpr int ENOUGH = 3;  // of the same at a time

}  // namespace

void Newcomer::act() {
  static const std::map<std::string, void (Newcomer::*)()> HABITS{
      {"EmbattleFrame", &Newcomer::lineUp},
      {"GemPetArrayFrame", &Newcomer::equip},
      {"SubordinateInfoFrame", &Newcomer::carePets},
      {"ChampionFrame", &Newcomer::enterArena},
      {"ChampionStoreFrame", &Newcomer::spendPoints},
      {"CopyCardFrame", &Newcomer::sweepMany},
      {"BraveTrialsBeforeFrame", &Newcomer::enterTrials},
      {"SelectPetToChallengeFrame", &Newcomer::recruit},
      {"GoodBuyFrame", &Newcomer::buy},
      {"EquipMakeFrame", &Newcomer::craft},
      {"EquipIntensifyFrame", &Newcomer::strengthen},
      {"ImmolationFrame", &Newcomer::feed},
      {"AbilityInfoFrame", &Newcomer::raise},
      {"TeamSkillFrame", &Newcomer::learn},
      {"FriendsFrame", &Newcomer::befriend},
      {"ItemBeiBaoFrame", &Newcomer::giveFlowers},
      {"ChatInChannelFrame", &Newcomer::chat},
      {"SkyTowerFrame", &Newcomer::climb},
      {"LuckLotteryFrame", &Newcomer::chooseNumbers},
      {"NewPlayerAimFrame", &Newcomer::makeStones},
      {"LegionFrame", &Newcomer::joinLegion},
      {"NationWarChooseBuildFrame", &Newcomer::buildFarm},
      {"NationWarBuildInfoFrame", &Newcomer::harvest},
      {"NewYearDayFrame", &Newcomer::makeOfFinds},
      {"ChristmasDayFrame", &Newcomer::makeOfFinds},
      {"SprFesMoneyTreeFrame", &Newcomer::plantTree},
      {"SprFesWishGiftFrame", &Newcomer::wish},
      {"SprFesMonTreeShakeFrame", &Newcomer::shakeTrees},
      {"FairyListFrame", &Newcomer::careSpirit},
      {"OrdinaryActivityFrame", &Newcomer::lookIntoCalendar},
      {"LegionPangaeaFrame", &Newcomer::clearCamps},
      {"SacrificeFrame", &Newcomer::sacrifice},
      {"EventPlayerFrame", &Newcomer::helpPet},
      {"BreakOutEventSelectorFrame", &Newcomer::helpPet},
      {"FormationFrame", &Newcomer::formUp},
      {"MountsFrame", &Newcomer::ride},
      {"DealItemFrame", &Newcomer::confirm},
      {"ChooseCallPetFrame", &Newcomer::confirm},
      {"ConfirmFrame", &Newcomer::confirm},
  };
  const auto habit = HABITS.find(player.window());
  habit == HABITS.end() ? note("looks around in " + player.window()) : (this->*habit->second)();
}

void Newcomer::lineUp() {
  constexpr size_t PLACES = 6, A_PAGE = 10;
  const auto entryOf = [](const Target& cell) {
    const auto* icon = dynamic_cast<const UIPetIconBox*>(cell.control->child("icon"));
    return icon && cell.name.starts_with("EmbattleFrame/") ? icon->entry() : 0;
  };
  Lineup taken =
      CampaignSystem::getInstance().getAltemate(BattleQueueType::Campaign);  // who stands by or leads a skill
  const auto& skills = CombinedSkillSystem::getInstance().getSkillUsed(BattleQueueType::Campaign);
  for (const CombinedSkill& skill : CombinedSkillSystem::getInstance().getAllSkillConfig())
    if (contains(skills, skill.Id)) taken.push_back(skill.pets.front());
  std::vector<std::pair<int, int>> best;  // their power comes first
  for (const PetRecord& pet : PetSystem::getInstance().getPetInfoList())
    if (!contains(taken, pet.entry)) best.emplace_back(-pet.combateForce, pet.entry);
  std::ranges::sort(best);
  best.resize(std::min(best.size(), PLACES));
  const auto isBest = [&best](int pet) { return std::ranges::count(best, pet, &std::pair<int, int>::second) > 0; };
  const auto isPlaced = [](int pet) { return contains(getCurPetArrayList(), pet); };
  const size_t pages = PetSystem::getInstance().getPetInfoList().size() / A_PAGE + 1;
  for (const bool adds : {false, true}) {
    if (std::ranges::all_of(best, isPlaced, &std::pair<int, int>::second)) break;
    for (size_t page = 0; page < pages; ++page, scroll())
      for (const Target& cell : inReach(""))
        if (const int pet = entryOf(cell); pet && adds == isBest(pet) && isPlaced(pet) != isBest(pet)) press(cell);
    for (size_t page = 0; page < pages; ++page) player.swipe({300, 600}, {300, 800});
  }
  press("EmbattleFrame/sure_btn");
}

// Beside those who fight: the skills that others have together, and who stands by.
void Newcomer::reinforce() {
  constexpr double IT_RESTS = 1.1;
  constexpr size_t A_PAGE = 10;
  if (press("EmbattleFrame/combined_btn") && press("ConfirmFrame/wnd/ok")) {
    player.wait(IT_RESTS);
    for (int skills = 0; skills < ENOUGH; ++skills) {
      const auto use = button(Localize_cns("USE"));
      if (!use) break;
      press(*use);
      player.wait(IT_RESTS);
    }
    press("CombinedSkillFrame/return");
  }
  if (press("EmbattleFrame/reserve_btn") && press("ConfirmFrame/wnd/ok")) {
    player.wait(IT_RESTS);
    auto pets = inReach("");
    std::erase_if(pets, [](const Target& pet) {
      return !pet.name.starts_with("AltemateFrame/") || !dynamic_cast<const UIPetIconBox*>(pet.control->child("icon"));
    });
    pets.resize(std::min(pets.size(), A_PAGE));
    for (const Target& pet : pets)
      if (!player.isShown("AltemateFrame/pet2")) press(pet);
    press("AltemateFrame/sure_btn");
  }
}

void Newcomer::equip() {
  constexpr int PAGES = 4;
  for (int page = 0; page < PAGES; ++page) {
    for (const Target& best : inReach("/auto_use")) press(best);
    scroll();
  }
  press("GemPetArrayFrame/close_btn");
}

void Newcomer::carePets() {
  press("/gear_btn");
  act();
  for (const Target& pet : inReach("")) {
    if (!dynamic_cast<const UIPetIconBox*>(pet.control->child("icon"))) continue;
    press(pet);
    if (const auto star = find("/star_btn"); star && bearsRedDot(*star->control)) press(*star), wakeStar();
  }
  press("SubordinateInfoFrame/return");
}

// Splinters become stones first. Whoever does not fight goes without them.
void Newcomer::wakeStar() {
  press("BreakThroughFrame/sure_btn");
  if (press("DealItemFrame/sure_btn")) press("BreakThroughFrame/sure_btn");
  for (const char* refusal : {"ConfirmFrame/wnd/cancel", "FunTipsFrame/close_btn", "BreakThroughFrame/close_btn"})
    press(refusal);
}

void Newcomer::enterArena() {
  constexpr double PETS_REST = 600, THE_BEST_MAKE_WAY = 3;
  for (int fights = 0; fights < ENOUGH; ++fights) {
    pause(PETS_REST);
    player.wait(THE_BEST_MAKE_WAY);
    if (player.window() != "ChampionFrame") {  // the advice after a defeat has led him away
      home();
      press("SecondMenuButton/more_btn");
      press("SecondMenuFrame/jingjichang");
      player.wait(THE_BEST_MAKE_WAY);
    }
    for (const char* enemy : {"/enemy_touch1", "/enemy_touch2"})
      if (press(enemy) && press("/enemy_frame_fight")) break;  // he may be the first himself
    press("EmbattleFrame/sure_btn");
    if (press("ConfirmFrame/wnd/cancel")) break;  // no fights are left, unless he pays
    if (!FightSystem::getInstance().isFight()) return complain("cannot fight in the arena");
    watch();
  }
  const auto shop = find("ChampionFrame/main_store_btn");
  if (shop && bearsRedDot(*shop->control)) press(*shop), spendPoints();
}

// What wakes a pet's next star. Before he can pay for it, he takes the cheapest.
void Newcomer::spendPoints() {
  bool hasBought = false;
  for (int stones = 0; stones < ENOUGH; ++stones)
    for (const Target& good : inReach("/buy_btn"))
      if (good.control->parent()->find("name")->title() == "Star stone") hasBought |= (press(good), true);
  if (hasBought) return;
  scroll();
  if (const auto goods = inReach("/buy_btn"); !goods.empty()) press(goods.back());
}

void Newcomer::enterTrials() {
  press("/banner1");
  press("/alone_btn");
  const bool isTired = tips_.contains(Localize_cns("BRAVETRIALS_TXT36"));  // he has begun all runs of the day
  if (!isTired && !press("BraveTrialsMainFrame/go")) complain("cannot begin the trials");
}

void Newcomer::recruit() {
  for (int pets = 0; pets < ENOUGH && press("SelectPetToChallengeFrame/challenge_btn"); ++pets)
    if (FightSystem::getInstance().isFight()) watch();
}

// In each way that a red dot speaks of.
void Newcomer::raise() {
  constexpr int MOST = 10;
  for (const char* way : {"/bond_btn", "/awake_btn", "/star_btn", "/train_btn"})
    for (int steps = 0; steps < MOST; ++steps) {
      const auto button = find(std::string("AbilityInfoFrame") + way);
      if (!button || !bearsRedDot(*button->control)) break;
      press(*button);
      if (player.window() == "ImmolationFrame") feed();
      if (player.window() == "BreakThroughFrame") wakeStar();
    }
}

// All that there is.
void Newcomer::feed() {
  choose(1);
  press("/feed_btn");
  press("ImmolationFrame/close_btn");
}

void Newcomer::buy() {
  for (int things = 0; things < ENOUGH; ++things) {
    press("/row1/item_buy");
    press("DealItemFrame/sure_btn");
  }
}

// What he has already comes first, before a piece of his own takes all his coins.
void Newcomer::craft() {
  constexpr int MATERIALS = 6;
  enhance();
  home();  // the way to ores, or to coins, may have led him anywhere
  press("/equip_make_btn");
  press("/btn_parent_9");
  if (player.window() != "JipinMakeFrame") return complain("does not find the forge");
  for (const char* grade : {"/menu2", "/menu3"})
    if (!find("/make_btn")) press(grade);
  if (press("/make_btn")) {
    for (int bought = 0; bought < MATERIALS && touchMissingMaterial(); ++bought)
      if (!buyWhatIsNamed()) break;  // it is found elsewhere
    press("FunTipsFrame/close_btn");
    press("EquipmakehintFrame/make_btn");
    player.wait(2);
    press("EquipmakehintFrame/close_btn");  // he lacks something
  } else {
    const auto recipe = find("/bg");
    const bool isTooYoung = recipe && recipe->control->parent()->find("lock")->title() != Localize_cns("YI_JIE_SUO");
    if (!isTooYoung) complain("has nothing to forge");
  }
  press("JipinMakeFrame/return");
}

// In the forge: the first that he lacks; false: all are there.
bool Newcomer::touchMissingMaterial() {
  constexpr int CELLS = 6;
  for (int cell = 1; cell <= CELLS; ++cell) {
    const auto item = find(format("/item%d", cell));
    const Control* mark = item ? item->control->parent()->find(format("enough%d", cell)) : nullptr;
    if (mark && mark->image() == "tanHao") return press(*item), true;
  }
  return false;
}

// A piece on a young pet rises little or not at all: then the next ones have to.
void Newcomer::enhance() {
  press("/btn_parent_1");
  if (player.window() == "EquipMakeFrame") return;  // it opens later
  if (!find("/row1/work_btn")) return complain("has nothing to enhance");
  constexpr int PIECES = 6, PAGES = 5;
  const auto take = [this](size_t piece) {  // of those that can rise, which may stand further down
    for (int page = 0; page < PAGES; ++page) {
      auto pieces = inReach("/work_btn");
      std::erase_if(pieces, [](const Target& each) { return !each.control->isEnabled(); });
      if (piece < pieces.size()) return press(pieces[piece]), true;
      piece -= pieces.size();
      scroll();
    }
    return false;
  };
  bool hasRisen = false;
  for (size_t piece = 0; piece < PIECES; ++piece) {
    if (!take(piece)) return;
    for (const bool hasAll : {false, true}) {
      if (hasAll && hasRisen) break;
      if (hasAll && !getMore()) complain("cannot get what he lacks");
      press("/auto_btn");  // as far as he and his material allow
      if (press("ConfirmFrame/wnd/ok")) {
        hasRisen = true;
        break;
      }
    }
    press("EquipIntensifyFrame/return");
  }
}

// Of the first thing that the window says he lacks; false: he lacks something that no market sells.
bool Newcomer::getMore() {
  const auto targets = player.inReach();
  const auto lacking = std::ranges::find_if(targets, [](const Target& target) {
    const auto* tile = dynamic_cast<const CostTile*>(target.control);
    return tile && !tile->isEnough();
  });
  if (lacking == targets.end()) return true;
  press(*lacking);
  return buyWhatIsNamed();
}

// All that it may eat, and a skill for each free place.
void Newcomer::careSpirit() {
  constexpr int PAGES = 3;
  press("FairyListFrame/useAll");
  if (player.isShown("FunTipsFrame")) {
    const auto bag = find("/go_btn");
    const bool holdsFood = bag && bag->control->parent()->find("title")->title() == "Your bag";
    if (holdsFood) press(*bag), confirm();
    press("FunTipsFrame/close_btn");
  }
  const auto isFree = [](const Target& slot) { return slot.control->image() == "jiaHao"; };
  for (const char* tab : {"FairyListFrame/menu1", "FairyListFrame/menu3"}) {
    press(tab);
    auto slots = inReach("");
    std::erase_if(slots, std::not_fn(isFree));
    for (const Target& slot : slots) {
      press(slot);
      auto use = button(Localize_cns("USE"));
      for (int page = 0; page < PAGES && !use; ++page) scroll(), use = button(Localize_cns("USE"));
      if (use) press(*use);
      press("FairySkillListFrame/return");
    }
  }
}

// A dot on a tab tells that one of its events calls, but not which: he looks into all.
void Newcomer::lookIntoCalendar() {
  constexpr int PAGES = 6;
  for (const char* tab : {"/checkBox1", "/checkBox2"}) {
    press(tab);
    std::set<std::string> known;
    for (int page = 0; page < PAGES;) {
      const auto events = inReach("/go_btn");
      const auto next = std::ranges::find_if(events, [&known](const Target& event) {
        return known.insert(event.control->parent()->find("title")->title()).second;
      });
      if (next == events.end()) {
        scroll();
        ++page;
        continue;
      }
      press(*next);
      player.ask(player.engine.device.onBack);
      look();
    }
  }
}

// From "How to get" to the market and back. He buys some, for he has other wishes, too.
bool Newcomer::buyWhatIsNamed() {
  constexpr int PAGES = 12;
  constexpr float SOME = 0.12f;
  const std::string name = player.shownText("FunTipsFrame/name");
  const auto ways = inReach("/go_btn");
  const auto market = std::ranges::find_if(ways, [](const Target& way) {
    return !way.control->isGrey() && way.control->parent()->find("title")->title() == "Market";
  });
  if (market == ways.end()) return home(), false;
  press(*market);
  for (int page = 0; page < PAGES; ++page, scroll())
    for (const Target& deal : inReach("/item_buy")) {
      if (deal.control->parent()->find("item_name_")->title() != name) continue;
      press(deal);
      choose(SOME);
      press("DealItemFrame/sure_btn");
      player.ask(player.engine.device.onBack);
      look();
      if (player.window().empty()) complain("is not led back with " + name);
      return true;
    }
  complain("is not led to " + name);
  return false;
}

// Somebody whose name he has read on the map; flowers make him a better friend.
void Newcomer::befriend() {
  constexpr double SHE_ANSWERS = 6;
  if (find("/be_pupil") || find("/teacherList")) return attendSchool();
  press("/haoyou_windowcheckBox3");
  const auto name = find("/input_edit");
  if (!name) return complain("cannot look for friends");
  press(*name);
  if (dynamic_cast<const Edit&>(*name->control).text().empty()) player.engine.gui.type("Bryony");
  press("/searchBtn");
  press("ConfirmFrame/wnd/ok");
  player.wait(SHE_ANSWERS);
  if (const auto bouquet = findInBag("Bouquet")) press(*bouquet), press("/choose_btn");
}

// He asks one after the other whether they teach him.
void Newcomer::attendSchool() {
  constexpr double THEY_ANSWER = 6;
  constexpr int TEACHERS = 5;
  press("/be_pupil");
  player.wait(2);
  for (int asked = 0; asked < TEACHERS && !find("/respect"); ++asked) {
    press("/teacherList");
    player.wait(1);
    const auto teacher = button(Localize_cns("TEACHER_STUDENT_TITILE13"));
    if (!teacher) return complain("finds no teacher");
    press(*teacher);
    player.wait(THEY_ANSWER);
    press("/myTeacher");
    player.wait(1);
  }
  press("/respect");
}

// They are in his bag, but he has to know somebody first.
void Newcomer::giveFlowers() {
  home();
  press("SecondMenuButton/more_btn");
  press("SecondMenuFrame/social");
  press("/haoyou");
  befriend();
}

void Newcomer::chat() {
  constexpr double A_BREATH = 60;
  for (const char* words : {"Good morning!", "Who comes to the trials?", "Good night!"}) {
    player.type("ChatInChannelFrame/input_edit", words);
    press("/btn_send");
    pause(A_BREATH);
  }
}

std::optional<Newcomer::Target> Newcomer::findInBag(const std::string& item) {
  constexpr int PAGES = 6;
  home();
  press("MainMenuFrame/beibao_btn");
  if (const auto goods = button(Localize_cns("DAOJU"))) press(*goods);
  for (int page = 0; page < PAGES; ++page, scroll())
    for (const Target& use : inReach("/use_btn"))
      if (use.control->parent()->find("name")->title() == item) return use;
  return {};
}

// The first whose guards he beats.
void Newcomer::takeMine() {
  constexpr int AREAS = 6;
  home();
  press("SecondMenuButton/more_btn");
  press("SecondMenuFrame/relic");
  press("RelicOpenWelfareFrame/return");
  if (player.window() != "RelicFrame") return home();  // he is too young
  const auto hasOne = [this] { return player.control("RelicFrame/my_relic_btn").isEnabled(); };
  for (int area = 1; area <= AREAS && !hasOne(); ++area) {
    press("RelicFrame/choose_area_btn");
    press(format("RelicChooseAreaFrame/area%d", area));
    for (const Target& mine : inReach("")) {
      const Control* badge = mine.control->find("badge");
      if (!badge || badge->image() != "relic_guard" || hasOne()) continue;
      press(mine);
      press("MyRelicFrame/attack_btn");
      lineUp();
      press("RelicChooseFrame/sure_btn");
      if (tips_.contains(Localize_cns("MY_RELIC_TEXT19"))) return home();  // he has tried often enough today
      const bool isTaken = tips_.contains(Localize_netMsg_i(RESULT_RELIC_LOCKED)->msg);  // by somebody else, just now
      if (!isTaken && !FightSystem::getInstance().isFight()) return complain("cannot fight for a mine");
      if (!isTaken) watch();
      press("RelicTipsFrame/sure_btn");
      press("MyRelicFrame/return");
    }
  }
  if (!hasOne()) complain("finds no mine that he can take");
  home();
}

// Of the shards that his goals have given, and uses them at once.
void Newcomer::makeStones() {
  for (const char* kind : {"/menu1", "/menu2"}) {
    press(kind);
    if (!player.isShown("NewPlayerAimFrame/stone_btn/btnTips")) continue;
    press("/stone_btn");
    if (press("DealItemFrame/sure_btn")) press("/stone_btn");
    press("ConfirmFrame/wnd/ok");
  }
  press("/menu1");  // where the days are
}

void Newcomer::chooseNumbers() {
  note("chooses his lucky numbers");
  for (const char* lucky : {"/number3", "/number7", "/number8", "/number11", "/number19", "/number24", "/number30"}) {
    press(lucky);
    press("ConfirmFrame/wnd/ok");
  }
}

void Newcomer::joinLegion() { press("/row1/join"); }

void Newcomer::buildFarm() {
  press("NationWarChooseBuildFrame/build4");
  press("NationWarBuildInfoFrame/build");
}

void Newcomer::harvest() { press("NationWarBuildInfoFrame/collect"); }

// What the festival makes of his finds, the best first.
void Newcomer::makeOfFinds() {
  constexpr int KINDS = 5, MOST = 50;
  const auto makeOne = [this](int kind) {
    const auto made = find(format("/btn%d", kind));
    return made && !made->control->isGrey() && (press(*made), true);
  };
  for (int things = 0, before = -1; before < things && things < MOST;) {
    before = things;
    for (int kind = KINDS; kind > 0; --kind) things += makeOne(kind);
  }
}

void Newcomer::plantTree() {
  press("/plant");
  press("ConfirmFrame/wnd/ok");
}

// As many as there are. Of several things he takes potions, or the first.
void Newcomer::confirm() {
  constexpr int POTION = 40001;
  if (player.window() == "DealItemFrame") choose(1), press("DealItemFrame/sure_btn");
  if (player.window() == "ChooseCallPetFrame") {
    const auto things = inReach("/pet_image");
    const auto potion = std::ranges::find_if(things, [](const Target& thing) {
      const auto* icon = dynamic_cast<const ItemIcon*>(thing.control);
      return icon && icon->entry() == POTION;
    });
    if (!things.empty()) press(potion == things.end() ? things.front() : *potion);
    press("ChooseCallPetFrame/call_btn");
  }
  press("ConfirmFrame/wnd/ok");
}

// The first ones of the legion's dungeon, until he is tired, and then their lord.
void Newcomer::clearCamps() {
  constexpr int CAMPS = 12;
  const auto fight = [this](const std::string& camp) {
    if (!press("LegionPangaeaFrame/" + camp) || !press("/fight")) return false;
    press("EmbattleFrame/sure_btn");
    const bool hasBegun = FightSystem::getInstance().isFight();
    if (hasBegun) watch();
    press("/close_btn");
    return hasBegun;
  };
  for (int camp = 1; camp <= CAMPS && fight(format("camp%d", camp)); ++camp) {
  }
  fight("boss");
}

void Newcomer::sacrifice() {
  constexpr int MOST = 20;
  for (int tries = 0; tries < MOST && player.isShown("SacrificeFrame/raise_btn/btnTips"); ++tries) {
    press("/raise_btn");
    press("OnSacrificeFrame/sure_btn");
    press("OnSacrificeFrame/close_btn");
  }
}

void Newcomer::formUp() {
  constexpr int MOST = 20;  // a try may fail
  for (int tries = 0; tries < MOST && player.isShown("FormationFrame/step_btn/btnTips"); ++tries) press("/step_btn");
  if (player.isShown("FormationFrame/use_btn/btnTips")) press("FormationFrame/use_btn");
}

void Newcomer::ride() { press("MountsFrame/ride"); }

// With an answer, or with what it wishes for.
void Newcomer::helpPet() { press("/answer1") || press("EventPlayerFrame/sure_btn"); }

void Newcomer::wish() {
  constexpr double IT_IS_HEARD = 2;
  press("SprFesWishGiftFrame/btn1");
  player.wait(IT_IS_HEARD);
}

// Each gives something once, and makes way for the next.
void Newcomer::shakeTrees() {
  constexpr int MOST = 10;
  for (int trees = 0; trees < MOST && press("SprFesMonTreeShakeFrame/sure_btn"); ++trees) {
  }
}

void Newcomer::climb() {
  constexpr double THE_WAY_UP = 8;
  for (int floor = 0; floor < ENOUGH; ++floor) {
    press("SkyTowerFrame/start");
    player.wait(THE_WAY_UP);
    if (!press("CampaignInfoFrame/fight") || !FightSystem::getInstance().isFight()) return complain("cannot climb");
    watch();
    player.wait(THE_WAY_UP);
  }
}

// Such a part of all that he could have; 1: all.
void Newcomer::choose(float part) {
  auto count = find("/choose_slider");
  if (!count) return;
  count->at = count->control->toScreen({(count->control->w() - 2) * part, count->control->h() / 2});
  press(*count);
}
