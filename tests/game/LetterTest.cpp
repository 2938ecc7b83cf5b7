/*
 * Mails the player letters that carry a number, opens them in the mail window as a player would
 * and reads the number back from the text shown.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "engine/files/DataFolder.h"
#include "realm/mail/Mail.h"
#include "story/Player.h"
#include "tests/TestFolder.h"

namespace {

// Some numbers are sizes to mark-up: "#lime20" writes larger.
TEST(Letter, TellsEachNumber) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.startGame();
  // 20 has the digits of such a size mark, and if it were taken for mark-up the sentence would
  // lack it.
  for (const int points : {5, 20, 1800}) {
    player.wait(1);  // the newest letter comes first
    sendMail(player.realm, player.accountName, MAIL_SIEGE_WON, {points}, {});
    player.open("FriendsFrame");
    player.press("FriendsFrame/youjian");
    player.wait(0.5);
    player.press("FriendsFrame/youjian_page/row1");
    player.wait(0.5);
    EXPECT_THAT(player.shownText("MailFrame/context"),
                testing::HasSubstr(engine::format("You earned %d points", points)));
    player.press("MailFrame/return");
    player.wait(0.5);
  }
}

}  // namespace
