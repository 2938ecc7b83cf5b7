#pragma once

#include <deque>
#include <optional>
#include <string>

#include "game/logic/chat/ChatLinks.h"
#include "game/net/Chat.h"

// The rules of one channel for the insert panel: what a line costs, who may speak and how often, how much fits into a
// line, and what was said last.
class ChannelConBase {
 public:
  static constexpr size_t RECORD_MAX = 5;
  static constexpr int ITEM_MAX = 3, PET_MAX = 2, CONTENT_MAX = 60;
  struct Rule {
    channelType channel;
    int consume = 0, timeInterval = 0, minLevel = 0;
    const char* membership = nullptr;  // a property of the hero that must not be 0
  };

  explicit ChannelConBase(const Rule& rule);
  std::optional<std::string> checkSendCondition(const std::string& content) const;  // why not; nothing when it may go
  bool getTimeInterval();                                                           // true: too soon after the last one
  void setRecordMessage(const std::string& data);
  const std::deque<std::string>& getRecordMessage() const { return record_; }  // the newest first
  bool getEnableState() const;
  static bool isExceedLinkCount(channelOption linkType, const std::string& content, std::optional<int> most = {});

 private:
  Rule rule_;
  std::deque<std::string> record_;
  int64_t lastTime_;
};
