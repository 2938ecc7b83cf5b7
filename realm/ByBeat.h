#pragma once

#include "realm/Realm.h"

namespace realm {

// Registers messages that tell how something is by now, so that a newer one takes the place of the last. While others
// change it again and again, a player hears with each beat how it is then: nobody can flood his connection. What he
// asks for himself always comes at once.
//   const ByBeat<G2C_FRIENDS, G2C_FRIEND_APPLY_LIST> LISTS;
// When a message tells of one thing or another, `which` says of which:
//   const ByBeat<G2C_ELITE_FIGHTERS> FIGHTERS(&G2C_ELITE_FIGHTERS::global);
template <class... Messages>
class ByBeat {
 public:
  ByBeat() : ByBeat([](const auto&) { return 0; }) {}
  template <class Which>
  explicit ByBeat(Which which) {
    const auto asked = [which]<class M>(M message, const std::string& body) {
      engine::NetPackReader reader(body);
      reader.ReadUShort();
      readField(reader, message);
      return int64_t(std::invoke(which, message));
    };
    (Session::byBeat().emplace(messageIdOf<Messages>,
                               [asked](const std::string& body) { return asked(Messages(), body); }),
     ...);
  }
};

// Whether such a message still waits for the next beat: until then the player's client knows an older state.
bool isLate(Session& session, uint16_t message);

// Whether so many bytes can go to the player at once, beside what others have made him hear since the last beat. What
// finds no room has to be something that he can ask for.
bool hasRoomFor(Session& session, size_t bytes);

}  // namespace realm
