#pragma once

bool isNewPetAwaited();  // somebody has joined the hero whom he has yet to see
