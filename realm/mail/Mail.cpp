/*
 * Keeps the heroes' letters and hands out what they carry. A new letter goes into the account's
 * Mailbox, its gifts split into money, items and further letters, and the box is then shown to
 * that player if he is among the realm's players. The answers look a letter up by its id and empty
 * it through one function that also marks it, so a letter gives its contents once. The box is
 * tidied just before it is sent, so that of a hero who is away may hold more than MOST_KEPT
 * meanwhile.
 */
#include "realm/mail/Mail.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "realm/ByBeat.h"
#include "realm/Corrected.h"
#include "realm/item/Prizes.h"
#include "rules/MarkUp.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr size_t MOST_KEPT = 100;

struct Mailbox {
  static constexpr auto NAME = "mail";
  std::vector<MailRecord> mails;  // the oldest first
  int64_t lastId = 0;
  bool isWelcomed = false;
  FIELDS(mails, lastId, isWelcomed)

  // Letters go when they are old or too many; one that still carries something stays whatever happens.
  void tidy(int64_t now) {
    std::erase_if(mails, [&](const MailRecord& mail) { return isEmptied(mail) && mail.send_time + MAIL_LIFE <= now; });
    // Emptied letters alone give way here, the oldest first. Of 103 letters with two emptied ones
    // 101 remain, because the loop ends as soon as it finds no more to drop.
    while (mails.size() > MOST_KEPT) {
      const auto oldest = std::ranges::find_if(mails, &isEmptied);
      if (oldest == mails.end()) return;
      mails.erase(oldest);
    }
  }
  static bool isEmptied(const MailRecord& mail) { return mail.status == ReadedGot || !mail.isAccessoy(); }
};

const Corrected SENT(+[](Mailbox& box, int64_t now) {
  for (MailRecord& mail : box.mails) noLater(mail.send_time, now);
});

// A name stands in a letter as it was typed, also one that looks like mark-up.
engine::Value asTyped(const engine::Value& value) {
  if (!value.isText()) return value;
  std::string safe;
  // Doubles each #, so a#b goes into the letter as a##b.
  for (const char sign : value.text()) safe.append(sign == '#' ? 2 : 1, sign);
  return safe;
}

struct Letter {
  int title = 0;
  std::string text;
  FIELDS(title, text)
};

const ByBeat<G2C_EMAIL_LIST> BOX;

void sendBox(Session& session) {
  Mailbox& box = session.part<Mailbox>();
  box.tidy(session.realm.now());
  session.send(G2C_EMAIL_LIST{box.mails});
}

// What it carries is the hero's from now on. The letter still shows what that was.
std::vector<Prize> open(MailRecord& mail) {
  if (Mailbox::isEmptied(mail)) return {};
  // This mark makes a second call return nothing. Items and money stay in the record, as only
  // copies of them go out.
  mail.status = ReadedGot;
  std::vector<Prize> gifts = mail.item;
  for (const Price& money : mail.momey) gifts.push_back({money.item(), int32_t(money.amount)});
  return gifts;
}

const Answer READ(+[](Session& session, const C2G_EMAIL_READ& message) {
  MailRecord* mail = findBy(session.part<Mailbox>().mails, &MailRecord::id, message.id);
  if (!mail) return;  // it carried nothing, and went as it was opened
  // The lower status stands, so reading a letter never raises one that is lower already.
  mail->status = std::min(mail->status, ReadedNoGet);
  session.send(G2C_EMAIL_STATUS{mail->id, mail->status});
});

const Answer TAKE(+[](Session& session, const C2G_EMAIL_GET_ANNEX& message) {
  MailRecord* mail = findBy(session.part<Mailbox>().mails, &MailRecord::id, message.id);
  if (!mail) return;
  award(session, open(*mail));
  session.send(G2C_EMAIL_STATUS{mail->id, mail->status});
});

const Answer TAKE_ALL(+[](Session& session, const C2G_EMAIL_ALL&) {
  std::vector<MailRecord>& mails = session.part<Mailbox>().mails;
  // He is told that nothing waits, but the loop still runs, since it also marks the letters as
  // read.
  if (std::ranges::none_of(mails, &MailRecord::waits)) session.result(RESULT_OFFER_NOTHING);
  std::vector<Prize> gifts;
  for (MailRecord& mail : mails) {
    std::ranges::move(open(mail), std::back_inserter(gifts));
    mail.status = std::min(mail.status, ReadedNoGet);  // also one that carries nothing
  }
  award(session, summedUp(gifts));
  sendBox(session);
});

const Answer REMOVE(+[](Session& session, const C2G_EMAIL_REMOVE& message) {
  std::erase_if(session.part<Mailbox>().mails,
                [&](const MailRecord& mail) { return mail.id == message.mailId && Mailbox::isEmptied(mail); });
  sendBox(session);
});

const Welcome GREET([](Session& session) {
  // The exchange sets the flag while reading it, so the present comes once for each mailbox.
  if (!std::exchange(session.part<Mailbox>().isWelcomed, true))
    return sendMail(session.realm, session.name, MAIL_WELCOME, {},
                    {{COINS, 5000}, {DIAMONDS, 20}, {STAMINA_POTION, 3}});
  sendBox(session);
});

}  // namespace

void sendMail(Realm& realm, const std::string& account, MailTitle title, const std::vector<engine::Value>& values,
              const std::vector<Prize>& gifts) {
  static const auto letters = rowsBy(&Letter::title, tableRows<Letter>("Mail/letters.csv"));
  Mailbox& box = realm.account(account).part<Mailbox>();
  // This reference points into the vector: it must not be used after the call below for the
  // remaining gifts, which appends another letter.
  MailRecord& mail = box.mails.emplace_back();
  // Counts on from lastId and not from the last letter, so the id of a removed letter does not
  // come back.
  mail.id = ++box.lastId;
  mail.send_time = realm.now();
  mail.title = title;
  std::vector<engine::Value> words;
  std::ranges::transform(values, std::back_inserter(words), &asTyped);
  mail.context = engine::formatList(withTokensEnded(letters.at(title).text), words);
  std::vector<Prize> more;
  for (const Prize& gift : gifts) {
    if (gift.count < 1) continue;
    if (gift.entry == COINS || gift.entry == DIAMONDS)
      mail.momey.push_back({gift.entry == DIAMONDS ? IN_DIAMONDS : IN_COINS, gift.count});
    else
      (mail.item.size() < MAIL_ITEMS ? mail.item : more).push_back(gift);
  }
  // Only items get here, so money is not sent twice. Twice MAIL_ITEMS and one more make three
  // letters, and just the last call goes on to show the box.
  if (!more.empty()) return sendMail(realm, account, title, values, more);
  for (Session* player : realm.players)
    if (player->name == account) sendBox(*player);
}

}  // namespace realm
