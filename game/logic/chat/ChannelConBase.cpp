/*
 * Decides whether a chat channel may take a message and remembers what was sent. The checks on
 * content, the waiting time and the record are separate calls, and none leads to another.
 */
#include "game/logic/chat/ChannelConBase.h"

#include "engine/core/Text.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"

namespace {

// A sign of the East, three bytes long, is as wide as two letters.
double displayLength(const std::string& text) {
  // Three letters and two Eastern signs are 5 signs in 9 bytes: 5 + 4 / 2 = 7.
  const auto signs = double(countSigns(text));
  return signs + (double(text.size()) - signs) / 2;
}

int getLinkCount(channelOption type, std::string_view content) {
  int count = 0;
  // Signs are taken in pairs and the search goes on behind the closing one, so text between two
  // links is not read as a link. An unpaired last sign ends the count.
  for (size_t from = 0, to = 0; (from = content.find(XmlConverter::LINK_SIGN, from)) != content.npos; from = to + 1) {
    to = content.find(XmlConverter::LINK_SIGN, from + 1);
    if (to == content.npos) break;
    const auto link = ChatLink::read(content.substr(from + 1, to - from - 1));
    count += link && link->type == type;
  }
  return count;
}

}  // namespace

ChannelConBase::ChannelConBase(const Rule& rule) : rule_(rule), lastTime_(GetServerTime()) {}

// The first failed check gives the text to show; nothing means that the message may go. Power is
// only compared here, not taken.
std::optional<std::string> ChannelConBase::checkSendCondition(const std::string& content) const {
  if (GetHeroProperty(HERO_LEVEL) < rule_.minLevel) return Localize_cns("CHAT_ERROR_DENGJI", rule_.minLevel);
  if (displayLength(content) > CONTENT_MAX) return Localize_cns("CHAT_ERROR_ZIFUSHANGXIAN", CONTENT_MAX);
  if (GetHeroProperty(HERO_POWER) < rule_.consume)
    return Localize_cns("CHAT_ERROR_POWER_ENERGY", rule_.consume, rule_.consume);
  if (isExceedLinkCount(channelOption::ITEM, content)) return Localize_cns("CHAT_ERROR_WUPINSHANGXIAN", ITEM_MAX);
  if (isExceedLinkCount(channelOption::PET, content)) return Localize_cns("CHAT_ERROR_CHONGWUSHANGXIAN", PET_MAX);
  return std::nullopt;
}

// True means too early. A refused try leaves lastTime_ alone, but a granted one starts the next
// wait, so call it once for each message.
bool ChannelConBase::getTimeInterval() {
  const int64_t now = GetServerTime();
  if (now - lastTime_ < rule_.timeInterval) return true;
  lastTime_ = now;
  return false;
}

void ChannelConBase::setRecordMessage(const std::string& data) {
  record_.push_front(data);
  if (record_.size() > RECORD_MAX) record_.pop_back();
}

bool ChannelConBase::getEnableState() const {
  return !rule_.membership || GetHeroPropertyInfo()[rule_.membership].whole();
}

// Exactly the limit is still allowed.
bool ChannelConBase::isExceedLinkCount(channelOption linkType, const std::string& content, std::optional<int> most) {
  if (linkType != channelOption::ITEM && linkType != channelOption::PET) return false;
  return getLinkCount(linkType, content) > most.value_or(linkType == channelOption::ITEM ? ITEM_MAX : PET_MAX);
}
