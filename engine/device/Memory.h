#pragma once

#include <cstddef>

namespace engine {

size_t takenMemory();  // bytes that this program uses of what it has asked for; 0 where the system does not tell

}  // namespace engine
