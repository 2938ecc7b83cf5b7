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
      {"\u3164\u00AD\uFE0F", "LOGIN_NAME_CFM1"},
      {"\377\376", "LOGIN_NAME_CFM1"},
      {"Al\u200Dice", "LOGIN_NAME_CFM4"},
      {"Al\301\251ce", "LOGIN_NAME_CFM4"},
      {"Al\344ice", "LOGIN_NAME_CFM4"},
      {"[System]", "LOGIN_NAME_CFM4"},
      {"S\u0443stem:", "LOGIN_NAME_CFM4"},
      {"5ystern", "LOGIN_NAME_CFM4"},
      {"\uFF33\uFF59stem", "LOGIN_NAME_CFM4"},
      {"Wren\uE000", "LOGIN_NAME_CFM4"},
      {"\u0378\U0010FFFD", "LOGIN_NAME_CFM4"},
      {"Wren\U0001F98A", ""},
      {"Systemata", ""},
      {"Tenletters ", ""},
      {"\u00A0Ömer Öz\u3000", ""},
      {"木の葉", ""},
      {"علی\u200Cرضا", ""},
      {"علی\u200C\u200Cرضا", "LOGIN_NAME_CFM4"},
  };
  for (const auto& [name, fault] : faults) {
    const char* found = rules.nameFault(name);
    EXPECT_EQ(found ? found : "", fault) << name;
  }
  EXPECT_EQ(seenOf("The \uE000Har\u202Ebour"), "The Harbour");
  EXPECT_EQ(trimmed("\u3000 Salt Hounds\u200B "), "Salt Hounds");
}

TEST(Names, AreToldApartAtAGlance) {
  for (const char* twin : {"ALICE", "AIice", "A1ice", "\u0410l\u0456\u0441\u0435", "\uFF21l\uFF49ce", "\U0001D400lice"})
    EXPECT_TRUE(looksLike("Alice", twin)) << twin;
  for (const char* other : {"Alicia", "Älice", "Ali ce", "木の葉"}) EXPECT_FALSE(looksLike("Alice", other)) << other;
  EXPECT_FALSE(looksLike("Ian", "Lan"));
  EXPECT_TRUE(looksLike("Lana", "LANA"));
  EXPECT_TRUE(looksLike("علی\u200Cرضا", "علیرضا"));
}

}  // namespace
