#pragma once

#include "game/net/Mail.h"
#include "realm/Realm.h"
#include "rules/Prize.h"

namespace realm {

// Writes to the hero of an account, whether he plays or not. The values fill the words that Mail/letters.csv has for
// the title. What the letter carries waits there until he takes it, once. What has no room in it comes in more letters.
void sendMail(Realm& realm, const std::string& account, MailTitle title, const std::vector<engine::Value>& values,
              const std::vector<Prize>& gifts = {});

}  // namespace realm
