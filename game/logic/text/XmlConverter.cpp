/*
 * Turns marked-up text into runs that a displayer can draw, and writes mark-up around texts that
 * may hold none of their own. Parser goes through the text once: plain signs gather in a buffer,
 * and a token or link first flushes that buffer as a run in the style that held so far, then
 * changes the style. The functions above it decide what a word after "#" means. escape and
 * coloured are the other side: what they write depends on how the parser treats "##", TOKEN_END
 * and LINK_SIGN, so change these together.
 */
#include "game/logic/text/XmlConverter.h"

#include <algorithm>
#include <cctype>
#include <optional>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/text/Emotes.h"
#include "engine/text/FontSize.h"

namespace {

constexpr char LINK_SIGN = XmlConverter::LINK_SIGN;

// Colour, size and stroke belong to a Style, the picture to an Icon or Emote. Size 0 keeps that of
// the default font.
struct Token {
  enum class Kind { Break, Reset, Normal, Space, Style, Icon, Emote } kind;
  std::string colour = {};
  int size = 0;
  bool stroke = false;
  std::string picture;
};

bool isWordSign(char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; }
bool isDigit(char c) { return c >= '0' && c <= '9'; }

constexpr int SIZES[] = {18, 20, 24, 28, 33};  // others after a token are a number in the text
constexpr int SMALL = 14;                      // but for this one behind a colour: "red_14"

// Takes a known size off the word, or returns 0 and leaves the word alone. "red33" becomes "red"
// and 33. "red14" stays whole, as its colour has not been read yet, so the parser falls back to
// "red" and shows "14" as text.
int sizeAtEnd(std::string_view& word, bool hasColour) {
  if (word.size() < 2 || !isDigit(word.back()) || !isDigit(word[word.size() - 2])) return 0;
  const int size = (word[word.size() - 2] - '0') * 10 + word.back() - '0';
  const bool isSmall = hasColour && size == SMALL;
  if (!isSmall && std::find(std::begin(SIZES), std::end(SIZES), size) == std::end(SIZES)) return 0;
  word.remove_suffix(2);
  return size;
}

// Words in any order, joined by "_": a colour, a size, a stroke; a second colour is the stroke's
// ("cyan_20_stroke_ublack").
std::optional<Token> styleToken(std::string_view text) {
  Token token{Token::Kind::Style};
  bool known = false;
  while (!text.empty()) {
    std::string_view word = text.substr(0, text.find('_'));
    if (word.size() + 1 == text.size()) return std::nullopt;  // ends in "_"
    text.remove_prefix(std::min(word.size() + 1, text.size()));
    const auto takeSize = [&] {
      if (const int size = sizeAtEnd(word, !token.colour.empty())) {
        token.size = size;
        known = true;
      }
    };
    takeSize();
    if (word.ends_with("stroke")) {
      token.stroke = known = true;
      word.remove_suffix(6);
      takeSize();  // "green20stroke"
    }
    // The word was nothing but a size or a stroke and is used up.
    if (word.empty()) continue;
    if (findColour(word)) {
      if (token.colour.empty()) token.colour = word;
      known = true;
    } else if (word != "bold" && word != "shadow" && word != "underline" && word != "name") {
      return std::nullopt;
    }
  }
  // "bold", "shadow", "underline" and "name" are accepted but change nothing, so alone they make
  // no style.
  return known ? std::optional(token) : std::nullopt;
}

// The word must not be empty. The order settles clashes: fixed words come first, then emotes, then
// icons, and a style last, so an icon hides a colour of the same name.
std::optional<Token> tokenOf(std::string_view word) {
  if (word == "br" || word == "nl") return Token{Token::Kind::Break};
  if (word == "rf") return Token{Token::Kind::Reset};
  if (word == "nor") return Token{Token::Kind::Normal};
  if (word == "space" || word == "little_space") return Token{Token::Kind::Space};
  if (const std::string emote = emoteOf(word); isDigit(word[0]) && Engine::current().pictures.area(emote + "1"))
    return Token{.kind = Token::Kind::Emote, .picture = emote};
  if (const std::string icon = "rich_" + std::string(word); Engine::current().pictures.area(icon))
    return Token{.kind = Token::Kind::Icon, .picture = icon};
  return styleToken(word);
}

// Breaks, spaces and icons are refused, so players cannot stretch a message or put pictures of the
// interface in it.
bool mayBeTyped(const Token& token) {
  switch (token.kind) {
    case Token::Kind::Style:
    case Token::Kind::Normal:
    case Token::Kind::Emote:
    case Token::Kind::Reset: return true;
    default: return false;
  }
}

// The same font in another size, or with a stroke: "ht_24_lc" becomes "ht_33_lc_stroke".
std::string restyled(std::string_view font, int size, bool stroke) {
  const std::string name = size ? engine::inSize(font, size) : std::string(font);
  return stroke && name.find("stroke") == name.npos ? name + "_stroke" : name;
}

constexpr double BRIGHTEST_INK = 80;
double brightness(Colour colour) { return 0.3 * colour.r + 0.59 * colour.g + 0.11 * colour.b; }

// Bright colours are hardly read on paper.
Colour inked(Colour colour) {
  // Scales all three shares alike, which keeps the hue: white, at brightness 255, drops to about
  // 80 in each. Darker colours have a part of 1 and stay; the inner max keeps black from dividing
  // by zero.
  const double part = std::min(1., BRIGHTEST_INK / std::max(1., brightness(colour)));
  const auto dimmed = [part](uint8_t share) { return uint8_t(share * part); };
  return {dimmed(colour.r), dimmed(colour.g), dimmed(colour.b), colour.a};
}

class Parser {
 public:
  // Keeps a view of the text and a reference to the font, so both must outlive the parser.
  // onPaper_ is worked out through normal(), which reads record_; record_ must therefore stay
  // declared before it.
  Parser(std::string_view text, const FontRecord& font)
      : rest_(text), record_(font), onPaper_(brightness(normal()) <= BRIGHTEST_INK) {
    reset();
  }

  std::vector<RichRun> parse() {
    while (!rest_.empty()) {
      const char sign = rest_[0];
      rest_.remove_prefix(1);
      // It has done its work by ending the token before it, and is not shown.
      if (sign == TOKEN_END) continue;
      if (sign == '\n')
        breakLine();
      else if (sign == LINK_SIGN)
        readMessageLink();
      else if (sign != '#' || !readToken())
        text_ += sign;
    }
    flush();
    return std::move(runs_);
  }

 private:
  void reset() {
    font_ = record_.defalut_font;
    colour_ = normal();
  }

  // Does nothing when no text waits, so it may be called before any change of style.
  void flush(RichRun::Kind kind = RichRun::Kind::Text) {
    if (!text_.empty()) runs_.push_back({.kind = kind, .text = text_, .font = font_, .colour = colour_, .link = link_});
    text_.clear();
  }

  void breakLine() {
    if (record_.no_break_line) {
      text_ += ' ';
      return;
    }
    flush();
    runs_.push_back({.kind = RichRun::Kind::Break, .font = font_});
  }

  // The "#" has been taken; false: it is an ordinary sign.
  bool readToken() {
    if (rest_.starts_with('#')) {
      rest_.remove_prefix(1);
      return false;
    }
    if (const size_t end = rest_.find('}'); rest_.starts_with('{') && end != rest_.npos && !record_.typed) {
      flush();
      text_ = rest_.substr(1, end - 1);
      flush(RichRun::Kind::Word);
      rest_.remove_prefix(end + 1);
      return true;
    }
    size_t length = 0;
    while (length < rest_.size() && length < LONGEST && isWordSign(rest_[length])) ++length;
    // Tries the longest word first and shortens it sign by sign: "#red99" fails as "red99" and
    // "red9", then gives "red" with "99" as text. For typed text, a token that players may not use
    // is passed over in the same way.
    for (; length > 0; --length) {
      const auto token = tokenOf(rest_.substr(0, length));
      if (!token || (record_.typed && !mayBeTyped(*token))) continue;
      rest_.remove_prefix(length);
      apply(*token);
      return true;
    }
    return false;
  }

  void apply(const Token& token) {
    // The waiting text still belongs to the old style and link, so it must go out before either
    // changes.
    flush();
    link_.clear();
    switch (token.kind) {
      case Token::Kind::Break: return breakLine();
      case Token::Kind::Space: text_ += ' '; return;
      case Token::Kind::Reset: return reset();
      case Token::Kind::Normal: colour_ = normal(); return;
      case Token::Kind::Style:
        if (!token.colour.empty() && !record_.no_change_color) colour_ = shade(named(token.colour));
        // Built from the default font, not the present one: "#red_33" followed by a bare colour
        // returns to the default size. A style without a colour keeps the present colour.
        if (!record_.no_change_font) font_ = restyled(record_.defalut_font, token.size, token.stroke);
        readLink();
        return;
      case Token::Kind::Icon:
      case Token::Kind::Emote:
        readLink();
        text_ = token.picture;
        flush(token.kind == Token::Kind::Emote ? RichRun::Kind::Emote : RichRun::Kind::Icon);
        return;
    }
  }

  Colour normal() const { return record_.colour.value_or(named(record_.default_color)); }

  Colour named(std::string_view colour) const {
    return record_.in_bubble ? findColour(colour).value_or(Colour{}) : colourNamed(colour);
  }
  Colour shade(Colour colour) const { return onPaper_ ? inked(colour) : colour; }

  // The first sign of the link has been taken. What it shows was typed by players and is never read as mark-up.
  void readMessageLink() {
    const size_t end = rest_.find(LINK_SIGN);
    // Without a closing sign, the opening one is dropped and the rest is parsed as usual.
    if (end == rest_.npos) return;
    const std::string body(rest_.substr(0, end));
    rest_.remove_prefix(end + 1);
    const auto link = record_.link_parser ? record_.link_parser(body) : std::nullopt;
    if (!link) {
      text_ += body;
      return;
    }
    flush();
    const Colour colour = link->color.empty() ? colour_ : shade(named(link->color));
    // The run carries a link of its own; link_ is untouched and still holds for the text after it.
    runs_.push_back({.text = link->name, .font = font_, .colour = colour, .link = link->link});
  }

  void readLink() {
    if (!rest_.starts_with('|') || record_.typed) return;
    const size_t end = rest_.find('|', 1);
    if (end == rest_.npos) return;
    link_ = rest_.substr(1, end - 1);
    rest_.remove_prefix(end + 1);
  }

  static constexpr size_t LONGEST = 40;
  std::string_view rest_;
  const FontRecord& record_;
  std::vector<RichRun> runs_;
  std::string text_, font_, link_;
  Colour colour_;
  bool onPaper_;  // where texts are black
};

}  // namespace

std::vector<RichRun> XmlConverter::parseText(std::string_view text, const FontRecord& font) {
  return Parser(text, font).parse();
}

std::string XmlConverter::escape(std::string_view typed) {
  // The leading TOKEN_END ends a token that stands before the typed text, and gives back() a sign
  // to look at from the start.
  std::string safe(1, TOKEN_END);
  for (char sign : typed) {
    if (sign == '#') safe += '#';
    // Looks at what has been written, not at what was typed, so a dropped sign between two slashes
    // does not bring them together.
    if (sign == '/' && safe.back() == '/') safe += TOKEN_END;  // two of them begin the link of a notice
    if (sign != TOKEN_END && sign != LINK_SIGN) safe += sign;
  }
  return safe;
}

std::string XmlConverter::coloured(std::string_view style, std::string_view text) {
  const bool isMarked = text.find(TOKEN_END) != text.npos;  // no name that players choose has this sign
  // Both branches start with a TOKEN_END, which parts the style from the text: without it, "red"
  // before "33" would read as a size. The "#rf" returns to the default look, not to that of an
  // outer style.
  return "#" + std::string(style) + (isMarked ? marked(std::string(text)) : escape(text)) + "#rf";
}

std::vector<RichRun> readTitle(const std::string& title, const std::string& font, Colour colour) {
  if (title.find(XmlConverter::TOKEN_END) == title.npos) return {};
  return XmlConverter::parseText(title, {.defalut_font = font, .colour = colour});
}

void AddRdContent(RichDisplayer& displayer, std::string_view text, const FontRecord& font) {
  displayer.clear();
  displayer.add(XmlConverter::parseText(text, font));
}
