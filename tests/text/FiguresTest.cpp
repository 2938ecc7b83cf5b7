/*
 * Numbers, times and letters are turned into the words players read, and compared with what is
 * expected. The fixture hands its own engine to Run before each test. One test then puts a table
 * of texts into that engine's search path, so that the lookup by key can be followed from a
 * delivered file to the filled text.
 */
#include "engine/files/Files.h"
#include "game/logic/mail/MailSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "launch/framework/class.h"
#include "rules/Tables.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

// A row of the letters' table, with just the column that the test needs.
struct Letter {
  int title = 0;
  FIELDS(title)
};
struct FiguresTest : testing::Test, TestEngine {
  FiguresTest() { Run::replace(engine); }
};

TEST_F(FiguresTest, AreAsShortAsPeopleReadThem) {
  constexpr int64_t HOUR = 3600, DAY = 24 * HOUR;
  // The clock keeps counting hours, so 12 days and 3 hours are 12 * 24 + 3 = 291 hours, while a
  // wait of a day or more names its days. Minutes never turn into hours: 75 hours are 4500
  // minutes.
  const std::pair<std::string, const char*> CASES[] = {
      {percentText(3.6), "3.6%"},
      {percentText(6), "6%"},
      {percentText(99.96), "100%"},
      {percentText(0.2808), "0.3%"},
      {percentText(0.003), "0.003%"},
      {percentText(0.25), "0.3%"},
      {percentText(0), "0%"},
      {percentText(12.5, 0), "13%"},
      {percentText(0.05, 4), "0.05%"},
      {rangeText(18, 71), "18-71"},
      {rangeText(11.2, 17.6), "11.2-17.6"},
      {countText(12345), "x12345"},
      {shortText(9999), "9999"},
      {shortText(10000), "10k"},
      {shortText(12345678), "12M"},
      {roomText(200), "200/9999"},
      {roomText(273), "273/9999"},
      {levelText(38), "Lv.38"},
      {bonusText("Attack", "20"), "Attack+20"},
      {bonusText("Attack+", "20"), "Attack+20"},
      {clockText(0), "00:00:00"},
      {clockText(125), "00:02:05"},
      {clockText(HOUR + 5), "01:00:05"},
      {minutesText(125), "02:05"},
      {minutesText(HOUR), "60:00"},
      {minutesText(75 * HOUR + 5), "4500:05"},
      {clockText(12 * DAY + 3 * HOUR + 59), "291:00:59"},
      {waitText(DAY - 1), "23:59:59"},
      {waitText(12 * DAY + 3 * HOUR + 59), "12d 03:00:59"},
  };
  for (const auto& [text, expected] : CASES) EXPECT_EQ(text, expected);
}

// As texts made elsewhere take them, one by one, and as ours do.
TEST_F(FiguresTest, TimesFillTextsNumberByNumber) {
  // Its first line says what it is about and its second names the columns; texts begin at the
  // third. The folder has to exist before the file can be written.
  const std::string file = folder.path + "update/texts/made.csv";
  std::filesystem::create_directories(folder.path + "update/texts");
  writeFile(file,
            "Made elsewhere\nId_ks,msg_s\nMAIL_HIMI10,%d/%d/%d\nLEFT,%d h %d min %d s\n"
            "OUR_LEFT,%{clock} left of %d\nOUR_TIMES,From %{time} until %{time}\n"
            "OUR_MINUTES,In %{waitMinutes}\nOUR_HOURS,In %{waitClock}\n");
  engine.files.addSearchPath(folder.path + "update/");
  constexpr int64_t TIME = 1'700'827'500;
  // The moment is about noon of 24 November in UTC, so year and month are the same everywhere, but
  // the day can be the 25th far in the east. That is why the day is taken from the engine's clock.
  const std::tm at = engine.clock.local(TIME);
  EXPECT_EQ(Localize_cns("MAIL_HIMI10", dateOf(TIME)), format("2023/11/%d", at.tm_mday)) << "a delivered text wins";
  EXPECT_EQ(Localize_cns("LEFT", clockOf(3725)), "1 h 2 min 5 s");
  EXPECT_EQ(Localize_cns("OUR_LEFT", clockOf(125), 7), "00:02:05 left of 7");
  // Minutes are filled up to two digits, while the hour stays as it came.
  EXPECT_EQ(Localize_cns("OUR_TIMES", "2023-11-13 0:0", "9:5:12"), "From 2023-11-13 0:00 until 9:05:12");
  // 75 minutes stay minutes, 1244 become 20 hours and 44 minutes, and 1500 are a day and an hour.
  // Given as hours, 30 stay as they are, but 1766 are 73 * 24 + 14.
  const struct {
    const char* key;
    Value told;
    const char* read;
  } WAITS[] = {{"OUR_MINUTES", minutesOf(75 * 60), "In 75:00"},
               {"OUR_MINUTES", minutesOf(1244 * 60 + 51), "In 20:44:51"},
               {"OUR_MINUTES", minutesOf(1500 * 60), "In 01d 01:00:00"},
               {"OUR_HOURS", "0:00:09", "In 0:00:09"},
               {"OUR_HOURS", "30:05:09", "In 30:05:09"},
               {"OUR_HOURS", "1766:19:58", "In 73d 14:19:58"}};
  for (const auto& [key, told, read] : WAITS) EXPECT_EQ(Localize_cns(key, told), read);
  EXPECT_EQ(Localize_cns("SURE"), "OK") << "the rest is there all the same";
}

// A letter's title stands apart from its words.
TEST_F(FiguresTest, EachLetterHasATitle) {
  const auto& letters = tableRows<Letter>("Mail/letters.csv");
  // Without rows the loop below would check nothing and pass.
  ASSERT_FALSE(letters.empty());
  // What a number without a letter gets; a listed letter with the same title would have none of
  // its own.
  const std::string any = mailTitle({.title = 9999});
  for (const Letter& letter : letters) EXPECT_NE(mailTitle({.title = letter.title}), any) << letter.title;
}

}  // namespace
