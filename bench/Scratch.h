#pragma once

#include "engine/files/ScratchFolder.h"

inline const engine::ScratchFolder SCRATCH;  // of all benchmarks
