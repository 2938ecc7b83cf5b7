#pragma once

#include <string>

// Each address from which versions come has a folder of its own, and so has the player's own realm. What a host
// delivers, and what he lets this client note, lies in there alone. It ends with "/".
std::string hostFolder();
std::string hostName();  // short, and no other one has it
// The folders of other versions of the game, and what those have sent who were not visited for a month. Nobody waits
// for it.
void removeOlderHosts();

// The player may have left the realm that he has joined, for his own one. That holds for this address alone: whoever
// joins another one later is there.
std::string joinedRealm();                        // also while he is at home; empty: none
bool isGuest();                                   // on that realm
std::string placeIn(const std::string& address);  // "192.168.1.20:4700", as people name it
std::string leftRealm();
void leaveRealm(const std::string& address);
void rejoinRealm();  // he is back in the one that he has joined
// With which this host has invited the player. No other one hears it.
std::string invitation();
void keepInvitation(const std::string& word);
// From the one to the other. The client ends, and the program begins it anew.
void changeRealm();
