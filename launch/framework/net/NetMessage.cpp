/*
 * Logs messages field by field for debugging, and keeps the table of message kinds by id.
 */
#include "launch/framework/net/NetMessage.h"

#include <cstdio>
#include <cstdlib>

#include "launch/framework/Log.h"

void MessageBase::dump() const {
  if (!isdump) return;
  Log::Debug("======dump message:%s begin======", name);
  Log::Debug("messageId = %d", messageId);
  Log::Debug("fireEvent = %s", fireEvent ? "true" : "false");
  for (const uint16_t id : responseMsgList) Log::Debug("responseMsgList = %d", id);
  const engine::Value all = fields();
  for (const auto& [field, value] : all.names()) Log::Debug("%s = %s", field, writeJson(value));
  Log::Debug("======dump message:%s end======", name);
}

std::map<uint16_t, MessageKinds::Kind>& MessageKinds::kinds() {
  // Built on first use, since the isKnown variables call add() during static initialization, in no
  // fixed order.
  static std::map<uint16_t, Kind> all;
  return all;
}

bool MessageKinds::add(uint16_t id, Kind kind) {
  const auto [there, fresh] = kinds().emplace(id, kind);
  // Id 0 marks an unregistered type and is refused even when fresh.
  if (fresh && id != 0) return true;
  std::fprintf(stderr, "message id %d belongs to both %s and %s\n", id, there->second.name.c_str(), kind.name.c_str());
  std::exit(1);
}
