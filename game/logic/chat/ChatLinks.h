#pragma once

// Links inside chat lines. Between two LINK_SIGNs a line holds "type;id;id;text": an item or a pet of a player, a
// voice, the replay of a duel. What the player reads is the text.

#include <initializer_list>
#include <optional>
#include <string>

#include "game/logic/text/XmlConverter.h"

enum class channelOption {
  WND = 1,
  ITEM,
  PET,
  PLAYER,
  VOICE,
  LegionPK,
  FACE,
  RECORD
};  // no link is a FACE or a RECORD

struct ChatLink {
  channelOption type = channelOption::ITEM;
  int64_t first = 0, second = 0;  // of an item and a pet: the player's and its own
  std::string text;

  static std::optional<ChatLink> read(std::string_view body);
  std::string body() const;
};
std::string nameOfLink(const std::string& body);  // nothing for what is no link

// The font record's parser for chat lines.
std::optional<TextLink> ContentParseLinkHandler(const std::string& link);

// What players have typed, as runs: they may colour it and show emotes and links, and nothing else.
std::vector<RichRun> chatRuns(std::string text, FontRecord font);

// A touch on a link. A pane names the kinds that it opens.
void openChatLink(const std::string& link, std::initializer_list<channelOption> opens);

// Registers what opens a kind of link.
struct ChatLinkAction {
  ChatLinkAction(channelOption type, void (*open)(const ChatLink& link));
};
