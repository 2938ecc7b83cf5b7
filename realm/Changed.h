#pragma once

#include <string>

#include "realm/Realm.h"

namespace realm {

// Sends a message unless the player's client knows already what it says; `told` remembers that.
template <class M>
void sendChanged(Session& session, std::string& told, const M& message) {
  engine::NetPackWriter writer;
  writeField(writer, message);
  if (becomes(told, writer.body())) session.send(message);
}

}  // namespace realm
