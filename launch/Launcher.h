#pragma once

#include "launch/framework/class.h"

// Starts the client on an engine: search paths, versions, switches, and the state that brings its resources up to date.
void startClient(Engine& engine);

// What is fetched from now on lies there, and is found before what the game brings along.
void enterFolder(const std::string& folder);

// Both end the objects that call them; the change is made when the running callback has ended.
void RestartLaunch();
void StartGame();
