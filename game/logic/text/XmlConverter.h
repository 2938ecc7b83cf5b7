#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/gui/Controls.h"
#include "engine/text/RichText.h"
#include "rules/MarkUp.h"

using namespace engine;

// What a link inside a message shows, and what a touch on it gives.
struct TextLink {
  std::string link, name, color;  // no colour: that of the text around it
};
using LinkParser = std::function<std::optional<TextLink>(const std::string& link)>;  // nothing: it is no link

// How a text looks before its mark-up says otherwise.
struct FontRecord {
  std::string defalut_font = "ht_24_lc";
  std::string default_color = "white";
  std::optional<Colour> colour = {};  // in its place
  bool in_bubble = false;             // whose paper is light in painted art, too
  bool no_change_font = false;        // mark-up changes colours alone
  bool no_break_line = false;         // "#br" is a blank
  bool no_change_color = false;
  bool typed = false;           // by players: of all mark-up, colours and emotes alone
  LinkParser link_parser = {};  // without one, links between two LINK_SIGNs are plain text
};

// Turns marked-up text into runs. A token begins with "#": "#br", "#rf" (back to the default), "#nor", "#space", a
// colour with an optional size and stroke ("#red", "#red_33", "#orange28_stroke"), an icon ("#DIAMOND": the picture
// "rich_DIAMOND"), an emote ("#12": "emote_12"). The longest known token wins and what follows it is text.
// "#lime|LINK|shown text" is a link up to the next token. "#{WORD}" is a word that the displayer's TranslateWord event
// replaces, "##" is a "#".
class XmlConverter {
 public:
  static constexpr char TOKEN_END = ::TOKEN_END;
  static constexpr char LINK_SIGN = Edit::LINK_SIGN;
  static std::vector<RichRun> parseText(std::string_view text, const FontRecord& font = {});

  // For what players type: their names never act as mark-up, nor lengthen a token before them.
  static std::string escape(std::string_view typed);
  // In that style. A text of the tables keeps its own mark-up; anything else is shown as it stands.
  static std::string coloured(std::string_view style, std::string_view text);
  static std::string marked(const std::string& title) { return TOKEN_END + title; }  // mark-up that code has written
};

// What a control's title looks like, in its font and colour. Nothing when it has no mark-up: only a TOKEN_END tells
// that a "#" in it begins a token, and every text of the tables that needs one brings it.
std::vector<RichRun> readTitle(const std::string& title, const std::string& font, Colour colour);

// Replaces a displayer's content with one converted text.
void AddRdContent(RichDisplayer& displayer, std::string_view text, const FontRecord& font = {});
