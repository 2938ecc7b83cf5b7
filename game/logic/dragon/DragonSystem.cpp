/*
 * Keeps what the server last told of the dragon and its souls, and writes out what the souls give.
 * Each message goes to the receive overload of its type, which stores its part of the state first
 * and fires events afterwards, so that a listener who reads the system at once finds the new
 * values. The bonus texts take another path: rows of the soul table are summed by attribute name
 * and then turned into words, for one soul or for all that are owned.
 */
#include "game/logic/dragon/DragonSystem.h"

#include "game/logic/item/BonusText.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

ON_SERVER_MESSAGE(G2C_DRAGON_INFO, passTo<DragonSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_PUNCH_SKILL_HOLE, passTo<DragonSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_SKILL_SET, passTo<DragonSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_PEARL_DATA, passTo<DragonSystem>);

namespace {

// A table made elsewhere may call its attributes by their names for players.
struct SoulGift {
  std::string name;
  double value = 0;
  FIELDS(name, value)
};
struct SoulGifts {
  std::string soul;
  int level = 0;
  std::vector<SoulGift> content;
  FIELDS(soul, level, content)
};

// Adds to what the map already holds, so that calls for several souls sum up: 100 and 50 of one
// attribute become 150. Only a row of exactly this level counts, and a level without a row adds
// nothing.
void addGifts(std::map<std::string, double>& all, const std::string& soul, int level) {
  for (const SoulGifts& step : tableRows<SoulGifts>("Dragon/DragonSoulConfig.csv"))
    if (step.soul == soul && step.level == level)
      for (const auto& [name, value] : step.content) all[name] += value;
}

std::vector<std::string> textsOf(const std::map<std::string, double>& gifts) {
  std::vector<std::string> texts;
  for (const auto& [name, value] : gifts) {
    // Index 0 stands for a name that is no known attribute; such a name is shown as the table
    // spells it.
    const int attribute = abilityNameToIndex(name);
    texts.push_back(attribute ? bonusText(attribute, value) : bonusText(name, numberText(value)));
  }
  return texts;
}

}  // namespace

std::string getSoulProperty(const std::string& soul, int level) {
  std::map<std::string, double> gifts;
  addGifts(gifts, soul, level);
  std::string text;
  for (const std::string& gift : textsOf(gifts)) text += (text.empty() ? "" : Localize_cns("DOUHAO")) + gift;
  return text;
}

std::vector<std::string> DragonSystem::getSoulProperties() const {
  std::map<std::string, double> gifts;
  for (const DragonSoul& own : souls_) addGifts(gifts, own.soul, own.level);
  return textsOf(gifts);
}

void DragonSystem::receive(const G2C_DRAGON_INFO& message) {
  dragon_ = message.dragon;
  told_ = true;
  FireEvent(DRAGON_HATCH_INFO);
}

void DragonSystem::receive(const G2C_DRAGON_PUNCH_SKILL_HOLE& message) {
  holeFlag_ = message.flag;
  FireEvent(DRAGON_HOLE_FLAG);
}

// Replaces the skills alone and leaves told_ as it is, so getDragonInfo still gives nothing until
// a G2C_DRAGON_INFO has come. The skills are part of the record, hence the second event for those
// who show the whole dragon.
void DragonSystem::receive(const G2C_DRAGON_SKILL_SET& message) {
  dragon_.skillList = message.skillList;
  FireEvent(DRAGON_SET_SKILL);
  FireEvent(DRAGON_HATCH_INFO);
}

void DragonSystem::receive(const G2C_DRAGON_PEARL_DATA& message) {
  souls_ = message.souls;
  FireEvent(DRAGON_SOUL_INFO);
}
