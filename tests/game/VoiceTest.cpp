/*
 * Checks voice messages from the touch that records them to the device that plays them. One
 * fixture plays script lines with a finger on the voice button during a battle and counts the
 * C2G_CHANNEL_VOICE messages that leave the game. The other starts the game, lets the realm send
 * voices or hands it good and bad ones, and counts the device's voice calls and the messages in
 * the world channel. The last test holds the rule for the size of a clip on which the realm's
 * check rests.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/device/Device.h"
#include "engine/files/DataFolder.h"
#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Voice.h"
#include "rules/Voice.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"

namespace {

struct VoiceTest : testing::Test {
  // Ends with the finger still on the button, so each test goes on from the middle of a recording.
  VoiceTest() { play({"game", "says 3", "fight 1013", "keep VoiceChatInBattleFrame/voice_input_btn"}); }
  void play(const std::vector<std::string>& lines) {
    for (const std::string& line : lines) story::playLine(player, line);
  }
  // Counts since the beginning of the test, so a recording that is dropped leaves the number as it
  // was.
  auto sent() const { return std::ranges::count(player.sent, "C2G_CHANNEL_VOICE", &story::Player::Sent::name); }

  // Must stand before player, which is built with its path and has to be gone before the folder
  // is.
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
};

// What was spoken goes out once, however the touch goes on.
TEST_F(VoiceTest, IsSentAtTheReleaseUnlessTheFingerIsAboveTheLineThen) {
  play({"lift"});
  EXPECT_EQ(sent(), 1);
  play({"keep VoiceChatInBattleFrame/voice_input_btn", "slide -60", "lift"});
  EXPECT_EQ(sent(), 1);
  // Only the place of the finger at the release matters: it was above the line, but the second
  // slide has brought it back, so this one goes out.
  play({"keep VoiceChatInBattleFrame/voice_input_btn", "slide -60", "slide 30", "lift"});
  EXPECT_EQ(sent(), 2);
}

TEST_F(VoiceTest, IsSentOnceAtItsLongestTime) {
  // The time runs out under the finger and sends the voice by itself. The lift afterwards must not
  // send it again.
  play({"wait 20", "tip CHAT_VOICE_OVER_MAX_TIME", "hidden VoiceInputFrame", "lift"});
  EXPECT_EQ(sent(), 1);
}

TEST_F(VoiceTest, GoesNowhereWhenTheBattleEndsUnderTheFinger) {
  play({"fought", "wait 0.1", "hidden VoiceInputFrame", "lift"});
  EXPECT_EQ(sent(), 0);
}

TEST_F(VoiceTest, GoesNowhereWhenThePlayerLeavesTheGameWhileHeTalks) {
  play({"resume", "wait 0.1", "hidden VoiceInputFrame", "lift"});
  EXPECT_EQ(sent(), 0);
}

// What others say, and what the realm takes.
struct VoicesTest : testing::Test {
  VoicesTest() { player.startGame(); }
  static std::string clip(int seconds, char filling = 0) {
    // Whole packets only, as many as the seconds take, so voiceTime can tell the length from the
    // size.
    return std::string(size_t(seconds) * engine::VOICE_PACKET * engine::VOICE_PACKETS_A_SECOND, filling);
  }
  void say(channelType channel, int64_t speaker, const std::string& said) {
    realm::Session& session = **player.realm.players.begin();
    // Outside the world channel the voice itself goes ahead of the message that names it by its
    // id. In the world channel only the message comes, and the voice has to be fetched.
    if (channel != WORLD) session.send(G2C_CHANNEL_VOICE{said});
    session.send(G2C_CHANNEL_MSG{{.channel = channel,
                                  .data = std::to_string(voiceIdOf(said)),
                                  .roleId = speaker,
                                  .name = "Alder",
                                  .MsgType = voiceTime(said)}});
    player.wait(0.1);
  }
  auto played() const { return std::ranges::count(player.engine.device.calls, "voice", &engine::Device::Call::what); }
  auto said() const { return ChannelMrg::getInstance().messages(WORLD).size(); }

  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
};

TEST_F(VoicesTest, OfTeamAndLegionPlayByThemselvesOneAfterTheOther) {
  say(WORLD, 900001, clip(1));
  say(TEAM, GetHeroProperty(HERO_ID), clip(1));
  // Nothing plays yet: a voice in the world channel waits to be fetched, and the hero does not
  // hear himself.
  EXPECT_EQ(played(), 0);
  say(TEAM, 900001, clip(2));
  say(FACTION, 900001, clip(3));
  EXPECT_EQ(played(), 1);
  // The first voice lasts 2 seconds and 0.2 have passed, so the second starts within this wait.
  player.wait(2);
  EXPECT_EQ(played(), 2);
}

TEST_F(VoicesTest, AreRelayedAndFetchedUnlessTheyAreNonsense) {
  const auto send = [&](const auto& message) {
    player.engine.call("test", [&] { Send(message); });
    player.wait(0.1);
  };
  const std::string good = clip(2, 'x'), tooLong = clip(LONGEST_VOICE + 1), odd = good + "x";
  const auto size = [](const std::string& voice) { return int32_t(voice.size()); };
  // Each is wrong in its own way: empty, a byte beyond whole packets, a second too long, a size or
  // a time that does not fit the voice, and a channel where nobody may speak.
  for (const auto& message : {C2G_CHANNEL_VOICE{WORLD, "", "", 0, 0}, C2G_CHANNEL_VOICE{WORLD, "", odd, size(odd), 3},
                              C2G_CHANNEL_VOICE{WORLD, "", tooLong, size(tooLong), LONGEST_VOICE + 1},
                              C2G_CHANNEL_VOICE{WORLD, "", good, size(good) + 1, 2},
                              C2G_CHANNEL_VOICE{WORLD, "", good, size(good), 1'000'000},
                              C2G_CHANNEL_VOICE{SYSTEM, "", good, size(good), 2}}) {
    send(message);
    EXPECT_EQ(said(), 0u) << message.recordSize << " " << message.recordTime;
  }
  // Some of the refused messages carried this very voice, so silence here shows that the realm has
  // kept none of them.
  send(C2G_CHANNEL_GET_VOICE{WORLD, voiceIdOf(good)});
  EXPECT_EQ(played(), 0);
  send(C2G_CHANNEL_VOICE{WORLD, "", good, size(good), 2});
  EXPECT_EQ(said(), 1u);
  send(C2G_CHANNEL_GET_VOICE{WORLD, voiceIdOf(good)});
  EXPECT_EQ(played(), 1);
}

TEST(VoiceClip, OfAnotherSizeIsNone) {
  // A clip is a whole number of packets, from one up to LONGEST_VOICE seconds. The last case is
  // whole but one packet over.
  const size_t second = engine::VOICE_PACKET * engine::VOICE_PACKETS_A_SECOND;
  for (const auto& [bytes, is] : std::map<size_t, bool>{{0, false},
                                                        {engine::VOICE_PACKET, true},
                                                        {engine::VOICE_PACKET + 1, false},
                                                        {LONGEST_VOICE * second, true},
                                                        {LONGEST_VOICE * second + engine::VOICE_PACKET, false}})
    EXPECT_EQ(isVoice(std::string(bytes, 'x')), is) << bytes;
}

}  // namespace
