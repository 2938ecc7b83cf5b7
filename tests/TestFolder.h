#pragma once

#include "engine/files/ScratchFolder.h"

using TestFolder = engine::ScratchFolder;
