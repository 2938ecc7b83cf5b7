#pragma once

#include <string>

// Each address from which versions come has a folder of its own, and so has the player's own realm. What a host
// delivers, and what he lets this client note, lies in there alone. It ends with "/".
std::string hostFolder();
std::string hostName();  // short, and no other one has it
// Removes the folders of other versions of the game, and what hosts have sent whom the player has not visited for a
// month. The game goes on meanwhile.
void removeOlderHosts();

// A player who has joined a realm may leave it for his own one. leftRealm() is its address then: it counts for that
// realm alone, so that whoever joins another one later begins there.
std::string joinedRealm();                        // also while he is at home; empty: none
bool isGuest();                                   // on that realm
std::string placeIn(const std::string& address);  // "192.168.1.20:4700", as people name it
std::string leftRealm();
void leaveRealm(const std::string& address);
void rejoinRealm();  // he is back in the one that he has joined
// The word with which this host has invited the player. No other host hears it.
std::string invitation();
void keepInvitation(const std::string& word);
// Leads the player from his own realm to the one that he has joined, or back. The client ends, and the program begins
// it anew.
void changeRealm();
