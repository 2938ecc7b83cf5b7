/*
 * Keeps at most one letter for each page of the friends' window and takes it away when that page
 * is looked at. Events lead to add() or remove(), mostly after asking GuideSystem whether the red
 * dot still stands. While any page is in sight no letter is put up; what comes for other pages
 * waits in missed_ until lookAt() is told that the window has gone.
 */
#include "game/logic/ui/Friend/FriendLetters.h"

#include <algorithm>
#include <utility>

#include "game/logic/bonds/CombatTeam.h"
#include "game/logic/bonds/TeacherSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/mail/MailSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Friend/FriendsFrame.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"

namespace {

constexpr auto TALKS = "haoyou", MAIL = "youjian", SQUAD = "zhandui", PUPILS = "teachStu";

bool isCalledTo(const char* dots) { return GuideSystem::getInstance().isBtnTips(dots); }

}  // namespace

FriendLetters::FriendLetters() {
  RegisterEvent(MESSAGE_LIST_UPDATE, &FriendLetters::onTalks, this);
  RegisterEvent(FRIEND_ASKED, &FriendLetters::onAsked, this);
  RegisterEvent(STRANGER_LIST_UPDATE, &FriendLetters::onRequests, this);
  RegisterEvent(MAIL_LIST, &FriendLetters::onMail, this);
  RegisterEvent(QUERY_APPLY_LIST, &FriendLetters::onApplies, this);
  RegisterEvent(TEACHER_QUERY_LIST, &FriendLetters::onPupils, this);
}

void FriendLetters::lookAt(const std::string& page) {
  // Set before anything else, because add() puts up no letter while a page is in sight.
  inSight_ = page;
  if (page == TALKS) isAsked_ = false;
  if (!page.empty()) return remove(page);
  // Mail that still waits gets its letter again here, even if it was announced before; newestMail_
  // plays no part in this.
  if (std::ranges::any_of(MailSystem::getInstance().getMailList(), &MailRecord::waits)) add(MAIL);
  if (isCalledTo(FRIEND_MSG_TIPS)) add(TALKS);  // he may have seen only requests
  // The set is emptied before its pages are added. A page that already has a letter is skipped in
  // add(), so overlaps with the lines above do no harm.
  for (const std::string& missed : std::exchange(missed_, {})) add(missed);
}

void FriendLetters::onAsked() {  // the tip is soon gone, and the menu's red dot may have been there before
  // A request that comes while he is on that very page counts as seen.
  isAsked_ = inSight_ != TALKS;
  add(TALKS);
}
void FriendLetters::onRequests() {  // whoever has asked may have given up
  if (isCalledTo(FRIEND_APPLY_TIPS)) return;
  isAsked_ = false;
  onTalks();
}
void FriendLetters::onTalks() {  // they may have come before he did, or been read elsewhere
  if (isCalledTo(FRIEND_MSG_TIPS)) return add(TALKS);
  // With no dot for messages left, the letter still stays as long as a request is waiting, since
  // both share this page.
  if (!isAsked_) remove(TALKS);
}
void FriendLetters::onMail() {
  int64_t newest = 0;
  for (const MailRecord& mail : MailSystem::getInstance().getMailList())
    if (mail.waits()) newest = std::max(newest, mail.id);
  // Only mail newer than what was last told brings a letter. If 7 was told and 5 and 9 wait, 9 is
  // stored and announced; the next call compares 9 with 9 and stays quiet. The stored id never
  // falls, even when the list gets shorter.
  if (std::exchange(newestMail_, std::max(newest, newestMail_)) < newest) add(MAIL);
}
void FriendLetters::onApplies() {
  if (isCalledTo(COMBAT_TEAM_APPLY_TIPS)) add(SQUAD);
}
void FriendLetters::onPupils() {
  if (isCalledTo(TEACHER_TIPS)) add(PUPILS);
}

void FriendLetters::add(const std::string& page) {
  // What comes for the page in sight is dropped, because he is looking at it.
  if (!inSight_.empty() && page != inSight_) missed_.insert(page);
  if (!inSight_.empty() || letters_.contains(page)) return;
  // The result is used unchecked, so each page name passed in must be a registered page.
  const char* title = PageEntry<SocialWindowBase>::find(page)->titleKey;
  letters_[page] = MsgSystem::AddIconMsg(Localize_cns(title), {[this, page] { open(page); }, this});
}
void FriendLetters::remove(const std::string& page) {
  if (const int* letter = valueAt(letters_, page)) MsgSystem::RemoveIconMsg(*letter);
  letters_.erase(page);
  missed_.erase(page);
}
void FriendLetters::open(const std::string& page) {
  letters_.erase(page);
  // One letter stands for both talks and requests. A request goes first, and isAsked_ stays set
  // until lookAt() reports the page.
  if (isAsked_ && page == TALKS) return showFriendRequests();
  showFriendsFrame(page);
}
