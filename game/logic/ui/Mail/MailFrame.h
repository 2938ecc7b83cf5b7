#pragma once

#include "game/net/Mail.h"

void showMailFrame(const MailRecord& mail);  // one that carries nothing is gone once it has been read
