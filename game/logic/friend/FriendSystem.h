#pragma once

#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/Friend.h"
#include "launch/framework/EventManager.h"

struct MessageUpdate {
  int64_t friendId = 0;
  ChatLine messageInfo;
};
inline constexpr Event<NoArgs> FRIEND_LIST_UPDATE{"FRIEND_LIST_UPDATE"}, BLACK_INFO_LIST{"BLACK_INFO_LIST"},
    MESSAGE_LIST_UPDATE{"MESSAGE_LIST_UPDATE"}, STRANGER_LIST_UPDATE{"STRANGER_LIST_UPDATE"},
    RECOMMEND_FRIEND{"RECOMMEND_FRIEND"}, FRIEND_ASKED{"FRIEND_ASKED"};       // the last: somebody asks just now
inline constexpr Event<MessageUpdate> MESSAGE_UPDATE{"MESSAGE_UPDATE"};       // a new line, also the hero's own
inline constexpr Event<G2C_CHANNEL_UNSAID> MESSAGE_UNSAID{"MESSAGE_UNSAID"};  // one of his is in no talk any more

inline constexpr int ANY_HEAD = 18000;  // of whoever has no pet to stand for him

inline constexpr auto FRIEND_MSG_TIPS = "friendMsg", FRIEND_GROUP_TIPS = "friendGroup",
                      FRIEND_APPLY_TIPS = "friendApply";

// The hero's friends, who would be one, those whom the hero does not want to hear, and what was written to whom.
class FriendSystem : public OfAccount<FriendSystem> {
 public:
  const std::vector<PersonRecord>& getFriendInfoList() const { return friends_; }
  const PersonRecord* getFriendInfo(int64_t id) const;  // nothing for somebody else
  bool isFull() const;                                  // the server takes no more friends
  static void addFriend(int64_t id);                    // asks him
  static void deleteFriend(int64_t id);
  static void searchPlayerByName(const std::string& typed);  // or by his number; then the player may ask him

  const std::vector<PersonRecord>& getStrangerInfoList() const { return strangers_; }  // who asked the hero
  const std::vector<PersonRecord>& getRecommendFriendList() const { return recommended_; }
  void removeRecommendFriendByID(int64_t id);

  const std::vector<BlackRecord>& getBlackList() const { return black_; }
  bool checkPlayerInBlack(int64_t id) const;
  bool refuseBlocked(int64_t id) const;  // true, and the player is told, when he has blocked him
  static void addPlayerBlackList(int64_t id);
  static void removePlayerBlackList(int64_t id);

  const std::vector<FriendTalk>& getMessageInfoList() const { return talks_; }  // the latest first
  const FriendTalk* getFriendMessage(int64_t id) const;                         // nothing before the first word
  void addMessageInfo(const PersonRecord& partner, ChatLine line);
  void setFriendMsgCountZero(int64_t id);
  void deleteChatInfoByID(int64_t id);

  void offer(const PersonRecord& player);  // who was found: the player may ask him
  void receive(std::vector<PersonRecord> friends);
  void receiveBlack(std::vector<BlackRecord> players);
  void receiveTalks(std::vector<FriendTalk> talks);
  void receive(const G2C_CHANNEL_UNSAID& refused);
  void receiveStrangers(std::vector<PersonRecord> players);
  void receiveRecommended(std::vector<PersonRecord> players);

 private:
  void onTalksChanged();
  std::vector<PersonRecord> friends_, strangers_, recommended_;
  bool knowsStrangers_ = false;
  std::vector<BlackRecord> black_;
  std::vector<FriendTalk> talks_;
  int64_t offered_ = 0;  // while the player is asked about him
};
