#pragma once

#include "game/net/Login.h"
#include "realm/Realm.h"
#include "rules/Names.h"

namespace realm {

// The hero of an account.
struct Hero {
  static constexpr auto NAME = "hero";
  std::string name, oldName;
  int32_t model = 0, level = 1;
  int32_t experience = 0;  // within the level
  int32_t VIP_level = 0, sacrifice = 0;
  int32_t bought = 0;  // diamonds, for money
  int64_t createTime = 0;
  int32_t faction = 0;        // his legion
  int64_t invite_person = 0;  // who brought him here
  engine::Value saveRecord = engine::Value::record({});
  std::vector<std::string> closedFunctions;  // switched off for everybody
  FIELDS(name, oldName, model, level, experience, VIP_level, sacrifice, bought, createTime, faction, invite_person,
         saveRecord, closedFunctions)
};

inline constexpr int FIRST_LEGION = 1;

void sendHero(Session& session);  // the whole record, with his money
void sendStamina(Session& session);
// Tells what he is to others, who may change it at any time. News of him turn back the page that he reads, so his
// client hears only what it does not know yet.
void tellOfHero(Session& session, const std::string& property, int64_t value);
int currencyOf(std::string_view property);  // by which name the client knows it; 0: it is something else
const NameRules& nameRules();
bool mayBeCalled(Session& session, const std::string& name);  // he is told why not
enum class DiamondMove { BOUGHT, SPENT };
// Registers who hears of the diamonds that a player has just bought for money, or spent.
class DiamondNews {
 public:
  explicit DiamondNews(void (*hear)(Session&, DiamondMove, int diamonds)) { all().push_back(hear); }
  static void tell(Session& session, DiamondMove move, int64_t diamonds) {
    for (const auto hear : all()) hear(session, move, int(diamonds));
  }

 private:
  static std::vector<void (*)(Session&, DiamondMove, int diamonds)>& all();
};
void grow(Hero& hero, int experience);  // and rise when it is enough

}  // namespace realm
