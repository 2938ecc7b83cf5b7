#pragma once

#include <string>
#include <vector>

#include "game/logic/login/LoginSystem.h"

// What opens an account on a server: a name alone opens none. Each server has a secret of its own, so that none learns
// what opens an account elsewhere. On a visit it is one for this home server and the visited one, and never that of a
// hero whom the player has begun there himself. Empty: it cannot be kept, and would lock him out.
std::string secretOf(const std::string& account, const LoginSystem::Server& server, const LoginSystem::Server* home);
// The accounts that have a secret there: whoever moves to another device has taken them along.
std::vector<std::string> accountsAt(const LoginSystem::Server& server);
