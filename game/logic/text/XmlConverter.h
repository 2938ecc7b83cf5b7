#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/gui/Controls.h"
#include "engine/text/RichText.h"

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
  static constexpr char TOKEN_END = '\x02';  // ends a token, so that nothing behind it lengthens it; never shown
  static constexpr char LINK_SIGN = Edit::LINK_SIGN;
  static std::vector<RichRun> parseText(std::string_view text, const FontRecord& font = {});

  // For what players type: their names never act as mark-up, nor lengthen a token before them.
  static std::string escape(std::string_view typed);
  static std::string coloured(std::string_view style, std::string_view text);  // the text as it stands, in that style
};

// A title with mark-up, in the control's font and colour.
void setMarkedTitle(Control& control, std::string_view text);

// Replaces a displayer's content with one converted text.
void AddRdContent(RichDisplayer& displayer, std::string_view text, const FontRecord& font = {});
