/*
 * Checks which names a player may take, how speech is cleaned, when two names count as alike, and
 * that a rename reaches the places where the old name is stored. Most tests run the rules over
 * lists of names, with escapes where a character is unseen or easily mistaken. The last one sends
 * a rename through a player's session and then applies one to an account read from JSON.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <map>

#include "game/net/Item.h"
#include "realm/campaign/CampaignFirsts.h"
#include "realm/luck/Luck.h"
#include "rules/Letters.h"
#include "rules/Names.h"
#include "rules/Tables.h"
#include "tests/game/RealmPlayer.h"

namespace {

TEST(Names, CanBeSeenAndTurnNothingRound) {
  // One forbidden word is given. It is found inside aVillain in spite of the capital, while names
  // such as [System] are refused without being listed.
  const NameRules rules({{"villain"}});
  // Length counts after trimming: Elevenletrs has 11 letters and fails, Tenletters has 10 and a
  // space and passes. 5ystern is caught since 5 passes for S and rn for m. The bytes 301 251 are
  // an overlong form of i, which is not valid UTF-8.
  const std::map<std::string, std::string> faults{
      {"", "LOGIN_NAME_CFM1"},
      {" \u3000 ", "LOGIN_NAME_CFM1"},
      {"\u200B\u2060", "LOGIN_NAME_CFM1"},
      {"12345", "LOGIN_NAME_CFM2"},
      {"10.0.0.7", "LOGIN_NAME_CFM2"},
      {"fd00::/64", "LOGIN_NAME_CFM2"},
      {"Ada", ""},
      {"Nr.7", ""},
      {"Elevenletrs", "LOGIN_NAME_CFM3"},
      {"Ro\u202Ewan", "LOGIN_NAME_UNSEEN"},
      {"aVillain", "LOGIN_NAME_CFM4"},
      {"\u3164\u00AD\uFE0F", "LOGIN_NAME_CFM1"},
      {"\377\376", "LOGIN_NAME_CFM1"},
      {"Al\u200Dice", "LOGIN_NAME_UNSEEN"},
      {"Al\301\251ce", "LOGIN_NAME_UNSEEN"},
      {"Al\344ice", "LOGIN_NAME_UNSEEN"},
      {"[System]", "LOGIN_NAME_CFM4"},
      {"S\u0443stem:", "LOGIN_NAME_MIXED"},
      {"5ystern", "LOGIN_NAME_CFM4"},
      {"\uFF33\uFF59stem", "LOGIN_NAME_CFM4"},
      {"Wren\uE000", "LOGIN_NAME_UNSEEN"},
      {"\u0378\U0010FFFD", "LOGIN_NAME_UNSEEN"},
      {"Wren\U0001F98A", "LOGIN_NAME_UNSEEN"},
      {"Wren\u05DD", "LOGIN_NAME_UNSEEN"},
      {"System\u00B7", "LOGIN_NAME_CFM4"},
      {"\u0405\u0443\u0455\u0442\u0435\u043C", "LOGIN_NAME_CFM4"},
      {"Info", "LOGIN_NAME_CFM4"},
      {"Due1", "LOGIN_NAME_CFM4"},
      {"the Realm", "LOGIN_NAME_CFM4"},
      {"Systemata", ""},
      {"Tenletters ", ""},
      {"\u00A0Ömer Öz\u3000", ""},
      {"木の葉", ""},
      {"Мария ★", ""},
      {"สมชาย", ""},
  };
  for (const auto& [name, fault] : faults) {
    // Null means that the name is good. It becomes an empty string so that it can be compared with
    // the table.
    const char* found = rules.nameFault(name);
    EXPECT_EQ(found ? found : "", fault) << name;
  }
  EXPECT_EQ(seenOf("The \uE000Har\u202Ebour"), "The Harbour");
  EXPECT_EQ(trimmed("\u3000 Salt Hounds\u200B "), "Salt Hounds");
}

// Each odd name could pass for one in plain letters, or would be drawn over what stands above.
TEST(Names, AreSpeltAsPeopleWrite) {
  const NameRules rules({});
  for (const char* odd : {"Zo\u0451", "\u03F9agney", "Vi\u0475ian", "\u051Cren", "S\u03B3stem", "\u3163an", "T\u0E50m"})
    EXPECT_STREQ(rules.nameFault(odd), "LOGIN_NAME_MIXED") << odd;
  // These are refused for odd forms of letters and for marks where they do not belong: two tone
  // marks on one Thai letter, or a Thai mark on a Latin one.
  for (const char* odd : {"Ca\u0261ney", "\u0133sbeer", "\u0301\u0301", "Q\u0301ren", "\u0E01\u0E49\u0E49", "a\u0E49",
                          "\u0E40\u0E40\u0E21\u0E27"})
    EXPECT_STREQ(rules.nameFault(odd), "LOGIN_NAME_UNSEEN") << odd;
  // Two marks on one letter are right where they spell a real one, as in the Vietnamese names
  // written here with separate marks.
  for (const char* honest :
       {"José", "Łukasz", "Đặng Thị", "Nguye\u0302\u0303n", "Vie\u0323\u0302t", "Владимир", "Mr.Вова", "Tom小明",
        "xX민수Xx", "ㅋㅋㅋ", "ที่รัก", "น้ำผึ้ง", "สิทธิ์", "Νίκος", "O'Neill", "Şəhla", "ガンダム", "Þór"})
    EXPECT_EQ(rules.nameFault(honest), nullptr) << honest;
}

TEST(Names, NoAccentsPileUpInWhatPlayersSay) {
  const NameRules rules({{"villain"}});
  // Five marks on one letter are cut to three, and the seven letters of the word become seven
  // stars.
  EXPECT_EQ(rules.filtWord("n\u0E49\u0E49\u0E49\u0E49\u0E49 Villain! น้ำ"), "n\u0E49\u0E49\u0E49 *******! น้ำ");
}

TEST(Names, AreToldApartAtAGlance) {
  for (const char* twin : {"ALICE", "AIice", "A1ice", "\u0410l\u0456\u0441\u0435", "\uFF21l\uFF49ce"})
    EXPECT_TRUE(looksLike("Alice", twin)) << twin;
  for (const char* other : {"Alicia", "Älice", "Ali ce", "木の葉"}) EXPECT_FALSE(looksLike("Alice", other)) << other;
  EXPECT_FALSE(looksLike("Ian", "Lan"));
  EXPECT_TRUE(looksLike("Lana", "LANA"));
  EXPECT_TRUE(looksLike("Мария", "МАРИЯ"));
  EXPECT_TRUE(looksLike("Łukasz", "łukasz"));
  EXPECT_TRUE(looksLike("Mary Ann", "Mary\u00A0\u3000Ann"));
  for (const char* other : {"O\u2019Neill", "O\u2032Neill", "O\u02BCNeill", "O`Neill", "O\uFF40Neill"})
    EXPECT_TRUE(looksLike("O'Neill", other));
  EXPECT_LT(spelt(std::string(60'000, 'n')).size(), 1000u) << "it is held against everybody's";
  // The two marks on the e come in the other order here and are not joined to their letter, yet
  // the name is the same.
  EXPECT_TRUE(isSameName("Việt Zoé", "Vie\u0302\u0323t ZOE\u0301")) << "whoever looks for it finds it, too";
}

// Also where the realm has written the name down beside its hero's number.
TEST(Names, ANewOneStandsWhereverTheOldOneStood) {
  constexpr int LAST_STAGE = 1096;
  Player player;
  // The first pass and the prize are noted under the old name, so the rename has records to find.
  noteFirstPass(*player.session, LAST_STAGE, {});
  realm::noteWinner(*player.session, GOLDEN_EGGS, {DIAMONDS, 100});
  auto& bag = player.session->part<realm::Bag>();
  bag.put(NAME_LETTER, 1);
  player.send(C2G_ROLE_CHANGE_NAME{std::ranges::find(bag.all(), NAME_LETTER, &ItemRecord::entry)->id, "Robin"});
  const auto firsts = player.last<G2C_CAMPAIGN_FIRST_PASS>().firsts;
  EXPECT_EQ(findBy(firsts, &StageFirst::campaignId, LAST_STAGE)->name, "Robin");
  EXPECT_EQ(realm::luckWinners(*player.session, GOLDEN_EGGS, {}, 60).at(0).name, "Robin");

  realm::Account unread;  // as it lies in the file of a realm that has just begun
  unread.load(engine::readJson(
                  R"({"a": {"best": [{"account": "Rowan", "id": 7, "name": "Rowan"}, {"id": 8, "name": "Rowan"}]}})")
                  .value());
  // Number 7 gets the new name. His account keeps the same old word, and so does number 8, who
  // merely shares the name.
  unread.rename(7, "Rowan", "Robin");
  EXPECT_EQ(writeJson(unread.save()),
            R"({"a":{"best":[{"account":"Rowan","id":7,"name":"Robin"},{"id":8,"name":"Rowan"}]}})")
      << "his account is called as before";
}

}  // namespace
