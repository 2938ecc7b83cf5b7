/*
 * Keeps the letters as the server last sent them and tells listeners of each change by an event. A
 * new list replaces the old one whole, while a status message alters one letter in place. Titles
 * and dates are worded from a letter's own fields.
 */
#include "game/logic/mail/MailSystem.h"

#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_EMAIL_LIST, passTo<MailSystem>);
ON_SERVER_MESSAGE(G2C_EMAIL_STATUS, passTo<MailSystem>);

void MailSystem::receive(const G2C_EMAIL_LIST& message) {
  int64_t newest = 0;
  // Must run before the list is replaced: with letters 5 and 7 known, a waiting 8 lights the dot,
  // a waiting 6 does not.
  for (const MailRecord& mail : mails_) newest = std::max(newest, mail.id);
  for (const MailRecord& mail : message.mails)
    if (mail.id > newest && mail.waits()) GuideSystem::getInstance().showBtnTips(MAIL_TIPS);
  mails_ = message.mails;
  FireEvent(MAIL_LIST);
}

void MailSystem::seen() const { GuideSystem::getInstance().clearBtnTips(MAIL_TIPS); }

void MailSystem::receive(const G2C_EMAIL_STATUS& message) {
  MailRecord* mail = findBy(mails_, &MailRecord::id, message.id);
  if (!mail) return;
  mail->status = message.status;
  FireEvent(MAIL_READ);
}

std::string mailTitle(const MailRecord& mail) {
  const std::string key = "MAIL_HIMI" + std::to_string(mail.title + 2);
  return Localize_cns(Localize_info_cns(key) ? key : "YOUJIAN");  // a newer server writes of more
}

std::string mailDate(const MailRecord& mail) {
  return mail.send_time ? Localize_cns("MAIL_HIMI10", partsOf(mail.send_time, "Ymd")) : " ";
}
