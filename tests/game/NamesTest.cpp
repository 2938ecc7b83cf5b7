#include <gtest/gtest.h>

#include <map>

#include "rules/Names.h"

namespace {

TEST(Names, CanBeSeenAndTurnNothingRound) {
  const NameRules rules({{"villain"}});
  const std::map<std::string, std::string> faults{
      {"", "LOGIN_NAME_CFM1"},
      {" \u3000 ", "LOGIN_NAME_CFM1"},
      {"\u200B\u2060", "LOGIN_NAME_CFM1"},
      {"12345", "LOGIN_NAME_CFM2"},
      {"Elevenletrs", "LOGIN_NAME_CFM3"},
      {"Ro\u202Ewan", "LOGIN_NAME_CFM4"},
      {"aVillain", "LOGIN_NAME_CFM4"},
      {"Tenletters ", ""},
      {"\u00A0Ömer Öz\u3000", ""},
      {"木の葉", ""},
  };
  for (const auto& [name, fault] : faults) {
    const char* found = rules.nameFault(name);
    EXPECT_EQ(found ? found : "", fault) << name;
  }
  EXPECT_EQ(trimmed("\u3000 Salt Hounds\u200B "), "Salt Hounds");
}

}  // namespace
