/*
 * Runs chat lines that begin with a registered word. Each ChatCommand in the table enters its word
 * and function into a shared map while the program starts; run() splits a line, looks up its first
 * word and calls the function. The result is a set of bits that tells the caller whether the line
 * still goes to the server and whether the input is emptied.
 */
#include "game/logic/ui/Chat/ChatCommand.h"

#include <map>
#include <sstream>

#include "engine/core/Format.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Fight/FightAttackFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/Chat.h"
#include "game/net/GameNetDispatcher.h"

namespace {

using Words = ChatCommand::Words;
using Deed = ChatCommand::Then (*)(const Words&, int);

constexpr size_t MOST_WORDS = 5;
constexpr int FIRST_PET = 18000, SERVER_TIP = 116;

// A static inside a function is made at its first use, so the map exists whenever a ChatCommand
// registers itself, in whatever order the files are initialised.
std::map<std::string, Deed>& commands() {
  static std::map<std::string, Deed> all;
  return all;
}

void askForPets(int channel) {
  // Together with the loop below this sends 25 lines, one for each pet.
  for (const int entry : {18001, 18022, 18029, 18033, 18034})
    tellServer(channel, "@give me pet " + std::to_string(entry));
  for (int entry = 18038; entry <= 18057; ++entry) tellServer(channel, "@give me pet " + std::to_string(entry));
}

const ChatCommand COMMANDS[] = {
    {"@reload",
     [](const Words& words, int) {
       BaseWnd* window = WngMrg::getInstance().getWindow(words[1]);
       // Reloads a window that is loaded but hidden; one on the screen is left alone. The line
       // goes on to the server in either case.
       if (window && window->isLoaded() && !window->isVisible()) window->reloadWnd();
       return ChatCommand::GOES_ON;
     }},
    {"@showWindow",
     [](const Words& words, int) {
       WngMrg::getInstance().showWindow(words[1]);
       return ChatCommand::ENDS;
     }},
    {"@attack",
     [](const Words& words, int) {
       showFightAttackFrame(words.whole(2), words.whole(1));
       return ChatCommand::ENDS;
     }},
    {"@jump",
     [](const Words& words, int) {
       ConfirmBeginCrossServer(words[1], words.whole(2), words[3]);
       return ChatCommand::ENDS;
     }},
    {"xxxxxx",
     [](const Words&, int) {
       MsgSystem::NetTipsHandler(SERVER_TIP, {""});
       return ChatCommand::GOES_ON;
     }},
    {"@vestrel",
     [](const Words&, int channel) {
       askForPets(channel);
       return ChatCommand::GOES_ON_EMPTY;
     }},
    {"@finishGuide",
     [](const Words&, int channel) {
       askForPets(channel);
       return ChatCommand::EMPTIES;
     }},
    {"@vestrel2",
     [](const Words&, int channel) {
       for (int entry = 400000; entry < 400020; ++entry) tellServer(channel, "@give me item " + std::to_string(entry));
       return ChatCommand::EMPTIES;
     }},
    {"@dropAllPet",
     [](const Words&, int channel) {
       for (const PetRecord& pet : PetSystem::getInstance().getPetInfoList())
         if (pet.entry != FIRST_PET) tellServer(channel, "@pet me drop " + std::to_string(pet.entry));
       return ChatCommand::EMPTIES;
     }},
};

}  // namespace

int ChatCommand::Words::whole(size_t place) const { return readWhole<int>(at(place)).value_or(0); }

void tellServer(int channel, const std::string& command) {
  Send<C2G_CHANNEL_SEND>({.channel = channel, .data = command});
}

// emplace() keeps what is there, so the first command registered for a word stays.
ChatCommand::ChatCommand(const char* word, Deed run) { commands().emplace(word, run); }

ChatCommand::Then ChatCommand::run(const std::string& text, int channel) {
  Words words;
  std::istringstream rest(text);
  // Splits at each single blank, so two in a row give an empty word between them and move the
  // later ones along.
  for (std::string word; std::getline(rest, word, ' ');) words.push_back(word);
  // Pads to five, so that commands may read words[1] to words[4] without asking, and words[0]
  // exists for an empty line.
  words.resize(std::max(words.size(), MOST_WORDS));
  const Deed* found = valueAt(commands(), words[0]);
  // An unknown word is ordinary talk and goes on.
  return found ? (*found)(words, channel) : GOES_ON;
}
