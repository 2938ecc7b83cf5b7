/*
 * Keeps a queue of actors and, for a short slice of each frame, paints pictures of the front one,
 * so that its art exists before a battle needs it.
 */
#include "game/logic/fight/Rehearsal.h"

#include <chrono>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"

using namespace engine;

void Rehearsal::add(int art, float scale) {
  for (const char* pose : {"attack", "hit", "cast", "shoot", "fall", "cheer"}) {
    Part& part = parts_.emplace_back(Part{make<Actor>(art)});
    part.actor->scale = scale;
    part.actor->play(pose, false);
  }
}

void Rehearsal::addEffect(const std::string& name, float scale) {
  Part& part = parts_.emplace_back(Part{make<Actor>(0, true), Actor::EFFECT_PICTURES});
  part.actor->scale = scale;
  part.actor->play(name, false);
}

void Rehearsal::next() {
  using Clock = std::chrono::steady_clock;
  // The clock is read only between pictures, so a slow picture can overrun this limit.
  constexpr auto ENOUGH = std::chrono::microseconds(700);
  const auto begin = Clock::now();
  std::vector<Sprite> unseen;
  while (!parts_.empty() && Clock::now() - begin < ENOUGH) {
    Part& part = parts_.front();
    part.actor->paint(unseen, Engine::current().pictures);
    // Moves an effect on by one picture's time, so the next round paints its next picture.
    part.actor->update(Actor::EFFECT_SECONDS / Actor::EFFECT_PICTURES);
    if (--part.pictures == 0) parts_.pop_front();
  }
}
