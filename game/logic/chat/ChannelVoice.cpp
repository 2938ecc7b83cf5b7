#include "game/logic/chat/ChannelVoice.h"

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Voice.h"

bool isHeardIn(int64_t channel) {
  switch (channel) {
    case WORLD: return true;
    case TEAM: return TeamSystem::getInstance().isHaveTeam();
    case FACTION: return GetHeroProperty(HERO_LEGION) > 0;
    default: return false;
  }
}

void sendChannelVoice(int64_t channel, const VoiceRecord& record) {
  if (!isHeardIn(channel)) return MsgSystem::AddTagTips(Localize_cns("CHAT_VOICE_NOBODY"));
  Send<C2G_CHANNEL_VOICE>({.channel = int32_t(channel),
                           .name = GetHeroProperty(HERO_NAME),
                           .recordBuffer = record.recordBuffer,
                           .recordSize = int32_t(record.recordBuffer.size()),
                           .recordTime = record.recordTime});
}
