/*
 * Reads and writes the body of a link, turns typed chat into runs, and passes a touched link to
 * whatever opens its kind. ChatLink::read is the one place that decides whether a text is a link,
 * and body writes the form that it reads. Handlers enter a shared table through static
 * ChatLinkAction objects, as REPLAY does here.
 */
#include "game/logic/chat/ChatLinks.h"

#include <algorithm>
#include <map>

#include "game/logic/fight/FightSystem.h"
#include "game/net/Chat.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Names.h"

namespace {

static_assert(LINK_SIGN == XmlConverter::LINK_SIGN, "the realm and the edits mark links alike");

// Built at the first call, because static objects in several source files register here and the
// order in which those files initialise is not fixed.
std::map<channelOption, void (*)(const ChatLink&)>& actions() {
  static std::map<channelOption, void (*)(const ChatLink&)> all;
  return all;
}

const ChatLinkAction REPLAY(channelOption::LegionPK, [](const ChatLink& link) {
  AwaitFightVideo();
  Send<C2G_FIGHT_CHAMPION_VIEDO>({.viedoID = std::to_string(link.second), .roleId = std::to_string(link.first)});
});

// Takes a number and the ";" behind it; false when there is none that fits.
template <class Number>
bool take(std::string_view& text, Number& number) {
  // From "2;15;7;Sword" this takes 2 and leaves "15;7;Sword". On failure both arguments stay
  // untouched.
  const size_t end = std::min(text.find(';'), text.size());
  const auto taken = readWhole<Number>(text.substr(0, end));
  if (!taken || *taken < 0 || end == text.size()) return false;
  number = *taken;
  text.remove_prefix(end + 1);
  return true;
}

}  // namespace

std::optional<ChatLink> ChatLink::read(std::string_view body) {
  ChatLink link;
  int type = 0;
  // The text is all that follows the third ";", so it may contain semicolons itself, but it must
  // not be empty.
  if (!take(body, type) || type > 9 || !take(body, link.first) || !take(body, link.second) || body.empty())
    return std::nullopt;
  link.type = channelOption(type);
  link.text = body;
  return link;
}

std::string ChatLink::body() const {
  return std::to_string(int(type)) + ';' + std::to_string(first) + ';' + std::to_string(second) + ';' + text;
}

std::string nameOfLink(const std::string& body) {
  const auto link = ChatLink::read(body);
  return link ? link->text : "";
}

std::optional<TextLink> ContentParseLinkHandler(const std::string& link) {
  const auto found = ChatLink::read(link);
  if (!found) return std::nullopt;
  std::string unbroken = link;
  // Only the target loses its spaces; the text shown keeps them. The numbers in front are
  // unaffected, so the target can still be read as a link.
  std::ranges::replace(unbroken, ' ', '-');
  return TextLink{unbroken, found->text, "orange"};
}

std::vector<RichRun> chatRuns(std::string text, FontRecord font) {
  std::ranges::replace(text, '\n', ' ');  // empty lines would fill the screens of all others
  font.typed = true;
  font.link_parser = ContentParseLinkHandler;
  return XmlConverter::parseText(text, font);
}

void openChatLink(const std::string& link, std::initializer_list<channelOption> opens) {
  const auto found = ChatLink::read(link);
  if (!found || !contains(opens, found->type)) return;
  // A kind without a registered handler is passed over silently.
  if (const auto* open = valueAt(actions(), found->type)) (*open)(*found);
}

ChatLinkAction::ChatLinkAction(channelOption type, void (*open)(const ChatLink& link)) {
  // The first handler of a kind stays; emplace ignores a later one.
  actions().emplace(type, open);
}
