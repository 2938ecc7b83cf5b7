#include "game/logic/text/Figures.h"
#include "launch/framework/class.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

struct FiguresTest : testing::Test, TestEngine {
  FiguresTest() { Run::replace(engine); }
};

TEST_F(FiguresTest, AreAsShortAsPeopleReadThem) {
  constexpr int64_t HOUR = 3600, DAY = 24 * HOUR;
  const std::pair<std::string, const char*> CASES[] = {
      {percentText(3.6), "3.6%"},
      {percentText(6), "6%"},
      {percentText(99.96), "100%"},
      {percentText(0.2808), "0.3%"},
      {percentText(0.003), "0.003%"},
      {percentText(0.25), "0.3%"},
      {percentText(0), "0%"},
      {rangeText(18, 71), "18-71"},
      {rangeText(11.2, 17.6), "11.2-17.6"},
      {countText(9999), "x9999"},
      {countText(10000), "x10k"},
      {countText(99999), "x99k"},
      {countText(12345678), "x12M"},
      {levelText(38), "Lv. 38"},
      {clockText(0), "0:00"},
      {clockText(125), "2:05"},
      {clockText(HOUR + 5), "1:00:05"},
      {clockText(DAY - 1), "23:59:59"},
      {clockText(12 * DAY + 3 * HOUR + 59), "12d 3h"},
  };
  for (const auto& [text, expected] : CASES) EXPECT_EQ(text, expected);
}

TEST_F(FiguresTest, DatesNameTheirMonth) {
  const std::tm at = engine.clock.local(1'700'827'500);
  EXPECT_EQ(dayText(1'700'827'500), std::to_string(at.tm_mday) + " Nov");
}

}  // namespace
