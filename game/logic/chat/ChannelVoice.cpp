/*
 * Decides where the hero's voice would be heard, sends a recording there, and builds the chat row
 * that stands for one. sendChannelVoice asks isHeardIn only when the recording is done, because a
 * team or legion may have gone while he spoke. The row carries VOICE links with the recording's
 * number, and PLAY hands that number to GameSound when one is touched.
 */
#include "game/logic/chat/ChannelVoice.h"

#include <algorithm>

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/net/Chat.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Voice.h"

namespace {

// The war of the servers tells by itself to which legion the hero belongs there.
int64_t legionOfHero() {
  const auto& player = nationWar().player;
  // Outside the war, or before its player is known, the hero's own property decides.
  return player && IsInGlobalActvity(GLOBAL_NATION) ? player->factionID : GetHeroProperty(HERO_LEGION);
}

const ChatLinkAction PLAY(channelOption::VOICE, [](const ChatLink& link) { GameSound::playRecord(link.first); });

}  // namespace

bool isHeardIn(int64_t channel) {
  switch (channel) {
    case WORLD: return true;
    case TEAM: return TeamSystem::getInstance().isHaveTeam();
    case FACTION: return legionOfHero() > 0;
    case UNION: return ClubSystem::getInstance().GetIsHaveUnion();
    default: return false;
  }
}

void sendChannelVoice(int64_t channel, const VoiceRecord& record) {
  if (!isHeardIn(channel)) return tip("CHAT_VOICE_NOBODY");
  Send<C2G_CHANNEL_VOICE>({.channel = int32_t(channel),
                           .name = GetHeroProperty(HERO_NAME),
                           .recordBuffer = record.recordBuffer,
                           .recordSize = int32_t(record.recordBuffer.size()),
                           .recordTime = record.recordTime});
}

std::string voiceRow(const ChatLine& line, bool isOwn, const std::string& colour) {
  constexpr int MOST_BLANKS = 40;  // they fill the row; the length is what another client says
  // The text of a voice line is the recording's number; anything else counts as 0.
  const int64_t voice = readWhole(line.data).value_or(0);
  const bool isTalk = line.channel == CHAT || line.channel == GROUP;
  const std::string name = isTalk ? Localize_cns("CHAT_TYPE_VOICE") : "0";
  const std::string link = "|" + ChatLink{channelOption::VOICE, voice, line.MsgType, name}.body() + "|";
  std::string length;
  // A length of 12 gives 12 blanks; 300 gives 40, though the number behind them still reads 300.
  // Zero or less gives none.
  for (int i = 0; i < std::min(line.MsgType, MOST_BLANKS); ++i) length += "#little_space";
  length += "#" + colour + link + std::to_string(line.MsgType) + "\"";
  // The hero's own row is mirrored, with the icon at the right end.
  return isOwn ? length + "#VOICE_ICON_RIGHT" + link : "#VOICE_ICON_LEFT" + link + length;
}
