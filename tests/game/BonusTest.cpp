// What a card promises is what a pet has more in a battle.

#include <gtest/gtest.h>

#include <regex>

#include "engine/files/DataFolder.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/net/Fairy.h"
#include "game/net/MagicEquip.h"
#include "game/net/Mounts.h"
#include "game/net/Sacrifice.h"
#include "realm/dragon/Dragon.h"
#include "realm/equip/Workshop.h"
#include "realm/fairy/Fairies.h"
#include "realm/fight/Fight.h"
#include "realm/fight/Gifts.h"
#include "realm/pet/Company.h"
#include "realm/sacrifice/Sacrifice.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"

namespace {

// Entries of the pet that is measured and of the fairy that follows while pieces are tried. The
// sample account has to own the fox, since the result of `find(FOX)` is dereferenced at once.
constexpr int FOX = 101, LUMI = 601;

// "Attack +60", "Speed +1.5%", "Defence(+12)": added to what a pet has already.
void believe(GearValues& gear, const std::string& text) {
  // Several names may lead to one value, as "attack" and "damage" do. A promise with a name that
  // is missing here makes `at` throw, so the test fails instead of passing over a bonus.
  static const std::map<std::string, PetValue> VALUES{{"attack", ATTACK},
                                                      {"damage", ATTACK},
                                                      {"defence", DEFENCE},
                                                      {"health", HEALTH},
                                                      {"speed", SPEED},
                                                      {"luck", LUCK},
                                                      {"critical hits", CRITICAL_HITS},
                                                      {"critical rate", CRITICAL_HITS},
                                                      {"critical damage", CRITICAL_DAMAGE},
                                                      {"dodging", DODGING}};
  // The groups are the name, the number and the percent sign. A bracket before the plus is
  // skipped, so "Defence(+12)" gives "Defence", "12" and an empty third group. Words without a
  // plus promise nothing.
  static const std::regex PROMISE("((?:critical )?[a-z]+) ?\\(?\\+([0-9.]+)(%?)", std::regex::icase);
  for (std::sregex_iterator found(text.begin(), text.end(), PROMISE), end; found != end; ++found) {
    std::string name = (*found)[1];
    // The pattern ignores case, but the map does not: "Critical hits" has to become "critical
    // hits".
    name[0] = char(std::tolower(name[0]));
    const PetValue value = VALUES.at(name);
    const double more = std::stod((*found)[2]);
    // A plain number is added as it stands. A percentage of a value that comes after LUCK in the
    // enum is added as a share, so "Critical hits +5%" adds 0.05. For the others it raises the
    // value, so "Speed +1.5%" raises speed by 0.015.
    if ((*found)[3].length() == 0)
      gear.add(value, more);
    else
      value > LUCK ? gear.add(value, more / 100) : gear.raise(value, more / 100);
  }
}

struct BonusTest : testing::Test {
  // Notes what the hero's fox has without a bonus, and then with the one that `give` brings.
  void give(const std::function<void(Visitor&)>& prepare, const std::function<void(Visitor&)>& give) {
    // One test may call this several times, so each call starts from an empty account and clears
    // whatever the sample brings that would count as a bonus.
    player.account() = {};
    Visitor hero(player.realm);
    hero.playSample(story::Player::ACCOUNT);
    openAllFeatures(*hero.session, 70);
    hero.session->part<realm::Hero>().faction = 0;
    hero.session->part<realm::Hero>().sacrifice = 0;
    hero.session->part<realm::SacrificeCircle>() = {};
    empty(hero.session->part<realm::Bag>());
    if (prepare) prepare(hero);
    // Taken after `prepare`, so that what was only prepared is no part of the bonus.
    before = realm::gearOf(*hero.session, FOX);
    give(hero);
    // A copy, because `as` is used when this hero is gone. It is read after the bonus came, so
    // that `as` gives every set of gear the same level and combateForce as `after` has.
    const PetRecord fox = *hero.session->part<realm::Company>().find(FOX);
    after = *realm::fighterOf(*hero.session, fox);
    as = [fox](const GearValues& gear) {
      return *fighterOf(realm::battleTables(), FOX, fox.level, fox.combateForce, gear);
    };
  }
  // All that those controls of the window say.
  std::string read(const std::string& window, const std::string& control) {
    story::openWindow(player, window, engine::dataFolder() + "../tests/stories/");
    return said(window, control);
  }
  std::string said(const std::string& window, const std::string& control) {
    std::string all;
    for (const auto& [name, text] : player.read(window))
      if (std::regex_search(name, std::regex(control))) all += text + " ";
    // A control without text still adds a space, so this fails only if no control's name matches
    // the pattern.
    EXPECT_NE(all, "") << window;
    return all;
  }
  std::string cardOf(int64_t piece) {
    player.startGame();
    player.engine.call("test", [&] { showItemHint(*ItemSystem::getInstance().find(piece), {300, 300}); });
    player.wait(1);
    return said("ItemHintFrame", "card/details");
  }
  void expect(const std::string& text, const char* what) {
    // The promise is added to the gear and turned into a fighter, then compared with the fighter
    // that really has the bonus. With a bare attack of 1000, a real one of 1060 and a told one of
    // 1061, the gains are 60 and 61, which is within the 1 allowed for rounding.
    GearValues gear = before;
    believe(gear, text);
    const BattleFighter told = as(gear), bare = as(before);
    const auto same = [&](int32_t BattleFighter::* value, int rounded, const char* name) {
      EXPECT_NEAR(after.*value - bare.*value, told.*value - bare.*value, rounded)
          << what << ", " << name << ": " << text;
    };
    same(&BattleFighter::attack, 1, "attack");
    same(&BattleFighter::defence, 1, "defence");
    same(&BattleFighter::health, 1, "health");
    same(&BattleFighter::speed, 1, "speed");
    same(&BattleFighter::luck, 1, "luck");
    same(&BattleFighter::criticalHits, 5, "critical hits");
    same(&BattleFighter::dodging, 5, "dodging");
    same(&BattleFighter::criticalDamage, 5, "critical damage");
    // Without this, a text in which no promise was found would pass whenever the bonus does
    // nothing either. A text that promises speed or critical values alone counts as nothing here.
    EXPECT_NE(std::tuple(told.attack, told.defence, told.health, told.luck),
              std::tuple(bare.attack, bare.defence, bare.health, bare.luck))
        << what << " promises nothing: " << text;
  }

  // Declared before the player, who is built with its path and must be gone before the folder is.
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  GearValues before;
  BattleFighter after;
  std::function<BattleFighter(const GearValues&)> as;
};

TEST_F(BonusTest, WhatMakesAllPetsStronger) {
  const struct {
    const char *window, *control;
    std::function<void(Visitor&)> prepare, give;
  } CASES[] = {
      {"LegionAddtionFrame", "effect", {}, [](Visitor& hero) { hero.session->part<realm::Hero>().faction = 1; }},
      {"TeamSkillFrame",
       "card",
       {},
       [](Visitor& hero) {
         // Coins for all the lessons that follow, 45 for each skill.
         setMoney(hero.session->part<realm::Bag>(), COINS, 100'000'000);
         for (int skill = PLAYER_FIELD_WEAPON_LEVEL; skill <= PLAYER_FIELD_BELT_LEVEL; ++skill)
           for (int level = 0; level < 45; ++level) hero.send(C2G_LEARN_EQUIP_ENCHANT{skill});
       }},
      {"SacrificeFrame",
       "/(damage|health)$",
       {},
       [](Visitor& hero) { hero.session->part<realm::Hero>().sacrifice = 12; }},
      {"HolyDragonPropertyFrame",
       "scroll/content/row1",
       {},
       [](Visitor& hero) { hero.session->part<realm::HolyDragon>().dragon = {.hatchFlag = 1, .level = 3}; }},
  };
  // The last name is `gives`, because `give` would hide the fixture's method that is called with
  // it.
  for (const auto& [window, control, prepare, gives] : CASES) {
    give(prepare, gives);
    expect(read(window, control), window);
  }
}

TEST_F(BonusTest, WhatAPieceGivesItsWearer) {
  constexpr int SWORD = 3003, BOOTS = 3303, MASK = 3403, SPARK = 2103, LANCE = 2603;
  for (const int entry : {SWORD, BOOTS, MASK, SPARK, LANCE}) {
    int64_t id = 0;
    // The fairy is called in the preparation, so what she gives by herself is in `before` already,
    // and SPARK finds her there to wear it.
    give([](Visitor& hero) { hero.send(C2G_FAIRY_SET_STATE{follow, LUMI}); },
         [&](Visitor& hero) {
           ItemRecord& piece = hero.session->part<realm::Bag>().put(entry, 1);
           id = piece.id;
           piece.enhance_level = 30;
           // The fairy's piece and the mount's are put on by message. The other three are marked
           // as worn by the fox directly, which these early returns skip for the first two.
           if (entry == SPARK) return hero.send(C2G_FAIRY_ON_EQUIP{LUMI, id});
           if (entry == LANCE) return hero.send(C2G_RIDE_ON_EQUIP{id});
           piece.store = ItemRecord::WORN_BY_PET;
           piece.equip_owner = FOX;
         });
    expect(cardOf(id), "a piece");
  }
}

// The first three pieces of a set: more than each of them alone gives.
TEST_F(BonusTest, WhatASetGivesTogether) {
  constexpr int SUN_SWORD = 1005, SUN_ARMOUR = 1105, SUN_MASK = 1405;
  int64_t id = 0;
  const auto wear = [&](Visitor& hero, int entry) {
    ItemRecord& piece = hero.session->part<realm::Bag>().put(entry, 1);
    piece.store = ItemRecord::WORN_BY_PET;
    piece.equip_owner = FOX;
    id = piece.id;
  };
  // The gear that the three pieces would give without being a set: the bare gear plus what each
  // adds when worn by itself. The bag is emptied after each, so that no two are ever worn together
  // here.
  GearValues alone;
  give(
      [&](Visitor& hero) {
        const GearValues bare = realm::gearOf(*hero.session, FOX);
        alone = bare;
        for (const int entry : {SUN_SWORD, SUN_ARMOUR, SUN_MASK}) {
          wear(hero, entry);
          const GearValues worn = realm::gearOf(*hero.session, FOX);
          for (int value = ATTACK; value < PET_VALUES; ++value)
            alone.add(value, worn.with(PetValue(value), 0) - bare.with(PetValue(value), 0));
          empty(hero.session->part<realm::Bag>());
        }
      },
      [&](Visitor& hero) {
        for (const int entry : {SUN_SWORD, SUN_ARMOUR, SUN_MASK}) wear(hero, entry);
      });
  // Has to come after `give`, which has set `before` to the bare gear. If each piece adds 10
  // attack and the three together add 50, `alone` holds 30 of them, and the card's set lines must
  // promise the other 20.
  before = alone;
  std::string card = cardOf(id), given;
  // With three pieces on, both steps count, so their lines are joined. Each is cut out up to its
  // line break, and the pieces' own values on the card stay out.
  for (const char* tier : {"Pieces: 2 ", "Pieces: 3 "}) {
    const size_t from = card.find(tier);
    ASSERT_NE(from, card.npos) << card;
    given += card.substr(from, card.find('\n', from) - from) + "\n";
  }
  expect(given, "a set");
}

}  // namespace
