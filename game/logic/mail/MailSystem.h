#pragma once

#include "game/logic/role/Account.h"
#include "game/net/Mail.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> MAIL_LIST{"MAIL_LIST"}, MAIL_READ{"MAIL_READ"};  // other letters, or one changed

inline constexpr auto MAIL_TIPS = "email";  // the red dot while a new letter waits

// The hero's letters.
class MailSystem : public OfAccount<MailSystem> {
 public:
  const std::vector<MailRecord>& getMailList() const { return mails_; }
  void seen() const;  // the player looks at his letters: their dot goes
  void receive(const G2C_EMAIL_LIST& message);
  void receive(const G2C_EMAIL_STATUS& message);

 private:
  std::vector<MailRecord> mails_;
};

std::string mailTitle(const MailRecord& mail);
std::string mailDate(const MailRecord& mail);  // by this device's calendar
