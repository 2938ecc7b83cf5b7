#pragma once

#include <stdexcept>

namespace engine {

// A programming error. It ends the callback in which it was raised, and only that.
class Fault : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Thrown to end a callback as a Fault does, though nothing is wrong.
struct Enough {};

}  // namespace engine
