#include <gtest/gtest.h>

#include <algorithm>

#include "engine/files/DataFolder.h"
#include "rules/Voice.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"

namespace {

struct VoiceTest : testing::Test {
  VoiceTest() { play({"game", "says 3", "fight 1013", "keep VoiceChatInBattleFrame/voice_input_btn"}); }
  void play(const std::vector<std::string>& lines) {
    for (const std::string& line : lines) story::playLine(player, line);
  }
  auto sent() const { return std::ranges::count(player.sent, "C2G_CHANNEL_VOICE", &story::Player::Sent::name); }

  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
};

// It goes out once, however the touch goes on.
TEST_F(VoiceTest, IsSentAtTheReleaseUnlessTheFingerIsAboveTheLineThen) {
  play({"lift"});
  EXPECT_EQ(sent(), 1);
  play({"keep VoiceChatInBattleFrame/voice_input_btn", "slide -60", "lift"});
  EXPECT_EQ(sent(), 1);
  play({"keep VoiceChatInBattleFrame/voice_input_btn", "slide -60", "slide 30", "lift"});
  EXPECT_EQ(sent(), 2);
}

TEST_F(VoiceTest, IsSentOnceAtItsLongestTime) {
  play({"wait 20", "tip CHAT_VOICE_OVER_MAX_TIME", "hidden VoiceInputFrame", "lift"});
  EXPECT_EQ(sent(), 1);
}

TEST_F(VoiceTest, GoesNowhereWhenTheBattleEndsUnderTheFinger) {
  play({"fought", "wait 0.1", "hidden VoiceInputFrame", "lift"});
  EXPECT_EQ(sent(), 0);
}

TEST(VoiceClip, OfAnotherSizeIsNone) {
  const size_t second = engine::VOICE_PACKET * engine::VOICE_PACKETS_A_SECOND;
  for (const auto& [bytes, is] : std::map<size_t, bool>{{0, false},
                                                        {engine::VOICE_PACKET, true},
                                                        {engine::VOICE_PACKET + 1, false},
                                                        {LONGEST_VOICE * second, true},
                                                        {LONGEST_VOICE * second + engine::VOICE_PACKET, false}})
    EXPECT_EQ(isVoice(std::string(bytes, 'x')), is) << bytes;
}

}  // namespace
