#include "launch/Build.h"

const char* const BUILD = SIXFOLD_BUILD;
