/*
 * Checks the chat from the text of a link to the scrolling list of lines. Rules, stored lines and
 * unread counts are reached through the one ChannelMrg, whose rules() answer for the channel
 * chosen last, so setCurChannel() has to come first. Server time is set by hand where waiting
 * between lines matters, and engine.pass() moves what runs on the engine's time. The question test
 * stands apart: it plays a whole game by story lines in a folder of its own.
 */
#include <chrono>

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/chat/FakeChat.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/ui/Chat/ChatCommand.h"
#include "game/logic/ui/kit/chat/ChatList.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/game/TestGame.h"

namespace {

struct ChatTest : testing::Test, TestGame {
  static std::string link(const std::string& body) { return '\x03' + body + '\x03'; }
  static std::string many(int count, const std::string& text) {
    std::string all;
    while (count-- > 0) all += text;
    return all;
  }
  static void setHero(int level, int power) { SetHeroProperties(Value::record({{"level", level}, {"power", power}})); }
};

TEST_F(ChatTest, OnlyWholeLinksAreRead) {
  // Semicolons part only the first three fields; the text takes all the rest, so it may hold
  // semicolons itself.
  const auto read = ChatLink::read("2;1001;77;Sun; Sword");
  ASSERT_TRUE(read);
  EXPECT_EQ(read->text, "Sun; Sword");
  EXPECT_EQ(read->body(), "2;1001;77;Sun; Sword");
  // In a handled link the blank within the name has become a hyphen.
  EXPECT_EQ(ContentParseLinkHandler("2;1001;77;Sun Sword")->link, "2;1001;77;Sun-Sword");
  // In turn: nothing at all, no text field, an empty text, a kind of two digits, a negative
  // number, a letter for a number, and a number too large for 64 bits.
  for (const char* broken :
       {"", "2;1001;77", "2;1001;77;", "22;1;1;x", "2;-1;1;x", "2;a;1;x", "2;99999999999999999999;1;x"})
    EXPECT_FALSE(ChatLink::read(broken)) << broken;
}

TEST_F(ChatTest, PlayersCannotTypeMarkUpThatMisleads) {
  // The typed #red disappears and the line break becomes a blank, while #br, #{hero} and #DIAMOND
  // stay as plain letters. Of the typed marks only #1 turns into something, an emote.
  const auto runs = chatRuns("#red|2;1;1;x|free\ngold#br#{hero}#DIAMOND #1" + link("2;1;1;#red"), {});
  std::string all;
  for (const RichRun& run : runs) {
    all += run.text;
    // Both sides are true or false together: the one run with a link is the one that reads "#red".
    // Within a link's text that is a name and no colour.
    EXPECT_EQ(run.link.empty(), run.text != "#red");
  }
  EXPECT_EQ(all, "|2;1;1;x|free gold#br#{hero}#DIAMOND emote_1_#red");
}

TEST_F(ChatTest, ForbiddenWordsAreMaskedButForThoseInLinks) {
  // Case does not matter and words are searched inside too, with one star for each letter:
  // "bAdbad" becomes six.
  const NameRules rules({{"bad"}});
  EXPECT_EQ(rules.filtWord("A Bad, bAdbad day" + link("2;1;1;Bad Sword")),
            "A ***, ****** day" + link("2;1;1;Bad Sword"));
}

TEST_F(ChatTest, TheFirstRuleThatALineBreaksIsTold) {
  ChannelMrg& channels = ChannelMrg::getInstance();
  const std::string item = link("2;1;1;x"), pet = link("3;1;1;x");
  // The order is level, length, power: the first line breaks all three rules and hears of its
  // level, the second has too little power but hears of its length. A Chinese character counts as
  // two, so 30 of them just reach the limit of 60 and 31 exceed it; 20 of them with 20 Latin
  // letters make 60 again.
  const struct {
    int channel, level, power;
    std::string text, refusal;
  } CASES[] = {
      {WORLD, 29, 0, many(31, "字"), Localize_cns("CHAT_ERROR_DENGJI", 30)},
      {WORLD, 30, 5, many(31, "字"), Localize_cns("CHAT_ERROR_ZIFUSHANGXIAN", 60)},
      {WORLD, 30, 5, many(30, "字"), Localize_cns("CHAT_ERROR_POWER_ENERGY", 6, 6)},
      {WORLD, 30, 6, many(20, "字") + many(20, "a"), ""},
      {SCHOOL, 1, 3, "hello", ""},
      {TEAM, 1, 0, many(3, item) + many(2, pet), ""},
      {TEAM, 1, 0, many(4, item), Localize_cns("CHAT_ERROR_WUPINSHANGXIAN", 3)},
      {TEAM, 1, 0, many(3, pet), Localize_cns("CHAT_ERROR_CHONGWUSHANGXIAN", 2)},
  };
  for (const auto& [channel, level, power, text, refusal] : CASES) {
    setHero(level, power);
    channels.setCurChannel(channel);
    // No refusal comes as an empty optional, which the table writes as "".
    EXPECT_EQ(channels.rules().checkSendCondition(text).value_or(""), refusal);
  }
  // The third link lacks its closing sign and does not count, which leaves two, just within the
  // limit.
  EXPECT_FALSE(ChannelConBase::isExceedLinkCount(channelOption::ITEM,
                                                 many(2, item) + "\x03"
                                                                 "2;1;1;x",
                                                 2));
}

TEST_F(ChatTest, AChannelRemembersItsLastLinesAndWhenTheyWent) {
  ChannelConBase& world = (ChannelMrg::getInstance().setCurChannel(WORLD), ChannelMrg::getInstance().rules());
  for (int i = 1; i <= 6; ++i) world.setRecordMessage(std::to_string(i));
  // The newest stands first and five are kept, so "1" has dropped out.
  EXPECT_EQ(world.getRecordMessage(), (std::deque<std::string>{"6", "5", "4", "3", "2"}));
  SetServerTime(GetServerTime() + 60);
  // True means that he must still wait. An answer of false starts the next sixty seconds, which is
  // why 59 seconds later it is true; that answer restarts nothing, so one more second is enough.
  EXPECT_FALSE(world.getTimeInterval());
  SetServerTime(GetServerTime() + 59);
  EXPECT_TRUE(world.getTimeInterval());
  SetServerTime(GetServerTime() + 1);
  EXPECT_FALSE(world.getTimeInterval());
}

TEST_F(ChatTest, AChannelKeepsItsNewestLinesAndATeamsLinesGoWithIt) {
  ChannelMrg& channels = ChannelMrg::getInstance();
  for (int i = 1; i <= 51; ++i) Chat_AddChannelMsg(WORLD, std::to_string(i));
  // Of 51 lines the oldest is dropped, while the packet begins at "42", the tenth from the end.
  // Unread counts arrivals and not what is kept, hence 51.
  EXPECT_EQ(channels.messages(WORLD).size(), 50u);
  EXPECT_EQ(channels.messages(WORLD).front().data, "2");
  EXPECT_EQ(channels.getMsgPacket().front().data, "42");
  EXPECT_EQ(channels.unread(WORLD), 51);
  Chat_AddChannelMsg(TEAM, "we are three");
  FireEvent(TEAM_DISBAND);
  EXPECT_TRUE(channels.messages(TEAM).empty());
}

TEST_F(ChatTest, MadeUpPlayersKeepABeginnerCompanyOnceEach) {
  FakeChat::getInstance().checkFakeChat();
  engine.pass(59);
  EXPECT_TRUE(ChannelMrg::getInstance().messages(WORLD).empty());
  for (int minute = 0; minute < 40; ++minute) engine.pass(60);
  std::set<std::string> said;
  // A reference, so it also shows the lines that come later; the size has to be copied before the
  // two can be compared.
  const auto& lines = ChannelMrg::getInstance().messages(WORLD);
  for (const ChatLine& line : lines) said.insert(line.data);
  EXPECT_GT(lines.size(), 5u);
  // A set holds equal words once, so equal sizes mean that nobody repeated a line.
  EXPECT_EQ(said.size(), lines.size());
  // Passing this stage ends the made-up talk: ten more minutes add nothing.
  FakeChat::getInstance().onPassCampaign({.stage = 1025});
  const size_t before = lines.size();
  engine.pass(600);
  EXPECT_EQ(lines.size(), before);
}

// Chance decides which answer stands first, so no story knows its words.
TEST(QuestionInTheChat, IsAnsweredWithTheWordsThatThePlayerHasPressed) {
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  player.startGame();
  for (const char* line : {"press MiniChatFrame/chat_btn", "wait 0.5", "press ChatInChannelFrame/channel2",
                           "server G2C_ONLINE_QUESTION {\"questionIndex\": 2}", "wait 1"})
    story::playLine(player, line);
  // Read before the press, while the answers still stand there. The message carries the words
  // without their letter, so "B. " is put back for the comparison.
  const std::string words = player.control("ChatInChannelFrame/answer2").title();
  story::playLine(player, "press ChatInChannelFrame/answer2");
  ASSERT_FALSE(player.sent.empty());
  EXPECT_EQ("B. " + player.sent.back().fields.names()["data"].text(), words);
}

TEST_F(ChatTest, DevelopersOrderByTheChat) {
  // Only an @ at the start makes a command; further on it is part of an ordinary line, which goes
  // on to be sent.
  EXPECT_EQ(ChatCommand::run("hello @showWindow", WORLD), ChatCommand::GOES_ON);
  EXPECT_EQ(ChatCommand::run("@showWindow SecondMenuFrame", WORLD), ChatCommand::ENDS);
  EXPECT_TRUE(shows("SecondMenuFrame"));
}

TEST_F(ChatTest, AThousandLinesScrollWithinAFrameAndTheReaderKeepsHisPlace) {
  Frame& frame = engine.gui.makeFrame("talk");
  auto& scroll = frame.add<Scroll>("scroll");
  scroll.setSize(600, 600);
  ChatList list;
  list.create(scroll, {});
  std::deque<ChatLine> lines;
  // Lengths run from no word to 39, so the rows differ in height and the list cannot count on a
  // fixed one.
  for (int i = 0; i < 1000; ++i)
    lines.push_back({.channel = WORLD, .data = many(i % 40, "word "), .roleId = 1, .name = "Alder", .body = 105});
  list.show(lines);
  EXPECT_TRUE(list.isAtEnd());
  double longest = 0;
  // Goes from the end to the top in steps of 500 in a window of 600, so that neighbouring views
  // overlap. The slowest step is printed and not checked, since it depends on the computer.
  for (float at = scroll.longest(); at > 0; at -= 500) {
    const auto begun = std::chrono::steady_clock::now();
    list.scrollTo(at);
    engine.pass(0.016);
    longest =
        std::max(longest, std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begun).count());
  }
  std::printf("a step of the list takes %.1f ms at most\n", longest);
  // The reader is near the top now. A line added below makes the list longer but leaves his
  // offset, so his distance to the end must grow.
  const float before = scroll.longest() - scroll.offset();
  list.add(lines.back(), 1000);
  EXPECT_FALSE(list.isAtEnd());
  EXPECT_GT(scroll.longest() - scroll.offset(), before);
  // Whoever stands at the end follows the new lines instead.
  list.toEnd();
  list.add(lines.back(), 1000);
  EXPECT_TRUE(list.isAtEnd());
}

}  // namespace
