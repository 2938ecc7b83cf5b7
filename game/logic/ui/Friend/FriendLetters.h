#pragma once

#include <map>
#include <set>
#include <string>

#include "game/logic/role/Account.h"

// The letters on the map that lead to the pages of the friends' window: something has come there, and the player has
// not looked since.
class FriendLetters : public OfAccount<FriendLetters> {
 public:
  FriendLetters();
  void lookAt(const std::string& page);  // empty: at none any more

 private:
  void onAsked();
  void onRequests();
  void onTalks();
  void onMail();
  void onApplies();
  void onPupils();
  void add(const std::string& page);
  void remove(const std::string& page);
  void open(const std::string& page);

  std::string inSight_;
  std::map<std::string, int> letters_;  // by the page that they lead to
  std::set<std::string> missed_;        // pages to which something has come while he looked at another one
  int64_t newestMail_ = 0;              // that the player has been told of
  bool isAsked_ = false;                // to be a friend or in a group, and he has not looked since
};
