/*
 * Files chat lines by channel, counts what is unread and tells the windows by events. Server
 * messages reach receive and recall through the two handlers; these and makeUp all pass through
 * keep, which drops blocked speakers, trims the channel and counts. Beside the lines stands a
 * second map with the speaking rules, filled from RULES in the constructor, so that a channel can
 * be chosen afterwards. The end of a team or the loss of the legion empties the channels that went
 * with it.
 */
#include "game/logic/chat/ChannelMrg.h"

#include "game/logic/club/ClubSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/KnownAs.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

void onLine(const G2C_CHANNEL_MSG& message) { ChannelMrg::getInstance().receive(message.packet); }
ON_SERVER_MESSAGE(G2C_CHANNEL_MSG, onLine);

void onRecord(const G2C_CHANNEL_RECARD& message) { ChannelMrg::getInstance().recall(message.channelId, message.lines); }
ON_SERVER_MESSAGE(G2C_CHANNEL_RECARD, onRecord);

// Who is with the hero in a team may be blocked and is heard all the same.
bool isUnheard(const ChatLine& line) {
  const bool mayBeBlocked = line.channel == WORLD || line.channel == FACTION || line.channel == UNION;
  return mayBeBlocked && FriendSystem::getInstance().checkPlayerInBlack(line.roleId);
}

// No window asks for these. What holds in play stands in ChatInChannelFrame and in the realm's Chat.
constexpr ChannelConBase::Rule RULES[] = {
    {WORLD, 6, 60, 30}, {SCHOOL, 3, 20, 0, "school"}, {TEAM, 0, 5}, {FACTION, 0, 5, 0, "faction"}, {CHAT, 0, 5},
    {NEARBY},
};

}  // namespace

ChannelMrg::ChannelMrg() {
  for (const auto& rule : RULES) registerChannel(rule);
  RegisterEvent(TEAM_DISBAND, &ChannelMrg::onTeamGone, this);
  RegisterEvent(HERO_INFO_UPDATE, &ChannelMrg::onHeroInfo, this);
}

bool ChannelMrg::keep(const ChatLine& line) {
  if (isUnheard(line)) return false;
  Channel& channel = channels_[line.channel];
  channel.lines.push_back(line);
  // One line comes in, so at most one has to go: the 51st drives out the oldest and 50 stay.
  if (channel.lines.size() > KEPT) channel.lines.pop_front();
  ++channel.unread;
  return true;
}

void ChannelMrg::receive(ChatLine line) {
  if (!keep(line)) return;
  // A copy, because the line itself is moved into the event below. This list is separate from the
  // channels: recall and empty leave it as it is.
  newest_.push_back(line);
  if (newest_.size() > NEWEST) newest_.pop_front();
  FireEvent(CHAT_RECV_CHANNEL_MSG, {std::move(line)});
}

void ChannelMrg::recall(int channel, const std::vector<ChatLine>& lines) {
  // Whoever comes back from another server has these lines already. What he had not read of them stays unread.
  const bool isNew = channels_[channel].lines.empty();
  // Read before the loop, since keep adds one for each line it takes.
  const int unread = channels_[channel].unread;
  channels_[channel].lines.clear();
  for (const ChatLine& line : lines) keep(line);
  // With 3 unread and 20 lines recalled, the loop leaves 23 and this puts 3 back. A channel that
  // was empty keeps the full count. The lines are filed under their own channel field, which has
  // to equal the argument for this to work out.
  if (!isNew) channels_[channel].unread = unread;
  FireEvent(CHAT_CHANNEL_RENEWED, {channel});
}

void ChannelMrg::makeUp(ChatLine line) {
  // Goes into its channel but not into newest_, and a different event announces it, so listeners
  // can tell it from a line of the server.
  keep(line);
  FireEvent(CHAT_RECV_CHANNEL_MSG_EX, {std::move(line)});
}

void ChannelMrg::empty(int channel) {
  // Lines and unread count go together. Nobody is told when the channel had no entry.
  if (channels_.erase(channel)) FireEvent(CHAT_CHANNEL_RENEWED, {channel});
}

void ChannelMrg::onHeroInfo() {
  // This runs at each update of the hero; while he has a legion there is nothing to do.
  if (GetHeroProperty(HERO_LEGION)) return;
  empty(FACTION);
  empty(UNION);  // else its unread lines would be counted at a tab that the hero cannot open any more
}

void ChannelMrg::registerChannel(const ChannelConBase::Rule& rule) {
  if (channelList_.contains(rule.channel)) Log::Warning("ChannelMrg.registerChannel %d alreadey exsit", rule.channel);
  // A second rule for a channel replaces the first, along with the recorded messages and the time
  // kept there.
  channelList_.insert_or_assign(rule.channel, ChannelConBase(rule));
}

void ChannelMrg::setCurChannel(int channel) {
  // An unknown channel is refused and the earlier choice stays.
  if (!channelList_.contains(channel)) return Log::Error("ChannelMrg.setCurChannel channel:%d", channel);
  curChannel_ = channel;
}

int ChannelMrg::getCurChannel() {
  // curChannel_ starts as NO_CHANNEL, which has no rule in RULES, so asking before a choice was
  // made ends at NEARBY.
  if (!channelList_.contains(curChannel_)) {
    Log::Error("ChannelMrg.getCurChannel channel:%d", curChannel_);
    curChannel_ = NEARBY;
  }
  return curChannel_;
}

// The at() finds its entry because getCurChannel returns only registered channels, and NEARBY is
// among RULES.
ChannelConBase& ChannelMrg::rules() { return channelList_.at(getCurChannel()); }

std::map<int, bool> ChannelMrg::getChannelState() const {
  std::map<int, bool> states;
  for (const auto& [channel, rules] : channelList_) states[channel] = rules.getEnableState();
  return states;
}

void Chat_AddChannelMsg(int channel, const std::string& text) {
  ChannelMrg::getInstance().receive({.channel = channel, .data = text});
}

std::string senderLabel(const ChatLine& line) {
  const std::string speaker = knownAs(line.name, line.roleId);
  const std::string name = speaker.empty() ? "" : XmlConverter::escape(speaker);
  if (line.channel == UNION) {
    const std::string legion = ClubSystem::getInstance().GetUnionFactonName(line.factionID);
    return (legion.empty() ? "" : Localize_cns("CHAT_UNION_FACTION_TITLE", XmlConverter::escape(legion))) + name;
  }
  if (line.channel == SERVER) {
    // A server that is not in the list is shown by its number.
    const auto server = LoginSystem::getInstance().getServerConfigInfoById(line.serverID);
    return Localize_cns("SERVER_NAME2", server ? server->name : std::to_string(line.serverID)) + name;
  }
  return name;
}
