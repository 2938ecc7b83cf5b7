/*
 * Keeps friends, blocked players, talks, strangers who ask and recommended players as the server
 * tells them, and sends the hero's wishes back. Adding, deleting or blocking somebody only sends a
 * request; the friend and black lists change when the server sends them anew. Reading or deleting
 * a talk takes effect here at once. Recommendations depend on both of those lists, so they are
 * filtered again whenever either one arrives. Talks stand with the latest one spoken in at the
 * front, and their red dot follows the unread counts.
 */
#include "game/logic/friend/FriendSystem.h"

#include <algorithm>

#include "game/logic/friend/ChatGroups.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/KnownAs.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Friends.h"
#include "rules/Names.h"

namespace {

FriendSystem& friends() { return FriendSystem::getInstance(); }

// Puts the name that knownAs gives in place of the one that came with the record. The handlers use
// it before records are stored, so the rest of the code reads the replaced name.
template <class Player>
Player named(Player player) {
  player.roleName = knownAs(player.roleName, player.roleId);
  return player;
}
template <class Player>
std::vector<Player> named(std::vector<Player> players) {
  for (Player& player : players) player = named(std::move(player));
  return players;
}

void onFriends(const G2C_FRIENDS& message) { friends().receive(named(message.friends)); }
ON_SERVER_MESSAGE(G2C_FRIENDS, onFriends);

void onBlack(const G2C_BLACK_LIST& message) { friends().receiveBlack(named(message.players)); }
ON_SERVER_MESSAGE(G2C_BLACK_LIST, onBlack);

// Talks go on as they came, since the player sits inside partner; receiveTalks does the naming.
void onTalks(const G2C_FRIEND_TALKS& message) { friends().receiveTalks(message.talks); }
ON_SERVER_MESSAGE(G2C_FRIEND_TALKS, onTalks);

void onMessage(const G2C_FRIEND_MESSAGE& message) { friends().addMessageInfo(named(message.partner), message.line); }
ON_SERVER_MESSAGE(G2C_FRIEND_MESSAGE, onMessage);

ON_SERVER_MESSAGE(G2C_CHANNEL_UNSAID, passTo<FriendSystem>);

void onStrangers(const G2C_FRIEND_APPLY_LIST& message) { friends().receiveStrangers(named(message.strangers)); }
ON_SERVER_MESSAGE(G2C_FRIEND_APPLY_LIST, onStrangers);

void onRecommended(const G2C_FRIEND_RECOMMEND_FRIENDS& message) {
  friends().receiveRecommended(named(message.players));
}
ON_SERVER_MESSAGE(G2C_FRIEND_RECOMMEND_FRIENDS, onRecommended);

void onFound(const G2C_FRIEND_SEARCH& message) { friends().offer(named(message.player)); }
ON_SERVER_MESSAGE(G2C_FRIEND_SEARCH, onFound);

int64_t partnerOf(const FriendTalk& talk) { return talk.partner.roleId; }

}  // namespace

const PersonRecord* FriendSystem::getFriendInfo(int64_t id) const {
  return findBy(friends_, &PersonRecord::roleId, id);
}

bool FriendSystem::isFull() const { return friends_.size() >= size_t(friendOptions::maxFriendCount); }

// The player leaves the recommendations without waiting for an answer, so he cannot be picked
// there twice.
void FriendSystem::addFriend(int64_t id) {
  Send<C2G_FRIEND_ADD>({id});
  getInstance().removeRecommendFriendByID(id);
}
void FriendSystem::deleteFriend(int64_t id) { Send<C2G_FRIEND_DELETE>({id}); }
void FriendSystem::searchPlayerByName(const std::string& typed) {
  const std::string name(trimmed(typed));
  // The trimmed text is compared with the hero's name and with his id written out; either one ends
  // in a tip, and nothing is sent.
  if (name == GetHeroProperty(HERO_NAME) || name == std::to_string(GetHeroProperty(HERO_ID)))
    return tip("SEARCH_BUNENGZHAOZIJI");
  Send<C2G_FRIEND_SEARCH>({name});
}

void FriendSystem::offer(const PersonRecord& player) {
  if (getFriendInfo(player.roleId)) return tip("RESULT_FRIENDS_ALREADY", XmlConverter::escape(player.roleName));
  if (refuseBlocked(player.roleId)) return;
  if (isFull()) return tip("RESULT_FRIENDS_FULL");
  if (!becomes(offered_, player.roleId)) return;  // the hero has looked for this player twice
  const auto answer = [this, id = player.roleId](bool sure) {
    // Either answer resets this, so that a later search can offer the same player again.
    offered_ = 0;
    if (sure) addFriend(id);
  };
  MsgSystem::AddDialogMsgList({.msg = Localize_cns("FRIEND_FOUND", XmlConverter::escape(player.roleName), player.level),
                               .answer = {answer, this},
                               .outlastsBattle = true});
}

void FriendSystem::removeRecommendFriendByID(int64_t id) {
  // The number of erased players decides: for an id that was not recommended, no event fires.
  if (std::erase_if(recommended_, [id](const PersonRecord& player) { return player.roleId == id; }))
    FireEvent(RECOMMEND_FRIEND);
}

bool FriendSystem::checkPlayerInBlack(int64_t id) const { return findBy(black_, &BlackRecord::roleId, id) != nullptr; }

// Shows the tip itself and returns true for a blocked player, so a caller such as offer only has
// to stop.
bool FriendSystem::refuseBlocked(int64_t id) const {
  const BlackRecord* player = findBy(black_, &BlackRecord::roleId, id);
  if (player) tip("RESULT_BLOCKED", XmlConverter::escape(player->roleName));
  return player;
}

void FriendSystem::addPlayerBlackList(int64_t id) { Send<C2G_FRIEND_BLACK>({.roleId = id, .black = true}); }
void FriendSystem::removePlayerBlackList(int64_t id) { Send<C2G_FRIEND_BLACK>({.roleId = id, .black = false}); }

// The pointer leads into talks_ and holds only until that list changes.
const FriendTalk* FriendSystem::getFriendMessage(int64_t id) const {
  const auto found = std::ranges::find(talks_, id, partnerOf);
  return found == talks_.end() ? nullptr : &*found;
}

// The talk comes to the front.
void FriendSystem::addMessageInfo(const PersonRecord& partner, ChatLine line) {
  auto talk = std::ranges::find(talks_, partner.roleId, partnerOf);
  // A new talk is appended first, so that the rotation serves both cases: with talks A, B, C and a
  // line for C, the order becomes C, A, B.
  if (talk == talks_.end()) talk = talks_.insert(talks_.end(), {partner});
  std::rotate(talks_.begin(), talk, talk + 1);
  if (line.roleId == partner.roleId) talks_.front().partner = partner;  // as the friend is now
  talks_.front().unread += line.roleId != GetHeroProperty(HERO_ID);
  // The line is copied here, because the event below takes it over.
  talks_.front().lines.push_back(line);
  const int64_t id = partner.roleId;
  FireEvent(MESSAGE_UPDATE, {id, std::move(line)});
  // Searches by id instead of using the front, since a listener may have moved or deleted talks.
  if (const FriendTalk* unseen = getFriendMessage(id); unseen && unseen->unread)  // the hero may have read it at once
    GuideSystem::getInstance().showBtnTips(FRIEND_MSG_TIPS);
  FireEvent(MESSAGE_LIST_UPDATE);
}

void FriendSystem::setFriendMsgCountZero(int64_t id) {
  const auto talk = std::ranges::find(talks_, id, partnerOf);
  // The count is set to 0 while it is tested, so a talk that is already read sends nothing.
  if (talk == talks_.end() || !std::exchange(talk->unread, 0)) return;
  Send<C2G_FRIEND_MESSAGE_READ>({id});
  onTalksChanged();
}

void FriendSystem::deleteChatInfoByID(int64_t id) {
  std::erase_if(talks_, [id](const FriendTalk& talk) { return partnerOf(talk) == id; });
  Send<C2G_FRIEND_MESSAGE_DELETE>({id});
  onTalksChanged();
}

// This only clears the dot, once no talk has unread lines; addMessageInfo and receiveTalks light
// it.
void FriendSystem::onTalksChanged() {
  if (std::ranges::none_of(talks_, &FriendTalk::unread)) GuideSystem::getInstance().clearBtnTips(FRIEND_MSG_TIPS);
  FireEvent(MESSAGE_LIST_UPDATE);
}

void FriendSystem::receive(std::vector<PersonRecord> friends) {
  friends_ = std::move(friends);
  FireEvent(FRIEND_LIST_UPDATE);
  // Sends the present recommendations through the filter again, after friends_ is set, so that a
  // new friend drops out of them.
  receiveRecommended(std::move(recommended_));
}

void FriendSystem::receiveBlack(std::vector<BlackRecord> players) {
  black_ = std::move(players);
  FireEvent(BLACK_INFO_LIST);
  receiveRecommended(std::move(recommended_));
}

// They come again when a partner has got another name, and on the way to another server and back.
void FriendSystem::receiveTalks(std::vector<FriendTalk> talks) {
  // Compares with the old talks_, so it must come before the move. With 2 unread lines known,
  // another 2 are no news but 3 are; an unknown talk counts as 0.
  const bool areNews = std::ranges::any_of(talks, [this](const FriendTalk& talk) {
    const FriendTalk* known = getFriendMessage(partnerOf(talk));
    return talk.unread > (known ? known->unread : 0);
  });
  talks_ = std::move(talks);
  for (FriendTalk& talk : talks_) talk.partner = named(std::move(talk.partner));
  if (areNews) GuideSystem::getInstance().showBtnTips(FRIEND_MSG_TIPS);
  onTalksChanged();
}

// Takes a refused line out of the talk, where it stands since the hero has sent it.
void FriendSystem::receive(const G2C_CHANNEL_UNSAID& refused) {
  const auto isIt = [&](const ChatLine& line) {
    return line.roleId == GetHeroProperty(HERO_ID) && line.data == refused.line.data;
  };
  if (const auto talk = std::ranges::find(talks_, refused.to, partnerOf); talk != talks_.end()) {
    std::vector<ChatLine>& lines = talk->lines;
    // Searches from the end, so of two equal lines the later one goes. The base of a reverse
    // iterator lies one element behind it, hence the step by next before the erase.
    if (const auto said = std::find_if(lines.rbegin(), lines.rend(), isIt); said != lines.rend())
      lines.erase(std::next(said).base());
    // A talk without lines goes altogether; the reference lines is dead after that.
    if (lines.empty()) talks_.erase(talk);
    FireEvent(MESSAGE_LIST_UPDATE);
  }
  // Stands outside the branch, so it fires even when there is no talk with that partner.
  FireEvent(MESSAGE_UNSAID, refused);
}

void FriendSystem::receiveStrangers(std::vector<PersonRecord> players) {
  const auto known = std::exchange(strangers_, std::move(players));
  const bool areNews = std::exchange(knowsStrangers_, true);  // of those who asked before he came only the dot tells
  // Only the last stranger is compared and named: if A, B becomes A, B, C, D, there is one tip,
  // for D.
  if (areNews && !strangers_.empty() && !findBy(known, &PersonRecord::roleId, strangers_.back().roleId)) {
    tip("FRIEND_ASKS", XmlConverter::escape(strangers_.back().roleName));
    FireEvent(FRIEND_ASKED);
  }
  // Strangers and group invitations share one dot, so it goes out only when no stranger is left
  // and each invitation is muted. Without invitations all_of yields true.
  const bool areInvitationsSeen = std::ranges::all_of(ChatGroups::getInstance().GetInviteList(), &ChatGroup::muted);
  GuideSystem::getInstance().setBtnTips(FRIEND_APPLY_TIPS, !strangers_.empty() || !areInvitationsSeen);
  FireEvent(STRANGER_LIST_UPDATE);
}

void FriendSystem::receiveRecommended(std::vector<PersonRecord> players) {
  std::erase_if(players, [this](const PersonRecord& player) {
    return getFriendInfo(player.roleId) || checkPlayerInBlack(player.roleId);
  });
  recommended_ = std::move(players);
  FireEvent(RECOMMEND_FRIEND);
}
