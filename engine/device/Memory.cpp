/*
 * Adds glibc's count of heap bytes in use to that of separately mapped blocks.
 */
#include "engine/device/Memory.h"

#include <cstdlib>

#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace engine {

size_t takenMemory() {
#ifdef __GLIBC__
  const auto taken = mallinfo2();
  return taken.uordblks + taken.hblkhd;
#else
  return 0;
#endif
}

}  // namespace engine
